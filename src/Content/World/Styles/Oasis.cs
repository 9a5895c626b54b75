/*
 * Makes the earthen pieces of a town, with sizes and seeds as the only input that varies them.
 * Some methods return a finished Part, while Horns, RoofShade, Wall and LaneCloth add to one the
 * caller owns. Pieces with four like sides are built once per side, facing -z, and joined after a
 * quarter turn each, so coordinates inside those loops are those of the front face. Walls lean
 * inward, and whatever sits on them repeats the same lean, so a changed slope or profile must be
 * followed by the openings, pegs and Horns that rely on it.
 */
namespace World;

/// <summary>Sun-dried earth of the desert town.</summary>
public static partial class Oasis
{
    public static readonly Vector3 Earth = Colour.Of(0xF0CBA6), Rose = Colour.Of(0xE6AE8E), Rampart = Colour.Of(0xE0A880);
    /// <summary>
    /// Indexed by seed % 5 in RoofShade and LaneCloth, so the count here and the 5 there must
    /// change together. Seeds must not be negative, as the remainder would be too.
    /// </summary>
    static readonly Vector3[] Dyes = [Colour.Of(0xC6422E), Colour.Of(0x2A8C90), Colour.Of(0xE39A2C), Colour.Of(0x7A3F78), Colour.Of(0x2F5E94)];
    static readonly Vector3 Pale = Colour.Of(0xFBEBCB), Timber = Colour.Of(0x9A6C44);

    /// <summary>Pointed corners and a row of teeth between them, on a rim.</summary>
    public static void Horns(Part m, Vector2 half, float y, Vector3 colour, float size, int teeth = 0)
    {
        // Each horn starts one size below y, so that its foot is sunk in the rim.
        foreach (int x in new[] { -1, 1 }) foreach (int z in new[] { -1, 1 })
            m.Block(Stuff.Adobe, new(x * half.X, y, z * half.Y), colour, 0, new Vector3(3.1f, -1, 3.1f) * size, new Vector3(2.5f, 4.6f, 2.5f) * size,
                new Vector3(1.5f, 5.6f, 1.5f) * size, new Vector3(0.4f, 10.4f, 0.4f) * size);
        for (int side = 0; side < 4 && teeth > 0; side++)
        {
            var part = new Part();
            // Odd sides are turned by a quarter, so the run of the teeth and their distance from
            // the centre swap.
            float h = side % 2 == 0 ? half.X : half.Y, d = side % 2 == 0 ? half.Y : half.X;
            // The longest side gets the full count and a shorter one its share, but at least one:
            // a rim of half 20 by 10 with 3 teeth gets 3 on the long sides and 1 on the short (1.5
            // cut down).
            int n = Math.Max(1, (int)(teeth * h / MathF.Max(half.X, half.Y)));
            // Dividing by n + 1 keeps the ends free for the horns: three teeth on a half side of
            // 20 stand at -10, 0 and 10.
            for (int i = 0; i < n; i++)
                part.Block(Stuff.Adobe, new(-h + (i + 1) * h * 2 / (n + 1), y, -d), colour, 0, new Vector3(2.4f, -1, 1.4f) * size,
                    new Vector3(2.2f, 2.2f, 1.2f) * size, new Vector3(0.5f, 5, 0.5f) * size);
            m.Join(part, Matrix4x4.CreateRotationY(-side * MathF.PI / 2));
        }
    }

    /// <summary>
    /// A cloth on four poles, w and d to each side of the point. It slopes from 16.5 at the +z edge
    /// to 13 at the -z edge, and the poles start 6 below the point.
    /// </summary>
    public static void RoofShade(Part m, Vector3 at, float w, float d, int seed)
    {
        Vector3 P(int x, int z) => at + new Vector3(x * w, z < 0 ? 13 : 16.5f, z * d);
        foreach (int x in new[] { -1, 1 }) foreach (int z in new[] { -1, 1 })
            m.Bar(Stuff.Wood, Timber, at + new Vector3(x * w, -6, z * d), P(x, z), 0.7f, 0.7f);   // long enough to be kept in the distance
        m.Cloth(P(-1, 1), P(1, 1), P(-1, -1), P(1, -1), 2.2f, Dyes[seed % 5], Pale, 5);
    }

