namespace World;

/// <summary>Animals that stand about.</summary>
public static class Herd
{
    public static Part Sheep(int seed)
    {
        var m = new Part("sheep", Class.Small);
        var wool = Colour.Of(0xF4EBD8) * (seed % 4 == 3 ? 0.5f : 1);
        var face = Colour.Of(0x4A403C);
        bool grazes = seed % 2 == 0;
        Vector3[] neck = grazes ? [new(0, 6.7f, -5), new(0, 5.5f, -6.4f), new(0, 4.7f, -7.3f), new(0, 4.3f, -7.7f)]
            : [new(0, 8.4f, -5), new(0, 9.7f, -6), new(0, 10.6f, -6.7f), new(0, 11, -7)];
        Fleece(m, wool, [new(0, 7.7f, 5.6f), new(0, 7.5f, 4.9f), new(0, 7.2f, 3.3f), new(0, 7, 1.1f), new(0, 7, -1.3f), new(0, 7.3f, -3.4f), .. neck],
            [0, 2, 3.1f, 3.5f, 3.4f, 3, 2.3f, 1.9f, 1.5f, 0]);
        Vector3 brow = grazes ? new(0, 4, -7.6f) : new(0, 10, -7.4f), nose = Vector3.Normalize(grazes ? new(0, -2, -1) : new(0, -1, -1.8f));
        m.Sweep(Stuff.Plain, face, 6, [brow - nose * 1.2f, brow + nose * 0.4f, brow + nose * 2.5f, brow + nose * 3],
            k => k switch
            {
                < 0.5f => new(1.1f, 1.25f),
                < 0.9f => new(0.75f, 0.8f),
                _ => default,
            }, 70);
        foreach (int x in new[] { -1, 1 })
        {
            m.Sweep(Stuff.Plain, face, 4, [brow + new Vector3(x * 0.7f, 0.5f, 0), brow + new Vector3(x * 2.9f, -0.3f, 0.5f)],
                k => new Vector2(0.4f, 0.8f) * (1 - k), 70);
            var eye = brow + nose * 0.9f + new Vector3(x * 0.95f, 0.3f, -0.3f);
            m.Add(Stuff.Plain, Shapes.Lump(eye, new(0.22f, 0.3f, 0.3f), 4, 2, 0, 1, Colour.Of(0x806838)), 70);
            foreach (float z in new[] { -2.9f, 3.1f })
                m.Sweep(Stuff.Plain, face, 4, [new(x * 1.3f, 6, z), new(x * 1.6f, 2.6f, z + 0.3f), new(x * 1.6f, 0, z)],
                    k => new(k < 0.3f ? 0.9f : 0.55f), 70);
        }
        return m;
    }

    /// <summary>
    /// Wool around a spine, from the tail to the crown: scattered tufts stand out, what lies between them is darker. The clouds of plaster, drawn
    /// very small, pass for curls and cost no picture of their own.
    /// </summary>
    static void Fleece(Part m, Vector3 wool, Vector3[] spine, float[] thick)
    {
        const int sides = 12;
        int last = spine.Length - 1;
        (int Side, int Ring) At(float u, float v) => ((int)MathF.Round(u * sides) % sides, (int)MathF.Round(v * last));
        bool Tuft(int side, int ring) => (side * 5 + ring * 3) % 7 % 2 == 0;
        m.Add(Stuff.Plaster, Shapes.Sheet(sides, last, (u, v) =>
        {
            var (side, ring) = At(u, v);
            var along = Vector3.Normalize(spine[Math.Min(ring + 1, last)] - spine[Math.Max(ring - 1, 0)]);
            var (up, across) = MathF.SinCos(side * MathF.Tau / sides);
            float far = thick[ring] * (Tuft(side, ring) ? 1.06f : 0.94f);
            return spine[ring] + (Vector3.UnitX * across + Vector3.Cross(Vector3.UnitX, along) * up) * far;
        }, wool, (u, v) => new(u * 280, v * 280), (u, v) =>
        {
            var (side, ring) = At(u, v);
            return wool * (Tuft(side, ring) ? 1 : 0.8f);
        }), 80);
    }

    /// <summary>Under a rug, its head low: it has all day.</summary>
    public static Part Horse(Vector3 coat, Vector3 rug)
    {
        var m = new Part("stabled_horse", Class.Obstacle);
        var hair = coat * 0.3f;
        Trunk(m, coat, [new(0, 10.6f, -7.4f), new(0, 11, -5.5f), new(0, 11, -1.5f), new(0, 11.2f, 3), new(0, 11.5f, 6.4f), new(0, 10.9f, 8.3f)],
            [new(1.1f, 1.5f), new(2.4f, 3.4f), new(2.7f, 3.5f), new(2.6f, 3.2f), new(2.5f, 3.2f), new(1.2f, 1.6f)]);
        Vector3 poll = new(0, 17.6f, -11.8f), lip = new(0, 13, -15.2f);
        Neck(m, coat, hair, [new(0, 11.8f, -5), new(0, 14.4f, -8), poll], 2.9f, 1.5f, lip);
        m.Sweep(Stuff.Plain, hair, 5, [new(0, 13.6f, 8), new(0, 11.8f, 9.7f), new(0, 7, 10.2f), new(0, 3.6f, 9.8f)],
            k => new(0.5f + 0.9f * MathF.Sin(k * 2.8f)), 70);
        Legs(m, coat, hair, 10, -5.2f, 6.4f, 0.62f);
        Rug(m, rug, 11, 2.95f, 3.75f, -3, 5.4f);
        return m;
    }

