/*
 * Builds three furnishings of a cave temple: a domed shrine, a shelf of scrolls and a field of
 * mats. Each method stands alone and returns a finished part. Variation comes from the seed, by
 * remainder or by Noise.Hash over a piece's row and column, not from a running Random; so one
 * piece can be left out or changed without altering the others.
 */
namespace World;

// What pilgrims left, and what the monks read.
public static partial class Grotto
{
    /// <summary>White steps, a dome, thirteen rings of gold: somebody wise lies below it.</summary>
    public static Part Stupa(int seed)
    {
        var m = new Part("white_stupa_statue", Class.Obstacle) { Near = 700, Seen = 2600 };
        var lime = Colour.Of(0xF4E6CC);
        // The steps narrow by 2.6 each and end at height 8, where the dome begins. The lowest also
        // goes down to -8, so sloping ground leaves no gap.
        for (int i = 0; i < 3; i++)
            m.Block(i == 1 ? Stuff.Frieze : Stuff.Plaster, new(0, i * 4 - 4, 0), i == 1 ? Robe : lime, 0.6f,
                new(17 - 2.6f * i, i == 0 ? -4 : 0, 17 - 2.6f * i),
                new(17 - 2.6f * i, 4, 17 - 2.6f * i));
        m.Lathe(Stuff.Plaster, new(0, 8, 0), lime, 14, 60, new(9, 0), new(11, 3), new(12, 9), new(10.4f, 14), new(6, 18), new(4, 18.6f));
        m.Lathe(Stuff.Plain, new(0, 8, 0), seed % 2 == 0 ? Teal : Robe, 14, 40, new(12.1f, 7), new(12.5f, 8.2f), new(12, 9.6f));
        m.Block(Stuff.Plaster, new(0, 26, 0), lime, 0.4f, new(4.6f, 0, 4.6f), new(5.4f, 4.4f, 5.4f), new(4, 5, 4));
        // Each of the nine pairs makes one ring, a wide edge and a narrower one 1.1 above it. The
        // last pair ends at 16.3, and the closing point at 19 forms the tip.
        m.Lathe(Stuff.Gold, new(0, 31, 0), Gold, 9, 30, [.. Enumerable.Range(0, 9).SelectMany(i =>
            new[] { new Vector2(3.7f - 0.36f * i, i * 1.9f), new Vector2(2.8f - 0.28f * i, i * 1.9f + 1.1f) }), new(0, 19)]);
        return m;
    }

    /// <summary>The words of the teacher, copied a thousand times so that one would be left.</summary>
    public static Part Scrolls(int seed)
    {
        var m = new Part("scroll_crate", Class.Obstacle) { Near = 420, Seen = 1800 };
        var wood = Colour.Of(0x7E4E34);
        const float half = 23, high = 36, deep = 6;
        for (int i = 0; i < 5; i++) m.Bar(Stuff.Wood, wood * (1 + 0.04f * i), new(-half, i * high / 4 + 1, 0),
            new(half, i * high / 4 + 1, 0), deep * 2, 1.3f);
        foreach (int x in new[] { -1, 1 }) m.Bar(Stuff.Wood, wood * 1.1f, new(x * half, -1, 0), new(x * half, high + 3, 0), deep * 2 + 1, 1.6f);
        // Two panels 0.2 apart run in opposite directions, so the back can be seen from both
        // sides.
        m.Flat(Stuff.Wood, new(half, 0, deep - 1), new(-half * 2, 0, 0), new(0, high, 0), wood * 0.7f);
        m.Flat(Stuff.Wood, new(-half, 0, deep - 1.2f), new(half * 2, 0, 0), new(0, high, 0), wood * 0.5f);
        Vector3[] hues = [Cream, Colour.Of(0xD8BC84), Robe, Teal, Cream * 0.94f];
        for (int row = 0; row < 4; row++) for (int i = 0; i < 11; i++)
        {
            // The hash is compared with 0.16, so about one place in six stays empty. The colour
            // and the length use seed + 1 and seed + 2 to be independent of this choice.
            if (Noise.Hash(i, row, seed) < 0.16f) continue;   // lent, and never brought back
            // The eleven places reach from -19.5 to 19.5, inside the uprights at 23; y starts 3.4
            // above each row's base, clear of the board, whose top is at 1.65.
            float x = (i - 5) * 3.9f, y = row * high / 4 + 3.4f;
            m.Peg(Stuff.Plain, hues[(int)(Noise.Hash(i, row, seed + 1) * 5)], new(x, y, deep - 2),
                new(x, y, -deep - 0.6f - Noise.Hash(i, row, seed + 2)), 1.6f, 6);
        }
        return m;
    }

    /// <summary>Mats in rows, worn where knees were.</summary>
    public static Part Mats(int seed)
    {
        var m = new Part("fx_mats", Class.Soft) { Seen = 1300, Shade = 0 };
        for (int j = 0; j < 3; j++) for (int i = 0; i < 4; i++)
        {
            var hue = (i + j + seed) % 3 == 0 ? Robe : (i + j + seed) % 3 == 1 ? Colour.Of(0xC89A4C) : Teal * 0.9f;
            // The shift is at most 2 against a spacing of 21 and 20, so mats 13 wide keep at least
            // 5 between them.
            float x = (i - 1.5f) * 21 + 2 * Noise.Hash(i, j, seed), z = (j - 1) * 20 + 2 * Noise.Hash(i, j, seed + 1);
            // Three divisions give points at 0, 1/3, 2/3 and 1; only the outer ones pass 0.4 from
            // the middle, which makes the pale border.
            m.Add(Stuff.Cloth, Shapes.Sheet(3, 3, (u, v) => new(x + (u - 0.5f) * 13, 0.55f, z + (v - 0.5f) * 13), hue, null,
                (u, v) => MathF.Max(MathF.Abs(u - 0.5f), MathF.Abs(v - 0.5f)) > 0.4f ? Cream * 0.9f : hue), 0);
        }
        return m;
    }
}
