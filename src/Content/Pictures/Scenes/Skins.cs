/*
 * Supplies the materials of a scene: each method captures colours and sizes and returns a Skin, a
 * function that gives the colour of one Spot on a surface. Through the ref parameter it can also
 * bend the Normal, set Wet, or set Own, the light that the spot gives off itself. Walls, floors
 * and ground take their pattern from the place in the world, so it runs on across neighbouring
 * shapes, while lanterns, crystals, portals and banners rely on the Uv of their mesh. Stain, Along
 * and Joint are the shared helpers, and no skin keeps anything between spots.
 */
using static Artwork.Noise;

namespace Artwork;

/// <summary>What things of a scene are made of, painted by their place in the world.</summary>
static class Skins
{
    public static readonly Skin Dark = Plain(0x2a1a14), Gold = Plain(0xc89038, 0.3f), Red = Plain(0x8e2618, 0.4f);

    static float Stain(in Spot s, float size = 0.5f) => Fbm(s.At.X * size + s.At.Z * size * 0.6f, s.At.Y * size + s.At.Z * size * 0.8f, 4, 70);
    /// <summary>
    /// The level coordinate that runs along a wall: a face that looks along x is measured by z, and
    /// the other way round. Using the wrong one would smear the pattern into stripes.
    /// </summary>
    static float Along(in Spot s) => MathF.Abs(s.Normal.X) > MathF.Abs(s.Normal.Z) ? s.At.Z : s.At.X;

    /// <summary>
    /// 0 on a seam, which lies at every whole number, rising to 1 at a distance of wide. For v 2.98
    /// and wide 0.05 the distance is 0.02, two fifths of the way. Callers multiply it in to darken
    /// seams.
    /// </summary>
    static float Joint(float v, float wide)
    {
        v -= MathF.Floor(v);
        return Step(0, wide, MathF.Min(v, 1 - v));
    }

    /// <summary>Cut blocks with worn joints.</summary>
    public static Skin Blocks(uint colour, float high = 0.62f, float wide = 1.35f) => (ref Spot s) =>
    {
        // Half of the row number shifts every second course by half a block, so upright joints do
        // not run through.
        float row = MathF.Floor(s.At.Y / high), x = Along(s) / wide + row * 0.5f, brick = Hash((int)MathF.Floor(x), (int)row, 72), stain = Stain(s);
        // On top faces the height hardly changes and cannot count courses, so z takes its place.
        if (MathF.Abs(s.Normal.Y) > 0.7f)
        {
            row = MathF.Floor(s.At.Z / high);
            x = s.At.X / wide + row * 0.5f;
        }
        float gap = MathF.Min(Joint(x, 0.05f), Joint((MathF.Abs(s.Normal.Y) > 0.7f ? s.At.Z : s.At.Y) / high, 0.09f));
        return Rgb(colour) * (0.6f + 0.26f * brick + 0.42f * stain) * (0.55f + 0.45f * gap);
    };

    /// <summary>Paving that can be wet after rain.</summary>
    public static Skin Slabs(uint colour, float wet) => (ref Spot s) =>
    {
        float row = MathF.Floor(s.At.Z / 1.1f), x = s.At.X / 1.5f + row * 0.5f, slab = Hash((int)MathF.Floor(x), (int)row, 71);
        float gap = MathF.Min(Joint(x, 0.035f), Joint(s.At.Z / 1.1f, 0.045f)), pool = Step(0.4f, 0.62f, Fbm(s.At.X * 0.35f, s.At.Z * 0.22f, 4, 77));
        // Even dry-looking slabs keep 0.22 of the wetness, and pools get all of it; wet 0 turns
        // the mirror off.
        s.Wet = wet * (0.22f + 0.78f * pool);
        // The unevenness fades with distance: the value passes 1 at 20 metres and reaches 0 at 70,
        // beyond which tiny bumps would only flicker.
        float far = Clamp(1.4f - MathF.Abs(s.At.Z) * 0.02f);
        s.Normal += new Vector3(Fbm(s.At.X * 3, s.At.Z * 3, 2, 78) - 0.5f, 0, Fbm(s.At.X * 3 + 9, s.At.Z * 3, 2, 79) - 0.5f) * (0.07f * far);
        return Rgb(colour) * (0.62f + 0.35f * slab + 0.3f * Stain(s)) * (0.5f + 0.5f * gap) * (1 - 0.3f * pool * wet);
    };

