/*
 * Shapes the valley and fills it. Wild gives the height of the land, Lead lays the ways, Lies
 * colours the ground and Furnish puts everything on it. All of them lean on the same fixed points:
 * Wild levels the land round each entry of Sites, Lead joins those points, and Pillars and Green
 * keep clear of them. A point or radius changed here therefore moves land, roads, buildings and
 * planting together. In these Vector2 values Y holds the land's z, which grows northwards.
 */
using Studio;
using World;
using static World.Noise;

namespace Atlas;

/// <summary>
/// Pillars of rock with gardens on their heads, mist round their feet. Old people built here once: arches that carry water to nobody, a maze whose
/// owner is at home, and on the last hill a temple larger than any town would need.
/// </summary>
public sealed partial class ValleyPlace() : TownPlace("valley", 17)
{
    /// <summary>
    /// Has to stay above Sites, which copies these points while the static fields are being set in
    /// written order; below it, they would still be zero.
    /// </summary>
    public static readonly Vector2 Mouth = new(960, -1420), Maze = new(2330, 680), Herd = new(-560, 800), Temple = new(960, 2980),
        Nests = new(-560, 2560),
        Quarry = new(2480, 2500), Cross = new(960, 900);
    const float Arches = -420, Hill = 96, Half = 300;   // where the water bridge runs; half the maze

    /// <summary>
    /// R is the reach of the levelled ground and High its height. No two circles overlap, the
    /// tightest pair being Nests and Temple, 1577 apart with radii that add up to 1220, so the
    /// order of entries does not matter. Wild blends them one after another, so with an overlap the
    /// later one would prevail.
    /// </summary>
    static readonly (Vector2 At, float R, float High)[] Sites =
    [
        (Mouth, 400, Square), (Maze, 560, -22), (Herd, 520, -26), (Temple, 760, Hill), (Nests, 460, 14), (Quarry, 460, 8), (Cross, 420, -34)
    ];

    public static readonly Air Morning = Moods.Afternoon with
    {
        SunDirection = Vector3.Normalize(new(-0.66f, 0.40f, -0.52f)), SunColour = new(1, 0.86f, 0.62f), SunStrength = 2.8f,
        SkyLight = new(0.64f, 0.78f, 0.94f),
        Zenith = new(0.12f, 0.40f, 0.72f), Horizon = new(0.84f, 0.88f, 0.82f), FogColour = new(0.84f, 0.87f, 0.82f), FogStart = 260, FogEnd = 5200,
        Bloom = 0.16f
    };

    static readonly Vector3 Base = Colour.Of(0xA89878), Crest = Colour.Of(0xD8C8A0);

    /// <summary>Seen from the other end of the valley: a gable over columns that are gone from afar would hang in the air.</summary>
    readonly Kind _column = new("temple_column", Class.Obstacle, i => Rural.Column(i), 2, _ =>
    {
        // The pairs are radius and height, counted from a foot sunk 4 into the land. The last pair
        // closes the top with a flat lid.
        var plain = new Part("temple_column", Class.Obstacle);
        plain.Lathe(Stuff.Plaster, new(0, -4, 0), Rocks.White * 0.95f, 7, 60, new(9, 0), new(9, 8), new(6.6f, 12), new(5.6f, 90),
            new(9, 95), new(9, 99), new(0, 99));
        return plain;
    }) { Card = false, Near = 700 };

    protected override Vector3 Slabs { get; } = Colour.Of(0xD8CCB0);
    protected override Hours Hours => new(new Hour(Morning) { Clouds = 24, CloudSeed = 7 }) { Night = Moods.Starlit };

