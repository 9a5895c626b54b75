/*
 * Carries out mall goods that work the moment they are used: revival, announcements, potion bags,
 * repair, spirit stones, lots and skill points. Methods that can refuse do so before they touch
 * the hero. Those that bring items put them into _deal first and ask whether it fits, so a full
 * bag ends the use with nothing restored. Effects and messages follow, and some methods set a
 * longer or shorter wait in _cooldown.
 */
namespace Client;

// What the item mall sells for use at once.
sealed partial class ItemUse
{
    const int BagOfPotions = 50, StrongPotion = 300, RestoredSkillPoints = 25_000;

    /// <summary>For the dead, a new life; for the living, one that waits.</summary>
    bool Resurrect()
    {
        // Only the living are held back by a charm that still waits; the dead go on to the revival
        // whether they have one or not.
        if (!Stats.IsDead && Stats.ActiveBuffs.Find(buff => buff.skillId == ItemBuffs.ResurrectionCharm) is { } waiting) return Postpone(waiting);
        Show("system/item_life.efp", new(1, 0.92f, 0.56f), 2.4f);
        QelAudioManager.Instance.PlayLevelUp();
        _cooldown = 2;
        if (Stats.IsDead)
        {
            // The dead spend the item on this revival and leave here, so they get no charm for
            // later.
            Stats.ReviveFull();
            _world.GetUp("idle", 0.08f);
            Tell($"{Name}: Đã hồi sinh tức thì 100% HP & MP (0% mất EXP)!");
            return true;
        }
        Replace(new() { skillId = ItemBuffs.ResurrectionCharm, name = "Hộ Mệnh Hồi Sinh 100%", remainingSec = HalfHour, defBonus = 40,
            magDefBonus = 40 });
        Tell($"{Name}: Kích hoạt Hộ Mệnh Hồi Sinh 100% (+40 Thủ, 30 phút)!");
        return true;
    }

    /// <summary>Seen only here: nothing is sent.</summary>
    bool Announce()
    {
        const string Words = "Chúc anh em Con Đường Lam Vũ săn Boss may mắn!";
        string who = PlayerText.Name(_owner.characterName);
        Show("system/item_qt_hwan.efp", new(1, 0.84f, 0.28f), 2);
        QelAudioManager.Instance.PlayUiOpen();
        _world.Banner($"★ [LOA THẾ GIỚI] {who} ({_world.ZoneName}): {Words} ★", "system");
        _world.SystemLog($"<color=#ffe066>[Loa Thế Giới] [{who}]: {Words}</color>", "#ffe066");
        _cooldown = 3;
        return true;
    }

    bool OpenPotionBag()
    {
        bool isHp = Says("HP_SUPERSET_");
        string kind = isHp ? "hp" : "mp";
        // Takes the first match in the order of the database, not the strongest: a potion
        // restoring 300 is taken even if one of 500 comes later. HP and MP count together, and
        // null is possible.
        var potion = Array.Find(QelWorldDatabase.Instance.Items,
            item => item.slot == "consumable" && item.subType == kind && item.hpRestore + item.mpRestore >= StrongPotion);
        _deal.Give(potion, BagOfPotions);
        // Has to come before the refill, or a full bag would restore the hero while the use is
        // declined.
        if (!_deal.Fits) return Decline(QelWorldManager.TextOfFullBag(_owner));
        if (isHp) _owner.hp = _owner.maxHp;
        else _owner.mp = _owner.maxMp;
        Show($"system/item_{(isHp ? "h" : "m")}potion.efp", isHp ? new(1, 0.32f, 0.32f) : new(0.32f, 0.72f, 1), 2);
        QelAudioManager.Instance.PlayPotionDrink();
        // Without a matching potion the gift is left out of the message, though the refill still
        // happens.
        string gift = potion != null ? $" & nhận +{BagOfPotions} bình {(isHp ? "HP" : "MP")}" : "";
        Tell($"Đã mở {Name}: Hồi 100% {(isHp ? "Sinh lực" : "Nội lực")}{gift}!");
        return true;
    }

    bool Hammer()
    {
        // Whole gear is refused so that no hammer is spent on it; anything other than exactly 100
        // is repaired.
        if (_owner.equipDurabilityPct == 100) return Decline(QelWorldManager.WholeGear);
        _owner.equipDurabilityPct = 100;
        Show("system/system_apear.efp", new(1, 0.82f, 0.35f), 2);
        QelAudioManager.Instance.PlayUiOpen();
        Tell("Búa Sửa Chữa: Đã phục hồi 100% độ bền toàn bộ trang bị đang mặc!");
        _cooldown = 1.5f;
        return true;
    }

    bool FeedSpirit()
    {
        if (_owner.avatarSpiritId < 1) return Decline(QelPlayerStats.NoSpirit);
        // With no wait left there is nothing to reset, so the stone is kept.
        if (Stats.ZuzazoCooldownSec <= 0) return Decline("Linh Hồn Ác Quỷ không trong thời gian hồi chiêu, chưa cần dùng đá!");
        Stats.ResetZuzazoCooldown();
        Show("system/avatar_zuzazo01_equip01.efp", new(1, 0.32f, 0.38f), 2.2f, atPelvis: true);
        QelAudioManager.Instance.PlayLevelUp();
        Tell("Đá Gia Hạn Linh Hồn Ác Quỷ: Đã làm mới hồi chiêu & nạp đầy năng lượng Zuzazo!");
        // Follows the reset, so that the display is refreshed with the new state.
        Hud.RefreshCombatAssistHud();
        _cooldown = 1.5f;
        return true;
    }

    /// <summary>An elixir, or ten of the best potions.</summary>
    bool DrawLot()
    {
        // 0, 1 and 2 pick an elixir for weapon, armor or shield, of which one piece is given. Any
        // other draw gives ten potions instead.
        string code = Rng.Range(0, 4) switch { 0 => "WEAPON", 1 => "ARMOR", 2 => "SHIELD", _ => "" };
        var prize = QelWorldDatabase.Instance.GetItemByCode(code.Length > 0 ? $"ITEM_ETC_ARCHEMY_REINFORCE_RECIPE_{code}_B"
            : "ITEM_ETC_ALL_POTION_05");
        _deal.Give(prize, code.Length > 0 ? 1 : 10);
        if (!_deal.Fits) return Decline(QelWorldManager.TextOfFullBag(_owner));
        ShowTicket(new(1, 0.85f, 0.25f), $"★ Thẻ Quillet trúng thưởng: {prize?.name ?? "Luyện Kim Dược"}!");
        return true;
    }

    bool RestoreSkillPoints()
    {
        // Only adds points: skills already learned are not touched here. The amount in the message
        // is written out, so it has to be changed together with RestoredSkillPoints.
        _owner.sp += RestoredSkillPoints;
        Show("system/item_life.efp", new(0.45f, 0.9f, 1), 2.2f);
        QelAudioManager.Instance.PlayLevelUp();
        Tell("Thuốc Tẩy Điểm Kỹ Năng: Nhận +25.000 SP để nâng lại kỹ năng!");
        Hud.OpenWindow("skill");
        _cooldown = 1.5f;
        return true;
    }
}
