using System.Runtime.InteropServices;
using Studio;

namespace World;

/// <summary>Whether something stands in the way from a point along a ray of a given length.</summary>
public delegate bool Blocker(Vector3 from, Vector3 ray, float length);

public static class Bake
{
    const int Block = 256, Buried = 19;   // Buried: more rays than this end at once only within something else

    static readonly (Vector3 Way, float Length)[] Rays = [.. Enumerable.Range(0, 24).Select(i =>
    {
        // denser straight up; short and long ones mixed give a soft fall-off
        float u = (i + 0.5f) / 24, angle = i * 2.39996f, r = MathF.Sqrt(u), l = (i * 0.618034f) % 1;
        return (new Vector3(MathF.Cos(angle) * r, MathF.Sqrt(1 - u), MathF.Sin(angle) * r), 0.08f + 0.92f * l * l);
    })];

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
    public static void Shade(Part part, Blocker blocked, float reach = 60, float depth = 0.78f, float inColour = 0.30f)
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
                int Hits(Vector3 from) => Rays.Count(r =>
                    blocked(from + n * lift, side * r.Way.X + n * r.Way.Y + rise * r.Way.Z, r.Length * reach));
                int hits = Hits(v.Position + Inward(middles[i]));
                // a corner within a post or a plinth is never seen, but its black would spread over the whole face
                if (hits > Buried) hits = Math.Min(hits, Hits(v.Position + middles[i]));
                float open = 1 - depth * hits / Rays.Length, dim = 1 - inColour * (1 - open);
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
                if (stuff == Stuff.Lamp)   // lit from within: brightest below the middle
                {
                    float l = 2.9f + 1.2f * (1 - MathF.Abs(v.Normal.Y + 0.15f));
                    v.Colour = new(v.Colour.X * l * 1.25f, v.Colour.Y * l * 1.7f, v.Colour.Z * l * 0.8f, 1);
                    return;
                }
                v.Colour *= new Vector4(lamps.Gain(v.Position, v.Normal, look.Fade ? 0.8f : v.Colour.W, soft).Encoded(), 1);
            });
        }
        return night;
    }
}

/// <summary>Warm light of many lamps, stopped by walls.</summary>
public sealed class LampLight(IEnumerable<Vector3> lamps, Blocker blocked, Hour hour)
{
    readonly float _reach = hour.LampReach;
    readonly ILookup<(int, int), Vector3> _cells = lamps.ToLookup(l => Cell(l, hour.LampReach));
    static (int X, int Z) Cell(Vector3 p, float reach) => ((int)MathF.Floor(p.X / reach), (int)MathF.Floor(p.Z / reach));

    /// <summary>How many times brighter a place gets, in linear units.</summary>
    public Vector3 Gain(Vector3 at, Vector3 normal, float open, bool soft = false)
    {
        float light = On(at, normal, soft);
        return light < 0.005f ? Vector3.One : Vector3.One + hour.Lamp * (hour.LampStrength * light) / (hour.LampAmbient * MathF.Max(open, 0.15f));
    }

    /// <summary>What arrives at a place: 1 close to one lamp. Soft things (leaves) take light from all sides.</summary>
    public float On(Vector3 at, Vector3 normal, bool soft = false)
    {
        float light = 0;
        var (cx, cz) = Cell(at, _reach);
        for (int x = cx - 1; x <= cx + 1; x++) for (int z = cz - 1; z <= cz + 1; z++) foreach (var lamp in _cells[(x, z)])
        {
            var d = lamp - at;
            float l = d.Length();
            if (l > _reach || l < 0.01f) continue;
            float facing = Vector3.Dot(d / l, normal), fade = 1 - l / _reach;
            facing = soft ? 0.5f + 0.5f * facing : 0.12f + 0.88f * MathF.Max(facing, 0);
            float add = facing * fade * fade / (1 + l * l / 500);
            if (add > 0.01f && !blocked(at + normal * 0.4f, d / l, l - 2)) light += add;
        }
        return light;
    }
}

/// <summary>Rays against everything that is set out, each thing in its own space.</summary>
public sealed class Surroundings
{
    const float Cell = 64;
    readonly record struct Body(MeshTree Caster, Matrix4x4 Back, float Shrink);
    readonly Dictionary<(int, int), List<Body>> _cells = [];

    public Surroundings(IEnumerable<Prop> props)
    {
        foreach (var prop in props)
        {
            if (prop.Part.Caster is not { } caster || !Matrix4x4.Invert(prop.Pose, out var back)) continue;
            var body = new Body(caster, back, Vector3.TransformNormal(Vector3.UnitX, back).Length());
            var (low, high) = prop.Bounds;
            for (int z = At(low.Z - Cell / 2); z <= At(high.Z + Cell / 2); z++) for (int x = At(low.X - Cell / 2); x <= At(high.X + Cell / 2); x++)
            {
                if (!_cells.TryGetValue((x, z), out var list)) _cells[(x, z)] = list = [];
                list.Add(body);
            }
        }
    }

    static int At(float p) => (int)MathF.Floor(p / Cell);

    /// <summary>
    /// Each body is listed in every cell within half a cell of it, so a stretch of one cell's length needs only the list at its middle.
    /// </summary>
    public bool Blocked(Vector3 from, Vector3 ray, float length)
    {
        for (float done = 0; done < length; done += Cell)
        {
            float part = MathF.Min(Cell, length - done);
            var start = from + ray * done;
            var middle = start + ray * (part / 2);
            if (!_cells.TryGetValue((At(middle.X), At(middle.Z)), out var list)) continue;
            foreach (var (caster, back, shrink) in list)
                if (caster.Blocked(Vector3.Transform(start, back), Vector3.TransformNormal(ray, back) / shrink, part * shrink)) return true;
        }
        return false;
    }
}
