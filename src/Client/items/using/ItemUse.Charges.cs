/*
 * Turns scrolls, balloons and tickets into timed buffs whose strength is read mostly from words in
 * the item code. Scrolls and balloons go through Grant and stop with false when it refuses, before
 * any effect, sound or message. Tickets look for a running buff of their own kind first, add its
 * remaining time to the new one and then go through Replace. True tells the caller that the use
 * has succeeded; some methods also set _cooldown for the next use.
 */
namespace Client;

// Scrolls, balloons and tickets that make the player stronger for a while.
sealed partial class ItemUse
{
    /// <summary>
    /// The order counts, because the first step found in the code wins: "2800" also contains "800",
    /// so 2800 has to stand before 800.
    /// </summary>
    static readonly int[] ChargeSteps = [4100, 2800, 1900, 1300, 800];

    /// <summary>By how much such a scroll raises the damage that the hero does, or takes away from what he suffers.</summary>
    public static int DamagePct(QelGameItemDef scroll) => scroll.code.Has("10P") ? 10 : 20;

    bool ChargeDamage(bool isAttack)
    {
        // A code with "10P" gives 10 percent, any other 20. The same number goes into the physical
        // and the magical half of the buff and into the message.
        int percent = DamagePct(_item);
        bool isGranted = Grant(isAttack
            ? new() { skillId = ItemBuffs.DamageScroll, remainingSec = HalfHour, phyDmgBonusPct = percent, magDmgBonusPct = percent }
            : new() { skillId = ItemBuffs.DamageAbsorbScroll, remainingSec = HalfHour, phyAbsorbPct = percent, magAbsorbPct = percent });
        if (!isGranted) return false;
        if (isAttack) ShowCharge("damage_up", new(1, 0.45f, 0.25f));
        else ShowCharge("damage_down", new(0.35f, 0.78f, 1));
        Tell($"{Name}: +{percent}% {(isAttack ? "Sát thương Vật lý & Phép thuật" : "Hấp thụ sát thương Vật lý & Phép")} (30 phút)!");
        return true;
    }

    /// <summary>
    /// The effect is the last part of the file name: "hp" plays system/item_charge_hp.efp.
    /// </summary>
    void ShowCharge(string effect, Color tint, float seconds = 2.2f)
    {
        Show($"system/item_charge_{effect}.efp", tint, seconds);
        QelAudioManager.Instance.PlayPotionDrink();
    }

    bool ChargeMost(bool isHp)
    {
        if (_owner.level < _item.reqLevel) return Decline($"Yêu cầu nhân vật đạt Cấp {_item.reqLevel}!");
        // Find gives 0 when no step is in the code, and the next line turns that into 430. A code
        // with "1900" gives 1900.
        int amount = Array.Find(ChargeSteps, step => Says(step.ToString()));
        if (amount == 0) amount = 430;
        bool isGranted = Grant(isHp ? new() { skillId = ItemBuffs.MostHp, remainingSec = HalfHour, hpBonus = amount }
            : new() { skillId = ItemBuffs.MostMp, remainingSec = HalfHour, mpBonus = amount });
        if (!isGranted) return false;
        // Done after Grant, so a refused scroll heals nothing. The current value rises by the same
        // amount as the bonus, up to maxHp as it stands by then: 1000 of 6000 with a step of 1900
        // becomes 2900.
        if (isHp) _owner.hp = MathF.Min(_owner.maxHp, _owner.hp + amount);
        else _owner.mp = MathF.Min(_owner.maxMp, _owner.mp + amount);
        ShowCharge(isHp ? "hp" : "mp", isHp ? new(1, 0.28f, 0.32f) : new(0.28f, 0.68f, 1));
        Tell($"{Name}: +{amount:N0} {(isHp ? "Sinh lực" : "Nội lực")} tối đa (30 phút)!");
        return true;
    }

    bool HoldBalloon()
    {
        // The code alone decides what the balloon gives. Bonuses whose word is missing stay 0, so
        // one buff with one skillId serves all kinds of balloon.
        bool isAttack = Says("DMG_UP"), isDefence = Says("DMG_ABS"), isStrong = EndsWith("_STR"), isClever = EndsWith("_INT");
        int attack = isAttack ? 5 : 0, defence = isDefence ? 5 : 0;
        bool isGranted = Grant(new()
        {
            skillId = ItemBuffs.Balloon, remainingSec = Hour,
            desc = _item.desc.Length > 0 ? _item.desc : "Khí cầu cường hóa chỉ số chiến đấu (60 phút).",
            phyDmgBonusPct = attack, magDmgBonusPct = attack, phyAbsorbPct = defence, magAbsorbPct = defence,
            strBonus = isStrong ? 2 : 0, hpBonus = isStrong ? 260 : 0, dmgBonus = isStrong ? 28 : 0,
            intBonus = isClever ? 2 : 0, mpBonus = isClever ? 260 : 0, magAtkBonus = isClever ? 28 : 0,
        });
        if (!isGranted) return false;
        ShowCharge("damage_up", isAttack ? new(1, 0.55f, 0.25f) : isDefence ? new(0.38f, 0.82f, 1) : new(1, 0.88f, 0.35f), 2);
        // The first kind that fits names the gift, in the same order as the tint above: attack
        // before defence.
        string what = isAttack ? "+5% Sát thương" : isDefence ? "+5% Hấp thụ sát thương" : isStrong ? "+2 Sức mạnh (STR)" : "+2 Trí tuệ (INT)";
        Tell($"Kích hoạt {Name}: {what} (60 phút)!");
        _cooldown = 1.5f;
        return true;
    }

