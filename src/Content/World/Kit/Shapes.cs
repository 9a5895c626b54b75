/*
 * Builds meshes from a few numbers and hands them to Part.Add, which drops triangles without area,
 * makes the normals and divides uv by the repeat of the stuff. Sheet bends a grid through a
 * function and carries Flat, Lathe, Lump and ArchedWall; Block and Sweep set their own vertices,
 * and Bar is a short Sweep. Lump and Sheet only return a mesh, which the caller still has to add.
 * The order of corners decides which side is the front, so rings, paths and grids must keep their
 * direction.
 */
using System.Runtime.InteropServices;
using Studio;

namespace World;

/// <summary>The few ways every part is made. Angles grow to the right as seen from outside; uv is in units of length.</summary>
public static class Shapes
{
    /// <summary>A sheet: u runs right and v up as seen from its front.</summary>
    public static Mesh Sheet(int columns, int rows, Func<float, float, Vector3> place, Vector3 colour, Func<float, float, Vector2>? uv = null,
        Func<float, float, Vector3>? paint = null)
    {
        var mesh = new Mesh();
        var across = new float[columns + 1];
        var along = new float[rows + 1];
        // Without a uv function lengths are measured along one row and one column, so place is
        // called more often and must give the same answer each time. They lie off the edges, as an
        // edge may close in a point and have no length.
        if (uv == null)
        {
            for (int i = 1; i <= columns; i++)
                across[i] = across[i - 1] + Vector3.Distance(place((i - 1f) / columns, 0.3f), place((float)i / columns, 0.3f));
            for (int j = 1; j <= rows; j++) along[j] = along[j - 1] + Vector3.Distance(place(0.4f, (j - 1f) / rows), place(0.4f, (float)j / rows));
        }
        for (int j = 0; j <= rows; j++) for (int i = 0; i <= columns; i++)
        {
            float u = (float)i / columns, v = (float)j / rows;
            mesh.Add(place(u, v), Vector3.UnitY, (paint?.Invoke(u, v) ?? colour).Open(), uv?.Invoke(u, v) ?? new(across[i], along[j]));
        }
        for (int j = 0; j < rows; j++) for (int i = 0; i < columns; i++)
        {
            // A row has columns + 1 vertices. With 3 columns, j = 1 and i = 2 give a = 6, above it
            // 10 and 11, beside it 7.
            int a = j * (columns + 1) + i;
            mesh.Quad(a, a + columns + 1, a + columns + 2, a + 1);
        }
        return mesh;
    }

    /// <summary>
    /// With whole, uv runs 0..1 and v is 0 at the upper edge; Add still divides it, so the picture
    /// fits just once only where the repeat is 1.
    /// </summary>
    public static void Flat(this Part m, Stuff stuff, Vector3 corner, Vector3 right, Vector3 up, Vector3 colour, int columns = 1, int rows = 1,
        bool whole = false, Vector3? top = null) => m.Add(stuff, Sheet(columns, rows, (u, v) => corner + right * u + up * v, colour,
        whole ? (u, v) => new(u, 1 - v) : null, top is { } t ? (_, v) => Vector3.Lerp(colour, t, v) : null));

    /// <summary>A turned body: rings of (radius, height).</summary>
    public static void Lathe(this Part m, Stuff stuff, Vector3 foot, Vector3 colour, int sides, float smooth, params Vector2[] rings)
    {
        // Half a side of turn: with 4 sides the corners stand at 45 degrees and the faces look
        // along the axes, at 0.71 of the radius.
        float turn = MathF.PI / sides;
        m.Add(stuff, Sheet(sides, rings.Length - 1, (u, v) =>
        {
            // v is a whole step here, as Wrap spares Sheet its measuring in between. Rounding
            // finds the ring even if the float falls a hair short, where a plain cast would take
            // the one below.
            var r = rings[(int)MathF.Round(v * (rings.Length - 1))];
            float a = u * MathF.Tau + turn;
            return foot + new Vector3(MathF.Cos(a) * r.X, r.Y, MathF.Sin(a) * r.X);
        }, colour, Wrap(rings)), smooth);
    }

    /// <summary>
    /// Across, uv follows the widest ring; upwards, the way along the slope. Rings (5, 0), (5, 10),
    /// (0, 10) give 0, 10, 15 upwards and 31.4 around.
    /// </summary>
    static Func<float, float, Vector2> Wrap(Vector2[] rings)
    {
        var along = new float[rings.Length];
        float widest = rings.Max(r => r.X);
        for (int i = 1; i < rings.Length; i++) along[i] = along[i - 1] + Vector2.Distance(rings[i - 1], rings[i]);
        return (u, v) => new(u * MathF.Tau * widest, along[(int)MathF.Round(v * (rings.Length - 1))]);
    }

