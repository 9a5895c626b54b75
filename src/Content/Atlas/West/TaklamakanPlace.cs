/*
 * Shapes and fills the desert: ground height, roads and soil colours, then the inn, the sunken
 * city, the bones, the throne, the camp and the planting. Wild, Lead and Lies describe the land;
 * Furnish places things on it, and several of its helpers read heights from Land and distances
 * from Ways. Points are Vector2 values whose Y is the world's z. Dune and Shore serve height,
 * colour and planting alike, so a change to either moves all three. Helpers claim ground with
 * Take, Keep and Taken and test it with Free, which makes their order in Furnish matter.
 */
using Studio;
using World;
using static World.Noise;

namespace Atlas;

/// <summary>
/// Dunes as high as towers. Between them a lake like a new moon with an inn for caravans, a city up to its shoulders in sand, bones as long as a
/// street, and in the farthest corner the one to whom they belong.
/// </summary>
public sealed partial class TaklamakanPlace() : TownPlace("taklamakan", 9)
{
    /// <summary>
    /// Sites below is built from these points, and static fields are set in the order they are
    /// written, so the points must stay above it.
    /// </summary>
    public static readonly Vector2 Gate = new(500, 1300), Moon = new(500, 820), City = new(2340, 700), Bones = new(560, -660),
        Throne = new(2700, 2900),
        Windows = new(-1180, 2560), Robbers = new(1500, 2300), Shafts = new(2500, -1100);
    const float Shallow = Square - 8, Radius = 250;

    public static readonly Air Heat = Moods.Dust.Air with
    {
        SunDirection = Vector3.Normalize(new(-0.74f, 0.44f, 0.40f)), SunColour = new(1, 0.80f, 0.52f), SunStrength = 3,
        Zenith = new(0.08f, 0.38f, 0.74f),
        Horizon = new(0.70f, 0.84f, 0.90f), FogColour = new(0.96f, 0.80f, 0.62f), FogStart = 700, FogEnd = 7600
    };

    protected override Vector3 Slabs { get; } = Colour.Of(0xF2CE98);
    protected override Hours Hours => new(Moods.Dust with { Air = Heat }) { Night = Moods.Starlit };

    readonly Kind _palm = new("palm", Class.Tree, Plants.Palm, 4), _thorn = Wastes.Thorns(Colour.Of(0xCDBE80), Colour.Of(0x8E8054)),
        _snag = Wastes.Snags(), _poplar = new("poplar", Class.Tree, i => Spire.Poplar.Build(i), 2, i => Spire.Poplar.Build(i, true)),
        _grit = new("fx_grit", Class.Soft, i => Desert.Gravel(i, Colour.Of(0xC8A480)), 3) { Seen = 700, Shade = 0 },
        _worn = new("wind_rock", Class.Obstacle, i => Wastes.Blasted(i, new(34 + 9 * i, 52 + 12 * i, 26 + 5 * i), Colour.Of(0xDDA878),
            Colour.Of(0xF4CE98)), 4)
        { Shade = 60, Near = 900 };

    readonly Part _camel = Herd.Camel().Named("camel_stall", Class.Obstacle);

    /// <summary>Places where the wind has left the ground nearly level: how wide, and how high they lie.</summary>
    static readonly (Vector2 At, float R, float High)[] Sites =
    [
        (Gate, 460, Square), (Moon, 460, Square), (City, 1060, -44), (Bones, 900, -50), (Throne, 660, -70), (Windows, 460, 10), (Robbers, 330, 0),
        (Shafts, 420, -30)
    ];

    /// <summary>Below 0 in the water: a round lake from which the dune has bitten a piece.</summary>
    static float Shore(float x, float z) => MathF.Max(To(x, z, Moon) - Radius, 236 - To(x, z, Moon - new Vector2(0, 150)));

    /// <summary>Where a place lies on its dune, as <see cref="Wastes.Blown"/> counts.</summary>
    static float Dune(float x, float z)
    {
        // Counts dunes along the direction (0.42, 0.9), about 640 apart, and bends their lines
        // with slow noise. Only the fraction is kept: 3.25 becomes 0.25. Floor rounds down, so
        // -0.3 becomes 0.7 and negative coordinates also end up between 0 and 1.
        float phase = (x * 0.42f + z * 0.9f) / 640 + Layers(x / 1000 + 40, z / 1000 + 40, 2, 0, 12) * 2.4f;
        return phase - MathF.Floor(phase);
    }

