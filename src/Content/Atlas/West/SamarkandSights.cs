/*
 * Places the landmarks, tents, ruins, rocks and thorns of the land around the city. Country runs
 * it all: the named sites call Keep for their ground before Strew, Stones and Groups fill what
 * lies between, and random spots go through Scatter with a test and a callback. Gravel and thorns
 * go through Grow with densities made from Belt, Black and Salt, so they follow the regions that
 * Wild and Lies use. Random is drawn in call order, while Hash gives values fixed by the index.
 */
using World;
using static World.Noise;

namespace Atlas;

/// <summary>What stands in the dry lands around the city.</summary>
public sealed partial class SamarkandPlace
{
    static readonly Vector3 _dark = Colour.Of(0x7C766C), _rust = Colour.Of(0xBC8A6E);

    readonly Kind _black = new("fx_grit", Class.Soft, i => Desert.Gravel(i, _dark), 3) { Seen = 700, Shade = 0 },
        _red = new("fx_grit", Class.Soft, i => Desert.Gravel(i, _rust), 3) { Seen = 700, Shade = 0 },
        _thorn = Wastes.Thorns(Colour.Of(0xC2AE72), Colour.Of(0xB09C70)),
        _snag = Wastes.Snags(),
        _block = new("red_boulder", Class.Obstacle, i => Rocks.Hewn(i, new(13, 10, 11), _rust, 0), 4) { Seen = 1500 };

    void Country()
    {
        Arenas.Build(this, 25);
        Mesas();
        Camp();
        RockWindow();
        BlackGravel();
        RedGravel();
        Drowned();
        Strew(84, Wastes.Fins(Colour.Of(0xDC9270)), 0.4f, (x, z) => Outside(x, z) > 260 && Belt(x, z) < 0.2f && Black(x, z) < 0.3f);
        Stones();
        Groups();
        Roadside(Western.StreetLamp(), 60);
    }

    void Mesas()
    {
        (float Wide, float High)[] forms = [(120, 190), (90, 240), (170, 150), (60, 130)];
        Part[] built = [.. forms.Select((f, i) => Desert.Mesa(i + 1, f.Wide, f.High))];
        // Filled by the callback below and read by its test, which keeps later mesas more than 380
        // from earlier ones.
        var spots = new List<Vector2>();
        Scatter(30, new(-1860, -200, 3780, 2300), 0, (x, z) => Plateau(x) > 0.9f && Ways.Near(x, z).Away > 190
            && new[] { CampSite, Window, Hold }.All(p => To(x, z, p) > 330) && spots.All(p => To(x, z, p) > 380), (x, z) =>
        {
            spots.Add(new(x, z));
            int form = Random.Next(4);
            float turn = Turn, size = Random.Next(0.8f, 1.25f);
            // Sinks the foot 4 below the lowest ground around it, so no side hangs free on a
            // slope. The searched radius grows with the size: a form 120 wide at size 1 looks 144
            // around.
            Put(built[form], x, z, turn, size, Land.On(x, z) - Lowest(x, z, forms[form].Wide * size * 1.2f) + 4);
            Keep(x, z, 190);
        }, 60);
    }

    /// <summary>Hides, totems and a fire between red walls.</summary>
    void Camp()
    {
        Part[] tents = [Rural.Tent(1), Rural.Tent(2), Rural.Tent(3)];
        for (int i = 0; i < 9; i++)
        {
            float a = i * MathF.Tau / 9 + 0.3f, r = 120 + 26 * (i % 2);
            // Leaves the ninth place empty: the gap is on the eastern side, where the way from the
            // city arrives.
            if (i == 8) continue;
            Put(tents[i % 3], CampSite.X + MathF.Cos(a) * r, CampSite.Y + MathF.Sin(a) * r, -a - MathF.PI / 2, 1.1f, 0.5f);
        }
        Put(Rural.Fire(), CampSite.X, CampSite.Y, 0, 1.3f, 0);
        Keep(CampSite.X, CampSite.Y, 190);
        var tower = Rural.Lookout();
        Put(tower, CampSite.X + 190, CampSite.Y + 90, West);
        Keep(CampSite.X + 190, CampSite.Y + 90, 40);
    }

