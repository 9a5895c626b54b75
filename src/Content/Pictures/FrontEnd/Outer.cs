/*
 * Paints panels, plates and bars onto an Art, in the units of the Cell k. Apart from Turning and
 * EdgeBar, which build their own ground, the public panels call Window first and then cut grooves
 * and rules into it; in the other order the lacquer would cover them. Colours and metals come from
 * the Dress, which Of picks by name. The private helpers Weave, Emblem and Rule serve those
 * panels, and nothing is remembered between calls.
 */
using static Artwork.Craft;
using static Artwork.Noise;
using static Artwork.Shapes;

namespace Artwork;

/// <summary>Panels of the screens before the world, each in the dress of its country.</summary>
static class Outer
{
    /// <summary>
    /// Only the end of the name counts, and case matters: a name that ends in "europe" or "02"
    /// gives West, while "europe_1", an empty name and all others give East.
    /// </summary>
    public static Dress Of(string name) => name.EndsWith("europe") || name.EndsWith("02") ? Dress.West : Dress.East;

    /// <summary>The shared body: lacquer with a woven ground, a double metal edge, cast corners and a crest.</summary>
    public static void Window(Art a, Cell k, Dress d, bool crest = true, float top = 10)
    {
        float w = k.W, h = k.H;
        // The upper edge hangs on top: it lies at top - 6 and the sides begin at top + 3, so 10
        // puts the edge at 4 and 7 puts it at 1. The lower edge stays at h - 4.
        using var body =
            Svg($"M12 {top - 6} L{w - 12} {top - 6} C{w - 11} {top} {w - 9} {top + 2} {w - 4} {top + 3} L{w - 4} {h - 13} C{w - 9} {h - 12} {w - 11} "
            + $"{h - 9} {w - 12} {h - 4} L12 {h - 4} C11 {h - 9} 9 {h - 12} 4 {h - 13} L4 {top + 3} C9 {top + 2} 11 {top} 12 {top - 6} Z");
        a.Stroke(body, 0x000000, 3, 0.5f, 1.6f);
        a.Lacquer(body, d, 0);
        // The weave runs past the body on every side, so the clip cuts it to the outline, and the
        // glow with it. Without the Restore the crest, which rises above the body, would be cut
        // off too.
        a.Canvas.Save();
        a.Canvas.ClipPath(body, antialias: true);
        Weave(a, w, h, d);
        a.Glow(w / 2, top, w * 0.55f, Mat.Hex(Rgb(d.Top) * 1.9f), 0.38f);
        a.Canvas.Restore();
        a.Inset(body, 9, 0.8f).Trim(body, 2, d.Edge, 0.5f);
        using (var inner = Box(10.5f, top + 6, w - 21, h - top - 19, 3))
        {
            a.Stroke(inner, 0x000000, 1.3f, 0.6f);
            a.Stroke(inner, d.Ornament.Body, 0.55f, 0.85f);
        }
        Corners(w, h, (x, y, sx, sy) =>
        {
            // A y of 0 marks an upper corner. There the casting follows the upper edge, 3 down for
            // a top of 10 and 0 for 7, while the lower ones keep 3. The signs sx and sy flip one
            // drawing so that it faces inwards.
            float dy = y == 0 ? top - 7 : 3;
            a.Solid(Scaled(
                "M1 14 C1 5 5 1 14 1 C12 3 12 5 14 7 C18 3 26 3 29 8 C25 7 22 9 21 12 C17 9 13 11 12 12 C11 13 9 17 12 21 C9 22 7 25 8 29 C3 26 "
                + "3 18 7 14 C5 12 3 12 1 14 Z", x + sx * 3, y + sy * dy, sx * 0.82f, sy * 0.82f), d.Ornament, Edge.Round, 1.8f, 0.5f);
            a.Bead(x + sx * 10.6f, y + sy * (dy + 7.6f), 1.9f, d.Jewel, d.Ornament);
        });
        // The crest needs room above the body: its scrolls lie at top - 9.5, which is 0.5 for 10
        // but -2.5, outside the picture, for 7. Callers that pass 7 therefore also pass false.
        if (!crest) return;
        // The sign s mirrors the scroll about the middle. Its length is 0.26 of the width, held at
        // 70 once the panel is wider than about 269.
        foreach (int s in new[] { 1, -1 }) a.Scrollwork(w / 2 + s * 6, top - 9.5f, s * MathF.Min(70, w * 0.26f), 13, d.Ornament, 0.6f);
        a.Point(w / 2, top - 3.5f, 0, 19, d.Jewel, d.Ornament);
    }

