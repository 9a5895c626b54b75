using System.Buffers;
using System.Text;

namespace Client;

// From a Vietnamese text to what the screen shows.
public static partial class QelLocalization
{
    const int MostCachedTexts = 16384;
    const int LongestTag = 29;   // a "<" whose ">" is farther away is a sign like any other

    static readonly SearchValues<char> Ends = SearchValues.Create("\n•|");

    /// <summary>Finished translations by exact text, all of one language.</summary>
    static readonly Dictionary<string, string> Known = new(2048, StringComparer.Ordinal);
    static int _knownLanguage = -1;
    static readonly StringBuilder Output = new();

    /// <summary>The text of a key in the current language, or the Vietnamese text given when there is none.</summary>
    public static string T(string key, string viFallback) =>
        !string.IsNullOrEmpty(key) && _dict.TryGetValue(key, out string[]? texts) ? texts[Now.Language] : viFallback;

    /// <summary>What stands before the number of a level, for those who write the language of the screen themselves.</summary>
    public static string LevelMark => TranslateUiText("Lv.");

    /// <summary>A Vietnamese text in the current language: whole if it is known, else with every piece replaced that is.</summary>
    public static string TranslateUiText(string viText)
    {
        int langId = Now.Language;
        if (string.IsNullOrEmpty(viText) || langId == SourceLanguage) return viText;
        if (_knownLanguage != langId)
        {
            Known.Clear();
            _knownLanguage = langId;
        }
        if (Known.TryGetValue(viText, out string? known)) return known;
        string result = WithGrammar(Translate(viText, langId), langId);
        if (Known.Count < MostCachedTexts) Known.Add(viText, result);
        return result;
    }

    public static bool HasVietnameseDiacritics(ReadOnlySpan<char> s)
    {
        foreach (char c in s)
            if (c is >= '\u00C0' and <= '\u024F' or >= '\u1E00' and <= '\u1EFF') return true;
        return false;
    }

    /// <summary>Whether a text can be Vietnamese at all; names and numbers are not taken apart.</summary>
    public static bool HasTranslatableViText(ReadOnlySpan<char> s)
    {
        if (HasVietnameseDiacritics(s)) return true;
        if (s.Length < 3) return false;
        foreach (string token in _asciiViTokens)
            if (s.Contains(token, StringComparison.OrdinalIgnoreCase)) return true;
        return false;
    }

    /// <summary>Whether the tables hold a text as a whole, not only pieces of it.</summary>
    internal static bool IsKnown(string viText, int langId)
    {
        var text = viText.AsSpan().Trim();
        return Phrase(text, langId) != null || TextsOf(langId).Patterns.Find(text, stackalloc Range[TextPatterns.MostPlaces]) != null;
    }

    internal static string Translate(string viText, int langId)
    {
        var text = viText.AsSpan().Trim();
        if (Phrase(text, langId) is { } whole) return whole;
        if (!HasTranslatableViText(viText)) return viText;
        bool isBold = text.Length >= 8
            && text.StartsWith("<b>", StringComparison.OrdinalIgnoreCase) && text.EndsWith("</b>", StringComparison.OrdinalIgnoreCase);
        if (isBold && Phrase(text[3..^4].Trim(), langId) is { } inside) return $"<b>{inside}</b>";
        return ReplaceOutsideRichTags(viText, langId, GetCompiledIndex(langId));
    }

    static string? Phrase(ReadOnlySpan<char> text, int langId) =>
        TextsOf(langId).Phrases.GetAlternateLookup<ReadOnlySpan<char>>().TryGetValue(text, out string? known) ? known : null;

    static CompiledLangIndex GetCompiledIndex(int langId) => TextsOf(langId).Index;

    static string ReplaceOutsideRichTags(string input, int langId, CompiledLangIndex index)
    {
        Output.Clear();
        AppendTranslated(input, langId, index);
        return Output.Equals(input.AsSpan()) ? input : Output.ToString();
    }

    /// <summary>As many lines together as are known, then the rest: a text may have grown a line more than its row.</summary>
    static void AppendTranslated(ReadOnlySpan<char> text, int langId, CompiledLangIndex index)
    {
        while (true)
        {
            int end = text.Length;
            while (text[..end].Contains('\n') && !AppendLines(text[..end], langId, index)) end = text[..end].LastIndexOf('\n');
            if (!text[..end].Contains('\n')) AppendLine(text[..end], langId, index);
            if (end == text.Length) return;
            Output.Append('\n');
            text = text[(end + 1)..];
        }
    }

    static bool AppendLines(ReadOnlySpan<char> lines, int langId, CompiledLangIndex index)
    {
        if (Phrase(lines, langId) is not { } known) return AppendPattern(lines, TextsOf(langId).LinePatterns, langId, index);
        Output.Append(known);
        return true;
    }

