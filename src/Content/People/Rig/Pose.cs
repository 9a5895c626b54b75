namespace Humans;

/// <summary>Turns of all joints in the T-pose's own axes, and where the whole body stands.</summary>
public sealed class Pose
{
    public readonly Quaternion[] Turns = Enumerable.Repeat(Quaternion.Identity, Rig.Count).ToArray();
    public readonly Vector3[] Slides = new Vector3[Rig.Count];   // joints that leave their place: the shoulders
    public Vector3 Shift;

    /// <summary>Turns in degrees about the model's axes, x first, then y, then z.</summary>
    public Pose Turn(Joint bone, float x, float y = 0, float z = 0)
    {
        const float r = MathF.PI / 180;
        Turns[(int)bone] = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, z * r) * Quaternion.CreateFromAxisAngle(Vector3.UnitY, y * r)
            * Quaternion.CreateFromAxisAngle(Vector3.UnitX, x * r);
        return this;
    }

    /// <summary>An arm: how far it hangs (90 = straight down), swings forward, and bends at the elbow. Side 1 = left, -1 = right.</summary>
    public Pose Arm(int side, float down, float forward, float bend, float twist = 0, float wrist = 0, float curl = 24)
    {
        const float r = MathF.PI / 180;
        int b = side > 0 ? 0 : 9;
        Turns[(int)Joint.ArmL + b] = Quaternion.CreateFromAxisAngle(Vector3.UnitX, forward * r)
            * Quaternion.CreateFromAxisAngle(Vector3.UnitZ, -side * down * r) * Quaternion.CreateFromAxisAngle(Vector3.UnitX, twist * r);
        Turn(Joint.ForearmL + b, 0, side * bend);
        Turn(Joint.HandL + b, -22, 0, -side * wrist);
        if (curl > 0) this.Fingers(side, curl);
        return this;
    }

    public Pose Leg(int side, float forward, float knee, float foot = 0, float outward = 0)
    {
        int b = side > 0 ? 0 : 3;
        Turn(Joint.ThighL + b, forward, 0, side * outward);
        Turn(Joint.CalfL + b, -knee);
        Turn(Joint.FootL + b, foot);
        int robe = side > 0 ? 0 : 4;
        Turns[(int)Joint.SeatL + robe] = Turns[(int)Joint.ThighL + b];
        Turns[(int)Joint.HeelL + robe] = Turns[(int)Joint.CalfL + b];
        return this;
    }

    /// <summary>The pose in which everything is modelled: arms hanging, so that shoulders and sleeves look right when people stand.</summary>
    public static readonly Pose Modelling = new Pose().Arm(1, 70, 0, 10, curl: 0).Arm(-1, 70, 0, 10, curl: 0);
}
