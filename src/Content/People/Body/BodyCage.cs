namespace Humans;

public enum Area { Face, Scalp, Neck, Chest, Waist, Hips, UpperArm, Forearm, Hand, Thigh, Calf, Foot }

/// <summary>Half a body as one stitched cage: trunk rings, arm through the armhole, leg from half the last ring, face on top.</summary>
public static class BodyCage
{
    static readonly Matrix4x4[] Posed = Rig.Matrices(Humans.Pose.Modelling);
    public static Vector3 Pose(Vector3 p, float[] weights) => Vector3.Transform(p, Rig.Skin(Posed, weights));
    public static Vector3 Pose(Vector3 p, Joint bone) => Vector3.Transform(p, Posed[(int)bone]);

    public static readonly float[] TrunkRows = [9.2f, 10.2f, 11.05f, 11.7f, 12.4f, 13.05f, 13.6f, 14.2f, 14.78f, 15.2f];
    public static readonly float[] ArmRows = [0.25f, 1.0f, 1.8f, 2.45f, 2.95f, 3.5f, 4.3f, 5.1f];
    public const int Armpit = 6;   // the row under the arm; the hole takes the next two

    public static Cage Build(BodyShape shape, out int[] wrist)
    {
        var cage = new Cage();
        var rows = Trunk(cage, shape, 0, _ => 0);
        Arm(cage, shape, ArmHole(rows), 0, ArmRows, _ => 0, out wrist);
        Leg(cage, shape, rows[0], _ => 0);
        HeadCage.Add(cage, shape, rows[^1]);
        Underwear(cage, shape.Female);
        cage.Mirror();
        return cage;
    }

    /// <summary>Short trousers for everybody, a band over the bosom that ends below the arms: higher up the armhole would notch it.</summary>
    static void Underwear(Cage cage, bool female)
    {
        for (int i = 0; i < cage.Faces.Count; i++)
        {
            var f = cage.Faces[i];
            float high = f.Corners.Max(c => cage.Points[c].Y), low = f.Corners.Min(c => cage.Points[c].Y);
            var area = (Area)f.Tag;
            if (area == Area.Hips && high < 10.6f || area == Area.Thigh && low > 7f || female && area is Area.Chest or Area.Waist && female
                && low > 12.2f && high < TrunkRows[Armpit] + 0.3f)
                cage.Faces[i] = f with { Tag = f.Tag + Body.Linen };
        }
    }

    /// <summary>Trunk rings up to the neck with a hole for the arm. Push says how far the surface stands off at a height.</summary>
    public static int[][] Trunk(Cage cage, BodyShape shape, int firstRow, Func<float, float> push, float tight = 0, int lastRow = 9,
        float sleeveless = 0)
    {
        var rows = new List<int[]>();
        for (int r = firstRow; r <= lastRow; r++)
        {
            float y = TrunkRows[r], outward = push(y);
            var points = shape.TrunkRing(y, outward, tight);
            var weights = points.Select(_ => BodyShape.TrunkWeights(y)).ToArray();
            if (r > Armpit && r < Armpit + 3) ShoulderPoints(shape, r == Armpit + 2, outward, points, weights, sleeveless);
            if (r == Armpit) weights[4] = Rig.Mix(Joint.Chest, Joint.ArmL, 0.15f);
            rows.Add(points.Select((p, i) => cage.Add(p, weights[i])).ToArray());
        }
        for (int r = 0; r + 1 < rows.Count; r++)
        {
            float y = TrunkRows[r + firstRow], v0 = (y - 9) / 6.5f, v1 = (TrunkRows[r + firstRow + 1] - 9) / 6.5f;
            var area = y < 10.5f ? Area.Hips : y < 12.2f ? Area.Waist : y < 15.1f ? Area.Chest : Area.Neck;
            bool hole = r + firstRow is Armpit or Armpit + 1;
            if (!hole) cage.Loft(rows[r], rows[r + 1], false, (int)area, v0, v1, 0, 0.5f);
            else
            {
                cage.Loft(rows[r][..4], rows[r + 1][..4], false, (int)area, v0, v1, 0, 3 / 16f);
                cage.Loft(rows[r][5..], rows[r + 1][5..], false, (int)area, v0, v1, 5 / 16f, 0.5f);
            }
        }
        return rows.ToArray();
    }

