namespace Client;

/// <summary>The seven qualities of a single piece, 0 to 100 each.</summary>
public static class QelItemVarianceUtil
{
    public const int StatCount = 7;

    /// <summary>
    /// A quality of a piece. One that was never rolled lies near the fallback, and always at the same place for the same piece.
    /// </summary>
    public static int GetStatPct(List<int>? whiteStats, int idx, int fallbackPct, int seed)
    {
        if (whiteStats != null && idx >= 0 && idx < whiteStats.Count && whiteStats[idx] >= 0) return Math.Min(whiteStats[idx], 100);
        int around = Math.Clamp(fallbackPct, 0, 100);
        uint hash = (uint)seed * 73856093 ^ (uint)(idx + 1) * 19349663 ^ (uint)around * 83492791;
        hash ^= hash >> 13;
        int jitter = (int)(hash * 8033 >> 8 & 31);
        return Math.Clamp(around + jitter - 15, 0, 100);
    }

    /// <summary>For the qualities of a piece that was never rolled.</summary>
    public static int SeedOf(int itemId, int optLevel, int whitePct) => itemId ^ optLevel * 31 ^ whitePct * 131;

    /// <summary>Writes down the qualities of a piece that was never rolled: they hang on its reinforcement, which is about to change.</summary>
    public static void Settle(QelInvItemEntry piece)
    {
        if (piece.whiteStats.Count > 0) return;
        int seed = SeedOf(piece.itemId, piece.optLevel, piece.whitePct);
        piece.whiteStats = [.. Enumerable.Range(0, StatCount).Select(i => GetStatPct(null, i, piece.whitePct, seed))];
    }

    /// <summary>A copy, or null when nothing was rolled.</summary>
    public static List<int>? CloneOrNull(List<int>? whiteStats) => whiteStats is { Count: > 0 } ? [.. whiteStats] : null;

    public static List<int> RollNewWhiteStats(bool isSeal) => Roll(isSeal ? 40 : 0, 100);

    /// <summary>Seven qualities between the bounds, both possible.</summary>
    internal static List<int> Roll(int low, int high)
    {
        var rolled = new List<int>(StatCount);
        for (int i = 0; i < StatCount; i++) rolled.Add(Rng.Range(low, high + 1));
        return rolled;
    }

    public static int Mean(List<int> whiteStats)
    {
        int sum = 0;
        foreach (int quality in whiteStats) sum += quality;
        return Scalar.Round((float)sum / whiteStats.Count);
    }
}
