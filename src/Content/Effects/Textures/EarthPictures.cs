/*
 * Paints stones, split ground, bark and lava point by point: a function takes x and y from -1 to
 * 1, y upwards, and returns coverage, then brightness. The table binds each to a name and size,
 * and EffectPictures runs the maker on the first request. Noise roughens the shapes; stone and
 * lava pass theirs through Noise.Tile and cover the whole square.
 */
using static EffectArt.Painter;
using static System.MathF;

namespace EffectArt;

/// <summary>Stones, broken ground, bark.</summary>
static class EarthPictures
{
    public static readonly Dictionary<string, EffectPictures.Maker> All = new()
    {
        ["rock_a"] = Still(128, (x, y) => Rock(x, y, 0)),
        ["rock_b"] = Still(128, (x, y) => Rock(x, y, 3)),
        ["crack"] = Still(256, Crack),
        ["rift"] = Still(512, Rift),
        ["bark"] = Still(256, Bark),
        ["stone"] = Toned(Still(128, Stone), 0xDCC6A6),
        ["sunlit_stone"] = Toned(Still(128, Stone), 0x96826A),
        ["lava"] = Still(256, Lava),
    };

    /// <summary>A few flat faces around a bright top.</summary>
    static (float, float) Rock(float x, float y, int kind)
    {
        float edge = 9, top = 9, light = 0.5f;
        for (int i = 0; i < 7; i++)
        {
            // The seven faces lie about Tau / 7 = 0.898 radians apart. Noise shifts angle and
            // reach, and kind moves the noise samples, so kinds 0 and 3 give different stones.
            float a = i * Tau / 7 + Noise.At(i * 2.3f + kind * 9, 3) * 0.9f, reach = 0.5f + 0.36f * Noise.At(i * 5.1f + kind * 7, 8);
            var (sin, cos) = SinCos(a);
            float inner = reach * 0.5f + 0.1f - ((x + 0.08f) * cos + (y - 0.14f) * sin);
            edge = Min(edge, reach - (x * cos + y * sin));
            if (inner < top)
            {
                top = inner;
                light = 0.56f + 0.22f * Sin(a + 0.6f);
            }
        }
        float grain = Noise.Layers(x * 4 + kind * 5, y * 4, 3, 3) - 0.5f, crown = Step(-0.015f, 0.015f, top), rim = Step(0.05f, 0, Abs(top)) * 0.12f;
        return (Step(0, 0.03f, edge), Math.Clamp(Mix(light, 0.84f, crown) + rim + grain * 0.5f, 0.25f, 1));
    }

    static (float, float) Crack(float x, float y)
    {
        // The sine of 3.5 times the angle is zero seven times in a turn, which gives seven rays.
        // Abs hides the change of sign where Atan2 jumps from PI to -PI.
        float r = Length(x, y), bend = Noise.Layers(x * 3 + 7, y * 3 + 7, 2, 3) - 0.5f, ray = Abs(Sin((Atan2(y, x) + bend * 1.6f) * 3.5f)),
            width = 0.05f * (1 - r) + 0.01f;
        float line = Step(width * 3.2f, width, ray * r), cells = Step(0.9f, 0.97f, Noise.Veins(x * 3 + 4, y * 3 + 4, 5, 1)) * Step(0.75f, 0.2f, r);
        return (Max(line, cells * 0.8f) * Step(0.98f, 0.45f, r + bend * 0.5f), 1);
    }

    /// <summary>Ground that gapes: a star of black clefts whose edges glow.</summary>
    static (float, float) Rift(float x, float y)
    {
        const int arms = 6;
        // Arms -3 and 3 are one cleft on either side of the Atan2 jump. Adding 6 and taking the
        // remainder makes both 3, so both halves get the same reach.
        float r = Length(x, y), bend = Noise.Layers(x * 2.3f + 7, y * 2.3f + 7, 2, 3) - 0.5f, fine = Noise.Layers(x * 9 + 3, y * 9 + 3, 5, 2) - 0.5f,
            at = (Atan2(y, x) + bend * 1.5f) / Tau * arms, arm = Round(at), reach = 0.72f + 0.26f * Noise.At((arm + arms) % arms * 3.3f + 9, 2);
        float width = 0.16f * Pow(Max(1 - r / reach, 0), 0.75f) + 0.05f * Step(0.3f, 0, r),
            d = width - Abs(at - arm) * Tau / arms * r + fine * 0.045f,
            inside = Step(0, 0.02f, d) * Step(reach, reach - 0.12f, r);
        // d is positive inside a cleft. Outside, the glow falls by a factor of e for each 0.045 of
        // distance; inside, brightness sinks to black by d = 0.075.
        return (Max(inside, 0.55f * Exp(Min(d, 0) * 22) * Step(reach, reach - 0.3f, r)), Step(0.075f, 0.005f, d));
    }

    /// <summary>Covers a whole stone.</summary>
    static (float, float) Stone(float x, float y)
    {
        float grain = Noise.Tile((x + 1) / 2, (y + 1) / 2, (p, q) => Noise.Layers(p * 5 + 3, q * 5 + 3, 2, 4));
        return (1, Math.Clamp(0.62f + 0.75f * (grain - 0.5f), 0.2f, 1));
    }

    /// <summary>Charred rock with glowing veins.</summary>
    static (float, float) Lava(float x, float y)
    {
        float veins = Noise.Tile((x + 1) / 2, (y + 1) / 2, (p, q) => Noise.Veins(p * 4 + 3, q * 4 + 3, 5, 2));
        return (1, 0.07f + 0.93f * Pow(Step(0.66f, 0.98f, veins), 1.5f));
    }

    /// <summary>A root from its foot (bottom) to its tip: round, furrowed, lit from the right-hand side, which lies on top.</summary>
    static (float, float) Bark(float x, float y)
    {
        float furrows = Noise.Layers(x * 4 + Sin(y * 9) * 0.4f + 9, y * 9 + 9, 2, 3), knots = Noise.Layers(x * 1.5f + 4, y * 16, 6, 2),
            round = Sqrt(Max(1 - x * x, 0));
        // Before noise, light is 0.62 on the axis, 0.5 at the right edge and -0.1 at the left,
        // which the clamp lifts to 0.08.
        float light = 0.2f + 0.42f * round + 0.3f * x + (furrows - 0.5f) * 0.9f + (knots - 0.5f) * 0.4f;
        return (Step(1, 0.86f, Abs(x)), Math.Clamp(light, 0.08f, 1));
    }
}