    bool StartTicket()
    {
        var gift = TicketGift.Of(_item.code);
        bool isGold = gift == TicketGift.Gold, isForSkills = Says("SKILL_GOLD_TIME") || Says("SKILL_SILVER_TIME");
        int more = gift.PointsPct;
        float seconds = QelWorldManager.ResolveTimedTicketDurationSec(_item.code, Name);
        // Skill tickets and the other tickets have separate skillIds, so one of each can run side
        // by side. Only a running ticket of the same kind matters here.
        if (Stats.ActiveBuffs.Find(buff => buff.skillId == (isForSkills ? ItemBuffs.SkillExpTicket : ItemBuffs.TimedTicket)) is { } running)
        {
            // Only equal SP percentages are added up. A ticket with another percentage is
            // postponed, so it neither replaces the running one nor lends it time.
            if (running.spBonusPct != more) return Postpone(running);
            seconds += running.remainingSec;   // paid days are never lost
        }
        // Made after the addition, so the texts name the whole time: 3600 seconds on top of 600
        // still running are told as 70 minutes.
        string time = seconds >= QelWorldManager.DaySeconds ? $"{seconds / QelWorldManager.DaySeconds:0} ngày" : $"{seconds / 60:0} phút";
        _cooldown = 2;
        if (isForSkills)
        {
            // Holds nothing but the SP bonus, and the return below keeps the other buff from being
            // set as well.
            Replace(new()
            {
                skillId = ItemBuffs.SkillExpTicket, remainingSec = seconds, spBonusPct = more,
                desc = $"{(isGold ? "Vé Kỹ Năng Giờ Vàng" : "Vé Kỹ Năng Giờ Bạc")} ({time}): +{more}% Điểm Kỹ năng (SP) khi săn quái (dùng "
                    + "song song với Vé Giờ Vàng).",
            });
            ShowTicket(new(0.55f, 0.9f, 1), $"Đã kích hoạt {Name} ({time}): +{more}% Điểm Kỹ năng (SP)!", 2.2f);
            return true;
        }

        bool isPine = gift == TicketGift.Pine;
        var (_, stat, fight, speed) = gift;
        // The remaining time is already part of seconds, so replacing the running buff loses none
        // of it.
        Replace(new()
        {
            skillId = ItemBuffs.TimedTicket, remainingSec = seconds, strBonus = stat, intBonus = stat, expBonusPct = more, spBonusPct = more,
            phyDmgBonusPct = fight, magDmgBonusPct = fight, phyAbsorbPct = fight, magAbsorbPct = fight, speedBonusPct = speed,
            defBonus = gift.Defence, magDefBonus = gift.Defence, hpBonus = gift.Vitals, mpBonus = gift.Vitals,
            desc = isPine ? "Lá Thông Sự Kiện (Hiệu lực 60 phút): Cường hóa toàn diện Công, Thủ, STR/INT & Tốc độ di chuyển."
                : $"{(isGold ? "Gói VIP Vàng Con Đường Lam Vũ" : "Gói VIP Bạc Con Đường Lam Vũ")} ({time}): +{more}% Kinh "
                    + $"nghiệm & SP, +{stat} STR/INT, "
                    + (isGold ? "tăng mạnh Công/Thủ, Sinh lực, Nội lực & Tốc chạy." : "tăng Công/Thủ, Sinh lực, Nội lực & Tốc chạy."),
        });
        ShowTicket(new(1, 0.88f, 0.32f), $"Đã kích hoạt {Name} ({time}): "
            + (isPine ? $"+{fight}% Công/Thủ, +{stat} STR/INT, +{speed}% Tốc chạy!" : $"+{more}% EXP/SP, +{stat} STR/INT, +{fight}% Công/Hấp thụ!"));
        return true;
    }

    void ShowTicket(Color tint, string told, float seconds = 2.4f)
    {
        Show("system/item_qt_hwan.efp", tint, seconds);
        QelAudioManager.Instance.PlayLevelUp();
        Tell(told);
    }
}
