/*
 * Turns a take into sparse keys for each joint. The constructor solves all frames, lets cape and
 * robe fall over them, and then keeps only the frames that a blend between neighbours cannot
 * replace. Keys are stored as frame numbers; Keyed hands them out in seconds, and At blends them
 * back into a whole pose for any time.
 */
namespace Humans;

/// <summary>What the game plays: for each bone a few turns over time. Poses between keys are blended as the player does it.</summary>
public sealed class Movement
{
    public readonly string Name;
    public readonly float Length, Speed;
    public readonly bool Loops;
    public readonly Take Take;
    public readonly Puppet.Strain Strain;
    /// <summary>
    /// Frame numbers ascend from 0 and match the turns one to one; there is always at least one
    /// key.
    /// </summary>
    readonly (int[] At, Quaternion[] Turns)[] _turns = new (int[], Quaternion[])[Rig.Count];
    /// <summary>
    /// Entry 0 holds the shift of the whole body, the others the slides of their joint. A joint
    /// that never leaves its place has no keys.
    /// </summary>
    readonly (int[] At, Vector3[] Places)[] _places = new (int[], Vector3[])[Rig.Count];
    public int Keys => _turns.Sum(t => t.At.Length) + _places.Sum(p => p.At.Length);

    public Movement(Take take)
    {
        Take = take;
        Name = take.Name;
        Length = take.Length;
        Loops = take.Loops;
        Speed = take.Speed;
        var poses = Puppet.Solve(take.Frames(), Loops, Props.Reach(take.Left).Tip, Props.Reach(take.Right).Tip, out Strain);
        CapeFall.Write(poses, Loops, take.Wind);
        foreach (var pose in poses) RobeFall.Write(pose);
        // Comes after cape and robe, whose turns need not end where they began; otherwise the loop
        // would jump.
        if (Loops) for (int b = 0; b < Rig.Count; b++) poses[^1].Turns[b] = poses[0].Turns[b];
        for (int b = 0; b < Rig.Count; b++)
        {
            var own = poses.Select(p => p.Turns[b]).ToArray();
            // A quaternion and its negative are the same turn. Giving neighbours like signs keeps
            // a blend from going the long way round.
            for (int i = 1; i < own.Length; i++) if (Quaternion.Dot(own[i], own[i - 1]) < 0) own[i] = -own[i];
            // The cape has to be asked first, since its joints also lie above ThighL. Pelvis and
            // legs get the least room for error.
            float allowed = b switch
            {
                >= (int)Joint.Cape => 1,
                (int)Joint.Pelvis or >= (int)Joint.ThighL => 0.12f,
                >= (int)Joint.Spine and <= (int)Joint.Head => 0.3f,
                (int)Joint.ArmL or (int)Joint.ArmR or (int)Joint.ForearmL or (int)Joint.ForearmR => 0.35f,
                _ => 0.9f
            };
            int[] at = Few(own.Length, (i, j, k) => Turns.Angle(Quaternion.Slerp(own[i], own[k], Share(i, j, k)), own[j]) - allowed);
            _turns[b] = (at, at.Select(i => own[i]).ToArray());
            var place = poses.Select(p => b == 0 ? p.Shift : p.Slides[b]).ToArray();
            at = place.All(p => p == default) ? []
                : Few(place.Length, (i, j, k) => (Vector3.Lerp(place[i], place[k], Share(i, j, k)) - place[j]).Length() - (b == 0 ? 0.008f : 0.03f));
            _places[b] = (at, at.Select(i => place[i]).ToArray());
        }
    }

    /// <summary>
    /// Share(10, 15, 30) is 0.25. With k equal to i it gives 0, which Few uses to compare every
    /// frame with the first.
    /// </summary>
    static float Share(int i, int j, int k) => k == i ? 0 : (j - i) / (float)(k - i);

    /// <summary>The fewest moments between which a straight blend stays close enough.</summary>
    static int[] Few(int count, Func<int, int, int, float> excess)
    {
        var keep = new SortedSet<int> { 0 };
        if (Enumerable.Range(1, count - 1).All(j => excess(0, j, 0) <= 0)) return [0];   // it never moves
        // Cuts at the worst frame until none exceeds its limit. If 12 is worst between 0 and 30
        // and both halves then pass, 0, 12 and 30 remain.
        void Split(int i, int k)
        {
            float worst = 0;
            int at = -1;
            for (int j = i + 1; j < k; j++)
            {
                float e = excess(i, j, k);
                if (e > worst)
                {
                    worst = e;
                    at = j;
                }
            }
            if (at >= 0)
            {
                Split(i, at);
                Split(at, k);
            }
            else keep.Add(k);
        }
        Split(0, count - 1);
        return [.. keep];
    }

    /// <summary>The keys of one joint: turns in the axes of the T-pose and, for joints that leave their place, shifts at the same times.</summary>
    public (float[] Times, Quaternion[] Turns, Vector3[] Places) Keyed(int joint)
    {
        var (at, own) = _turns[joint];
        static float[] Seconds(IEnumerable<int> at) => at.Select(f => f / (float)Take.Rate).ToArray();
        if (_places[joint].At.Length == 0) return (Seconds(at), own, []);
        // Both tracks need common times: turns at 0, 12, 30 and places at 0, 20, 30 are sampled at
        // 0, 12, 20, 30.
        int[] all = at.Union(_places[joint].At).Order().ToArray();
        return (Seconds(all), all.Select(f => Turn(joint, f)).ToArray(), all.Select(f => Place(joint, f)).ToArray());
    }

    Quaternion Turn(int joint, float frame)
    {
        var (at, own) = _turns[joint];
        var (i, k, s) = Find(at, frame);
        return Quaternion.Slerp(own[i], own[k], s);
    }

    Vector3 Place(int joint, float frame)
    {
        var (at, own) = _places[joint];
        if (at.Length == 0) return default;
        var (i, k, s) = Find(at, frame);
        return Vector3.Lerp(own[i], own[k], s);
    }

    public Pose At(float time)
    {
        if (Loops)
        {
            time %= Length;
            // The remainder keeps the sign: -0.5 in a clip of 3 seconds becomes 2.5.
            if (time < 0) time += Length;
        }
        else time = Math.Clamp(time, 0, Length);
        float frame = time * Take.Rate;
        var pose = new Pose { Shift = Place(0, frame) };
        for (int j = 0; j < Rig.Count; j++)
        {
            pose.Turns[j] = Turn(j, frame);
            if (j > 0) pose.Slides[j] = Place(j, frame);
        }
        return pose;
    }

    static (int, int, float) Find(int[] at, float f)
    {
        int i = 0;
        while (i < at.Length - 1 && at[i + 1] <= f) i++;
        // On or after the last key both indices are the same, so nothing is divided. With keys 0,
        // 12, 30, frame 15 gives (1, 2, 1/6).
        return i == at.Length - 1 ? (i, i, 0) : (i, i + 1, (f - at[i]) / (at[i + 1] - at[i]));
    }
}
