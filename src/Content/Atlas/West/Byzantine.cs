/*
 * Builds the town's houses, walls, gate, fountain, cargo and great hall out of simple shapes, each
 * method returning a finished part or plot, except Rampart, which lays its pieces into a part it
 * is given. The walls and towers share one vertical grid: Bands finds the heights of the brick and
 * Coursed fits the stone's texture to the courses. Coursed changes vertices in place, so it comes
 * once for each part, after the last stone is added. Striped and Teeth are shared pieces of
 * towers, and several methods turn one side's work around the middle to get the other sides.
 */
using System.Runtime.InteropServices;
using Studio;
using World;

namespace Atlas;

/// <summary>What the white port has and no other town: terraces of houses, striped walls and the hall of many domes.</summary>
public static class Byzantine
{
    public static readonly Vector3 Lime = Colour.Of(0xFCF6EA), Stone = Colour.Of(0xEAD9BA), Brick = Colour.Of(0xD79068), Tiles = Colour.Of(0xE58A5C),
        Lead = Colour.Of(0x7DB4BC), Gold = Colour.Of(0xE6B85C);

    /// <summary>
    /// Terrace picks from these with random.Next(5), so that bound and the number of colours must
    /// change together.
    /// </summary>
    static readonly Vector3[] Walls = [Lime, Colour.Of(0xFAEBD2), Colour.Of(0xF8DDBE), Colour.Of(0xF7F3EE), Colour.Of(0xF6D2B4)];

    /// <summary>Two to four houses wall to wall, each with its own height and colour. The front looks to -z.</summary>
    public static Plot Terrace(int seed, int houses, bool grand = false)
    {
        var m = new Part("roofed_row_bldg", Class.Obstacle);
        var random = new Random(seed);
        var row = new List<(Villa Home, Vector3 At)>();
        float run = 0;
        for (int i = 0; i < houses; i++)
        {
            // A lone house gets no dome and draws no number for it. The same seed gives the same
            // row only while the draws keep their number and order, so a new draw in the middle
            // changes all that follows.
            bool dome = houses > 1 && random.Next(7) == 0;
            float wide = dome ? 50 : grand ? random.Next(72, 98f) : random.Next(52, 76f);
            // Plain houses take 2 or 3 floors in turn, so neighbours differ: seed 4 gives 2, 3, 2,
            // 3, unless a dome sets 2. The last term moves even houses forward and odd ones back
            // by 0.8 to 2, which puts neighbouring fronts 1.6 to 4 apart.
            row.Add((new Villa(wide, 50, dome ? 2 : grand ? 3 : 2 + (i + seed) % 2)
            {
                Seed = seed * 7 + i, Crown = dome ? Villa.Top.Dome : random.Next(5) == 0 ? Villa.Top.Terrace : Villa.Top.Tiles,
                Arcade = grand || random.Next(4) == 0, Walls = Walls[random.Next(5)], Tiles = Tiles * random.Next(0.92f, 1.06f)
            }, new(run + wide / 2, 0, (i % 2 * 2 - 1) * random.Next(0.8f, 2))));   // a smaller step would be a row of dots from afar
            // Houses overlap by 0.3, so no slit opens between them. Widths of 60 and 70 put the
            // centres at 30 and 94.7 and the run at 129.4.
            run += wide - 0.3f;
        }
        // A second pass, because Hidden needs the floors of the house after this one as well as
        // the one before; 0 stands for no neighbour.
        for (int i = 0; i < row.Count; i++)
        {
            var (home, at) = row[i];
            var here = at - new Vector3(run / 2, 0, 0);
            m.Place((home with { Hidden = (i > 0 ? row[i - 1].Home.Floors : 0, i + 1 < row.Count ? row[i + 1].Home.Floors : 0) }).Build(), here);
            if (!home.Arcade)
            {
                int bays = Math.Max(1, (int)(home.Width / 24));   // as the house has its windows
                float bay = home.Width / bays;
                // The door takes the middle of a bay. With three bays that is the middle of the
                // house; a width of 60 has two bays of 30, and the door goes to x 15, half a bay
                // off the middle.
                Doorsteps.Dress(m, here + new Vector3((bays / 2 + 0.5f) * bay - home.Width / 2, 0, -25), bay * 0.8f, random);
            }
            // down to the lowest ground of a slope
            m.Walls(Stuff.Stone, here, new(home.Width / 2 - 0.4f, 24.6f), 0, 90, Stone * 0.9f, Stone * 0.94f, new(0, -24), new(0, 1));
        }
        return new(m.SimpleFrom(330), run, 50);
    }

