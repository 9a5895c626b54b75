/*
 * Holds presets for Tree and builds the plants that Tree alone can't make. Old takes a finished
 * tree and adds roots and beards, Dead grows a leafless one by recursion, and Bamboo sets out
 * separate canes. Each method seeds its own Random, so the same arguments give the same plant.
 * Beard serves both Old and Dead and draws from the generator handed to it.
 */
namespace World;

/// <summary>Trees of the open land, beside those of the towns.</summary>
public static class Trees
{
    /// <summary>
    /// Only values that differ from Tree's defaults are named. Great has the heaviest crown: 15
    /// clumps of 22 shell cards, kept small by a CardSize of 0.92, against 3 clumps of 6 in its far
    /// form.
    /// </summary>
    public static readonly Tree Lone =
        new(96, Leafage.Cell.Broad, Colour.Of(0xB2CC62), Colour.Of(0x5A8A48)) { Trunk = 3.6f, Spread = 0.42f, Clumps = 6 },
        Wood = new(104, Leafage.Cell.Broad, Colour.Of(0x9DC060), Colour.Of(0x4C7C46)) { Trunk = 3.2f, Spread = 0.30f, Bare = 0.46f },
        Gold = new(84, Leafage.Cell.Broad2, Colour.Of(0xF2C95C), Colour.Of(0xC07C3C)) { Trunk = 3, Spread = 0.38f },
        Pine = new(118, Leafage.Cell.Needles, Colour.Of(0x9CBE76), Colour.Of(0x44705A))
        {
            Flat = 0.36f,
            Bare = 0.46f,
            Spread = 0.28f,
            Lean = 0.10f,
            CardSize = 1.75f,
            Clumps = 6,
            Cards = 8,
            Trunk = 3.2f,
            Bark = Colour.Of(0xA8705A)
        }, Olive = new(46, Leafage.Cell.Broad2, Colour.Of(0xC2CCA0), Colour.Of(0x74886A))
        {
            Trunk = 3,
            Spread = 0.5f,
            Bare = 0.36f,
            Lean = 0.2f,
            Clumps = 5,
            Cards = 8,
            Bark = Colour.Of(0x9A8672)
        }, Umbrella = new(98, Leafage.Cell.Needles, Colour.Of(0xA6BE62), Colour.Of(0x4A7044))
        {
            Flat = 0.32f,
            Bare = 0.66f,
            Spread = 0.46f,
            Lean = 0.08f,
            CardSize = 1.6f,
            Clumps = 7,
            Cards = 8,
            Trunk = 3.4f,
            Bark = Colour.Of(0xA8785C)
        }, OldOak = new(128, Leafage.Cell.Broad, Colour.Of(0x8CAE50), Colour.Of(0x355C3C))
        {
            Trunk = 8,
            Spread = 0.46f,
            Bare = 0.40f,
            Flat = 0.58f,
            Clumps = 8,
            Cards = 9,
            Lean = 0.12f,
            Bark = Colour.Of(0x7A6450)
        }, Great = new(196, Leafage.Cell.Blossom, Colour.Of(0xFFD2DC), Colour.Of(0xDA86A4))
        {
            Trunk = 13,
            Spread = 0.54f,
            Bare = 0.30f,
            Flat = 0.56f,
            Clumps = 15,
            Cards = 22,
            CardSize = 0.92f,
            Lean = 0.06f,
            Bark = Colour.Of(0x7A5A4E)
        };

