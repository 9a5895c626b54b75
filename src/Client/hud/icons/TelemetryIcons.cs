/*
 * Paints the small status signs by giving MakeSdfIcon a colour for each point. Each picture is
 * layered from back to front with BlendOver, and Edge turns a distance into the alpha of a soft
 * rim. Exp, Ping, Fps and Clock draw new sprites on every call, so a caller should keep the
 * arrays, whose index is the grade or the time of day.
 */
using static Client.DrawnIcon;

namespace Client;

/// <summary>The signs of the row along the lower edge, from poor to good; of the clock from morning to night.</summary>
static class TelemetryIcons
{
    static readonly float[] BarHeights = [0.36f, 0.68f, 1.04f, 1.44f];
    static readonly Color UnlitBar = new(0.34f, 0.4f, 0.46f, 0.58f);

    public static Sprite[] Exp() => [Star(0, new(1, 0.88f, 0.44f)), Star(1, new(1, 0.74f, 0.16f)), Star(2, new(0.46f, 0.96f, 1))];

    public static Sprite[] Ping() =>
        [Bars(1, new(1, 0.34f, 0.34f)), Bars(2, new(1, 0.64f, 0.24f)), Bars(3, new(1, 0.86f, 0.32f)), Bars(4, new(0.36f, 1, 0.56f))];

    public static Sprite[] Fps() => [Bolt(new(1, 0.36f, 0.36f)), Bolt(new(1, 0.8f, 0.28f)), Bolt(new(0.38f, 0.94f, 1))];

    public static Sprite[] Clock() =>
        [MakeSdfIcon("morning", Morning), MakeSdfIcon("noon", Noon), MakeSdfIcon("evening", Evening), MakeSdfIcon("night", Night)];

    static Sprite Star(int number, Color main) => MakeSdfIcon("exp", p =>
    {
        // The outline grows with the number: its limit is 0.78, 0.82 or 0.86. The white glow is
        // 0.75 in the middle and gone at 0.36. DrawnIcon has to be named, because the local Star
        // hides the imported one.
        float off = DrawnIcon.Star(p, 0.62f) - 0.78f - 0.04f * number, glow = Clamped(1 - p.Length() / 0.36f) * 0.75f;
        // The shade reaches out to 0.12 but the colour only to 0.02, which leaves a dark rim.
        var shade = new Color(0.06f, 0.05f, 0.03f, 0.88f * Edge(off, 0.12f, 0.07f));
        return BlendOver(shade, Color.Lerp(main, Color.White, glow).WithAlpha(Edge(off, 0.02f, 0.06f)));
    });

    static Sprite Bars(int lit, Color color) => MakeSdfIcon("ping", p =>
    {
        var drawn = new Color();
        for (int i = 0; i < BarHeights.Length; i++)
        {
            // Half the height is added to -0.76, so all bars stand on that line; the tallest ends
            // at -0.76 + 1.44 = 0.68. Their middles lie at -0.6, -0.2, 0.2 and 0.6.
            float half = BarHeights[i] / 2, off = SdBox(p, new(0.4f * i - 0.6f, half - 0.76f), new(0.13f, half), 0.055f);
            // Lit bars count from the left: with 2 lit, bars 0 and 1 take the colour and the
            // others stay grey.
            var bar = i < lit ? color : UnlitBar;
            drawn = BlendOver(drawn, new(0.03f, 0.04f, 0.05f, 0.82f * Edge(off, 0.065f, 0.05f)));
            drawn = BlendOver(drawn, bar.WithAlpha(bar.A * Edge(off, 0.01f, 0.045f)));
        }
        return drawn;
    });

