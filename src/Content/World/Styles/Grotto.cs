/*
 * Builds the furnishings of a cave temple, each as a Part in game units. Buddha lays out a body of
 * limbs and balls, carves it into one mesh dyed by position, then adds pedestal, petals and the
 * Wheel behind the head. Pillar stacks painted courses and sets the same small statue, made once
 * by Buddha, on its four sides. Candles stands alone and shares only the colours.
 */
using Bestiary;
using static Bestiary.Shorthand;

namespace World;

/// <summary>What monks have cut out of a mountain in a thousand years, and painted, and never finished.</summary>
public static partial class Grotto
{
    static readonly Vector3 Skin = Colour.Of(0xE6C698), Robe = Colour.Of(0xB8583C), Hair = Colour.Of(0x3E5A86), Gold = Colour.Of(0xE8BC5A),
        Clay = Colour.Of(0xC4A07C),
        Teal = Colour.Of(0x4E9C94), Cream = Colour.Of(0xF0DEB8);

    /// <summary>The one who sits and smiles, on a lotus, a wheel of light behind his head. He looks to -z; 12 times his size high.</summary>
    /// <param name="isGilded">Leaf upon leaf, as each king who came had to add one.</param>
    public static Part Buddha(float size, int triangles, bool isGilded = false)
    {
        var f = new Flesh { Symmetric = false };
        foreach (int x in new[] { -1, 1 })
        {
            f.Limb(0, V(x * 0.9f, 1.3f, -0.2f), V(x * 3.1f, 1.1f, 1.3f), 1.2f, 1.0f, 0.4f);
            // The shin ends beyond the middle, at -0.5 times its side, so the two cross in the
            // lap.
            f.Limb(0, V(x * 3.1f, 1.0f, 1.4f), V(x * -0.5f, 0.8f, 2.4f), 0.95f, 0.66f, 0.35f);
            f.Limb(0, V(x * 2.1f, 6.6f, 0), V(x * 2.8f, 4.2f, 0.1f), 0.76f, 0.66f, 0.35f);
            f.Limb(0, V(x * 2.8f, 4.2f, 0.1f), V(x * 0.5f, 2.7f, 2.0f), 0.62f, 0.46f, 0.3f);
            f.Ball(0, V(x * 1.7f, 6.5f, 0), 0.96f, 0.5f);
            f.Limb(0, V(x * 1.06f, 9.2f, 0), V(x * 1.02f, 8.0f, 0.05f), 0.18f, 0.24f, 0.08f);   // ears that have heard everything
            f.Limb(0, V(x * 0.2f, 9.02f, 0.98f), V(x * 0.64f, 8.98f, 0.80f), 0.10f, 0.08f, 0.06f);   // lids, half closed
        }
        f.Limb(0, V(0, 1.6f, 0), V(0, 6.2f, 0), 1.9f, 2.0f, 0.5f, 0, 0.8f, Vector3.UnitZ);
        f.Limb(0, V(0, 6.8f, 0), V(0, 7.8f, 0.05f), 0.72f, 0.7f, 0.3f);
        f.Limb(0, V(0, 8.3f, 0.1f), V(0, 9.3f, 0), 1.0f, 1.06f, 0.3f);
        f.Ball(0, V(0, 10.35f, -0.1f), 0.62f, 0.3f);
        f.Limb(0, V(0, 9.1f, 1.02f), V(0, 8.6f, 1.14f), 0.09f, 0.2f, 0.1f);
        f.Limb(0, V(-0.36f, 8.22f, 0.96f), V(0.36f, 8.22f, 0.96f), 0.12f, 0.12f, 0.08f);
        Vector3 Gilt(Vector3 p) => p.Y > 9.75f || p.Y > 8.6f && p.Z > 0.3f ? Hair * 1.3f : Colour.Of(0xF2C566) * (p.Y > 7.0f ? 1.08f : 0.94f);
        // Tested in order, with the front at -z although the limbs above put the face at +z: hair,
        // head and neck, hands in the lap, bare shoulder, and robe for the rest. The robe's edge
        // slants: it lies at x 0.4 where y is 4, and at x 1.4 where y is 6.
        Vector3 Dye(Vector3 p) => isGilded ? Gilt(p) : p.Y > 9.75f || p.Y > 8.6f && p.Z > 0.3f ? Hair : p.Y > 7.0f ? Skin : p.Y < 3.1f && p.Z < -1.3f
            && MathF.Abs(p.X) < 1 ? Skin
            : p.X - 0.5f * (p.Y - 4) > 0.4f && p.Y > 3.6f ? Skin : Robe;
        // Size 8 divides great statues from small ones here and below: carving step, petals and
        // the wheel's sides change with it.
        var m = new Part("seated_statue", Class.Obstacle) { Near = size > 8 ? 2800 : 500, Shade = size * 4 };
        float foot = size * 1.7f;
        // The weight climbs from 1 at y 7.4 to 2.6 at 8.2, favouring the head. A negative ridge
        // darkens the dye by up to 40%, a high one lightens it by up to 14%.
        m.Add(Stuff.Adobe, f.Carve(size > 8 ? 0.13f : 0.26f, triangles, p => 1 + 1.6f * Step(7.4f, 8.2f, p.Y), (p, ridge) =>
            Dye(p) * (1 - 0.4f * Step(-0.02f, -0.5f, ridge) + 0.14f * Step(0.4f, 1.4f, ridge)), new(60, size)), 0,
            Matrix4x4.CreateScale(size) * Matrix4x4.CreateTranslation(0, foot, 0));
        // Starts one size below the floor and closes at 1.9 sizes, above the statue's foot at 1.7,
        // so no gap shows between them.
        m.Lathe(Stuff.Stone, new(0, -size, 0), Clay, 20, 40, new Vector2(4.5f, 0) * size, new Vector2(4.3f, 1.5f) * size,
            new Vector2(3.6f, 1.9f) * size,
            new Vector2(4.2f, 2.8f) * size, new Vector2(0, 2.9f) * size);
        int petals = size > 8 ? 16 : 8;
        for (int i = 0; i < petals; i++)
        {
            var (z, x) = MathF.SinCos(i * MathF.Tau / petals);
            m.Add(Stuff.Plaster, Shapes.Lump(new Vector3(x * 4.1f, 1.15f, z * 4.1f) * size, new Vector3(0.86f, 0.95f, 0.86f) * size, 7, 5, 0, 1,
                i % 2 == 0 ? Teal : Cream), 70);
        }
        Wheel(m, new Vector3(0, 9 + 1.7f, 1.5f) * size, 3.3f * size, size > 8 ? 40 : 16);
        return m;
    }

