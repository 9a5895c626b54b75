/*
 * Lays out the town inside the walls, from paving to grass. Town runs the steps in order: ground
 * and inlays first, then buildings, stalls and ornaments, with plants last. The steps share the
 * Taken list and the Take and Free calls, through which built ground is claimed before later steps
 * look for room. They also draw from one Random, so an added or moved draw changes what later
 * steps get. Anvil, Burner and Bed build parts in local coordinates, which Trades and Middle then
 * put in place.
 */
using World;
using static World.Leafage;

namespace Atlas;

/// <summary>Inside the walls: the long plaza with the fountain, the square of the gate, rows of houses, the trades, the garden.</summary>
public sealed partial class JanganPlace
{
    /// <summary>
    /// The warm paving tone, shared by the ring of the arrival square, the processional way and,
    /// darkened to 0.9, the hearts of the medallions.
    /// </summary>
    static readonly Vector3 Warm = Colour.Of(0xD8B79C);

    /// <summary>
    /// The order matters. Trades claims its yards before Rows draws house lines that run through
    /// them: the line at x = -370 crosses the pagoda's yard, which spans -406 to -254. Trees comes
    /// last because its sowing asks Free at each point, and has to find streets, houses and yards
    /// already there.
    /// </summary>
    void Town()
    {
        Streets(34);
        EastStreet();
        Inlays();
        TownWalls();
        Set(DragonFountain.Build(), new(0, 0, 52));
        Trades();
        Rows();
        Market();
        Middle();
        PlantGarden();
        Trees();
    }

    /// <summary>Past the garden to the eastern gate, and the round square where travellers arrive.</summary>
    void EastStreet()
    {
        float x0 = Garden.X0 + 10, x1 = Walls.X1;
        Pave(new(x0, -26, x1 + Threshold, 26));
        // Reserves 8 more than the paving on both sides and runs 90 past the wall, so the approach
        // outside the gate stays open too.
        Taken.Add(new(x0, -34, x1 + 90, 34));
        var (x, z) = (Square.X, Square.Y);
        // Near radius, far radius, tone and height. The first disc lies under the others at 0.34,
        // and they lie at 0.40 or more; at equal heights the overlapping surfaces would flicker.
        // The narrow rings meet edge to edge, as at 52 and 70, and so may be close in height.
        foreach (var (near, far, tone, y) in new[]
            { (0.5f, 126f, Slabs, 0.34f), (44, 52, Inlay, 0.42f), (52, 70, Warm, 0.40f), (70, 76, Inlay, 0.42f), (112, 118, Inlay, 0.42f) })
            Floor.Ring(x, z, near, far, tone, y, 40);
        Paved(Area.Round(Square, 0), Slabs, 126);
        Taken.Add(Area.Round(Square, 132));
        var post = Eastern.LampPost();
        Part[] banners = [Eastern.Banner(1), Eastern.Banner(0)];
        Part[] cherries = [Tree.Cherry.Build(1), Tree.Cherry.Build(2)];
        for (int i = 0; i < 12; i++)
        {
            // The half step puts the twelve places at 15, 45, 75 degrees and so on, which leaves
            // the four main directions open.
            float a = (i + 0.5f) * MathF.Tau / 12;
            var p = Square + new Vector2(MathF.Cos(a), MathF.Sin(a)) * 108;
            // p is a world position, so this measures from the line x = 0 and not from the centre
            // of the square. A place within 56 of that line gets neither post, banner nor tree,
            // which keeps the way along it open.
            if (MathF.Abs(p.X) < 56) continue;
            if (i % 2 == 0) Set(post, new(p.X, 0.3f, p.Y), -a);
            else
            {
                // Only odd i arrive here, so i / 2 % 2 gives 0, 1, 0, 1 and neighbouring banners
                // differ. The cherry trees use the same index.
                Set(banners[i / 2 % 2], new(p.X, 0.3f, p.Y), -a);
                // The tree stands on the same ray as its banner but at 150, outside the 132
                // reserved for the square.
                var q = Square + new Vector2(MathF.Cos(a), MathF.Sin(a)) * 150;
                Put(cherries[i / 2 % 2], q.X, q.Y, i);
            }
        }
    }

