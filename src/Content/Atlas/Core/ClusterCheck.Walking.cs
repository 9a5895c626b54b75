/*
 * Tests where people and monsters stand and walk: random grid cells, heights of ledges, the ground
 * below monster packs, and whole journeys from the spawn. The constructor runs these checks, only
 * for a cluster whose city is not 0, and they share the cluster's solids and grid. Failed tests go
 * through Must into Findings, and sums go into Figures. Where the work is parallel, each worker
 * has its own buffers or writes its own slot, and Must is called after the loop, because Findings
 * is a plain list.
 */
using System.Collections.Concurrent;
using GameData;

namespace Atlas;

// Where people and monsters stand and walk.
public sealed partial class ClusterCheck
{
    /// <summary>On cliffs, stairs and scaffolds, where nobody needs to climb.</summary>
    static readonly HashSet<string> KnownLedges =
    [
        "samarkand_world plaza_floor", "samarkand_world ", "valley_world ", "jangantomb_world Region", "thiefden_world tavern_bldg",
            "thiefden_world scaffold_bldg"
    ];

    /// <summary>The grid against rays at random cells.</summary>
    void Cells()
    {
        var grid = _cluster.Grid;
        var feet = new Footing(_cluster.Solids, grid);
        // The fixed seed picks the same cells on each run over a grid of the same size, so a fault
        // can be found again.
        var random = new Random(5);
        int flags = 0, heights = 0;
        for (int i = 0; i < 500; i++)
        {
            int x = random.Next(grid.Wide), z = random.Next(grid.Deep), cell = x + z * grid.Wide;
            // Shut cells are drawn too but not tested: only cells that the grid calls walkable are
            // held against the rays.
            if (grid.Flags[cell] == Grid.Shut) continue;
            var middle = grid.Middle(x, z);
            float y = grid.Heights[cell];
            // The step starts half a unit above the baked height. A refused step and a wrong
            // bridge mark both count as flags; the height is compared only once these agree.
            if (!feet.Step(middle with
            {
                Y = y + 0.5f
            }, middle.X, middle.Z, out float foot, out bool bridge)) flags++;
            else if (bridge != (grid.Flags[cell] == Grid.Bridge)) flags++;
            else if (MathF.Abs(foot - y) > 2) heights++;   // on slopes the toes lift the foot
        }
        Must(flags == 0, $"of 500 cells {flags} have a wrong flag");
        Must(heights == 0, $"of 500 cells {heights} have a wrong height");
        float open = 100f * grid.Flags.Count(f => f != Grid.Shut) / grid.Flags.Length;
        Figures.Add($"grid: {open:0.0} % can be walked, {grid.Flags.Count(f => f == Grid.Bridge)} cells of bridges");
    }

    /// <summary>Nothing may be as high as people climb at some speeds only. Looks at all floors beside which somebody can stand.</summary>
    void Ledges()
    {
        const float step = 3;
        var grid = _cluster.Grid;
        var found = new ConcurrentDictionary<string, int>();
        // A ray overwrites the hit buffer, so each worker gets a Footing and a buffer of its own
        // and hands them on from row to row.
        Parallel.For(0, grid.Deep, () => (new Footing(_cluster.Solids, grid), new Hit[32]), (z, state, own) =>
        {
            var (feet, hits) = own;
            for (int x = 0; x < grid.Wide; x++)
            {
                var middle = grid.Middle(x, z);
                var reach = new Vector3(9, 20, 9);
                // Most of the cost is in the rays, so cells with nothing solid in a box 9 to each
                // side and 20 up and down are left out.
                if (grid.Flags[x + z * grid.Wide] == Grid.Shut || !feet.Probe.Anything(middle - reach, middle + reach)) continue;
                for (int k = 0; k < 16; k++)
                {
                    // Sixteen points per cell, at -5.625, -1.875, 1.875 and 5.625 from its middle
                    // on both axes.
                    float a = middle.X + (k % 4 - 1.5f) * 3.75f, b = middle.Z + (k / 4 - 1.5f) * 3.75f, y = Top(feet, hits, a, b, middle.Y, out _);
                    // Only a rise counts, so a ledge is found from its lower side and named after
                    // the upper floor. NaN, given for steep land, fails both comparisons and is no
                    // ledge.
                    foreach (var (dx, dz) in new[] { (step, 0f), (0, step), (-step, 0), (0, -step) })
                        if (Top(feet, hits, a + dx, b + dz, middle.Y, out string name) - y is > 7.5f and < 12.5f)
                            found.AddOrUpdate(name.TrimEnd("0123456789_".ToCharArray()), 1, (_, n) => n + 1);
                }
            }
            return own;
        }, _ => { });
        // Digits and underscores were cut from the end, so Region_3_4 is counted as Region. A
        // known ledge that ends in a space matches an empty name.
        foreach (var (name, count) in found) Must(KnownLedges.Contains($"{_cluster.Name} {name}"), $"{count} ledges between 7.5 and 12.5 at {name}");
        Figures.Add($"ledges between 7.5 and 12.5: {found.Values.Sum()}");
    }

