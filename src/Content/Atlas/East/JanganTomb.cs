/*
 * Supplies the tomb's place and a list of fixed cameras that follow the way from the entrance at
 * high z down to the lake, lit by the place's own Lamplit.
 */
using World;

namespace Atlas;

/// <summary>The tomb under Trường An. Whoever arrives stands on its terrace and looks south, over the army.</summary>
public sealed class JanganTomb() : Cluster("jangantomb_world", 60, default)
{
    protected override Place Lay() => new JanganTombPlace();

    View Walk(string name, float x, float z, float heading, float pitch = 8) =>
        Eyes.Behind(this, "tomb-" + name, x, z, heading, JanganTombPlace.Lamplit, pitch);

    /// <summary>
    /// Heading 180 looks towards smaller z, deeper into the tomb. Positions are plain numbers, so
    /// they must be moved by hand when the halls in JanganTombPlace move.
    /// </summary>
    public override View[] Views =>
    [
        Walk("arrival", 960, 3300, 180, 7), Walk("army", 960, 2960, 180), Walk("ranks", 1180, 2560, 250, 6), Walk("lane", 1685, 2700, 190),
        Walk("doors", 960, 2120, 180, 4), Walk("empire", 960, 1560, 180, 9), Walk("river", 700, 1130, 120, 8),
        Walk("second-river", 1010, 880, 205, 8),
        Walk("lake", 960, -60, 180, 7), Walk("island", 960, -620, 180, 5), Walk("back", 960, -900, 0, 6),
        new("tomb-above", new(960, 1500, 4200), new(960, -40, 1900), 60, JanganTombPlace.Lamplit, 1500)
    ];
}
