using World;
using static World.Leafage;
using static World.Noise;

namespace Atlas;

/// <summary>The town of stone on its terraces; a long stair climbs from the plaza to the great jade gate on the pass.</summary>
public sealed partial class DonwhangPlace
{
    const float Plaza = 140, Street = 30, Stair = 34, Edge = 520;
    static readonly Vector2 Outlook = new(-320, -1090);
    static readonly Vector2[] Poles = [new(-104, 112), new(108, 104), new(-196, 236), new(216, 356)];
    static readonly (float Z, float Y)[] Steps = [(176, 30), (296, 62), (416, 98)];   // where terraces begin, and how high they lie

    static float Level(float z)
    {
        float y = 0;
        foreach (var (from, high) in Steps) y = float.Lerp(y, high, Step(from + 3, from + 20, z));
        return y;
    }

    static float Ramp(float z) => Steps[^1].Y * Math.Clamp((z - 156) / (Steps[^1].Z + 16 - 156), 0, 1);

    /// <summary>Terraces, the slopes around them, and a hill from which one sees it all.</summary>
    static float Terraced(float x, float z)
    {
        float side = MathF.Abs(x), stray = Layers(x / 240 + 40, z / 240 + 40, 3, 0, 5) - 0.5f;
        float y = float.Lerp(Level(z), Ramp(z), Step(Edge + 24, Edge + 150, side + 90 * stray));   // beyond the walls the land rises evenly
        if (side < Stair + 4 && z > 150 && z < Steps[^1].Z + 40) y = MathF.Min(y, Ramp(z) - 7);
        float valley = Step(Edge, Edge + 700, side + 300 * stray * Step(Edge, Edge + 200, side)), down = Step(-Edge, -Edge - 500, z) * -60;
        float terraces = valley * 230 * (0.6f + 0.8f * Layers(x / 500 + 20, z / 500 + 20, 3));
        float q = terraces / 26;
        terraces = (MathF.Floor(q) + Step(0.55f, 1, q - MathF.Floor(q))) * 26;   // fields cut into the slopes
        float pass = Step(560, 1300, z) * 170 * (0.3f + Smooth(x / 420 + 9, z / 420 + 9)) * Step(60, 260, side + 40 * Smooth(z / 100, 1));
        y += terraces + pass + down;
        return float.Lerp(y, 236, Crag(x, z));
    }

    /// <summary>The outlook's rock: 1 on its top, down in broken steps with room for trees.</summary>
    static float Crag(float x, float z)
    {
        var d = new Vector2(x, z) - Outlook;
        float away = d.Length();
        if (away > 420) return 0;
        float rib = MathF.Abs(MathF.Sin(MathF.Atan2(d.Y, d.X) * 2.5f + 0.6f)) - 0.5f,
            ragged = 70 * rib + 110 * (Layers(x / 130 + 20, z / 130 + 20, 2, 0, 9) - 0.5f),
            high = 4 * Step(350, 40, away + ragged * Step(60, 160, away)),
            step = MathF.Floor(high);
        return (step + Step(0.42f, 0.95f, high - step)) / 4;
    }

    /// <summary>1 on the road that comes from the south.</summary>
    static float Road(float x, float z) => Step(46, 24, MathF.Abs(x - 70 * MathF.Sin((z + Edge) / 260) * Step(-Edge, -Edge - 300, z)))
        * Step(-Edge + 30, -Edge - 10, z) * Step(-1530, -1470, z);

    Vector3 Hue(float x, float z, float slope)
    {
        float y = Wild(x, z), n = Layers(x / 130 + 30, z / 130 + 30, 3), r = MathF.Sqrt(x * x + z * z);
        Vector3 grass = Vector3.Lerp(Colour.Of(0x7E9C62), Colour.Of(0xA9B274), n), rock = Vector3.Lerp(Colour.Of(0x9C9890), Colour.Of(0xB4AEA4), n),
            snow = Colour.Of(0xF6F9FF), earth = Colour.Of(0xB5A48C);
        float inside = Step(Edge, Edge - 80, MathF.Max(MathF.Abs(x), MathF.Abs(z))),
            worn = Step(0.46f, 0.62f, Layers(x / 30 + 70, z / 30 + 70, 3)) * inside;
        float road = Road(x, z);
        worn = MathF.Max(worn, road);
        // hay meadows: lush, dry and in flower, one running into the other
        float ripe = Step(0.40f, 0.60f, Layers(x / 150 + 50, z / 150 + 50, 4, 0, 6)),
            lush = Step(0.38f, 0.62f, Layers(x / 210 + 80, z / 210 + 80, 4, 0, 8)),
            field = Step(Edge + 40, Edge + 130, Cheb(x, z)) * Step(1500, 1000, r + 500 * (lush - 0.5f)) * Step(0.5f, 0.3f, slope);
        var meadow = Vector3.Lerp(Vector3.Lerp(Colour.Of(0xAAA066), Colour.Of(0xDCC468), ripe),
            Vector3.Lerp(Colour.Of(0x86AC5E), Colour.Of(0xC4CA74), ripe), lush);
        grass = Vector3.Lerp(grass, meadow, field * (0.3f + 0.35f * n));
        var c = Vector3.Lerp(Vector3.Lerp(grass, earth, worn * 0.8f), rock, MathF.Max(Step(0.55f, 0.95f, slope), Step(380, 620, y)));
        float white = Step(520, 820, y + (n - 0.5f) * 420) * Step(1.7f, 1.0f, slope);
        return Vector3.Lerp(c, snow, white);
    }