    /// <summary>A frame, a processional way with round medallions and rings around the fountain: no plain field is larger than a house.</summary>
    void Inlays()
    {
        // f is the inset of the frame from the edge of the plaza, b half the width of a band.
        var p = Plaza;
        const float f = 16, b = 6;
        // Two bands follow the long sides; the pair at -36 and 36 edges the processional way and
        // ends with it at z = -40. The test against 50 tells them apart, so it holds as long as
        // the outer bands lie farther out than that.
        foreach (float x in new[] { p.X0 + f, p.X1 - f, -36, 36 })
            Floor.Border(new(x - b, p.Z0 + f, x + b, MathF.Abs(x) < 50 ? -40 : p.Z1 - f), Inlay, 0.42f);
        // Cross bands lie at 0.38, below the long ones at 0.42, so that no two surfaces share a
        // height where they cross.
        foreach (float z in new[] { p.Z0 + f, p.Z1 - f, -250, -140 }) Floor.Border(new(p.X0 + f, z - b, p.X1 - f, z + b), Inlay, 0.38f);
        // Half the width is 30, exactly where the inner bands begin (36 - 6), so way and edging
        // meet without a gap.
        Floor.Pave(new(-30, p.Z0 + f, 30, -40), Warm, 0.40f, 14);
        // Centred on the fountain, which Town sets at (0, 52). The outer ring reaches z = 52 - 119
        // = -67 and so covers the end of the way at -40; its height of 0.46 keeps it on top.
        foreach (var (near, far, tone) in new[] { (80f, 92f, Slabs * 1.05f), (92, 100, Inlay), (114, 119, Inlay) })
            Floor.Ring(0, 52, near, far, tone, 0.46f);
        // Medallions as wide as the way, radius 30. Their discs lie at 0.47 and the rings on them
        // at 0.5, above the way at 0.40.
        foreach (float z in new[] { -195f, -330 })
        {
            Floor.Ring(0, z, 0.5f, 30, Slabs * 1.06f, 0.47f);
            Floor.Ring(0, z, 22, 28, Inlay, 0.5f);
            Floor.Ring(0, z, 6, 12, Warm * 0.9f, 0.5f);
        }
    }

    /// <summary>
    /// Buildings that people look for: the smithy at the plaza, the storehouse behind it, the stable at the eastern gate, and the pagoda that shows
    /// where one is.
    /// </summary>
    void Trades()
    {
        // Puts a building down and claims the ground around it. wide and deep are half sizes along
        // the world's x and z and do not turn with yaw, so a building turned East or West needs
        // them swapped: the smithy has 44 by 62, the stable, facing South, 84 by 50.
        void Yard(Part part, float x, float z, float yaw, float wide, float deep)
        {
            Put(part, x, z, yaw, 1, 0);
            Taken.Add(new(x - wide, z - deep, x + wide, z + deep));
        }
        Part smithy = new Hall(4, 2)
        {
            Bay = 24, Open = true, Hip = 0.4f, Tiles = Colour.Of(0x7A8088)
        }.Build().Named("smithy_bldg", Class.Solid), forge = Rural.Fire();
        // Hearth and chimney in one block. The points read as half width, height, half depth,
        // counted from the floor at y = 5, on which the anvil, the animals and the straw stand as
        // well. What is added here turns with the smithy when Yard puts it down.
        smithy.Block(Stuff.Brick, new(20, 5, 12), Colour.Of(0x8E6A58), 1, new(14, 0, 9), new(14, 11, 9), new(8, 15, 6), new(6, 44, 5));
        smithy.Place(forge, new(20, 14, 2), 0, 0.4f);
        smithy.Place(Anvil(), new(-14, 5, 0), 0);
        Yard(smithy, -246, -128, East, 44, 62);
        Yard(new Hall(6, 3)
        {
            Bay = 24, Wall = 40, Hip = 0, Seed = 9, Panels = Colour.Of(0x8C5A42), Tiles = Colour.Of(0x6F9E8C)
        }.Build().Named("storehouse_bldg", Class.Solid), 254, 106, West, 52, 86);
        var stable = new Hall(6, 2)
        {
            Bay = 22, Open = true, Hip = 0.2f, Pillars = Colour.Of(0x9A6A48), Tiles = Colour.Of(0xA89A84)
        }.Build().Named("stable_bldg", Class.Solid);
        // One entry for each of the six bays; null is an empty stall, which gets straw but no
        // animal.
        Part?[] guests =
        [
            Herd.Horse(Vector3.One, 0.1f), Herd.Horse(new(0.62f, 0.56f, 0.56f), 0.5f), null,
            Herd.Camel(), Herd.Horse(new(1.2f, 1.15f, 1.1f), 0.7f), null,
        ];
        for (int i = 0; i < guests.Length; i++)
        {
            // Centres of six bays of 22: -55, -33, -11, 11, 33, 55. A change of Bay or of the
            // number of bays has to be followed here.
            float x = -55 + i * 22;
            if (guests[i] is { } guest) stable.Place(guest, new(x, 5, 0), 0.08f * (i % 3 - 1));
            stable.Block(Stuff.Cloth, new(x, 5, 16), Colour.Of(0xE0BE6A), 1.4f, new(7, 0, 3), new(7, 5, 3), new(5, 6, 2));
        }
        Yard(stable, 566, 96, South, 84, 50);
        var pagoda = new Hall(3, 3)
        {
            Floors = 5, Bay = 27, Hip = 1, Lift = 11, Pitch = 0.7f, Wall = 38, Tiles = Colour.Of(0x5F9E8A)
        }.Build().Named("pagoda_bldg", Class.Solid);
        pagoda.Near = 1200;
        pagoda.Card = true;
        Yard(pagoda, -330, 470, South, 76, 76);
    }

