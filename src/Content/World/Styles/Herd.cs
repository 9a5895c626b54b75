namespace World;

/// <summary>Animals that stand about.</summary>
public static class Herd
{
    public static Part Sheep(int seed)
    {
        var m = new Part("sheep", Class.Small);
        var wool = Colour.Of(0xF4EBD8) * (seed % 4 == 3 ? 0.5f : 1);
        var face = Colour.Of(0x4A403C);
        m.Add(Stuff.Plain, Shapes.Lump(new(0, 7.4f, 0), new(3.5f, 3.3f, 5), 12, 8, 0.30f, seed, wool), 60);
        m.Add(Stuff.Plain, Shapes.Lump(new(0, 10, -4.2f), new(2, 1.9f, 1.9f), 8, 5, 0.25f, seed + 1, wool), 60);
        bool grazes = seed % 2 == 0;
        var head = new Vector3(0, grazes ? 3.6f : 10, -7);
        m.Sweep(Stuff.Plain, face, 7, [new(0, grazes ? 7.4f : 10.4f, -4.6f), head, head + new Vector3(0, -1.6f, -1.2f)],
            k => new(k > 0.9f ? 0.5f : 1.35f), 70);
        foreach (int x in new[] { -1, 1 })
        {
            m.Sweep(Stuff.Plain, face, 4, [head + new Vector3(x * 0.8f, 1, 0.8f), head + new Vector3(x * 3, 0.5f, 1.2f)],
                k => new(0.7f - k * 0.5f), 70);
            foreach (float z in new[] { -3f, 3.1f }) m.Sweep(Stuff.Plain, face, 5, [new(x * 1.9f, 5, z), new(x * 1.9f, 0, z)], _ => new(0.65f), 70);
        }
        return m;
    }
}
