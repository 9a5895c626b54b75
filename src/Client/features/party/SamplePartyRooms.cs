using static Client.FightingStyle;

namespace Client;

/// <summary>The parties that look for members when the game starts, and the people who answer an invitation.</summary>
static class SamplePartyRooms
{
    readonly record struct Passer(string Name, int Race, int Gender, int Portrait, FightingStyle Style, string Role, string Guild);

    static readonly Passer[] Recruits =
    [
        new("LăngVân_CH", 0, 0, 2, Sword, "Kiếm Khiên Băng", "Thiên Long Minh"),
        new("Ares_EU", 1, 0, 3, Wizard, "Pháp Sư (Wizard)", "Valhalla"),
        new("BăngNhi_VN", 0, 1, 4, Bow, "Cung Thủ Lôi", "Hoàng Kim Các"),
        new("SeraCleric", 1, 1, 2, Cleric, "Mục Sư (Cleric)", "Valhalla"),
        new("ThanhKiếm", 0, 0, 5, Glaive, "Đại Đao Hỏa", "Thiên Long Minh"),
        new("ZephyrBard", 1, 0, 6, Bard, "Nhạc Công (Bard)", "Olympus"),
        new("HỏaLong_VN", 0, 0, 7, Spear, "Thương Pháp Hỏa", "Huyết Sát Bang"),
        new("Valeria_EU", 1, 1, 5, Shield, "Chiến Binh Khiên", "Olympus"),
    ];

    /// <summary>Whoever passes by, of about the level of who invites.</summary>
    public static QelPartyMemberInfo Recruit(PartyRoom room, int level)
    {
        const int HighestLevel = 90;
        var one = Recruits[(room.members.Count + Rng.Range(0, Recruits.Length)) % Recruits.Length];
        return Of($"{one.Name}_{Rng.Range(10, 99)}", one.Style, one.Role, Math.Clamp(level + Rng.Range(-3, 4), 1, HighestLevel), one.Race, one.Gender,
            one.Portrait, one.Guild, Rng.Range(0.82f, 1f), Rng.Range(0.72f, 1f));
    }

