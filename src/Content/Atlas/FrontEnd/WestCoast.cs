/*
 * Shapes, paints and furnishes the ground of the coast. Shore turns the Coast points into a
 * waterline and Inland measures the distance from it; the height in Wild, the soil in Lies and
 * much of the placing rest on that distance. Lead lays the ways, which Lies paints as roads.
 * Furnish reads the finished Land, so it needs the ground first, and then calls the steps that add
 * water, foam, props, buildings, trees, ships and the far backdrop. Some props have their
 * coordinates written out and do not follow when the coast is changed.
 */
using Studio;
using World;
using static World.Leafage;

namespace Atlas;

/// <summary>
/// One coast with two places to stand: the beach of the character choice and, far to the west, the hilltop of character creation. The sea lies to
/// the south (-z).
/// </summary>
public sealed partial class WestCoast(int seed = 11) : Place("west_coast", seed)
{
    /// <summary>
    /// Heights: Tide is the water's surface, Sand the level beach 6.4 above it.
    /// </summary>
    const float Tide = -34, Sand = -27.6f;
    const float Crown = 127.6f;   // of the hilltop: the eye above it is as high as a person's who looks at another one
    /// <summary>
    /// Points on the plan: the Y of these vectors is a z in the world.
    /// </summary>
    static readonly Vector2 Hill = new(-3505, 1460), Port = new(-2930, 800);
    static readonly Area Beach = new(-30, 640, 210, 740);

    /// <summary>
    /// X must rise from point to point, because Shore searches by it. The first and last points
    /// only give the direction of the curve at their neighbours; the shore itself runs from -6200
    /// to 2900.
    /// </summary>
    static readonly Vector2[] Coast =
    [
        new(-9000, 300), new(-6200, 520), new(-5000, 760), new(-4500, 1010), new(-4050, 900), new(-3750, 830), new(-3450, 900),
        new(-3150, 800), new(-2900, 690),
        new(-2650, 560), new(-2420, 380), new(-2150, 420), new(-1700, 760), new(-1200, 660), new(-700, 520),
        new(-300, 566), new(40, 590), new(250, 582), new(420, 500), new(560, 300), new(720, 40), new(960, -180), new(1300, -260), new(1900, 60),
        new(2900, 320), new(5000, 500)
    ];

    protected override Vector2 Corner => new(-7680, -1920);
    protected override int Wide => 6;
    protected override int Deep => 4;
    protected override float Rim => 0;
    protected override float Sea => Tide;
    /// <summary>
    /// Only the row z = 1 gets a fine grid, and in it tiles 3 and 4 the finest, then tile 2. Texels
    /// splits the tiles the same way, so change the two together.
    /// </summary>
    protected override int Cells(int x, int z) => z != 1 ? 32 : x is 3 or 4 ? 160 : x == 2 ? 128 : 48;
    protected override int Texels(int x, int z) => z != 1 ? 192 : x is 3 or 4 ? 1024 : x == 2 ? 512 : 192;
    protected override Hours Hours => new(Moods.Beach);

    static float Shore(float x)
    {
        // Stops at the span that holds x, and early enough that a point remains on either side for
        // the tangents.
        int i = 1;
        while (i < Coast.Length - 3 && x > Coast[i + 1].X) i++;
        Vector2 a = Coast[i - 1], b = Coast[i], c = Coast[i + 1], d = Coast[i + 2];
        // At x = 100 the span runs from 40 to 250 and t is 60 / 210, about 0.29. Outside the curve
        // the clamp holds the shore at its end value.
        float wide = c.X - b.X, t = Math.Clamp((x - b.X) / wide, 0, 1);
        // The slopes at both ends come from the neighbouring points and are scaled by the span's
        // width, so that spans join without a kink. The noise then roughens the line by a few
        // units.
        return Bend(b.Y, (c.Y - a.Y) / (c.X - a.X) * wide, c.Y, (d.Y - b.Y) / (d.X - b.X) * wide, t) + (Noise.Smooth(x / 46 + 900, 3) - 0.5f) * 9;
    }

