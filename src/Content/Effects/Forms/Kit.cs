namespace EffectArt;

/// <summary>Emitters in a few words. Everything else is said by the Touches or by "with { … }".</summary>
static class Kit
{
    const float AtOnce = 0.03f;   // emission window of a burst; zero would mean "over the whole life"

    /// <summary>One quad that faces the camera.</summary>
    public static Emitter Flare(string picture, float life, ColorKey[] colour, ScaleKey[] size, float y = 0, float delay = 0) => new()
    {
        Kind = "plate", Tex = picture, Billboard = true, EmitCount = 1, Life = life, Delay = delay, Pos = new(0, y, 0),
        ColorKeys = colour, ScaleKeys = size
    };

    /// <summary>One quad that lies on the ground.</summary>
    public static Emitter Floor(string picture, float life, ColorKey[] colour, ScaleKey[] size, float y = 0.35f, float delay = 0, float spin = 0) =>
        Flare(picture, life, colour, size, y, delay) with { Billboard = false, RotX = 90, RotVel = spin, RotAxis = new(0, 0, 1) };

    /// <summary>
    /// Many quads thrown into a cone around the vertical, or to all sides (300 and more). The game's cone leaves gaps by chance; its "random
    /// velocity" turns by the golden angle from copy to copy, so a burst is made of that and a little of the cone.
    /// </summary>
    public static Emitter Throw(string picture, int count, float slow, float fast, float cone, float life, ColorKey[] colour, ScaleKey[] size,
        float y = 0, float delay = 0)
    {
        float even = (slow + fast) * 0.48f, rest = (fast - slow) * 0.5f;
        bool burst = cone >= 300 && fast > 0;
        return Flare(picture, life, colour, size, y, delay) with
        {
            EmitCount = count,
            EmitLife = AtOnce,
            RandScaleMin = 0.5f,
            Rvel = burst ? new(even, even * 1.35f, even) : null,
            ConeVel = burst ? new(0, rest, 360) : new(slow, fast, cone),
        };
    }

    /// <summary>The same, stretched along the flight.</summary>
    public static Emitter Streaks(string picture, int count, float slow, float fast, float cone, float life, ColorKey[] colour, ScaleKey[] size,
        float y = 0, float delay = 0) => Throw(picture, count, slow, fast, cone, life, colour, size, y, delay) with
        {
            Billboard = false,
            Vbillboard = true
        };

    /// <summary>A mesh of the effect library; size in all three directions.</summary>
    public static Emitter Shape(string mesh, string picture, float life, ColorKey[] colour, ScaleKey[] size, float y = 0, float delay = 0,
        float spin = 0) => Flare(picture, life, colour, size, y, delay) with
        {
            Kind = "mesh",
            Mesh = EffectMeshes.PathOf(mesh),
            Billboard = false,
            RotVel = spin
        };

    /// <summary>A mesh that looks solid: paint below, light above it.</summary>
    public static IEnumerable<Emitter> Body(Palette p, string mesh, float life, ScaleKey[] size, float delay = 0, float shine = 0.5f)
    {
        yield return Shape(mesh, "white", life, Keys.Colours((0, p.Main, 0), (0.05f, p.Main, 1), (0.87f, p.Main, 0.95f), (1, p.Main, 0)), size, 0,
            delay)
            .Painted();
        yield return Shape(mesh, "white", life, Keys.Colours((0, p.Hot, 0), (0.05f, p.Hot, shine), (0.87f, p.Hot, shine), (1, p.Hot, 0)), size, 0,
            delay);
    }

    /// <summary>Where something great meets the ground: flash, ring, sparks, dust.</summary>
    public static IEnumerable<Emitter> Impact(Palette p, float size, float delay = 0, float x = 0, float z = 0)
    {
        yield return Floor("shock", 0.55f, Keys.Flash(p.Hot.To(p.Main, 0.4f), p.Main, 1), Keys.Grow(6 * size, 30 * size), 0, delay).At(x, 0.5f, z)
            .Hot();
        yield return Flare("ball", 0.25f, Keys.Flash(p.Hot, p.Main, 1), Keys.Grow(7 * size, 18 * size), 0, delay).At(x, 3 * size, z).Hot();
        yield return Streaks("spark", 12, 26 * size, 56 * size, 130, 0.55f, Keys.Flash(p.Hot, p.Main, 1), Keys.Sizes((0, 1.2f * size, 5 * size),
            (1, 0.5f, 1.5f)), 0, delay).At(x, 1, z).Hot().Fall(90);
        yield return Throw("smoke", 9, 12 * size, 26 * size, 165, 0.9f, Keys.Puff(0xC8B898, 0.5f), Keys.Grow(5 * size, 13 * size), 0, delay)
            .At(x, 1.5f, z)
            .Painted().Film().Drag();
    }

    /// <summary>A band of light: along a way, or behind whatever carries the effect.</summary>
    public static Emitter Ribbon(string picture, float life, ColorKey[] colour, float width, string? way = null) => new()
    {
        Kind = "linkpipe", Tex = picture, OrbitBan = way, EmitCount = 1, Life = life, ColorKeys = colour, ScaleKeys = Keys.Sizes((0, width, width))
    };
}
