using System.Text.RegularExpressions;

namespace Client;

/// <summary>
/// Texts with places that change, such as "Đã mua [{0}] (-{1} Vàng)!": found again in what the screen shows, so that another language can put
/// them in an order of its own. No place reaches beyond a line, or a dot between two texts. A key that a text names is such a place too, as the
/// player can choose another one.
/// </summary>
sealed partial class TextPatterns
{
    public const int MostPlaces = 10;

    /// <param name="Between">What stands before, between and after the places.</param>
    /// <param name="Numbers">Which place comes when.</param>
    sealed record Pattern(List<string> Between, List<int> Numbers, string Translation)
    {
        /// <summary>How much it says.</summary>
        public int Letters { get; } = string.Concat(Between).Length;

        public bool Fits(ReadOnlySpan<char> text, Span<Range> places)
        {
            if (!text.StartsWith(Between[0], StringComparison.OrdinalIgnoreCase)) return false;
            int at = Between[0].Length;
            for (int i = 0; i < Numbers.Count; i++)
            {
                string next = Between[i + 1];
                bool isLast = i + 1 == Numbers.Count;
                int end = !isLast ? text[at..].IndexOf(next, StringComparison.OrdinalIgnoreCase) + at
                    : text.EndsWith(next, StringComparison.OrdinalIgnoreCase) ? text.Length - next.Length : -1;
                if (end <= at || QelLocalization.EndIn(text[at..end]) >= 0) return false;
                places[Numbers[i]] = at..end;
                at = end + next.Length;
            }
            return true;
        }
    }

    /// <summary>By first letter; under none those that begin with a place. Of several that fit, the one that says most comes first.</summary>
    readonly Dictionary<int, List<Pattern>> _patterns = [];

    public TextPatterns(Dictionary<string, string> phrases)
    {
        foreach (var (known, itsTranslation) in phrases)
        {
            var (vietnamese, translation) = WithAnyKey(known, itsTranslation);
            if (!IsPattern(vietnamese)) continue;
            var pattern = Read(vietnamese, translation);
            int first = FirstLetter(pattern.Between[0]);
            if (!_patterns.TryGetValue(first, out var alike)) _patterns.Add(first, alike = []);
            int place = alike.FindIndex(other => other.Letters < pattern.Letters);
            alike.Insert(place < 0 ? alike.Count : place, pattern);
        }
    }

    public static bool IsPattern(string text) => text.Contains("{0}", StringComparison.Ordinal);

    /// <summary>"(I)", "phím J" or "<b>F10</b>".</summary>
    [GeneratedRegex(@"(?<=[(\[]|<b>|[Pp]hím |Mall )(?:[A-Z]|F10)(?=[)\]< ]|$)")]
    private static partial Regex KeyName();

    /// <summary>The text and its translation with places for the keys that the text names. Translations name them in a way of their own.</summary>
    static (string Vietnamese, string Translation) WithAnyKey(string vietnamese, string translation)
    {
        int count = Parts(vietnamese).Count() - 1;
        vietnamese = KeyName().Replace(vietnamese, key =>
        {
            string place = $"{{{count++}}}";
            translation = Regex.Replace(translation, $"(?<![0-9A-Za-zÀ-ÿ]){key.Value}(?![0-9A-Za-zÀ-ÿ])", place);
            return place;
        });
        return (vietnamese, translation);
    }

    static char FirstLetter(ReadOnlySpan<char> text) => text.Length > 0 ? char.ToLowerInvariant(text[0]) : '\0';

    static Pattern Read(string vietnamese, string translation)
    {
        var (between, numbers) = (new List<string>(), new List<int>());
        foreach (var (piece, place) in Parts(vietnamese))
        {
            between.Add(piece);
            if (place >= 0) numbers.Add(place);
        }
        return new(between, numbers, translation);
    }

    /// <summary>The translation; null when nothing fits.</summary>
    /// <param name="text">What the screen shows, without spaces around it.</param>
    /// <param name="places">Gets what stands at the places.</param>
    public string? Find(ReadOnlySpan<char> text, Span<Range> places) => text.Length == 0 ? null
        : Find(FirstLetter(text), text, places) ?? Find('\0', text, places);

    string? Find(char first, ReadOnlySpan<char> text, Span<Range> places)
    {
        if (!_patterns.TryGetValue(first, out var patterns)) return null;
        foreach (var pattern in patterns) if (pattern.Fits(text, places)) return pattern.Translation;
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
