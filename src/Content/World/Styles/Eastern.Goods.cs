/*
 * Builds a market stall and the loose goods that lie on it or stand alone. Stall sets up posts,
 * striped awning and counter, then hands the counter places, the ground at both ends and the back
 * to Offer, Beside and Behind, which choose by the kind of wares. Goods draws one basket, jar or
 * stack of bales into a part it is given; Ware wraps a single one as a model. One Random runs
 * through a whole stall, so adding or moving a draw changes whatever is drawn after it.
 */
namespace World;

// Stalls and what lies on them.
public static partial class Eastern
{
    /// <param name="far">Only posts, awning and counter.</param>
    public static Part Stall(int seed, Wares wares = Wares.Food, bool far = false)
    {
        // The far version is made by calling this method again with the same seed, so its cloth
        // keeps its colour; its own Far is null, which ends the recursion.
        var m = new Part("market_stall", Class.Obstacle) { Near = 380, Far = far ? null : () => Stall(seed, wares, true) };
        var random = new Random(seed);
        float w = 19, d = 10;
        int stripes = 8;
        Vector3[] hues = [Colour.Of(0xC9402E), Colour.Of(0x2F7F8C), Colour.Of(0xE09A2E), Colour.Of(0x5E8A3C), Colour.Of(0x8A4C86)];
        // The seed must not be negative, since a negative remainder would be an index outside the
        // array.
        var hue = hues[seed % hues.Length];
        var pale = Colour.Of(0xF5E6C8);
        // Here u runs across the stall and v from the low front edge (z -16, height 22.5) to the
        // back (z 11, height 30.5), less the sag.
        Vector3 Awning(float u, float v) => new((u * 2 - 1) * (w + 2),
            22.5f + v * 8 - 1.8f * MathF.Sin(v * MathF.PI) - 1.3f * MathF.Pow(MathF.Sin(u * MathF.PI * 2), 2), float.Lerp(-d - 6, d + 1, v));
        // The post's x and z are turned back into the awning's u and v, so the overhangs of 2, 6
        // and 1 must agree with Awning. Front posts come out about 22 high, back posts about 28.9.
        foreach (int x in new[] { -1, 1 }) foreach (int z in new[] { -1, 1 })   // posts end just under the cloth
            m.Bar(Stuff.Wood, Colour.Of(0x9B6B43), new(x * w, 0, z * d),
                new(x * w, Awning(0.5f + x * w / (w + 2) / 2, (z * d + d + 6) / (2 * d + 7)).Y - 1, z * d), 0.8f, 0.8f);
        for (int i = 0; i < stripes; i++)
        {
            var c = i % 2 == 0 ? hue : pale;
            float Across(float u) => (i + u) / stripes;
            m.Add(Stuff.Cloth, Shapes.Sheet(2, far ? 1 : 4, (u, v) => Awning(Across(u), v), c), 70);   // meets the hanging edge at each corner
            // Two steps across give u = 0, 0.5 and 1, so the exact test for 0.5 finds the middle
            // point, which hangs 4.6 against 2.9 at the corners and makes a tongue.
            m.Add(Stuff.Cloth, Shapes.Sheet(2, 1,
                (u, v) => Awning(Across(u), 0) - new Vector3(0, (1 - v) * (u == 0.5f ? 4.6f : 2.9f), 0.3f * (1 - v)), c * 0.97f), 70);
        }
        m.Block(Stuff.Wood, new(0, 0, -3), Colour.Of(0xA9794E), 0, new(w - 1, 0, 5.5f), new(w - 1, 9.6f, 5.5f), new(w + 0.5f, 9.8f, 6.6f),
            new(w + 0.5f, 11, 6.6f));
        m.Add(Stuff.Cloth,
            Shapes.Sheet(far ? 1 : 10, 1, (u, v) => new((u * 2 - 1) * (w - 2), 3 + v * 8.2f, -10.1f - 0.5f * MathF.Sin(u * 60)), hue * 0.9f), 70);
        if (far) return m;
        for (int i = 0; i < 5; i++) Offer(m, wares, new(-w + 4 + i * (w - 4) / 2, 11, -3 + random.Next(-1, 1f)), random);
        Beside(m, wares, new(-w - 6, 0, -6), random);
        Beside(m, wares, new(w + 7, 0, -3), random);
        Behind(m, wares, w, d);
        foreach (int x in new[] { -1, 1 }) m.Place(Lantern(1.8f), new(x * (w - 4), 19, -d + 1));
        return m;
    }

