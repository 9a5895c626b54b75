using Studio;
using World;

namespace Atlas;

/// <summary>The title's night: a temple on a rock above a lake, a long stair with lanterns, ridges in mist.</summary>
public sealed partial class LakeTemple(int seed = 5) : Place("lake_temple", seed)
{
    const float Tide = 90, Top = 300;
    static readonly Vector2 Rock = new(600, 3215), Lake = new(1230, 3330);
    static readonly Vector3 Marble = Colour.Of(0xB9B4AA), Roof = Colour.Of(0x7FA7A0);

    /// <summary>The stair from the gate down to the landing.</summary>
    static readonly Vector3[] Stair =
    [
        new(668, Top, 3092), new(706, 258, 3040), new(646, 222, 2992), new(700, 176, 2934), new(775, 136, 2906), new(852, 94, 2878)
    ];

    /// <summary>The path with lamps from the tower down to the hamlet.</summary>
    static readonly Vector2[] Ascent =
        [new(1984, 2690), new(1925, 2625), new(1850, 2585), new(1780, 2640), new(1795, 2740), new(1770, 2840), new(1810, 2960)];

    /// <summary>Pillars of rock around the lake: place, height, radius.</summary>
    static readonly (float X, float Z, float High, float Wide)[] Pillars =
    [
        (330, 3560, 470, 92), (455, 3720, 390, 70), (200, 3330, 430, 80), (640, 3890, 440, 84), (60, 3700, 478, 110), (880, 4120, 330, 70),
        (1090, 4260, 410, 88),
        (1420, 4330, 360, 76), (1700, 4120, 450, 96),
        (1960, 3820, 400, 90), (2120, 3420, 470, 104), (1330, 4560, 470, 100), (1620, 3905, 250, 44), (770, 3830, 215, 36), (2290, 3050, 440, 90),
        (240, 2900, 330, 70),
        (120, 2600, 420, 96)
    ];

    /// <summary>The still eye of the title.</summary>
    public static readonly Vector3 Eye = new(916, 500.4f, 2373), Ahead = new(0.164f, -0.334f, 0.928f);
    protected override Vector2 Corner => new(-3840, -1920);
    protected override int Wide => 5;
    protected override int Deep => 5;
    protected override float Rim => 0;
    protected override float Sea => Tide;
    protected override int Cells(int x, int z) => x == 2 && z == 2 ? 160 : x is > 0 and < 4 && z is > 0 and < 4 ? 64 : 32;
    protected override int Texels(int x, int z) => x == 2 && z == 2 ? 512 : 128;
    protected override float Grain => 60;
    protected override Hours Hours => new(Moods.Moonlit) { Night = Moods.Moonlit };

    protected override Soil Lies(float x, float z, float y, float slope)
    {
        float bare = Step(0.45f, 0.75f, slope);
        Vector3 grass = Vector3.Lerp(Colour.Of(0x6E9A62), Colour.Of(0x93AC70), Noise.Layers(x / 90 + 30, z / 90 + 30, 3)),
            rock = Vector3.Lerp(Colour.Of(0x8C94A4), Colour.Of(0xB4B8C0), Noise.Layers(x / 40 + y / 90, z / 40 + 30 + y / 50, 3));
        // rock is paler where neither moon nor lamps reach, at the temple and below the tower: it would be black
        var p = new Vector2(x, z);
        float unlit = Step(0.25f, -0.4f, Facing(x, z)) * MathF.Max(
            Step(420, 330, Vector2.Distance(p, Rock)) * Step(10, 70, Way(x, z).Away),
            Step(420, 330, Vector2.Distance(p, Ascent[0])) * Step(40, 130, Ascent.Min(lamp => Vector2.Distance(p, lamp))));
        return Painted(Vector3.Lerp(grass, rock * (0.72f + 0.6f * unlit), bare), rock: bare);
    }

    /// <summary>How far the land, seen roughly, turns to the moon: 1 to -1.</summary>
    float Facing(float x, float z)
    {
        const float near = 40;
        return Vector3.Dot(Moods.Moonlit.Air.SunDirection,
            Vector3.Normalize(new(Land.On(x - near, z) - Land.On(x + near, z), 2 * near, Land.On(x, z - near) - Land.On(x, z + near))));
    }

