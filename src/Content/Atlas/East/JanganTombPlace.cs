/*
 * Shapes and furnishes an underground place of three halls along one axis, from the entrance at
 * high z down to a round lake. Level gives the floor's height, Half and Into the outline, and
 * Behind the distance to the nearest hall; Wild joins them into the ground with river beds, lake
 * and walls, and Lies colours it. Furnish then fills the halls, and its steps share the record of
 * taken ground, so their order matters. Rivers, ways, bridges, lamps and mist all come from the
 * same few curves and radii.
 */
using World;
using static World.Noise;

namespace Atlas;

/// <summary>
/// Three halls, each deeper than the last: an army of clay that looks to whoever enters, the empire in small with its rivers of quicksilver, and the
/// lake into which they flow, with the emperor's house on an island. No day comes down here: lamps burn, and pearls are the stars.
/// </summary>
public sealed partial class JanganTombPlace() : TownPlace("jangantomb", 7)
{
    public static readonly Vector2 Lake = new(960, -880);
    const float Camp = Square - 62, Empire = Square - 150, Deepest = Square - 240;   // the floors
    const float Island = 350, Shores = 600, River = 57;   // radii of the lake; half a river's bed
    const float Tall = 310;   // of the walls, which end in the dark

    static readonly Vector3 Loam = Colour.Of(0xA5886C), Dust = Colour.Of(0xBFA48A);

    public static readonly Hour Lamplit = new(Moods.Night.Air with
    {
        SunDirection = Vector3.Normalize(new(0.22f, 0.94f, 0.26f)), SunColour = new(0.66f, 0.80f, 1), SunStrength = 0.42f,
        SkyLight = new(0.40f, 0.46f, 0.58f), SideLight = new(0.40f, 0.38f, 0.42f), GroundLight = new(0.40f, 0.32f, 0.26f), AmbientStrength = 0.5f,
        Zenith = new(0.016f, 0.022f, 0.035f), Horizon = new(0.05f, 0.05f, 0.06f), FogColour = new(0.065f, 0.066f, 0.08f), FogStart = 240,
        FogEnd = 2600, Bloom = 0.24f
    })
    {
        Night = true, Clouds = 0, Haze = 0, LampReach = 170, Halo = 16
    };

    protected override Vector3 Slabs { get; } = Colour.Of(0xB8AC9C);
    /// <summary>
    /// The same light serves day, dusk, night and rain, so neither time nor weather changes
    /// anything down here.
    /// </summary>
    protected override Hours Hours => new(Lamplit) { Dusk = Lamplit, Night = Lamplit, Rain = Lamplit };
    protected override float Rim => 0;   // nothing but rock beyond

    static float FirstRiver(float x) => 1280 + 60 * MathF.Sin(x / 260);
    static float SecondRiver(float x) => 720 + 74 * MathF.Sin(x / 310 + 2);
    /// <summary>
    /// Measured along z only. The curves never rise by more than about 0.24 for each unit of x, so
    /// this overstates the true distance by at most some 3 per cent.
    /// </summary>
    static float ToRiver(float x, float z) => MathF.Min(MathF.Abs(z - FirstRiver(x)), MathF.Abs(z - SecondRiver(x)));

    /// <summary>
    /// Each term adds one descent and stays in force further down. At z = 1000 the first two are
    /// complete: Square - 62 - 88 = Square - 150, which is Empire.
    /// </summary>
    static float Level(float z) =>
        Square + (Camp - Square) * Step(3200, 2990, z) + (Empire - Camp) * Step(1980, 1640, z) + (Deepest - Empire) * Step(340, -20, z);

    /// <summary>Half the width of the halls at a place on the way down.</summary>
    static float Half(float z)
    {
        static float Hall(float z, float from, float to, float wide) => wide * Step(from, from + 130, z) * Step(to, to - 130, z);
        float round = (z - Lake.Y) / 880;
        return MathF.Max(MathF.Max(92, Hall(z, 3030, 3800, 430)), MathF.Max(MathF.Max(Hall(z, 1970, 3270, 1300), Hall(z, 330, 1680, 1230)),
            round * round < 1 ? 900 * MathF.Sqrt(1 - round * round) : 0));
    }

