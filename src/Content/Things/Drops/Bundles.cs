namespace ThingArt;

using static Forms;

/// <summary>What falls from the defeated: each kind has an outline of its own, so that one knows it from sixty units away.</summary>
static class Bundles
{
    static readonly Vector3 Lacquer = Colour.Of(0x9E2A22), Night = Colour.Of(0x2A2830), Teal = Colour.Of(0x2C7C86), Hide = Colour.Of(0x9A6A40),
        Blue = Colour.Of(0x2F5FA8);

    /// <summary>Trade goods and all sorts of things: a full sack with a patch, a smaller one leaning on it.</summary>
    public static Part Bag()
    {
        var m = new Part("tied_bag");
        m.Sack(Colour.Of(0xD0A468), new(-4, 0, 2), 17, 34, 3, Cord);
        var small = new Part();
        small.Sack(Colour.Of(0xB4683C), Vector3.Zero, 11, 22, 8, Gold * 0.8f);
        m.Lay(small, new(16, 0.5f, -7), -12, 20);
        return m;
    }

    /// <summary>A rolled letter with a seal, one end open.</summary>
    public static Part Scroll()
    {
        var m = new Part("sealed_scroll");
        Vector3 high = new(0, 6.4f, 0);
        m.Sweep(Stuff.Plain, Paper, 12, [high + new Vector3(-21, 0, 0), high + new Vector3(21, 0, 0)], _ => new(6, 6), 50, Vector3.UnitY);
        foreach (int x in new[] { -1, 1 })
        {
            m.Sweep(Stuff.Wood, Lacquer, 8, [high + new Vector3(x * 20, 0, 0), high + new Vector3(x * 27, 0, 0)], _ => new(2.4f), 50);
            m.Add(Stuff.Gold, Shapes.Lump(high + new Vector3(x * 28.5f, 0, 0), new(3.2f, 3.6f, 3.6f), 8, 5, 0, 1, Gold), 80);
            m.Hoop(Stuff.Plain, Paper * 0.72f, high + new Vector3(x * 21, 0, 0), 4.2f, 1.2f, 12, 4, Vector3.UnitX);
        }
        // the loose end runs out over the ground, with lines of writing
        Vector3 Loose(float u, float v) => new((u * 2 - 1) * 19.5f, 0.5f + 2.6f * MathF.Pow(v, 2) + 1.0f * MathF.Sin(v * 5), -26 + 23 * v);
        m.Add(Stuff.Plain, Shapes.Sheet(6, 6, Loose, Paper * 1.04f, null, (_, v) => Paper * (0.92f + 0.1f * v)), 80);
        for (int i = 0; i < 6; i++)
            m.Add(Stuff.Plain, Shapes.Sheet(1, 4,
                (u, v) => Loose(0.14f + i * 0.14f + u * 0.03f, 0.14f + v * (0.4f + i % 3 * 0.1f)) + new Vector3(0, 0.3f, 0), Night), 80);
        m.Hoop(Stuff.Cloth, Lacquer * 1.1f, high, 6.2f, 0.9f, 12, 4, Vector3.UnitX, 2.6f);
        m.Lathe(Stuff.Plain, new(0, 10.6f, -4.4f), Lacquer * 1.25f, 9, 40, new(3.6f, 0), new(3.4f, 1.4f), new(2.4f, 1.2f), new(0, 1.2f));
        return m;
    }

