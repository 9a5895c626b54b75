using static Artwork.Craft;
using static Artwork.Noise;
using static Artwork.Shapes;

namespace Artwork;

/// <summary>Buttons, tabs, checks, sliders and the liquids of gauges.</summary>
static class Controls
{
    /// <summary>The colour of a control in a state.</summary>
    static Vector3 Lit(uint dye, State s)
    {
        var c = Rgb(dye);
        return s switch
        {
            State.Focus => c * 1.28f + new Vector3(0.07f, 0.055f, 0.025f),
            State.Press => c * 0.6f,
            State.Disable => new Vector3((c.X + c.Y + c.Z) / 3) * 0.62f + c * 0.08f,
            _ => c,
        };
    }

    static Material Metal(Dress d, State s) => s switch { State.Disable => Mat.Iron, State.Focus => d.Ornament, _ => d.Edge };

    /// <summary>A plate with scooped corners. Ornament stays inside the border, so that it can be stretched.</summary>
    public static void Button(Art a, Cell k, Dress d, uint dye = 0)
    {
        float w = k.W, h = k.H, r = 3.1f;
        var c = Lit(dye == 0 ? d.Dye : dye, k.State);
        using var body =
            Svg($"M{r + 0.7f} .7 L{w - r - 0.7f} .7 A{r} {r} 0 0 0 {w - 0.7f} {r + 0.7f} L{w - 0.7f} {h - r - 0.7f} A{r} {r} 0 0 0 {w - r - 0.7f} "
            + $"{h - 0.7f} L{r + 0.7f} {h - 0.7f} A{r} {r} 0 0 0 .7 {h - r - 0.7f} L.7 {r + 0.7f} A{r} {r} 0 0 0 {r + 0.7f} .7 Z");
        a.Stroke(body, 0x000000, 1.4f, 0.75f);
        a.Fill(body, k.State == State.Press ? Down(0, h, Mat.Hex(c * 0.5f), Mat.Hex(c * 0.8f), Mat.Hex(c * 1.15f))
            : Down(0, h, Mat.Hex(c * 1.5f), Mat.Hex(c * 1.06f), Mat.Hex(c * 0.72f), Mat.Hex(c * 0.5f)));
        a.Canvas.Save();
        a.Canvas.ClipPath(body, antialias: true);
        if (k.State is State.Normal or State.Focus)
        {
            a.Fill(Box(0, 1.7f, w, 0.9f), Mat.Hex(Vector3.Lerp(c * 2, Vector3.One, 0.3f)), 0.5f, 0.2f);
            a.Fill(Box(-h, h * 0.3f, w + 2 * h, h * 0.18f), k.State == State.Focus ? 0xffe2b0u : Mat.Hex(c * 2.2f),
                k.State == State.Focus ? 0.3f : 0.2f, h * 0.16f, SKBlendMode.Screen);
            // even along the button: its middle is stretched
        }
        a.Canvas.Restore();
        if (k.State == State.Focus) a.Stroke(Box(2.9f, 2.9f, w - 5.8f, h - 5.8f, 1.6f), 0xffdc90, 0.5f, 0.8f);
        a.Inset(body, 1.8f, k.State == State.Press ? 0.95f : 0.45f);
        a.Trim(body, 1.25f, Metal(d, k.State), 0.35f);
        Corners(w, h, (x, y, sx, sy) => a.Solid(Disc(x + sx * 1.9f, y + sy * 1.9f, 1.25f), Metal(d, k.State), Edge.Round, 1.2f, 0.35f));
    }

    /// <summary>A round button that carries one line drawing.</summary>
    public static void Knob(Art a, Cell k, string glyph, Dress d, uint dye = 0, float size = 0.5f)
    {
        float r = MathF.Min(k.W, k.H) / 2, x = k.W / 2, y = k.H / 2;
        var c = Lit(dye == 0 ? d.Dye : dye, k.State);
        a.Solid(Disc(x, y, r - 0.6f), Metal(d, k.State), Edge.Round, r * 0.15f, 0.6f);
        using var well = Disc(x, y, r * 0.74f);
        a.Stroke(well, 0x000000, r * 0.06f, 0.8f);
        a.Fill(well, k.State == State.Press ? Down(y - r, y + r, Mat.Hex(c * 0.4f), Mat.Hex(c * 1.3f))
            : Down(y - r * 0.74f, y + r * 0.74f, Mat.Hex(c * 1.7f), Mat.Hex(c * 0.45f)));
        a.Inset(well, r * 0.16f, 0.7f);
        a.Fill(Oval(x, y - r * 0.42f, r * 0.48f, r * 0.22f), 0xffffff, k.State == State.Press ? 0.05f : 0.2f, r * 0.08f);
        a.Sign(glyph, x, y + (k.State == State.Press ? r * 0.04f : 0), r * 2 * size,
            k.State == State.Disable ? 0x8c8c8cu : k.State == State.Focus ? 0xffffffu : 0xf6deacu, 14);
    }