    protected override float Wild(float x, float z)
    {
        float small = Layers(x / 190 + 60, z / 190 + 60, 3, 0, 64) - 0.5f, broad = Layers(x / 720 + 60, z / 720 + 60, 3, 0, 65) - 0.45f,
            y = -20 + broad * 130 + small * 34;
        // For the maze, r 560: dead level at -22 up to 280 from its middle, small ripples from
        // there, full hold up to 347, then a blend into the wild land that ends at 560.
        foreach (var (at, r, high) in Sites)
        {
            float d = To(x, z, at);
            if (d < r) y = float.Lerp(y, high + small * 8 * Step(r * 0.5f, r * 0.8f, d), Step(r, r * 0.62f, d));
        }
        // from the gate one sees along the road to the temple
        y = float.Lerp(y, MathF.Min(y, -34 + small * 6), Step(330, 150, MathF.Abs(x - 960)) * Step(2300, 2000, z) * Step(-1250, -1100, z));
        // The road above takes the lower of two heights and so cuts but never fills; this bed is
        // pulled to its level from both sides. It comes second, so the road dips where they cross.
        y = float.Lerp(y, -44 + small * 6, Step(150, 60, MathF.Abs(z - Arches)) * Step(2350, 2000, MathF.Abs(x - 960)));
        // Below zero inside the valley, above it beyond 2480 to either side of the middle, north
        // of 3520 or south of -1700. The noise shifts that edge so the cliffs do not stand in a
        // straight line.
        float side = MathF.Max(MathF.Abs(x - 960) - 2480, MathF.Max(z - 3520, -1700 - z)) + 260
            * (Layers(x / 420 + 60, z / 420 + 60, 3, 0, 66) - 0.5f);
        return y + Step(0, 420, side) * (300 + 160 * small) + Ranges(x, z, 800);
    }

    protected override void Lead()
    {
        Ways.Join(Mouth + new Vector2(0, 150), new(960, Arches - 40), 18);
        // Fixed points instead of a Join hold the road at x 960 while it passes the gap between
        // the two aqueducts, which end 46 to either side.
        Ways.Lay([new(960, Arches - 40), new(960, Arches), new(960, Arches + 40)], 18);
        Ways.Join(new(960, Arches + 40), Cross, 18);
        Ways.Join(Cross, Temple - new Vector2(0, 420), 18);
        // Ends 50 before the outer wall, on the west, where the outer ring has its opening. Half,
        // the ring's open side and this line belong together.
        Ways.Join(Cross, Maze - new Vector2(Half + 50, 0), 14);
        Ways.Join(Cross, Herd + new Vector2(150, 0), 14);
        Ways.Join(Herd + new Vector2(0, 160), Nests - new Vector2(-40, 170), 12);
        Ways.Join(Maze + new Vector2(-Half - 90, 200), Quarry - new Vector2(120, 150), 12);
        Ways.Join(Nests + new Vector2(170, 40), Temple - new Vector2(0, 430), 12);
        Ways.Join(Quarry + new Vector2(-170, 60), Temple - new Vector2(0, 430), 12);
    }

    protected override Soil Lies(float x, float z, float y, float slope)
    {
        // Slope decides between grass and rock: bare is 0 up to 0.55 and 1 from 0.95, and earth
        // shows just where it is below 1.
        float n = Layers(x / 26 + 60, z / 26 + 60, 3, 0, 131), broad = Layers(x / 160 + 30, z / 160 + 30, 3), bare = Step(0.55f, 0.95f, slope);
        var grass = Vector3.Lerp(Colour.Of(0x8CAE5A), Colour.Of(0xB8B868), broad);
        var soil = Painted(Vector3.Lerp(Vector3.Lerp(grass, Colour.Of(0x7C9E54), 0.5f * n), Vector3.Lerp(Base, Crest, n), bare), rock: 0.8f * bare,
            earth: 0.12f * (1 - bare) * n);
        Tread(ref soil, x, z, n);
        return soil;
    }

    protected override void Furnish()
    {
        // The order counts. Square, arches, maze, camp and temple go to fixed places and mark
        // their ground; Eyries, Cuttings and Pillars then ask Free before they build, and the
        // planting comes last.
        Pave(880, -1540, 1040, -1280);
        Water();
        Walls();
        Camp();
        Shrine();
        Procession();
        Eyries();
        Cuttings();
        Pillars();
        Green();
    }

