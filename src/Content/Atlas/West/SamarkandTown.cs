/*
 * Builds the town inside its wall and plants both it and the fields round it. The methods take no
 * arguments and return nothing: they put finished parts at fixed coordinates, many of them
 * mirrored about the axis x = 960, and record the ground they use through Taken and Take. Trees
 * consults Free inside the walls, so it belongs after the methods that claim ground. Court and
 * Homes agree on streets only by their numbers, such as the lanes at x 450 and 1410, and must be
 * changed together.
 */
using World;
using static World.Noise;

namespace Atlas;

// Inside the walls.
public sealed partial class SamarkandPlace
{
    void Court()
    {
        var inlay = Colour.Of(0x8FBCC0);
        // Four rectangles leave the pool open: two run the full length beside it and two fill the
        // ends between Pool.X0 and Pool.X1. The hole follows Pool if that changes.
        foreach (var a in new[] { new Area(780, 510, Pool.X0, 915), new(Pool.X1, 510, 1140, 915), new(Pool.X0, 510, Pool.X1, Pool.Z0),
            new(Pool.X0, Pool.Z1, Pool.X1, 915) })
            Floor.Pave(a, Slabs, Top);
        Taken.Add(new(777, 507, 1143, 918));
        Paved(new(780, 510, 1140, 915), Slabs);
        Pave(915, 195, 1005, 510);
        Pave(300, 900, 1620, 1020);
        Pave(200, 920, 300, 1000);
        Pave(1620, 920, 1720, 1000);
        Pave(810, 1005, 1110, 1275);
        Pave(915, 1575, 1005, 1725);
        Pave(705, 1005, 780, 1620);
        Pave(1140, 1005, 1215, 1620);
        Pave(780, 1560, 1140, 1620);
        // Two lanes 45 wide, 450 to 495 and 1410 to 1455, break off between 915 and 1005, where
        // the cross street paved above carries on. Homes sets its house fronts 2 outside these
        // edges.
        foreach (float x in new[] { 450f, 1410 })
        {
            Pave(x, 300, x + 45, 915, Slabs * 0.95f);
            Pave(x, 1005, x + 45, 1620, Slabs * 0.95f);
        }
        foreach (int q in new[] { -1, 1 })
        {
            // These strips cross the next ones near z 524 and 896, so the two directions lie at
            // different heights, 0.1 and 0.15 above Top; at one height the overlapping faces would
            // flicker.
            foreach (float x in new[] { 64f, 150 }) Floor.Pave(new(960 + q * x - 4, 524, 960 + q * x + 4, 900), inlay, Top + 0.1f, 20);
            Floor.Pave(new(795, 710 + q * 186 - 4, 1125, 710 + q * 186 + 4), inlay, Top + 0.15f, 20);
            Floor.Pave(new(960 + q * 130 - 4, 1020, 960 + q * 130 + 4, 1260), inlay, Top + 0.1f, 20);
        }
        foreach (var (near, far, tone) in new[] { (58f, 66f, inlay), (70, 74, Colour.Of(0xC08A5C)) })
            Floor.Ring(960, 1180, near, far, tone, Top + 0.2f);
        foreach (var (near, far, tone) in new[] { (0.5f, 30f, Slabs * 1.05f), (25, 30, inlay) })
            Floor.Ring(960, 560, near, far, tone, Top + (near < 1 ? 0.25f : 0.5f));

        // still water a little below a rim of pale stone with a glazed line
        float w = (Pool.X1 - Pool.X0) / 2, l = (Pool.Z1 - Pool.Z0) / 2;
        var stone = Colour.Of(0xF6EBD4);
        var mid = new Vector3(960, Square, (Pool.Z0 + Pool.Z1) / 2);
        Waters.Add(new Water("pool_water", Square - 2.2f, Pool)
        {
            Cell = 4, Clear = 20, Cover = 0.45f, Foam = 0, Mirrors = true, Around = new(790, 660, 1130, 1500), Deep = Colour.Of(0x2E8CA0),
            Shallow = Colour.Of(0x7CC8C8)
        }.Fill(Land));
        for (int side = 0; side < 4; side++)
        {
            // A side is built as if it lay at -d along z, then turned into place. Side 1 turns by
            // -90 degrees, which carries -z to +x, so for odd sides the half length is l and the
            // distance w. The bars reach 5 and 6 past the corners, so that neighbouring sides
            // overlap instead of leaving a notch.
            float h = side % 2 == 0 ? w : l, d = side % 2 == 0 ? l : w;
            var part = new Part();
            part.Flat(Stuff.Glaze, new(h, -14, -d), new(-h * 2, 0, 0), new(0, 16, 0), Turquoise.Dome1 * 0.9f, 5, 2);
            part.Bar(Stuff.Stone, stone, new(-h - 5, 1.6f, -d - 2.6f), new(h + 5, 1.6f, -d - 2.6f), 6, 3.6f);
            part.Bar(Stuff.Glaze, Turquoise.Dome2, new(-h - 6, 0.6f, -d - 6.4f), new(h + 6, 0.6f, -d - 6.4f), 1.8f, 1.4f);
            Lay("pool_rim", Class.Solid).Join(part, Matrix4x4.CreateRotationY(-side * MathF.PI / 2) * Matrix4x4.CreateTranslation(mid));
        }
    }