    /// <summary>A tower that catches the wind: fins and dark slots near its top, poles through its walls.</summary>
    public static Part WindTower(float half = 12, float height = 118, int seed = 0)
    {
        var m = new Part("wind_tower_bldg", Class.Solid);
        var walls = Earth * 1.02f;
        // t is the inset gained per unit of height. Above low the wall stops leaning, so all
        // insets of the head count from low * t; by default that is about 2.5.
        float t = 0.035f, low = height * 0.60f, high = height * 0.93f;
        // Each pair is an inset and a height, from the foot up; a negative inset flares outward.
        // The head is recessed by 1.6 between low + 3.6 and high, with lips below and above, and
        // the last point turns inward to close the top.
        m.Walls(Stuff.Adobe, Vector3.Zero, new(half), 2, 14, walls * 0.84f, walls * 1.06f, new(-0.8f, -6), new(0, 2), new(low * 0.5f * t, low * 0.5f),
            new(low * t, low), new(low * t - 1.2f, low + 1), new(low * t - 1.2f, low + 3), new(low * t + 1.6f, low + 3.6f), new(low * t + 1.6f, high),
            new(low * t - 1.8f, high + 1), new(low * t - 1.8f, high + 4), new(low * t + 1, height), new(low * t + 2, height),
            new(half * 0.9f, height - 1));
        for (int side = 0; side < 4; side++)
        {
            var part = new Part();
            // The recessed wall lies at inset low * t + 1.6. z is 0.2 in front of it, and slots
            // and fins step further out from there, so they do not share a plane with the wall. w
            // is half the width of that recess.
            float z = -half + low * t + 1.4f, w = half - low * t - 1.6f;
            const int slots = 4;
            for (int i = 0; i < slots; i++)
            {
                float x = -w + (i + 0.5f) * w * 2 / slots;
                part.Flat(Stuff.Adobe, new(x - w / slots * 0.7f, low + 6, z - 0.15f), new(w / slots * 1.4f, 0, 0), new(0, high - low - 9, 0),
                    Colour.Of(0x4A2E20), top: Colour.Of(0x22150F));
            }
            for (int i = 0; i <= slots; i++)
                part.Bar(Stuff.Adobe, walls * 1.08f, new(-w + i * w * 2 / slots, low + 3, z - 0.6f),
                    new(-w + i * w * 2 / slots, high, z - 0.6f), 1.5f, 2.2f);
            // An even seed puts poles on the front and back, an odd one on the two other sides.
            if (side % 2 == seed % 2) foreach (float y in new[] { 0.46f, 0.70f, 0.86f }) foreach (int x in new[] { -1, 1 })
                part.Peg(Stuff.Wood, Timber, new(x * w * 0.5f, height * y, z + 2), new(x * w * 0.5f, height * y, z - 7), 0.8f);
            m.Join(part, Matrix4x4.CreateRotationY(-side * MathF.PI / 2));
        }
        // The inset matches the wall's at full height, so the horns stand on the rim.
        Horns(m, new(half - low * t - 2), height, walls * 1.08f, 0.8f, 2);
        return m;
    }

    /// <summary>Town wall along a line, thick at its foot, with pointed teeth and round bastions.</summary>
    public static void Wall(Part m, Vector3 from, Vector3 to, float height = 58, float half = 9)
    {
        float length = Vector3.Distance(from, to);
        var part = new Part();
        int columns = Math.Max(1, (int)(length / 24));
        // The foot is 9 below ground and 6 wider on each side than the top. The two faces run in
        // opposite directions along the wall so that each is turned outward.
        foreach (int side in new[] { -1, 1 })
            part.Add(Stuff.Adobe, Shapes.Sheet(columns, 4, (u, v) => new((side < 0 ? u : 1 - u) * length, v * height - (1 - v) * 9,
                side * (half + (1 - v) * 6)), Rampart, null, (_, v) => Rampart * (0.84f + 0.2f * v)), 40);
        part.Add(Stuff.Adobe, Shapes.Sheet(columns, 1, (u, v) => new(u * length, height, (v * 2 - 1) * half), Rampart), 30);
        foreach (int end in new[] { -1, 1 })   // some ruins end in the open
            part.Add(Stuff.Adobe, Shapes.Sheet(1, 1, (u, v) => new(end < 0 ? 0 : length, v * height - (1 - v) * 9,
                end * (u * 2 - 1) * (half + (1 - v) * 6)), Rampart, null, (_, v) => Rampart * (0.84f + 0.2f * v)), 40);
        // Whole teeth are spread over the full length: 400 gives 30 of them, about 13.3 apart.
        // Below 13 there are none, and the division by n is never reached.
        for (int i = 0, n = (int)(length / 13); i < n; i++)
            part.Block(Stuff.Adobe, new((i + 0.5f) * length / n, height, -half + 1.4f), Rampart * 1.06f, 0, new(4.4f, -1, 1.5f), new(4, 5, 1.3f),
                new(1.4f, 9.5f, 0.8f));
        // At least one bastion however short the wall, then one per full 170: a wall of 400 has
        // two, at 100 and 300.
        for (int i = 0, n = Math.Max(1, (int)(length / 170)); i < n; i++) part.Place(Bastion(20, height + 16), new((i + 0.5f) * length / n, 0, -5));
        // All of the above runs along x from 0 to length; only here does it take its place between
        // from and to.
        m.Lay(part, from, to);
    }

