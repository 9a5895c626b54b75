/*
 * Builds the rigid shapes of weapons and tools as faces added to a Cage, with all points bound to
 * the root joint. Strips is the common step: Blade, Turn and Bar work out lines of points and let
 * it lay faces between them, while Plate and Gem lay their own. Points are doubled wherever an
 * edge should look sharp, since Cage.Normals blends across shared points. The order of the lines
 * decides which way the faces look, so several methods reverse it when a shape is mirrored or runs
 * backwards; Outward corrects closed pieces afterwards.
 */
namespace Humans;

/// <summary>The pieces that weapons and tools are made of. Every strip has its own points, so that edges stay crisp.</summary>
public static partial class Forge
{
    /// <summary>
    /// One array shared by the points made here, so don't write into it.
    /// </summary>
    static readonly float[] Still = Rig.Only(Joint.Root);

    /// <summary>Strips between lines of points; outward from the given middle line.</summary>
    public static void Strips(Cage cage, Vector3[][] lines, bool closed, bool soft = false, float repeat = 1)
    {
        int n = lines.Length, m = lines[0].Length;
        // Soft adds each line once, so neighbouring strips share points and shade smoothly.
        // Otherwise the loop below adds both lines anew for every strip.
        int[][]? shared = soft ? lines.Select(l => l.Select(p => cage.Add(p, Still)).ToArray()).ToArray() : null;
        for (int k = 0; k < (closed ? n : n - 1); k++)
        {
            int next = (k + 1) % n;
            int[] a = shared?[k] ?? lines[k].Select(p => cage.Add(p, Still)).ToArray(),
                b = shared?[next] ?? lines[next].Select(p => cage.Add(p, Still)).ToArray();
            for (int i = 0; i + 1 < m; i++)
            {
                float u0 = (float)i / (m - 1) * repeat, u1 = (i + 1f) / (m - 1) * repeat, v0 = (float)k / (closed ? n : n - 1),
                    v1 = (k + 1f) / (closed ? n : n - 1);
                cage.Faces.Add(new([a[i], b[i], b[i + 1], a[i + 1]], [new(u0, v0), new(u0, v1), new(u1, v1), new(u1, v0)], 0));
            }
        }
    }

    /// <summary>A blade along -z. Width and bend are functions of the way from guard (0) to tip (1); one edge or two.</summary>
    /// <param name="stations">Where on this way it has corners, if not evenly.</param>
    public static Cage Blade(Vector2 handle, float from, float length, Func<float, float> width, Func<float, float>? bend = null, float thick = 0.09f,
        bool twoEdges = true, int steps = 11, float flip = 1, float[]? stations = null)
    {
        // The power puts the corners closer together towards the tip: with 11 steps the first gap
        // is about 0.16, the last about 0.08.
        stations ??= [.. Enumerable.Range(0, steps).Select(i => MathF.Pow(i / (steps - 1f), 0.8f))];
        var cage = new Cage();
        (float X, float Y)[] section = twoEdges ? [
            (-1, 0), (-0.62f, 0.9f), (0, 0.45f), (0.62f, 0.9f), (1, 0), (0.62f, -0.9f), (0, -0.45f), (-0.62f, -0.9f)
        ] : [
            (-1, 0), (-0.35f, 0.9f), (0.55f, 0.6f), (1, 0.85f), (1, -0.85f), (0.55f, -0.6f), (-0.35f, -0.9f)
        ];
        Vector3 At(float t, float x, float y)
        {
            // The section's x counts in half widths, y in thicknesses. Below a half width of 0.2
            // the blade also gets thinner, so a pointed tip closes, and along its length it loses
            // up to 45 per cent.
            float w = width(t);
            return new(handle.X + flip * ((bend?.Invoke(t) ?? 0) + x * w), handle.Y + y * thick * MathF.Min(1, w * 5) * (1 - 0.45f * t),
                -from - length * t);
        }
        var lines = section.Select(s => stations.Select(t => At(t, s.X, s.Y)).ToArray()).ToArray();
        // A negative flip mirrors x, which would turn the faces inwards; the reversed order of
        // lines makes up for it.
        Strips(cage, flip > 0 ? lines : lines.Reverse().ToArray(), true);
        // v runs from the edge to the back whichever way round.
        foreach (var f in cage.Faces) for (int k = 0; k < 4; k++)
        {
            var p = cage.Points[f.Corners[k]];
            // The way along the blade is read back from z. The lower limit on the width avoids a
            // division by zero at a pointed tip.
            float t = (-from - p.Z) / length, w = MathF.Max(width(t), 1e-3f);
            // Replaces the v from Strips, which depends on the order of lines, by the place across
            // the width: x = -1 gives 0, clamped to 0.01, the shoulder at -0.62 gives 0.19 and the
            // middle 0.5. PaintBlade puts its edge and inlay by these values.
            f.Uv[k] = new(t, Math.Clamp(0.5f + 0.5f * ((p.X - handle.X) * flip - (bend?.Invoke(t) ?? 0)) / w, 0.01f, 0.99f));
        }
        return cage;
    }

