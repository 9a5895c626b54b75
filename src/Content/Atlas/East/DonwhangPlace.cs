using World;
using static World.Noise;

namespace Atlas;

/// <summary>The jade town's land: mountain valleys in the south, the stony desert in the north.</summary>
public sealed partial class DonwhangPlace() : Place("donwhang", 3)
{
    public static readonly Vector2 Beacon = new(60, 2200), Tarn = new(1950, 250), Village = new(-60, -2150), Washers = new(-1950, -250),
        Pillars = new(2000, 2050);

    const float Lake = 62, Pass = 580, Frontier = 1560;   // Pass: the end of the paving behind the great gate
    static readonly Vector3 Sand = Colour.Of(0xF4DDB4);   // blown against what stands in the desert
    readonly Kinds _kinds = new();
    readonly Kind _snag = Wastes.Snags();

    readonly Kind _fir = new("tall_tree", Class.Tree, i => Spire.Fir.Build(i), 3, i => Spire.Fir.Build(i, true));

    protected override Vector2 Corner => new Vector2(-Land.Region) - new Vector2(Donwhang.Middle.X, Donwhang.Middle.Z);
    protected override int Cells(int x, int z) => 128;
    protected override float Rim => 5200;
    protected override float Sea => -400;
    protected override Hours Hours => new(Moods.Crisp)
    {
        Night = Moods.Starlit,
        Dusk = Moods.Dusk with { Air = Moods.Dusk.Air with { FogColour = new(0.60f, 0.60f, 0.68f), FogEnd = 8000 } }   // snow mountains do not glow
    };

    static float FromTown(float x, float z) => MathF.Sqrt(x * x + (z - 100) * (z - 100));

    /// <summary>1 in the stony desert, 0 in the mountain valleys. In the east it begins with the region that bears its name.</summary>
    static float Gobi(float x, float z)
    {
        float stray = 260 * (Layers(x / 500 + 30, z / 500 + 30, 2, 0, 7) - 0.5f);
        return MathF.Max(Step(620, 1250, z - 0.22f * MathF.Min(x, 0) + 0.1f * MathF.Max(x, 0) + stray),
            Step(1150, 1650, stray - x) * Step(-1600, -700, z + 1.6f * stray));
    }

    /// <summary>1 where the ground shows the desert: no gravel lies on the town's terraces and along the brook.</summary>
    float Stony(float x, float z) => Gobi(x, z) * Step(760, 1200, FromTown(x, z)) * Step(20, 130, Brooks.Near(x, z).Away);

    static float Shore(float x, float z) => ToShore(x, z, Tarn, 290, 40, 22, turn: 2);

    protected override float Wild(float x, float z)
    {
        float town = FromTown(x, z), near = Terraced(x, z);
        if (town < 1000) return near;
        float broad = Layers(x / 820 + 60, z / 820 + 60, 3, 0, 3) - 0.45f, small = Layers(x / 220 + 60, z / 220 + 60, 3, 0, 4) - 0.5f,
            stony = Gobi(x, z), r = MathF.Pow(MathF.Pow(x, 4) + MathF.Pow(z + 220, 4), 0.25f);
        float y = float.Lerp(-30, 112, Step(-900, 1300, z)) + (broad * 190 + small * 40) * (1 - 0.72f * stony)
            + (1 - stony) * (Step(1300, 2900, x) * 170 + Step(-1700, -3000, z) * 130);
        y = float.Lerp(y, Lake + 9 + small * 14, Step(680, 380, To(x, z, Tarn)));
        y = float.Lerp(y, Lake - 30, Step(1.05f, 0.78f, Shore(x, z)));
        y = float.Lerp(y, 10 + small * 10, Step(620, 330, To(x, z, Village)));
        y = float.Lerp(y, 8 + small * 12, Step(560, 280, To(x, z, Washers)));
        y += 34 * Step(300, 60, To(x, z, Beacon));
        float wall = Ridged(x / 1500 + 40, z / 1500 + 40, 6, 12) * (1 - 0.72f * stony);
        y = float.Lerp(near, y, Step(1000, 1420, town));
        // gentle sides where the way to the tarn leads along a hill
        y = MathF.Min(y, 84 + 160 * Step(30, 330, new[] { 0, 0.5f, 1 }.Min(t => To(x, z, new(1090 + 130 * t, -515 + 260 * t)))));
        return y + Step(3000, 5000, r) * (260 + 1500 * wall);
    }

