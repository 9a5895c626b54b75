using static Artwork.Craft;
using static Artwork.Noise;
using static Artwork.Shapes;

namespace Artwork;

/// <summary>Fields, headings, slots and the parts between them.</summary>
static class Panels
{
    /// <summary>A sunken field, to be stretched.</summary>
    public static void Field(Art a, Cell k, Dress d, uint floor = 0x0d131a, float cover = 0.94f)
    {
        float w = k.W, h = k.H;
        using var body = Box(0.9f, 0.9f, w - 1.8f, h - 1.8f, 2.6f);
        a.Stroke(body, 0x000000, 1, 0.6f);
        a.Fill(body, Down(0, h, Tone(floor, 0.6f), floor, Tone(floor, 1.7f)).WithAlpha(cover));
        a.Inset(body, 3, 0.75f);
        a.Trim(body, 0.8f, Mat.Dyed(Mat.Hex(Vector3.Lerp(Rgb(d.Edge.Body), new(0.2f), 0.3f)), 0.3f), 0.25f);
    }

    /// <summary>A raised plate for rows and captions.</summary>
    public static void Bar(Art a, Cell k, Dress d, uint dye = 0, bool strong = false)
    {
        float w = k.W, h = k.H;
        var c = Rgb(dye == 0 ? d.Top : dye);
        using var body = Box(0.7f, 0.7f, w - 1.4f, h - 1.4f, 1.8f);
        a.Stroke(body, 0x000000, 1, 0.7f);
        a.Fill(body, Down(0, h, Mat.Hex(c * 1.15f), Mat.Hex(c * 0.8f), Mat.Hex(c * 0.38f)));
        a.Fill(Box(1.6f, 1.7f, w - 3.2f, 0.7f), Mat.Hex(Vector3.Lerp(c * 2, Vector3.One, 0.3f)), 0.4f);
        a.Inset(body, 1.6f, 0.4f);
        a.Trim(body, strong ? 1.2f : 0.8f, strong ? d.Ornament : Mat.Dyed(Mat.Hex(Vector3.Lerp(Rgb(d.Edge.Body), new(0.16f), 0.25f)), 0.3f), 0.3f);
    }

    /// <summary>The name plate of a window: pointed ends, a stone in each.</summary>
    public static void Plaque(Art a, Cell k, Dress d, uint dye)
    {
        float w = k.W, h = k.H, m = h / 2;
        using var body =
            Svg($"M8 1.2 L{w - 8} 1.2 C{w - 7} 4.4 {w - 4.6f} {m - 1.6f} {w - 1} {m} C{w - 4.6f} {m + 1.6f} {w - 7} {h - 4.4f} {w - 8} {h - 1.2f} L8 "
            + $"{h - 1.2f} C7 {h - 4.4f} 4.6 {m + 1.6f} 1 {m} C4.6 {m - 1.6f} 7 4.4 8 1.2 Z");
        var c = Rgb(dye);
        a.Stroke(body, 0x000000, 1.4f, 0.8f);
        a.Fill(body, Down(0, h, Mat.Hex(c * 1.5f), Mat.Hex(c), Mat.Hex(c * 0.36f)));
        a.Fill(Box(8, 2.5f, w - 16, 1), Mat.Hex(Vector3.Lerp(c * 2.2f, Vector3.One, 0.25f)), 0.35f, 0.3f);
        a.Inset(body, 3.4f, 0.75f).Trim(body, 1.2f, d.Ornament, 0.35f);
        a.Engrave(Line(9, 4.2f, w - 9, 4.2f), 0.35f, 0.6f).Engrave(Line(9, h - 4.2f, w - 9, h - 4.2f), 0.35f, 0.6f);
        foreach (float x in new[] { 6.6f, w - 6.6f }) a.Bead(x, m, 1.3f, d.Jewel, d.Ornament);
    }

    /// <summary>A thin parting line with a stone in the middle; upright when it is taller than wide.</summary>
    public static void Divider(Art a, Cell k, Dress d, bool stone = true)
    {
        bool upright = k.H > k.W;
        float w = upright ? k.H : k.W, h = upright ? k.W : k.H, m = h / 2;
        a.Canvas.Save();
        if (upright)
        {
            a.Canvas.RotateDegrees(90);
            a.Canvas.Translate(0, -k.W);
        }
        a.Fill(Box(0, m - 1.4f, w, 2.8f), 0x000000, 0.45f, 0.4f);
        a.Solid(Poly(new(0, m), new(w * 0.5f, m - 0.8f), new(w, m), new(w * 0.5f, m + 0.8f)), d.Edge with { Fall = 0 }, Edge.Round, 0.7f, 0.2f);
        if (stone && h >= 8)
        {
            a.Solid(Poly(new(w / 2 - h * 0.9f, m), new(w / 2, m - h * 0.34f), new(w / 2 + h * 0.9f, m), new(w / 2, m + h * 0.34f)), d.Ornament,
                Edge.Ridge, h * 0.2f, 0.3f);
            a.Bead(w / 2, m, h * 0.15f, d.Jewel);
        }
        a.Canvas.Restore();
    }

