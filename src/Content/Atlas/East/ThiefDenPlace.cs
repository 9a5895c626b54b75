/*
 * Shapes the den's ravine and furnishes it. Middle, Half and Tall describe its axis, half width
 * and wall height as functions of z, and Into derives from them how far a point lies inside the
 * rock. Ground, soil, cliffs, bridges and planting all read these functions, so a change to one
 * moves them together. Furnish builds from the large to the small: walls, ship and gate, then
 * scaffolds, bridges, fires and goods, and last the plants and the plain. Larger things claim
 * their ground with Take or Taken before anything is scattered.
 */
using World;
using static World.Leafage;
using static World.Noise;

namespace Atlas;

/// <summary>Hideout in a ravine: a stranded ship closes the plaza, bridges hang above it, fires everywhere.</summary>
public sealed partial class ThiefDenPlace() : Place("thiefden", 6)
{
    /// <summary>
    /// Full height of the walls, and the z of the gate. Tall lowers the walls from all of that at z
    /// = -450 to 12 parts in 100 at -760.
    /// </summary>
    const float Ravine = 250, Gate = -430;
    readonly Kinds _kinds = new();

    /// <summary>The walls sink towards the plain in the south.</summary>
    static float Tall(float z) => 0.12f + 0.88f * Step(Gate - 330, Gate - 20, z);
    /// <summary>
    /// The x of the ravine's axis. The sway is switched off within 90 of z = 20, so the plaza is
    /// centred on x = 0 and things there may use plain x. Elsewhere positions have to add
    /// Middle(z). From z = 250 on the axis swings up to 330 to the east.
    /// </summary>
    static float Middle(float z) => 26 * MathF.Sin(z / 170 + 1) * Step(90, 260, MathF.Abs(z - 20)) + 330 * Step(250, 760, z);

    // behind the ship it bends away
    static float Half(float z) => 84 + 62 * Step(230, 60, MathF.Abs(z - 20)) + 44 * Step(Gate - 30, Gate - 300, z) + 20 * Step(330, 620, z);

    /// <summary>How far into the rock, beyond the foot of the wall.</summary>
    static float Into(float x, float z) => MathF.Abs(x - Middle(z)) - Half(z);

    /// <summary>
    /// Height of the ground before anything is built. Inside the ravine and on the near plain it is
    /// flat; beyond the walls it climbs to the rim, then to hills and far mountains.
    /// </summary>
    protected override float Wild(float x, float z)
    {
        // The 300 added behind z = 590 turns the open end into rock. Room is taken away again, so
        // the ground draws back where a cave goes into the wall.
        float into = Into(x, z) + 300 * Step(590, 740, z) - Room(z, MathF.Sign(x - Middle(z))), mouth = Tall(z), r = MathF.Sqrt(x * x + z * z);
        float rim = Ravine * 0.80f * mouth + 10 * mouth * Smooth(x / 60, z / 60);
        // The ground starts to rise 74 behind the foot of the wall and reaches the rim at 112. The
        // cliff mesh therefore stands in front of the slope and is not swallowed by it.
        float y = Step(74, 112, into) * rim + Step(200, 900, into) * Layers(x / 420 + 30, z / 420 + 30, 3) * 210 * mouth + Step(760, 2600, z) * 40;
        // 1 - |2n - 1| is largest where the noise n is 0.5 and falls off to both sides, which
        // draws ridges; squaring makes them narrower. They start 1500 from the centre, so the den
        // keeps its own outline.
        y += Step(1500, 4200, r) * (60 + 520 * MathF.Pow(1 - MathF.Abs(Layers(x / 1800 + 40, z / 1800 + 40, 3, 0, 5) * 2 - 1), 2));
        return y;
    }

    /// <summary>
    /// Colour of the bare ground. Scrub needs both distance behind the wall and a high noise value;
    /// rock is blended last and so covers either on steep slopes.
    /// </summary>
    Vector3 Hue(float x, float z, float slope)
    {
        float n = Layers(x / 70 + 30, z / 70 + 30, 3);
        Vector3 dirt = Vector3.Lerp(Colour.Of(0xB49C84), Colour.Of(0xCBB294), n), rock = Colour.Of(0xA88C7C),
            scrub = Vector3.Lerp(Colour.Of(0x9A9468), Colour.Of(0x7E8A5E), n);
        return Vector3.Lerp(Vector3.Lerp(dirt, scrub, Step(110, 180, Into(x, z)) * Step(0.36f, 0.6f, n)), rock, Step(0.5f, 1, slope));
    }

