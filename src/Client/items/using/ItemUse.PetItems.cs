/*
 * Applies food, medicine and time extensions to the companions. What is kept, such as hunger,
 * level and rental end, is written to _owner; the live pets are reached through Companions, which
 * is tested before each use because it may be missing. A pet item id below 1 means that no such
 * pet is out, and most methods decline on it before changing anything.
 */
namespace Client;

// What the companions eat, drink and need.
sealed partial class ItemUse
{
    /// <summary>
    /// The last ten points of hunger count as full, so 990 of 1000 is already refused.
    /// </summary>
    const int NearlyFullHgp = 990, UsualPetHeal = 1200;

    void ShowPetItem(string effect, Color tint, string told, float seconds = 1.8f)
    {
        Show(effect, tint, seconds);
        Tell(told);
    }

    bool HealPets()
    {
        if (_owner.activeAttackPetItemId < 1 && _owner.activeTransportItemId < 1)
            return Decline("Hãy triệu hồi Thú chiến đấu hoặc Thú thồ hàng để dùng Thuốc hồi Sinh lực Thú!");
        int amount = _item.hpRestore > 0 ? _item.hpRestore : UsualPetHeal;
        // Two separate calls, so one item heals both pets when both are out. A false result from
        // both means that nobody was healed, and the item is kept.
        bool hasFighter = Companions && Companions.HealAttackPet(amount),
            hasCarrier = Companions && Companions.HealTransportPet(amount);
        if (!hasFighter && !hasCarrier) return Decline("Thú nuôi đang đầy Sinh lực!");
        QelAudioManager.Instance.PlayPotionDrink();
        // At least one of the two was healed by now, so no carrier means the fighter alone.
        string who = !hasCarrier ? "Thú chiến đấu" : hasFighter ? "Thú chiến đấu & Thú thồ hàng" : "Thú thồ hàng";
        ShowPetItem("system/item_hpotion.efp", new(1, 0.36f, 0.36f), $"Đã hồi +{amount:N0} HP cho {who}!", 1.6f);
        return true;
    }

    bool FeedPet()
    {
        if (_owner.activeAttackPetItemId < 1) return Decline("Chỉ Thú chiến đấu (Sói, Gấu) mới tiêu thụ độ no HGP!");
        if (_owner.petHgp >= NearlyFullHgp) return Decline("Thú nuôi chưa đói, không thể dùng thuốc hồi HGP!");
        _owner.petHgp = QelCompanionController.FullHgp;
        QelAudioManager.Instance.PlayPotionDrink();
        ShowPetItem("system/item_hgppotion.efp", new(0.96f, 0.85f, 0.4f), "Đã cho Thú chiến đấu ăn (độ no HGP 1000/1000)!");
        return true;
    }

    bool RevivePet()
    {
        if (_owner.activeAttackPetItemId < 1) return Decline("Hãy triệu hồi Thú chiến đấu để sử dụng Cỏ Hồi Sinh!");
        // Refused only if hunger and health are both full. Without Companions the health can't be
        // asked, so the herb is used even at full hunger.
        if (_owner.petHgp >= NearlyFullHgp && Companions && Companions.AttackPetCurrentHp >= Companions.AttackPetMaxHp)
            return Decline("Thú nuôi đang đầy Sinh lực!");
        _owner.petHgp = QelCompanionController.FullHgp;
        if (Companions) Companions.ReviveAttackPetFull();
        QelAudioManager.Instance.PlayCosSummon("attack_pet", "");
        ShowPetItem("system/item_life.efp", new(0.65f, 1, 0.72f), "Đã dùng Cỏ Hồi Sinh: Thú chiến đấu hồi phục 100% HP & HGP!");
        return true;
    }

    /// <summary>Nothing makes a pet ill: it only likes the taste.</summary>
    bool CurePet()
    {
        if (_owner.activeAttackPetItemId < 1) return Decline("Hãy triệu hồi Thú chiến đấu để dùng Thảo Dược Giải Độc!");
        QelAudioManager.Instance.PlayPotionDrink();
        ShowPetItem("skill/china/water_cure_effect_a.efp", new(0.45f, 0.96f, 0.88f), "Đã hóa giải dị trạng và hồi phục cho Thú chiến đấu!");
        return true;
    }

    bool GrowPet()
    {
        if (_owner.activeAttackPetItemId < 1) return Decline("Hãy triệu hồi Thú chiến đấu để dùng Bình Tăng Trưởng Thú!");
        int old = QelCompanionController.GetEffectiveAttackPetLevel(_owner);
        // Three levels at most, not above the hero's level or 40, whichever is higher, and never
        // above the level cap. If the cap is no lower, a pet of 38 with a hero of 30 reaches 40,
        // not 41.
        int grown = Math.Min(Math.Min(old + 3, Math.Max(_owner.level, 40)), QelWorldDatabase.ActiveLevelCap);
        // Also catches a pet already above the limit, which would otherwise lose levels.
        if (grown <= old) return Decline("Thú chiến đấu hiện chưa thể tăng cấp thêm!");
        (_owner.attackPetLevel, _owner.petHgp) = (grown, QelCompanionController.FullHgp);
        if (Companions)
        {
            // Called after the new level is stored in _owner, with both levels passed along.
            Companions.OnAttackPetLevelChanged(old, grown);
            Companions.SpawnAttackPetLevelUpVfx();
        }
        QelAudioManager.Instance.PlayLevelUp();
        Tell($"Dùng {Name}: Thú chiến đấu tăng từ Cấp {old} lên Cấp {grown} & đầy HGP!");
        return true;
    }

    bool ExtendPetTime()
    {
        // A pet whose rental is over is let through even when it is not out.
        if (_owner.activeGrabPetItemId < 1 && !QelCompanionController.IsRentalOver(_owner))
            return Decline("Hãy triệu hồi Thú nhặt đồ (Khỉ, Thỏ, Mèo, Sóc...) để gia hạn thời gian sử dụng!");
        // Counts from the later of the old end and now. With the 28 days of the message, five days
        // left become 33, while a rental that ended long ago gets the full 28.
        long now = Clock.UtcNow.Ticks, end = Math.Max(_owner.grabPetExpireUtcTicks, now) + QelCompanionController.UsualRental * TimeSpan.TicksPerDay;
        _owner.grabPetExpireUtcTicks = end;
        // A part of a day counts as a whole one: 32.2 days are stored as 33.
        _owner.grabPetRentalDays = (int)Math.Ceiling((end - now) / (double)TimeSpan.TicksPerDay);
        QelAudioManager.Instance.PlayUiOpen();
        ShowPetItem("system/system_apear.efp", new(0.6f, 0.95f, 1),
            $"Đã gia hạn +28 ngày cho Thú nhặt đồ (Còn {QelCompanionController.FormatGrabPetRemainingTime(_owner)})!");
        return true;
    }
}
