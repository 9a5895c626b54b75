/*
 * Adds walls, floors, cloths, ropes and stairs to a `Part`, mostly as sheets: grids whose u and v
 * run from 0 to 1 and are turned into positions, texture places and colours by small functions.
 * `Ring` gives the outline that `Walls` raises along a profile, and `Hang` gives the curve that
 * `Rope` and `FlagLine` share. The class keeps no state, so the methods can be called in any
 * order.
 */
namespace World;

/// <summary>Shapes that the road cities need beyond the first six: leaning walls with soft corners, stairs, cloths and ropes.</summary>
public static class Bodies
{
    /// <summary>Corners of a rounded rectangle, to the right as seen from outside, with points at most `cell` apart.</summary>
    static Vector2[] Ring(Vector2 half, float round, float cell)
    {
        var ring = new List<Vector2>();
        // Keeps a straight stretch on every side: with halves of 40 and 20, a rounding of 30
        // becomes 19.
        round = MathF.Min(round, MathF.Min(half.X, half.Y) * 0.95f);
        for (int q = 0; q < 4; q++)
        {
            // `n` points out of the side and `t` along it; `hn` is the distance to the side and
            // `ht` half its straight stretch.
            Vector2 n = q switch { 0 => new(1, 0), 1 => new(0, 1), 2 => new(-1, 0), _ => new(0, -1) }, t = new(-n.Y, n.X);
            float hn = q % 2 == 0 ? half.X : half.Y, ht = (q % 2 == 0 ? half.Y : half.X) - round;
            // Rounded to the nearest count, so a stretch of 34 with a cell of 10 gets 3 cuts of
            // about 11.3.
            int cuts = Math.Max(1, (int)MathF.Round(ht * 2 / cell));
            // Without rounding the last point is left out, as the next side begins there.
            for (int i = 0; i <= cuts; i++) if (round > 0 || i < cuts) ring.Add(n * hn + t * float.Lerp(-ht, ht, (float)i / cuts));
            // The middle of the arc, at 45 degrees; with the ends of both sides it makes a corner
            // of two facets.
            if (round > 0) ring.Add(n * (hn - round) + t * ht + (n + t) * 0.7071f * round);
        }
        return [.. ring];
    }

    /// <summary>
    /// Walls around a rounded rectangle. The profile is (inset, height) from the foot up, over a parapet and down inside if wanted.
    /// </summary>
    public static void Walls(this Part m, Stuff stuff, Vector3 foot, Vector2 half, float round, float cell, Vector3 low, Vector3 high,
        params Vector2[] profile)
    {
        var ring = Ring(half, round, cell);
        int n = ring.Length;
        float top = profile.Max(p => p.Y), run = 0;
        // One entry more than the ring has points: the first point comes again at the end with the
        // full length, so the texture does not run backwards across the seam.
        var along = new float[n + 1];
        for (int i = 1; i <= n; i++) along[i] = run += Vector2.Distance(ring[i % n], ring[i - 1]);
        // Measured along the profile, not by height, so level parts such as the top of a parapet
        // get their share of texture too.
        var rise = new float[profile.Length];
        for (int i = 1; i < rise.Length; i++) rise[i] = rise[i - 1] + Vector2.Distance(profile[i], profile[i - 1]);
        // Turns v back into an index of the profile. Rounding keeps a small float error from
        // picking the neighbour.
        int At(float v) => (int)MathF.Round(v * (profile.Length - 1));
        m.Add(stuff, Shapes.Sheet(n, profile.Length - 1, (u, v) =>
        {
            var r = ring[(int)MathF.Round(u * n) % n];
            var p = profile[At(v)];
            // The inset becomes a scale for each axis: with halves of 40 and 20, an inset of 4
            // scales by 0.9 and 0.8, so both sides move in by 4.
            return foot + new Vector3(r.X * (1 - p.X / half.X), p.Y, r.Y * (1 - p.X / half.Y));
        }, low, (u, v) => new(along[(int)MathF.Round(u * n)], rise[At(v)]),
            (_, v) => Vector3.Lerp(low, high, Step(-0.1f, 1, profile[At(v)].Y / top))), 48);
    }

