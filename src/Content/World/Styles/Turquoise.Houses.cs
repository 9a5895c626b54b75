/*
 * Builds the street pieces of the town from a seed: houses and a melon stand, each returned as a
 * finished Part. A house starts as a shell of walls, plinth and roof floor, and four sides are
 * then joined to it, each modelled facing -z and turned into place. Its details draw from one
 * Random in a fixed order, so equal arguments repeat the same choices, and a draw added or removed
 * shifts those after it. Oriel adds its bay to the side under construction, and the roof gets
 * either a Dome or a shade. The stall shares its awning colours with the house doors.
 */
using Studio;

namespace World;

// Houses of the lanes, and the melon seller.
public static partial class Turquoise
{
    /// <summary>
    /// Brick or plastered town house: plinth, corbelled cornice, pilasters, framed windows, an oriel or a cloth over the door; some carry a dome.
    /// </summary>
    public static Part House(float width, float depth, int floors, int seed, bool dome = false)
    {
        var m = new Part("brick_house_bldg", Class.Solid);
        var random = new Random(seed);
        const float storey = 28;
        float top = floors * storey, w = width / 2, d = depth / 2;
        var walls = Vector3.Lerp(Brick, Colour.Of(0xF6E6C8), random.NextSingle() * 0.7f);
        var stone = Colour.Of(0xF2E2C4);
        var stuff = seed % 2 == 0 ? Stuff.Brick : Stuff.Plaster;
        // The pairs give an offset from the wall face and a height, and negative offsets stand
        // out. The cornice steps out by 1.8, then the parapet rises to top + 7 and comes down
        // inside at 1.8.
        m.Walls(stuff, Vector3.Zero, new(w, d), 0, 20, walls * 0.86f, walls * 1.05f, new(0, -9), new(0, 1), new(0, top * 0.5f), new(0, top - 1),
            new(-1.8f, top + 1), new(-1.8f, top + 2.6f), new(-0.4f, top + 3), new(-0.4f, top + 7), new(1.8f, top + 7), new(1.8f, top));
        m.Walls(Stuff.Stone, Vector3.Zero, new(w, d), 0, 40, stone * 0.86f, stone, new(-1.6f, -9), new(-1.6f, 3.6f), new(0.2f, 4.6f));
        // The floor reaches 0.4 past the inner face of the parapet and lies 0.3 above its foot, so
        // no gap shows along the edge.
        m.Floor(Stuff.Adobe, new(0, top + 0.3f, 0), new(w - 1.4f, d - 1.4f), walls, 24);
        for (int side = 0; side < 4; side++)
        {
            var part = new Part();
            // h is half the length of this side and z its wall plane, before the turn. Odd sides
            // swap width and depth.
            float h = side % 2 == 0 ? w : d, z = side % 2 == 0 ? -d : -w;
            // A front 60 wide gets (int)(60 / 22) = 2 bays. The draw can also return the bay count
            // itself, which matches no bay, so some tall houses go without an oriel; -1 does the
            // same for the other sides.
            int bays = Math.Max(1, (int)(h * 2 / 22)), oriel = side == 0 && floors > 1 ? random.Next(bays + 1) : -1;
            foreach (int x in new[] { -1, 1 })
                part.Bar(Stuff.Brick, walls * 1.1f, new(x * (h - 1.6f), 4, z - 0.5f), new(x * (h - 1.6f), top, z - 0.5f), 4.4f, 1.8f);
            for (int f = 0; f < floors; f++) for (int i = 0; i < bays; i++)
            {
                float x = -h + (i + 0.5f) * h * 2 / bays, y = f * storey;
                bool door = side % 2 == 0 && f == 0 && i == bays / 2;   // lanes run along both sides
                // Side walls leave out about half their windows. The draw is made only for those
                // walls, as the tests before it stop early.
                if (!door && side % 2 != 0 && random.Next(2) == 0) continue;
                if (f == 1 && i == oriel)
                {
                    Oriel(part, new(x, y + 5, z), seed);
                    continue;
                }
                // The top storey starts at top - 28, so a head of 22.4 ends at top - 5.6, just
                // under the band that starts at top - 5.4. A head of 24 would run into it.
                bool below = f == floors - 1 && side % 2 == 0;   // the band under the cornice, which is hood enough
                // A door stands 2 out from the wall because the plinth reaches 1.6 out and would
                // otherwise cover its foot.
                float head = below ? 22.4f : 24, face = z - (door ? 2 : 0.2f);
                if (door) part.Block(Stuff.Stone, new(x, 0, z), stone, 0, new(9.4f, -6, 2), new(9.4f, head, 2));   // a frame before the plinth
                // Windows start 5 above the storey line, and the same 5 comes off their height, so
                // doors and windows end at the same head.
                part.Open(door ? Opening.NicheDoor : f == 0 ? Opening.Grille : Opening.Niche, new(x, y + (door ? 0 : 5), face),
                    door ? 18 : 14, head - (door ? 0 : 5));
                if (side % 2 != 0) continue;
                float hood = door ? 10 : 8;
                if (!below) part.Bar(Stuff.Glaze, Blue, new(x - hood, y + 24.6f, face - 0.7f), new(x + hood, y + 24.6f, face - 0.7f), 1.8f, 1.3f);
                if (!door) part.Bar(Stuff.Stone, stone, new(x - 8, y + 4.4f, z - 1.2f), new(x + 8, y + 4.4f, z - 1.2f), 2.6f, 1.4f);
                if (door && side == 0 && random.Next(2) == 0)
                {
                    // The cloth falls from 27 at the wall to 22 at its outer edge, 13 out. The
                    // poles stand just inside that edge and end at 22.4, a little above the cloth.
                    part.Cloth(new(x - 12, 27, z - 0.8f), new(x + 12, 27, z - 0.8f), new(x - 13, 22, z - 13), new(x + 13, 22, z - 13), 1.4f,
                        Awnings[seed % 3], Colour.Of(0xFBF0D8), 6);
                    foreach (int q in new[] { -1, 1 })
                        part.Peg(Stuff.Wood, Timber, new(x + q * 12.6f, 0, z - 12.6f), new(x + q * 12.6f, 22.4f, z - 12.6f), 0.6f);
                }
            }
            // The band stops 4 short of each corner, where the pilasters stand.
            if (side % 2 == 0) Band(part, new(-h + 4, top - 5.4f, z - 0.5f), new(h * 2 - 8, 0, 0), 4.6f);
            // Side 1 lands on +x, side 2 on +z and side 3 on -x, so sides 0 and 2 are the ones
            // with doors.
            m.Join(part, Matrix4x4.CreateRotationY(-side * MathF.PI / 2));
        }
        if (dome) m.Place(Dome(MathF.Min(w, d) * 0.62f, MathF.Min(w, d) * 0.3f, seed % 3 == 0 ? Dome2 : Dome1, 9), new(0, top, 0));
        else Oasis.RoofShade(m, new(w * 0.3f * (seed % 2 * 2 - 1), top, 0), w * 0.42f, d * 0.55f, seed);
        return m;
    }