    /// <summary>Two rows of arches across the whole valley. One has fallen, and the road uses it.</summary>
    void Water()
    {
        const float crown = 92;
        Landmarks.Aqueduct(Lay("aqueduct_pillar", Class.Obstacle), new(960 - 44 * 27, crown, Arches), new(960 - 46, crown, Arches));
        Landmarks.Aqueduct(Lay("aqueduct_pillar", Class.Obstacle), new(960 + 46, crown, Arches), new(960 + 44 * 27, crown, Arches));
        // The marked strips stop 40 from the middle, so the road keeps a lane from 920 to 1000
        // unmarked.
        Taken.Add(new(960 - 44 * 27, Arches - 26, 960 - 40, Arches + 26));
        Taken.Add(new(960 + 40, Arches - 26, 960 + 44 * 27, Arches + 26));
        for (int i = 0; i < 14; i++)
        {
            float x = 960 + (i % 2 * 2 - 1) * (52 + 60 * Hash(i, 1, 7)), z = Arches + 130 * (Hash(i, 2, 7) - 0.5f);
            Put(Kinds.White, x, z, i, 0.5f + 0.7f * Hash(i, 3, 7), lift: -3);
        }
    }

    /// <summary>Three squares of wall, each open on another side. Sooner or later everybody meets in the middle.</summary>
    void Walls()
    {
        var wall = Lay("maze_parapet", Class.Obstacle);
        // One foot for all the walls, taken from the lowest land round the maze, keeps their tops
        // level where the ground is not.
        float foot = Lowest(Maze.X, Maze.Y, Half) - 8;
        void Run(Vector2 a, Vector2 b)
        {
            Vector3 from = new(Maze.X + a.X, foot + 30, Maze.Y + a.Y), to = new(Maze.X + b.X, foot + 30, Maze.Y + b.Y);
            wall.Bar(Stuff.Drystone, Colour.Of(0xC8BC9C), from, to, 15, 66);
            wall.Bar(Stuff.Stone, Colour.Of(0xDCD0B0), from + new Vector3(0, 34, 0), to + new Vector3(0, 34, 0), 19, 5);
        }
        for (int ring = 0; ring < 3; ring++)
        {
            float h = Half - ring * 100, gap = 34;
            int open = ring switch { 0 => 3, 1 => 1, _ => 0 };   // west, east, north
            for (int side = 0; side < 4; side++)
            {
                // Sides 0 to 3 are north, east, south and west, and along is out1 turned a
                // quarter. For ring 0, open to the west, the wall runs from (-300, -300) to (-300,
                // -34) and again from (-300, 34) to (-300, 300), which leaves a door 68 wide.
                Vector2 out1 = side switch { 0 => new(0, 1), 1 => new(1, 0), 2 => new(0, -1), _ => new(-1, 0) }, along = new(out1.Y, -out1.X);
                if (side != open) Run(out1 * h - along * h, out1 * h + along * h);
                else
                {
                    Run(out1 * h - along * h, out1 * h - along * gap);
                    Run(out1 * h + along * gap, out1 * h + along * h);
                    foreach (int x in new[] { -1, 1 }) Put(Kinds.Column, Maze.X + (out1 * (h + 16) + along * x * (gap + 10)).X,
                        Maze.Y + (out1 * (h + 16) + along * x * (gap + 10)).Y, 0, 0.9f);
                }
            }
        }
        Taken.Add(new(Maze.X - Half - 24, Maze.Y - Half - 24, Maze.X + Half + 24, Maze.Y + Half + 24));
        Put(Tomb.General(3.2f).Tinted(new(1.12f, 1.12f, 1.05f)), Maze.X, Maze.Y - 40, North, 1, 2);
    }

    /// <summary>Where centaurs sleep standing: a ring of columns, a fire, shields on sticks.</summary>
    void Camp()
    {
        var fire = Rural.Fire().Named("camp_fire_brazier", Class.Obstacle);
        Put(fire, Herd.X, Herd.Y, 0, 1.6f, 0);
        Take(Herd.X, Herd.Y, 24);
        for (int i = 0; i < 14; i++)
        {
            float a = i * MathF.Tau / 14, x = Herd.X + MathF.Cos(a) * 210, z = Herd.Y + MathF.Sin(a) * 210;
            // The ways end 150 and 160 from the fire, inside this ring of 210, so the columns they
            // would run into are left out.
            if (Ways.Near(x, z).Away < 26) continue;
            Put(i % 3 == 0 ? Kinds.Broken : Kinds.Column, x, z, i, 1.3f);
            Take(x, z, 14);
        }
        Part[] tents = [Rural.Tent(1), Rural.Tent(2)];
        for (int i = 0; i < 5; i++)
        {
            float a = i * 1.2f + 0.4f, x = Herd.X + MathF.Cos(a) * 120, z = Herd.Y + MathF.Sin(a) * 120;
            if (Ways.Near(x, z).Away < 30) continue;
            Put(tents[i % 2], x, z, MathF.Atan2(MathF.Cos(a), MathF.Sin(a)), 1.5f, 1);
            Take(x, z, 34);
        }
    }

