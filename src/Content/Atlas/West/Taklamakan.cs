/*
 * Describes the desert as a cluster: Lay makes the place, People holds where three traders stand,
 * and Views lists the cameras, most of them made by Walk, which prefixes the name and falls back
 * to Day.
 */
using World;

namespace Atlas;

/// <summary>The sand between Đôn Hoàng and Hòa Điền. Whoever arrives stands at the crescent lake and looks south, to the great bones.</summary>
public sealed class Taklamakan() : Cluster("taklamakan_world", 30, default)
{
    protected override Place Lay() => new TaklamakanPlace();

    /// <summary>
    /// The traders stand 24 in front of the stalls that TaklamakanPlace.Inn sets at x 368 and z
    /// 1186, 1232 and 1278; move both together.
    /// </summary>
    public override IReadOnlyDictionary<string, Vector2> People { get; } = new Dictionary<string, Vector2> 
    {
        ["POTION"] = new(392, 1188), ["SPECIAL"] = new(392, 1234), ["GROCERY"] = new(392, 1280)
    };

    static readonly Hour Day = new(TaklamakanPlace.Heat), Clear = Day with { Air = Day.Air with { FogStart = 2500, FogEnd = 16000 } };

    /// <summary>
    /// hour defaults to null because Day, a static field, cannot be a default value.
    /// </summary>
    View Walk(string name, float x, float z, float heading, float pitch = 7, Hour? hour = null) =>
        Eyes.Behind(this, "sand-" + name, x, z, heading, hour ?? Day, pitch);

    public override View[] Views =>
    [
        Walk("arrival", 500, 1190, 180, 5), Walk("night", 500, 1190, 180, 5, Moods.Starlit), Walk("inn", 560, 1050, 350),
        Walk("bones", 300, 60, 175, 4),
        Walk("below", -60, -560, 95, 3), Walk("city", 1730, 640, 80, 5), Walk("street", 2200, 700, 85), Walk("dunes", 1300, 1700, 60),
        Walk("heart", 2560, 2330, 15, 4), Walk("lord", 2640, 2700, 20, 3), Walk("road", -700, 1000, 265), Walk("west", -1150, 2300, 330),
        new("sand-edge", new(3200, 300, -1100), new(3600, 40, -500), 60, Clear, 900),
        new("sand-above", new(960, 2600, -3100), new(960, 0, 700), 60, Clear, 2500)
    ];
}
