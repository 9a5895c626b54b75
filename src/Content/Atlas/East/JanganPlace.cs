/*
 * Shapes the ground of the town and its country, lays brook and ways, and sets the order in which
 * the rest is built. Wild computes the height of any point from fixed places, noise and the curves
 * River and CliffZ. Flow lays the brook that Lead and Flood read afterwards, so it has to come
 * first. Furnish then fills the waters and adds town, landmarks, plants and mist. Coordinates
 * count from the crossing of the streets.
 */
using World;
using static World.Noise;

namespace Atlas;

/// <summary>Town 1 and the country around it, as one place. The streets of the town cross at 0, 0; the fountain stands north of there.</summary>
public sealed partial class JanganPlace() : Place("jangan", 7)
{
    const float Tide = -8;
    static readonly Area Walls = new(-712, -532, 688, 868), Plaza = new(-178, -412, 178, 150), Garden = new(238, -350, 520, -40);

    /// <summary>
    /// Ground, ways, landmarks and several views use these points, so moving one moves them
    /// together. Some ways and views are written as plain numbers and have to be moved by hand.
    /// </summary>
    public static readonly Vector2 Knoll = new(190, -1640), Swamp = new(-1900, -1760), Mill = new(1400, -1640), Lake = new(-1880, 260),
        Isle = new(-1830, 310), Dock = new(1690, 130), Span = new(1812, -560), Camp = new(1480, 2150), Fall = new(-1800, 2200),
        Summit = new(-60, 2600), Terrace = new(-60, 2060), Ford = new(-1800, 1180), Square = new(-12, 388);

    readonly Kinds Kinds = new();

    /// <summary>
    /// Takes the crossing's position in the game off the corner, which gives (-2892, -2712) and
    /// makes the crossing 0, 0.
    /// </summary>
    protected override Vector2 Corner => new Vector2(-1920) - new Vector2(Jangan.Middle.X, Jangan.Middle.Z);
    protected override int Cells(int x, int z) => 96;
    protected override int Texels(int x, int z) => x == 1 && z == 1 ? 1024 : 640;
    protected override float Rim => 5300;
    protected override float Sea => Tide;
    protected override Hours Hours => new(new Hour(Moods.Afternoon));

    /// <summary>
    /// Gives the x of the river's middle for a z, about 1919 at the dock. Further than 760 from z =
    /// 130 it bends east, by up to 430.
    /// </summary>
    static float River(float z) => 1880 + 60 * MathF.Sin(z / 430) + 30 * MathF.Sin(z / 170) + 430 * Step(760, 1650, MathF.Abs(z - 130));
    static float CliffZ(float x) => Fall.Y + 34 * MathF.Sin(x / 130) + 18 * MathF.Sin(x / 53);

    static float LakeEdge(float x, float z) => ToShore(x, z, Lake, 400, 46, 26, turn: 1);

    static float Small(float x, float z) => Layers(x / 230 + 40, z / 230 + 40, 3, 0, 4) - 0.5f;

    /// <summary>
    /// Tier divides by this height, and Wild multiplies by it again before cutting steps. The walls
    /// in Terraces count their levels in the same unit.
    /// </summary>
    const float Rise = 15;

    /// <summary>Which step of the terraced slope a place lies on, with its fraction.</summary>
    static float Tier(float x, float z) =>
        (190 * Step(960, 120, To(x, z, Summit) + Small(x, z) * 120) + 40 * Step(470, 40, To(x, z, Terrace)) * (0.9f + Small(x, z) * 0.4f)) / Rise;

    /// <summary>A slope laid in steps: flat for the given share of the way, then a short rise.</summary>
    static float Steps(float y, float high, float flat)
    {
        // With high 15 and flat 0.72, a height of 20 is 1.33 steps and comes out as 15; from 25.8
        // on it climbs towards 30. The rise is complete at 0.98, just before Floor moves on, so
        // there is no jump between steps.
        float t = y / high;
        return (MathF.Floor(t) + Step(flat, 0.98f, t - MathF.Floor(t))) * high;
    }

