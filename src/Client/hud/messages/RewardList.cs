using System.Text.RegularExpressions;

namespace Client;

/// <summary>"(+200 EXP, +800 SXP (+2 SP), +200 Gold)" in a banner: rows end between two rewards, not between a number and what it counts.</summary>
static partial class RewardList
{
    const char Unbreakable = '\u00A0';   // a space

    public static string Join(string text) =>
        List().Replace(text, list => list.Value.Replace(' ', Unbreakable).Replace("," + Unbreakable, ", "));

    /// <summary>With the star behind it, which would be alone in its row.</summary>
    [GeneratedRegex(@"\((?=[^()]*\+\d)([^()]|\([^()]*\))*\)( ★)?")]
    private static partial Regex List();
}