    public static Part Bastion(float r, float height)
    {
        var m = new Part("bastion_wall", Class.Solid);
        // Chosen so that the inset at the top is a fifth of r at any height: 4 for r = 20.
        float t = r * 0.2f / height;
        // A corner radius equal to the half size makes the plan round. The last two points drop to
        // height - 4, which leaves a floor sunk behind the rim.
        m.Walls(Stuff.Adobe, Vector3.Zero, new(r), r, 30, Rampart * 0.84f, Rampart * 1.05f, new(-3, -9), new(-1, 3),
            new(height * 0.35f * t, height * 0.35f), new(height * 0.7f * t, height * 0.7f), new(height * t, height),
            new(height * t + 2, height + 0.5f), new(height * t + 2.4f, height - 4), new(r * 0.95f, height - 4));
        for (int i = 0; i < 8; i++)
        {
            // For r = 20 the rim runs from radius 16 to 14, and the teeth stand in its middle at
            // 15.
            float a = i * MathF.Tau / 8, q = r * 0.75f;
            m.Block(Stuff.Adobe, new(MathF.Cos(a) * q, height, MathF.Sin(a) * q), Rampart * 1.08f, 0, new(2.5f, -1, 2.5f), new(2.2f, 4, 2.2f),
                new(0.5f, 9, 0.5f));
        }
        return m;
    }

    /// <summary>Two leaning towers with patterned brows and an arch between them.</summary>
    public static Part Gate(float opening = 23, float height = 122)
    {
        var m = new Part("earth_gatehouse_bldg", Class.Solid);
        // Towers are 29 to each side, so their inner faces stand at opening + 7 on the ground, 7
        // clear of the arch.
        float x0 = opening + 36, d = 27, t = 0.06f;
        var walls = Rampart * 1.03f;
        foreach (int side in new[] { -1, 1 })
        {
            var tower = new Part();
            Vector2 half = new(29, d);
            tower.Walls(Stuff.Adobe, Vector3.Zero, half, 6, 16, walls * 0.84f, walls * 1.06f, new(-3, -9), new(-1, 4), new(height * 0.25f * t,
                height * 0.25f), new(height * 0.5f * t, height * 0.5f), new(height * 0.75f * t, height * 0.75f), new(height * t, height),
                new(height * t + 1, height + 1), new(height * t + 3, height), new(height * t + 3.4f, height - 5), new(d * 0.95f, height - 5));
            Horns(tower, half - new Vector2(height * t + 5), height, walls * 1.08f, 1.5f, 3);
            for (int k = 0; k < 4; k++)
            {
                var part = new Part();
                // The towers are 29 by 27, so the face distance alternates with k. Adding y * t to
                // it gives the leaning face at height y, and each opening or peg uses its own
                // height for that.
                float z = k % 2 == 0 ? -d : -29;
                foreach (float x in new[] { -12f, 0, 12 }) part.Open(Opening.EarthSlots, new(x, height * 0.74f, z + height * 0.74f * t), 9.5f, 20);
                part.Open(Opening.EarthWindow, new(0, height * 0.50f, z + height * 0.5f * t), 11, 15);
                part.Bar(Stuff.Adobe, walls * 1.1f, new(-24, height * 0.70f, z + height * 0.7f * t),
                    new(24, height * 0.70f, z + height * 0.7f * t), 2.4f, 2.4f);
                for (int i = -2; i <= 2; i++)
                    part.Peg(Stuff.Wood, Timber, new(i * 9, height * 0.92f, z + height * 0.92f * t + 1),
                        new(i * 9, height * 0.92f, z + height * 0.92f * t - 5), 1.1f);
                tower.Join(part, Matrix4x4.CreateRotationY(-k * MathF.PI / 2));
            }
            // Outside the loop over the sides, so that only the front of each tower has one.
            tower.Open(Opening.Carpet, new(0, 16, -d - 1.2f), 22, 40);
            m.Place(tower, new(side * x0, 0, 0));
        }
        // The wall must end inside the leaning towers. By default it reaches 38 to each side,
        // while at its top, 80.5 up, the tower faces have drawn back to about 34.8.
        m.ArchedWall(Stuff.Adobe, Vector3.Zero, walls, opening * 2 + 30, height * 0.66f, 34, opening, 36, 12, 1, null, 0.18f);
        m.Floor(Stuff.Adobe, new(0, height * 0.66f, 0), new(opening + 15, 17), walls);
        for (int i = -2; i <= 2; i++) foreach (int z in new[] { -1, 1 })
            m.Block(Stuff.Adobe, new(i * 11, height * 0.66f, z * 15.5f), walls * 1.08f, 0, new(4, -1, 1.8f), new(3.6f, 5, 1.6f), new(1, 11, 0.8f));
        return m;
    }

