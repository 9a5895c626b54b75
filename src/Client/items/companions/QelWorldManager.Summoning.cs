namespace Client;

// Calling pets, mounts and transport animals, and sending them away: who may, and how long it takes.
public sealed partial class QelWorldManager
{
    /// <summary>The one of that kind that is out, as an item id; 0 = none.</summary>
    static ref int OutId(QelSavedCharacter character, CompanionKind kind)
    {
        switch (kind)
        {
            case CompanionKind.AttackPet: return ref character.activeAttackPetItemId;
            case CompanionKind.GrabPet: return ref character.activeGrabPetItemId;
            case CompanionKind.Mount: return ref character.activeMountItemId;
            default: return ref character.activeTransportItemId;
        }
    }

    /// <summary>True when it comes or goes, at once or after a cast.</summary>
    public bool ToggleSummonPetOrMount(QelGameItemDef? petDef)
    {
        if (petDef == null || CharData is not { } character) return false;
        if (Stats.IsDead) return Decline("Không thể triệu hồi thú khi nhân vật đang tử vong!");
        var kind = QelCompanionController.KindOf(petDef);
        QelCompanionController.EnsureCosSlotsMigrated(character);
        bool isOut = OutId(character, kind) == petDef.id;
        if (!isOut && !AllowsModes(kind)) return false;
        if (kind == CompanionKind.AttackPet)
        {
            if (CombatLockRemaining > 0.05f)
                return Decline(isOut
                    ? $"Trong trạng thái chiến đấu không thể thu hồi thú nuôi! (Chờ không dính sát thương {WholeSeconds(CombatLockRemaining)} giây)"
                    : $"Không thể triệu hồi thú nuôi khi đang chiến đấu! (Chờ không dính sát thương {WholeSeconds(CombatLockRemaining)} giây)");
            if (!isOut && !IsInSafeZoneNow) return BeginCosCast(petDef, kind, isRecall: false, 2);
        }
        else if (kind == CompanionKind.Transport && isOut) return MayRecallTransport(character) && BeginCosCast(petDef, kind, isRecall: true, 5);
        else if (kind is CompanionKind.Transport or CompanionKind.Mount && !isOut)
            return MayRide(character, petDef, kind) && BeginCosCast(petDef, kind, isRecall: false, kind == CompanionKind.Transport ? 5 : 3);
        return ExecuteToggleSummonPetOrMountImmediate(petDef, forceUnsummon: false);
    }

    /// <summary>For whoever comes; going away is always allowed.</summary>
    bool AllowsModes(CompanionKind kind)
    {
        if (!PlayerCtrl) return true;
        bool isRidden = kind is CompanionKind.Mount or CompanionKind.Transport;
        if (isRidden && PlayerCtrl.IsInPersonalStall) return Decline("Không thể triệu hồi thú cưỡi / thú thồ hàng khi đang mở Gian hàng Cá nhân!");
        if (isRidden && PlayerCtrl.IsMurderModeActive) return Decline("Không thể dùng thú vận chuyển / thú cưỡi trong tình trạng sát nhân!");
        if (kind == CompanionKind.AttackPet && PlayerCtrl.IsFreePvpActive) return Decline("Trong khi đối kháng tự do, bạn không thể gọi thú nuôi!");
        return true;
    }

    bool MayRecallTransport(QelSavedCharacter character) =>
        QelJobTradeSystem.GetTotalCargoUnits(character) < 1 || CurrentCity == null || IsInSafeZoneNow
        || Decline("Không thể thu hồi Thú thồ hàng ngoài thành khi đang chở hàng buôn!");

    /// <summary>Who carries trade goods keeps the animals: else the goods would travel on by themselves.</summary>
    /// <param name="entry">Null for everything in the bag.</param>
    internal bool MayGiveAway(QelSavedCharacter character, QelInvItemEntry? entry)
    {
        var given = entry == null ? character.inventory : [entry];
        return QelJobTradeSystem.GetTotalCargoUnits(character) < 1
            || !given.Exists(one => QelCompanionController.IsTransportPetItem(QelWorldDatabase.Instance.GetItem(one.itemId)))
            || Decline("Hãy bán hết hàng buôn trước: thú thồ đang chở chúng!");
    }

    bool MayRide(QelSavedCharacter character, QelGameItemDef pet, CompanionKind kind)
    {
        bool isTransport = kind == CompanionKind.Transport;
        int suit = isTransport ? QelJobTradeSystem.GetEquippedJobSuitType(character) : 0;
        if (suit == QelJobTradeSystem.JobThief && IsInSafeZoneNow && CurrentCity.id != Towns.ThiefDen)
            return Decline("Không thể triệu hồi phương tiện chuyên chở khi đang ở thành phố bình thường! Hãy ra ngoài thành hoặc về Làng Đạo Tặc.");
        if (suit == QelJobTradeSystem.JobHunter) return Decline("Chỉ Thương Nhân hoặc Đạo Tặc mới có thể triệu hồi Thú thồ hàng!");
        if (character.level < pet.reqLevel) return Decline($"Cần đạt tối thiểu Cấp {pet.reqLevel} để triệu hồi {pet.name}!");
        float wait = isTransport ? TransportCombatLockRemaining : CombatLockRemaining;
        if (wait <= 0.05f) return true;
        return Decline((isTransport ? "Không thể sử dụng thú vận chuyển trong vòng 21 giây kể từ khi kết thúc trận chiến!"
            : "Không triệu tập thú cưỡi trong vòng 20 giây kể từ khi kết thúc trận chiến / dính sát thương!") + $" (Còn {WholeSeconds(wait)} giây)");
    }
}
