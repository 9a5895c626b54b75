/*
 * Builds what covers one arm or leg, mirrors it to the other side and hands it to Wear.Add. The
 * methods lay rings of points at chosen distances from the skin, weight them to the bones and join
 * neighbouring rings. Lames and Greaves settle which way their faces look before Mirror, and hems
 * are made after it. Layers are kept apart by their distances alone, so a change to one must be
 * checked against the pieces under and over it.
 */
namespace Humans;

/// <summary>What arms and legs wear: bracers, gloves, boots and plates.</summary>
public static class Limbs
{
    /// <summary>A lining from the elbow to the wrist, a bracer over it and a glove.</summary>
    public static void Bracers(this Wear w, Look look, SKBitmap map, Vector3 lining, Vector3? glove = null, float from = 3.15f,
        float push = 0.16f, float flare = 0.08f)
    {
        float wrist = glove == null ? 5.2f : 5.1f;   // a bent hand would push it out of the glove
        var c = new Cage();
        // With a glove the lining ends at 5.1, only 0.04 off the skin, inside the glove's 0.075.
        // The near figure takes the elbow rings that sleeves use, so that both fold alike.
        BodyCage.Arm(c, w.Shape, null, 0, w.Shape.Distant ? [2.25f, 2.9f, wrist] : [.. CoatCut.Elbow, wrist],
            at => at < 5 ? 0.075f : 0.04f, out _);   // at the wrist it goes into the glove
        c.Mirror();
        w.Add("lining", c, Stuff.Linen, null, lining);
        c = new Cage();
        // The rings must go down the arm, so from has to stay below 4.0. With the default values
        // the bracer stands 0.24 off at its upper edge, narrows to 0.115 at 5.0 and opens again to
        // 0.163 at 5.15, over the beginning of the glove.
        BodyCage.Arm(c, w.Shape, null, 0, [from, from + 0.2f, 4.2f, 5.0f, 5.15f],
            at => push * (at > 4.5f ? 0.72f : 1) + flare * (Soft.Step(from + 0.5f, from, at) + (at > 5.1f ? 0.6f : 0)), out _, null,
            1 / (5.15f - from), -from);
        c.Mirror();
        c.Hem(w.Shape.Distant ? 0 : 0.06f, 0, 1);
        w.Add("bracers", c, look, map);
        if (glove is not { } colour) return;
        c = new Cage();
        // The whole ring takes the weights of one place on the arm, and is posed with the same
        // weights it is stored with.
        var weights = BodyShape.ArmWeights(wrist);
        int[] ring = w.Shape.ArmRing(wrist, 0.075f).Select(p => c.Add(BodyCage.Pose(p, weights), weights)).ToArray();
        HandCage.Add(c, ring, w.Shape.Female ? 0.84f : 0.94f, 0.036f);
        c.Mirror();
        w.Add("gloves", c, Stuff.Hide, null, colour);
        if (w.Shape.Distant) return;
        c = new Cage();
        // The size must be the same as the glove's above, or the guard no longer fits the hand.
        HandCage.Guard(c, w.Shape.Female ? 0.84f : 0.94f);
        c.Mirror();
        c.Hem(0.05f, 0, 1);
        w.Add("hand guards", c, look, map);
    }

    /// <summary>Plates that wrap the arm from above, each lying over the next. Angles count from the outer side of the hanging arm.</summary>
    public static void Lames(this Wear w, string name, int count, float from, float to, float half, float push, float flare, Look look, SKBitmap map,
        float overlap = 0.16f, float round = 0.10f, int across = 7, float shrink = 0, float drop = 0)
    {
        var c = new Cage();
        float length = (to - from) / count;
        for (int i = 0; i < count; i++)
        {
            // Each plate but the first begins a little higher, under the one before. Three plates
            // from 0 to 1.2 with overlap 0.16 give 0 to 0.4, 0.24 to 0.8 and 0.64 to 1.2.
            float a0 = from + i * length - (i > 0 ? overlap : 0), a1 = from + (i + 1) * length, wide = half * (1 - shrink * i);
            int[]? before = null;
            const int rows = 3;
            for (int r = 0; r < rows; r++)
            {
                // Each further plate lies 0.03 closer to the arm, while flare lifts the lower
                // edge, so the next plate can slip beneath it. The sine adds most near the middle
                // row, which rounds the plate.
                float t = r / (rows - 1f), at = a0 + (a1 - a0) * t,
                    off = push - 0.03f * i + flare * t + round * MathF.Sin(MathF.PI * (0.15f + 0.6f * t));
                // Near the shoulder the chest holds part of the plate: the arm's share is 0.62 at
                // 0 and reaches 1 at 1.52, so upper plates follow a raised arm only in part.
                var weights = Rig.Mix(Joint.Chest, Joint.ArmL, Math.Clamp(0.62f + 0.25f * at, 0.3f, 1));
                int[] ring = Enumerable.Range(0, across).Select(k =>
                {
                    float q = k / (across - 1f) * 2 - 1;
                    // q runs from -1 to 1 across the plate. Drop pulls the middle of the lower
                    // edge down, and the sides lie a quarter closer to the arm.
                    var p = w.Shape.ArmPoint(at + drop * (1 - q * q) * t, -q * wide, off * (1 - 0.25f * q * q));
                    return c.Add(BodyCage.Pose(p, Joint.ArmL), weights);
                }).ToArray();
                // Each plate fills the picture's whole height. The 0.5 is one step between three
                // rows and must change with them.
                if (before != null) c.Loft(ring, before, false, 0, 1 - t, 1 - t + 0.5f);
                before = ring;
            }
        }
        // The middle point of the last ring must look outwards along X; otherwise all faces are
        // turned. This has to come before Mirror, as the other arm looks the opposite way.
        if (Vector3.Dot(c.Normals()[^(across / 2 + 1)], Vector3.UnitX) < 0) c.Flip();
        c.Mirror();
        c.Hem(w.Shape.Distant ? 0 : 0.06f, 0, 1);
        w.Add(name, c, look, map);
    }