    const float Overhead = 10;   // what hangs higher is seen from below, too

    /// <summary>A box with cut corners, built of rings (half width, height, half depth); closed on top, and below if it hangs overhead.</summary>
    public static void Block(this Part m, Stuff stuff, Vector3 foot, Vector3 colour, float cut, params Vector3[] rings)
    {
        int sides = cut > 0 ? 8 : 4;
        var mesh = new Mesh();
        Vector3[] Corners(Vector3 r)
        {
            // The cut stops at 0.9 of the smaller half, or the corners would cross: cut 3 at half
            // depth 2 becomes 1.8 and leaves a side of 0.4.
            float c = MathF.Min(cut, MathF.Min(r.X, r.Z) * 0.9f);
            Vector2[] ring = cut > 0 ? [
                new(r.X, c - r.Z), new(r.X, r.Z - c), new(r.X - c, r.Z), new(c - r.X, r.Z), new(-r.X, r.Z - c), new(-r.X, c - r.Z),
                new(c - r.X, -r.Z), new(r.X - c, -r.Z)
            ] : [new(r.X, -r.Z), new(r.X, r.Z), new(-r.X, r.Z), new(-r.X, -r.Z)];
            return [.. ring.Select(p => foot + new Vector3(p.X, r.Y, p.Y))];
        }
        var corners = rings.Select(Corners).ToArray();
        // All rings take the widths of the widest one, so a picture stays centred where the block
        // narrows.
        var widest = corners[Array.IndexOf(rings, rings.MaxBy(r => r.X + r.Z))];
        float run = 0;
        for (int i = 0; i < sides; i++)   // each side has its picture in its own middle, and as high as the way up over its ledges
        {
            int next = (i + 1) % sides;
            float wide = Vector3.Distance(widest[i], widest[next]), middle = run + wide / 2, rise = rings[0].Y;
            run += wide;
            for (int j = 0; j < rings.Length; j++)
            {
                Vector3 a = corners[j][i], b = corners[j][next];
                float half = Vector3.Distance(a, b) / 2;
                if (j > 0) rise += Vector3.Distance((a + b) / 2, (corners[j - 1][i] + corners[j - 1][next]) / 2);
                // Each side has two vertices of its own per ring, so at - 2 and at - 1 are the
                // same side's corners one ring below.
                int at = mesh.Add(a, Vector3.UnitY, colour.Open(), new(middle - half, rise));
                mesh.Add(b, Vector3.UnitY, colour.Open(), new(middle + half, rise));
                if (j > 0) mesh.Quad(at - 2, at, at + 1, at - 1);
            }
        }
        // A fan from the first corner, which works because the ring is convex. Swapping over and
        // under turns the face from up to down.
        void Close(Vector3[] ring, int over, int under)
        {
            int first = mesh.Vertices.Count;
            foreach (var p in ring) mesh.Add(p, Vector3.UnitY, colour.Open(), new(p.X, p.Z));
            for (int i = 1; i + 1 < sides; i++) mesh.Triangle(first, first + i + over, first + i + under);
        }
        Close(corners[^1], 1, 0);
        // Height counts within this part: a block built low and placed high later stays open
        // below.
        if (corners[0][0].Y > Overhead) Close(corners[0], 0, 1);
        m.Add(stuff, mesh, 30);
    }