    /// <summary>
    /// The corner of the region in the den's own coordinates, which is why the den's position in
    /// the world is subtracted.
    /// </summary>
    protected override Vector2 Corner => new Vector2(-Land.Region) - new Vector2(ThiefDen.Middle.X, ThiefDen.Middle.Z);
    protected override int Cells(int x, int z) => 128;
    protected override float Rim => 5200;
    protected override Hours Hours => new(new Hour(Moods.Evening)) { Night = Moods.Starlit, Dusk = Moods.Embers };

    /// <summary>
    /// The road runs from just outside the gate south over the plain. Watch looks up its points as
    /// Ways.All[0], so another road must not be laid before it.
    /// </summary>
    protected override void Lead() =>
        Ways.Lay([new(0, Gate - 20), new(10, -640), new(-34, -860), new(30, -1120), new(-20, -1420), new(24, -1700), new(0, -2300)], 19);

    /// <summary>The plain before the gate, where it is not rock.</summary>
    static float Plain(float z) => Step(Gate - 60, Gate - 210, z);

    /// <summary>
    /// Mixes colour and ground types from the same weights. Earth gets what bare rock, scrub and
    /// meadow leave over, as the product of their remainders. Tread comes last, so that it works on
    /// the finished soil under the road.
    /// </summary>
    protected override Soil Lies(float x, float z, float y, float slope)
    {
        float bare = Step(0.5f, 1, slope), scrub = Step(110, 180, Into(x, z)) * (1 - bare), n = Layers(x / 26 + 60, z / 26 + 60, 3, 0, 31);
        // The fine noise n shifts the coarse one by up to 0.15 either way, which frays the edges
        // of the meadows.
        float meadow = Plain(z) * (1 - bare) * Step(0.36f, 0.56f, Layers(x / 190 + 70, z / 190 + 70, 3, 0, 33) + (n - 0.5f) * 0.3f);
        var dry = Vector3.Lerp(Colour.Of(0xC2AE68), Colour.Of(0x8FA05A), Layers(x / 130 + 20, z / 130 + 20, 2, 0, 34) * 1.6f - 0.3f);
        var soil = Painted(Vector3.Lerp(Hue(x, z, slope), dry, meadow), earth: (1 - scrub) * (1 - bare) * (1 - meadow), rock: bare);
        Tread(ref soil, x, z, n);
        return soil;
    }

    protected override void Furnish()
    {
        Walls();
        Set(new StrandedShip().Build(), new(6, 0, 176), 0.05f);
        Taken.Add(new(-130, 128, 140, 240));
        Set(Den.Gate(96), new Vector3(Middle(Gate), 0, Gate));
        Taken.Add(new(-140, Gate - 40, 140, Gate + 24));
        // Keeps a lane 48 wide free from the gate to the ship, before Life and Greenery scatter
        // anything.
        Taken.Add(new(-24, Gate, 24, 130));
        Scaffolds();
        Bridges();
        Fires();
        Life();
        Greenery();
        Outland();
    }

