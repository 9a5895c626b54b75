/*
 * Holds where the bones of the skeleton sit at rest and which bone each hangs from, and makes the
 * weight arrays that say how far a point follows each bone. The static constructor fills both
 * tables; Matrices combines them with a pose into one matrix a bone, and Skin mixes those matrices
 * by a point's weights. Weight arrays are Count long and indexed by Joint.
 */
namespace Humans;

/// <summary>The shared skeleton in its T-pose and poses made of turns in the T-pose's own axes.</summary>
public static class Rig
{
    public const int Count = 40;
    /// <summary>
    /// Absolute places, not offsets from the parent, so Matrices can use them directly as turning
    /// points.
    /// </summary>
    public static readonly Vector3[] Place = new Vector3[Count];
    static readonly Joint[] Parents = new Joint[Count];
    /// <summary>
    /// Root is its own parent, so a walk up the chain has to stop there.
    /// </summary>
    public static Joint Parent(int bone) => Parents[bone];

    static Rig()
    {
        void Set(Joint b, Joint p, float x, float y, float z = 0)
        {
            Place[(int)b] = new(x, y, z);
            Parents[(int)b] = p;
        }
        Set(Joint.Root, Joint.Root, 0, 9.87f);
        Set(Joint.Pelvis, Joint.Root, 0, 9.87f);
        Set(Joint.Spine, Joint.Pelvis, 0, 11);
        Set(Joint.Chest, Joint.Spine, 0, 12.8f);
        Set(Joint.Neck, Joint.Chest, 0, 15);
        Set(Joint.Head, Joint.Neck, 0, 16);
        foreach (int side in new[] { 0, 1 })
        {
            // The right side reuses the left entries with x negated: arm joints lie 9 further on
            // in Joint, leg joints 3, the lap to heel group 4. Other relies on the same distances.
            int arm = side * 9, leg = side * 3;
            float s = side == 0 ? 1 : -1;
            Joint A(Joint b) => b + arm;
            Joint L(Joint b) => b + leg;
            Set(A(Joint.ArmL), Joint.Chest, s * 2, 14.4f);
            Set(A(Joint.ForearmL), A(Joint.ArmL), s * 4.7f, 14.4f);
            Set(A(Joint.HandL), A(Joint.ForearmL), s * 7.3f, 14.4f);
            Set(A(Joint.ThumbL), A(Joint.HandL), s * 7.65f, 14.3f, -0.35f);
            Set(A(Joint.Thumb1L), A(Joint.ThumbL), s * 8.1f, 14.22f, -0.62f);
            Set(A(Joint.IndexL), A(Joint.HandL), s * 8.35f, 14.4f, -0.2f);
            Set(A(Joint.Index1L), A(Joint.IndexL), s * 8.78f, 14.4f, -0.2f);
            Set(A(Joint.FingersL), A(Joint.HandL), s * 8.35f, 14.4f, 0.15f);
            Set(A(Joint.Fingers1L), A(Joint.FingersL), s * 8.78f, 14.4f, 0.15f);
            Set(L(Joint.ThighL), Joint.Pelvis, s, 9.6f);
            Set(L(Joint.CalfL), L(Joint.ThighL), s, 5.2f);
            Set(L(Joint.FootL), L(Joint.CalfL), s, 1);
            Set(Joint.LapL + 4 * side, L(Joint.ThighL), s, 9.6f);
            Set(Joint.ShinL + 4 * side, L(Joint.CalfL), s, 5.2f);
            Set(Joint.SeatL + 4 * side, Joint.Pelvis, s, 9.6f);
            Set(Joint.HeelL + 4 * side, Joint.SeatL + 4 * side, s, 5.2f);
        }
        Set(Joint.Cape, Joint.Pelvis, 0, 10.2f, 1.4f);
        Set(Joint.Hem, Joint.Cape, 0, 6.8f, 1.8f);
    }

    public static float[] Only(Joint b)
    {
        var w = new float[Count];
        w[(int)b] = 1;
        return w;
    }

    public static float[] Mix(Joint a, Joint b, float t)
    {
        var w = new float[Count];
        // Adding instead of setting keeps the sum at 1 when a and b are the same joint.
        w[(int)a] += 1 - t;
        w[(int)b] += t;
        return w;
    }

    public static float[] Blend(params (float[] Weights, float Share)[] parts)
    {
        // Hands back the very same array and ignores the shares, which is right only if they add
        // up to 1. Points may therefore share an array, so don't write into one.
        if (parts.Length == 2 && ReferenceEquals(parts[0].Weights, parts[1].Weights)) return parts[0].Weights;
        var w = new float[Count];
        foreach (var (p, s) in parts) for (int i = 0; i < Count; i++) w[i] += p[i] * s;
        return w;
    }

    static Joint Other(Joint b) => b switch
    {
        >= Joint.ArmL and <= Joint.Fingers1L => b + 9,
        >= Joint.ArmR and <= Joint.Fingers1R => b - 9,
        >= Joint.ThighL and <= Joint.FootL => b + 3,
        >= Joint.ThighR and <= Joint.FootR => b - 3,
        >= Joint.LapL and <= Joint.HeelL => b + 4,
        >= Joint.LapR => b - 4,
        _ => b
    };

    public static float[] Swap(float[] weights)
    {
        var w = new float[Count];
        for (int i = 0; i < Count; i++) w[(int)Other((Joint)i)] = weights[i];
        return w;
    }

    /// <summary>One matrix a bone that carries a point from the T-pose to the pose.</summary>
    public static Matrix4x4[] Matrices(Pose pose)
    {
        var m = new Matrix4x4[Count];
        for (int i = 0; i < Count; i++)
        {
            var p = Place[i];
            var own = Matrix4x4.CreateTranslation(-p) * Matrix4x4.CreateFromQuaternion(pose.Turns[i]) * Matrix4x4.CreateTranslation(p);
            own.Translation += pose.Slides[i];
            // Joints must be numbered after their parents, because the parent's matrix is read
            // here. The own turn stands on the left and so acts first; the parent's movement then
            // carries the result.
            m[i] = i == 0 ? own * Matrix4x4.CreateTranslation(pose.Shift) : own * m[(int)Parents[i]];
        }
        return m;
    }

    public static Matrix4x4 Skin(Matrix4x4[] matrices, float[] weights)
    {
        var m = new Matrix4x4();
        for (int i = 0; i < Count; i++) if (weights[i] > 0) m += matrices[i] * weights[i];
        return m;
    }
}
