using World;

namespace Atlas;

/// <summary>What people keep at their front doors. A front looks to -z.</summary>
public static class Doorsteps
{
    static readonly Vector3 Timber = Colour.Of(0xA87850), Clay = Colour.Of(0xD99468), Iron = Colour.Of(0x3F5A58), Pale = Colour.Of(0xFBF0DC),
        Green = Colour.Of(0x86A850), Soil = Colour.Of(0x6A4E3A);

    static readonly Vector3[] Cloths = [Colour.Of(0xC24B36), Colour.Of(0x2F7F8C), Colour.Of(0xD9A23E), Colour.Of(0x6E8C4A)],
        Blossoms = [Colour.Of(0xE8569C), Colour.Of(0xF0708A), Colour.Of(0xFFF4E6), Colour.Of(0xF09A4E)];

    /// <param name="door">The middle of the door's foot.</param>
    /// <param name="room">From there to the next window on either side.</param>
    public static void Dress(Part m, Vector3 door, float room, Random random)
    {
        int side = random.Next(2) * 2 - 1, trade = random.Next(4);
        if (trade == 0) Awning(m, door, Cloths[random.Next(Cloths.Length)]);
        else if (trade == 1) Sign(m, door + new Vector3(side * 10, 0, 0), Cloths[random.Next(Cloths.Length)]);
        else if (trade == 2) Climber(m, door, side * room * 0.5f, Blossoms[random.Next(Blossoms.Length)]);
        foreach (int x in new[] { -1, 1 })
            if (random.Next(3) > 0) Pot(m, door + new Vector3(x * 9.6f, 0, -3.4f), Blossoms[random.Next(Blossoms.Length)], random.Next(0.8f, 1.15f));
        var beside = door + new Vector3(side * room, 0, -4);
        if (random.Next(2) == 0) Bench(m, beside);
        else Eastern.Goods(m, beside, random, 1.5f, Eastern.Good.Jar);
    }

    /// <summary>Three flower pots in a row.</summary>
    public static Part Pots(int seed)
    {
        var m = new Part("planted_barrel", Class.Obstacle) { Seen = 900 };
        var random = new Random(seed);
        for (int i = 0; i < 3; i++) Pot(m, new(i * 9 - 9, 0, random.Next(-1, 1f)), Blossoms[(i + seed) % Blossoms.Length], random.Next(1.1f, 1.6f));
        return m;
    }

    /// <summary>Crates that wait for the next cart.</summary>
    public static Part Crates()
    {
        var m = new Part("stacked_crate", Class.Obstacle) { Seen = 900 };
        var crate = Western.Crate();
        m.Place(crate, new(-6, 0, 0), 0.1f);
        m.Place(crate, new(6, 0, 0.6f), -0.08f);
        m.Place(crate, new(-1, 9, 0.4f), 0.4f, 0.8f);
        Eastern.Goods(m, new(16, 0, 0), new Random(4), 1.7f, Eastern.Good.Jar);
        return m;
    }

    static void Awning(Part m, Vector3 door, Vector3 hue)
    {
        const int stripes = 6;
        const float half = 12;
        Vector3 At(float u, float v) => door + new Vector3((u * 2 - 1) * half, 22.4f + 5.6f * v, -11 + 10.4f * v);
        for (int i = 0; i < stripes; i++)
        {
            var c = i % 2 == 0 ? hue : Pale;
            m.Add(Stuff.Cloth, Shapes.Sheet(1, 1, (u, v) => At((i + u) / stripes, v), c), 70);
            m.Add(Stuff.Cloth, Shapes.Sheet(1, 1, (u, v) => At((i + u) / stripes, 0) - new Vector3(0, (1 - v) * 2.4f, 0), c * 0.95f), 70);
        }
    }