    /// <summary>Down from the mountains, past the stone washers.</summary>
    protected override void Flow() => Brooks.Lay([
        new(-1500, 720), new(-1700, 420), new(-1820, 60), new(-1780, -330), new(-1900, -800), new(-1700, -1400), new(-1840, -2100), new(-1760, -3050)
    ], 16);

    protected override void Lead()
    {
        // the road that the town's own ground shows already
        Ways.Lay([.. Enumerable.Range(0, 12).Select(i => -540f - i * 85)
            .Select(z => new Vector2(70 * MathF.Sin((z + 520) / 260) * Step(-520, -820, z), z))], 19);
        Vector2 south = new(70 * MathF.Sin(-955 / 260f), -1475), pass = new(0, 1050);
        Ways.Join(south, Village + new Vector2(0, 170), 17);
        Ways.Join(Village + new Vector2(0, -170), new(-40, -3060), 14);
        Ways.Join(south, Washers + new Vector2(360, -20), 13);
        Ways.Join(south, Tarn + new Vector2(-420, -160), 13);
        Ways.Lay([new(0, Pass), new(0, 860), pass], 17);
        Ways.Lay([pass, new(6, 1300), new(0, Frontier), new(-4, 1800)], 17);
        Ways.Join(new(-4, 1800), Beacon + new Vector2(20, -130), 16);
        Ways.Join(new(-4, 1800), Pillars + new Vector2(-260, -80), 12);
        Ways.Join(Beacon + new Vector2(20, -130), new(-1200, 2620), 12);
        Ways.Join(Tarn + new Vector2(-420, -160), new(1500, 1100), 10);
        Ways.Join(new(1500, 1100), Pillars + new Vector2(-260, -80), 10);
    }

    protected override Soil Lies(float x, float z, float y, float slope)
    {
        float town = FromTown(x, z), stony = Stony(x, z), n = Layers(x / 26 + 60, z / 26 + 60, 3, 0, 31),
            broad = Layers(x / 240 + 60, z / 240 + 60, 3, 0, 32);
        var soil = Worn(x, z, slope);
        if (stony > 0)
        {
            var gravel =
                Vector3.Lerp(Vector3.Lerp(Colour.Of(0xD8BC94), Colour.Of(0xEBD3A8), broad), Colour.Of(0xA99A8C), Step(0.56f, 0.72f, n) * 0.6f);
            float bare = Step(0.5f, 0.9f, slope);
            soil = soil.Into(Painted(Vector3.Lerp(gravel, Colour.Of(0xB08E72), bare), sand: 0.6f * (1 - bare), rock: MathF.Max(bare, 0.25f)), stony);
        }
        if (Shore(x, z) < 1.4f && y < Lake + 8)
        {
            if (y < Lake) soil.Tint *= Vector3.Lerp(Vector3.One, new(0.22f, 0.42f, 0.44f), Step(0, 18, Lake - y));
            soil.Cover(SoilKind.Rock, Step(Lake + 7, Lake + 2, y + (n - 0.5f) * 8));
        }
        if (town > 620 || z > Pass) Tread(ref soil, x, z, n);
        return soil;
    }

    protected override void Furnish()
    {
        Town();
        Put(Airship.Moored(Colour.Of(0x3F946F), Colour.Of(0xF6F3E6)), 84, -590, 0, 1, 0);
        Take(100, -590, 9);
        Backdrops.Add(new World.Range([.. World.Range.Wreath(5, 17, 5700, 900, 2300, -0.6f)])
        {
            Near = 4500, Far = 7300, Snowline = 1100, Snow = Colour.Of(0xB8C6DE)
        }.Build());
        Waters.Add(new Water("tarn_water", Lake, Area.Round(Tarn, 420)) { Deep = Colour.Of(0x2E7C92), Shallow = Colour.Of(0x8CC8C4) }.Fill(Land));
        Waters.Add(Water.Brook("brook_water", Brooks.All[0], Colour.Of(0x7CC0B8), Colour.Of(0xC4E4DA)));
        Wall();
        Towers();
        Stones();
        Homes();
        Camp();
        Woods();
        Groups();
        var lamp = Highland.Lamp();
        foreach (int x in new[] { -100, 100 }) Put(lamp, x, -572, 0, 1, 0);   // beside whoever arrives, out of the camera's round
        Roadside(lamp, 44);
    }