    /// <summary>
    /// Later lines override earlier ones, so their order decides which land wins where two overlap.
    /// </summary>
    protected override float Wild(float x, float z)
    {
        float town = Walls.Away(x, z);
        if (town <= 0) return Inside(x, z);
        // The land fades in from 70 to 480 outside the walls, so it meets the flat town evenly. r
        // measures from the middle of Walls, (-12, 168), in the shape of a rounded square: 1000
        // along both axes counts as 1189, not 1414.
        float out1 = Step(70, 480, town), broad = Layers(x / 850 + 40, z / 850 + 40, 3, 0, 3) - 0.45f, small = Small(x, z),
            r = MathF.Pow(MathF.Pow(x + 12, 4) + MathF.Pow(z - 168, 4), 0.25f);
        float y = broad * 170 + small * 30 + 12;
        y = float.Lerp(y, 14 + small * 44 + broad * 50, Step(1100, 700, To(x, z, new(60, -1700)))) + 58 * Step(330, 30, To(x, z, Knoll));
        y = float.Lerp(y, 16 + broad * 90 + small * 16, Step(1250, 800, To(x, z, new(1700, -1750)))) + 46 * Step(330, 130, To(x, z, Mill));
        y = float.Lerp(y, 40 + small * 3, Step(480, 270, To(x, z, Camp))) + 170 * Step(520, 90, To(x, z, Camp + new Vector2(-200, 620)))
            + 120 * Step(420, 80, To(x, z, Camp + new Vector2(-500, 240)));
        // the terraced hill in the north
        float laid = Step(600, 430, To(x, z, Terrace)), tier = Tier(x, z) * Rise;
        // A short rise would fall between the ground's corners and make a row of pyramids; the temple above the fields keeps its even ground.
        float flat = float.Lerp(0.2f, 0.72f, Step(430, 480, To(x, z, Terrace)));
        y += Steps(tier, 34, 0.66f) * (1 - laid) + Steps(tier, Rise, flat) * laid;
        y = float.Lerp(y, 206, Step(180, 95, To(x, z, Summit)));   // room for the temple
        // the tiger's hill, with a cliff towards the town
        y += 120 * Step(1000, 200, To(x, z, new(-2000, 2560)));
        // Has to stand before lake, swamp and river, which are meant to go below the water. A
        // height of -20 becomes 1 here, while anything above 3.4 stays as it is.
        y = MathF.Max(y, 3 + y * 0.1f);   // no dry hollow below the water of the rivers
        // cliff says how much of the hill is replaced, and edge leads from its foot near 46 to its
        // top near 226 while z passes the cliff line.
        float cliff = Step(560, 250, MathF.Abs(x - Fall.X)) * Step(620, 260, MathF.Abs(z - CliffZ(x))), edge = Step(-34, 58, z - CliffZ(x));
        y = float.Lerp(y, float.Lerp(46 + small * 20, 226 + small * 30, edge), cliff);
        // Cuts the basin of the waterfall. The factor 0.8 widens the radii, so the floor is level
        // at 22 within 50 and the basin ends at 87.5.
        y = float.Lerp(y, 22, Step(70, 40, To(x, z, new(Fall.X, CliffZ(Fall.X) - 66)) * 0.8f) * cliff);
        // lake, swamp and river
        y = float.Lerp(y, 8 + small * 20, Step(900, 560, To(x, z, Lake)));
        y = float.Lerp(y, -36, Step(1.05f, 0.78f, LakeEdge(x, z)));
        // The isle follows the lake, since it has to rise again from the bed at -36.
        y = float.Lerp(y, 3, Step(132, 88, To(x, z, Isle)));
        y = float.Lerp(y, -14 + small * 44, Step(960, 600, To(x, z, Swamp)));
        float river = MathF.Abs(x - River(z));
        y = float.Lerp(y, 3 + small * 14, Step(430, 190, river));
        y = float.Lerp(y, 3, MathF.Max(Step(260, 160, To(x, z, Span)), Step(330, 200, To(x, z, Dock))));
        // Comes after the banks and the level ground at Span and Dock; before them, the bed would
        // be filled up again there.
        y = float.Lerp(y, -36, Step(122, 76, river));
        // The mountains are added outside the fade. Their noise peaks where it is 0.5, giving 180
        // + 1050, and falls to 180 at 0 or 1.
        return y * out1 + Step(3000, 5100, r) * (180 + 1050 * MathF.Pow(1 - MathF.Abs(Layers(x / 1700 + 50, z / 1700 + 50, 4, 0, 12) * 2 - 1), 2));
    }