    void Walls()
    {
        Vector3 low = Colour.Of(0x94887E), high = Colour.Of(0xC8B6A2), bed = Colour.Of(0x76665E);
        // The foot of the wall at z: side -1 is west, 1 is east, and 0 gives the axis itself.
        Vector2 On(float z, int side) => new(Middle(z) + side * Half(z), z);
        // Thirty points, 52 apart, from z = -804 to 704.
        var path = Enumerable.Range(0, 30).Select(i => -804 + i * 52f).ToArray();
        new Cliff([.. path.Select(z => On(z, -1))], Ravine)
        {
            // Part of the full height at a point. It begins at zero at z = -804, so the wall grows
            // out of the plain, and drops to 0.7 at the back, close to the 0.72 of the wall that
            // closes the end.
            Share = q => Tall(q.Y) * Step(-804, -640, q.Y) * (1 - 0.3f * Step(520, 690, q.Y)), Low = low, High = high, Bed = bed, Seed = 4,
            Hollow = q => Niche(q.Y, -1), Lean = 0.12f, Bulge = 26, Rows = 16, Cell = 17
        }.Build(Lay("rock_cliff", Class.Obstacle));
        // The eastern line is walked backwards. That way the ravine lies on the same hand along
        // all three cliffs, as it does for the end wall, which runs toward positive x.
        new Cliff([.. path.Reverse().Select(z => On(z, 1))], Ravine)
        {
            Share = q => Tall(q.Y) * Step(-804, -640, q.Y) * (1 - 0.3f * Step(520, 690, q.Y)), Low = low, High = high, Bed = bed, Seed = 9,
            Hollow = q => Niche(q.Y, 1), Lean = 0.12f, Bulge = 26, Rows = 16, Cell = 17
        }.Build(Lay("rock_cliff", Class.Obstacle));
        var end = On(658, 0);
        // Nine points from 168 west to 168 east of the axis. The ravine is 104 to each side here,
        // so the wall runs well into both others and leaves no corner open.
        new Cliff([.. Enumerable.Range(-4, 9).Select(i => end + new Vector2(i * 42, 0))], Ravine * 0.72f)
        {
            Low = low, High = high, Bed = bed, Seed = 6, Lean = 0.12f, Bulge = 26, Cell = 17
        }.Build(Lay("rock_cliff", Class.Obstacle));
    }

    /// <summary>
    /// Side and z of the caves. Room reads this list for the ground as well as for the cliff, and
    /// Scaffolds for the mouths, so moving an entry moves all three.
    /// </summary>
    static readonly (int Side, float Z)[] Caves = [(-1, 132), (1, 134), (1, -206), (-1, -214)];
    /// <summary>
    /// The recess is 62 deep within 50 of a cave's z and fades to nothing at 74.
    /// </summary>
    static float Room(float z, int side) => Caves.Max(c => c.Side == side ? 62 * Step(74, 50, MathF.Abs(z - c.Z)) : 0);   // room for the caves

    /// <summary>
    /// Read by Scaffolds, which builds the floors, and by Niche, which sets the wall back 11 behind
    /// them. The first entry, 150 long at z = 10, has the full recess for 81 to both sides and none
    /// beyond 101. Where a cave and a floor overlap, the deeper recess counts, not the sum.
    /// </summary>
    static readonly (int Side, float Z, float Length, int Levels, int Seed)[] Floors =
    [
        (-1, 10, 150, 3, 1), (1, 14, 136, 2, 2), (1, -114, 84, 3, 3), (-1, -126, 84, 2, 4), (-1, -306, 80, 2, 5), (1, -310, 90, 1, 6),
        (-1, 330, 120, 3, 7), (1, 320, 110, 2, 8)
    ];

    /// <summary>The wall steps back behind caves, and behind floors with huts, or its ribs would stand in their doors.</summary>
    static float Niche(float z, int side) =>
        MathF.Max(Room(z, side), Floors.Max(f => f.Side == side ? 11 * Step(f.Length / 2 + 26, f.Length / 2 + 6, MathF.Abs(z - f.Z)) : 0));

    void Scaffolds()
    {
        foreach (var (side, z, length, levels, seed) in Floors)
        {
            // 6 behind the foot of the wall, within the 11 by which Niche sets it back.
            float x = Middle(z) + side * (Half(z) + 6), turn = side < 0 ? East : West;
            // The angle of the wall, from its shift in x over 60 of z. Added to the turn, it keeps
            // a long scaffold parallel to a wall that runs askew.
            float slope = MathF.Atan2(Middle(z + 30) + side * Half(z + 30) - Middle(z - 30) - side * Half(z - 30), 60);
            Set(new Scaffold(length, levels) { Seed = seed + Random.Next(40) }.Build(), new(x, 0, z), turn + slope);
            Take(x - side * 18, z, 8);
        }
        foreach (var (side, z) in Caves)
        {
            Set(Den.CaveMouth(seed: (int)z), new(Middle(z) + side * (Half(z) + 4), 0, z), side < 0 ? East : West);
            Take(Middle(z) + side * (Half(z) - 4), z, 40);
        }
        Put(_kinds.Boulder, -134, 79, 1, 1.2f, lift: -1);   // over the stones beside a cave, which only runners would climb
    }

