using static World.Noise;

namespace Atlas;

/// <summary>Wide places joined by narrow ones, with rock round them: the shape of gorges and caves.</summary>
/// <param name="Bowls">Each with its radius and the height of its floor.</param>
/// <param name="Passes">From middle to middle, and half as wide as they are.</param>
public sealed record Hollows((Vector2 At, float R, float High)[] Bowls, (Vector2 From, Vector2 To, float Half)[] Passes)
{
    const float Bend = 70, Rough = 90;

    /// <summary>How far a place lies in the rock; below 0 outside of it.</summary>
    public float Into(float x, float z)
    {
        var p = new Vector2(x, z);
        float away = float.MaxValue;
        foreach (var (at, r, _) in Bowls) away = MathF.Min(away, Vector2.Distance(p, at) - r);
        foreach (var (from, to, half) in Passes)
        {
            Vector2 d = to - from, side = new Vector2(-d.Y, d.X) / d.Length();
            float t = Math.Clamp(Vector2.Dot(p - from, d) / d.LengthSquared(), 0, 1);
            away = MathF.Min(away, Vector2.Distance(p, from + d * t + side * (Bend * MathF.Sin(t * MathF.Tau))) - half);
        }
        return away + Rough * (Layers(x / 170 + 60, z / 170 + 60, 3, 0, 91) - 0.5f);
    }

    /// <summary>The floor: level in the bowls, even slopes between them.</summary>
    public float Level(float x, float z)
    {
        float sum = 0, all = 0;
        foreach (var (at, r, high) in Bowls)
        {
            float w = MathF.Pow(1 / (MathF.Max(0, Vector2.Distance(new(x, z), at) - r * 0.75f) + 50), 2.6f);
            sum += w * high;
            all += w;
        }
        return sum / all;
    }

    /// <summary>Where the rock begins that way.</summary>
    public Vector2 Wall(Vector2 from, Vector2 way, float deep = 30)
    {
        while (Into(from.X, from.Y) < deep) from += way * 10;
        return from;
    }

    /// <summary>Closed lines so deep in the rock, each with the open space at its left.</summary>
    public List<Vector2[]> Outline(float deep, float apart)
    {
        const float step = 20, beyond = Bend + Rough;
        Vector2 low = new(Bowls.Min(b => b.At.X - b.R) - beyond, Bowls.Min(b => b.At.Y - b.R) - beyond),
            size = new Vector2(Bowls.Max(b => b.At.X + b.R) + beyond, Bowls.Max(b => b.At.Y + b.R) + beyond) - low;
        int wide = (int)(size.X / step), high = (int)(size.Y / step);
        var rock = new float[wide + 1, high + 1];
        Parallel.For(0, high + 1, j =>
        {
            for (int i = 0; i <= wide; i++) rock[i, j] = Into(low.X + i * step, low.Y + j * step) - deep;
        });
        var next = new Dictionary<Vector2, Vector2>();
        for (int j = 0; j < high; j++) for (int i = 0; i < wide; i++)
        {
            (int X, int Z)[] corners = [(i, j), (i + 1, j), (i + 1, j + 1), (i, j + 1)];
            bool IsRock(int k) => rock[corners[k % 4].X, corners[k % 4].Z] >= 0;
            for (int k = 0; k < 4; k++)
            {
                if (IsRock(k) || !IsRock(k + 1)) continue;
                int back = k + 1;
                while (!IsRock(back) || IsRock(back + 1)) back++;
                next[Between(corners[k], corners[(k + 1) % 4])] = Between(corners[back % 4], corners[(back + 1) % 4]);
            }
        }
        var lines = new List<Vector2[]>();
        while (next.Count > 0)
        {
            var line = new List<Vector2> { next.First().Key };
            while (next.Remove(line[^1], out var following)) line.Add(following);
            lines.Add(Even(line, apart));
        }
        return lines;

        // Two cells ask for the same place: it must be the same to the last bit
        Vector2 Between((int X, int Z) a, (int X, int Z) b)
        {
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
        int count = Math.Max(3, (int)(length / apart)), at = 1;
        var even = new Vector2[count];
        for (int k = 0; k < count; k++)
        {
            float wanted = length * k / count;
            while (at < line.Count - 1 && done + Vector2.Distance(line[at - 1], line[at]) < wanted) done += Vector2.Distance(line[at - 1], line[at++]);
            float piece = Vector2.Distance(line[at - 1], line[at]);
            even[k] = Vector2.Lerp(line[at - 1], line[at], piece == 0 ? 0 : (wanted - done) / piece);
        }
        return even;
    }
}
