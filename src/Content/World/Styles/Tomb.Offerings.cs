/*
 * Makes the furnishings and wreckage of the tomb, each method returning a new Part that the caller
 * places. A seed picks colour, pose or scatter by remainder or hash, so the same seed gives the
 * same piece; Bells takes none. Most pieces are solids set round the origin with their feet a
 * little below y 0, which hides the join with uneven ground. Colours, Slab and the shared clay men
 * come from the other half of this class.
 */
namespace World;

// What was carried down for him, and what has fallen since.
public static partial class Tomb
{
    static readonly Vector3 Lacquer = Colour.Of(0x8E2F26), Pitch = Colour.Of(0x3A2A28), Beam = Colour.Of(0x6A5040);

    /// <summary>One who has left his company: he lies as he fell, his head a step away.</summary>
    public static Part Fallen(int seed)
    {
        var m = new Part("clay_statue", Class.Obstacle);
        // The steps work from left to right. Tipping him by nearly a quarter turn lays his height
        // along -z and turns the first shift of 2 along z into height. The last shift brings a
        // body about 20 long back over the origin. The seed picks the armoured man (0) or the
        // robed one (1), so it must not be negative.
        m.Join(Men[seed % 2].Value, Matrix4x4.CreateTranslation(0, 0, 2) * Matrix4x4.CreateRotationX(-1.5f) * Matrix4x4.CreateRotationZ(0.2f)
            * Matrix4x4.CreateTranslation(0, 2.2f, 8));
        for (int i = 0; i < 5; i++)
        {
            // 2.4 radians is about 137 degrees, so shards that follow one another don't line up.
            // They lie 9 to 21 away and get smaller outwards.
            float a = i * 2.4f + seed, r = 9 + 3 * i;
            m.Join(Rocks.Hewn(seed * 7 + i, new(2.6f - 0.3f * i, 1.1f, 1.9f), Clay, 0, 6, 3, 4),
                Matrix4x4.CreateTranslation(MathF.Cos(a) * r, 0.6f, MathF.Sin(a) * r));
        }
        return m;
    }

    /// <summary>Beams that carried the earth until they didn't.</summary>
    public static Part Beams(int seed)
    {
        var m = new Part("fallen_beam_rock", Class.Obstacle);
        for (int i = 0; i < 4; i++)
        {
            // The first two lie on the ground and the next two across them, 4 higher.
            float a = seed + i * 0.5f + 0.3f * Noise.Hash(seed, i, 4), rise = i < 2 ? 2 : 6;
            // Half of the beam, taken off at one end and added at the other: lengths go from 52
            // down to 34. The fourth also rises to 17 at its far end.
            var d = new Vector3(MathF.Cos(a), 0, MathF.Sin(a)) * (26 - 3 * i);
            m.Bar(Stuff.Wood, Beam * (0.8f + 0.1f * i), new Vector3(i * 3, rise, i * 5 - 6) - d,
                new Vector3(i * 3, i == 3 ? 17 : rise, i * 5 - 6) + d, 4.6f, 4.6f);
        }
        return m;
    }

    /// <summary>Bronze on three legs, in which an army's soup would fit.</summary>
    public static Part Cauldron(int seed)
    {
        var m = new Part("bronze_cauldron_statue", Class.Obstacle) { Seen = 2200 };
        var bronze = seed % 2 == 0 ? Patina : Bronze;
        // Pairs of radius and height: up the outside to the rim at 13.6, then inwards and down to
        // the middle at 8, so that the bowl is hollow and has thickness.
        m.Lathe(Stuff.Gold, new(0, 9, 0), bronze, 12, 40, new(0, 0), new(7, 1), new(10.4f, 5), new(10.8f, 11), new(11.8f, 12), new(11.8f, 13.6f),
            new(9.8f, 13.6f), new(8.6f, 9), new(0, 8));
        // Slightly wider than the bowl at this height, whose radius is below 10.7, so the band
        // isn't swallowed.
        m.Lathe(Stuff.Gold, new(0, 16.4f, 0), Eastern.Gold, 12, 40, new(10.8f, 0), new(11.3f, 0.9f), new(10.8f, 1.8f));
        for (int i = 0; i < 3; i++)
        {
            float a = i * MathF.Tau / 3 + 0.5f;
            Vector3 way = new(MathF.Cos(a), 0, MathF.Sin(a));
            m.Sweep(Stuff.Gold, bronze, 6, [way * 7 + new Vector3(0, 13, 0), way * 9 + new Vector3(0, 6, 0), way * 9.4f - new Vector3(0, 2, 0)],
                k => new(2.2f - 0.5f * MathF.Sin(k * MathF.PI)), 60);
        }
        foreach (int x in new[] { -1, 1 })
        {
            m.Bar(Stuff.Gold, bronze, new(x * 11, 21, -4), new(x * 11.6f, 29, -4), 1.7f, 1.7f);
            m.Bar(Stuff.Gold, bronze, new(x * 11, 21, 4), new(x * 11.6f, 29, 4), 1.7f, 1.7f);
            m.Bar(Stuff.Gold, bronze, new(x * 11.6f, 29, -4.8f), new(x * 11.6f, 29, 4.8f), 1.7f, 1.7f);
        }
        return m;
    }

