/*
 * Draws the round controls, portrait masks and veils, chat glass and the pieces of the demon orb,
 * each in one call that paints from back to front onto the given Art. Round pieces take their
 * measures from r, half the cell's side, so they keep their look at another size but expect a
 * square cell. Where light must change from point to point, a Paint callback turns x and y into a
 * distance d from the middle and returns colour and cover. HudRows supplies sizes and colours, and
 * no state outlives a call.
 */
using static Artwork.Craft;
using static Artwork.Noise;
using static Artwork.Shapes;

namespace Artwork;

/// <summary>Round things under the thumbs, glass of the chat, masks and glows.</summary>
static class Hud
{
    /// <summary>White where something is shown; soft edge in units.</summary>
    public static void Mask(Art a, Cell k) => a.Fill(Disc(k.W / 2, k.H / 2, MathF.Min(k.W, k.H) / 2 - 0.3f), 0xffffff);

    /// <summary>A veil over a portrait: strong at the rim, thin in the middle.</summary>
    public static void Veil(Art a, Cell k, uint colour, float rim, float middle)
    {
        float r = MathF.Min(k.W, k.H) / 2;
        var c = Rgb(colour);
        a.Paint((x, y) =>
        {
            // d is 0 in the middle and 1 at the rim. The power keeps the veil thin for long: with
            // rim 1 and middle 0.1, halfway out gives 0.1 + 0.9 * 0.22, about 0.3. The first Step
            // fades the last 3 hundredths to nothing, so the corners stay clear.
            float d = MathF.Sqrt((x - r) * (x - r) + (y - r) * (y - r)) / r;
            return new(c, Step(1, 0.97f, d) * Mix(middle, rim, MathF.Pow(d, 2.2f)));
        });
    }

    public static void Orb(Art a, Cell k, uint colour)
    {
        float r = k.W / 2;
        a.Bead(r, r, r * 0.68f, colour, Mat.Gold);
        a.Glow(r, r, r, colour, 0.5f);
    }

    /// <summary>A glow around a card, nothing inside.</summary>
    public static void Outline(Art a, Cell k, uint colour)
    {
        using var shape = Box(10, 10, k.W - 20, k.H - 20, 5);
        // Widest and softest first: the pen shrinks from 8 to 1.6 and the blur from 3.1 to 0.62.
        // Screen lets the layers add up, so the light grows towards the line. The 10 units around
        // the box are the room for this glow.
        for (int i = 5; i > 0; i--) a.Stroke(shape, colour, i * 1.6f, 0.3f, i * 0.62f, SKBlendMode.Screen);
        a.Stroke(shape, 0xfff6d8, 1, 0.9f);
    }

    /// <summary>The seat of a quick slot: a glass bowl in a thin ring; ringed = two rings and studs.</summary>
    public static void Seat(Art a, Cell k, bool ringed)
    {
        float r = k.W / 2;
        a.Fill(Disc(r, r, r * 0.98f), 0x000000, 0.5f, r * 0.02f);
        // inner is the share of r that the bowl fills. The ring ends there, and the light below is
        // measured against it, so both follow when it changes.
        float inner = ringed ? 0.86f : 0.92f;
        a.Solid(Ring(r, r, r * 0.965f, r * inner), ringed ? Mat.Gold : Mat.Dyed(0x98a4b0, 0.6f), Edge.Round, r * 0.05f, r * 0.012f);
        using var bowl = Disc(r, r, r * (inner - 0.01f));
        a.Paint((x, y) =>
        {
            // Dividing by inner makes d = 1 the edge of the bowl. Beyond it the callback returns
            // clear, and SrcOver then leaves the ring and the shadow under it untouched.
            float dx = (x - r) / r, dy = (y - r) / r, d = MathF.Sqrt(dx * dx + dy * dy) / inner;
            if (d > 1) return default;
            var c = Vector3.Lerp(new(0.045f, 0.06f, 0.085f), new(0.13f, 0.19f, 0.26f), Step(-0.3f, 1, dy) * 0.9f);
            // The seventh power holds this light to a thin crescent at the lower edge; the next
            // line darkens the upper edge instead, which makes the disc read as hollow glass.
            c += new Vector3(0.25f, 0.36f, 0.46f) * MathF.Pow(d, 7) * Step(0.1f, 1, dy);
            return new(c * (1 - 0.55f * Step(0.72f, 1, d) * Step(0.5f, -1, dy)), 0.86f);
        }, SKBlendMode.SrcOver);
        a.Stroke(Disc(r, r, r * (inner - 0.02f)), 0x000000, r * 0.05f, 0.6f, r * 0.02f);
        a.Fill(Oval(r, r * 0.52f, r * 0.5f, r * 0.2f), 0xd8ecff, 0.10f, r * 0.08f);
        if (ringed) for (int i = 0; i < 4; i++)
        {
            // t places the stud and i * 90 + 90 turns it to match: i = 1 stands at the bottom, as
            // y grows downwards, and is turned by 180.
            float t = i * MathF.PI / 2;
            a.Point(r + r * 0.91f * MathF.Cos(t), r + r * 0.91f * MathF.Sin(t), i * 90 + 90, r * 0.2f, 0x2f9ad0, Mat.Gold);
        }
    }