    /// <summary>Rows of half-round tiles that run down a roof.</summary>
    public static Skin Tiles(uint colour, float wide = 0.34f) => (ref Spot s) =>
    {
        bool side = MathF.Abs(s.Normal.X) > MathF.Abs(s.Normal.Z);
        // Tiles run down the slope, so they are counted across it and their rows by height, 3.4 to
        // the metre. bend tilts the normal sideways within a tile, which makes a flat roof look
        // ribbed.
        float a = (side ? s.At.Z : s.At.X) / wide, f = a - MathF.Floor(a), bend = MathF.Cos(f * MathF.Tau) * 0.6f, row = s.At.Y * 3.4f;
        float near = 1 / (1 + MathF.Max(0, s.At.Z) * 0.03f);
        s.Normal = Vector3.Normalize(s.Normal + (side ? Vector3.UnitZ : Vector3.UnitX) * (bend * near));
        float lip = Step(0, 0.22f, row - MathF.Floor(row)), one = Hash((int)MathF.Floor(a), (int)MathF.Floor(row), 73);
        return Rgb(colour) * (0.62f + 0.3f * Stain(s) + 0.35f * one) * (0.62f + 0.38f * lip) * (1 - near * 0.4f * (1 - MathF.Sin(f * MathF.PI)));
    };

    /// <summary>Glazed stars with eight points on a ground of another colour.</summary>
    public static Skin Mosaic(uint ground, uint star, float size) => (ref Spot s) =>
    {
        float x = Along(s) / size, y = s.At.Y / size, one = Hash((int)MathF.Floor(x), (int)MathF.Floor(y), 74);
        // max(a, b) measures an upright square and (a + b) * 0.707 the same square turned by 45
        // degrees. The smaller of the two joins both into an eight-pointed star. With a 0.35 and b
        // 0 they give 0.35 and 0.25, so the spot lies in a point of the star.
        float a = MathF.Abs(x - MathF.Floor(x) - 0.5f), b = MathF.Abs(y - MathF.Floor(y) - 0.5f),
            reach = MathF.Min(MathF.Max(a, b), (a + b) * 0.707f);
        var colour = reach < 0.12f ? Rgb(0xe8c878) : reach < 0.3f ? Rgb(star) : reach < 0.34f ? Rgb(0xeee4cc) : Rgb(ground);
        return colour * (0.72f + 0.2f * one + 0.3f * Stain(s));
    };

    /// <summary>
    /// Half of stain is taken off first, so a Stain of 0.5 leaves the colour as it is and a higher
    /// stain only widens the swing. A larger size makes finer spots.
    /// </summary>
    public static Skin Plain(uint colour, float stain = 0.5f, float size = 0.8f) =>
        (ref Spot s) => Rgb(colour) * (1 - stain * 0.5f + stain * Stain(s, size));

    /// <summary>Walls of posts, plaster and lit paper windows.</summary>
    public static Skin Timber(uint wall, uint post, float light, float step = 2.1f, float storey = 3.4f) => (ref Spot s) =>
    {
        if (MathF.Abs(s.Normal.Y) > 0.6f) return Rgb(post);
        // cell is the place between two posts and high the height above the floor of the storey,
        // so both patterns repeat by themselves on walls of any size.
        float along = Along(s), c = along / step, cell = c - MathF.Floor(c), high = s.At.Y - MathF.Floor(s.At.Y / storey) * storey, stain = Stain(s);
        if (cell is < 0.09f or > 0.91f || high < 0.28f || high > storey - 0.3f) return Rgb(post) * (0.75f + 0.5f * stain);
        bool pane = high > 0.95f && high < storey - 0.75f && cell is > 0.18f and < 0.82f;
        if (!pane) return Rgb(wall) * (0.72f + 0.5f * stain);
        // Scales the pane to 4 by 4 squares; storey - 1.7 is its height, from 0.95 to storey -
        // 0.75. A storey of 1.7 or less has no pane and has returned before this division.
        float gx = (cell - 0.18f) / 0.64f * 4, gy = (high - 0.95f) / (storey - 1.7f) * 4, bar = MathF.Min(Joint(gx, 0.1f), Joint(gy, 0.1f));
        // One hash per window decides whether it is lit or nearly dark. The 9 added for positive x
        // gives the two sides of a street different windows.
        float burning = Hash((int)MathF.Floor(c), (int)MathF.Floor(s.At.Y / storey) + (s.At.X > 0 ? 9 : 0), 75) > 0.35f ? 1 : 0.1f;
        s.Own = new Vector3(1.3f, 0.62f, 0.2f) * (bar * burning * light * (0.65f + 0.5f * stain));
        return Vector3.Lerp(Rgb(post) * 0.7f, new(0.42f, 0.32f, 0.2f), bar);
    };

