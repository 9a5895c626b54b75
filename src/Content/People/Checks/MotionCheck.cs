namespace Humans;

/// <summary>Measures what the eye would catch: sliding feet, broken joints, hands in the body, jumps at loop ends, dead stops.</summary>
public static class MotionCheck
{
    static readonly Vector3[] Sole = [new(0, 0, 0.58f), new(0, 0, -1.55f), new(0.35f, 0, -0.9f), new(-0.35f, 0, -0.9f)];

    public record Result(float Slide, float Low, float High, float Knee, float Elbow, float Hand, float Gap, float Peak, float Rest, float Blade,
        float Sunk, string Where, float Pop, string Jerk, float Strike);

    public static Result Of(Movement clip)
    {
        const int rate = 120;
        int n = (int)MathF.Round(clip.Length * rate) + 1;
        var poses = Enumerable.Range(0, n).Select(i => clip.At(MathF.Min(i / (float)rate, clip.Length - (clip.Loops ? 1e-4f : 0)))).ToArray();
        var bodies = poses.Select(Rig.Matrices).ToArray();
        float slide = 0, low = 99, high = -99, knee = 0, elbow = 0, hand = 99, peak = 0, blade = 99, sunk = 99;
        int still = 0, longest = 0;
        string where = "", jerk = "", cut = "", slid = "";
        float pop = 0;
        for (int side = 0; side < 2; side++)
        {
            var foot = Joint.FootL + side * 3;
            float sign = side == 0 ? 1 : -1;
            var slip = Vector2.Zero;
            Vector3 Point(int f, Vector3 p) => Vector3.Transform(p with { X = p.X + sign }, bodies[f][(int)foot]);
            for (int f = 0; f < n; f++)
            {
                low = MathF.Min(low, Sole.Min(p => Point(f, p).Y));
                // Standing still means that some point of the sole stays where it is; a foot may turn on it.
                // Toes of a kneeling or falling person may drag
                bool drags = Vector3.TransformNormal(Vector3.UnitY, bodies[f][(int)foot]).Y < 0.35f;
                var touching = f + 1 < n && !drags ? Sole.Where(p => Point(f, p).Y < 0.06f && Point(f + 1, p).Y < 0.06f).ToArray() : [];
                if (touching.Length > 0)
                {
                    slip += touching.Select(p =>
                    {
                        var d = Point(f + 1, p) - Point(f, p);
                        return new Vector2(d.X, d.Z - clip.Speed / rate);
                    }).MinBy(d => d.Length());
                    if (slip.Length() > slide)
                    {
                        slide = slip.Length();
                        slid = $"slides {foot} {f / (float)rate:0.00} ";
                    }
                }
                else slip = default;
                knee = MathF.Max(knee, Turns.Angle(poses[f].Turns[(int)Joint.CalfL + side * 3], Quaternion.Identity));
                elbow = MathF.Max(elbow, Turns.Angle(poses[f].Turns[(int)Joint.ForearmL + side * 9], Quaternion.Identity));
                var m = bodies[f][(int)Joint.HandL + side * 9];
                foreach (float x in new[] { 7.35f, 8.2f })
                    hand = MathF.Min(hand, BodyVolume.Distance(bodies[f], Vector3.Transform(new(sign * x, 14.4f, 0), m), out _));
            }
        }
        for (int f = 0; f < n; f++)
            high = MathF.Max(high, Sole.SelectMany(p => new[] { 1f, -1f }.Select(s => Vector3.Transform(p with
            {
                X = p.X + s
            }, bodies[f][(int)(s > 0 ? Joint.FootL : Joint.FootR)]).Y)).Min());
        for (int f = 0; f < n; f++)
        {
            var (deep, part) = BodyVolume.Lowest(bodies[f]);
            if (deep < sunk)
            {
                sunk = deep;
                where = $"{part} {f / (float)rate:0.00}";
            }
            foreach (var (prop, side, bone) in new[] { (clip.Take.Right, -1f, Joint.HandR), (clip.Take.Left, 1f, Joint.HandL) })
            {
                var (tip, end) = Props.Reach(prop);
                if (tip == 0) continue;
                for (float at = end; at <= tip; at += 0.5f)
                    if (MathF.Abs(at) > 0.7f)
                    {
                        var p = Vector3.Transform(Props.Grip(side) - new Vector3(0, 0, at), bodies[f][(int)bone]);
                        float room = MathF.Min(BodyVolume.Distance(bodies[f], p, out _), p.Y);
                        if (room < blade)
                        {
                            blade = room;
                            cut = $"blade {(p.Y == room ? "in ground" : "in body")} {f / (float)rate:0.00}";
                        }
                    }
            }
        }
        // The moment of a blow: the tip is fastest.
        float strike = 0, fastest = 0;
        var tipReach = Props.Reach(clip.Take.Right).Tip;
        if (tipReach > 0 && !clip.Loops) for (int f = 1; f < n; f++)
        {
            Vector3 Tip(int i) => Vector3.Transform(Props.Grip(-1) - new Vector3(0, 0, tipReach), bodies[i][(int)Joint.HandR]);
            float speed = (Tip(f) - Tip(f - 1)).Length() * rate;
            if (speed > fastest)
            {
                fastest = speed;
                strike = f / (float)rate;
            }
        }
        for (int f = 2; f < n; f++)
        {
            Vector3 H(int i) => Vector3.Transform(Rig.Place[(int)Joint.HandR], bodies[i][(int)Joint.HandR]);
            peak = MathF.Max(peak, (H(f) - 2 * H(f - 1) + H(f - 2)).Length() * rate * rate / 100);
            for (int b = 0; b < Rig.Count; b++)
                if (f >= 4 && f % 2 == 0
                    && b is not (>= (int)Joint.ThumbL and <= (int)Joint.Fingers1L or >= (int)Joint.ThumbR and <= (int)Joint.Fingers1R))
                {
                    // The turn of one frame against the turn of the frame before.
                    Quaternion T(int i) => poses[i].Turns[b];
                    var d1 = Quaternion.Inverse(T(f - 2)) * T(f);
                    var d0 = Quaternion.Inverse(T(f - 4)) * T(f - 2);
                    float change = Turns.Angle(d1, d0);
                    if (change > pop)
                    {
                        pop = change;
                        jerk = $"{(Joint)b} {f / (float)rate:0.00}";
                    }
                }
            float moved = Enumerable.Range(0, Rig.Count).Max(b => Turns.Angle(poses[f].Turns[b], poses[f - 1].Turns[b])) * rate;
            still = moved < 1.5f ? still + 1 : 0;
            longest = Math.Max(longest, still);
        }
        float gap = clip.Loops ? Enumerable.Range(0, Rig.Count).Max(b => Turns.Angle(poses[0].Turns[b], poses[^1].Turns[b])) : 0;
        return new(slide, low, high, knee, elbow, hand, gap, peak, longest / (float)rate, blade, sunk,
            (sunk < -0.15f ? where : "") + (blade < -0.05f ? cut : "") + (slide > 0.15f ? slid : ""), pop, jerk, strike);
    }