    /// <summary>The plate that the thumb rests on, with four arrows.</summary>
    public static void Stick(Art a, Cell k)
    {
        float r = k.W / 2;
        a.Paint((x, y) =>
        {
            float dx = (x - r) / r, dy = (y - r) / r, d = MathF.Sqrt(dx * dx + dy * dy);
            if (d > 0.97f) return default;
            // Cover and light both grow with rim, from 0.34 in the middle to 0.68 outside, so the
            // world shows through under the thumb. The term with dy makes the upper rim five times
            // as strong as the lower, 1 against 0.2.
            float rim = Step(0.5f, 0.95f, d);
            return new(Vector3.Lerp(new(0.03f, 0.045f, 0.065f), new(0.16f, 0.22f, 0.29f), rim * (0.6f - 0.4f * dy)), 0.34f + 0.34f * rim);
        });
        // This ring spans 0.935 to 0.975 and so hides the hard edge where the plate stops at 0.97.
        a.Solid(Ring(r, r, r * 0.975f, r * 0.935f), Mat.Bronze, Edge.Round, r * 0.03f, r * 0.008f);
        a.Solid(Ring(r, r, r * 0.56f, r * 0.545f), Mat.Dyed(0x8a7450, 0.4f), Edge.Round, r * 0.01f, 0);
        // The arrow is drawn once in a square of 100 units; r / 50 fits that square to the cell
        // and the turn makes four of it.
        for (int i = 0; i < 4; i++)
            a.Placed(r, r, i * 90, r / 50, () => a.Solid(Svg("M50 9 L58 19 L52.6 17.4 L50 16.8 L47.4 17.4 L42 19 Z"), Mat.Gold, Edge.Ridge, 2, 0.5f));
        for (int i = 0; i < 24; i++)
        {
            float t = i * MathF.PI / 12;
            // Dots stand 15 degrees apart, and each sixth is left out because an arrow points
            // there.
            if (i % 6 != 0) a.Fill(Disc(r + r * 0.84f * MathF.Cos(t), r + r * 0.84f * MathF.Sin(t), r * 0.011f), 0xe8cc90, 0.6f);
        }
    }

    public static void StickKnob(Art a, Cell k)
    {
        float r = k.W / 2;
        a.Fill(Disc(r, r * 1.05f, r * 0.9f), 0x000000, 0.5f, r * 0.06f);
        a.Solid(Disc(r, r, r * 0.9f), Mat.Gold, Edge.Round, r * 0.15f, r * 0.03f);
        // The face reaches 0.72 of r and the gold below it 0.9, so what stays visible of the gold
        // is the rim.
        using var face = Disc(r, r, r * 0.72f);
        a.Solid(face, new(0x0c1722, 0x2a4a68, 0x9cc8ea) { Gloss = 0.35f, Sharp = 8, Fall = 0.5f }, Edge.Puff, r * 0.5f, r * 0.03f);
        a.Inset(face, r * 0.08f, 0.6f);
    }

