using Studio;
using World;
using static World.Noise;

namespace Atlas;

/// <summary>
/// Wide bowls between walls of blue rock, joined by narrow passes: a lake that has become a mirror, elephants who did not get out, a convent that
/// prays for them, and at the upper end the court of the lady of the ice.
/// </summary>
public sealed partial class HotanGorgePlace() : TownPlace("hotangorge", 11)
{
    public static readonly Vector2 Mouth = new(960, -1420), Field = new(1230, -560), Mirror = new(760, 560), Elephants = new(2180, 760),
        Convent = new(-640, 900),
        Arch = new(1060, 1640), Court = new(960, 2950), Howl = new(-620, 2330), Stars = new(2520, 2330);

    static readonly Hollows Rock = new(
    [
        (Mouth, 350, Square), (Field, 470, 4), (Mirror, 600, 30), (Elephants, 470, 58), (Convent, 450, 70), (Arch, 350, 92), (Court, 610, 130),
        (Howl, 430, 118),
        (Stars, 450, 112)
    ],
    [
        (Mouth, Field, 120), (Field, Mirror, 130), (Mirror, Elephants, 105), (Mirror, Convent, 110), (Mirror, Arch, 120), (Arch, Court, 125),
        (Convent, Howl, 95),
        (Howl, Court, 95), (Elephants, Stars, 95), (Stars, Court, 95), (Field, Elephants, 90)
    ]);

    const float Tall = 330;

    public static readonly Air Frost = Moods.Crisp.Air with
    {
        SunDirection = Vector3.Normalize(new(-0.52f, 0.62f, -0.58f)), SunColour = new(1, 0.94f, 0.84f), SunStrength = 2.2f,
        SkyLight = new(0.58f, 0.76f, 1),
        SideLight = new(0.66f, 0.76f, 0.92f), GroundLight = new(0.62f, 0.72f, 0.84f), FogColour = new(0.70f, 0.84f, 0.97f), FogStart = 420,
        FogEnd = 6400
    };

    /// <summary>Snow keeps some light through the night.</summary>
    public static readonly Hour Polar = Moods.Starlit with
    {
        Air = Moods.Starlit.Air with
        {
            SunStrength = 0.62f, SkyLight = new(0.44f, 0.62f, 0.86f), SideLight = new(0.38f, 0.52f, 0.74f), GroundLight = new(0.36f, 0.46f, 0.62f),
            Zenith = new(0.03f, 0.10f, 0.20f), Horizon = new(0.12f, 0.40f, 0.42f), FogColour = new(0.12f, 0.22f, 0.34f), FogStart = 300
        }
    };

    protected override Vector3 Slabs { get; } = Colour.Of(0xC8D4DE);
    protected override Hours Hours => new(Moods.Crisp with { Air = Frost }) { Night = Polar };

    readonly Kind _fir = new("fir_tree", Class.Tree, i => Spire.Fir.Build(i), 2, i => Spire.Fir.Build(i, true)),
        _ice = new("ice_rock", Class.Obstacle, Ice.Cluster, 4) { Shade = 26, Near = 700 },
        _stone = new("snow_rock", Class.Obstacle, i => Rocks.Hewn(i + 40, new Vector3(17, 13, 14), Colour.Of(0x8C9CAE), 0, 12, 8, 11),
            4) { Shade = 22 },
        _snag = new("dead_tree", Class.Tree, i => Trees.Dead(i, beards: false, bark: Colour.Of(0xA8B0BA)), 3) { Shade = 30 };

    /// <summary>Below 0 on the lake.</summary>
    static float Shore(float x, float z) => (ToShore(x, z, Mirror, 330, 46, 20, 1) - 1) * 330;