    /// <summary>Southern plaster with shutters.</summary>
    public static Skin Plaster(uint wall, uint shutter, float step = 2.3f, float storey = 3.1f) => (ref Spot s) =>
    {
        // cell is the distance from the middle of a window, 0 there and 0.5 halfway to the next.
        float stain = Stain(s, 0.7f), along = Along(s), c = along / step, cell = MathF.Abs(c - MathF.Floor(c) - 0.5f),
            high = s.At.Y - MathF.Floor(s.At.Y / storey) * storey;
        var p = Rgb(wall) * (0.74f + 0.45f * stain);
        if (MathF.Abs(s.Normal.Y) > 0.6f || high is < 0.14f) return p * 1.12f;
        // The tests go from the outside in and each relies on those before it: wall, shutters,
        // frame, then the dark pane. With a step of 2.3 the shutters reach 0.83 from the middle
        // and the pane 0.38.
        if (high is < 0.95f or > 2.5f || cell > 0.36f) return p;
        if (cell > 0.19f) return Rgb(shutter) * (0.7f + 0.5f * Joint(high * 5, 0.2f));
        if (cell > 0.165f || high is < 1.05f or > 2.4f) return p * 1.2f;
        return new Vector3(0.07f, 0.09f, 0.13f) * (1 + 2 * Step(1.2f, 2.4f, high));
    };

    /// <summary>A paper lantern with ribs.</summary>
    public static Skin Lantern(uint colour, float light) => (ref Spot s) =>
    {
        float rib = 0.75f + 0.25f * MathF.Cos(s.Uv.X * MathF.Tau * 10), cap = MathF.Abs(s.Uv.Y - 0.5f);
        // The top and bottom tenth are metal caps; they return before Own is set and so do not
        // glow.
        if (cap > 0.4f) return new(0.5f, 0.34f, 0.1f);
        s.Own = Rgb(colour) * (light * rib * (1.35f - cap * 2));
        return Rgb(colour) * rib * 0.6f;
    };

    /// <summary>Glow without shade: fire, crystals, far windows.</summary>
    public static Skin Shining(uint colour, float light) => (ref Spot s) =>
    {
        s.Own = Rgb(colour) * light * (0.7f + 0.6f * MathF.Pow(Clamp(s.Normal.Y * 0.5f + 0.5f), 1));
        return Rgb(colour) * 0.5f;
    };

    /// <summary>Six faces that each hold their own light, brighter to the tip and along the edges.</summary>
    public static Skin Crystal(uint colour, float light) => (ref Spot s) =>
    {
        // Uv.X * 6 counts the faces, which fits only a beam with six sides. Whole numbers are the
        // edges between them, where the pale light is added.
        float f = s.Uv.X * 6, edge = MathF.Abs(f - MathF.Round(f)), one = Hash((int)f, (int)(light * 40), 85),
            veil = Fbm(s.At.X * 2.2f + one * 7, s.At.Y * 1.3f, 3, 86);
        var c = Rgb(colour);
        s.Own = (c * (0.16f + 0.75f * one + 0.5f * veil) + new Vector3(0.6f, 0.8f, 1) * (0.55f * Step(0.07f, 0, edge) + 0.3f * MathF.Pow(one, 4)))
            * (light * (0.55f + 0.6f * s.Uv.Y));
        return c * 0.4f;
    };

    /// <summary>A curtain of light with turning rings of signs.</summary>
    public static Skin Portal(uint colour) => (ref Spot s) =>
    {
        // Measures from a centre at 0.42 of the height. Adding r * 5 to the angle twists the mist
        // more the further out it lies, which makes a whirl.
        float x = (s.Uv.X - 0.5f) * 2, y = (s.Uv.Y - 0.42f) * 2.4f, r = MathF.Sqrt(x * x + y * y), t = MathF.Atan2(y, x),
            mist = Fbm(x * 3 + MathF.Cos(t * 2 + r * 5), y * 3 + MathF.Sin(t * 2 + r * 5), 4, 88);
        // Two soft rings at 0.42 and 0.66, with signs in the band between. The angle is never
        // below -3.15, so t + 4 stays positive and the cast to int does not merge the cells round
        // 0.
        float ring = MathF.Exp(-MathF.Pow((r - 0.42f) * 26, 2)) + MathF.Exp(-MathF.Pow((r - 0.66f) * 32, 2)) * 0.8f,
            signs = r is > 0.46f and < 0.62f && Hash((int)((t + 4) * 7), (int)(r * 24), 89) > 0.62f ? 0.8f : 0;
        s.Own = Rgb(colour) * (0.35f + 1.1f * mist * Step(1.2f, 0.1f, r) + 2.4f * (ring + signs))
            + new Vector3(0.5f, 0.7f, 0.9f) * (ring + signs + MathF.Exp(-r * r * 16));
        return Rgb(colour) * 0.2f;
    };

