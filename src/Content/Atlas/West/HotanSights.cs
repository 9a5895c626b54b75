/*
 * Fills the land in and around the town: rivers with bridges, a ferry, ruins in the sand, a pass
 * in the snow, and the plants between them. Country is the entry and runs the rest in a fixed
 * order, landmarks first, so that their Keep calls come before Wilds, Palms, Groups and Roadside
 * fill the ground. The methods share Land, the river courses White and Black, and one Random, so a
 * changed order or an added draw shifts what later calls get. Plants are spread by density
 * functions of x and z, in which a factor of zero leaves a place bare.
 */
using World;
using static World.Noise;

namespace Atlas;

/// <summary>Palms and rivers, and what the sand and the snow hide.</summary>
public sealed partial class HotanPlace
{
    readonly Kind _palm = new("palm", Class.Tree, Plants.Palm, 4),
        _poplar = new("poplar", Class.Tree, i => Spire.Poplar.Build(i), 2, i => Spire.Poplar.Build(i, true)),
        _fir = new("fir_tree", Class.Tree, i => Spire.Fir.Build(i), 2, i => Spire.Fir.Build(i, true)),
        _juniper = new("juniper_bush", Class.Soft, i => Plants.Bush(i, Colour.Of(0x8CA070), Colour.Of(0x48644C), size: 8), 3)
        { Shade = 16, Seen = 900 },
        _thorn = Wastes.Thorns(Colour.Of(0xCDBE80), Colour.Of(0x8E8054)),
        _grit = new("fx_grit", Class.Soft, i => Desert.Gravel(i, Colour.Of(0xC8A480)), 3) { Seen = 700, Shade = 0 };

