/*
 * Lays the west coast as a map cluster and names where it is looked at from: five eyes on the
 * beach and one on the hill, with the pictures taken from them.
 */
using World;

namespace Atlas;

/// <summary>The beach where characters are chosen, and the hilltop where those of the west are made.</summary>
public sealed class OuterWest() : Cluster("map_outer_west", 0, default)
{
    /// <summary>
    /// X and Z repeat WestCoast.Hill and 140 stands 12.4 above its Crown, so this eye has to move
    /// with the hill.
    /// </summary>
    static readonly Vector3 Hilltop = new(-3505, 140, 1460);
    protected override Place Lay() => new WestCoast();

    public override (Vector3 Eye, float[] Headings)[] Cameras =>
    [
        (new(56, -12, 730), [172]), (new(56, -12, 690), [172]), (new(76, -18, 643), [200]), (new(121, -10, 649), [190]), (new(151, -16, 660), [150]),
        (Hilltop, [0, 45, 90, 135, 180, 225, 270, 315])
    ];

    static readonly Figure[] Four = [.. Enumerable.Range(0, 4).Select(i => new Figure(i + 1, _ => Flight.Podium(i).At, Flight.Podium(i).Turn))];

    public override View[] Views =>
    [
        Flight.Select.Look("select", Moods.Beach, 260) with { Figures = Four },
        Flight.Near(1).Look("select-near", Moods.Beach, 120) with { Figures = Four },
        Flight.Idols.Look("select-idols", Moods.Beach, 120),
        .. Enumerable.Range(0, 8).Select(i => Eyes.Fixed(this, $"hilltop-{i * 45}", Hilltop, i * 45, 4.6f, Moods.Beach))
    ];
}