    /// <summary>The floor that a step could reach, and what it belongs to.</summary>
    static float Top(Footing feet, Hit[] hits, float x, float z, float from, out string name)
    {
        // The ray reaches from 20 above the given height to 40 below it.
        int count = feet.Probe.Ray(new(x, from + 20, z), -Vector3.UnitY, 60, hits);
        name = "";
        foreach (ref var hit in hits.AsSpan(0, count))
        {
            name = hit.Solid.Name;
            // Land ends the search whatever its slope. For a unit normal, 0.48 is a slope of about
            // 61 degrees.
            if (hit.Solid.Kind == SolidKind.Terrain) return hit.Normal.Y >= 0.48f ? hit.Point.Y : float.NaN;
            // the sides of walkways are walls
            if (hit.Normal.Y >= 0.48f && hit.Solid.Kind == SolidKind.None && feet.Headroom(hit.Point, 9.5f)) return hit.Point.Y;
        }
        return from;
    }

    /// <summary>Packs stand on open ground, away from the town and from bosses.</summary>
    void Packs()
    {
        var packs = Spawns.All(new Places(_cluster.City)).Where(s => s.cityId == _cluster.City).ToArray();
        var safe = _cluster.Town.safeBounds;
        foreach (var s in packs)
        {
            var at = Flat(s.pos);
            // The bounds are read as low x, high x, low z, high z, each widened by 20; at.Y holds
            // the world's z.
            bool inTown = at.X > safe[0] - 20 && at.X < safe[1] + 20 && at.Y > safe[2] - 20 && at.Y < safe[3] + 20;
            // Bridges are refused as well, since the flag must be Open itself.
            Must(_cluster.Grid.Flag(at.X, at.Y) == Grid.Open && !inTown, $"pack of {s.mobId} at {at.X:0} {at.Y:0}: bad ground");
            // One boss of the two is enough, so a close pair is reported once for each pack.
            bool crowded = packs.Any(o => o != s && (o.grade == 3 || s.grade == 3) && Vector2.Distance(Flat(o.pos), at) < 150);
            Must(!crowded, $"pack of {s.mobId} at {at.X:0} {at.Y:0}: too near to a boss");
        }
        static Vector2 Flat(float[] p) => new(p[0], p[2]);
    }

    /// <summary>From the spawn to everybody and everything with long frames, and back with short ones.</summary>
    void Walks()
    {
        var places = new Places(_cluster.City);
        var people = People.All(places).Where(p => p.cityId == _cluster.City).ToArray();
        (string Name, Vector3 At, float Near)[] goals =
        [
            .. people.Select(p => (p.code, At(p.pos), 14f)), ("gate", At(_cluster.Town.gateInteractPos), 14),
            .. Spawns.All(places).Where(s => s.cityId == _cluster.City).Select(s => ($"pack of {s.mobId}, grade {s.grade}", At(s.pos), 30f)),
        ];
        var feet = new Footing(_cluster.Solids, _cluster.Grid);
        foreach (var p in people) Must(feet.Floor(p.pos[0], p.pos[2], p.pos[1]).Clear, $"no room for the head of {p.code}");

        var start = _cluster.Spawn with { Y = feet.Floor(_cluster.Spawn.X, _cluster.Spawn.Z, _cluster.Spawn.Y).Y };
        // Null means reached and back. Each walk writes its own index only, which needs no lock
        // and keeps the faults in the order of the goals.
        var faults = new string?[goals.Length];
        Parallel.For(0, goals.Length, i => faults[i] = Walk(start, goals[i].Name, goals[i].At, goals[i].Near));
        foreach (var fault in faults.OfType<string>()) Must(false, fault);
        Figures.Add($"walks: {faults.Count(f => f == null)} of {goals.Length} goals reached and back");
        static Vector3 At(float[] p) => new(p[0], p[1], p[2]);
    }

    string? Walk(Vector3 start, string name, Vector3 goal, float near)
    {
        var there = Journey.Go(_cluster.Solids, _cluster.Grid, _cluster.Area, start, goal, Journey.Slow);
        if (there.Short > near) return $"{name} at {goal.X:0} {goal.Z:0}: stuck {there.Short:0} before it, at {there.End:0}";
        // The way back starts where the way out ended, not at the goal, which may be up to the
        // allowed distance away.
        var home = Journey.Go(_cluster.Solids, _cluster.Grid, _cluster.Area, there.End, start);
        return home.Short > 14 ? $"back from {name}: stuck at {home.End:0}" : null;
    }
}
