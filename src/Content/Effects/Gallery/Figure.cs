using Studio;
using static System.MathF;

namespace EffectArt;

/// <summary>A plain stand-in for a person: 18.5 tall, facing -z, made of smooth tubes.</summary>
static class Figure
{
    public sealed record Dress(Tone Skin, Tone Cloth, Tone Trim, Tone Boots, float Bulk = 1, bool Horned = false);
    public static readonly Dress Neutral = new(0xC9B8A6, 0x8F8A86, 0x6E6864, 0x57514D);
    public static readonly Vector3 RightHand = new(-4.1f, 10.2f, -3.4f), LeftHand = new(3.7f, 10.6f, -2.6f);

    /// <summary>How the right hand holds a sword: up, outwards and a little forward. An effect on the weapon has its blade at -z.</summary>
    static readonly Quaternion Grip = Turns.Euler(-30, 0, 38);
    public static readonly Pose Weapon = new(RightHand, Grip * Turns.Euler(90, 0, 0));
    public static readonly Matrix4x4 SwordPose = Matrix4x4.CreateFromQuaternion(Grip) * Matrix4x4.CreateTranslation(RightHand);

    public static Mesh Make(Dress d)
    {
        var m = new Mesh();
        float b = d.Bulk;
        Tube(m, d.Cloth, 14, (0, 8.2f, 0, 1.75f * b, 1.25f * b), (0, 9.6f, 0, 1.85f * b, 1.3f * b), (0, 11.2f, -0.1f, 1.5f * b, 1.1f * b),
            (0, 13.2f, -0.1f, 2.15f * b, 1.4f * b), (0, 14.5f, 0, 2.2f * b, 1.25f * b), (0, 15.1f, 0, 1.1f * b, 0.9f * b),
            (0, 15.6f, -0.05f, 0.62f, 0.66f));
        Tube(m, d.Trim, 14, (0, 9.9f, 0, 1.92f * b, 1.4f * b), (0, 10.5f, 0, 1.82f * b, 1.34f * b));
        Tube(m, d.Trim, 14, (0, 6.4f, 0, 2.5f * b, 2 * b), (0, 8, 0, 2.1f * b, 1.6f * b), (0, 9.9f, 0, 1.9f * b, 1.36f * b));
        Tube(m, d.Skin, 14, (0, 15.1f, 0, 0.62f, 0.62f), (0, 15.9f, -0.1f, 0.62f, 0.7f), (0, 16.3f, -0.2f, 0.86f, 1), (0, 17.2f, -0.1f, 1.02f, 1.2f),
            (0, 18.1f, 0, 0.86f, 1), (0, 18.5f, 0.05f, 0.3f, 0.4f));
        Tube(m, d.Trim, 14, (0, 17.1f, 0.35f, 1.06f, 1.02f), (0, 17.9f, 0.2f, 1.08f, 1.12f), (0, 18.6f, 0.1f, 0.75f, 0.85f),
            (0, 18.9f, 0.1f, 0.1f, 0.1f));
        foreach (int side in new[] { -1, 1 })
        {
            Arm(m, d, side);
            Leg(m, d, side);
            if (d.Horned)
                Tube(m, 0xD8CCB0, 8, (side * 0.8f, 17.6f, 0.1f, 0.42f, 0.42f), (side * 1.7f, 18.3f, 0, 0.34f, 0.34f),
                    (side * 2.2f, 19.4f, -0.2f, 0.2f, 0.2f), (side * 2.1f, 20.5f, -0.5f, 0.03f, 0.03f));
        }
        m.SmoothNormals(75);
        return m;
    }

    static void Arm(Mesh m, Dress d, int side)
    {
        float b = d.Bulk;
        Vector3 hand = side < 0 ? RightHand : LeftHand, shoulder = new(side * 2.2f * b, 14.2f, 0),
            elbow = new(side * 3.7f, 11.4f, side < 0 ? -0.4f : 0.5f);
        Tube(m, d.Cloth, (shoulder + new Vector3(-side * 0.4f, 0.4f, 0), 0.6f), (shoulder, 0.95f * b),
            (Vector3.Lerp(shoulder, elbow, 0.5f), 0.78f * b), (elbow, 0.62f * b));
        Tube(m, d.Skin, (elbow, 0.58f * b), (Vector3.Lerp(elbow, hand, 0.35f), 0.6f * b), (hand, 0.42f));
        Tube(m, d.Boots, (Vector3.Lerp(elbow, hand, 0.4f), 0.72f * b), (Vector3.Lerp(elbow, hand, 0.85f), 0.58f));
        Tube(m, d.Skin, (hand + new Vector3(0, 0.35f, 0), 0.3f), (hand, 0.55f), (hand - new Vector3(0, 0.5f, 0), 0.45f),
            (hand - new Vector3(0, 0.7f, 0), 0.1f));
    }