    /// <summary>
    /// A row runs from its first point to its second and looks in the given direction. Around the
    /// plaza the rows stand 12 outside its edge, and their ends leave openings where the streets
    /// come in. Six of the eight rows there pass true; those at the south end do not.
    /// </summary>
    void Rows()
    {
        var p = Plaza;
        const float s = Street;
        Houses(s + 12, p.Z1 + 12, p.X1 + 85, p.Z1 + 12, South, true);
        Houses(p.X0 - 85, p.Z1 + 12, -s - 12, p.Z1 + 12, South, true);
        Houses(p.X0 - 12, 44, p.X0 - 12, p.Z1 + 10, East, true);
        Houses(p.X0 - 12, p.Z0, p.X0 - 12, -44, East, true);
        Houses(p.X1 + 12, p.Z0, p.X1 + 12, -26, West, true);
        Houses(p.X1 + 12, 44, p.X1 + 12, p.Z1, West, true);
        Houses(s + 14, p.Z0 - 12, p.X1 + 90, p.Z0 - 12, North);
        Houses(p.X0 - 90, p.Z0 - 12, -s - 14, p.Z0 - 12, North);
        // Both sides of the main street north of the plaza. Houses at positive x look West and the
        // others East, so they face each other across it; the next line keeps the same rule.
        foreach (int q in new[] { -1, 1 }) Houses(q * (s + 14), p.Z1 + 50, q * (s + 14), Walls.Z1 - 50, q > 0 ? West : East);
        foreach (float x in new[] { -604f, -500, -370, 300, 430, 560 }) Houses(x, Walls.Z0 + 60, x, Walls.Z1 - 60, x > 0 ? West : East);
        Houses(Walls.X0 + 60, 46, p.X0 - 20, 46, South);
        Houses(Walls.X0 + 60, -46, p.X0 - 20, -46, North);
    }

