/*
 * Describes how each named effect is spawned and from where it is photographed. The small
 * factories fill in the spawn settings and camera values that a kind of effect has in common, and
 * All holds the finished entries by name. Start turns an entry into players, which the caller then
 * draws together at times taken as fractions of Length. An entry therefore needs a Length above
 * zero to show more than its first moment.
 */
namespace EffectArt;

/// <summary>How the game starts an effect, and from where it is looked at. Length is how much of it is shown.</summary>
sealed record Show(string Path, Spawn Spawn, float Length = 0, float Distance = 46, float Look = 9, bool Sword = false)
{
    public (Vector3 At, float Scale)[] Also = [];   // further places on the same body

    /// <summary>
    /// Makes new players on every call. The further places copy the main spawn, life and other
    /// settings included, and change only host and scale.
    /// </summary>
    public IEnumerable<EffectPlayer> Start(Catalog catalog) =>
    [
        new(catalog, Path, Spawn), .. Also.Select(a => new EffectPlayer(catalog, Path, Spawn with { Host = _ => Pose.At(a.At), Scale = a.Scale }))
    ];

    /// <summary>
    /// Shows 0.56 seconds of a life of at least 0.72, so the pictures are spent on the burst and
    /// not on its end.
    /// </summary>
    static Show Hit(string path, float life = 0.72f) => new("hiteffect/" + path, new(_ => Pose.At(0, 8.5f, 0), life), 0.56f, 38);
    /// <summary>
    /// A state on the body that goes on without end, watched for 2 seconds. The height defaults to
    /// the middle of the body; 0 puts it at the feet and 19.5 at the head.
    /// </summary>
    static Show State(string path, float y = 8.5f) => new("battle/status_bad_" + path, new(_ => Pose.At(0, y, 0), 0, true, 1, true), 2);
    static Show Around(string path) => new(path, new(_ => Pose.At(0, 0, 0), 0, true, 1, true), 2, 56);

    /// <summary>
    /// The life is also the length shown, so the strip covers all of it: for a life of 1.6 its
    /// eight moments run from 0.08 to 1.48.
    /// </summary>
    static Show Great(string path, float life, float distance, float look) =>
        new(path, new(_ => Pose.At(0, 0, 0), life, Parented: true), life, distance, look);

