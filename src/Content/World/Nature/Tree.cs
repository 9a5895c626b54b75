/*
 * Grows broad trees: a leaning trunk, limbs from its fork, and clumps of leaf cards at the limbs'
 * ends. Build places the trunk and clumps, Clump fills each with a core, an outer shell and, if
 * Hangs is set, strands, and Tone colours leaves by height. One Random passes through Build and
 * Clump, so an added or removed draw alters whatever is drawn after it. The part's far form is
 * built on demand from the same seed.
 */
using static World.Leafage;

namespace World;

/// <summary>
/// Crowns are a few clumps of leaf cards, which far away have a dark body; cards carry round normals, so clumps catch light as one body.
/// </summary>
public sealed record Tree(float Height, Cell Leaf, Vector3 Light, Vector3 Dark)
{
    /// <summary>
    /// Spread, Bare and Lean are shares of Height; Flat squashes a clump's height, and CardSize is
    /// measured against the clump's size.
    /// </summary>
    public float Trunk = 2.6f, Spread = 0.36f, Bare = 0.42f, Flat = 0.72f, CardSize = 1.55f, Lean = 0.1f;
    public int Clumps = 5, Cards = 9;
    public bool Hangs;
    public Vector3 Bark = Colour.Of(0x8C705A);

    /// <summary>Far trees have fewer, larger clumps.</summary>
    public Part Build(int seed, bool far = false)
    {
        var m = new Part("tree", Class.Tree) { Far = far ? null : () => Build(seed, true), Card = !far, Shade = Height * 0.5f };
        var random = new Random(seed);
        float spread = Height * Spread;
        int clumps = far ? Math.Min(3, Clumps) : Clumps;
        // This is the first draw, so near and far forms lean the same way.
        float turn = random.Next(0, MathF.Tau);
        var lean = new Vector3(MathF.Cos(turn), 0, MathF.Sin(turn)) * Height * (far ? Lean / 2 : Lean);
        // Limbs leave from fork; middle is the centre around which clumps are set.
        Vector3 fork = lean * 0.6f + new Vector3(0, Height * Bare, 0), middle = lean + new Vector3(0, Height * 0.66f, 0);
        // The trunk starts below ground. Near, it swells to 1.9 at the root and stops at the fork;
        // far, it runs straight to the middle, as there are no limbs.
        m.Sweep(Stuff.Bark, Bark, far ? 4 : 6, far ? [new(0, -Trunk, 0), middle] : [
            new(0, -Trunk, 0), new(0, MathF.Min(9, Height * Bare * 0.3f), 0), lean * 0.1f + new Vector3(0, Height * Bare * 0.55f, 0), fork
        ], k => new Vector2(Trunk * (far ? 1.2f - k * 0.7f : k < 0.1f ? 1.9f : 1.15f - k * 0.45f)), 80);
        for (int i = 0; i < clumps; i++)
        {
            bool top = i == 0;
            // Clump 0 is the top and the others form a ring: 5 clumps leave 4 around it, 90
            // degrees apart before the random shift. Max keeps a single clump from dividing 0 by
            // 0, which would spread NaN into its position.
            float a = turn + i * MathF.Tau / Math.Max(1, clumps - 1) + random.Next(-0.3f, 0.3f), r = top ? 0 : spread * random.Next(0.50f, 0.66f),
                size = spread * (top ? 0.74f : random.Next(0.56f, 0.68f)) * (far ? 1.4f : 1);
            var at = middle + new Vector3(MathF.Cos(a) * r, top ? Height * 0.15f : Height * random.Next(-0.07f, 0.06f), MathF.Sin(a) * r);
            if (!far) m.Sweep(Stuff.Bark, Bark * 0.92f, 3, [fork - new Vector3(0, 1, 0), at], k => new Vector2(Trunk * (0.55f - 0.35f * k)), 80);
            Clump(m, random, at, size, middle - new Vector3(0, Height * 0.12f, 0), i, far ? 6 : Cards);
        }
        return m;
    }

    Vector3 Tone(float y, float chance) => Vector3.Lerp(Dark, Light, Step(Height * (Bare + 0.02f), Height * 0.95f, y)) * chance;