    /// <summary>
    /// Walls and towers have courses 6 high and a band of brick on every third, counted from the map's zero: so they run on from one to the next.
    /// </summary>
    public const float Course = 6, Band = 3 * Course;

    static Part Coursed(this Part m)
    {
        const float inPicture = 6;
        var fit = new Vector2(1, Material.Of(Stuff.Stone).Repeat / (inPicture * Course));
        // Only the upright coordinate is scaled, so that 36 of height, six courses, now spans what
        // one Repeat spanned before. The span writes straight into the list, and a second call on
        // the same part would scale it again.
        foreach (ref var v in CollectionsMarshal.AsSpan(m[Stuff.Stone].Vertices)) v.Uv *= fit;
        return m;
    }

    /// <summary>Heights of the bands between two others, for something that stands at a level of the map.</summary>
    static IEnumerable<float> Bands(float level, float from, float to)
    {
        // Results are counted from the foot of the thing, while the rounding is done in heights of
        // the map. With level 30, from 14.2 and to 76, the first band at or above 44.2 is 54, so
        // this yields 24, 42 and 60. The upper end is left out.
        for (float y = MathF.Ceiling((level + from) / Band) * Band - level; y < to; y += Band) yield return y;
    }

    /// <summary>Courses of pale stone between bands of brick, with teeth. Steps up and down with the ground.</summary>
    public static void Rampart(Part m, Vector2 from, Vector2 to, Func<float, float, float> ground, float height = 62)
    {
        // Pieces come out about 70 long: a run of 200 makes three of 66.7. A very short run rounds
        // to 0 and still gets one.
        int pieces = Math.Max(1, (int)MathF.Round(Vector2.Distance(from, to) / 70));
        const float half = 9;
        for (int k = 0; k < pieces; k++)
        {
            Vector2 a = Vector2.Lerp(from, to, (float)k / pieces), b = Vector2.Lerp(from, to, (k + 1f) / pieces);
            float length = Vector2.Distance(a, b), ya = ground(a.X, a.Y), yb = ground(b.X, b.Y);
            // The top is rounded to a whole course, and the foot goes 12 below the lower end so
            // that no gap shows on a slope. Ground at 10 and 20 with height 62 gives top 84, foot
            // -2 and high 86. From here on heights in the part count from the foot.
            float top = MathF.Round((MathF.Max(ya, yb) + height) / Course) * Course, foot = MathF.Min(ya, yb) - 12, high = top - foot;
            var part = new Part();
            foreach (int side in new[] { -1, 1 })
            {
                // The two sides run their sheets in opposite directions so that both look outward.
                // The texture counts its length from piece k and its height from the map's zero,
                // by adding the foot, so the courses run on from piece to piece even where the
                // wall steps.
                Mesh Face(float low, float up, float z, Vector3 c, int rows) => Shapes.Sheet(3, rows,
                    (u, v) => new((side < 0 ? u : 1 - u) * length, float.Lerp(low, up, v), side * z), c,
                    (u, v) => new((side < 0 ? k + u : u - k - 1) * length, foot + float.Lerp(low, up, v)), (_, v) => c * (0.88f + 0.14f * v));
                part.Add(Stuff.Stone, Face(0, high, half, Stone, 3), 20);
                // Strips stand 0.35 in front of the stone, or the two would flicker in one plane.
                // With foot -2 and high 86 they start at 2, 20, 38, 56 and 74, which are 0, 18,
                // 36, 54 and 72 on the map.
                foreach (float y in Bands(foot, 0, high - 10))
                    part.Add(Stuff.Brick, Face(y, y + 4.4f, half + 0.35f, Brick, 1), 20);
                part.Bar(Stuff.Stone, Stone * 1.05f, new(0, high + 0.6f, side * half), new(length, high + 0.6f, side * half), 2.4f, 2.4f);
                for (int i = 0; i < 5; i++)
                    part.Block(Stuff.Stone, new((i + 0.5f) * length / 5, high + 1.6f, side * half), Stone * 1.06f, 0, new(4.2f, 0, 1.7f),
                        new(4.2f, 7, 1.7f));
            }
            part.Add(Stuff.Paving, Shapes.Sheet(3, 1, (u, v) => new(u * length, high, (v * 2 - 1) * half), Stone), 20);
            // Neighbouring pieces may differ in height, so both ends are closed. Start and
            // direction are swapped between them to make each face away from the piece.
            foreach (float x in new[] { 0, length })
                part.Flat(Stuff.Stone, new(x, 0, x == 0 ? half : -half), new(0, 0, x == 0 ? -half * 2 : half * 2), new(0, high, 0), Stone);
            // Both ends are laid at the same foot, which keeps the courses level; the ground's
            // slope is met by steps between pieces.
            m.Lay(part.Coursed(), new(a.X, foot, a.Y), new(b.X, foot, b.Y));
        }
    }

