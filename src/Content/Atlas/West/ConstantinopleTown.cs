/*
 * Lays out a walled town on a plan mirrored for the most part about x = 960, with heights measured
 * up from Square. Town runs the passes one after another: paving first, then walls and aqueduct,
 * houses, market furniture and last the planting. They share the ground ledger: earlier passes
 * enter rectangles in Taken or circles through Take, and the planting asks Free before it sows.
 * Coordinates are repeated by hand between passes, so a street that moves in Paths needs its house
 * rows, lamps and pennants moved too.
 */
using World;
using static World.Noise;

namespace Atlas;

/// <summary>The town: a long square that leads to the hall of domes, streets to three gates and to the quay.</summary>
public sealed partial class ConstantinoplePlace
{
    static readonly Vector3 Band = Colour.Of(0xC9A98A);

    /// <summary>
    /// The order matters: Walls and Homes reserve ground as they build, and Courts comes last
    /// because it fills what is left.
    /// </summary>
    void Town()
    {
        Paths();
        Walls();
        Homes();
        Market();
        SideStreets();
        Courts();
    }

    void Paths()
    {
        Pave(780, 420, 1140, 1050);
        Pave(825, 1050, 1095, 1245);
        Pave(780, 1320, 1140, 1575);   // square, forecourt, terrace of the hall
        Pave(915, 195, 1005, 420);
        Pave(360, 900, 780, 1020);
        Pave(1140, 900, 1640, 1020);
        Pave(1640, 920, 1720, 1000);   // to the gates and the quay
        Pave(705, 1005, 780, 1575);
        Pave(1140, 1005, 1215, 1575);
        Pave(705, 1575, 1215, 1650);
        Pave(915, 1650, 1005, 1725);
        // These lanes end at 915 and the next ones begin at 1005, so both run 15 under the cross
        // street (900 to 1020) and leave no seam.
        foreach (float x in new[] { 450f, 600, 1275, 1380 }) Pave(x, 300, x + 45, 915, Slabs * 0.95f);
        foreach (float x in new[] { 450f, 1380 }) Pave(x, 1005, x + 45, 1620, Slabs * 0.95f);
        Pave(255, 465, 360, 1455, Slabs * new Vector3(1.02f, 0.98f, 0.92f));
        // The long bands lie at 0.44 and the cross bands below at 0.5, so where they cross the two
        // surfaces never share a height and flicker.
        foreach (float x in new[] { 802f, 868, 1052, 1118 }) Floor.Pave(new(x - 2.5f, 440, x + 2.5f, 1035), Band, Square + 0.44f, 20);
        foreach (float z in new[] { 440f, 690, 870, 1035 }) Floor.Pave(new(802, z - 2.5f, 1118, z + 2.5f), Band, Square + 0.5f, 20);
        // Band rings are told from slab rings by comparing the colour itself, and lie higher, 0.85
        // against 0.6. At z = 560 the slabs reach 30 while the band starts at 26, so the band
        // covers the overlap.
        foreach (var (z, near, far, tone) in new[] { (780f, 46f, 66f, Slabs * 1.05f), (780, 66, 73, Band), (560, 0.5f, 30, Slabs * 1.05f),
            (560, 26, 32, Band), (1180, 58, 66, Band), (960, 56, 62, Band) })
            Floor.Ring(Middle.X, z, near, far, tone, Square + (tone == Band ? 0.85f : 0.6f));
        Taken.Add(new(836, 1230, 1084, 1330));
        Floored.Add(new(836, 1230, 1084, 1330));
        Rose(new(Middle.X, 960), 55);
        Build("hall_stair", Class.Walkway, m =>
        {
            // The stair climbs 24.4 to the landing; Walls sets the hall at Square + 24, so the two
            // heights must change together.
            m.Stair(Stuff.Stone, new(960, Square, 1236), 120, 64, 24.4f, Byzantine.Stone, 7);
            m.Floor(Stuff.Paving, new(960, Square + 24.4f, 1314), new(120, 14), Slabs);
        });
    }