    /// <summary>
    /// The old frontier: a wall of rammed earth from mountain to mountain, broken where people and goats have passed for centuries.
    /// </summary>
    void Wall()
    {
        const float Breach = 520, End = 2840, GateSide = 74, Deep = 8;
        var earth = Colour.Of(0xDDBE92);
        float Line(float x) => Frontier + 46 * MathF.Sin(x / 420) + 20 * MathF.Sin(x / 130);
        float Gap(int k) => (k + 0.5f) * Breach + 90 * (Hash(k, 1, 3) - 0.5f) - 20;
        // washed down to nothing where it is broken, and ragged everywhere
        float High(float x)
        {
            int k = (int)MathF.Floor((x + 20) / Breach);
            float whole = Step(36, 130, Enumerable.Range(k - 1, 3).Min(i => MathF.Abs(x - Gap(i))));
            return (50 + Deep) * whole * (0.72f + 0.4f * Layers(x / 46 + 90, 1, 3, 0, 3)) - Deep;
        }
        void Raise(float from, float to)
        {
            // from the sand at one foot over the worn top to the other
            (float Z, float Part)[] outline =
            [
                (-21, 0.08f), (-16, 0.25f), (-12, 0.34f), (-11, 0.52f), (-10, 0.72f), (-8, 0.88f), (-4, 0.97f), (1, 1), (6, 0.94f), (9, 0.80f),
                (10, 0.58f), (12, 0.34f), (16, 0.25f), (21, 0.08f)
            ];
            (float Z, float Part) Side(float v) => outline[(int)MathF.Round(v * (outline.Length - 1))];
            Vector3 At(float u, float v)
            {
                float x = float.Lerp(from, to, u), high = High(x);
                var (z, part) = Side(v);
                // rain has washed gullies into both sides
                float gully = Layers(x / 30 + 300, part * 1.4f + (z < 0 ? 40 : 60), 3, 0, 4) - 0.5f, firm = Step(0.25f, 0.5f, part);
                return new(x + 5 * firm * (Smooth(x / 19 + 300, part * 4 + 9, 0, 5) - 0.5f), Land.On(x, Line(x)) + float.Lerp(-Deep, high, part),
                    Line(x) + z * (1 + 1.1f * gully * firm));
            }
            var mesh = Shapes.Sheet((int)((to - from) / 9), outline.Length - 1, At, earth,
                (u, v) => new(float.Lerp(from, to, u), At(u, v).Y - 0.6f * MathF.Abs(Side(v).Z)),
                (u, v) => Vector3.Lerp(Sand, earth * (0.88f + 0.20f * Smooth(float.Lerp(from, to, u) / 60 + 90, v * 3, 0, 6)),
                    Step(0.25f, 0.5f, Side(v).Part)));
            Lay("frontier_parapet", Class.Obstacle).Add(Stuff.Strata, mesh, 70);
            for (float x = from; x < to; x += 40) if (High(x) > 0) Taken.Add(new(x, Line(x) - 18, x + 40, Line(x) + 18));
        }
        for (int k = -6; k < 5; k++)
        {
            float from = MathF.Max(Gap(k), -End), to = MathF.Min(Gap(k + 1), End);
            if (from > 0 || to < 0) Raise(from, to);
            else
            {
                Raise(from, -GateSide);
                Raise(GateSide, to);
            }
        }
        Part gate = Highland.Tower(19, 96);
        foreach (int q in new[] { -1, 1 })
        {
            Put(gate, q * 62, Line(q * 62), q > 0 ? East : West);
            foreach (float x in new[] { 900f, 1950 }) Put(gate, q * x, Line(q * x) - 24, 0, 0.8f);
        }
        Lay("fx_flags", Class.Soft)
            .FlagLine(new(-62, Land.On(-62, Frontier) + 92, Line(-62)), new(62, Land.On(62, Frontier) + 92, Line(62)), 20, Highland.Flags, 7, 2, 3);
    }

