/*
 * Makes the den's movable furnishings: fire, lights, crates, treasure and torn banners. Most
 * methods return a new part around its own origin, while Flames and Banner add to a part that the
 * caller owns. Brazier builds its fire through Flames, which other styles call too; since Flames
 * draws only the sheets, whoever calls it must add the lamps. Variety comes from the seed alone,
 * so equal seeds give equal things.
 */
namespace World;

// Fire, loot and cloth.
public static partial class Den
{
    /// <summary>Iron bowl on three legs with burning logs.</summary>
    public static Part Brazier(float size = 1, int seed = 0)
    {
        var m = new Part("brazier", Class.Obstacle);
        // Height of the bowl, from which embers, fire and lights are measured. Everything is
        // multiplied by size, so the brazier scales about its foot.
        float h = 11 * size;
        for (int i = 0; i < 3; i++)
        {
            float a = i * MathF.Tau / 3 + seed;
            var d = new Vector3(MathF.Cos(a), 0, MathF.Sin(a));
            m.Bar(Stuff.Plain, Iron, d * 4.2f * size, d * 2.4f * size + new Vector3(0, h + 2 * size, 0), 0.7f * size, 0.7f * size);
        }
        m.Lathe(Stuff.Plain, new(0, h - 2 * size, 0), Iron, 10, 40, new Vector2(1.2f, 0) * size, new Vector2(3.6f, 1.4f) * size,
            new Vector2(4.8f, 4.4f) * size, new Vector2(5.3f, 4.6f) * size, new Vector2(4.4f, 4.7f) * size, new Vector2(3.6f, 3.4f) * size,
            new Vector2(0, 3.2f) * size);
        m.Add(Stuff.Lamp, Shapes.Lump(new(0, h + 1.6f * size, 0), new Vector3(3.7f, 1.5f, 3.7f) * size, 8, 4, 0.4f, seed, Colour.Of(0xFF7A2A)), 40);
        Flames(m, new(0, h + 1.4f * size, 0), 7.5f * size, seed);
        m.Lamps.Add(new(0, h + 9 * size, 0));
        m.Lanterns.Add(new(0, h + 6 * size, 0));
        return m;
    }

    /// <summary>Three sheets through one middle, each at another moment of the fire; turned about it, so that none is ever a mere line.</summary>
    public static void Flames(Part m, Vector3 foot, float size, int seed)
    {
        for (int i = 0; i < 3; i++)
        {
            // The sheets stand 60 degrees apart, which spreads three two-sided planes evenly over
            // a half turn. moment picks one of the pictures that lie side by side in the fire's
            // texture; the steps of 5 and 3 give sheets and seeds different ones.
            float turn = i * MathF.PI / 3 + seed, moment = (i * 5 + seed * 3) % Paintbox.Moments;
            m.Add(Stuff.Fire, Shapes.Sheet(1, 5, (u, v) =>
            {
                // Each sheet twists by 1.5 radians on its way up, and is 2 sizes wide and 4 high.
                float at = turn + v * 1.5f, aside = (u * 2 - 1) * size;
                return foot + new Vector3(MathF.Cos(at) * aside, v * size * 4, MathF.Sin(at) * aside);
            }, Vector3.One, (u, v) => new((moment + u) / Paintbox.Moments, v)), 80);
        }
    }

    /// <summary>
    /// Hangs from its origin: the body reaches down to -5, so it is placed by its upper end. The
    /// lamp point sits at z = -2, just outside the glass of radius 1.6.
    /// </summary>
    public static Part Lantern()
    {
        var m = new Part("iron_lantern", Class.Obstacle);
        m.Lathe(Stuff.Plain, new(0, -5, 0), Iron, 6, 30, new(1.5f, 0), new(1.7f, 0.7f));
        m.Lathe(Stuff.Pane, new(0, -4.3f, 0), Colour.Of(0xF6D79A), 6, 20, new(1.35f, 0), new(1.6f, 3));
        m.Lathe(Stuff.Plain, new(0, -1.3f, 0), Iron, 6, 30, new(2, 0), new(0.5f, 1.5f), new(0.2f, 2.6f));
        m.Lamps.Add(new(0, -3, -2));
        m.Lanterns.Add(new(0, -3, 0));
        return m;
    }

    public static Part Crates(int seed)
    {
        var m = new Part("crate_pile", Class.Obstacle);
        var random = new Random(seed);
        m.Place(Western.Crate(4.6f), Vector3.Zero, 0.2f);
        m.Place(Western.Barrel(), new(9, 0, 2));
        if (seed % 2 == 0) m.Place(Western.Crate(3.8f), new(1, 8.6f, 0), 0.7f);
        Eastern.Goods(m, new(-8, 0, -1), random, 1.5f);
        return m;
    }