    static void Striped(Part m, Vector3 foot, float half, float high, float level = 0)
    {
        // The shaft starts 26 below its foot to reach into sloping ground, and narrows by 1 up to
        // half its height.
        m.Block(Stuff.Stone, foot, Stone, 0, new(half + 1, -26, half + 1), new(half, high * 0.5f, half), new(half, high, half));
        foreach (float y in Bands(level, 14.2f, high - 8))   // nobody climbs up on the lowest
            m.Block(Stuff.Brick, foot + new Vector3(0, y, 0), Brick, 0, new(half + 0.9f, 0, half + 0.9f), new(half + 0.9f, 4.4f, half + 0.9f),
                new(half - 1, 4.4f, half - 1));
        m.Block(Stuff.Stone, foot + new Vector3(0, high, 0), Stone * 1.05f, 0, new(half, -3, half), new(half + 2.6f, 0, half + 2.6f),
            new(half + 2.6f, 4, half + 2.6f), new(half, 4, half));
    }

    static void Teeth(Part m, Vector3 foot, float half)
    {
        for (int side = 0; side < 4; side++) for (int i = -1; i <= 1; i++)
        {
            // With half 18 the teeth stand at -14.4, 0 and 14.4. Each is 7.2 wide, so the outer
            // ones end exactly at the corners.
            float along = i * half * 0.8f;
            var p = side switch { 0 => new Vector3(along, 0, -half), 1 => new(half, 0, along), 2 => new(along, 0, half), _ => new(-half, 0, along) };
            m.Block(Stuff.Stone, foot + p, Stone * 1.06f, 0, side % 2 == 0 ? new(3.6f, 0, 1.6f) : new(1.6f, 0, 3.6f),
                side % 2 == 0 ? new(3.6f, 7, 1.6f) : new(1.6f, 7, 3.6f));
        }
    }

    /// <param name="half">Half its width.</param>
    /// <param name="high">Without its teeth.</param>
    /// <param name="level">The height of the map at which it will stand: a whole number of courses.</param>
    public static Part Bastion(float half = 17, float high = 84, float level = 0)
    {
        var m = new Part("wall_bastion_bldg");
        Striped(m, default, half, high, level);
        // Striped ends in a ledge 4 thick that juts out 2.6. Standing at half + 1 and reaching 1.6
        // further, the teeth are flush with its edge.
        Teeth(m, new(0, high + 4, 0), half + 1);
        for (int side = 0; side < 4; side++)
        {
            var part = new Part();
            part.Hang(Casement.Tall, new(0, high * 0.62f, -half - 1.1f), 15);
            m.Join(part, Matrix4x4.CreateRotationY(side * MathF.PI / 2));
        }
        return m.Coursed().SimpleFrom(700);
    }

