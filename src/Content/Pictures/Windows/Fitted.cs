using static Artwork.Noise;
using static Artwork.Shapes;

namespace Artwork;

/// <summary>Frames made to measure: every opening and groove lies where the screen puts its widget.</summary>
static class Fitted
{
    static readonly Dress D = Dress.Common with { Edge = Mat.Gold };

    /// <summary>Portrait 48 at (15, 7), gauges 124 x 12 at (79, 25) and (79, 41), five beads down the left of the ring.</summary>
    public static void Player(Art a, Cell _)
    {
        a.Lacquer(Svg("M40 1.2 L205 1.2 C205.6 4.6 208 7 211.4 7.6 L211.4 49 C208 49.6 205.6 52 205 57 L40 57 Z"), D, 1.5f);
        a.Engrave(Line(80, 21.6f, 204, 21.6f), 0.45f, 0.8f);
        a.Point(211, 28.5f, 90, 20, D.Jewel, Mat.Gold);
        a.Scrollwork(72, 53.5f, 74, 12, Mat.Gold);
        a.Groove(Box(79, 25, 124, 12, 1.6f), D, 0.9f).Groove(Box(79, 41, 124, 12, 1.6f), D, 0.9f);
        // a disc behind the ring, seen as a crescent, carries the beads
        a.Lacquer(Disc(35.2f, 35.4f, 34.6f), D, 1.3f);
        foreach (var (x, y) in new[] { (11f, 17f), (8, 32), (11, 47), (21, 58), (35, 64) }) a.Groove(Disc(x, y, 3.9f), D, 0.9f, 0x080a0f, 1);
        a.Medallion(39, 31, 24, 5.2f, Mat.Gold);
        a.Point(39, 4.6f, 0, 15, 0xc02a20, Mat.Gold);
        a.Fill(Disc(39, 31, 24), 0x0a0f16).Inset(Disc(39, 31, 24), 4, 0.9f);
        a.Lacquer(Disc(65, 53, 12.4f), D, 1.4f);   // seat of the country mark
    }

    /// <summary>The light around the player frame while its bearer rages.</summary>
    public static void Aura(Art a, Cell _, uint colour)
    {
        using var shape = Svg("M44 5 L206 5 L213 12 L213 52 L206 60 L78 60 C60 88 6 76 8 34 C10 10 30 2 44 5 Z");
        for (int i = 4; i > 0; i--) a.Stroke(shape, colour, i * 1.5f, 0.34f, i * 0.5f, SKBlendMode.Screen);   // the light must end inside the picture
        a.Stroke(shape, 0xfff0c0, 0.8f, 0.8f, 0.3f, SKBlendMode.Screen);
    }

    /// <summary>Gauge 208 x 4 at (14, 37); the tall kind has a second row for level and rank.</summary>
    public static void Target(Art a, Cell k)
    {
        var d = D with { Top = 0x54343a, Bottom = 0x14090d, Jewel = 0xe03424 };
        if (k.H > 60)
            a.Lacquer(Svg("M5 44 L231 44 L229 63 C228 71 222 76.8 214 76.8 L22 76.8 C14 76.8 8 71 7 63 Z"), d with
            {
                Edge = Mat.Bronze
            }, 1.1f, 0.8f);
        a.Lacquer(
            Svg("M13 3 L103 3 C108 3 111 1 118 1 C125 1 128 3 133 3 L223 3 C226 14 230 20 235 25 C230 31 226 38 223 47 L13 47 C10 38 6 31 1 25 C6 20 "
            + "10 14 13 3 Z"), d, 1.5f);
        a.Engrave(Line(34, 30.5f, 202, 30.5f), 0.4f, 0.7f);
        a.Groove(Box(14, 37, k.H > 60 ? 208 : 194, 4, 1), d, 0.9f);   // people have a shorter bar
        a.Solid(Ring(17.4f, 14.8f, 12, 10.2f), Mat.Gold, Edge.Round, 0.9f, 0.4f).Fill(Disc(17.4f, 14.8f, 10.2f), 0x0a0608)
            .Inset(Disc(17.4f, 14.8f, 10.2f), 2.4f);
        a.Solid(Ring(223.5f, 16.6f, 9.8f, 8.2f), Mat.Gold, Edge.Round, 0.8f, 0.4f).Fill(Disc(223.5f, 16.6f, 8.2f), 0x0a0608);
        a.Point(118, 47.4f, 180, 9, d.Jewel, Mat.Gold);
    }