    /// <summary>Steps, a broken front as high as a cliff, and rows of columns that lead to it.</summary>
    void Shrine()
    {
        Pave(900, 2560, 1020, 3020);
        const float size = 1.9f;
        Vector2 at = Temple + new Vector2(0, 250);
        Put(Rural.TempleFront().Named("temple_ruin_pillar", Class.Obstacle), at.X, at.Y, 0, size, 4);
        Taken.Add(new(at.X - 230, at.Y - 160, at.X + 230, at.Y + 190));
        // The columns belong to the front, so they stand on one height taken at its middle and
        // share its scale; on the land under each, they would part from it on uneven ground.
        float foot = Land.On(at.X, at.Y) - 4;
        foreach (var (p, isWhole) in Rural.TempleColumns())
            Put(isWhole ? _column : Kinds.Broken, at.X + p.X * size, at.Y + p.Z * size, p.X, size * 1.28f, y: foot + p.Y * size);
        for (int i = 0; i < 7; i++) foreach (int x in new[] { -1, 1 })
        {
            float z = Temple.Y - 400 + i * 78;
            // Broken in the west in rows 1 and 5, in the east in row 3.
            Put((i + x) % 4 == 0 ? Kinds.Broken : _column, Temple.X + x * 96, z, i, 1.5f);
            Take(Temple.X + x * 96, z, 16);
            // Beside every other column, 39 on, which is halfway to the next; at 68 from the
            // middle they stand just off the paving, which ends at 60.
            if (i % 2 == 0) Put(Den.Brazier(1.4f, i + 1), Temple.X + x * 68, z + 39, 0, 1, 0);
        }
        foreach (int x in new[] { -1, 1 })
        {
            Put(Landmarks.Ruin(), Temple.X + x * 330, Temple.Y + 40, -x * MathF.PI / 2, 1.5f, 4);
            Take(Temple.X + x * 330, Temple.Y + 40, 110);
        }
    }

    /// <summary>Fingers of rock in groups. Pines stand on their heads.</summary>
    void Pillars()
    {
        (float R, float High)[] forms = [(80, 270), (94, 360), (106, 430), (72, 220), (90, 330)];   // they grow thinner by a sixth of their height
        Part[] rocks = [.. forms.Select((f, i) => Desert.Mesa(i + 21, f.R, f.High, Base, Crest))];
        foreach (var rock in rocks) rock.Near = 1500;
        for (int j = 0; j < 15; j++) for (int i = 0; i < 15; i++)
        {
            // One try in each cell of 380. With Hash between 0 and 1 a rock keeps to the middle
            // three fifths of its cell, so neighbours are at least 152 apart.
            float x = -1880 + (i + 0.2f + 0.6f * Hash(i, j, 21)) * 380, z = -1880 + (j + 0.2f + 0.6f * Hash(i, j, 22)) * 380,
                there = Layers(x / 620 + 20, z / 620 + 20, 2, 0, 23);
            if (there < 0.46f || Sites.Any(s => To(x, z, s.At) < s.R * 0.9f + 40) || Ways.Near(x, z).Away < 150
                || MathF.Abs(z - Arches) < 170 || MathF.Abs(x - 960) < 280 && z < 2300) continue;   // nothing hides the temple from the gate
            // The remainder catches a Hash of exactly 1, which would give 5 and run past the last
            // form.
            Stand(x, z, (int)(5 * Hash(i, j, 24)) % 5);
        }
        // Placed by hand, 200 to either side of the road and inside the strip that the loop leaves
        // empty, hence without asking Free.
        Stand(760, -900, 2, true);   // the gate of the valley
        Stand(1160, -940, 1, true);

        void Stand(float x, float z, int k, bool always = false)
        {
            var (r, high) = forms[k];
            if (!always && !Free(x, z, r * 1.2f, 60)) return;
            Put(rocks[k], x, z, k, 1, 8);
            Keep(x, z, r * 1.4f);
            float top = Land.On(x, z) + high * 0.8f - 30;
            for (int n = 0; n < 5; n++)
            {
                // Turns of 2.4 and the square root spread the five plants evenly, at 0, 10.5,
                // 14.8, 18.2 and 21. By the sixth named above every form has a head of about 34 to
                // 35, for example 106 - 430 / 6, so a larger spread would bring plants near the
                // rim.
                float a = n * 2.4f + k, far = 21 * MathF.Sqrt(n / 4f);
                Put(n % 2 == 0 ? Kinds.Pine : Kinds.Bush, x + MathF.Cos(a) * far, z + MathF.Sin(a) * far, a, n % 2 == 0 ? 0.62f : 1.3f, y: top);
            }
        }
    }

