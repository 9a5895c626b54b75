/*
 * Offers the pillar valley as a cluster: Lay builds its ground as a ValleyPlace, and Views lists
 * the cameras that look at it, walkers made by Walk and one hand-set view from above.
 */
using World;

namespace Atlas;

/// <summary>The valley of stone pillars. Whoever arrives looks north between the first two, to the temple on its hill.</summary>
public sealed class Valley() : Cluster("valley_world", 55, default)
{
    protected override Place Lay() => new ValleyPlace();

    /// <summary>
    /// Clear copies Day, so Day has to stay first: static fields are set in the order they are
    /// written. Its fog starts at 2500 for the high camera.
    /// </summary>
    static readonly Hour Day = new(ValleyPlace.Morning), Clear = Day with { Air = Day.Air with { FogStart = 2500, FogEnd = 16000 } };

    View Walk(string name, float x, float z, float heading, float pitch = 5, Hour? hour = null) =>
        Eyes.Behind(this, "valley-" + name, x, z, heading, hour ?? Day, pitch);

    public override View[] Views =>
    [
        Walk("arrival", 960, -1330, 0, 4), Walk("night", 960, -1330, 0, 4, Moods.Starlit), Walk("arches", 900, -760, 5, 4),
        Walk("pillars", 300, 300, 300, 3),
        Walk("maze", 1860, 640, 85), Walk("camp", -420, 700, 290), Walk("crossing", 960, 1300, 0, 4), Walk("temple", 960, 2440, 0, 3),
        Walk("inside", 960, 2880, 0, 2),
        Walk("west", -700, 2300, 60), Walk("east", 2500, 2200, 300), new("valley-above", new(960, 2300, -3300), new(960, 0, 900), 60, Clear, 2500)
    ];
}
