using System.Globalization;

namespace Engine;

/// <summary>
/// Where a line may end. Words stay whole, foreign ones in Katakana too; Han break anywhere but beside a sign that belongs to its neighbour. In
/// Japanese they begin words and stay together, and the Hiragana behind them belong to them.
/// </summary>
static class LineBreaks
{
    /// <summary>Signs that never begin a line.</summary>
    const string NeverFirst = ".,:;!?%)]}»”’…、。，．：；！？％）］｝〉》」』】〕〗〙〟ー々〻ゝゞヽヾ・ぁぃぅぇぉっゃゅょゎァィゥェォッャュョヮヵヶ°℃";

    /// <summary>Signs that never end one.</summary>
    const string NeverLast = "([{«“‘（［｛〈《「『【〔〖〘〝$£¥￥＄";

    const char FirstHiragana = 'ぁ', LastHiragana = 'ゖ';

    public static bool IsJapanese(ReadOnlySpan<char> text) => text.IndexOfAnyInRange(FirstHiragana, LastHiragana) >= 0;

    /// <summary>Whether a line may begin with the second character when the first one stands before it.</summary>
    public static bool Between(int before, int after, bool isJapanese)
    {
        if (IsSpace(after)) return false;
        if (IsSpace(before)) return true;
        if (before is '-' or '–' or '—') return after < 0x10000 && char.IsLetter((char)after);
        if (!IsEastAsian(before) && !IsEastAsian(after) || IsKatakana(before) && IsKatakana(after)) return false;
        if (isJapanese && (IsHiragana(after) && IsWordPart(before) || IsHan(before) && IsHan(after))) return false;
        return !Holds(NeverFirst, after) && !Holds(NeverLast, before);
    }

    /// <summary>A space that may be swallowed at the end of a line; the unbreakable ones are not.</summary>
    public static bool IsSpace(int c) => c is ' ' or '\t' or 0x3000 or 0x200B or >= 0x2000 and <= 0x2006 or >= 0x2008 and <= 0x200A;

    public static bool IsDivider(int c) => c is '|' or '•';

    /// <summary>Han, Kana and their signs. Hangul has spaces between its words and is not among them.</summary>
    static bool IsEastAsian(int c) =>
        c is >= 0x2E80 and < 0x3130 or >= 0x3190 and < 0xA000 or >= 0xF900 and < 0xFB00 or >= 0xFF00 and < 0xFFA0 or >= 0x20000;

    static bool IsWordPart(int c) => c >= 0x10000 || char.IsLetterOrDigit((char)c);

    static bool IsHiragana(int c) => c is >= FirstHiragana and <= LastHiragana;

    static bool IsHan(int c) => c is '々' or >= 0x3400 and < 0xA000 or >= 0xF900 and < 0xFB00 or >= 0x20000;

    static bool IsKatakana(int c) => c is >= 0x30A1 and <= 0x30FA or >= 0x30FC and <= 0x30FE;

    /// <summary>Accents and the like, which share the place of the character before them.</summary>
    public static bool IsMark(int c) =>
        c is 0x200D or >= 0xFE00 and <= 0xFE0F ||
        (c >= 0x300 && CharUnicodeInfo.GetUnicodeCategory(c) is UnicodeCategory.NonSpacingMark or UnicodeCategory.EnclosingMark);

    static bool Holds(string signs, int c) => c < 0x10000 && signs.Contains((char)c);
}
