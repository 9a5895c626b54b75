namespace World;

public static class StandIn
{
    /// <summary>A stand-in townsman, 18.5 tall, seen from behind: robe, sleeves, hair or straw hat.</summary>
    public static Part Build(int seed)
    {
        var m = new Part("figure", Class.Small);
        var random = new Random(seed);
        Vector3[] robes =
        [
            Colour.Of(0x3F6C8E), Colour.Of(0xB84A3A), Colour.Of(0x6E8B4E), Colour.Of(0xE8D9BC), Colour.Of(0x6A4B7C), Colour.Of(0x4A4F5A)
        ];
        var robe = robes[seed % 6];
        var skin = Colour.Of(0xE8B995);
        var hair = Colour.Of(0x2E241F);
        m.Lathe(Stuff.Cloth, Vector3.Zero, robe, 10, 80, new(2.5f, 0.4f), new(2.2f, 4), new(1.75f, 8), new(1.45f, 10.3f), new(1.75f, 12.4f),
            new(1.9f, 14.2f), new(0.9f, 15.3f), new(0.6f, 15.6f));
        m.Lathe(Stuff.Cloth, new(0, 9.8f, 0), Eastern.Gold * 0.8f, 10, 80, new(1.6f, 0), new(1.6f, 1.1f), new(1.4f, 1.2f));
        foreach (int x in new[] { -1, 1 })
        {
            m.Sweep(Stuff.Cloth, robe * 0.95f, 7, [
                new(x * 1.3f, 14.4f, 0), new(x * 2.5f, 13.6f, 0), new(x * 3.2f, 11, -0.3f), new(x * 3.3f, 8.4f, -1.3f)
            ], k => new Vector2(0.6f + k * 0.55f, 0.7f + k * 0.5f), 80, Vector3.UnitZ);
            m.Add(Stuff.Plain, Shapes.Lump(new(x * 3.3f, 8, -1.4f), new(0.5f, 0.7f, 0.5f), 6, 4, 0, 1, skin), 90);
            m.Add(Stuff.Plain, Shapes.Lump(new(x * 1, 0.5f, -0.7f), new(0.75f, 0.6f, 1.5f), 7, 4, 0, 1, hair), 90);
        }
        m.Add(Stuff.Plain, Shapes.Lump(new(0, 16.9f, 0), new(1.12f, 1.45f, 1.25f), 10, 7, 0, 1, skin), 90);
        if (seed % 3 == 0) m.Lathe(Stuff.Wood, new(0, 17.2f, 0), Colour.Of(0xDDBB7A), 12, 50, new(3.6f, 0), new(1.6f, 1.5f), new(0, 2.6f));
        else
        {
            m.Add(Stuff.Plain, Shapes.Lump(new(0, 17.25f, 0.28f), new(1.3f, 1.4f, 1.3f), 10, 7, 0.05f, 2, hair), 90);
            m.Add(Stuff.Plain, Shapes.Lump(new(0, 18.6f, 0.4f), new(0.6f, 0.6f, 0.6f), 7, 5, 0, 1, hair), 90);
        }
        return m;
    }
}
