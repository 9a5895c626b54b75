/*
 * Builds country structures as meshes: a windmill, docks with railings, the pillars and roofs of a
 * gate, a stilt hut, vines, a cocoon and a signpost. It also holds the colours that the whole
 * class shares. Each public method fills a new Part in local coordinates with y up and returns it,
 * so calls have nothing but the read-only colours in common. Dock and DockRails go together and
 * need the same length and width. Where a Random is used, the order of its draws is part of the
 * result.
 */
namespace World;

/// <summary>What people built outside the walls.</summary>
public static partial class Rural
{
    /// <summary>
    /// Scaling one of these, as in Timber * 0.8f, makes a new value and leaves the field as it is.
    /// </summary>
    static readonly Vector3 Timber = Colour.Of(0xA9794E), Pale = Colour.Of(0xC9A878), Red = Colour.Of(0xD4523A), Cream = Colour.Of(0xFBF0DC),
        Ink = Colour.Of(0x3A2618);

    /// <summary>A windmill: tapering tower, gallery, cap, four lattice sails half covered with cloth. Its face looks to -z.</summary>
    public static Part Mill(Vector3 walls, Vector3 cloth, bool eastern)
    {
        var m = new Part("wind_mill_bldg", Class.Solid);
        float turn = 0.35f;
        m.Lathe(Stuff.Stone, Vector3.Zero, Colour.Of(0xCDBFA4), 12, 40, new(31, -8), new(29, 16), new(30.5f, 17), new(30.5f, 20), new(27, 21));
        m.Lathe(Stuff.Plaster, Vector3.Zero, walls, 12, 40, new(27, 20), new(24, 52), new(20.5f, 92));
        for (int i = 0; i < 12; i++)
        {
            // The half step puts the posts and struts between multiples of 30 degrees, the first
            // at 15.
            float a = (i + 0.5f) * MathF.Tau / 12;
            var d = new Vector3(MathF.Cos(a), 0, MathF.Sin(a));
            // These ribs keep 0.4 outside the plaster, from 27.4 at the foot to 20.9 at the top,
            // so the wall does not swallow them.
            if (eastern) m.Sweep(Stuff.Wood, Red, 4, [d * 27.4f + new Vector3(0, 20, 0), d * 20.9f + new Vector3(0, 93, 0)], _ => new(1.1f), 60);
            m.Bar(Stuff.Wood, Timber, d * 33 + new Vector3(0, 49, 0), d * 33 + new Vector3(0, 57, 0), 0.9f, 0.9f);
            m.Bar(Stuff.Wood, Timber * 0.9f, d * 24 + new Vector3(0, 40, 0), d * 33 + new Vector3(0, 48, 0), 1.1f, 1.1f);
        }
        m.Lathe(Stuff.Wood, Vector3.Zero, Timber * 1.1f, 12, 30, new(23, 47), new(35, 47.4f), new(35, 49.4f), new(23, 49.6f));
        // The last point repeats the first, which closes the profile and makes a ring, the
        // handrail over the posts at radius 33.
        m.Lathe(Stuff.Wood, Vector3.Zero, Timber, 12, 30, new(33.6f, 56), new(34.2f, 57), new(32.6f, 57), new(33.6f, 56));
        m.Hang(Casement.Door, new(0, 1, -29.6f), 24, lean: 0.05f);
        // 0.088 is the wall's taper, about 6.5 / 72, used both for the window's position and its
        // lean: z is -24.1 at y 62 and -27.1 at y 28. Change the tower's profile and these have to
        // follow.
        foreach (float y in new[] { 62f, 28 }) m.Hang(Casement.Square, new(0, y, -27.8f + (y - 20) * 0.088f), 18, lean: 0.088f);
        // Both styles share one cap. The eastern one lifts and sags its eaves and has other tiles.
        var cap = new Roof(29, 29, 34)
        {
            Hip = 1,
            Lift = eastern ? 8 : 0,
            Sag = eastern ? 0.5f : 0.1f,
            Ends = eastern,
            Columns = 6,
            Rows = 3,
            Under = 0.3f,
            Tiles = eastern ? Colour.Of(0x6F9E8C) : Colour.Of(0xDE7F56),
            Wood = Red,
            Ridge = eastern ? Colour.Of(0x98A4AA) : Colour.Of(0xE09068)
        };
        cap.Build(m, new(0, 88, 0));
        // Hides the joint where the tower's top at 92 goes into the cap, which starts at 88.
        m.Lathe(Stuff.Wood, new(0, 84, 0), Timber, 10, 40, new(21, 0), new(22.5f, 2), new(22, 7));
        // Everything on the sails is measured from here. At z -38 the arms turn 3 ahead of the
        // gallery, whose rim is at 35.
        var hub = new Vector3(0, 98, -38);
        m.Sweep(Stuff.Wood, Timber * 0.8f, 7, [new(0, 96, -6), hub - new Vector3(0, 0, 4)], _ => new(2.6f), 50);
        m.Add(Stuff.Wood, Shapes.Lump(hub - new Vector3(0, 0, 3), new(5, 5, 4), 8, 5, 0, 1, Red), 60);
        for (int i = 0; i < 4; i++)
        {
            // The starting turn keeps the four sails from standing as an upright cross. The lowest
            // tip is at 98 - 80 * cos 0.35 = 23 above the ground.
            float a = turn + i * MathF.PI / 2;
            // along points down the arm and side lies across it, both in the plane of the sails
            // except for the 0.18 in z, which gives each sail its pitch.
            Vector3 along = new(MathF.Sin(a), MathF.Cos(a), 0), side = new(MathF.Cos(a), -MathF.Sin(a), 0.18f);
            m.Bar(Stuff.Wood, Timber * 0.85f, hub, hub + along * 80, 2, 2);
            m.Bar(Stuff.Wood, Timber, hub + along * 15 + side * 17, hub + along * 79 + side * 17, 1, 1);
            // Nine rungs, 8 apart, from 15 to 79, the same span as the outer bar. They start at -2
            // so that they cross the arm.
            for (int k = 0; k < 9; k++)
                m.Bar(Stuff.Wood, Timber, hub + along * (15 + k * 8) - side * 2, hub + along * (15 + k * 8) + side * 17, 0.8f, 0.8f);
            // The cloth hangs 1.2 ahead of the lattice and billows up to 2.6 more toward -z.
            // Neither sine term gets below zero here, so it does not cut through the rungs behind
            // it.
            m.Add(Stuff.Cloth, Shapes.Sheet(3, 5, (u, v) => hub + along * (16 + v * 58) + side * (1 + u * 15.5f)
                + new Vector3(0, 0, -1.2f - 2.6f * MathF.Sin(u * MathF.PI) * (0.5f + 0.5f * MathF.Sin(v * 14))), cloth, null,
                (u, v) => v > 0.85f ? cloth * 0.8f : Vector3.Lerp(cloth, Cream, u * 0.35f)), 70);
        }
        return m;
    }