    static float Dunes(float x, float z)
    {
        float t = Dune(x, z);
        // The height climbs over the first 0.7 of a dune and drops over the last 0.3, a long back
        // and a steep face. Both branches give 0 at the ends, so nothing jumps where t wraps from
        // 1 to 0. With Smooth between 0 and 1 the result runs from -30 in a trough to at most 166
        // on a crest.
        return (t < 0.7f ? Step(0, 0.7f, t) : Step(1, 0.7f, t)) * (46 + 150 * Smooth(x / 800 + 20, z / 800 + 20, 0, 13)) - 30;
    }

    protected override float Wild(float x, float z)
    {
        float small = Layers(x / 210 + 60, z / 210 + 60, 3, 0, 64) - 0.5f, y = Dunes(x, z) + 10 * small;
        // the great dune behind the lake, whose crest is as sharp as a knife
        float ridge = To(x * 0.55f + Moon.X * 0.45f, z, Moon - new Vector2(0, 520));
        // The ridge is 96 high within 20 of its centre and gone at 300. Distance in x is shrunk by
        // 0.55, which stretches it to about 545 that way. The higher surface wins; away from the
        // ridge the second value is 0, so dune troughs below 0 are filled up to it.
        y = MathF.Max(y, 96 * Step(300, 20, ridge));
        foreach (var (at, r, high) in Sites)
        {
            float d = To(x, z, at);
            // The pull is 0 at the rim r, so no edge shows, and full inside 0.52 r: for Bones,
            // with 900, that is 468. The small bumps return between 120 and 260 from the middle.
            // Sites act in list order; Gate and Moon overlap, but both lie at Square.
            if (d < r) y = float.Lerp(y, high + small * 7 * Step(120, 260, d), Step(r, r * 0.52f, d));
        }
        // Has to follow the sites, as the Moon site would fill the hole again. Shore makes a
        // crescent of the disc: at its middle it is max(-250, 236 - 150) = 86, dry land, while 200
        // further up z it is max(-50, 236 - 350) = -50, water. The ground starts to sink 16 ashore
        // and is fully down 26 inside, 20 under the surface.
        if (To(x, z, Moon) < 420) y = float.Lerp(y, Shallow - 20, Step(16, -26, Shore(x, z)));
        return y + Ranges(x, z, 900);
    }

    /// <summary>
    /// Pieces share end points so that they meet: the first way stops at door, where the street
    /// through the city begins, and that street ends at City + 560 in x, where the next one starts.
    /// Wind and Camp later measure distances to these ways.
    /// </summary>
    protected override void Lead()
    {
        Vector2 yard = Gate + new Vector2(0, 40), door = City + new Vector2(-560, 0);
        Ways.Join(Gate + new Vector2(250, 0), door, 19);
        Ways.Lay([door, City + new Vector2(-250, 8), City + new Vector2(0, -10), City + new Vector2(260, 6), City + new Vector2(560, 0)], 19);
        Ways.Join(City + new Vector2(560, 0), new(3820, 1250), 18);
        Ways.Join(Gate - new Vector2(250, 0), new(-1900, 760), 19);
        Ways.Join(Gate + new Vector2(-250, -40), Bones + new Vector2(-640, 190), 14);
        Ways.Join(City + new Vector2(40, 0), Robbers + new Vector2(230, 0), 12);
        Ways.Join(Gate + new Vector2(250, 0), Robbers - new Vector2(90, 210), 10);   // what was taken on the road went this way
        Ways.Join(City + new Vector2(300, 20), Throne - new Vector2(60, 520), 14);
        Ways.Join(yard + new Vector2(-240, 130), Windows + new Vector2(130, -260), 12);
        Ways.Join(Bones + new Vector2(780, 120), Shafts + new Vector2(-220, 60), 12);
        Ways.Join(Shafts + new Vector2(-40, 250), City + new Vector2(0, -420), 12);
    }

