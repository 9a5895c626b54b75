/*
 * Supplies the den's shared colours and its smaller building pieces: decks, rope rails, ladders,
 * huts, bridges and cave mouths. Deck, RopeRail and RopeBridge add to a Part the caller owns,
 * while Ladder, Shack and CaveMouth return a new one to be placed. Fronts face -z, and colours are
 * vectors, so multiplying one by a number makes it lighter or darker. Irregularity comes from
 * noise hashed with a seed, or from a Random that is seeded or handed in, so equal inputs and an
 * equal generator state give the same piece again.
 */
namespace World;

/// <summary>Timber, loot and caves of the thieves.</summary>
public static partial class Den
{
    public static readonly Vector3 Timber = Colour.Of(0xA87C54), Iron = Colour.Of(0x54525A), Gold = Colour.Of(0xE8B850);

    /// <summary>
    /// Shack picks from these with % 6 and the ship's awning takes index 4, so a change in length
    /// or order has to be carried over to both.
    /// </summary>
    public static readonly Vector3[] Dyes =
    [
        Colour.Of(0xB8382A), Colour.Of(0x24707C), Colour.Of(0xD8A040), Colour.Of(0x5E4480), Colour.Of(0xE8DCC0), Colour.Of(0x3C7A4C)
    ];

    /// <summary>Uneven planks side by side.</summary>
    public static void Deck(Part m, Vector3 middle, float length, float depth, int seed, float plank = 7)
    {
        // The plank width is fitted so that whole planks fill the length: 44 / 7 is cut to 6
        // planks, each 44 / 6 = 7.33 wide. At least two are laid, however short the deck.
        int n = Math.Max(2, (int)(length / plank));
        float w = length / n;
        for (int i = 0; i < n; i++)
        {
            // over shifts just the front end of a plank, so the front edge is ragged while the
            // back stays straight against a wall. h is 0.47 of the width instead of half, which
            // leaves a narrow gap between planks.
            float x = -length / 2 + (i + 0.5f) * w, over = (Noise.Hash(i, seed) - 0.5f) * 4,
                y = (Noise.Hash(i, seed, 2) - 0.5f) * 0.8f, h = w * 0.47f;
            var c = Timber * (0.78f + 0.34f * Noise.Hash(i, seed, 3));
            var p = middle + new Vector3(x, y, 0);
            m.Add(Stuff.Wood, Shapes.Sheet(1, 2, (u, v) => p + new Vector3((u * 2 - 1) * h, 0, float.Lerp(-depth / 2 + over, depth / 2, v)), c,
                (u, v) => new(u * 4.6f, v * depth)), 0);
            // End face of the plank, 1.8 deep. It uses the same over as the top, so that the two
            // stay joined along the ragged edge.
            m.Add(Stuff.Wood, Shapes.Sheet(1, 1, (u, v) => p + new Vector3((u * 2 - 1) * h, (v - 1) * 1.8f, -depth / 2 + over), c * 0.9f), 20);
        }
        // Underside, a little below the planks. x runs backwards to turn the sheet's face down,
        // and its dark colour shows through the gaps.
        m.Add(Stuff.Wood, Shapes.Sheet(2, 1, (u, v) => middle + new Vector3((0.5f - u) * length, -1.9f, (v - 0.5f) * depth), Timber * 0.6f), 20);
    }

    /// <summary>
    /// posts counts the spans, so 6 gives 7 posts, and it must be at least 1 because positions are
    /// divided by it. Post tops lean at random, but the ropes are tied 8 above the feet without
    /// that lean. The caller's generator is advanced once per post.
    /// </summary>
    public static void RopeRail(Part m, Vector3 from, Vector3 to, int posts, Random random)
    {
        for (int i = 0; i <= posts; i++)
        {
            var p = Vector3.Lerp(from, to, (float)i / posts);
            m.Bar(Stuff.Wood, Timber * 0.9f, p, p + new Vector3(random.Next(-0.8f, 0.8f), 9, 0), 0.9f, 0.9f);
            if (i > 0) m.Rope(Vector3.Lerp(from, to, (i - 1f) / posts) + new Vector3(0, 8, 0), p + new Vector3(0, 8, 0), 1.4f, 0.32f, 3);
        }
    }

