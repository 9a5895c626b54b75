namespace ThingArt;

using static Forms;

/// <summary>Gold on the ground: the more there is, the higher it lies.</summary>
static class Coins
{
    static readonly Vector3 Gold = Forms.Gold with { Z = 0.2f };   // daylight pales what is small

    /// <summary>
    /// A coin with a raised rim and a star. Light rim, dark field, light star: a few pixels wide, it is known by these, not by its relief.
    /// </summary>
    static Part Coin(Vector3 colour, float r = 6)
    {
        var m = new Part();
        (float Out, float Up, float Light)[] profile = [(1, 0, 0.75f), (1, 1.1f, 1), (0.8f, 1.1f, 1.1f), (0.8f, 1.1f, 0.74f), (0, 0.9f, 0.84f)];
        m.Add(Stuff.Gold, Shapes.Sheet(12, profile.Length - 1, (u, v) =>
        {
            var (away, up, _) = At(v);
            return new(MathF.Cos(u * MathF.Tau) * r * away, up, MathF.Sin(u * MathF.Tau) * r * away);
        }, colour, null, (_, v) => colour * Shaded(At(v).Light)), 35);
        m.Add(Stuff.Gold, Shapes.Sheet(8, 1, (u, v) =>
        {
            float a = u * MathF.Tau, far = (1 - v) * r * (MathF.Round(u * 8) % 2 == 0 ? 0.62f : 0.24f);
            return new(MathF.Cos(a) * far, 1 + 0.5f * v, MathF.Sin(a) * far);
        }, colour * 1.12f), 0);
        return m;

        static Vector3 Shaded(float light) => new(light, light * MathF.Min((1 + light) / 2, 1), light);   // towards brown: dark yellow would be olive
        (float Out, float Up, float Light) At(float v) => profile[(int)MathF.Round(v * (profile.Length - 1))];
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
        for (int i = 0; i < 21; i++)   // lying on the heap, along its slope
        {
            float a = i * 2.4f, r = 0.2f + 0.75f * MathF.Sqrt(i / 21f), high = MathF.Sqrt(1 - r * r);
            m.Lay(coin, new Vector3(MathF.Cos(a) * r * 24.5f, high * 14, MathF.Sin(a) * r * 20.5f), -MathF.Atan(0.6f * r / high) * 180 / MathF.PI,
                -a * 180 / MathF.PI);
        }
        m.Lay(Bar(), new(-6, 11, -2), 8, 20, 1.1f);
        m.Lay(Bar(), new(12, 6, -10), -14, 70);
        m.Lay(Bar(), new(-20, 1, -12), 4, -30);
        return m;
    }
}
