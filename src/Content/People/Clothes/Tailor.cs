namespace Humans;

/// <summary>How a skirt falls. Angles in degrees from the front middle to the left.</summary>
public sealed record SkirtCut
{
    public float Top = 11.3f, Hem = 1.3f, Push = 0.2f, Side = 0.75f, Front = 0.75f, Back = 0.95f, Fold = 0.13f;
    public int Around = 40, Rows = 9;
    public float Start = 0, Sweep = 360;   // where the cloth begins and how far it goes round; more than 360 wraps over
    public float Wrap = 0.18f;   // how far the upper end stands off the lower one
    public float From = 0;   // leaves out the upper part, for a layer that only shows below
    public float HemRise = 0;   // how much the edges are cut up
    public bool Falls;   // moved by RobeFall, for which it must stand well off the knee
    public float? Below;   // the hem of a longer skirt on which it lies
    public float Seat = 0, Knee = 0;   // more room behind and in front, for legs that swing
    public float Open = -23;   // where a parted robe begins, in degrees from the front middle; below 0 its halves overlap
    public int Half;   // hangs over one leg only: 1 left, -1 right

    // Long robes: two halves that overlap in front and behind
    public bool Parted;
}

/// <summary>Pieces that every garment is made of.</summary>
public static class Tailor
{
    /// <summary>Moves texture places of some faces into their own rectangle.</summary>
    public static void Place(Cage cage, Func<int, bool> which, Vector2 low, Vector2 high)
    {
        foreach (var f in cage.Faces) if (which(f.Tag)) for (int k = 0; k < f.Uv.Length; k++) f.Uv[k] = low + f.Uv[k] * (high - low);
    }

    /// <summary>A point on the front (or back) of the trunk above a place given by x and height.</summary>
    public static Vector3 OnTrunk(BodyShape shape, float x, float y, float push, bool back = false, float tight = 1)
    {
        var s = shape.TrunkAt(y);
        float sin = MathF.Pow(Math.Clamp(MathF.Abs(x) / (s.Side + push), 0, 1), s.Square / 2), angle = MathF.Asin(sin) * 180 / MathF.PI;
        return shape.TrunkPoint((x < 0 ? -1 : 1) * (back ? 180 - angle : angle), y, push, tight) with { X = x };
    }

    /// <summary>A flat ribbon along a line, with thickness. Width may change along the way.</summary>
    public static void Band(Cage cage, IReadOnlyList<Vector3> line, Func<float, Vector3, Vector3> normal, Func<float, float> width, float thick,
        Func<Vector3, float[]> weights, int steps, float repeat = 1, int tag = 0, bool closed = false)
    {
        var p = Curve.Sample(line, steps);
        int[]? before = null, first = null;
        for (int i = 0; i < steps; i++)
        {
            float t = i / (steps - 1f);
            var along =
                Vector3.Normalize(closed && (i == 0 || i == steps - 1) ? p[1] - p[steps - 2] : p[Math.Min(i + 1, steps - 1)] - p[Math.Max(i - 1, 0)]);
            var n = normal(t, p[i]);
            n = Vector3.Normalize(n - along * Vector3.Dot(n, along));
            var side = Vector3.Cross(along, n) * (width(t) / 2);
            var w = weights(p[i]);
            int[] ring = closed && i == steps - 1 ? first! : [
                cage.Add(p[i] - side - n * 0.05f, w), cage.Add(p[i] - side * 0.94f + n * thick, w), cage.Add(p[i] + side * 0.94f + n * thick, w),
                cage.Add(p[i] + side - n * 0.05f, w)
            ];
            first ??= ring;
            if (before != null) for (int k = 0; k < 3; k++)
            {
                float v0 = k == 0 ? 0 : k == 1 ? 0.04f : 0.96f, v1 = k == 0 ? 0.04f : k == 1 ? 0.96f : 1, u0 = (i - 1f) / (steps - 1) * repeat,
                    u1 = t * repeat;
                cage.Faces.Add(new([before[k + 1], ring[k + 1], ring[k], before[k]], [new(u0, v1), new(u1, v1), new(u1, v0), new(u0, v0)], tag));
            }
            before = ring;
        }
    }

    /// <summary>A ring round the trunk with a rounded section, such as a belt or sash.</summary>
    public static void Belt(Cage cage, BodyShape shape, float low, float high, float push, float bulge, int rows, int around = 24,
        float dip = 0, int tag = 0)
    {
        int[]? before = null;
        for (int r = 0; r < rows; r++)
        {
            float t = r / (rows - 1f), y0 = low + (high - low) * t,
                outward = push + bulge * MathF.Sqrt(MathF.Max(0, 1 - (2 * t - 1) * (2 * t - 1))) - (r == 0 || r == rows - 1 ? 0.09f : 0);
            int[] ring = Ring(cage, shape, y0, outward, around, dip);
            if (before != null) cage.Loft(before, ring, true, tag, (r - 1f) / (rows - 1), t);
            before = ring;
        }
    }

    /// <summary>A closed ring round the trunk, lower in front by the dip and higher behind.</summary>
    public static int[] Ring(Cage cage, BodyShape shape, float height, float push, int around, float dip) => Enumerable.Range(0, around).Select(k =>
    {
        float a = k * 360f / around, y = height - dip * MathF.Cos(a * MathF.PI / 180);
        return cage.Add(shape.TrunkPoint(a > 180 ? a - 360 : a, y, push, 1), BodyShape.TrunkWeights(y));
    }).ToArray();