    /// <summary>A tube along points, with a radius (across, upright) at each. It is open unless its ends are drawn to a point or cut.</summary>
    /// <param name="lies">So many of its pieces lie on something: they have no second side.</param>
    public static void Sweep(this Part m, Stuff stuff, Vector3 colour, int sides, Vector3[] path, Func<float, Vector2> radius, float smooth = 60,
        Vector3? across = null, Func<float, float, Vector3>? paint = null, float turn = 0, int lies = 0, bool cut = false)
    {
        int n = path.Length;
        // The radius is asked by the number of the point, 0..1, not by the length of the way. The
        // path needs two points or more.
        var rings = Enumerable.Range(0, n).Select(k => radius(k / (n - 1f))).ToArray();
        // The middle one of the sorted radii: 1, 2, 9 give 2, so one flare does not set the scale.
        float girth = rings.Select(r => MathF.Max(r.X, r.Y)).Order().ElementAt(n / 2);   // one for all: the grain stays upright where a tube widens
        var mesh = new Mesh();
        float run = 0;
        Vector3 a = across ?? Vector3.UnitX;
        for (int k = 0; k < n; k++)
        {
            // The direction runs from the point before to the one after, which halves each bend;
            // those two must not coincide, or there is no direction.
            var t = Vector3.Normalize(path[Math.Min(k + 1, n - 1)] - path[Math.Max(k - 1, 0)]);
            if (across is { } keep) a = keep;
            // Without a given across, the last ring's axis is carried on and only made square to
            // the new direction, so the tube does not twist. If nothing is left of it, the next
            // line picks another.
            a -= t * Vector3.Dot(a, t);
            a = a.LengthSquared() < 1e-5f ? Vector3.Normalize(Vector3.Cross(t, new(0.3f, 0.1f, 1))) : Vector3.Normalize(a);
            var b = Vector3.Cross(a, t);
            var r = rings[k];
            if (k > 0) run += Vector3.Distance(path[k - 1], path[k]);
            // The last vertex lies on the first, but with the full girth as u; sharing one would
            // run the whole picture backwards over the last side.
            for (int i = 0; i <= sides; i++)
            {
                float angle = i * MathF.Tau / sides + turn;
                var c = paint?.Invoke((float)i / sides, k / (n - 1f)) ?? colour;
                mesh.Add(path[k] + a * (MathF.Cos(angle) * r.X) + b * (MathF.Sin(angle) * r.Y), Vector3.UnitY, c.Open(),
                    new(i * MathF.Tau / sides * girth, run));
            }
        }
        for (int k = 0; k + 1 < n; k++) for (int i = 0; i < sides; i++)
        {
            // Counted from the start of the path: lies = 2 leaves side 1 out of the first two
            // pieces.
            if (i == 1 && k < lies) continue;
            int q = k * (sides + 1) + i;
            mesh.Quad(q, q + sides + 1, q + sides + 2, q + 1);
        }
        if (cut) foreach (int k in new[] { 0, n - 1 })
        {
            // The ends get vertices of their own, with a flat uv. last swaps two corners at the
            // far end, so both caps look outwards.
            int first = mesh.Vertices.Count, last = k > 0 ? 1 : 0;
            for (int i = 0; i < sides; i++)
            {
                var v = mesh.Vertices[k * (sides + 1) + i];
                var (up, aside) = MathF.SinCos(i * MathF.Tau / sides + turn);
                mesh.Add(v.Position, Vector3.UnitY, v.Colour, new Vector2(aside, up) * rings[k]);
            }
            for (int i = 1; i + 1 < sides; i++) mesh.Triangle(first, first + i + last, first + i + 1 - last);
        }
        m.Add(stuff, mesh, smooth);
    }

    /// <summary>A four-sided bar from one point to another.</summary>
    public static void Bar(this Part m, Stuff stuff, Vector3 colour, Vector3 from, Vector3 to, float width, float height)
    {
        // The corners stand at 45 degrees, so 0.7071 of the width as radius puts them half a width
        // out: 4 gives 2.83, and times cos 45 that is 2. Ends are closed by size: 1 by 2 stays
        // open, 1 by 3 is closed.
        var along = Vector3.Normalize(to - from);
        // Steeper than about 64 degrees, the cross product with the upright gets short and is 0
        // for a plumb bar, so x serves instead.
        var side = MathF.Abs(along.Y) > 0.9f ? Vector3.UnitX : Vector3.Normalize(Vector3.Cross(Vector3.UnitY, along));
        // nobody sees into thinner ones
        m.Sweep(stuff, colour, 4, [from, to], _ => new Vector2(width, height) * 0.7071f, 20, side, turn: MathF.PI / 4,
            cut: MathF.Min(width, height) >= 1 && width * height > 2.5f);
    }

    /// <summary>A lump: a ball pushed in and out by noise.</summary>
    public static Mesh Lump(Vector3 centre, Vector3 size, int sides, int rows, float rough, int seed, Vector3 colour, float flatFoot = -1) =>
        Sheet(sides, rows, (u, v) =>
    {
        // u % 1 brings the last column exactly onto the first, so the skin closes without a crack.
        float a = u % 1 * MathF.Tau, b = (v - 0.5f) * MathF.PI;
        var d = new Vector3(MathF.Cos(a) * MathF.Cos(b), MathF.Sin(b), MathF.Sin(a) * MathF.Cos(b));
        float N(float p, float q, int k) => Noise.Smooth(p * 1.8f + 40 + seed * 7.3f, q * 1.8f + 40, 0, seed + k);
        // Three noises read from the direction, not from u and v, leave no seam. Their sum 0..3
        // becomes -1..1: rough 0.2 gives 0.74 to 1.26.
        float bump = 1 + rough * 1.3f * ((N(d.X, d.Y, 0) + N(d.Y, d.Z, 1) + N(d.Z, d.X, 2)) / 1.5f - 1);
        d *= bump;
        // Cut after the bumps, so the foot is level, and before scaling: -0.3 with size.Y 10 lies
        // 3 below the centre.
        d.Y = MathF.Max(d.Y, flatFoot);
        return centre + d * size;
    }, colour, (u, v) => new(u * 5 * (size.X + size.Z) / 2, v * 3 * size.Y));

