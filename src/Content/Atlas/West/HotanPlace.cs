using World;
using static World.Noise;

namespace Atlas;

/// <summary>
/// An earth town that leans on a red cliff with a temple in it; dunes in the south, a green river on either side, stony steppe and snow beyond the
/// cliff.
/// </summary>
public sealed partial class HotanPlace() : TownPlace("hotan", 5)
{
    const float Stream = -50, Height = 262, Depth = 640, SouthEnd = -1920, NorthEnd = 3840, Lakes = 2400;

    static readonly Vector2 Temple = new(960, 1406), Sunken = new(930, -1010), Bones = new(-310, -1010), Fort = new(2170, -1020),
        Ring = new(960, 3030), Shrine = new(2180, 2960), Watch = new(-820, 2960);

    static readonly Vector2[] CliffLine =
    [
        new(-330, 2040), new(60, 1790), new(330, 1620), new(620, 1466), new(800, 1390), new(1120, 1390), new(1300, 1466), new(1590, 1620),
        new(1860, 1800), new(2250, 2050)
    ];

    protected override Vector3 Slabs { get; } = Colour.Of(0xFBD6A0);
    protected override Hours Hours => new(Moods.Dust) { Night = Moods.Starlit };

    /// <summary>Way behind the foot of the cliff.</summary>
    static float Behind(float x, float z)
    {
        int k = 1;
        while (k < CliffLine.Length - 1 && CliffLine[k].X < x) k++;
        var (a, b) = (CliffLine[k - 1], CliffLine[k]);
        return z - float.Lerp(a.Y, b.Y, Math.Clamp((x - a.X) / (b.X - a.X), 0, 1));
    }

    /// <summary>How much of the cliff stands at a place: it sinks into the sand at both ends.</summary>
    static float Stands(float x) => Step(-330, 120, x) * Step(2250, 1800, x);

    /// <summary>The rock steps back to make room for the temple.</summary>
    static float Niche(float x) => 96 * Step(196, 150, MathF.Abs(x - Temple.X));

    /// <summary>Distance to the nearer river: white jade lies in the western one, black in the eastern.</summary>
    static float River(float x, float z) => x < Middle.X ? MathF.Abs(x - White(z)) : MathF.Abs(x - Black(z));

    /// <summary>Beyond the regions, where the land is coarse, the rivers widen into lakes: a narrow bed would lie dry there.</summary>
    static float Widens(float z) => 1 + 2.6f * Step(0, 900, MathF.Max(SouthEnd - z, z - NorthEnd));

    static float White(float z) => -900 + 110 * MathF.Sin(z / 430) + 40 * MathF.Sin(z / 170);
    static float Black(float z) => 2800 + 100 * MathF.Sin(z / 390 + 1.5f) + 46 * MathF.Sin(z / 190);

    /// <summary>Gardens and groves as far as the canals lead the water, left and right of the town.</summary>
    static float Groves(float x, float z)
    {
        float far = MathF.Abs(z - 560) + 900 * (Layers(x / 330 + 5, z / 330 + 5, 2, 0, 68) - 0.5f);
        if (far > 560) return 0;
        return Step(560, 380, far) * Step(0.46f, 0.54f, Layers(x / 240 + 70, z / 240 + 70, 3, 0, 66)) * Step(40, 90, Outside(x, z))
            * Step(110, 200, River(x, z));
    }

    static float Snow(float z) => Step(2150, 2650, z);

    /// <summary>Where a place lies on its dune, as <see cref="Wastes.Blown"/> counts.</summary>
    static float Dune(float x, float z)
    {
        float phase = (x * 0.55f + z * 0.9f) / 520 + Layers(x / 900 + 40, z / 900 + 40, 2) * 2.2f;
        return phase - MathF.Floor(phase);
    }

    static float Dunes(float x, float z)
    {
        float t = Dune(x, z);
        return (t < 0.68f ? Step(0, 0.68f, t) : Step(1, 0.68f, t)) * (24 + 96 * Smooth(x / 700 + 20, z / 700 + 20)) - 14;
    }

