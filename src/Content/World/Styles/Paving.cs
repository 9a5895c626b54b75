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

    /// <summary>A band of two courses along the longer side. It has joints of its own: a tint alone would end within a slab.</summary>
    public static void Border(this Part m, Area a, Vector3 colour, float y)
    {
        const float courses = 2 * 40f / 7;
        float wide = a.X1 - a.X0, deep = a.Z1 - a.Z0;
        bool across = wide > deep;
        int cells = Math.Max(1, (int)(MathF.Max(wide, deep) / 20));
        m.Add(Stuff.Paving, Shapes.Sheet(across ? cells : 1, across ? 1 : cells, (u, v) => new(a.X0 + u * wide, y, a.Z0 + v * deep), colour,
            (u, v) => across ? new(u * wide, v * courses) : new(v * deep, u * courses)), 0);
    }

    /// <summary>A ring of slabs around a point.</summary>
    public static void Ring(this Part m, float x, float z, float near, float far, Vector3 colour, float y, int sides = 36) =>
        m.Add(Stuff.Paving, Shapes.Sheet(sides, 1, (u, v) =>
    {
        float a = u * MathF.Tau, r = float.Lerp(far, near, v);
        return new(x + MathF.Cos(a) * r, y, z + MathF.Sin(a) * r);
    }, colour, (u, v) => new(u * 44 * 12, v * (far - near) + 3)), 0);
}
