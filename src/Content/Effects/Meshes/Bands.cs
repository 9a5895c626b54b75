using Studio;
using static System.MathF;

namespace EffectArt;

/// <summary>Surfaces through which a picture of light runs.</summary>
static class Bands
{
    /// <summary>An open pipe, radius 1, from y 0 to 1. Let it fade in slowly at the foot: on a slope the ground cuts it somewhere.</summary>
    public static Mesh Tube(Func<float, float> radius, (float Y, float Alpha)[] rings, int repeats)
    {
        const int sides = 28;
        var m = new Mesh();
        foreach (var (y, alpha) in rings) for (int i = 0; i <= sides; i++)
        {
            var (sin, cos) = SinCos(i * Tau / sides);
            m.Add(new(cos * radius(y), y, sin * radius(y)), Vector3.UnitY, new(1, 1, 1, alpha), new(i * (float)repeats / sides, y));
        }
        Weave(m, rings.Length - 1, sides + 1);
        return m;
    }

    /// <summary>
    /// A funnel as high as a tower. Unlike all others it has the size in which it is shown: the game lets it come out of nothing over its 250 units.
    /// </summary>
    public static Mesh Storm()
    {
        var m = new Mesh();
        m.Append(Tube(y => 8 + 17 * y * y, [(0, 1), (0.1f, 1), (0.25f, 1), (0.4f, 1), (0.6f, 1), (0.8f, 1), (1, 1)], 3),
            Matrix4x4.CreateScale(1, 250, 1));
        return m;
    }

    /// <summary>A crescent in the xy plane whose belly lies on the origin. Light runs along it from top to bottom when the picture slides.</summary>
    public static Mesh Crescent(float roll)
    {
        const int steps = 30;
        const float half = 48, thick = 0.26f, travel = 0.2f;
        float[] across = [0, 0.3f, 0.55f, 0.75f, 0.88f, 1];
        var m = new Mesh();
        var turn = Matrix4x4.CreateRotationZ(roll * PI / 180);
        for (int i = 0; i <= steps; i++)
        {
            float f = (float)i / steps, width = thick * Pow(Max(Sin(f * PI), 0), 0.7f) + 0.015f;
            var (sin, cos) = SinCos((half - 2 * half * f) * PI / 180);
            foreach (float u in across)
                m.Add(Vector3.Transform(new Vector3(cos, sin, 0) * (1 - width * (1 - u)) - new Vector3(0.91f, 0, 0), turn), Vector3.UnitZ,
                    Vector4.One, new(u, 0.5f + travel * f));
        }
        Weave(m, steps, across.Length);
        return m;
    }

    /// <summary>A flat ring around which a blade has gone, once: light runs along it when the picture slides.</summary>
    public static Mesh Hoop()
    {
        const int steps = 40;
        var m = new Mesh();
        for (int i = 0; i <= steps; i++)
        {
            var (sin, cos) = SinCos(i * Tau / steps);
            foreach (float u in new[] { 0, 0.35f, 0.7f, 1 })
                m.Add(new Vector3(cos, 0, sin) * (0.66f + 0.34f * u), Vector3.UnitY, Vector4.One, new(u, (float)i / steps));
        }
        Weave(m, steps, 4);
        return m;
    }

    /// <summary>A narrow band that winds upwards.</summary>
    public static Mesh Helix()
    {
        const int steps = 56;
        const float turns = 1.4f, width = 0.1f;
        var m = new Mesh();
        for (int i = 0; i <= steps; i++)
        {
            float f = (float)i / steps, r = 1 - 0.25f * f;
            var (sin, cos) = SinCos(f * turns * Tau);
            var at = new Vector3(cos * r, f, sin * r);
            var half = new Vector3(0, width / 2 * Sin(f * PI * 0.92f + 0.12f), 0);
            var fade = new Vector4(1, 1, 1, Math.Clamp(Min(f, 1 - f) * 9, 0, 1));
            m.Add(at - half, at, fade, new(0, 0.5f + 0.7f * f));
            m.Add(at + half, at, fade, new(1, 0.5f + 0.7f * f));
        }
        Weave(m, steps, 2);
        return m;
    }

    /// <summary>Joins rows of corners that were added one after the other, starting with corner "first".</summary>
    public static void Weave(Mesh m, int rows, int across, int first = 0)
    {
        for (int j = 0; j < rows; j++) for (int i = 0; i < across - 1; i++)
        {
            int a = first + j * across + i;
            m.Quad(a, a + across, a + across + 1, a + 1);
        }
    }
}