    protected override void Furnish()
    {
        Waters.Add(new Water("lake_water", Tide, new(330, 2660, 1990, 4080))
        {
            Cell = 30, Foam = 0, Cover = 0.5f, Mirrors = true, Hills = true, Around = new(100, 2600, 2300, 4300),
            Deep = new(0.24f, 0.34f, 0.50f), Shallow = new(0.24f, 0.34f, 0.50f)
        }.Fill(Land));
        Temple();
        Steps();
        Hamlet();
        Watch();
        Lakeside();
        NearShore();
        foreach (var p in Pillars) Pillar(p.X, p.Z, p.High, p.Wide);
        Woods();
        Boats();
        Haze();
        Heavens();
        Islands();
    }

    /// <summary>
    /// Ridges, two moons and a sea of clouds. The low moon stands at a fixed place: it rises behind the ridges as the flight sinks; the high one
    /// belongs to the sky.
    /// </summary>
    void Heavens()
    {
        Vector3 moon = Vector3.Normalize(new(0.69f, 0.128f, 0.75f)), high = Vector3.Normalize(new(1.2f, 0.6f, -1)), haze = new(0.29f, 0.38f, 0.58f),
            edge = Moods.Moonlit.Air.Horizon;
        var around = Matrix4x4.CreateTranslation(Eye.X, 0, Eye.Z);
        void Solid(Mesh mesh)
        {
            var m = new Mesh();
            m.Append(mesh, around);
            Backdrops.Add(new(m, new Look { Bare = 1 }));
        }
        void Hang(Mesh mesh, SkiaSharp.SKBitmap? picture, float bright, bool follows = true, bool add = false, float below = -9999,
            bool last = false, Vector3? disc = null) => Backdrops.Add(new(mesh, Sky.Painted with
            {
                Bare = bright,
                Add = add
            }, picture, follows, below, last, disc));
        Backdrops.Add(new(Horizon.Basin(edge), new Look { Bare = 1 }, Follows: true));
        Solid(Horizon.Ridges(14, 5500, 600, 60, 1200, new(0.23f, 0.31f, 0.50f), haze, moon, 0.85f));
        Solid(Horizon.Ridges(9, 4500, 700, 60, 880, new(0.19f, 0.26f, 0.44f), haze * 0.9f, moon, 0.95f));
        Solid(Horizon.Ridges(4, 3500, 700, 60, 620, new(0.15f, 0.21f, 0.37f), new(0.21f, 0.285f, 0.46f), moon, 0.95f));
        Solid(Horizon.Floor(2900, 6500, 58, new(0.205f, 0.275f, 0.45f), haze * 0.95f));
        Solid(Horizon.Floor(0, 5200, Tide - 640, new(0.14f, 0.21f, 0.41f), new(0.38f, 0.49f, 0.72f)));
        Hang(Sky.Galaxy(), Sky.GalaxyPicture, 0.48f, add: true);
        Hang(Sky.Stars(3), Sky.HaloPicture, 2.6f, add: true);
        Hang(Sky.Disc(280), Sky.MoonPicture.Value, 1.15f, false, disc: Eye + Sky.Moon(moon));
        Hang(Sky.Disc(400), Sky.MoonPicture.Value, 1.15f, disc: Sky.Moon(high));
        Hang(Horizon.Veil(edge, 0.03f, 0.085f), null, 1);
        Hang(Sky.Clouds(5, new(0.42f, 0.50f, 0.74f, 0.55f), 0.10f, 0.5f, 22), Sky.CloudPicture.Value, 0.8f);
        Hang(Sky.Clouds(21, new(0.46f, 0.56f, 0.86f, 0.9f), -0.03f, 0.13f, 44), Sky.CloudPicture.Value, 0.8f);
        var way = Vector2.Normalize(new(moon.X, moon.Z));
        Hang(Shapes.Sheet(1, 24, (u, v) =>
        {
            float far = 590 + v * 760;
            var side = new Vector2(way.Y, -way.X) * (u - 0.5f) * (60 + 90 * v);
            return new(Eye.X + way.X * far + side.X, Tide + 0.8f, Eye.Z + way.Y * far + side.Y);
        }, new(0.85f, 0.92f, 1), (u, v) => new(u, v)), Sky.GlitterPicture, 0.55f, false, true, Tide, true);
        for (int i = 0; i < 420; i++)   // clouds seen from above: heaps close together on one level
        {
            float a = i * 2.39996f, r = 2900 * MathF.Sqrt((i + 0.5f) / 420), x = 700 + MathF.Cos(a) * r, z = 600 + MathF.Sin(a) * r,
                size = Random.Next(300, 620f), light = 0.62f + 0.14f * Noise.Hash(i, 7);
            if (z > 2150 || Noise.Layers(x / 800 + 20, z / 800 + 20, 2, 0, 7) < 0.30f) continue;
            var at = new Vector3(x, 820 + Random.Next(-70, 90f), z);
            Mists.Add(new(at, size, size * 0.5f, new(light * 0.60f, light * 0.74f, light * 1.08f, 0.92f), Cloud: i % 4, Below: 560));
            if (i % 2 == 0)
                Mists.Add(new(at - new Vector3(0, 70, 0), size * 1.7f, size * 0.45f, new(0.40f, 0.50f, 0.74f, 0.62f), Glow: 1, Below: 560));
        }
    }