    static readonly Vector3 Blue = Colour.Of(0x2C6FB0), Timber = Colour.Of(0x9A6C44);
    /// <summary>
    /// Picked by seed % 3, so seeds must be zero or more.
    /// </summary>
    static readonly Vector3[] Awnings = [Colour.Of(0xD04A36), Colour.Of(0x2B86B0), Colour.Of(0xE5A43A)];

    /// <summary>A latticed wooden bay that hangs on brackets, under a small glazed roof.</summary>
    static void Oriel(Part m, Vector3 foot, int seed)
    {
        // The foot lies on the wall face. The box reaches 7.4 out, where the grille sits, and 0.6
        // back into the wall, so it joins without a slit.
        m.Block(Stuff.Wood, foot + new Vector3(0, 0, -3.4f), Timber, 0, new(6.4f, -1, 2.4f), new(8.6f, 1.6f, 4), new(8.6f, 17, 4));
        m.Open(Opening.Grille, foot + new Vector3(0, 1.8f, -7.4f), 14.6f, 14.6f);
        new Roof(10.6f, 6.4f, 5)
        {
            Hip = 1, Lift = 0.8f, Sag = 0.3f, Ends = false, Cover = Stuff.Glaze, Tiles = seed % 2 == 0 ? Dome1 : Dome2, Ridge = Dome2, Wood = Timber,
            Columns = 4, Rows = 2, Thick = 0.8f, Finial = 0.3f
        }.Build(m, foot + new Vector3(0, 16.8f, -3.4f));
        foreach (int x in new[] { -1, 1 })
            m.Bar(Stuff.Wood, Timber * 0.85f, foot + new Vector3(x * 6, -6, 0), foot + new Vector3(x * 6, 0.4f, -6), 1.2f, 1.2f);
    }