    protected override Soil Lies(float x, float z, float y, float slope)
    {
        float n = Layers(x / 26 + 160, z / 26 + 160, 3, 0, 131), broad = Layers(x / 160 + 30, z / 160 + 30, 3), shore = Shore(x, z),
            lush = Step(110, 30, shore + 60 * (broad - 0.5f)) * Step(-8, 8, shore);
        var sand = Vector3.Lerp(Colour.Of(0xE6A868), Colour.Of(0xF2C68C), broad);
        // level is 1 within half a site's radius and 0 at its rim, taken from the site that gives
        // most; Blown receives 0 in the heart of a site and 1 on open sand. Max throws on an empty
        // list, so Sites needs an entry.
        float level = Sites.Max(s => Step(s.R, s.R * 0.5f, To(x, z, s.At)));
        sand = Wastes.Blown(sand, Dune(x, z), 1 - level);
        float dead = Step(560, 240, To(x, z, Throne));   // nothing golden is left round its master
        var c = Vector3.Lerp(Vector3.Lerp(sand, Colour.Of(0xA98F84), 0.8f * dead), Vector3.Lerp(Colour.Of(0x9CB45C), Colour.Of(0x7EA050), n), lush);
        if (To(x, z, Moon) < 320 && y < Shallow) c *= Vector3.Lerp(Vector3.One, new(0.45f, 0.72f, 0.74f), Step(0, 12, Shallow - y));
        var soil = Painted(c, sand: 0.92f * (1 - lush), earth: 0.08f * (1 - lush));
        Tread(ref soil, x, z, n);
        return soil;
    }

    /// <summary>
    /// Green and Between come last, after the buildings and camps have claimed their ground. Camp
    /// also relies on the ways from Lead.
    /// </summary>
    protected override void Furnish()
    {
        // The Shallow passed here is the class constant, a height; the one in the braces is a
        // colour of Water.
        Waters.Add(new Water("moon_water", Shallow, Area.Round(Moon, Radius + 40))
        {
            Deep = Colour.Of(0x2E8C98), Shallow = Colour.Of(0xA4DCC8), Clear = 9, Cell = 16
        }.Fill(Land));
        Inn();
        Buried();
        Giant();
        Lord();
        Wind();
        Camp();
        Green();
        Between();
    }

    /// <summary>Walls against the sand, rooms for the night, and a market that opens when somebody comes.</summary>
    void Inn()
    {
        Pave(420, 1160, 580, 1460);
        Plot Form(EarthHouse h) => new(h.Build(), h.Width + 1, h.Depth);
        Plot[] rows = [Join(Form(new(64, 48, 2) { Seed = 1, Shade = true }), Form(new(52, 48, 1) { Seed = 2, Dome = true })),
            Join(Form(new(58, 46, 1) { Seed = 5, Shade = true }), Form(new(60, 48, 2) { Seed = 4 }))];
        Line(334, East, rows, (1300, 1560));
        Line(666, West, rows, (1300, 1560));
        Row(new(370, 1500), new(630, 1500), South, rows, 8, 4, (_, _) => Square + 0.2f);
        foreach (var (x, z) in new[] { (270f, 1575f), (730, 1575) })
        {
            Set(Oasis.WindTower(13, 112, (int)x), new(x, Square - 2, z));
            Take(x, z, 18);
        }
        Vector3[] hues = [Colour.Of(0x2A8C90), Colour.Of(0xFBEBCB), Colour.Of(0xC6422E)];
        for (int i = 0; i < 3; i++) Stall(i + 1, new(368, Square + 0.2f, 1186 + i * 46), East + 0.05f * i);
        Part brazier = Den.Brazier(1.2f);
        foreach (var (x, z, turn) in new[] { (640f, 1190f, 2.2f), (672, 1228, 1.2f), (636, 1262, 2.8f), (690, 1170, 0.4f) })
        {
            Put(_camel, x, z, turn, 1, 0);
            Take(x, z, 16);
        }
        foreach (var (x, z) in new[] { (410f, 1150f), (590, 1150), (410, 1290), (590, 1290) })
        {
            Put(brazier, x, z, 0, 1, 0);
            Take(x, z, 8);
        }
        World.Caravan.Wait(this, Random, Gate + new Vector2(250, -20), Vector2.UnitX, hues);
        World.Caravan.Wait(this, Random, Gate - new Vector2(250, 20), -Vector2.UnitX, hues);
        var cloth = Lay("fx_cloth", Class.Soft);
        cloth.FlagLine(new(352, Square + 56, 1310), new(648, Square + 60, 1310), 18,
            [Colour.Of(0xC6422E), Colour.Of(0xF3D27E), Colour.Of(0x2A8C90)], 6, 3, 2, true);
    }

