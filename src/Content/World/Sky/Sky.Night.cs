using SkiaSharp;
using Studio;
using static World.Noise;

namespace World;

// Stars, the river of light and the moon.
public static partial class Sky
{
    /// <summary>Few bright stars, many faint ones, denser along the milky way.</summary>
    public static Mesh Stars(int seed, int count = 2600)
    {
        var m = new Mesh();
        var random = new Random(seed);
        var pole = Vector3.Normalize(new(0.75f, 0.45f, 0.35f));
        Vector3[] tones = [new(0.80f, 0.88f, 1), new(1, 1, 1), new(1, 0.93f, 0.80f)];
        while (count > 0)
        {
            float a = random.Next(0, 6.28f), y = random.Next(0.02f, 1f), r = MathF.Sqrt(1 - y * y);
            var d = new Vector3(MathF.Cos(a) * r, y, MathF.Sin(a) * r);
            if (random.NextSingle() > 0.35f + MathF.Exp(-MathF.Pow(Vector3.Dot(d, pole) / 0.22f, 2))) continue;
            count--;
            float power = MathF.Pow(random.NextSingle(), 9), s = 7 + 27 * power;
            var right = Right(d);
            Sheet(m, d * 7000, right * s, Vector3.Cross(d, right) * s, new(tones[random.Next(3)],
                (0.28f + 0.72f * random.NextSingle()) * (0.5f + 0.5f * power + 0.3f * random.NextSingle()) * Step(0, 0.09f, y)));
        }
        return m;
    }

    /// <summary>The milky way: a wide, torn band of light across the sky.</summary>
    public static Mesh Galaxy()
    {
        var pole = Vector3.Normalize(new(0.75f, 0.45f, 0.35f));
        var a0 = Right(pole);
        var b0 = Vector3.Cross(pole, a0);
        var m = Shapes.Sheet(96, 8, (u, v) =>
        {
            float a = -u * MathF.Tau, t = (v - 0.5f) * 0.95f;
            return (a0 * MathF.Cos(a) + b0 * MathF.Sin(a)) * 7050 * MathF.Cos(t) + pole * MathF.Sin(t) * 7050;
        }, new(0.55f, 0.62f, 0.95f), (u, v) => new(u * 3, v));
        for (int i = 0; i < m.Vertices.Count; i++)
            m.Vertices[i] = m.Vertices[i] with { Colour = m.Vertices[i].Colour with { W = Step(100, 2400, m.Vertices[i].Position.Y) } };
        // lost in the haze above the horizon
        return m;
    }

    public static readonly SKBitmap GalaxyPicture = Paintbox.Paint(512, (u, v) =>
    {
        float d = (v - 0.5f) * 2 + (Layers(u * 6, v * 3, 3, 6, 191) - 0.5f) * 0.5f, band = MathF.Exp(-d * d * 7),
            torn = Layers(u * 9, v * 9, 5, 9, 192), rift = Step(0.16f, 0.02f, MathF.Abs(d + (torn - 0.5f) * 0.5f)) * 0.6f;
        return new(Vector3.Lerp(new(0.62f, 0.72f, 1), new(1, 0.86f, 0.84f), torn),
            Math.Clamp(band * (0.25f + torn * 0.9f) * (1 - rift) * 0.55f, 0, 1) * Step(0, 0.08f, v) * Step(1, 0.92f, v));
    });

    /// <summary>Where the moon stands, seen from the eye.</summary>
    public static Vector3 Moon(Vector3 direction) => Vector3.Normalize(direction) * 6700;

    /// <summary>The pose of a disc that lies as the picture does: in any other it looks like an egg near the picture's edge.</summary>
    public static Matrix4x4 Upright(Vector3 at, Vector3 ahead)
    {
        ahead = Vector3.Normalize(ahead);
        return Matrix4x4.CreateWorld(at, -ahead, Vector3.Cross(ahead, Right(ahead)));
    }

    /// <summary>To be seen along z.</summary>
    public static Mesh Disc(float size)
    {
        var m = new Mesh();
        Sheet(m, default, Vector3.UnitX * size, Vector3.UnitY * size, Vector4.One);
        return m;
    }

    /// <summary>A full moon with seas and a bright rim of craters, and a glow around it.</summary>
    public static readonly Lazy<SKBitmap> MoonPicture = new(() => Paintbox.Paint(512, (u, v) =>
    {
        var p = new Vector2(u - 0.5f, v - 0.5f) * 2;
        float r = p.Length() / 0.62f, ball = MathF.Sqrt(MathF.Max(0, 1 - r * r));
        float seas = Step(0.47f, 0.63f, Layers(u * 6 + 3, v * 6, 4, 0, 201)) * Step(1.0f, 0.5f, r), grain = Layers(u * 30, v * 30, 3, 0, 202),
            disc = Step(1.0f, 0.975f, r), glow = MathF.Pow(MathF.Max(0, 1 - (r - 0.9f) / 0.7f), 3) * 0.34f;
        float c = (0.80f + 0.2f * ball) * (1 - 0.20f * seas) * (0.90f + 0.2f * grain);
        return Vector4.Lerp(new(0.72f, 0.82f, 1, Math.Clamp(glow, 0, 1)), new(c, c * 0.975f, c * 0.90f, 1), disc);
    }));
}
