/*
 * Shapes the land around the town and decides what covers it. Coast is sampled once into
 * ShoreLine, Shore reads that, and Inland turns it into the distance from the water on which
 * heights, soil and planting depend. Wild gives the height of a place, Lead the roads, Lies the
 * soil, and Furnish adds water and then everything that stands. Masks such as OakWood, Upland,
 * Fields and Sown depend on x and z alone, so soil, plants and flowers agree on where a wood or
 * field lies without storing it.
 */
using World;
using static World.Noise;

namespace Atlas;

/// <summary>Town 20 and its land: a white port at the end of a bay, and eight lands around it. North is +z, the sea lies in the west.</summary>
public sealed partial class ConstantinoplePlace() : TownPlace("constantinople", 20)
{
    /// <summary>
    /// Quay is the x of the quay's edge and also the mark by which ShoreLine knows a quay: a Coast
    /// point with exactly this x counts as one.
    /// </summary>
    const float Tide = -47, Quay = 260;   // walls on all sides but the west, where the quay is

    /// <summary>
    /// Centres of the sights as x and z. Heights, roads, glades and buildings are all set out from
    /// them, so moving one carries its surroundings along. They must stay above Glades, which reads
    /// them when the class is initialised.
    /// </summary>
    public static readonly Vector2 Stones = new(1010, 3020), Webs = new(2950, 2980), Oak = new(2930, 900), Manor = new(2760, -960),
        Inn = new(1160, -560), Troy = new(-330, -960), Horse = new(-700, -690), Ruin = new(-640, 3060), Beacon = new(-420, 1010);

    protected override float Sea => Tide;
    protected override Vector3 Slabs { get; } = Colour.Of(0xE6DAC6);

    protected override Vector3[] Soils { get; } =
    [
        Colour.Of(0x7C944E), Colour.Of(0xBB9A74), Colour.Of(0xA69678), Colour.Of(0x6C6444), Colour.Of(0xD8C29A)
    ];

    public static readonly Hour Light =
        new(Moods.Evening with
        {
            SunColour = new(1, 0.92f, 0.80f), SunStrength = 2, FogColour = new(0.80f, 0.87f, 0.92f), FogStart = 700, FogEnd = 8200
        });   // white walls need less sun

    protected override Hours Hours => new(Light);

    /// <summary>Where the shore runs, from south to north: z, x.</summary>
    static readonly Vector2[] Coast =
    [
        new(-5400, -1250), new(-3000, -1200), new(-1920, -1240), new(-1450, -1050), new(-980, -1080), new(-620, -960), new(-280, -640),
        new(20, -250), new(250, 60),
        new(430, Quay), new(960, Quay),
        new(1480, Quay), new(1640, 90), new(1850, -260), new(2150, -760), new(2480, -1180), new(2900, -1340), new(3400, -1270),
        new(3840, -1050), new(4600, -1200),
        new(7000, -1300)
    ];

    /// <summary>
    /// Samples the shore every 10 units, from z -5000 to 6990. It must stand below Coast, since
    /// static fields are filled in the order they are written. Coast must ascend in z and end
    /// beyond 6990, or the search for k would run off its end.
    /// </summary>
    static readonly float[] ShoreLine = [.. Enumerable.Range(0, 1200).Select(i =>
    {
        float z = i * 10 - 5000;
        int k = 1;
        while (Coast[k + 1].X < z) k++;
        Vector2 a = Coast[k - 1], b = Coast[k], c = Coast[k + 1], d = Coast[Math.Min(k + 2, Coast.Length - 1)];
        // m and n are the slopes at both ends of the stretch, taken from the neighbouring points
        // and scaled by its length w. The last stretch has no point after it and ends with slope
        // 0. South of z -3000 t stays at 0.
        float t = Math.Clamp((z - b.X) / (c.X - b.X), 0, 1), w = c.X - b.X, m = (c.Y - a.Y) / (c.X - a.X) * w,
            n = d == c ? 0 : (d.Y - b.Y) / (d.X - b.X) * w;
        // Between two quay points the shore is dead straight. Next to a quay the slope is set to
        // 0, so the curve runs into the wall without a kink or overshoot.
        if (b.Y == Quay && c.Y == Quay) return Quay;
        if (b.Y == Quay) m = 0;
        if (c.Y == Quay) n = 0;
        return Bend(b.Y, m, c.Y, n, t);
    })];