    /// <summary>A square key with a line drawing: the plate of a button, small.</summary>
    public static void Key(Art a, Cell k, string glyph, Dress d, uint dye = 0, float size = 0.52f)
    {
        Button(a, k, d, dye);
        a.Sign(glyph, k.W / 2, k.H / 2, MathF.Min(k.W, k.H) * size,
            k.State == State.Disable ? 0x8c8c8cu : k.State == State.Focus ? 0xffffffu : 0xf6deacu, 13);
    }

    /// <summary>An arrow without ground, for scroll bars and selectors.</summary>
    public static void Arrow(Art a, Cell k, string glyph, Dress d)
    {
        if (glyph == Glyphs.Left)
        {
            using var right = new Art(k.W, k.H, a.Scale);   // mirrored with its light: lit from the same side it would look switched off
            Arrow(right, k, Glyphs.Right, d);
            a.Canvas.Save();
            a.Canvas.Translate(k.W, 0);
            a.Canvas.Scale(-k.W / 100, k.H / 100);
            a.Picture(right.Bitmap);
            a.Canvas.Restore();
            return;
        }
        using var shape = Svg(glyph switch
        {
            Glyphs.Up => "M50 12 L92 78 L50 64 L8 78 Z",
            Glyphs.Down => "M50 88 L8 22 L50 36 L92 22 Z",
            _ => "M88 50 L22 92 L36 50 L22 8 Z"
        });
        a.Placed(k.W / 2, k.H / 2, 0, MathF.Min(k.W, k.H) / 108, () =>
        {
            a.Stroke(shape, 0x000000, 10, 0.6f, 4);
            a.Solid(shape, k.State == State.Disable ? Mat.Iron : k.State == State.Press ? d.Edge : d.Ornament, Edge.Ridge, 16, 4);
            if (k.State == State.Focus) a.Glow(50, 50, 56, 0xffe0a0, 0.7f);
        });
    }

    public static void Tab(Art a, Cell k, Dress d, string glyph = "", float glyphAt = 0.5f)
    {
        float w = k.W, h = k.H;
        bool on = k.Part.EndsWith("on"), off = k.Part.EndsWith("disable");
        float top = on ? 1 : 3;
        using var body =
            Svg($"M1 {h + 4} L1 {top + 4.4f} C1 {top + 2} 3 {top + 2.4f} 4.6 {top} L{w - 4.6f} {top} C{w - 3} {top + 2.4f} {w - 1} {top + 2} {w - 1} "
            + $"{top + 4.4f} L{w - 1} {h + 4} Z");
        if (on)
        {
            a.Lacquer(body, d with { Edge = d.Ornament }, 1.2f, 1.65f);
            a.Canvas.Save();
            a.Canvas.ClipPath(body, antialias: true);
            a.Fill(Oval(w / 2, 1, w * 0.4f, h * 0.34f), 0xffd890, 0.34f, h * 0.16f, SKBlendMode.Screen);
            a.Canvas.Restore();
        }
        else a.Lacquer(body, d with { Edge = Mat.Dyed(off ? 0x484848u : 0x6e5636u, 0.2f) }, 0.9f, off ? 0.45f : 0.7f);
        if (glyph != "") a.Sign(glyph, w * glyphAt, h / 2 + 1, h * 0.62f, on ? 0xfff0c8u : 0x9a9484u, 10);
    }

    public static void Check(Art a, Cell k, bool round, uint light = 0xffb830)
    {
        bool on = k.Part.EndsWith("on") || k.Part.EndsWith("select");
        float r = k.W / 2;
        using var body = round ? Disc(r, r, r - 1) : Box(1, 1, k.W - 2, k.H - 2, 2.2f);
        a.Stroke(body, 0x000000, 1.2f, 0.8f);
        a.Fill(body, Down(0, k.H, 0x05080c, 0x273442));
        a.Inset(body, 2.2f, 0.85f);
        a.Trim(body, 1.2f, on ? Mat.Gold : Mat.Bronze, 0.35f);
        if (on && round) a.Bead(r, r, r * 0.38f, light);
        if (on && !round) a.Placed(r, r, 0, k.W / 100, () => a.Solid(Svg("M18 48 L34 36 L46 52 L80 8 L96 22 L50 86 Z"), Mat.Gold, Edge.Round, 7, 4));
    }

    /// <summary>A lamp that shows who is there.</summary>
    public static void Lamp(Art a, Cell k, uint on)
    {
        bool lit = k.Part.EndsWith("on");
        a.Bead(k.W / 2, k.H / 2, k.W * 0.3f, lit ? on : 0x3a4048, Mat.Bronze);
        if (lit) a.Glow(k.W / 2, k.H / 2, k.W * 0.5f, on, 0.6f);
    }