    /// <summary>A wind rose where the streets cross.</summary>
    void Rose(Vector2 at, float r)
    {
        Vector3[] hues = [Colour.Of(0x5C8C98), Colour.Of(0xB9D2CC), Colour.Of(0xC47E5C), Colour.Of(0xEBC9A8)];
        for (int i = 0; i < 16; i++)
        {
            bool main = i % 2 == 0;
            // Every fourth point has full length, the others with even i 0.8 and the odd ones
            // 0.62: with r = 55 that is 55, 44 and about 34.
            float a = i * MathF.Tau / 16, far = main ? i % 4 == 0 ? r : r * 0.8f : r * 0.62f, wide = MathF.PI / (main ? 8 : 16);
            var tip = at + new Vector2(MathF.Sin(a), MathF.Cos(a)) * far;
            foreach (int side in new[] { -1, 1 })
            {
                var hip = at + new Vector2(MathF.Sin(a + side * wide), MathF.Cos(a + side * wide)) * r * (main ? 0.36f : 0.42f);
                // Swapping the corners keeps both halves of a point running in the same direction
                // around the centre, so both triangles face the same way.
                var (p, q) = side < 0 ? (hip, tip) : (tip, hip);
                float y = Square + (main ? 0.66f : 0.58f);
                Floor.Add(Stuff.Paving, Shapes.Sheet(1, 1, (u, v) =>
                {
                    // At v = 0 both corners of the sheet fall on the centre, which turns the quad
                    // into a triangle.
                    var w = v == 0 ? at : u == 0 ? p : q;
                    return new(w.X, y, w.Y);
                }, hues[(main ? 0 : 2) + (side + 1) / 2], (u, v) => (v == 0 ? at : u == 0 ? p : q) * 2), 0);
            }
        }
    }

    void Walls()
    {
        var wall = Lay("town_wall");
        // Wall footing follows the land but never sinks below the level of the square.
        float On(float x, float z) => MathF.Max(Land.On(x, z), Square);
        // The gap is half an opening: walls stop at 882 and resume at 1038, and the gateways stand
        // in between.
        const float gap = 78, shore = Quay - 6;
        foreach (float z in new[] { Low, High })
        {
            Byzantine.Rampart(wall, new(shore, z), new(960 - gap, z), On);
            Byzantine.Rampart(wall, new(960 + gap, z), new(High, z), On);
        }
        foreach (var (x, a, b) in new[] { (High, Low, 960 - gap), (High, 960 + gap, High), (Quay, Low, 452), (Quay, 1468, High) })
            Byzantine.Rampart(wall, new(x, a), new(x, b), On);
        var gate = Byzantine.Gateway();
        Set(gate, new(960, On(960, Low), Low));
        Set(gate, new(960, On(960, High), High), North);
        Set(gate, new(High, On(High, 960), 960), West);
        var towers = new Dictionary<(float, float), Part>();
        void Tower(float x, float z, float size = 1)
        {
            // The foot is rounded down to a whole course, and level is how far that foot lies into
            // the repeating band. Towers with equal level and size share one Part; rounding first
            // keeps slightly different ground from making a new one each time.
            float y = MathF.Floor(On(x, z) / Byzantine.Course) * Byzantine.Course, level = y - MathF.Floor(y / Byzantine.Band) * Byzantine.Band;
            if (!towers.TryGetValue((level, size), out var tower)) towers[(level, size)] = tower = Byzantine.Bastion(17 * size, 84 * size, level);
            Set(tower, new(x, y, z));
        }
        foreach (float t in new[] { 470f, 690, 1230, 1450 })
        {
            Tower(t, Low);
            Tower(t, High);
            Tower(High, t);
        }
        foreach (float z in new[] { Low, High })
        {
            Tower(High, z, 1.2f);
            Tower(Quay, z, 1.2f);
        }
        var sea = Rural.CoastTower().Named("coast_pillar_bldg", Class.Obstacle).SimpleFrom(900);
        foreach (float z in new[] { 440f, 1480 }) Set(sea, new(Quay + 4, Square, z), z > 960 ? 2.6f : 0.5f, 0.86f);
        foreach (float z in new[] { Low, High }) Taken.Add(new(Quay - 20, z - 34, High + 30, z + 34));
        Taken.Add(new(High - 34, Low, High + 34, High));
        foreach (float z in new[] { 432f, 1488 }) Taken.Add(new(Quay - 40, z - 43, Quay + 50, z + 43));

        // the aqueduct comes over the roofs to the cistern beside the hall
        var arches = Lay("aqueduct_wall");
        // One crown height serves both stretches, so the channel stays level whatever the ground
        // does below.
        float crown = Land.On(High, 1330) + 96;
        Landmarks.Aqueduct(arches, new(1254, crown, 1330), new(High, crown, 1330));   // from there on the lane runs through an arch
        Landmarks.Aqueduct(arches, new(High, crown, 1330), new(Spring.X, crown, Spring.Y));
        // Starts at 2/40 of the way, a little outside the town wall, and stops one step short of
        // the spring.
        for (int i = 2; i < 40; i++) Keep(float.Lerp(High, Spring.X, i / 40f), float.Lerp(1330, Spring.Y, i / 40f), 24);
        Put(Byzantine.Bastion(22, 118), 1262, 1330, 0, 1, 2);
        Taken.Add(new(1236, 1304, High, 1356));
        Set(Byzantine.GreatHall(), new(960, Square + 24, 1450), 0, 1.16f);
    }