    /// <summary>A jar of glowing essence with a tied cloth over its mouth, and two crystals.</summary>
    public static Part Jar()
    {
        var m = new Part("essence_jar");
        var glaze = Colour.Of(0x6A4BC8);
        m.Lathe(Stuff.Jade, Vector3.Zero, glaze, 14, 60, new(7, 0), new(8.4f, 1.6f), new(14.4f, 10), new(15, 16), new(11.6f, 23),
            new(7, 26.4f), new(6.6f, 29));
        m.Lathe(Stuff.Gold, new(0, 14.6f, 0), Gold, 14, 40, new(15.2f, 0), new(15.6f, 0.6f), new(15.5f, 3), new(15, 3.4f));
        for (int i = 0; i < 7; i++)
        {
            float a = i * MathF.Tau / 7;
            m.Gem(Glow * 1.1f, new(MathF.Cos(a) * 15.4f, 16.4f, MathF.Sin(a) * 15.4f), 1.5f, 2.4f, 4);
        }
        m.Lathe(Stuff.Cloth, new(0, 28, 0), Lacquer * 1.15f, 14, 60, new(10.4f, -2.6f), new(7.6f, 0.2f), new(7.4f, 2.4f), new(5, 4.8f), new(0, 5.4f));
        m.Hoop(Stuff.Plain, Gold, new(0, 28.4f, 0), 7.7f, 0.8f);
        foreach (var (x, z, tip, size) in new[] { (17f, -8f, -24f, 1f), (13f, -15f, 16f, 0.7f), (-16f, -9f, 20f, 0.8f) })
        {
            var crystal = new Part();
            crystal.Lathe(Stuff.Jade, Vector3.Zero, Glow, 5, 10, new(3.4f, -1), new(4.2f, 8), new(0, 15));
            m.Lay(crystal, new(x, 0, z), tip, x * 9, size);
        }
        return m;
    }

    /// <summary>Arms and armour, tied up in a cloth with the hilt sticking out. The rare one is silk, gold and a jewel.</summary>
    public static Part EastEquipment(bool rare)
    {
        var m = new Part("wrapped_sword");
        Vector3 cloth = rare ? Colour.Of(0xC42E3C) : Teal, edge = rare ? Gold : Colour.Of(0xD8C8A0);
        m.Add(Stuff.Cloth, Shapes.Sheet(18, 8, (u, v) =>   // a pillow, pinched where it is tied
        {
            float a = u * MathF.Tau, b = (v - 0.5f) * MathF.PI, x = MathF.Cos(a) * MathF.Cos(b), z = MathF.Sin(a) * MathF.Cos(b),
                waist = 1 - 0.28f * MathF.Exp(-x * x * 14);
            return new(x * 24, MathF.Max(0, 7 + MathF.Sin(b) * 9 * waist + 0.8f * MathF.Sin(a * 7)), z * 13 * waist);
        }, cloth, null, (u, v) => (MathF.Abs(MathF.Cos(u * MathF.Tau)) > 0.80f ? edge : cloth) * (0.82f + 0.26f * v)), 75);
        m.Lay(Sheathed(rare ? Lacquer : Night, rare ? Gold : Gold * 0.72f, rare ? Blue : Colour.Of(0x6A5040), true, 78), new(2, 15.6f, 2), 7, 14);
        Knot(m, new(0, 17, 0), cloth * 1.12f, edge);
        if (rare) Spangle(m, new(0, 19, -4), Colour.Of(0x38E0A0));
        return m;
    }

    /// <summary>A round shield leaning on a pack, with a sword through its straps.</summary>
    public static Part WestEquipment(bool rare)
    {
        var m = new Part("shield_and_pack");
        Vector3 field = rare ? Blue : Colour.Of(0x8E3A2E), rim = rare ? Gold : Steel, pack = rare ? Colour.Of(0x6E2C58) : Hide;
        m.Block(Stuff.Cloth, new(0, 0, 6), pack, 3, new(19, 0, 8), new(20, 3, 9), new(19, 13, 8), new(14, 16, 5));
        foreach (int x in new[] { -1, 1 }) m.Bar(Stuff.Plain, pack * 0.5f, new(x * 10, 1, -3.4f), new(x * 10, 15.6f, -1), 3, 1);
        m.Lay(Sheathed(pack * 0.7f, rim, Colour.Of(0x4A3428), false, 84), new(0, 19, 7), -9, -8);
        var shield = new Part();   // built lying, then leaned against the pack
        shield.Lathe(Stuff.Plain, Vector3.Zero, field, 16, 50, new(16.5f, 0), new(13, 2.4f), new(5, 4), new(4.6f, 4));
        shield.Hoop(Stuff.Gold, rim, new(0, 0.4f, 0), 16.5f, 1.5f, 16);
        shield.Lathe(Stuff.Gold, new(0, 3.4f, 0), rim, 10, 60, new(5.4f, 0), new(4.6f, 2.6f), new(2, 4), new(0, 4.3f));
        for (int i = 0; i < 4; i++)
        {
            float a = i * MathF.PI / 2;
            var d = new Vector3(MathF.Cos(a), 0, MathF.Sin(a));
            shield.Bar(Stuff.Gold, rim, d * 5 + new Vector3(0, 4.2f, 0), d * 16 + new Vector3(0, 1.1f, 0), 2.2f, 0.8f);
        }
        if (rare) shield.Gem(Colour.Of(0xFF4A5A), new(0, 8.4f, 0), 3, 4);
        m.Join(shield, Matrix4x4.CreateRotationX(-1.05f) * Matrix4x4.CreateTranslation(-3, 14.4f, -11));
        return m;
    }

