namespace ThingArt;

/// <summary>Two old standing stones that the cold has taken for its own. Who goes up ties a flag to them, who comes back unties it.</summary>
static class IceGate
{
    static readonly Vector3 Stone = Colour.Of(0x8C9CAE);

    public static Part Build()
    {
        var m = new Part("ice_door");
        foreach (int x in new[] { -1, 1 })
        {
            m.Block(Stuff.Rock, new(x * 30, -5, 0), Stone, 1.6f, new(11, 0, 10), new(10, 22, 9), new(8.6f, 52, 8), new(7.4f, 72, 7));
            for (int i = 0; i < 7; i++)   // ice climbs up on them
            {
                float a = i * 0.9f + x, high = 24 + 30 * Noise.Hash(i, x + 3, 6);
                m.Place(Ice.Cluster(i + x + 2), new(x * 34 + 12 * MathF.Cos(a), -4, 11 * MathF.Sin(a)), a, high / 90);
            }
            m.Place(Den.Brazier(0.9f, x + 2), new(x * 25, 0, -21));
            m.Place(Highland.Cairn(x + 2), new(x * 54, 0, 6), x, 1.6f);
            m.FlagLine(new(x * 54, 16, 6), new(x * 6, 71, 1), 8, Highland.Flags, 4.6f, 1.8f, x + 2, true);
        }
        m.Block(Stuff.Rock, new(0, 60, 0), Stone * 1.06f, 1.4f, new(42, 0, 8), new(43, 8, 8.4f), new(40, 12, 7));
        m.Add(Stuff.Plaster, Shapes.Lump(new(0, 72, 0), new(41, 3.4f, 8), 16, 5, 0.2f, 4, Ice.Snow), 80);
        for (int i = 0; i < 15; i++)   // icicles, shorter over the middle
        {
            float at = (i - 7) * 3.5f, length = 3 + 9 * MathF.Abs(at) / 25 + 3 * Noise.Hash(i, 5, 6);
            m.Sweep(Stuff.Jade, Ice.Clear, 5, [new(at, 61, -6), new(at, 61 - length, -6)], k => new(1.1f * (1.03f - k)), 60);
        }
        Gate.Cradle(m, new(0, 75.8f, 0), Colour.Of(0xC8E4F0));
        return m;
    }
}
