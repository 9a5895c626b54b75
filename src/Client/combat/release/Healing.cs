namespace Client;

/// <summary>What skills give back: their own number and a share of the caster's magic attack. Without a caster it is the number alone.</summary>
static class Healing
{
    public static int Health(QelSkillDef skill, QelPlayerStats? caster)
    {
        var (least, share) = skill switch
        {
            { subKind: "cure" } => (55, 0.55f),
            { subKind: "resurrect" } => (120, 0.8f),
            _ when skill.Is(Mastery.Water, "WATER_SELFHEAL_") || skill.Is(Mastery.Water, "WATER_HEAL_") => (1, 0),
            _ => (45, 1.4f),
        };
        float bless = caster && skill.masteryId == Mastery.Warlock ? 1 + Math.Max(0, caster.BlessBonusPct) / 100f : 1;
        return Scalar.Round(bless * Math.Max(least, skill.healAmount + FromMagic(caster, share)));
    }

    public static int Mana(QelSkillDef skill, QelPlayerStats? caster) =>
        Math.Max(80, skill.mpPassiveBonus + skill.healAmount + FromMagic(caster, 0.8f));

    /// <summary>Every few seconds, as long as the skill lasts.</summary>
    public static int HealthAgain(QelSkillDef skill, QelPlayerStats? caster) => Math.Max(30, skill.healAmount + FromMagic(caster, 0.3f));
    public static int ManaAgain(QelSkillDef skill, QelPlayerStats? caster) => Math.Max(25, skill.healAmount / 3 + FromMagic(caster, 0.2f));

    /// <summary>Health that a blow takes from its victim.</summary>
    public static int Drained(QelSkillDef skill, QelPlayerStats? caster) => Math.Max(35, skill.healAmount + FromMagic(caster, 0.45f));

    public static int FromMagic(QelPlayerStats? caster, float share) => caster ? Scalar.Round(caster.MagAtkMin * share) : 0;
}