    void Homes()
    {
        // Rows break off at 905 and resume at 1016, which leaves the cross street open.
        const float south = 300, below = 905, above = 1016, level = 1316, north = 1612;
        Plot[] homes =
        [
            Byzantine.Terrace(1, 4), Byzantine.Terrace(2, 3), Byzantine.Terrace(3, 3), Byzantine.Terrace(5, 2), Byzantine.Terrace(8, 1)
        ], grand =
        [
            Byzantine.Terrace(11, 3, true), Byzantine.Terrace(12, 2, true), Byzantine.Terrace(14, 1, true)
        ], single = [Byzantine.Terrace(8, 1), Byzantine.Terrace(9, 1), Byzantine.Terrace(15, 1)];
        void Uphill(float x, float yaw, float to)   // each house at the height of its own door
        {
            // Single houses climb from 1016 to 1316; beyond that the longer terraces take over.
            Line(x, yaw, single, (above, level));
            Line(x, yaw, homes, (level, to));
        }
        var bells = Western.BellTower(16, 126);
        bells.Near = 1400;
        Put(bells, 574, 1190, West);
        Take(574, 1190, 24);
        Put(bells, 1346, 640, East);
        Take(1346, 640, 24);
        // Fronts stand 2 or 3 outside the paving they face: the square ends at 780 and 1140, so
        // these rows sit at 778 and 1142. The lanes below follow the same rule.
        Line(778, East, grand, (424, below));
        Line(1142, West, grand, (424, below));
        Uphill(703, East, 1580);
        Uphill(1217, West, 1580);
        Line(363, West, homes, (486, below), (above, 1440));
        Line(497, West, homes, (south, below));
        Uphill(497, West, north);
        Line(647, West, homes, (south, below));
        Line(1273, East, homes, (south, below));
        Line(1378, East, homes, (south, below));
        Uphill(1378, East, north);
        Line(1427, West, homes, (south, below));
        Uphill(1427, West, north);
        Line(1586, East, homes, (south, 880), (1036, north));
        // The gap from 905 to 1015 leaves 10 on either side of the street to the gate; the
        // callback holds these houses at Square instead of the land's height.
        foreach (var (a, b) in new[] { (660f, 905f), (1015, 1268) }) Row(new(a, 418), new(b, 418), North, homes, 8, 2, (_, _) => Square);
    }