    /// <summary>Round opening 94.5 at (9.9, 50.4); seats for three buttons on the ring.</summary>
    public static void Minimap(Art a, Cell _)
    {
        const float x = 57.15f, y = 97.65f, r = 47.25f;
        a.Lacquer(
            Svg("M9 1.4 L105 1.4 C106 6 109 9 113 10 L113 34 C109 36 106 39 105 43 L98 50 L16 50 L9 43 C8 39 5 36 1.4 34 L1.4 10 C5 9 8 6 9 1.4 Z"),
            D, 1.5f);
        a.Engrave(Line(14, 22.4f, 100, 22.4f), 0.45f, 0.8f);
        foreach (var (bx, by, br) in new[] { (99.9f, 53.1f, 14.6f), (105.3f, 131.4f, 11), (90, 145.8f, 11) })
            a.Lacquer(Disc(bx, by, br), D, 1.3f, 0.8f);
        a.Medallion(x, y, r, 7.6f, Mat.Gold);
        foreach (var (turn, jewel) in new[] { (0f, 0xd83428u), (90, D.Jewel), (180, D.Jewel), (270, D.Jewel) })
        {
            float t = (turn - 90) * MathF.PI / 180;
            a.Point(x + (r + 4) * MathF.Cos(t), y + (r + 4) * MathF.Sin(t), turn, 14, jewel, Mat.Gold);
        }
        a.Hole(Disc(x, y, r), 0, null, 6);
    }

    /// <summary>Gauge 225 x 6.9 at (7.5, 33.1) below the name of what is being done.</summary>
    public static void Cast(Art a, Cell _)
    {
        a.Lacquer(Svg("M26 3 L214 3 C217 12 224 20 239 26 L236 43.6 L4 43.6 L1 26 C16 20 23 12 26 3 Z"), D, 1.3f);
        a.Groove(Box(7.5f, 33.125f, 225, 6.875f, 2), D, 0.9f);
        a.Engrave(Line(26, 28.6f, 214, 28.6f), 0.4f, 0.6f);
        foreach (int s in new[] { 1, -1 }) a.Scrollwork(120 + s * 98, 29, s * 20, 5, Mat.Gold, 0.3f);
        a.Point(120, 3.6f, 0, 11, D.Jewel, Mat.Gold);
    }

    /// <summary>Portrait 26.5 at (4.75, 4.75), gauges 75 x 4 at (39, 20.8) and (39, 26.2).</summary>
    public static void PartyMember(Art a, Cell _)
    {
        a.Lacquer(Svg("M18 2 L116 2 L118.8 5 L118.8 29 L114 32.4 L18 32.4 Z"), Dress.Common, 1);
        a.Groove(Box(39, 20.8f, 75, 4, 0.8f), Dress.Common, 0.45f).Groove(Box(39, 26.2f, 75, 4, 0.8f), Dress.Common, 0.45f);
        a.Solid(Ring(18, 18, 16.6f, 13.25f), Mat.Gold, Edge.Round, 1.5f, 0.6f).Engrave(Disc(18, 18, 15), 0.3f, 0.6f);
        a.Fill(Disc(18, 18, 13.25f), 0x0a0f16).Inset(Disc(18, 18, 13.25f), 2.6f, 0.9f);
    }

    public static void PartyPick(Art a, Cell k)
    {
        using var shape = Box(4.6f, 4.6f, k.W - 9.2f, k.H - 9.2f, 5);
        for (int i = 4; i > 0; i--) a.Stroke(shape, 0xffc040, i * 1.1f, 0.36f, i * 0.36f, SKBlendMode.Screen);
        a.Stroke(shape, 0xfff4c8, 0.8f, 0.95f);
    }

    /// <summary>Picture 32 at (6, 7), gauges 36 x 4 at (4, 47) and (4, 56).</summary>
    public static void Companion(Art a, Cell _)
    {
        a.Lacquer(Box(1, 1, 42, 66, 3.5f), Dress.Common, 1.3f);
        a.Groove(Box(6, 7, 32, 32, 2.4f), D, 1.1f, 0x0a0f16, 1);
        a.Groove(Box(4, 47, 36, 4, 0.8f), Dress.Common, 0.5f).Groove(Box(4, 56, 36, 4, 0.8f), Dress.Common, 0.5f);
        a.Point(22, 3, 0, 8, D.Jewel, Mat.Gold);
    }

