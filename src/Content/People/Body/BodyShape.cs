namespace Humans;

/// <summary>One horizontal slice of the trunk: half width, reach to the front and to the back, and how square it is (2 = ellipse).</summary>
public record struct Slice(float Y, float Side, float Front, float Back, float Square = 2.2f);

/// <summary>One slice across a limb: distance from its joint, thickness up/outer, down/inner, front and back.</summary>
public record struct Girth(float At, float Outer, float Inner, float Front, float Back);

/// <summary>Proportions of a person as tables of slices; everything between them is interpolated, so clothes can ask for any ring.</summary>
public sealed record BodyShape
{
    public required Slice[] Trunk;
    public required Girth[] Arm, Leg;
    public float Bust, Shoulder = 1, HeadSize = 1.06f;   // size of the bosom; width of the shoulder cap
    public required FaceShape Face;
    public bool Distant;   // fewer faces, for people far away

    public bool Female;
    public HairStyle Style;
    public Vector3? Ornament;   // colour of a hair pin or ribbon
    public float Beard;   // length of a hanging one
    public Vector3 Linen = new(0.16f, 0.25f, 0.38f);   // colour of the underwear, far from that of any skin

    static readonly float[] Columns = [0, 20, 43, 67, 90, 113, 138, 160, 180];

    static (int, float) Find(int n, Func<int, float> key, float at)
    {
        int i = 0;
        while (i < n - 2 && at > key(i + 1)) i++;
        return (i, Math.Clamp((at - key(i)) / (key(i + 1) - key(i)), 0, 1));
    }

    public Slice TrunkAt(float y)
    {
        var (i, t) = Find(Trunk.Length, k => Trunk[k].Y, y);
        Slice a = Trunk[Math.Max(i - 1, 0)], b = Trunk[i], c = Trunk[i + 1], d = Trunk[Math.Min(i + 2, Trunk.Length - 1)];
        return new(y, Curve.Between(a.Side, b.Side, c.Side, d.Side, t), Curve.Between(a.Front, b.Front, c.Front, d.Front, t),
            Curve.Between(a.Back, b.Back, c.Back, d.Back, t), b.Square + (c.Square - b.Square) * t);
    }

    static Girth At(Girth[] g, float at)
    {
        var (i, t) = Find(g.Length, k => g[k].At, at);
        Girth a = g[Math.Max(i - 1, 0)], b = g[i], c = g[i + 1], d = g[Math.Min(i + 2, g.Length - 1)];
        return new(at, Curve.Between(a.Outer, b.Outer, c.Outer, d.Outer, t), Curve.Between(a.Inner, b.Inner, c.Inner, d.Inner, t),
            Curve.Between(a.Front, b.Front, c.Front, d.Front, t), Curve.Between(a.Back, b.Back, c.Back, d.Back, t));
    }

    /// <summary>A point on the trunk. Angle in degrees: 0 front, 90 left side, 180 back.</summary>
    public Vector3 TrunkPoint(float angle, float y, float push = 0, float tight = 0)
    {
        var s = TrunkAt(y);
        float a = angle * MathF.PI / 180, sin = MathF.Sin(a), cos = MathF.Cos(a), e = 2 / s.Square;
        float x = (s.Side + push) * MathF.Sign(sin) * MathF.Pow(MathF.Abs(sin), e);
        float front = s.Front, bust = Bust * Curve.Bell((MathF.Abs(angle) - 33) / 21) * Curve.Bell((y - 13.05f) / (y > 13.05f ? 0.62f : 0.42f));
        bust = Math.Max(bust, tight * Bust * Curve.Bell(angle / 42) * Curve.Bell((y - 13.05f) / 0.7f));   // cloth spans the hollow between
        float z = cos > 0 ? -(front + push) * MathF.Pow(cos, e) - bust : (s.Back + push) * MathF.Pow(-cos, e);
        return new(x, y, z);
    }

    /// <summary>Half a ring of the trunk, from the front middle over the left side to the back middle.</summary>
    public Vector3[] TrunkRing(float y, float push = 0, float tight = 0) => Columns.Select(a => TrunkPoint(a, y, push, tight)).ToArray();

    /// <summary>A ring of eight round the left arm in the T-pose: top, top front, front … Carried to the modelling pose by the caller.</summary>
    public Vector3[] ArmRing(float at, float push = 0)
    {
        var g = At(Arm, at);
        return Enumerable.Range(0, 8).Select(k =>
        {
            float a = k * MathF.PI / 4, up = MathF.Cos(a), fore = MathF.Sin(a), wide = 1 / MathF.Cos(MathF.PI / 8);
            return new Vector3(2 + at, 14.4f + up * wide * ((up > 0 ? g.Outer : g.Inner) + push),
                -fore * wide * ((fore > 0 ? g.Front : g.Back) + push));
        }).ToArray();
    }