    public static Part Camel(Vector3 rug)
    {
        var m = new Part("stabled_camel", Class.Obstacle);
        Vector3 coat = Colour.Of(0xB49070), hair = Colour.Of(0x6E5240);
        Trunk(m, coat, [new(0, 13.4f, -6.8f), new(0, 13.6f, -5), new(0, 13.4f, -1), new(0, 13.8f, 3), new(0, 13.6f, 5.6f), new(0, 12.6f, 7.4f)],
            [new(1.2f, 1.7f), new(2.5f, 3.5f), new(2.8f, 3.7f), new(2.6f, 3.2f), new(2.3f, 2.8f), new(1, 1.3f)]);
        foreach (float z in new[] { -3f, 3 })
            m.Sweep(Stuff.Plain, coat * 0.9f, 8, [new(0, 15.4f, z), new(0, 18, z), new(0, 19.6f, z + 0.2f), new(0, 20.2f, z + 0.3f)],
                k => new Vector2(1, 1.15f) * (k < 0.9f ? 2 - 1.5f * k : 0.05f), 70);
        Neck(m, coat, hair, [new(0, 14, -5), new(0, 12.2f, -8.6f), new(0, 14.6f, -11.6f), new(0, 20, -12.4f)], 2.3f, 1.1f, new(0, 19, -16));
        m.Sweep(Stuff.Plain, hair, 4, [new(0, 13.4f, 7), new(0, 10, 8.2f), new(0, 7.6f, 8.2f)], k => new(0.3f + 0.4f * k), 70);
        Legs(m, coat, hair, 12.4f, -4.6f, 5.4f, 0.7f);
        Rug(m, rug, 13.5f, 3.05f, 3.95f, -1.6f, 1.6f);
        return m;
    }

    static void Trunk(Part m, Vector3 coat, Vector3[] path, Vector2[] thick) =>
        m.Sweep(Stuff.Plain, coat, 10, path, k => thick[(int)MathF.Round(k * (thick.Length - 1))], 70,
            paint: (u, _) => coat * (0.86f + 0.16f * MathF.Sin(u * MathF.Tau)));

    static void Neck(Part m, Vector3 coat, Vector3 hair, Vector3[] path, float root, float end, Vector3 lip)
    {
        var poll = path[^1];
        var nose = Vector3.Normalize(lip - poll);
        m.Sweep(Stuff.Plain, coat, 8, path, k => new Vector2(0.6f, 1) * float.Lerp(root, end, k), 70);
        m.Sweep(Stuff.Plain, coat, 8, [poll - nose * 1.2f, poll, Vector3.Lerp(poll, lip, 0.5f), lip, lip + nose * 0.5f],
            k => k switch
            {
                < 0.1f => new(0.5f),
                < 0.3f => new(1.05f, 1.4f),
                < 0.6f => new(0.8f, 1.05f),
                < 0.9f => new(0.7f, 0.8f),
                _ => new(0.3f),
            }, 70, paint: (_, k) => k > 0.7f ? hair : coat);
        foreach (int x in new[] { -1, 1 })
        {
            m.Sweep(Stuff.Plain, coat, 4, [poll + new Vector3(x * 0.6f, 0.8f, 0.5f), poll + new Vector3(x * 0.9f, 2.6f, 0.4f)],
                k => new(0.45f - 0.4f * k), 70);
            var eye = Vector3.Lerp(poll, lip, 0.25f) + new Vector3(x * 0.95f, 0.4f, 0);
            m.Add(Stuff.Plain, Shapes.Lump(eye, new(0.2f, 0.28f, 0.28f), 6, 4, 0, 1, hair * 0.3f), 70);
        }
        var crest = path.Select((at, i) => at + new Vector3(0, float.Lerp(root, end, i / (path.Length - 1f)) * 0.75f, 0.7f));
        m.Sweep(Stuff.Plain, hair, 4, [.. crest, poll + nose + Vector3.UnitY], _ => new(0.35f, 0.9f), 70);
    }

    static void Legs(Part m, Vector3 coat, Vector3 hair, float high, float fore, float hind, float thin)
    {
        foreach (int x in new[] { -1, 1 })
            foreach (float z in new[] { fore, hind })
            {
                float back = z == hind ? 1.1f : 0, step = x * 0.4f;
                m.Sweep(Stuff.Plain, coat, 6, [new(x * 1.5f, high, z), new(x * 1.7f, high * 0.52f, z + back + step), new(x * 1.7f, 1.3f, z + step),
                    new(x * 1.7f, 0, z - 0.3f + step)], k => new(thin * (k < 0.2f ? 2.7f : k < 0.5f ? 1.25f : k < 0.8f ? 1 : 1.5f)), 70,
                    paint: (_, k) => k > 0.6f ? hair : coat);
            }
    }

    static void Rug(Part m, Vector3 hue, float middle, float wide, float high, float from, float to) =>
        m.Add(Stuff.Cloth, Shapes.Sheet(10, 3, (u, v) =>
        {
            float a = float.Lerp(0.24f, 2.9f, u);
            return new(MathF.Cos(a) * wide, middle + MathF.Sin(a) * high, float.Lerp(to, from, v));
        }, hue, null, (u, v) => hue * (u is < 0.12f or > 0.88f || v is < 0.1f or > 0.9f ? 0.7f : 1)), 70);
}
