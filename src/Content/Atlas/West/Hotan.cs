using World;

namespace Atlas;

/// <summary>The oasis below the red cliff, between two rivers of jade.</summary>
public sealed class Hotan() : Cluster("hotan_world", 5, default)
{
    protected override Place Lay() => new HotanPlace();

    public override IReadOnlyDictionary<string, Vector2> People { get; } = new Dictionary<string, Vector2>
    {
        ["FORTRESS"] = new(1088, 940), ["SMITH"] = new(832, 640), ["ARMOR"] = new(1088, 640), ["POTION"] = new(832, 730),
        ["GROCERY"] = new(1088, 730),
        ["WAREHOUSE"] = new(832, 822),
        ["STABLE"] = new(1088, 822),
        ["SPECIAL"] = new(832, 880), ["GUILD"] = new(1088, 880), ["JOB_HUNTER"] = new(850, 560), ["JOB_DESIGNER"] = new(1070, 560),
        ["SOLDIER_EA"] = new(1610, 924), ["SOLDIER_WE"] = new(310, 924), ["SOLDIER_EM"] = new(890, 1268), ["SOLDIER_SO"] = new(925, 310),
        ["BOATMAN"] = new(-716, 838), ["BOATMAN_SO"] = new(-846, -980)
    };

    static readonly Hour Dust = Moods.Dust, Crisp = Moods.Crisp, Clear = Dust with { Air = Dust.Air with { FogStart = 1800, FogEnd = 13000 } };

    View Walk(string name, float x, float z, float heading, float pitch = 9, Hour? hour = null) =>
        Eyes.Behind(this, "hotan-" + name, x, z, heading, hour ?? Dust, pitch);

    public override View[] Views =>
    [
        Walk("spawn", 960, 560, 0, 6), Walk("temple", 960, 1130, 0, 3), Walk("square", 1010, 980, 205), Walk("street", 740, 960, 270, 8),
        Walk("south-gate", 955, 110, 2, 5), Walk("lane", 472, 420, 0),
        Walk("road", 960, 150, 180), Walk("sunken", 955, -640, 184, 6), Walk("white-river", -560, 960, 268, 9), Walk("black-river", 2420, 960, 92, 9),
        Walk("bones", -600, -640, 225, 7), Walk("fort", 2500, -620, 140, 7),
        Walk("pass", 960, 2660, 0, 6, Crisp), Walk("flags", 2070, 2640, 20, 7, Crisp),
        Walk("behind", 1090, 1900, 180), Walk("ferry", -640, 760, 300), Walk("sand", 300, -900, 220), Walk("east-gate", 1790, 960, 90),
        new("hotan-south", new(960, 900, -900), new(960, 0, 800), 56, Clear, 1500),
        new("hotan-west", new(-900, 480, -100), new(960, 40, 1000), 56, Clear, 1400)
    ];
}