    /// <summary>Roofs that were three storeys up. The street still leads from gate to gate.</summary>
    void Buried()
    {
        // i runs from 1 to 6 and sets size, seed and looks: i = 4 gives 70 by 52 with a third
        // number of 2, a dome and Rose walls. The whole city shares these six parts.
        Part[] homes = [.. Enumerable.Range(1, 6).Select(i => (new EarthHouse(50 + i * 5, 46 + i % 3 * 6, 2 + i % 2)
        {
            Seed = i, Dome = i == 4, Walls = i % 2 == 0 ? Oasis.Rose : Oasis.Earth
        }).Build().Named("buried_roofed_house", Class.Obstacle).SimpleFrom(500))];
        Part tower = Oasis.WindTower(14, 126, 3).Named("buried_pillar_tower", Class.Obstacle).SimpleFrom(600),
            bastion = Oasis.Bastion(30, 92).SimpleFrom(600);
        int k = 0;
        foreach (int side in new[] { -1, 1 }) for (int row = 0; row < 3; row++) for (int i = 0; i < 7; i++)
        {
            // The scatter comes from Hash on the indices, so a house keeps its spot whatever is
            // drawn from Random elsewhere. The grid of 140 by 128 is loosened by up to 25 and 15,
            // and deep runs from 14 to 48, with Hash between 0 and 1.
            float x = City.X - 420 + i * 140 + 50 * (Hash(i, row, 5) - 0.5f) + row * 20,
                z = City.Y + side * (110 + row * 128 + 30 * (Hash(i, row, 6) - 0.5f)),
                deep = 14 + 34 * Hash(i, row * 2 + side, 7);
            // Drops about a quarter of the houses and those without room. k moves on only for
            // houses that are placed, so the six shapes follow in turn without gaps.
            if (Hash(i, row * 3 + side, 8) < 0.24f || !Free(x, z, 34, 12)) continue;
            var sunk = Matrix4x4.CreateFromYawPitchRoll((side < 0 ? North : South) + 0.16f * (Hash(i, row, 9) - 0.5f),
                0.10f * (Hash(i, row, 10) - 0.5f),
                0.12f * (Hash(i, row, 11) - 0.5f));
            Pose(homes[k++ % 6], sunk * Matrix4x4.CreateTranslation(x, Land.On(x, z) - deep, z));
            Take(x, z, 36);
        }
        foreach (var (x, z, deep) in new[] { (-330f, -300f, 40f), (150, 330, 24), (370, -250, 52), (-120, 420, 60) })
        {
            if (!Free(City.X + x, City.Y + z, 10)) continue;
            Pose(tower, Matrix4x4.CreateFromYawPitchRoll(x, 0.06f, -0.08f) * Matrix4x4.CreateTranslation(City.X + x,
                Land.On(City.X + x, City.Y + z) - deep, City.Y + z));
            Take(City.X + x, City.Y + z, 20);
        }
        // two gates, and what is left of the wall between them
        Part gate = Oasis.Gate(30, 128).Named("buried_pillar_door", Class.Obstacle).SimpleFrom(1100);
        foreach (int side in new[] { -1, 1 })
        {
            Pose(gate, Matrix4x4.CreateScale(1.3f) * Matrix4x4.CreateFromYawPitchRoll(side < 0 ? West : East, 0.03f, 0.05f * side)
                * Matrix4x4.CreateTranslation(City.X + side * 530, Land.On(City.X + side * 530, City.Y) - 34, City.Y));
            // Claims the two flanks of the gate, from 40 to 130 on either side, and leaves 80 open
            // in the middle for the street.
            Taken.Add(new(City.X + side * 530 - 50, City.Y - 130, City.X + side * 530 + 50, City.Y - 40));
            Taken.Add(new(City.X + side * 530 - 50, City.Y + 40, City.X + side * 530 + 50, City.Y + 130));
            foreach (int z in new[] { -1, 1 })
            {
                Put(bastion, City.X + side * 500, City.Y + z * 330, 0, 1, 34 + 20 * side);
                Take(City.X + side * 500, City.Y + z * 330, 40);
            }
        }
        // the dome of a temple, to which the doves still come
        var dome = new Part("temple_dome_roof", Class.Obstacle) { Near = 1500, Shade = 110 };
        dome.Place(Turquoise.Dome(86, 40), Vector3.Zero);
        Pose(dome, Matrix4x4.CreateFromYawPitchRoll(0, 0.12f, 0.07f) * Matrix4x4.CreateTranslation(City.X + 60,
            Land.On(City.X + 60, City.Y - 470) - 34, City.Y - 470));
        Take(City.X + 60, City.Y - 470, 100);
    }