    /// <summary>0 in the middle of the lake, 1 at its shore.</summary>
    static float Shore(float x, float z)
    {
        var d = new Vector2((x - Lake.X) / 690, (z - Lake.Y) / 590);
        float a = MathF.Atan2(d.Y, d.X);
        return d.Length() / (1 + 0.10f * MathF.Sin(3 * a + 1) + 0.06f * MathF.Sin(5 * a + 2.2f) + 0.03f * MathF.Sin(11 * a));
    }

    static (float Away, float High) Way(float x, float z)
    {
        float best = 1e9f, high = 0;
        var p = new Vector2(x, z);
        for (int i = 0; i + 1 < Stair.Length; i++)
        {
            Vector2 a = new(Stair[i].X, Stair[i].Z), ab = new Vector2(Stair[i + 1].X, Stair[i + 1].Z) - a;
            float t = Ways.Along(p, a, ab), d = Vector2.Distance(p, a + ab * t);
            if (d < best)
            {
                best = d;
                high = float.Lerp(Stair[i].Y, Stair[i + 1].Y, t);
            }
        }
        return (best, high);
    }

    protected override float Wild(float x, float z)
    {
        float r = Shore(x, z), away = Vector2.Distance(new(x, z), new(916, 2373));
        float ridge = 1 - MathF.Abs(Noise.Layers(x / 760 + 40, z / 760 + 40, 5, 0, 21) * 2 - 1),
            rough = Noise.Layers(x / 120 + 40, z / 120 + 40, 4, 0, 22) - 0.5f;
        float y = r < 1 ? Tide - 30 * Step(1, 0.86f, r) : Tide + 5 * Step(1, 1.04f, r)
            + MathF.Pow(ridge, 2.2f) * 380 * Step(1.22f, 1.9f, r) + rough * 90 * Step(1.2f, 1.5f, r) + 12 * Step(1.04f, 1.2f, r);
        y = float.Lerp(y, 70, Step(2300, 3300, away));   // the ridges beyond take over
        y = float.Lerp(y, MathF.Min(y, 330), Step(700, 300, Vector2.Distance(new(x, z), new(916, 2300))));   // clear under the title's eye
        var crag = new Vector2(x - 1110, z - 2500);
        y = MathF.Max(y, MathF.Min(368, 368 - (crag.Length() - 34) * 2.4f + rough * 90));   // a crag at its feet
        // the temple's rock: steep, with ledges
        var d = new Vector2(x, z) - Rock;
        float angle = MathF.Atan2(d.Y, d.X), wide = 1 + 0.14f * MathF.Sin(angle * 3 + 0.6f) + 0.08f * MathF.Sin(angle * 7), out1 = d.Length() / wide;
        float slope = Step(335, 168, out1 + rough * 70), ledge = slope * 4 + rough * 0.5f;
        slope = (MathF.Floor(ledge) + Step(0.25f, 0.9f, ledge - MathF.Floor(ledge))) / 4 * 0.6f + slope * 0.4f;
        y = MathF.Max(y, float.Lerp(Tide - 40, Top, Math.Clamp(slope, 0, 1)));
        if (out1 < 160) y = Top;
        var (near, high) = Way(x, z);
        return float.Lerp(y, high - 6 + Step(12, 22, near) * 4, Step(42, 20, near));
    }

