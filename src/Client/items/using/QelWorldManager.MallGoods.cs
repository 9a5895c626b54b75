/*
 * Carries out mall goods that work at once, from revival and announcements to repair, prizes and
 * skill points. Each method gets the item as an ItemInUse, changes its owner or Stats, and shows
 * the effect, sound and message. The result tells whether the item did its work; a refusal goes
 * through Decline. Methods that hand out goods put them into use.Deal first and look at Fits
 * before they refill the character or announce a prize. Several set use.Cooldown to choose their
 * own wait.
 */
namespace Client;

// What the item mall sells for use at once.
public sealed partial class QelWorldManager
{
    /// <summary>
    /// StrongPotion is the least that hpRestore and mpRestore must reach together for a potion to
    /// go into the bag.
    /// </summary>
    const int BagOfPotions = 50, StrongPotion = 300, RestoredSkillPoints = 25_000;

    /// <summary>For the dead, a new life; for the living, one that waits.</summary>
    bool Resurrect(ItemInUse use)
    {
        SpawnConsumableCharacterVfx("system/item_life.efp", new(1, 0.92f, 0.56f), 2.4f, attachPelvis: false);
        QelAudioManager.Instance.PlayLevelUp();
        // Set before the branch, so the revival and the waiting charm share the same wait.
        use.Cooldown = 2;
        if (Stats.IsDead)
        {
            Stats.ReviveFull();
            GetUp("idle", 0.08f);
            ActivateReviveUntouchable(ArrivalProtection, isResurrection: true);
            Toast($"{use.Name}: Đã hồi sinh tức thì 100% HP & MP (0% mất EXP)!");
            return true;
        }
        Toast($"{use.Name}: Kích hoạt Hộ Mệnh Hồi Sinh 100% (+40 Thủ, 30 phút)!");
        // For the living, GrantPaid decides the result; the revival above returns true by itself.
        return GrantPaid(use, new() { skillId = ItemBuffs.ResurrectionCharm, name = "Hộ Mệnh Hồi Sinh 100%", remainingSec = HalfHour, defBonus = 40,
            magDefBonus = 40 });
    }

    /// <summary>Seen only here: nothing is sent.</summary>
    bool Announce(ItemInUse use)
    {
        const string Words = "Chúc anh em Con Đường Lam Vũ săn Boss may mắn!";
        // The sub-zone names the place if it has a name, then the city, and a fixed name stands in
        // when there is no city.
        string who = PlayerText.Name(use.Owner.characterName),
            place = _currentSubZoneName.Length > 0 ? _currentSubZoneName : CurrentCity?.name ?? "Trường An";
        SpawnConsumableCharacterVfx("system/item_qt_hwan.efp", new(1, 0.84f, 0.28f), 2, attachPelvis: false);
        QelAudioManager.Instance.PlayUiOpen();
        Banner($"★ [LOA THẾ GIỚI] {who} ({place}): {Words} ★", "system");
        SystemLog($"<color=#ffe066>[Loa Thế Giới] [{who}]: {Words}</color>", "#ffe066");
        use.Cooldown = 3;
        return true;
    }

    bool OpenPotionBag(ItemInUse use)
    {
        // A code without HP_SUPERSET_ is treated as a mana bag.
        bool isHp = use.Says("HP_SUPERSET_");
        string kind = isHp ? "hp" : "mp";
        // Takes the first match in the order of Items, not the strongest; 200 HP with 100 MP would
        // just reach the 300. When nothing matches, potion is null and the message leaves the gift
        // out.
        var potion = Array.Find(QelWorldDatabase.Instance.Items,
            item => item.slot == "consumable" && item.subType == kind && item.hpRestore + item.mpRestore >= StrongPotion);
        use.Deal.Give(potion, BagOfPotions);
        // Checked before the refill, so a full bag leaves HP and MP as they were.
        if (!use.Deal.Fits) return Decline(BagFullText);
        if (isHp) use.Owner.hp = use.Owner.maxHp;
        else use.Owner.mp = use.Owner.maxMp;
        SpawnConsumableCharacterVfx($"system/item_{(isHp ? "h" : "m")}potion.efp", isHp ? new(1, 0.32f, 0.32f) : new(0.32f, 0.72f, 1), 2,
            attachPelvis: false);
        QelAudioManager.Instance.PlayPotionDrink();
        string gift = potion != null ? $" & nhận +{BagOfPotions} bình {(isHp ? "HP" : "MP")}" : "";
        Toast($"Đã mở {use.Name}: Hồi 100% {(isHp ? "Sinh lực" : "Nội lực")}{gift}!");
        return true;
    }