    void Bridges()
    {
        // z, height at the western end, height at the eastern end, seed. Both ends stop 6 short of
        // the foot of the wall, and the eastern one lies 14 farther north.
        foreach (var (z, y0, y1, seed) in new[]
            { (-34f, 110f, 74f, 1), (96, 112, 152, 2), (-176, 74, 110, 3), (-330, 74, 96, 4), (250, 150, 166, 5) })
            Build("rope_bridge", Class.Walkway,
                m => Den.RopeBridge(m, new(Middle(z) - Half(z) + 6, y0, z), new(Middle(z) + Half(z) - 6, y1, z + 14), 15, seed));
        var ropes = Lay("fx_cloth", Class.Soft);
        for (int i = 0; i < 9; i++)
        {
            float z = -380 + i * 62, y = 118 + 26 * Hash(i, 5);
            // The ropes end 12 inside the rock, so their ends can't be seen.
            Vector3 a = new(Middle(z) - Half(z) - 12, y, z), b = new(Middle(z) + Half(z) + 12, y + 12, z + 20);
            ropes.Rope(a, b, 14, 0.6f, 10);
            // Computes the sag with the same ends and the same 14 as the rope, so that the banners
            // hang on it. If one call changes, the other has to follow.
            var line = Bodies.Hang(a, b, 14, 6);
            // Leaves out both ends. The middle point has the higher threshold of 0.85, so fewer
            // banners hang over the centre of the ravine.
            for (int k = 1; k < 6; k++)
                if (Hash(i, k, 9) > (k == 3 ? 0.85f : 0.55f))
                    Den.Banner(ropes, line[k] - new Vector3(0, 1, 0), 0.08f, 17 + 5 * Hash(i, k), 34 + 18 * Hash(k, i), i * 5 + k);
        }
    }

    void Fires()
    {
        Part[] fires = [Den.Brazier(1, 1), Den.Brazier(1.25f, 2), Den.Brazier(0.9f, 3)];
        int k = 0;
        // x is an offset from the axis, so the pairs stay beside the way where the ravine bends.
        foreach (var (x, z) in new[] { (-58f, -66f), (62, -62), (-84, 62), (92, 72), (-34, 104), (48, 104), (-46, -180), (40, -230), (-50, -300),
            (36, -360), (-60, Gate - 44), (60, Gate - 44), (-70, 290), (70, 290) })
        {
            // k is raised while the first argument is worked out, so the turn already sees the
            // next number: the first brazier has form 0 and turn 1.
            Set(fires[k++ % 3], new(Middle(z) + x, 0, z), k);
            Take(Middle(z) + x, z, 10);
        }
        // Built straight in the den's coordinates around (0, 10), the point that Take claims
        // afterwards; the two have to agree.
        Build("great_fire_brazier", Class.Obstacle, m =>   // ringed with stones and logs to sit on
        {
            for (int i = 0; i < 12; i++)
            {
                float a = i * MathF.Tau / 12;
                m.Place(Rocks.Stone(i, Colour.Of(0xA89A8C)), new(MathF.Cos(a) * 15, -1, MathF.Sin(a) * 15 + 10), i, 0.5f);
                // Every third step adds a log, four in all, leaning from the circle of 10 to one
                // point 13 above the fire.
                if (i % 3 == 0) m.Peg(Stuff.Wood, Den.Timber * 0.6f, new(MathF.Cos(a) * 10, 0, MathF.Sin(a) * 10 + 10), new(0, 13, 10), 1.8f, 6);
            }
            Den.Flames(m, new(0, 1, 10), 17, 3);
            Den.Flames(m, new(0, 1, 10), 13, 8);
            m.Lamps.AddRange([new(0, 26, 10), new(-4, 14, 6)]);
            m.Lanterns.Add(new(0, 16, 10));
            foreach (var (x, z, yaw) in new[] { (-32f, 2f, 0.2f), (30, 22, 0.1f), (-6, 42, 1.5f) })
            {
                // Half a log along its direction, so the seats are 26 long. They lie about 32 from
                // the fire, outside the stones.
                var d = new Vector3(MathF.Sin(yaw), 0, MathF.Cos(yaw)) * 13;
                m.Peg(Stuff.Wood, Den.Timber * 0.8f, new Vector3(x, 3, z) - d, new Vector3(x, 3, z) + d, 3.2f, 8);
            }
        });
        Take(0, 10, 24);
    }

