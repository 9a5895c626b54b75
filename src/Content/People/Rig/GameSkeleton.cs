namespace Humans;

/// <summary>
/// The skeleton as the game knows it. Names, order, places and axes are a contract: every body, armour and costume has exactly these bones.
/// </summary>
public static class GameSkeleton
{
    static readonly string[] TrunkNames = ["", " Pelvis", " Spine", " Spine1", " Neck1", " Head"],
        ArmNames = ["UpperArm", "Forearm", "Hand", "Finger0", "Finger01", "Finger1", "Finger11", "Finger2", "Finger21"],
        LegNames = ["Thigh", "Calf", "Foot"], RobeNames = ["Lap", "Lap1", "Seat", "Seat1"];

    // Where weapons hang; they lie between arms and legs
    static readonly (string Name, Joint Hand)[] Sockets =
        [("Bip01 R HandMid", Joint.HandR), ("Bip01 L HandMid2", Joint.HandL), ("Bip01 L HandMid", Joint.HandL)];

    public static readonly Studio.Bone[] Man = Build(0.90f), Woman = Build(0.85f);

    public static int Index(int joint) => joint < (int)Joint.ThighL ? joint : joint + Sockets.Length;

    public static string Name(Joint joint) => "Bip01" + joint switch
    {
        < Joint.ArmL => TrunkNames[(int)joint],
        Joint.Cape => " Cape",
        Joint.Hem => " Cape1",
        >= Joint.LapL => (joint < Joint.LapR ? " L " : " R ") + RobeNames[(joint - Joint.LapL) % RobeNames.Length],
        < Joint.ThighL => (joint < Joint.ArmR ? " L " : " R ") + ArmNames[(joint - Joint.ArmL) % ArmNames.Length],
        _ => (joint < Joint.ThighR ? " L " : " R ") + LegNames[(joint - Joint.ThighL) % LegNames.Length],
    };

    /// <summary>
    /// How a bone's axes lie in the T-pose. Hands and fingers: x to the fingertips, z out of the palm. Thumbs: x along the thumb, z where its tip
    /// bends to, else it would stick out of a fist.
    /// </summary>
    public static Quaternion Axes(Joint joint) => joint switch
    {
        Joint.ThumbL or Joint.Thumb1L => Thumb(1),
        Joint.ThumbR or Joint.Thumb1R => Thumb(-1),
        >= Joint.HandL and <= Joint.Fingers1L => Turns.Basis(Vector3.UnitX, -Vector3.UnitY),
        >= Joint.HandR and <= Joint.Fingers1R => Turns.Basis(-Vector3.UnitX, -Vector3.UnitY),
        _ => Quaternion.Identity,
    };

    static Quaternion Thumb(int side)
    {
        var along = Vector3.Normalize(new(0.78f * side, -0.16f, -0.60f));
        return Turns.Basis(along, Vector3.Normalize(Turns.Across(new(0.25f * side, 0.7f, 0.7f), along)));
    }

    static Studio.Bone[] Build(float palm)
    {
        var bones = new List<Studio.Bone>();
        for (int j = 0; j < Rig.Count; j++)
        {
            if (j == (int)Joint.ThighL) foreach (var (name, hand) in Sockets) bones.Add(new(name, (int)hand, new(palm, 0, 0), Quaternion.Identity));
            var parent = Rig.Parent(j);
            Quaternion above = j == 0 ? Quaternion.Identity : Quaternion.Inverse(Axes(parent));
            var place = Rig.Place[j] - (j == 0 ? Vector3.Zero : Rig.Place[(int)parent]);
            bones.Add(new(Name((Joint)j), j == 0 ? -1 : Index((int)parent), Vector3.Transform(place, above), above * Axes((Joint)j)));
        }
        return bones.ToArray();
    }
}
