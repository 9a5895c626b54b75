namespace Client;

// Using what is in the bag. A refusal says why and leaves bag, character and cooldowns as they were.
public sealed partial class QelWorldManager
{
    const float ShortWait = 1.2f;   // not worth a word

    /// <summary>Whatever a double click on something in the bag does: drink it, wear it, read it, call it.</summary>
    public void UseOrEquipInventoryIndex(int idx)
    {
        if (CharData is not { } character || At(character.inventory, idx) is not var (entry, item)) return;
        switch (item.slot)
        {
            case "alchemy":
                OpenAlchemyFor(entry, item);
                break;
            case "talisman":
                TryRegisterTalisman(idx);
                break;
            case "pet":
                ToggleSummonPetOrMount(item);
                break;
            case "pet_equip":
                EquipPet(character, entry, item);
                break;
            case "booth":
                ChooseBooth(character, item);
                break;
            case "consumable":
                UseConsumable(new(character, entry, item));
                break;
            default:
                EquipFromBag(character, entry, item);
                break;
        }
    }

    void OpenAlchemyFor(QelInvItemEntry entry, QelGameItemDef item)
    {
        if (Hud)
        {
            Hud.OpenWindow("alchemy");
            Hud.MenuFeatures.Alchemy.LayOnBench(entry);
        }
        Toast($"Đã mở Giả kim để sử dụng {item.name}.");
    }

    void UseConsumable(ItemInUse use)
    {
        var kind = UsableKinds.Of(use.Item);
        if (kind == UsableKind.Nothing)
        {
            if (use.Item.subType is "arrow" or "bolt") Toast("Không cần lắp tên: cung và nỏ không bao giờ hết tên!");
            return;
        }
        if (kind == UsableKind.Alchemy)
        {
            OpenAlchemyFor(use.Entry, use.Item);
            return;
        }
        if (Stats.IsDead && kind != UsableKind.Resurrection)
        {
            Toast("Không thể dùng vật phẩm này khi đã gục ngã!");
            return;
        }
        if (TryGetItemCooldown(use.Item, out float left, out _))
        {
            bool isBeingRead = IsCastingReturn && IsReturnScroll(use.Item.id);
            if (left > ShortWait && !isBeingRead && Hud) Hud.ShowToast($"{use.Name} đang hồi ({left:0.0}s)...", logToChat: false);
            return;
        }
        string group = GetItemCooldownGroup(use.Item, out use.Cooldown);
        if (!Use(kind, use)) return;   // refused, or a scroll that takes its time
        StartItemCooldown(group, use.Cooldown);
        use.Deal.Close();
        EndItemUse();
    }

    bool Use(UsableKind kind, ItemInUse use) => kind switch
    {
        UsableKind.PetPotion => HealPets(use),
        UsableKind.PetFood => FeedPet(use),
        UsableKind.PetRevival => RevivePet(use),
        UsableKind.PetCure => CurePet(use),
        UsableKind.PetGrowth => GrowPet(use),
        UsableKind.PetTime => ExtendPetTime(use),
        UsableKind.ReverseReturn => ReadReverseReturn(use),
        UsableKind.Return => ReadReturn(use),
        UsableKind.Speed => SpeedUp(use),
        UsableKind.Detection => Detect(use),
        UsableKind.RageTime => LengthenRage(use),
        UsableKind.Rage => FillRage(use),
        UsableKind.Pill => TakePill(use),
        UsableKind.DamageUp or UsableKind.DamageDown => ChargeDamage(use, kind == UsableKind.DamageUp),
        UsableKind.MostHp or UsableKind.MostMp => ChargeMost(use, kind == UsableKind.MostHp),
        UsableKind.Resurrection => Resurrect(use),
        UsableKind.Announcement => Announce(use),
        UsableKind.Balloon => HoldBalloon(use),
        UsableKind.Ticket => StartTicket(use),
        UsableKind.PotionBag => OpenPotionBag(use),
        UsableKind.RepairHammer => Hammer(use),
        UsableKind.SpiritStone => FeedSpirit(use),
        UsableKind.LotteryCard => DrawLot(use),
        UsableKind.SkillPoints => RestoreSkillPoints(use),
        UsableKind.Utility => UseTicket(use),
        _ => Drink(use),
    };

    void EndItemUse()
    {
        Stats.Recalculate();
        Stats.SyncBuffsToCharData();
        if (Hud)
        {
            Hud.RefreshPlayerMiniInfo();
            Hud.RefreshBuffStrip();
            Hud.RefreshCosHud();
        }
        ShowBagChanged();
        RefreshOpenWindows();
        QelSaveProfileStore.Save();
    }

    /// <summary>For the time in it. A second one of its kind replaces the first.</summary>
    void Grant(ItemInUse use, QelActiveBuff buff)
    {
        if (buff.name.Length == 0) buff.name = use.Name;
        (buff.icon, buff.totalSec) = (use.Item.icon, buff.remainingSec);
        Stats.ActiveBuffs.RemoveAll(had => had.skillId == buff.skillId);
        Stats.ActiveBuffs.Add(buff);
        Stats.Recalculate();
    }
}
