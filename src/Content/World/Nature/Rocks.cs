/*
 * Builds stones as parts from a seed. Hewn bends a sheet into a rounded body, presses it against
 * random planes, scales and roughens it, then sets normals, picture and colour in that order.
 * MapFlat gives the mesh its picture coordinates and doubles corners where faces meet. The other
 * public methods call Hewn with their own sizes; Boulder then repaints the vertices, and Stone
 * lifts the result.
 */
using System.Runtime.InteropServices;
using Studio;

namespace World;

/// <summary>Stones cut by planes: clear faces, worn edges, moss where rain lies.</summary>
public static class Rocks
{
    public static readonly Vector3 Warm = Colour.Of(0xC2B49E), Grey = Colour.Of(0xB4B2AC), Moss = Colour.Of(0x9CAE62), White = Colour.Of(0xE8DFCC);

    /// <summary>
    /// A top above 0 makes plane 0 a nearly level lid, so cuts must then be at least 1. Random
    /// numbers are drawn only for the planes, so sides and rows change the detail but not the cuts.
    /// </summary>
    public static Part Hewn(int seed, Vector3 size, Vector3 colour, float moss = 0.7f, int sides = 12, int rows = 8, int cuts = 11,
        float top = 0, float box = 2)
    {
        var random = new Random(seed);
        var planes = new (Vector3 N, float O)[cuts];
        for (int i = 0; i < cuts; i++)
        {
            // Steps of 2.4 radians spread the planes around the stone without soon repeating a
            // direction.
            float a = i * 2.4f + random.Next(-0.4f, 0.4f), y = top > 0 ? random.Next(-0.03f, 0.4f) : random.Next(-0.25f, 0.95f);
            // Squaring y while keeping its sign holds most cuts near upright: 0.5 becomes 0.35,
            // 0.95 becomes 1.26. The offset is measured on a body of radius about 1, before size
            // is applied.
            planes[i] = (Vector3.Normalize(new(MathF.Cos(a), y * y * MathF.Sign(y) * 1.4f, MathF.Sin(a))), random.Next(0.55f, 0.84f));
        }
        if (top > 0) planes[0] = (Vector3.Normalize(new(0.06f, 1, -0.12f)), top);
        var mesh = Shapes.Sheet(sides, rows, (u, v) =>
        {
            // u = 1 wraps to 0, so both edges of the sheet meet exactly. b runs from about -79
            // degrees to 90: the top closes, the underside stays open.
            float a = u % 1 * MathF.Tau, b = (v * 0.94f - 0.44f) * MathF.PI;
            var p = new Vector3(MathF.Cos(a) * MathF.Cos(b), MathF.Sin(b), MathF.Sin(a) * MathF.Cos(b));
            // 2 is round, more is squarer
            p /= MathF.Pow(MathF.Pow(MathF.Abs(p.X), box) + MathF.Pow(MathF.Abs(p.Y), box) + MathF.Pow(MathF.Abs(p.Z), box), 1 / box);
            foreach (var (n, o) in planes)
            {
                // A point past the plane is moved back by its excess: at 1.0 against an offset of
                // 0.7 it moves 0.3. Points are pressed flat, not removed, and the order of planes
                // affects the shape.
                float d = Vector3.Dot(p, n) - o;
                if (d > 0) p -= n * d;
            }
            p *= 1 + 0.07f * (Noise.Smooth(p.X * 3 + 20 + seed, p.Y * 3 + p.Z * 2 + 20) - 0.5f);
            return p * size;
        }, colour, (u, v) => new(u * 3.2f * (size.X + size.Z), v * 2.6f * size.Y));
        mesh.SmoothNormals(38);
        // Scaling a body tilts its faces, so their normals are divided by size. The axes come
        // last, as a fallback for parts that no plane has cut.
        MapFlat(mesh, [.. planes.Select(p => Vector3.Normalize(p.N / size)), Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ]);
        var m = new Part("rock", Class.Obstacle);
        m.Add(Stuff.Rock, mesh, 0);
        foreach (ref var v in CollectionsMarshal.AsSpan(m[Stuff.Rock].Vertices))
        {
            float high = Math.Clamp(v.Position.Y / size.Y * 0.5f + 0.5f, 0, 1),
                green = moss * Step(0.55f, 0.9f, v.Normal.Y + (Noise.Smooth(v.Position.X * 0.3f + 30, v.Position.Z * 0.3f + 30) - 0.5f) * 0.5f);
            var c = colour * (0.88f + 0.17f * high);
            v.Colour = new(Vector3.Lerp(c, Moss, green), 1);
        }
        return m;
    }