    /// <summary>Way from the water's edge, positive on land.</summary>
    static float Inland(float x, float z)
    {
        // The gap in z overstates the distance where the shore runs aslant. With a slope of 1, a
        // gap of 100 counts as about 71.
        float slope = (Shore(x + 20) - Shore(x - 20)) / 40;
        return (z - Shore(x)) / MathF.Sqrt(1 + slope * slope);
    }

    /// <summary>
    /// The steps build on each other and their order matters: general relief first, then the cuts
    /// for port and view, then the hill raised out of the lowered land, and last the level beach.
    /// Where a Step has its larger bound first, it fades out as the value grows.
    /// </summary>
    protected override float Wild(float x, float z)
    {
        float s = Inland(x, z);
        // The sea bed falls 0.14 per unit down to 40 below Tide, reached 286 out. Returning here
        // keeps the land shapes below from raising anything in the water.
        if (s < 0) return Tide + MathF.Max(-40, s * 0.14f);
        // The sand climbs from Tide and reaches its full level 50 inland.
        float beach = float.Lerp(Tide, Sand, MathF.Max(0, Step(-30, 50, s) * 1.35f - 0.35f)),
            wild = Noise.Layers(x / 420 + 60, z / 420 + 60, 4, 0, 8), broad = Noise.Layers(x / 1300 + 60, z / 1300 + 60, 3, 0, 9);
        // Hills begin 70 inland and gain height up to 700; the mountains add to them from 500 to
        // 2200.
        float y = beach + Step(70, 330, s) * (10 + 120 * wild * Step(90, 700, s)) + Step(500, 2200, s) * (broad * 420 - 60);
        float cape = Step(520, 800, x) * Step(25, 90, s);
        y += cape * (48 + 60 * wild);   // cliffs beyond the bay
        // Three masks multiplied: only west of -3850, and only in a band behind the shore that has
        // faded out 900 inland.
        float bluff = Step(-3850, -4050, x) * Step(20, 70, s) * Step(900, 300, s);
        y += bluff * (60 + 60 * wild);
        var p = new Vector2(x, z);
        // Min only cuts, so lower ground stays as it is. Within 260 of the port the land is held
        // to 6 + 0.16 * s, which is 22 at 100 inland.
        y = float.Lerp(y, MathF.Min(y, 6 + s * 0.16f), Step(520, 260, Vector2.Distance(p, Port)));
        // the port lies on an even slope
        float hill = Vector2.Distance(p, Hill) / (1 + 0.16f * MathF.Sin(MathF.Atan2(z - Hill.Y, x - Hill.X) * 3));
        // The sine squeezes and stretches the distance in three lobes, so the hill's foot is not a
        // plain circle. The land around is pressed low out to 2000.
        y = float.Lerp(y, MathF.Min(y, -14 + wild * 46), Step(2000, 900, hill) * 0.94f);   // nothing hides the view
        // Max lifts the hill out of the land just lowered; done before that cut, it would be
        // pressed down as well.
        y = MathF.Max(y, 112 - 100 * Step(50, 430, hill) - MathF.Pow(hill / 95, 2) + (wild - 0.5f) * 10 * Step(20, 120, hill));
        float off = Vector2.Distance(p, Hill);
        // The summit uses the true distance and is round: level for 30, then falling to about 90
        // at 100 from the middle.
        y = MathF.Max(y, Crown - 20 * Step(30, 100, off) - MathF.Max(0, off - 70) * 0.6f + (wild - 0.5f) * 3);
        // Distance outside the Beach rectangle, negative within it; the largest of the four side
        // gaps counts.
        float near = MathF.Max(MathF.Max(Beach.X0 - x, x - Beach.X1), MathF.Max(Beach.Z0 - z, z - Beach.Z1));
        // Levels the ground where the characters stand, but only from 40 to 50 inland on, which
        // leaves the slope to the water alone.
        y = float.Lerp(y, Sand, Step(50, 0, near) * Step(40, 50, s));
        // Low dunes start at the edge of the level ground and end 200 inland.
        return y + Step(0, 26, near) * Step(30, 60, s) * Step(200, 100, s) * (Noise.Layers(x / 26 + 40, z / 26 + 40, 2) - 0.4f) * 7;
    }