    /// <summary>The long gauge below a travel picture: 1064 x 20 at (28, 14).</summary>
    public static void Journey(Art a, Cell k)
    {
        float w = k.W, m = 24;
        a.Lacquer(
            Svg($"M22 6 L{w - 22} 6 C{w - 20} 14 {w - 12} 20 {w - 2} {m} C{w - 12} 28 {w - 20} 34 {w - 22} 42 L22 42 C20 34 12 28 2 {m} C12 20 20 14 "
            + $"22 6 Z"), D, 2.2f);
        a.Groove(Box(28, 14, 1064, 20, 4), D, 1.6f, 0x05080c, 0.95f);
        foreach (int s in new[] { 1, -1 })
        {
            a.Scrollwork(w / 2 + s * 16, 40, s * 150, 22, Mat.Gold, 0.8f).Scrollwork(w / 2 + s * 130, 43, s * 90, 13, Mat.Gold, 0.7f);
            a.Point(w / 2 - s * (w / 2 - 14), m, -s * 90, 34, D.Jewel, Mat.Gold);
        }
        a.Point(w / 2, 46, 180, 34, 0xd83428, Mat.Gold);
    }

    /// <summary>A ribbon for announcements: the end piece fades out to the left, the middle repeats.</summary>
    public static void Ribbon(Art a, Cell k, uint dye)
    {
        float w = k.W, h = k.H;
        bool end = k.Part.EndsWith("corner");
        var c = Rgb(dye);
        a.Paint((x, y) =>
        {
            float v = y / h, along = end ? Step(0, 0.95f, x / w) : 1, edge = MathF.Min(v, 1 - v) * h;
            var p = c * (1.25f - 0.8f * v);
            bool gold = edge is > 1.6f and < 2.9f;
            if (gold) p = v < 0.5f ? new(0.98f, 0.84f, 0.52f) : new(0.60f, 0.42f, 0.20f);
            return new(p, along * Step(0, 1.4f, edge) * (gold ? 1 : 0.82f));
        });
        if (end) a.Point(w * 0.72f, h / 2, 270, h * 0.5f, Mat.Hex(c * 2.2f), Mat.Gold);
    }

    /// <summary>The rail beside a window that holds eight small buttons of 28.</summary>
    public static void Rail(Art a, Cell k)
    {
        a.Lacquer(Svg($"M8 3 L47 3 L47 {k.H - 3} L8 {k.H - 3} C4 {k.H - 3} 2 {k.H - 6} 2 {k.H - 9} L2 9 C2 6 4 3 8 3 Z"), Dress.Common, 1.5f);
        for (int i = 0; i < 7; i++) a.Groove(Box(5, 22 + i * 42, 30, 30, 4), Dress.Common, 0.8f);
        a.Point(20, 9, 0, 12, D.Jewel, Mat.Gold).Point(20, k.H - 9, 180, 12, D.Jewel, Mat.Gold);
    }

    /// <summary>A fallen hero's sunset: the picture above the choice of where to wake.</summary>
    public static void Rebirth(Art a, Cell k)
    {
        using var frame = Box(1.5f, 1.5f, k.W - 3, k.H - 3, 3);
        a.Canvas.Save();
        a.Canvas.ClipPath(frame, antialias: true);
        a.Paint((x, y) =>
        {
            float u = x / k.W, v = y / k.H, cloud = Fbm(u * 5, v * 9, 5, 14);
            var c = Vector3.Lerp(new(0.10f, 0.12f, 0.24f), new(0.86f, 0.42f, 0.24f), Step(0.1f, 0.85f, v + (cloud - 0.5f) * 0.35f));
            float hill = 0.74f + 0.14f * (Crest(u * 2.2f, 0.3f, 4, 8) - 0.5f) + 0.05f * MathF.Abs(u - 0.5f);
            if (v > hill) c = new Vector3(0.05f, 0.04f, 0.07f) * (1 + (1 - v));
            return new(c, 1);
        });
        a.Glow(k.W / 2, k.H * 0.66f, 46, 0xffc070, 0.95f);
        a.Placed(k.W / 2, k.H * 0.55f, 0, 0.5f, () =>   // a sword left standing on the hill
        {
            a.Solid(Twin("M49.8 -6 L54 0 L54 10 L49.8 10 Z"), Mat.Gold, Edge.Round, 3, 1);
            a.Solid(Box(47.6f, 8, 4.8f, 16, 1), Mat.Leather, Edge.Round, 2, 1)
                .Solid(Twin("M49.8 22 L66 20 C69 24 66 29 60 28 L49.8 29 Z"), Mat.Gold, Edge.Round, 3, 1);
            a.Solid(Twin("M49.8 28 L54.4 28 L53 82 L49.8 84 Z"), Mat.Steel, Edge.Ridge, 4, 1);
        });
        for (int i = 0; i < 26; i++) a.Glow(k.W * Hash(i, 1), k.H * (0.15f + 0.75f * Hash(i, 2)), 1 + 2 * Hash(i, 3), 0xffd890, 0.8f);
        a.Canvas.Restore();
        a.Inset(frame, 5, 0.8f).Trim(frame, 1.5f, Mat.Gold, 0.4f);
    }
}