    /// <summary>A heap of coins with a chest, a vase and a gilded shield.</summary>
    public static Part Loot(int seed)
    {
        var m = new Part("loot_crate", Class.Obstacle);
        m.Add(Stuff.Scales, Shapes.Lump(new(0, 0, 0), new(11, 5.5f, 9), 12, 6, 0.35f, seed, Gold * 1.1f, -0.1f), 35);
        // The hash of index and seed sets how far out each coin lies, from 6 onwards, so the
        // scatter is the same on every call.
        for (int i = 0; i < 26; i++)
        {
            float a = i * 2.4f, r = 6 + 8 * Noise.Hash(i, seed);
            m.Lathe(Stuff.Gold, new(MathF.Cos(a) * r, 0.1f, MathF.Sin(a) * r), Gold, 6, 30, new(0.9f, 0), new(0.9f, 0.35f), new(0, 0.35f));
        }
        m.Block(Stuff.Wood, new(4, 2, 5), Timber * 0.8f, 0, new(6, 0, 4), new(6, 5, 4));
        m.Block(Stuff.Gold, new(4, 4, 5), Gold, 0, new(6.3f, 0, 4.3f), new(6.3f, 1.2f, 4.3f));
        // The lid is a thick sweep closed by its doubled ends: the radius is 0.1 at the outermost
        // points and 4 just 0.2 further in. Between them it spans -2 to 10, the width of the
        // chest.
        m.Sweep(Stuff.Wood, Timber * 0.8f, 8, [new(-2.2f, 8, 8.6f), new(-2, 8, 8.6f), new(10, 8, 8.6f), new(10.2f, 8, 8.6f)],
            k => new Vector2(k is 0 or 1 ? 0.1f : 4), 40);
        m.Lathe(Stuff.Plain, new(-8, 2, 3), Colour.Of(0x2F8E9C), 9, 70, new(1.6f, 0), new(3.4f, 4), new(3.2f, 7), new(1.4f, 10),
            new(2, 12), new(0, 11.6f));
        m.Open(Opening.Shields, new(-3, 1, -9), 11, 11);
        return m;
    }

    /// <summary>A torn cloth from some other town, hung by its upper edge. Emblems: ring, stripes, sun, chevrons.</summary>
    public static void Banner(Part m, Vector3 top, float yaw, float width, float drop, int seed)
    {
        var part = new Part();
        var field = Dyes[seed % 6];
        // Keeps the mark apart from the field. Odd seeds take Dyes[4], which is the field of seed
        // % 6 == 4 alone, and that is always an even seed. Seeds must not be negative, for the
        // remainder serves as an index.
        var mark = seed % 6 == 4 ? Dyes[0] : seed % 2 == 0 ? Gold : Dyes[4];
        part.Peg(Stuff.Wood, Timber, new(-width / 2 - 2, 0.5f, 0), new(width / 2 + 2, 0.5f, 0), 0.8f);
        const int n = 8;
        // Rounded to the column, so that a column always gets the same tear however u was
        // computed.
        float Torn(float u) => 0.16f * Noise.Hash((int)MathF.Round(u * n), seed, 7);
        // Here v = 1 is the upper edge, at y = 0 and without any sway; the waves grow towards the
        // bottom. The emblems go through the same function, so they follow the folds, 0.35 in
        // front of the cloth.
        Vector3 At(float u, float v) =>
            new((u - 0.5f) * width * (0.94f + 0.06f * v), -drop * (1 - v), MathF.Sin(v * 6 + u * 3 + seed) * 1.4f * (1 - v));
        part.Add(Stuff.Cloth, Shapes.Sheet(n, 8, (u, v) => At(u, float.Lerp(Torn(u), 1, v)), field, null,
            (u, v) => (u is < 0.1f or > 0.9f || v > 0.93f ? mark : field) * (0.8f + 0.22f * v)), 80);
        for (int i = 0; i < 3; i++)
        {
            float v0 = 0.74f - i * 0.2f;
            bool ring = seed % 4 is 0 or 2;
            part.Add(Stuff.Cloth, ring ? Shapes.Sheet(12, 1, (a, b) =>
            {
                // The middle ring is nearly filled and reads as a disc. Below, width / drop turns
                // a share of the width into one of the height, which keeps the ring round: at 17
                // by 42, a radius of 0.26 is 4.4 both ways.
                float r = float.Lerp(0.26f - i * 0.03f, i == 1 ? 0.02f : 0.15f, b);
                return At(0.5f + MathF.Cos(a * MathF.Tau) * r, v0 + MathF.Sin(a * MathF.Tau) * r * width / drop) - new Vector3(0, 0, 0.35f);
            }, mark) : Shapes.Sheet(6, 1, (a, b) =>
                At(0.16f + a * 0.68f, v0 + b * 0.06f + (seed % 4 == 1 ? 0.14f * MathF.Abs(a - 0.5f) : 0)) - new Vector3(0, 0, 0.35f), mark), 80);
        }
        // Turns first and moves afterwards, so the cloth swings about the middle of its upper
        // edge.
        m.Join(part, Matrix4x4.CreateRotationY(yaw) * Matrix4x4.CreateTranslation(top));
    }
}
