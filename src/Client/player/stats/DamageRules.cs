namespace Client;

/// <summary>What is left of a blow.</summary>
static class DamageRules
{
    public static float EvadeChance(int parryRate, int attackerHitRate) => Math.Clamp((parryRate - attackerHitRate) * 0.008f, 0.03f, 0.35f);

    public static float BlockChance(int blockRatio) => Math.Clamp(blockRatio / 100f, 0.04f, 0.75f);

    /// <param name="gearAbsorb">Of the jewellery; it counts less the more there is.</param>
    /// <param name="absorbPct">Of buffs, percent.</param>
    /// <returns>At least 1.</returns>
    public static int AfterDefence(int damage, int defence, float gearAbsorb, int absorbPct)
    {
        float share = gearAbsorb > 0.05f ? 100 / (0.65f * gearAbsorb + 100) : 1;
        int left = AtLeastOne(share * (damage - MathF.Round(0.32f * defence)));
        return absorbPct >= 1 ? AtLeastOne((1 - absorbPct / 100f) * left) : left;
    }

    public static int AfterWall(int damage, int wallDefence) => Math.Max(1, damage - Scalar.Round(wallDefence * 0.45f));

    public static int AtLeastOne(float damage) => Math.Max(1, Scalar.Round(damage));
}
