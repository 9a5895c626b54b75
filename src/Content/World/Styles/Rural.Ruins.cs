/*
 * Builds old stonework as meshes: dry walls, columns, a temple front, a coast tower and fallen
 * drums. Methods that return a Part fill a new one in local coordinates and hand it over. Column
 * and Drum share Flutes and Fluted, so a fallen piece has the same grooves as a standing shaft.
 * TempleFront makes the floor, beam and gable, while TempleColumns yields positions in the same
 * coordinates and says which columns are whole; a change to one must be matched in the other.
 */
namespace World;

// What is left of older days.
public static partial class Rural
{
    /// <summary>Two courses of flat stones and a row set on edge: 44 units.</summary>
    public static Part DryWall(int seed, bool far = false)
    {
        var m = new Part("stone_wall", Class.Solid);
        var random = new Random(seed);
        var grey = Colour.Of(0xBDB5A4);
        // From afar one block replaces the stones. It keeps the half width of 22 and nearly their
        // depth.
        if (far)
        {
            m.Block(Stuff.Rock, new(0, -3, 0), grey, 0, new(22, 0, 4.6f), new(22, 13, 3.8f));
            return m;
        }
        m.Block(Stuff.Rock, new(0, -3, 0), grey * 0.6f, 0, new(22, 0, 3.4f), new(22, 14, 2.6f));   // no light between the stones
        // The middle course starts 3 further left, so its joints are not in line with the others.
        // Each stone moves x on by its own width, at least 3.4, so the loop ends; the last one
        // starts before 20 and may reach past 22.
        for (int course = 0; course < 3; course++) for (float x = -22 - course % 2 * 3; x < 20;)
        {
            float w = course == 2 ? random.Next(3.4f, 5) : random.Next(7, 11f);
            // The shape's seed mixes the wall's seed, the position and the course, so neighbours
            // differ yet a wall comes out alike each time. The size of 0.68 of w makes stones
            // overlap their slots.
            m.Join(Rocks.Hewn(seed * 99 + (int)(x * 3) + course, new Vector3(w * 0.68f, course == 2 ? 3.1f : 3.6f, 4.7f - course * 0.4f),
                grey * random.Next(0.88f, 1.1f), course == 2 ? 0.6f : 0.1f, 8, 4, 3, 0, 5),
                Matrix4x4.CreateTranslation(x + w / 2, course * 4.7f + 1, random.Next(-0.3f, 0.3f)));
            x += w;
        }
        return m;
    }

    /// <summary>
    /// Must be even. Fluted gives even steps the ridge radius 6.3 and odd ones the groove 5.7, and
    /// the sheet closes on itself: steps 0 and 28 are the same edge and have to agree. Sheets that
    /// use Fluted need this many columns, so that each u falls on a step; rounding there absorbs
    /// float error.
    /// </summary>
    const int Flutes = 28;   // ridges and grooves together

    /// <summary>How thick a column's shaft is on one side.</summary>
    static float Fluted(float u) => (int)MathF.Round(u * Flutes) % 2 == 0 ? 6.3f : 5.7f;