    /// <summary>The beacon on its mound, seen from the gate, with a fire that never goes out.</summary>
    void Towers()
    {
        var beacon = new Part("beacon_tower_bldg") { Near = 2200, Seen = 12000 };
        beacon.Place(Highland.Tower(24, 150), Vector3.Zero);
        beacon.Place(Den.Brazier(1.6f, 2), new(0, 0, -52));
        foreach (int x in new[] { -1, 1 }) beacon.Place(Den.Brazier(1.2f, x + 3), new(x * 40, 0, -34));
        Put(beacon, Beacon.X, Beacon.Y, 0, 1.25f);
        Keep(Beacon.X, Beacon.Y, 90);
        foreach (var (x, z) in new[] { (-330f, -220f), (310, 120), (-250, 260) }) Put(Highland.FlagPole(92, (int)x & 7), Beacon.X + x, Beacon.Y + z);
        Caravan(24, 1420, 6, Colour.Of(0xA83A2C), Colour.Of(0xE4D2A4), Colour.Of(0x2A6C78));
    }

    readonly Kind _cut = new("wind_rock", Class.Obstacle,
        i => Wastes.Blasted(i + 60, new(23 + 7 * i, 48 + 19 * i, 16), Colour.Of(0xCFA27C), Sand), 4)
    { Near = 1400, Shade = 50 };

    /// <summary>Rock that the wind has cut into ships and towers.</summary>
    void Stones()
    {
        for (int i = 0; i < 44; i++)
        {
            float a = i * 2.4f, r = 70 + 66 * MathF.Sqrt(i) + 40 * Hash(i, 1, 5), x = Pillars.X + MathF.Cos(a) * r,
                z = Pillars.Y + MathF.Sin(a) * r * 0.9f;
            if (!Free(x, z, 46, 30) || !All.Has(x, z, -80)) continue;
            Put(_cut, x, z, 0.4f + 0.5f * Hash(i, 2, 5), 0.9f + 0.9f * Hash(i, 3, 5), lift: -6);
            Take(x, z, 40);
        }
        for (int i = 0; i < 36; i++)
        {
            float x = -2700 + 5400 * Hash(i, 4, 5), z = 1750 + 850 * Hash(i, 5, 5);
            if (Free(x, z, 40, 30) && To(x, z, Beacon) > 420)
            {
                Put(_cut, x, z, 0.5f, 0.4f + 0.5f * Hash(i, 6, 5), lift: -5);
                Take(x, z, 30);
            }
        }
    }

    /// <summary>A village of stone houses round a green, under its own flags.</summary>
    void Homes()
    {
        Part[] homes =
        [
            new StoneHouse(62, 46, 2) { Seed = 1 }.Build(), new StoneHouse(54, 44, 2) { Seed = 3, Stone = Colour.Of(0xE6E3DA) }.Build(),
            new StoneHouse(48, 42, 1) { Seed = 4, Timber = false, Stone = Colour.Of(0xC4B8A8) }.Build()
        ];
        for (int i = 0; i < 12; i++)
        {
            float a = (i + 0.5f) * MathF.Tau / 12, r = 150 + 46 * (i % 2);
            var p = Village + new Vector2(MathF.Cos(a), MathF.Sin(a)) * r;
            if (Ways.Near(p.X, p.Y).Away < 44) continue;
            Put(homes[i % 3], p.X, p.Y, MathF.PI / 2 - a, 1, 2);
            Take(p.X, p.Y, 44);
        }
        Put(Highland.Tower(17, 165), Village.X + 40, Village.Y + 20, 0.3f);
        Take(Village.X + 40, Village.Y + 20, 26);
        Put(Highland.FlagPole(86), Village.X - 50, Village.Y + 30);
        Put(_kinds.Sign, Village.X + 26, Village.Y + 236, 1);
    }