    protected override float Wild(float x, float z)
    {
        // The ground stays level some way into the rock: dunes that begin before it would stand in front of its face.
        // The niche ends inside the rock, or its sides would show as a ditch across the land behind.
        float outside = Outside(x, z), behind = Behind(x, z), back = behind - Niche(x) * Step(420, 260, behind), stands = Stands(x);
        if (outside < 40 && back < 60 * stands) return Square;
        float small = Layers(x / 210 + 60, z / 210 + 60, 3, 0, 64) - 0.5f, broad = Layers(x / 700 + 60, z / 700 + 60, 3, 0, 65) - 0.45f,
            y = float.Lerp(Dunes(x, z), 96 + broad * 170 + small * 40, Snow(z));
        foreach (var (at, r, high) in new[]
            { (Sunken, 420f, -10f), (Bones, 460, -16), (Fort, 420, 6), (Ring, 420, 118), (Shrine, 400, 120), (Watch, 400, 110) })
        {
            float d = To(x, z, at);
            if (d < r) y = float.Lerp(y, high + small * 8, Step(r, r * 0.45f, d));
        }
        float river = River(x, z);
        if (river < 520)
        {
            y = float.Lerp(y, -40 + small * 6, Step(520, 200, river));
            y = float.Lerp(y, Stream - 15, Step(92, 58, river / Widens(z)));
        }
        y = float.Lerp(y, Square + small * 4 * Step(60, 160, outside), Step(560, 130, outside) * Step(40 + 70 * stands, -20 + 80 * stands, back));
        if (back > 60 && stands > 0)
            // the land behind the rock
            y = float.Lerp(y, MathF.Max(y, Square + Height * 0.80f), stands * Step(92, 150, back) * Step(Depth, Depth * 0.45f, back + small * 150));
        return y + Ranges(x, z, 1350) * (0.35f + 0.65f * Step(-1500, 1500, z)) * Step(340, 1000, river);
    }

    protected override void Lead()
    {
        Vector2 south = new(960, Low - 40), west = new(Low - 40, 960), east = new(High + 40, 960), left = new(White(960) + 128, 960),
            right = new(Black(960) - 128, 960);   // the bridges begin there
        Ways.Join(south, Sunken + new Vector2(30, 170), 18);
        Ways.Join(Sunken + new Vector2(30, 170), new(930, -1860), 15);
        Ways.Join(Sunken + new Vector2(30, 170), Bones + new Vector2(230, 190), 12);
        Ways.Join(Sunken + new Vector2(30, 170), Fort + new Vector2(-130, 170), 13);
        Ways.Join(west, left, 17);
        Ways.Lay([new(White(960) - 128, 960), new(White(960) - 180, 960), new(White(960) - 420, 1010)], 17);
        Ways.Join(east, right, 17);
        Ways.Lay([new(Black(960) + 128, 960), new(Black(960) + 180, 960), new(Black(960) + 420, 930)], 17);
        Ways.Join(left, new(-480, 2140), 13);
        Ways.Join(new(-480, 2140), Ring + new Vector2(0, -200), 13);
        Ways.Join(right, new(2420, 2140), 13);
        Ways.Join(new(2420, 2140), Ring + new Vector2(0, -200), 13);
        Ways.Join(Ring + new Vector2(0, -200), Ring + new Vector2(0, 260), 15);
        Ways.Join(new(2420, 2140), Shrine + new Vector2(-110, -110), 11);
    }

