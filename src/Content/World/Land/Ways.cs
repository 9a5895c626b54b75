/*
 * Finds routes over a height field and answers how far a place is from them. Join searches a
 * coarse grid for the cheapest line between two places and hands it to Lay, which rounds it,
 * smooths its heights and files its segments in square cells. Near then reads a single cell, so it
 * knows only the ways laid before it is asked. The trodden places are shared by successive calls
 * of Join, so the order of those calls shapes the net.
 */
namespace World;

/// <summary>Ways that people would have made: they climb gently, avoid water, and later ones join earlier ones.</summary>
public sealed class Ways
{
    /// <summary>
    /// Heights runs parallel to Points. Width is measured from the middle line to the edge, so the
    /// whole way is twice as wide.
    /// </summary>
    public sealed record Way(Vector2[] Points, float[] Heights, float Width);
    public readonly List<Way> All = [];
    readonly Dictionary<(int, int), List<(Way Way, int Segment)>> _cells = [];
    readonly Func<float, float, float> _height;
    readonly Func<float, float, bool> _wet;
    const float Step = 45, Reach = 90;
    readonly Area _area;
    readonly int _wide, _deep;
    /// <summary>
    /// Set by Join alone: a line given straight to Lay does not draw later ways towards it.
    /// </summary>
    readonly bool[] _trodden;

    public Ways(Func<float, float, float> height, Func<float, float, bool> wet, Area area)
    {
        (_height, _wet, _area) = (height, wet, area);
        _wide = (int)((area.X1 - area.X0) / Step) + 1;
        _deep = (int)((area.Z1 - area.Z0) / Step) + 1;
        _trodden = new bool[_wide * _deep];
    }

    /// <summary>
    /// Nearest grid place; what lies outside the area falls to the border.
    /// </summary>
    int Cell(Vector2 p) => Math.Clamp((int)MathF.Round((p.Y - _area.Z0) / Step), 0, _deep - 1) * _wide
        + Math.Clamp((int)MathF.Round((p.X - _area.X0) / Step), 0, _wide - 1);

    Vector2 Place(int i, int j) => new(_area.X0 + i * Step, _area.Z0 + j * Step);

    public void Join(Vector2 from, Vector2 to, float width = 17)
    {
        var cost = new float[_wide * _deep];
        Array.Fill(cost, float.MaxValue);
        var back = new int[_wide * _deep];
        var lies = new (float Height, bool IsWet)?[_wide * _deep];   // each place is looked at from all sides
        var queue = new PriorityQueue<int, float>();
        int start = Cell(from), end = Cell(to);
        cost[start] = 0;
        // Marks the start, where the walk back along the route ends.
        back[start] = -1;
        queue.Enqueue(start, 0);
        while (queue.TryDequeue(out int at, out _) && at != end)
        {
            int i = at % _wide, j = at / _wide;
            var p = Place(i, j);
            float y = Look(i, j).Height;
            for (int dj = -2; dj <= 2; dj++) for (int di = -2; di <= 2; di++)
            {
                // Leaves 16 moves: the eight neighbours and the eight knight's moves, such as (2,
                // 1). A step like (2, 0) or (2, 2) would only repeat a shorter one while skipping
                // the place between.
                if (di == 0 && dj == 0 || Math.Abs(di) == 2 && dj % 2 == 0 || Math.Abs(dj) == 2 && di % 2 == 0) continue;
                int a = i + di, b = j + dj;
                if (a < 0 || b < 0 || a >= _wide || b >= _deep) continue;
                var q = Place(a, b);
                var (height, isWet) = Look(a, b);
                float length = Vector2.Distance(p, q), climb = MathF.Abs(height - y) / length;
                // Price per unit of length grows with the square of the climb: 0.1 gives a factor
                // of 1.6 and 0.5 gives 16, with 30 more beyond that. Water adds 25, so it is
                // crossed only where going round costs more. Trodden places cost 0.55 of the
                // price, which pulls later ways onto earlier ones.
                float price = length * (1 + 60 * climb * climb + (climb > 0.5f ? 30 : 0) + (isWet ? 25 : 0)) * (_trodden[b * _wide + a]
                    ? 0.55f : 1) * (0.85f + 0.3f * Noise.Hash((int)MathF.Round(q.X / Step) + 63, (int)MathF.Round(q.Y / Step) + 63, 71));
                if (cost[at] + price >= cost[b * _wide + a]) continue;
                cost[b * _wide + a] = cost[at] + price;
                back[b * _wide + a] = at;
                queue.Enqueue(b * _wide + a, cost[b * _wide + a] + Vector2.Distance(q, to) * 0.5f);
            }
        }
        var line = new List<Vector2> { to };
        // The grid places of both ends are left out, since the exact from and to stand in for
        // them. If both fall on one place, the line is just those two points.
        for (int k = back[end]; k >= 0 && back[k] >= 0; k = back[k])
        {
            line.Add(Place(k % _wide, k / _wide));
            _trodden[k] = true;
        }
        line.Add(from);
        line.Reverse();
        Lay([.. line], width);

        (float Height, bool IsWet) Look(int i, int j)
        {
            var p = Place(i, j);
            return lies[j * _wide + i] ??= (_height(p.X, p.Y), _wet(p.X, p.Y));
        }
    }

