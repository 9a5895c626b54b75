namespace Client;

// Masters who look for apprentices, and how much honour each has.
sealed partial class AcademyWindow
{
    static readonly (int Level, string Race, string Master, string Title, string Members)[] RecruitingMasters =
    [
        (80, "Á", "LongKiếm_VN", "Kéo cấp Lăng Tần — tặng 50k khi TN", "3/5"), (80, "Âu", "Valhalla", "Tuyển Đệ tử Pháp Sư / Mục Sư", "4/5"),
        (76, "Á", "ThiênSát_EU", "Chiêu sinh Hòa Điền, online 24/7", "2/5"), (72, "Á", "BăngTâm", "Nhận tân thủ cấp 1~39 kéo nhanh", "1/5"),
        (68, "Âu", "ClericPro", "Học viện Constantinople thân thiện", "2/5"),
    ];

    static readonly (string Name, int Level, int Points, string Guild)[] HonouredMasters =
    [
        ("LongKiếm_VN", 80, 2450, "Thiên Long Bang"), ("ThiênSát_EU", 80, 1980, "Huyết Sát Minh"), ("Valhalla", 80, 1620, "Hoàng Kim Các"),
        ("BăngTâm", 78, 1120, "Thiên Long Bang"), ("HàoKiệt_QEL", 76, 780, "Hắc Phong Trại"), ("ClericPro", 74, 540, "Hoàng Kim Các"),
    ];

    static readonly (string Icon, string Label, string Title, string About)[] HonorBuffs =
    [
        ("tc_copper_buff", "Đồng (10+)", "Huy Chương Đồng (10+ ĐDD)", "+5% EXP & SP khi luyện cấp"),
        ("tc_silver_buff", "Bạc (60+)", "Huy Chương Bạc (60+ ĐDD)", "+5% Đánh trúng, +5% Né tránh, +5% EXP/SP"),
        ("tc_gold_buff", "Vàng (200+)", "Huy Chương Vàng (200+ ĐDD)", "+20% Tốc độ di chuyển, +10% Tích Nộ, +5% Hit/Parry/EXP"),
        ("tc_crown_buff", "Vua (500+)", "Vua Danh Dự (500+ ĐDD)", "+10% ST, +10% Hấp thụ ST, +20% Tốc, +10% Nộ, +5% Hit/Parry/EXP"),
    ];

    UiNode AcademyTable(float height, params ReadOnlySpan<(string Label, float X, float Width)> columns)
    {
        var header = Band(Content, "Header", -32, 24, new(0.1f, 0.11f, 0.14f, 0.96f), new(0.6f, 0.5f, 0.26f, 0.85f));
        foreach (var (label, x, width) in columns) Words(header, "H_" + label, new(x, 0), new(width, 24), label, PaleGold, 9);
        var body = Band(Content, "Body", -58, height, new(0.045f, 0.05f, 0.06f, 0.96f));
        AddFrame(body, 7, Common + "com_blacksquare");
        return body;
    }

    void DrawMasters()
    {
        var body = AcademyTable(326, ("STT", 6, 32), ("Cấp", 40, 42), ("Tộc", 84, 44), ("Sư phụ", 130, 96), ("Tiêu đề chiêu sinh", 228, 180),
            ("SL", 412, 40), ("Thao tác", 454, 64));
        for (int i = 0; i < RecruitingMasters.Length; i++)
        {
            var (level, race, master, title, members) = RecruitingMasters[i];
            var row = Box(body, "MR_" + i, new(4, -8 - 32 * i), new(514, 28), HonourRow(i));
            Cell("No", 2, 32, $"{i + 1}", Soft);
            Cell("Lv", 36, 42, $"{level}", Soft);
            Cell("Race", 80, 44, race, race == "Âu" ? new(0.55f, 0.8f, 1) : new(1, 0.84f, 0.5f));
            Cell("Master", 126, 96, master, PaleGold);
            Cell("Title", 224, 182, title, Color.White);
            Cell("Members", 408, 36, members, Soft);
            MakeTz4Btn(row, "BtnJoin", new(446, -3), new(60, 22), "Xin vào", 
                () => Tell($"Đã gửi đơn xin gia nhập Học viện của Sư phụ [{master}]!"), fontSize: 9);

            void Cell(string name, float x, float width, string text, Color color) =>
                Words(row, name, new(x, 0), new(width, 28), text, color, 9).BestFit = (7, 9);
        }
        AcademyButton("BtnBackAc0", 194, 142, "Về Học viện", () => ShowAcademyTab(0));
    }

