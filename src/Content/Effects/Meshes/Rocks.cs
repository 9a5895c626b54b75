using Studio;
using static System.MathF;

namespace EffectArt;

/// <summary>Ground that breaks: plates, and the stones and crags on which the game lets its sun shine.</summary>
static class Rocks
{
    /// <summary>Plates of ground that were pushed up in a circle and lean outwards.</summary>
    public static Mesh Plates()
    {
        var m = new Mesh();
        var chance = new Random(7);
        float Chance() => (float)chance.NextDouble();
        for (int k = 0; k < 13; k++)
        {
            float far = 0.68f + 0.24f * Chance(), tall = 0.26f + 0.3f * Chance();
            var pose = Matrix4x4.CreateRotationZ(0.3f * (Chance() - 0.5f)) * Matrix4x4.CreateRotationX(0.45f + 0.4f * Chance())
                * Matrix4x4.CreateTranslation(0, -0.07f, far) * Matrix4x4.CreateRotationY((k + 0.5f * Chance()) * Tau / 13);
            Plate(m, pose, 0.11f + 0.09f * Chance(), tall, 0.05f + 0.03f * Chance(), 0.3f + 0.7f * Chance(), 0.9f + 0.1f * Chance());
        }
        return m;
    }

    /// <param name="slant">How high the lower corner of its broken edge is.</param>
    static void Plate(Mesh m, Matrix4x4 pose, float wide, float tall, float thick, float slant, float light)
    {
        Vector3[] foot = [new(-wide, 0, -thick), new(wide, 0, -thick), new(wide, 0, thick), new(-wide, 0, thick)];
        float low = tall * (0.45f + 0.4f * slant);
        Vector3[] top = [new(-wide * 0.8f, low, -thick), new(wide * 0.65f, tall, -thick), new(wide * 0.6f, tall, thick),
            new(-wide * 0.8f, low, thick)];
        float[] shades = [0.86f, 0.5f, 0.62f, 0.44f];   // the inner side shows the grass that grew on it
        for (int k = 0; k < 4; k++) Face(foot[k], foot[(k + 1) % 4], top[(k + 1) % 4], top[k], shades[k] * light);
        Face(top[0], top[1], top[2], top[3], light);

        void Face(Vector3 a, Vector3 b, Vector3 c, Vector3 d, float shade)
        {
            int Corner(Vector3 p, float u, float v) =>
                m.Add(Vector3.Transform(p, pose), Vector3.UnitY, new(shade, shade, shade, 1), new(u, v));
            m.Quad(Corner(a, 0, 0), Corner(b, 1, 0), Corner(c, 1, 1), Corner(d, 0, 1));
        }
    }

    /// <summary>The game turns this mesh inside out before it shows it, so it is made so.</summary>
    public static Mesh Stone()
    {
        var m = Lump(9, 7, (x, y) => 0.72f + 0.36f * Noise.At(x * 1.9f + 3, y * 1.7f + 5));
        for (int i = 0; i < m.Vertices.Count; i++) m.Vertices[i] = m.Vertices[i] with { Normal = -m.Vertices[i].Normal };
        for (int i = 0; i < m.Indices.Count; i += 3) (m.Indices[i + 1], m.Indices[i + 2]) = (m.Indices[i + 2], m.Indices[i + 1]);
        return m;
    }

    /// <summary>A group of pointed rocks, as high as the unit; their feet are below zero.</summary>
    public static Mesh Crag()
    {
        var all = new Mesh();
        foreach (var (x, z, wide, tall, lean) in new[] { (0f, 0f, 0.34f, 1f, 0.1f), (0.3f, 0.12f, 0.24f, 0.62f, -0.35f),
            (-0.26f, 0.2f, 0.26f, 0.7f, 0.4f),
            (0.02f, -0.3f, 0.22f, 0.5f, 0.1f) })
        {
            var spike = Lump(7, 6, (a, y) => (0.8f + 0.4f * Noise.At(a * 2 + x * 9, y * 2 + 4)) * (1 - 0.8f * Max(y, 0)));
            all.Append(spike, Matrix4x4.CreateScale(wide, tall * 0.6f, wide) * Matrix4x4.CreateRotationZ(lean)
                * Matrix4x4.CreateTranslation(x, tall * 0.4f, z));
        }
        return all;
    }

    /// <summary>A ball with flat faces. Its radius is a function of the direction (0 to 2) and the height (-1 to 1).</summary>
    static Mesh Lump(int sides, int rows, Func<float, float, float> radius)
    {
        var m = new Mesh();
        for (int j = 0; j <= rows; j++) for (int i = 0; i <= sides; i++)
        {
            float y = -Cos(PI * j / rows), around = i % sides * Tau / sides,
                r = radius(1 + Cos(around), y) * (0.9f + 0.2f * Noise.At(i % sides * 3.1f, j * 2.3f));
            var (sin, cos) = SinCos(around + 0.4f * (j % 2));
            float flat = Sqrt(Max(1 - y * y, 0)) * r;
            m.Add(new(cos * flat, y * (0.8f + 0.2f * r), sin * flat), Vector3.UnitY, Vector4.One, new(i * 2f / sides, j / (float)rows));
        }
        for (int j = 0; j < rows; j++) for (int i = 0; i < sides; i++)
        {
            int a = j * (sides + 1) + i;
            m.Quad(a, a + sides + 1, a + sides + 2, a + 1);
        }
        m.SmoothNormals(25);
        return m;
    }
}