    /// <summary>Roots that grip the ground and bearded boughs make a trunk old.</summary>
    public static Part Old(Tree tree, int seed, int roots = 6, bool bearded = false)
    {
        // The part keeps the Far delegate set by Build, so its distant form has neither roots nor
        // beards.
        var m = tree.Build(seed);
        // A generator apart from the one in Build: roots can change without moving the crown.
        var random = new Random(seed);
        float r = tree.Trunk;
        for (int i = 0; i < roots; i++)
        {
            // Roots share the circle evenly, then shift by up to 0.3 radians. They reach 3.2 to 5
            // trunk radii out.
            float a = i * MathF.Tau / roots + random.Next(-0.3f, 0.3f), far = r * random.Next(3.2f, 5f);
            var d = new Vector3(MathF.Cos(a), 0, MathF.Sin(a));
            var bend = new Vector3(-d.Z, 0, d.X) * r * random.Next(-0.8f, 0.8f);
            // The path starts inside the trunk, so no gap shows, and dives at the end. With a
            // Trunk of 8 it begins 17.6 up and ends 14.4 below ground.
            m.Sweep(Stuff.Bark, tree.Bark * 0.95f, 5, [
                d * r * 0.5f + new Vector3(0, r * 2.2f, 0), d * r * 1.5f + new Vector3(0, r * 0.7f, 0),
                d * far * 0.65f + bend + new Vector3(0, r * 0.12f, 0), d * far + bend * 1.6f - new Vector3(0, r * 0.5f, 0),
                d * (far + r * 0.6f) + bend * 1.8f - new Vector3(0, r * 1.8f, 0)   // on a slope the tip still reaches the ground
            ], k => new Vector2(r * (0.62f - 0.58f * k)), 80);
        }
        // Beards hang in a band between 0.57 and 0.63 of the height, up to 0.3 of it from the
        // middle along x and z.
        if (bearded) for (int i = 0; i < 9; i++)
            Beard(m, random, new(random.Next(-0.3f, 0.3f) * tree.Height, tree.Height * random.Next(0.57f, 0.63f),
                random.Next(-0.3f, 0.3f) * tree.Height), tree.Height * random.Next(0.12f, 0.2f), Colour.Of(0x9DB07A));
        return m;
    }

    static void Beard(Part m, Random random, Vector3 top, float length, Vector3 colour)
    {
        // Half a turn is enough, as a card turned by 180 degrees lies in the same plane again.
        float a = random.Next(0, 3.1f);
        // The card is placed by its centre, so it is lowered by half its length to hang from top.
        m.Card(Leafage.Cell.Moss, top - new Vector3(0, length * 0.5f, 0), new Vector3(MathF.Cos(a), 0, MathF.Sin(a)) * length * 0.42f,
            new(0, length * 0.5f, 0), colour * random.Next(0.85f, 1.1f), top + new Vector3(0, length * 3, 0));
    }

    /// <summary>Bare, crooked, with a few beards: swamps and cursed woods.</summary>
    public static Part Dead(int seed, float height = 92, float trunk = 4.2f, bool beards = true, Vector3? bark = null)
    {
        var m = new Part("dead_tree", Class.Tree);
        var random = new Random(seed);
        var c = bark ?? Colour.Of(0x8C7C6E);
        // Calls itself down to depth 2: one trunk, six boughs and two twigs on each, 19 sweeps in
        // all. way must have length 1, since the midpoint is found by multiplying it with length.
        void Bough(Vector3 from, Vector3 way, float length, float thick, int depth)
        {
            var side = Vector3.Normalize(Vector3.Cross(way, new(0.2f, 0.3f, 1))) * random.Next(-0.28f, 0.28f) + new Vector3(0, 0.16f, 0);
            // mid is pushed sideways further than the line to end would take it, which makes the
            // crook.
            Vector3 mid = from + way * length * 0.5f + side * length * 0.45f, end = from + Vector3.Normalize(way + side * 0.5f) * length;
            // Only the trunk gets the extra points: one 4 below ground and one just above it, for
            // the thick foot.
            m.Sweep(Stuff.Bark, c * (0.92f + depth * 0.06f), depth == 0 ? 7 : depth == 1 ? 4 : 3,
                depth == 0 ? [from - new Vector3(0, 4, 0), from + way * length * 0.06f, mid, end] : [from, mid, end],
                k => new Vector2(thick * (depth == 0 && k < 0.1f ? 1.9f : 1.15f - 0.62f * k)), 80);
            // Beard draws from the same generator, so switching beards off also changes the boughs
            // that follow, not just the moss.
            if (beards && depth == 1) Beard(m, random, mid, length * 0.55f, Colour.Of(0xA2AA7C));
            if (depth >= 2) return;
            int n = depth == 0 ? 6 : 2;
            float turn = random.Next(0, 6.28f);
            for (int i = 0; i < n; i++)
            {
                float a = turn + i * 2.4f, up = depth == 0 ? 0.25f + i * 0.13f : 0.4f;
                // Boughs leave the trunk between mid and its very tip: the shares run from 0.1 to
                // 1.0. Twigs start at 0.2 and 0.9.
                var start = Vector3.Lerp(mid, end, depth == 0 ? 0.1f + i * 0.18f : 0.2f + i * 0.7f);
                // Later boughs start higher and are shorter, down to 0.8 of their drawn length.
                // Thickness falls to 0.46 at each depth: 4.2, 1.9, 0.9.
                Bough(start, Vector3.Normalize(new Vector3(MathF.Cos(a), up, MathF.Sin(a)) + way * 0.5f),
                    length * random.Next(0.42f, 0.58f) * (1 - i * 0.04f), thick * 0.46f, depth + 1);
            }
        }
        float lean = random.Next(0, 6.28f);
        // The trunk takes 0.72 of height, leaving the rest to the boughs, and leans about 12
        // degrees.
        Bough(Vector3.Zero, Vector3.Normalize(new(MathF.Cos(lean) * 0.22f, 1, MathF.Sin(lean) * 0.22f)), height * 0.72f, trunk, 0);
        return m;
    }