    /// <summary>The cell that holds an icon; what belongs in is hinted by a faint shape.</summary>
    public static void Slot(Art a, Cell k, Dress d, SKPath? hint = null, uint floor = 0x0b1017, string glyph = "")
    {
        float s = MathF.Min(k.W, k.H);
        using var body = Box(1.3f, 1.3f, k.W - 2.6f, k.H - 2.6f, 2.4f);
        a.Fill(Box(0, 0, k.W, k.H, 3.2f), 0x030508, 0.9f);
        a.Solid(Rim(0.5f, 0.5f, k.W - 1, k.H - 1, 2.8f, 1.15f), d.Edge, Edge.Round, 0.6f, 0);
        a.Fill(body, Down(0, k.H, Tone(floor, 0.7f), floor, Tone(floor, 2.3f)));
        if (hint != null)
            a.Placed(k.W / 2, k.H / 2, 0, s * 0.66f / 100, () =>
            {
                a.Canvas.Translate(1.6f, 2.4f);
                a.Fill(hint, 0xb8d0e8, 0.17f);
                a.Canvas.Translate(-1.6f, -2.4f);
                a.Fill(hint, 0x05080c, 0.72f);
                a.Stroke(hint, 0x8aa4bc, 1.6f, 0.28f);
            });
        if (glyph != "") a.Sign(glyph, k.W / 2, k.H / 2, s * 0.5f, 0x8ca4ba, 8, 0.5f);
        a.Inset(body, 3, 0.85f);
        a.Stroke(Line(3.4f, k.H - 2.1f, k.W - 3.4f, k.H - 2.1f), 0x9ab4cc, 0.45f, 0.4f);
    }

    /// <summary>A worn sheet of paper, lighter in the middle.</summary>
    public static void Paper(Art a, Cell k)
    {
        using var body = Box(1, 1, k.W - 2, k.H - 2, 2);
        a.Stroke(body, 0x1a0e04, 1.2f, 0.8f);
        a.Canvas.Save();
        a.Canvas.ClipPath(body, antialias: true);
        a.Paint((x, y) =>
        {
            float edge = MathF.Min(MathF.Min(x, k.W - x), MathF.Min(y, k.H - y)), n = Fbm(x * 0.12f, y * 0.12f, 5, 31);
            return new(new Vector3(0.93f, 0.85f, 0.68f) * (0.78f + 0.18f * n + 0.14f * Step(0, 9, edge + n * 4)), 1);
        });
        a.Canvas.Restore();
        a.Stroke(Box(3.4f, 3.4f, k.W - 6.8f, k.H - 6.8f, 1), 0x7a5226, 0.5f, 0.55f);
    }

    /// <summary>A plate with a padlock for what is not open yet.</summary>
    public static void Closed(Art a, Cell k, string glyph = Glyphs.Lock)
    {
        using var body = Box(0.8f, 0.8f, k.W - 1.6f, k.H - 1.6f, 2.4f);
        a.Fill(body, Down(0, k.H, 0x1a2028, 0x0c1015)).Inset(body, 3, 0.7f);
        a.Canvas.Save();
        a.Canvas.ClipPath(body, antialias: true);
        for (float x = -k.H; x < k.W; x += 6) a.Stroke(Line(x, k.H, x + k.H, 0), 0x8a9aaa, 0.8f, 0.06f);
        a.Canvas.Restore();
        a.Trim(body, 0.7f, Mat.Dyed(0x4a4c50, 0.2f), 0.25f);
        a.Sign(glyph, k.W / 2, k.H / 2, MathF.Min(k.W, k.H) * 0.42f, 0x98a0a8, 9, 0.75f);
    }

    static SKShader WithAlpha(this SKShader shader, float cover) => cover >= 1 ? shader
        : shader.WithColorFilter(SKColorFilter.CreateBlendMode(new SKColor(255, 255, 255, (byte)(255 * cover)), SKBlendMode.DstIn));
}
