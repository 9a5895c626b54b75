namespace Client;

/// <summary>What a kill is worth.</summary>
static class RewardRules
{
    public const int SpExpPerPoint = 400;

    /// <summary>By how much the monster's level stands above the player's; 0 for one that is far too weak.</summary>
    public static double LevelFactor(int difference, bool isUniqueBoss) => difference switch
    {
        >= 0 => 1 + 0.1 * Math.Min(difference, 10),
        > -10 => 1 + 0.1 * difference,
        _ => isUniqueBoss ? 0.1 : 0,
    };

    /// <param name="worth">The experience before it is divided.</param>
    /// <param name="masteryGap">0 to 9: each turns a tenth of the experience into experience for skill points.</param>
    public static (long Exp, int SpExp) Divide(double worth, int masteryGap, double expFactor, double spFactor) =>
        (Math.Max(1, (long)Math.Round(worth * (1 - 0.1 * masteryGap) * expFactor)),
            (int)Math.Clamp(Math.Round(worth * (0.1 + 0.1 * masteryGap) * spFactor), 1, int.MaxValue));
}
