namespace Humans;

/// <summary>Turns rows of channels into poses of the rig: first the trunk from its leans, then legs, then arms.</summary>
public static class Puppet
{
    /// <summary>Tips: how far the things in the hands reach, so that they stay above the ground.</summary>
    public static Pose[] Solve(float[][] frames, bool loops, float leftTip, float rightTip, out Strain strain)
    {
        var trunks = frames.Select(f => new Trunk(f)).ToArray();
        var poses = frames.Select(_ => new Pose()).ToArray();
        strain = new();
        for (int f = 0; f < frames.Length; f++)
        {
            trunks[f].Write(poses[f]);
            for (int side = 0; side < 2; side++)
                Legs.Write(frames[f].AsSpan(Channels.Feet + side * Channels.PerFoot, Channels.PerFoot), side, trunks[f], poses[f], strain);
            trunks[f].Body = Rig.Matrices(poses[f]);
        }
        // The right one first: the left may hold on to its weapon
        Arms.Write(frames, 1, trunks, poses, loops, rightTip, strain);
        Arms.Write(frames, 0, trunks, poses, loops, leftTip, strain);
        return poses;
    }

    /// <summary>What a clip asked of the joints beyond their limits, for the checks.</summary>
    public sealed class Strain { public float Reach, Wrist, Leg; public int At; }

    public sealed class Trunk
    {
        // On a saddle the ground is far below
        public readonly Vector3 Shift;
        public readonly Quaternion Hips, Chest, Head;
        public readonly bool Riding;
        public Matrix4x4[] Body = [];

        public Trunk(float[] c)
        {
            Quaternion Turn(int i) => new Lean(c[i], c[i + 1], c[i + 2], c[i + 3]).Turn;
            Shift = new(c[0], c[1], -c[2]);
            Hips = Turn(Channels.Hips);
            Chest = Turn(Channels.Chest);
            Head = Turn(Channels.Head);
            Riding = c[Channels.Feet + Channels.OfFoot.Lift] < -2;
        }

        public void Write(Pose pose)
        {
            Quaternion middle = Quaternion.Slerp(Hips, Chest, 0.5f), neck = Quaternion.Slerp(Chest, Head, 0.45f);
            pose.Shift = Shift;
            void Set(Joint b, Quaternion parent, Quaternion own) => pose.Turns[(int)b] = Quaternion.Inverse(parent) * own;
            Set(Joint.Pelvis, Quaternion.Identity, Hips);
            Set(Joint.Spine, Hips, middle);
            Set(Joint.Chest, middle, Chest);
            Set(Joint.Neck, Chest, neck);
            Set(Joint.Head, neck, Head);
        }

        public Vector3 HipJoint(float side) => Rig.Place[(int)Joint.Pelvis] + Shift + Vector3.Transform(new(side, -0.27f, 0), Hips);
    }
}