    /// <summary>A street could lead between its ribs, and one does.</summary>
    void Giant()
    {
        const float size = 3.5f;
        Part bones = Desert.Bones();
        bones.Near = 4000;
        Put(bones, Bones.X, Bones.Y, MathF.PI / 2 + 0.08f, size, 22);
        Taken.Add(new(Bones.X - 900, Bones.Y - 60, Bones.X + 420, Bones.Y + 60));
        Keep(Bones.X - 660, Bones.Y, 130);
        // Marks nine pairs of ribs, 190 to either side. They stand 36 * 3.5 * 1.02, about 128.5,
        // apart and keep 44 round each, so some 40 stays open between them. A new size moves them
        // along x, but the 190 and the strip above are fixed and need changing by hand.
        for (int i = 0; i < 9; i++) foreach (int side in new[] { -1, 1 })
            Keep(Bones.X + (-110 + i * 36) * size * 1.02f, Bones.Y + side * 190, 44);
    }

    /// <summary>Basalt, ribs and blue fire round a seat that is too large for any man.</summary>
    void Lord()
    {
        Part basalt = Desert.Basalt(3, 64), rib = BoneThrone.Rib(), throne = BoneThrone.Seat(), fire = BoneThrone.Fire();
        Put(throne, Throne.X, Throne.Y + 250, South, 1, 3);
        Take(Throne.X, Throne.Y + 250, 90);
        for (int i = 0; i < 12; i++)
        {
            float a = (i + 0.5f) * MathF.Tau / 12, x = Throne.X + MathF.Cos(a) * 350, z = Throne.Y + MathF.Sin(a) * 350;
            // Ribs 8 and 9 would stand at 255 and 285 degrees, on either side of the low z
            // direction. The way from the city arrives there, at Throne - (60, 520), and the seat
            // faces it.
            if (i is 8 or 9) continue;   // where one enters
            Put(rib, x, z, MathF.Atan2(-MathF.Cos(a), -MathF.Sin(a)) + MathF.PI, 0.9f + 0.25f * Hash(i, 1, 15), 10);
            Take(x, z, 24);
            if (i % 2 == 0) continue;
            Put(fire, Throne.X + MathF.Cos(a) * 285, Throne.Y + MathF.Sin(a) * 285, a, 1, 0);
            Take(Throne.X + MathF.Cos(a) * 285, Throne.Y + MathF.Sin(a) * 285, 12);
        }
        for (int i = 0; i < 7; i++)
        {
            // The angles run from -0.25 to 3.47, about -14 to 199 degrees, which keeps the side of
            // the entrance open.
            float a = i * 0.62f - 0.25f, x = Throne.X + MathF.Cos(a) * 470, z = Throne.Y + MathF.Sin(a) * 470;
            Put(basalt, x, z, i, 0.8f + 0.5f * Hash(i, 2, 15), 4);
            Take(x, z, 70);
        }
        Fog(Throne, 420, 26, new(0.56f, 0.62f, 0.74f), 0.12f, 16);
    }

    /// <summary>Where the wind has been at work: windows in the rock, towers on stalks, old wells in a row.</summary>
    void Wind()
    {
        Put(Desert.Window(300, 230), Windows.X, Windows.Y, 0.5f, 1, 14);
        Keep(Windows.X, Windows.Y, 260);
        foreach (var (x, z, r, high) in new[] { (-1560f, 1700f, 110f, 150f), (-1480, 3330, 130, 190), (-350, 3200, 120, 170),
            (3480, -500, 120, 180), (-1500, -600, 130, 160) })
        {
            if (Ways.Near(x, z).Away < r * 1.4f) continue;
            Put(Desert.Mesa((int)r, r, high), x, z, 0, 1, 6);
            Keep(x, z, r * 1.4f);
        }
        for (int i = 0; i < 34; i++)   // all worn by the same wind
        {
            float x = Shafts.X + (Hash(i, 1, 17) - 0.5f) * 900, z = Shafts.Y + (Hash(i, 2, 17) - 0.5f) * 800, size = 0.6f + 0.9f * Hash(i, 3, 17);
            // A rock needs 60 times its size free and fairly even ground: if Lowest gives more
            // than 16 under the middle, its foot could hang in the air and the try is dropped.
            // Fewer than 34 rocks may result.
            if (!Free(x, z, 60 * size, 34) || Lowest(x, z, 40) < Land.On(x, z) - 16) continue;
            Put(_worn, x, z, 0.4f + 0.2f * Hash(i, 4, 17), size, lift: -6);
            Keep(x, z, 62 * size);
        }
    }