    /// <summary>Clouds for the east, lozenges for the west, hardly seen.</summary>
    static void Weave(Art a, float w, float h, Dress d)
    {
        uint line = Mat.Hex(Vector3.Lerp(Rgb(d.Top) * 2, Vector3.One, 0.12f));
        // A lozenge is as wide as the step of 16, so neighbours meet at their points, and the
        // start at -8 lets the pattern run off the edge. Odd rows of clouds are shifted by 17,
        // half their step of 34, so i begins at -1 to keep their left end filled.
        if (d == Dress.West) for (float x = -8; x < w + 16; x += 16) for (float y = -8; y < h + 16; y += 16)
        {
            a.Stroke(Poly(new(x, y + 8), new(x + 8, y), new(x + 16, y + 8), new(x + 8, y + 16)), line, 0.5f, 0.13f);
            a.Fill(Star(x + 8, y + 8, 4, 2.2f, 0.8f), line, 0.15f);
        }
        else for (int j = 0; j * 13 < h + 13; j++) for (int i = -1; i * 34 < w + 34; i++)
            a.Stroke(Scaled("M0 20 C4 10 14 10 16 17 C20 6 36 8 36 18 C44 16 48 22 46 26 L0 26 M8 20 C10 16 14 18 13 21 M26 18 C27 13 33 14 31 19",
                i * 34 + (j % 2) * 17, j * 13 - 6, 0.55f, 0.42f), line, 0.5f, 0.13f);
    }

    /// <summary>Fields for name, key and server; the labels stand left of them.</summary>
    public static void Login(Art a, Cell k, Dress d)
    {
        Window(a, k, d);
        // These places are fixed and do not follow k: the cell has to be wider than 246.4 (106.4 +
        // 140) for the fields to fit.
        foreach (var (x, y, w) in new[] { (106.4f, 31.6f, 140f), (106.4f, 59.6f, 140f), (106.4f, 87, 92f) })
            a.Groove(Box(x, y, w, 20, 2.4f), d, 0.8f);
    }

    /// <summary>Name, gauges and three pairs of figures of the chosen character.</summary>
    public static void Info(Art a, Cell k, Dress d)
    {
        Window(a, k, d);
        a.Groove(Box(46, 50, 136, 8, 1.6f), d, 0.7f).Groove(Box(46, 62, 136, 8, 1.6f), d, 0.7f);
        // Rule takes a length, not an end: k.W - 48 from a start of 24 leaves 24 free on the right
        // as well.
        Rule(a, d, 24, 46, k.W - 48);
        Rule(a, d, 24, 75, k.W - 48);
        Rule(a, d, 24, 98, k.W - 48);
    }

    /// <summary>Rows of the selectors: the thumb slides between two arrows at (88, y).</summary>
    public static void Customize(Art a, Cell k, Dress d)
    {
        Window(a, k, d);
        a.Groove(Box(92, 32, 135, 20, 2), d, 0.8f);
        Rule(a, d, 26, 88, k.W - 52);
        Rule(a, d, 26, 126.5f, k.W - 52);
        // Rows are 31 apart and each groove starts 8 below its row, so 131 gives a groove from 139
        // to 147. The rounding of 4 is half the height and makes the ends round.
        foreach (float y in new[] { 131f, 162, 193, 224, 255 }) a.Groove(Box(110, y + 8, 96, 8, 4), d, 0.7f);
    }

    public static void Servers(Art a, Cell k, Dress d)
    {
        Window(a, k, d);
        a.Groove(Box(14, 32, 212, 292, 3), d, 0.8f, 0x05070c, 0.6f);
    }

    public static void Languages(Art a, Cell k, Dress d)
    {
        Window(a, k, d, false, 7);
        Rule(a, d, 20, 33, k.W - 40);
    }

    public static void Turning(Art a, Cell k, Dress d)
    {
        a.Lacquer(Svg($"M12 3 L{k.W - 12} 3 C{k.W - 11} 8 {k.W - 8} 11 {k.W - 3} 12 L{k.W - 3} {k.H - 12} C{k.W - 8} {k.H - 11} {k.W - 11} {k.H - 8} "
            + $"{k.W - 12} {k.H - 3} L12 {k.H - 3} C11 {k.H - 8} 8 {k.H - 11} 3 {k.H - 12} L3 12 C8 11 11 8 12 3 Z"), d, 1.8f);
        // Each pair is a slot, and only its middle matters: 11 + 44 / 2 - 18 = 15 starts the first
        // box. A rounding of 18 on a side of 36 makes it a circle.
        foreach (var (x, w) in new[] { (11f, 44f), (56f, 40f), (97f, 44f) }) a.Groove(Box(x + w / 2 - 18, 10, 36, 36, 18), d, 0.9f);
    }

    public static void Waiting(Art a, Cell k, Dress d)
    {
        Window(a, k, d, false, 7);
        a.Groove(Box(24, 63, 280, 8, 2), d, 0.8f);
    }

    /// <summary>A question that stops everything: darker, with a red stone.</summary>
    public static void Warning(Art a, Cell k, Dress d) => Window(a, k, d with { Top = Tone(d.Top, 0.8f), Jewel = 0xe02c20 }, true, 10);