    /// <summary>Dark glass for text over the world: the border keeps its corners, the middle is even.</summary>
    public static void Glass(Art a, Cell k, float round, float cover, uint line, uint tint = 0x0a1019, float light = 0.12f)
    {
        // The rounding is held to half the body's height, h / 2 - 1, so a low strip ends in half
        // circles instead of corners that overlap.
        float w = k.W, h = k.H, r = MathF.Min(round, h / 2 - 1);
        using var body = Box(1, 1, w - 2, h - 2, r);
        a.Fill(body, tint, cover);
        // The pale line sits close to the edge and its pen could spill over the rounding; the clip
        // keeps it within the glass. The dark line after it belongs partly outside, so the clip
        // must be gone by then.
        a.Canvas.Save();
        a.Canvas.ClipPath(body, antialias: true);
        a.Stroke(Box(1.6f, 1.8f, w - 3.2f, h - 3.2f, r), 0xffffff, 0.8f, light);
        a.Canvas.Restore();
        a.Stroke(Box(0.5f, 0.5f, w - 1, h - 1, r), 0x000000, 1, 0.55f);
        a.Stroke(body, line, 0.8f, 0.8f);
    }

    public static void Pill(Art a, Cell k, uint top, uint bottom, uint line)
    {
        float w = k.W, h = k.H;
        // The body is h - 2 high and rounded by half of that, which gives full half circles at the
        // ends: 9 for a pill 20 high.
        using var body = Box(1, 1, w - 2, h - 2, h / 2 - 1);
        a.Fill(Box(0.2f, 0.4f, w - 0.4f, h - 0.4f, h / 2), 0x000000, 0.5f);
        a.Fill(body, Down(0, h, top, bottom));
        a.Stroke(Box(1.8f, 1.9f, w - 3.6f, h - 3.8f, h / 2 - 1.8f), 0xffffff, 0.6f, 0.16f);
        a.Stroke(body, line, 0.9f, 0.9f);
    }

    /// <summary>Glass over the demon orb: a bowl, a shine, or a cast rim.</summary>
    public static void Cavity(Art a, Cell k)
    {
        float r = k.W / 2;
        a.Paint((x, y) =>
        {
            // The cube of d keeps the red near the wall, and dy weighs it from 0.2 at the top to 1
            // at the bottom.
            float dx = (x - r) / r, dy = (y - r) / r, d = MathF.Sqrt(dx * dx + dy * dy);
            return d > 0.95f ? default
                : new(Vector3.Lerp(new(0.05f, 0.02f, 0.05f), new(0.42f, 0.07f, 0.08f), MathF.Pow(d, 3) * (0.6f + 0.4f * dy)), 0.95f);
        });
    }

    public static void Shine(Art a, Cell k)
    {
        float r = k.W / 2;
        a.Fill(Oval(r, r * 0.48f, r * 0.58f, r * 0.3f), 0xffffff, 0.5f, r * 0.08f)
            .Fill(Oval(r * 0.68f, r * 0.4f, r * 0.18f, r * 0.1f), 0xffffff, 0.9f, r * 0.04f);
        // With the sweep flag at 0 the arc runs below its ends: from 1.4 r at both sides it sags
        // to about 1.76 r in the middle.
        using var low = Svg($"M{r * 0.3f} {r * 1.4f} A{r * 0.86f} {r * 0.86f} 0 0 0 {r * 1.7f} {r * 1.4f}");
        a.Stroke(low, 0xffffff, r * 0.06f, 0.4f, r * 0.03f);
    }

