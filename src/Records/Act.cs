/*
 * Sorts skills into the acts by which combat carries them out. Acts.Of weighs the basic flag, the
 * act of the skill's family, the subKind and the skillType. The first rule that fits wins, so the
 * order of the tests is part of the result.
 */
namespace Records;

/// <summary>The ways in which combat carries a skill out.</summary>
public enum Act
{
    /// <summary>
    /// None can come in from a skill's family, but Of never returns it: attacks then fall to Steps,
    /// heals to Heal and the rest to Buff, unless their subKind says more.
    /// </summary>
    None, Basic, Steps, Passive, Imbue, Buff, ShieldGuard, Wall, Hawk, Stealth, Heal, Cure, Harmony, Taunt, Charge, Dash, Blink, Drain,
    SwordWaves, DownAttack, FlyingSwords, PiercingSpear, ArrowCombo, ArrowFan, ArrowThrough,
    IceTrail, IceRain, ColdWave, LightningStrike, FallingFire, WaterCancel,
    FireBolt, Meteor, FireTrap, FireSpray, FireSight, ChainLightning, LightArea, Fear, IceBolts, IceField, Panic, DarkDot, Raze,
    Curse, Detect, Trap, Forget,
}

public static class Acts
{
    /// <summary>
    /// An attack of the Meteor family with subKind "debuff" stays Meteor, because
    /// StrikesInItsOwnWay is asked before subKind; one of the SwordWaves family becomes Curse.
    /// </summary>
    public static Act Of(QelSkillDef skill)
    {
        if (skill.isBasic) return Act.Basic;
        var family = SkillFamily.Of(skill).Act;
        // Settled before skillType, so even an attack that teleports only moves: by Dash, unless
        // its family says Blink.
        if (skill.subKind.Is("teleport")) return family == Act.Blink ? Act.Blink : Act.Dash;
        if (skill.subKind == "wall") return Act.Wall;
        return skill.skillType switch
        {
            "passive" => Act.Passive,
            "imbue" => Act.Imbue,
            _ when StrikesInItsOwnWay(family) => family,
            _ => skill.subKind switch
            {
                "trap" => Act.Trap,
                "detect" => Act.Detect,
                "taunt" => Act.Taunt,
                "aggro_drop" => Act.Forget,
                "debuff" => Act.Curse,
                _ => skill.skillType switch
                {
                    "attack" => family != Act.None ? family
                        : skill.subKind switch { "charge" => Act.Charge, "hp_drain" => Act.Drain, _ => Act.Steps },
                    "heal" => skill.subKind == "cure" ? Act.Cure : family == Act.Harmony ? family : Act.Heal,
                    _ => skill.subKind switch
                    {
                        "summon_hawk" => Act.Hawk,
                        "stealth" => Act.Stealth,
                        _ => family == Act.ShieldGuard ? family : Act.Buff,
                    },
                },
            },
        };
    }

    /// <summary>Whatever kind of skill it is, and without the steps of an attack.</summary>
    static bool StrikesInItsOwnWay(Act act) => act is Act.IceTrail or Act.IceRain or Act.LightningStrike or Act.FallingFire or Act.WaterCancel
        or Act.FireBolt or Act.Meteor or Act.FireTrap or Act.FireSpray or Act.FireSight or Act.ChainLightning or Act.LightArea or Act.Fear
        or Act.IceBolts or Act.IceField or Act.Panic or Act.DarkDot or Act.Raze;
}
