namespace World;

/// <summary>Laid ground.</summary>
public static class Paving
{
    /// <summary>Paving dense enough to take baked shade.</summary>
    public static void Pave(this Part m, Area a, Vector3 colour, float y = 0.3f, float cell = 12)
    {
        Vector2 At(float u, float v) => new(float.Lerp(a.X0, a.X1, u), float.Lerp(a.Z0, a.Z1, v));
        m.Add(Stuff.Paving, Shapes.Sheet(Math.Max(1, (int)((a.X1 - a.X0) / cell)), Math.Max(1, (int)((a.Z1 - a.Z0) / cell)), (u, v) =>
        {
            var p = At(u, v);
            return new(p.X, y, p.Y);
        }, colour, At, (u, v) =>
        {
            var p = At(u, v);
            return colour * (0.92f + 0.16f * Noise.Layers(p.X / 60 + 90, p.Y / 60 + 90, 2));
        }), 0);
    }

    /// <summary>A ring of slabs around a point.</summary>
    public static void Ring(this Part m, float x, float z, float near, float far, Vector3 colour, float y, int sides = 36) =>
        m.Add(Stuff.Paving, Shapes.Sheet(sides, 1, (u, v) =>
    {
        float a = u * MathF.Tau, r = float.Lerp(far, near, v);
        return new(x + MathF.Cos(a) * r, y, z + MathF.Sin(a) * r);
    }, colour, (u, v) => new(u * 44 * 12, v * (far - near) + 3)), 0);

    /// <summary>The worn border of paving, to the left of the line from one point to the other.</summary>
    public static void Verge(this Part m, Vector2 from, Vector2 to, Vector3 colour, float width = 22, float y = 0.42f)
    {
        var along = Vector2.Normalize(to - from);
        var left = new Vector2(-along.Y, along.X);
        float length = Vector2.Distance(from, to);
        m.Add(Stuff.Verge, Shapes.Sheet(Math.Max(1, (int)(length / 14)), 2, (u, v) =>
        {
            var p = from + along * (length * u) + left * (v * width - 1.5f);
            return new(p.X, y - 0.2f * v, p.Y);
        }, colour, (u, v) => new(u * length / 44, v)), 89);
    }
}
