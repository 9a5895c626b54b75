namespace Client;

/// <summary>Where an effect of a boss appears.</summary>
enum BossSpot { Mouth, Feet, AboveFeet, BeforeIt, Target }

/// <param name="Path">The effect.</param>
/// <param name="At">Where it appears.</param>
/// <param name="Tint">Its colour.</param>
/// <param name="Life">In seconds.</param>
/// <param name="Scale">Its size.</param>
/// <param name="LooksAhead">Turned to the target, not as the boss stands.</param>
readonly record struct BossEffect(string Path, BossSpot At, Color Tint, float Life, float Scale, bool LooksAhead = false);

/// <summary>Stones or ice that come down around the target, one after another. They only look dangerous: the boss's own blow hurts.</summary>
/// <param name="Steps">How many places.</param>
/// <param name="Pause">Seconds from one to the next.</param>
/// <param name="Turn">Radians from one to the next.</param>
/// <param name="Wobble">Radians that chance adds or takes.</param>
/// <param name="NearSteps">So many fall near.</param>
/// <param name="Near">How far away those are.</param>
/// <param name="Far">How far away the others are.</param>
/// <param name="Effects">Each with its height above the ground.</param>
sealed record BossScatter(int Steps, float Pause, float Turn, float Wobble, int NearSteps, (float, float) Near, (float, float) Far,
    params (string Path, float Height, Color Tint, float Life, float Scale)[] Effects);

/// <summary>One of the attacks that a great boss takes in turn.</summary>
/// <param name="Clip">How it moves.</param>
/// <param name="Pause">Seconds until the next attack.</param>
/// <param name="IsMagic">Against which defence it goes.</param>
/// <param name="Hit">The effect on the target.</param>
sealed record BossMove(string Clip, float Pause, bool IsMagic, string Hit)
{
    public BossEffect[] Effects = [];
    public (float Strength, float Seconds) Shake;
    public BossScatter? Scatter;

    /// <summary>Seconds until it hits, wherever its target has run meanwhile; what flies takes longer for longer ways.</summary>
    public float Delay;

    /// <summary>In place of that, of what pours out of its mouth.</summary>
    public float SpraySpeed;

    public string Shot = "";
    public float ShotSpeed = 220;
    public Color ShotColor;

    /// <summary>Where what flies has landed.</summary>
    public BossEffect? Dust;

    /// <summary>When its own skill brings no status.</summary>
    public (string Key, float Chance) Status = ("", 0);

    /// <summary>Said when the boss's count of attacks leaves this rest by six.</summary>
    public (int Left, string Text)? Cry;
}

/// <summary>The attacks of the seven great bosses.</summary>
static class BossMoves
{
    const string Blood = QelEfpRuntime.Blood, Plain = "hiteffect/hit_3_normal.efp", Curse = "monster/skill_tigerwoman_curse_hit.efp",
        Sand = "monster/skill_uruchi_sandstorm_shot.efp", Bone = "monster/skill_bonelord_attack02_hit.efp",
        Stones = "monster/eu/skill/skill_kerberos_ac3_stone_s_break.efp", Rocks = "monster/rm_tahomet_stone_dust.efp";

    static readonly BossScatter IceStorm = new(10, 0.08f, 0.6283f, 0.25f, 3, (4, 16), (18, 44),
        ("monster/skill_isyutaru_icestorm_shot.efp", 26, new(0.55f, 0.9f, 1), 0.75f, 1),
        ("monster/skill_isyutaru_icestorm_hit.efp", 1.5f, new(0.45f, 0.76f, 1), 1.1f, 1));
    static readonly BossScatter Quake = new(5, 0.08f, 1.2566f, 0.2f, 1, (0, 0), (12, 34), (Stones, 1.2f, new(1, 0.65f, 0.35f), 1.1f, 1.2f));
    static readonly BossScatter Rockfall = new(6, 0.1f, 1.047f, 0.25f, 2, (4, 14), (16, 42), (Rocks, 1.4f, new(0.95f, 0.72f, 0.48f), 1.15f, 1.3f));

