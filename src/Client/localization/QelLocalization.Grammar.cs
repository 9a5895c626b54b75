using System.Text.RegularExpressions;

namespace Client;

// What a language asks of a text once its names and numbers stand in it, so that no table can know it.
public static partial class QelLocalization
{
    const int Korean = 0, Turkish = 7;

    /// <summary>How the digits from 0 to 9 end when a Korean reads them aloud, counted as <see cref="Fitting"/> counts syllables.</summary>
    static ReadOnlySpan<byte> DigitEnds => [21, 8, 0, 16, 0, 0, 1, 8, 8, 0];

    static string WithGrammar(string text, int langId) => langId switch
    {
        Korean => Particle().Replace(text, Fitting),
        Turkish => Percentage().Replace(text, "%$1"),
        _ => text,
    };

    /// <summary>A particle in both its forms, after a syllable or a digit; brackets and tags may stand between.</summary>
    [GeneratedRegex(@"([가-힣0-9])((?:<[^<>]*>|[^\p{L}\p{N}\s<])*)(을\(를\)|이\(가\)|은\(는\)|와\(과\)|\(으\)로)")]
    private static partial Regex Particle();

    /// <summary>Also of a range, such as 11–15%.</summary>
    [GeneratedRegex(@"([0-9]+(?:[.,–-][0-9]+)*)%(?![0-9])")]
    private static partial Regex Percentage();

    /// <summary>The form that goes with how the word before it ends: on a vowel (0), on L (8) or on another consonant.</summary>
    static string Fitting(Match match)
    {
        char last = match.Groups[1].Value[0];
        int end = char.IsAsciiDigit(last) ? DigitEnds[last - '0'] : (last - '가') % 28;
        string particle = match.Groups[3].Value switch
        {
            "와(과)" => end == 0 ? "와" : "과",
            "(으)로" => end is 0 or 8 ? "로" : "으로",
            var forms => forms[end == 0 ? 2..3 : 0..1],
        };
        return $"{last}{match.Groups[2].Value}{particle}";
    }
}
