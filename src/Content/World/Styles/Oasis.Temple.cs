/*
 * Builds a temple front as one Part, from the terrace up, with the viewer on the -z side: the
 * columns stand at z 0 and the back wall with its doors at z = deep. CaveTemple stacks its storeys
 * by height: the lower one ends at order, a Cornice 16 high fills the gap up to attic, and the
 * upper storey and its crowns count from attic. A change to the height of Cornice must therefore
 * be matched in attic. Cornice adds to the part it is given, and the colours derive from Rose in
 * the shared palette.
 */
namespace World;

// The temple cut into a cliff.
public static partial class Oasis
{
    /// <summary>Temple front cut into a cliff: tall columns before a dark door, niches and stepped crowns above.</summary>
    public static Part CaveTemple(float half = 92, float order = 92, int columns = 6)
    {
        var m = new Part("cave_temple_bldg", Class.Solid);
        var rock = Rose * 1.06f;
        float deep = 26, attic = order + 16, top = attic + 62;
        m.Block(Stuff.Adobe, new(0, 0, deep / 2 - 8), rock * 0.94f, 0, new(half + 13, -34, deep / 2 + 16), new(half + 13, 3, deep / 2 + 16),
            new(half + 15, 4, deep / 2 + 18), new(half + 15, 5.8f, deep / 2 + 18));
        m.Floor(Stuff.Adobe, new(0, 6, deep / 2 - 8), new(half + 14, deep / 2 + 17), rock, 14);
        m.Add(Stuff.Adobe,
            Shapes.Sheet(14, 7, (u, v) => new((u * 2 - 1) * (half - 7), v * order, deep), rock * 0.86f, null, (_, v) => rock * (0.82f - 0.2f * v)),
            30);
        foreach (int x in new[] { -1, 1 })
        {
            // At their slimmest the piers are 9.4 to each side, so their inner face lies at half -
            // 7.4 and still hides the edge of the back wall at half - 7.
            m.Block(Stuff.Adobe, new(x * (half + 2), 0, deep / 2), rock, 0.8f, new(12, -8, deep / 2 + 6), new(12, 8, deep / 2 + 6),
                new(10, 10, deep / 2 + 4), new(9.4f, order * 0.5f, deep / 2 + 3), new(9.4f, order - 5, deep / 2 + 3), new(12, order, deep / 2 + 6));
            m.Open(Opening.TempleDoor, new(x * half * 0.56f, 7, deep - 0.6f), 17, 42);
        }
        for (int i = 0; i < columns; i++)
        {
            // Needs at least two columns, as the spacing divides by columns - 1.
            float x = -half * 0.84f + i * half * 1.68f / (columns - 1);
            // An even count leaves a pair close to the axis. With the defaults it falls at about
            // 15.5 to each side and moves out to 20.5, which opens the view of the door.
            if (columns % 2 == 0 && MathF.Abs(x) < 20) x += MathF.Sign(x) * 5;
            m.Block(Stuff.Adobe, new(x, 5, 0), rock, 0, new(8, 0, 8), new(8, 4, 8));
            // Heights count from the top of the base at 9, so the last point ends at order - 4,
            // sunk 1 into the slab above. The points rise in order only while order is above 54.
            m.Lathe(Stuff.Adobe, new(x, 9, 0), rock * 1.05f, 12, 60, new(7.4f, 0), new(7.6f, 2), new(6.2f, 3.4f), new(6.4f, 26),
                new(5.4f, order - 28), new(6.6f, order - 26), new(6, order - 24), new(9, order - 13));
            m.Block(Stuff.Adobe, new(x, order - 5, 0), rock * 1.06f, 0, new(9.6f, 0, 9.6f), new(9.6f, 5, 9.6f));
        }
        // the door, with a fire on both sides
        m.Open(Opening.TempleDoor, new(0, 6, deep - 0.7f), 32, 66);
        foreach (int x in new[] { -1, 1 }) m.Bar(Stuff.Adobe, rock * 1.1f, new(x * 18, 6, deep - 1), new(x * 16, 72, deep - 1), 5, 4);
        m.Bar(Stuff.Adobe, rock * 1.1f, new(-22, 74, deep - 2), new(22, 74, deep - 2), 6, 6);
        m.Lamps.Add(new(0, 30, deep - 9));
        foreach (int x in new[] { -1, 1 }) m.Place(Den.Brazier(1.7f, x + 2), new(x * half * 0.36f, 5.8f, -13));
        Cornice(m, half + 12, order, rock, deep);
        // upper storey: blind niches between short pilasters
        int niches = columns - 1;
        float span = half * 1.9f / niches;
        for (int i = 0; i < niches; i++)
        {
            float x = -half * 0.95f + (i + 0.5f) * span;
            // An even number of columns gives an odd number of niches and so a true middle one: by
            // default i = 2 of 5, at x = 0.
            bool mid = i == niches / 2;
            m.ArchedWall(Stuff.Adobe, new(x, attic, deep * 0.35f), rock, span, mid ? 56 : 46, 9, span * 0.29f, mid ? 26 : 20, 8, 1, null, 0, null);
            m.Flat(Stuff.Adobe, new(x - span / 2, attic, deep * 0.35f + 4), new(span, 0, 0), new(0, 50, 0), rock * 0.62f, 2, 2, top: rock * 0.45f);
            m.Lathe(Stuff.Adobe, new(x, attic, deep * 0.35f), rock * 1.08f, 9, 60, new(3.6f, 0), new(2, 3), new(4.8f, 10), new(5.2f, 14),
                new(2.6f, 18), new(3.2f, 20), new(0, 21));
            foreach (int q in new[] { -1, 1 })
                m.Bar(Stuff.Adobe, rock * 1.08f, new(x + q * span / 2, attic, deep * 0.35f - 5),
                    new(x + q * span / 2, attic + 44, deep * 0.35f - 5), 4, 3);
        }
        Cornice(m, half + 4, attic + 46, rock, deep * 0.6f);
        // Steps lie half * 0.2 apart and are half * 0.21 wide, so neighbours overlap a little and
        // leave no gap. Their feet are sunk into the cornice, which ends at attic + 62.
        for (int i = 0; i < 4; i++)   // stepped crowns, rising to the middle, no higher than the cliff behind
            foreach (int x in new[] { -1, 1 })
                m.Block(Stuff.Adobe, new(x * (half * 0.86f - i * half * 0.2f), attic + 58, deep * 0.4f), rock * (1 + 0.02f * i), 0,
                    new(half * 0.105f, -2, 7), new(half * 0.105f, 7 + i * 7.5f, 7));
        m.Block(Stuff.Adobe, new(0, attic + 58, deep * 0.4f), rock * 1.08f, 0, new(half * 0.17f, -2, 8), new(half * 0.17f, 36, 8),
            new(half * 0.2f, 38, 10), new(half * 0.2f, 41, 10));
        return m;
    }

    /// <summary>
    /// The foot's front edge is z - d = -9 whatever deep is, so the ledges of both storeys line up
    /// in front and only the back moves with deep.
    /// </summary>
    static void Cornice(Part m, float half, float y, Vector3 rock, float deep)
    {
        float d = deep / 2 + 6, z = deep / 2 - 3;
        m.Add(Stuff.Adobe, Shapes.Sheet(10, 2, (u, v) => new((1 - u * 2) * (half - 3), y - 0.4f, z + (v * 2 - 1) * d), rock * 0.8f), 20);
        m.Block(Stuff.Adobe, new(0, y, z), rock * 1.05f, 0, new(half - 3, 0, d), new(half - 3, 6, d), new(half + 1, 8, d + 4),
            new(half + 1, 12, d + 4), new(half + 3, 14, d + 6), new(half + 3, 16, d + 6));
    }
}