    void Market()
    {
        // Counts the stalls; k % 5 runs through five forms, so the ten stalls show each form
        // twice. The small random turn keeps them from standing in line.
        int k = 0;
        var post = Eastern.LampPost();
        foreach (var (x, z, yaw) in new[] { (-152f, 84f, East), (-152, -52, East), (-152, -222, East), (-152, -300, East), (152, -62, West),
            (152, -116, West), (152, -222, West), (152, -276, West), (-104, 130, South), (106, 130, South) })
            Stall(k++ % 5, new(x, 0.3f, z), yaw + Random.Next(-0.08f, 0.08f));
        Part[] banners = [Eastern.Banner(0), Eastern.Banner(1), Eastern.Banner(2)];
        foreach (int x in new[] { -1, 1 })
        {
            // The second number is an index into banners, from 0 to 2. Both sides get the same
            // one, so the colours match across the plaza.
            foreach (var (z, hue) in new[] { (-60f, 0), (-136, 1), (-302, 2) }) Set(banners[hue], new(x * 58, 0.3f, z));
            Set(banners[0], new(x * 140, 0.3f, -350), 0.5f * x);
            foreach (float z in new[] { -385f, -208, -95, 30, 110 }) Set(post, new(x * 124, 0.3f, z));
        }
        foreach (float z in new[] { 195f, 285, 545, 635, 725, 815, -462 }) foreach (int x in new[] { -1, 1 })
            Set(post, new(x * (Street - 5), 0.3f, z), West);
        // Four lamps, at -640, -530, -420 and -310; -200 itself is excluded. The eastern loop also
        // gives four, from 250 to 580.
        for (float x = -640; x < -200; x += 110) Set(post, new(x, 0.3f, 28));
        for (float x = 250; x < 660; x += 110) Set(post, new(x, 0.3f, 24));
    }

    /// <summary>What stands on the long plaza: bronze burners, flower beds with blossom trees, stone lions at the south end.</summary>
    void Middle()
    {
        var burner = Burner();
        Part[] cherries = [Tree.Cherry.Build(1), Tree.Cherry.Build(2), Tree.Cherry.Build(3)];
        var bed = Bed();
        foreach (int q in new[] { -1, 1 })
        {
            foreach (float z in new[] { -100f, -172, -244 })
            {
                Set(bed, new(q * 88, 0.3f, z), q > 0 ? 0 : North);
                // The earth of a bed lies at 0.3 + 4.15 = 4.45, so a tree set at 3 has its foot
                // hidden about 1.5 deep.
                Set(cherries[Random.Next(3)], new(q * 88, 3, z), Turn, Random.Next(0.85f, 1f));
            }
            Set(burner, new(q * 88, 0.3f, -320));
            Set(GuardianLion.Build(q), new(q * 40, 0.3f, -388), MathF.PI + q * 0.15f, 1.25f);
        }
    }

    /// <summary>Dark steel, bright where it is worn. Not of true metal, which mirrors only the dark under a roof.</summary>
    static Part Anvil()
    {
        const Stuff metal = Stuff.Plain;
        Vector3 steel = Colour.Of(0x6A727C), worn = Colour.Of(0xB4BCC4);
        var m = new Part();
        // Each block begins with the size at which the one below ends, so the pieces close without
        // a step while the colour changes.
        m.Block(metal, Vector3.Zero, steel, 0, new(3.4f, 0, 2.3f), new(3.4f, 1.1f, 2.3f));
        m.Block(metal, Vector3.Zero, worn, 0, new(3.4f, 1.1f, 2.3f), new(3.15f, 1.4f, 2.05f));
        m.Block(metal, Vector3.Zero, steel, 0.6f, new(3.15f, 1.4f, 2.05f), new(2, 2.8f, 1.4f), new(2, 4.6f, 1.4f), new(4.6f, 6.4f, 2.2f),
            new(4.6f, 8.6f, 2.2f));
        m.Block(metal, Vector3.Zero, worn, 0.6f, new(4.6f, 8.6f, 2.2f), new(4.3f, 9, 1.9f));
        // The horn. Its radius shrinks by 1 - 0.9t to a tenth at the tip, short of zero. The sine
        // is positive on half of the circumference, which shades into the worn tone; the rest
        // stays dark.
        m.Sweep(metal, steel, 6, [new(4, 7.5f, 0), new(6.2f, 7.8f, 0), new(8.6f, 8.6f, 0)], t => new Vector2(1.8f, 1.2f) * (1 - 0.9f * t), 60,
            Vector3.UnitZ, (around, _) => Vector3.Lerp(steel, worn, MathF.Max(0, MathF.Sin(around * MathF.Tau))));
        return m;
    }