    static float Shore(float z)
    {
        // The limit of 1198 leaves room for k + 1 in the 1200 samples. For z = 255, i is 525.5,
        // halfway between the samples for 250 and 260.
        float i = Math.Clamp((z + 5000) / 10, 0, 1198);
        int k = (int)i;
        return float.Lerp(ShoreLine[k], ShoreLine[k + 1], i - k);
    }

    /// <summary>Way from the water's edge, positive on land.</summary>
    static float Inland(float x, float z)
    {
        // The plain difference in x overstates the distance where the shore runs aslant. Dividing
        // by the slope's length corrects it: with a lean of 1, 100 in x counts as about 71.
        float lean = (Shore(z + 30) - Shore(z - 30)) / 60;
        return (x - Shore(z)) / MathF.Sqrt(1 + lean * lean);
    }

    /// <summary>The town rises from its square to the north and the east, so that every window sees the harbour.</summary>
    static float Streets(float x, float z)
    {
        // Places beyond the walls take the height of the nearest edge, which lets Wild carry the
        // town's level outwards.
        x = Math.Clamp(x, Low, High);
        z = Math.Clamp(z, Low, High);
        float from = float.Lerp(1238, 1070, Step(140, 190, MathF.Abs(x - Middle.X)));   // steep only under the stairs of the great hall
        return Square + 24 * Step(from, 1312, z) * Step(390, 540, x) + 62 * Step(1290, 1640, x);
    }

    /// <summary>
    /// The early returns settle the town, the quay and the open sea. Elsewhere y passes through the
    /// steps below in order, each working on what the last one left, so their order matters.
    /// </summary>
    protected override float Wild(float x, float z)
    {
        float inland = Inland(x, z), outside = Outside(x, z);
        if (outside < 40 && inland > 200) return Streets(x, z);
        // a quay has no slope
        if (x < 480 && z is > 430 and < 1490 && inland > -230) return inland > -1 ? Streets(x, z) : Tide - 22 - 38 * Step(-120, -228, inland);
        float isle = To(x, z, Beacon);
        // The island stands 17 above Tide at Beacon and falls with the square of the distance. At
        // 180 the drop is about 77, so it meets the sea floor before the cut at 190.
        if (inland < -260) return isle > 190 ? Tide - 60 : MathF.Max(Tide - 60, Tide + 17 - isle * isle / 420);
        var p = new Vector2(x, z);
        float broad = Layers(x / 850 + 80, z / 850 + 80, 3, 0, 103) - 0.45f, small = Layers(x / 220 + 80, z / 220 + 80, 3, 0, 104) - 0.5f;
        float y = broad * 170 + small * 30;
        // Shape pulls the ground towards a given height and wipes out what was there; Rise adds to
        // it and keeps the bumps. Where two Shapes overlap, the later one has the last word.
        void Shape(Vector2 at, float far, float near, float height)
        {
            float d = Vector2.Distance(p, at);
            if (d < far) y = float.Lerp(y, height, Step(far, near, d));
        }
        void Rise(Vector2 at, float far, float near, float height)
        {
            float d = Vector2.Distance(p, at);
            if (d < far) y += height * Step(far, near, d);
        }
        Shape(Stones, 1250, 700, 128 + broad * 70 + small * 24);
        Rise(Stones, 330, 60, 34);
        Shape(Webs, 1050, 700, 16 + small * 70);
        Shape(Oak, 1100, 700, 14 + small * 62);
        Shape(Manor, 1200, 800, -6 + broad * 110 + small * 14);
        // No noise in the height makes a level place for the buildings: the wide Shape before it
        // makes the country, this one flattens it within 160. Inn and Ruin do the same.
        Shape(Manor, 320, 160, 36);
        float downs = Smooth(x / 410 + 40, z / 410 + 40, 0, 108);
        Shape(new(980, -1040), 1150, 760, -14 + 104 * Step(0.12f, 0.92f, downs) + small * 8);
        Shape(Inn, 330, 150, -8);
        Shape(Ruin, 1000, 640, 4 + small * 34);
        Shape(Ruin, 330, 170, 48);
        Shape(Troy, 900, 600, -16 + small * 26);
        Rise(Troy, 330, 190, 58);
        // beaches in the south, cliffs in the north
        float cliff = Step(1900, 2300, z) + 0.8f * Step(-1250, -1600, z),
            rim = float.Lerp(Tide + 9 + MathF.Min(inland, 300) * 0.045f, 14 + 66 * cliff + small * 40, MathF.Min(1, cliff * 2));
        y = float.Lerp(y, rim, Step(560, 120, inland));
        y = float.Lerp(Tide - 58, y, Step(-30, 12 + 46 * (1 - cliff), inland + small * 40 * MathF.Min(1, outside / 200)));
        // This comes after the shore steps because Horse lies close enough to the water for the
        // rim to tilt its ground again.
        Shape(Horse, 190, 95, -22);   // all its wheels stand
        // nothing is steep below the walls
        y = float.Lerp(y, Streets(x, z), Step(470, 50, outside) * Step(30, 90, inland));
        y += Step(-700, 900, inland) * Ranges(x, z, 1150);
        // Within 60 of the aqueduct's line the ground is at least 20 high; higher ground stays as
        // it is.
        return float.Lerp(y, MathF.Max(y, 20), Step(150, 60, Arches(p)));
    }

