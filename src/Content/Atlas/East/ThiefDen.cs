/*
 * Gives the den its place in the world: Lay creates the ravine, whose own coordinates start at
 * Middle, People holds the positions of its inhabitants, and Views looks at it from the arrival
 * and along the way to JOB_THIEF.
 */
using World;

namespace Atlas;

/// <summary>The thieves' den in its ravine. Whoever arrives stands before its gate.</summary>
public sealed class ThiefDen() : Cluster("thiefden_world", 75, Middle)
{
    public static readonly Vector3 Middle = new(960, -36, 1280);
    protected override Place Lay() => new ThiefDenPlace();

    /// <summary>
    /// Positions are written relative to Middle and shifted once: POTION at (-76, 26) becomes (884,
    /// 1306).
    /// </summary>
    public override IReadOnlyDictionary<string, Vector2> People { get; } =
        new (string Who, float X, float Z)[] { ("POTION", -76, 26), ("WAREHOUSE", -78, 96), ("STABLE", 54, -158), ("SPECIAL2", 73, -20),
        ("JOB_THIEF", 40, 92) }.ToDictionary(p => p.Who, p => new Vector2(p.X + Middle.X, p.Z + Middle.Z));

    static readonly Hour Dusk = Moods.Embers, Night = Moods.Starlit;

    public override View[] Views =>
    [
        Eyes.Behind(this, "den-arrival", 960, 560, 0, Dusk, 8), .. new[] { 0.35f, 0.6f,
            0.95f }.Select((share, i) => Eyes.OnTheWay(this, $"den-way-{i + 1}", People["JOB_THIEF"], share, i == 2 ? Night : Dusk, 8)),
        new("den-above", new(50, 700, -1500), new(0, 40, -100), 50, Dusk, 1200)
    ];
}
