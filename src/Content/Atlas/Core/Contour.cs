/*
 * Traces the zero line of a measure over a square grid and returns it as evenly spaced places.
 * Around samples the grid, notes for each cell which crossing leads to which, and chains these
 * steps into lines, which Even then spaces out. Lines close only if they stay inside the area, so
 * callers such as Hollows.Outline add a margin.
 */
namespace Atlas;

/// <summary>Where open space ends.</summary>
public static class Contour
{
    /// <summary>Closed lines at which a measure passes 0, each with what lies below it at its left.</summary>
    public static List<Vector2[]> Around(World.Area all, Func<float, float, float> into, float apart)
    {
        const float step = 20;
        var low = new Vector2(all.X0, all.Z0);
        int wide = (int)((all.X1 - all.X0) / step), high = (int)((all.Z1 - all.Z0) / step);
        var rock = new float[wide + 1, high + 1];
        // The measure is called from several threads at once, so it must bear that.
        Parallel.For(0, high + 1, j =>
        {
            for (int i = 0; i <= wide; i++) rock[i, j] = into(low.X + i * step, low.Y + j * step);
        });
        var next = new Dictionary<Vector2, Vector2>();
        for (int j = 0; j < high; j++) for (int i = 0; i < wide; i++)
        {
            (int X, int Z)[] corners = [(i, j), (i + 1, j), (i + 1, j + 1), (i, j + 1)];
            // Exactly 0 counts as rock, so Between always divides by a difference other than 0.
            bool IsRock(int k) => rock[corners[k % 4].X, corners[k % 4].Z] >= 0;
            for (int k = 0; k < 4; k++)
            {
                if (IsRock(k) || !IsRock(k + 1)) continue;
                // Goes round to where this run of rock ends. With only corner 1 in rock, the step
                // leads from side 0-1 to side 1-2. Two opposite rock corners give two steps, each
                // cutting off its own corner.
                int back = k + 1;
                while (!IsRock(back) || IsRock(back + 1)) back++;
                next[Between(corners[k], corners[(k + 1) % 4])] = Between(corners[back % 4], corners[(back + 1) % 4]);
            }
        }
        var lines = new List<Vector2[]>();
        while (next.Count > 0)
        {
            // Each step is removed as it is followed, so the walk ends back at its start, which
            // then stands in the list twice.
            var line = new List<Vector2> { next.First().Key };
            while (next.Remove(line[^1], out var following)) line.Add(following);
            lines.Add(Even(line, apart));
        }
        return lines;

        // Two cells ask for the same place: it must be the same to the last bit
        Vector2 Between((int X, int Z) a, (int X, int Z) b)
        {
            // Neighbouring cells name the two corners in opposite order, and a rounding difference
            // would break the chain.
            if (a.CompareTo(b) > 0) (a, b) = (b, a);
            float from = rock[a.X, a.Z], share = from / (from - rock[b.X, b.Z]);
            return low + new Vector2(float.Lerp(a.X, b.X, share), float.Lerp(a.Z, b.Z, share)) * step;
        }
    }

    /// <summary>The same line with all its places equally far apart.</summary>
    static Vector2[] Even(List<Vector2> line, float apart)
    {
        float length = 0, done = 0;
        for (int i = 1; i < line.Count; i++) length += Vector2.Distance(line[i - 1], line[i]);
        // The count is rounded down, so gaps grow a little: length 100 at 30 apart gives 3 places,
        // 33.3 apart.
        int count = Math.Max(3, (int)(length / apart)), at = 1;
        var even = new Vector2[count];
        for (int k = 0; k < count; k++)
        {
            // Stays below the full length, so the repeated start is left out.
            float wanted = length * k / count;
            while (at < line.Count - 1 && done + Vector2.Distance(line[at - 1], line[at]) < wanted)
                done += Vector2.Distance(line[at - 1], line[at++]);
            float piece = Vector2.Distance(line[at - 1], line[at]);
            even[k] = Vector2.Lerp(line[at - 1], line[at], piece == 0 ? 0 : (wanted - done) / piece);
        }
        return even;
    }
}