    static readonly BossEffect IvysArm =
        new("monster/eu/skill/skill_ivy_ac2_wield_arm.efp", BossSpot.Mouth, new(0.6f, 0.95f, 0.65f), 0.95f, 1.05f, true);

    /// <summary>Null for all others.</summary>
    public static BossMove[]? Of(string code) => GreatBosses.Of(code) switch
    {
        GreatBoss.TigerWoman => TigerWoman,
        GreatBoss.Kerberos => Kerberos,
        GreatBoss.Ivy => Ivy,
        GreatBoss.Isyutaru => Isyutaru,
        GreatBoss.BoneLord => BoneLord,
        GreatBoss.Tahomet => Tahomet,
        GreatBoss.Uruchi => Uruchi,
        _ => null,
    };

    public static readonly BossMove[] TigerWoman =
    [
        new("attack01", 2.3f, false, Plain),
        new("attack02", 2.3f, true, Plain)
        {
            Effects = [new("monster/skill_tigerwoman_howling.efp", BossSpot.Feet, new(0.82f, 0.52f, 1), 1.35f, 1.15f)], Shake = (0.38f, 0.24f),
            Delay = 0.22f,
        },
        new("attack03", 3.2f, true, Curse)
        {
            Effects = [new("monster/skill_tigerwoman_curse_motion.efp", BossSpot.Mouth, new(0.75f, 0.4f, 1), 1, 1.05f, true)],
            Shot = Curse, ShotSpeed = 210, ShotColor = new(0.76f, 0.42f, 1),
        },
    ];

    public static readonly BossMove[] Kerberos =
    [
        new("attack01", 2.4f, false, "hiteffect/hit_3_hand.efp")
        {
            Effects = [new("monster/eu/dust/dust_kerberos_ac1_hit.efp", BossSpot.BeforeIt, new(0.95f, 0.8f, 0.6f), 1, 1.15f, true)],
        },
        new("attack02", 2.4f, true, "monster/eu/skill/skill_kerberos_ac2_hit.efp")
        {
            Effects = [new("monster/eu/skill/skill_kerberos_ac2_fire_spray.efp", BossSpot.Mouth, new(1, 0.48f, 0.18f), 1.25f, 1.15f, true)],
            SpraySpeed = 220, Status = ("burn", 0.45f),
        },
        new("attack03", 3.4f, false, Stones) { Shake = (0.45f, 0.28f), Scatter = Quake, Delay = 0.25f },
    ];

    public static readonly BossMove[] Ivy =
    [
        new("attack01", 2.3f, true, "hiteffect/hit_4_fire_hit_c.efp")
        {
            Effects = [IvysArm], Shot = "skill/china/force_bow_gwantong_a.efp", ShotSpeed = 240, ShotColor = new(0.55f, 0.95f, 0.6f),
        },
        new("attack02", 2.3f, true, "hiteffect/hit_3_bow.efp")
        {
            Effects = [IvysArm], Shot = "skill/china/force_bow_chain_b.efp", ShotSpeed = 240, ShotColor = new(0.55f, 0.95f, 0.6f),
        },
        new("attack03", 2.3f, true, Plain)
        {
            Effects = [new("monster/eu/skill/skill_ivy_ac4_drake_wind_force.efp", BossSpot.Feet, new(0.45f, 0.96f, 0.62f), 1.35f, 1.15f)],
            Shake = (0.36f, 0.24f), Delay = 0.22f,
        },
        new("attack01", 3.2f, true, "hiteffect/hit_3_bowcritical.efp")
        {
            Effects = [new("monster/eu/skill/skill_ivy_ac5_hwan_absorption.efp", BossSpot.Mouth, new(0.65f, 0.92f, 1), 1.3f, 1.1f)], Delay = 0.24f,
        },
    ];