    /// <summary>Choice of a country: banner art left behind the words, a bright tab for its name.</summary>
    public static void Country(Art a, Cell k, Dress d, float tab)
    {
        Window(a, k, d, false, 7);
        using var plate = Svg($"M{tab + 3} 7.4 L{tab + 89} 7.4 L{tab + 95} 16.5 L{tab + 89} 25.6 L{tab + 3} 25.6 L{tab - 3} 16.5 Z");
        a.Solid(plate, new(0x8a5a1c, 0xe8c068, 0xfff6d0) { Metal = 0.2f, Gloss = 0.4f }, Edge.Flat, 2, 0.6f);
        // The roundel takes the side that the plate leaves free. A tab past the middle sends it to
        // 52 from the left; otherwise, the exact middle included, it stands 52 from the right.
        float x = tab > k.W / 2 ? 52 : k.W - 52;
        a.Solid(Ring(x, 24, 19, 16.4f), d.Ornament, Edge.Round, 1.3f, 0.6f)
            .Fill(Disc(x, 24, 16.4f), Down(8, 40, Tone(d.Dye, 1.2f), Tone(d.Dye, 0.4f))).Inset(Disc(x, 24, 16.4f), 2.4f);
        a.Placed(x, 24, 0, 0.25f, () => Emblem(a, d));
        Rule(a, d, 20, 44.6f, k.W - 40);
    }

    /// <summary>A pagoda for the east, a domed tower for the west.</summary>
    static void Emblem(Art a, Dress d)
    {
        if (d == Dress.West)
        {
            // Twin is given right halves only. They start at 49.8, a hair across the middle line
            // at 50, so that the two halves overlap and show no seam.
            a.Solid(Twin("M49.8 34 L74 34 L74 92 L49.8 92 Z"), d.Ornament, Edge.Round, 5, 2)
                .Solid(Twin("M49.8 0 L52 8 C70 14 76 26 75 34 L49.8 34 Z"), d.Ornament, Edge.Puff, 9, 2)
                .Solid(Box(20, 32, 60, 6, 2), d.Ornament, Edge.Round, 3, 2).Solid(Box(16, 88, 68, 8, 2), d.Ornament, Edge.Round, 3, 2);
            a.Fill(Twin("M49.8 54 C58 54 60 60 60 66 L60 88 L49.8 88 Z"), 0x06080e, 0.9f);
            return;
        }
        // Goes from the top storey (i = 2: y = 10, w = 24) down to the lowest (i = 0: y = 62, w =
        // 40), so that each roof covers the foot of the wall above it.
        for (int i = 2; i >= 0; i--)
        {
            float y = 62 - i * 26, w = 40 - i * 8;
            a.Solid(Box(50 - w * 0.55f, y + 2, w * 1.1f, 26, 1), d.Ornament with { Body = 0x9a6018 }, Edge.Round, 4, 2);
            a.Solid(
                Twin($"M49.8 {y - 12} C{50 + w * 0.5f} {y - 8} {50 + w * 0.8f} {y} {50 + w + 8} {y - 4} C{50 + w} {y + 8} {50 + w * 0.6f} {y + 7} "
                + $"49.8 {y + 7} Z"), d.Ornament, Edge.Round, 4, 2);
        }
        a.Solid(Twin("M49.8 -22 L53 -8 L49.8 0 Z"), d.Ornament, Edge.Ridge, 2, 1.5f);
    }

    static void Rule(Art a, Dress d, float x, float y, float w)
    {
        a.Stroke(Line(x, y + 0.5f, x + w, y + 0.5f), 0x000000, 0.9f, 0.6f);
        a.Fill(Poly(new(x, y), new(x + w / 2, y - 0.55f), new(x + w, y), new(x + w / 2, y + 0.55f)), d.Ornament.Body, 0.9f);
    }

    /// <summary>The bar along a screen edge. It is stretched sideways, so it holds nothing but level lines.</summary>
    public static void EdgeBar(Art a, Cell k, Dress d, bool up, uint dye)
    {
        var c = Rgb(dye);
        var metal = new[] { Rgb(d.Ornament.Shade), Rgb(d.Ornament.Body), Rgb(d.Ornament.Light), Rgb(d.Ornament.Body), Rgb(d.Ornament.Shade) };
        Vector3 Gold(float t)
        {
            // The factor 3.999 keeps i at 3 or less, so metal[i + 1] stays inside the five colours
            // even for t = 1. The middle, t = 0.5, lands on the light tone and gives the bar its
            // shine.
            t = Clamp(t) * 3.999f;
            int i = (int)t;
            return Vector3.Lerp(metal[i], metal[i + 1], t - i);
        }
        a.Paint((x, y) =>
        {
            float v = up ? y : k.H - y;   // from the screen's edge inwards
            // Past 160 only a shadow is left, falling from 0.55 to nothing at 172. The square
            // would rise again beyond that, so the formula holds for bars up to 172 high.
            if (v > 160) return new(Vector3.Zero, 0.55f * MathF.Pow(1 - (v - 160) / 12, 2));
            var p = c * (0.25f + 0.75f * Step(10, 150, v));
            // The order of the tests matters: the last one takes whatever lies above 148.6 and is
            // not gold, which leaves dark bands from 148.6 to 154 and from 158.5 to 160.
            if (v is > 154 and < 158.5f) p = Gold((v - 154) / 4.5f);
            else if (v is > 147 and < 148.6f) p = Gold((v - 147) / 1.6f) * 0.9f;
            else if (v > 148.6f) p = c * 0.5f;
            return new(p, 1);
        });
    }
}