    void Clump(Part m, Random random, Vector3 at, float size, Vector3 crown, int seed, int cards)
    {
        // Toned as if it hung lower, the core comes out darker than the shell.
        var core = Tone(at.Y - size * 0.3f, 0.92f);
        if (cards < Cards)   // far away
            m.Add(Stuff.Leaves, Shapes.Lump(at, new Vector3(size, size * Flat, size) * 0.70f, 5, 3, 0.2f, seed, core), 90);
        else                 // close by, gaps show the inside: there hang leaves as well, one card along each plane
        {
            Vector3 x = new Vector3(MathF.Cos(seed), 0, MathF.Sin(seed)) * size * 0.85f, z = new(-x.Z, 0, x.X), y = new(0, size * Flat, 0);
            // Two upright planes cross, and a third lies flat through them.
            foreach (var (right, up) in new[] { (x, y), (z, y), (x, z) }) m.Card(Leaf, at, right, up, core, at - new Vector3(0, size * 2, 0), crown);
        }
        for (int k = 0; k < cards; k++)
        {
            // spread evenly over the ball, few below; they lie like shingles, every third stands out and breaks the outline.
            // Low ones stay upright: seen from the ground a flat card is only a streak.
            float up = 1 - 1.62f * (k + 0.5f) / cards, a = k * 2.4f + seed, ring = MathF.Sqrt(MathF.Max(0, 1 - up * up));
            // ring and up make d a unit vector. Equal steps in up cover equal areas of the ball:
            // with 9 cards up falls from 0.91 to -0.53, which leaves the underside thin.
            var d = new Vector3(MathF.Cos(a) * ring, up, MathF.Sin(a) * ring);
            var centre = at + d * new Vector3(size, size * Flat, size) * 0.74f;
            float half = size * CardSize * 0.5f * random.Next(0.9f, 1.15f);
            // The slight tilt of the up axis keeps this product from vanishing for a d that points
            // straight up.
            var side = Vector3.Normalize(Vector3.Cross(Vector3.UnitY + new Vector3(0.02f, 0, 0.01f), d));
            // Adding d leans the upper edge outwards: by about 22 degrees for most cards, up to
            // about 60 for every third one near the top.
            var rise = Vector3.Normalize(Vector3.Cross(d, side) + d * (k % 3 == 2 ? 0.6f + 1.1f * Step(0.2f, 0.8f, up) : 0.4f));
            // Turns the card within its own plane by up to half a radian. The tuple assigns both
            // axes from the old pair; done one after the other, the second would use a changed
            // side.
            float spin = random.Next(-0.5f, 0.5f);
            (side, rise) = (side * MathF.Cos(spin) + rise * MathF.Sin(spin), rise * MathF.Cos(spin) - side * MathF.Sin(spin));
            m.Card(Leaf == Cell.Broad && k % 2 == 0 ? Cell.Broad2 : Leaf, centre, side * half, rise * half, Tone(centre.Y, random.Next(0.93f, 1.06f)),
                at - new Vector3(0, size * 0.4f, 0), crown);
        }
        if (!Hangs) return;
        int strands = cards < Cards ? 5 : 9;
        for (int k = 0; k < strands; k++)
        {
            float a = k * MathF.Tau / strands + seed, drop = Height * random.Next(0.13f, 0.27f);
            var d = new Vector3(MathF.Cos(a), 0, MathF.Sin(a));
            var side = new Vector3(-d.Z, 0, d.X);
            // The centre lies 0.82 drop below the clump's and the card reaches one drop either
            // way. With a drop of 14 it hangs from 2.5 above the clump's centre to 25.5 below.
            m.Card(Cell.Strands, at + d * size * random.Next(0.72f, 1.02f) - new Vector3(0, drop * 0.82f, 0),
                Vector3.Normalize(side + d * random.Next(-0.5f, 0.5f)) * size * random.Next(0.36f, 0.5f), new Vector3(0, drop, 0) - d * drop * 0.18f,
                Tone(at.Y, random.Next(0.9f, 1.12f)), at - new Vector3(0, size * 3, 0), crown);
        }
    }

    /// <summary>
    /// Values left out keep the field defaults; Round changes none of them.
    /// </summary>
    public static readonly Tree Round = new(74, Cell.Broad, Colour.Of(0xA2C062), Colour.Of(0x5F8E50)),
        Cherry = new(56, Cell.Blossom, Colour.Of(0xFFD3DA), Colour.Of(0xD98AA2))
        {
            Trunk = 2.2f,
            Spread = 0.46f,
            Bare = 0.34f,
            Lean = 0.16f,
            Bark = Colour.Of(0x6E5248),
            Flat = 0.62f
        }, Willow = new(70, Cell.Broad2, Colour.Of(0xC3D36A), Colour.Of(0x6C8F45))
        {
            Spread = 0.36f, Bare = 0.45f, Hangs = true, Cards = 6, Clumps = 5, Lean = 0.14f
        }, Pine = new(84, Cell.Needles, Colour.Of(0x9CBC70), Colour.Of(0x567C52))
        {
            Flat = 0.38f,
            Bare = 0.45f,
            Spread = 0.34f,
            Lean = 0.14f,
            CardSize = 1.7f,
            Bark = Colour.Of(0x9A6A4C)
        };
}
