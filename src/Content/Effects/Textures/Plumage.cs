/*
 * Computes leaf, feather and wing shapes from a position along a middle line and a distance across
 * it. Leaf and Feather bend that line by shifting x first, then compare the distance with a width
 * that changes with height. Wings looks for the arm and for the first feather that covers the
 * point. Phoenix in Omens calls Wings too, so a change to it shows in both pictures.
 */
using static EffectArt.Painter;
using static System.MathF;

namespace EffectArt;

/// <summary>Leaves, petals, feathers and wings.</summary>
static class Plumage
{
    public static readonly Dictionary<string, EffectPictures.Maker> All = new()
    {
        ["petal"] = Still(128, (x, y) => Leaf(x, y, 0.62f, 0.35f, notched: true)),
        ["leaf"] = Still(128, (x, y) => Leaf(x, y, 0.42f, 0.5f, notched: false)),
        ["feather"] = Still(256, Feather),
        ["wings"] = Still(256, Wings),
    };

    static (float, float) Leaf(float x, float y, float wide, float bulge, bool notched)
    {
        float s = (y + 0.95f) / 1.9f;
        // Beyond the ends 1 - s or s is negative, and Pow would give NaN.
        if (s is <= 0 or >= 1) return (0, 1);
        // The shift must come before anything that reads x, so that the outline, vein and ribs all
        // follow the bend.
        x += 0.14f * Sin(s * 3) - 0.07f;
        // From s = 0.86 a wedge is taken out of the tip: at s = 0.96 it takes 0.3 from the width
        // on the middle line.
        float width = wide * Pow(s, bulge) * Pow(1 - s, notched ? 0.4f : 0.8f) * 1.7f,
            notch = notched && s > 0.86f ? (s - 0.86f) * 3 * Step(0.2f, 0, Abs(x)) : 0;
        float vein = Step(0.03f, 0.008f, Abs(x)) * 0.3f, ribs = 0.08f * Sin((s * 9 - Abs(x) * 7) * 3);
        return (Step(0, 0.05f, width - Abs(x) - notch), Math.Clamp(0.62f + 0.34f * s + (x < 0 ? 0.1f : -0.08f) - vein + ribs, 0.2f, 1));
    }

    static (float, float) Feather(float x, float y)
    {
        float s = (y + 0.96f) / 1.92f;
        if (s is <= 0 or >= 1) return (0, 1);
        x += 0.672f * (s - 0.5f) * (s - 0.5f) - 0.1f;
        // Below s = 0.16 there is just the bare quill; above it the vane opens over a quarter of
        // the length. The left side is narrower.
        float width = (s < 0.16f ? 0.018f : 0.3f * Pow(Min((s - 0.16f) / 0.25f, 1), 0.6f) * Pow(Max(1 - Pow(s, 5), 0), 0.6f)) * (x < 0 ? 0.75f : 1);
        // off is the distance to the nearest barb line, from 0 to 0.5; subtracting Abs(x) slants
        // the lines on both sides.
        float barb = s * 26 - Abs(x) * 20, off = Abs(barb - Round(barb)),
            gap = Step(0.25f, 0.05f, off) * Step(0.45f, 1, Abs(x) / Max(width, 0.01f)) * 0.7f, shaft = Step(0.03f, 0.012f, Abs(x));
        return (
            Max(Step(0, 0.04f, width - Abs(x)) * (1 - gap), s < 0.2f ? shaft : 0), Math.Clamp(0.66f + 0.3f * s + shaft * 0.3f - 0.12f * off, 0, 1));
    }

    /// <summary>A pair of raised wings: feathers hang from an arched arm, the outer ones point up.</summary>
    public static (float, float) Wings(float x, float y)
    {
        // Folding x at the middle makes one wing serve for both.
        x = Abs(x) * 1.14f;
        y = y * 1.14f + 0.1f;
        // 9 exceeds any distance in the picture, so the first arm point replaces it; at remembers
        // the nearest point, to thin the arm towards its tip.
        float arm = 9, at = 0, alpha = 0, shade = 1;
        for (int i = 0; i <= 20; i++)
        {
            float f = i / 20f, d = Length(x - ArmX(f), y - ArmY(f));
            if (d < arm)
            {
                arm = d;
                at = f;
            }
        }
        // The order from short to long matters: the first feather that leaves a visible alpha ends
        // the search, so short ones hide the long ones behind them.
        foreach (float length in new[] { 0.34f, 0.62f, 1 })   // small feathers lie on the long ones
        {
            for (int i = 0; i < 15 && alpha < 0.02f; i++)
            {
                float f = i / 14f, reach = (0.34f + 0.36f * Sin(f * 2.2f)) * length, dx = x - ArmX(f), dy = y - ArmY(f);
                // The feathers turn from about 100 degrees below level at the body to 58 above it
                // at the tip.
                var (sin, cos) = SinCos(Mix(-1.75f, 1.02f, Pow(f, 1.35f)));
                // The offset is turned into the feather's own axes: along is the share of its
                // length, across the distance from its curved middle line.
                float along = (dx * cos + dy * sin) / reach, across = dy * cos - dx * sin + 0.1f * along * along * reach;
                if (along is <= 0 or >= 1) continue;
                float width = 0.093f * Pow(along, 0.3f) * Pow(1 - along, 0.45f), d = 1 - Abs(across) / width;
                if (d <= 0) continue;
                float shaft = Step(0.16f, 0, Abs(across) / width) * 0.25f;
                alpha = Step(0, 0.25f, d) * (0.34f + 0.46f * along + 0.12f * Step(0, 0.8f, across / width + 0.5f) + shaft);
                shade = 0.8f + 0.2f * along;
                break;
            }
        }
        return (Max(alpha, Bell(arm, 0.035f * (1.2f - 0.6f * at))) * Step(0.01f, 0.05f, x), shade);

        static float ArmX(float f) => 0.07f + 0.42f * Pow(f, 0.85f);
        static float ArmY(float f) => -0.12f + 0.52f * Sin(f * 1.75f);
    }
}
