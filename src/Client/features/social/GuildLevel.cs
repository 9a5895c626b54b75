namespace Client;

/// <summary>What a guild of a level may have, and what the next level costs. From level 5 there is none.</summary>
readonly record struct GuildLevel(int Level, int MostMembers, int StorageSlots, int NextPoints)
{
    public const int Highest = 5;

    /// <summary>So much more experience each kill brings to its leader, in percent.</summary>
    public int ExpBonusPct => 2 * Math.Clamp(Level, 1, Highest);

    public long NextGold => Level is >= 1 and < Highest ? 3_000_000 + 6_000_000L * (Level - 1) : 0;

    public static GuildLevel Of(int level) => level switch
    {
        1 => new(level, 15, 0, 5_400),
        2 => new(level, 20, 30, 50_400),
        3 => new(level, 25, 60, 135_000),
        4 => new(level, 35, 90, 378_000),
        _ => new(level, 50, 120, 0),
    };
}
