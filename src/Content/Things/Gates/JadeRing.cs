/*
 * Builds the jade gate as one Part: a thick upright ring with gold bands and bosses on both faces,
 * stone shoulders with ornaments and flags, and a crown of flames. Ring, bands, bosses, crown and
 * cradle are placed from r and middle and move with them; shoulders, poles and flag lines have
 * fixed places and must be moved by hand. Gate.Of then adds the threshold and the turning stone,
 * at a height that does not follow the ring.
 */
namespace ThingArt;

/// <summary>
/// A ring of jade on edge in a cradle of mountain stone; one steps through its middle. Strings of small flags run down to both sides.
/// </summary>
static class JadeRing
{
    public static Part Build()
    {
        var m = new Part("jade_ring");
        const float r = 38, y = 30;
        var middle = new Vector3(0, y, 0);
        Vector3 green = Highland.Green, gold = Highland.Gold;
        // The inner edge lies at 30 - (38 - 7.4) = -0.6, just below the ground, so the way through
        // has no sill.
        m.Hoop(Stuff.Jade, green, middle, r, 7.4f, 52, 10, Vector3.UnitZ, 0.86f);
        foreach (int z in new[] { -1, 1 })
        {
            // At 4.4 from its middle line the jade stands about 5.1 out, so a band at 5.2 lies
            // half sunk in it.
            m.Hoop(Stuff.Gold, gold, middle + new Vector3(0, 0, z * 5.2f), r + 4.4f, 0.75f, 52, 4, Vector3.UnitZ);
            m.Hoop(Stuff.Gold, gold, middle + new Vector3(0, 0, z * 5.2f), r - 4.4f, 0.75f, 52, 4, Vector3.UnitZ);
            for (int i = 0; i < 24; i++)
            {
                float a = (i + 0.5f) * MathF.Tau / 24;
                var d = new Vector3(MathF.Cos(a), MathF.Sin(a), 0);
                // Leaves out bosses centred below 30 - 0.72 * 38 = 2.6, where the ring enters the
                // ground; 18 of 24 remain on each face.
                if (d.Y < -0.72f) continue;
                m.Add(Stuff.Jade, Shapes.Lump(middle + d * r + new Vector3(0, 0, z * 6), new(2, 2, 1.2f), 7, 4, 0, 1, green * 1.2f), 90);
            }
        }
        foreach (int x in new[] { -1, 1 })
        {
            m.Walls(Stuff.Drystone, new(x * 42, 0, 0), new(12, 13), 0, 9, Highland.Stone * 0.86f, Highland.Stone * 1.08f, new(-1.6f, -5), new(-1, 2),
                new(1, 13), new(2, 24), new(0.6f, 24.8f), new(0.6f, 27), new(4, 27.6f), new(11, 27.6f));
            m.Block(Stuff.Stone, new(x * 29, -2, 0), Highland.Stone * 1.1f, 1.6f, new(7, 0, 10), new(7, 6, 10), new(5, 9, 8), new(4, 15, 7));
            m.Block(Stuff.Jade, new(x * 42, 4, 0), green, 0.8f, new(9, 0, 14.4f), new(9, 9, 14), new(8, 10, 13));
            m.Lathe(Stuff.Gold, new(x * 42, 27.4f, 0), gold, 9, 60, new(4.6f, 0), new(3.4f, 1.6f), new(5.4f, 3), new(5.8f, 5));
            m.Lathe(Stuff.Jade, new(x * 42, 31.6f, 0), green * 1.2f, 9, 70, new(4.4f, 0), new(5.4f, 4), new(4.6f, 8), new(2, 13), new(0, 18));
            m.FlagLine(new(x * 9, 73, -4), new(x * 56, 30, -11), 5, Highland.Flags, 4.6f, 1.4f, x + 3);
            m.Peg(Stuff.Wood, Highland.Wood, new(x * 56, -3, -11), new(x * 56, 32, -11), 0.9f);
        }
        for (int i = -2; i <= 2; i++)   // a crown of jade flames
        {
            // The very top is kept free for the cradle.
            if (i == 0) continue;
            float a = i * 0.17f, size = 1.05f - MathF.Abs(i) * 0.22f;
            var flame = new Part();
            flame.Lathe(Stuff.Jade, Vector3.Zero, green * 1.18f, 8, 70, new Vector2(2.2f, 0) * size, new Vector2(3.6f, 4) * size,
                new Vector2(2.8f, 8) * size, new Vector2(1.1f, 12) * size, new Vector2(0, 16) * size);
            // Turning by -a leans each flame along its own spoke. Its foot at r + 6.4 is 1 inside
            // the ring's outer edge, so it grows out of the jade.
            m.Join(flame,
                Matrix4x4.CreateRotationZ(-a) * Matrix4x4.CreateTranslation(middle + new Vector3(MathF.Sin(a), MathF.Cos(a), 0) * (r + 6.4f)));
        }
        Gate.Cradle(m, middle + new Vector3(0, r + 7.6f, 0), gold);
        return m;
    }
}