    /// <summary>Men who wait for caravans, and one that did not get away.</summary>
    void Camp()
    {
        Part[] tents = [Rural.Tent(1), Rural.Tent(2)];
        Put(Rural.Fire(), Robbers.X, Robbers.Y, 0, 1.2f, 0);
        for (int i = 0; i < 5; i++)
        {
            // Five tents at steps of 1.05 fill the circle from 0.6 to 4.8. The gap that remains,
            // about 2.1 wide, takes in the +x side, where the way from the city ends.
            float a = i * 1.05f + 0.6f;
            Put(tents[i % 2], Robbers.X + MathF.Cos(a) * 92, Robbers.Y + MathF.Sin(a) * 92, MathF.Atan2(MathF.Cos(a), MathF.Sin(a)), 1.1f, 1);
            Take(Robbers.X + MathF.Cos(a) * 92, Robbers.Y + MathF.Sin(a) * 92, 24);
        }
        Take(Robbers.X, Robbers.Y, 24);
        for (int i = 0; i < 3; i++) Put(Den.Loot(i), Robbers.X - 70 - 26 * i, Robbers.Y - 60 + 20 * i, i, 1, 0);
        // what came with the goods: two carts, their camels, crates that nobody has opened yet
        Part[] taken = [World.Caravan.Cart(4, Colour.Of(0x2A8C90)), World.Caravan.Cart(5, Colour.Of(0xE8C46A)), _camel, Den.Crates(1), Den.Crates(2)];
        foreach (var (i, x, z, turn, room) in new[]
        {
            (0, -165f, 40f, 0.5f, 34f), (1, -150, 110, 1.3f, 34), (2, -205, -30, 1.9f, 16), (2, -228, 10, 2.6f, 16), (2, 140, -60, 4, 16),
            (3, -110, 74, 0.3f, 14), (4, 60, -150, 1.1f, 14), (3, 20, -166, 2.2f, 14)
        })
        {
            if (!Free(Robbers.X + x, Robbers.Y + z, 0)) continue;
            Put(taken[i], Robbers.X + x, Robbers.Y + z, turn, 1, 1);
            Take(Robbers.X + x, Robbers.Y + z, room);
        }
        Put(Rural.Lookout().Named("lookout_pillars", Class.Obstacle), Robbers.X + 170, Robbers.Y + 130, 0.6f, 1, 2);
        Take(Robbers.X + 170, Robbers.Y + 130, 30);
        var cart = World.Caravan.Cart(3, Colour.Of(0xA83A2C));
        var lying = Matrix4x4.CreateRotationZ(1.95f) * Matrix4x4.CreateRotationY(0.7f);
        // Height of the lowest vertex once the cart is tipped over. Subtracting it sets that
        // vertex on the sand, and the further 2 sinks it in: with lowest = -9 the cart's origin
        // lies 7 above the ground.
        float lowest = cart.Meshes.SelectMany(m => m.Value.Vertices).Min(v => Vector3.Transform(v.Position, lying).Y);
        foreach (var p in new[] { new Vector2(1230, 1330), new(-620, 1080), new(3170, 1080) })
        {
            var at = p;
            // Shifts the wreck along z, 14 up or 22 down at a time, until it lies 26 to 90 from a
            // way. After 12 steps the search ends and the cart stays wherever it then is, so the
            // points above should start near a way.
            for (int i = 0; i < 12 && Ways.Near(at.X, at.Y).Away is < 26 or > 90; i++) at.Y += Ways.Near(at.X, at.Y).Away < 26 ? 14 : -22;
            Pose(cart, lying * Matrix4x4.CreateTranslation(at.X, Land.On(at.X, at.Y) - lowest - 2, at.Y));
            for (int i = 0; i < 5; i++)
            {
                float px = at.X + Random.Next(-46, 46f), pz = at.Y + Random.Next(-40, 40f);
                Ware(new(px, Land.On(px, pz), pz), 1.4f);
            }
            Take(at.X, at.Y, 44);
        }
    }