    /// <summary>A column, whole or broken, with a base and fluted shaft.</summary>
    public static Part Column(int seed, float high = 86, bool whole = true)
    {
        var m = new Part("ruin_column", Class.Obstacle);
        var c = Rocks.White;
        // With a hash of 0.2 and the default height this gives 86 * 0.35 = 30.
        float h = whole ? high : MathF.Max(15, high * (0.25f + 0.5f * Noise.Hash(seed, 1)));   // a stump ends above its base
        m.Block(Stuff.Stone, new(0, -4, 0), c * 0.96f, 0.6f, new(10, 0, 10), new(10, 7, 10), new(9, 8, 9));
        m.Lathe(Stuff.Stone, new(0, 4, 0), c, 14, 60, new(8.4f, 0), new(9, 2), new(7.6f, 3.6f), new(7, 4.4f));
        m.Add(Stuff.Plaster, Shapes.Sheet(Flutes, 5, (u, v) =>
        {
            // The shaft swells slightly, then narrows: at the top the factor is 1 + 0.03 - 0.14 =
            // 0.89, so a ridge of 6.3 ends at 5.6, the radius at which the capital begins.
            float a = u * MathF.Tau, r = Fluted(u) * (1 + 0.06f * MathF.Sin(v * 2.6f) - 0.14f * v);
            // Of the sheet's rows just the last has v above 0.99, so the broken edge is wavy and
            // the shaft below stays straight.
            float y = 8 + v * (h - 8) + (!whole && v > 0.99f ? 2.6f * MathF.Sin(a * 2 + seed) + 1.2f * MathF.Sin(a * 3) : 0);
            return new(MathF.Cos(a) * r, y, MathF.Sin(a) * r);
        }, c, null, (_, v) => c * (0.84f + 0.18f * v)), 24);
        if (whole)
        {
            m.Lathe(Stuff.Stone, new(0, h - 1, 0), c, 14, 60, new(5.6f, 0), new(8.6f, 5), new(8.8f, 6));
            m.Block(Stuff.Stone, new(0, h + 5, 0), c * 1.03f, 0, new(0.2f, 0, 0.2f), new(9.4f, 0, 9.4f), new(9.4f, 4, 9.4f));
        }
        else
            m.Add(Stuff.Plaster, Shapes.Sheet(14, 1, (u, v) =>
            {
                float a = u * MathF.Tau;
                // Lid of the stump. It repeats the wave of the shaft's upper edge, 1 lower, and
                // flattens toward the middle; change both formulas together.
                return new(MathF.Cos(a) * 5.2f * (1 - v), h - 1 + (1 - v) * (2.6f * MathF.Sin(a * 2 + seed) + 1.2f * MathF.Sin(a * 3)),
                    MathF.Sin(a) * 5.2f * (1 - v));
            }, c * 0.9f), 40);
        for (int i = 0; i < 7; i++)   // ivy winds up from the ground
        {
            // The first two leaves keep clear of the wide base. From the third on, at 3 + 2 * 2.8
            // = 8.6, they are above it and move in to the shaft.
            float a = seed * 2.1f + i * 0.42f, r = i < 2 ? 9.6f : 7.8f - 0.1f * i;
            m.Card(Leafage.Cell.Ivy, new(MathF.Cos(a) * r, 3 + i * 2.8f, MathF.Sin(a) * r),
                new Vector3(-MathF.Sin(a), 0, MathF.Cos(a)) * (5.4f - 0.3f * i), new(0, 5.6f - 0.3f * i, 0), Colour.Of(0x7C9C4C), default);
        }
        return m;
    }

    /// <summary>The front of a temple: steps and a broken gable. Its columns stand by themselves, for one that hides somebody gives way.</summary>
    public static Part TempleFront()
    {
        var m = new Part("temple_ruin_bldg", Class.Solid);
        var c = Rocks.White;
        for (int i = 0; i < 4; i++)
            m.Block(Stuff.Stone, new(0, i * 4.5f - 12, 13), c * (0.92f + i * 0.025f), 0, new(112 - i * 5, 0, 79 - i * 5),
                new(112 - i * 5, i == 0 ? 16 : 4.5f, 79 - i * 5));
        // The beam lies in two pieces. Their joint, from -17 to -15, is over the column at x -16,
        // and nothing lies beyond 48, so the last column stands free.
        foreach (var (a, b) in new[] { (-90f, -17f), (-15, 46) })
        {
            m.Block(Stuff.Stone, new((a + b) / 2, 118, -38), c, 0.8f, new((b - a) / 2, 0, 9), new((b - a) / 2, 13, 9), new((b - a) / 2 + 2, 14, 11),
                new((b - a) / 2 + 2, 18, 11));
        }
        foreach (int side in new[] { -1, 1 })   // what is left of the gable
            m.Add(Stuff.Stone, Shapes.Sheet(8, 3, (u, v) =>
            {
                // The gable rises from x -88 to 32 at x 0 and is cut down to 0.86 past -4, where
                // it is broken. u runs the other way on the back sheet so that each faces outward.
                float x = -88 + (side < 0 ? u : 1 - u) * 96, top = (x + 88) / 88 * 32 * (x > -4 ? 0.86f : 1);
                return new(x, 136 + v * MathF.Max(0.5f, top), -38 + side * 6);
            }, c * 0.98f), 30);
        m.Bar(Stuff.Stone, c * 1.04f, new(-92, 137, -38), new(2, 171, -38), 18, 5);
        return m;
    }