    void Temple()
    {
        const float turn = -0.42f;
        var m = new Part("lake_temple_bldg") { Near = 4000 };
        m.Block(Stuff.Stone, new(0, -74, 0), Marble, 3, new(146, 0, 122), new(142, 60, 118), new(138, 76, 114), new(139, 78, 115), new(139, 80, 115));
        m.Block(Stuff.Stone, new(0, 6, 22), Marble * 1.06f, 2, new(104, 0, 74), new(102, 15, 72), new(103, 17, 73), new(103, 19, 73));
        foreach (var (y, w, d, z) in new[] { (6f, 137f, 113f, 0f), (25, 101, 71, 22) }) foreach (int q in new[] { -1, 1 })
        {
            m.Railing(new(-w, y, z + q * d), new(q < 0 ? -20 : w, y, z + q * d), 6, Marble * 1.12f, 10, Stuff.Stone, 0.8f);
            if (q < 0) m.Railing(new(20, y, z - d), new(w, y, z - d), 6, Marble * 1.12f, 9, Stuff.Stone, 0.8f);
            m.Railing(new(q * w, y, z - d), new(q * w, y, z + d), 6, Marble * 1.12f, 14, Stuff.Stone, 0.8f);
        }
        for (int i = 0; i < 8; i++) m.Block(Stuff.Stone, new(0, 5, -52 - i * 3.4f), Marble * 1.1f, 0, new(18, 0, 3), new(18, 19 - i * 2.4f, 3));
        m.Place(new Hall(7, 4)
        {
            Bay = 22, Floors = 2, Wall = 42, Base = 4, Eaves = 20, Lift = 11, Hip = 0.5f, Pitch = 0.66f, Tiles = Roof, Seed = 1
        }.Build(), new(0, 25, 26));
        var wing = new Hall(3, 2) { Bay = 20, Wall = 30, Base = 3, Eaves = 14, Lift = 8, Hip = 0.6f, Tiles = Roof, Seed = 4 }.Build();
        foreach (int q in new[] { -1, 1 })
        {
            m.Place(wing, new(q * 104, 6, -54), -q * MathF.PI / 2);
            m.Place(Eastern.LampPost(), new(q * 26, 6, -92));
            m.Place(Eastern.LampPost(), new(q * 60, 6, -96));
            m.Place(Eastern.Banner(0), new(q * 42, 6, -74));
        }
        m.Place(new Hall(3, 3)
        {
            Bay = 21, Floors = 6, Wall = 36, Base = 6, Eaves = 15, Lift = 10, Hip = 1, Pitch = 0.85f, Tiles = Roof, Seed = 9
        }.Build(), new(-92, 6, 78));
        var lantern = Eastern.Lantern(4.2f);
        for (int i = -3; i <= 3; i++) m.Place(lantern, new(i * 22, 62, -38));
        foreach (var (x, y, z) in new[] { (-66f, 30f, -62f), (-22, 34, -66), (22, 34, -66), (66, 30, -62), (-50, 78, -52), (0, 80, -54),
            (50, 78, -52), (-92, 60, 36), (-92, 110, 40), (-92, 160, 42) })
            m.Lamps.Add(new(x, y, z));   // unseen, for the front
        Set(m, new(Rock.X + 4, Top, Rock.Y + 14), turn, 1.12f);
        Set(new Hall(3, 1)
        {
            Bay = 24, Open = true, Wall = 34, Base = 2, Eaves = 13, Lift = 10, Hip = 0.5f, Pitch = 0.9f, Tiles = Roof
        }.Build(), new(Stair[0].X, Top - 1, Stair[0].Z + 4), -0.62f);
        var rest = new Hall(1, 1) { Bay = 26, Open = true, Wall = 26, Base = 2, Eaves = 11, Lift = 8, Hip = 1, Pitch = 0.9f, Tiles = Roof }.Build();
        rest.Block(Stuff.Stone, new(0, -46, 0), Marble, 2, new(24, 0, 24), new(19.6f, 45, 19.6f));   // built up from the water
        for (int i = 2; i < 5; i += 2) Set(rest, Stair[i] + new Vector3(i == 2 ? -34 : 22, -1, i == 2 ? 0 : 30), 0.4f);
    }

