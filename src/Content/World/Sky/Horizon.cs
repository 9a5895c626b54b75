using Studio;
using static World.Noise;

namespace World;

/// <summary>Land and haze beyond the map, painted as seen through its air.</summary>
public static class Horizon
{
    /// <summary>Mountains beyond the map: a ring of relief, lit once, sinking into haze at its foot.</summary>
    public static Mesh Ridges(int seed, float radius, float depth, float foot, float top, Vector3 rock, Vector3 haze, Vector3 sun, float clear,
        Func<float, float>? where = null)
    {
        const int columns = 380, rows = 13;
        float scale = (radius + depth) * 0.26f;
        var m = Shapes.Sheet(columns, rows, (u, v) =>
        {
            float a = -u % 1 * MathF.Tau, r = radius + depth * v, x = MathF.Cos(a) * r, z = MathF.Sin(a) * r,
                rise = Step(0, 0.62f, v) * Step(1.25f, 0.7f, v);
            return new(x, foot + (top - foot) * rise * 1.12f * (1 - MathF.Exp(-0.12f - 1.75f * Ridged(x / scale + 40, z / scale + 40, 6, seed)))
                * (where?.Invoke(a) ?? 1), z);
        }, rock, (_, v) => new(0.5f, v));
        m.SmoothNormals(180);
        return m.Distant(sun, haze, p => clear * Step(foot - (top - foot) * 0.05f, foot + (top - foot) * 0.75f, p.Y));
    }

    /// <summary>Everything below the horizon, for eyes so high that the ground ends: the colour of the sky's lower edge.</summary>
    public static Mesh Basin(Vector3 colour) => Shapes.Sheet(48, 3, (u, v) =>
    {
        float a = -u * MathF.Tau, up = -1.35f + v * 1.349f;
        return new Vector3(MathF.Cos(a) * MathF.Cos(up), MathF.Sin(up), MathF.Sin(a) * MathF.Cos(up)) * 7000;
    }, colour, (u, v) => new(u, v));

    /// <summary>
    /// A band of haze on the horizon, thick below the first angle and gone above the second: what rises behind it comes out softly. It reaches down
    /// as far as an eye high above the land sees the feet of ridges behind it, which would stay without their heads.
    /// </summary>
    public static Mesh Veil(Vector3 colour, float thick, float gone)
    {
        var m = Shapes.Sheet(48, 8, (u, v) =>
        {
            float a = -u * MathF.Tau, up = v == 0 ? -0.5f : float.Lerp(thick, gone, (8 * v - 1) / 7);
            return new Vector3(MathF.Cos(a) * MathF.Cos(up), MathF.Sin(up), MathF.Sin(a) * MathF.Cos(up)) * 6500;
        }, colour, (u, v) => new(u, v));
        for (int i = 0; i < m.Vertices.Count; i++)
            m.Vertices[i] = m.Vertices[i] with { Colour = new(colour, Step(gone, thick, MathF.Asin(m.Vertices[i].Position.Y / 6500))) };
        return m;
    }

    /// <summary>A flat ring of one or two tones: the haze between the ridges, or the sky as seen in still water.</summary>
    public static Mesh Floor(float from, float to, float y, Vector3 near, Vector3 far) => Shapes.Sheet(48, 6, (u, v) =>
    {
        float a = u * MathF.Tau, r = float.Lerp(to, from, v);
        return new(MathF.Cos(a) * r, y, MathF.Sin(a) * r);
    }, near, (u, v) => new(u, v), (_, v) => Vector3.Lerp(far, near, v));

    /// <summary>Light and haze painted into the colours, for things so far away that neither changes.</summary>
    public static Mesh Distant(this Mesh m, Vector3 sun, Vector3 haze, Func<Vector3, float> clear)
    {
        for (int i = 0; i < m.Vertices.Count; i++)
        {
            var v = m.Vertices[i];
            var c = new Vector3(v.Colour.X, v.Colour.Y, v.Colour.Z) * (0.60f + 0.85f * Math.Clamp(Vector3.Dot(v.Normal, sun), 0, 1));
            m.Vertices[i] = v with { Colour = new(Vector3.Lerp(haze, c, clear(v.Position)), 1) };
        }
        return m;
    }
}