    /// <summary>Distance to the line of the aqueduct outside the walls.</summary>
    static float Arches(Vector2 p)
    {
        Vector2 a = new(High, 1330), ab = Spring - a;
        return Vector2.Distance(p, a + ab * Ways.Along(p, a, ab));
    }

    static readonly Vector2 Spring = new(2660, 1720);

    protected override void Lead()
    {
        // Roads meet only because the same end point is written in each line that uses it. Inn +
        // (-90, 0), for one, stands in three of them, so a junction has to be moved in all its
        // places.
        Vector2 south = new(960, Low - 40), north = new(960, High + 40), east = new(High + 40, 960), fork = new(960, -260), bend = new(2080, 620);
        Ways.Join(south, fork, 19);
        Ways.Join(fork, Inn + new Vector2(-90, 0), 18);
        Ways.Join(Inn + new Vector2(-90, 0), new(930, -1860), 17);
        Ways.Join(fork, Troy + new Vector2(250, 170), 14);
        Ways.Join(Troy + new Vector2(250, 170), Horse + new Vector2(90, 60), 12);
        Ways.Join(Horse + new Vector2(90, 60), new(-860, -1640), 9);
        Ways.Join(Inn + new Vector2(-90, 0), Manor + new Vector2(0, 90), 15);
        Ways.Join(Manor + new Vector2(0, 90), new(3300, -1700), 11);
        Ways.Join(east, bend, 17);
        Ways.Join(bend, Oak + new Vector2(-90, -40), 13);
        Ways.Join(bend, new(2500, -300), 12);
        Ways.Join(new(2500, -300), Manor + new Vector2(0, 90), 12);
        Ways.Join(Oak + new Vector2(-90, -40), Webs + new Vector2(-50, -190), 10);
        Ways.Join(north, Stones + new Vector2(10, -130), 15);
        Ways.Join(Stones + new Vector2(10, -130), new(120, 2560), 13);
        Ways.Join(Stones + new Vector2(10, -130), Webs + new Vector2(-50, -190), 8);
        // Starts where the road from Stones ends and comes in along Ruin's x, between the two rows
        // of columns that OldCity sets 46 to either side.
        Ways.Lay([
            new(120, 2560), new(-30, 2520), new(-200, 2500), Ruin + new Vector2(300, -500), Ruin + new Vector2(60, -470), Ruin + new Vector2(2, -380),
            Ruin + new Vector2(0, -130)
        ], 17);
    }

    /// <summary>Inside a wood 1, outside 0; its edge wanders.</summary>
    static float Wood(float x, float z, Vector2 at, float r)
    {
        float d = To(x, z, at);
        // Noise stretches or shrinks the distance before it is compared with r, which makes the
        // edge wander. With noise at 0.5 the factor is 0.98. The first test spares the noise far
        // away and caps the wood at 1.4 r.
        return d > r * 1.4f ? 0 : Step(r, r * 0.78f, d * (0.50f + 0.96f * Layers(x / 420 + 60, z / 420 + 60, 3, 0, 117)));
    }