    public static Part Ladder(float height)
    {
        var m = new Part("ladder", Class.Small);
        foreach (int x in new[] { -1, 1 }) m.Bar(Stuff.Wood, Timber, new(x * 2.8f, 0, -4), new(x * 2.5f, height, 1.5f), 0.8f, 0.8f);
        // The rails lean back from z -4 at the foot to 1.5 at the top, and y / height * 5.5 puts
        // each rung on that slope. Stopping 1 below the top keeps a rung off the rail ends; a
        // height of 70 gets 15 rungs.
        for (float y = 4; y < height - 1; y += 4.6f)
            m.Bar(Stuff.Wood, Timber * 0.9f, new(-2.8f, y, -4 + y / height * 5.5f), new(2.8f, y, -4 + y / height * 5.5f), 0.6f, 0.6f);
        return m;
    }

    /// <summary>Crooked hut of found boards under a patched roof.</summary>
    public static Part Shack(float width, float depth, float height, int seed)
    {
        var m = new Part("shack_bldg", Class.Solid);
        var random = new Random(seed);
        // w and d are half sizes. The back wall is 1.2 times as high as the front, which gives the
        // roof its fall towards the door, and lean pushes the top of the whole hut along x.
        float w = width / 2, d = depth / 2, lean = random.Next(-1.6f, 1.6f), back = height * 1.2f;
        var wood = Timber * random.Next(0.8f, 1.08f);
        // Each wall is built as if it were the front one and then turned by a quarter per side: 0
        // is the front, 1 the +x wall, 2 the back and 3 the -x wall.
        for (int side = 0; side < 4; side++)
        {
            float h = side % 2 == 0 ? w : d, z = side % 2 == 0 ? -d : -w;
            var part = new Part();
            int boards = Math.Max(2, (int)(h / 2.6f));
            for (int i = 0; i < boards; i++)
            {
                float x0 = -h + i * h * 2 / boards, x1 = x0 + h * 2 / boards, jut = Noise.Hash(i, seed + side, 4) * 0.7f;
                var c = wood * (0.80f + 0.36f * Noise.Hash(i, seed, side));
                // Height of the wall at x. The side walls slope, and since side 3 is turned the
                // opposite way to side 1, its slope runs from back to front.
                float Top(float x) => side switch
                {
                    0 => height,
                    2 => back,
                    1 => float.Lerp(height, back, (x / h + 1) / 2),
                    _ => float.Lerp(back, height, (x / h + 1) / 2)
                };
                part.Add(Stuff.Wood, Shapes.Sheet(1, 2, (u, v) =>
                {
                    // The turn applied later would also turn the lean, so it is entered per side:
                    // along x on 0 and 2, in depth on 1 and 3, with the sign swapped for the
                    // opposite wall. In the end the four walls tilt the same way and their corners
                    // stay together.
                    float x = float.Lerp(x0, x1, u);
                    return new(x + lean * v * (side == 0 ? 1 : side == 2 ? -1 : 0), v * Top(x),
                        z - jut - (side == 1 ? lean * v : side == 3 ? -lean * v : 0));
                }, c, (u, v) => new(u * 4.6f, v * height)), 20);
            }
            if (side == 0)
            {
                bool left = random.Next(2) == 0;
                // Door and window take opposite halves of the front. A hut no wider than 16 gets
                // no door, and its window moves to the middle.
                if (width > 16) part.Open(Opening.PlankDoor, new(left ? -w * 0.46f : w * 0.46f, 0, z - 0.8f), 9.5f, MathF.Min(height * 0.82f, 18));
                part.Open(Opening.PlankWindow, new(width > 16 ? left ? w * 0.44f : -w * 0.44f : 0, height * 0.34f, z - 0.8f), 9, 9);
            }
            else if (side != 2 && random.Next(2) == 0) part.Open(Opening.PlankWindow, new(0, height * 0.34f, z - 0.9f), 8.5f, 8.5f);
            m.Join(part, Matrix4x4.CreateRotationY(-side * MathF.PI / 2));
        }
        int strips = Math.Max(2, (int)(width / 6));
        float over = 4.5f;
        for (int i = 0; i < strips; i++)   // boards, sailcloth and hides
        {
            // Each strip reaches 0.8 over its neighbour and has its own small lift y, so there are
            // no gaps and overlapping strips do not lie in one plane.
            float x0 = -w - 2 + i * (width + 4) / strips, x1 = x0 + (width + 4) / strips + 0.8f, y = 0.5f + Noise.Hash(i, seed, 7) * 0.9f;
            bool cloth = Noise.Hash(i, seed, 8) < 0.3f;
            // The sum is taken before the mask, and the mask keeps the index from going negative:
            // i 2 with seed 11 gives 13 % 6 = 1, and a sum of -1 becomes 255 % 6 = 3.
            var c = cloth ? Dyes[(i + seed & 0xff) % 6] * 0.9f : wood * (0.72f + 0.4f * Noise.Hash(i, seed, 9));
            m.Add(cloth ? Stuff.Cloth : Stuff.Wood, Shapes.Sheet(1, 2, (u, v) => new(float.Lerp(x0, x1, u) + lean,
                float.Lerp(height - 1.6f, back + 0.8f, v) + y, float.Lerp(-d - over, d + 2, v)), c, (u, v) => new(u * 4.6f, v * depth)), 30);
            m.Add(Stuff.Wood,
                Shapes.Sheet(1, 1, (u, v) => new(float.Lerp(x0, x1, u) + lean, height - 1.6f + y - (1 - v) * 1.3f, -d - over), c * 0.8f), 30);
        }
        // Underside of the roof, with x reversed so that it faces down into the hut.
        m.Add(Stuff.Wood, Shapes.Sheet(1, 1,
            (u, v) => new((1 - u * 2) * (w + 2) + lean, float.Lerp(height - 2, back, v), float.Lerp(-d - over, d + 2, v)), wood * 0.55f), 30);
        return m;
    }

