/*
 * Turns the markup of content texts into rich text by a fixed chain of replacements: sml2 tags go,
 * br becomes a line break, strong becomes b and font becomes color. ColorTag works out the colour
 * from the numbers inside a font tag. Tags that none of the patterns match pass through unchanged.
 */
using System.Text.RegularExpressions;

namespace Client;

public sealed partial class QelWorldWindowsUI
{
    /// <summary>The markup of the game's content as tags that texts on the screen understand.</summary>
    public static string SanitizeSml2ToRichText(string? raw)
    {
        if (string.IsNullOrEmpty(raw)) return "";
        // Plain text comes back as it is, untrimmed; the trim at the end reaches only texts with a
        // tag.
        if (!raw.Contains('<') && !raw.Contains("\"\"")) return raw;
        string text = raw.Replace("\"\"", "\"");
        if (!text.Contains('<')) return text;
        text = Sml2Tag().Replace(text, "");
        text = LineBreakTag().Replace(text, "\n");
        // The group keeps the slash, so one pattern turns both the opening and the closing tag.
        text = StrongTag().Replace(text, "<$1b>");
        text = FontTag().Replace(text, font => ColorTag(font.Groups[1].ValueSpan));
        return FontEndTag().Replace(text, "</color>").Trim();
    }

    /// <summary>The last three of four numbers are red, green and blue, or all of three.</summary>
    static string ColorTag(ReadOnlySpan<char> value)
    {
        Span<int> parts = [0, 0, 0, 0];
        int count = 0;
        foreach (var number in Number().EnumerateMatches(value))
        {
            if (count == parts.Length) break;
            // Numbers above 255 become 255, and one too long for an int counts as 0.
            parts[count++] = int.TryParse(value.Slice(number.Index, number.Length), out int part) ? Math.Clamp(part, 0, 255) : 0;
        }
        // Too few numbers still give an opening tag, so the closing one has its partner.
        if (count < 3) return "<color=#ecdb9c>";
        // 255,200,100,50 skips the first and gives #c86432; 200,100,50 gives the same.
        var rgb = parts[(count - 3)..];
        return $"<color=#{rgb[0]:x2}{rgb[1]:x2}{rgb[2]:x2}>";
    }

    [GeneratedRegex("</?sml2[^>]*>", RegexOptions.IgnoreCase)]
    private static partial Regex Sml2Tag();

    [GeneratedRegex(@"<br\s*/?>", RegexOptions.IgnoreCase)]
    private static partial Regex LineBreakTag();

    [GeneratedRegex(@"<(/?)strong\s*>", RegexOptions.IgnoreCase)]
    private static partial Regex StrongTag();

    [GeneratedRegex("<font([^>]*)>", RegexOptions.IgnoreCase)]
    private static partial Regex FontTag();

    [GeneratedRegex(@"</font\s*>", RegexOptions.IgnoreCase)]
    private static partial Regex FontEndTag();

    [GeneratedRegex("[0-9]+")]
    private static partial Regex Number();
}
