/*
 * Decides whether a companion may come or go and how long that takes. Toggle refuses, hands over
 * to ToggleNow at once, or starts a timed cast through Begin, which notes the animal and the
 * direction in the two pending fields. When the cast runs out, Complete ends it and makes the
 * change that was noted. EndIfGone breaks a running cast off when its item has left the bag.
 */
namespace Client;

/// <summary>Calling pets, mounts and transport animals, and sending them away: who may, and the seconds that it takes.</summary>
sealed partial class Summoning(QelWorldManager world) : TimedCast(world)
{
    public const string BrokenOff = "Đã hủy thao tác triệu hồi / thu hồi thú.";

    /// <summary>
    /// Begin writes both pending fields together and nothing here clears them afterwards, so
    /// outside Complete they mean something only while IsRunning. Before the first cast this one is
    /// null.
    /// </summary>
    QelGameItemDef _pendingCosDef = null!;
    bool _pendingCosUnsummon;

    /// <summary>It is being sent away.</summary>
    public bool IsRecall => IsRunning && _pendingCosUnsummon;

    /// <summary>True when it comes or goes, at once or after a cast.</summary>
    public bool Toggle(QelGameItemDef? petDef)
    {
        // Without an item or a loaded character the answer is false and the player is told
        // nothing.
        if (petDef == null || World.CharData is not { } character) return false;
        if (World.Stats.IsDead) return Decline("Không thể triệu hồi thú khi nhân vật đang tử vong!");
        var kind = QelCompanionController.KindOf(petDef);
        QelCompanionController.EnsureCosSlotsMigrated(character);
        // Compares with the one animal that is out for this kind. Another animal of the same kind
        // therefore counts as not out and takes the path for summoning.
        bool isOut = OutId(character, kind) == petDef.id;
        if (!isOut && !AllowsModes(kind)) return false;
        if (kind == CompanionKind.AttackPet)
        {
            // Fighting holds an attack pet back both ways, and remainders up to 0.05 seconds count
            // as over. Past this check only a summons outside a safe zone needs the 2 second cast;
            // the rest falls through to ToggleNow.
            if (World.CombatLockRemaining is > 0.05f and var wait)
                return Decline((isOut ? "Trong trạng thái chiến đấu không thể thu hồi thú nuôi!"
                    : "Không thể triệu hồi thú nuôi khi đang chiến đấu!")
                    + $" (Chờ không dính sát thương {QelWorldManager.WholeSeconds(wait)} giây)");
            if (!isOut && !World.IsInSafeZoneNow) return Begin(petDef, kind, isRecall: false, 2);
        }
        else if (kind == CompanionKind.Transport && isOut) return MayRecallTransport(character) && Begin(petDef, kind, isRecall: true, 5);
        else if (kind is CompanionKind.Transport or CompanionKind.Mount && !isOut)
            return MayRide(character, petDef, kind) && Begin(petDef, kind, isRecall: false, kind == CompanionKind.Transport ? 5 : 3);
        // Reached by an attack pet that is sent away or called inside a safe zone, by a mount that
        // is sent away, and by kinds that no branch above names. These need no cast.
        return ToggleNow(petDef, forceUnsummon: false);
    }

    /// <summary>For whoever comes; going away is always allowed.</summary>
    bool AllowsModes(CompanionKind kind)
    {
        // Asked twice for a summons that is cast: by Toggle before it starts and by Complete when
        // it ends. The stall and murder mode hold back only what is ridden, free PvP only attack
        // pets.
        var hero = World.PlayerCtrl;
        bool isRidden = kind is CompanionKind.Mount or CompanionKind.Transport;
        if (isRidden && hero.IsInPersonalStall) return Decline("Không thể triệu hồi thú cưỡi / thú thồ hàng khi đang mở Gian hàng Cá nhân!");
        if (isRidden && hero.IsMurderModeActive) return Decline("Không thể dùng thú vận chuyển / thú cưỡi trong tình trạng sát nhân!");
        return kind != CompanionKind.AttackPet || !hero.IsFreePvpActive || Decline("Trong khi đối kháng tự do, bạn không thể gọi thú nuôi!");
    }

    /// <summary>
    /// One passing condition is enough: less than one unit of cargo, no current city, or a safe
    /// zone. Decline is reached, and its message shown, only when all three fail.
    /// </summary>
    bool MayRecallTransport(QelSavedCharacter character) =>
        QelJobTradeSystem.GetTotalCargoUnits(character) < 1 || World.CurrentCity == null || World.IsInSafeZoneNow
        || Decline("Không thể thu hồi Thú thồ hàng ngoài thành khi đang chở hàng buôn!");

