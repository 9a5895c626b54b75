namespace GameData;

/// <summary>Whether each level of a skill is worth its points: it takes nothing away, and something grows so much that the player notices.</summary>
static class SkillLevels
{
    /// <param name="Name">For the finding.</param>
    /// <param name="Of">How much of it a level gives; what the player pays with counts below zero.</param>
    /// <param name="Least">The smallest step up from a level that one notices.</param>
    sealed record Gift(string Name, Func<Skill, float> Of, Func<Skill, float> Least);

    static readonly Gift[] _gifts =
    [
        Itself("damage", Damage), Itself("lasting damage", s => s.dotDmgPerSec), Itself("healing", s => s.healAmount),
        Itself("wall", s => s.wallShieldHp), Itself("hawk", s => s.Act == Act.Hawk ? s.atkBonus : 0),
        Itself("time of the ailment", s => s.statusDurationSec), Itself("time", s => s.buffDurationSec),
        Itself("casts an hour", s => 3600000f / Math.Max(s.cooldownMs, 1)), Itself("enemies", s => s.maxTargets),

        Points("physical damage", s => s.phyDmgBonusPct), Points("magic damage", s => s.magDmgBonusPct), Points("critical", s => s.critBonus),
        Points("block", s => s.blockBonus), Points("absorption", s => s.phyAbsorbPct), Points("resistance", s => s.statusResistPct),
        Points("critical resistance", s => s.critResistPct), Points("aim", s => s.hitRateBonus), Points("dodging", s => s.evadeBonus),
        Points("speed", s => s.speedBonusPct), Points("cheaper magic", s => s.manaReducePct), Points("weakness", s => s.debuffAtkPct),
        Points("broken armour", s => s.debuffPhyDefPct), Points("poison", s => s.poisonDmgBonusPct), Points("curses", s => s.curseDurBonusPct),
        Points("damage taken by mana", s => s.mpShieldPct), Points("damage thrown back", s => s.reflectDmgPct),
        Points("mana drunk", s => s.mpStealPct), Points("given back to who was revived", s => s.resHpMpPct),
        new("stunning back", s => s.retaliateStunChance, _ => 1), new("blessings", s => s.blessBonusPct, _ => 1),
        new("time in hiding", s => s.stealthDurBonusSec, _ => 2), new("level of who is kept off or revived", s => s.resTargetMaxLv, _ => 2),
        Itself("number taken by a curse", s => s.debuffFlatValue),
        Points("guard paid", s => Math.Min(s.defBonus, 0)), Points("health paid", s => -s.hpPctPenalty), new("reach", s => s.rangeBonus, _ => 5),

        Hero("attack", s => s.atkBonus + s.magAtkBonus, Curve.Attack),
        Hero("health", s => s.hpPassiveBonus, Curve.Health), Hero("mana", s => s.mpPassiveBonus, level => Curve.Health(level) / 3),
        Hero("defence", s => Math.Max(s.defBonus, 0) + s.phyDefPassiveBonus, Curve.Defence), Hero("magic defence", s => s.magDefBonus, Curve.Defence),
    ];

    /// <summary>Counts by what it was before.</summary>
    static Gift Itself(string name, Func<Skill, float> of) => new(name, of, before => 0.04f * of(before));

    /// <summary>Counts in points of percent.</summary>
    static Gift Points(string name, Func<Skill, float> of) => new(name, of, _ => 2);

    /// <summary>Counts by what a hero of that level has anyway.</summary>
    static Gift Hero(string name, Func<Skill, float> of, Func<int, float> whole) => new(name, of, before => 0.01f * whole(before.reqMasteryLevel));

    /// <summary>A blow that is not one of a row never does less than 80 percent, so what the skill says below that is empty.</summary>
    static float Damage(Skill s) =>
        s.Act is Act.SwordWaves or Act.ArrowCombo or Act.DarkDot || s.chainNextId > 0 || s.dmgFactorPct == 0 ? s.dmgFactorPct
            : Math.Max(80, s.dmgFactorPct);

    public static void Check(Skill before, Skill s, Action<bool, string> must)
    {
        foreach (var gift in _gifts) must(gift.Of(s) >= gift.Of(before), $"{s.code}: less {gift.Name} than the level before");
        must(_gifts.Any(gift => gift.Of(s) > gift.Of(before) && gift.Of(s) - gift.Of(before) >= gift.Least(before)),
            $"{s.code}: costs {s.spCost} points and gives nothing that one notices");
    }
}
