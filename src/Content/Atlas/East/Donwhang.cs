/*
 * Registers the jade town as cluster 2 and says where its people stand and from where it is
 * viewed. Lay hands the building of the land to DonwhangPlace, whose landmarks are measured from
 * Middle; People and To add Middle to such offsets to get places in the world. Views mixes fixed
 * standpoints with walks made by To, which puts several eyes along the way to one goal.
 */
using World;

namespace Atlas;

/// <summary>The jade town on its terraces: snow mountains to the south and east, and beyond the great gate the stony desert.</summary>
public sealed class Donwhang() : Cluster("donwhang_world", 2, Middle)
{
    /// <summary>The ring of jade in the plaza, over which the teleport gate stands.</summary>
    public static readonly Vector3 Middle = new(960, -36, 1180);
    protected override Place Lay() => new DonwhangPlace();

    public override IReadOnlyDictionary<string, Vector2> People { get; } = new (string Who, float X, float Z)[]
    {
        ("SMITH", -92, -26), ("ARMOR", 92, -70), ("POTION", 92, 26), ("GROCERY", -92, 30), ("SPECIAL", -72, 104), ("GUILD", 72, 104),
        ("WAREHOUSE", -76, -108), ("STABLE", 76, -108), ("FORTRESS", -20, -178),
        ("JOB_HUNTER", -116, 84), ("JOB_DESIGNER", 116, 84), ("SOLDIER_EA", 118, -122), ("SOLDIER_WE", -124, -122), ("SOLDIER_EM", 30, 456),
        ("SOLDIER_SO", 20, -474), ("AIRMAN", 66, -596)
    }.ToDictionary(p => p.Who, p => new Vector2(p.X + Middle.X, p.Z + Middle.Z));

    static readonly Hour Crisp = Moods.Crisp, Dust = new(Moods.Dust.Air with { FogStart = 900, FogEnd = 9000 });

    /// <summary>
    /// Each share is a part of the way to the goal. Below 0.5 the air is still that of the town,
    /// from there on that of the goal: towards the beacon 0.3 and 0.42 are seen in Crisp, 0.7 and
    /// 0.98 in Dust.
    /// </summary>
    IEnumerable<View> To(string name, Vector2 goal, Hour there, params float[] shares) => shares.Select((share, i) =>
        Eyes.OnTheWay(this, $"jade-{name}-{i + 1}", goal + new Vector2(Middle.X, Middle.Z), share, share < 0.5f ? Crisp : there, 9));

    public override View[] Views =>
    [
        Eyes.Behind(this, "jade-spawn", 960, 560, 0, Crisp, 6), Eyes.Behind(this, "jade-plaza", 960, 1070, 0, Crisp, 4),
        .. To("beacon", DonwhangPlace.Beacon + new Vector2(30, -160), Dust, 0.3f, 0.42f, 0.7f, 0.98f),
        .. To("tarn", DonwhangPlace.Tarn + new Vector2(-330, -120), Crisp, 0.6f, 0.98f),
        .. To("village", DonwhangPlace.Village + new Vector2(10, 190), Crisp, 0.5f, 0.98f),
        .. To("washers", DonwhangPlace.Washers + new Vector2(170, 20), Crisp, 0.7f, 0.98f),
        new("jade-above", new(0, 2400, -2900), new(0, 0, -300), 60, Crisp with { Air = Crisp.Air with { FogStart = 4000, FogEnd = 16000 } }, 2500)
    ];
}
