/*
 * Builds the imperial gate as one Part, with loops over the signs of x and z to mirror it. Build
 * sets up the pillars, side wings, beams and roofs, and calls MoonGate to fill the middle bay of
 * the same Part with a pierced wall. The lions and the gold line on the round frame stand on the
 * -z side only. Gate.Of calls Build and then adds the threshold and the turning stone.
 */
namespace ThingArt;

/// <summary>Red pillars, painted beams, three curved roofs, and between them a round white moon gate.</summary>
static class ImperialGate
{
    static readonly Vector3 Red = Eastern.Red, White = Colour.Of(0xF0E9DA), Tiles = Colour.Of(0xD9A23E), Side = Colour.Of(0x5E9C8C);

    public static Part Build()
    {
        var m = new Part("imperial_gate");
        foreach (int x in new[] { -1, 1 })
        {
            foreach (int z in new[] { -1, 1 })
            {
                m.Block(Stuff.Stone, new(x * 26, -3, z * 6.4f), Eastern.Stone, 1, new(4.4f, 0, 4.4f), new(4.4f, 8, 4.4f), new(3, 10, 3));
                // Starts at 6, below the plinth's top at -3 + 10 = 7, so that its foot is hidden
                // in the stone.
                m.Lathe(Stuff.Wood, new(x * 26, 6, z * 6.4f), Red, 9, 70, new(2.3f, 0), new(2.1f, 61));
                m.Place(Eastern.Lantern(3), new(x * 20.5f, 55.5f, z * 9));
            }
            m.Block(Stuff.Stone, new(x * 41, -3, 0), Eastern.Stone, 1, new(4.4f, 0, 4.4f), new(4.4f, 8, 4.4f), new(3, 10, 3));
            m.Lathe(Stuff.Wood, new(x * 41, 6, 0), Red, 9, 70, new(2.1f, 0), new(1.9f, 38));
            m.Block(Stuff.Frieze, new(x * 34, 33, 0), Vector3.One, 0, new(8, 0, 1.3f), new(8, 7, 1.3f));
            m.Bar(Stuff.Wood, Red, new(x * 26, 31.6f, 0), new(x * 44, 31.6f, 0), 2.4f, 2.2f);
            new Roof(13, 11, 8.5f) { Hip = 0.6f, Lift = 5, Columns = 6, Rows = 3, Tiles = Side }.Build(m, new(x * 36, 36.8f, 0));
            m.Place(GuardianLion.Build(-x, 1500), new(x * 38, 0, -17), x * -0.12f, 0.72f);
        }
        MoonGate(m);
        foreach (int z in new[] { -1, 1 })
        {
            m.Block(Stuff.Frieze, new(0, 59, z * 6.4f), Vector3.One, 0, new(27, 0, 1.2f), new(27, 7.4f, 1.2f));
            m.Bar(Stuff.Wood, Red, new(-30, 57.4f, z * 6.4f), new(30, 57.4f, z * 6.4f), 2.6f, 2.4f);
        }
        new Roof(37, 19, 15) { Hip = 0.6f, Lift = 8, Columns = 9, Rows = 4, Tiles = Tiles }.Build(m, new(0, 60.4f, 0));
        Gate.Cradle(m, new(0, 76.4f, 0), Forms.Gold);
        return m;
    }

    /// <summary>A wall with a round way through, framed by a ring.</summary>
    static void MoonGate(Part m)
    {
        // r must stay below half and below top - y, as the wall is spread outwards from the circle
        // to these limits.
        const float r = 23, y = 21.5f, half = 24.6f, top = 57;
        const int n = 40;
        Vector3 Rim(float u)
        {
            float a = u * MathF.Tau;
            // The full circle would reach 21.5 - 23 = -1.5; it is cut off at -1, where the wall
            // ends too.
            return new(MathF.Cos(a) * r, MathF.Max(-1, y + MathF.Sin(a) * r), 0);
        }
        Vector3 Edge(float u)
        {
            var d = Rim(u) - new Vector3(0, y, 0);
            // Stretches the spoke until it meets the nearer of side and top or bottom: by 24.6 /
            // 23 at u 0, by 35.5 / 23 at u 0.25, and by 1 at u 0.75, where the wall shrinks to
            // nothing underfoot. The 0.01 keeps level and upright spokes from dividing by zero.
            float s =
                MathF.Min(half / MathF.Max(MathF.Abs(d.X), 0.01f), d.Y > 0 ? (top - y) / MathF.Max(d.Y, 0.01f) : (y + 1) / MathF.Max(-d.Y, 0.01f));
            return d * s + new Vector3(0, y, 0);
        }
        foreach (int z in new[] { -1, 1 })
            m.Add(Stuff.Plaster, Shapes.Sheet(n, 2, (u, v) =>
            {
                // One face runs backwards through u, so that the two wind opposite ways and both
                // look outwards. The texture function below must flip likewise to match.
                float s = z < 0 ? 1 - u : u;
                return Vector3.Lerp(Edge(s), Rim(s), v) + new Vector3(0, 0, z * 3.2f);
            }, White, (u, v) =>
            {
                float s = z < 0 ? 1 - u : u;
                var p = Vector3.Lerp(Edge(s), Rim(s), v);
                // Taking x and y themselves keeps the plaster at one scale, though the cells widen
                // towards the corners.
                return new(p.X, p.Y);
            }), 30);
        // Lines the passage between the two faces; with the same n its edges share their rim
        // points.
        m.Add(Stuff.Stone, Shapes.Sheet(n, 1, (u, v) => Rim(u) + new Vector3(0, 0, (v * 2 - 1) * 3.2f), Eastern.Stone), 50);
        foreach (int z in new[] { -1, 1 }) m.Hoop(Stuff.Stone, Colour.Of(0xE4DCCB), new(0, y, z * 3.2f), r + 0.8f, 1.5f, n, 6, Vector3.UnitZ);
        // The stone frame stands out to 3.2 + 1.5 = 4.7, so gold at 4.6 rides on its crest.
        m.Hoop(Stuff.Gold, Forms.Gold, new(0, y, -4.6f), r + 0.8f, 0.45f, n, 4, Vector3.UnitZ);
        foreach (int z in new[] { -1, 1 })   // a lacquered board with golden knobs under the beam
        {
            // The stone frame tops out at 21.5 + 23.8 + 1.5 = 46.8, just below the board. The
            // board's face is at 6.1, and the gold sits on it at 6.2 and 6.4.
            m.Block(Stuff.Wood, new(0, 47, z * 5), Colour.Of(0x23507C), 0.6f, new(13, 0, 1.1f), new(13, 9, 1.1f));
            foreach (float h in new[] { 47.2f, 55.8f }) m.Bar(Stuff.Gold, Forms.Gold, new(-13.6f, h, z * 6.2f), new(13.6f, h, z * 6.2f), 1, 1.3f);
            foreach (int x in new[] { -1, 1 }) m.Bar(Stuff.Gold, Forms.Gold, new(x * 13, 47, z * 6.2f), new(x * 13, 56, z * 6.2f), 1.3f, 1);
            for (int i = -1; i <= 1; i++)
            {
                m.Hoop(Stuff.Gold, Forms.Gold, new(i * 7.4f, 51.5f, z * 6.4f), 2.3f, 0.4f, 14, 4, Vector3.UnitZ);
                m.Add(Stuff.Gold, Shapes.Lump(new(i * 7.4f, 51.5f, z * 6.4f), new(1.1f, 1.1f, 0.6f), 7, 4, 0, 1, Forms.Gold), 80);
            }
        }
    }
}
