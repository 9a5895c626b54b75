namespace Bench;

/// <summary>
/// The numbers after the topics: of what a topic goes through, only those. `Balance 514 516 80` hunts with two masteries at one level.
/// </summary>
static class Asked
{
    static readonly HashSet<int> Numbers = [.. Environment.GetCommandLineArgs().Select(word => int.TryParse(word, out int number) ? number : -1)];

    /// <summary>All of them when no number means one.</summary>
    public static T[] Of<T>(T[] all, Func<T, int> number) =>
        Array.FindAll(all, one => Numbers.Contains(number(one))) is { Length: > 0 } some ? some : all;
}