    /// <summary>A colour patch: the window tints it, so it is white.</summary>
    public static void Swatch(Art a, Cell k)
    {
        bool on = k.Part.EndsWith("select");
        using var body = Box(1.4f, 1.4f, k.W - 2.8f, k.H - 2.8f, 2.4f);
        a.Fill(body, Down(0, k.H, 0xffffff, 0xd0d0d0, 0x8c8c8c)).Inset(body, 1.4f, 0.5f);
        a.Trim(body, on ? 2 : 1, on ? new(0x808080, 0xe8e8e8, 0xffffff) { Gloss = 0.6f } : new(0x303030, 0x808080, 0xc0c0c0), 0.4f);
        if (on) a.Sign(Glyphs.Tick, k.W / 2, k.H / 2, k.W * 0.5f, 0xffffff, 16);
    }

    public static void Track(Art a, Cell k) =>
        a.Groove(Box(1.8f, 0.8f, k.W - 3.6f, k.H - 1.6f, 2.4f), Dress.Common with { Edge = Mat.Dyed(0x6e5636, 0.2f) }, 0.6f, 0x070a0e, 0.92f);

    public static void Thumb(Art a, Cell k)
    {
        a.Solid(Box(1.2f, 0.8f, k.W - 2.4f, k.H - 1.6f, 2.6f),
            k.State == State.Disable ? Mat.Iron : k.State == State.Focus ? Mat.Gold : k.State == State.Press ? Mat.Bronze with
            {
                Gloss = 0.2f
            } : Mat.Bronze, Edge.Round, 3, 0.5f);
        foreach (float y in new[] { -2.4f, 0, 2.4f }) a.Engrave(Line(k.W * 0.32f, k.H / 2 + y, k.W * 0.68f, k.H / 2 + y), 0.7f, 0.75f);
    }

    /// <summary>The grip of a slider: a pointed cast drop.</summary>
    public static void Grip(Art a, Cell k, Dress d)
    {
        float s = MathF.Min(k.W / 62, k.H / 100);
        a.Placed(k.W / 2, k.H / 2, 0, s, () =>
        {
            a.Solid(Twin("M49.8 2 L64 16 L78 34 L78 66 L64 84 L49.8 98 Z"), k.State == State.Disable ? Mat.Iron : d.Ornament, Edge.Ridge, 11, 4);
            a.Bead(50, 50, 12, k.State == State.Disable ? 0x606060 : d.Jewel, d.Edge);
        });
    }

    /// <summary>A volume bar whose liquid grows with its height; the window darkens what is not used. Arrows stand at both ends.</summary>
    public static void Volume(Art a, Cell k)
    {
        bool dead = k.Part.Contains("disable");
        float w = k.W, h = k.H;
        using var well = Box(24, 5, w - 48, h - 10, 3);
        a.Groove(well, Dress.Common, 0.9f);
        a.Canvas.Save();
        a.Canvas.ClipPath(well, antialias: true);
        for (int i = 0; i < 42; i++)
        {
            float x = 26 + i * (w - 52) / 42, tall = Mix(3, h - 12, i / 41f);
            var c = dead ? new Vector3(0.4f) : Vector3.Lerp(new(0.16f, 0.42f, 0.70f), new(0.98f, 0.74f, 0.26f), i / 41f);
            a.Fill(Box(x, h - 6 - tall, (w - 52) / 42 - 2, tall, 0.8f), Down(h - 6 - tall, h - 6, Mat.Hex(c * 1.3f), Mat.Hex(c * 0.6f)));
        }
        a.Canvas.Restore();
        Arrow2(Glyphs.Left, 12);
        Arrow2(Glyphs.Right, w - 12);
        void Arrow2(string glyph, float x)
        {
            a.Canvas.Save();
            a.Canvas.Translate(x - 8, h / 2 - 8);
            Arrow(a, new(16, 16, dead ? State.Disable : State.Normal, ""), glyph, Dress.Common);
            a.Canvas.Restore();
        }
    }

    /// <summary>Liquid in glass: a lit upper band, a dark waist, light returning from below.</summary>
    public static void Gauge(Art a, Cell k, uint colour)
    {
        var c = Rgb(colour);
        float w = k.W, h = k.H;
        a.Paint((x, y) =>
        {
            float v = y / h;
            float tone = 0.56f + 0.34f * MathF.Exp(-MathF.Pow((v - 0.2f) * 5, 2)) - 0.22f * Step(0.36f, 0.62f, v) + 0.34f * Step(0.66f, 1, v);
            tone += (Fbm(x * 0.05f, y * 0.3f, 3, 61) - 0.5f) * 0.22f + 0.12f * x / w;
            float gloss = Step(0.06f, 0.14f, v) * Step(0.48f, 0.36f, v) * (0.42f - v * 0.5f);
            return new(Vector3.Lerp(c * (tone * 1.45f), Vector3.One, gloss), 1);
        });
    }
}