    void Palms()
    {
        var beds = Lay("planted_parapet", Class.Obstacle);
        // Two rows mirrored about x 960, whose distance follows z: 110 at 610, 92 at 700 and 860,
        // 66 at 1060 and 1230. The pair at z 700 thus stands at x 868 and 1052.
        foreach (int x in new[] { -1, 1 }) foreach (float z in new[] { 610f, 700, 860, 1060, 1230 })
        {
            var p = new Vector2(960 + x * (z > 1000 ? 66 : z > 650 && z < 900 ? 92 : 110), z);
            Put(_palm, p.X, p.Y, Turn, Random.Next(1, 1.25f));
            beds.Lathe(Stuff.Adobe, new(p.X, Top, p.Y), Colour.Of(0xEFCB9C), 10, 40, new(9, -1), new(8.4f, 3.4f), new(7.4f, 3.6f),
                new(7, 2), new(0, 2.4f));
        }
        Scatter(44, new(Low + 40, Low + 40, High - 40, 1500), 10, (x, z) => Behind(x, z) < -24, (x, z) =>
        {
            Put(_palm, x, z, Turn, Random.Next(0.8f, 1.25f));
            Take(x, z, 12);
        }, 60);
        Scatter(40, new(Low + 40, Low + 40, High - 40, 1500), 4, (x, z) => Behind(x, z) < -24,
            (x, z) => Put(Random.Next(2) == 0 ? Kinds.Bloom : Kinds.Bush, x, z, Turn, Random.Next(0.7f, 1.2f)), 40);
        foreach (var ahead in Ahead)
            Grow(Area.Round(Middle + ahead * 940, 230), 58, (x, z) => 0.6f * Step(0.42f, 0.56f, Layers(x / 130 + 3, z / 130 + 3, 2)),
                (_, chance) => (chance < 0.7f ? _palm : Kinds.Bush, 1.1f), 10, 20, 0.7f, -3, 45);
        // green bands along the water
        Grow(new(-1560, -1880, 3460, 2300), 86,
            (x, z) => River(x, z) is > 104 and < 300 ? 0.5f * Step(300, 220, River(x, z)) * Step(0.40f, 0.52f, Layers(x / 180 + 9, z / 180 + 9, 2))
            : 0, (_, chance) => (chance < 0.55f ? _palm : chance < 0.85f ? _poplar : Kinds.Bush, 1.1f), 8, 18, 0.7f, -3, 41);
        Grow(new(-1880, 2150, 3780, 3780), 120, (x, z) => 0.4f * Step(0.5f, 0.6f, Layers(x / 300 + 5, z / 300 + 5, 3)),
            (_, chance) => (chance < 0.7f ? _fir : Kinds.Boulder, 1.1f), 20, 20, 0.8f, -3, 43);
        Grow(new(-1000, -260, 2900, 1260), 92, (x, z) => 0.62f * Groves(x, z),
            (_, chance) => (chance < 0.62f ? _palm : chance < 0.8f ? Kinds.Olive : Kinds.Bush, 1.1f), 10, 20, 0.6f, -3, 44);
        bool Bank(float x, float z) => River(x, z) is > 92 and < 330 || Groves(x, z) > 0.4f;
        // The gap of 34 on both sides of z 960 matches the bridges that Rivers sets at that z;
        // move both together.
        Sow(Leafage.Cell.Reeds, 14, (x, z) => River(x, z) is > 74 and < 98 && MathF.Abs(z - 960) > 34   // none through the bridges
            && Smooth(x / 30, z / 30) > 0.4f ? 0.7f : 0, Colour.Of(0xB4BC68));
        Sow(Leafage.Cell.Daisies, 7, (x, z) => Bank(x, z) ? Patch(x, z, 61, 60) * 0.4f * Grassy(x, z) : 0, Vector3.One);
        // && binds before ||, so Free and Outside limit the turf within the town, while banks get
        // it regardless of both.
        Sow(Leafage.Cell.Turf, 6, (x, z) => Bank(x, z) || Free(x, z, 3) && Outside(x, z) < 0 ? Grassy(x, z) * 0.9f : 0);
        Sow(Leafage.Cell.Sedge, 8, (x, z) => Outside(x, z) > 60 && Smooth(x / 24, z / 24) > 0.70f ? 0.14f : 0, Colour.Of(0xD8C27C));
        // Chance sets the size as well as the kind: 0.5 gives a juniper at 1.25, 0.9 a pebble at
        // 1.61.
        Grow(new(-1900, 2080, 3820, 3820), 58,
            (x, z) => 0.75f * Snow(z) * Step(0.46f, 0.60f, Layers(x / 240 + 30, z / 240 + 30, 2, 0, 72)) * Step(0.3f, 0.8f, Ground.At(x, z).Grass),
            (_, chance) => (chance < 0.7f ? _juniper : Kinds.Pebble, 0.8f + 0.9f * chance), 8, 14, 0.7f, -3, 48);
        // The reversed edges make the factor fall: full turf up to a slope of 0.4, none from 0.7.
        Sow(Leafage.Cell.Turf, 6, (x, z) => 0.85f * Snow(z) * Grassy(x, z) * Step(0.7f, 0.4f, Land.Slope(x, z)));
        Sow(Leafage.Cell.Sedge, 9, (x, z) => 0.34f * Snow(z) * Patch(x, z, 73, 70, 0.5f, 0.66f), Colour.Of(0xE0CC8C));
        Sow(Leafage.Cell.Heather, 7, (x, z) => Snow(z) * Patch(x, z, 62, 80, 0.48f, 0.60f) * 0.55f, new(1, 0.95f, 1));
    }

    void Country()
    {
        Arenas.Build(this, 5);
        Rivers();
        Ferry();
        Sands();
        Heights();
        BeforeGates();
        Wilds();
        Palms();
        Groups();
        Roadside(Kinds.Lamp[0], 60);
    }

    /// <summary>The ferry between the bridge and the street of bones.</summary>
    void Ferry()
    {
        var boat = Eastern.Sampan(58).Named("sampan_hull", Class.Obstacle);
        // Everything is measured from White(z), the x of the western river at that z, so boats,
        // lamps and kept ground follow when its course changes.
        foreach (float z in new[] { 840f, -980 })
        {
            Set(boat, new(White(z) + 66, Stream + 1, z), MathF.PI / 2 + 0.1f);
            Put(Kinds.Lamp[0], White(z) + 112, z - 22, 0, 1, 0);
            Keep(White(z) + 120, z, 40);
        }
    }