    void Market()
    {
        Part[] tubs = [Western.Tub(0), Western.Tub(1)],
            palms = [Plants.Palm(1), Plants.Palm(2), Plants.Palm(3)];
        Part lamp = Western.StreetLamp(), cargo = Byzantine.Cargo(1), column = Western.Column(), ring = new("planted_parapet", Class.Obstacle);
        // The profile rises outside, turns over the rim at 3.2 and comes back to the axis at 1.8,
        // a shallow bowl around the foot of each palm.
        ring.Lathe(Stuff.Stone, Vector3.Zero, Colour.Of(0xE8D6B6), 10, 30, new(9, 0), new(9, 3), new(7.4f, 3.2f), new(7, 1.6f), new(0, 1.8f));
        lamp.Seen = 1300;
        foreach (var t in tubs) t.Seen = 900;
        Set(Byzantine.Fountain(), new(960, Top, 780));
        foreach (int x in new[] { -1, 1 }) Set(column, new(960 + x * 96, Top, 1064), 0, 1.25f);
        foreach (var (k, x, z) in new[] { (0, 799f, 640f), (2, 799, 738), (1, 799, 838), (3, 799, 470), (1, 1121, 640), (3, 1121, 738),
            (0, 1121, 470), (4, 799, 545), (2, 1121, 545) })
            Stall(k, new(x, Top, z), (x < 960 ? East : West) + Random.Next(-0.05f, 0.05f));
        foreach (int x in new[] { -1, 1 })
        {
            foreach (float z in new[] { 690f, 870 })
            {
                Set(palms[Random.Next(3)], new(960 + x * 104, Top, z), Turn, Random.Next(0.95f, 1.15f));
                Set(ring, new(960 + x * 104, Top, z));
            }
            foreach (float z in new[] { 500f, 612, 900 }) Set(lamp, new(960 + x * 122, Top, z));
            // The tubs by the stair stand at 112 from the axis, the ones in the square at 84.
            foreach (float z in new[] { 735f, 825, 1118, 1222 }) Set(tubs[Random.Next(2)], new(960 + x * (z < 900 ? 84 : 112), Top, z), Turn, 1.25f);
        }
        // The tens of x choose the side of the street: 430 gives 43, odd, so 1010; 560 gives 56,
        // even, so 910.
        foreach (float x in new[] { 430f, 560, 690, 1240, 1360, 1500 }) Put(lamp, x, (int)x / 10 % 2 == 0 ? 910 : 1010, 0, 1, 0);
        foreach (var (x, z) in new[] { (712f, 1180f), (1208, 1180), (712, 1420), (1208, 1420), (921, 300), (999, 380), (840, 1642), (1080, 1642) })
            Put(lamp, x, z, 0, 1, 0);
        Set(cargo, new(798, Top, 880), 0.3f);
        Set(World.Caravan.Cart(2, Colour.Of(0xF0E0BC)), new(1124, Top, 872), 0.35f);
        Set(cargo, new(1124, Top, 826), 2);
        // pennants over the streets that leave the square
        var flags = Lay("fx_pennants", Class.Soft);
        Vector3[] hues = [Colour.Of(0xC24B36), Colour.Of(0xFBF0DC), Colour.Of(0x2F7F8C), Colour.Of(0xE6B85C)];
        foreach (float x in new[] { 740f, 660, 1180, 1250 })
            flags.FlagLine(new(x, Square + 58, 900), new(x + 14, Square + 60, 1020), 9, hues, 5.5f, 2.4f, (int)x, true);
        flags.FlagLine(new(776, Square + 68, 436), new(1144, Square + 68, 444), 20, hues, 6, 3, 436, true);
    }

    /// <summary>Courts between the rows: cypresses, olives, shrubs.</summary>
    void Courts()
    {
        var inner = new Area(Quay + 120, Low + 40, High - 40, High - 40);
        // Trees reserve a circle of 12 as they are placed, so they must come before the shrubs and
        // grass; the shrubs reserve nothing.
        Scatter(26, inner, 12, (_, _) => true, (x, z) =>
        {
            Put(Random.Next(5) < 3 ? Kinds.Cypress : Kinds.Olive, x, z, Turn, Random.Next(0.6f, 0.95f), lift: -1);
            Take(x, z, 12);
        }, 60);
        Scatter(36, inner, 4, (_, _) => true, (x, z) => Put(Random.Next(3) == 0 ? Kinds.Bloom : Kinds.Bush, x, z, Turn, Random.Next(0.7f, 1.2f)), 40);
        bool Court(float x, float z) => Outside(x, z) < 0 && Free(x, z, 3);
        Sow(Leafage.Cell.Turf, 5, (x, z) => Court(x, z) ? Grassy(x, z) : 0);
        // Daisies use the same test as the turf at 0.15 of its density, so they grow only where
        // grass may.
        Sow(Leafage.Cell.Daisies, 6, (x, z) => Court(x, z) ? 0.15f * Grassy(x, z) : 0, Vector3.One);
    }
}