    Soil Worn(float x, float z, float slope)
    {
        slope *= 0.55f + 0.9f * Layers(x / 48 + 60, z / 48 + 60, 4, 0, 10);   // grass clings to a hillside here and there
        float bare = Step(0.5f, 0.9f, slope);
        return Painted(Hue(x, z, slope), earth: MathF.Max(0.6f * Step(Edge, Edge - 80, Cheb(x, z)), Road(x, z)) * (1 - bare), rock: bare);
    }

    void Town()
    {
        var paving = Colour.Of(0xCDD0D4);
        foreach (var a in new[] { new Area(-Plaza, -Plaza, Plaza, Plaza), new(-Street, 14 - Edge, Street, -Plaza) })
        {
            Floor.Pave(a, paving);
            Paved(a, paving);
        }
        Floor.Pave(new(-Stair - 6, Plaza, Stair + 6, 158), paving);
        Disc();
        float low = 0;
        float end = Steps[^1].Z + 16;
        foreach (var (z, high) in Steps)
        {
            foreach (int q in new[] { -1, 1 })
            {
                Highland.Terrace(Lay("terrace_parapet", Class.Obstacle), q < 0 ? -Edge : Stair + 4, q < 0 ? -Stair - 4 : Edge, z,
                    low, high, (int)z + q);
                Highland.Flank(Lay("terrace_parapet", Class.Obstacle), q * (Stair + 4), z, float.Lerp(156, end, high / Steps[^1].Y),
                    at => Ramp(at) - 7, high);
            }
            low = high;
        }
        Build("great_stair", Class.Walkway, m => m.Stair(Stuff.Paving, new(0, 0, 156), Stair, end - 156, Steps[^1].Y + 1.2f, paving, 7));
        Floor.Pave(new(-92, end, 92, end + 150), paving, Steps[^1].Y + 1.2f);
        Set(Highland.JadeGate(), new Vector3(0, Steps[^1].Y + 1, end + 64));
        Taken.AddRange([
            new(-Plaza, -Plaza, Plaza, Plaza), new(-Street - 4, -Edge, Street + 4, -Plaza), new(-Stair - 12, Plaza, Stair + 12, end),
            new(-160, end - 6, 160, end + 170)
        ]);
        Houses();
        Flags();
        Life();
        Greenery();
    }

    /// <summary>Rings of green slabs let into the paving, round a disc of one piece of jade.</summary>
    void Disc()
    {
        const float y = 0.55f;
        foreach (var (near, far, stuff, tone) in new[] { (0f, 10f, Stuff.Jade, Highland.Green), (10, 12, Stuff.Gold, Highland.Gold) })
        {
            Vector3 At(float u, float v)
            {
                var (sin, cos) = MathF.SinCos(u * MathF.Tau);
                return new Vector3(cos, 0, sin) * float.Lerp(far, near, v) + new Vector3(0, y, 0);
            }
            Floor.Add(stuff, Shapes.Sheet(40, 1, At, tone, (u, v) => new(At(u, v).X, At(u, v).Z)), 0);
        }
        foreach (var (near, far, tone) in new[] { (12f, 27f, Highland.Deep), (27, 30, Highland.Stone * 1.15f), (44, 49, Highland.Green * 0.9f),
            (70, 73, Highland.Stone * 0.8f) })
            Floor.Ring(0, 0, near, far, tone, y);
    }

