namespace Client;

/// <summary>Names of what skills are, need and do.</summary>
static class SkillNames
{
    public static string FormatSkillTypeVi(QelSkillDef? s) => s switch
    {
        null => "Kỹ năng",
        { skillType: "passive" } => "Bị động",
        { skillType: "imbue" } => "Cường hóa vũ khí",
        _ => (s.subKind.Length > 0 ? s.subKind : s.skillType) switch
        {
            "buff" => "Hỗ trợ / Tăng cường",
            "cure" => "Giải độc / Thanh tẩy",
            "heal" => "Chữa trị / Hồi phục",
            "trap" => "Đặt bẫy",
            "wall" => "Tường chắn phép",
            "dance" => "Vũ điệu hỗ trợ",
            "noise" => "Hộ thể chống quái chủ động",
            "speed" => "Tăng tốc độ",
            "taunt" => "Khiêu khích",
            "charge" => "Lao tới / Đột kích",
            "debuff" => StatusKey(s) == "root" ? "Khống chế (Trói chân)" : "Nguyền rủa / Khống chế",
            "detect" => "Dò tìm ẩn thân",
            "stealth" => "Ẩn thân",
            "disguise" => "Ngụy trang / Ẩn danh",
            "hp_drain" => "Hút Sinh lực",
            "mp_drain" => "Hút Nội lực",
            "teleport" => "Dịch chuyển",
            "dot_curse" => "Nguyền rủa / Sát thương duy trì",
            "dot_field" => "Vùng sát thương duy trì",
            "mp_shield" => "Khiên hấp thụ Nội lực",
            "resurrect" => "Hồi sinh",
            "aggro_drop" => "Giảm / Xóa thù hận",
            "summon_hawk" => "Triệu hồi Ưng",
            _ => s.isMagic ? "Tấn công Phép" : "Tấn công Vật lý",
        },
    };

    public static string StatusKey(QelSkillDef s) => s.statusEffect.Trim().ToLowerInvariant();

    /// <summary>An unknown one is called as the game's data calls it.</summary>
    public static string Status(QelSkillDef s) => StatusKey(s) switch
    {
        "burn" => "Bỏng",
        "dull" or "slow" => "Trì độn",
        "fear" => "Hoảng loạn",
        "root" => "Trói chân",
        "stun" => "Choáng",
        "stone" => "Hóa đá",
        "charm" => "Mê hoặc",
        "decay" => "Phá thủ VL",
        "bleed" => "Chảy máu",
        "sleep" => "Ngủ mê",
        "blind" => "Loạn thị",
        "panic" => "Nhiễu loạn",
        "shock" => "Sốc điện",
        "poison" => "Trúng độc",
        "freeze" => "Đóng băng",
        "weaken" => "Phá thủ Phép",
        "combust" => "Khóa hồi máu",
        "disease" => "Dịch bệnh",
        "darkness" => "Bóng tối",
        "division" => "Phá giáp",
        "impotent" => "Suy nhược",
        "knockback" => "Đẩy lùi",
        "trap_bomb" => "Bẫy nổ",
        "frostbite" => "Tê cóng",
        "knockdown" => "Hất ngã",
        "parry_down" => "Giảm Né",
        _ => s.statusEffect,
    };

    public static string FormatTargetScopeVi(QelSkillDef? s) => s switch
    {
        null => "Bản thân",
        { skillType: "passive" } => "Bản thân (Bị động)",
        { targetScope: "self" } => s.aoeShape == "self_circle" ? "Tự thân (Diện rộng quanh người)" : "Bản thân",
        { targetScope: "ally" } => "Đồng đội / Bản thân",
        { targetScope: "party" } => "Tổ đội",
        { targetScope: "corpse" } => "Xác đồng đội",
        { targetScope: "ground" } => "Mặt đất",
        _ => s.targetRequired ? "Mục tiêu địch" : "Tự do / Khu vực",
    };

    public static string FormatWeaponReqVi(int first, int second)
    {
        var (a, b) = (QelCombatSystem.WeaponName(first), QelCombatSystem.WeaponName(second));
        return a.Length == 0 ? b.Length == 0 ? "Mọi vũ khí" : b : b.Length == 0 || a == b ? a : $"{a} / {b}";
    }

    /// <summary>To which other skills a passive one adds.</summary>
    public static string FormatPassiveScopeNoteVi(QelSkillDef s) => s.skillType != "passive" ? "" : s.masteryId switch
    {
        Mastery.Warlock when s.baseCode.Has("MINDP_DAMAGE") =>
            $"Áp dụng: {DarkCurses.Length} kỹ năng nhánh Hắc Ám Nguyên Tố ({string.Join(", ", DarkCurses.Select(curse => curse.name))})",
        Mastery.Warlock when s.baseCode.Has("MINDP_MAINTAIN") =>
            $"Áp dụng: Kéo dài thời gian duy trì {DarkCurses.Length} kỹ năng nhánh Hắc Ám Nguyên Tố "
                + $"({DarkCurses[0].buffDurationSec:0} giây, nhịp {DarkCurses[0].dotIntervalMs / 1000f:0.#} giây)",
        Mastery.Wizard when s.baseCode.Has("SPIRITP_EARTH") => "Áp dụng: Toàn bộ phép tấn công hệ Thổ",
        Mastery.Wizard when s.baseCode.Has("SPIRITP_COLD") => "Áp dụng: Toàn bộ phép tấn công hệ Băng",
        Mastery.Wizard when s.baseCode.Has("SPIRITP_FIRE") => "Áp dụng: Toàn bộ phép tấn công hệ Hỏa",
        Mastery.Wizard when s.baseCode.Has("SPIRITP_PSYCHIC") => "Áp dụng: Toàn bộ phép tấn công hệ Lôi",
        Mastery.Wizard when s.baseCode.Has("MANAP_DECREASE") => "Áp dụng: Giảm tiêu hao Nội lực toàn bộ kỹ năng Pháp Sư",
        Mastery.Wizard when s.baseCode.Has("MANAP_RANGE") => "Áp dụng: Tăng tầm đánh các kỹ năng định hướng và mục tiêu Pháp Sư",
        _ => "",
    };

    /// <summary>One of each, whatever its levels.</summary>
    static QelSkillDef[] DarkCurses =>
        [.. QelWorldDatabase.Instance.Skills.Where(QelPlayerStats.UsesWarlockDarkMentalistPassive).DistinctBy(static curse => curse.name)];

    /// <summary>"Kiếm khí Cấp 5, …" or nothing.</summary>
    public static string FormatPrereqSummaryVi(QelSkillDef s)
    {
        var needs = new List<string>();
        Add(s.reqGroupId, s.reqGroupLevel);
        Add(s.reqGroupId2, s.reqGroupLevel2);
        return string.Join(", ", needs);

        void Add(int group, int level)
        {
            if (group < 1 || level < 1) return;
            var skills = QelWorldDatabase.Instance.GetSkillsByGroup(group);
            needs.Add($"{(skills.Length > 0 ? skills[0].name : $"Nhóm #{group}")} Cấp {level}");
        }
    }
}