    public static List<PartyRoom> SeedPartyRooms() =>
    [
        Room(1, "Train Lăng Tần Thủy Hoàng — 8/8 Auto Share", Towns.Jangan, "Luyện cấp", 70, 85, true, true,
            Of("LongKiếm_VN", Glaive, "Đại Đao Hỏa", 80, 0, 0, 1, "Thiên Long Minh", 0.94f, 0.82f),
            Of("BăngTâm", Sword, "Kiếm Khiên Băng", 78, 0, 1, 3, "Thiên Long Minh", 0.88f, 0.76f),
            Of("HỏaVân", Spear, "Thương Pháp Hỏa", 79, 0, 0, 6, "Hoàng Kim Các", 0.96f, 0.90f)),
        Room(2, "PT Châu Âu 8/8 — Tuyển Chiến Binh / Pháp Sư / Bard", Towns.Constantinople, "Luyện cấp", 70, 88, true, true,
            Of("Valhalla", Plain, "Chiến Binh", 80, 1, 0, 1, "Valhalla", 0.90f, 0.84f),
            Of("ArcaneWiz", Wizard, "Pháp Sư", 79, 1, 0, 4, "Valhalla", 0.82f, 0.65f),
            Of("HolyPriest", Cleric, "Mục Sư", 80, 1, 1, 2, "Valhalla", 0.96f, 0.88f),
            Of("ShadowRogue", Rogue, "Đạo Tặc", 78, 1, 0, 7, "Olympus", 0.93f, 0.90f)),
        Room(3, "Săn Boss Ô Lỗ Tề & Isyutaru (Ngoại thành Hòa Điền)", Towns.Hotan, "Săn Boss", 40, 90, true, true,
            Of("ThiênSát_EU", Plain, "Chiến Binh", 80, 1, 0, 2, "Olympus", 0.91f, 0.85f),
            Of("ClericPro", Cleric, "Mục Sư Buff", 79, 1, 1, 5, "Olympus", 1, 0.72f),
            Of("BardBuff", Bard, "Nhạc Công", 76, 1, 1, 8, "Olympus", 0.98f, 0.68f)),
        Room(4, "Đi Buôn 5 Sao Trường An ↔ Đôn Hoàng (Tuyển Bảo Tiêu)", Towns.Donwhang, "Đi Buôn", 55, 85, false, false,
            Of("HàoKiệt_QEL", Trade, "Thương Nhân", 75, 0, 0, 4, "Lam Vũ Hội", 0.95f, 0.91f),
            Of("BảoTiêu99", Plain, "Bảo Tiêu", 80, 0, 0, 8, "Lam Vũ Hội", 0.99f, 0.88f)),
        Room(5, "Làm Nhiệm Vụ Bãi Quái Đôn Hoàng (Cấp 20~40)", Towns.Donwhang, "Nhiệm vụ", 15, 45, true, true,
            Of("TiểuLongNữ", Sword, "Kiếm Băng", 32, 0, 1, 1, "Hiệp Khách", 0.92f, 0.84f),
            Of("ĐaoKhách_28", Glaive, "Đại Đao", 28, 0, 0, 9, "Hiệp Khách", 0.87f, 0.90f)),
        Room(6, "Luyện Cấp Cánh Đồng Trường An (Tân thủ 1~25)", Towns.Jangan, "Luyện cấp", 1, 25, true, true,
            Of("HuyềnVũ_VN", Bow, "Cung Thủ", 18, 0, 0, 10, "", 0.97f, 0.91f),
            Of("MỹNhân_16", InnerForce, "Nội Công", 16, 0, 1, 6, "", 0.95f, 0.78f)),
        Room(7, "Phó bản Làng Quỷ Togui (Săn Bùa Thế Giới Lãng Quên)", Towns.Samarkand, "Nhiệm vụ", 65, 85, true, true,
            Of("DạƯng_EU", Warlock, "Thuật Sĩ", 76, 1, 0, 5, "Huyết Nguyệt", 0.89f, 0.74f),
            Of("Valkyrie78", Plain, "Chiến Binh", 78, 1, 1, 3, "Huyết Nguyệt", 0.94f, 0.86f),
            Of("SeraBuff", Cleric, "Mục Sư", 75, 1, 1, 7, "Huyết Nguyệt", 0.99f, 0.81f)),
        Room(8, "Train Bãi Sơn Tặc & Hổ Tinh — 8/8 Auto Share", Towns.Jangan, "Luyện cấp", 20, 60, true, true,
            Of("KiếmVũ_80", Sword, "Kiếm Khiên", 42, 0, 0, 3, "Thiên Long Minh", 0.91f, 0.88f),
            Of("HắcLong", Spear, "Thương Lôi", 44, 0, 0, 11, "Thiên Long Minh", 0.86f, 0.77f)),
        Room(9, "Săn Boss Bạch Xà & Băng Nữ (Tuyết Sơn)", Towns.Hotan, "Săn Boss", 50, 90, true, true,
            Of("BăngHoàng", FireSword, "Băng Hỏa Kiếm", 74, 0, 1, 9, "Hoàng Kim Các", 0.93f, 0.79f),
            Of("LôiĐế_VN", Bow, "Cung Lôi", 77, 0, 0, 12, "Hoàng Kim Các", 0.90f, 0.83f)),
        Room(10, "Bãi Ong & Bọ Cạp Samarkand — Chia đều 8/8", Towns.Samarkand, "Luyện cấp", 50, 75, true, true,
            Of("Leonidas", Plain, "Chiến Binh", 64, 1, 0, 6, "Sparta", 0.95f, 0.87f),
            Of("Athena_EU", Wizard, "Pháp Sư", 62, 1, 1, 4, "Sparta", 0.85f, 0.69f),
            Of("ApolloBard", Bard, "Nhạc Công", 63, 1, 0, 9, "Sparta", 0.96f, 0.82f)),
        Room(11, "Bãi Quái Ngoại Thành Constantinople (Cấp 10~35)", Towns.Constantinople, "Luyện cấp", 10, 35, true, true,
            Of("Arthur_EU", Plain, "Chiến Binh", 24, 1, 0, 8, "", 0.93f, 0.85f),
            Of("ElenaWiz", Wizard, "Pháp Sư", 22, 1, 1, 1, "", 0.89f, 0.73f)),
        Room(12, "Đoàn Buôn Lam Vũ 5 Sao Hòa Điền ↔ Samarkand", Towns.Hotan, "Đi Buôn", 60, 90, false, true,
            Of("KimPhúÔng", Trade, "Thương Nhân", 79, 0, 0, 13, "Lam Vũ Hội", 0.98f, 0.92f),
            Of("SátThủ_BG", Plain, "Bảo Tiêu", 80, 0, 0, 5, "Lam Vũ Hội", 0.95f, 0.86f)),
        Room(13, "Nhiệm vụ Săn Ma Vương & Chiến Trường Bãi Đá", Towns.Constantinople, "Nhiệm vụ", 35, 65, true, true,
            Of("Kratos_VN", Rogue, "Đạo Tặc", 52, 1, 0, 10, "Olympus", 0.91f, 0.88f)),
        Room(14, "Train Đêm Hòa Điền 24/7 — Cần Mục Sư & Nhạc Công", Towns.Hotan, "Luyện cấp", 65, 90, true, true,
            Of("ThiênĐế_80", Glaive, "Đại Đao Hỏa", 80, 0, 0, 2, "Thiên Long Minh", 0.96f, 0.89f),
            Of("TuyếtNhi", IceBow, "Cung Băng", 77, 0, 1, 10, "Thiên Long Minh", 0.92f, 0.81f)),
    ];

    static PartyRoom Room(int id, string title, int city, string purpose, int minLv, int maxLv, bool exp, bool items,
        params QelPartyMemberInfo[] members)
    {
        var room = new PartyRoom
        {
            roomId = id, title = title, leader = members[0].name, leaderRace = members[0].race,
            city = QelWorldDatabase.Instance.GetCity(city), purpose = purpose,
            minLv = minLv, maxLv = maxLv, itemShare = items, isSample = true,
        };
        room.ShareExp(exp);
        room.members.AddRange(members);
        return room;
    }

    static QelPartyMemberInfo Of(string name, FightingStyle style, string role, int level, int race, int gender, int portrait, string guild,
        float hp, float mp) => new()
    {
        name = name, style = style, role = role, level = level, race = race, gender = gender, portraitIndex = portrait, guild = guild,
        hpPct = hp, mpPct = mp,
    };
}
