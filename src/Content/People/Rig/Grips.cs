namespace Humans;

/// <summary>Closed and open hands, and where a handle lies in them: the game's own formulas, so that pictures show what players see.</summary>
public static class Grips
{
    /// <summary>A turn about a bone's own axes, in degrees, given in the axes of a frame that may be another bone's.</summary>
    static Quaternion In(Joint frame, float x, float y, float z)
    {
        var axes = GameSkeleton.Axes(frame);
        return axes * Turns.About(Vector3.UnitY, y) * Turns.About(Vector3.UnitX, x) * Turns.About(Vector3.UnitZ, z) * Quaternion.Inverse(axes);
    }

    static void Set(Pose pose, Joint left, int side, float y, float z = 0)
    {
        var joint = left + (side > 0 ? 0 : 9);
        pose.Turns[(int)joint] = In(joint, 0, y, z);
    }

    /// <summary>A fist round a handle.</summary>
    public static Pose Grip(this Pose pose, int side, float radius, bool female)
    {
        float t = (Math.Clamp(radius, 0.12f, 0.26f) - 0.12f) / 0.14f;
        var (hand, thumb) = side > 0 ? (Joint.HandL, Joint.ThumbL) : (Joint.HandR, Joint.ThumbR);
        Set(pose, Joint.IndexL, side, 18 * t - (female ? 70 : 78));
        Set(pose, Joint.Index1L, side, 20 * t - (female ? 94 : 104));
        Set(pose, Joint.FingersL, side, 18 * t - (female ? 65 : 74.5f));
        Set(pose, Joint.Fingers1L, side, 20 * t - (female ? 88 : 97));
        Set(pose, Joint.Thumb1L, side, -(female ? 42 : 46) - 8 * t);
        pose.Turns[(int)thumb] = In(hand, 0, female ? -(20 * t + 52) : -(22 * t + 42), side * (female ? 38 - 10 * t : 44 - 12 * t));
        return pose;
    }

    /// <summary>A hand at rest.</summary>
    public static Pose Open(this Pose pose, int side, bool female = false)
    {
        var thumb = side > 0 ? Joint.ThumbL : Joint.ThumbR;
        pose.Turns[(int)thumb] = In(thumb, -6 * side, -10, -12 * side);
        Set(pose, Joint.Thumb1L, side, -15, 7 * side);
        Set(pose, Joint.IndexL, side, female ? -16 : -21, 3.5f * side);
        Set(pose, Joint.Index1L, side, female ? -23 : -29);
        Set(pose, Joint.FingersL, side, female ? -28 : -33, -3 * side);
        Set(pose, Joint.Fingers1L, side, female ? -39 : -45);
        return pose;
    }

    /// <summary>Anything between flat (0), at rest (26) and a fist (80).</summary>
    public static Pose Fingers(this Pose pose, int side, float curl)
    {
        Pose open = new Pose().Open(side), fist = new Pose().Grip(side, 0.14f, false);
        int first = (int)(side > 0 ? Joint.ThumbL : Joint.ThumbR);
        for (int j = first; j < first + 6; j++)
            pose.Turns[j] = curl < 26 ? Quaternion.Slerp(Quaternion.Identity, open.Turns[j], curl / 26)
                : Quaternion.Slerp(open.Turns[j], fist.Turns[j], MathF.Min((curl - 26) / 52, 1));
        return pose;
    }

    /// <summary>The middle of the palm's pocket in the T-pose; a thing whose handle runs through (x, y) of its own space is moved there.</summary>
    public static Vector3 Pocket(int side, float radius, bool female)
    {
        float r = Math.Clamp(radius, 0.12f, 0.26f), along = (r - 0.18f) * 0.45f + (female ? 0.85f : 0.90f),
            outward = r * 0.96f + (female ? 0.045f : 0.025f);
        return new Vector3(side * 7.3f, 14.4f, 0) + new Vector3(side * along, -outward, 0);
    }

    /// <summary>
    /// Where a thing lies in the T-pose, and the hand it moves with. Poles slide through a resting hand until they stand on the ground.
    /// </summary>
    public static Matrix4x4 Carried(Thing thing, Pose pose, bool female, out Joint hand)
    {
        hand = thing.Side > 0 ? Joint.HandL : Joint.HandR;
        if (thing.Strapped) return Strapped;
        var pocket = Pocket(thing.Side, thing.Radius, female);
        Matrix4x4 In(float slide) => Matrix4x4.CreateTranslation(pocket - new Vector3(thing.Handle, -slide));
        var body = Rig.Matrices(pose)[(int)hand];
        var up = Vector3.TransformNormal(Vector3.UnitZ, body);
        if (!thing.Pole || up.Y > -0.8f) return In(0);
        float low = thing.Parts.SelectMany(p => p.Points).Min(p => Vector3.Transform(p, In(0) * body).Y);
        return In(MathF.Min(thing.Name is "spear" or "oar" ? 5 : 2.6f, -low / up.Y));
    }

    /// <summary>A shield stands off the back of the left hand: its face looks up in the T-pose, its top forward.</summary>
    static readonly Matrix4x4 Strapped =
        Matrix4x4.CreateRotationY(MathF.PI / 2) * Matrix4x4.CreateTranslation(new Vector3(7.3f, 14.4f, 0) + new Vector3(-0.45f, 0.72f, 0));
}