    protected override float Wild(float x, float z)
    {
        float into = Rock.Into(x, z), small = Layers(x / 120 + 60, z / 120 + 60, 3, 0, 92) - 0.5f,
            y = Rock.Level(x, z) + 26 * small * Step(20, 120, -into + 60);
        if (To(x, z, Mouth) < 330) y = float.Lerp(y, Square, Step(330, 250, To(x, z, Mouth)));
        if (To(x, z, Mirror) < 560) y = float.Lerp(y, 30 - 9 * Step(30, -16, Shore(x, z)), Step(90, 20, Shore(x, z)));
        if (To(x, z, Court) < 520) y = float.Lerp(y, 130, Step(520, 380, To(x, z, Court)));
        float rock = Layers(x / 300 + 60, z / 300 + 60, 4, 0, 93) - 0.5f;
        return y + Step(-6, 96, into) * (Tall + 260 * rock + 40 * (Layers(x / 46 + 60, z / 46 + 60, 2, 0, 94) - 0.5f))
            + Step(70, 620, into) * 420 * (0.5f + rock) + Ranges(x, z, 900);
    }

    protected override void Lead()
    {
        void Go(params Vector2[] places)
        {
            for (int i = 1; i < places.Length; i++) Ways.Join(places[i - 1], places[i], 15);
        }
        Vector2 east = Mirror + new Vector2(400, 60);
        Go(Mouth + new Vector2(0, 150), Field, Mirror + new Vector2(330, -330), east, Arch, Court - new Vector2(0, 470));
        Go(east, Elephants - new Vector2(150, 30), Stars);
        Go(Mirror + new Vector2(330, -330), Mirror + new Vector2(-300, -360), Convent + new Vector2(170, -60), Howl);
    }

    protected override Soil Lies(float x, float z, float y, float slope)
    {
        float n = Layers(x / 30 + 60, z / 30 + 60, 3, 0, 95), broad = Layers(x / 170 + 60, z / 170 + 60, 3, 0, 96), bare = Step(0.5f, 1.0f, slope),
            beds = Smooth(x / 900 + 60, y / 16 + 90, 0, 97), ribs = Layers(x / 90 + 20, z / 90 + 20, 3, 0, 98);
        var rock = Vector3.Lerp(Colour.Of(0x5A6C84), Colour.Of(0x92A4B6), beds);
        // Snow lies on ledges, and blue ice comes through where the wind has swept.
        float white = 1 - bare * Step(0.34f, 0.5f, ribs + 0.3f * (beds - 0.5f)), swept = Step(0.54f, 0.66f, broad + 0.2f * (n - 0.5f)) * (1 - bare);
        float drifts = Layers((x + 0.4f * z) / 90 + 60, (z - 0.4f * x) / 22 + 60, 2, 0, 100);   // as the wind lays them
        var snow = Colour.Of(0xC2D4E8) * (0.90f + 0.16f * drifts);
        var c = Vector3.Lerp(rock, Vector3.Lerp(snow, Colour.Of(0x8CBFE2), 0.85f * swept), white);
        if (To(x, z, Mirror) < 520) c = Vector3.Lerp(c, Colour.Of(0x8CCAE8), Step(14, -10, Shore(x, z)));
        float trodden = Step(9, -5, Ways.Near(x, z).Away + (n - 0.5f) * 24);   // snow with the gravel from below it
        return Painted(c, sand: white, rock: 1 - white)
            .Into(Painted(Colour.Of(0x8E9CAE) * (0.86f + 0.24f * n), earth: 0.6f, sand: 0.4f), 0.85f * trodden);
    }

    protected override void Furnish()
    {
        Frozen();
        Camp();
        Beasts();
        Nuns();
        Lady();
        Between();
    }

    /// <summary>The lake, and the fall that fed it.</summary>
    void Frozen()
    {
        float top = 21.4f + 0.9f;
        const int cells = 36;
        Floor.Add(Stuff.Jade, Shapes.Sheet(cells, cells, (u, v) => new(Mirror.X + (u - 0.5f) * cells * Cell, top,
            Mirror.Y + (v - 0.5f) * cells * Cell),
            Ice.Clear, (u, v) => new Vector2(u, v) * cells * Cell * 0.55f, (u, v) =>
            Vector3.Lerp(Ice.Deep, Ice.Pale, 0.3f + 0.6f * Layers(u * 9 + 20, v * 9 + 20, 3, 0, 99))), 0);
        Vector2 way = new(-0.42f, 0.907f), wall = Rock.Wall(Mirror + way * 400, way, 34);
        Put(Ice.Fall(330, 310, 3), wall.X, wall.Y, MathF.Atan2(way.X, way.Y), 1, Land.On(wall.X, wall.Y) - 24);
        wall -= way * 60;
        Keep(wall.X, wall.Y, 180);
        Put(Desert.Window(330, 220).Tinted(new(0.66f, 1.34f, 2.3f)), Arch.X, Arch.Y - 40, 0.2f, 1, 14);
        Keep(Arch.X - 190, Arch.Y - 40, 90);
        Keep(Arch.X + 190, Arch.Y - 40, 90);
    }