    public static void Bezel(Art a, Cell k)
    {
        float r = k.W / 2;
        a.Medallion(r, r, r * 0.82f, r * 0.12f, Mat.Gold);
        // For s = -1 the horn is flipped and then moved by 100, so a point at x = 8 lands at 92,
        // its mirror about the middle line of 50.
        foreach (int s in new[] { -1, 1 })
            a.Placed(r, r, 0, r / 50, () => a.Solid(Scaled("M8 6 C20 4 28 12 28 22 C24 16 18 13 11 14 C14 11 12 8 8 6 Z", s > 0 ? 0 : 100, 0, s, 1),
                Mat.Gold, Edge.Round, 2, 0.8f));
        a.Point(r, r * 1.9f, 180, r * 0.26f, 0xe03020, Mat.Gold);
    }

    /// <summary>The spirit that can be woken: a horned mask, dull or burning.</summary>
    public static void Demon(Art a, Cell k, bool awake)
    {
        float r = k.W / 2;
        // Flames, horns and the glow of the eyes may reach past the disc, so the clip stays on
        // until all of them are drawn.
        a.Canvas.Save();
        a.Canvas.ClipPath(Disc(r, r, r * 0.93f), antialias: true);
        a.Fill(Disc(r, r, r), awake ? 0x3c0806u : 0x10121au);
        // Place, tilt and size come from Hash with a different second number for each, so the
        // flames look scattered, yet the picture comes out the same each time.
        if (awake) for (int i = 0; i < 9; i++)
            a.Placed(r + (Hash(i, 1) - 0.5f) * r * 1.5f, r * (0.9f + 0.3f * Hash(i, 2)), (Hash(i, 3) - 0.5f) * 30,
                r / 50 * (0.5f + 0.5f * Hash(i, 4)), () => a.Fill(Marks.Flame, 0xff6a18, 0.35f, 3, SKBlendMode.Screen));
        // The mask is built from the back: horns first, so that the face covers their roots, then
        // brow, eyes, mouth, teeth and the gold mark.
        a.Placed(r, r * 1.04f, 0, r / 50 * 0.8f, () =>
        {
            uint skin = awake ? 0xb42a1cu : 0x4a5670u;
            a.Solid(Twin("M60 26 C70 22 76 10 74 -8 C90 8 90 30 74 40 Z"), Mat.Bone, Edge.Round, 6, 2);
            a.Solid(Twin("M49.8 14 C70 14 82 28 82 48 C84 60 78 66 76 76 C70 90 60 98 49.8 98 Z"), Mat.Dyed(skin, 0.5f), Edge.Puff, 14, 2.4f);
            a.Solid(Twin("M49.8 36 L55 30 C66 30 76 34 82 42 C72 42 62 42 56 48 L52 62 L49.8 62 Z"), Mat.Dyed(skin, 0.5f), Edge.Round, 4, 1);
            a.Fill(Twin("M56 50 C62 44 70 44 76 48 C72 56 62 58 56 50 Z"), awake ? 0xffe060u : 0x88a8d0u);
            a.Fill(Twin("M49.8 74 C60 73 68 71 74 67 C72 84 62 90 49.8 90 Z"), 0x100406);
            a.Solid(Twin("M58 74 L64 73 L62 90 L59 84 Z"), Mat.Bone, Edge.Ridge, 2, 0.8f)
                .Solid(Twin("M52 75 L56 74.6 L54 81 Z"), Mat.Bone, Edge.Ridge, 2, 0.6f);
            a.Solid(Twin("M49.8 18 L54 26 L49.8 34 Z"), Mat.Gold, Edge.Ridge, 3, 1);
        });
        // These lie outside the scaled drawing, so their places are in units of r. An eye around x
        // = 66 there falls at 1 + 16 * 0.8 / 50, about 1.26 r, close to the 1.28 used here.
        if (awake) { a.Glow(r * 0.72f, r * 0.98f, r * 0.3f, 0xffc040, 0.8f).Glow(r * 1.28f, r * 0.98f, r * 0.3f, 0xffc040, 0.8f); }
        a.Canvas.Restore();
    }
}
