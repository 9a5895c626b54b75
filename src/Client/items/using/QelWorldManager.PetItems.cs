/*
 * Uses items on the hero's companions: healing, feeding, reviving, curing, growth and longer
 * rental. Each method first checks the saved character for a fitting companion and a real need,
 * and declines before anything changes. Hunger, level and rental end live in the saved character,
 * while the health of the figures in the world goes through CompanionCtrl, which may be missing.
 * ShowPetItem gives most of them their closing effect and message.
 */
namespace Client;

// What the companions eat, drink and need.
public sealed partial class QelWorldManager
{
    /// <summary>
    /// From 990 on a pet counts as fed, so food is not spent on the last few points: 989 is filled
    /// to 1000, 990 is refused.
    /// </summary>
    const int FullHunger = 1000, NearlyFullHunger = 990, UsualPetHeal = 1200;

    void ShowPetItem(string effect, Color tint, string told, float seconds = 1.8f)
    {
        SpawnConsumableCharacterVfx(effect, tint, seconds, attachPelvis: false);
        Toast(told);
    }

    bool HealPets(ItemInUse use)
    {
        if (use.Owner.activeAttackPetItemId < 1 && use.Owner.activeTransportItemId < 1)
            return Decline("Hãy triệu hồi Thú chiến đấu hoặc Thú thồ hàng để dùng Thuốc hồi Sinh lực Thú!");
        int amount = use.Item.hpRestore > 0 ? use.Item.hpRestore : UsualPetHeal;
        // Two separate calls, so that both companions are healed by one potion; joined with || the
        // second would be skipped after the first succeeds.
        bool hasFighter = CompanionCtrl && CompanionCtrl.HealAttackPet(amount),
            hasCarrier = CompanionCtrl && CompanionCtrl.HealTransportPet(amount);
        // Neither took any healing, so the potion is kept. The choice of words below relies on at
        // least one being true.
        if (!hasFighter && !hasCarrier) return Decline("Thú nuôi đang đầy Sinh lực!");
        QelAudioManager.Instance.PlayPotionDrink();
        string who = !hasCarrier ? "Thú chiến đấu" : hasFighter ? "Thú chiến đấu & Thú thồ hàng" : "Thú thồ hàng";
        ShowPetItem("system/item_hpotion.efp", new(1, 0.36f, 0.36f), $"Đã hồi +{amount:N0} HP cho {who}!", 1.6f);
        return true;
    }

    bool FeedPet(ItemInUse use)
    {
        if (use.Owner.activeAttackPetItemId < 1) return Decline("Chỉ Thú chiến đấu (Sói, Gấu) mới tiêu thụ độ no HGP!");
        if (use.Owner.petHgp >= NearlyFullHunger) return Decline("Thú nuôi chưa đói, không thể dùng thuốc hồi HGP!");
        use.Owner.petHgp = FullHunger;
        QelAudioManager.Instance.PlayPotionDrink();
        ShowPetItem("system/item_hgppotion.efp", new(0.96f, 0.85f, 0.4f), "Đã cho Thú chiến đấu ăn (độ no HGP 1000/1000)!");
        return true;
    }

    bool RevivePet(ItemInUse use)
    {
        if (use.Owner.activeAttackPetItemId < 1) return Decline("Hãy triệu hồi Thú chiến đấu để sử dụng Cỏ Hồi Sinh!");
        // Refused only when belly and health are both full: a hungry pet with full health may
        // still have the herb. Without CompanionCtrl the health is unknown and the herb works.
        if (use.Owner.petHgp >= NearlyFullHunger && CompanionCtrl && CompanionCtrl.AttackPetCurrentHp >= CompanionCtrl.AttackPetMaxHp)
            return Decline("Thú nuôi đang đầy Sinh lực!");
        use.Owner.petHgp = FullHunger;
        if (CompanionCtrl) CompanionCtrl.ReviveAttackPetFull();
        QelAudioManager.Instance.PlayCosSummon("attack_pet", "");
        ShowPetItem("system/item_life.efp", new(0.65f, 1, 0.72f), "Đã dùng Cỏ Hồi Sinh: Thú chiến đấu hồi phục 100% HP & HGP!");
        return true;
    }