    /// <summary>The last warm place.</summary>
    void Camp()
    {
        Pave(880, -1540, 1040, -1280);
        Part flag = Highland.FlagPole(96), fire = Rural.Fire().Named("camp_fire_brazier", Class.Obstacle);
        Vector3[] hues = [Colour.Of(0xC6422E), Colour.Of(0x2E78B0), Colour.Of(0xE0B040)];
        for (int i = 0; i < 5; i++)
        {
            float a = 2.7f + i * 0.42f, x = Mouth.X + MathF.Cos(a) * 215, z = Mouth.Y + MathF.Sin(a) * 215;
            Put(World.Caravan.Tent(hues[i % 3]), x, z, a, 1.25f, 0);
            Take(x, z, 27);
        }
        Put(fire, Mouth.X - 140, Mouth.Y - 20, 0, 1.3f, 0);
        Take(Mouth.X - 140, Mouth.Y - 20, 18);
        foreach (int x in new[] { -1, 1 })
        {
            Put(flag, Mouth.X + x * 150, Mouth.Y + 210, x * 0.5f);
            Take(Mouth.X + x * 150, Mouth.Y + 210, 12);
            Put(Den.Brazier(1.3f, x + 2), Mouth.X + x * 96, Mouth.Y + 120, 0, 1, 0);
            Take(Mouth.X + x * 96, Mouth.Y + 120, 9);
        }
    }

    /// <summary>A herd that walked into the cold a thousand winters ago. Their bones still stand in its order, the leader first.</summary>
    void Beasts()
    {
        Part bones = Desert.Bones().Tinted(new(0.86f, 1.0f, 1.14f));
        foreach (var (x, z, turn, size) in new[] { (150f, 60f, 1.9f, 1.25f), (-60, 260, 2.2f, 0.66f), (60, -230, 1.7f, 0.8f) })
        {
            Put(bones, Elephants.X + x, Elephants.Y + z, turn, size, 12 * size);
            Keep(Elephants.X + x, Elephants.Y + z, 190 * size);
        }
    }

    void Nuns()
    {
        Part tower = Highland.Tower(20, 120), flag = Highland.FlagPole(90), cairn = Highland.Cairn(2);
        Put(Highland.Tower(30, 176), Convent.X - 120, Convent.Y + 40, 0.4f, 1, 4);
        Take(Convent.X - 120, Convent.Y + 40, 52);
        foreach (var (x, z) in new[] { (-230f, -90f), (-210, 170), (20, 240) })
        {
            Put(tower, Convent.X + x, Convent.Y + z, x, 1, 4);
            Take(Convent.X + x, Convent.Y + z, 36);
        }
        for (int i = 0; i < 9; i++)
        {
            float a = i * 0.7f, x = Convent.X - 120 + MathF.Cos(a) * 130, z = Convent.Y + 40 + MathF.Sin(a) * 130;
            if (!Free(x, z, 8)) continue;
            Put(i % 3 == 0 ? flag : cairn, x, z, a, i % 3 == 0 ? 1 : 2.4f);
            Take(x, z, 12);
        }
    }