    /// <summary>
    /// Steep ground turns to rock and the shore to sand; sand wins where both apply, as rock and
    /// earth are scaled by what it leaves.
    /// </summary>
    protected override Soil Lies(float x, float z, float y, float slope)
    {
        float s = Inland(x, z), bare = Step(0.6f, 1, slope), sand = Step(130, 60, s);
        var soil = Painted(Hue(x, z, slope), rock: bare * (1 - sand), sand: sand, earth: 0.2f * (1 - bare) * (1 - sand));
        // The road's edge is soft over 8 units: none at 4 outside, half on the edge, full at 4
        // inside.
        float road = Step(4, -4, Ways.Near(x, z).Away);
        if (road > 0) soil = Painted(Vector3.Lerp(Hue(x, z, slope), Colour.Of(0xE6CFA4), road), earth: road);
        return soil;
    }

    /// <summary>
    /// Later layers cover earlier ones: meadow, field, bare slope, dry sand, wet sand.
    /// </summary>
    static Vector3 Hue(float x, float z, float slope)
    {
        float s = Inland(x, z), patch = Noise.Layers(x / 120 + 30, z / 120 + 30, 3);
        Vector3 dry = Vector3.Lerp(Colour.Of(0xD8C07A), Colour.Of(0xB4BC68), patch), green = Colour.Of(0x8FAE56),
            sand = Vector3.Lerp(Colour.Of(0xF2DDB2), Colour.Of(0xE6CB98), Noise.Layers(x / 34 + 9, z / 34 + 9, 3));
        // fields in strips, each with its own crop
        float fx = x * 0.92f + z * 0.39f, fz = z * 0.92f - x * 0.39f;
        // The axes are turned by about 23 degrees and cut into columns 230 wide with fields 150
        // deep, each column shifted by its own hash. At fx = 500, i is 2 and edge 0.17.
        int i = (int)MathF.Floor(fx / 230), j = (int)MathF.Floor(fz / 150 + 0.4f * Noise.Hash(i, 3));
        float crop = Noise.Hash(i, j, 5), edge = MathF.Min(fx / 230 - i, 1 - fx / 230 + i);
        var field = crop < 0.22f ? Colour.Of(0xE8C766) : crop < 0.4f ? Colour.Of(0xC79A6A) : crop < 0.55f ? Colour.Of(0xA48CC0)
            : crop < 0.8f ? Colour.Of(0x86AC50) : Colour.Of(0xC4CB70);
        // One zero factor removes the field: too near the shore or the hill, too steep, or on a
        // column's border. The hash by halves leaves blocks of neighbouring fields fallow
        // together, about three in ten.
        float farm = Step(300, 380, s) * Step(0.26f, 0.14f, slope) * Step(240, 330, Vector2.Distance(new(x, z), Hill))
            * (Noise.Hash(i / 2, j / 2, 6) > 0.3f ? 1 : 0) * Step(0, 0.04f, edge);
        var c = Vector3.Lerp(Vector3.Lerp(dry, green, Step(0.40f, 0.62f, Noise.Layers(x / 200 + 60, z / 200 + 60, 3))), field, farm * 0.85f);
        c = Vector3.Lerp(c, Colour.Of(0xD6C4A2), Step(0.5f, 0.9f, slope));
        // The patch noise shifts the limit between sand and grass by up to 45 either way, so it
        // does not run parallel to the water.
        c = Vector3.Lerp(sand, c, Step(80, 150, s + (patch - 0.5f) * 90));
        return s > 40 ? c : Vector3.Lerp(c, Colour.Of(0xB08F66), 0.8f * Step(27, 13, s + (patch - 0.5f) * 14));   // wet sand
    }

