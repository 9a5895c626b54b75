/*
 * Builds the town's large stonework: stretches of wall, the gatehouse and the stepped bridge.
 * CityWall works along its own x axis from 0 to the length and lets Lay fit the result between two
 * points of the caller's part, while GateTower and Bridge return models centred on the origin.
 * Surfaces are given as functions of u and v, and where a face is mirrored to the other side its u
 * is reversed too, so that it still looks outwards. GateTower borrows Lantern, and Bridge borrows
 * Railing.
 */
namespace World;

// Walls, gates and bridges of the town.
public static partial class Eastern
{
    /// <summary>A length of city wall along x with walkway and battlements on both edges.</summary>
    public static void CityWall(Part m, Vector3 from, Vector3 to, float height = 70, float half = 15)
    {
        float length = Vector3.Distance(from, to);
        var brick = Colour.Of(0xB9AE9C);
        var part = new Part();
        // The count is cut to a whole number: a length of 100 gives 2 columns. Below 36 it would
        // be 0, so a stretch has to be longer than that.
        int columns = (int)(length / 36);
        float h = height;
        // The foot goes 6 below the ground and stands 5 further out than the top, so uneven ground
        // shows no gap and the wall slopes.
        foreach (int side in new[] { -1, 1 })
            part.Add(Stuff.Stone, Shapes.Sheet(columns, 5, (u, v) => new((side < 0 ? u : 1 - u) * length, v * h - (1 - v) * 6,
                side * (half + (1 - v) * 5)), brick, (u, v) => new((side < 0 ? u : -u) * length, v * h - (1 - v) * 6),
                (_, v) => brick * (0.86f + 0.18f * v)), 40);
        part.Flat(Stuff.Paving, new(0, h, -half), new(length, 0, 0), new(0, 0, half * 2), brick);   // only birds look down on it
        // The same cutting gives 5 teeth for a length of 100; they are then spread over the full
        // length at 20 apart, the first centred at 10.
        int teeth = (int)(length / 17);
        foreach (int side in new[] { -1, 1 })
        {
            part.Bar(Stuff.Stone, brick * 1.05f, new(0, h + 1.5f, side * half), new(length, h + 1.5f, side * half), 3.8f, 2.5f);
            for (int i = 0; i < teeth; i++)
                part.Block(Stuff.Stone, new((i + 0.5f) * length / teeth, h + 2.6f, side * half), brick * 1.08f, 0, new(4.7f, 0, 1.8f),
                    new(4.2f, 7.6f, 1.3f));
        }
        m.Lay(part, from, to);
    }

    /// <summary>Arched gate in a thick wall with a two-storeyed hall on top.</summary>
    public static Part GateTower()
    {
        var m = new Part("gatehouse_bldg", Class.Solid);
        var brick = Colour.Of(0xBBB0A0);
        float w = 74, h = 84, d = 26;
        m.ArchedWall(Stuff.Stone, Vector3.Zero, brick, w * 2, h, d * 2 + 4, 24, 34, 12, 1, Colour.Of(0xD8CFBC));
        foreach (int side in new[] { -1, 1 })
            m.Add(Stuff.Stone, Shapes.Sheet(4, 4, (u, v) => new(side * w, v * h, side * (u * 2 - 1) * (d + 2)), brick), 40);
        m.Block(Stuff.Stone, new(0, h, 0), brick * 1.08f, 1, new(w - 1, 0, d + 1), new(w + 3, 0, d + 5), new(w + 3, 4, d + 5),
            new(w + 1, 5, d + 3));   // closed below, where it stands out
        foreach (int side in new[] { -1, 1 }) for (int i = 0; i < 11; i++)
            m.Block(Stuff.Stone, new((i - 5) * 14.4f, h + 4, side * (d + 3)), brick * 1.1f, 0, new(4.7f, 0, 1.6f), new(4.2f, 7.2f, 1.1f));
        m.Place(new Hall(5, 2)
        {
            Bay = 20, Base = 3, Aloft = true, Wall = 26, Floors = 2, Eaves = 17, Lift = 9, Hip = 0.5f, Seed = 3
        }.Build(), new(0, h + 3, 0));
        var lantern = Lantern(5);
        foreach (int side in new[] { -1, 1 }) foreach (int x in new[] { -1, 1 })
        {
            // The face of the gate is at d + 2, so beams that start at d + 1 are rooted one unit
            // inside the stone.
            Vector3 hung = new(x * 33, 60, side * (d + 9)), arm = hung + new Vector3(0, 6, 0), wall = arm with { Z = side * (d + 1) };
            m.Place(lantern, hung);
            m.Bar(Stuff.Cloth, Gold, hung + new Vector3(0, 1, 0), arm, 0.6f, 0.6f);
            m.Bar(Stuff.Wood, Red, wall, arm + new Vector3(0, 0, side * 2.5f), 1.6f, 1.6f);
            m.Bar(Stuff.Wood, Red, wall + new Vector3(0, 7, 0), arm, 1.1f, 1.1f);
            m.Bar(Stuff.Wood, Red * 0.8f, wall - new Vector3(0, 2.5f, -side * 1.2f), wall + new Vector3(0, 9, side * 1.2f), 2.4f, 1.2f);
        }
        // plaque over the arch
        m.Block(Stuff.Wood, new(0, 64, -d - 3), Colour.Of(0x2C3E55), 0, new(17, 0, 1), new(17, 11, 1));
        // This board is larger than the plaque but its front lies 0.4 further back, so only its
        // edge shows, as a frame.
        m.Block(Stuff.Gold, new(0, 63, -d - 2.6f), Gold, 0, new(18.4f, 0, 1), new(18.4f, 13, 1));
        // "Gate of Great Peace", read from the right as on all old gates
        foreach (var (i, sign) in new[] { ShopSign.Gate, ShopSign.Peace, ShopSign.Great }.Index())
            ShopSign.Brush(m, sign, (x, y) => new((i - 1) * 10.4f + x * 4.3f, 69.5f + y * 4.6f, -d - 4.3f), Stuff.Gold, Gold);
        return m;
    }

