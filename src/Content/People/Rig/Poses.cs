namespace Humans;

/// <summary>Key poses; people always stand on the ground whatever their legs do.</summary>
public static class Poses
{
    /// <summary>Weight on the right leg, the left one a little bent and set out; hips and shoulders lean against each other.</summary>
    public static readonly Pose Stand = Grounded(new Pose().Turn(Joint.Pelvis, 0, -4, -3).Turn(Joint.Spine, 1, 2, 3).Turn(Joint.Chest, 2, 3, 2.5f)
        .Turn(Joint.Neck, -3, 2, -1).Turn(Joint.Head, -1, 5, -2).Arm(1, 87, 3, 20).Arm(-1, 83, -4, 26).Leg(1, 10, 13, 4, 3).Leg(-1, -1, 1, 0, 1));

    /// <summary>Turns a hand until the blade it holds points the given way.</summary>
    static void Aim(Pose pose, Joint hand, Vector3 way)
    {
        var m = Rig.Matrices(pose);
        var parent = Quaternion.CreateFromRotationMatrix(m[(int)hand - 1] with { M41 = 0, M42 = 0, M43 = 0 });
        var now = Vector3.Normalize(Vector3.TransformNormal(-Vector3.UnitZ, m[(int)hand]));
        way = Vector3.Normalize(way);
        var axis = Vector3.Cross(now, way);
        if (axis.Length() < 1e-4f) return;
        var turn = Quaternion.CreateFromAxisAngle(Vector3.Normalize(axis), MathF.Acos(Math.Clamp(Vector3.Dot(now, way), -1, 1)));
        pose.Turns[(int)hand] = Quaternion.Conjugate(parent) * turn * parent * pose.Turns[(int)hand];
    }

    /// <summary>Standing at ease with a weapon: long ones upright beside the body, short ones lowered, bows and staffs before it.</summary>
    public static Pose Armed(Thing? thing, int variant, bool shield = false)
    {
        var p = new Pose().Turn(Joint.Pelvis, 0, variant % 2 == 0 ? -4 : 5, variant % 2 == 0 ? -3 : 3)
            .Turn(Joint.Spine, 1, 2, variant % 2 == 0 ? 3 : -3).Turn(Joint.Chest, 2, 3, variant % 2 == 0 ? 2.5f : -2.5f).Turn(Joint.Neck, -3, 2, -1)
            .Turn(Joint.Head, -1, 5, -2);
        if (variant % 2 == 0) p.Leg(1, 10, 13, 4, 4).Leg(-1, -1, 1, 0, 2);
        else p.Leg(-1, 9, 12, 4, 5).Leg(1, -1, 1, 0, 2);
        int side = thing?.Side ?? -1;
        int free = -side, hand = side > 0 ? 0 : 9;
        if (shield) p.Arm(free, 74, 10, 82, twist: -58);
        else if (variant % 3 == 1) p.Arm(free, 58, -14, 96, twist: -34, wrist: 12);
        else if (variant % 3 == 2) p.Arm(free, 82, -2, 34, twist: -20);
        else p.Arm(free, 84, 2, 22);
        bool upright = thing is { Pole: true } || thing?.Name is "bow" or "harp" or "dark staff" or "cleric's rod" or "cane";
        if (upright)
        {
            p.Arm(side, 66, 14, 68);
            Aim(p, Joint.HandL + hand, new(side * 0.06f, 1, -0.05f));
        }
        else if (thing != null)
        {
            p.Arm(side, 76, 4, thing.Name == "crossbow" ? 40 : 16);
            if (thing.Name != "crossbow") Aim(p, Joint.HandL + hand, new(side * 0.12f, -0.55f, -0.8f));
        }
        else p.Arm(side, 83, -3, 20);
        return Grounded(p);
    }

    /// <summary>One hand on the hip.</summary>
    public static readonly Pose Rest = Grounded(new Pose().Turn(Joint.Pelvis, 0, 5, 3).Turn(Joint.Spine, 1, -2, -3).Turn(Joint.Chest, 2, -3, -2.5f)
        .Turn(Joint.Neck, -2, -2, 1).Turn(Joint.Head, -1, -6, 3).Arm(1, 84, 2, 24).Arm(-1, 58, -14, 96, twist: -34, wrist: 12, curl: 30)
        .Leg(-1, 9, 12, 4, 4).Leg(1, -1, 1, 0, 1));

    /// <summary>Both elbows bent as far as any movement bends them, as by who draws a bow.</summary>
    public static readonly Pose Folded = new Pose().Turn(Joint.ForearmL, 0, 150).Turn(Joint.ForearmR, 0, -150);

    public static readonly Pose Portrait = new Pose().Arm(1, 86, 0, 16).Arm(-1, 86, 0, 16);

    public static readonly Pose Kneel = Grounded(new Pose().Turn(Joint.Spine, -6).Turn(Joint.Chest, -5).Turn(Joint.Neck, 2).Turn(Joint.Head, 4, 6)
        .Arm(1, 72, 38, 52, wrist: 10).Arm(-1, 84, -4, 20).Leg(1, 86, 88, 0, 6).Leg(-1, 4, 98, -38, 4));

    /// <summary>One step with each leg while the phase goes from 0 to 1.</summary>
    public static Pose Run(float phase)
    {
        float a = phase * MathF.Tau;
        var p = new Pose();
        p.Turn(Joint.Pelvis, -5, 9 * MathF.Cos(a), 2 * MathF.Sin(a)).Turn(Joint.Spine, -7, -8 * MathF.Cos(a))
            .Turn(Joint.Chest, -3, -10 * MathF.Cos(a)).Turn(Joint.Neck, 5, 4 * MathF.Cos(a)).Turn(Joint.Head, 7, 4 * MathF.Cos(a));
        foreach (int side in new[] { 1, -1 })
        {
            float b = side > 0 ? a : a + MathF.PI, reach = MathF.Cos(b), back = MathF.Max(0, -MathF.Sin(b));   // back: the leg swings forward again
            p.Leg(side, 14 + 40 * reach, 16 + 88 * MathF.Pow(back, 0.9f) + 10 * MathF.Max(0, -reach),
                -18 * MathF.Max(0, -reach) + 10 * MathF.Max(0, reach), 1);
            p.Arm(side, 78, -6 - 42 * reach, 96 - 14 * reach, curl: 62);
        }
        return Grounded(p, 0.55f * MathF.Max(0, MathF.Cos(2 * a)));
    }

    /// <summary>Lowers or lifts the whole body until the lowest of soles and knees touches the ground.</summary>
    static Pose Grounded(Pose pose, float above = 0)
    {
        var m = Rig.Matrices(pose);
        float low = 99;
        foreach (int s in new[] { 1, -1 })
        {
            Joint foot = s > 0 ? Joint.FootL : Joint.FootR, calf = s > 0 ? Joint.CalfL : Joint.CalfR;
            foreach (float z in new[] { 0.5f, -1.6f }) low = MathF.Min(low, Vector3.Transform(new(s, 0, z), m[(int)foot]).Y);
            low = MathF.Min(low, Vector3.Transform(new(s, 5.1f, -0.5f), m[(int)calf]).Y);
        }
        pose.Shift += new Vector3(0, above - low, 0);
        return pose;
    }
}