    /// <summary>Jewellery of the east: an eight-sided lacquer box, the lid aside, a jade ring and a hair pin.</summary>
    public static Part EastJewels(bool rare)
    {
        var m = new Part("jewel_box");
        Vector3 box = rare ? Lacquer * 1.15f : Night * 1.5f, trim = rare ? Gold : Gold * 0.75f;
        m.Lathe(Stuff.Plain, Vector3.Zero, box, 8, 25, new(12, 0), new(12.6f, 1), new(12.6f, 9.4f), new(11, 9.4f), new(11, 6));
        m.Lathe(Stuff.Cloth, new(0, 6.4f, 0), Gold * 0.9f, 8, 40, new(11, 0), new(0, 0.6f));
        foreach (float y in new[] { 0.4f, 8f })
            m.Lathe(Stuff.Gold, new(0, y, 0), trim, 8, 25, new(12.6f, 0), new(13.2f, 0.2f), new(13.2f, 1.6f), new(12.6f, 1.8f));
        var lid = new Part();
        lid.Lathe(Stuff.Plain, Vector3.Zero, box, 8, 25, new(13, 0), new(13, 2.6f), new(9, 5), new(0, 5.6f));
        lid.Gem(rare ? Glow : Jade, new(0, 7.6f, 0), 2.6f, 3);
        lid.Lathe(Stuff.Gold, Vector3.Zero, trim, 8, 25, new(13.2f, 0), new(13.6f, 0.3f), new(13.4f, 1.8f));
        m.Join(lid, Matrix4x4.CreateRotationZ(-1.0f) * Matrix4x4.CreateTranslation(19, 9.6f, 3));
        m.Hoop(Stuff.Jade, Jade * 1.2f, new(-2, 10.4f, -2), 6.2f, 1.9f, 16, 6, new(0.3f, 1, -0.5f));
        m.Bar(Stuff.Gold, Gold, new(-12, 9.4f, 8), new(8, 13, 4), 1.1f, 1.1f);
        m.Gem(Colour.Of(0xE85A6A), new(9.5f, 14, 3.8f), 2.4f, 3.2f);
        if (rare) Spangle(m, new(3.4f, 8.4f, 5), Colour.Of(0xFFD860));
        return m;
    }