    /// <summary>A deck on piles, from z 0 to z length; the first boards lie on the bank.</summary>
    public static Part Dock(float length = 110, float width = 34, bool crooked = false, int seed = 1)
    {
        var m = new Part("wood_pier", Class.Walkway);
        var random = new Random(seed);
        // Rounds down, and the boards are then spread over the full length: 110 / 4.6 gives 23
        // boards, 4.78 apart. A length under 4.6 gives none.
        int boards = (int)(length / 4.6f);
        float bend = crooked ? 1 : 0.15f;
        for (int i = 0; i < boards; i++)
        {
            // A board turns about its middle: skew moves its ends opposite ways in z, and tip does
            // so in height. Straight docks draw neither, so the same seed gives them another
            // sequence.
            float z = (i + 0.5f) * length / boards, skew = crooked ? random.Next(-1.6f, 1.6f) : 0, tip = crooked ? random.Next(-1, 1f) : 0,
                over = random.Next(-1.5f, 2.5f) * (crooked ? 2 : 1);
            // One board in eleven is missing on average. The draws above are already made, so the
            // gap uses them up, but not the one for the tint.
            if (crooked && random.Next(11) == 0) continue;
            m.Bar(Stuff.Wood, Pale * random.Next(0.74f, 1.06f), new(-width / 2 - over, tip, z - skew), new(width / 2 + over, -tip, z + skew),
                length / boards * (crooked ? 0.92f : 1), 1.3f);   // narrow gaps and low steps would be rows of black dots from afar
        }
        // Nobody falls between them.
        if (crooked) m.Floor(Stuff.Wood, new(0, -0.5f, length / 2), new(width * 0.46f, length / 2 - 3), Timber * 0.5f, 40);
        // A pair of piles each 26 units, the first at 6: a dock of 110 gets four pairs, at 6, 32,
        // 58 and 84.
        for (float z = 6; z < length; z += 26) foreach (int x in new[] { -1, 1 })
        {
            // Straight docks have their piles at 8, while crooked ones end anywhere from -1 to 9,
            // some of them below the deck.
            float up = crooked ? random.Next(-1, 9f) : 8;
            // The last 0.8 of the path narrows from 1.9 to 0.1 and so closes the pile's top.
            m.Sweep(Stuff.Bark, Timber * 0.8f, 6, [
                new(x * (width / 2 + 1), -34, z), new(x * (width / 2 + 1) + random.Next(-1, 1f) * bend * 2, up, z),
                new(x * (width / 2 + 1), up + 0.8f, z)
            ], k => new(k > 0.95f ? 0.1f : 1.9f), 40);
        }
        foreach (int x in new[] { -1, 1 })
            m.Bar(Stuff.Wood, Timber * 0.75f, new(x * width * 0.36f, -1.8f, 2), new(x * width * 0.36f, -1.8f, length - 2), 2.2f, 2.4f);
        return m;
    }