    void Houses()
    {
        Plot Form(StoneHouse h) => new(h.Build(), h.Width + 25, h.Depth + 24);   // with its eaves
        Vector3 pale = Colour.Of(0xE6E3DA), warm = Colour.Of(0xC4B8A8);
        Plot[] forms =
        [
            Form(new(62, 46, 2) { Seed = 1 }), Form(new(74, 50, 3) { Seed = 2 }), Form(new(54, 44, 2) { Seed = 3, Stone = pale }),
            Form(new(48, 42, 1) { Seed = 4, Timber = false, Stone = warm }), Form(new(84, 52, 2) { Seed = 5, Stone = warm }),
            Form(new(56, 44, 3) { Seed = 6, Stone = pale })
        ];
        Part[] towers = [Highland.Tower(), Highland.Tower(17, 165), Highland.Tower(13, 108)];
        foreach (var (x, z, k) in new[] { (-210f, 128f, 1), (236, -40, 0), (-270, -210, 2), (330, 250, 1), (-360, 330, 0), (180, -360, 2),
            (-64, -Edge + 14, 2), (64, -Edge + 14, 2), (-240, 470, 0) })
        {
            Set(towers[k], new(x, Level(z), z), z < -Edge + 40 ? 0 : Random.Next(4) * MathF.PI / 2);
            Take(x, z, 22);
        }
        foreach (var pole in Poles) Take(pole.X, pole.Y, 12);
        const float p = Plaza, s = Street;
        Row(new(p, p), new(p, -p), West, forms, 4, 8);
        Row(new(-p, -p), new(-p, p), East, forms, 4, 8);
        Row(new(s + 14, -p), new(p + 90, -p), North, forms, 4, 10);
        Row(new(-p - 90, -p), new(-s - 14, -p), North, forms, 4, 10);
        foreach (int q in new[] { -1, 1 })
        {
            Row(new(q * s, -Edge + 60), new(q * s, -p - 70), q > 0 ? West : East, forms, 4, 10);
            Row(new(q * 230, -Edge + 80), new(q * 230, 130), q > 0 ? West : East, forms, 10, 14);
            Row(new(q * 345, -Edge + 120), new(q * 345, 130), q > 0 ? West : East, forms, 14, 14);
        }
        for (int i = 0; i < Steps.Length; i++)
        {
            float z = Steps[i].Z + 34, x0 = i == 2 ? 190 : Stair + 16 + i * 40, y = Steps[i].Y;
            if (i == 2) z += 10;
            Row(new(x0, z), new(Edge - 40, z), South, forms, 4, 0, (_, _) => y);
            Row(new(-Edge + 40, z), new(-x0, z), South, forms, 4, 0, (_, _) => y);
        }
    }

    void Flags()
    {
        var f = Highland.Flags;
        var pole = Highland.FlagPole(lines: 0);   // lines down to the ground would hang in walls and lanes
        foreach (var p in Poles) Set(pole, new(p.X, Level(p.Y), p.Y), Random.Next(0, 3f));
        float top = Steps[^1].Y + 66, gate = Steps[^1].Z + 80;
        Lay("fx_flags", Class.Soft).FlagLine(new(-104, 76, 112), new(-100, top, gate), 26, f, 6, 2, 1);
        Lay("fx_flags", Class.Soft).FlagLine(new(108, 76, 104), new(104, top, gate), 26, f, 6, 2, 2);
        Lay("fx_flags", Class.Soft).FlagLine(new(-196, Level(236) + 76, 236), new(-104, 76, 112), 6, f, 6, 2, 0);
        Lay("fx_flags", Class.Soft).FlagLine(new(216, Level(356) + 76, 356), new(108, 76, 104), 6, f, 6, 2, 1);
        Lay("fx_flags", Class.Soft).FlagLine(new(-210, 150, 128), new(-104, 76, 112), 12, f, 6, 2, 3);
        Lay("fx_flags", Class.Soft).FlagLine(new(236, 132, -40), new(108, 76, 104), 18, f, 6, 2, 4);
        Lay("fx_flags", Class.Soft).FlagLine(new(-150, 58, -70), new(-104, 76, 112), 10, f, 5.5f, 2, 0);
        Lay("fx_flags", Class.Soft).FlagLine(new(150, 58, -70), new(108, 76, 104), 10, f, 5.5f, 2, 3);
        Lay("fx_flags", Class.Soft).FlagLine(new(-56, 108, -Edge + 14), new(56, 108, -Edge + 14), 16, f, 6, 2, 2);
        for (int i = 0; i < 4; i++)   // from ridge to ridge, above the eye; each by itself: it gives way to an eye that passes through it
            Lay($"fx_flags_{i}", Class.Soft).FlagLine(new(-Street - 30, 64, -190 - i * 76), new(Street + 30, 66, -206 - i * 76), 7, f, 5, 1.8f, i);
    }

