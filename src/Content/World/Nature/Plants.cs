using static World.Leafage;

namespace World;

/// <summary>Leaf cards, and the plants that are put together from them without a trunk of boughs: bushes, tufts, palms.</summary>
public static class Plants
{
    /// <summary>One leaf picture, visible from both sides, lit as part of a round body.</summary>
    /// <param name="above">The colour of its upper edge, where it is not like the rest.</param>
    public static void Card(this Part m, Cell cell, Vector3 centre, Vector3 right, Vector3 up, Vector3 colour, Vector3 body, Vector3? crown = null,
        Vector3? above = null)
    {
        var mesh = m[Stuff.Foliage];
        var (corner, extent) = Where(cell);
        int first = mesh.Vertices.Count;
        foreach (var (x, y) in new[] { (-1, -1), (-1, 1), (1, 1), (1, -1) })
        {
            var p = centre + right * x + up * y;
            var n = Vector3.Normalize(Vector3.Normalize(p - body) * (crown == null ? 1 : 0.7f)
                + (crown is { } c ? Vector3.Normalize(p - c) : Vector3.Zero) + new Vector3(0, 0.3f, 0));
            var tone = y > 0 ? above ?? colour : colour;
            mesh.Add(p, n, (tone * (1 + 0.07f * y)).Open(), corner + new Vector2(x + 1, y + 1) / 2 * extent * 0.98f + new Vector2(0.01f * extent));
        }
        mesh.Quad(first, first + 1, first + 2, first + 3);   // drawn from both sides
    }

    /// <summary>A leaf in two joined halves, seen from both sides.</summary>
    static void Frond(this Part m, Vector3 foot, Vector3 knee, Vector3 tip, Vector3 side, Vector3 colour)
    {
        var (corner, extent) = Where(Cell.Fronds);
        Vector3[] line = [foot, knee, tip];
        for (int k = 0; k < 2; k++)
        {
            var mesh = m[Stuff.Foliage];
            int first = mesh.Vertices.Count;
            foreach (var (x, y) in new[] { (0, -1), (0, 1), (1, 1), (1, -1) })
                mesh.Add(line[k + x] + side * y, Vector3.Normalize(new Vector3(0, 1, 0) + Vector3.Normalize(tip - foot) * 0.5f
                    + Vector3.Normalize(side) * y * 0.3f), (colour * (0.85f + 0.15f * (k + x))).Open(),
                    corner + new Vector2((k + x) / 2f, (y + 1) / 2f) * extent * 0.98f + new Vector2(0.01f * extent));
            mesh.Quad(first, first + 1, first + 2, first + 3);   // drawn from both sides
        }
    }

    public static void Tuft(this Part m, Cell cell, Vector3 foot, float height, Vector3 colour, Random random)
    {
        float a = random.Next(0, MathF.PI);
        var side = new Vector3(MathF.Cos(a), 0, MathF.Sin(a)) * height * 0.62f;
        m.Card(cell, foot + new Vector3(0, height * 0.47f, 0), side, new(random.Next(-1, 1f), height / 2, random.Next(-1, 1f)), colour,
            foot - new Vector3(0, height * 4, 0));
    }

    /// <summary>A dome of leaves that face outward; one that blossoms has single flowers all over them.</summary>
    public static Part Bush(int seed, Vector3 light, Vector3 dark, float size = 7, bool blossoms = false)
    {
        var m = new Part("bush", Class.Soft);
        var random = new Random(seed);
        var young = blossoms ? Vector3.Lerp(dark, Colour.Of(0xB4C86A), 0.55f) : light;
        m.Add(Stuff.Leaves, Shapes.Lump(new(0, size * 0.4f, 0), new Vector3(size, size * 0.8f, size) * 0.66f, 8, 4, 0.2f, seed,
            Vector3.Lerp(dark, young, 0.6f) * 1.3f), 150);   // the leaves before it shade it: where they part, it would be a hole
        void Ring(Cell picture, int count, float from, float out_, float wide, Func<float, Vector3> colour)
        {
            for (int k = 0; k < count; k++)
            {
                float up = from + (1 - from) * (k + 0.5f) / count, turn = k * 2.4f + seed, flat = MathF.Sqrt(1 - up * up);
                Vector3 way = new(MathF.Cos(turn) * flat, up, MathF.Sin(turn) * flat), side = new(-MathF.Sin(turn), 0, MathF.Cos(turn)),
                    rise = Vector3.Normalize(Vector3.Cross(side, way) + way * 0.35f);
                if (rise.Y < 0) rise = Vector3.Normalize(Vector3.Cross(way, side) + way * 0.35f);
                float grown = size * wide * random.Next(0.85f, 1.15f);
                m.Card(picture, new Vector3(0, size * 0.3f, 0) + way * new Vector3(1, 0.85f, 1) * size * out_, side * grown, rise * grown, colour(up),
                    new(0, -size * 0.4f, 0));
            }
        }
        Ring(Cell.Broad, 20, 0.02f, 0.66f, 0.55f, up => Vector3.Lerp(dark, young, 0.45f + 0.5f * up) * 1.08f);
        // Each picture of flowers lies close upon one of leaves: farther out it would hover beside the bush.
        if (blossoms) Ring(Cell.Blooms, 20, 0.02f, 0.69f, 0.42f, up => light * (0.9f + 0.1f * up));
        return m;
    }

    public static Part Palm(int seed)
    {
        var m = new Part("palm", Class.Tree);
        var random = new Random(seed);
        var top = new Vector3(random.Next(-9, 9f), 62, random.Next(-9, 9f));
        m.Sweep(Stuff.Bark, Colour.Of(0xB2946E), 7, [
            new(0, -1, 0), top * new Vector3(0.1f, 0.3f, 0.1f), top * new Vector3(0.5f, 0.7f, 0.5f), top
        ], k => new Vector2(2.6f - k * 1.1f), 80);
        for (int i = 0; i < 18; i++)   // each leaf bends: an inner half that rises, an outer half that hangs
        {
            float a = i * 2.4f, rise = 0.95f - i * 0.085f;
            var flat = new Vector3(MathF.Cos(a), 0, MathF.Sin(a));
            var side = new Vector3(-flat.Z, 0, flat.X) * 5.6f;
            var c = Vector3.Lerp(Colour.Of(0x6F9447), Colour.Of(0xB4C862), 1 - i / 18f);
            var inner = Vector3.Normalize(flat + new Vector3(0, rise, 0)) * 13;
            var outer = Vector3.Normalize(flat + new Vector3(0, rise - 1.0f, 0)) * 15;
            m.Frond(top, top + inner, top + inner + outer, side, c);
        }
        return m;
    }
}