    /// <summary>How far into the rock.</summary>
    static float Into(float x, float z)
    {
        float half = Half(z), rough = Step(120, 400, half) * 90 * (Layers(x / 150 + 60, z / 150 + 60, 3, 0, 91) - 0.5f);
        return MathF.Max(MathF.Abs(x - Middle.X) - half + rough, MathF.Max(z - 3650, Lake.Y - 870 - z) + rough * 0.4f);
    }

    /// <summary>How far it is to the next hall: where one ends, its half width shrinks by metres with each step.</summary>
    static float Behind(float x, float z)
    {
        float least = Into(x, z);
        for (float aside = 4; aside < least; aside += 4) foreach (float at in new[] { z - aside, z + aside })
            least = MathF.Min(least, new Vector2(aside, MathF.Max(0, Into(x, at))).Length());
        return least;
    }

    protected override float Wild(float x, float z)
    {
        float into = Into(x, z), y = Level(z);
        if (into < 40)
        {
            // The bed is full depth within 45 of the river's line and ends at 71. The test on z
            // keeps rivers to the hall of the empire, and the bound of 40 above lets them run on
            // into the foot of the wall.
            if (z > 340) y = float.Lerp(y, Empire - 26, Step(River + 14, River - 12, ToRiver(x, z)));
            float lake = To(x, z, Lake);
            // The smaller of the two steps leaves a ring-shaped trough, at full depth from 376 to
            // 574, with the island standing in the middle.
            if (lake is > Island - 20 and < Shores + 20)
                y = float.Lerp(y, Deepest - 30, MathF.Min(Step(Island, Island + 26, lake), Step(Shores, Shores - 26, lake)));
        }
        // Walls start 14 into the rock and reach full height at 54. Behind is used here, not Into,
        // so that the ends of the halls are as steep as their sides.
        float wall = Step(14, 54, Behind(x, z));
        return y + wall * (Tall + 130 * (Layers(x / 260 + 60, z / 260 + 60, 3, 0, 92) - 0.5f) + 26
            * (Layers(x / 34 + 60, z / 34 + 60, 2, 0, 93) - 0.5f));
    }

    protected override void Lead()
    {
        // Each stretch gets nine points, evenly spaced. The stretches break off at the water and
        // must meet the bridges of Road: 94 from a river's line against half of 190, and from 326
        // to 620 on the lake against a bridge from 325 to 625.
        void Straight(float from, float to) =>
            Ways.Lay([.. Enumerable.Range(0, 9).Select(i => new Vector2(Middle.X, float.Lerp(from, to, i / 8f)))], 20);
        Straight(3600, FirstRiver(Middle.X) + 94);
        Straight(FirstRiver(Middle.X) - 94, SecondRiver(Middle.X) + 94);
        Straight(SecondRiver(Middle.X) - 94, Lake.Y + Shores + 20);
        Straight(Lake.Y + Island - 24, Lake.Y + 60);
    }

    protected override Soil Lies(float x, float z, float y, float slope)
    {
        // Dividing y by 9 but x by 700 draws the noise out into thin level bands on the walls.
        float n = Layers(x / 30 + 60, z / 30 + 60, 3, 0, 94), broad = Layers(x / 170 + 60, z / 170 + 60, 3, 0, 95), bare = Step(0.6f, 1.1f, slope),
            layer = Smooth(x / 700 + 60, y / 9 + 90, 0, 96);
        var rock = Vector3.Lerp(Colour.Of(0x7E6650), Colour.Of(0xB39373), layer);   // rammed in layers
        var soil = Painted(Vector3.Lerp(Vector3.Lerp(Loam, Dust, 0.7f * broad + 0.3f * n), rock, bare), earth: 1 - 0.4f * bare, rock: 0.4f * bare);
        Tread(ref soil, x, z, n);
        return soil;
    }