    void Rivers()
    {
        Vector3 white = Colour.Of(0xF2F6EC), black = Colour.Of(0x3E5A50);
        foreach (bool west in new[] { true, false })
        {
            Func<float, float> at = west ? White : Black;
            float x0 = west ? -1920 : 2480;
            string name = west ? "white_jade_water" : "black_jade_water";
            // Three sheets join at SouthEnd and NorthEnd: a narrow one with fine cells between,
            // wide ones with coarse cells for the lakes. They must keep meeting at these z values,
            // or a gap or an overlap appears in the water.
            Flow(name, SouthEnd, NorthEnd, 300, 20);
            Flow(name + "_south", SouthEnd - Lakes, SouthEnd, 520, 60);
            Flow(name + "_north", NorthEnd, NorthEnd + Lakes, 520, 60);
            Set(Eastern.Bridge(236, 48, 20, 24), new(at(960), -38, 960));
            Part[] stones = [.. Enumerable.Range(1, 4).Select(i => Desert.Jade(i, west ? white : black))];
            for (int i = 0; i < 46; i++)
            {
                // i % 2 * 2 - 1 gives -1 and 1 in turn, so the stones alternate between the banks,
                // 60 to 112 from the middle of the river.
                float z = Random.Next(-1800, 3700f), x = at(z) + (i % 2 * 2 - 1) * Random.Next(60, 112f);
                if (MathF.Abs(z - 960) > 60) Put(stones[i % 4], x, z, Turn, Random.Next(0.4f, 1.5f), 2);
            }
            Part tent = World.Caravan.Tent(west ? Colour.Of(0x2A8C90) : Colour.Of(0xC6422E));
            for (int i = 0; i < 4; i++)
            {
                float z = 1080 + i * 64, x = at(z) + (west ? 190 : -190) + Random.Next(-20, 20f);
                Put(tent, x, z, i, 1, 0);
                Keep(x, z, 30);
            }

            void Flow(string part, float from, float to, float wide, float cell)
            {
                // The sheet lies around a fixed x, not around the course, so it has to be wide
                // enough for the bends: the long western one covers x -1200 to -600.
                float middle = west ? -900 : 2840;
                Waters.Add(new Water(part, Stream, new(middle - wide, from, middle + wide, to))
                {
                    Cell = cell, Clear = 9, Deep = west ? Colour.Of(0x4FA8B0) : Colour.Of(0x2E7C80), Shallow = Colour.Of(0xA8D8C8)
                }.Fill(Land));
            }
        }
    }

    /// <summary>The gate of a city that nobody remembers, up to its shoulders in sand; bones; a fort that the dunes eat.</summary>
    void Sands()
    {
        Put(Desert.SunkenGate().SimpleFrom(900), Sunken.X, Sunken.Y, 0.1f, 1, 0);
        Keep(Sunken.X, Sunken.Y, 170);
        for (int i = 0; i < 6; i++)
        {
            // Integer division makes three rows of two: i = 3 gives x +83 and z +204 from the
            // gate. The depth comes from Hash of i, so it draws nothing from Random.
            float x = Sunken.X + (i % 2 * 2 - 1) * 74 + i * 3, z = Sunken.Y + 130 + i / 2 * 74;
            Put(Desert.Leaning(i), x, z, i, 1, 12 + 16 * Hash(i, 4));
            Keep(x, z, 24);
        }
        // The last argument is how deep the part sinks below the ground at its middle. The drop to
        // the lowest ground within 200, plus 16, keeps the bones from hanging over a slope.
        Put(Desert.Bones(), Bones.X, Bones.Y, 3.9f, 1.25f, Land.On(Bones.X, Bones.Y) - Lowest(Bones.X, Bones.Y, 200) + 16);
        Keep(Bones.X, Bones.Y, 250);
        Part tower = Oasis.Bastion(28, 92);
        var ruin = Lay("sunken_wall");
        Vector2[] square = [new(-150, -130), new(150, -130), new(150, 130), new(-150, 130)];
        // Corner i and the next one bound a side; % 4 closes the square. The towers sink by 10,
        // 32, 54 and again 10, and the walls start lower as i grows.
        for (int i = 0; i < 4; i++)
        {
            Vector2 a = Fort + square[i], b = Fort + square[(i + 1) % 4];
            Put(tower, a.X, a.Y, i, 1, 10 + 22 * (i % 3));
            Keep(a.X, a.Y, 40);
            // The last side breaks off after 104 of its 260, and the side with i = 2, to the
            // north, has no wall at all.
            if (i == 3) b = Vector2.Lerp(a, b, 0.4f);
            Vector2 d = Vector2.Normalize(b - a) * 18;   // into the towers, which are narrower at their top
            float low = Land.On(Fort.X, Fort.Y) - 8 - 7 * i;
            if (i != 2) Oasis.Wall(ruin, new(a.X + d.X, low, a.Y + d.Y), new(b.X - d.X, low, b.Y - d.Y), 50);
        }
        Keep(Fort.X, Fort.Y, 150);
        Put(Oasis.WindTower(), Fort.X + 30, Fort.Y + 20, 0.4f, 1, 26);
    }