    /// <summary>
    /// Railings on both sides of a dock and at its end. They are no part of the deck: a walkway stops nobody who already touches it.
    /// </summary>
    /// <param name="bank">So far one steps aside onto the land.</param>
    public static Part DockRails(float length, float width, float bank)
    {
        var m = new Part("wood_railing", Class.Obstacle) { Shade = 0, Near = 1100 };
        // The side runs stand 1 outside the deck's edge, in line with the piles.
        float side = width / 2 + 1, end = length - 2;
        // Three runs: out along one side, across the end and back along the other. The bank side
        // stays open for walking on, and bank has to be less than length - 2 or the side runs turn
        // back on themselves.
        Vector3[] line = [new(-side, 0, bank), new(-side, 0, end), new(side, 0, end), new(side, 0, bank)];
        for (int i = 0; i + 1 < line.Length; i++)
        {
            // The last number grows with the run, one for each 13 units: for length 110, width 34
            // and bank 10 the sides are 98 long and get 8, and the end is 36 long and gets 3.
            m.Railing(line[i], line[i + 1], 9.5f, Timber, (int)MathF.Round((line[i + 1] - line[i]).Length() / 13));
            m.Bar(Stuff.Wood, Timber * 0.9f, line[i] + new Vector3(0, 1.6f, 0), line[i + 1] + new Vector3(0, 1.6f, 0), 0.8f, 1.8f);
        }
        return m;
    }

    /// <summary>What the pillars of a gate of honour carry: stepped roofs, painted beams and lanterns.</summary>
    public static Part HonourRoofs(float half = 30)
    {
        var m = new Part("honour_lantern_roofs", Class.Obstacle);
        var tiles = Colour.Of(0x6F9E8C);
        foreach (int x in new[] { -1, 1 })
        {
            // The centre at 1.36 less the half width of 0.36 puts the inner end exactly at half,
            // where the middle frieze stops. With 30 it reaches from 30 to 51.6.
            m.Block(Stuff.Frieze, new(x * half * 1.36f, 40, 0), Vector3.One, 0, new(half * 0.36f, 0, 1.2f), new(half * 0.36f, 7, 1.2f));
            new Roof(half * 0.52f, 10, 9) { Hip = 0.6f, Lift = 5, Columns = 6, Rows = 3, Tiles = tiles }.Build(m, new(x * half * 1.42f, 49, 0));
            m.Place(Eastern.Lantern(3.6f), new(x * half * 0.62f, 50, 0));
        }
        m.Block(Stuff.Frieze, new(0, 54, 0), Vector3.One, 0, new(half, 0, 1.6f), new(half, 8, 1.6f));
        m.Bar(Stuff.Wood, Red, new(-half - 4, 51, 0), new(half + 4, 51, 0), 3, 3);
        // The middle roof sits at 65 and the side ones at 49, each 2 or 3 above its frieze, which
        // makes the steps.
        new Roof(half + 12, 14, 14) { Hip = 0.6f, Lift = 8, Columns = 8, Rows = 3, Tiles = tiles }.Build(m, new(0, 65, 0));
        return m;
    }

