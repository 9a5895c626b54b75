namespace Records;

/// <summary>What a cast does otherwise than usual.</summary>
[Flags]
public enum CastHabits
{
    None = 0,

    /// <summary>Keeps its full length, up to 3.6 s.</summary>
    Long = 1,

    /// <summary>Its release never runs through the whole cast.</summary>
    Stands = 2,

    /// <summary>Its sound comes with its effects, not at the beginning.</summary>
    NoSound = 4,

    /// <summary>The player doesn't shout.</summary>
    NoShout = 8,

    /// <summary>It gathers strength for a long time, and shows more of it in the end.</summary>
    Gathers = 16,

    /// <summary>The sound comes while the player waits for the release.</summary>
    LateSound = 32,

    /// <summary>Shows nothing where it has no effect of its own.</summary>
    Unseen = 64,
}

/// <summary>
/// Skills whose cast or strike differs from all others, known by their mastery and a word of their code. A new family is a row here, a member of
/// <see cref="Act"/>, and its strike in `SkillCast.TryStrike`.
/// </summary>
/// <param name="Act">How they strike; <see cref="Act.None"/> if only their cast is different.</param>
public sealed record SkillFamily(int Mastery, string Word, Act Act, CastHabits Habits = CastHabits.None)
{
    const CastHabits Long = CastHabits.Long, Stands = CastHabits.Stands, NoSound = CastHabits.NoSound, NoShout = CastHabits.NoShout;

    /// <summary>The first row that fits counts.</summary>
    static readonly SkillFamily[] All =
    [
        new(Records.Mastery.Sword, "SHIELDPD_", Act.ShieldGuard),
        new(Records.Mastery.Sword, "SPECIAL_", Act.FlyingSwords),
        new(Records.Mastery.Sword, "GEOMGI_", Act.SwordWaves),
        new(Records.Mastery.Sword, "DOWNATTACK_", Act.DownAttack),
        new(Records.Mastery.Spear, "SPEAR_SHOOT_", Act.PiercingSpear),
        new(Records.Mastery.Bow, "BOW_CHAIN_", Act.ArrowCombo),
        new(Records.Mastery.Bow, "BOW_PIERCE_", Act.ArrowThrough),
        new(Records.Mastery.Bow, "BOW_SPECIAL_", Act.ArrowFan),

        new(Records.Mastery.Cold, "COLD_BINGPAN_", Act.IceTrail),
        new(Records.Mastery.Cold, "COLD_GIGONGSUL_", Act.IceRain, Long),
        new(Records.Mastery.Cold, "COLD_GIGONGJANG_", Act.ColdWave),
        new(Records.Mastery.Cold, "COLD_GANGGI_", Act.None, Long),
        new(Records.Mastery.Cold, "COLD_BINGBYEOK_", Act.None, Long),
        new(Records.Mastery.Lightning, "LIGHTNING_GWANTONG_", Act.None, Long | CastHabits.Gathers),
        new(Records.Mastery.Lightning, "LIGHTNING_CHUNDUNG_", Act.LightningStrike, Stands | NoShout),
        new(Records.Mastery.Fire, "FIRE_GIGONGSUL_", Act.FallingFire, Long),
        new(Records.Mastery.Fire, "FIRE_SHIELD_", Act.None, Stands | NoShout | CastHabits.Unseen),
        new(Records.Mastery.Fire, "FIRE_GONGUP_", Act.None, Long),
        new(Records.Mastery.Fire, "FIRE_GANGGI_", Act.None, Long),
        new(Records.Mastery.Water, "WATER_CANCEL_", Act.WaterCancel, Stands | NoShout),
        new(Records.Mastery.Water, "WATER_HARMONY_", Act.Harmony),

        new(Records.Mastery.Wizard, "FIREA_POINT_A", Act.FireBolt),
        new(Records.Mastery.Wizard, "FIREA_POINT_B", Act.Meteor),
        new(Records.Mastery.Wizard, "FIREA_TRAP_", Act.FireTrap),
        new(Records.Mastery.Wizard, "FIREA_SPRAY_", Act.FireSpray, Stands),
        new(Records.Mastery.Wizard, "FIREA_DETECT_", Act.FireSight, Stands | NoSound),
        new(Records.Mastery.Wizard, "COLDA_POINT_", Act.IceBolts),
        new(Records.Mastery.Wizard, "COLDA_AREA_", Act.IceField),
        new(Records.Mastery.Wizard, "COLDA_MANADRY_", Act.Panic, Stands),
        new(Records.Mastery.Wizard, "COLDA_INVISIBLE_", Act.None, Stands | NoSound),
        new(Records.Mastery.Wizard, "PSYCHICA_LIGHT_", Act.ChainLightning, Stands),
        new(Records.Mastery.Wizard, "PSYCHICA_UNTOUCH_", Act.Fear, Stands),
        new(Records.Mastery.Wizard, "PSYCHICA_AREA_", Act.LightArea, Stands),
        new(Records.Mastery.Wizard, "PSYCHICA_TELEPORT_", Act.Blink),
        new(Records.Mastery.Wizard, "MENTALA_DAMAGEUP_", Act.None, NoSound | CastHabits.LateSound),
        new(Records.Mastery.Warlock, "WARLOCK_DOTA_", Act.DarkDot, Stands),
        new(Records.Mastery.Warlock, "RAZEA_", Act.Raze, Stands),
    ];

    static readonly SkillFamily Usual = new(0, "", Act.None);

    public static SkillFamily Of(QelSkillDef skill)
    {
        foreach (var family in All)
            if (skill.masteryId == family.Mastery && skill.baseCode.Has(family.Word)) return family;
        return Usual;
    }
}
