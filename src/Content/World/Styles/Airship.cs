/*
 * Builds a single obstacle part, a tethered airship, out of cloth sheets, ropes and a boat made by
 * Eastern.Sampan. The boat, burner, lamp and fins take their heights from High, the middle of the
 * bag, and move with it. The mast is measured from the ground instead, and its two mooring ropes
 * join both. The bag's long axis runs along z, with the fins at the +z end.
 */
namespace World;

/// <summary>A boat below a striped bag of hot air. It hangs over the roofs, tied to a mast.</summary>
public static class Airship
{
    const float High = 128, Long = 78;   // of the bag's middle, half its length

    public static Part Moored(Vector3 hue, Vector3 second)
    {
        var m = new Part("moored_balloon_pillar", Class.Obstacle) { Near = 1700, Shade = 22, Dark = 0.3f };
        var wood = Colour.Of(0x94684A);
        const int gores = 16;
        Vector3 Skin(float u, float v)
        {
            // Max keeps rounding at the tips from handing Pow a negative base, which would give
            // NaN. The sine is 0 at a seam and 1 midway between two; the sheet's 32 columns fall
            // on just these places, so each gore bulges by 3.5%.
            float a = u * MathF.Tau, t = v * 2 - 1, r = MathF.Pow(MathF.Max(0, 1 - t * t),
                0.62f) * (1 + 0.035f * MathF.Abs(MathF.Sin(u * gores * MathF.PI)));
            return new(MathF.Sin(a) * r * 31, High + MathF.Cos(a) * r * 29, -t * Long);
        }
        // The 0.01 lifts a column that rounds to just below a seam into the gore that begins
        // there.
        m.Add(Stuff.Cloth, Shapes.Sheet(gores * 2, 14, Skin, hue, (u, v) => new(u * 190, v * 170), (u, v) =>
            ((int)(u * gores + 0.01f) % 2 == 0 ? hue : second) * (v is < 0.12f or > 0.88f ? 0.8f : 1)), 70);
        foreach (int x in new[] { -1, 1 })   // fins
            m.Add(Stuff.Cloth, Shapes.Sheet(2, 2, (u, v) => new(x * (12 + 30 * v), High + 4 * v, Long * (0.66f + 0.42f * u) + 10 * v), second), 60);
        m.Add(Stuff.Cloth, Shapes.Sheet(2, 2, (u, v) => new(0, High + 12 + 30 * v, Long * (0.66f + 0.42f * u) + 10 * v), hue), 60);
        var boat = Eastern.Sampan(64);
        m.Place(boat, new(0, High - 62, 0), MathF.PI / 2, 1.25f);
        foreach (int x in new[] { -1, 1 }) foreach (float z in new[] { -34f, -12, 12, 34 })
            m.Rope(new(x * 7, High - 57, z), new(x * 24, High - 16, z * 1.35f), 0, 0.5f, 2);
        m.Lathe(Stuff.Gold, new(0, High - 46, 0), Eastern.Gold, 10, 40, new(2, 0), new(5, 4), new(5, 5), new(0, 4));
        Den.Flames(m, new(0, High - 42, 0), 5, 2);
        m.Lamps.Add(new(0, High - 34, 0));
        // the mast, with steps and a flag
        m.Lathe(Stuff.Wood, new(16, -6, 0), wood, 8, 60, new(2.6f, 0), new(1.9f, 56), new(2.8f, 57), new(2.8f, 60), new(0, 60.4f));
        for (int i = 0; i < 8; i++) m.Bar(Stuff.Wood, wood * 0.9f, new(12.4f, 6 + i * 6, 0), new(19.6f, 6 + i * 6, 0), 0.8f, 0.8f);
        m.Rope(new(16, 53, 0), new(4, High - 58, -30), 4, 0.6f, 6);
        m.Rope(new(16, 53, 0), new(4, High - 58, 30), 4, 0.6f, 6);
        return m;
    }
}
