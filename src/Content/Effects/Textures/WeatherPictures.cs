/*
 * Brushes for weather and water whose soft or ragged outlines come from Noise. Round shapes read
 * the noise on a circle, so that it closes without a seam; Mist and Cloud use one noise to
 * displace the coordinates of another; Curtain and Foam pass their patterns through Noise.Tile to
 * make the edges meet. Painter.Still calls the brushes from several threads, and the noise depends
 * on nothing but its arguments, so the same picture comes out on each run.
 */
using static EffectArt.Painter;
using static System.MathF;

namespace EffectArt;

/// <summary>Rain, snow, sand, mist and clouds, and the falling water of the fountain.</summary>
static class WeatherPictures
{
    public static readonly Dictionary<string, EffectPictures.Maker> All = new()
    {
        ["rain1"] = Still(64, Raindrop), ["rain2"] = Still(256, Ripple), ["snow1"] = Still(128, Snow), ["snow2"] = Still(64, Grain),
        ["smog"] = Still(256, Mist), ["cloud1"] = Still(512, Cloud),
        ["dragon_pokpo1test"] = Still(256, Curtain), ["dragon_pokpo2"] = Still(256, Foam),
    };

    /// <summary>The same both ways: the game stretches it along its fall.</summary>
    static (float, float) Raindrop(float x, float y)
    {
        // Without Max the square would grow again beyond radius 1.
        float r = Length(x, y), left = Max(1 - r, 0);
        return (Bell(r, 0.4f) * Step(1, 0.6f, r) + 0.2f * left * left, 1);
    }

    /// <summary>Two broken rings on water, seen from above.</summary>
    static (float, float) Ripple(float x, float y)
    {
        // sway moves the two rings in opposite directions, so the space between them varies. torn
        // is read with its limits reversed for the inner ring, so one tends to be whole where the
        // other breaks.
        float r = Length(x, y), a = Atan2(y, x), sway = (Noise.Layers(Cos(a) * 1.5f + 9, Sin(a) * 1.5f + 9, 2, 2) - 0.5f) * 0.05f,
            torn = Noise.Layers(Cos(a) * 3 + 5, Sin(a) * 3 + 5, r * 2, 3);
        float outer = Bell(r - 0.84f - sway, 0.035f) * Step(0.25f, 0.6f, torn),
            inner = Bell(r - 0.55f + sway, 0.045f) * 0.6f * Step(0.7f, 0.35f, torn), between = r < 0.84f ? 0.14f * Pow(r / 0.84f, 3) : 0;
        return ((outer + inner + between + Bell(r, 0.1f) * 0.35f) * Step(1, 0.93f, r), 1);
    }

    /// <summary>A loose flake; large, it serves as spray.</summary>
    static (float, float) Snow(float x, float y)
    {
        // fluff lies within half of zero and shifts the radius by at most 0.175, which frays the
        // flake.
        float r = Length(x, y), fluff = Noise.Layers(x * 2.2f + 7, y * 2.2f + 7, 3, 3) - 0.5f;
        return ((0.7f * Step(0.95f, 0, r + fluff * 0.35f) + 0.4f * Bell(r, 0.28f)) * Step(1, 0.7f, r), 1);
    }

    static (float, float) Grain(float x, float y)
    {
        // Dividing by a radius that varies with the angle, from 0.62 to 0.92, puts the lumpy
        // outline at r = 1.
        float a = Atan2(y, x), r = Length(x, y) / (0.62f + 0.3f * Noise.Layers(Cos(a) * 1.3f + 4, Sin(a) * 1.3f + 4, 1, 2));
        return (Step(1, 0.55f, r), Math.Clamp(0.72f + 0.3f * y - 0.2f * x, 0, 1));
    }

