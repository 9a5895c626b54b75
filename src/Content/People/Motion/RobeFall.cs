namespace Humans;

/// <summary>
/// How a robe falls over legs that it stands off from. The more a thigh looks up, the more the cloth before it sinks onto thigh and shin, and the
/// cloth behind it hangs straight down from the seat. In a step the cloth behind both lies over the leg that is thrown back.
/// </summary>
static class RobeFall
{
    const float Sinks = 9;   // degrees

    public static void Write(Pose pose)
    {
        var body = Rig.Matrices(pose);
        Matrix4x4.Invert(body[(int)Joint.Pelvis], out var toHips);
        var down = Turns.Between(-Vector3.UnitY, Vector3.TransformNormal(-Vector3.UnitY, toHips));
        float stride = HowFarBack(body, Joint.FootR) - HowFarBack(body, Joint.FootL);
        foreach (int side in new[] { 0, 1 })
        {
            int thigh = (int)Joint.ThighL + 3 * side, robe = 4 * side;
            float up = Vector3.TransformNormal(-Vector3.UnitZ, body[thigh]).Y, sunk = Sinks * Soft.Step(0.3f, 0.9f, up),
                hangs = CapeFall.Rides(body) ? 0 : Soft.Step(0.6f, 0.9f, up);
            pose.Turn(Joint.LapL + robe, -sunk).Turn(Joint.ShinL + robe, -sunk);
            int other = (int)Joint.ThighR - 3 * side;
            float drawn = Soft.Step(0.5f, 3, side == 0 ? stride : -stride);
            Quaternion Behind(int bone) => Quaternion.Slerp(pose.Turns[thigh + bone], pose.Turns[other + bone], drawn);
            pose.Turns[(int)Joint.SeatL + robe] = Quaternion.Slerp(Behind(0), down, hangs);
            pose.Turns[(int)Joint.HeelL + robe] = Quaternion.Slerp(Behind(1), Quaternion.Identity, hangs);
        }
    }

    static float HowFarBack(Matrix4x4[] body, Joint joint) => Vector3.Transform(Rig.Place[(int)joint], body[(int)joint]).Z;
}