    protected override Soil Lies(float x, float z, float y, float slope)
    {
        float n = Layers(x / 26 + 160, z / 26 + 160, 3, 0, 131), broad = Layers(x / 160 + 30, z / 160 + 30, 3), outside = Outside(x, z),
            back = Behind(x, z), river = River(x, z), snow = Snow(z), bare = Step(0.42f, 0.85f, slope);
        Vector3 sand = Vector3.Lerp(Colour.Of(0xF0C98E), Colour.Of(0xF8DDAA), broad), trodden = Colour.Of(0xE6BE8A),
            green = Vector3.Lerp(Colour.Of(0x9CB45C), Colour.Of(0x7EA050), n), red = Colour.Of(0xDA9F73),
            steppe = Vector3.Lerp(Vector3.Lerp(Colour.Of(0xC0B088), Colour.Of(0xB4B070), Step(0.3f, 0.5f, broad)), Colour.Of(0x8CA05C),
                Step(0.5f, 0.68f, broad + 0.3f * (n - 0.5f)));
        sand = Wastes.Blown(sand, Dune(x, z), 0.8f * Step(60, 260, outside));
        if (outside < 0 && back < 30)
        {
            float moist = Step(0.52f, 0.64f, Layers(x / 70 + 50, z / 70 + 50, 3)) * 0.8f * Step(-70, -170, back);
            return Painted(Vector3.Lerp(trodden, green, moist), sand: 0.85f - 0.7f * moist, earth: 0.1f);
        }
        float lush = MathF.Max(Step(330, 150, river + (broad - 0.5f) * 160) * (1 - 0.5f * snow), 0.85f * Groves(x, z)),
            wet = Step(96, 80, river / Widens(z));
        var c = Vector3.Lerp(Vector3.Lerp(sand, steppe, snow), red, bare * (1 - snow) * Step(1350, 1600, z));
        c = Vector3.Lerp(c, Vector3.Lerp(Colour.Of(0x8C8C90), Colour.Of(0x6C7484), Step(300, 900, y)), bare * snow);
        // Snow keeps to ledges and gullies: a wall of rock that is white all over has no shape.
        float ribs = Layers(x / 110 + 20, z / 110 + 20, 3, 0, 132), wall = Step(0.80f, 1.30f, slope + 1.5f * (ribs - 0.5f)),
            white = snow * Step(0.50f, 0.66f, broad * 0.62f + n * 0.24f + Step(60, 420, y) * 0.34f)
                * (1 - MathF.Max(bare * Step(420, 200, y), 0.9f * wall));
        c = Vector3.Lerp(Vector3.Lerp(c, green, lush * (1 - bare)), Colour.Of(0xE4ECF6), white);
        c = Vector3.Lerp(c, Colour.Of(0xCFC8B8), wet);
        if (y < Stream) c *= Vector3.Lerp(Vector3.One, new(0.45f, 0.72f, 0.74f), Step(0, 12, Stream - y));
        float rock = bare * 0.8f * MathF.Max(snow, Step(1350, 1600, z)) + 0.3f * snow * (1 - bare) * (1 - white),
            meadow = Step(0.28f, 0.46f, broad) * (1 - white) * (1 - bare);   // grass dyed as snow would be yellow, and rock in it lilac
        var soil = Painted(c, sand: MathF.Max(0, (1 - lush) * float.Lerp(0.85f, 1 - meadow, snow) - rock) + wet * 0.2f,
            rock: rock * (1 - lush * 0.6f));
        Tread(ref soil, x, z, n);
        return soil;
    }

    protected override void Furnish()
    {
        Streets();
        Cliffs();
        Walls();
        Homes();
        Market();
        Country();
    }

    void Streets()
    {
        Pave(795, 510, 1125, 1050);
        Pave(870, 1050, 1050, 1305);
        Pave(915, 195, 1005, 510);
        Pave(195, 915, 795, 1005);
        Pave(1125, 915, 1725, 1005);
        foreach (float x in new[] { 450f, 1410 })
        {
            Pave(x, 300, x + 45, 915, Slabs * 0.96f);
            Pave(x, 1005, x + 45, 1500, Slabs * 0.96f);
        }
        var inlay = Colour.Of(0xD88E5C);
        foreach (var (z, near, far, tone) in new[]
            { (560f, 0.5f, 30f, Slabs * 1.04f), (560, 25, 30, inlay), (1180, 58, 66, inlay), (780, 62, 69, inlay) })
            Floor.Ring(960, z, near, far, tone, Top + (near < 1 ? 0.25f : 0.5f));
        Build("temple_stair", Class.Walkway, m => m.Stair(Stuff.Paving, new(960, Square, 1298), 66, 78, 31, Colour.Of(0xF0C8A0)));
    }

    /// <summary>The cliff with the temple cut into it.</summary>
    void Cliffs()
    {
        new Cliff(CliffLine, Height)
        {
            Low = Colour.Of(0xB86B4A), High = Colour.Of(0xE2A278), Bed = Colour.Of(0x8E503C), Hollow = p => Niche(p.X),
            Share = p => Stands(p.X), Seed = 3, Foot = Square - 8, Sunk = 44, Back = 190
        }.Build(Lay("rock_cliff", Class.Obstacle));
        Set(Oasis.CaveTemple().SimpleFrom(1300), new(Temple.X, Square + 24.6f, Temple.Y), 0, 1.3f);
        Taken.Add(new(810, 1276, 1110, 1600));
        foreach (var (a, b) in CliffLine.Zip(CliffLine[1..]))
            Taken.Add(new(a.X, MathF.Min(a.Y, b.Y), b.X, MathF.Max(a.Y, b.Y) + 240));   // as far as the rock reaches back
    }

