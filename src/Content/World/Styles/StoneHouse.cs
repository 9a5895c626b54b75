/*
 * Builds a house from the ground up: tapering stone walls, openings on four sides, an optional
 * timber storey and a slate roof. Each side is made as if it were the front, facing -z, and then
 * turned into place. Upper adds the timber to such a side, and Cover sets the roof on whatever
 * lies below. They share one Random made from Seed, so the order of sides and draws decides how
 * the house looks.
 */
namespace World;

/// <summary>
/// Mountain house: leaning grey stone below, a dark timber storey that juts out above, a wide flat gable of slates weighed down with stones.
/// </summary>
public sealed record StoneHouse(float Width, float Depth, int Floors)
{
    public float Storey = 27, Taper = 0.06f, Jut = 3.5f, Eaves = 13, Pitch = 0.42f;
    public int Seed;
    public bool Timber = true;
    public Vector3 Stone = Colour.Of(0xB9BCC0), Wood = Colour.Of(0x7A4C36), Slates = Colour.Of(0x9AA8B6);

    public Part Build()
    {
        var m = new Part("stone_house_bldg", Class.Solid);
        var random = new Random(Seed);
        Vector2 half = new(Width / 2, Depth / 2);
        // The timber storey counts as one of the Floors. With Floors at 1 and Timber set no stone
        // storey remains: top is 0 and just the foot of the wall is built.
        int low = Timber ? Floors - 1 : Floors;
        float top = low * Storey, lean = top * Taper;
        var profile = new List<Vector2> { new(-1.4f, -9), new(-1, 2) };
        // Pairs of inset and height, two for each storey, after a foot that stands out by 1 and
        // more. Two stone storeys of 27 end at height 54 with an inset of 3.24, which is lean.
        for (int i = 1; i <= low * 2; i++) profile.Add(new(top * i / (low * 2) * Taper, top * i / (low * 2)));
        m.Walls(Stuff.Drystone, Vector3.Zero, half, 0, 18, Stone * 0.86f, Stone * 1.06f, [.. profile]);
        for (int side = 0; side < 4; side++)
        {
            // h is half the length of this wall and d its distance from the middle, so the two
            // swap on sides 1 and 3.
            float h = side % 2 == 0 ? half.X : half.Y, d = side % 2 == 0 ? half.Y : half.X;
            var part = new Part();
            int bays = Math.Max(1, (int)(h * 2 / 22));
            for (int floor = 0; floor < low; floor++) for (int i = 0; i < bays; i++)
            {
                float x = -h + (i + 0.5f) * h * 2 / bays, y = floor * Storey;
                // The middle bay, or the one right of the middle if their number is even: bay 2 of
                // 4.
                bool door = side == 0 && floor == 0 && i == bays / 2;
                if (door)
                {
                    part.Open(Opening.TimberDoor, new(x, 1.6f, -d - 1), 19, 23, lean: 0.1f);   // before the wall from head to foot
                    part.Block(Stuff.Stone, new(x, 0, -d - 4), Stone * 1.1f, 0, new(11, -6, 4), new(11, 1.6f, 4));
                }
                else if (random.Next(side == 0 ? 8 : 3) > 0)
                    part.Open(floor == 0 && side != 0 ? Opening.Slit : Opening.TimberWindow, new(x, y + 7, -d + (y + 7) * Taper - 0.2f), 13, 15);
            }
            // Starts from the stone's top edge, which has come in by lean, and goes out by Jut.
            if (Timber) Upper(part, h - lean + Jut, d - lean + Jut, top, random, side);
            m.Join(part, Matrix4x4.CreateRotationY(-side * MathF.PI / 2));
        }
        // These must agree with what Upper was given and with its height of 0.92 storeys, or the
        // roof would not meet the walls.
        float w = half.X - lean + (Timber ? Jut : 0), q = half.Y - lean + (Timber ? Jut : 0), y1 = top + (Timber ? Storey * 0.92f : 0);
        // Closes the timber storey from below, since Upper makes walls alone and the jut would
        // show a gap.
        if (Timber) m.Add(Stuff.Wood, Shapes.Sheet(3, 2, (u, v) => new((1 - u * 2) * w, top, (v * 2 - 1) * q), Wood * 0.6f), 30);
        Cover(m, w, q, y1, random);
        return m;
    }

