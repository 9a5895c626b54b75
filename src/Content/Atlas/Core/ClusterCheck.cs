/*
 * Checks a loaded cluster from its constructor, so both lists are complete once the object exists.
 * Names, the load of each region and the views of fixed cameras are tested for any cluster; land,
 * grid, ledges, packs and walks follow only where the city is not 0. Must adds a fault to Findings
 * when a condition fails, while Figures takes measurements whether or not they pass. The checks
 * read the cluster's lazily built map, solids and grid, so the first one to ask for a thing pays
 * for building it.
 */
using World;

namespace Atlas;

/// <summary>Holds a cluster against what the game asks of its maps: findings are faults, figures are worth a look.</summary>
public sealed partial class ClusterCheck
{
    const int MostTriangles = 220_000;   // of a region, if all of it were near
    const float BorderStep = 0.02f;   // what steep land rises between the two places asked
    const float EmptyLooks = 0.015f;   // slits at the horizon

    public readonly List<string> Findings = [], Figures = [];
    readonly Cluster _cluster;

    public ClusterCheck(Cluster cluster)
    {
        _cluster = cluster;
        Names();
        Riches();
        foreach (var (eye, headings) in cluster.Cameras) Looks(eye, headings);
        // Scenery stops here: the checks below use the town's data or the walking grid made from
        // it.
        if (cluster.City == 0) return;
        Ground();
        Cells();
        Ledges();
        Packs();
        Walks();
    }

    void Must(bool holds, string fault)
    {
        if (!holds) Findings.Add($"{_cluster.Name}: {fault}");
    }

    void Names()
    {
        // A null from Fault is dropped by OfType, and Distinct reports the same fault once. World
        // has to be written out, because Names alone is this method.
        foreach (var fault in _cluster.Map.Parts.Select(World.Names.Fault).OfType<string>().Distinct()) Must(false, fault);
    }

    /// <summary>How much stands in a region, and how many triangles that is if all were near.</summary>
    void Riches()
    {
        int fullest = 0, heaviest = 0;
        foreach (var region in _cluster.Patches)
        {
            // Soft and small things count neither as things nor as triangles.
            var here = region.Things.Where(t => t.Part.Class is not (Class.Soft or Class.Small)).ToArray();
            int triangles = here.Sum(t => t.Part.Triangles) + region.Ground.Land[0].Indices.Count / 3;
            Must(here.Length <= Gathering.Most, $"{region.GroundName} holds {here.Length} things");
            Must(triangles <= MostTriangles, $"{region.GroundName} holds {triangles} triangles");
            fullest = Math.Max(fullest, here.Length);
            heaviest = Math.Max(heaviest, triangles);
        }
        Figures.Add($"regions: the fullest holds {fullest} things, the heaviest {heaviest / 1000} thousand triangles");
    }

    /// <summary>No hole in the land, no step between regions.</summary>
    void Ground()
    {
        const float cell = Land.Region / 96;
        var area = _cluster.Area;
        var probe = new Solids.Probe(_cluster.Solids);
        var hits = new Hit[32];
        int asked = 0, holes = 0;
        // Samples lie half a cell apart, starting half a cell inside the edge, so they meet
        // corners and middles of cells alike.
        for (float z = area.Z0 + cell / 2; z < area.Z1; z += cell / 2) for (float x = area.X0 + cell / 2; x < area.X1; x += cell / 2)
        {
            asked++;
            if (LandAt(x, z) == null) holes++;
        }
        Must(holes == 0, $"{holes} holes in the land");

        float step = 0;
        // The two rays fall 0.0012 apart, one on each side of the border, so that each meets the
        // land of its own region.
        const float beside = 0.0006f;
        // The 1 taken off the end keeps rounding from treating the outer edge as a border, where
        // one side has no land.
        for (float border = area.X0 + Land.Region; border < area.X1 - 1; border += Land.Region) for (float z = area.Z0 + 3; z < area.Z1; z += 7)
            Compare(LandAt(border - beside, z), LandAt(border + beside, z));
        for (float border = area.Z0 + Land.Region; border < area.Z1 - 1; border += Land.Region) for (float x = area.X0 + 3; x < area.X1; x += 7)
            Compare(LandAt(x, border - beside), LandAt(x, border + beside));
        Must(step <= BorderStep, $"regions part by {step:0.000}");
        Figures.Add($"land: {asked} places asked, largest step between regions {step:0.000}");

        float? LandAt(float x, float z)
        {
            // The ray runs from 8500 down to -3000; things standing on the land are passed over.
            int count = probe.Ray(new(x, 8500, z), -Vector3.UnitY, 11500, hits);
            foreach (ref var hit in hits.AsSpan(0, count)) if (hit.Solid.Kind == SolidKind.Terrain) return hit.Point.Y;
            return null;
        }
        void Compare(float? a, float? b)
        {
            // A missing side is no step: holes are counted by the loop above.
            if (a != null && b != null) step = MathF.Max(step, MathF.Abs(a.Value - b.Value));
        }
    }

    /// <summary>What a fixed eye sees below the horizon must be land or water, not the void.</summary>
    void Looks(Vector3 eye, float[] headings)
    {
        // Backdrops are no part of the cluster's solids, so they get solids of their own here,
        // moved by Shift into the coordinates of the eye.
        var scenery = _cluster.Map.Backdrops.Where(b => !b.Follows && b.Mesh.Indices.Count > 0).Select(b =>
            new Solid("far", SolidKind.Terrain,
                Solid.Mesh([.. b.Mesh.Indices.Select(i => b.Mesh.Vertices[i].Position)]) with { Position = _cluster.Shift }));
        Solids.Probe near = new(_cluster.Solids), beyond = new(new(scenery)) { BackFaces = true };
        var hits = new Hit[32];
        int looks = 0, empty = 0;
        foreach (float heading in headings) for (int j = 0; j < 18; j++) for (int i = 0; i < 32; i++)
        {
            // Each heading is fanned 0.8 radians to both sides, and the looks go from 0.02 down to
            // about 0.49 radians below level. That makes 18 times 32, or 576 looks.
            float yaw = heading * MathF.PI / 180 + (i / 31f - 0.5f) * 1.6f, pitch = -0.02f - j / 18f * 0.5f;
            var way = new Vector3(MathF.Sin(yaw) * MathF.Cos(pitch), MathF.Sin(pitch), MathF.Cos(yaw) * MathF.Cos(pitch));
            looks++;
            if (near.Ray(eye, way, 12000, hits) == 0 && beyond.Ray(eye, way, 12000, hits) == 0) empty++;
        }
        string said = $"camera at {eye.X:0} {eye.Y:0} {eye.Z:0}: {empty} of {looks} looks below the horizon meet nothing";
        // With one heading 8 empty looks pass and 9 are a fault, as 576 * 0.015 is 8.64.
        Must(empty <= looks * EmptyLooks, said);
        Figures.Add(said);
    }
}
