/*
 * Paints the ground textures, each from a function that turns (u, v) into a colour and a height.
 * All runs them through Paintbox.Paint on first use and keeps the bitmaps; their order in that
 * list is their index in the array. Of packs grey, warmth and height into one value for most
 * grounds, and Pebble scatters the cells from which tufts, stones and leaves are shaped. Noise is
 * asked for with whole periods so that the edges of a texture meet.
 */
using SkiaSharp;
using static World.Noise;

namespace World;

/// <summary>The five grounds: around 0.5 grey with a little colour of their own; alpha is how high the grain stands.</summary>
public static class Grounds
{
    public static readonly Lazy<SKBitmap[]> All =
        new(() => [.. new Func<float, float, Vector4>[] { Grass, Earth, Rock, Litter, Sand }.Select(paint => Paintbox.Paint(1024, paint))]);

    /// <summary>
    /// Warmth lifts red and lowers blue a little more, while green stays: c 0.5 with warm 0.1 gives
    /// 0.55, 0.5, 0.44. A negative value cools.
    /// </summary>
    static Vector4 Of(float c, float high, float warm = 0) => new(c * (1 + warm), c, c * (1 - warm * 1.2f), high);

    /// <summary>Tufts with a light and a dark side, of blades that lean outwards, over short strokes that cross: combed, they would be fur.</summary>
    static Vector4 Grass(float u, float v)
    {
        float broad = Layers(u * 6, v * 6, 3, 6, 302);
        // The strokes are slanted by mixing u and v, but each factor is a multiple of the period
        // 32, so the slant still closes at the edges.
        float a = 0.5f * Smooth(u * 128 + v * 64, v * 128 - u * 32, 32, 303) + 0.5f * Smooth(u * 128 - v * 96, v * 64 + u * 32, 32, 304);
        float tuft = Layers(u * 18, v * 18, 2, 18, 305);
        // The + 1 and % 1 bring the shifted point back into 0 to 1, which Pebble needs because it
        // cuts to int and wraps by one n only.
        var (d, tone, to) = Pebble((u + (broad - 0.5f) * 0.06f + 1) % 1, (v + (tuft - 0.5f) * 0.04f + 1) % 1, 19, 306);
        // The angle is multiplied by a whole number, 11, so the blades join where Atan2 jumps from
        // pi to -pi.
        float stands = Step(0.62f, 0.3f, d) * (0.45f + 0.55f * tone), blades = MathF.Sin(MathF.Atan2(to.Y, to.X) * 11 + tone * 40 + d * 5);
        float c = 0.46f + (broad - 0.5f) * 0.14f + (tuft - 0.5f) * 0.26f + (a - 0.5f) * 0.32f
            + stands * (0.10f + 0.32f * (to.Y - to.X) + 0.07f * blades * Step(0.05f, 0.3f, d));
        return Of(c, 0.25f + 0.6f * tuft, (c - 0.5f) * 0.22f);
    }

    /// <summary>
    /// Finds the nearest of n by n scattered points, looking at the cell and its eight neighbours.
    /// Distance and offset are divided by the size of that point, 0.5 to 1.2, so large ones reach
    /// further: 0.6 of a cell from one of size 1.2 counts as 0.5. It uses four seeds from the given
    /// one on, so callers must space theirs.
    /// </summary>
    static (float Distance, float Tone, Vector2 To) Pebble(float u, float v, int n, int seed)
    {
        float x = u * n, y = v * n, best = 9, tone = 0;
        Vector2 to = default;
        int i0 = (int)x, j0 = (int)y;
        for (int j = -1; j <= 1; j++) for (int i = -1; i <= 1; i++)
        {
            int a = (i0 + i + n) % n, b = (j0 + j + n) % n;
            var d = new Vector2(x - (i0 + i + 0.2f + 0.6f * Hash(a, b, seed)), y - (j0 + j + 0.2f + 0.6f * Hash(a, b, seed + 1)));
            float size = 0.5f + 0.7f * Hash(a, b, seed + 2), l = d.Length() / size;
            if (l < best)
            {
                best = l;
                tone = Hash(a, b, seed + 3);
                to = d / size;
            }
        }
        return (best, tone, to);
    }