    /// <summary>Two domed towers and a wide arch between them, hung with the colours of the town.</summary>
    public static Part Gateway()
    {
        var m = new Part("gatehouse_bldg");
        m.ArchedWall(Stuff.Stone, default, Stone, 76, 86, 34, 26, 34, 12, 1, Lime);
        m.Block(Stuff.Stone, new(0, 86, 0), Stone * 1.05f, 0, new(38, 0, 18), new(38, 4, 20), new(38, 8, 20));
        foreach (int side in new[] { -1, 1 })
        {
            // Between 64 and 80 the grid has one band, at 72. The bar is centred 2.2 higher and
            // 4.4 tall, so it fills 72 to 76.4 just like the towers' band and meets it.
            foreach (float y in Bands(0, 64, 80)) m.Bar(Stuff.Brick, Brick, new(-37, y + 2.2f, side * 17), new(37, y + 2.2f, side * 17), 1.2f, 4.4f);
            for (int i = -2; i <= 2; i++)
                m.Block(Stuff.Stone, new(i * 14.5f, 94, side * 18), Stone * 1.06f, 0, new(4.6f, 0, 1.8f), new(4.6f, 8, 1.8f));
            // At 57 with a half width of 21 the towers reach in to 36, past the ends of the middle
            // block at 38, so the joint is buried.
            Striped(m, new(side * 57, 0, 0), 21, 108);
            Western.Dome(m, new(side * 57, 112, 0), 17, Lead, Lime);
            foreach (int face in new[] { -1, 1 })
            {
                var red = Colour.Of(0xC24B36);
                float x = side * 57;
                // The cloth waves between 22 and 23.6 from the tower's middle, which keeps it
                // clear of the brick bands at 21.9. The lowest row is lifted by up to 5 at its
                // sides, which leaves a point in the middle. The factor -face turns the sheet
                // outward on both sides.
                m.Add(Stuff.Cloth, Shapes.Sheet(4, 6, (u, v) => new(x + (u - 0.5f) * 15 * -face,
                    38 + v * 44 + (v < 0.05f ? 5 * MathF.Abs(u - 0.5f) * 2 : 0), face * (22.8f + 0.8f * MathF.Sin(v * 7 + u * 3))), red, null,
                    (u, v) => u is < 0.1f or > 0.9f || v > 0.95f ? Gold : red * (0.8f + 0.25f * v)), 80);
                m.Add(Stuff.Gold, Shapes.Lump(new(x, 64, face * 23.6f), new(4.2f, 4.2f, 0.7f), 10, 6, 0, 1, Gold), 80);
                m.Hang(Casement.Tall, new(x, 88, face * 22.1f), 15, new(-face, 0, 0));
            }
        }
        return m.Coursed().SimpleFrom(800);
    }