    /// <summary>
    /// The order counts: Provinces, Lights and Floors ask Free, so what must have its place, like
    /// bridges, doors and companies, claims it before them.
    /// </summary>
    protected override void Furnish()
    {
        // The surface lies 9 below the floor and 17 above the bed. The area must hold the whole
        // bend: the line swings from 1220 to 1340, with banks 71 to either side, which makes 1149
        // to 1411.
        Waters.Add(Quicksilver("first_river_water", Empire - 9, new(-460, 1140, 2380, 1420)));
        Waters.Add(Quicksilver("second_river_water", Empire - 9, new(-460, 560, 2380, 880)));
        Waters.Add(Quicksilver("lake_water", Deepest - 9, Area.Round(Lake, Shores + 30)));
        Road();
        Doors();
        Army();
        Provinces();
        House();
        Lights();
        Floors();
        Vault();
    }

    Water Quicksilver(string name, float level, Area area) => new Water(name, level, area)
    {
        Deep = Colour.Of(0xB9C6D4), Shallow = Colour.Of(0xE8EEF4), Clear = 5, Cell = 20, Cover = 1.1f, Foam = 0
    }.Fill(Land);

    void Road()
    {
        Pave(900, 3280, 1020, 3600);
        foreach (var (from, to) in new[] { (2000f, 3280f), (1400, 1960), (860, 1160), (-240, 620) }) Pave(920, from, 1000, to);
        Pave(900, -860, 1020, -580);
        foreach (float at in new[] { FirstRiver(Middle.X), SecondRiver(Middle.X) })
            foreach (float x in new[] { 0f, -620, 620 })
            {
                // The side bridges ask the curve again at their own x, because the river bends.
                // First-river lines stay above 1000 and second-river lines below it, which tells
                // the two apart.
                float z = x == 0 ? at : at > 1000 ? FirstRiver(Middle.X + x) : SecondRiver(Middle.X + x);
                Set(Eastern.Bridge(190, x == 0 ? 44 : 30, 14, 20), new(Middle.X + x, Empire + 0.3f, z), MathF.PI / 2);
                Keep(Middle.X + x, z, 110);
            }
        Set(Eastern.Bridge(300, 44, 18, 26), new(Lake.X, Deepest + 0.3f, Lake.Y + (Island + Shores) / 2), MathF.PI / 2);
    }

    void Doors()
    {
        var door = Tomb.Doorway(120).SimpleFrom(900);
        // These lie in the narrow passages, at the lower ends of the army's and the empire's
        // halls, so they must follow if the bounds in Half change.
        foreach (float z in new[] { 1970f, 310 })
        {
            Set(door, new(Middle.X, Level(z), z));
            Taken.Add(new(Middle.X - 150, z - 40, Middle.X + 150, z + 40));
        }
    }

    static readonly float[] Wings = [-1060, -236, 236, 1060], Rows = [2780, 2300];

    /// <summary>Eight companies that look to the entrance, their generals before them, two chariots in the middle.</summary>
    void Army()
    {
        Part[] ranks = [.. Enumerable.Range(1, 4).Select(i => Tomb.Ranks(i))];
        Part general = Tomb.General(1.25f), giant = Tomb.General(4.6f), chariot = Tomb.Chariot();
        Part[] flags = [Eastern.Banner(0), Eastern.Banner(2)];
        int k = 0;
        foreach (float wing in Wings) foreach (float row in Rows)
        {
            float x = Middle.X + wing;
            for (int j = 0; j < 5; j++) for (int i = 0; i < 3; i++)
                Put(ranks[k++ * 7 % 4], x + (i - 1) * 64, row + (2 - j) * 70, North, 1, 0.2f);
            Taken.Add(new(x - 100, row - 180, x + 100, row + 180));
            // The general stands beyond the company's claim, which ends at row + 180, and so needs
            // one of his own.
            Put(general, x, row + 208, North, 1, 0);
            Take(x, row + 208, 14);
            foreach (int side in new[] { -1, 1 }) foreach (float z in new[] { -150f, 170 })
                Put(flags[k++ % 2], x + side * 112, row + z, side * 0.2f, 1, 0);
        }
        foreach (int side in new[] { -1, 1 })
        {
            Put(giant, Middle.X + side * 168, 3190, North, 1, 0);   // they guard the ramp
            Take(Middle.X + side * 168, 3190, 40);
            Put(chariot, Middle.X + side * 130, 2540, North, 1.25f, 0);
            Take(Middle.X + side * 130, 2540, 50);
        }
    }

