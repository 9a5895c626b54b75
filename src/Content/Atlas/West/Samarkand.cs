/*
 * Describes the city with its people and camera views, while the land itself comes from the
 * SamarkandPlace that Lay creates. Positions are x and z on that land, written out as numbers, so
 * they do not follow when a landmark there is moved. Walk builds the walking views under one name
 * prefix and hour; the two wide views are built directly with Clear.
 */
using World;

namespace Atlas;

/// <summary>The city of domes on the trade road.</summary>
public sealed class Samarkand() : Cluster("samarkand_world", 25, default)
{
    protected override Place Lay() => new SamarkandPlace();

    public override IReadOnlyDictionary<string, Vector2> People { get; } = new Dictionary<string, Vector2>
    {
        ["SMITH"] = new(838, 640), ["ARMOR"] = new(1082, 640), ["POTION"] = new(838, 722), ["GROCERY"] = new(1082, 722),
        ["WAREHOUSE"] = new(838, 808),
        ["STABLE"] = new(1082, 808),
        ["SPECIAL"] = new(838, 880), ["GUILD"] = new(1082, 880), ["JOB_HUNTER"] = new(850, 560), ["JOB_DESIGNER"] = new(1070, 560),
        ["SOLDIER_EA"] = new(1610, 924), ["SOLDIER_WE"] = new(310, 924), ["SOLDIER_EM"] = new(925, 1612), ["SOLDIER_SO"] = new(925, 310),
        ["AIRMAN"] = new(1030, 985)
    };

    /// <summary>
    /// Rose must come before Clear, since static fields are initialised in the order of the text;
    /// Clear copies Rose and changes the fog range.
    /// </summary>
    static readonly Hour Rose = Moods.Rose, Clear = Rose with { Air = Rose.Air with { FogStart = 1800, FogEnd = 13000 } };
    /// <summary>
    /// Heading counts in degrees clockwise from north: 90 looks east to the window, 315 north-west
    /// to the towers.
    /// </summary>
    View Walk(string name, float x, float z, float heading, float pitch = 9) => Eyes.Behind(this, "samarkand-" + name, x, z, heading, Rose, pitch);

    public override View[] Views =>
    [
        Walk("spawn", 960, 560, 0, 7), Walk("court", 960, 1040, 0, 3), Walk("pool", 1010, 900, 200), Walk("bazaar", 740, 960, 270, 8),
        Walk("south-gate", 960, 70, 0, 6), Walk("lane", 472, 420, 0),
        Walk("road", 960, 150, 180), Walk("basalt", 960, -700, 180, 8), Walk("fields", 1860, 900, 110), Walk("window", 2420, 960, 90, 6),
        Walk("mesas", -420, 960, 268, 7), Walk("stars", 960, 2600, 0, 7), Walk("towers", -560, 2560, 315, 7),
        Walk("dunes", 1750, 2450, 40), Walk("gravel", 300, 2350, 300), Walk("ledges", -700, 1700, 200),
        new("samarkand-south", new(960, 900, -900), new(960, 0, 800), 56, Clear, 1500),
        new("samarkand-west", new(-700, 420, 100), new(960, 40, 1000), 56, Clear, 1400)
    ];
}