    /// <summary>
    /// Whole, with the tags inside or without those around it; else what stands between its dots, else what stands between its tags. Dots in
    /// brackets come last, as the brackets may belong to a text that is known.
    /// </summary>
    static void AppendLine(ReadOnlySpan<char> line, int langId, CompiledLangIndex index)
    {
        if (AppendWhole(line, langId, index)) return;
        int start = TagEnd(line);
        if (start > 0 && line.EndsWith(">") && line.LastIndexOf("</") is var end && end >= start)
        {
            Output.Append(line[..start]);
            AppendLine(line[start..end], langId, index);
            Output.Append(line[end..]);
        }
        else if (DotOutsideBrackets(line) is >= 0 and var dot) AppendAround(dot, line, langId, index);
        else if (line.Contains('<')) AppendRuns(line, langId, index);
        else TranslatePlainSegment(line, langId, index);
    }

    static void AppendAround(int dot, ReadOnlySpan<char> line, int langId, CompiledLangIndex index)
    {
        AppendLine(line[..dot], langId, index);
        Output.Append(line[dot]);
        AppendLine(line[(dot + 1)..], langId, index);
    }

    /// <summary>Adds what has no tags and isn't known as a whole.</summary>
    static void TranslatePlainSegment(ReadOnlySpan<char> text, int langId, CompiledLangIndex index)
    {
        if (EndIn(text) is >= 0 and var dot) AppendAround(dot, text, langId, index);
        else AppendPieces(text, index);
    }

    /// <summary>Where the first of two texts ends that stand side by side, as each is translated for itself; −1 when there is only one.</summary>
    internal static int EndIn(ReadOnlySpan<char> text)
    {
        for (int from = 0; text[from..].IndexOfAny(Ends) is >= 0 and var next; from++)
            if (IsEnd(text, from += next)) return from;
        return -1;
    }

    /// <summary>Those in a name have its joiner behind them.</summary>
    static bool IsEnd(ReadOnlySpan<char> text, int at) => Ends.Contains(text[at]) && (at + 1 == text.Length || text[at + 1] != PlayerText.Joiner);

    static int DotOutsideBrackets(ReadOnlySpan<char> line)
    {
        int depth = 0;
        for (int i = 0; i < line.Length; i++)
        {
            if (line[i] == '(') depth++;
            else if (line[i] == ')') depth--;
            else if (depth == 0 && IsEnd(line, i)) return i;
        }
        return -1;
    }

    /// <summary>Where the tag at the beginning ends; 0 when there is none.</summary>
    static int TagEnd(ReadOnlySpan<char> text) => text is ['<', ..] ? text[..Math.Min(text.Length, LongestTag)].IndexOf('>') + 1 : 0;

    /// <summary>Copies the tags and translates what stands between them.</summary>
    static void AppendRuns(ReadOnlySpan<char> rest, int langId, CompiledLangIndex index)
    {
        while (rest.Length > 0)
        {
            if (TagEnd(rest) is > 0 and var tagEnd)
            {
                Output.Append(rest[..tagEnd]);
                rest = rest[tagEnd..];
                continue;
            }
            int end = rest[1..].IndexOf('<') + 1;
            if (end == 0) end = rest.Length;
            if (!AppendWhole(rest[..end], langId, index)) TranslatePlainSegment(rest[..end], langId, index);
            rest = rest[end..];
        }
    }

    /// <summary>Adds a text that is known as a whole, with the spaces around it. False when it is not.</summary>
    static bool AppendWhole(ReadOnlySpan<char> seg, int langId, CompiledLangIndex index)
    {
        var text = seg.Trim();
        if (text.Length == 0 || Phrase(text, langId) is not { } whole) return AppendPattern(seg, TextsOf(langId).Patterns, langId, index);
        int start = seg.Length - seg.TrimStart().Length;
        Output.Append(seg[..start]).Append(whole).Append(seg[(start + text.Length)..]);
        return true;
    }

    /// <summary>Adds a text that fits a pattern, with what stands at its places translated for itself. False when none fits.</summary>
    static bool AppendPattern(ReadOnlySpan<char> seg, TextPatterns patterns, int langId, CompiledLangIndex index)
    {
        var text = seg.Trim();
        Span<Range> places = stackalloc Range[TextPatterns.MostPlaces];
        if (patterns.Find(text, places) is not { } translated) return false;
        int start = seg.Length - seg.TrimStart().Length;
        Output.Append(seg[..start]);
        foreach (var (piece, place) in TextPatterns.Parts(translated))
        {
            Output.Append(piece);
            if (place >= 0) AppendTranslated(text[places[place]], langId, index);
        }
        Output.Append(seg[(start + text.Length)..]);
        return true;
    }

    /// <summary>Adds a text without tags and line breaks, with every piece replaced that is known.</summary>
    static void AppendPieces(ReadOnlySpan<char> seg, CompiledLangIndex index)
    {
        if (!HasTranslatableViText(seg))
        {
            Output.Append(seg);
            return;
        }
        for (int i = 0; i < seg.Length;)
        {
            if (index.Find(seg, i) is { } found)
            {
                Output.Append(found.to);
                i += found.from.Length;
            }
            else Output.Append(seg[i++]);
        }
    }
}