    /// <summary>
    /// Builds one burner from the ground up: plinth, bowl on three legs, ash, incense and a small
    /// roof. The lathed pieces count their heights from y = 12, so the bowl's rim at 15 is at 27
    /// for everything placed directly.
    /// </summary>
    static Part Burner()
    {
        var m = new Part("bronze_brazier", Class.Obstacle);
        var bronze = Colour.Of(0x9C7A4A);
        m.Block(Stuff.Stone, Vector3.Zero, Eastern.Stone * 1.08f, 2, new(15, 0, 15), new(15, 3, 15), new(13, 4, 13), new(11, 4, 11),
            new(11, 8, 11), new(10, 9, 10));
        Vector3 pale = bronze * 1.45f;
        m.Lathe(Stuff.Gold, new(0, 12, 0), bronze, 18, 60, new(3, 0), new(7.4f, 2), new(9.8f, 6), new(9.6f, 9.4f), new(8, 11.4f), new(7.8f, 12.6f),
            new(10.2f, 14), new(10.2f, 15), new(8.8f, 15));
        // Begins at radius 8.9, just outside the inner lip of 8.8 and a little below it, so no gap
        // shows between ash and bronze.
        m.Lathe(Stuff.Plain, new(0, 12, 0), Colour.Of(0x8C8278), 14, 60, new(8.9f, 14.4f), new(5, 14.8f), new(0, 15.6f));   // ash
        m.Lathe(Stuff.Gold, new(0, 12, 0), pale, 18, 60, new(9.9f, 7), new(10.4f, 7.4f), new(10.4f, 8.4f), new(9.9f, 8.8f));
        for (int i = 0; i < 12; i++)
        {
            float a = i * MathF.Tau / 12;
            // At this height the bowl has a radius of about 8.6. Studs centred at 9.1 are
            // therefore partly sunk into it and don't float.
            m.Add(Stuff.Gold, Shapes.Lump(new(MathF.Cos(a) * 9.1f, 16, MathF.Sin(a) * 9.1f), new(1.1f), 5, 3, 0, i, pale), 60);
        }
        foreach (int x in new[] { -1, 1 })   // ears
            m.Sweep(Stuff.Gold, pale, 6, [
                new(x * 9.4f, 25, -3.4f), new(x * 11.6f, 30, -3.2f), new(x * 11.6f, 30, 3.2f), new(x * 9.4f, 25, 3.4f)
            ], _ => new(0.9f), 60);
        for (int i = 0; i < 3; i++)
        {
            float a = i * MathF.Tau / 3 + 0.5f;
            var d = new Vector3(MathF.Cos(a), 0, MathF.Sin(a));
            // k widens the leg from 1.1 at the foot to 2.3 where it meets the bowl.
            m.Sweep(Stuff.Gold, bronze, 7, [d * 8.6f + new Vector3(0, 8.6f, 0), d * 7 + new Vector3(0, 12, 0), d * 7.6f + new Vector3(0, 18, 0)],
                k => new(1.1f + 1.2f * k), 60);
            for (int stick = 0; stick < 3; stick++)   // incense
            {
                // Three sticks for each leg, half a radian apart. The legs are about 2.1 apart, so
                // the nine sticks stand in three groups.
                float turn = a + stick * 0.5f;
                // The foot at 26.6 is just under the ash, which is at about 27.1 there; the tip
                // leans outward by 1.3.
                Vector3 foot = new(MathF.Cos(turn) * 3.4f, 26.6f, MathF.Sin(turn) * 3.4f), tip = new(foot.X * 1.3f, 32.6f, foot.Z * 1.3f);
                m.Bar(Stuff.Plain, Eastern.Red * 0.8f, foot, tip, 0.35f, 0.35f);
                m.Add(Stuff.Lamp, Shapes.Lump(tip, new(0.4f), 4, 2, 0, 1, Colour.Of(0xFFA050)), 60);
            }
        }
        m.Lamps.Add(new(0, 31, 0));
        m.Lanterns.Add(new(0, 30, 0));
        new Roof(11, 11, 9) { Hip = 1, Lift = 5, Thick = 1, Columns = 6, Rows = 3, Tiles = Colour.Of(0xA89468) }.Build(m, new(0, 33, 0));
        // The corners (7, 7) lie 9.9 from the middle, on the rim between 8.8 and 10.2. The posts
        // begin below the rim and end 1 inside the roof, so both joints are covered.
        foreach (int x in new[] { -1, 1 }) foreach (int z in new[] { -1, 1 })
            m.Bar(Stuff.Gold, bronze, new(x * 7, 25, z * 7), new(x * 7, 34, z * 7), 1.1f, 1.1f);
        return m;
    }