    static (float, float) Mist(float x, float y)
    {
        // bend displaces the second noise, which gives swirls. The higher factor on y flattens
        // them into layers.
        float bend = Noise.Layers(x * 1.2f + 3, y * 1.2f + 3, 8, 2) - 0.5f,
            drift = Noise.Layers(x * 1.6f + bend * 2 + 6, y * 2.8f + bend + 6, 4, 5), r = Length(x, y);
        // The first Step gives the uneven edge, and the second makes sure the mist has faded
        // before the border.
        return (Step(1, 0.25f, r + (drift - 0.5f) * 0.5f) * Step(1, 0.8f, r) * (0.5f + 0.5f * Step(0.3f, 0.65f, drift)), 0.82f + 0.18f * drift);
    }

    /// <summary>Heaped up, flat below, frayed at the edge; lit from above.</summary>
    static (float, float) Cloud(float x, float y)
    {
        float best = 0, up = 0;
        // Both shifts reach at most 0.225. y is shifted with the x already moved, so swapping
        // these lines changes the cloud.
        x += (Noise.Layers(x * 1.8f + 5, y * 1.8f, 3, 5) - 0.5f) * 0.45f;
        y += (Noise.Layers(x * 1.8f + 25, y * 1.8f, 7, 5) - 0.5f) * 0.45f;
        for (int i = 0; i < 19; i++)
        {
            // Nineteen balls stand in a row from -0.68 to 0.68, larger and higher towards the
            // middle. Their noise depends only on i, so a ball is the same for all pixels; the
            // radius runs from 0.12 to about 0.5.
            float f = i / 18f * 2 - 1, high = 1 - f * f, r = (0.2f + 0.22f * Noise.At(i * 3.7f, 1)) * (0.6f + 0.6f * high), dx = x - f * 0.68f,
                dy = y + 0.3f - 0.62f * Noise.At(i * 2.9f, 4) * high, q = r * r - dx * dx - dy * dy;
            // Sqrt(q) is how far the ball bulges towards the viewer here, so the foremost one wins
            // and its slope sets the light.
            if (q > 0 && Sqrt(q) > best)
            {
                best = Sqrt(q);
                up = dy / r;
            }
        }
        float grain = Noise.Layers(x * 3 + 8, y * 3 + 8, 5, 5), frayed = best * 3.4f - 1.6f * (grain - 0.3f);
        return (Step(0, 1.1f, frayed)
            * Step(1, 0.75f, Length(x, y)), Math.Clamp(0.8f + 0.14f * up + 0.22f * (y + 0.1f) + (grain - 0.5f) * 0.2f, 0.5f, 1));
    }

    /// <summary>A sheet of water that falls in strands. Repeats both ways.</summary>
    static (float, float) Curtain(float x, float y)
    {
        // A high factor across and a low one down stretch the noise into strands. Tile calls a
        // pattern four times, so each sample costs 4 * 4 + 4 * 3 = 28 noise lookups.
        float u = (x + 1) / 2, v = (y + 1) / 2, strands = Noise.Tile(u, v, (p, q) => Noise.Layers(p * 11 + 3, q * 1.6f + 3, 2, 4)),
            drops = Noise.Tile(u, v, (p, q) => Noise.Layers(p * 24 + 9, q * 6 + 9, 5, 3));
        // The drops only tip the balance: strands at 0.6 give 0.48 and stay below the limit of 0.5
        // unless drops add more than 0.02.
        float white = Step(0.5f, 0.78f, strands * 0.8f + drops * 0.25f);
        return (0.3f + 0.35f * Step(0.25f, 0.6f, strands) + 0.4f * white, 0.66f + 0.34f * white);
    }

    /// <summary>Water torn into foam, with holes. Repeats both ways.</summary>
    static (float, float) Foam(float x, float y)
    {
        // Veins gives thin threads and Layers broad clots. Their weighted sum is cut at 0.52, so
        // the foam has holes where both are weak.
        float u = (x + 1) / 2, v = (y + 1) / 2, threads = Noise.Tile(u, v, (p, q) => Noise.Veins(p * 6 + 4, q * 2.4f + 4, 3, 3)),
            clots = Noise.Tile(u, v, (p, q) => Noise.Layers(p * 8 + 2, q * 4 + 2, 7, 4));
        float foam = threads * 0.7f + clots * 0.5f;
        return (Step(0.52f, 0.82f, foam), 0.8f + 0.2f * Step(0.6f, 0.9f, foam));
    }
}