    void Portals()
    {
        var hall = new Portal(172, 192) { Wing = 118, Deep = 44, Dome = 66 }.Build();
        Set(hall.SimpleFrom(1100), new(960, Square, 1316));
        Taken.Add(new(750, 1270, 1170, 1550));
        var college = new Portal(104, 122) { Wing = 112, Deep = 30 }.Build();
        college.SimpleFrom(500);
        var dome = Turquoise.Dome(26, 20, Turquoise.Dome2, 16);
        Part tall = Turquoise.Tower(15, 236), slim = Turquoise.Tower(10, 140, Turquoise.Dome2);
        tall.SimpleFrom(700);
        slim.SimpleFrom(500);
        dome.SimpleFrom(500);
        foreach (int x in new[] { -1, 1 })
        {
            Set(college, new(960 + x * 200, Square, 712), x < 0 ? East : West);
            Taken.Add(x < 0 ? new(700, 540, 780, 884) : new(1140, 540, 1220, 884));
            foreach (float z in new[] { 592f, 832 }) Set(dome, new(960 + x * 206, Square + 78, z));
            Set(tall, new(960 + x * 214, Square, 1312));
            Set(slim, new(960 + x * 192, Square, 532));
            Take(960 + x * 214, 1312, 20);
            Take(960 + x * 192, 532, 14);
        }
    }

    void Walls()
    {
        var gate = new Portal(108, 128) { Deep = 44, Through = true, Opening = 0.25f }.Build();
        gate.SimpleFrom(600);
        Part tower = Turquoise.Bastion(26, 92), corner = Turquoise.Bastion(32, 92), cap = Turquoise.Dome(21, 10, Turquoise.Dome1, 12);
        foreach (var t in new[] { tower, corner, cap }) t.SimpleFrom(500);
        var wall = Lay("town_wall");
        for (int side = 0; side < 4; side++)
        {
            var turn = Matrix4x4.CreateRotationY(side * MathF.PI / 2) * Matrix4x4.CreateTranslation(960, Square, 960);
            // Takes a point on the side at z -700 to its place on the current side, turned about
            // the town's middle at (960, 960). Local x runs along the wall, with the gate at 0.
            Vector3 At(float x, float y = 0) => Vector3.Transform(new(x, y, -700), turn);
            Set(gate, At(0), side * MathF.PI / 2);
            Turquoise.Wall(wall, At(-700), At(-96));
            Turquoise.Wall(wall, At(96), At(700));
            // One corner a side is enough, as the end at 700 is the -700 end of a neighbouring
            // side. Side 0 gives (260, 260) and side 1 gives (260, 1660).
            Set(corner, At(-700));
            foreach (int x in new[] { -1, 1 })
            {
                Set(tower, At(x * 80));
                Set(cap, At(x * 80, 88));
                Set(tower, At(x * 390));
            }
        }
        Taken.AddRange([
            new(Low - 40, Low - 40, High + 40, Low + 32), new(Low - 40, High - 32, High + 40, High + 40), new(Low - 40, Low, Low + 32, High),
            new(High - 32, Low, High + 40, High)
        ]);
    }