    static float Folds(float a) => 0.55f * MathF.Sin(a * 7 + 0.8f) + 0.35f * MathF.Sin(a * 11 + 2.9f) + 0.25f * MathF.Sin(a * 16 + 5.1f);

    /// <summary>
    /// Cloth follows the leg it hangs over, and between the legs both: layers that lie over each other move alike and never pass through. Behind
    /// it hangs from the seat, which stays with the hips.
    /// </summary>
    public static float[] SkirtWeights(Vector3 p, bool falls)
    {
        float between = 0.85f + 0.1f * Soft.Step(8.6f, 4.5f, p.Y), behind = Soft.Step(-0.3f, 0.6f, p.Z);
        float left = Soft.Step(-between, between, p.X), leg = 0.97f * Soft.Step(10.3f - behind, 8.7f - 0.5f * behind, p.Y),
            calf = 0.97f * Soft.Step(6.1f, 4.3f, p.Y), ahead = -p.Z / new Vector2(p.X, p.Z).Length(),
            front = !falls ? 0 : Soft.Step(0.6f, 0.95f, ahead) * Soft.Step(8.7f, 7, p.Y), back = !falls ? 0 : Soft.Step(-0.3f, -0.88f, ahead);
        float[] Over(Joint thigh, Joint lap) => Rig.Blend((Rig.Mix(thigh, thigh + 1, calf), 1 - front - back),
            (Rig.Mix(lap, lap + 1, calf), front), (Rig.Mix(lap + 2, lap + 3, calf), back));
        return Rig.Blend((Rig.Only(Joint.Pelvis), 1 - leg), (Over(Joint.ThighL, Joint.LapL), leg * left),
            (Over(Joint.ThighR, Joint.LapR), leg * (1 - left)));
    }

    /// <summary>A place on a skirt; part runs 0…1 along the cloth, which matters only where it wraps over itself.</summary>
    public static Vector3 SkirtPoint(BodyShape shape, SkirtCut cut, float degrees, float y, float part = 0, float above = 0)
    {
        float a = degrees * MathF.PI / 180, sin = MathF.Sin(a), cos = MathF.Cos(a), end = cut.Below ?? cut.Hem,
            t = Math.Clamp((cut.Top - y) / (cut.Top - end), 0, 1);
        var s = shape.TrunkAt(MathF.Max(y, 9.3f));
        float below = Soft.Step(10.6f, end - 1.2f, y),
            outward = cut.Push + above
                + (cut.Sweep == 360 ? 0 : cut.Wrap * (cut.Half == 0 ? part : Soft.Step(0.6f, 0.78f, part)) * MathF.Min(1, t * 4.5f))
                + (Folds(a) + 0.5f) * cut.Fold * MathF.Pow(t, 0.8f)
                + cut.Seat * Soft.Step(0.3f, -0.6f, cos) * Curve.Bell((y - 9) / 1.2f)
                + cut.Knee * Soft.Step(0, 0.6f, cos) * Curve.Bell((y - 5.4f) / 1.5f);
        return new((s.Side + cut.Side * below + outward) * sin, y,
            cos > 0 ? -(s.Front + cut.Front * below + outward) * cos : -(s.Back + cut.Back * below + outward) * cos);
    }

    public static void Skirt(Cage cage, BodyShape shape, SkirtCut cut, int tag = 0)
    {
        if (!cut.Parted)
        {
            Sheet(cage, shape, cut, tag);
            return;
        }
        var half = cut with { Sweep = 203 - cut.Open, Around = cut.Around / 2 + 2 };
        Sheet(cage, shape, half with { Start = cut.Open, Half = 1, Wrap = 0.28f }, tag, 0, 0.54f);
        Sheet(cage, shape, half with { Start = 157, Half = -1, Wrap = cut.Open < -10 ? 0.24f : 0.12f }, tag, 0.5f, 1.04f);
    }

    static void Sheet(Cage cage, BodyShape shape, SkirtCut cut, int tag, float uFrom = 0, float uTo = 1)
    {
        int[]? before = null;
        bool closed = cut.Sweep == 360;
        float[] rows = Rows(cut);
        for (int r = rows.Length - 1; r >= 0; r--)
        {
            float t = rows[r];
            int[] ring = Enumerable.Range(0, cut.Around + (closed ? 0 : 1)).Select(k =>
            {
                float part = k / (float)cut.Around, rise = closed ? 0 : cut.HemRise * MathF.Pow(MathF.Abs(2 * part - 1), 5);
                var p = SkirtPoint(shape, cut, cut.Start + cut.Sweep * part, cut.Top + (cut.Hem + rise - cut.Top) * MathF.Pow(t, Closer), part);
                return cage.Add(p, SkirtWeights(p, cut.Falls));
            }).ToArray();
            float V(float t) => (1 - t) / (1 - cut.From);
            if (before != null) cage.Loft(before, ring, closed, tag, V(rows[r + 1]), V(t), uFrom, uTo);
            before = ring;
        }
    }

    const float Closer = 0.9f;   // rows of a skirt get a little closer towards the hem

    /// <summary>Ways from the top (0) to the hem (1). What lies on a longer skirt has its rows where that has them, to bend alike.</summary>
    static float[] Rows(SkirtCut cut)
    {
        var even = Enumerable.Range(0, cut.Rows).Select(r => r / (cut.Rows - 1f));
        if (cut.Below is not { } hem) return [.. even.Select(t => cut.From + (1 - cut.From) * t)];
        float longer = MathF.Pow((cut.Top - hem) / (cut.Top - cut.Hem), 1 / Closer);
        return [cut.From, .. even.Select(t => t * longer).Where(t => t > cut.From + 0.02f && t < 0.97f), 1];
    }
}