    public static Part Ware(int seed)
    {
        var m = new Part("goods_crate", Class.Obstacle) { Seen = 900, Shade = 5 };
        Goods(m, Vector3.Zero, new Random(seed));
        return m;
    }

    /// <summary>
    /// The order matters: Goods casts a drawn number to this type, and the value 0 comes up twice
    /// as often as the others.
    /// </summary>
    public enum Good { Fruit, Jar, Cloth }

    /// <summary>A basket of fruit, a jar or some bales of cloth.</summary>
    public static void Goods(Part m, Vector3 at, Random random, float size = 1, Good? kind = null)
    {
        Vector3[] fruit = [Colour.Of(0xE0662E), Colour.Of(0xD23B32), Colour.Of(0x9DB33C), Colour.Of(0xE8B93C), Colour.Of(0x7C3F6B)];
        // Draws of 0 to 3 become -1, 0, 1, 2 and then 0, 0, 1, 2. A given kind skips this draw.
        switch (kind ?? (Good)Math.Max(0, random.Next(4) - 1))   // half of all are baskets
        {
            case Good.Fruit:
                m.Lathe(Stuff.Wood, at, Colour.Of(0xC79A5E), 8, 50, new(2.4f * size, 0), new(3.3f * size, 2.4f * size), new(3.0f * size, 2.6f * size),
                    new(0, 2.2f * size));
                var hue = fruit[random.Next(fruit.Length)];
                foreach (var (count, r, y) in new[] { (6, 1.95f, 2.7f), (3, 0.9f, 3.7f) })
                    for (int i = 0; i < count; i++)
                    {
                        // Adding y to the index turns the two rings against each other: the lower
                        // starts at 162 degrees, the upper at 84.
                        var (sin, cos) = MathF.SinCos((i + y) * MathF.Tau / count);
                        m.Add(Stuff.Plain, Shapes.Lump(at + new Vector3(cos * r, y, sin * r) * size, new Vector3(0.95f * size), 5, 3, 0, i,
                            hue * random.Next(0.9f, 1.08f)), 150);
                    }
                break;
            case Good.Jar:
                var glaze = random.Next(2) == 0 ? Colour.Of(0x6F8F9B) : Colour.Of(0xB5764A);
                m.Lathe(Stuff.Plain, at, glaze, 9, 70, new(1.3f * size, 0), new(2.4f * size, 2 * size), new(2.5f * size, 3.4f * size),
                    new(1.2f * size, 5 * size), new(1.5f * size, 5.8f * size), new(0, 5.6f * size));
                break;
            default:
                Vector3[] dyes = [Colour.Of(0xB0483C), Colour.Of(0x3E6C88), Colour.Of(0xC79C52), Colour.Of(0x74875A), Colour.Of(0x7A5270)];
                for (int i = 0; i < 3; i++)
                {
                    var c = dyes[random.Next(dyes.Length)];
                    // Two bales lie side by side at z -1.2 and 1.2, and the third rests in the
                    // groove between them.
                    float y = i == 2 ? 3 : 1.1f, z = i == 2 ? 0 : i * 2.4f - 1.2f;
                    m.Sweep(Stuff.Cloth, c, 7, [
                        at + new Vector3(-3, y, z) * size, at + new Vector3(-2.9f, y, z) * size, at + new Vector3(2.9f, y, z) * size,
                        at + new Vector3(3, y, z) * size
                    ], k => new Vector2(k is 0 or 1 ? 0.1f : 1.2f) * size, 60);   // round, though it has few sides
                }
                break;
        }
    }
}