    /// <summary>Rings of red, cream, teal and gold, the outermost of flames.</summary>
    static void Wheel(Part m, Vector3 at, float r, int sides)
    {
        Vector3[] hues = [Teal, Cream, Robe, Gold, Teal * 0.8f];
        m.Add(Stuff.Cloth, Shapes.Sheet(sides, 5, (u, v) =>
        {
            // On the rim the cosine is 1 and -1 by turns, so the points reach 1.08 r and 0.92 r.
            // The number of sides must be even, or the ring would not close on itself.
            float far = r * (0.2f + 0.8f * v) * (v > 0.95f ? 1 + 0.08f * MathF.Cos(u * sides * MathF.PI) : 1);
            var (sin, cos) = MathF.SinCos(u * MathF.Tau);
            return at + new Vector3(sin * far, cos * far, 0);
        }, Cream, null, (_, v) => hues[Math.Min((int)(v * 5), 4)]), 0);
    }

    /// <summary>Steps full of butter lamps. Every pilgrim lights one.</summary>
    public static Part Candles(int seed)
    {
        var m = new Part("candle_lamp", Class.Obstacle) { Near = 600, Seen = 2600, Shade = 16 };
        // Step tops lie at 1, 6 and 11, each step beginning where the last ends; the lowest goes
        // down to -10.
        for (int i = 0; i < 3; i++)
            m.Block(Stuff.Stone, new(0, i * 5 - 4, i * 3), Clay * (0.9f + 0.06f * i), 0.5f, new(15 - i * 2, i == 0 ? -6 : 0, 9 - i * 2.6f),
                new(15 - i * 2, 5, 9 - i * 2.6f));
        for (int i = 0; i < 9; i++)
        {
            Vector3 at = new((i % 3 - 1) * (8 - i / 3), 1.2f + i / 3 * 5, -6 + i / 3 * 5.4f);
            m.Lathe(Stuff.Gold, at, Gold, 6, 40, new(0.8f, -0.4f), new(1.7f, 1.4f), new(0, 1.2f));
            // Leaves one or two of the nine unlit: lamps 0 and 5 for seed 0, only lamp 4 for seed
            // 2.
            if ((i * 7 + seed) % 5 != 0) Den.Flames(m, at + new Vector3(0, 1.2f, 0), 2.4f, i + seed);
        }
        m.Lamps.Add(new(0, 20, -4));
        m.Lanterns.Add(new(0, 12, 0));
        return m;
    }

    /// <summary>A pillar that holds up the mountain, with a shelf of small saints on each side.</summary>
    public static Part Pillar(int seed, float high = 330)
    {
        var m = new Part("painted_pillar", Class.Obstacle) { Near = 1300, Shade = 54 };
        Vector3[] hues = [Clay, Teal * 0.9f, Cream, Robe, Clay * 1.1f, Teal, Cream * 0.94f];
        for (int i = 0; i < 7; i++)
        {
            // Courses are 27 high but only 26 apart, so they overlap by 1, as the last does with
            // the rock that begins at 172. A negative seed could give an index below zero.
            float y = i * 26 - 10, r = 38 - i * 1.5f;
            m.Block(Stuff.Plaster, new(0, y, 0), hues[(i + seed) % 7], 1.2f, new(r, 0, r), new(r, 24, r), new(r + 3, 25, r + 3),
                new(r + 3, 27, r + 3));
        }
        m.Lathe(Stuff.Rock, new(0, 172, 0), Clay * 0.8f, 9, 40, new(34, 0), new(30, 30), new(40, 80), new(70, high - 172));
        for (int side = 0; side < 4; side++)
        {
            var shelf = new Part();
            for (int i = 0; i < 3; i++)
                shelf.Place(Saint.Value, new((i - 1) * 22, 18 + 26 * (i % 2), -38), 0, 1);
            m.Join(shelf, Matrix4x4.CreateRotationY(-side * MathF.PI / 2));
        }
        return m;
    }

    /// <summary>
    /// Carved at first use and then shared by every pillar, twelve times in each, so it must not be
    /// changed afterwards.
    /// </summary>
    static readonly Lazy<Part> Saint = new(() => Buddha(1.25f, 220));
}