    static float OakWood(float x, float z) => Wood(x, z, Oak, 880) * Step(1960, 2100, x);
    static float WebWood(float x, float z) => Wood(x, z, Webs, 860);
    static float Upland(float x, float z) => Step(1150, 850, To(x, z, Stones));
    static float Fields(float x, float z) => Step(1080, 900, To(x, z, Manor));

    static readonly (Vector2 At, float R)[] Glades =
    [
        (Oak, 190), (Oak + new Vector2(-110, -130), 130), (Oak + new Vector2(-260, -160), 110), (Webs, 120), (Webs + new Vector2(-40, -170), 110),
        (Webs + new Vector2(-70, -320), 90), (Webs + new Vector2(-60, -440), 130), (Inn, 200), (Troy, 300), (Horse, 260), (Ruin, 240),
        (new(960, -200), 150)
    ];

    static float Glade(float x, float z) => Beyond(Glades, x, z);

    /// <summary>
    /// A product of masks: one that is 0 rules the copse out, so copses keep off fields, uplands,
    /// the two woods, glades and the ground near the walls.
    /// </summary>
    static float Copse(float x, float z) => Step(0.56f, 0.64f, Layers(x / 380 + 170, z / 380 + 170, 3, 0, 122)) * Step(120, 300, Outside(x, z))
        * (1 - Fields(x, z)) * (1 - Upland(x, z)) * Step(560, 760, To(x, z, Ruin)) * (1 - OakWood(x, z)) * (1 - WebWood(x, z)) * Glade(x, z);

    /// <summary>
    /// None must stay first: Sown returns default outside the fields, and that has to mean no crop.
    /// </summary>
    enum Crop { None, Vines, Wheat, Lavender }

    /// <summary>What stands on a field, how far its edge is, and where in its row a place lies (0 to 1).</summary>
    static (Crop Crop, float Edge, float Row) Sown(float x, float z)
    {
        if (Fields(x, z) < 0.5f || To(x, z, Manor) < 130) return default;
        // Turns the place by about 20 degrees into a grid of fields 360 by 260, then lets a hash
        // of the cell choose the crop. For a = 100 and b = 250, Edge is 10, the way to the nearer
        // border in b, and Row is 100 / 24 less its whole part, about 0.17. Estate turns back with
        // the same factors.
        float a = x * 0.94f - z * 0.34f, b = z * 0.94f + x * 0.34f, u = a / 360, v = b / 260;
        int i = (int)MathF.Floor(u), j = (int)MathF.Floor(v);
        float h = Hash(i, j, 208);
        var crop = h < 0.42f ? Crop.Vines : h < 0.66f ? Crop.Wheat : h < 0.9f ? Crop.Lavender : Crop.None;
        return (crop, MathF.Min(MathF.Min(u - i, i + 1 - u) * 360, MathF.Min(v - j, j + 1 - v) * 260), a / 24 - MathF.Floor(a / 24));
    }