    /// <summary>
    /// The picture lies flat on each face, whole from edge to edge: there is no pole, and nothing is smeared. It runs on over blunt edges.
    /// </summary>
    static void MapFlat(Mesh mesh, IEnumerable<Vector3> normals)
    {
        var faces = new List<Vector3>();
        // A direction within about 32 degrees of one already kept, or of its opposite, is dropped;
        // the earlier one wins.
        foreach (var n in normals) if (faces.TrueForAll(f => MathF.Abs(Vector3.Dot(f, n)) < 0.85f)) faces.Add(n);
        var corners = mesh.Vertices.ToArray();
        var from = mesh.Indices.ToArray();
        mesh.Vertices.Clear();
        mesh.Indices.Clear();
        // Triangles on one face share a corner; on another face the corner needs other
        // coordinates, hence a second copy.
        Dictionary<(int, Vector3), int> made = [];
        Vector3 At(int i) => corners[from[i]].Position;
        for (int i = 0; i < from.Length; i += 3)
        {
            var n = Vector3.Cross(At(i + 1) - At(i), At(i + 2) - At(i));
            var face = faces.MaxBy(f => MathF.Abs(Vector3.Dot(f, n)));
            // A face looking nearly straight up or down is crossed with Z, as its product with Y
            // would almost vanish.
            var side = Vector3.Normalize(Vector3.Cross(face, MathF.Abs(face.Y) > 0.9f ? Vector3.UnitZ : Vector3.UnitY));
            var rise = Vector3.Cross(side, face);
            foreach (int corner in from.AsSpan(i, 3))
            {
                if (!made.TryGetValue((corner, face), out int index))
                {
                    made[(corner, face)] = index = mesh.Vertices.Count;
                    var v = corners[corner];
                    v.Uv = new(Vector3.Dot(v.Position, side), Vector3.Dot(v.Position, rise));
                    mesh.Vertices.Add(v);
                }
                mesh.Indices.Add(index);
            }
        }
    }

    /// <summary>A stone that lies on the ground.</summary>
    public static Part Stone(int seed, Vector3? colour = null, float moss = 0.5f)
    {
        var m = new Part("rock", Class.Obstacle);
        // The body reaches nearly 7 below its middle; lifted by 3, up to about 4 of it stays
        // buried.
        m.Place(Hewn(seed, new Vector3(9, 7, 7.5f), colour ?? Warm, moss, 10, 6, 9), new Vector3(0, 3, 0));
        return m;
    }

    /// <summary>A block as high as a man: its faces differ in light, its foot is dark.</summary>
    public static Part Boulder(int seed, Vector3 colour)
    {
        var m = Hewn(seed, new Vector3(13, 10, 11), colour, 0.45f);
        foreach (ref var v in CollectionsMarshal.AsSpan(m[Stuff.Rock].Vertices))
        {
            // The normal drives the light, so it shifts between 0.82 and 1.18 from face to face.
            float face = 1 + 0.09f * (MathF.Sin(v.Normal.X * 4 + seed) + MathF.Sin(v.Normal.Z * 5)), foot = Step(-4, 7, v.Position.Y);
            v.Colour = new(new Vector3(v.Colour.X, v.Colour.Y, v.Colour.Z) * face * float.Lerp(0.55f, 1, foot), 1);
            v.Uv *= 1.7f;   // it is set twice as large as it is made: its grain would be smeared
        }
        return m;
    }

    /// <summary>A broad block with a flat green top: set in steps they make a cliff.</summary>
    public static Part Ledge(int seed, Vector3 colour, bool far = false)
    {
        // Far halves the grid but keeps seed and cuts, so both forms have the same planes. The lid
        // at 0.62 lies about 30 units up.
        var m = Hewn(seed, new Vector3(58, 48, 44), colour, 1, far ? 10 : 20, far ? 5 : 10, 8, 0.62f, 5);
        return m;
    }

    public static Part Pebble(int seed, Vector3 colour) => Hewn(seed, new Vector3(5, 3.4f, 4.4f), colour, 0.3f, 8, 5, 7);
}
