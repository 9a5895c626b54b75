namespace Client;

// What the guilds and their members are called.
public sealed partial class QelJobTradeSystem
{
    static readonly string[]
        ChineseTraders = ["Thương nhân sơ cấp", "Thương nhân học nghề", "Thương nhân thành danh", "Thương nhân bách nghệ", "Đại phú thương",
            "Phú thương kỳ lụa", "Thiên địa kỳ thương"],
        ChineseHunters = ["Bảo tiêu tập sự", "Bảo tiêu nhập môn", "Bảo tiêu trung cấp", "Bảo tiêu vương giả", "Bảo tiêu thánh giả",
            "Huyền thoại kỳ vương", "Thiên địa kỳ tiêu"],
        ChineseThieves = ["Đạo tặc sơ cấp", "Đạo tặc trung cấp", "Đạo tặc danh ác", "Đạo tặc cao cấp", "Đạo tặc vương giả", "Đạo tặc kỳ vương",
            "Thiên địa đạo tặc"],
        EuropeanTraders = ["Thương nhân sơ cấp", "Tiểu doanh nhân", "Thương nhân tập sự", "Thương nhân", "Thương nhân bách phú",
            "Thương nhân vạn phú", "Thương nhân kỳ phú"],
        EuropeanHunters = ["Sơ cấp bảo tiêu", "Bảo tiêu trung cấp", "Bảo tiêu", "Bảo tiêu đầu mục", "Chuyên gia bảo tiêu", "Bảo tiêu vương giả",
            "Bảo tiêu sứ"],
        EuropeanThieves = ["Đạo chích sơ cấp", "Đạo chích", "Đại đạo chích", "Lưu danh đạo chích", "Phong lưu đạo chích", "Vương giả đạo chích",
            "Đạo chích thần vương"];

    public static string GetJobNameVi(int jobType) => jobType switch
    {
        JobTrader => "Thương Nhân",
        JobThief => "Đạo Tặc",
        JobHunter => "Bảo Tiêu",
        _ => "Chưa gia nhập",
    };

    /// <param name="jobLv">1 to 7.</param>
    public static string GetJobTitleVi(int jobType, int jobLv, int race)
    {
        bool isEuropean = Races.IsEuropean(race);
        string[]? titles = jobType switch
        {
            JobTrader => isEuropean ? EuropeanTraders : ChineseTraders,
            JobThief => isEuropean ? EuropeanThieves : ChineseThieves,
            JobHunter => isEuropean ? EuropeanHunters : ChineseHunters,
            _ => null,
        };
        return titles == null ? "Dân Thường" : titles[Math.Clamp(jobLv, 1, HighestJobLevel) - 1];
    }
}
