namespace Client;

/// <summary>
/// Texts with places that change, such as "Đã mua [{0}] (-{1} Vàng)!": found again in what the screen shows, so that another language can put
/// them in an order of its own. No place reaches beyond a line, or a dot between two texts.
/// </summary>
sealed class TextPatterns
{
    public const int MostPlaces = 10;

    /// <param name="Between">What stands before, between and after the places.</param>
    /// <param name="Numbers">Which place comes when.</param>
    /// <param name="Texts">Of all languages.</param>
    sealed record Pattern(string[] Between, int[] Numbers, string[] Texts)
    {
        public int Letters => Between.Sum(text => text.Length);

        public bool Fits(ReadOnlySpan<char> text, Span<Range> places)
        {
            if (!text.StartsWith(Between[0], StringComparison.OrdinalIgnoreCase)) return false;
            int at = Between[0].Length;
            for (int i = 0; i < Numbers.Length; i++)
            {
                string next = Between[i + 1];
                bool isLast = i + 1 == Numbers.Length;
                int end = !isLast ? text[at..].IndexOf(next, StringComparison.OrdinalIgnoreCase) + at
                    : text.EndsWith(next, StringComparison.OrdinalIgnoreCase) ? text.Length - next.Length : -1;
                if (end <= at || text[at..end].IndexOfAny(QelLocalization.Ends) >= 0) return false;
                places[Numbers[i]] = at..end;
                at = end + next.Length;
            }
            return true;
        }
    }

    /// <summary>By first letter; under none those that begin with a place. Of several that fit, the one that says most comes first.</summary>
    readonly Dictionary<char, Pattern[]> _patterns;

    public TextPatterns(IEnumerable<string[]> phrases) => _patterns = phrases.Where(texts => IsPattern(texts[QelLocalization.SourceLanguage]))
        .Select(Read).OrderByDescending(pattern => pattern.Letters).GroupBy(pattern => FirstLetter(pattern.Between[0]))
        .ToDictionary(group => group.Key, group => group.ToArray());

    public static bool IsPattern(string text) => text.Contains("{0}", StringComparison.Ordinal);

    static char FirstLetter(ReadOnlySpan<char> text) => text.Length > 0 ? char.ToLowerInvariant(text[0]) : '\0';

    static Pattern Read(string[] texts)
    {
        var (between, numbers) = (new List<string>(), new List<int>());
        foreach (var (piece, place) in Parts(texts[QelLocalization.SourceLanguage]))
        {
            between.Add(piece);
            if (place >= 0) numbers.Add(place);
        }
        return new([.. between], [.. numbers], texts);
    }

    /// <summary>The texts of all languages; null when nothing fits.</summary>
    /// <param name="text">What the screen shows, without spaces around it.</param>
    /// <param name="places">Gets what stands at the places.</param>
    public string[]? Find(ReadOnlySpan<char> text, Span<Range> places) => text.Length == 0 ? null
        : Find(FirstLetter(text), text, places) ?? Find('\0', text, places);

    string[]? Find(char first, ReadOnlySpan<char> text, Span<Range> places)
    {
        if (!_patterns.TryGetValue(first, out var patterns)) return null;
        foreach (var pattern in patterns) if (pattern.Fits(text, places)) return pattern.Texts;
        return null;
    }

    /// <summary>A text cut at its places: each piece with the place that follows it, −1 after the last.</summary>
    public static IEnumerable<(string Piece, int Place)> Parts(string text)
    {
        int start = 0;
        for (int at = text.IndexOf('{'); at >= 0 && at + 2 < text.Length; at = text.IndexOf('{', at + 1))
        {
            if (text[at + 2] != '}' || !char.IsAsciiDigit(text[at + 1])) continue;
            yield return (text[start..at], text[at + 1] - '0');
            start = at + 3;
        }
        yield return (text[start..], -1);
    }
}