    /// <summary>Towns and holy mountains of an empire that its owner can walk round.</summary>
    void Provinces()
    {
        Part[] towns = [.. Enumerable.Range(1, 3).Select(i => Tomb.ModelTown(i))],
            peaks = [.. Enumerable.Range(1, 3).Select(i => Tomb.Peak(i, 100 + 30 * i))],
            cranes = [Tomb.Crane(1), Tomb.Crane(2)];
        foreach (var (x, z, kind) in new[] { (-240f, 1490f, 0), (230, 1500, 5), (-1010, 1480, 4), (1010, 1470, 1), (250, 1010, 2), (-235, 985, 3),
            (-1000, 1010, 1),
            (1030, 1000, 4), (-250, 520, 1), (240, 500, 4), (-1000, 500, 5), (1000, 520, 0) })
        {
            // Kinds 0 to 2 are towns and 3 to 5 peaks. Towns turn only slightly, by -0.288 at x =
            // -240; for peaks the offset itself serves as an arbitrary angle.
            Put(kind < 3 ? towns[kind] : peaks[kind - 3], Middle.X + x, z, kind < 3 ? 0.12f * x / 100 : x, 1, 2);
            Take(Middle.X + x, z, kind < 3 ? 70 : 62);
        }
        for (int i = 0; i < 34; i++)
        {
            // Even numbers go to the first river and odd ones to the second, and the side changes
            // every two, so four in a row cover all four banks. The cranes stand at least 8 beyond
            // half the bed.
            float x = -200 + i * 71 + 30 * Hash(i, 1, 97), z = (i % 2 == 0 ? FirstRiver(x) : SecondRiver(x)) + (i % 4 < 2 ? -1 : 1)
                * (River + 8 + 12 * Hash(i, 2, 97));
            // i % 3 / 2 gives 0, 0, 1, so every third crane is the second form. They face the
            // river, give or take half a radian.
            if (Free(x, z, 6, 12) && Into(x, z) < -30) Put(cranes[i % 3 / 2], x, z,
                i % 4 < 2 ? North + Hash(i, 3, 97) - 0.5f : Hash(i, 3, 97) - 0.5f, 0.85f, 0);
        }
    }

    /// <summary>The house on the island: his bed of jade is inside, and what he could not leave behind lies before it.</summary>
    void House()
    {
        var house = new Hall(7, 4)
        {
            Bay = 27, Wall = 40, Floors = 3, Eaves = 19, Lift = 10, Seed = 4, Tiles = Tomb.Patina, Pillars = Colour.Of(0x9C4434),
            Panels = Colour.Of(0x6E4434)
        }.Build().Named("emperor_hall_bldg", Class.Solid);
        // Set is given the height of the floor outright. The claim reaches past the walls, and the
        // treasure below lies just in front of its edge at Lake.Y - 90.
        Set(house, new(Lake.X, Deepest, Lake.Y - 190), North);
        Taken.Add(new(Lake.X - 130, Lake.Y - 290, Lake.X + 130, Lake.Y - 90));
        Part dragon = Dragon.Statue().Named("jade_dragon_statue", Class.Obstacle), lion = GuardianLion.Build(1), loot = Den.Loot(3);
        foreach (int x in new[] { -1, 1 })
        {
            Put(dragon, Lake.X + x * 210, Lake.Y - 90, North, 1.1f, 2);
            Take(Lake.X + x * 210, Lake.Y - 90, 44);
            foreach (float z in new[] { 290f, 210 }) Put(lion, Lake.X + x * 76, Lake.Y + z, North, 1.15f, 0);
            for (int i = 0; i < 3; i++) Put(loot, Lake.X + x * (64 + 34 * i), Lake.Y - 66 + 9 * (i % 2), North + x * 0.4f * i, 1.3f, 0);
        }
    }