    /// <summary>Candles of ice in a ring, cold lights between them, and a seat at the end.</summary>
    void Lady()
    {
        Arenas.Build(this, 70);
        Part[] spires = [Ice.Spire(150, 1), Ice.Spire(210, 2), Ice.Spire(270, 3)];
        Part light = Ice.Light();
        Put(Ice.Seat(), Court.X, Court.Y + 290, South, 1.15f, 3);
        Take(Court.X, Court.Y + 290, 110);
        for (int i = 0; i < 18; i++)
        {
            float a = -MathF.PI / 2 + (i + 0.5f) * MathF.Tau / 18, x = Court.X + MathF.Cos(a) * 430, z = Court.Y + MathF.Sin(a) * 430,
                back = 0.5f + 0.5f * MathF.Sin(a);
            if (i is 0 or 17) continue;   // where one enters
            Put(spires[(int)(back * 2.99f)], x, z, i, 0.9f + 0.2f * Hash(i, 3, 15), 4);
            Take(x, z, 30);
            if (i % 3 != 1) continue;
            Put(light, Court.X + MathF.Cos(a) * 330, Court.Y + MathF.Sin(a) * 330, a, 1.2f, 0);
            Take(Court.X + MathF.Cos(a) * 330, Court.Y + MathF.Sin(a) * 330, 11);
        }
        foreach (int x in new[] { -1, 1 }) for (int i = 0; i < 3; i++)
        {
            Put(light, Court.X + x * 54, Court.Y - 470 + i * 130, i, 1.1f, 0);
            Take(Court.X + x * 54, Court.Y - 470 + i * 130, 11);
        }
        Fog(Court, 420, 24, new(0.72f, 0.86f, 1), 0.10f, 16);
    }

    void Between()
    {
        bool Open(float x, float z, float from = -400, float to = -16) => Rock.Into(x, z) is var into && into > from && into < to
            && Shore(x, z) > 20 && To(x, z, Court) > 470
            && To(x, z, Mouth) > 260;
        Grow(All, 74, (x, z) => Open(x, z, -70, 12) ? 0.62f : 0, (_, chance) => (chance < 0.45f ? _ice : _stone, 0.7f + 1.3f * chance), 10, 22,
            1.6f, -3, 41);
        Grow(All, 110, (x, z) => Open(x, z, -170, -10) && z < 1500 ? 0.7f * Step(0.45f, 0.55f, Layers(x / 260 + 5, z / 260 + 5, 2, 0, 66)) : 0,
            (_, chance) => (chance < 0.8f ? _fir : _snag, 1.0f + 0.3f * chance), 12, 22, 0.9f, -3, 42);
        Grow(All, 190, (x, z) => Open(x, z) ? 0.34f : 0, (_, chance) => (chance < 0.5f ? _ice : chance < 0.8f ? _stone : _snag,
            0.6f + 0.9f * chance), 14, 34, 0.6f, -3, 43);
        (Kind, float)[][] groups =
        [
            [(_ice, 1.1f), (_ice, 0.7f), (_stone, 0.8f), (_ice, 0.5f)], [(_stone, 1.7f), (_stone, 0.9f), (_ice, 0.6f), (_stone, 0.5f)],
            [(_snag, 1.1f), (_stone, 0.8f), (_snag, 0.8f)],
        ], woods = [[(_fir, 1.1f), (_fir, 0.8f), (_stone, 0.7f), (_fir, 0.6f)], groups[1], groups[0]];
        Enliven((x, z) => Open(x, z) ? 170 + 110 * Smooth(x / 420 + 20, z / 420 + 20, 0, 85) : 0,
            at => Gather(at, 28, at.Y < 1500 ? Pick(at, woods) : Pick(at, groups)));
        Part cairn = Highland.Cairn(1);
        foreach (var way in Ways.All) for (int i = 14; i < way.Points.Length - 3; i += 34)
        {
            var d = Vector2.Normalize(way.Points[i + 1] - way.Points[i]);
            var p = way.Points[i] + new Vector2(-d.Y, d.X) * (way.Width + 14);
            if (Free(p.X, p.Y, 6, 3) && Shore(p.X, p.Y) > 16) Put(cairn, p.X, p.Y, i, 2.2f, 0);
        }
        // stalks of summer
        Sow(Leafage.Cell.Sedge, 7, (x, z) => Open(x, z, -500, -10) ? 0.34f * Patch(x, z, 71, 70, 0.50f, 0.62f) : 0, Colour.Of(0xD8CCB0));
        Fog(Mirror, 420, 16, new(0.80f, 0.92f, 1), 0.08f, 17);
        Fog(Field, 380, 10, new(0.80f, 0.92f, 1), 0.06f, 18);
    }
}
