/*
 * Samples a clip 120 times a second, turns each pose into joint matrices and boils both down to
 * single figures for faults a viewer would notice. Of does the whole measurement: checks on joint
 * angles read the poses, checks on places in space read the matrices. Both arrays share one frame
 * index, which divided by Rate gives the seconds in the notes. Strike and Nearest take a clip by
 * themselves, and Print runs Of over many clips for a table. Y is up with the ground at 0; side 1
 * is left, -1 right.
 */
namespace Humans;

/// <summary>Measures what the eye would catch: sliding feet, broken joints, hands in the body, jumps at loop ends, dead stops.</summary>
public static class MotionCheck
{
    /// <summary>
    /// Points under a foot in the T-pose, measured from its own middle line: heel, toe and both
    /// edges of the ball. Forward is -Z. OnFoot adds the side, since the feet stand at X = 1 and
    /// -1.
    /// </summary>
    static readonly Vector3[] Sole = [new(0, 0, 0.58f), new(0, 0, -1.55f), new(0.35f, 0, -0.9f), new(-0.35f, 0, -0.9f)];

    public record Result(float Slide, float Low, float High, float Knee, float Elbow, float Hand, float Gap, float Peak, float Rest, float Blade,
        float Sunk, string Where, float Pop, string Jerk, float Strike);

    const int Rate = 120;   // twice as often as clips are worked out: also between their frames

    public static Result Of(Movement clip)
    {
        var poses = Frames(clip);
        var bodies = poses.Select(Rig.Matrices).ToArray();
        // For each frame the lowest sole point of either foot. The minimum over the clip is how
        // deep a foot sinks, the maximum how high the lower foot gets when both are in the air.
        float[] soles = [.. bodies.Select(body => Both.Min(side => Sole.Min(p => OnFoot(body, side, p).Y)))];
        var (slide, slid) = Slide(bodies, clip.Speed);
        var (blade, cut) = Blade(bodies, clip.Take);
        var (sunk, part) = Sunk(bodies);
        var (pop, jerk) = Pop(poses);
        // The notes are kept only past these limits, so an empty text means that ground, blade and
        // feet stayed within them. The figures themselves are returned in any case.
        string where = (sunk < -0.15f ? part : "") + (blade < -0.05f ? cut : "") + (slide > 0.15f ? slid : "");
        // Nearly all arguments are floats matched by position, so a swapped pair would still
        // compile and only show up as wrong columns in Print.
        return new(slide, soles.Min(), soles.Max(), Bend(poses, Joint.CalfL, Joint.CalfR), Bend(poses, Joint.ForearmL, Joint.ForearmR),
            HandRoom(bodies), clip.Loops ? MostTurned(poses[0], poses[^1]) : 0, Peak(bodies), Rest(poses), blade, sunk, where, pop, jerk,
            Strike(clip));
    }

    static readonly int[] Both = [1, -1];   // left and right

    static Pose[] Frames(Movement clip)
    {
        // One more than the number of steps, so both ends are sampled: a clip of 1 s gives 121
        // poses. A loop stops 0.0001 s short of its length, so that the last pose is the end of
        // the round, which Of compares with the first for the gap.
        int count = (int)MathF.Round(clip.Length * Rate) + 1;
        return [.. Enumerable.Range(0, count).Select(f => clip.At(MathF.Min(f / (float)Rate, clip.Length - (clip.Loops ? 1e-4f : 0))))];
    }

    static string Seconds(int frame) => $"{frame / (float)Rate:0.00}";

    static Joint Foot(int side) => side > 0 ? Joint.FootL : Joint.FootR;
    static Joint Hand(int side) => side > 0 ? Joint.HandL : Joint.HandR;

    static Vector3 OnFoot(Matrix4x4[] body, int side, Vector3 p) => Vector3.Transform(p with { X = p.X + side }, body[(int)Foot(side)]);