    static Color HonourRow(int row) => row % 2 == 0 ? new(0.08f, 0.085f, 0.1f, 0.9f) : new(0.06f, 0.065f, 0.08f, 0.9f);

    void DrawHonours(QelSavedCharacter ch)
    {
        var body = AcademyTable(272, ("Hạng", 6, 44), ("Cấp DD", 54, 48), ("Sư phụ", 108, 126), ("Cấp", 238, 48), ("Điểm DD", 292, 78),
            ("Bang hội", 376, 138));
        var masters = HonouredMasters.Append((Name: ch.characterName, Level: ch.level, Points: ch.honorPoints,
            Guild: ch.guildName is { Length: > 0 } guild ? guild : "-"))
            .OrderByDescending(master => master.Points).Take(10).ToArray();
        for (int i = 0; i < masters.Length; i++)
        {
            var (name, level, points, guildName) = masters[i];
            bool isOwn = name == ch.characterName;
            var row = Box(body, "HR_" + i, new(4, -6 - 26 * i), new(514, 24), isOwn ? new(0.2f, 0.18f, 0.08f, 0.94f) : HonourRow(i));
            Words(row, "No", new(12, 0), new(32, 24), $"{i + 1}", i < 3 ? new(1, 0.86f, 0.36f) : Soft, bold: i < 3);
            Icon(row, "Tier", new(64, -4), new(16, 16), UiSp((i == 0 ? HonorTier.Of(int.MaxValue) : HonorTier.Of(points)).Icon));
            Typed(Words(row, "Name", new(104, 0), new(126, 24), "", isOwn ? new(0.66f, 1, 0.72f) : Color.White), name);
            Words(row, "Lv", new(234, 0), new(48, 24), $"{level}", Soft);
            Words(row, "Points", new(288, 0), new(78, 24), $"{points:N0}", new(0.48f, 0.9f, 1));
            Typed(Words(row, "Guild", new(372, 0), new(136, 24), "", Soft), isOwn ? guildName : QelLocalization.TranslateUiText(guildName));
        }
        DrawHonorBuffs(ch);
        AcademyButton("BtnConfirmRk", 214, 104, "Xác nhận", () => ShowAcademyTab(0));
    }

    void DrawHonorBuffs(QelSavedCharacter ch)
    {
        var tier = HonorTier.Of(ch.honorPoints);
        var bar = Band(Content, "BuffBar", -334, 52, new(0.06f, 0.065f, 0.08f, 0.96f), new(0.6f, 0.5f, 0.26f, 0.85f));
        Words(bar, "T", new(10, -2), new(500, 18),
            $"Buff Danh Dự hiện tại (ĐDD: {ch.honorPoints:N0}): <color=#88ff99>{tier.Title}</color>", PaleGold, 9);
        for (int i = 0; i < HonorBuffs.Length; i++)
        {
            var (icon, label, title, about) = HonorBuffs[i];
            bool isLit = tier.Rank > i;
            var box = Framed(bar, "HB_" + i, new(10 + 126 * i, -21), new(120, 26), edge: isLit ? new(0.95f, 0.82f, 0.36f, 0.95f) : null);
            Icon(box, "Ic", new(4, -3), new(20, 20), UiSp($"icon/skill/tc/{icon}.png"), isLit ? null : new(0.45f, 0.45f, 0.48f, 0.8f));
            Words(box, "L", new(28, 0), new(88, 26), label, isLit ? new(1, 0.94f, 0.64f) : Dim, 9);
            Hint(box, () => title, () => about);
        }
    }
}
