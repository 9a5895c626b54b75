/*
 * Appends triangles to the draw list of the current moment. Body makes a quad or a mesh, Strip a
 * band along points; both note where their corners begin, add them, and end with Finish, which
 * records that range as one surface. Corners must therefore be added without a gap between the
 * note and Finish.
 */
using Studio;

namespace EffectArt;

/// <summary>Turns particles into triangles.</summary>
static class Surfaces
{
    /// <summary>
    /// Two triangles; each value serves as picture coordinate and, less 0.5, as position around the
    /// centre.
    /// </summary>
    static readonly Vector2[] Quad = [new(0, 0), new(0, 1), new(1, 1), new(0, 0), new(1, 1), new(1, 0)];

    public static void Body(in Moment now, Particle p, Vector3 at, Quaternion turn, Vector3 size, Vector4 colour, float age, float u)
    {
        if (colour.W < 0.002f) return;
        var corners = now.List.Corners;
        int first = corners.Count;
        float light = p.Def.Additive ? 1 : 0;
        var (scale, offset) = Frame(p.Def, age, u);
        var tint = Tint(colour, p.Boost);
        if (p.Kind == ParticleKind.Mesh)
        {
            // A particle of kind Mesh needs a mesh that Find knows; a null would throw at the
            // loop.
            var mesh = EffectMeshes.Find(p.Def.Mesh)!;
            foreach (int i in mesh.Indices)
            {
                var v = mesh.Vertices[i];
                corners.Add(new(at + Vector3.Transform(v.Position * size, turn), v.Uv * scale + offset, tint * Tint(v.Colour, 1), light));
            }
        }
        else foreach (var uv in Quad)
            corners.Add(new(at + Vector3.Transform(new Vector3(uv.X - 0.5f, uv.Y - 0.5f, 0) * size, turn), uv * scale + offset, tint, light));
        Finish(now, p.Def, at, first);
    }

    /// <summary>A strip through the points that faces the camera. Width and colour are functions of the way along it (0 to 1).</summary>
    public static void Strip(in Moment now, Particle p, ReadOnlySpan<Vector3> points, Func<float, float> width, Func<float, Vector4> colour)
    {
        // A single point would make the last index zero and the division below NaN.
        if (points.Length < 2) return;
        var corners = now.List.Corners;
        int first = corners.Count, last = points.Length - 1;
        float light = p.Def.Additive ? 1 : 0;
        EffectCorner left = default, right = default;
        for (int i = 0; i <= last; i++)
        {
            float s = i / (float)last, half = width(s) / 2;
            var tint = Tint(colour(s), p.Boost);
            // The direction comes from both neighbours, or from one at the ends, and the cross
            // product with the line to the eye turns the band's face to the camera. It vanishes
            // where points coincide or the line runs straight at the eye; UnitX then avoids NaN.
            var side = Vector3.Cross(points[Math.Min(i + 1, last)] - points[Math.Max(i - 1, 0)], now.View.Eye - points[i]);
            side = side.LengthSquared() < 1e-9f ? Vector3.UnitX : Vector3.Normalize(side);
            EffectCorner a = new(points[i] - side * half, new(s, 0), tint, light), b = new(points[i] + side * half, new(s, 1), tint, light);
            // Joins this pair of corners to the previous pair with two triangles, so the first
            // point adds none.
            if (i > 0) corners.AddRange([left, right, b, left, b, a]);
            (left, right) = (a, b);
        }
        Finish(now, p.Def, points[points.Length / 2], first);
    }

    static void Finish(in Moment now, Emitter em, Vector3 at, int first)
    {
        // The glow picture must exist, as it stands in for an unknown one.
        var picture = EffectPictures.Find(em.Tex) ?? EffectPictures.Find("glow")!;
        bool repeats = em.UvSlide && em.UvCols <= 1 && em.UvRows <= 1;
        now.List.Surfaces.Add(new(em.Additive, Vector3.Distance(at, now.View.Eye), picture, repeats, first, now.List.Corners.Count - first));
    }

    static Vector4 Tint(Vector4 c, float boost) => new(Linear(c.X) * boost, Linear(c.Y) * boost, Linear(c.Z) * boost, c.W);
    /// <summary>
    /// Negative input is cut off because a fractional power of it is NaN.
    /// </summary>
    static float Linear(float c) => MathF.Pow(MathF.Max(c, 0), 2.2f);

    /// <summary>Which part of the picture is seen.</summary>
    static (Vector2 Scale, Vector2 Offset) Frame(Emitter em, float age, float u)
    {
        int cols = Math.Max(em.UvCols, 1), rows = Math.Max(em.UvRows, 1), n = cols * rows;
        if (n == 1) return (Vector2.One, em.UvSlide ? new(0, -1.4f * age) : Vector2.Zero);
        // A fast sheet of 3 by 3 plays once over the life u; other sheets loop by age, at 15
        // frames a second if no rate is set.
        bool once = cols == 3 && rows == 3 && em.UvFps >= 22;
        int frame = once ? Math.Clamp((int)(n * u), 0, n - 1) : (int)((em.UvFps > 0.05f ? em.UvFps : 15) * age) % n;
        // Frames run row by row from the highest v downwards: frame 5 of a 4 by 4 sheet has offset
        // (0.25, 0.5).
        return (new(1f / cols, 1f / rows), new(frame % cols / (float)cols, 1 - (frame / cols + 1f) / rows));
    }
}
