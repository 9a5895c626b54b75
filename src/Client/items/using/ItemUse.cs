namespace Client;

/// <summary>
/// One piece of a stack that the hero drinks, reads, opens or gives to a companion. It leaves the bag, and what it brings comes in, when that has
/// succeeded. A refusal says why and leaves bag, character and cooldowns as they were.
/// </summary>
sealed partial class ItemUse
{
    const float ShortWait = 1.2f;   // not worth a word
    const float HalfHour = 1800, Hour = 3600;

    readonly QelWorldManager _world;
    readonly QelSavedCharacter _owner;
    readonly QelInvItemEntry _entry;
    readonly QelGameItemDef _item;
    readonly BagDeal _deal;
    float _cooldown;   // seconds until the next of its kind

    public ItemUse(QelWorldManager world, QelSavedCharacter owner, QelInvItemEntry entry, QelGameItemDef item)
    {
        (_world, _owner, _entry, _item, _deal) = (world, owner, entry, item, new(owner));
        _deal.Take(entry);
    }

    QelPlayerStats Stats => _world.Stats;
    QelWorldHudUI Hud => _world.Hud;
    QelCompanionController Companions => _world.CompanionCtrl;

    string Name => _item.name;
    bool Says(string word) => _item.code.Has(word);
    bool EndsWith(string word) => _item.code.Ends(word);

    static void Tell(string text) => QelWorldManager.Tell(text);
    bool Decline(string reason) => _world.Decline(reason);

    void Show(string effect, Color tint, float seconds, bool atPelvis = false) =>
        _world.SpawnConsumableCharacterVfx(effect, tint, seconds, atPelvis);

    public void Begin()
    {
        var kind = UsableKinds.Of(_item);
        if (kind == UsableKind.Nothing)
        {
            if (_item.subType is "arrow" or "bolt") Tell("Không cần lắp tên: cung và nỏ không bao giờ hết tên!");
            return;
        }
        if (kind == UsableKind.Alchemy)
        {
            _world.OpenAlchemyFor(_entry, _item);
            return;
        }
        if (Stats.IsDead && kind != UsableKind.Resurrection)
        {
            Tell("Không thể dùng vật phẩm này khi đã gục ngã!");
            return;
        }
        if (_world.TryGetItemCooldown(_item, out float left, out _))
        {
            bool isBeingRead = _world.IsCastingReturn && ReturnCast.IsReturnScroll(_item.id);
            if (left > ShortWait && !isBeingRead) Hud.ShowToast($"{Name} đang hồi ({left:0.0}s)...", logToChat: false);
            return;
        }
        string group = QelWorldManager.GetItemCooldownGroup(_item, out _cooldown);
        if (!Use(kind)) return;   // refused, or a scroll that takes its time
        _world.StartItemCooldown(group, _cooldown);
        _deal.Close();
        End();
    }

    bool Use(UsableKind kind) => kind switch
    {
        UsableKind.PetPotion => HealPets(),
        UsableKind.PetFood => FeedPet(),
        UsableKind.PetRevival => RevivePet(),
        UsableKind.PetCure => CurePet(),
        UsableKind.PetGrowth => GrowPet(),
        UsableKind.PetTime => ExtendPetTime(),
        UsableKind.ReverseReturn => ReadReverseReturn(),
        UsableKind.Return => ReadReturn(),
        UsableKind.Speed => SpeedUp(),
        UsableKind.Detection => Detect(),
        UsableKind.RageTime => LengthenRage(),
        UsableKind.Rage => FillRage(),
        UsableKind.Pill => TakePill(),
        UsableKind.DamageUp or UsableKind.DamageDown => ChargeDamage(kind == UsableKind.DamageUp),
        UsableKind.MostHp or UsableKind.MostMp => ChargeMost(kind == UsableKind.MostHp),
        UsableKind.Resurrection => Resurrect(),
        UsableKind.Announcement => Announce(),
        UsableKind.Balloon => HoldBalloon(),
        UsableKind.Ticket => StartTicket(),
        UsableKind.PotionBag => OpenPotionBag(),
        UsableKind.RepairHammer => Hammer(),
        UsableKind.SpiritStone => FeedSpirit(),
        UsableKind.LotteryCard => DrawLot(),
        UsableKind.SkillPoints => RestoreSkillPoints(),
        UsableKind.Utility => UseTicket(),
        UsableKind.Potion => Drink(),
        _ => throw new NotSupportedException($"A new kind needs its row here: {kind}"),
    };

    void End()
    {
        Stats.Recalculate();
        Stats.SyncBuffsToCharData();
        Hud.RefreshPlayerMiniInfo();
        Hud.RefreshBuffStrip();
        Hud.RefreshCosHud();
        _world.ShowBagChanged();
        _world.RefreshOpenWindows();
        QelSaveProfileStore.Save();
    }

    /// <summary>
    /// While another of its kind works, one that gives the same adds its time, and a stronger one takes over. Any other is refused: what is left
    /// of the first was paid for.
    /// </summary>
    bool Grant(QelActiveBuff buff)
    {
        if (Stats.ActiveBuffs.Find(had => KindOf(had) == KindOf(buff)) is { } running)
        {
            int[] now = GiftsOf(running), then = GiftsOf(buff);
            if (now.Zip(then).Any(gift => gift.Second < gift.First)) return Postpone(running);
            if (now.SequenceEqual(then)) buff.remainingSec += running.remainingSec;
        }
        Replace(buff);
        return true;
    }

    bool Postpone(QelActiveBuff running) => Decline($"{running.Title} vẫn còn hiệu lực: hãy dùng {Name} sau!");

    void Replace(QelActiveBuff buff)
    {
        if (buff.name.Length == 0) buff.name = Name;
        (buff.icon, buff.totalSec) = (_item.icon, buff.remainingSec);
        Stats.ActiveBuffs.RemoveAll(had => KindOf(had) == KindOf(buff));
        Stats.ActiveBuffs.Add(buff);
        Stats.Recalculate();
    }

    static int KindOf(QelActiveBuff buff) => buff.skillId == ItemBuffs.GreatSpeed ? ItemBuffs.Speed : buff.skillId;

    /// <summary>What scrolls and balloons differ in.</summary>
    static int[] GiftsOf(QelActiveBuff buff) =>
        [buff.phyDmgBonusPct, buff.phyAbsorbPct, buff.hpBonus, buff.mpBonus, buff.speedBonusPct, buff.hwanTimeBonusSec];
}