    /// <summary>Three tiers of marble, water running over from bowl to bowl.</summary>
    public static Part Fountain(float r = 44)
    {
        var m = new Part("fountain_parapet", Class.Obstacle);
        var marble = Colour.Of(0xF6EEDF);
        m.Lathe(Stuff.Stone, Vector3.Zero, marble, 16, 40, new(r + 8, -1), new(r + 8, 2.4f), new(r + 7, 3), new(r + 1, 3), new(r, 3.4f), new(r, 4.4f),
            new(r + 2, 4.4f), new(r + 2, 6.8f), new(r - 4, 6.8f), new(r - 4.4f, 2));   // no higher than a knee: people stand behind it
        // A disc made from a sheet: u goes round, v goes from the rim to the centre, where a whole
        // row of points meets. The water is pale at the rim and reaches its deep colour halfway
        // in.
        void Pool(float wide, float y) => m.Add(Stuff.Water,
            Shapes.Sheet(16, 3, (u, v) => new(MathF.Cos(u * MathF.Tau) * wide * (1 - v), y, MathF.Sin(u * MathF.Tau) * wide * (1 - v)), Vector3.One,
            (u, v) => new Vector2(MathF.Cos(u * MathF.Tau), MathF.Sin(u * MathF.Tau)) * wide * (1 - v),
            (_, v) => Vector3.Lerp(Colour.Of(0x9CD4CA), Colour.Of(0x3F9EA6), Step(0, 0.5f, v))), 90);
        void Bowl(float wide, float foot, float y)
        {
            m.Lathe(Stuff.Stone, Vector3.Zero, marble, 16, 60, new(wide * 0.34f, foot), new(wide * 0.2f, foot + 3), new(wide * 0.18f, y - 7),
                new(wide * 0.7f, y - 3), new(wide, y), new(wide, y + 1.4f), new(wide - 1.6f, y + 1.4f), new(wide - 2.4f, y - 0.6f));
            Pool(wide - 2, y + 0.5f);
        }
        // This radius just meets the sloping inner wall of the basin at height 4.6. Each bowl then
        // starts a little under the water of the one below, so its foot shows no gap.
        Pool(r - 4.2f, 4.6f);
        Bowl(21, 4, 24);
        Bowl(11, 24, 38);
        m.Lathe(Stuff.Gold, new(0, 38, 0), Gold, 8, 60, new(2.6f, 0), new(1.5f, 2), new(1.3f, 7), new(3.2f, 9), new(2.6f, 12), new(0, 15));
        // Each ring of falls leaves just inside a bowl's rim and ends just above the water below:
        // from 25 to 4.8, and from 39 to 24.6. The bowls do not grow with r, so r must stay above
        // about 30 for the outer ring, which lands at 26, to fall into the basin.
        foreach (var (count, from, to, top, low) in new[] { (8, 20.6f, 26f, 25f, 4.8f), (6, 10.6f, 14, 39, 24.6f) }) for (int i = 0; i < count; i++)
        {
            float a = (i + 0.5f) * MathF.Tau / count;
            Vector3 o = new(MathF.Cos(a), 0, MathF.Sin(a)), s = new(-o.Z, 0, o.X);
            // The count also tells the rings apart: only the ring of eight sets lamps, so changing
            // that number takes the lamps away.
            if (count == 8) m.Lamps.Add(o * (r + 12) + new Vector3(0, 14, 0));
            // The root moves the water outward early and the square lets it drop late: at a
            // quarter of the way down the sheet it has gone half the distance out but only a
            // sixteenth of the fall.
            m.Add(Stuff.Streak, Shapes.Sheet(1, 5, (u, v) => o * float.Lerp(from, to, MathF.Sqrt(v)) + s * ((u - 0.5f) * (3 + 2 * v))
                + new Vector3(0, float.Lerp(top, low, v * v), 0), Vector3.One, (u, v) => new(u, v)), 90);
        }
        return m;
    }

    /// <summary>Chests, barrels and sacks as they came off a ship.</summary>
    public static Part Cargo(int seed)
    {
        var m = new Part("cargo_crate", Class.Obstacle) { Seen = 900, Shade = 16 };
        var random = new Random(seed);
        Part crate = Western.Crate(), barrel = Western.Barrel();
        m.Place(crate, default, 0.2f);
        m.Place(crate, new(12.4f, 0, 1.5f), -0.1f);
        // The third crate rests at height 9 across the two on the ground.
        m.Place(crate, new(5, 9, 0.6f), 0.5f, 0.85f);
        m.Place(barrel, new(-10, 0, 5));
        m.Place(barrel, new(-8.4f, 0, -4), 1);
        if (seed % 2 == 0) m.Place(barrel, new(20, 0, -6), 2);
        for (int i = 0; i < 3; i++)
            Eastern.Goods(m, new(random.Next(-4, 14f), 0, -9 - i), random, 1.3f, i % 2 == 0 ? Eastern.Good.Jar : Eastern.Good.Cloth);
        return m;
    }