    void Life()
    {
        var lamp = Highland.Lamp();
        foreach (int x in new[] { -1, 1 })
        {
            foreach (float z in new[] { -94f, 0, 84 }) Set(lamp, new Vector3(x * 96, 0.3f, z));
            for (float z = -Edge + 40; z < -Plaza - 60; z += 80) Set(lamp, new Vector3(x * (Street + 2), 0.3f, z), 0, 0.85f);
            foreach (float z in new[] { 446f }) Set(lamp, new Vector3(x * 52, Steps[^1].Y + 1, z));
        }
        foreach (var (k, x, z, yaw) in new[] { (1, -116f, 30f, East), (3, -116, -26, East), (2, 116, 26, West), (0, 114, -70, West) })
            Stall(k, new(x, 0.3f, z), yaw + Random.Next(-0.1f, 0.1f));
        for (int i = 0; i < 12; i++)
            Ware(new((i % 2 * 2 - 1) * (Plaza - 6), 0.3f, (i / 2 - 3 + Random.Next(0.2f, 0.8f)) * 43), Random.Next(1.2f, 1.6f));
    }

    /// <summary>Beyond the town most firs make room for the woods of the country. None hangs its boughs over a way.</summary>
    void Fir(Part fir, float x, float z, float turn, float size)
    {
        if (Ways.Near(x, z).Away < Spire.Fir.Radius * size) return;
        if (Cheb(x, z - 60) <= 560 || Hash((int)x, (int)z, 3) >= 0.82f) Put(fir, x, z, turn, size);
    }

    void Greenery()
    {
        var fir = Spire.Fir;
        Part[] pines =
        [
            fir.Build(1), fir.Build(2), (fir with { Radius = 17 }).Build(3)
        ], rocks = [.. Enumerable.Range(0, 4).Select(i => Rocks.Stone(i, Colour.Of(0xB4B7BC)))],
            cairns = [Highland.Cairn(1), Highland.Cairn(2)];
        bool Walled(float z) => Steps.Any(s => z > s.Z - 22 && z < s.Z + 34);   // no boughs in the walls of the terraces
        Scatter(82, new(-Edge, -Edge, Edge, 700), 11, (x, z) => MathF.Abs(x) > (z > 480 ? 170 : 0) && !Walled(z), (x, z) =>
        {
            Fir(pines[Random.Next(3)], x, z, Turn, Random.Next(0.6f, 1.05f));
            Take(x, z, 13);
        });
        Scatter(30, new(-Edge, -Edge, Edge, 560), 6, (_, _) => true, (x, z) => Put(rocks[Random.Next(4)], x, z, Turn, Random.Next(0.5f, 1.4f), 3));
        Scatter(420, new(-1500, -1300, 1500, 1500), -1, (x, z) => (z < 0 || MathF.Abs(x) > 120) && MathF.Max(MathF.Abs(x), MathF.Abs(z)) > Edge + 40
            && Vector2.Distance(new(x, z), Outlook) > 200 && Wild(x, z) < 560 && Layers(x / 300 + 5, z / 300 + 5, 3) > 0.5f,
            (x, z) => Fir(_fir[Random.Next(3)], x, z, Turn, Random.Next(0.8f, 1.3f)));
        Scatter(14, new(Outlook.X - 90, Outlook.Y + 60, Outlook.X + 180, Outlook.Y + 160), -1, (x, z) => Land.Slope(x, z) < 0.6f,
            (x, z) => Put(rocks[Random.Next(4)], x, z, Turn, Random.Next(0.4f, 1.2f), 3));
        Put(cairns[0], Outlook.X - 20, Outlook.Y + 74, 0, 1.6f, 5);
        Put(pines[1], Outlook.X - 90, Outlook.Y + 150, 0, 1.1f);
        Put(pines[2], Outlook.X - 130, Outlook.Y + 190, 1, 1);
        bool Green(float x, float z) => Free(x, z) && Stony(x, z) < 0.2f;   // nothing green grows in the desert
        Sow(Cell.Daisies, 7, (x, z) => Green(x, z) ? Patch(x, z, 31, 60) * 0.3f : 0, Vector3.One);
        Sow(Cell.Turf, 6, (x, z) => Green(x, z) && Layers(x / 30 + 70, z / 30 + 70, 3) < (Cheb(x, z) < Edge ? 0.52f : 0.7f)
            ? 0.6f * Step(0.8f, 0.4f, Land.Slope(x, z)) : 0);
    }
}