    /// <summary>Those of the temple's front: six below the gable, the others along its sides.</summary>
    public static IEnumerable<(Vector3 At, bool IsWhole)> TempleColumns()
    {
        // A whole Column ends 9 above its height, so at y 5 it meets the beam's underside at 118
        // when its height is 104.
        for (int i = 0; i < 6; i++) yield return (new(-80 + i * 32, 5, -38), true);
        // Two of these eight are whole: i 1 at x -80, since 1 - 1 = 0, and i 2 at x 80, since 2 +
        // 1 = 3.
        for (int i = 0; i < 4; i++) foreach (int x in new[] { -1, 1 }) yield return (new(x * 80, 5, -8 + i * 24), (i + x) % 3 == 0);
    }

    /// <summary>A round tower of a coast guard with a tiled hat.</summary>
    public static Part CoastTower()
    {
        var m = new Part("coast_tower_bldg", Class.Solid);
        var c = Colour.Of(0xFBF3E4);
        m.Lathe(Stuff.Stone, Vector3.Zero, Colour.Of(0xD8C6A6), 14, 50, new(40, -30), new(37, 10), new(38, 12), new(33, 14));
        m.Lathe(Stuff.Plaster, Vector3.Zero, c, 14, 50, new(33, 12), new(27, 70), new(24, 128));
        m.Lathe(Stuff.Stone, new(0, 126, 0), Colour.Of(0xE4D2B2), 14, 30, new(24, 0), new(31, 6), new(31, 12), new(28, 12), new(28, 6));
        for (int i = 0; i < 4; i++)
        {
            float a = i * 1.9f;
            var o = new Vector3(MathF.Sin(a), 0, -MathF.Cos(a));
            var s = new Vector3(MathF.Cos(a), 0, MathF.Sin(a));
            // The radius shrinks with height like the wall does: 31.5 at y 26 and 25.7 at y 98.
            // The angle grows by 1.9 each time, so the windows wind round the tower, the first
            // facing -z.
            float y = 26 + i * 24, r = 32.6f - (y - 12) * 0.08f;
            m.Hang(Casement.Arched, o * r + new Vector3(0, y, 0), 18, s, 0.08f);
        }
        for (int i = 0; i < 8; i++)
        {
            float a = (i + 0.5f) * MathF.Tau / 8;
            m.Lathe(Stuff.Stone, new(MathF.Cos(a) * 19, 132, MathF.Sin(a) * 19), Colour.Of(0xE4D2B2), 6, 50, new(2.2f, 0), new(1.9f, 24));
        }
        // The roof starts at 154, 2 below the tops of the pillars at 132 + 24, so no gap shows
        // between them.
        m.Lathe(Stuff.Tile, new(0, 154, 0), Colour.Of(0xE0744C), 14, 50, new(27, 0), new(26, 2), new(12, 16), new(0.5f, 28));
        m.Lathe(Stuff.Wood, new(0, 154, 0), Timber, 14, 50, new(0, 4), new(27, 0));
        m.Lathe(Stuff.Gold, new(0, 180, 0), Eastern.Gold, 6, 60, new(1.2f, 0), new(2.6f, 4), new(0.4f, 8), new(0, 20));
        m.Lathe(Stuff.Paper, new(0, 134, 0), Colour.Of(0xFFE2A0), 8, 50, new(7, 0), new(8, 9), new(5, 15), new(0, 16));
        return m;
    }

    /// <summary>A piece of a shaft, lying as it fell.</summary>
    public static Part Drum(int seed)
    {
        var m = new Part("fallen_column", Class.Obstacle);
        var c = Rocks.White;
        m.Add(Stuff.Plaster, Shapes.Sheet(Flutes, 3, (u, v) =>
        {
            // Rings 0 and 3 have no radius and share the height of their neighbours, so one sheet
            // makes both end faces and the shaft between.
            int ring = (int)MathF.Round(v * 3);
            float a = u * MathF.Tau, r = ring is 0 or 3 ? 0 : Fluted(u), end = ring < 2 ? -9 : 9;
            // The slant of the ends is scaled by r, so it is up to 1.3 at the rim and nothing in
            // the middle. The matrices below apply from left to right: first the drum is laid
            // down, then turned about the upright axis. Swapped, the turn would just roll it about
            // its own length.
            return new(MathF.Cos(a) * r, end + r * 0.2f * MathF.Sin(a * 2 + seed + end), MathF.Sin(a) * r);
        }, c, null, (u, _) => c * (Fluted(u) > 6 ? 1 : 0.84f)), 24,
            Matrix4x4.CreateRotationX(MathF.PI / 2 - 0.06f) * Matrix4x4.CreateRotationY(seed * 1.3f));
        return m;
    }
}