    /// <summary>How near a weapon's line comes to the body of its holder, and when; negative inside.</summary>
    public static (float Room, float Time) Nearest(Movement clip, Thing weapon, bool female)
    {
        const float grip = 0.8f, step = 0.4f;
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
        foreach (var (c, r) in clips.AsParallel().AsOrdered().Select(c => (c, Of(c))))
            Console.WriteLine(
                $"{c.Name,-15} {c.Length,4:0.00} {c.Keys,5} | {r.Slide,5:0.00} {r.Low,5:0.00} {r.High,5:0.00} | {r.Knee,4:0} {r.Elbow,4:0}  | "
                + $"{r.Hand,5:0.00} {(r.Blade > 50 ? "    -" : $"{r.Blade,5:0.00}")} {r.Sunk,5:0.00} | {r.Gap,4:0.0} | {r.Peak / 0.98f,5:0.0} "
                + $"{r.Rest,5:0.00}  | {c.Strain.Reach,5:0.00} {c.Strain.Leg,5:0.00} {c.Strain.Wrist,4:0} at {c.Strain.At / 60f:0.00} | "
                + $"{r.Pop,4:0} {r.Jerk,-14} {(r.Strike > 0 ? $"{r.Strike:0.00}" : "    ")} {r.Where}");
    }
}
