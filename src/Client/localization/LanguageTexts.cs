namespace Client;

/// <summary>All that one language says in place of Vietnamese texts.</summary>
sealed class LanguageTexts(QelLocalization.LanguageInfo language)
{
    /// <summary>Words too short or with too many meanings to be replaced inside a longer text.</summary>
    static readonly string[] StopWords =
    [
        "Thương", "Đao", "Kiếm", "Cung", "Nỏ", "Tiêu", "Nhân", "Á", "Âu", "Mũ", "Băng", "Lôi", "Hỏa", "Đóng", "Mở", "Lưu", "Thử", "Sáng",
        "Tối", "Phép", "Khách", "Chào", "Cười", "Giận", "Khóc", "Ngồi", "Đứng", "Chạy", "Đánh", "Sửa", "Xóa", "Gửi", "Xem", "Rời", "Trục",
        "Xếp", "Hủy", "Tên", "Chặn", "Bật", "Tắt", "Hàng", "Thư", "Đội", "Tộc", "Cấp", "Đá", "Ô", "Quần", "Giáp", "Thú", "Lửa", "Nước",
        "Đất", "Gió", "Sống", "Bạc", "Đồng", "Sắt", "Trói", "Bỏng", "Khác", "Nhặt", "Chiến", "Thủ", "Công", "Điểm", "Trang", "Kho", "Mua",
        "Bang", "Nam", "Nữ", "Vua",
    ];

    public readonly Dictionary<string, string> Phrases = TextTables.Phrases(language);

    /// <summary>Those of the phrases that have places for names and numbers.</summary>
    public TextPatterns Patterns => field ??= new(Phrases);

    /// <summary>Those of several lines. They are few, so the beginning of a longer text can be looked up too.</summary>
    public TextPatterns LinePatterns => field ??= new(Phrases.Where(phrase => phrase.Key.Contains('\n')).ToDictionary());

    /// <summary>The pieces that the language replaces inside longer texts.</summary>
    public QelLocalization.CompiledLangIndex Index => field ??= BuildIndex();

    internal QelLocalization.CompiledLangIndex BuildIndex() => new(Pieces());

    /// <summary>Whole phrases first; the list of fragments only adds what they leave open.</summary>
    Dictionary<string, string> Pieces()
    {
        var fragments = TextTables.Fragments(language);
        var pieces = new Dictionary<string, string>(Phrases.Count + fragments.Count, StringComparer.OrdinalIgnoreCase);
        foreach (var (vietnamese, text) in Phrases)
            if (text != vietnamese && !TextPatterns.IsPattern(vietnamese)) pieces.Add(vietnamese, text);
        foreach (var (from, to) in fragments) pieces.TryAdd(from, to);
        foreach (string word in StopWords) pieces.Remove(word);
        return pieces;
    }
}
