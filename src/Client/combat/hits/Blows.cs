/*
 * Turns attack power into damage and bonuses into hit and critical chances for the player's blows.
 * Guard.Of reads a monster's magic or physical defence at the moment of the call, and Damage and
 * SkillDamage take that snapshot. Take it anew for each blow, since the buffs and penalties behind
 * it can change in between.
 */
namespace Client;

/// <summary>What a monster's defence leaves of a blow, at this moment.</summary>
readonly record struct Guard(float Defence, float Absorb, float Taken, float BossFactor)
{
    public static Guard Of(QelMonsterAI monster, bool isMagic)
    {
        int effective = isMagic ? monster.EffectiveMagDef : monster.EffectivePhyDef;
        int penalty = isMagic ? monster.WeakenMagDefPenalty : monster.DecayPhyDefPenalty;
        int absorb = (isMagic ? monster.Def?.magAbsorb : monster.Def?.phyAbsorb) ?? 0;
        float passed = QelWorldManager.Hero is { } striker ? WornItems.DressGiftPct(striker) / 100f : 0;
        // The penalty comes off after the multipliers, and the floor of 0 keeps a large one from
        // turning defence into extra damage.
        int defence = Math.Max(0, Scalar.Round((1 - passed) * monster.DivisionDefMult * effective * monster.ActiveDefBuffMult) - penalty);
        // Absorb 100 lets 100 / 145, about 0.69, through; a unique boss with defence 380 halves
        // the blow as well.
        return new(defence, absorb < 1 ? 1 : 100 / (100 + 0.45f * absorb),
            isMagic ? monster.MagDamageTakenMult : monster.PhyDamageTakenMult,
            monster.IsUniqueBoss ? 1 / (1 + defence / 380f) : 1);
    }
}

/// <summary>Chances and damage of the player's blows.</summary>
static class Blows
{
    public const float OpenerFactor = 1.85f, CritFactor = 1.65f;

    public static bool Hits(int percent) => Rng.Range(0, 100) < percent;

    /// <summary>
    /// Equal rates give 0.88; a lead of 12.5 points reaches the cap, a lag of 37.5 the floor.
    /// </summary>
    public static float HitChance(int hitRate, int parryRate) => Math.Clamp(0.88f + 0.008f * (hitRate - Math.Max(0, parryRate)), 0.58f, 0.98f);

    public static float CritChance(int bonus) => Math.Clamp(0.04f + 0.01f * bonus, 0.04f, 0.85f);
    public static float SkillCritChance(int bonus) => Math.Clamp(0.06f + 0.01f * bonus, 0.05f, 0.9f);

    /// <summary>How much harder a skill that is made for it hits who lies on the ground.</summary>
    public static float DownFactor(QelSkillDef sk) => sk.downBonusPct >= 105 ? sk.downBonusPct / 100f : sk.baseCode.Ends("_A") ? 1.25f : 1.5f;

    /// <summary>Of a normal attack.</summary>
    public static int Damage(float power, float critFactor, in Guard guard) =>
        Math.Max(2, Scalar.Round((guard.Absorb * power * guard.Taken * guard.BossFactor - 0.32f * guard.Defence) * critFactor));

    /// <summary>
    /// Unlike Damage it leaves out guard.Taken, so the caller must already have multiplied that
    /// into raw, as Roll does. Raw 200 against defence 100, with both factors at 1, gives 200 - 30
    /// = 170.
    /// </summary>
    public static int SkillDamage(float raw, in Guard guard) =>
        Math.Max(4, Scalar.Round(guard.Absorb * guard.BossFactor * Scalar.Round(raw)) - Scalar.Round(guard.Defence * 0.3f));
}