    /// <summary>A clump of canes that lean outwards and nod at the tip.</summary>
    public static Part Bamboo(int seed, bool far = false)
    {
        // No Far delegate is set here; a caller who wants the coarse form passes far itself.
        var m = new Part("bamboo", Class.Tree);
        var random = new Random(seed);
        int canes = far ? 4 : 8;
        for (int i = 0; i < canes; i++)
        {
            // The square root spreads canes evenly over the clump's area instead of crowding its
            // middle. With 8 canes the feet stand from 4.2 to 11.1 out.
            float a = i * 2.4f + seed, r = 2.5f + 9 * MathF.Sqrt((i + 0.3f) / canes), high = random.Next(92, 128f);
            var d = new Vector3(MathF.Cos(a), 0, MathF.Sin(a));
            var foot = d * r;
            // The outward bend grows with the square of t while the rise slackens. For a high of
            // 100 the tip is 88 up and 24 out.
            Vector3 At(float t) => foot + d * (high * 0.24f * t * t) + new Vector3(0, high * (t - 0.12f * t * t * t), 0);
            var green = Vector3.Lerp(Colour.Of(0xA9BE5C), Colour.Of(0x86AC5A), random.NextSingle());
            // A t below 0 puts the root under the ground.
            Vector3 root = At(-0.02f), middle = At(0.4f), bend = At(0.75f);
            m.Sweep(Stuff.Plain, green, far ? 3 : 5, [root, middle, bend, At(1)],
                k => new Vector2((far ? 1.6f : 1.25f) * (1 - 0.72f * k)), 80, null, (_, v) => green * (0.62f + 0.42f * v));
            if (!far) for (int k = 1; k < 6; k++)
            {
                float t = k * 0.11f;
                // Joints sit on the straight lines between the sweep's points, not on the curve of
                // At, so the same points must serve both. At t = 0.44 the joint is 0.11 of the way
                // from middle to bend.
                var (from, to, share) = t < 0.4f ? (root, middle, t / 0.4f) : (middle, bend, (t - 0.4f) / 0.35f);
                var joint = Vector3.Lerp(from, to, share);
                m.Sweep(Stuff.Plain, green * 1.18f, 5, [joint, joint + Vector3.Normalize(to - from) * 0.9f], _ => new(1.36f * (1 - 0.6f * t)), 20);
            }
            for (int k = 0; k < (far ? 3 : 6); k++)
            {
                // Leaves keep to the upper half: near, t runs from 0.53 to 0.95. Far canes carry
                // half as many, on larger cards.
                float t = 0.5f + 0.5f * (k + 0.4f) / (far ? 3 : 6), turn = a + k * 2.1f,
                    size = (far ? 21 : 15) * random.Next(0.85f, 1.15f) * (1.15f - 0.3f * t);
                var out1 = new Vector3(MathF.Cos(turn), 0, MathF.Sin(turn));
                m.Card(Leafage.Cell.Bamboo, At(t) + out1 * size * 0.62f - new Vector3(0, size * 0.1f, 0),
                    Vector3.Normalize(new Vector3(-out1.Z, 0.1f, out1.X) + out1 * 0.7f) * size, new Vector3(out1.X * 0.25f, 0.95f, out1.Z * 0.25f)
                    * size, Vector3.Lerp(Colour.Of(0x6E9A4C), Colour.Of(0xBCD46A), t * random.Next(0.7f, 1f)), At(t) - new Vector3(0, 16, 0),
                    new(0, high * 0.5f, 0));
            }
        }
        return m;
    }
}