    /// <summary>Jewellery of the west: a small chest with a round lid, a chain and pearls running over its edge.</summary>
    public static Part WestJewels(bool rare)
    {
        var m = new Part("jewel_chest");
        Vector3 box = rare ? Colour.Of(0x5A2A6E) : Wood, trim = rare ? Gold : Silver * 0.8f;
        m.Block(Stuff.Wood, Vector3.Zero, box, 0, new(15, 0, 10), new(15.6f, 10, 10.6f), new(13.8f, 10, 8.8f), new(13.8f, 7.6f, 8.8f));
        foreach (int x in new[] { -1, 0, 1 }) m.Bar(Stuff.Gold, trim, new(x * 12, 0, -10.8f), new(x * 12, 10.4f, -11.2f), x == 0 ? 4.4f : 2.4f, 1);
        m.Add(Stuff.Gold, Shapes.Lump(new(0, 8, 0), new(13, 3.6f, 8), 12, 5, 0.2f, 4, Gold, 0), 60);
        var lid = new Part();   // half a barrel on its hinge
        lid.Add(Stuff.Wood, Shapes.Sheet(2, 7, (u, v) =>
        {
            float a = v * MathF.PI;
            return new((u * 2 - 1) * 15.6f, MathF.Sin(a) * 7.6f, -10.6f + 10.6f * (1 - MathF.Cos(a)));
        }, box * 1.08f), 50);
        foreach (int x in new[] { -1, 1 })
        {
            lid.Add(Stuff.Wood, Shapes.Sheet(7, 1, (u, v) =>
            {
                float a = (x > 0 ? u : 1 - u) * MathF.PI;
                return new(x * 15.5f, MathF.Sin(a) * 7.6f * v, 10.6f * -MathF.Cos(a));
            }, box * 0.8f), 20);
            lid.Add(Stuff.Gold, Shapes.Sheet(1, 7, (u, v) =>
            {
                float a = v * MathF.PI;
                return new(x * 12 + (u * 2 - 1) * 1.5f, MathF.Sin(a) * 8.2f, 11.2f * -MathF.Cos(a));
            }, trim), 50);
        }
        m.Join(lid, Matrix4x4.CreateTranslation(0, 0, -10.6f) * Matrix4x4.CreateRotationX(1.15f) * Matrix4x4.CreateTranslation(0, 10.4f, 10.6f));
        for (int i = 0; i < 9; i++)
        {
            float t = i / 8f;
            m.Add(Stuff.Jade, Shapes.Lump(new(-9 + t * 8, 11.4f - 10 * t * t, -7 - t * 8.4f), new(1.7f), 6, 4, 0, 1, Colour.Of(0xE8DCD0)), 90);
        }
        m.Hoop(Stuff.Gold, Gold * 1.08f, new(6, 12.8f, -3), 4.2f, 1, 12, 4, new(0.2f, 0.7f, -1));
        m.Gem(rare ? Colour.Of(0xFF4A5A) : Colour.Of(0x5AA0E8), new(6.4f, 18, -1.6f), 2.6f, 3.2f);
        if (rare) Spangle(m, new(-5, 10.4f, 1), Glow);
        return m;
    }

    /// <summary>Two ears and two ends of a cloth tied over the bundle.</summary>
    static void Knot(Part m, Vector3 at, Vector3 colour, Vector3 edge)
    {
        m.Add(Stuff.Cloth, Shapes.Lump(at, new(4.4f, 3.6f, 4), 9, 5, 0.15f, 2, colour), 80);
        foreach (int z in new[] { -1, 1 })
        {
            m.Sweep(Stuff.Cloth, colour, 6, [at, at + new Vector3(z * 2, 5.5f, z * 6), at + new Vector3(z * 3, 8.5f, z * 13)],
                k => new Vector2(1.2f, 3.4f) * (1.15f - k * 0.7f), 70, Vector3.UnitY, (_, k) => k > 0.7f ? edge : colour);
            m.Sweep(Stuff.Cloth, colour * 0.94f, 6, [at, at + new Vector3(-z * 4, 1, z * 7), at + new Vector3(-z * 6, -6, z * 12)],
                k => new Vector2(1, 3) * (1.1f - k * 0.6f), 70, Vector3.UnitX, (_, k) => k > 0.7f ? edge : colour);
        }
    }

    /// <summary>The great jewel by which one knows a rare thing.</summary>
    static void Spangle(Part m, Vector3 at, Vector3 colour)
    {
        m.Gem(colour, at + new Vector3(0, 4.4f, 0), 4.2f, 6.4f, 7);
        m.Hoop(Stuff.Gold, Gold * 1.1f, at + new Vector3(0, 3.4f, 0), 4.6f, 0.9f, 10, 4);
        for (int i = 0; i < 4; i++)
        {
            float a = i * MathF.PI / 2 + 0.6f;
            var d = new Vector3(MathF.Cos(a), 0, MathF.Sin(a));
            m.Sweep(Stuff.Gold, Gold, 4, [
                at + d * 5, at + d * 5.6f + new Vector3(0, 3.6f, 0), at + d * 4 + new Vector3(0, 6.4f, 0)
            ], k => new(1 - k * 0.7f), 60);
        }
    }
}
