using System.Runtime.CompilerServices;
using World;

namespace Atlas;

/// <summary>What stops a body in a finished map: the land of each region, meshes, trunks; nothing where the name says so.</summary>
public static class Colliders
{
    public static IEnumerable<Solid> Of(Cluster cluster)
    {
        var map = cluster.Map;
        var land = cluster.Patches.AsParallel().AsOrdered().Select(p =>
        {
            var tile = map.Land.Tiles[p.Ground.Z * map.Land.Wide + p.Ground.X];
            return new Solid(p.GroundName, SolidKind.Terrain, new() { Kind = ColliderShape.Mesh, Tree = Of(tile), Position = p.Low }) { Land = tile };
        }).ToArray();
        var parts = map.Parts.Where(p => !SolidNames.Soft(p.Name)).ToArray();
        var shapes = new (MeshTree? Mesh, Trunk Trunk)[parts.Length];
        Parallel.For(0, parts.Length, i =>
        {
            if (NameWords.IsTree(parts[i].Name)) shapes[i].Trunk = TrunkOf(parts[i]);
            else shapes[i].Mesh = Of(parts[i]);
        });
        var known = parts.Zip(shapes).ToDictionary(p => p.First, p => p.Second);
        return land.Concat(map.Props.Where(p => known.ContainsKey(p.Part)).Select(p => Stand(p, known[p.Part], cluster.Shift)).OfType<Solid>());
    }

    /// <summary>The map and its walking grid ask for the same trees: they are kept with what they were made of.</summary>
    static readonly ConditionalWeakTable<object, Lazy<MeshTree?>> Known = [];

    /// <summary>The tree of all that is firm in a part; null for very small things, which are no obstacle.</summary>
    public static MeshTree? Of(Part part) => Known.GetValue(part, _ => new(() => MeshTree.Build(Firm(part)))).Value;

    /// <summary>The whole land, also below water: nobody may fall through.</summary>
    public static MeshTree Of(Land.Tile tile) => Known.GetValue(tile.Heights, _ => new(() => MeshTree.Build(Sheet(tile)))).Value!;

    static Vector3[] Sheet(Land.Tile tile)
    {
        int n = tile.Cells;
        float cell = Land.Region / n;
        var soup = new Vector3[n * n * 6];
        int at = 0;
        Vector3 P(int i, int j) => new(i * cell, tile.Heights[j * (n + 1) + i], j * cell);
        for (int j = 0; j < n; j++)
            for (int i = 0; i < n; i++) foreach (var p in new[] { P(i, j), P(i, j + 1), P(i + 1, j + 1), P(i, j), P(i + 1, j + 1), P(i + 1, j) })
                soup[at++] = p;
        return soup;
    }

    static Vector3[] Firm(Part part)
    {
        var soup = new List<Vector3>();
        foreach (var (stuff, mesh) in part.Meshes)
            if (Material.Firm(stuff)) foreach (int i in mesh.Indices) soup.Add(mesh.Vertices[i].Position);
        return soup.Count < 12 ? [] : [.. soup];
    }

    /// <summary>The bark between foot and breast.</summary>
    public static Trunk TrunkOf(Part part)
    {
        var wood = part.Meshes.Where(m => m.Key is Stuff.Bark or Stuff.Wood).SelectMany(m => m.Value.Vertices.Select(v => v.Position)).ToArray();
        if (wood.Length == 0) return new(default, 2.6f, 0);
        float low = MathF.Max(wood.Min(p => p.Y), -4);
        var near = wood.Where(p => p.Y > low + 4 && p.Y < low + 20).Select(p => new Vector2(p.X, p.Z)).ToArray();
        if (near.Length < 4) near = [.. wood.Where(p => p.Y < low + 24).Select(p => new Vector2(p.X, p.Z))];
        var middle = near.Aggregate(Vector2.Zero, (a, b) => a + b) / near.Length;
        return new(middle, Math.Clamp(0.92f * near.Average(p => Vector2.Distance(p, middle)), 2, 16), low);
    }

    static Solid? Stand(Prop prop, (MeshTree? Mesh, Trunk Trunk) shape, Vector3 shift)
    {
        if (!Matrix4x4.Decompose(prop.Pose, out var scale, out var turn, out var at)) return null;
        if (shape.Mesh != null)
            return new(prop.Name, SolidNames.Of(prop.Name),
                new() { Kind = ColliderShape.Mesh, Tree = shape.Mesh, Position = at + shift, Rotation = turn, Scale = scale });
        if (!NameWords.IsTree(prop.Name)) return null;
        var (middle, capsule, half) = shape.Trunk.Standing(scale);
        return new(Trunk.Name, SolidKind.Obstacle | SolidKind.Trunk,
            new() { Kind = ColliderShape.Capsule, Size = new(capsule, half, 0), Position = Vector3.Transform(middle, prop.Pose) + shift });
    }
}

/// <summary>The only solid part of a tree, in the tree's own measure: where it stands, how thick it is, and where the bark begins.</summary>
public readonly record struct Trunk(Vector2 At, float Radius, float Low)
{
    /// <summary>The game knows trunks by this name.</summary>
    public const string Name = NameWords.TrunkCollider;

    /// <summary>The upright capsule of a copy of that size: its middle in the tree's measure; radius and half its line in the world's.</summary>
    public (Vector3 Middle, float Radius, float Half) Standing(Vector3 scale)
    {
        float radius = MathF.Max(Radius * scale.X, 1.8f);
        return (new(At.X, Low + 13 / scale.Y, At.Y), radius, MathF.Max(13 - radius, 1));
    }
}