    /// <summary>An arched bridge of steps (each at most a foot's height) with stone railings, along x.</summary>
    public static Part Bridge(float length = 110, float width = 32, float rise = 20, int steps = 16)
    {
        var m = new Part("stone_bridge", Class.Walkway);
        var stone = Colour.Of(0xD6CEBE);
        // A parabola: 0.6 at both ends and rise + 0.6 in the middle. Treads, sides, railings and
        // kerbs take their height from it, so they stay together when the rise changes.
        float Top(float x) => rise * (1 - MathF.Pow(MathF.Abs(x) / (length / 2), 2)) + 0.6f;
        for (int i = 0; i < steps; i++)
        {
            // Each tread has the height of the curve at its middle, and its riser stands on the
            // outer edge, reaching down to the next tread outwards, or to -1 at the ends. With the
            // default sizes the first treads are at 3.0 and 7.4, so the tallest riser between
            // treads is about 4.4; more rise or fewer steps makes it taller. Keep steps even: with
            // an odd number the middle tread has no riser on its left.
            float x0 = -length / 2 + i * length / steps, x1 = x0 + length / steps, y = Top((x0 + x1) / 2), step = i < steps / 2 ? x0 : x1,
                before = i == 0 || i == steps - 1 ? -1 : Top((x0 + x1) / 2 + (i < steps / 2 ? -1 : 1) * length / steps);
            m.Add(Stuff.Paving, Shapes.Sheet(1, 3, (u, v) => new(float.Lerp(x0, x1, u), y, (v - 0.5f) * width), stone * 1.05f), 20);
            bool left = i < steps / 2;
            m.Add(Stuff.Stone,
                Shapes.Sheet(2, 1, (u, v) => new(step, float.Lerp(before, y, v), (left ? 0.5f - u : u - 0.5f) * width), stone * 0.8f), 20);
        }
        // The opening is a narrower parabola, 14.6 high in the middle by default, which leaves 6
        // of stone under the crown. The floor of -8 keeps the ends buried instead of running down
        // without limit.
        float Arch(float x) => MathF.Max(-8, rise * 0.78f * (1 - MathF.Pow(MathF.Abs(x) / (length * 0.30f), 2)) - 1);
        foreach (int side in new[] { -1, 1 })
            m.Add(Stuff.Stone, Shapes.Sheet(18, 2, (u, v) =>
            {
                float x = ((side < 0 ? u : 1 - u) - 0.5f) * length;
                return new(x, float.Lerp(Arch(x), Top(x) + 1, v), side * (width / 2 + 0.5f));
            }, stone * 0.95f), 40);
        // It has the same 18 divisions along x as the sides, so their edges meet without cracks. Z
        // runs against that of the treads, which turns this face down.
        m.Add(Stuff.Stone, Shapes.Sheet(18, 2, (u, v) =>
        {
            float x = (u - 0.5f) * length;
            return new(x, Arch(x), (0.5f - v) * width);
        }, stone * 0.7f), 50);
        const int posts = 9;
        foreach (int side in new[] { -1, 1 }) for (int i = 0; i < posts; i++)
        {
            float a = -length / 2 + i * length / posts, b = a + length / posts, z = side * (width / 2 - 0.8f);
            // Straight pieces follow the curve, and neighbours share a post. Only the first piece
            // starts at post 0; the others start at 1, so no post is built twice.
            m.Railing(new(a, Top(a) + 0.5f, z), new(b, Top(b) + 0.5f, z), 7, stone * 1.04f, 1, Stuff.Stone, 0.75f, Math.Min(i, 1));
            z += side * 0.7f;   // a kerb hides the ends of the steps
            m.Bar(Stuff.Stone, stone, new(a, Top(a) - 0.6f, z), new(b, Top(b) - 0.6f, z), 1.6f, 6);
        }
        return m;
    }
}