    bool MayRide(QelSavedCharacter character, QelGameItemDef pet, CompanionKind kind)
    {
        bool isTransport = kind == CompanionKind.Transport;
        // A mount gets 0 here without a look at the suit, so what the hero wears for a trade is
        // asked only for transport animals.
        int suit = isTransport ? QelJobTradeSystem.GetEquippedJobSuitType(character) : 0;
        if (suit == QelJobTradeSystem.JobThief && World.IsInSafeZoneNow && World.CurrentCity.id != Towns.ThiefDen)
            return Decline("Không thể triệu hồi phương tiện chuyên chở khi đang ở thành phố bình thường! Hãy ra ngoài thành hoặc về Làng Đạo Tặc.");
        if (suit == QelJobTradeSystem.JobHunter) return Decline("Chỉ Thương Nhân hoặc Đạo Tặc mới có thể triệu hồi Thú thồ hàng!");
        if (character.level < pet.reqLevel) return Decline($"Cần đạt tối thiểu Cấp {pet.reqLevel} để triệu hồi {pet.name}!");
        // Transport animals and mounts wait on different combat timers. With 0.04 seconds left the
        // ride is allowed; with 3.2 left the message says 4.
        float wait = isTransport ? World.TransportCombatLockRemaining : World.CombatLockRemaining;
        if (wait <= 0.05f) return true;
        return Decline((isTransport ? "Không thể sử dụng thú vận chuyển trong vòng 21 giây kể từ khi kết thúc trận chiến!"
            : "Không triệu tập thú cưỡi trong vòng 20 giây kể từ khi kết thúc trận chiến / dính sát thương!")
            + $" (Còn {QelWorldManager.WholeSeconds(wait)} giây)");
    }

    /// <summary>The same again goes on with the running cast.</summary>
    bool Begin(QelGameItemDef pet, CompanionKind kind, bool isRecall, float seconds)
    {
        // Asking again for the same animal in the same direction reports success and leaves the
        // clock alone, so repeated clicks don't start the cast over.
        if (IsRunning && _pendingCosDef == pet && _pendingCosUnsummon == isRecall) return true;
        World.CancelReturnCast("");
        // The hero is halted before the cast begins, because the hint for rides below asks the
        // player not to move.
        World.PlayerCtrl.CancelMovement();
        int level = kind == CompanionKind.AttackPet ? QelCompanionController.GetEffectiveAttackPetLevel(World.CharData) : 1;
        // The model is prepared when the cast starts, and only for an animal that is coming; one
        // that leaves needs none.
        if (!isRecall) QelMobGraphicsEnhancer.Prepare(CompanionLooks.Model(pet, level));
        (_pendingCosDef, _pendingCosUnsummon) = (pet, isRecall);
        bool isFighter = kind == CompanionKind.AttackPet;
        Color tint = isFighter ? new(0.5f, 0.96f, 0.72f) : isRecall ? new(1, 0.72f, 0.32f) : new(0.45f, 0.92f, 1);
        // Calls the inherited Begin with a caption, a duration and a light. The light is given
        // 0.35 seconds more than the cast: 5.35 for a cast of 5.
        Begin((isRecall ? "Đang thu hồi " : kind == CompanionKind.Mount ? "Đang gọi thú cưỡi " : "Đang triệu hồi ") + pet.name, seconds,
            Light("item_returnscroll", tint, seconds + 0.35f, isFighter ? 0.72f : 0.8f));
        QelAudioManager.Instance.PlayUiClick();
        Tell($"{Name} ({seconds:0.#} "
            + $"{(isFighter ? "giây — không bị dính sát thương)..." : "giây — không di chuyển hoặc nhận sát thương)...")}");
        return true;
    }

    protected override void Complete()
    {
        End();
        // The hero may have opened a stall or changed modes during the cast, so a summons is
        // checked again. Sending away skips that check.
        if (_pendingCosUnsummon || AllowsModes(QelCompanionController.KindOf(_pendingCosDef))) ToggleNow(_pendingCosDef, _pendingCosUnsummon);
    }

    /// <summary>Nobody comes whose item was sold, stored or thrown away meanwhile.</summary>
    public void EndIfGone(QelSavedCharacter character)
    {
        // IsRunning has to be tested first, since the pending item is null until a cast has begun.
        // One remaining entry with the same item id keeps the cast going, and a recall is broken
        // off just like a summons.
        if (IsRunning && !character.inventory.Exists(entry => entry.itemId == _pendingCosDef.id)) Cancel(BrokenOff);
    }
}