    void Walls()
    {
        var wall = Lay("town_wall");
        var gate = Oasis.Gate().SimpleFrom(600);
        Part corner = Oasis.Bastion(30, 84).SimpleFrom(500);
        void Run(float ax, float az, float bx, float bz) => Oasis.Wall(wall, new(ax, Square, az), new(bx, Square, bz));
        Run(Low, Low, 876, Low);
        Run(1044, Low, High, Low);
        Run(High, Low, High, 876);
        Run(High, 1044, High, 1690);
        Run(Low, 1690, Low, 1044);
        Run(Low, 876, Low, Low);
        Set(gate, new(960, Square, Low));
        Set(gate, new(Low, Square, 960), West);
        Set(gate, new(High, Square, 960), East);
        foreach (float x in new[] { Low, High }) Set(corner, new(x, Square, Low));
        Taken.AddRange([new(Low - 40, Low - 40, High + 40, Low + 34), new(Low - 40, Low, Low + 34, 1700), new(High - 34, Low, High + 40, 1700)]);
        foreach (float x in new[] { Low, High }) Taken.Add(new(x - 44, 860, x + 44, 1060));
    }

    void Homes()
    {
        Plot Form(EarthHouse h) => new(h.Build(), h.Width + 1, h.Depth);
        Vector3 pale = Colour.Of(0xF8EAD8), clay = Colour.Of(0xD9987A);
        Plot a = Form(new(70, 50, 2)
        {
            Seed = 1, Walls = Oasis.Earth, Upper = new(36, 30, 1) { Seed = 11 }
        }), b = Form(new(54, 48, 1) { Seed = 2, Walls = Oasis.Rose, Shade = true }),
            c = Form(new(62, 50, 2) { Seed = 3, Walls = pale, Shade = true }), d = Form(new(48, 46, 3) { Seed = 4, Walls = Oasis.Earth }),
            e = Form(new(44, 44, 2) { Seed = 6, Walls = pale, Dome = true }), f = Form(new(76, 50, 1)
            {
                Seed = 5, Walls = clay, Upper = new(44, 36, 1) { Seed = 12, Shade = true }
            });
        Plot[] rows = [Join(a, b, c), Join(e, f, d), Join(c, d), Join(f, a), Join(b, e)];
        const float south = 304, below = 905, above = 1016;
        Part[] towers = [.. Enumerable.Range(0, 3).Select(i => Oasis.WindTower(11 + i * 1.5f, 104 + i * 16, i).SimpleFrom(450))];
        foreach (var (x, z) in new[] { (736f, 690f), (1184, 640), (1190, 860), (730, 1110), (1200, 1090), (560, 620), (1352, 520), (560, 1300),
            (1350, 1290), (380, 700), (1544, 780) })
        {
            Set(towers[Random.Next(3)], new(x, Square, z));
            Take(x, z, 16);
        }
        Line(793, East, rows, (520, below));
        Line(1127, West, rows, (520, below));
        Line(866, East, rows, (above, 1276));
        Line(1054, West, rows, (above, 1276));
        foreach (var (x, yaw, north) in new[]
            { (448f, East, 1520f), (497, West, 1460), (1408, East, 1460), (1457, West, 1520), (690, East, 1380), (1230, West, 1380) })
            Line(x, yaw, rows, (south, below), (above, north));
        foreach (var (x0, x1) in new[] { (700f, 906f), (1014, 1220) }) Row(new(x0, 508), new(x1, 508), North, rows, 8, 2, (_, _) => Square);
    }

    void Market()
    {
        int k = 0;
        Set(Oasis.Pool(50), new(960, Square, 780));
        Part brazier = Den.Brazier(1.2f);
        foreach (int x in new[] { -1, 1 })
        {
            foreach (float z in new[] { 640f, 730, 822, 880 })
                Stall(k++ % 5, new(960 + x * 154, Top, z), (x < 0 ? East : West) + Random.Next(-0.08f, 0.08f));
            foreach (float z in new[] { 600f, 900, 1090, 1260 }) Set(brazier, new(960 + x * (z < 1000 ? 96 : 78), Top, z));
        }
        Part cloth = Lay("fx_cloth", Class.Soft), masts = Lay("awning_pillar", Class.Obstacle);
        for (int i = 0; i < 8; i++)
        {
            float x = (i < 4 ? 720 - i * 66 : 1200 + (i - 4) * 66) + Random.Next(-6, 6f);
            Vector3 Top(float z) => new(x, Square + Random.Next(48, 56f), z);
            Oasis.LaneCloth(cloth, masts, Square, Top(902), Top(1018), 30, i + 1);
        }
        Vector3[] flags = [Colour.Of(0xC6422E), Colour.Of(0xF3D27E), Colour.Of(0x2A8C90), Colour.Of(0xFBEBCB)];
        foreach (int x in new[] { -1, 1 })
            cloth.FlagLine(new(960 + x * 168, Square + 60, 560), new(960 + x * 168, Square + 64, 890), 16, flags, 6, 3, x + 1, true);
    }
}