    static Vector4 Earth(float u, float v)
    {
        float broad = Layers(u * 5, v * 5, 4, 5, 311), grit = Layers(u * 48, v * 48, 2, 48, 312);
        var (d, tone, to) = Pebble(u, v, 22, 313);
        float c = 0.49f + (broad - 0.5f) * 0.26f + (grit - 0.5f) * 0.10f, high = 0.3f + (broad - 0.5f) * 0.5f;
        // Only cells with a high tone become stones. Up to 0.44 is the stone, lit from one side by
        // its offset; from there to 0.56 the soil is darkened around it.
        if (tone > 0.78f && d < 0.44f)
        {
            float lit = 0.50f + 0.20f * (tone - 0.78f) - 0.22f * (to.X - to.Y);
            return Of(lit, 0.8f, -0.04f);
        }
        if (tone > 0.78f && d < 0.56f) c *= 0.82f;
        return Of(c, high, 0.02f);
    }

    /// <summary>Fallen leaves over dark soil.</summary>
    static Vector4 Litter(float u, float v)
    {
        float c = 0.38f + 0.16f * Layers(u * 12, v * 12, 3, 12, 331), high = 0.2f, warm = 0;
        for (int k = 0; k < 3; k++)
        {
            var (d, tone, to) = Pebble((u + k * 0.37f) % 1, (v + k * 0.21f) % 1, 28 + k * 5, 332 + k * 5);
            // Turns the offset by an angle taken from the tone, so each leaf points its own way.
            // The test below is an ellipse about 0.45 long and 0.21 wide to each side, and the
            // sign of t shades its halves. Later layers cover earlier ones.
            float a = tone * 6.28f, s = to.X * MathF.Cos(a) + to.Y * MathF.Sin(a), t = to.Y * MathF.Cos(a) - to.X * MathF.Sin(a);
            if (s * s * 1.6f + t * t * 7 < 0.32f)
            {
                c = 0.42f + 0.16f * tone + (t > 0 ? 0.04f : -0.03f);
                high = 0.5f + 0.2f * tone;
                warm = (tone - 0.4f) * 0.20f;
            }
        }
        return Of(c, high, warm);
    }

    /// <summary>Broken cliffs.</summary>
    static Vector4 Rock(float u, float v)
    {
        var c = Paintbox.Faces(u, v) * 0.92f;
        // The factor above scaled alpha too, so it is replaced here by a height that follows the
        // brightness.
        return c with { W = 0.3f + 0.6f * c.Y };
    }

    /// <summary>Shallow wind ripples that fade in and out, grains, a dimple here and there.</summary>
    static Vector4 Sand(float u, float v)
    {
        // The fine grain takes one value per pixel, as the sheet is painted 1024 wide.
        float warp = Layers(u * 4, v * 4, 3, 4, 341), patch = Step(0.45f, 0.65f, Layers(u * 3, v * 3, 3, 3, 162)),
            grain = Smooth(u * 256, v * 256, 256, 165), fine = Hash((int)(u * 1024), (int)(v * 1024), 163);
        // Sixteen whole waves fit into v, so the ripples close at the edge. The dimple subtracts
        // the same noise shifted a little along v, which leaves one bright and one dark rim.
        float ripple = MathF.Sin((v * 16 + (warp - 0.5f) * 4) * MathF.Tau),
            dimple = Step(0.70f, 0.78f, Smooth(u * 24, v * 24, 24, 166)) - Step(0.70f, 0.78f, Smooth(u * 24, v * 24 + 0.22f, 24, 166));
        return Of(0.5f + (warp - 0.5f) * 0.12f + 0.028f * ripple * patch + (grain - 0.5f) * 0.09f + (fine - 0.5f) * 0.08f + dimple * 0.06f,
            0.5f + 0.1f * ripple, 0.01f);
    }
}
