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

    /// <summary>A band of light: along a way, or behind whatever carries the effect.</summary>
    public static Emitter Ribbon(string picture, float life, ColorKey[] colour, float width, string? way = null) => new()
    {
        Kind = "linkpipe", Tex = picture, OrbitBan = way, EmitCount = 1, Life = life, ColorKeys = colour, ScaleKeys = Keys.Sizes((0, width, width))
    };
}