    /// <summary>A pool in a low round wall with water to the brim.</summary>
    public static Part Pool(float r = 44)
    {
        var m = new Part("pool_parapet", Class.Obstacle);
        var stone = Colour.Of(0xF0D3A6);
        m.Lathe(Stuff.Adobe, Vector3.Zero, stone, 28, 50, new(r + 6, -2), new(r + 5, 7), new(r + 4, 8.4f), new(r, 8.4f), new(r - 1, 4));
        // v runs from the rim to the centre. The sheet is as wide as the wall's inner edge, and
        // the wall narrows below it, so the water's edge is hidden in the stone. Texture
        // coordinates are plain x and z, or the pattern would pinch at the centre.
        m.Add(Stuff.Water, Shapes.Sheet(28, 3, (u, v) =>
        {
            float a = u * MathF.Tau, q = (1 - v) * r;
            return new(MathF.Cos(a) * q, 5.6f, MathF.Sin(a) * q);
        }, Colour.Of(0x4FB0B0), (u, v) => new(MathF.Cos(u * MathF.Tau) * (1 - v) * r, MathF.Sin(u * MathF.Tau) * (1 - v) * r),
            (_, v) => Vector3.Lerp(Colour.Of(0x8AD0C0), Colour.Of(0x2F8E9C), Step(0.05f, 0.5f, v))), 0);
        return m;
    }

    /// <summary>A lane's awning between two pairs of masts, which stand on the ground below a and b.</summary>
    public static void LaneCloth(Part m, Part masts, float ground, Vector3 a, Vector3 b, float width, int seed)
    {
        // a and b must differ, and not only in height, or there is no sideways direction.
        var along = Vector3.Normalize(b - a);
        var side = Vector3.Cross(Vector3.UnitY, along) * width / 2;
        // Every third seed pairs two dyes. The offset of 2 among five makes them differ: seed 0
        // takes dyes 0 and 2, seed 1 takes dye 1 with Pale.
        m.Cloth(a + side, b + side, a - side, b - side, 4, Dyes[seed % 5], seed % 3 == 0 ? Dyes[(seed + 2) % 5] : Pale, 6);
        m.Rope(a + side, b + side, 1.5f, 0.3f, 5);
        m.Rope(a - side, b - side, 1.5f, 0.3f, 5);
        // Each mast is measured from the ground to its own corner, so a and b may differ in
        // height. It starts 3 below ground and its tip ends 2 above the cloth's corner.
        foreach (var top in new[] { a + side, a - side, b + side, b - side })
            masts.Lathe(Stuff.Wood, top with { Y = ground }, Timber, 6, 80, new(1.3f, -3), new(0.9f, top.Y - ground + 1), new(0, top.Y - ground + 2));
    }
}