    /// <summary>
    /// Each later way starts on a point of an earlier one, At(112, 230) and At(50, 640). That
    /// shared point is the junction, so move it in both lists.
    /// </summary>
    protected override void Lead()
    {
        Vector2 At(float degrees, float far)
        {
            float a = degrees * MathF.PI / 180;
            return Hill + new Vector2(MathF.Sin(a), MathF.Cos(a)) * far;
        }
        Ways.Lay([At(160, 60), At(128, 130), At(112, 230), At(118, 360), At(131, 470), At(136, 600)], 8);
        Ways.Lay([At(112, 230), At(92, 330), At(74, 480), At(50, 640), At(28, 820), At(16, 1000)], 7);
        Ways.Lay([At(50, 640), At(20, 560), At(352, 520), At(325, 560), At(300, 700)], 7);
    }

    protected override void Furnish()
    {
        // The bay is cut out of the coarse sea as its hole and filled with a sheet ten times
        // finer, so the two do not lie over each other.
        Area near = new(-700, 100, 600, 640);
        Water Water(string name, Area area, float cell, Area hole = default) => new Water(name, Tide, area)
        {
            Cell = cell, Hole = hole, Deep = Colour.Of(0x2E7FAE), Shallow = Colour.Of(0x8FDCCB), Cover = 0.97f, Foam = 0.4f
        }.Fill(Land);
        Waters.Add(Water("sea_water", new(-10400, -6200, 6400, 1300), 100, near));
        Waters.Add(Water("bay_water", near, 10));
        Surf();
        BeachGear();
        Cape();
        Harbour();
        Hilltop();
        Country();
        Ships();
        Heavens();
    }

    void Heavens()
    {
        Vector3 haze = new(0.80f, 0.87f, 0.91f), sun = Moods.Beach.Air.SunDirection;
        var around = Matrix4x4.CreateTranslation(Hill.X, 0, Hill.Y);
        // Lets the ridges rise only on the land side; towards the sea the horizon stays open.
        float North(float a) => Step(-0.05f, 0.35f, MathF.Sin(a));
        var solid = new Look { Bare = 1.02f };
        foreach (var (seed, near, top, rock, clear) in new[]
            { (12, 4900f, 1250f, new Vector3(0.42f, 0.56f, 0.70f), 0.66f), (5, 3300, 640, new(0.50f, 0.61f, 0.50f), 0.72f) })
        {
            var ridge = new Mesh();
            // The ridges are built round the origin and then moved, which puts the hilltop at
            // their centre.
            ridge.Append(Horizon.Ridges(seed, near, 900, -60, top, rock, haze, sun, clear, North), around);
            Backdrops.Add(new(ridge, solid, Below: 60));
        }
        Backdrops.Add(new(Islands(haze, sun), solid));
        var gulls = Sky.Gulls(new(40, 50, 470), 150, 16, 4);
        gulls.Append(Sky.Gulls(new(-3250, 150, 1050), 260, 16, 5), Matrix4x4.Identity);
        Backdrops.Add(new(gulls, new Look { Bare = 1, TwoSided = true }));
    }