    /// <summary>A turned piece along z: rings of (z, radius), here or about another place.</summary>
    public static void Turn(Cage cage, Vector2 handle, (float Z, float R)[] profile, int around = 8, float flat = 1, float repeat = 1)
    {
        var lines = Enumerable.Range(0, around).Select(k =>
        {
            float a = k * MathF.Tau / around;
            return profile.Select(p => new Vector3(handle.X + MathF.Cos(a) * p.R, handle.Y + MathF.Sin(a) * p.R * flat, p.Z)).ToArray();
        }).ToArray();
        // A profile that runs towards lower z turns the faces round, so the lines are reversed to
        // match. The ends get no caps; a radius of 0 closes them.
        if (profile[0].Z > profile[^1].Z) lines = lines.Reverse().ToArray();
        Strips(cage, lines, true, true, repeat);
    }

    /// <summary>A bar along a line with a chamfered section; width lies across, thickness along the given normal.</summary>
    public static void Bar(Cage cage, IReadOnlyList<Vector3> line, Func<float, float> width, Func<float, float> thick, Vector3 normal, int steps = 9,
        bool closed = false, Vector3? centre = null, bool slim = false)
    {
        var p = Curve.Sample(line, steps);
        var rings = new List<Vector3[]>();
        for (int i = 0; i < steps; i++)
        {
            float t = i / (steps - 1f);
            // The direction comes from the points on both sides, or from one side at an open end.
            // For a closed bar the line must end where it starts; both end rings then use the same
            // direction and fit together.
            var along =
                Vector3.Normalize(closed && (i == 0 || i == steps - 1) ? p[1] - p[steps - 2] : p[Math.Min(i + 1, steps - 1)] - p[Math.Max(i - 1, 0)]);
            // With a centre the thickness points away from it at each step, as a hoop needs.
            var face = centre is { } c0 ? p[i] - c0 : normal;
            // Takes out the part along the line so that the section stands square to it. A normal
            // parallel to the line would leave nothing to normalise.
            var n = Vector3.Normalize(face - along * Vector3.Dot(face, along));
            var side = Vector3.Cross(along, n);
            float w = width(t) / 2, h = thick(t) / 2;
            // The corner order makes strips 1 and 5 the broad faces and the even ones bevels, as
            // PaintBar paints them; change both together.
            rings.Add((slim ? [(-1f, 0f), (0, 1), (1, 0), (0, -1)] : new[] { (-1f, 0.4f), (-0.6f, 1), (0.6f, 1), (1, 0.4f), (1, -0.4f), (0.6f, -1),
                (-0.6f, -1), (-1, -0.4f) }).Select(c => p[i] + side * (c.Item1 * w) + n * (c.Item2 * h)).ToArray());
        }
        // Turns rings of corners into lines along the bar. Closed here means the section, not the
        // bar.
        Strips(cage, Enumerable.Range(0, slim ? 4 : 8).Select(k => rings.Select(r => r[k]).ToArray()).ToArray(), true);
        if (!closed && !slim) foreach (int end in new[] { 0, steps - 1 })
        {
            // Caps have their own points, so the rim at the end stays crisp.
            int[] cap = rings[end].Select(q => cage.Add(q, Still)).ToArray();
            var away = end == 0 ? p[0] - p[1] : p[^1] - p[^2];
            // Corners 0, 2 and 5 span a triangle whose normal tells whether the cap looks out of
            // the end; if not, its order is reversed.
            cage.Add(0,
                Vector3.Dot(Vector3.Cross(rings[end][2] - rings[end][0], rings[end][5] - rings[end][0]), away) > 0 ? cap : cap.Reverse().ToArray());
        }
    }