    void Green()
    {
        // The belt holds 0.62 from 12 to 60 ashore and thins to 0 at 110. chance picks by
        // threshold: under 0.6 a palm, under 0.75 a poplar, under 0.9 a bush, otherwise a bloom.
        Grow(Area.Round(Moon, 460), 40, (x, z) => Shore(x, z) is > 12 and < 110 ? 0.62f * Step(110, 60, Shore(x, z)) : 0,
            (_, chance) => (chance < 0.6f ? _palm : chance < 0.75f ? _poplar : chance < 0.9f ? Kinds.Bush : Kinds.Bloom, 1.1f), 8, 14, 0.7f, -2, 41);
        Sow(Leafage.Cell.Reeds, 13, (x, z) => Shore(x, z) is > -14 and < 8 && Smooth(x / 30, z / 30) > 0.45f ? 0.7f : 0, Colour.Of(0xB4BC68));
        Sow(Leafage.Cell.Turf, 6, (x, z) => To(x, z, Moon) < 480 ? 0.9f * Grassy(x, z) : 0);
        Sow(Leafage.Cell.Daisies, 7, (x, z) => To(x, z, Moon) < 480 ? Patch(x, z, 61, 60) * 0.4f * Grassy(x, z) : 0, Vector3.One);
    }

    /// <summary>Rock, gravel, thorns, dead poplars: three thousand years standing, as they say here, and three thousand lying.</summary>
    void Between()
    {
        // A switch to multiply densities with: 0 near the inn, the lake and the throne, 1
        // elsewhere. City and Bones are not part of it, so Strew tests them itself, while the
        // thorns and sedge below may also grow there.
        float Dry(float x, float z) => To(x, z, Gate) < 420 || To(x, z, Moon) < 420 || To(x, z, Throne) < 440 ? 0 : 1;
        Strew(120, Wastes.Fins(Colour.Of(0xF0C690)), 0.5f, (x, z) => Dry(x, z) > 0.5f && To(x, z, City) > 600 && To(x, z, Bones) > 760);
        Grow(All, 96, (x, z) => 0.7f * Dry(x, z) * Step(0.42f, 0.56f, Layers(x / 210 + 40, z / 210 + 40, 2, 0, 71)), (_, _) => (_grit, 1), 12, 10,
            0.4f, -3, 46);
        Grow(All, 84, (x, z) => Dry(x, z) * (0.14f + 0.6f * Wastes.Hollow(Dune(x, z))), (_, chance) => (_thorn, 0.9f + 0.9f * chance), 8, 14, 0.6f,
            -3, 47);
        Sow(Leafage.Cell.Sedge, 10, (x, z) => 0.6f * Dry(x, z) * Wastes.Hollow(Dune(x, z)) * Step(0.4f, 0.6f, Smooth(x / 50, z / 50)),
            Colour.Of(0xDCC884));
        // the open slopes bear less, in drifts of their own
        Sow(Leafage.Cell.Sedge, 8, (x, z) => 0.3f * Dry(x, z) * Patch(x, z, 63, 70, 0.48f, 0.62f), Colour.Of(0xDCC07C));
        Sow(Leafage.Cell.Twigs, 9, (x, z) => Smooth(x / 30 + 9, z / 30, 0, 3) > 0.66f ? 0.16f * Dry(x, z) : 0, Colour.Of(0xA88868));
        var k = Kinds;
        (Kind, float)[][] groups =
        [
            [(_snag, 1.2f), (_snag, 0.9f), (_thorn, 1.5f), (_snag, 1), (_thorn, 1.1f)], [(_worn, 0.8f), (_thorn, 1.3f), (_worn, 0.45f), (_thorn, 1)],
            [(_thorn, 1.7f), (k.Boulder, 1.8f), (_snag, 0.8f), (k.Boulder, 1.1f)], [(_poplar, 1), (_poplar, 0.8f), (_thorn, 1.4f), (_snag, 1)],
        ];
        // The first function gives 0 where Dry is 0 and otherwise 150 to 280, varied by slow
        // noise.
        Enliven((x, z) => Dry(x, z) == 0 ? 0 : 150 + 130 * Smooth(x / 420 + 20, z / 420 + 20, 0, 85), at => Gather(at, 30, Pick(at, groups)));
        Roadside(k.Lamp[0], 70);
    }
}
