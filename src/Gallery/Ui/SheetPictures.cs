namespace Gallery;

/// <summary>Small pictures made from formulas: what a sheet of widgets needs before any finished art is there.</summary>
static class SheetPictures
{
    /// <summary>A bevelled panel, twice as fine as it is shown; its border is six units.</summary>
    public static readonly Sprite Panel = Make("panel", 48, 12, (x, y) =>
    {
        float edge = MathF.Min(MathF.Min(x, 47 - x), MathF.Min(y, 47 - y)), light = 0.75f + y / 47f * 0.5f;
        return edge switch
        {
            < 1 => new(0.04f, 0.04f, 0.05f, 1),
            < 4 => new(0.62f * light, 0.48f * light, 0.26f * light, 1),
            < 5 => new(0.05f, 0.05f, 0.07f, 1),
            _ => new(0.10f * light, 0.14f * light, 0.19f * light, 0.96f),
        };
    });

    public static readonly Sprite Button = Make("button", 32, 10, (x, y) =>
    {
        float edge = Rounded(x, y, 32, 7), light = 0.7f + y / 31f * 0.6f;
        var body = edge < 2.5f ? new Color(0.70f, 0.55f, 0.30f) : new Color(0.22f * light, 0.28f * light, 0.36f * light);
        return body.WithAlpha(Math.Clamp(edge + 0.5f, 0, 1));
    });

    public static readonly Sprite Disc = Make("disc", 128, 0, (x, y) =>
        Color.White.WithAlpha(Math.Clamp(63.5f - new Vector2(x - 63.5f, y - 63.5f).Length(), 0, 1)));

    public static readonly Sprite Weave = Make("weave", 32, 0, (x, y) =>
    {
        float thread = ((x / 8 + y / 8) % 2 == 0 ? x : y) % 8 / 8f;
        return new(0.16f + thread * 0.05f, 0.19f + thread * 0.05f, 0.24f + thread * 0.06f);
    });

    /// <summary>The upper side of a frame: light above, dark below, a rivet in each piece.</summary>
    public static readonly Sprite Side = Make("side", 32, 0, (x, y) =>
    {
        if (new Vector2(x - 15.5f, y - 15.5f).Length() < 5) return new(0.95f, 0.85f, 0.55f);
        float light = 0.4f + y / 31f * 0.5f;
        return new(light, light * 0.8f, light * 0.5f);
    });

    /// <summary>How far inside a box with round corners the pixel lies.</summary>
    static float Rounded(float x, float y, float size, float radius)
    {
        float half = (size - 1) / 2;
        var q = new Vector2(MathF.Abs(x - half), MathF.Abs(y - half)) - new Vector2(half - radius);
        return radius - Vector2.Max(q, Vector2.Zero).Length() - MathF.Min(MathF.Max(q.X, q.Y), 0);
    }

    static Sprite Make(string name, int size, float border, Func<int, int, Color> pixel)
    {
        var texture = new Texture(name, size, size);
        for (int y = 0; y < size; y++) for (int x = 0; x < size; x++) texture[x, y] = pixel(x, y);
        texture.Apply();
        return new(texture, new(0, 0, size, size), new(border), 200, name);
    }
}