    /// <summary>
    /// Runs from the pool below the fall down to the lake. Flood takes the first height for the
    /// pool, and Crossing needs points on both sides of Ford's z.
    /// </summary>
    protected override void Flow() => Brooks.Lay([
        new(Fall.X, CliffZ(Fall.X) - 66), new(-1760, 1880), new(-1860, 1600), new(-1740, 1300), new(-1830, 1000), new(-1800, 700), new(-1840, 560)
    ], 13);

    protected override void Lead()
    {
        Vector2 south = new(0, Walls.Z0 - 70), north = new(0, Walls.Z1 + 70), west = new(Walls.X0 - 70, 0), east = new(Walls.X1 + 70, 0),
            ford = Span - new Vector2(124, 0), quay = Dock - new Vector2(90, 0);
        // The ways stop 56 to either side of the crossing, beyond the ends of the footbridge,
        // which is 88 long.
        var (brook, over) = Crossing();
        Ways.Lay([new(0, Walls.Z0 - 20), south], 24);
        Ways.Lay([new(0, Walls.Z1 + 20), north], 24);
        Ways.Lay([new(Walls.X0 - 20, 0), west], 24);
        Ways.Lay([new(Walls.X1 + 20, 0), east], 24);
        Ways.Join(south, new(60, -1300), 19);
        Ways.Join(new(60, -1300), new(80, -2690), 17);
        Ways.Join(new(60, -1300), Knoll + new Vector2(-40, -34), 10);
        Ways.Join(new(60, -1300), Swamp + new Vector2(500, 120), 13);
        Ways.Join(new(60, -1300), Mill + new Vector2(30, -60), 16);
        Ways.Join(Mill + new Vector2(30, -60), new(1560, -2690), 15);
        Ways.Join(west, new(-1450, -190), 17);
        Ways.Join(new(-1450, -190), new(-1730, -240), 12);
        Ways.Lay([new(-1730, -240), new(-1752, -200), new(-1768, -156), new(-1776, -100)], 12);
        Ways.Join(new(-1450, -190), Swamp + new Vector2(320, 520), 12);
        Ways.Join(new(-1450, -190), new(-1590, 660), 12);
        Ways.Join(new(-1590, 660), brook + over * 56, 12);
        Ways.Join(brook + over * 56, new(-1690, 2010), 12);
        Ways.Join(brook - over * 56, new(-2560, 1500), 10);
        Ways.Join(north, Terrace + new Vector2(-40, -420), 16);
        Ways.Join(Terrace + new Vector2(-40, -420), Summit + new Vector2(0, -90), 11);
        Ways.Join(new(-1690, 2010), Terrace + new Vector2(-40, -420), 10);
        Ways.Join(north, Camp + new Vector2(0, -210), 16);
        Ways.Join(east, quay, 18);
        Ways.Lay([quay, Dock, new(River(Dock.Y) - 130, Dock.Y)], 12);   // through the gate of honour onto the pier
        Ways.Join(quay, ford, 13);
        Ways.Join(ford, Mill + new Vector2(30, -60), 13);
        Ways.Join(quay, quay + new Vector2(-20, 230), 11);
        Ways.Join(quay + new Vector2(-20, 230), Camp + new Vector2(0, -210), 11);
        // The river bridge has its middle near 1827 and a length of 264, so it ends near 1695 and
        // 1959. The ways stop just outside, at 1688 and 1962.
        Ways.Join(Span + new Vector2(150, 0), new(2520, -420), 11);
    }

    /// <summary>
    /// Flood comes first, as planting and landmarks ask for water. Landmarks mark their ground with
    /// Keep before Plant and Groups follow.
    /// </summary>
    protected override void Furnish()
    {
        Flood();
        Town();
        Landmarks();
        World.Caravan.Wait(this, Random, new(Walls.X1, 0), new(1, 0), [Colour.Of(0xB5402E), Colour.Of(0xE4D2A4), Colour.Of(0x2F7F6C)]);
        Plant();
        Groups();
        Roadside(Kinds.Lamp[0], 34);
        Drift();
        Fog(Lake, 900, 130, new(0.95f, 0.98f, 1), 0.40f, 301);
        // Thins what has gathered in Mists over the lake by about three quarters. It has to follow
        // the lake's fog, and the choice depends on the whole part of x alone.
        Mists.RemoveAll(m => LakeEdge(m.At.X, m.At.Z) < 0.9f && Hash((int)m.At.X, 1, 303) < 0.75f);
        Fog(Swamp, 850, 130, new(0.80f, 0.88f, 0.70f), 0.5f, 302);
    }
}