    /// <summary>A wall with an arched opening, both faces and the inside of the arch. Centred on x, from z -depth/2 to depth/2.</summary>
    public static void ArchedWall(this Part m, Stuff stuff, Vector3 foot, Vector3 colour, float width, float height, float depth, float opening,
        float spring, int steps = 8, float point = 1, Vector3? trim = null, float peak = 0, Stuff? inside = null, int rows = 1)
    {
        // The first and last fifth are the upright sides, the rest is the curve. opening is half
        // the width; at u = 0.5 the height is spring + (point + peak) * opening.
        Vector3 Arch(float u)   // from the left foot of the opening, over its top, to the right foot
        {
            if (u <= 0.2f) return new(-opening, spring * u / 0.2f, 0);
            if (u >= 0.8f) return new(opening, spring * (1 - u) / 0.2f, 0);
            float a = MathF.PI * (0.8f - u) / 0.6f;
            return new(MathF.Cos(a) * opening, spring + (MathF.Sin(a) * point + peak * (1 - MathF.Abs(MathF.Cos(a)))) * opening, 0);
        }
        float corner = MathF.Round(steps / 4f) / steps;   // on a step of the arch, else the wall would lack its upper corners
        // Partner of Arch at the same u: level with it beside the opening, then up the side,
        // across the top and down again. With 8 steps the corners are at t = 0.25 and 0.75.
        Vector3 Outer(float u)
        {
            var p = Arch(u);
            float w = width / 2;
            if (u <= 0.2f) return new(-w, p.Y, 0);
            if (u >= 0.8f) return new(w, p.Y, 0);
            float t = (u - 0.2f) / 0.6f;
            return t < corner ? new(-w, float.Lerp(spring, height, t / corner), 0)
                : t > 1 - corner ? new(w, float.Lerp(spring, height, (1 - t) / corner), 0)
                : new(float.Lerp(-w, w, (t - corner) / (1 - 2 * corner)), height, 0);
        }
        int n = steps + 4;
        // Gives each upright two columns and the curve the rest. With 8 steps n is 12: column 2
        // falls on 0.2, column 3 on 0.275, column 10 on 0.8.
        float At(float u) => u * n <= 2 ? u * n * 0.1f : u * n >= n - 2 ? 1 - (n - u * n) * 0.1f : 0.2f + (u * n - 2) / (n - 4) * 0.6f;
        foreach (int side in new[] { -1, 1 })
            m.Add(stuff, Sheet(n, rows, (u, v) =>
            {
                // One face runs through the arch backwards, so that both look outwards; uv comes
                // from the place itself and is not mirrored.
                float s = At(side < 0 ? u : 1 - u);
                return foot + Vector3.Lerp(Arch(s), Outer(s), v) + new Vector3(0, 0, side * depth / 2);
            }, colour, (u, v) =>
            {
                float s = At(side < 0 ? u : 1 - u);
                var p = Vector3.Lerp(Arch(s), Outer(s), v);
                return new(p.X, p.Y);
            }));
        // One row for each full 14 of depth, but at least one: 30 gives 2.
        m.Add(inside ?? stuff,
            Sheet(n, Math.Max(1, (int)(depth / 14)), (u, v) => foot + Arch(At(u)) + new Vector3(0, 0, (0.5f - v) * depth), colour), 50);
        if (trim is not { } t) return;
        // Widens the arch by 2.2 at its sides: opening 11 gives 1.2. Above the spring the height
        // grows by the same factor, below it only x does. The band stands 0.4 before the wall, so
        // the two don't fight for the same depth.
        float o = 1 + 2.2f / opening;
        foreach (int side in new[] { -1, 1 })
        {
            var ring = Sheet(n, 1, (u, v) =>
            {
                float s = At(side < 0 ? u : 1 - u);
                var p = Arch(s);
                float k = float.Lerp(1, o, v);
                return foot + new Vector3(p.X * k, p.Y > spring ? spring + (p.Y - spring) * k : p.Y, side * (depth / 2 + 0.4f));
            }, t);
            foreach (ref var v in CollectionsMarshal.AsSpan(ring.Vertices)) v.Uv += new Vector2(0, 1.8f);   // no joint runs along its edge
            // The trim is of stone, whatever the wall is made of.
            m.Add(Stuff.Stone, ring, 50);
        }
    }
}