    /// <summary>Boots from the knee to the sole. Cuff > 0 turns the top down; plates add a greave in front.</summary>
    public static void Boots(this Wear w, Look look, SKBitmap map, float top = 5.25f, float cuff = 0.07f, float wide = 0.16f, float toe = 0)
    {
        var c = new Cage();
        // The shaft has the picture's middle to itself, from the cuff down to the ankle.
        float low = top - 0.78f;
        // Spreads v evenly from 0.32 at the ankle to 0.70 under the cuff. For a top of 5.25,
        // height 3.2 gets about 0.55.
        float On(float y) => 0.32f + 0.38f * (y - 1.35f) / (low - 1.35f);
        (float Y, float Push, float V)[] rings = cuff > 0 ? [
            (top - 0.55f, wide, 1), (top, wide + 0.03f, 0.96f), (top - 0.02f, wide + cuff + 0.03f, 0.94f), (top - 0.75f, wide + cuff, 0.72f),
            (low, wide - 0.05f, 0.70f), (3.2f, 0.03f, On(3.2f)), (2.2f, 0.04f, On(2.2f)), (1.6f, 0.03f, On(1.6f)), (1.35f, 0.05f, 0.32f)
        ] : [
            (top - 0.3f, wide, 1), (top, wide + 0.02f, 0.98f), (4.2f, wide * 0.8f, 0.73f), (3.2f, wide * 0.5f, 0.59f), (2.2f, 0.05f, 0.46f),
            (1.4f, 0.04f, 0.32f)
        ];
        // The rings begin inside the shaft, climb to the top and come down outside, so one strip
        // makes both the inner lip and the cuff. Top must be high enough for the outer rings to
        // keep descending: above 3.98 with a cuff, above 4.2 without.
        int[]? before = null;
        float above = 1;
        foreach (var (y, push, v) in rings)
        {
            int[] ring = w.Shape.LegRing(y, push).Select(p => c.Add(p, BodyShape.LegWeights(p.Y))).ToArray();
            if (before != null) c.Loft(ring, before, true, 0, v, above);
            before = ring;
            above = v;
        }
        Footwear.Foot(c, before!, 0.07f, 1, 2, toe);
        // The foot's faces carry tags 1 and 2. They are moved to the bottom of the picture, tag 2
        // to a single line at 0.02 and the other to at most 0.272, clear of the shaft, which ends
        // at 0.32.
        foreach (var f in c.Faces)
            if (f.Tag != 0) for (int k = 0; k < f.Uv.Length; k++)
                f.Uv[k] = new(f.Uv[k].X, f.Tag == 2 ? 0.02f : 0.08f + MathF.Min(f.Uv[k].Y, 0.16f) * 1.2f);
        c.Mirror(false);
        w.Add("boots", c, look, map);
    }

    /// <summary>Plates on the front of shin, knee or thigh; with a half turn of 180 they close behind it. Flare widens the top.</summary>
    public static void Greaves(this Wear w, string name, float top, float low, float push, Look look, SKBitmap map, float half = 105,
        float ridge = 0.08f, float peak = 0, float flare = 0)
    {
        var c = new Cage();
        int[]? before = null;
        const int rows = 4;
        // A wide wrap needs more points to stay round: 180 gives steps of 30 degrees, 105 gives
        // 35.
        int across = half > 120 ? 13 : 7;
        for (int r = 0; r < rows; r++)
        {
            float t = r / (rows - 1f), y0 = top + (low - top) * t;
            int[] ring = Enumerable.Range(0, across).Select(k =>
            {
                // Only the top row rises to a peak, highest in the middle and level at the sides.
                float q = k / (across - 1f) * 2 - 1, y = y0 + peak * (1 - MathF.Abs(q)) * (r == 0 ? 1 : 0), a = q * half * MathF.PI / 180;
                var p = w.Shape.LegRing(y, push + flare * (1 - t));
                // An ellipse round the leg's axis at X = 1, sized by the leg's own ring at this
                // height. Angle 0 is the front, towards -Z, where the ridge stands out most.
                Vector3 middle = new(1, y, (p[2].Z + p[7].Z) / 2);
                float rx = MathF.Abs(p[4].X - 1) * 0.95f, rz = MathF.Abs(p[2].Z - p[7].Z) / 2 * 1.02f;
                return c.Add(middle + new Vector3(MathF.Sin(a) * rx, 0, -MathF.Cos(a) * rz - ridge * (1 - MathF.Abs(q))), BodyShape.LegWeights(y));
            }).ToArray();
            if (before != null) c.Loft(ring, before, false, 0, 1 - t, 1 - t + 1f / (rows - 1));
            before = ring;
        }
        // The middle point of the second row must look forwards, which is -Z.
        if (c.Normals()[across + across / 2].Z > 0) c.Flip();
        c.Mirror();
        c.Hem(w.Shape.Distant ? 0 : 0.06f, 0, 1);
        w.Add(name, c, look, map);
    }
}
