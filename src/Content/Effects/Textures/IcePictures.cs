/*
 * Paints ice and snow in two ways: the flake is drawn with pens on a canvas, while the others are
 * functions that give coverage and brightness for a point with x and y from -1 to 1. The table
 * binds each to a name and a size.
 */
using SkiaSharp;
using static EffectArt.Painter;
using static System.MathF;

namespace EffectArt;

static class IcePictures
{
    public static readonly Dictionary<string, EffectPictures.Maker> All = new() { ["shard"] = Still(128, Shard), ["frost"] = Still(256, Frost),
        ["gale"] = Still(256, Gale), ["flake"] = Lines(128, 0.16f, Flake) };

    /// <summary>Six arms with twigs, strong enough to be told from a spark when a few dozen pixels are left of it.</summary>
    static void Flake(SKCanvas canvas)
    {
        using SKPaint arm = Pen(0.12f), twig = Pen(0.09f);
        // Turning the canvas after each arm lets one upright arm serve for six; six times 60
        // degrees bring the canvas back to where it began.
        for (int i = 0; i < 6; i++, canvas.RotateDegrees(60))
        {
            canvas.DrawLine(0, 0, 0, 0.86f, arm);
            foreach (var (at, length) in new[] { (0.3f, 0.18f), (0.56f, 0.24f) })
                foreach (int side in new[] { -1, 1 }) canvas.DrawLine(0, at, side * 0.87f * length, at + 0.5f * length, twig);
        }
    }

    /// <summary>Point up.</summary>
    static (float, float) Shard(float x, float y)
    {
        // Half the width grows from 0.2 at the foot to 0.4 at s = 0.72, then shrinks to 0 at the
        // tip; the ridge leans from -0.1 to 0.02.
        float s = (y + 1) / 2, half = s < 0.72f ? Mix(0.2f, 0.4f, s / 0.72f) : 0.4f * (1 - s) / 0.28f, ridge = -0.1f + 0.12f * s, d = half - Abs(x);
        if (d < 0) return (0, 1);
        float facet = x < ridge - 0.16f ? 0.72f : x < ridge ? 1 : x < ridge + 0.2f ? 0.62f : 0.42f,
            edge = Step(0.06f, 0.01f, Min(d, Abs(x - ridge) * 1.5f));
        float crack = Step(0.9f, 0.98f, Noise.Veins(x * 2.5f + 3, y * 1.6f + 3, 2, 1)) * 0.4f;
        return (Step(0, 0.03f, d) * Step(0, 0.18f, s) * (0.8f + 0.2f * edge), Math.Clamp(Max(facet * (0.72f + 0.28f * s) + crack, edge), 0, 1));
    }

    /// <summary>Snow that a whirlwind drives round and up; it thins out at the foot and at the top.</summary>
    static (float, float) Gale(float x, float y)
    {
        float u = (x + 1) / 2, v = (y + 1) / 2, streaks = Noise.Tile(u, v, (p, q) => Noise.Layers(p * 4 + q * 2, q * 16 - p * 5, 3, 4)),
            flakes = Noise.Tile(u, v, (p, q) => Noise.Layers(p * 40, q * 60, 6, 1));
        return ((Pow(Step(0.42f, 0.8f, streaks), 1.4f) * 0.85f + Step(0.8f, 0.95f, flakes) * 0.6f) * Step(0, 0.25f, v) * Step(1, 0.6f, v), 1);
    }

    /// <summary>Feathered crystals that grow outwards on a flat face.</summary>
    static (float, float) Frost(float x, float y)
    {
        const float sector = Tau / 9;
        float r = Length(x, y), bend = (Noise.Layers(x * 2 + 5, y * 2 + 5, 3, 3) - 0.5f) * 0.5f, a = Atan2(y, x) + bend, arm = Round(a / sector);
        // Turns the point into a distance along the nearest of nine arms and a distance beside it.
        // reach depends on the arm's number, so the arms differ in length.
        float reach = 0.72f + 0.26f * Noise.At(arm * 3.3f + 50, 2), along = r * Cos(a - arm * sector),
            across = Abs(r * Sin(a - arm * sector)), lines = 0;
        if (along < reach)
        {
            // comb is whole on 45 degree lines that leave the arm 1/13 apart, and these become the
            // twigs. They shorten towards the tip: with reach 0.8 and along 0.3, length is 0.17.
            float comb = along * 13 - across * 13, twig = Abs(comb - Round(comb)), length = (reach - along) * 0.34f;
            lines = Max(Step(0.028f, 0.006f, across), Step(0.3f, 0.12f, twig) * Step(length, length * 0.7f, across) * 0.8f);
        }
        float film = Step(0.85f, 0.1f, r + bend) * (0.2f + 0.3f * Noise.Layers(x * 5 + 3, y * 5 + 3, 9, 3));
        return (Max(lines * Step(1, 0.6f, r), film) * Step(-0.05f, 0.03f, r), 1);
    }
}
