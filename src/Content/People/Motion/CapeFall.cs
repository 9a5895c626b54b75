namespace Humans;

/// <summary>
/// How a cape falls: as far behind as a leg reaches with the cloth on it, and at last over the ground or the horse on which its wearer sits.
/// </summary>
static class CapeFall
{
    const float Step = 3, Most = 100;   // degrees
    const float Ground = 0.25f;   // a clip's own height is that of the ground, or of the saddle
    const int Slow = 5;   // frames that cloth stays behind the leg that pushes it

    static readonly Vector3 Tip = new(0, 3.4f, 2.4f);

    /// <summary>Behind the left leg: robe or plates on the thigh, boots on the calf.</summary>
    static readonly (Joint Joint, Vector3 Place)[] Leg =
        [(Joint.ThighL, new(1, 7.2f, 2.0f)), (Joint.ThighL, new(1, 5.4f, 1.8f)), (Joint.CalfL, new(1, 3.6f, 1.1f)), (Joint.CalfL, new(1, 1.4f, 1))];

    public static void Write(Pose[] poses, bool loops, float wind)
    {
        foreach (var (joint, end) in new[] { (Joint.Cape, Rig.Place[(int)Joint.Hem]), (Joint.Hem, Tip) })
        {
            float[] turns = Slowly([.. poses.Select(pose => Back(pose, joint, end - Rig.Place[(int)joint], wind))], loops);
            for (int f = 0; f < poses.Length; f++) poses[f].Turn(joint, -turns[f]);
        }
    }

    /// <summary>The least turn at which one half of the cape is clear of everything.</summary>
    static float Back(Pose pose, Joint joint, Vector3 hang, float wind)
    {
        var body = Rig.Matrices(pose);
        var (root, now) = (Rig.Place[(int)joint], body[(int)joint]);
        Matrix4x4.Invert(now, out var toRest);
        float turn = 0, slope = Angle(hang);
        foreach (var (bone, place) in Leg) foreach (int side in new[] { 1, -1 })
        {
            var behind = Vector3.Transform(place with { X = side }, body[(int)bone + (side > 0 ? 0 : 3)] * toRest) - root;
            bool isBelow = behind.Y < -0.3f && behind.Length() < hang.Length() + 1;
            if (isBelow) turn = MathF.Max(turn, Angle(behind) - MathF.Max(Angle(place - root), slope));
        }
        bool rides = Rides(body);
        for (float more = turn; more <= Most; more += Step)
        {
            var end = Vector3.Transform(root + Vector3.Transform(hang, Turns.About(Vector3.UnitX, -more)), now);
            if (end.Y > (rides ? Croup(end.Z) + wind : Ground)) return more;
        }
        return turn;   // who lies on it
    }

    public static bool Rides(Matrix4x4[] body) => Vector3.Transform(Rig.Place[(int)Joint.FootL], body[(int)Joint.FootL]).Y < -2;

    /// <summary>From the cantle over the bed roll down to the tail.</summary>
    static float Croup(float behind) => 1.15f - 0.43f * behind;

    /// <summary>How far from straight down to the back, in degrees.</summary>
    static float Angle(Vector3 way) => MathF.Atan2(way.Z, -way.Y) * 180 / MathF.PI;

    static float[] Slowly(float[] turns, bool loops)
    {
        int last = turns.Length - 1;
        float[] Around(float[] of, Func<IEnumerable<float>, float> which) => [.. of.Select((_, f) =>
            which(Enumerable.Range(f - Slow, 2 * Slow + 1).Select(k => of[loops ? (k + Slow * last) % last : Math.Clamp(k, 0, last)])))];
        return Around(Around(turns, Enumerable.Max), Enumerable.Average);
    }
}