    void Homes()
    {
        Plot Form(float w, float d, int floors, int k, bool dome = false) => new(Turquoise.House(w, d, floors, k, dome), w + 1, d);
        Plot a = Form(62, 50, 2, 1), b = Form(52, 50, 1, 2, true), c = Form(74, 52, 2, 3), e = Form(48, 48, 2, 4, true), f = Form(56, 52, 1, 6, true);
        Plot[] rows = [Join(a, b, c, f), Join(e, c, a), Join(f, a, e, c), Join(c, f, b), Join(b, a)];
        const float south = 304, below = 905, above = 1016, north = 1614;
        var chapel = new Portal(70, 84) { Dome = 34, Deep = 22 }.Build();
        foreach (var (x, z, yaw) in new[] { (1330f, 1180f, West), (590, 620, East) })
        {
            Set(chapel, new(x, Square, z), yaw, 0.84f);   // the lane behind it stays open
            // The claim reaches 78 behind the chapel and 24 in front. For x 590 that is 512 to
            // 614, clear of the lane that ends at 495; for 1330 it is 1306 to 1408, short of the
            // lane that starts at 1410.
            Taken.Add(x < 960 ? new(x - 78, z - 40, x + 24, z + 40) : new(x - 24, z - 40, x + 78, z + 40));
        }
        // The fronts face each other across a lane: 448 and 497 enclose 450 to 495. The two z
        // ranges, 304 to 905 and 1016 to 1614, leave the cross street open.
        foreach (var (x, yaw) in new[] { (448f, East), (497, West), (1408, East), (1457, West) }) Line(x, yaw, rows, (south, below), (above, north));
        Line(320, West, rows, (south, below), (above, north));
        Line(1600, East, rows, (south, below), (above, north));
        Line(690, East, rows, (south, below), (above, north));
        Line(1230, West, rows, (south, below), (above, north));
        foreach (var (x0, x1) in new[] { (700f, 906f), (1014, 1220) })
        {
            Row(new(x0, 508), new(x1, 508), North, rows, 8, 2, (_, _) => Square);
            Row(new(x0, 306), new(x1, 306), South, rows, 8, 2, (_, _) => Square);
        }
    }

    void Trade()
    {
        Part[] melons = [.. Enumerable.Range(0, 3).Select(Turquoise.MelonStall)], tubs = [Western.Tub(0), Western.Tub(1)];
        var lamp = Western.StreetLamp();
        lamp.Seen = 1300;
        int k = 0;
        foreach (var s in melons) s.SimpleFrom(380);
        foreach (int x in new[] { -1, 1 })
        {
            foreach (float z in new[] { 640f, 722, 808, 880 })
            {
                // k counts on through both sides and through the tubs. The stalls get 1 to 4 at x
                // below 960 and 8 to 11 on the other side, so melons can appear at z 722 and 880
                // on the first and at 640 and 808 on the second, if SoldAt gives Food there.
                k++;
                var at = new Vector3(960 + x * 149, Top, z);
                float yaw = (x < 0 ? East : West) + Random.Next(-0.06f, 0.06f);
                if (k % 2 == 0 && SoldAt(at) == Wares.Food) Set(melons[k % 3], at, yaw);
                else Stall(new[] { 0, 2, 3 }[k % 3], at, yaw);
            }
            // k is raised after the tub is picked but before it is passed as the turn: k = 4 takes
            // tub 0 and turns it by 5.
            foreach (float z in new[] { 692f, 756, 820 }) Set(tubs[k++ % 2], new(960 + x * 50, Top, z), k);
            foreach (float z in new[] { 600f, 900, 1050, 1250 }) Set(lamp, new(960 + x * (z < 1000 ? 74 : 120), Top, z));
            foreach (float z in new[] { 400f, 290 }) Set(lamp, new(960 + x * 40, Top, z));
            // Here z is a distance along x: these lamps line the cross street at z 921.
            foreach (float z in new[] { 290f, 640 }) Set(lamp, new(960 + x * z, Top, 921));
        }
        var bazaar = Desert.Bazaar();
        foreach (float x in new[] { 590f, 1330 })
        {
            Set(bazaar, new(x, Square, 960));
            Taken.Add(new(x - 72, 885, x + 72, 1035));
        }
    }