    /// <summary>A ring of jade on the pass, flags in the wind, a watch over the valley.</summary>
    void Heights()
    {
        Put(Highland.JadeGate().Named("jade_ring_pillar_bldg", Class.Obstacle).SimpleFrom(900), Ring.X, Ring.Y, 0, 1, 12);
        Keep(Ring.X, Ring.Y, 190);
        Part flag = Highland.FlagPole(96), cairn = Highland.Cairn(1), tower = Highland.Tower(16, 136);
        for (int i = 0; i < 7; i++)
        {
            float a = i * 0.9f;
            Put(flag, Shrine.X + MathF.Cos(a) * 96, Shrine.Y + MathF.Sin(a) * 96, a);
        }
        Put(Highland.Tower(20, 110), Shrine.X, Shrine.Y, 0.6f, 1, 3);
        Keep(Shrine.X, Shrine.Y, 150);
        foreach (var (x, z) in new[] { (260f, 50f), (170, -120), (-190, 90) })
        {
            Put(tower, Watch.X + x, Watch.Y + z, x, 1, 3);
            Keep(Watch.X + x, Watch.Y + z, 50);
        }
        // Ways that end beyond z 2000 get cairns from index 12 on. The bound of Length - 3 keeps i
        // + 1 within the array, and a way of 15 points or fewer gets none.
        foreach (var way in Ways.All.Where(w => w.Points[^1].Y > 2000)) for (int i = 12; i < way.Points.Length - 3; i += 30)
        {
            var d = Vector2.Normalize(way.Points[i + 1] - way.Points[i]);
            // (-d.Y, d.X) is the direction turned left: on a way to the north, d = (0, 1), the
            // cairn stands to the west, 14 past the width.
            var p = way.Points[i] + new Vector2(-d.Y, d.X) * (way.Width + 14);
            if (Snow(p.Y) > 0.4f && Free(p.X, p.Y, 6, 3)) Put(cairn, p.X, p.Y, i, 2.2f, 0);
        }
    }

    /// <summary>Where the gates look: west, east and south.</summary>
    static readonly Vector2[] Ahead = [-Vector2.UnitX, Vector2.UnitX, -Vector2.UnitY];

    /// <summary>Travellers who rest before the gates.</summary>
    void BeforeGates()
    {
        Vector3[] hues = [Colour.Of(0x2A8C90), Colour.Of(0xFBEBCB), Colour.Of(0xC6422E)];
        foreach (var ahead in Ahead) World.Caravan.Wait(this, Random, Middle + ahead * (High - Middle.X), ahead, hues);
    }

    /// <summary>Rock, gravel and thorns between the landmarks of the sand.</summary>
    void Wilds()
    {
        // Zero near the town and within 340 of a river, since && binds before ||; elsewhere the
        // groves and the snow take their share away. The spreads below all build on it.
        float Dry(float x, float z) => Outside(x, z) < 200 && Behind(x, z) < 200 || River(x, z) < 340 ? 0 : (1 - Groves(x, z)) * (1 - Snow(z));
        Strew(110, Wastes.Fins(Colour.Of(0xF4CE9C)), 0.5f, (x, z) => Dry(x, z) > 0.5f);
        Grow(All, 96, (x, z) => 0.7f * Dry(x, z) * Step(0.42f, 0.56f, Layers(x / 210 + 40, z / 210 + 40, 2, 0, 71)),
            (_, _) => (_grit, 1), 12, 10, 0.4f, -3, 46);
        Grow(All, 84, (x, z) => Dry(x, z) * (0.2f + 0.6f * Wastes.Hollow(Dune(x, z))),
            (_, chance) => (_thorn, 0.9f + 0.9f * chance), 8, 14, 0.6f, -3, 47);
        Sow(Leafage.Cell.Sedge, 10, (x, z) => 0.6f * Dry(x, z) * Wastes.Hollow(Dune(x, z)) * Step(0.4f, 0.6f, Smooth(x / 50, z / 50)),
            Colour.Of(0xDCC884));
        // the open slopes bear less, in drifts of their own
        Sow(Leafage.Cell.Sedge, 8, (x, z) => 0.34f * Dry(x, z) * Patch(x, z, 74, 70, 0.43f, 0.58f), Colour.Of(0xDCC07C));
        Sow(Leafage.Cell.Twigs, 9, (x, z) => Smooth(x / 30 + 9, z / 30, 0, 3) > 0.66f ? 0.16f * Dry(x, z) : 0, Colour.Of(0xA88868));
    }
}