    /// <summary>Panels between posts, a row of joined windows and a painted beam.</summary>
    void Upper(Part m, float h, float d, float y, Random random, int side)
    {
        float height = Storey * 0.92f;
        int bays = Math.Max(2, (int)(h * 2 / 15));
        float bay = h * 2 / bays;
        m.Flat(Stuff.Wood, new(-h, y, -d), new(h * 2, 0, 0), new(0, height, 0), Wood * 0.9f, bays, 2, top: Wood * 1.1f);
        for (int i = 0; i <= bays; i++)
            m.Bar(Stuff.Wood, Wood * 1.25f, new(-h + i * bay, y - 1.5f, -d - 0.4f), new(-h + i * bay, y + height, -d - 0.4f), 1.7f, 1.7f);
        for (int i = 0; i < bays; i++)
            if (side != 2 && random.Next(6) > 0)
                m.Open(Opening.TimberWindow, new(-h + (i + 0.5f) * bay, y + height * 0.28f, -d - 0.2f), bay * 0.88f, height * 0.56f);
        foreach (float t in new[] { 0.01f, 0.26f, 0.93f })
            m.Bar(Stuff.Wood, t > 0.9f ? Colour.Of(0xB4503A) : Wood * 1.2f, new(-h - 1, y + height * t, -d - 0.8f),
                new(h + 1, y + height * t, -d - 0.8f), 1.8f, t > 0.9f ? 3.2f : 1.8f);
        for (int i = 0; i <= bays; i++)
        {
            // Joist ends that carry the jut: from the stone's face, Jut behind the timber, to 2.6
            // before it. The last point, 0.01 further on, has no width and so closes the end.
            float x = -h + i * bay, end = -d - 2.6f;
            m.Sweep(Stuff.Wood, Wood * 0.9f, 4, [new(x, y - 2, -d + Jut), new(x, y - 2, end), new(x, y - 2, end - 0.01f)],
                k => new(k > 0.9f ? 0 : 1.3f), 20, turn: MathF.PI / 4);
        }
    }

    void Cover(Part m, float w, float d, float y, Random random)
    {
        var roof = new Roof(w + Eaves * 0.75f, d + Eaves, (d + Eaves) * Pitch)
        {
            Hip = 0, Lift = 3.5f, Sag = 0.22f, Ends = false, Cover = Stuff.Slate, Tiles = Slates, Ridge = Slates * 1.08f, Gable = Wood,
            Wood = Wood * 0.9f, Thick = 2.2f, Columns = 6, Rows = 3, Under = 1, Gabled = false
        };
        // The roof's height above its own edge where it crosses the wall. Taking it off below lets
        // the eaves hang lower than y while the roof passes 1.5 above the wall's top.
        float rise = roof.HeightAt(Eaves);
        roof.Build(m, new(0, y - rise + 1.5f, 0));
        foreach (int x in new[] { -1, 1 })   // the gable wall under the eaves' line, and crossed boards on its point
        {
            float gx = x * w;
            m.Add(Stuff.Wood, Shapes.Sheet(4, 2, (u, v) =>
            {
                // The factor x turns the sheet's direction round for the second gable, so that
                // both face outwards. Four columns put one edge at z 0, under the ridge.
                float z = (u * 2 - 1) * d * x;
                // Follows the roof's own curve: 0 at the corners, where z is d, and highest in the
                // middle.
                float up = roof.HeightAt(Eaves + d - MathF.Abs(z)) - rise;
                return new(gx * 1.001f, y + v * up, z);
            }, Wood * 0.95f, null, (_, v) => Wood * (0.85f + 0.3f * v)), 30);
        }
        for (int i = 0; i < 9; i++)
        {
            // t is the way from the eaves (0) to the ridge (1). The same t gives z here and the
            // height below, so a stone stays on the slope. Its limits keep stones off the edge and
            // the ridge.
            float t = random.Next(0.15f, 0.8f), x = random.Next(-w, w), z = (random.Next(2) * 2 - 1) * (d + Eaves) * (1 - t);
            m.Add(Stuff.Rock, Shapes.Lump(new(x, y - rise + 2.4f + roof.HeightAt((d + Eaves) * t), z),
                new Vector3(2, 1.3f, 1.7f) * random.Next(0.8f, 1.3f), 5, 3, 0.3f, i, Colour.Of(0xC6C8CA)), 60);
        }
    }
}
