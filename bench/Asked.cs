namespace Bench;

/// <summary>
/// The numbers after the topics: of what a topic goes through, only those. `Balance 514 516 80` hunts with two masteries at one level.
/// </summary>
static class Asked
{
    static readonly string[] All = Environment.GetCommandLineArgs();
    static readonly HashSet<int> Numbers = [.. All.Select(word => int.TryParse(word, out int number) ? number : -1)];

    /// <summary>All of them when no number means one.</summary>
    public static T[] Of<T>(T[] all, Func<T, int> number) =>
        Array.FindAll(all, one => Numbers.Contains(number(one))) is { Length: > 0 } some ? some : all;

    /// <summary>Words choose in the same way: `GreatBosses plain 60` leaves out whoever comes prepared.</summary>
    public static bool Wants(string word, params string[] all) => All.Contains(word) || !all.Any(All.Contains);

    /// <summary>Any others in place of the usual ones: each has a kind of monster next to it.</summary>
    public static int[] Levels(params int[] usual)
    {
        int[] levels = [.. Numbers.Where(number => number is >= 1 and <= GameData.Curve.MaxLevel).Order()];
        return levels.Length > 0 ? levels : usual;
    }
}