    /// <summary>Stand with an awning on poles, heaps of melons on carpets, one cut open.</summary>
    public static Part MelonStall(int seed)
    {
        var m = new Part("melon_stall", Class.Obstacle);
        var random = new Random(seed);
        var hue = Awnings[seed % 3];
        var pale = Colour.Of(0xFBF0D8);
        const float w = 22, d = 13;
        // Corners of the awning for signs x and z. The +z side is 7 higher, so the cloth slopes
        // down towards the customers at -z; the poles use the same points with the height set to
        // zero for their feet.
        Vector3 P(int x, int z) => new(x * w, z < 0 ? 22 : 29, z * d - 2);
        foreach (int x in new[] { -1, 1 }) foreach (int z in new[] { -1, 1 })
            m.Peg(Stuff.Wood, Colour.Of(0xB98A58), P(x, z) * new Vector3(1, 0, 1), P(x, z) + new Vector3(0, 2, 0), 0.7f);
        m.Cloth(P(-1, 1), P(1, 1), P(-1, -1) - new Vector3(2, 0, 5), P(1, -1) + new Vector3(2, 0, -5), 2, hue, pale, 8);
        m.Add(Stuff.Cloth, Shapes.Sheet(6, 2, (u, v) => new((u * 2 - 1) * w, 0.5f, (v * 2 - 1) * d - 6), hue * 0.8f, null,
            (u, v) => u is < 0.1f or > 0.9f ? Colour.Of(0xF0CF8A) : hue * 0.75f), 80);
        const int Sides = 10;
        Vector3[] rinds = [Colour.Of(0x5E9A3C), Colour.Of(0xE8C24A), Colour.Of(0xA8C460), Colour.Of(0xE9A93C)];
        for (int heap = 0; heap < 3; heap++)
        {
            var rind = rinds[(heap + seed) % 4];
            float x0 = -14 + heap * 14;
            int n = 3;
            // Rows of 3 x 3, 2 x 2 and 1 make a pyramid. The test keeps only melons on the rim of
            // a row or at the peak, so the buried middle one of the bottom row is left out: 8 + 4
            // + 1 = 13 to a heap.
            for (int row = 0; row < n; row++) for (int i = 0; i < n - row; i++) for (int k = 0; k < n - row; k++)
                if (row == n - 1 || i == 0 || k == 0 || i == n - row - 1 || k == n - row - 1)
                {
                    // Centring each row on its own count moves it half a step, 2.15, so melons
                    // rest over the hollows of the row below.
                    var middle = new Vector3(x0 + (i - (n - row - 1) / 2f) * 4.3f, 2.4f + row * 3.3f, -5 + (k - (n - row - 1) / 2f) * 4.3f);
                    var melon = Shapes.Lump(middle, new(2.3f, 2.2f, 2.5f), Sides, 6, 0, i, rind * random.Next(0.9f, 1.08f));
                    m.Add(Stuff.Plain, Striped(melon, Sides, rind), 150);
                }
        }
        // The red flesh reaches z -17.4 and the green rind only -16.9, so the flesh shows in front
        // and the rind wraps the back.
        m.Add(Stuff.Plain, Shapes.Lump(new(0, 2.2f, -16), new(2.4f, 2.1f, 1.4f), 9, 5, 0, 1, Colour.Of(0xE8543E)), 150);
        m.Add(Stuff.Plain, Shapes.Lump(new(0, 2.2f, -15.3f), new(2.6f, 2.3f, 1.6f), 9, 5, 0, 1, Colour.Of(0x5E9A3C)), 150);
        return m;
    }

    /// <summary>
    /// Recolours the mesh in place. It counts on rings of sides + 1 vertices, the last repeating
    /// the first; with 10 sides, columns 0 and 10 are both dark and the seam matches, so the count
    /// must be even. Dark stripes use the plain rind, so the random brightness of a melon shows
    /// only between them.
    /// </summary>
    static Mesh Striped(Mesh melon, int sides, Vector3 rind)
    {
        for (int i = 0; i < melon.Vertices.Count; i++)
            if (i % (sides + 1) % 2 == 0) melon.Vertices[i] = melon.Vertices[i] with { Colour = (rind * 0.78f).Open() };
        return melon;
    }
}