    /// <summary>Hanging cloth with a golden border and a round sign.</summary>
    public static Skin Banner(uint colour) => (ref Spot s) =>
    {
        // u is 0 in the middle and 1 at either edge, so the border is mirrored. The 0.16 makes the
        // sign round on a cloth 0.8 times as wide as high.
        float u = MathF.Abs(s.Uv.X - 0.5f) * 2, v = s.Uv.Y, r = MathF.Sqrt(u * u * 0.16f + (v - 0.45f) * (v - 0.45f));
        bool gold = u is > 0.8f and < 0.9f || v is > 0.05f and < 0.075f || v is > 0.9f and < 0.925f || MathF.Abs(r - 0.13f) < 0.018f || r < 0.05f;
        return (gold ? new(0.78f, 0.52f, 0.16f) : Rgb(colour)) * (0.8f + 0.4f * Stain(s, 1.4f));
    };

    /// <summary>
    /// For negative numbers the remainder is 0 or -1, so the stripes go on alternating across 0.
    /// </summary>
    public static Skin Stripes(uint a, uint b, float wide = 0.7f) =>
        (ref Spot s) => Rgb((int)MathF.Floor(Along(s) / wide) % 2 == 0 ? a : b) * (0.8f + 0.35f * Stain(s));

    /// <summary>Planks along a hull or a deck.</summary>
    public static Skin Planks(uint colour, float wide = 0.32f) => (ref Spot s) =>
    {
        bool flat = MathF.Abs(s.Normal.Y) > 0.75f;
        // Boards are counted across the deck or up the hull, and the hash gives each its own tone,
        // changing again every few metres along z as if boards were butted.
        float a = (flat ? s.At.X : s.At.Y) / wide, one = Hash((int)MathF.Floor(a), flat ? (int)(s.At.Z / 3) : (int)(s.At.Z / 4), 83);
        float grain = Fbm(s.At.Z * 0.7f + one * 9, (flat ? s.At.X : s.At.Y) * 7, 3, 84);
        return Rgb(colour) * (0.6f + 0.4f * one + 0.3f * grain) * (0.5f + 0.5f * Joint(a, 0.08f));
    };

    /// <summary>Open water: small waves bend the mirror.</summary>
    public static Skin Water(uint colour, float rough = 1) => (ref Spot s) =>
    {
        float x = s.At.X, z = s.At.Z, e = 0.12f;
        float Wave(float a, float b) => Fbm(a * 0.55f, b * 1.1f, 3, 90) * 0.7f + Fbm(a * 2.1f, b * 3.4f, 2, 91) * 0.22f;
        float h = Wave(x, z), calm = 1 / (1 + MathF.Abs(z) * 0.015f);
        // The slope comes from wave heights 0.12 apart in x and z. It replaces the normal of the
        // mesh, so this suits only level water. calm flattens the waves with distance, to half at
        // about 67 metres.
        s.Normal = Vector3.Normalize(new((h - Wave(x + e, z)) / e * 0.16f * rough * calm, 1, (h - Wave(x, z + e)) / e * 0.16f * rough * calm));
        s.Wet = 1;
        s.Own = Rgb(colour) * (0.7f + 0.6f * h);   // light from the depth; no shadow falls on water
        return Rgb(colour) * 0.12f;
    };

    /// <summary>Wind-blown sand with ripples that die out in the distance.</summary>
    public static Skin Sand(uint colour) => (ref Spot s) =>
    {
        float x = s.At.X, z = s.At.Z, warp = Fbm(x * 0.12f, z * 0.12f, 3, 95) * 9, fade = 1 / (1 + MathF.Max(0, z) * 0.03f);
        // Ripples run slantwise with crests about 1.2 metres apart; warp bends their lines so they
        // do not look ruled.
        float wave = MathF.Cos((x * 0.8f + z * 1.5f + warp) * 3.1f);
        s.Normal = Vector3.Normalize(s.Normal + new Vector3(0.8f, 0, 1.5f) * (wave * 0.13f * fade));
        return Rgb(colour) * (0.86f + 0.22f * Fbm(x * 0.3f, z * 0.3f, 4, 96) + 0.05f * Hash((int)(x * 60), (int)(z * 60), 97));
    };

