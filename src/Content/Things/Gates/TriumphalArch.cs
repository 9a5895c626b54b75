/*
 * Raises the arch in storeys, with `order` as the height from which the upper ones are reckoned:
 * wall and columns below, then the entablature with its band, the attic, dome and cradle. Raising
 * `order` lifts those together, but the arch opening, pedestals, keystone and lower medals have
 * their own numbers. Column and Medal add the repeated ornaments to the same Part.
 */
namespace ThingArt;

/// <summary>White marble: paired columns, a round arch, a golden band, an attic with a small dome.</summary>
static class TriumphalArch
{
    static readonly Vector3 Marble = Colour.Of(0xF4ECDA), Wine = Colour.Of(0xB05A50), Gold = Colour.Of(0xE6B85C);

    public static Part Build()
    {
        var m = new Part("triumphal_arch");
        const float order = 46;
        m.ArchedWall(Stuff.Stone, Vector3.Zero, Marble, 76, order + 2, 15, Gate.Way + 1, 26, 14, 1, Marble * 1.05f, rows: 3);
        foreach (int x in new[] { -1, 1 })
            m.Flat(Stuff.Stone, new(x * 38, 0, -x * -7.5f), new(0, 0, -x * 15), new(0, order + 2, 0), Marble * 0.95f, 2, 4);
        foreach (int z in new[] { -1, 1 })
        {
            foreach (float x in new[] { -34.4f, -24.4f, 24.4f, 34.4f }) Column(m, new(x, 0, z * 10.4f), order);
            foreach (int x in new[] { -1, 1 })
            {
                // One pedestal serves a pair: its middle, 29.4, is halfway between the columns at
                // 24.4 and 34.4.
                m.Block(Stuff.Stone, new(x * 29.4f, -3, z * 10.4f), Marble * 0.98f, 0.5f, new(9.6f, 0, 4), new(9.6f, 8, 4), new(10.2f, 9, 4.6f),
                    new(10.2f, 10, 4.6f));
                Medal(m, new(x * 29.4f, 28, z * 7.7f), z, 1);
            }
            m.Block(Stuff.Stone, new(0, 42.4f, z * 8.2f), Marble * 1.06f, 0.4f, new(2.2f, 0, 1.8f), new(3, 4.4f, 2.4f));   // keystone
        }
        m.Block(Stuff.Stone, new(0, order, 0), Marble, 0, new(40.5f, 0, 14), new(40.5f, 2.4f, 14), new(40.2f, 2.4f, 13.8f), new(40.2f, 7, 13.8f),
            new(42.6f, 8.6f, 16.2f), new(42.6f, 10.4f, 16.2f));
        foreach (int z in new[] { -1, 1 })
        {
            var band = new Part();
            Turquoise.Band(band, new(-40, order + 2.8f, -14.2f), new(80, 0, 0), 3.9f);
            // The tint has to be applied while the band is still a Part of its own; after the
            // join, the same loop over m would recolour the whole arch. `with` makes a new vertex,
            // so it must be written back by index.
            foreach (var mesh in band.Meshes.Values) for (int i = 0; i < mesh.Vertices.Count; i++)
                mesh.Vertices[i] = mesh.Vertices[i] with { Colour = new(1, 0.80f, 0.52f, 1) };
            m.Join(band, Matrix4x4.CreateRotationY(z < 0 ? 0 : MathF.PI));
        }
        m.Block(Stuff.Stone, new(0, order + 10, 0), Marble * 1.02f, 0, new(25, 0, 11), new(25, 9, 11), new(26.6f, 10, 12.6f),
            new(26.6f, 11.4f, 12.6f));
        // Five medals, 9.6 apart from -19.2 to 19.2. At 0.82 their radius is about 3.8, which
        // keeps them apart and inside the attic's plain face, 9 high.
        foreach (int z in new[] { -1, 1 }) for (int i = -2; i <= 2; i++) Medal(m, new(i * 9.6f, order + 14.7f, z * 11.1f), z, 0.82f);
        foreach (int x in new[] { -1, 1 })
        {
            m.Lathe(Stuff.Gold, new(x * 35, order + 10.4f, 0), Gold, 9, 60, new(3.6f, 0), new(2, 1.4f), new(1.4f, 4), new(4.6f, 7),
                new(5, 9), new(0, 9.4f));
        }
        Western.Dome(m, new(0, order + 21, 0), 9, Colour.Of(0x7DB4BC), Marble, false);
        Gate.Cradle(m, new(0, order + 30.2f, 0), Gold);
        return m;
    }

    static void Column(Part m, Vector3 at, float high)
    {
        // Base, shaft and capital overlap: the shaft starts at 10 inside the base and ends at high
        // - 7, just above the capital's lower edge at high - 7.4. Only the upper part stretches
        // with `high`.
        m.Lathe(Stuff.Stone, at, Wine * 1.06f, 12, 60, new(2.7f, 10), new(2.5f, 12), new(2.5f, 24), new(2.2f, high - 7));
        m.Lathe(Stuff.Stone, at, Marble * 1.05f, 12, 50, new(3.6f, 9.4f), new(3.6f, 10.6f), new(2.7f, 11.6f));
        m.Lathe(Stuff.Gold, at, Gold, 12, 50, new(2.3f, high - 7.4f), new(2.7f, high - 6.8f), new(2.5f, high - 5),
            new(4.0f, high - 1.6f), new(4.2f, high));
    }

    static void Medal(Part m, Vector3 at, int side, float size)
    {
        var disc = new Part();
        disc.Lathe(Stuff.Gold, Vector3.Zero, Gold, 16, 50, new(4.6f, 0), new(4.4f, 0.9f), new(3.6f, 0.7f));
        disc.Lathe(Stuff.Plain, Vector3.Zero, Colour.Of(0x2F5F8C), 16, 50, new(3.7f, 0.5f), new(0, 0.8f));
        for (int i = 0; i < 6; i++)
        {
            float a = i * MathF.Tau / 6;
            disc.Bar(Stuff.Gold, Gold, new(0, 0.8f, 0), new(MathF.Cos(a) * 3, 0.7f, MathF.Sin(a) * 3), 0.7f, 0.4f);
        }
        // The disc is modelled flat, facing +Y. It is scaled, then tipped to face +Z or -Z by
        // `side`, and moved last so that neither step shifts `at`.
        m.Join(disc, Matrix4x4.CreateScale(size) * Matrix4x4.CreateRotationX(side * MathF.PI / 2) * Matrix4x4.CreateTranslation(at));
    }
}
