namespace Client;

public static partial class QelLocalization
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

    static readonly CompiledLangIndex?[] _compiledLangIndices = new CompiledLangIndex?[8];

    /// <summary>The pieces that a language replaces inside longer texts; made when first asked for.</summary>
    internal static CompiledLangIndex GetCompiledIndex(int langId)
    {
        langId = Math.Clamp(langId, 0, _compiledLangIndices.Length - 1);
        return _compiledLangIndices[langId] ??= BuildIndex(langId);
    }

    internal static CompiledLangIndex BuildIndex(int langId) => new(Pieces(langId));

    /// <summary>Whole phrases first; the list of fragments only adds what they leave open.</summary>
    static Dictionary<string, string> Pieces(int langId)
    {
        var pieces = new Dictionary<string, string>(_viPhraseMap.Count + _subRepsEN.Length, StringComparer.OrdinalIgnoreCase);
        foreach (var (vietnamese, texts) in _viPhraseMap)
            if (TextIn(texts, langId) is { } text && text != vietnamese && !TextPatterns.IsPattern(vietnamese)) pieces[vietnamese] = text;
        var fragments = langId switch
        {
            0 => _subRepsKR,
            1 => _subRepsCN,
            2 => _subRepsTW,
            3 => _subRepsJP,
            6 => _subRepsDE,
            7 => _subRepsTR,
            _ => _subRepsEN,
        };
        foreach (var (from, to) in fragments) pieces.TryAdd(from, to);
        foreach (string word in StopWords) pieces.Remove(word);
        return pieces;
    }

    internal readonly record struct Piece(string from, string to, bool wordBoundary);

    /// <summary>Finds the longest known piece at a place of a text by its first two letters. Ignores case.</summary>
    internal sealed class CompiledLangIndex
    {
        readonly Dictionary<int, Piece[]> by2 = [];
        readonly Dictionary<char, Piece> by1 = [];

        public CompiledLangIndex(Dictionary<string, string> pieces)
        {
            var lists = new Dictionary<int, List<Piece>>();
            foreach (var (from, to) in pieces)
            {
                if (from.AsSpan().IndexOfAny(" .:([•●/") < 0 && !HasVietnameseDiacritics(from)) continue;
                var piece = new Piece(from, to, char.IsLetter(from[0]) || char.IsLetter(from[^1]));
                if (from.Length == 1)
                {
                    by1.TryAdd(char.ToLowerInvariant(from[0]), piece);
                    continue;
                }
                int start = Start(from[0], from[1]);
                if (!lists.TryGetValue(start, out var list)) lists.Add(start, list = []);
                list.Add(piece);
            }
            foreach (var (start, list) in lists) by2.Add(start, [.. list.OrderByDescending(piece => piece.from.Length)]);
        }

        public bool TryMatch(ReadOnlySpan<char> text, int at, out Piece found)
        {
            if (at + 1 < text.Length && by2.TryGetValue(Start(text[at], text[at + 1]), out var list))
            {
                foreach (var piece in list)
                {
                    if (!Fits(text, at, piece)) continue;
                    found = piece;
                    return true;
                }
            }
            return by1.TryGetValue(char.ToLowerInvariant(text[at]), out found) && Fits(text, at, found);
        }

        static int Start(char first, char second) => char.ToLowerInvariant(first) << 16 | char.ToLowerInvariant(second);

        /// <summary>A piece that begins or ends with a letter must not be part of a longer word.</summary>
        static bool Fits(ReadOnlySpan<char> text, int at, Piece piece)
        {
            int end = at + piece.from.Length;
            if (end > text.Length || !text[at..end].Equals(piece.from, StringComparison.OrdinalIgnoreCase)) return false;
            if (!piece.wordBoundary) return true;
            bool joinsBefore = at > 0 && char.IsLetter(piece.from[0]) && char.IsLetter(text[at - 1]);
            bool joinsAfter = end < text.Length && char.IsLetter(piece.from[^1]) && char.IsLetter(text[end]);
            return !joinsBefore && !joinsAfter;
        }
    }
}