    protected override Soil Lies(float x, float z, float y, float slope)
    {
        float n = Layers(x / 26 + 160, z / 26 + 160, 3, 0, 131), broad = Layers(x / 210 + 160, z / 210 + 160, 3, 0, 132), inland = Inland(x, z),
            outside = Outside(x, z);
        // Ground inside the walls is settled here and gets none of the covers or the Tread below.
        if (outside < 0 && inland > 0)
            return Painted(Vector3.Lerp(Colour.Of(0xD9C7A2), Colour.Of(0xB8B878), Step(0.5f, 0.62f, broad) * 0.8f),
                earth: 0.9f - 0.7f * Step(0.5f, 0.62f, broad));
        float oak = OakWood(x, z), web = WebWood(x, z), high = Upland(x, z);
        var tint = Vector3.Lerp(new(0.80f, 0.96f, 0.94f), new(1.14f, 1.00f, 0.86f), Step(0.40f, 0.66f, broad)) * (0.92f + 0.16f * n);
        tint = Vector3.Lerp(tint, new Vector3(0.92f, 1.0f, 0.82f) * (0.85f + 0.3f * n), high * 0.7f);
        tint = Vector3.Lerp(tint, new(0.52f, 0.72f, 0.56f), oak * 0.8f);
        tint = Vector3.Lerp(tint, new(0.84f, 0.72f, 1.24f), web * 0.9f);   // grey, as nothing thrives there; pale enough for the night
        var soil = new Soil { Tint = tint };
        var (crop, edge, row) = Sown(x, z);
        if (crop == Crop.Wheat && edge > 6) soil.Tint = new Vector3(2.5f, 1.14f, 0.5f) * (0.9f + 0.2f * n);
        else if (crop != Crop.None && edge > 6)
        {
            bool lavender = crop == Crop.Lavender;
            // planted is 1 in the middle of a row and 0 between rows. Lavender is full up to 0.28
            // from the middle, nearly 7 units, and bare earth shows where it fades. Flowers sows
            // its lavender by the same Row.
            float planted = Step(lavender ? 0.42f : 0.25f, lavender ? 0.28f : 0.1f, MathF.Abs(row - 0.5f));
            soil.Cover(SoilKind.Earth, lavender ? 0.85f * (1 - planted) : 0.75f - 0.4f * planted);
            var bloom = new Vector3(1.25f, 0.62f, 4) * (0.85f + 0.3f * n);   // for those who see no single flowers
            if (lavender) soil.Tint = Vector3.Lerp(soil.Tint, bloom, planted);
        }
        float wood = MathF.Max(0.7f * Step(0.4f, 1, Copse(x, z)), oak);
        soil.Cover(SoilKind.Litter, wood * Step(0.32f, 0.6f, n + wood * 0.2f) * 0.9f);
        soil.Cover(SoilKind.Litter, web * 0.92f * Step(0.25f, 0.5f, n));
        soil.Cover(SoilKind.Rock, 0.8f * high * Step(0.62f, 0.74f, Layers(x / 48 + 120, z / 48 + 120, 3, 0, 133)));
        soil.Cover(SoilKind.Earth, 0.7f * Step(70, 10, outside) * Step(0.35f, 0.6f, n));   // trodden below the walls
        // Sand lies where the ground is near the tide, and as a wide strip on the southern beach
        // around z -1340 to -40. The noise n frays both edges.
        if (inland < 420 && outside > 0)
            soil.Cover(SoilKind.Sand, MathF.Max(Step(Tide + 17, Tide + 8, y + (n - 0.5f) * 9),
                Step(270, 190, inland + (n - 0.5f) * 110) * Step(-1500, -1340, z) * Step(160, -40, z)));
        if (y < Tide) soil.Tint *= Vector3.Lerp(Vector3.One, new(0.25f, 0.5f, 0.55f), Step(0, 26, Tide - y));
        soil.Cover(SoilKind.Rock, Step(0.60f, 0.95f, slope + (n - 0.5f) * 0.5f));
        foreach (var old in new[] { Ruin, Troy })
            if (To(x, z, old) < 330) soil.Cover(SoilKind.Sand, 0.6f * Step(0.56f, 0.70f, n + 0.2f * Step(330, 120, To(x, z, old))));
        Tread(ref soil, x, z, n);
        return soil;
    }

    protected override void Furnish()
    {
        Water Sheet(string name, float level, Area area, float cell) => new Water(name, level, area)
        {
            Cell = cell, Deep = Colour.Of(0x2C7FA0), Shallow = Colour.Of(0x86D0C4), Clear = 26, Cover = 0.95f
        }.Fill(Land);
        // The fine sheet and the coarse one overlap between x -1920 and -500. The far one lies 2
        // lower, so the near one covers it there instead of flickering against it.
        Waters.Add(Sheet("sea_water", Tide, new(-1920, -1920, 360, 3840), 48));
        Waters.Add(Sheet("far_water", Tide - 2, new(-8000, -3900, -500, 8000), 610));
        Keep(Beacon.X, Beacon.Y, 200);
        Town();
        Harbour();
        Country();
    }
}