    static Sprite Bolt(Color color) => MakeSdfIcon("fps", p =>
    {
        float r = p.Length();
        var disc = new Color(0.08f, 0.11f, 0.16f, 0.86f * Edge(r, 0.86f, 0.06f));
        // The product of two edges leaves only a ring: nothing within 0.72, full from 0.77 to
        // 0.81, nothing from 0.86.
        disc = BlendOver(disc, color.WithAlpha(Edge(r, 0.86f, 0.05f) * Clamped((r - 0.72f) / 0.05f) * 0.55f));
        float bolt = MathF.Min(SdSeg(p, -0.22f, -0.02f, 0.2f, -0.02f) - 0.09f,
            MathF.Min(SdSeg(p, 0.14f, 0.54f, -0.22f, -0.02f), SdSeg(p, 0.2f, -0.02f, -0.14f, -0.56f)) - 0.1f);
        return BlendOver(disc, color.WithAlpha(Edge(bolt, 0.02f, 0.05f)));
    });

    static Color Morning(Vector2 p)
    {
        var drawn = Sun(p, -0.16f, 0.44f, new(1, 0.8f, 0.28f), new(1, 0.58f, 0.24f), 0.08f);
        // Five rays at 20, 55, 90, 125 and 160 degrees, even on both sides of the vertical.
        return Rays(drawn, p, -0.16f, 5, 20, 35, 0.56f, 0.78f, 0.05f, new(1, 0.88f, 0.42f));
    }

    static Color Evening(Vector2 p) => Sun(p, -0.14f, 0.46f, new(1, 0.48f, 0.28f), new(0.84f, 0.32f, 0.54f), 0.09f);

    /// <summary>Half a sun on its horizon.</summary>
    static Color Sun(Vector2 p, float y, float radius, Color sun, Color land, float halfLand)
    {
        // The second factor cuts the disc off at the horizon: 0 at -0.36 and below, 1 from -0.3.
        // The land's upper edge lies at about the same height and covers the cut.
        var drawn = sun.WithAlpha(Edge(Disc(p, 0, y, radius), 0.02f, 0.06f) * Clamped((p.Y + 0.36f) / 0.06f));
        return BlendOver(drawn, land.WithAlpha(Edge(SdBox(p, new(0, -0.44f), new(0.78f, halfLand), halfLand / 2), 0.02f, 0.05f)));
    }

    static Color Rays(Color drawn, Vector2 p, float y, int count, float first, float step, float from, float to, float half,
        Color color)
    {
        for (int i = 0; i < count; i++)
        {
            var (cos, sin) = Towards(first + step * i);
            // Each ray is a thick line that starts and ends at set distances from the sun's middle
            // (0, y).
            float off = SdSeg(p, from * cos, from * sin + y, to * cos, to * sin + y) - half;
            drawn = BlendOver(drawn, color.WithAlpha(Edge(off, 0.02f, 0.05f)));
        }
        return drawn;
    }

    static Color Noon(Vector2 p)
    {
        float r = p.Length(), glow = Clamped(1 - r / 0.42f) * 0.65f;
        var disc = new Color(1, 0.8f + 0.18f * glow, 0.18f + 0.58f * glow, Edge(r, 0.44f, 0.06f));
        return Rays(disc, p, 0, 8, 0, 45, 0.58f, 0.82f, 0.052f, new(1, 0.88f, 0.34f));
    }

    static Color Night(Vector2 p)
    {
        // The negated second disc is taken out of the first, leaving a crescent open to the upper
        // right, where the star is put.
        float moon = MathF.Max(Disc(p, -0.1f, 0, 0.66f), -Disc(p, 0.26f, 0.2f, 0.56f));
        var drawn = BlendOver(new(0.04f, 0.06f, 0.12f, 0.85f * Edge(moon, 0.08f, 0.06f)), new(0.8f, 0.9f, 1, Edge(moon, 0.015f, 0.055f)));
        float star = DrawnIcon.Star(p - new Vector2(0.46f, 0.44f), 0.6f) - 0.24f;
        return BlendOver(drawn, new(1, 0.95f, 0.66f, Edge(star, 0.02f, 0.05f)));
    }
}