    /// <summary>Where stones are washed for jade: tents by the brook, and the block that nobody could carry away.</summary>
    void Camp()
    {
        Vector3[] hues = [Colour.Of(0x3E7FC0), Colour.Of(0xD2432E), Colour.Of(0xF0BE3A)];
        var block = new Part("jade_rock", Class.Obstacle) { Near = 1600, Shade = 70 };
        block.Add(Stuff.Jade, Shapes.Lump(new(0, 34, 0), new(44, 52, 34), 12, 9, 0.5f, 4, Colour.Of(0x8FBFA4)), 34);
        block.Add(Stuff.Jade, Shapes.Lump(new(40, 12, -18), new(24, 20, 18), 9, 6, 0.5f, 7, Highland.Green), 34);
        foreach (var (x, z) in new[] { (-44f, -22f), (10, -48), (-30, 40) })
            block.Add(Stuff.Rock, Shapes.Lump(new(x, 4, z), new(20, 14, 16), 8, 5, 0.5f, (int)x & 15, Colour.Of(0xB4B7BC)), 50);
        Put(block, Washers.X + 40, Washers.Y + 90, 0.5f, 1.2f);
        Take(Washers.X + 40, Washers.Y + 90, 76);
        for (int i = 0; i < 7; i++)
        {
            float a = 0.5f + i * 0.62f;
            var p = Washers + new Vector2(40, 60) + new Vector2(MathF.Cos(a) * 210, MathF.Sin(a) * 150);
            if (!Free(p.X, p.Y, 24, 8) || Brooks.Near(p.X, p.Y).Away < 40) continue;
            Put(World.Caravan.Tent(hues[i % 3]), p.X, p.Y, -a - 1.5f);
            Take(p.X, p.Y, 26);
        }
    }

    /// <summary>Firs on the slopes, thorn and stones in the desert.</summary>
    void Woods()
    {
        float Wood(float x, float z) =>
            (1 - Gobi(x, z)) * Step(1080, 1360, FromTown(x, z)) * Step(0.48f, 0.58f, Layers(x / 360 + 5, z / 360 + 5, 3, 0, 22))
            * Step(230, 330, To(x, z, Village)) * Step(300, 380, To(x, z, Washers)) * Step(1.05f, 1.15f, Shore(x, z)) * Step(620, 480, Land.On(x, z));
        Grow(All, 96, Wood, (_, chance) => chance < 0.86f ? (_fir, 1.15f) : (_kinds.Boulder, 1.7f), 14, 18, 0.9f, -3, 1);
        Grow(All, 170, (x, z) => FromTown(x, z) > 1100 ? 0.10f + 0.16f * (1 - Gobi(x, z)) : 0,
            (_, chance) => chance < 0.4f ? (_kinds.Boulder, 1.2f) : chance < 0.8f ? (_kinds.Bush, 1) : (_kinds.Bloom, 1), 10, 10, 0.9f, -3, 2);
        Grow(All, 150, (x, z) => FromTown(x, z) > 1000 ? 0.3f * Gobi(x, z) : 0,
            (_, chance) => chance < 0.16f ? (_snag, 0.7f) : chance < 0.6f ? (_kinds.Boulder, 1.4f) : (_kinds.Bush, 0.8f), 10, 14, 0.7f, -3, 4);
        Grow(All, 60, (x, z) => MathF.Min(Ways.Near(x, z).Away, Brooks.Near(x, z).Away) is > 1 and < 14 && FromTown(x, z) > 700 ? 0.3f : 0,
            (_, chance) => chance < 0.6f ? (_kinds.White, 0.5f) : (_kinds.Pebble, 1), 2, 1, 1, 2, 3);
        Sow(Leafage.Cell.Sedge, 8, (x, z) => FromTown(x, z) > 900 && Land.Slope(x, z) < 0.6f && Smooth(x / 24, z / 24) > 0.62f
            ? 0.5f : 0, Colour.Of(0xC8B478));
        Sow(Leafage.Cell.Turf, 6, (x, z) => FromTown(x, z) > 1000 ? (1 - Stony(x, z)) * Grassy(x, z) : 0);
        Sow(Leafage.Cell.Bells, 9, (x, z) => FromTown(x, z) > 1000 ? (1 - Stony(x, z)) * Grassy(x, z) * Patch(x, z, 94) * 0.5f : 0, new(1, 0.97f, 1));
        Sow(Leafage.Cell.Daisies, 7,
            (x, z) => FromTown(x, z) > 1000 ? (1 - Stony(x, z)) * Grassy(x, z) * Patch(x, z, 95, 120) * 0.4f : 0, Vector3.One);
    }
}
