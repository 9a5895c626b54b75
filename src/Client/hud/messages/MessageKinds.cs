namespace Client;

/// <summary>
/// Tells from its words how a message must be shown. Whoever speaks to the player says only what happened, in Vietnamese. A word counts
/// anywhere in the text, in this very case.
/// </summary>
static class MessageKinds
{
    /// <summary>By rank: a text that fits several is of the first.</summary>
    static readonly (string Kind, string[] Words)[] Banners =
    [
        ("unique", ["QUÁI VẬT ĐẶC BIỆT", "Ô Lỗ Tề", "Isyutaru", "Hổ Nữ", "Chúa Tể", "hạ gục Boss"]),
        ("warning", ["CẢNH BÁO CƯỚP", "CƯỚP THƯƠNG ĐOÀN", "PHÁ HỦY", "TỔN THẤT"]),
        ("alchemy", ["CƯỜNG HÓA THÀNH CÔNG", "CƯỜNG HÓA THẤT BẠI"]),
        ("levelup", ["thăng lên Cấp", "THĂNG CẤP"]),
        ("trade", ["THƯƠNG ĐOÀN 5 SAO", "HOÀN THÀNH CHUYẾN BUÔN"]),
        ("job", ["HỘ TỐNG HOÀN TẤT", "TẨU TÁN HÀNG CƯỚP", "Gia nhập ["]),
        ("berserk", ["KÍCH HOẠT CUỒNG NỘ", "ÁC QUỶ GIÁNG THẾ", "Ác Quỷ Giáng Thế"]),
        ("quest", ["Hoàn thành nhiệm vụ", "Đã nhận nhiệm vụ", "Cập nhật nhiệm vụ", "Trả NV"]),
        ("milestone", ["Đã đến ", "CHÚC MỪNG"]),
    ];

    static readonly (string Kind, string[] Words)[] Lines =
    [
        ("error", ["Không thể", "Không đủ", "Chưa ", "Hết ", "đã đầy", "không thể", "đang hồi", "Cần đủ", "Cần ", "ngoài tầm", "Hãy ", "Chỉ ",
            "thất bại"]),
        ("warn", ["Cảnh báo", "dưới 30%", "bị Trói", "Dị trạng", "gián đoạn"]),
        ("success",
        [
            "Đã triệu hồi", "Đã mở", "Đã học", "Đã trang bị", "Đã lưu", "Đã tạo", "Đã gia hạn", "Đã BẬT", "Đã cho Thú", "Đã nhận", "Đã chọn mẫu",
            "Đã mặc", "thành công", "Đã chất",
        ]),
    ];

    /// <summary>The kind of banner for something important, else null.</summary>
    public static string? BannerFor(string message) => First(Banners, message);

    /// <summary>The kind of line for everything else.</summary>
    public static string LineFor(string message) => First(Lines, message) ?? "info";

    static string? First((string Kind, string[] Words)[] groups, string message)
    {
        foreach (var (kind, words) in groups)
            foreach (string word in words) if (message.Contains(word, StringComparison.Ordinal)) return kind;
        return null;
    }

    public static Color LineColor(string kind) => kind switch
    {
        "error" => new(1, 0.44f, 0.42f),
        "warn" => new(1, 0.72f, 0.34f),
        "success" => new(0.54f, 1, 0.66f),
        _ => new(1, 0.94f, 0.64f),
    };
}