    /// <summary>The hall of many domes above the square; its porch looks to -z.</summary>
    public static Part GreatHall()
    {
        var m = new Part("great_hall_bldg");
        Vector3 rose = Colour.Of(0xF6DCC0), pale = Lime, trim = Stone;
        // The steps end at -21.2 + 27 = 5.8, so the floor at 5.9 lies just over them and the nave
        // starts at 6.
        m.Block(Stuff.Stone, new(0, -21.2f, 0), trim, 0, new(132, 0, 104), new(130, 24, 102), new(131, 25, 103), new(131, 27, 103));
        m.Floor(Stuff.Stone, new(0, 5.9f, 0), new(130, 102), trim);   // in cells: as one side it would count as hidden below the nave
        // nave, with tall windows between buttresses
        m.Block(Stuff.Plaster, new(0, 6, 0), rose, 0, new(104, 0, 74), new(104, 32, 74), new(104, 62, 74));
        foreach (float y in new[] { 24f, 44 })
            m.Block(Stuff.Brick, new(0, y, 0), Brick, 0, new(104.5f, 0, 74.5f), new(104.5f, 3.2f, 74.5f), new(103, 3.2f, 73));
        m.Block(Stuff.Stone, new(0, 66, 0), trim, 0, new(104, 0, 74), new(108, 2, 78), new(108, 5, 78), new(104, 5, 74));
        for (int side = 0; side < 4; side++)
        {
            // Each side is built as if it were the front at -z and then turned. Seven bays on 208
            // and five on 148 both come to about 29.6, so windows keep one rhythm all round. Side
            // 0 has no lower windows because the doors and the porch are there.
            float half = side % 2 == 0 ? 104 : 74, out1 = side % 2 == 0 ? 74 : 104;
            var part = new Part();
            int bays = side % 2 == 0 ? 7 : 5;
            for (int i = 0; i < bays; i++)
            {
                float x = (i + 0.5f - bays / 2f) * half * 2 / bays;
                if (side > 0) part.Hang(Casement.Tall, new(x, 12, -out1 - 0.9f), 26);
                part.Hang(Casement.Tall, new(x, 42, -out1 - 0.9f), 22);
                // Buttresses stand on the lines between bays; the first bay is skipped, as its
                // line is the corner.
                if (i > 0) part.Block(Stuff.Plaster, new(x - half / bays, 4, -out1), pale, 0, new(3, 0, 5), new(3, 50, 4), new(2, 60, 1));
            }
            m.Join(part, Matrix4x4.CreateRotationY(-side * MathF.PI / 2));
        }
        // porch of seven arches under a lean-to roof
        for (int i = -3; i <= 3; i++) m.ArchedWall(Stuff.Plaster, new(i * 29.6f, 6, -97), pale, 29.6f, 34, 5, 10.5f, 19, 8, 1, trim);
        // The roof climbs from 40 at z -103 to 55 at z -73, which is 1 inside the nave's wall, so
        // no light comes through the joint. The ceiling below runs the other way to face down.
        m.Add(Stuff.Tile, Shapes.Sheet(14, 2, (u, v) => new((u - 0.5f) * 214, 40 + v * 15, -103 + v * 30), Tiles), 30);
        m.Add(Stuff.Rafters, Shapes.Sheet(7, 1, (u, v) => new((u - 0.5f) * 214, 39.9f, -74 - v * 29), Colour.Of(0xB5855C)), 30);
        m.Bar(Stuff.Wood, Colour.Of(0xA8744E), new(-107, 40.1f, -103), new(107, 40.1f, -103), 1, 1.6f);
        foreach (int x in new[] { -1, 1 }) foreach (int face in new[] { -1, 1 })   // its ends, from outside and from inside
            m.Flat(Stuff.Plaster, new(x * (103.4f + face * 0.2f), 6, x * face < 0 ? -74 : -99), new(0, 0, x * face * 25), new(0, 34, 0), pale);
        m.Flat(Stuff.Plaster, new(-103, 6, -74.8f), new(206, 0, 0), new(0, 34, 0), rose, 14, 2);   // cells catch the lamplight between the doors
        // These are the lines between the porch's arches, 14.8 being half of 29.6, so the lanterns
        // hang between the doors.
        foreach (float x in new[] { -44.4f, -14.8f, 14.8f, 44.4f })
        {
            m.Place(Western.Lantern(), new(x, 26, -86));
            m.Bar(Stuff.Plain, Colour.Of(0x3F5A58), new(x, 35, -86), new(x, 41, -86), 0.4f, 0.4f);
        }
        m.Hang(Casement.Door, new(0, 6, -75.6f), 38);
        foreach (int x in new[] { -1, 1 }) foreach (float q in new[] { 30f, 60 }) m.Hang(Casement.Door, new(x * q, 6, -75.6f), 28);
        const float apse = 62;   // it ends before the steps do
        // The widest ring reaches z 62 + 38 = 100, inside the 102 of the top step. The dome is set
        // at 53, 1 below the wall's top at 54.
        m.Lathe(Stuff.Plaster, new(0, 4, apse), rose, 16, 50, new(36, -4), new(36, 46), new(38, 47), new(38, 50));
        m.Lathe(Stuff.Brick, new(0, 24, apse), Brick, 16, 50, new(36.5f, 0), new(36.5f, 3.2f));
        for (int i = -2; i <= 2; i++)
        {
            // The outer windows sit about 60 degrees round, at z 80.6, still outside the nave's
            // wall at 74; a wider step would soon bury them.
            float a = i * 0.52f;
            m.Hang(Casement.Tall, new Vector3(MathF.Sin(a) * 36.7f, 28, apse + MathF.Cos(a) * 36.7f), 20, new(-MathF.Cos(a), 0, MathF.Sin(a)));
        }
        Western.Dome(m, new(0, 53, apse), 35, Lead, pale, false);
        // square below the great dome, half domes leaning on it, towers at the corners
        m.Block(Stuff.Plaster, new(0, 68, 0), pale, 2, new(66, 0, 62), new(66, 26, 62), new(67, 27, 63), new(67, 31, 63), new(62, 32, 58));
        foreach (int side in new[] { -1, 1 }) for (int i = -2; i <= 2; i++)
            m.Hang(Casement.Tall, new(i * 22, 72, side * 62.6f), 20, new(-side, 0, 0));
        Western.Dome(m, new(0, 99, 0), 56, Lead, pale);
        foreach (int x in new[] { -1, 1 })
        {
            // Centred on the side of the square at 66, so its inner half is hidden within.
            Western.Dome(m, new(x * 66, 70, 0), 34, Lead, pale, false);
            foreach (int z in new[] { -1, 1 })
            {
                Western.Dome(m, new(x * 84, 70, z * 54), 15, Lead, pale);
                m.Place(Western.Turret(11, 132, pale), new(x * 118, 4, z * 90));
            }
        }
        for (int i = 0; i < 16; i++)
        {
            float a = (i + 0.5f) * MathF.Tau / 16;
            var o = new Vector3(MathF.Cos(a), 0, MathF.Sin(a));
            m.Block(Stuff.Plaster, new Vector3(0, 99, 0) + o * 57, pale, 0, new(2, 0, 2), new(2, 22, 2), new(1, 26, 1));
        }
        // Nine lamps in three rows before the front: the low row spreads 74 to each side, the
        // upper two 40.
        foreach (int x in new[] { -1, 0, 1 }) foreach (var (y, z) in new[] { (70f, -118f), (112, -92), (150, -84) })
            m.Lamps.Add(new(x * (y < 100 ? 74 : 40), y, z));
        return m.SimpleFrom(1300);
    }
}