    /// <summary>Bare rock in layers; what faces up carries snow, moss or sand.</summary>
    public static Skin Rock(uint stone, uint top, float cover = 0.6f, float scale = 1) => (ref Spot s) =>
    {
        float x = s.At.X * scale, y = s.At.Y * scale, z = s.At.Z * scale, e = 0.15f;
        float Rough(float a, float b, float c) =>
            Crest(a * 0.35f + c * 0.2f, b * 0.6f + c * 0.3f, 4, 101) + 0.5f * Fbm(a * 1.3f + c, b * 1.7f, 3, 102);
        float h = Rough(x, y, z);
        // Tilts the normal away from where the rock rises, found by comparing the roughness at
        // three nearby points. That makes four samples a spot, so this is a costly skin.
        s.Normal = Vector3.Normalize(s.Normal + new Vector3(h - Rough(x + e, y, z), h - Rough(x, y + e, z), h - Rough(x, y, z + e)) * 2.2f);
        float layer = 0.85f + 0.3f * Fbm(x * 0.08f, y * 1.1f + Fbm(x * 0.2f, z * 0.2f, 2, 103) * 3, 3, 104);
        // Reads the normal after it was bent, so small ledges on a steep face catch cover too. A
        // higher cover means less of it: at 0.6 it starts at 0.48 and is full at 0.7, before noise
        // shifts the border.
        float on = Step(cover - 0.12f, cover + 0.1f, s.Normal.Y + (Fbm(x * 0.8f, z * 0.8f, 3, 105) - 0.5f) * 0.5f);
        return Vector3.Lerp(Rgb(stone) * (0.6f + 0.55f * h) * layer, Rgb(top) * (0.86f + 0.2f * h), on);
    };

    public static Skin Grass(uint colour, uint dry) => (ref Spot s) =>
    {
        // The slow noise chooses between green and dry patches, the fast one darkens and lightens
        // single tufts.
        float n = Fbm(s.At.X * 0.25f, s.At.Z * 0.25f, 4, 111), blade = Fbm(s.At.X * 5, s.At.Z * 5, 2, 112);
        return Vector3.Lerp(Rgb(colour), Rgb(dry), Step(0.35f, 0.7f, n)) * (0.6f + 0.75f * blade);
    };

    /// <summary>Single leaves between two colours; light comes through them.</summary>
    public static Skin Petals(uint colour, uint light) => (ref Spot s) =>
    {
        var c = Vector3.Lerp(Rgb(colour), Rgb(light), s.Uv.X * s.Uv.X * 0.8f + s.Uv.Y * 0.2f) * s.Tint.X;
        // A little light of its own keeps leaves in shadow from going black.
        s.Own = c * 0.12f;
        return c;
    };

    /// <summary>Leaves or needles: many small facets, lighter at the tips. frost = snow on what faces up.</summary>
    public static Skin Leaves(uint colour, uint light, float frost = 0) => (ref Spot s) =>
    {
        float a = Value(s.At.X * 9 + s.At.Y * 3, s.At.Z * 9 - s.At.Y * 5, 115), b = Value(s.At.X * 17, s.At.Y * 15 + s.At.Z * 11, 116),
            c = Fbm(s.At.X * 1.6f, s.At.Y * 1.6f + s.At.Z, 2, 117);
        // Kept before the normal is bent, so that frost follows the bough as a whole and not each
        // random facet.
        var up = s.Normal.Y;
        s.Normal = Vector3.Normalize(s.Normal + new Vector3(a - 0.5f, b - 0.35f, c - 0.5f) * 1.5f);
        var p = Vector3.Lerp(Rgb(colour), Rgb(light), Clamp(a * b * 1.7f + s.Uv.Y * 0.25f)) * (0.45f + 0.75f * c);
        return frost > 0 ? Vector3.Lerp(p, new(0.86f, 0.91f, 0.97f), Step(0.52f, 0.68f, c * 0.75f + a * 0.25f + up * 0.12f) * frost) : p;
    };
}