    /// <summary>
    /// The keys serve as page names and file names, and Gallery looks some of them up for its
    /// comparison pages, so a renamed key has to be changed there too. Entries are set by index: a
    /// repeated key would silently replace the earlier entry.
    /// </summary>
    public static readonly Dictionary<string, Show> All = new()
    {
        ["spark"] = Hit("hit_3_normal.efp"),
        ["blood"] = Hit("hit_2_redblood.efp"),
        ["burst-fire"] = Hit("hit_4_fire_hit_a.efp", 0.8f),
        ["burst-ice"] = Hit("hit_4_cold_hit_a.efp"),
        ["burst-lightning"] = Hit("hit_4_lightning_hit_a.efp"),
        ["burst-earth"] = Hit("hit_4_earth_hit_a.efp", 0.8f),
        ["burst-dark"] = Hit("hit_4_dark_hit_a.efp", 0.8f),
        ["cut"] = Hit("hit_1_cut_critical.efp"),
        ["slash"] = new("hiteffect/own_slash_steel.efp", new(_ => Pose.At(0, 0, -1), 0.42f) { SlashRoll = -35 }, 0.42f),
        ["burn"] = State("burn.efp"),
        ["freeze"] = State("icing_on.efp", 0),
        ["shock"] = State("eshock.efp"),
        ["poison"] = State("poison.efp"),
        ["root"] = State("root.efp", 0) with { Distance = 38, Look = 7 },
        ["stun"] = State("stun.efp", 19.5f),
        ["heal"] = Great("skill/own_heal_green.efp", 1.6f, 52, 10),
        ["levelup"] = Great("system/system_levelup.efp", 3.65f, 85, 20),
        ["pillar"] = Great("skill/china/water_resurrection_effect_a.efp", 2.2f, 75, 17),
        ["circle"] = Around("skill/own_cast_fire.efp"),
        ["blaze"] = Great("skill/own_blaze_fire.efp", 1.05f, 62, 12),
        ["curtain"] = Great("skill/own_curtain_fire.efp", 1.05f, 62, 12),
        ["blazing"] = Around("skill/own_buff_fire.efp") with { Distance = 50 },
        ["hoop"] = Around("skill/own_hoop_fire.efp") with { Distance = 50 },
        ["skulls"] = Around("skill/own_buff_dark.efp") with { Distance = 50 },
        ["shields"] = Around("skill/own_buff_steel.efp") with { Distance = 50 },
        ["song"] = Around("skill/own_song_guard.efp") with { Distance = 50 },
        ["circle-ice"] = Around("skill/own_cast_ice.efp"),
        ["circle-lightning"] = Around("skill/own_cast_lightning.efp"),
        ["circle-earth"] = Around("skill/own_cast_earth.efp"),
        ["circle-dark"] = Around("skill/europe/skill_cast_foot_dark_a.efp"),
        ["circle-green"] = Around("skill/own_cast_green.efp"),
        ["circle-holy"] = Around("skill/europe/skill_cast_foot_holy_a.efp"),
        ["whirl"] = Great("skill/own_whirl_steel.efp", 0.8f, 80, 8),
        ["sweep"] = Great("skill/own_sweep_steel.efp", 0.8f, 90, 8),
        ["vanish"] = Great("skill/own_vanish.efp", 0.9f, 52, 10),
        ["wake"] = Great("skill/own_wake_lightning.efp", 0.6f, 52, 10),
        ["burst-blood"] = Hit("own_burst_blood.efp", 0.8f),
        ["wave"] = Flies("skill/china/geomgi_shoot_a.efp"),
        ["arrow"] = Flies("skill/own_arrow_wind.efp"),
        ["tone"] = Flies("skill/own_bolt_song.efp"),
        ["bolt-blood"] = Flies("skill/europe/warlock_blood_bolt_a.efp"),
        ["orbit"] = Around("skill/own_buff_gold.efp") with { Distance = 50 },
        ["hand"] = new("skill/own_hand_fire.efp", new(_ => Pose.At(Figure.RightHand), 0, true, 1, true, true), 1.4f, 34, 10),
        ["bolt"] = new("skill/own_bolt_fire.efp", new(Across(0.9f), 0.9f, true, 1, true), 0.9f, 52),
        ["thrust"] = Great("skill/own_thrust.efp", 0.6f, 130, 10) with
        {
            Spawn = new(_ => new(default, Turns.Euler(0, 60, 0)), 0.6f, Parented: true)
        },
        ["lance"] = new("skill/own_lance.efp", new(Across(0.3f), 0.6f, true, 0.72f, true), 0.3f, 52),
        ["imbue"] = Armed("skill/own_imbue_fire.efp", 1.4f),
        ["imbue-ice"] = Armed("skill/own_imbue_ice.efp", 1.4f),
        ["imbue-lightning"] = Armed("skill/own_imbue_lightning.efp", 1.4f),
        ["kindle"] = Armed("skill/own_kindle_fire.efp", 0.95f),
        ["berserk"] = new("system/system_hwan_keep.efp", new(_ => Pose.At(0, 11, 0), 0, true, 1, false, true), 1.6f)
        {
            // Together with the main place at height 11 these make seven players of the same
            // effect, each further one a little smaller.
            Also = [
                (new(-3, 12.8f, 0), 0.84f), (new(3, 12.8f, 0), 0.84f), (Figure.RightHand, 0.82f), (Figure.LeftHand, 0.82f),
                (new(-1.6f, 5, -1.5f), 0.86f), (new(1.6f, 5, 0), 0.86f)
            ],
        },
        ["falling-ice"] = Great("skill/china/cold_gigongsul_hit_b.efp", 2.2f, 95, 10),
        ["falling-fire"] = Great("skill/own_ground_fire.efp", 2.2f, 95, 10),
        ["outburst"] = Great("skill/own_outburst_powder.efp", 1.6f, 130, 10),
        ["nova"] = Great("skill/own_groundring_ice.efp", 0.85f, 80, 8),
        ["storm"] = Great("skill/europe/wizard_light_lighting_b.efp", 1.9f, 95, 12),
        ["ward"] = new("skill/china/sword_shield_motion_a.efp", new(_ => Pose.At(0, 20.5f, 0), 1), 0.72f, 44),
        ["blade"] = new("system/system_raretype_a_step3.efp",
            new(_ => Figure.Weapon, 0, true, 1, true, true) { Blade = (new(0, 0, -1.2f), new(0, 0, -9)) }, 1.4f, 34, 11, true),
        ["loot"] = new("system/item_drop_equip_rare.efp", new(_ => Pose.At(7, 0.4f, -6), 95, true, 1, true), 2, 50),
    };

    /// <summary>
    /// Sets Sword, because the effect sits on the weapon and would otherwise hang in the air beside
    /// an empty hand. As in Great, the life is also the length shown.
    /// </summary>
    static Show Armed(string path, float life) => new(path, new(_ => OnBlade, life, true, 1, true, true), life, 40, 11, true);
    /// <summary>
    /// The point lies 5 units along the weapon's own negative z, close to the middle of the stretch
    /// from -1.2 to -9 that the "blade" entry uses. The weapon's rotation is kept, so the effect
    /// lies along it.
    /// </summary>
    static Pose OnBlade => Figure.Weapon with { Position = Figure.Weapon.Point(new(0, 0, -5)) };

    /// <summary>
    /// Crossing, life and length are all 0.6 seconds, so the strip follows the whole flight.
    /// </summary>
    static Show Flies(string path) => new(path, new(Across(0.6f), 0.6f, true, 1, true), 0.6f, 52);

    /// <summary>
    /// Flies from x 22 to x -22 at height 11, passing the person at half time: with 0.9 seconds, x
    /// is 0 at t = 0.45. Lerp does not stop at the end, so after the given seconds the pose flies
    /// on at the same speed; the lance, which lives for twice its crossing time, would be at x -66
    /// by then.
    /// </summary>
    static Func<float, Pose> Across(float seconds) =>
        t => new(Vector3.Lerp(new(22, 11, -2), new(-22, 11, -2), t / seconds), Turns.Look(-Vector3.UnitX, Vector3.UnitY));
}