    void Lights()
    {
        Part[] trees = [Tomb.LampTree(0), Tomb.LampTree(1)], fires = [Den.Brazier(1.5f, 1), Den.Brazier(1.7f, 2)];
        int k = 0;
        void Tree(float x, float z)
        {
            // The river counts only between 340 and 1700, in the hall that has one. A tree that is
            // refused does not advance k, so the two forms go on alternating among those that
            // stand.
            if (Into(x, z) > -14 || ToRiver(x, z) < River + 16 && z is > 340 and < 1700) return;
            // k picks the form and, before it goes up, also serves as the angle in radians, which
            // turns each tree differently.
            Put(trees[k % 2], x, z, k++, 1, 0);
            Take(x, z, 9);
        }
        foreach (float z in new[] { 3560f, 3400, 3290, 2990, 2880, 2760, 2640, 2400, 2280, 2160, 2050, 1560, 1430, 1110, 900, 560, 430, -130, -230 })
            foreach (int x in new[] { -1, 1 }) Tree(Middle.X + x * (z > 3200 ? 150 : 62), z);
        foreach (float x in new[] { 400f, 640, 880, 1235 }) foreach (int side in new[] { -1, 1 })
            foreach (float z in new[] { 3030f, 2830, 2630, 2430, 2230, 2050, 1580, 1400, 1120, 880, 600, 410 }) Tree(Middle.X + side * x,
                z + 26 * MathF.Sin(x + z));
        for (int i = 0; i < 16; i++)
        {
            // The half step keeps lamps off the axis: the nearest to the bridge's end on the outer
            // shore stands about 132 aside. Every second angle also gets a lamp on the island.
            float a = (i + 0.5f) * MathF.Tau / 16;
            Tree(Lake.X + MathF.Cos(a) * (Shores + 76), Lake.Y + MathF.Sin(a) * (Shores + 76));
            if (i % 2 == 0) Tree(Lake.X + MathF.Cos(a) * (Island - 40), Lake.Y + MathF.Sin(a) * (Island - 40));
        }
        Part[] stones = [.. Enumerable.Range(0, 5).Select(i => Rocks.Stone(i, Colour.Of(0x9C8672), 0))];
        // The bounds on Into keep the stones to a strip along the foot of the walls.
        Scatter(170, All, -1, (x, z) => Into(x, z) is > -44 and < 4 && Free(x, z, 6, 30) && ToRiver(x, z) > River + 20,
            (x, z) => Put(stones[Random.Next(5)], x, z, Turn, Random.Next(0.7f, 2.6f), 3), 60);
        foreach (int x in new[] { -1, 1 }) Put(fires[k++ % 2], Lake.X + x * 32, Lake.Y - 84, 0, 1, 0);   // at the emperor's door
    }

    /// <summary>Pearls in the vault, which the old books call the sky of the dead, and a breath of silver over the rivers.</summary>
    void Vault()
    {
        var pearls = Sky.Stars(60, 1500);
        for (int i = 0; i < pearls.Vertices.Count; i++)
        {
            var v = pearls.Vertices[i];
            // The with expression makes a copy, so the changed vertex must be written back.
            // Drawing the stars in to 0.3 of their distance brings them down to a vault.
            pearls.Vertices[i] = v with { Position = v.Position * 0.3f, Colour = v.Colour * new Vector4(0.78f, 1, 0.96f, 1) };
        }
        Backdrops.Add(new(pearls, Sky.Painted with { Add = true, Bare = 1.6f }, Sky.HaloPicture, true));
        Vector3 silver = new(0.60f, 0.72f, 0.86f);
        for (int i = 0; i < 40; i++)
        {
            float x = -220 + i * 60, z = i % 2 == 0 ? FirstRiver(x) : SecondRiver(x);
            // The mist hangs 15 above the quicksilver and is left out where the river has gone
            // into the rock. Each river gets a patch every 120 units.
            if (Into(x, z) < 0) Mists.Add(new(new(x, Empire + 6, z), 90, 15, new(silver, 0.16f), Glow: 1));
        }
        for (int i = 0; i < 22; i++)
        {
            // The radius is halfway between island and shore, 475, which puts the 22 patches about
            // 136 apart.
            float a = i * MathF.Tau / 22, r = (Island + Shores) / 2;
            Mists.Add(new(new(Lake.X + MathF.Cos(a) * r, Deepest + 6, Lake.Y + MathF.Sin(a) * r), 110, 16, new(silver, 0.16f), Glow: 1));
        }
    }
}
