/*
 * Answers what a level costs in experience or skill points and which gear degree suits a monster,
 * from a table that LoadAll reads and from formulas where a row is missing.
 */
namespace Client;

public sealed partial class QelWorldDatabase
{
    const int LastLevelOfTable = 140, LastLevelOfExp = 110;

    Dictionary<int, QelLevelEntry> _levelEntryByLevel = [];

    void LoadLevels() =>
        _levelEntryByLevel = ById(LoadJson<QelLevelTableJson>("QEL/Data/level_table")?.levels ?? [], row => row.level);

    /// <summary>
    /// Levels outside 1 to 140 take the nearest end, so 0 reads row 1; null only when the table
    /// lacks the row.
    /// </summary>
    public QelLevelEntry? GetLevelEntry(int level) => _levelEntryByLevel.GetValueOrDefault(Math.Clamp(level, 1, LastLevelOfTable));

    /// <summary>Skill points that raise a mastery to this level.</summary>
    public int GetMasterySpCost(int targetMasteryLevel)
    {
        int level = Math.Clamp(targetMasteryLevel, 1, LastLevelOfTable);
        // Clamped before the cast, so a huge value cannot wrap around and a negative one costs
        // nothing. Without a row level 60 costs 120.
        return GetLevelEntry(level) is { } row ? (int)Math.Clamp(row.expMastery, 0, int.MaxValue) : 2 * level;
    }

    /// <summary>Experience that completes a character's level.</summary>
    public long GetExpForLevel(int level)
    {
        if (_levelEntryByLevel.TryGetValue(Math.Clamp(level, 1, LastLevelOfExp), out var row)) return Math.Max(row.expMax, 100);
        // Works on the level as passed, not the clamped one: 10 gives 12,000 and 0 gives 118.
        return Math.Max(118, 120L * level * level);
    }

    /// <summary>The degree of the gear that belongs to a monster's level.</summary>
    public static int GetDegreeForMobLevel(int mobLevel)
    {
        int degree = mobLevel switch
        {
            < 8 => 1,
            < 16 => 2,
            < 24 => 3,
            < 32 => 4,
            < 42 => 5,
            < 52 => 6,
            < 64 => 7,
            < 77 => 8,
            < 91 => 9,
            < 101 => 10,
            _ => 11,
        };
        // Level 80 falls under 91 and yields 9, which the cap turns into 8.
        return Math.Min(degree, ActiveMaxDegree);
    }
}