    void Steps()
    {
        Part stair = Lay("temple_stair", Class.Walkway), cheek = Lay("stone_parapet", Class.Obstacle);
        var stone = Colour.Of(0xC4BEB2);
        Part post = Eastern.LampPost(), beside = Eastern.LampPost();
        beside.Block(Stuff.Stone, new(0, -30, 0), Eastern.Stone, 0, new(4, 0, 4), new(3.2f, 30, 3.2f));   // the rock falls away there
        for (int i = 0; i + 1 < Stair.Length; i++)
        {
            Vector3 a = Stair[i], b = Stair[i + 1], flat = (b - a) with { Y = 0 };
            float length = flat.Length(), drop = a.Y - b.Y;
            var along = flat / length;
            var side = new Vector3(-along.Z, 0, along.X);
            int steps = (int)(drop / 3.4f);
            const float half = 11, rest = 12;
            for (int k = 0; k <= steps; k++)
            {
                float s0 = k == 0 ? -rest : rest + (k - 1) * (length - 2 * rest) / steps,
                    s1 = k == steps ? length - rest + 4 : rest + k * (length - 2 * rest) / steps, y = a.Y - k * drop / steps + 0.4f;
                stair.Add(Stuff.Paving, Shapes.Sheet(2, 1, (u, v) => a with
                {
                    Y = y
                } + along * float.Lerp(s0, s1, v) + side * ((0.5f - u) * 2 * half), stone * 1.08f), 0);
                if (k < steps)
                    stair.Add(Stuff.Stone, Shapes.Sheet(2, 1, (u, v) => a with
                    {
                        Y = y - (1 - v) * drop / steps
                    } + along * s1 + side * ((0.5f - u) * 2 * half), stone * 0.85f), 0);
            }
            foreach (int q in new[] { -1, 1 })
            {
                cheek.Sweep(Stuff.Stone, stone * 1.1f, 4, [a + along * 10 + side * (q * 12.5f), b - along * 10 + side * (q * 12.5f)],
                    _ => new(2.4f, 9), 20, turn: MathF.PI / 4);
                for (float s = 16; s < length - 6; s += 30)
                    Set(beside, a + along * s + side * (q * 17) + new Vector3(0, -drop * s / length - 3, 0),
                        MathF.Atan2(-along.Z, along.X) + MathF.PI / 2, 0.95f);
            }
        }
        // landing: a stone quay and a pier on posts
        var foot = Stair[^1];
        stair.Block(Stuff.Stone, foot - new Vector3(0, 30, 0), stone, 4, new(36, 0, 30), new(34, 30, 28), new(35, 31.5f, 29), new(35, 33, 29));
        stair.Add(Stuff.Wood,
            Shapes.Sheet(2, 10, (u, v) => foot + new Vector3(30 + v * 110, 1.5f, (u - 0.5f) * 20 - v * 26), Colour.Of(0x9A7A5C)), 0);
        for (int i = 0; i < 5; i++) foreach (int q in new[] { -1, 1 })
            cheek.Bar(Stuff.Wood, Colour.Of(0x7A5C46), foot + new Vector3(40 + i * 24, -20, q * 10 - i * 5.6f - 2),
                foot + new Vector3(40 + i * 24, 6, q * 10 - i * 5.6f - 2), 1.6f, 1.6f);
        // a lookout on the crag below the title's eye
        Set(new Hall(1, 1)
        {
            Bay = 26, Open = true, Wall = 25, Base = 3, Eaves = 10, Lift = 8, Hip = 1, Pitch = 0.9f, Tiles = Roof
        }.Build(), new(1110, 367, 2500), 0.5f);
        Set(Eastern.Lantern(2.6f), new Vector3(1110, 391, 2500));
        Set(post, new(1086, 366, 2512), 0.5f);
        foreach (var (x, z) in new[] { (-26f, -22f), (26, -22), (26, 22), (-26, 22) }) Set(post, foot + new Vector3(x, 2, z));
        Set(post, foot + new Vector3(138, 1.5f, -30), 0.3f);
    }
}