    /// <summary>A point above the left arm of the T-pose; 0 degrees = top (outside when it hangs), 90 = front.</summary>
    public Vector3 ArmPoint(float at, float degrees, float push)
    {
        var g = At(Arm, Math.Clamp(at, 0, 5.2f));
        float a = degrees * MathF.PI / 180, up = MathF.Cos(a), fore = MathF.Sin(a), r = (up > 0 ? g.Outer : g.Inner) + push,
            over = at < 0 ? -at / r : 0;
        return new(2 + (at < 0 ? -r * MathF.Sin(over) : at), 14.4f + up * r * MathF.Cos(over), -fore * ((fore > 0 ? g.Front : g.Back) + push));
    }

    /// <summary>A ring of ten round the left leg: inner front, …, outer, …, inner back, inner.</summary>
    public Vector3[] LegRing(float y, float push = 0)
    {
        var g = At(Leg, 9.6f - y);
        return Enumerable.Range(0, 10).Select(k =>
        {
            float a = (k - 4) * MathF.PI / 5, side = MathF.Cos(a), fore = -MathF.Sin(a), wide = 1 / MathF.Cos(MathF.PI / 10);
            return new Vector3(1 + side * wide * ((side > 0 ? g.Outer : g.Inner) + push), y, -fore * wide * ((fore > 0 ? g.Front : g.Back) + push));
        }).ToArray();
    }

    public static float[] TrunkWeights(float y)
    {
        var w = Rig.Mix(Joint.Pelvis, Joint.Spine, Soft.Step(10.2f, 11.5f, y));
        w = Rig.Blend((w, 1 - Soft.Step(12, 13.2f, y)), (Rig.Only(Joint.Chest), Soft.Step(12, 13.2f, y)));
        w = Rig.Blend((w, 1 - Soft.Step(14.9f, 15.5f, y)), (Rig.Only(Joint.Neck), Soft.Step(14.9f, 15.5f, y)));
        return Rig.Blend((w, 1 - Soft.Step(15.8f, 16.3f, y)), (Rig.Only(Joint.Head), Soft.Step(15.8f, 16.3f, y)));
    }

    public static float[] ArmWeights(float at) => at < 2.7f + 0.5f && at > 2.2f ? Rig.Mix(Joint.ArmL, Joint.ForearmL, Soft.Step(2.2f, 3.2f, at))
        : at <= 2.2f ? Rig.Mix(Joint.Chest, Joint.ArmL, Soft.Step(-0.9f, 0.9f, at)) : Rig.Mix(Joint.ForearmL, Joint.HandL, Soft.Step(5.0f, 5.5f, at));

    public static float[] LegWeights(float y) => y > 7 ? Rig.Mix(Joint.ThighL, Joint.Pelvis, Soft.Step(8.3f, 9.9f, y))
        : y > 3 ? Rig.Mix(Joint.CalfL, Joint.ThighL, Soft.Step(4.6f, 5.8f, y)) : Rig.Mix(Joint.FootL, Joint.CalfL, Soft.Step(0.7f, 1.5f, y));

    /// <summary>The same person heavier (up to 1) or thinner (down to -1).</summary>
    public BodyShape Built(float weight)
    {
        float w = weight, fat = MathF.Max(0, w);
        float Belly(float y) => fat * (0.55f * Curve.Bell((y - 11.2f) / 1.3f) + 0.12f);
        return this with
        {
            Trunk = Trunk.Select(s => s with
            {
                Side = s.Side * (1 + w * (s.Y > 14.5f ? 0.06f : s.Y > 13.3f ? 0.10f : 0.20f)) + 0.1f * Belly(s.Y),
                Front = s.Front * (1 + 0.14f * w) + Belly(s.Y) * (s.Y > 14 ? 0 : 1),
                Back = s.Back * (1 + 0.10f * w)
            }).ToArray(),
            Arm = Arm.Select(g =>
                new Girth(g.At, g.Outer * (1 + 0.16f * w), g.Inner * (1 + 0.2f * w), g.Front * (1 + 0.16f * w), g.Back * (1 + 0.16f * w))).ToArray(),
            Leg = Leg.Select(g => g.At > 8 ? g : new Girth(g.At, g.Outer * (1 + 0.14f * w), g.Inner * (1 + 0.08f * w), g.Front * (1 + 0.12f * w),
                g.Back * (1 + 0.12f * w))).ToArray(),
            Face = Face with { Width = Face.Width * (1 + 0.07f * w), Jaw = Face.Jaw * (1 + 0.12f * w), Chin = Face.Chin - 0.03f * fat },
        };
    }

