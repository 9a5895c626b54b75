namespace ThingArt;

using static Forms;

/// <summary>Gold on the ground: the more there is, the higher it lies.</summary>
static class Coins
{
    /// <summary>A coin with a square hole, as it is strung on cords.</summary>
    static Part Coin(Vector3 colour, float r = 6)
    {
        var m = new Part();
        m.Lathe(Stuff.Gold, Vector3.Zero, colour, 8, 35, new(r, 0), new(r, 1.1f), new(r * 0.84f, 1.1f), new(r * 0.80f, 0.7f), new(0, 0.7f));
        m.Flat(Stuff.Plain, new(-r * 0.2f, 0.85f, -r * 0.2f), new(r * 0.4f, 0, 0), new(0, 0, r * 0.4f), Colour.Of(0x4A3418));
        return m;
    }

    /// <summary>A cast bar in the shape of a boat.</summary>
    static Part Bar()
    {
        var m = new Part();
        m.Add(Stuff.Gold, Shapes.Sheet(12, 5, (u, v) =>
        {
            float a = u * MathF.Tau, r = new[] { 0.55f, 0.86f, 1, 0.90f, 0.5f, 0 }[(int)MathF.Round(v * 5)],
                y = new[] { 0, 2.4f, 6, 6.4f, 4.6f, 4.4f }[(int)MathF.Round(v * 5)];
            return new(MathF.Cos(a) * r * 11, y * (0.55f + 0.75f * MathF.Pow(MathF.Abs(MathF.Cos(a)), 2) * (r > 0.6f ? 1 : 0.4f)),
                MathF.Sin(a) * r * 6);
        }, Gold * 1.04f), 60);
        m.Add(Stuff.Gold, Shapes.Lump(new(0, 4, 0), new(4.4f, 3.2f, 3.4f), 8, 5, 0, 1, Gold * 1.1f), 80);
        return m;
    }

    static void Scatter(Part m, int count, float near, float far, Vector3 colour, int seed)
    {
        var coin = Coin(colour);
        for (int i = 0; i < count; i++)
        {
            float a = i * 2.4f + seed, r = float.Lerp(near, far, Noise.Hash(i, seed));
            m.Lay(coin, new(MathF.Cos(a) * r, 0.2f + i % 3 * 0.9f, MathF.Sin(a) * r), (Noise.Hash(i, seed, 2) - 0.5f) * 34, a * 50);
        }
    }

    static void Stack(Part m, Vector3 at, int count, Vector3 colour)
    {
        var coin = Coin(colour);
        for (int i = 0; i < count; i++)
            m.Lay(coin,
                at + new Vector3(Noise.Hash(i, count) - 0.5f, i * 1.3f, Noise.Hash(i, count, 1) - 0.5f) * new Vector3(1.6f, 1, 1.6f), 0, i * 37);
    }

    public static Part Few()
    {
        var m = new Part("few_coins");
        Stack(m, new(-4, 0, 2), 8, Gold);
        Scatter(m, 5, 9, 15, Gold, 2);
        return m;
    }

    public static Part Some()
    {
        var m = new Part("some_coins");
        Stack(m, new(-8, 0, 4), 9, Gold);
        Stack(m, new(5, 0, 8), 6, Gold);
        Stack(m, new(2, 0, -6), 4, Gold * 1.05f);
        Scatter(m, 9, 13, 24, Gold, 5);
        m.Lay(Bar(), new(14, 0, -7), 0, 30);
        return m;
    }

    /// <summary>A heap with bars in it and a bag that has burst.</summary>
    public static Part Heap()
    {
        var m = new Part("heap_of_coins");
        m.Add(Stuff.Scales, Shapes.Lump(new(0, 0, 0), new(24, 13, 20), 14, 6, 0.25f, 3, Gold * 0.95f, -0.05f), 70);
        Scatter(m, 12, 18, 31, Gold, 7);
        var coin = Coin(Gold * 1.06f);
        for (int i = 0; i < 16; i++)   // lying on the heap
        {
            float a = i * 2.4f, r = 0.2f + 0.75f * MathF.Sqrt(i / 16f);
            var d = new Vector3(MathF.Cos(a), 0, MathF.Sin(a));
            m.Lay(coin, d * r * new Vector3(22, 0, 18) + new Vector3(0, 12.4f * MathF.Sqrt(1 - r * r), 0), -r * 48, -a * 180 / MathF.PI);
        }
        m.Lay(Bar(), new(-6, 11, -2), 8, 20, 1.1f);
        m.Lay(Bar(), new(12, 6, -10), -14, 70);
        m.Lay(Bar(), new(-20, 1, -12), 4, -30);
        return m;
    }
}
