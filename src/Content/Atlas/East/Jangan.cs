using World;

namespace Atlas;

/// <summary>The eastern town in the middle of its nine regions.</summary>
public sealed class Jangan() : Cluster("jangan_world", 1, Middle)
{
    /// <summary>Where the crossing of the streets lies in the game.</summary>
    public static readonly Vector3 Middle = new(972, -36, 792);
    protected override Place Lay() => new JanganPlace();

    /// <summary>
    /// Six traders stand in a half circle before whoever arrives; the others at their buildings, the ferryman on the pier, guards inside the gates,
    /// where neither lamp posts nor the arch stand before them.
    /// </summary>
    public override IReadOnlyDictionary<string, Vector2> People { get; } = new (string Who, float X, float Z)[]
    {
        ("SMITH", -166, -128), ("ARMOR", -120, -52), ("SPECIAL", -104, 4), ("POTION", 120, -62), ("GROCERY", 120, -116), ("GUILD", 106, -4),
        ("WAREHOUSE", 184, 106), ("FORTRESS", -184, 106), ("STABLE", 566, 38),
        ("JOB_HUNTER", -110, -392), ("JOB_DESIGNER", 110, -392), ("WATERMAN", 1824, 130), ("SOLDIER_EA", 636, -16), ("SOLDIER_WE", -644, -20),
        ("SOLDIER_EM", 26, 780), ("SOLDIER_SO", 26, -440)
    }.ToDictionary(p => p.Who, p => new Vector2(p.X + Middle.X, p.Z + Middle.Z));

    static readonly Hour Day = new(Moods.Afternoon), Misty = new(Moods.Misty), Gloom = new(Moods.Gloom),
        High = Day with { Air = Day.Air with { FogStart = 4000, FogEnd = 14000 } };

    /// <summary>From the fountain to a place that is worth it.</summary>
    IEnumerable<View> To(string name, Vector2 goal, Hour there, params float[] shares) => shares.Select((share, i) =>
        Eyes.OnTheWay(this, $"jangan-{name}-{i + 1}", goal + new Vector2(Middle.X, Middle.Z), share, share < 0.5f ? Day : there));

    public override View[] Views =>
    [
        Eyes.Behind(this, "jangan-spawn", 960, 560, 2, Day), Eyes.Behind(this, "jangan-square", 966, 1060, 0, Day),
        Eyes.Behind(this, "jangan-market", 1040, 500, 330, Day), Eyes.Behind(this, "jangan-night", 960, 560, 2, Moods.Night),
        .. To("camp", JanganPlace.Camp + new Vector2(0, -250), Day, 0.2f, 0.36f, 0.62f, 0.98f),
        .. To("lake", new(-1776, -110), Misty, 0.3f, 0.5f, 0.8f, 0.98f),
        .. To("swamp", JanganPlace.Swamp + new Vector2(340, 270), Gloom, 0.4f, 0.7f, 0.99f),
        .. To("mill", JanganPlace.Mill + new Vector2(40, -160), Day, 0.5f, 0.75f, 0.98f), .. To("ferry", new(1850, 130), Day, 0.3f, 0.7f, 0.93f),
        .. To("tiger", new(-1690, 2030), Day, 0.6f, 0.85f, 0.99f),
        .. To("temple", JanganPlace.Summit + new Vector2(0, -110), Day, 0.6f, 0.8f, 0.99f),
        new("jangan-hill", new(-420, 420, -1500), new(0, 0, 60), 50, Day, 1100),
        new("jangan-above", new(0, 2500, -2600), new(0, 0, -200), 60, High, 2500)
    ];
}
