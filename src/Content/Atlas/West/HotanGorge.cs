using World;

namespace Atlas;

/// <summary>The gorge above Hòa Điền. Whoever arrives stands in the mouth of it and looks north, up the ice.</summary>
public sealed class HotanGorge() : Cluster("hotangorge_world", 70, default)
{
    protected override Place Lay() => new HotanGorgePlace();

    static readonly Hour Day = new(HotanGorgePlace.Frost), Clear = Day with { Air = Day.Air with { FogStart = 2500, FogEnd = 16000 } };

    View Walk(string name, float x, float z, float heading, float pitch = 6, Hour? hour = null) =>
        Eyes.Behind(this, "ice-" + name, x, z, heading, hour ?? Day, pitch);

    public override View[] Views =>
    [
        Walk("arrival", 960, -1330, 0, 4), Walk("night", 960, -1330, 0, 4, HotanGorgePlace.Polar), Walk("field", 1180, -700, 350),
        Walk("lake", 860, 150, 340, 4),
        Walk("fall", 740, 560, 335, 2), Walk("elephants", 1960, 700, 80), Walk("convent", -420, 860, 285, 5), Walk("arch", 880, 1180, 20, 3),
        Walk("court", 980, 2560, 0, 3), Walk("lady", 960, 2900, 0, 2), Walk("back", 960, 3100, 180), Walk("west", -420, 2200, 330),
        Walk("east", 2400, 2150, 40),
        new("ice-above", new(960, 2900, -3300), new(960, 0, 900), 60, Clear, 2500)
    ];
}