    void Life()
    {
        Part[] loot = [Den.Loot(1), Den.Loot(2)], crates = [.. Enumerable.Range(0, 4).Select(Den.Crates)],
            shacks = [Den.Shack(40, 30, 24, 1), Den.Shack(34, 26, 22, 2), Den.Shack(46, 32, 26, 5)];
        foreach (var (x, z, s) in new[] { (-74f, -22f, 1.2f), (78, 16, 1f), (90, 112, 1.1f) })
        {
            Set(loot[(int)MathF.Abs(x) % 2], new(x, 0, z), x < 0 ? East : West, s);
            Take(x, z, 16);
        }
        // Unlike the loot, these stand where the axis sways, so x is counted from Middle(z). The
        // last number picks the form of the shack.
        foreach (var (x, z, yaw, k) in new[] { (-98f, -64f, East, 0), (62, -384, West, 2), (-62, -372, East, 1) })
        {
            Set(shacks[k], new(Middle(z) + x, 0, z), yaw);
            Take(Middle(z) + x, z, 22);
        }
        Stall(0, new(98, 0, -36), West);
        Stall(4, new(-104, 0, 18), East);
        Take(98, -36, 24);
        Take(-104, 18, 24);
        // Accepts points 8 to 46 in front of the wall, so crates gather along its foot and leave
        // the middle open. Claiming 9 for each keeps the next one off.
        Scatter(34, new(-140, Gate + 30, 140, 130), 8, (x, z) => Into(x, z) is < -8 and > -46, (x, z) =>
        {
            Put(crates[Random.Next(4)], x, z, Turn, 1, 0);
            Take(x, z, 9);
        });
    }

    void Greenery()
    {
        Caravan(40, -800, 3, Colour.Of(0xA83A2C), Colour.Of(0xD8CBA8), Colour.Of(0x2A6C78));
        Part[] rocks = [.. Enumerable.Range(0, 5).Select(i => Rocks.Stone(i, Colour.Of(0xB09A88)))], pines =
        [
            (Tree.Pine with { Light = Colour.Of(0x8EA06A), Dark = Colour.Of(0x4C6448), Lean = 0.2f }).Build(1), Tree.Pine.Build(2)
        ], far = [Tree.Pine.Build(3, true)];
        // Rubble along the foot of the walls, from 26 in front to 4 inside, but not within 40 of
        // the gate, where it would block the entrance.
        Scatter(110, new(-220, -700, 220, 560), -1, (x, z) => Into(x, z) is > -26 and < 4 && MathF.Abs(z - Gate) > 40 && Free(x, z, 4),
            (x, z) => Put(rocks[Random.Next(5)], x, z, Turn, Random.Next(0.6f, 1.9f), 3));
        Scatter(60, new(-700, -700, 700, 700), -1, (x, z) => Into(x, z) is > 130 and < 420,
            (x, z) => Put(pines[Random.Next(2)], x, z, Turn, Random.Next(0.6f, 1.0f)));
        Scatter(120, new(-1600, -1300, 1600, 1600), -1, (x, z) => Into(x, z) > 420, (x, z) => Put(far[0], x, z, Turn, Random.Next(0.7f, 1.1f)));
        // Inside the ravine sedge grows in patches where the noise exceeds 0.6, on top from 130
        // behind the wall. The steep strip between gets none.
        Sow(Cell.Sedge, 7, (x, z) => Free(x, z) && (Into(x, z) < 0 ? Smooth(x / 22, z / 22) > 0.6f : Into(x, z) > 130) ? 0.35f : 0,
            Colour.Of(0xA8A070));
    }

