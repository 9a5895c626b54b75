using System.Text.RegularExpressions;

namespace Client;

/// <summary>
/// What friends of the party say. Each line is a row of friends.tsv, whose key begins with the moment and the speaker's people; with "man" or "woman"
/// behind it, only they say it. The rows "words …" are what the hero says, as expressions.
/// </summary>
sealed class FriendWords
{
    public const string Hello = "hello", Hurt = "hurt", Saved = "saved", Risen = "risen", Yes = "yes", Asked = "asked", Thanked = "thanked",
        Well = "well", Parted = "parted", Home = "home", Wait = "wait", Level = "level";

    internal static readonly Dictionary<string, string[]> Texts = TextTables.Keys("friends.tsv");

    readonly Dictionary<string, int> _saidAs = [];   // the how manieth line it was
    int _said;

    /// <summary>In the player's language. No line comes again before all others that would do.</summary>
    public string Choose(string moment, QelPartyMemberInfo friend)
    {
        string begin = $"{moment} {(Races.IsEuropean(friend.race) ? "west" : "east")} ", notOwn = friend.gender == 1 ? " man" : " woman";
        string line = Texts.Keys.Where(key => key.Begins(begin) && !key.EndsWith(notOwn, StringComparison.Ordinal))
            .MinBy(key => (_saidAs.GetValueOrDefault(key), Rng.Range(0, 1f)))!;
        _saidAs[line] = ++_said;
        return Texts[line][QelLocalization.CurrentLanguageId].Replace("{0}", $"{friend.level}");
    }

    /// <summary>The moment that a line of the hero's makes, in whatever language he writes.</summary>
    public static string AnswerTo(string text)
    {
        return First(Well, Home, Level) ?? (text.HasAny("?", "？") ? Asked : First(Thanked, Parted, Wait, Hello) ?? Yes);

        string? First(params string[] moments) => Array.Find(moments, moment => Array.Exists(Texts["words " + moment],
            words => Regex.IsMatch(text, words, RegexOptions.IgnoreCase | RegexOptions.CultureInvariant)));
    }
}