    void Green()
    {
        var k = Kinds;
        float Wild1(float x, float z) => Beyond([.. Sites.Select(s => (s.At, s.R * 0.7f))], x, z);
        Grow(All, 92, (x, z) => 0.62f * Wild1(x, z) * Step(0.50f, 0.60f, Layers(x / 280 + 70, z / 280 + 70, 3, 0, 67)),
            (here, chance) => (chance < 0.5f ? k.Pine : chance < 0.75f ? k.Cypress : chance < 0.9f ? k.Olive : k.Boulder, 1), 10, 22, 0.8f, -3, 41);
        // One chance picks both kind and size, so bushes come out at 0.9 to 1.14 and pebbles at
        // 1.22 or more.
        Grow(All, 70, (x, z) => 0.4f * Wild1(x, z) * Step(0.42f, 0.56f, Layers(x / 150 + 20, z / 150 + 20, 2, 0, 68)),
            (_, chance) => (chance < 0.6f ? k.Bush : chance < 0.8f ? k.Bloom : k.Pebble, 0.9f + 0.4f * chance), 6, 14, 0.8f, -3, 42);
        Sow(Leafage.Cell.Turf, 6, (x, z) => 0.85f * Grassy(x, z) * Step(0.7f, 0.4f, Land.Slope(x, z)));
        Sow(Leafage.Cell.Daisies, 7, (x, z) => Patch(x, z, 61, 80) * 0.5f * Grassy(x, z), Vector3.One);
        Sow(Leafage.Cell.Heather, 7, (x, z) => Patch(x, z, 62, 90, 0.52f, 0.64f) * 0.5f * Grassy(x, z), new(1, 0.92f, 0.96f));
        (Kind, float)[][] groups =
        [
            [(k.Column, 1), (k.Drum, 1), (k.Broken, 0.9f), (k.Bush, 1.2f)], [(k.Boulder, 1.7f), (k.Pine, 0.9f), (k.Boulder, 0.9f), (k.Bush, 1.3f)],
            [(k.Olive, 1.1f), (k.Olive, 0.9f), (k.White, 0.8f), (k.Bloom, 1.2f)], [(k.Cypress, 1), (k.Cypress, 0.8f), (k.Drum, 0.9f)]
        ];
        Enliven((x, z) => Wild1(x, z) < 0.4f ? 0 : 190 + 130 * Smooth(x / 420 + 20, z / 420 + 20, 0, 85), at => Gather(at, 30, Pick(at, groups)));
        foreach (var (at, r, _) in Sites) if (at != Temple && at != Mouth) Fog(at, r, 8, new(0.94f, 0.95f, 0.90f), 0.07f, (int)r);
        // Banks of mist 620 apart from west to east, by turns at z 100 and 1700.
        for (int i = 0; i < 8; i++) Fog(new(-1200 + 620 * i, i % 2 * 1600 + 100), 300, 6, new(0.94f, 0.95f, 0.90f), 0.10f, i);
    }
}