    /// <summary>The plain: what caravans lost there, and what grows between the stones.</summary>
    void Outland()
    {
        var k = _kinds;
        var plain = new Area(All.X0 + 60, All.Z0 + 60, All.X1 - 60, Gate - 110);
        Part bones = Desert.Bones(), fire = Rural.Fire();
        Part[] carts = [World.Caravan.Cart(3, Colour.Of(0xA83A2C)), World.Caravan.Cart(8, Colour.Of(0xD8CBA8))];
        Part[] tents = [Rural.Tent(1), Rural.Tent(2)];
        foreach (var (x, z, turn) in new[] { (110f, -700f, 0.7f), (-120, -960, 2.2f), (150, -1240, 4f) })   // plundered beside the track
        {
            var cart = carts[(int)turn % 2];
            // Rolls the cart by about 112 degrees first and turns it afterwards. The other way
            // round it would tip along a different axis.
            var lying = Matrix4x4.CreateRotationZ(1.95f) * Matrix4x4.CreateRotationY(turn);
            // The lowest point after tipping, found over all vertices. The cart is then lifted by
            // ground - lowest - 2: with the ground at 5 and a lowest point of -12 that is 15,
            // which leaves the lowest point at 3, sunk by 2.
            float lowest = cart.Meshes.SelectMany(m => m.Value.Vertices).Min(v => Vector3.Transform(v.Position, lying).Y);
            Pose(cart, lying * Matrix4x4.CreateTranslation(x, Land.On(x, z) - lowest - 2, z));
            for (int i = 0; i < 5; i++)
            {
                float px = x + Random.Next(-46, 46f), pz = z + Random.Next(-40, 40f);
                Ware(new(px, Land.On(px, pz), pz), 1.4f);
            }
            Take(x, z, 44);
        }
        foreach (var (x, z, size) in new[] { (-380f, -830f, 0.45f), (460, -1240, 0.9f) })
        {
            Put(bones, x, z, Turn, size, 2, new(0.74f, 0.66f, 0.53f));   // old, not bleached
            Take(x, z, 150 * size);
        }
        foreach (var (x, z) in new[] { (370f, -980f), (-370, -1170) })   // outposts round a fire
        {
            Put(fire, x, z, 0, 1, 0);
            for (int i = 0; i < 3; i++)
            {
                float a = i * 1.5f + x;
                // With the arguments in this order, the tent's own z axis points away from the
                // fire. Three tents 1.5 apart fill less than half the circle.
                Put(tents[i % 2], x + MathF.Cos(a) * 62, z + MathF.Sin(a) * 62, MathF.Atan2(MathF.Cos(a), MathF.Sin(a)), 1, 1);
            }
            Take(x, z, 120);
        }
        // Has to come before the boulders and the planting below, which would otherwise not know
        // of the inn, the paddock and the wreck.
        Farther();
        // where the walls of the ravine sink into the plain, they lie broken
        for (int i = 0; i < 44; i++)
        {
            // i % 2 changes the side. The boulders lie from 6 in front of the wall's foot to 28
            // behind it, between z = -610 and -820, where the walls are low.
            float z = -610 - 210 * Hash(i, 1, 51), x = Middle(z) + (i % 2 * 2 - 1) * (Half(z) - 6 + 34 * Hash(i, 2, 51));
            if (Free(x, z, 4)) Put(k.Boulder, x, z, i, 1.2f + 1.9f * Hash(i, 3, 51), lift: -2);
        }
        float Dry(float x, float z) => Step(0.42f, 0.6f, Layers(x / 210 + 12, z / 210 + 12, 2, 0, 41));
        // The thresholds add up: 16 in 100 are dead trees, the next 14 olives, the next 25
        // boulders and the remaining 45 bushes. Dry thins all of them in broad patches.
        Grow(plain, 74, (x, z) => 0.55f * Dry(x, z), (_, chance) => chance < 0.16f ? (k.Dead, 0.8f) : chance < 0.3f ? (k.Olive, 0.9f)
            : chance < 0.55f ? (k.Boulder, 1.3f) : (k.Bush, 1.1f), 10, 16, 0.8f, -3, 21);
        Grow(plain, 46, (x, z) => 0.16f, (_, chance) => (chance < 0.7f ? k.Pebble : k.Boulder, chance < 0.7f ? 1 : 0.5f), 3, 3, 1, 2, 22);
        // Plain is zero north of z = -490 and one south of -640. As a factor in the three sowings
        // it keeps them out of the ravine.
        Sow(Cell.Daisies, 7, (x, z) => Plain(z) * Grassy(x, z) * Patch(x, z, 42, 120) * 0.4f, new(1, 0.93f, 0.72f));
        Sow(Cell.Sedge, 9, (x, z) => Plain(z) * Grassy(x, z) * Patch(x, z, 43, 60, 0.45f, 0.6f) * 0.6f, Colour.Of(0xC8B472));
        Sow(Cell.Turf, 5.5f, (x, z) => Plain(z) * Grassy(x, z) * 0.9f);
    }
}