    /// <summary>The road to the east leads through a hole in the rock, to a stronghold behind it.</summary>
    void RockWindow()
    {
        Put(Desert.Window(), Window.X, Window.Y, MathF.PI / 2, 1, 18);
        Keep(Window.X, Window.Y, 200);
        Part[] tents = [Rural.Tent(4), Rural.Tent(5)];
        for (int i = 0; i < 7; i++)
        {
            // The angles run from -1.9 to 1.82, an arc around the east; the west stays open for
            // the gateway and the road.
            float a = i * 0.62f - 1.9f;
            Put(tents[i % 2], Hold.X + MathF.Cos(a) * 170, Hold.Y + MathF.Sin(a) * 170, -a - MathF.PI / 2, 1.25f, 0.5f);
        }
        Put(Rural.Gateway(), Hold.X - 130, Hold.Y, MathF.PI / 2, 1, 1);
        Put(Rural.Fire(), Hold.X, Hold.Y, 0, 1.6f, 0);
        Keep(Hold.X, Hold.Y, 230);
    }

    /// <summary>Black pillars left and right of the road, an old tomb, a lake of salt.</summary>
    void BlackGravel()
    {
        Part[] basalt = [Desert.Basalt(1), Desert.Basalt(2, 50), Desert.Basalt(3, 42)];
        for (int i = 0; i < 12; i++)
        {
            int s = i % 2 * 2 - 1;
            // Even i stands west of the road and odd i east, at least 74 from its middle; z goes
            // from +150 down to -356 as seen from Columns.
            Put(basalt[i % 3], Columns.X + s * Random.Next(74, 150f), Columns.Y + 150 - i * 46, i, Random.Next(0.8f, 1.5f), 2);
        }
        Keep(Columns.X, Columns.Y, 230);
        Scatter(46, new(-1860, -1860, 3780, -260), 0, (x, z) => Ways.Near(x, z).Away > 60 && To(x, z, _salt) > 500 && Free(x, z, 50), (x, z) =>
        {
            Put(basalt[Random.Next(3)], x, z, Turn, Random.Next(0.5f, 1.2f), 2);
            Keep(x, z, 60);
        }, 30);
        Put(new Portal(78, 96) { Dome = 40, Deep = 24 }.Build(), Tomb.X, Tomb.Y, North, 1.1f, 1);   // the road comes from there
        Keep(Tomb.X, Tomb.Y, 150);
        foreach (int x in new[] { -1, 1 }) Put(Turquoise.Tower(9, 96, Turquoise.Dome2), Tomb.X + x * 78, Tomb.Y - 10, 0, 1, 1);
        // The level depends on the lake bed in Wild: below -64 no water would show.
        Waters.Add(new Water("salt_water", -50, Area.Round(_salt, 760))
        {
            Cell = 24, Clear = 8, Deep = Colour.Of(0x4C9CA6), Shallow = Colour.Of(0xC6DAD2), Foam = 0.5f
        }.Fill(Land));
    }

    /// <summary>Beside the ways through the north an older town lies up to its domes in sand.</summary>
    void Drowned()
    {
        Part[] domes = [Turquoise.Dome(40, 18), Turquoise.Dome(27, 13, Turquoise.Dome2)], walls = [Wayside.BurntWall(6), Wayside.BurntWall(7)];
        var spots = new List<Vector2>();
        Scatter(7, new(-1700, 1900, 3620, 3640), 70, (x, z) => Ways.Near(x, z).Away is > 110 and < 300 && Belt(x, z) < 0.1f
            && spots.All(p => To(x, z, p) > 560), (x, z) =>
        {
            spots.Add(new(x, z));
            Vector2 Round(float a, float r) => new(x + MathF.Cos(a) * r, z + MathF.Sin(a) * r);
            for (int i = 0; i < 4; i++)   // a great dome in the middle of three, stumps of walls between those
            {
                // The world x serves as an angle, which turns the groups against each other
                // without a draw; between lies 60 degrees on, halfway to the next dome.
                float a = i * MathF.Tau / 3 + x, between = a + MathF.PI / 3;
                var at = Round(a, i == 0 ? 0 : 88);
                // Rotation comes before translation, as row vectors need: the other way round the
                // tilt would swing the dome about the origin of the world. The great dome goes 27
                // to 33 below the lowest ground under it, the small ones 19 to 25.
                Pose(domes[Math.Min(i, 1)], Matrix4x4.CreateFromYawPitchRoll(Turn, Random.Next(0.06f, 0.24f), 0)
                    * Matrix4x4.CreateTranslation(at.X, Lowest(at.X, at.Y, i == 0 ? 40 : 27) - (i == 0 ? 27 : 19) - Random.Next(0, 6f), at.Y));
                if (i == 0) continue;
                at = Round(between, 92);
                Put(walls[i % 2], at.X, at.Y, Random.Next(-0.3f, 0.3f) - between + MathF.PI / 2, 0.8f, Random.Next(6, 16f), new(1.3f, 1.16f, 0.96f));
            }
            Keep(x, z, 120);
        }, 200);
    }

