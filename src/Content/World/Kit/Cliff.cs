namespace World;

/// <summary>A curtain of layered rock along a line: leans back, with ledges, bulges and cracks.</summary>
public sealed record Cliff(Vector2[] Line, float Height)
{
    public float Lean = 0.16f, Ledges = 9, Bulge = 34, Cell = 15, Foot = -12, Back = 120, Uneven = 0.22f, Block = 46, Blocks = 15;
    public float Overhang = 0.5f;   // how far rock leans out over what lies below, as a share of its height
    public float Sunk = 8;   // how deep its back ends in the land behind it
    public int Rows = 15, Seed, Span = 1;   // as many points to both sides decide where the face looks
    public Vector3 Low = Colour.Of(0xC48A5C), High = Colour.Of(0xF0C48E), Bed = Colour.Of(0xA86A48);
    public Func<Vector2, float>? Hollow;   // how far the face steps back at a place, for temples and caves
    public Func<Vector2, float>? Share;   // share of the full height there: at 0 the rock is gone below the ground, so no end of it lies open

    /// <summary>Seen from the front, the line runs from left to right.</summary>
    public void Build(Part m)
    {
        var along = new float[Line.Length];
        for (int i = 1; i < along.Length; i++) along[i] = along[i - 1] + Vector2.Distance(Line[i], Line[i - 1]);
        float length = along[^1];
        int columns = (int)(length / Cell);
        bool ring = Line[0] == Line[^1];
        (Vector2 P, Vector2 In) Place(float s)
        {
            int k = 1;
            while (k < along.Length - 1 && along[k] < s) k++;
            var p = Vector2.Lerp(Line[k - 1], Line[k], (s - along[k - 1]) / (along[k] - along[k - 1]));
            Vector2 Corner(int i) => Line[ring ? (i + Line.Length - 1) % (Line.Length - 1) : Math.Clamp(i, 0, Line.Length - 1)];
            Vector2 Way(int i) => Vector2.Normalize(Corner(i + Span) - Corner(i - Span));
            var d = Vector2.Normalize(Vector2.Lerp(Way(k - 1), Way(k), Math.Clamp((s - along[k - 1]) / (along[k] - along[k - 1]), 0, 1)));
            return (p, new(-d.Y, d.X));
        }
        float N(float a, float b, int k) => Noise.Layers(a + 60, b + 60, 3, 0, Seed * 11 + k);
        // a ring ends in the form with which it began, else its ends gape
        float Closing(float u) => ring ? Step(0.84f, 1, u) : 0;
        Vector3 At(float u, float v) => Vector3.Lerp(Face(u, u, v), Face(ring ? u % 1 : u, u - 1, v), Closing(u));
        Vector3 Face(float place, float form, float v)
        {
            float s = form * length, t = v * (Rows + 2) / Rows;
            var (p, inward) = Place(place * length);
            float share = Share?.Invoke(p) ?? 1, tall = float.Lerp(Foot - 30, Height * (1 + Uneven * (N(s / 190, 0, 1) - 0.5f) * 2), share),
                y = Foot + MathF.Min(t, 1) * (tall - Foot);
            float rugged = Step(0.1f, 0.9f, share);   // where it is low, deep steps would fold over each other
            int bed = (int)MathF.Floor((y + 18 * N(s / 260, 1, 2)) / (Height / 7.5f));
            float ledge = (Noise.Hash(bed, Seed, 3) - 0.5f) * 2 * Ledges;
            float hollow = Hollow?.Invoke(p) ?? 0, calm = 1 - 0.8f * MathF.Min(1, hollow / 12),
                bulge = (N(s / 210, y / 400, 4) - 0.5f) * 2.4f * Bulge * calm;
            int block = (int)MathF.Floor(s / Block + 0.7f * Noise.Hash((int)(s / Block), Seed, 5));
            float crack = (Noise.Hash(block, (bed + block % 2) / 3, 6 + Seed) - 0.5f) * 2 * Blocks * calm;
            // pillars split off the wall, changing every few beds
            float back = Lean * MathF.Min(t, 1) * Height + bulge + (ledge + crack) * rugged + hollow + (t > 1 ? (t - 1) * Rows / 2 * Back : 0);
            if (t > 1.01f) y = float.Lerp(y, (Height * 0.8f - 12) * share - Sunk, (t - 1) * Rows / 2)
                + (N(s / 90, t, 6) - 0.5f) * 10;
            var q = p + inward * back;
            return new(q.X, y, q.Y);
        }
        // A single block that juts out far over the one below would show its dark underside like a patch on the wall.
        int rows = Rows + 2;
        var skin = new Vector3[columns + 1, rows + 1];
        for (int i = 0; i <= columns; i++)
        {
            float u = (float)i / columns;
            var inward = Place((ring ? u % 1 : u) * length).In;
            for (int j = 0; j <= rows; j++)
            {
                var p = At(u, (float)j / rows);
                if (j > 0 && j <= Rows)
                {
                    var below = skin[i, j - 1];
                    float juts = -Vector2.Dot(new(p.X - below.X, p.Z - below.Z), inward), over = juts - Overhang * MathF.Max(0, p.Y - below.Y);
                    if (over > 0) p += new Vector3(inward.X, 0, inward.Y) * over;
                }
                skin[i, j] = p;
            }
        }
        // beds lie level, also where the wall sinks into the plain; behind the crest they run along it
        float crest = Rows / (Rows + 2f);
        float Bedded(float u, float v) => At(u, MathF.Min(v, crest)).Y + MathF.Max(0, v - crest) / (1 - crest) * Back;
        float Dark(float s, float y) => Step(0.50f, 0.66f, Noise.Smooth(s / 400 + 9, y / 24 + 5, 0, Seed + 8));
        float repeat = Material.Of(Stuff.Strata).Repeat, around = ring ? repeat * MathF.Max(1, MathF.Round(length / repeat)) : length;
        Vector3 Skin(float u, float v) => skin[(int)MathF.Round(u * columns), (int)MathF.Round(v * rows)];
        m.Add(Stuff.Strata, Shapes.Sheet(columns, rows, Skin, Low, (u, v) => new(u * around, Bedded(u, v)), (u, v) =>
        {
            float s = u * length, y = At(u, v).Y;
            return Vector3.Lerp(Vector3.Lerp(Low, High, Step(0, 0.9f, v)), Bed, 0.55f * float.Lerp(Dark(s, y), Dark(s - length, y), Closing(u)));
        }), 32);
    }
}
