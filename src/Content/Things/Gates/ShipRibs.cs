/*
 * Lays the hull out along one curve, Rib, which the ribs, planks and iron straps share, then adds
 * the camp goods, keel and cradle. Wear and colour come from a single random sequence that runs
 * through both passes of the x loop.
 */
namespace ThingArt;

/// <summary>
/// The thieves' own: the bow of a stranded ship set upright, its ribs meeting overhead, hung with lanterns, shields and stolen banners.
/// </summary>
static class ShipRibs
{
    static readonly Vector3 Timber = Den.Timber * 0.9f, Iron = Den.Iron;

    public static Part Build()
    {
        var m = new Part("ship_ribs");
        // The constant seed gives the same wreck at each build. Draws are taken in order, so
        // adding or removing one changes the timber, planks and rocks that come after it.
        var random = new Random(6);
        // The curve goes from x = 30.4, y = -4 at t = 0 to x = 1.4, y = 72 at t = 1. `grow` widens
        // x only, so a plank at 1.10 lies outside the ribs at the same height. Max keeps a
        // rounded-below-zero cosine out of the fractional power, which would give NaN.
        Vector3 Rib(float t, int x, float z, float grow = 1) => new(x * (29 * MathF.Pow(MathF.Max(0, MathF.Cos(t * MathF.PI / 2)), 0.62f) + 1.4f)
            * grow, -4 + 76 * MathF.Pow(MathF.Sin(t * MathF.PI / 2), 0.92f), z);
        foreach (int x in new[] { -1, 1 })
        {
            // Front and back ribs draw together as they rise, from 9 off the middle at the foot to
            // 5.85 at the top.
            foreach (float z in new[] { -9f, 0, 9 })
                m.Sweep(Stuff.Wood, Timber * random.Next(0.85f, 1.1f), 4,
                    [.. Enumerable.Range(0, 13).Select(i => Rib(i / 12f, x, z * (1 - 0.35f * i / 12f), z == 0 ? 1.04f : 1))],
                    k => new Vector2(2.6f, 3.4f) * (1 - 0.4f * k), 50, Vector3.UnitZ, turn: MathF.PI / 4);
            for (int i = 0; i < 9; i++)   // what is left of the planking
            {
                // Planks 3 and 6 start late and 4 and 7 end early, which leaves ragged holes; the
                // others run the full -12 to 12 before narrowing.
                float t = 0.07f + i * 0.085f, from = i is 3 or 6 ? random.Next(-4, 2f) : -12, to = i is 4 or 7 ? random.Next(-1, 4f) : 12;
                var p = Rib(t, x, 0, 1.10f);
                float narrow = 1 - 0.3f * t;
                m.Bar(Stuff.Wood, Timber * random.Next(0.7f, 1.05f), p with { Z = from * narrow }, p with { Z = to * narrow }, 1.1f, 6.2f);
            }
            m.Place(Den.Brazier(1.05f, x + 4), new(x * 27, 0, -19));
            m.Place(Den.Crates(x + 3), new(x * 44, 0, 6), x * 0.6f);
            var wall = new Part();
            wall.Open(Opening.Shields, Vector3.Zero, 13, 13);
            // Roll first, then move: in the other order the shields would swing about the gate's
            // origin instead of tilting in place.
            m.Join(wall, Matrix4x4.CreateRotationZ(x * 0.06f) * Matrix4x4.CreateTranslation(x * 29.5f, 20, -11.6f));
            Den.Banner(m, new(x * 23.5f, 60, -9.5f), 0, 11, 25, x + 7);
            m.Rope(new(x * 4, 72, -8), new(x * 52, 0.5f, -20), 5, 0.5f, 9);
            m.Peg(Stuff.Wood, Timber, new(x * 52, -3, -20), new(x * 53, 5, -21), 1.2f);
            m.Place(Den.Lantern(), new(x * 13, 55, -9.5f), 0, 1.5f);
            for (int i = 0; i < 5; i++)
                m.Add(Stuff.Rock, Shapes.Lump(new(x * (33 + i * 2.4f), 0, -11 + i * 5.6f), new Vector3(6, 5, 5) * random.Next(0.7f, 1.15f), 8, 5,
                    0.4f, i + x, Colour.Of(0xA89A8C)), 45);
        }
        // the keel
        m.Sweep(Stuff.Wood, Timber * 1.1f, 4, [new(0, 66, -21), new(0, 71.5f, -12), new(0, 73, 0), new(0, 72, 12)],
            k => new Vector2(3, 4) * (0.7f + 0.3f * k), 50, Vector3.UnitX, turn: MathF.PI / 4);
        foreach (float t in new[] { 0.62f, 0.86f }) foreach (int x in new[] { -1, 1 })
            m.Bar(Stuff.Plain, Iron, Rib(t, x, -9, 1.02f), Rib(t, x, 9, 1.02f), 1.4f, 3.6f);
        m.Lathe(Stuff.Plain, new(0, 72, 0), Iron, 8, 30, new(6, 0), new(5.4f, 3), new(3.4f, 4.4f));
        Gate.Cradle(m, new(0, 76, 0), Iron * 1.25f, Stuff.Plain);
        return m;
    }
}