    public static BodyShape Of(bool female) => female ? Woman : Man;

    public static BodyShape Woman => new()
    {
        Female = true, Style = HairStyle.Long, Bust = 0.42f, Shoulder = 0.8f, Face = FaceShape.Woman,
        Trunk = [
            new(8.7f, 1.62f, 0.82f, 1.02f), new(9.4f, 1.74f, 0.92f, 1.14f), new(10.2f, 1.62f, 0.94f, 0.98f), new(11, 1.24f, 0.84f, 0.70f),
            new(11.6f, 1.06f, 0.76f, 0.62f), new(12.3f, 1.14f, 0.80f, 0.70f), new(13, 1.33f, 0.88f, 0.84f), new(13.7f, 1.42f, 0.84f, 0.90f),
            new(14.4f, 1.40f, 0.66f, 0.86f), new(14.9f, 0.98f, 0.42f, 0.72f, 2), new(15.3f, 0.45f, 0.32f, 0.56f, 2),
            new(15.8f, 0.36f, 0.33f, 0.47f, 2)
        ],
        Arm = [
            new(0, 0.30f, 0.34f, 0.44f, 0.46f), new(0.8f, 0.32f, 0.44f, 0.41f, 0.42f), new(1.8f, 0.33f, 0.34f, 0.36f, 0.34f),
            new(2.7f, 0.29f, 0.28f, 0.29f, 0.32f), new(3.4f, 0.32f, 0.3f, 0.32f, 0.3f), new(4.3f, 0.26f, 0.25f, 0.27f, 0.25f),
            new(5.2f, 0.17f, 0.17f, 0.23f, 0.23f)
        ],
        Leg = [
            new(0.4f, 0.66f, 0.7f, 0.8f, 0.9f), new(1.3f, 0.74f, 0.76f, 0.86f, 0.92f), new(2.2f, 0.76f, 0.64f, 0.8f, 0.76f),
            new(3.6f, 0.58f, 0.5f, 0.62f, 0.56f), new(4.4f, 0.5f, 0.46f, 0.56f, 0.48f), new(5.2f, 0.47f, 0.43f, 0.46f, 0.56f),
            new(6.1f, 0.46f, 0.42f, 0.42f, 0.62f), new(7.4f, 0.34f, 0.32f, 0.34f, 0.42f), new(8.5f, 0.28f, 0.28f, 0.32f, 0.36f)
        ],
    };

    public static BodyShape Man => new()
    {
        Style = HairStyle.Tied, Face = FaceShape.Man, Shoulder = 1.12f,
        Trunk = [
            new(8.7f, 1.58f, 0.9f, 0.98f), new(9.4f, 1.62f, 0.98f, 1.06f), new(10.2f, 1.56f, 0.98f, 0.94f), new(11, 1.46f, 0.94f, 0.82f),
            new(11.6f, 1.44f, 0.92f, 0.78f), new(12.3f, 1.54f, 1, 0.86f), new(13, 1.7f, 1.14f, 1, 2.5f), new(13.7f, 1.78f, 1.14f, 1.06f, 2.5f),
            new(14.4f, 1.75f, 0.88f, 1, 2.4f), new(14.95f, 1.20f, 0.52f, 0.82f, 2), new(15.35f, 0.57f, 0.42f, 0.70f, 2),
            new(15.8f, 0.45f, 0.40f, 0.58f, 2)
        ],
        Arm = [
            new(0, 0.44f, 0.36f, 0.56f, 0.58f), new(0.8f, 0.50f, 0.50f, 0.54f, 0.56f), new(1.8f, 0.44f, 0.46f, 0.5f, 0.46f),
            new(2.7f, 0.36f, 0.35f, 0.38f, 0.4f), new(3.4f, 0.42f, 0.38f, 0.42f, 0.4f), new(4.3f, 0.34f, 0.32f, 0.35f, 0.33f),
            new(5.2f, 0.21f, 0.21f, 0.29f, 0.29f)
        ],
        Leg = [
            new(0.4f, 0.60f, 0.7f, 0.85f, 0.9f), new(1.3f, 0.72f, 0.78f, 0.92f, 0.94f), new(2.2f, 0.8f, 0.7f, 0.88f, 0.82f),
            new(3.6f, 0.64f, 0.58f, 0.7f, 0.62f), new(4.4f, 0.56f, 0.52f, 0.62f, 0.52f), new(5.2f, 0.54f, 0.5f, 0.5f, 0.62f),
            new(6.1f, 0.54f, 0.5f, 0.46f, 0.7f), new(7.4f, 0.4f, 0.38f, 0.38f, 0.46f), new(8.5f, 0.33f, 0.33f, 0.36f, 0.4f)
        ],
    };
}
