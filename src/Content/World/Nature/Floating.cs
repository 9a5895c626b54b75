/*
 * Builds a patch of nine flat leaves in a spiral, two of them with a flower, the same for the same
 * seed.
 */
namespace World;

public static class Floating
{
    /// <summary>Round leaves afloat, with a flower or two.</summary>
    public static Part Lilies(int seed)
    {
        var m = new Part("lily_leaf", Class.Soft);
        var random = new Random(seed);
        var (corner, extent) = Leafage.Where(Leafage.Cell.Lotus);
        var mesh = m[Stuff.Foliage];
        // Leaves 1 and 5 (i % 4 == 1) carry the flower: three upright cards, each turned about 60
        // degrees from the last.
        for (int i = 0; i < 9; i++)
        {
            // The root of i spreads the leaves evenly, from 4 out to about 19.3. Each lies 0.03
            // higher than the last, so overlapping ones never share a plane.
            float a = i * 2.4f, r = 4 + 5.4f * MathF.Sqrt(i), size = random.Next(3.2f, 6), turn = random.Next(0, 6.28f);
            var at = new Vector3(MathF.Cos(a) * r, 0.1f + i * 0.03f, MathF.Sin(a) * r);
            int first = mesh.Vertices.Count;
            foreach (var (x, y) in new[] { (-1, -1), (-1, 1), (1, 1), (1, -1) })
                mesh.Add(at + new Vector3(x * MathF.Cos(turn) - y * MathF.Sin(turn), 0, x * MathF.Sin(turn) + y * MathF.Cos(turn)) * size,
                    Vector3.UnitY, new(Colour.Of(0x8FB058) * random.Next(0.8f, 1.05f), 1),
                    corner + new Vector2(x + 1, y + 1) / 2 * extent * 0.98f + new Vector2(0.01f * extent));
            mesh.Quad(first, first + 1, first + 2, first + 3);
            if (i % 4 == 1) for (int p = 0; p < 3; p++)
                m.Card(Leafage.Cell.Blossom, at + new Vector3(0, 2.2f, 0), new Vector3(MathF.Cos(p * 1.05f), 0, MathF.Sin(p * 1.05f)) * 2.4f,
                    new(0, 2, 0), new(1, 0.86f, 0.92f), at - new Vector3(0, 9, 0));
        }
        return m;
    }
}
