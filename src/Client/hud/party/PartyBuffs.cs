/*
 * Puts together the list of effects drawn for a party member. Find empties the given list and adds
 * first the running effects passed in, then skills by race and style, then items chosen from the
 * member's name and level. All of them go through Add, which refuses what has no picture or is
 * there already. The order matters, since PartyBuffRow draws the first ones and only names the
 * rest.
 */
namespace Client;

/// <summary>What supports a member of the party, as far as the frame shows it: by race and style, and always the same for one member.</summary>
static class PartyBuffs
{
    public readonly record struct Buff(Sprite Icon, string Title, string About, bool IsItem);

    /// <summary>
    /// The longest list that the rules below can give is 11: three running effects, four skills and
    /// four items.
    /// </summary>
    const int Most = 14;

    /// <summary>
    /// Icons are given below icon/skill/ and without an ending; AddSkills completes the path.
    /// </summary>
    static readonly (string Icon, string Title, string About)[]
        Cleric =
        [
            ("europe/cleric_recoverya_group_a", "Vòng Thánh Hồi Phục (Recovery Division)",
                "Kỹ năng Mục Sư: Liên tục hồi sinh lực cho đồng đội trong Tổ đội."),
            ("europe/cleric_blessa_magical_a", "Phúc Lành Thánh Thần (Bless Spell)", "Kỹ năng Mục Sư: Tăng mạnh Phòng thủ Vật lý & Phép thuật."),
            ("europe/cleric_blessa_int_a", "Thánh Thể (Holy Word)", "Kỹ năng Mục Sư: Kháng hiệu ứng dị trạng & tăng Trí tuệ."),
        ],
        Bard =
        [
            ("europe/bard_speedupa_attspeed_a", "Hành Khúc Tốc Độ (Moving March)", "Kỹ năng Nhạc Công: Tăng tốc độ di chuyển cho toàn Tổ đội."),
            ("europe/bard_danacep_defense_a", "Khúc Hộ Vệ (Guard Tambour)", "Kỹ năng Nhạc Công: Hấp thụ sát thương Vật lý cho Tổ đội."),
            ("europe/bard_danacep_mana_a", "Khúc Pháp Lực (Mana Tambour)", "Kỹ năng Nhạc Công: Giảm tiêu hao MP & tăng kháng Phép."),
        ],
        Wizard =
        [
            ("europe/wizard_eartha_area_a", "Thuẫn Địa (Earth Barrier)", "Kỹ năng Pháp Sư: Hấp thụ một phần sát thương nhận vào."),
            ("europe/cleric_blessa_int_a", "Thánh Thể Trí Tuệ (Holy Word)", "Kỹ năng phụ trợ: Gia tăng sát thương Phép & kháng dị trạng."),
        ],
        Warrior =
        [
            ("europe/warrior_frenzya_defense_a", "Khiên Sắt (Iron Skin)", "Kỹ năng Chiến Binh: Tăng mạnh Phòng thủ Vật lý."),
            ("europe/warrior_guarda_divide_a", "San Sẻ Sát Thương (Pain Quota)", "Kỹ năng Chiến Binh: San sẻ sát thương bảo vệ đồng đội."),
        ],
        Cold = [("china/cold_shield_a", "Hộ Thể Băng (Snow Shield)", "Nội công Băng: Hấp thụ sát thương bằng Nội lực (MP).")],
        Fire =
        [
            ("china/fire_shield_a", "Hỏa Thuẫn (Fire Shield)", "Nội công Hỏa: Tăng phòng thủ & kháng hiệu ứng dị trạng."),
            ("china/fire_ganggi_a", "Hỏa Khí Hộ Thể (Fire Protection)", "Nội công Hỏa: Tăng Phòng thủ Phép thuật."),
        ],
        Lightning = [("china/lightning_gyeonggong_a", "Thảo Thượng Phi (Grass Walk)",
            "Nội công Lôi: Tăng tốc độ di chuyển nhanh trên mọi địa hình.")];