    /// <summary>Rounds the corners, evens out the heights and remembers where the way runs.</summary>
    public void Lay(Vector2[] line, float width)
    {
        // Each round replaces a corner by points at a quarter and three quarters of its pieces and
        // keeps both ends, doubling the count: 2 points become 16 after three rounds. The line
        // must hold at least one point.
        for (int round = 0; round < 3; round++)
        {
            var soft = new List<Vector2> { line[0] };
            for (int i = 0; i + 1 < line.Length; i++)
            {
                soft.Add(Vector2.Lerp(line[i], line[i + 1], 0.25f));
                soft.Add(Vector2.Lerp(line[i], line[i + 1], 0.75f));
            }
            soft.Add(line[^1]);
            line = [.. soft];
        }
        var even = new List<Vector2> { line[0] };
        // Points closer than 14 to the last one kept are dropped, the end included, so a way may
        // stop a little short of it. The next line still guarantees one segment.
        foreach (var p in line) if (Vector2.Distance(p, even[^1]) > 14) even.Add(p);
        if (even.Count < 2) even.Add(line[^1]);
        var heights = even.Select(p => _height(p.X, p.Y)).ToArray();
        var smooth = new float[heights.Length];
        for (int i = 0; i < smooth.Length; i++)
        {
            float sum = 0, weight = 0;
            for (int k = -7; k <= 7; k++)
            {
                // Past the ends the end height is repeated, so the weights, 1 up to 8 and down
                // again, add up to 64 everywhere. Reading from the unsmoothed heights keeps
                // results from feeding into each other.
                int q = Math.Clamp(i + k, 0, smooth.Length - 1);
                float w = 8 - MathF.Abs(k);
                sum += heights[q] * w;
                weight += w;
            }
            smooth[i] = sum / weight;
        }
        var way = new Way([.. even], smooth, width);
        All.Add(way);
        for (int s = 0; s + 1 < even.Count; s++)
        {
            // The box around a segment is widened by Reach and entered in every cell of 100 it
            // touches. That is why Near can look at one cell and still find each segment within 90
            // of its middle line; lowering Reach shortens that range.
            Vector2 a = Vector2.Min(even[s], even[s + 1]) - new Vector2(Reach), b = Vector2.Max(even[s], even[s + 1]) + new Vector2(Reach);
            for (int j = (int)MathF.Floor(a.Y / 100); j <= (int)MathF.Floor(b.Y / 100); j++)
                for (int i = (int)MathF.Floor(a.X / 100); i <= (int)MathF.Floor(b.X / 100); i++)
                {
                    if (!_cells.TryGetValue((i, j), out var list)) _cells[(i, j)] = list = [];
                    list.Add((way, s));
                }
        }
    }

    /// <summary>Which part of a straight piece lies before the point of it that is nearest to a place.</summary>
    public static float Along(Vector2 place, Vector2 start, Vector2 piece) =>
        Math.Clamp(Vector2.Dot(place - start, piece) / MathF.Max(piece.LengthSquared(), 0.01f), 0, 1);

    /// <summary>Distance beyond the edge of the nearest way (negative on it), and the way's height there.</summary>
    public (float Away, float Height) Near(float x, float z)
    {
        // 999 means that no way is near; the height 0 then says nothing.
        if (!_cells.TryGetValue(((int)MathF.Floor(x / 100), (int)MathF.Floor(z / 100)), out var list)) return (999, 0);
        float best = 999, sum = 0, weight = 0;
        var p = new Vector2(x, z);
        foreach (var (way, s) in list)
        {
            Vector2 a = way.Points[s], ab = way.Points[s + 1] - a;
            float t = Along(p, a, ab);
            // Adding the width back gives the distance to the middle line, and its fourth power
            // makes the nearest way dominate: 10 against 20 weighs 16 to 1. Where ways meet, their
            // heights blend instead of jumping. The floor of 1 avoids a division by zero on the
            // line itself.
            float d = Vector2.Distance(p, a + ab * t) - way.Width, w = 1 / MathF.Pow(MathF.Max(d + way.Width, 1), 4);
            best = MathF.Min(best, d);
            sum += w * float.Lerp(way.Heights[s], way.Heights[s + 1], t);
            weight += w;
        }
        return (best, sum / weight);
    }
}