    /// <summary>Only hunger makes a pet ill: the herb brings it back on its feet, not to a full belly.</summary>
    bool CurePet(ItemInUse use)
    {
        if (use.Owner.activeAttackPetItemId < 1) return Decline("Hãy triệu hồi Thú chiến đấu để dùng Thảo Dược Giải Độc!");
        // Illness is read from hunger alone, with HungryHgp as the border.
        if (use.Owner.petHgp >= QelCompanionController.HungryHgp) return Decline("Thú chiến đấu không mắc dị trạng nào!");
        // Set exactly to the border, the lowest value that this method no longer takes for
        // illness.
        use.Owner.petHgp = QelCompanionController.HungryHgp;
        QelAudioManager.Instance.PlayPotionDrink();
        ShowPetItem("skill/china/water_cure_effect_a.efp", new(0.45f, 0.96f, 0.88f), "Đã hóa giải dị trạng và hồi phục cho Thú chiến đấu!");
        return true;
    }

    bool GrowPet(ItemInUse use)
    {
        if (use.Owner.activeAttackPetItemId < 1) return Decline("Hãy triệu hồi Thú chiến đấu để dùng Bình Tăng Trưởng Thú!");
        int old = QelCompanionController.GetEffectiveAttackPetLevel(use.Owner);
        // Three levels at most, bounded by the owner's level (but at least 40) and by the level
        // cap. With an owner of level 20, a pet of 39 reaches 40, not 42, if the cap allows it.
        int grown = Math.Min(Math.Min(old + 3, Math.Max(use.Owner.level, 40)), QelWorldDatabase.ActiveLevelCap);
        // The bounds can also lie below the present level, so this keeps a pet from losing levels.
        if (grown <= old) return Decline("Thú chiến đấu hiện chưa thể tăng cấp thêm!");
        (use.Owner.attackPetLevel, use.Owner.petHgp) = (grown, FullHunger);
        // The new level is already saved here; the controller is told the old and new one to bring
        // the figure into line.
        if (CompanionCtrl)
        {
            CompanionCtrl.OnAttackPetLevelChanged(old, grown);
            CompanionCtrl.SpawnAttackPetLevelUpVfx();
        }
        QelAudioManager.Instance.PlayLevelUp();
        Toast($"Dùng {use.Name}: Thú chiến đấu tăng từ Cấp {old} lên Cấp {grown} & đầy HGP!");
        return true;
    }

    bool ExtendPetTime(ItemInUse use)
    {
        // An expired rental may be extended without a summoned pet, since that is when the time is
        // needed.
        if (use.Owner.activeGrabPetItemId < 1 && !QelCompanionController.IsRentalOver(use.Owner))
            return Decline("Hãy triệu hồi Thú nhặt đồ (Khỉ, Thỏ, Mèo, Sóc...) để gia hạn thời gian sử dụng!");
        // Ticks of 0 mean that no end is set, so the count starts from nothing; otherwise the time
        // left is kept and the new rental comes on top.
        var left = use.Owner.grabPetExpireUtcTicks > 0 ? QelCompanionController.GetGrabPetRemainingTime(use.Owner) : TimeSpan.Zero;
        left += TimeSpan.FromDays(QelCompanionController.UsualRental);
        use.Owner.grabPetExpireUtcTicks = (Clock.UtcNow + left).Ticks;
        // Part of a day counts as a whole one: 30.2 days are stored as 31.
        use.Owner.grabPetRentalDays = (int)Math.Ceiling(left.TotalDays);
        QelAudioManager.Instance.PlayUiOpen();
        // The message names 28 days itself, so it has to follow if UsualRental changes.
        ShowPetItem("system/system_apear.efp", new(0.6f, 0.95f, 1),
            $"Đã gia hạn +28 ngày cho Thú nhặt đồ (Còn {QelCompanionController.FormatGrabPetRemainingTime(use.Owner)})!");
        return true;
    }
}
