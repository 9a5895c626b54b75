using System.Runtime.CompilerServices;

namespace Client;

// How far it is to one place from all around it. A finer search that knows this goes straight there, also round houses and over stairs.
public sealed partial class QelWorldNavGrid
{
    const int MostMeasured = 16000, Anywhere = -1;

    float _measuredTo;

    /// <summary>From the goal outwards until the start is reached. False when no way leads there. Holds until the next search.</summary>
    /// <param name="goal">Where all the ways end.</param>
    /// <param name="start">Where one of them begins.</param>
    /// <param name="min">The lowest x and z of this one.</param>
    /// <param name="max">The highest ones.</param>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]   // as the search for a path
    internal bool TryMeasureWays(Vector3 goal, Vector3 start, out Vector3 min, out Vector3 max)
    {
        (min, max) = (start, start);
        WorldToCell(goal.X, goal.Z, out int gx, out int gz);
        WorldToCell(start.X, start.Z, out int sx, out int sz);
        if (!FindNearestWalkableCell(gx, gz, out gx, out gz, 2) || !FindNearestWalkableCell(sx, sz, out sx, out sz, 2)) return false;
        int from = gx + gz * Width, to = sx + sz * Width;
        BeginSearch();
        (_visitedGen[from], _gScore[from], _parent[from]) = (_genCounter, 0, -1);
        HeapPush(from, 0);
        for (int n = 0; n < MostMeasured && _heapCount > 0; n++)
        {
            int cell = HeapPop();
            _measuredTo = _gScore[cell];
            if (cell != to)
            {
                Expand(cell, Anywhere);
                continue;
            }
            for (; cell >= 0; cell = _parent[cell])
            {
                var place = CellToWorld(cell % Width, cell / Width);
                (min, max) = (Vector3.Min(min, place), Vector3.Max(max, place));
            }
            return true;
        }
        return false;
    }

    /// <summary>How far it is from here; where nothing was measured, at least so far.</summary>
    internal float MeasuredWay(float wx, float wz)
    {
        float least = float.MaxValue, farthest = _measuredTo / Optimism * CellSize;
        for (int i = 0; i < 4; i++)   // between the middles of four cells
        {
            if (!WorldToCell(wx + (i % 2 - 0.5f) * CellSize, wz + (i / 2 - 0.5f) * CellSize, out int x, out int z)) continue;
            int cell = x + z * Width;
            if (_flags[cell] == 0) continue;
            var middle = CellToWorld(x, z);
            float way = _visitedGen[cell] == _genCounter ? MathF.Min(_gScore[cell] / Optimism * CellSize, farthest) : farthest;
            least = MathF.Min(least, way + Vector2.Distance(new(wx, wz), new(middle.X, middle.Z)));
        }
        return MathF.Min(least, farthest + CellSize);
    }
}