    /// <summary>The wind leaves stones in fields of their own, thorns stand between them.</summary>
    void Stones()
    {
        // The densities below multiply with this, so it keeps gravel, thorns and boulders off the
        // fields, the lake and the nearest 120 outside the walls.
        float Bare(float x, float z) => Outside(x, z) < 120 ? 0 : (1 - Belt(x, z)) * Step(500, 560, Salt(x, z));
        float Stony(float x, float z) => 0.9f * Bare(x, z) * Step(0.34f, 0.5f, Layers(x / 190 + 40, z / 190 + 40, 2, 0, 66));
        // Black and 1 - Black split one density: at 0.3, three tenths go to dark gravel here and
        // seven tenths to red in the next call.
        Grow(All, 92, (x, z) => Stony(x, z) * Black(x, z), (_, _) => (_black, 1), 12, 10, 0.4f, -3, 34);
        Grow(All, 92, (x, z) => Stony(x, z) * (1 - Black(x, z)), (_, _) => (_red, 1), 12, 10, 0.4f, -3, 36);
        Grow(All, 128, (x, z) => 0.4f * Bare(x, z), (_, _) => (_thorn, 1), 8, 10, 0.5f, -3, 35);
        float Dry(float x, float z) => Bare(x, z) * (1 - Black(x, z)) * Step(0.4f, 0.56f, Layers(x / 240 + 40, z / 240 + 40, 2, 0, 70));
        // Chance below 0.12 gives a snag, below 0.6 a thorn, and the remaining four tenths a
        // boulder.
        Grow(All, 76, (x, z) => 0.6f * Dry(x, z),
            (_, chance) => chance < 0.12f ? (_snag, 0.8f) : chance < 0.6f ? (_thorn, 1.7f) : (_block, 0.8f), 10, 14, 0.7f, -3, 37);
    }

    /// <summary>An observatory, towers without a mosque, a gate without a city.</summary>
    void RedGravel()
    {
        Put(Desert.Observatory(), Stars.X, Stars.Y, 0, 1, 1);
        Keep(Stars.X, Stars.Y, 170);
        Part[] walls = [Wayside.BurntWall(4), Wayside.BurntWall(5)];
        Part[] rubble = [.. Enumerable.Range(0, 3).Select(i => Rocks.Stone(i, Turquoise.Brick, moss: 0))];
        Part[] old = [Turquoise.Tower(12, 150), Turquoise.Tower(12, 110, Turquoise.Dome2)];
        for (int i = 0; i < 7; i++)
        {
            float a = i * MathF.Tau / 7;
            Put(old[i % 2], Towers.X + MathF.Cos(a) * 150, Towers.Y + MathF.Sin(a) * 150, a, 1, 14 + 26 * Hash(i, 3));
            float b = a + MathF.PI / 7;
            // b is halfway to the next tower, and 136 is about 150 * cos(pi / 7) = 135, the middle
            // of the straight line between both, so the walls lie in line with the towers. Sides 2
            // and 6 stay open.
            if (i is not (2 or 6))
                Put(walls[i % 2], Towers.X + MathF.Cos(b) * 136, Towers.Y + MathF.Sin(b) * 136, -b + MathF.PI / 2, 0.9f, 4,
                    new(1.3f, 1.16f, 0.96f));
            for (int k = 0; k < 4; k++)
            {
                // Steps of 1.9 spread four stones around the foot of a tower, 22 to 31 from its
                // middle.
                float c = a + k * 1.9f, r = 22 + 9 * Hash(i, k, 4);
                Put(rubble[k % 3], Towers.X + MathF.Cos(a) * 150 + MathF.Cos(c) * r, Towers.Y + MathF.Sin(a) * 150 + MathF.Sin(c) * r, c,
                    0.4f + 0.6f * Hash(i, k, 5), 2);
            }
        }
        Keep(Towers.X, Towers.Y, 200);
        // Through matters here, since Lead runs a way across Arch.
        Put(new Portal(118, 136) { Deep = 26, Through = true }.Build(), Arch.X, Arch.Y, 0.3f, 1.1f, 6);
        Keep(Arch.X, Arch.Y, 100);
        Grow(new(-1860, 1760, 3780, 3780), 150, (_, _) => 0.3f, (_, _) => (_block, 1.3f), 20, 20, 0.8f, 3, 33);
    }
}