    /// <summary>A flat plate with a rounded, raised outline in the plane across the given normal: axe heads, shields, wings.</summary>
    public static void Plate(Cage cage, Vector2[] outline, Func<Vector2, float, Vector3> place, float thick, float bevel = 0.72f)
    {
        var middle = outline.Aggregate(Vector2.Zero, (s, p) => s + p) / outline.Length;
        int n = outline.Length;
        foreach (int side in new[] { 1, -1 })
        {
            // Top and face lie at the same places but are separate points, so the bevel meets the
            // flat at a sharp line. The flat is a fan round the middle, so that point must see the
            // whole outline.
            int[] rim = outline.Select(p => cage.Add(place(p, 0), Still)).ToArray(),
                top = outline.Select(p => cage.Add(place(middle + (p - middle) * bevel, side * thick), Still)).ToArray(),
                face = outline.Select(p => cage.Add(place(middle + (p - middle) * bevel, side * thick), Still)).ToArray();
            int heart = cage.Add(place(middle, side * thick * 1.1f), Still);
            // Scaled so that the outline point furthest from the middle reaches 0 or 1; with a
            // bevel of 0.72 its inner twin lies at 0.14 or 0.86.
            Vector2 Uv(int i, float s) => new(0.5f + 0.5f * s * (outline[i].X - middle.X) / outline.Max(p => MathF.Abs(p.X - middle.X)),
                0.5f + 0.5f * s * (outline[i].Y - middle.Y) / outline.Max(p => MathF.Abs(p.Y - middle.Y)));
            for (int k = 0; k < n; k++)
            {
                int next = (k + 1) % n;
                int[] a = [rim[k], top[k], top[next], rim[next]], b = [face[k], heart, face[next]];
                Vector2[] ua = [Uv(k, 1), Uv(k, bevel), Uv(next, bevel), Uv(next, 1)], ub = [Uv(k, bevel), new(0.5f), Uv(next, bevel)];
                var up = (place(middle, thick) - place(middle, 0)) * side;
                // The outline may run either way and place may mirror it, so the direction is
                // tested on the fan triangle. The bevel quad runs the same way round and is turned
                // with it.
                if (Vector3.Dot(Vector3.Cross(cage.Points[b[1]] - cage.Points[b[0]], cage.Points[b[2]] - cage.Points[b[0]]), up) < 0)
                {
                    Array.Reverse(a);
                    Array.Reverse(ua);
                    Array.Reverse(b);
                    Array.Reverse(ub);
                }
                cage.Faces.Add(new(a, ua, 0));
                cage.Faces.Add(new(b, ub, 0));
            }
        }
    }

    /// <summary>A cut stone.</summary>
    public static void Gem(Cage cage, Vector3 at, float size, float tall = 1.3f, int around = 6)
    {
        // The last point repeats the first, so k + 1 needs no wrapping. The tips keep a radius of
        // 0.02, so their faces stay quads with four different corners.
        Vector3[] Ring(float z, float r) => Enumerable.Range(0, around + 1).Select(k =>
        {
            float a = k * MathF.Tau / around;
            return at + new Vector3(MathF.Cos(a) * r, MathF.Sin(a) * r, z) * size;
        }).ToArray();
        Vector3[][] rings = [Ring(-tall, 0.02f), Ring(-tall * 0.35f, 0.8f), Ring(tall * 0.2f, 1), Ring(tall, 0.02f)];
        for (int r = 0; r < 3; r++) for (int k = 0; k < around; k++)
        {
            // Each facet gets its own four points, which keeps the cuts hard.
            int[] c = new[] { rings[r][k], rings[r][k + 1], rings[r + 1][k + 1], rings[r + 1][k] }.Select(p => cage.Add(p, Still)).ToArray();
            cage.Add(0, c.Reverse().ToArray());
        }
    }

    /// <summary>Turns every face outwards as seen from its own piece's middle: for closed simple pieces whose order is not known.</summary>
    public static Cage Outward(this Cage cage, Func<Vector3, Vector3> inside)
    {
        for (int i = 0; i < cage.Faces.Count; i++)
        {
            var f = cage.Faces[i];
            var c = f.Corners;
            var normal = Vector3.Zero;
            for (int k = 1; k + 1 < c.Length; k++)
                normal += Vector3.Cross(cage.Points[c[k]] - cage.Points[c[0]], cage.Points[c[k + 1]] - cage.Points[c[0]]);
            var middle = c.Aggregate(Vector3.Zero, (s, p) => s + cage.Points[p]) / c.Length;
            // The function gives a point inside the piece for a face's middle; if the normal leans
            // towards it, the face is turned. That holds only where the face can be seen from that
            // point.
            if (Vector3.Dot(normal, middle - inside(middle)) < 0) cage.Faces[i] = Cage.Turned(f);
        }
        return cage;
    }
}
