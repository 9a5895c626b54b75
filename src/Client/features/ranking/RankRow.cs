namespace Client;

/// <summary>One place on a ranking.</summary>
sealed class RankRow(string name, int race, long score)
{
    public readonly string Name = name;
    public readonly int Race = race;
    public readonly long Score = score;   // the highest comes first
    public int Rank;
    public string Third = "", Fourth = "", Fifth = "", Badge = "";
    public bool IsPlayer;
}

/// <summary>A board: what its columns are called and who stands on it.</summary>
sealed record RankBoard(string[] Headers, List<RankRow> Rows)
{
    /// <summary>Equal scores keep their order, and the player was added last: a tie ranks below.</summary>
    public RankBoard Sorted(Func<int, string>? badge = null)
    {
        var sorted = Rows.OrderByDescending(row => row.Score).ToList();
        for (int i = 0; i < sorted.Count; i++)
        {
            sorted[i].Rank = i + 1;
            if (badge != null) sorted[i].Badge = badge(i + 1);
        }
        return this with { Rows = sorted };
    }
}