    /// <summary>Lacquered wood on a bier. Some of the lids have been moved, from one side or from the other.</summary>
    public static Part Coffin(int seed)
    {
        var m = new Part("lacquer_coffin_statue", Class.Obstacle) { Seen = 2400 };
        // Remainder 0 is red and open, 1 dark and closed, 2 red and closed.
        var hue = seed % 3 == 1 ? Pitch : Lacquer;
        m.Block(Stuff.Stone, default, Slab * 0.85f, 0.6f, new(14, -6, 25), new(14, 3, 25), new(12.6f, 4, 23.6f));
        m.Block(Stuff.Wood, new(0, 4, 0), hue, 0.8f, new(9, 0, 20), new(10, 11, 21), new(10.6f, 12, 21.6f));
        foreach (float z in new[] { -13f, 0, 13 })
            foreach (int x in new[] { -1, 1 }) m.Bar(Stuff.Gold, Eastern.Gold, new(x * 9.6f, 4, z), new(x * 10.6f, 16, z), 0.9f, 2.6f);
        var lid = new Part();
        // Made round its own origin, so that the turns below tilt it in place before it is moved.
        lid.Block(Stuff.Wood, default, hue * 1.15f, 0.8f, new(11.4f, 0, 22.6f), new(11.6f, 2, 23), new(7, 6, 21), new(3, 7, 20));
        lid.Bar(Stuff.Gold, Eastern.Gold, new(0, 7, -19), new(0, 7, 19), 2.4f, 0.7f);
        bool isOpen = seed % 3 == 0;
        // Slid off, it leans with its outer edge, towards +x, down. Closed, it rests at 16, the
        // top of the box: 4 + 12.
        m.Join(lid, isOpen ? Matrix4x4.CreateRotationZ(-0.62f) * Matrix4x4.CreateRotationY(0.2f) * Matrix4x4.CreateTranslation(13, 8.5f, 3)
            : Matrix4x4.CreateTranslation(0, 16, 0));
        if (isOpen) m.Flat(Stuff.Plain, new(-8.6f, 15.9f, -19.6f), new(17.2f, 0, 0), new(0, 0.1f, 39.2f), Colour.Of(0x1C1418));
        return m;
    }

    /// <summary>Three rows of bells, one for each note that the old music had. Nobody alive has heard them together.</summary>
    public static Part Bells()
    {
        var m = new Part("bronze_bells_statue", Class.Obstacle) { Near = 900, Seen = 3000, Shade = 50 };
        const float half = 62;
        foreach (int x in new[] { -1, 0, 1 })
        {
            m.Block(Stuff.Stone, new(x * half, 0, 0), Slab, 0.8f, new(7, -6, 9), new(7, 4, 9), new(5, 6, 7));
            m.Peg(Stuff.Wood, Lacquer, new(x * half, 5, 0), new(x * half, 66, 0), 2.6f, 8);
        }
        for (int row = 0; row < 3; row++)
        {
            // Beams at 28, 46 and 64. Higher rows have smaller bells, of size 1.5, 1.12 and 0.74,
            // and more places: 8, 11 and 14.
            float y = 28 + row * 18, size = 1.5f - 0.38f * row;
            m.Bar(Stuff.Wood, Lacquer * 1.1f, new(-half - 8, y, 0), new(half + 8, y, 0), 5, 4);
            foreach (int x in new[] { -1, 1 }) m.Bar(Stuff.Gold, Eastern.Gold, new(x * (half + 5), y, 0), new(x * (half + 10), y, 0), 5.8f, 4.8f);
            int count = 8 + 3 * row;
            for (int i = 0; i < count; i++)
            {
                float x = (i + 0.5f) / count * 2 - 1;
                // Leaves room for the middle post. It happens just in the row of 11, whose sixth
                // place is at 0; the nearest in the row of 14 is 4.4 away. That makes 32 bells.
                if (MathF.Abs(x) * half < 4) continue;
                // The mouth is set so far below the beam that the top of the loop comes to y - 3 +
                // size, whatever the bell's size.
                m.Lathe(Stuff.Gold, new(x * half, y - 3 - 9 * size, 0), row == 1 ? Patina : Bronze * 1.2f, 8, 50, new Vector2(3.9f, 0) * size,
                    new Vector2(3.2f, 6) * size, new Vector2(2.6f, 7.6f) * size, new Vector2(0.5f, 7.8f) * size, new Vector2(0.5f, 10) * size);
            }
        }
        return m;
    }
}
