/*
 * Gives the title, icon and explanation of a mastery from one table, keyed by the Mastery ids.
 * GetLocalizedMasteryTitle tests for the Rogue in a language other than the source language before
 * it looks in the table; after that the table's title wins, then the caller's fallback, then a
 * general word. The class keeps no state, so its methods can be called in any order.
 */
namespace Client;

/// <summary>The thirteen ways of fighting, as the player knows them.</summary>
static class Masteries
{
    /// <summary>
    /// The one place to add or change a mastery. An id not listed gets an empty title and icon,
    /// which the callers test by length to choose their fallback, but it does get a general
    /// explanation. A new entry therefore needs all three parts filled in. Icon is a path below the
    /// mastery folder without its ending, which GetMasterySprite adds.
    /// </summary>
    static (string Title, string Icon, string About) Of(int id) => id switch
    {
        Mastery.Sword => ("Phi Thiên", "china/mastery_sword",
            "Kiếm pháp & Đao pháp Phi Thiên: Cân bằng công thủ, kết hợp Khiên để đỡ đòn, đánh ngã và tung liên hoàn kiếm khí uy lực."),
        Mastery.Spear => ("Hắc Sát", "china/mastery_spear",
            "Thương pháp & Đại Đao Hắc Sát: Sức công phá vật lý vượt trội, tăng Sinh lực tối đa, đánh đẩy lùi và càn quét diện rộng."),
        Mastery.Bow => ("Phá Thiên", "china/mastery_bow",
            "Cung thuật Phá Thiên: Bắn xa 18m chính xác tuyệt đối, tăng tầm bắn, tỷ lệ chí mạng và bắn xuyên phá nhiều mục tiêu."),
        Mastery.Cold => ("Băng Hệ", "china/mastery_cold",
            "Nội công Băng Hệ: Khắc chế đối thủ bằng Đóng Băng & Băng Giá, tăng Phòng thủ Vật lý và tạo Hộ Thể Băng hấp thụ sát thương."),
        Mastery.Lightning => ("Lôi Hệ", "china/mastery_lightning",
            "Nội công Lôi Hệ: Tăng mạnh Tốc độ di chuyển (Thảo Thượng Phi), sát thương Phép thuật, né tránh và chiêu sét lan truyền."),
        Mastery.Fire => ("Hỏa Hệ", "china/mastery_fire",
            "Nội công Hỏa Hệ: Đốt cháy kẻ địch, gia tăng tối đa Công Vật lý, Phòng thủ Phép thuật và Khiên Lửa kháng dị trạng."),
        Mastery.Water => ("Nội Công", "china/mastery_water",
            "Nội công Hồi sinh & Trị liệu: Hồi phục Sinh lực, hóa giải dị trạng, hồi sinh đồng đội và gây suy yếu phòng thủ kẻ địch."),
        Mastery.Warrior => ("Chiến Binh", "europe/eu_warrior",
            "Chiến Binh Châu Âu: Thành thạo Kiếm 1 tay, Kiếm 2 tay và Rìu đôi; tiên phong bảo vệ đồng đội bằng Khiên sắt & san sẻ sát thương."),
        Mastery.Wizard => ("Pháp Sư", "europe/eu_wizard",
            "Pháp Sư Châu Âu: Chưởng pháp Đất, Băng, Hỏa, Lôi có sức hủy diệt lớn nhất Con Đường Lam Vũ ở tầm xa."),
        Mastery.Rogue => ("Đạo Tặc", "europe/eu_rog",
            "Đạo Tặc Châu Âu: Tinh thông Nỏ và Dao găm, tàng hình ám sát chí mạng cao và cơ động tuyệt vời."),
        Mastery.Warlock => ("Thuật Sĩ", "europe/eu_warlock",
            "Thuật Sĩ Châu Âu: Khống chế chiến trường bằng lời nguyền giảm công thủ, gây độc, choáng, ngủ và rút sinh lực mục tiêu."),
        Mastery.Bard => ("Nhạc Công", "europe/eu_bard",
            "Nhạc Công Châu Âu: Dùng tiếng đàn tăng Tốc chạy tổ đội, hồi phục Nội lực, chống quái chủ động và gây sát thương sóng âm."),
        Mastery.Cleric => ("Mục Sư", "europe/eu_cleric",
            "Mục Sư Châu Âu: Chuyên trị liệu diện rộng, ban phước tăng STR/INT, hồi sinh và tạo vòng bảo vệ cho toàn tổ đội."),
        _ => ("", "", "Nâng cấp cấp độ Tuyệt kỹ để mở khóa các kỹ năng cao cấp hơn và gia tăng sức mạnh nhân vật."),
    };

    /// <summary>Vietnamese calls this way of fighting by the name of the robbers' trade; other languages have a word for each.</summary>
    public static string GetLocalizedMasteryTitle(int id, string fallback = "") =>
        id == Mastery.Rogue && QelLocalization.CurrentLanguageId != QelLocalization.SourceLanguage ? "Đạo Chích"
        : Of(id).Title is { Length: > 0 } title ? title : fallback.Length > 0 ? fallback : "Tuyệt kỹ";
    /// <summary>
    /// Returns text for an unknown id as well, so the result here can't tell whether a mastery
    /// exists.
    /// </summary>
    public static string GetMasteryExplanationVi(int id) => Of(id).About;
    /// <summary>
    /// An id without an icon gives null before any picture is looked up. The Sword's entry, for
    /// instance, becomes icon/skillmastery/china/mastery_sword_focus.png.
    /// </summary>
    public static Sprite? GetMasterySprite(int id) =>
        Of(id).Icon is { Length: > 0 } icon ? UiSp($"icon/skillmastery/{icon}_focus.png") : null;
}
