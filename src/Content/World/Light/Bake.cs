using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;
using Studio;

namespace World;

/// <summary>Whether something stands in the way from a point along a ray of a given length.</summary>
public delegate bool Blocker(Vector3 from, Vector3 ray, float length);

/// <summary>The same for eight rays from one point: a bit each.</summary>
public delegate uint Blockers(Vector3 from, in Eight rays, Vector256<float> lengths);

/// <summary>Light that a part keeps in its colours: how much of the sky each corner sees, and at night the lamps.</summary>
public static class Bake
{
    const int Block = 256, Buried = 19;   // Buried: more rays than this end at once only within something else

    const int Rays = 24;

    static readonly (Eight Ways, Vector256<float> Lengths)[] Sky = [.. Enumerable.Range(0, Rays).Select(i =>
    {
        // denser straight up; short and long ones mixed give a soft fall-off
        float u = (i + 0.5f) / Rays, angle = i * 2.39996f, r = MathF.Sqrt(u), l = (i * 0.618034f) % 1;
        return (Way: new Vector3(MathF.Cos(angle) * r, MathF.Sqrt(1 - u), MathF.Sin(angle) * r), Length: 0.08f + 0.92f * l * l);
    }).Chunk(8).Select(some => (Eight.Of([.. some.Select(s => s.Way)]), Vector256.Create([.. some.Select(s => s.Length)])))];

    static void ForEach(Mesh mesh, Action<int, Vertex[]> light)
    {
        var vertices = mesh.Vertices.ToArray();
        Parallel.For(0, (vertices.Length + Block - 1) / Block, b =>
        {
            for (int i = b * Block; i < Math.Min(vertices.Length, (b + 1) * Block); i++) light(i, vertices);
        });
        vertices.CopyTo(CollectionsMarshal.AsSpan(mesh.Vertices));
    }

    /// <summary>
    /// Share of open sky per vertex into colour alpha, and a little of it into the colour, so that folds stay soft in full sun too.
    /// </summary>
    public static void Shade(Part part, Blockers blocked, float reach = 60, float depth = 0.78f, float inColour = 0.30f)
    {
        foreach (var (stuff, mesh) in part.Meshes)
        {
            var look = Material.Of(stuff).Look;
            if (look.Bare > 0 || look is { Fade: true, Cut: false }) continue;
            var middles = Middles(mesh);
            float lift = stuff == Stuff.Foliage ? 1.5f : 0.5f;
            ForEach(mesh, (i, vertices) =>
            {
                ref var v = ref vertices[i];
                var n = v.Normal;
                var side = Vector3.Normalize(Vector3.Cross(n, MathF.Abs(n.Y) < 0.9f ? Vector3.UnitY : Vector3.UnitX));
                var rise = Vector3.Cross(side, n);
                float spin = Noise.Hash(i, 7) * 6.28f;
                (side, rise) = (side * MathF.Cos(spin) + rise * MathF.Sin(spin), rise * MathF.Cos(spin) - side * MathF.Sin(spin));
                int Hits(Vector3 from)
                {
                    uint hits = 0;
                    foreach (var (ways, lengths) in Sky)
                        hits = hits << 8 | blocked(from + n * lift, (Eight)side * ways.X + (Eight)n * ways.Y + (Eight)rise * ways.Z, lengths * reach);
                    return BitOperations.PopCount(hits);
                }
                int hits = Hits(v.Position + Inward(middles[i]));
                // a corner within a post or a plinth is never seen, but its black would spread over the whole face
                if (hits > Buried) hits = Math.Min(hits, Hits(v.Position + middles[i]));
                float open = 1 - depth * hits / Rays, dim = 1 - inColour * (1 - open);
                if (look.Fade)   // its alpha is cover, so the colour takes all
                {
                    dim *= 0.4f + 0.6f * open;
                    open = 1;
                }
                v.Colour = new(v.Colour.X * dim, v.Colour.Y * dim, v.Colour.Z * dim, open * v.Colour.W);
            });
        }
    }

    /// <summary>From a corner a short way into its face: corners themselves touch the neighbours and would all be black.</summary>
    static Vector3 Inward(Vector3 middle)
    {
        var d = middle * 0.25f;
        float l = d.Length();
        return l > 3.5f ? d * (3.5f / l) : d;
    }

    /// <summary>From each corner to the middle of its first face.</summary>
    static Vector3[] Middles(Mesh mesh)
    {
        var middles = new Vector3[mesh.Vertices.Count];
        for (int i = 0; i < mesh.Indices.Count; i += 3)
        {
            int a = mesh.Indices[i], b = mesh.Indices[i + 1], c = mesh.Indices[i + 2];
            var middle = (mesh.Vertices[a].Position + mesh.Vertices[b].Position + mesh.Vertices[c].Position) / 3;
            foreach (int v in new[] { a, b, c }) if (middles[v] == default) middles[v] = middle - mesh.Vertices[v].Position;
        }
        return middles;
    }

    /// <summary>A second set of meshes for the night: lamp light multiplied into the colours.</summary>
    public static SortedDictionary<Stuff, Mesh> Lamps(Part part, LampLight lamps)
    {
        var night = new SortedDictionary<Stuff, Mesh>();
        foreach (var (stuff, day) in part.Meshes)
        {
            var look = Material.Of(stuff).Look;
            if (stuff is Stuff.Paper or Stuff.Pane || look is { Fade: true, Cut: false } || look.Bare > 0)
            {
                night[stuff] = day;
                continue;
            }
            var mesh = night[stuff] = new Mesh();
            mesh.Vertices.AddRange(day.Vertices);
            mesh.Indices.AddRange(day.Indices);
            bool soft = stuff is Stuff.Foliage or Stuff.Leaves;
            ForEach(mesh, (i, vertices) =>
            {
                ref var v = ref vertices[i];
                if (stuff == Stuff.Window)   // the lamp in the room
                {
                    v.Colour *= new Vector4(2.6f, 1.9f, 1.1f, 1);
                    return;
                }
                if (stuff == Stuff.Lamp)   // lit from within: brightest below the middle
                {
                    float l = 1.7f + 0.7f * (1 - MathF.Abs(v.Normal.Y + 0.15f));
                    v.Colour = new(v.Colour.X * l * 1.25f, v.Colour.Y * l * 1.7f, v.Colour.Z * l * 0.8f, 1);
                    return;
                }
                v.Colour *= new Vector4(lamps.Gain(v.Position, v.Normal, look.Fade ? 0.8f : v.Colour.W, soft).Encoded(), 1);
            });
        }
        return night;
    }
}