    /// <summary>Poplars in rows, mulberries in the courts.</summary>
    void Trees()
    {
        var poplar = new Kind("poplar", Class.Tree, i => Spire.Poplar.Build(i), 2, i => Spire.Poplar.Build(i, true));
        var round = new Kind("mulberry_tree", Class.Tree, i => Tree.Round.Build(i), 2, i => Tree.Round.Build(i, true));
        var beds = Lay("plant_parapet", Class.Obstacle);
        foreach (int x in new[] { -1, 1 }) foreach (float z in new[] { 580f, 660, 740, 850, 1090, 1200 })
        {
            float px = 960 + x * (z > 1000 ? 104 : 94);
            Put(poplar, px, z, Turn, 0.68f);
            // The profile climbs to 2.4, goes in from 7 to 5.6 and drops to 1.4, which makes a rim
            // round a sunken bed.
            beds.Block(Stuff.Stone, new(px, Top, z), Colour.Of(0xF6EBD4), 0, new(7, 0, 7), new(7, 2.4f, 7), new(5.6f, 2.4f, 5.6f),
                new(5.6f, 1.4f, 5.6f));
        }
        Scatter(24, new(Low + 40, Low + 40, High - 40, High - 40), 12, (_, _) => true, (x, z) =>
        {
            // A mulberry needs 26 free around it; where Free refuses that, a poplar is planted
            // whatever the draw says.
            Put(Random.Next(2) == 0 || !Free(x, z, 26) ? poplar : round, x, z, Turn, Random.Next(0.7f, 1));
            Take(x, z, 13);
        }, 60);
        Scatter(50, new(Low + 40, Low + 40, High - 40, High - 40), 4, (_, _) => true,
            (x, z) => Put(Random.Next(2) == 0 ? Kinds.Bloom : Kinds.Bush, x, z, Turn, Random.Next(0.7f, 1.2f)), 40);
        Grow(new(-260, -260, 2180, 2180), 46, (x, z) =>
        {
            // edge is how far u is from the nearest whole number, times 190. With u = 3.05 it is
            // 9.5 and a tree may grow; with 3.2 it is 38 and none does. The trees therefore stand
            // in lines along whole values of u.
            float u = Field(x, z).X, edge = MathF.Abs(u - MathF.Round(u)) * 190;
            return Outside(x, z) > 70 && edge < 20 ? Belt(x, z) * 0.42f : 0;
        }, (_, chance) => (chance < 0.84f ? poplar : round, 0.95f), 6, 16, 0.6f, -3, 31);
        static bool Wheat(float x, float z) => Outside(x, z) > 90 && Belt(x, z) > 0.6f && Crop(x, z) < 0.25f;
        Sow(Leafage.Cell.Wheat, 12, (x, z) => Wheat(x, z) ? 1.1f : 0, Leafage.Ripe);
        Sow(Leafage.Cell.Poppies, 8, (x, z) => Outside(x, z) > 60 ? Belt(x, z) * Patch(x, z, 32, 60) * 0.4f : 0, Vector3.One);
        // Turf keeps out of the wheat by asking the same test that sows it. Further than 40
        // outside it follows Belt; nearer or inside it grows only where Free finds 3 clear.
        Sow(Leafage.Cell.Turf, 6, (x, z) => Wheat(x, z) ? 0
            : Outside(x, z) > 40 ? Belt(x, z) * Grassy(x, z) : Free(x, z, 3) ? Grassy(x, z) * 0.7f : 0);
        Sow(Leafage.Cell.Sedge, 7, (x, z) => Outside(x, z) > 300 && Smooth(x / 24, z / 24) > 0.66f ? 0.16f : 0, Colour.Of(0xD0B070));
        Sow(Leafage.Cell.Sedge, 10, (x, z) => Outside(x, z) > 300
            ? 0.6f * Dunes(x, z) * Wastes.Hollow(Dune(x, z)) * Step(0.4f, 0.6f, Smooth(x / 50, z / 50)) : 0, Colour.Of(0xD8B878));
        Sow(Leafage.Cell.Sedge, 9, (x, z) => Outside(x, z) > 300
            ? 0.3f * Step(460, 560, Salt(x, z)) * Patch(x, z, 33, 80, 0.48f, 0.62f) : 0, Colour.Of(0xDCC080));   // none on the salt
        Sow(Leafage.Cell.Twigs, 8, (x, z) => Outside(x, z) > 500 && Smooth(x / 30 + 9, z / 30, 0, 3) > 0.74f ? 0.12f : 0, Colour.Of(0xA88868));
    }
}