    static void ShoulderPoints(BodyShape shape, bool top, float push, Vector3[] points, float[][] weights, float sleeveless)
    {
        float s = shape.Shoulder;
        var arm = Rig.Mix(Joint.Chest, Joint.ArmL, top ? 0.3f : 0.35f);
        (points[3], points[4], points[5]) = top ? (new Vector3(1.5f, 14.74f + s * 0.12f + push, -0.36f * s - push * 0.7f), new Vector3(1.54f
            + s * 0.24f, 14.80f + s * 0.14f + push, 0.06f), new Vector3(1.5f, 14.76f + s * 0.12f + push, 0.46f * s + push * 0.7f))
            : (new Vector3(1.62f, 14.15f, -0.66f * s - push), new Vector3(1.9f, 14.2f, 0), new Vector3(1.62f, 14.2f, 0.72f * s + push));
        for (int i = 3; i < 6; i++)
        {
            weights[i] = arm;
            points[i] -= new Vector3(sleeveless, top ? sleeveless * -0.16f : 0, 0);
        }
    }

    /// <summary>The eight points round the armhole in the order of the arm's rings.</summary>
    public static int[] ArmHole(int[][] rows, int firstRow = 0)
    {
        int[] a = rows[Armpit - firstRow], b = rows[Armpit + 1 - firstRow], c = rows[Armpit + 2 - firstRow];
        return [c[4], c[3], b[3], a[3], a[4], a[5], b[5], c[5]];
    }

    /// <summary>Rings down the arm. The picture runs along it by v; lead is the way from the armhole to where the arm's measure begins.</summary>
    public static void Arm(Cage cage, BodyShape shape, int[]? hole, int tagShift, float[] rings, Func<float, float> push, out int[] last,
        Func<float, int, Vector3>? offset = null, float vScale = 0.18f, float lead = 0)
    {
        var before = hole;
        float v = 0;
        last = [];
        foreach (float at in rings)
        {
            var weights = BodyShape.ArmWeights(at);
            var carry = at < 2.2f ? Rig.Only(Joint.ArmL) : weights;
            last = shape.ArmRing(at, push(at)).Select((p, k) => cage.Add(Pose(p, carry) + (offset?.Invoke(at, k) ?? default), weights)).ToArray();
            if (before != null) cage.Loft(before, last, true, (int)(at < 2.9f ? Area.UpperArm : Area.Forearm) + tagShift, v, (at + lead) * vScale);
            before = last;
            v = (at + lead) * vScale;
        }
    }

    static void Leg(Cage cage, BodyShape shape, int[] hips, Func<float, float> push)
    {
        int crotch = cage.Add(new(0, 8.72f, 0.08f), Rig.Mix(Joint.Pelvis, Joint.ThighL, 0.2f));
        int[] ankle = LegTube(cage, shape, [.. hips, crotch], [8.35f, 7.3f, 6.2f, 5.55f, 4.95f, 3.9f, 2.6f, 1.4f], push);
        Footwear.Foot(cage, ankle, 0, (int)Area.Foot, (int)Area.Foot);
    }

    /// <summary>Rings down the leg; starts open or from a given ring.</summary>
    public static int[] LegTube(Cage cage, BodyShape shape, int[]? before, float[] heights, Func<float, float> push)
    {
        float yBefore = 9.2f;
        foreach (float y in heights)
        {
            var ring = shape.LegRing(y, push(y)).Select(p => cage.Add(p, BodyShape.LegWeights(p.Y))).ToArray();
            if (before != null) cage.Loft(ring, before, true, (int)(y > 4.9f ? Area.Thigh : Area.Calf), y / 9, yBefore / 9);
            before = ring;
            yBefore = y;
        }
        return before!;
    }
}