    /// <summary>How far a standing foot gets from its place. Some point of its sole stays where it is; the foot may turn on it.</summary>
    static (float Far, string Where) Slide(Matrix4x4[][] bodies, float ground)
    {
        float far = 0;
        string where = "";
        foreach (int side in Both)
        {
            var slip = Vector2.Zero;
            for (int f = 0; f + 1 < bodies.Length; f++)
            {
                var (now, next) = (bodies[f], bodies[f + 1]);
                // Toes of a kneeling or falling person may drag
                bool drags = Vector3.TransformNormal(Vector3.UnitY, now[(int)Foot(side)]).Y < 0.35f;
                // A point counts as standing only if it is below 0.06 both now and in the next
                // frame; otherwise setting down or lifting a foot would be taken for sliding.
                var touching = drags ? [] : Sole.Where(p => OnFoot(now, side, p).Y < 0.06f && OnFoot(next, side, p).Y < 0.06f).ToArray();
                if (touching.Length == 0)
                {
                    // Once the foot is off the ground its next step starts from a new place, so
                    // the sum begins again at zero.
                    slip = default;
                    continue;
                }
                // The point that moves least stands for the foot, so turning on heel or toe adds
                // almost nothing. Slips are summed as vectors: trembling to and fro cancels out,
                // steady drift grows.
                slip += touching.Select(p =>
                {
                    var d = OnFoot(next, side, p) - OnFoot(now, side, p);
                    // The clip walks on the spot, so a foot that stands must travel along Z at the
                    // speed of the ground. At speed 12 that is 0.1 a frame, and only what differs
                    // from it is slip.
                    return new Vector2(d.X, d.Z - ground / Rate);
                }).MinBy(d => d.Length());
                if (slip.Length() > far) (far, where) = (slip.Length(), $"slides {Foot(side)} {Seconds(f)} ");
            }
        }
        return (far, where);
    }

    /// <summary>
    /// The largest turn away from identity, over all poses and the joints given; a limb turned
    /// either way counts alike.
    /// </summary>
    static float Bend(Pose[] poses, params Joint[] joints) => poses.Max(p => joints.Max(j => Turns.Angle(p.Turns[(int)j], Quaternion.Identity)));

    /// <summary>How near wrists and palms come to the body.</summary>
    static float HandRoom(Matrix4x4[][] bodies) => bodies.Min(body => Both.Min(side => new[] { 7.35f, 8.2f }.Min(x =>
        BodyVolume.Distance(body, Vector3.Transform(new(side * x, 14.4f, 0), body[(int)Hand(side)]), out _))));

    /// <summary>The lowest point of the body.</summary>
    static (float Height, string Where) Sunk(Matrix4x4[][] bodies)
    {
        var (lowest, f) = bodies.Select((body, f) => (BodyVolume.Lowest(body), f)).MinBy(b => b.Item1.Height);
        return (lowest.Height, $"{lowest.Joint} {Seconds(f)}");
    }

    /// <summary>How near things in the hands come to body or ground; the grip itself does not count.</summary>
    static (float Room, string Where) Blade(Matrix4x4[][] bodies, Take take)
    {
        // Stays 99 if both hands are empty; Print shows a dash for anything above 50.
        float nearest = 99;
        string where = "";
        for (int f = 0; f < bodies.Length; f++) foreach (var (prop, side) in new[] { (take.Right, -1), (take.Left, 1) })
        {
            var (tip, end) = Props.Reach(prop);
            if (tip == 0) continue;
            for (float at = end; at <= tip; at += 0.5f)
            {
                // Reach counts along -Z from the grip, with the end behind the hand. The stretch
                // within 0.7 of the grip lies in the fist and would always seem to touch the body.
                if (MathF.Abs(at) <= 0.7f) continue;
                var p = Vector3.Transform(Props.Grip(side) - new Vector3(0, 0, at), bodies[f][(int)Hand(side)]);
                float room = MathF.Min(BodyVolume.Distance(bodies[f], p, out _), p.Y);
                // The exact comparison of floats works because room is one of the two values
                // passed to Min, unchanged.
                if (room < nearest) (nearest, where) = (room, $"blade {(p.Y == room ? "in ground" : "in body")} {Seconds(f)}");
            }
        }
        return (nearest, where);
    }

    /// <summary>The moment of a blow: the tip is fastest. 0 for whoever strikes with nothing.</summary>
    public static float Strike(Movement clip)
    {
        float reach = Props.Reach(clip.Take.Right).Tip;
        // Loops have no single blow, and without a reach there is no tip to follow. The clip needs
        // at least two poses beyond this point, as speed is the way between neighbours.
        if (reach <= 0 || clip.Loops) return 0;
        Vector3[] tips = [.. Frames(clip).Select(p =>
            Vector3.Transform(Props.Grip(-1) - new Vector3(0, 0, reach), Rig.Matrices(p)[(int)Joint.HandR]))];
        return Enumerable.Range(1, tips.Length - 1).MaxBy(f => (tips[f] - tips[f - 1]).Length()) / (float)Rate;
    }

    /// <summary>How hard the right hand is pulled about.</summary>
    static float Peak(Matrix4x4[][] bodies)
    {
        Vector3[] hand = [.. bodies.Select(body => Vector3.Transform(Rig.Place[(int)Joint.HandR], body[(int)Joint.HandR]))];
        // The second difference of three neighbouring places times Rate squared is the
        // acceleration. It is divided by 100 here and by 0.98 in Print, so 98 units per second
        // squared are shown as 1 g. At least three poses are needed.
        return Enumerable.Range(2, hand.Length - 2).Max(f => (hand[f] - 2 * hand[f - 1] + hand[f - 2]).Length() * Rate * Rate / 100);
    }

