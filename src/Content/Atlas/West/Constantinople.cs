/*
 * Describes one port of the atlas: the place to build, where its people stand, and the views from
 * which it is shown. Stand makes a view from a fixed spot and heading, To makes several along the
 * way to a goal, and two more are given directly by camera and target. Each is paired with an hour
 * that sets its light and air.
 */
using World;

namespace Atlas;

/// <summary>The western port in the middle of its nine regions. Its place is built in the game's own coordinates.</summary>
public sealed class Constantinople() : Cluster("constantinople_world", 20, default)
{
    protected override Place Lay() => new ConstantinoplePlace();

    /// <summary>
    /// Positions are x and z on the map. The pairs at 828 and 1092, and at 822 and 1098, mirror
    /// each other across x 960, so move both of a pair together.
    /// </summary>
    public override IReadOnlyDictionary<string, Vector2> People { get; } = new Dictionary<string, Vector2>
    {
        ["SMITH"] = new(828, 640), ["ARMOR"] = new(1092, 640), ["POTION"] = new(828, 738), ["GROCERY"] = new(1092, 738),
        ["WAREHOUSE"] = new(828, 838),
        ["STABLE"] = new(1092, 838),
        ["SPECIAL"] = new(828, 470), ["GUILD"] = new(1092, 470), ["JOB_HUNTER"] = new(822, 1026), ["JOB_DESIGNER"] = new(1098, 1026),
        ["WATERMAN"] = new(140, 960),
        ["SOLDIER_EA"] = new(1610, 924), ["SOLDIER_WE"] = new(340, 924), ["SOLDIER_EM"] = new(925, 1612), ["SOLDIER_SO"] = new(925, 322)
    };

    /// <summary>
    /// Static fields are set in the order they are written, and Clear copies Port, so Port must
    /// stay ahead of it.
    /// </summary>
    static readonly Hour Port = ConstantinoplePlace.Light, Day = new(Moods.Afternoon), Coast = new(Moods.Coast), Wood = new(Moods.Wood),
        Cursed = new(Moods.Cursed), Fields = new(Moods.Afternoon with
        {
            SunDirection = Vector3.Normalize(new(-0.6f, 0.5f, 0.6f))
        }), Clear = Port with
        {
            Air = Port.Air with { FogStart = 1500, FogEnd = 14000 }
        };

    View Stand(string name, float x, float z, float heading, Hour hour, float pitch = 9) =>
        Eyes.Behind(this, "constantinople-" + name, x, z, heading, hour, pitch);

    /// <summary>From where travellers arrive to a place that is worth the walk.</summary>
    IEnumerable<View> To(string name, Vector2 goal, Hour there, params float[] shares) =>
        shares.Select((share, i) => Eyes.OnTheWay(this, $"constantinople-{name}-{i + 1}", goal, share, share < 0.6f ? Port : there, 9));

    /// <summary>
    /// The list is made anew at each call. Shares below 0.6 of a walk keep the port's light and the
    /// rest take the goal's: of the four for the horse, 0.35 is seen in Port and 0.6, 0.8 and 0.97
    /// in Coast.
    /// </summary>
    public override View[] Views =>
    [
        Stand("spawn", 960, 560, 0, Port), Stand("square", 1000, 980, 200, Port), Stand("hall", 960, 1100, 0, Port, 5),
        Stand("street", 700, 960, 270, Port),
        Stand("quay", 300, 700, 350, Port), Stand("pier", 100, 960, 88, Port),
        Stand("rise", 1540, 960, 270, Port, 11), Stand("south-gate", 960, 90, 0, Port, 6), Stand("lane", 472, 420, 0, Port),
        Stand("uplands", 975, 1990, 181, Day, 7),
        Stand("aqueduct", 1860, 860, 14, Port),
        .. To("horse", ConstantinoplePlace.Horse + new Vector2(150, 130), Coast, 0.35f, 0.6f, 0.8f, 0.97f),
        .. To("ruins", ConstantinoplePlace.Ruin + new Vector2(0, -330), Day, 0.5f, 0.66f, 0.82f, 0.99f),
        .. To("webs", ConstantinoplePlace.Webs + new Vector2(-50, -330), Cursed, 0.4f, 0.7f, 0.99f),
        .. To("oaks", ConstantinoplePlace.Oak + new Vector2(-210, -160), Wood, 0.5f, 0.8f, 0.99f),
        .. To("manor", ConstantinoplePlace.Manor + new Vector2(0, 330), Fields, 0.5f, 0.75f, 0.98f),
        .. To("stones", ConstantinoplePlace.Stones + new Vector2(10, -300), Day, 0.6f, 0.98f),
        new("constantinople-sea", new(-900, 420, 300), new(900, 0, 1000), 56, Clear, 1400),
        new("constantinople-south", new(960, 900, -900), new(960, 0, 800), 56, Clear, 1500)
    ];
}
