namespace Client;

/// <summary>
/// Small icons that are worked out point by point. A point lies between −1 and 1, x to the right and y upward; a shape answers how far it is from
/// the point, below 0 inside.
/// </summary>
static class DrawnIcon
{
    const int Size = 64;

    /// <summary>From the colour at every point.</summary>
    public static Sprite MakeSdfIcon(string name, Func<Vector2, Color> colorAt) =>
        Draw(name, p => colorAt(p) is { A: > 0.004f } color ? color : default);

    /// <summary>A bright shape with a shadow to the lower right, for whoever tints it.</summary>
    public static Sprite BuildVectorIcon(string name, Func<Vector2, float> distance) => Draw(name, p =>
    {
        float shape = Clamped((0.032f - distance(p)) / 0.045f);
        float shadow = Clamped((0.055f - distance(p + new Vector2(-0.03f, 0.04f))) / 0.09f) * 0.42f;
        if (shape <= 0.01f) return shadow > 0.01f ? new(12 / 255f, 14 / 255f, 18 / 255f, shadow) : default;
        float alpha = Clamped(shape + (1 - shape) * shadow), light = (Clamped(shape / alpha) * 226 + 24) / 255;
        return new(light, light, light, alpha);
    });

    static Sprite Draw(string name, Func<Vector2, Color> colorAt)
    {
        var texture = new Texture(name, Size, Size) { Wrap = TextureWrap.Clamp, HasMips = false };
        for (int y = 0; y < Size; y++) for (int x = 0; x < Size; x++)
            texture[x, y] = colorAt(new Vector2(x + 0.5f, y + 0.5f) / Size * 2 - Vector2.One);
        return new(texture);
    }

    public static float Clamped(float value) => Math.Clamp(value, 0, 1);

    /// <summary>The share of a soft edge that a point has reached.</summary>
    public static float Edge(float distance, float width, float softness) => Clamped((width - distance) / softness);

    public static Color BlendOver(Color under, Color over)
    {
        float rest = under.A * (1 - over.A), alpha = over.A + rest;
        if (alpha <= 0.0001f) return default;
        return new((over.R * over.A + under.R * rest) / alpha, (over.G * over.A + under.G * rest) / alpha, (over.B * over.A + under.B * rest) / alpha,
            alpha);
    }

    public static float SdBox(Vector2 p, Vector2 centre, Vector2 half, float corner)
    {
        var q = Vector2.Abs(p - centre) - half + new Vector2(corner);
        return MathF.Min(MathF.Max(q.X, q.Y), 0) + Vector2.Max(q, default).Length() - corner;
    }

    public static float SdSeg(Vector2 p, float ax, float ay, float bx, float by)
    {
        Vector2 a = new(ax, ay), along = new Vector2(bx, by) - a;
        return (p - a - along * Clamped(Vector2.Dot(p - a, along) / MathF.Max(along.LengthSquared(), 0.00001f))).Length();
    }

    public static float Disc(Vector2 p, float x, float y, float radius) => Vector2.Distance(p, new(x, y)) - radius;

    /// <summary>Four points, their sides bent inward: the smaller the bend, the more.</summary>
    public static float Star(Vector2 p, float bend) =>
        MathF.Pow(MathF.Pow(MathF.Abs(p.X) + 0.0001f, bend) + MathF.Pow(MathF.Abs(p.Y) + 0.0001f, bend), 1 / bend);

    public static (float X, float Y) Towards(float degrees) => (MathF.Cos(degrees * Angles.ToRadians), MathF.Sin(degrees * Angles.ToRadians));
}