    /// <summary>The largest change in how fast a joint turns; fingers don't count.</summary>
    static (float Degrees, string Where) Pop(Pose[] poses)
    {
        float most = 0;
        string where = "";
        // Steps of two samples match the frames the clip is worked out in. Comparing single
        // samples would set a frame against the blend between frames.
        for (int f = 4; f < poses.Length; f += 2) for (var joint = Joint.Root; joint <= Joint.FootR; joint++)
        {
            if (joint is >= Joint.ThumbL and <= Joint.Fingers1L or >= Joint.ThumbR and <= Joint.Fingers1R) continue;
            // The turn a joint makes from one pose to that two samples later, seen from the
            // earlier pose. Two such turns in a row are equal when the speed is even, and their
            // angle is the jolt.
            Quaternion Turn(int from) => Quaternion.Inverse(poses[from].Turns[(int)joint]) * poses[from + 2].Turns[(int)joint];
            float change = Turns.Angle(Turn(f - 2), Turn(f - 4));
            if (change > most) (most, where) = (change, $"{joint} {Seconds(f)}");
        }
        return (most, where);
    }

    /// <summary>For how many seconds on end nothing moves.</summary>
    static float Rest(Pose[] poses)
    {
        int still = 0, longest = 0;
        for (int f = 2; f < poses.Length; f++)
        {
            // Still means that no joint turns faster than 1.5 degrees a second. One livelier pair
            // of frames ends the run, and the longest run counts.
            still = MostTurned(poses[f], poses[f - 1]) * Rate < 1.5f ? still + 1 : 0;
            longest = Math.Max(longest, still);
        }
        return longest / (float)Rate;
    }

    static float MostTurned(Pose a, Pose b) => a.Turns.Zip(b.Turns, Turns.Angle).Max();

    /// <summary>How near a weapon's line comes to the body of its holder, and when; negative inside.</summary>
    public static (float Room, float Time) Nearest(Movement clip, Thing weapon, bool female)
    {
        const float grip = 0.8f, step = 0.4f;
        // Cloth is left out because it hangs loose and says nothing about the weapon's line. Here
        // Z is read from the model itself, so the tip is the smallest value, unlike in Blade where
        // reach is positive.
        var along = weapon.Parts.Where(p => p.Look != Smithy.Cloth).SelectMany(p => p.Points).Select(p => p.Z).ToArray();
        float tip = along.Min(), end = along.Max();
        var pocket = Grips.Pocket(weapon.Side, weapon.Radius, female);
        var hand = weapon.Side > 0 ? Joint.HandL : Joint.HandR;
        (float Room, float Time) nearest = (99, 0);
        for (float time = 0; time < clip.Length; time += 1f / Take.Rate)
        {
            var body = Rig.Matrices(clip.At(time));
            for (float z = tip; z <= end; z += step)
            {
                if (MathF.Abs(z) < grip) continue;
                float room = BodyVolume.Distance(body, Vector3.Transform(pocket + new Vector3(0, 0, z), body[(int)hand]), out _);
                if (room < nearest.Room) nearest = (room, time);
            }
        }
        return nearest;
    }

    public static void Print(IEnumerable<Movement> clips)
    {
        Console.WriteLine(
            "clip             s    keys | slide  low   air  | knee elbow | hand  blade  sunk | gap  | peak g rest s | reach leg wrist       | "
            + "pop            strike, below ground");
        // Clips are measured in parallel, but AsOrdered keeps the rows in the order given.
        foreach (var (c, r) in clips.AsParallel().AsOrdered().Select(c => (c, Of(c))))
            Console.WriteLine(
                $"{c.Name,-15} {c.Length,4:0.00} {c.Keys,5} | {r.Slide,5:0.00} {r.Low,5:0.00} {r.High,5:0.00} | {r.Knee,4:0} {r.Elbow,4:0}  | "
                + $"{r.Hand,5:0.00} {(r.Blade > 50 ? "    -" : $"{r.Blade,5:0.00}")} {r.Sunk,5:0.00} | {r.Gap,4:0.0} | {r.Peak / 0.98f,5:0.0} "
                + $"{r.Rest,5:0.00}  | {c.Strain.Reach,5:0.00} {c.Strain.Leg,5:0.00} {c.Strain.Wrist,4:0} at {c.Strain.At / 60f:0.00} | "
                + $"{r.Pop,4:0} {r.Jerk,-14} {(r.Strike > 0 ? $"{r.Strike:0.00}" : "    ")} {r.Where}");
    }
}
