namespace Humans;

/// <summary>
/// Finds the way of the elbows: of all ways round the lines from shoulder to wrist the calmest path through the whole clip wins that spares the
/// wrist and stays out of the body.
/// </summary>
static class Arms
{
    const int Ways = 36;

    public static void Write(float[][] frames, int index, Puppet.Trunk[] trunks, Pose[] poses, bool loops, float tip, Puppet.Strain strain)
    {
        int n = frames.Length;
        var arms = new Arm[n];
        for (int f = 0; f < n; f++)
        {
            arms[f] = new(frames[f].AsSpan(Channels.Hands + index * Channels.PerHand, Channels.PerHand), index, trunks[f], poses[f], strain);
            if (f > 0) arms[f].Follow(arms[f - 1]);
        }
        // Once round a loop the zero of the angles has turned a little: share that out
        float drift = loops ? arms[^1].Drift(arms[0]) : 0;
        for (int f = 0; f < n; f++) arms[f].Unwind(-drift * f / (n - 1));
        float[] way = Calmest(arms.Select(a => Enumerable.Range(0, Ways).Select(w => a.Cost(w * 360f / Ways)).ToArray()).ToArray(), loops);
        for (int f = 0; f < n; f++)
        {
            float before = strain.Wrist;
            arms[f].Write(poses[f], way[f], tip, strain);
            if (strain.Wrist > before) strain.At = f;
        }
    }

    /// <summary>The cheapest path through a table of costs, one angle a frame. Loops are walked three times; the middle round counts.</summary>
    static float[] Calmest(float[][] costs, bool loops)
    {
        int n = costs.Length, all = loops ? 3 * (n - 1) + 1 : n;
        var total = new float[all][];
        var from = new int[all][];
        for (int f = 0; f < all; f++)
        {
            var cost = costs[loops ? f % (n - 1) : f];
            total[f] = new float[Ways];
            from[f] = new int[Ways];
            for (int w = 0; w < Ways; w++)
            {
                float best = f == 0 ? 0 : 1e9f;
                if (f > 0) for (int p = -3; p <= 3; p++)
                {
                    int q = (w + p + Ways) % Ways;
                    float c = total[f - 1][q] + p * p * 0.35f;
                    if (c < best)
                    {
                        best = c;
                        from[f][w] = q;
                    }
                }
                total[f][w] = best + cost[w];
            }
        }
        var path = new float[all];
        int at = Array.IndexOf(total[^1], total[^1].Min());
        for (int f = all - 1; f >= 0; f--)
        {
            path[f] = at * 360f / Ways;
            at = from[f][at];
        }
        for (int f = 1; f < all; f++) path[f] = path[f - 1] + (path[f] - path[f - 1] + 540) % 360 - 180;
        // From steps to a curve
        for (int round = 0; round < 10; round++)
            path = path.Select((p, f) => (path[Math.Max(f - 1, 0)] + 2 * p + path[Math.Min(f + 1, all - 1)]) / 4).ToArray();
        if (!loops) return path;
        var turn = path[(n - 1)..(2 * n - 1)];
        float gap = turn[^1] - turn[0];
        return MathF.Abs(gap) > 180 ? turn : turn.Select((p, f) => p - gap * f / (n - 1)).ToArray();
    }
}