    /// <summary>Each stands alone: the eye passes between them.</summary>
    public static Part HonourPillar(float foot, float high)
    {
        var m = new Part("honour_pillar", Class.Obstacle);
        // Height of the plinth's upright part. The block starts 3 below the ground and its slope
        // adds 3, so the top ends at this height above the ground.
        float stone = foot * 1.6f;
        m.Block(Stuff.Stone, new(0, -3, 0), Eastern.Stone, 1, new(foot, 0, foot), new(foot, stone, foot), new(foot - 2, stone + 3, foot - 2));
        // The shaft starts 2 inside the plinth and so ends at stone - 2 + high: foot 5 and high 50
        // give 56. A foot of at least 4 keeps the shaft's radius, foot / 2, within the plinth's
        // top, foot - 2.
        m.Lathe(Stuff.Wood, new(0, stone - 2, 0), Red, 9, 70, new(foot * 0.5f, 0), new(foot * 0.45f, high));
        return m;
    }

    /// <summary>A crooked hut on stilts with a lamp under the eaves.</summary>
    public static Part StiltHut()
    {
        var m = new Part("stilt_hut_bldg", Class.Solid);
        var thatch = Colour.Of(0x8E8A5E);
        var random = new Random(5);
        // The feet stand wider than the tops and are jittered in x, so the legs splay unevenly.
        // The tops at 22 end inside the floor.
        foreach (var (x, z) in new[] { (-20f, -16f), (20, -16), (-20, 16), (20, 16), (0, -17), (0, 17) })
            m.Sweep(Stuff.Bark, Timber * 0.7f, 6, [new(x * 1.15f + random.Next(-2, 2f), -20, z * 1.2f), new(x, 22, z)], _ => new(1.9f), 60);
        m.Block(Stuff.Wood, new(0, 20, 0), Timber * 0.8f, 0, new(29, 0, 26), new(29, 2, 26));
        m.Block(Stuff.Wood, new(1, 22, 2), Timber * 0.72f, 0.8f, new(20, 0, 15), new(21.5f, 28, 17));
        // Starts at the lower left corner, so its middle is at x -8.5 and y 37, where the two bars
        // below cross. Window and door lie ahead of the wall, which leans out to z -15 at its top.
        m.Flat(Stuff.Paper, new(-13, 32, -16.3f), new(9, 0, 0), new(0, 10, 0), Colour.Of(0xFFD890), whole: true);
        m.Flat(Stuff.Plain, new(2, 22, -16.2f), new(12, 0, 0), new(0, 22, 0), Colour.Of(0x2C211C));
        m.Bar(Stuff.Wood, Timber * 0.5f, new(-14, 36.6f, -17), new(-3.5f, 36.8f, -17), 0.8f, 0.8f);
        m.Bar(Stuff.Wood, Timber * 0.5f, new(-8.6f, 31.5f, -17), new(-8.4f, 42.5f, -17), 0.8f, 0.8f);
        m.Add(Stuff.Cloth, Shapes.Sheet(12, 6, (u, v) =>
        {
            // The sine makes five bulges round the roof. The power of 0.8 shrinks the radius
            // faster near the eaves, and v * v * 10 in the next line pulls the peak 10 to the
            // side.
            float a = u * MathF.Tau, r = float.Lerp(34, 1, MathF.Pow(v, 0.8f)) * (1 + 0.07f * MathF.Sin(a * 5));
            return new(MathF.Cos(a) * r * 1.02f + v * v * 10, 45 + v * 40 - (v < 0.05f ? 3 * MathF.Abs(MathF.Sin(a * 6)) : 0),
                MathF.Sin(a) * r * 0.9f);
        }, thatch, null, (_, v) => thatch * (0.7f + 0.4f * v)), 60);
        for (int i = 0; i < 8; i++)   // beards under the eaves
        {
            // Each tuft stays within its own eighth of the circle, and two neighbours keep at
            // least 0.4 of a step, 18 degrees, between them.
            float a = (i + random.Next(0.2f, 0.8f)) * MathF.Tau / 8;
            m.Card(Leafage.Cell.Moss, new(MathF.Cos(a) * 30, 37, MathF.Sin(a) * 26), new(-MathF.Sin(a) * 9, 0, MathF.Cos(a) * 9), new(0, 9, 0),
                Colour.Of(0x93A070), new(0, 90, 0));
        }
        m.Place(Eastern.Lantern(3), new(17, 44, -22));
        // Ends at x -2, ahead of the door that begins at 2, so the entrance stays open.
        m.Railing(new(-29, 22, -26), new(-2, 22, -26), 9, Timber * 0.8f, 4);
        return m;
    }