    /// <summary>Lines of foam: one that licks the sand, two that roll in.</summary>
    void Surf()
    {
        // Two stretches have foam, the bay and the shore by the port. The bay, seen from close by,
        // gets columns of 12, the other of 40.
        foreach (var (from, to) in new[] { (-900f, 430f), (-3900, -2500) })
            foreach (var (back, front, lift, shift) in new[] { (-22f, 12f, 0.25f, 0f), (-64, -47, 1.3f, 0.4f), (-132, -116, 1.5f, 0.7f) })
            {
                int columns = (int)((to - from) / (from > -1000 ? 12 : 40));
                // A lift below 1 marks the line on the sand: it keeps its full width and lies 0.3
                // above the ground. The rolling lines arch by lift in their middle and shrink to
                // no width where the swell is low, so they break up: with part at 0.5 the line
                // from -64 to -47 starts at -55.5.
                Lay("fx_surf", Class.Soft).Add(Stuff.Surf, Shapes.Sheet(columns, 4, (u, v) =>
                {
                    float x = float.Lerp(from, to, u), swell = Noise.Layers(x / 90 + 500 + shift * 90, shift * 7, 2),
                        part = lift < 1 ? 1 : Step(0.42f, 0.60f, swell),
                        s = float.Lerp(front - (front - back) * part, front, v) + (swell - 0.5f) * (lift < 1 ? 13 : 34), z = Shore(x) + s;
                    return new(x, (lift < 1 ? MathF.Max(Tide + lift, Wild(x, z) + 0.3f) : Tide + 0.2f + lift * MathF.Sin(v * MathF.PI) * part), z);
                }, Vector3.One, (u, v) => new(float.Lerp(from, to, u) / 74 + shift, lift < 1 ? v : 0.22f + v * 0.62f)), 80);
            }
    }

    /// <summary>How high things may reach at a place so that the view from the hill stays open.</summary>
    static float Sight(float x, float z)
    {
        // The limit sinks by 0.11 per unit: 77 at 500 from the hill. Beyond 1500 it is lifted.
        float far = Vector2.Distance(new(x, z), Hill);
        return far > 1500 ? 999 : 132 - far * 0.11f;
    }

    void BeachGear()
    {
        // The heights of stand and dock are written out and not read from Land, so a change of
        // Sand means changing them too.
        Set(Landmarks.IdolStand(5.6f).Finer(3), new(155.3f, -20.02f, 654.4f), size: 1.36f);
        Set(Rural.Dock(190, 17), new(176, -24.5f, 604), MathF.PI + 0.10f);
        Put(Landmarks.Rowboat(Colour.Of(0x3F8CA0)), -22, 622, 2.1f, 1, 0.8f);
        Put(Landmarks.Rowboat(Colour.Of(0xC8583E)), 132, 616, 1.3f, 0.95f, 0.8f);
        Set(Landmarks.Rowboat(Colour.Of(0xE0B04A)), new(150, Tide - 2.2f, 530), 1.7f + MathF.PI);   // its bow cuts the water before the eye
        Part barrel = Western.Barrel().Finer(2), crate = Western.Crate(3.4f).Finer(2);
        foreach (var (x, z, k) in new[]
            { (168f, 640f, 0), (174, 644, 1), (164, 633, 1), (172, 634, 0), (-44, 640, 0), (-50, 634, 1), (-38, 634, 0), (146, 632, 1) })
            Put(k == 0 ? barrel : crate, x, z, Random.Next(0, 3f), k == 0 ? 0.85f : 1, 0.4f);
        Put(Landmarks.Anchor(), 143, 640, 0.6f, 0.55f, 0.3f);
        Part[] palms = [Plants.Palm(1), Plants.Palm(2), Plants.Palm(3)],
            rocks = [.. Enumerable.Range(0, 5).Select(i => Rocks.Stone(i, Colour.Of(0x9E9280)))];
        foreach (var (x, z, s) in new[] { (214f, 622f, 1.05f), (236, 640, 0.9f), (228, 606, 1.15f), (262, 628, 1), (-96, 628, 1.05f),
            (-118, 640, 1.2f), (-104, 652, 0.85f), (-210, 622, 1.1f), (-236, 640, 0.95f), (-330, 634, 1.1f), (-420, 620, 1), (-520, 600, 1.15f)})
            Put(palms[Random.Next(3)], x, z, Random.Next(0, 6f), s, 1);
        foreach (var (x, z, s) in new[] { (-58f, 596f, 1.5f), (-70, 588, 2.2f), (-84, 594, 1.2f), (-64, 576, 1.4f), (236, 588, 1.8f),
            (252, 580, 2.6f), (268, 590, 1.5f), (244, 570, 1.3f), (300, 566, 2.4f) })
            Put(rocks[Random.Next(5)], x, z, Random.Next(0, 6f), s, 2);
        foreach (var (x, z, c) in new[] { (74f, 668f, 0xE8825A), (44, 662, 0xF0C080), (104, 664, 0xD86A6A), (12, 656, 0xF0B090) })
            Put(Landmarks.Starfish(Colour.Of(c)), x, z, x);
        // Most lie 14 to 30 behind the waterline; every fifth may be carried up to 50 farther.
        for (int i = 0; i < 240; i++)   // shells, pebbles, weed along the high-water line
        {
            float x = Random.Next(-160, 260f), z = Shore(x) + Random.Next(14, 30f) + (i % 5 == 0 ? Random.Next(0, 50f) : 0),
                s = Random.Next(0.25f, 0.8f);
            Lay("shore_weed", Class.Soft).Add(Stuff.Plain, Shapes.Lump(new(x, Land.On(x, z) + s * 0.1f, z), new Vector3(s, s * 0.5f, s * 0.8f), 6, 3,
                0.2f, i % 7, i % 3 == 0 ? Colour.Of(0xF6EAD8) : i % 3 == 1 ? Colour.Of(0xB8A890) : Colour.Of(0xE8B8A0)), 90);
        }
        // Grass grows in patches between 44 and 230 inland and stays 8 clear of the level ground
        // where the characters stand.
        bool Dune(float x, float z) =>
            x > -900 && Inland(x, z) is > 44 and < 230 && !Beach.Has(x, z, 8) && Noise.Layers(x / 34 + 5, z / 34 + 5, 2) > 0.53f;
        Sow(Cell.Sedge, 9, (x, z) => Dune(x, z) ? 0.5f : 0, Colour.Of(0xCBC67A));
        Sow(Cell.Daisies, 7, (x, z) => Dune(x, z) ? 0.1f : 0, Vector3.One);
    }

