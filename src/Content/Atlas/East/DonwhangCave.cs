using World;

namespace Atlas;

/// <summary>The cave of a thousand saints below Đôn Hoàng. The way leads north and down, to the largest of them.</summary>
public sealed class DonwhangCave() : Cluster("donwhangcave_world", 65, default)
{
    protected override Place Lay() => new DonwhangCavePlace();

    View Walk(string name, float x, float z, float heading, float pitch = 6) =>
        Eyes.Behind(this, "cave-" + name, x, z, heading, DonwhangCavePlace.Candlelit, pitch);

    public override View[] Views =>
    [
        Walk("arrival", 960, -1330, 0, 4), Walk("hall", 960, -700, 0, 4), Walk("lamps", -60, 160, 280), Walk("bats", 1960, 160, 80),
        Walk("saints", 960, 640, 0, 4),
        Walk("painters", 60, 1840, 300), Walk("great", 960, 2300, 0, 1), Walk("feet", 960, 2700, 0, -6), Walk("back", 960, 2860, 180)
    ];
}