    /// <summary>Forty units of vines on a wire.</summary>
    public static Part VineRow(int seed)
    {
        var m = new Part("vine_row", Class.Soft);
        var random = new Random(seed);
        foreach (float x in new[] { -19f, 0, 19 }) m.Sweep(Stuff.Bark, Timber, 4, [new(x, -4, 0), new(x, 15, 0)], _ => new(0.7f), 50, cut: true);
        for (int i = 0; i < 9; i++)
        {
            float x = -18 + i * 4.5f;
            // Cards are 4.5 apart but 5.4 wide or more, so they overlap and the row has no gaps;
            // the random z turns each out of line.
            m.Card(Leafage.Cell.Vine, new(x, 9.2f + random.Next(-1, 1f), random.Next(-1, 1f)), new Vector3(1, 0, random.Next(-0.8f, 0.8f)) * 5.4f,
                new(0, 5.8f, random.Next(-2, 2f)), new Vector3(random.Next(0.92f, 1.1f)), new(x, 2, 0));
        }
        return m;
    }

    /// <summary>
    /// The origin is near the top of the body, which hangs from -1 to -17. The thread starts at -2,
    /// inside it, and goes up to 16, so the part has to be placed that far below what holds it.
    /// </summary>
    public static Part Cocoon(int seed)
    {
        var m = new Part("fx_cocoon", Class.Soft);
        var silk = Colour.Of(0xEDEAF0);
        m.Add(Stuff.Cloth, Shapes.Lump(new(0, -9, 0), new(3.6f, 8, 3.4f), 9, 7, 0.3f, seed, silk), 90);
        m.Sweep(Stuff.Plain, silk, 3, [new(0, -2, 0), new(0.6f, 16, 0)], _ => new(0.25f), 90);
        return m;
    }

    /// <summary>A wayside post with boards that point.</summary>
    public static Part Signpost()
    {
        var m = new Part("sign_pillar", Class.Obstacle);
        m.Sweep(Stuff.Bark, Timber, 6, [new(0, -4, 0), new(0.6f, 30, 0), new(0.6f, 33, 0)], k => new(k > 0.95f ? 0.3f : 1.5f), 50);
        // The boards are 2.1 radians apart, about 120 degrees, so they point clearly different
        // ways.
        foreach (var (y, a) in new[] { (26f, 0.3f), (20, 2.4f) })
        {
            var d = new Vector3(MathF.Cos(a), 0.04f, MathF.Sin(a));
            // Turns a distance along the board and a height across it into a point, so board and
            // arrow share one direction and its slight rise.
            Vector3 At(float along, float up) => d * along + new Vector3(0, y + up, 0);
            m.Bar(Stuff.Wood, Pale, At(-3, 0), At(15, 0), 0.9f, 4.6f);
            m.Bar(Stuff.Wood, Ink, At(2.5f, 0), At(12.4f, 0), 1.1f, 0.7f);   // an arrow, burnt in on both sides
            foreach (float up in new[] { -1.5f, 1.5f }) m.Bar(Stuff.Wood, Ink, At(9.8f, up), At(12.6f, 0), 1.1f, 0.8f);
        }
        return m;
    }
}