    /// <summary>A flat floor seen from above.</summary>
    public static void Floor(this Part m, Stuff stuff, Vector3 middle, Vector2 half, Vector3 colour, float cell = 16) =>
        m.Add(stuff, Shapes.Sheet(Math.Max(1, (int)(half.X * 2 / cell)), Math.Max(1, (int)(half.Y * 2 / cell)), (u, v) => middle + new Vector3(
        (u * 2 - 1) * half.X, 0, (v * 2 - 1) * half.Y), colour, (u, v) => new(middle.X + u * half.X * 2, middle.Z + v * half.Y * 2)), 0);

    /// <summary>A round pole with a closed end.</summary>
    public static void Peg(this Part m, Stuff stuff, Vector3 colour, Vector3 from, Vector3 to, float r, int sides = 5) =>
        m.Sweep(stuff, colour, sides, [from, to, to + (to - from) * 0.002f], k => new Vector2(k > 0.9f ? 0.02f : r), 40);

    /// <summary>A cloth between four corners (left and right at the back, then at the front), sagging; stripes run from back to front.</summary>
    public static void Cloth(this Part m, Vector3 backLeft, Vector3 backRight, Vector3 frontLeft, Vector3 frontRight, float sag, Vector3 hue,
        Vector3 pale, int stripes = 6, float ragged = 0, int seed = 0)
    {
        // v runs from the front at 0 to the back at 1. The corners stay in place, the middle of
        // the front and back edges drops by 0.4 of `sag`, and the middle of the cloth by 1.4.
        Vector3 At(float u, float v) => Vector3.Lerp(Vector3.Lerp(frontLeft, frontRight, u), Vector3.Lerp(backLeft, backRight, u), v)
            - new Vector3(0, sag * MathF.Sin(v * MathF.PI) * (0.5f + 0.5f * MathF.Sin(u * MathF.PI)) + sag * 0.4f * MathF.Sin(u * MathF.PI), 0);
        for (int i = 0; i < stripes; i++)
        {
            var c = i % 2 == 0 ? hue : pale;
            float torn = ragged * Noise.Hash(i, seed, 5);
            // Each stripe is a sheet of its own, so colours change sharply at the seam. A torn
            // stripe starts a little behind the front edge.
            m.Add(Stuff.Cloth,
                Shapes.Sheet(1, 5, (u, v) => At((i + u) / stripes, float.Lerp(torn, 1, v)), c, null, (_, v) => c * (0.88f + 0.14f * v)), 80);
        }
    }

    /// <summary>Points of a hanging rope.</summary>
    public static Vector3[] Hang(Vector3 from, Vector3 to, float sag, int steps) => [.. Enumerable.Range(0, steps + 1).Select(i =>
    {
        float t = i / (float)steps;
        // The drop is 0 at both ends and `sag` in the middle: four steps with a sag of 10 drop 0,
        // 7.5, 10, 7.5 and 0. `steps` must be at least 1, or t is not a number.
        return Vector3.Lerp(from, to, t) - new Vector3(0, sag * 4 * t * (1 - t), 0);
    })];

    public static void Rope(this Part m, Vector3 from, Vector3 to, float sag, float r = 0.35f, int steps = 8, Vector3? colour = null) =>
        m.Sweep(Stuff.Plain, colour ?? Colour.Of(0x9A7B56), 3, Hang(from, to, sag, steps), _ => new(r), 90);