    public static void Find(QelPartyMemberInfo member, IReadOnlyList<QelActiveBuff> own, List<Buff> into)
    {
        into.Clear();
        foreach (var buff in own)
        {
            // Someone far away gets none of the running effects. The limit of three counts what
            // was really added, so an effect without a picture takes no place.
            if (!member.isNear || into.Count == 3) break;
            if (buff.icon.Length > 0 && buff.remainingSec > 0.1f) AddShared(buff, into);
        }
        var style = member.style;
        // Europeans of any style not named here get the warrior's skills.
        if (Races.IsEuropean(member.race))
            AddSkills(style switch { FightingStyle.Cleric => Cleric, FightingStyle.Bard => Bard, FightingStyle.Wizard => Wizard, _ => Warrior });
        else
        {
            // Styles may fall under both rules: FireSword gets cold and fire, Sword and IceBow
            // only cold, Glaive, Spear and Trade only fire. Lightning comes for all of them.
            if (style is FightingStyle.Sword or FightingStyle.FireSword or FightingStyle.IceBow) AddSkills(Cold);
            if (style is FightingStyle.Glaive or FightingStyle.FireSword or FightingStyle.Spear or FightingStyle.Trade) AddSkills(Fire);
            AddSkills(Lightning);
        }
        AddItems(member, into);

        void AddSkills((string Icon, string Title, string About)[] skills)
        {
            foreach (var (icon, title, about) in skills) Add(into, $"icon/skill/{icon}.png", title, about, false);
        }
    }

    static void AddShared(QelActiveBuff buff, List<Buff> into)
    {
        // A name that already has an ending is used as it is; any other gets .png.
        bool hasEnding = buff.icon.Ends(".png") || buff.icon.Ends(".ddj");
        int left = (int)buff.remainingSec;
        // Under a minute it rounds up, so 12.3 shows 12 as 13s and never 0s. From a minute on,
        // parts of a second are cut off: 75.9 gives "1p 15s".
        string time = buff.remainingSec < 60 ? $"{MathF.Ceiling(buff.remainingSec):0}s" : $"{left / 60}p {left % 60}s";
        Add(into, hasEnding ? buff.icon : buff.icon + ".png", buff.Title.Length > 0 ? buff.Title : "Kỹ năng hỗ trợ",
            $"Kỹ năng Tổ đội đang kích hoạt\nThời gian còn lại: {time}", false);
    }

    static void AddItems(QelPartyMemberInfo member, List<Buff> into)
    {
        // The choice hangs on the name alone, apart from the level below, so the icons do not
        // change from one filling to the next. A value of 4 gives the speed potion and the damage
        // scroll; 5 gives no potion and the absorbing scroll.
        int fate = StableHash.Of(member.name);
        Add(into, "icon/item/etc/mall_premium_global_goldtime_plus.png", "Premium Gold Time Plus",
            "Vật phẩm kích hoạt: Tăng EXP +100%, SP +100%, STR/INT +10, Tỷ lệ rơi đồ +20%.", true);
        if (fate % 3 != 2)
            Add(into, "icon/item/etc/mall_move_speed_up_100.png", "Thuốc Tăng Tốc 100% (Speed Drug)",
                "Vật phẩm kích hoạt: Tăng +100% tốc độ di chuyển.", true);
        if (fate % 2 == 0)
            Add(into, "icon/item/etc/mall_damage_inc_20p_scroll.png", "Cuộn Tăng 20% Sát Thương",
                "Vật phẩm kích hoạt: Tăng +20% sát thương Vật lý & Phép thuật.", true);
        else
            Add(into, "icon/item/etc/mall_damage_abs_20p_scroll.png", "Cuộn Hấp Thụ 20% Sát Thương",
                "Vật phẩm kích hoạt: Giảm 20% sát thương nhận từ quái vật.", true);
        // A value of 6 brings this on top of potion and damage scroll, but only from level 40 on.
        if (fate % 3 == 0 && member.level >= 40)
            Add(into, "icon/item/avatar/mall_avatar_m_zuzazo.png", "Ác Quỷ Giáng Thế (Zuzazo)",
                "Vật phẩm đặc biệt: Tăng HP/MP +15% & Sát thương +20%.", true);
    }

    /// <summary>
    /// The first entry wins, and later ones with its title or picture are left out without a word.
    /// So a running effect, which tells its time left, stands in place of the same skill from the
    /// tables.
    /// </summary>
    static void Add(List<Buff> into, string icon, string title, string about, bool isItem)
    {
        // The hero's own spells come with the names of the player's language: their pictures tell that they are the same.
        if (into.Count < Most && UiSp(icon) is { } sprite && !into.Exists(buff => buff.Title == title || buff.Icon == sprite))
            into.Add(new(sprite, title, about, isItem));
    }
}