    bool Hammer(ItemInUse use)
    {
        // One percentage stands for all worn gear, so a single comparison keeps the hammer from
        // being spent on whole gear.
        if (use.Owner.equipDurabilityPct == 100) return Decline(WholeGear);
        use.Owner.equipDurabilityPct = 100;
        SpawnConsumableCharacterVfx("system/system_apear.efp", new(1, 0.82f, 0.35f), 2, attachPelvis: false);
        QelAudioManager.Instance.PlayUiOpen();
        Toast("Búa Sửa Chữa: Đã phục hồi 100% độ bền toàn bộ trang bị đang mặc!");
        use.Cooldown = 1.5f;
        return true;
    }

    bool FeedSpirit(ItemInUse use)
    {
        // Without a spirit there is no cooldown to reset, so the stone is refused before anything
        // changes.
        if (use.Owner.avatarSpiritId < 1) return Decline(QelPlayerStats.NoSpirit);
        Stats.ResetZuzazoCooldown();
        SpawnConsumableCharacterVfx("system/avatar_zuzazo01_equip01.efp", new(1, 0.32f, 0.38f), 2.2f, attachPelvis: true);
        QelAudioManager.Instance.PlayLevelUp();
        Toast("Đá Gia Hạn Linh Hồn Ác Quỷ: Đã làm mới hồi chiêu & nạp đầy năng lượng Zuzazo!");
        if (Hud) Hud.RefreshCombatAssistHud();
        use.Cooldown = 1.5f;
        return true;
    }

    /// <summary>An elixir, or ten of the best potions.</summary>
    bool DrawLot(ItemInUse use)
    {
        // Rolls 0 to 2 name a reinforcement recipe, given once; any other leaves the code empty,
        // which selects the potion, given ten times.
        string code = Rng.Range(0, 4) switch { 0 => "WEAPON", 1 => "ARMOR", 2 => "SHIELD", _ => "" };
        var prize = QelWorldDatabase.Instance.GetItemByCode(code.Length > 0 ? $"ITEM_ETC_ARCHEMY_REINFORCE_RECIPE_{code}_B"
            : "ITEM_ETC_ALL_POTION_05");
        use.Deal.Give(prize, code.Length > 0 ? 1 : 10);
        if (!use.Deal.Fits) return Decline(BagFullText);
        ShowTicket(new(1, 0.85f, 0.25f), $"★ Thẻ Quillet trúng thưởng: {prize?.name ?? "Luyện Kim Dược"}!");
        return true;
    }

    bool RestoreSkillPoints(ItemInUse use)
    {
        // Adds to the points already there. The toast spells out 25.000, so it has to change
        // together with RestoredSkillPoints.
        use.Owner.sp += RestoredSkillPoints;
        SpawnConsumableCharacterVfx("system/item_life.efp", new(0.45f, 0.9f, 1), 2.2f, attachPelvis: false);
        QelAudioManager.Instance.PlayLevelUp();
        Toast("Thuốc Tẩy Điểm Kỹ Năng: Nhận +25.000 SP để nâng lại kỹ năng!");
        if (Hud) Hud.OpenWindow("skill");
        use.Cooldown = 1.5f;
        return true;
    }
}