    /// <summary>A line with small flags in turning colours.</summary>
    public static void FlagLine(this Part m, Vector3 from, Vector3 to, float sag, Vector3[] hues, float size = 5, float gap = 1.6f, int seed = 0,
        bool pointed = false)
    {
        // Counts the spaces between points, and no flag hangs at either end: a distance of 70 with
        // size 5 and gap 1.6 gives 10 spaces and nine flags.
        int count = Math.Max(2, (int)(Vector3.Distance(from, to) / (size + gap)));
        var line = Hang(from, to, sag, count);
        m.Rope(from, to, sag, 0.22f, Math.Max(4, count / 3));
        // Flattened so that flags hang upright on a sloping line. The ends must differ in x or z,
        // as a zero vector cannot be normalized.
        var along = Vector3.Normalize((to - from) * new Vector3(1, 0, 1));
        var out1 = Vector3.Cross(Vector3.UnitY, along);
        for (int i = 1; i < count; i++)
        {
            float wind = (Noise.Hash(i, seed, 3) - 0.3f) * size * 0.8f, drop = size * 1.25f;
            var p = line[i];
            // `hues` must not be empty, nor `seed` negative, or the index fails.
            var c = hues[(i + seed) % hues.Length];
            // v is 1 at the rope, where the wind has no effect and the flag stays attached, and 0
            // at the loose edge, which a pointed flag narrows to a quarter.
            m.Add(Stuff.Cloth, Shapes.Sheet(1, 2, (u, v) => p + along * ((u - 0.5f) * size * (pointed ? 0.25f + 0.75f * v : 1))
                - new Vector3(0, drop * (1 - v), 0) + out1 * (wind * (1 - v) * (1 - v * 0.5f)), c, null, (_, v) => c * (0.86f + 0.18f * v)), 80);
        }
    }

    /// <summary>Steps climbing towards +z with a cheek wall on both sides. Each rises at most 4: a rider takes no higher one.</summary>
    public static void Stair(this Part m, Stuff stuff, Vector3 foot, float half, float length, float rise, Vector3 colour, float cheek = 5)
    {
        // A rise of 10 gives three steps of 3.33 each; a flat stair still gets one.
        int steps = Math.Max(1, (int)MathF.Ceiling(rise / 4));
        float run = length / steps, up = rise / steps;
        int columns = Math.Max(1, (int)(half / 9));
        for (int i = 0; i < steps; i++)
        {
            float y = i * up, z = i * run;
            m.Add(stuff, Shapes.Sheet(columns, 1, (u, v) => foot + new Vector3((u * 2 - 1) * half, y + v * up, z), colour * 0.86f,
                (u, v) => new(u * half * 2, i * 17 + v * up)), 20);
            // The tread starts at the top of its riser, and the last one ends exactly at `rise`
            // and `length`.
            m.Add(stuff, Shapes.Sheet(columns, 1, (u, v) => foot + new Vector3((u * 2 - 1) * half, y + up, z + v * run), colour * 1.04f,
                (u, v) => new(u * half * 2, i * 17 + 7 + v * run)), 20);
        }
        if (cheek <= 0) return;
        foreach (int side in new[] { -1, 1 })
        {
            int cuts = Math.Max(2, (int)(length / 24));
            // A point on the cheek wall, t along the slope; the wall reaches 2 beyond the steps at
            // both ends.
            Vector3 P(float t, float x, float y) => foot + new Vector3(side * half + x, t * rise + y, t * (length + 4) - 2);
            foreach (int face in new[] { -1, 1 })
                m.Add(Stuff.Stone, Shapes.Sheet(cuts, 1, (u, v) =>
                {
                    // One face runs backwards, which turns its triangles round so that the two
                    // look away from each other.
                    float t = face < 0 ? 1 - u : u;
                    // The term -rise * t cancels the slope in `P`, so the lower edge lies level, 6
                    // below the foot, while the upper one climbs with the stair.
                    return P(t, face * cheek / 2, float.Lerp(-rise * t - 6, cheek * 0.9f, v));
                }, colour * 0.92f), 30);
            m.Add(Stuff.Stone, Shapes.Sheet(1, cuts, (u, v) => P(v, (u - 0.5f) * (cheek + 1.4f), cheek * 0.9f + 0.6f), colour * 1.08f), 30);
            // The faces and the cap leave both ends open, so a post stands at each.
            foreach (int end in new[] { 0, 1 })   // the wall is hollow
                m.Block(Stuff.Stone, P(end, 0, -2), colour, 0.6f, new(cheek * 0.8f, -4, cheek * 0.8f), new(cheek * 0.8f, cheek * 1.6f, cheek * 0.8f),
                    new(cheek, cheek * 1.7f, cheek), new(cheek, cheek * 2.1f, cheek), new(cheek * 0.4f, cheek * 2.8f, cheek * 0.4f));
        }
    }
}
