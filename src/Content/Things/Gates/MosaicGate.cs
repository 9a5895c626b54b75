/*
 * Builds one Part in a single pass and keeps no state between calls: a walk-through portal at the
 * origin, then a mirrored pass for the towers at x = -38 and 38, then the middle finial and the
 * cradle. Each tower is made around its own foot, `at`, with heights measured from there.
 */
namespace ThingArt;

/// <summary>The tall doorway of the blue city, open on both sides, with two ribbed domes on slim towers.</summary>
static class MosaicGate
{
    public static Part Build()
    {
        var m = new Part("mosaic_gate");
        m.Join(new Portal(58, 66) { Deep = 17, Opening = 0.32f, Through = true }.Build(), Matrix4x4.Identity);
        foreach (int x in new[] { -1, 1 })
        {
            var at = new Vector3(x * 38, 0, 0);
            Vector3 blue = Turquoise.Dome1;
            m.Lathe(Stuff.Stone, at, Colour.Of(0xF2E2C4), 8, 30, new(9.6f, -4), new(9.6f, 3), new(8, 5));
            m.Lathe(Stuff.Chequer, at, Vector3.One, 12, 70, new(7.4f, 4), new(7, 20), new(6.6f, 38), new(6.2f, 54));
            foreach (float y in new[] { 20f, 45 })
            {
                m.Add(Stuff.Scroll, Shapes.Sheet(12, 1, (u, v) =>
                {
                    // One unit of u is a full turn, so the sheet bends into a ring of radius 7.4,
                    // clear of the shaft, which has narrowed to 7 by height 20.
                    float a = u * MathF.Tau;
                    return at + new Vector3(MathF.Cos(a) * 7.4f, y + v * 5, MathF.Sin(a) * 7.4f);
                }, Vector3.One, (u, v) => new(u * 4, v)), 60);
                foreach (float h in new[] { -0.8f, 5 }) m.Hoop(Stuff.Glaze, blue, at + new Vector3(0, y + h, 0), 7.2f, 0.7f, 12, 4);
            }
            m.Place(Turquoise.Dome(7.4f, 4.4f, blue, 10), at + new Vector3(0, 54, 0));
        }
        m.Lathe(Stuff.Glaze, new(0, 69, 0), Colour.Of(0x2C6FB0), 12, 40, new(9, 0), new(9, 2.4f), new(7, 3), new(6, 7));
        Gate.Cradle(m, new(0, 75.8f, 0), Forms.Gold);
        return m;
    }
}