    public static readonly BossMove[] Isyutaru =
    [
        new("attack01", 2.6f, true, "monster/skill_isyutaru_wand_hit.efp")
        {
            Effects = [new("monster/skill_isyutaru_wand_motion.efp", BossSpot.Mouth, new(0.58f, 0.72f, 1), 1, 1.05f, true)],
            Shot = "monster/skill_isyutaru_wand_shot.efp", ShotColor = new(0.38f, 0.68f, 1), Status = ("frostbite", 0.35f),
        },
        new("attack02", 2.6f, true, "hiteffect/hit_2_ice.efp")
        {
            Effects =
            [
                new("monster/skill_isyutaru_icearea_motion.efp", BossSpot.Feet, new(0.24f, 0.8f, 1), 1.45f, 1.25f),
                new("monster/skill_isyutaru_icearea_shot.efp", BossSpot.Target, new(0.22f, 0.9f, 1), 1.45f, 1.35f),
            ],
            Shake = (0.38f, 0.25f), Delay = 0.25f, Status = ("frostbite", 0.45f),
        },
        new("attack03", 3.8f, true, "skill/china/cold_gigongsul_hit_b.efp")
        {
            Shake = (0.55f, 0.38f), Scatter = IceStorm, Delay = 0.32f, Status = ("freeze", 0.45f),
            Cry = (2, "Băng Chúa Nhi thi triển Bão Băng Tận Thế!"),
        },
    ];

    public static readonly BossMove[] BoneLord =
    [
        new("attack01", 2.5f, true, "hiteffect/hit_4_fire_hit_c.efp")
        {
            Effects = [new("monster/skill_bonelord_act1_fire_ready.efp", BossSpot.Feet, new(1, 0.45f, 0.18f), 1.35f, 1.2f)],
            Shake = (0.42f, 0.26f), Delay = 0.26f, Status = ("burn", 0.45f),
        },
        new("attack02", 3.2f, false, "hiteffect/hit_3_hand.efp")
        {
            Effects = [new(Bone, BossSpot.Feet, new(1, 0.58f, 0.22f), 1.35f, 1.25f), new(Bone, BossSpot.Target, new(1, 0.52f, 0.2f), 1.15f, 1.05f)],
            Shake = (0.52f, 0.32f), Delay = 0.24f,
        },
    ];

    public static readonly BossMove[] Tahomet =
    [
        new("attack01", 3.5f, true, Rocks)
        {
            Effects = [new("monster/rm_tahomet_spell_ready.efp", BossSpot.Feet, new(1, 0.42f, 0.2f), 1.45f, 1.25f)],
            Shake = (0.55f, 0.35f), Scatter = Rockfall, Delay = 0.32f, Status = ("burn", 0.45f),
        },
        new("attack02", 2.5f, false, "hiteffect/hit_4_fire_hit_d.efp") { Status = ("burn", 0.35f) },
    ];

    public static readonly BossMove[] Uruchi =
    [
        new("attack01", 3.2f, false, Blood)
        {
            Effects =
            [
                new(Sand, BossSpot.Feet, new(0.92f, 0.78f, 0.55f), 1.4f, 1.2f),
                new(Sand, BossSpot.Target, new(0.95f, 0.76f, 0.48f), 1.2f, 1.05f),
            ],
            Shake = (0.48f, 0.3f), Delay = 0.24f, Cry = (0, "Ô Lỗ Tề tung Bão Cát Cuồng Phong!"),
        },
        new("attack02", 2.5f, true, Blood)
        {
            Effects = [new("monster/skill_uruchi_howling.efp", BossSpot.AboveFeet, new(0.75f, 0.8f, 1), 1.45f, 1.25f)],
            Shake = (0.42f, 0.28f), Delay = 0.24f, Cry = (1, "Ô Lỗ Tề gầm vang — Cuồng Nộ Gầm Vang!"),
        },
        new("attack03", 2.5f, false, "monster/skill_uruchi_swordforce_hit.efp")
        {
            Shot = "monster/skill_uruchi_swordforce_shot.efp", ShotSpeed = 230, ShotColor = new(1, 0.88f, 0.48f),
            Dust = new("monster/skill_uruchi_swordforce_dust.efp", BossSpot.Target, new(1, 0.85f, 0.42f), 1, 1, true),
        },
    ];
}