    /// <summary>A raised bed with shrubs and flowers.</summary>
    static Part Bed()
    {
        var m = new Part("planted_parapet", Class.Obstacle);
        // A fixed seed of its own: the bed comes out the same on each build and takes nothing from
        // the town's Random.
        var random = new Random(3);
        // The outline climbs to 5.4, steps inward and goes down again to 4. The sheet of earth at
        // 4.15 is 0.1 wider than the opening, so its edge disappears in the stone.
        m.Block(Stuff.Stone, Vector3.Zero, Eastern.Stone * 1.05f, 2, new(13, 0, 21), new(13, 4.6f, 21), new(12.4f, 5.4f, 20.4f),
            new(10.6f, 5.4f, 18.6f), new(10.6f, 4, 18.6f));
        m.Add(Stuff.Adobe, Shapes.Sheet(1, 1, (u, v) => new((u * 2 - 1) * 10.7f, 4.15f, (v * 2 - 1) * 18.7f), Colour.Of(0x7A5B40)), 60);   // earth
        // Both bushes stand toward the ends, at z = 13 and -13, because Middle sets a cherry tree
        // in the centre. They and the tufts start below the earth to hide their feet.
        m.Place(Plants.Bush(1, Colour.Of(0xB5CB5E), Colour.Of(0x56813F)), new(2, 3.7f, 13), 0, 0.85f);
        m.Place(Plants.Bush(3, Colour.Of(0xFFB9C8), Colour.Of(0x5C8446), blossoms: true), new(-2, 3.7f, -13), 1, 0.85f);
        for (int i = 0; i < 12; i++)
            m.Tuft(i % 3 == 0 ? Cell.Flowers : Cell.Grass, new(random.Next(-9, 9f), 4, random.Next(-17, 17f)), random.Next(4, 6f),
                Colour.Of(0xB4C860), random);
        return m;
    }

    /// <summary>Trees and bushes in the gaps between houses.</summary>
    void Trees()
    {
        Part[] forms = [Tree.Round.Build(1), Tree.Round.Build(2), Tree.Pine.Build(1), Tree.Cherry.Build(4)], bushes =
        [
            Plants.Bush(1, Colour.Of(0xB5CB5E), Colour.Of(0x56813F)), Plants.Bush(3, Colour.Of(0xFFB9C8), Colour.Of(0x5C8446), blossoms: true)
        ];
        var inner = new Area(Walls.X0 + 40, Walls.Z0 + 40, Walls.X1 - 40, Walls.Z1 - 40);
        // Trees go first and claim a radius of 24 each. The bushes after them claim nothing, so
        // flowers and grass may grow right up to them.
        Scatter(42, inner, 30, (_, _) => true, (x, z) =>
        {
            Put(forms[Random.Next(4)], x, z, Turn, Random.Next(0.75f, 0.95f));
            Take(x, z, 24);
        }, 60);
        Scatter(52, inner, 3, (_, _) => true, (x, z) => Put(bushes[Random.Next(2)], x, z, Turn, Random.Next(0.6f, 1.2f)), 20);
        // The function gives the density at a point. Zero outside the walls or on claimed ground
        // keeps flowers off paving and houses; the turf below uses the same test.
        Sow(Cell.Daisies, 6, (x, z) => Walls.Has(x, z) && Free(x, z) ? Patch(x, z, 42, 50) * 0.25f : 0, Vector3.One);
        Sow(Cell.Turf, 5.5f, (x, z) => Walls.Has(x, z) && Free(x, z) ? 0.7f * Grassy(x, z) : 0);
    }
}