    void Ships()
    {
        float[] lengths = [150, 130, 90];
        // The index of a length is also the ship's hue and the k of the table below, so the order
        // of lengths matters.
        Part[] ships = [.. lengths.Select((length, hue) => Western.Ship(length, hue < 2 ? 2 : 1, hue))];
        foreach (var (k, x, z, yaw) in new[] { (0, 236f, 440f, 2.0f), (1, -74, 372, 1.0f), (2, 60, 250, 2.7f), (1, 330, 120, 0.9f),
            (0, -420, 90, 2.6f), (2, -260, 420, 0.3f), (0, -700, -420, 0.4f), (1, 120, -620, 2.9f), (0, -2960, 590, 1.2f), (1, -2820, 560, 2.5f), (
            2, -3060, 620, 0.4f), (0, -3350, 380, 0.7f), (1, -3800, 280, 2.4f), (2, -3620, 560, 0.2f), (0, -2700, 60, 2.8f), (1, -4300, -300, 0.5f) })
        {
            Set(ships[k], new(x, Tide, z), yaw);
            // Only ships off the beach get foam and a mirror image, since Float works these out
            // for an eye standing there.
            if (x > -1000) Float(lengths[k], new(x, z), yaw);
        }
    }

    /// <summary>Foam along a ship's waterline, and its hull in the water as whoever stands on the beach sees it.</summary>
    void Float(float length, Vector2 at, float yaw)
    {
        const float eyeHeight = 25;
        Vector2 eye = new(52, 719), ahead = new(MathF.Cos(yaw), -MathF.Sin(yaw)), aside = new(-ahead.Y, ahead.X);
        // The beam is half the width: a ship of 150 reaches 15 to each side at its fullest, about
        // 64 percent of that at the stern and nothing at the bow. There the sine can come out a
        // hair below zero, and without the Max its power would be NaN.
        float beam = length * 0.1f, sheer = length * 0.11f;
        // The hull's outline: full at the stern, sharp at the bow.
        Vector2 Rim(float t, float side, float out1 = 0) => at + ahead * ((t - 0.5f) * (length + 2 * out1))
            + aside * (side * (out1 + beam * MathF.Pow(MathF.Max(0, MathF.Sin(MathF.PI * Math.Clamp(0.16f + t * 0.84f, 0, 1))), 0.62f)));
        Vector3 On(Vector2 p, float lift) => new(p.X, Tide + lift, p.Y);
        var water = Lay("fx_surf", Class.Soft);
        // The foam runs from 4 outside the hull to just inside it and climbs as it nears, so no
        // gap shows along the planks.
        foreach (int side in new[] { -1, 1 })
            water.Add(Stuff.Surf, Shapes.Sheet(20, 3, (u, v) => On(Rim(u, side, 4 - 4.2f * v), 0.4f + 1.6f * v * v), Vector3.One,
                (u, v) => new(u * length / 60, 0.3f + 0.6f * v)), 80);
        // The side facing the eye is the one mirrored. By similar triangles the image of the
        // hull's top lies at sheer / (eyeHeight + sheer) of the way to the eye: 16.5 / 41.5, about
        // 0.4, for a length of 150.
        float near = Vector2.Dot(eye - at, aside) > 0 ? 1 : -1, mirrored = sheer / (eyeHeight + sheer);
        // Ripples break what the water mirrors into slivers, the fewer the farther from the hull.
        const int rows = 8;
        var ripples = Lay("fx_ripples", Class.Soft);
        for (int row = 0; row < rows; row++)
        {
            // Rows start an eighth apart while their thickness falls from 0.13 to 0.075, so they
            // merge at the hull and leave gaps farther out. They also grow shorter and sway
            // sideways.
            float from = (row + 0.15f) / rows, thick = (1.05f - 0.5f * from) / rows, shift = 0.07f * MathF.Sin(row * 2.4f + length),
                narrow = 0.03f + 0.16f * from * from;
            var colour = Vector3.Lerp(Colour.Of(0x8A7660), Colour.Of(0x7AA8BC), 0.15f + 0.7f * from);
            ripples.Add(Stuff.Plain, Shapes.Sheet(10, 1, (u, v) =>
            {
                // The sine brings each sliver to a point at both ends. The shift can carry t past
                // the hull, hence the clamp below.
                float t = float.Lerp(narrow + shift, 1 - narrow + shift, u), way = from + thick * (0.5f + (v - 0.5f) * MathF.Sin(u * MathF.PI));
                return On(Vector2.Lerp(Rim(Math.Clamp(t, 0, 1), near, -2), eye, mirrored * way), 0.8f);
            }, colour), 80);
        }
    }

    /// <summary>Islands, painted as seen through the air of the place they belong to.</summary>
    static Mesh Islands(Vector3 haze, Vector3 sun)
    {
        var all = new Mesh();
        foreach (var (x, z, w, h, s) in new[] { (-900f, -1500f, 420f, 240f, 1), (700, -2100, 520, 300, 2), (-2300, -2300, 600, 330, 3),
            (-4300, -1500, 380, 220, 4), (-5600, -900, 520, 300, 5), (-3300, -2700, 300, 170, 6) })
            all.Append(Landmarks.Island(new(x, Tide, z), w, h, s), Matrix4x4.Identity);
        // The nearer of the two standpoints decides: 0.80 up to 900 away, falling to 0.40 from
        // 3200 on, so that one mesh serves both views.
        return all.Distant(sun, haze, p =>
            0.80f - 0.4f * Step(900, 3200, MathF.Min(Vector2.Distance(new(p.X, p.Z), new(60, 690)), Vector2.Distance(new(p.X, p.Z), Hill))));
    }
}