    /// <summary>A board on an iron arm, to be read by who comes along the street.</summary>
    static void Sign(Part m, Vector3 at, Vector3 hue)
    {
        m.Bar(Stuff.Plain, Iron, at + new Vector3(0, 27, 0), at + new Vector3(0, 27, -8.4f), 0.5f, 0.5f);
        m.Block(Stuff.Wood, at + new Vector3(0, 19.4f, -4.9f), Timber, 0, new(0.5f, 0, 3.3f), new(0.5f, 7, 3.3f));
        m.Block(Stuff.Plain, at + new Vector3(0, 20, -4.9f), hue, 0, new(0.62f, 0, 2.7f), new(0.62f, 5.8f, 2.7f));
        m.Block(Stuff.Gold, at + new Vector3(0, 21.4f, -4.9f), Byzantine.Gold, 0, new(0.75f, 0, 0.5f), new(0.75f, 3, 1.6f));
    }

    /// <summary>A flowering vine that climbs beside the door and hangs over it.</summary>
    static void Climber(Part m, Vector3 door, float aside, Vector3 hue)
    {
        Vector3 foot = door + new Vector3(aside, 0, -0.9f), knee = foot + new Vector3(aside * 0.12f, 17, 0), top = door + new Vector3(0, 27, -0.9f),
            end = door + new Vector3(-aside * 1.3f, 28, -0.9f);
        m.Sweep(Stuff.Wood, Timber * 0.75f, 4, [foot, knee, top], k => new(0.7f - 0.4f * k), 60);
        for (int i = 0; i < 18; i++)
        {
            float t = i / 17f, jog = Noise.Hash(i, 1, 7) - 0.5f, high = Noise.Hash(i, 2, 7) - 0.5f;
            var p = t < 0.4f ? Vector3.Lerp(foot + new Vector3(0, 6, 0), knee, t / 0.4f)
                : t < 0.7f ? Vector3.Lerp(knee, top, (t - 0.4f) / 0.3f) : Vector3.Lerp(top, end, (t - 0.7f) / 0.3f);
            float size = 2.6f + 2.6f * t * (1.6f - t);
            bool blooms = i % 5 > 1;
            m.Card(blooms ? Leafage.Cell.Blossom : Leafage.Cell.Broad, p + new Vector3(jog * 5, high * 5, blooms ? -1.7f : -0.9f),
                new(size, jog * size, 0), new(-jog * size, size, -0.4f), blooms ? hue : Green, p + new Vector3(0, -4, 7));
        }
    }

    static void Pot(Part m, Vector3 at, Vector3 hue, float size)
    {
        m.Lathe(Stuff.Plain, at, Clay, 6, 70, new Vector2(1.7f, 0) * size, new Vector2(2.9f, 5.2f) * size, new Vector2(2.4f, 5.2f) * size,
            new Vector2(2.3f, 4.6f) * size);
        m.Lathe(Stuff.Plain, at, Soil, 6, 70, new Vector2(2.35f, 4.8f) * size, new Vector2(0, 5.2f) * size);
        for (int i = 0; i < 5; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 1.26f);
            bool blooms = i % 2 > 0;
            m.Card(blooms ? Leafage.Cell.Blossom : Leafage.Cell.Broad, at + new Vector3(cos * 1.2f, 6.3f + i % 3 * 0.8f, sin * 1.2f) * size,
                new Vector3(sin, 0, -cos) * 3 * size, new Vector3(cos * 0.5f, 2.9f, sin * 0.5f) * size, blooms ? hue : Green,
                at + new Vector3(0, 3, 0));
        }
    }

    static void Bench(Part m, Vector3 at)
    {
        m.Bar(Stuff.Wood, Timber * 1.15f, at + new Vector3(-6.5f, 4.6f, 0), at + new Vector3(6.5f, 4.6f, 0), 3.8f, 0.8f);
        foreach (int x in new[] { -1, 1 })
            m.Block(Stuff.Wood, at + new Vector3(x * 5, 0, 0), Timber * 0.9f, 0, new(0.5f, 0, 1.6f), new(0.5f, 4.4f, 1.6f));
    }
}