    static void Leg(Mesh m, Dress d, int side)
    {
        float b = d.Bulk;
        Vector3 hip = new(side * 0.95f, 8.8f, 0), knee = new(side * 1.6f, 5.1f, side < 0 ? -1.6f : -0.1f),
            foot = new(side * 1.9f, 0.2f, side < 0 ? -1.6f : 1.6f);
        Tube(m, d.Cloth, (hip, 1.1f * b), (Vector3.Lerp(hip, knee, 0.5f), 0.99f * b), (knee, 0.72f * b));
        Tube(m, d.Boots, (knee + new Vector3(0, 0.2f, 0), 0.84f * b), (Vector3.Lerp(knee, foot, 0.35f), 0.83f * b),
            (foot + new Vector3(0, 1, 0), 0.52f), (foot + new Vector3(0, 0.1f, 0), 0.66f));
        Tube(m, d.Boots, (foot + new Vector3(0, 0.35f, 0.7f), 0.4f), (foot + new Vector3(0, 0.4f, -0.2f), 0.58f),
            (foot + new Vector3(0, 0.25f, -1.4f), 0.47f), (foot + new Vector3(0, 0.2f, -2), 0.15f));
    }

    /// <summary>A blade with guard and grip, pointing along +y from the hand.</summary>
    public static Mesh Sword()
    {
        var m = new Mesh();
        Tube(m, 0xC8D0D8, 4, (0, 0.9f, 0, 0.5f, 0.09f), (0, 7.2f, 0, 0.4f, 0.07f), (0, 9, 0, 0.02f, 0.02f));
        Tube(m, 0xB08A40, (new(-1.2f, 0.8f, 0), 0.12f), (new(0, 0.75f, 0), 0.3f), (new(1.2f, 0.8f, 0), 0.12f));
        Tube(m, 0x4A3020, (new(0, -1.3f, 0), 0.2f), (new(0, 0.7f, 0), 0.17f));
        m.SmoothNormals(40);
        return m;
    }

    static void Tube(Mesh m, Tone c, params (Vector3 At, float Radius)[] rings) =>
        Tube(m, c, 14, [.. rings.Select(r => (r.At.X, r.At.Y, r.At.Z, r.Radius, r.Radius))]);

    /// <summary>A tube through elliptic rings; shade gets deeper towards the ground and under edges.</summary>
    public static void Tube(Mesh m, Tone c, int sides, params (float X, float Y, float Z, float Wide, float Deep)[] rings)
    {
        int first = m.Vertices.Count, last = rings.Length - 1;
        Vector3 At(int j)
        {
            var r = rings[Math.Clamp(j, 0, last)];
            return new(r.X, r.Y, r.Z);
        }
        for (int j = 0; j <= last; j++)
        {
            var along = Vector3.Normalize(At(j + 1) - At(j - 1));
            var x = Vector3.Normalize(Vector3.Cross(along, Abs(along.Z) > 0.9f ? Vector3.UnitY : Vector3.UnitZ));
            if (x.X < 0) x = -x;
            var z = Vector3.Normalize(Vector3.Cross(x, along));
            float height = Math.Clamp(rings[j].Y / 14, 0, 1), shade = 0.75f + 0.25f * height, open = 0.62f + 0.38f * height;
            for (int i = 0; i < sides; i++)
            {
                var (sin, cos) = SinCos(i * Tau / sides);
                m.Add(At(j) + x * cos * rings[j].Wide + z * sin * rings[j].Deep, Vector3.Normalize(x * cos * rings[j].Deep + z * sin * rings[j].Wide),
                    new(c.R * shade, c.G * shade, c.B * shade, open));
            }
        }
        Vector3 P(int i) => m.Vertices[first + i].Position;
        bool turned = Vector3.Dot(Vector3.Cross(P(sides) - P(0), P(1) - P(0)), m.Vertices[first].Normal) < 0;
        for (int j = 0; j < last; j++) for (int i = 0; i < sides; i++)
        {
            int a = first + j * sides + i, b = first + j * sides + (i + 1) % sides;
            if (turned) m.Quad(a, b, b + sides, a + sides);
            else m.Quad(a, a + sides, b + sides, b);
        }
        foreach (int end in new[] { 0, last })
        {
            int ring = first + end * sides,
                middle = m.Add(At(end), Vector3.Normalize(At(end) - At(end == 0 ? 1 : last - 1)), m.Vertices[ring].Colour);
            for (int i = 0; i < sides; i++)
            {
                int a = ring + i, b = ring + (i + 1) % sides;
                if (end == 0 != turned) m.Triangle(middle, a, b);
                else m.Triangle(middle, b, a);
            }
        }
    }
}