    /// <summary>Two ropes, planks hung between them, hand ropes with hangers.</summary>
    public static void RopeBridge(Part m, Vector3 from, Vector3 to, float sag, int seed, float width = 13)
    {
        // One plank per 6 units, but no fewer than 6. The loop reads line[i + 1] up to index n, so
        // the hanging line has to hold n + 1 points.
        int n = Math.Max(6, (int)(Vector3.Distance(from, to) / 6));
        var line = Bodies.Hang(from, to, sag, n);
        // Level vector across the bridge, half the width long. The two ends must not lie straight
        // above one another, or the cross product is zero and has no direction.
        var side = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, to - from)) * width / 2;
        for (int i = 0; i < n; i++)
        {
            // Some planks are missing. The choice hangs on index and seed, so the holes stay where
            // they are from build to build.
            if (Noise.Hash(i, seed, 4) < 0.07f) continue;
            var mid = (line[i] + line[i + 1]) / 2;
            var run = (line[i + 1] - line[i]) * 0.42f;
            var tilt = new Vector3(0, (Noise.Hash(i, seed, 5) - 0.5f) * 1.4f, 0);
            var c = Timber * (0.78f + 0.36f * Noise.Hash(i, seed, 6));
            // Top and bottom of a plank. For the lower face v is reversed, which turns it
            // downwards, and it lies 1.2 deeper in a darker shade.
            foreach (int face in new[] { 1, -1 })
                m.Add(Stuff.Wood, Shapes.Sheet(1, 1, (u, v) => mid + run * (u * 2 - 1) - (side + tilt) * ((v * 2 - 1) * face)
                    - new Vector3(0, face > 0 ? 0 : 1.2f, 0), c * (face > 0 ? 1 : 0.7f), (u, v) => new(u * 4.6f, v * width)), 20);
        }
        foreach (float t in new[] { 0.2f, 0.5f, 0.8f }) m.Place(Lantern(), line[(int)(n * t)] + side * 1.1f + new Vector3(0, 9, 0), 0, 1.2f);
        foreach (int s in new[] { -1, 1 })
        {
            m.Rope(from + side * s, to + side * s, sag, 0.6f, 10);
            m.Rope(from + side * s * 1.12f + new Vector3(0, 10, 0), to + side * s * 1.12f + new Vector3(0, 10, 0), sag * 0.94f, 0.45f, 10);
            // Hangers join foot rope and hand rope at every third point. The hand rope sags 0.06
            // of sag less in the middle, and the extra sag * 0.05 lengthens the hangers to nearly
            // meet it.
            for (int i = 1; i < n; i += 3)
                m.Bar(Stuff.Plain, Colour.Of(0x9A7B56), line[i] + side * s,
                    line[i] + side * s * 1.12f + new Vector3(0, 10 + sag * 0.05f, 0), 0.4f, 0.4f);
            foreach (var end in new[] { from, to })
                m.Peg(Stuff.Wood, Timber * 0.85f, end + side * s * 1.1f - new Vector3(0, 9, 0), end + side * s * 1.15f + new Vector3(0, 14, 0), 1.5f);
        }
    }

    /// <summary>Vaulted hole in the rock in a frame of beams, with stores and a lamp inside. The cliff has to step back behind it.</summary>
    public static Part CaveMouth(float width = 44, float height = 46, int seed = 0, Vector3? stone = null, Stuff face = Stuff.Strata)
    {
        var m = new Part("cave_bldg", Class.Solid);
        float w = width / 2, deep = 46;
        var rock = stone ?? Colour.Of(0xB09C8C);
        Vector3 Rim(float u)   // from the left foot over the top to the right foot
        {
            // The powers below 1 make the arch squarer than an ellipse: at u 0.25 it is still 0.83
            // of w wide. Its feet are sunk 4 into the ground. Max guards the sine, which rounding
            // can take just below 0 at u 0, where a broken power would give NaN.
            float a = MathF.PI * (1 - u), c = MathF.Cos(a);
            return new(MathF.Sign(c) * MathF.Pow(MathF.Abs(c), 0.55f) * w, -4 + MathF.Pow(MathF.Max(0, MathF.Sin(a)), 0.7f) * height, 0);
        }
        float Rough(float u, float v) => Noise.Smooth(u * 7 + 20, v * 3 + 20, 0, seed) - 0.5f;
        // a swelling of rock around the hole that sinks back into the cliff, and the vault behind it
        Vector3 Swelling(float u, float v) => Rim(u) * (1 + 1.25f * v + 0.5f * v * Rough(u, v))
            + new Vector3(0, 9 * v * Rough(u, v + 2), -3 - 16 * MathF.Sin(v * 2.6f) + 74 * v * v * v);
        // At v 0 this sheet lies on the plain rim at z -3. It bulges to about -9 halfway and ends
        // near z 63, inside the cliff.
        m.Add(face, Shapes.Sheet(16, 5, Swelling, rock, (u, v) =>
        {
            var p = Swelling(u, v);
            float aside = Math.Clamp(p.X / w, -1, 1);   // its flanks run back: seen from the front alone, their picture would be smeared
            return new(p.X + p.Z * aside, p.Y - p.Z * (1 - MathF.Abs(aside)));
        }), 30);
        // The roughness is multiplied by v * (1 - v), so it vanishes at both ends. At v 1 the
        // vault therefore meets the swelling on the same rim at z -3 and no seam opens.
        m.Add(face, Shapes.Sheet(16, 4,
            (u, v) => Rim(u) * (1 + 0.16f * Rough(u, v * 2) * v * (1 - v) * 4) + new Vector3(0, 0, deep * (1 - v) - 3), rock), 40);
        // The back wall stands at 42, just before the vault ends at 43, and is wider than the
        // arch, so it closes the hole on all sides.
        m.Flat(face, new(-w - 2, -5, deep - 4), new(width + 4, 0, 0), new(0, height + 4, 0), rock * 0.9f, 4, 4);
        foreach (int x in new[] { -1, 1 })
        {
            m.Peg(Stuff.Wood, Timber, new(x * (w - 1), -4, -6), new(x * (w - 3), height * 0.92f, -6), 2.4f, 6);
            // Boulders get smaller away from the opening, and seed + x + i * 3 gives all six a
            // different shape.
            for (int i = 0; i < 3; i++)
                m.Add(Stuff.Rock, Shapes.Lump(new(x * (w * 1.5f + i * 9), 2 + i % 2 * 5, -4 + i * 3), new Vector3(9, 11, 8) * (1.1f - i * 0.15f), 8,
                    5, 0.5f, seed + x + i * 3, rock), 50);
        }
        m.Peg(Stuff.Wood, Timber * 1.1f, new(-w - 4, height * 0.92f, -6), new(w + 5, height * 0.95f, -6), 2.6f, 6);
        m.Open(Opening.Shields, new(0, height * 0.86f, -9.5f), 13, 13);
        m.Place(Lantern(), new(w * 0.5f, height * 0.86f, -8), 0, 1.3f);
        // The mask keeps the number handed on between 0 and 255, whatever seed the caller chose.
        m.Place(Crates(seed & 0xff), new(-w * 0.3f, 0, deep * 0.6f));
        m.Place(Loot(seed & 0xff), new(w * 0.5f, 0, deep * 0.55f), 0.3f, 0.6f);
        m.Lamps.Add(new(0, height * 0.6f, deep * 0.45f));
        m.Lamps.Add(new(4, height * 0.35f, deep * 0.3f));
        return m;
    }
}
