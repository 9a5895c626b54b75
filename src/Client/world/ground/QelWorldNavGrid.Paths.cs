using System.Runtime.CompilerServices;

namespace Client;

// Paths: a search from cell to cell, then straight lines over as many of them as the ground allows. Scratch arrays belong to the grid, so one
// search runs at a time; a search number in place of clearing them.
public sealed partial class QelWorldNavGrid
{
    const int MostExpansions = 140000, LargestHeap = 131072, LongestTrace = 4096, LongestLine = 18, DirectCells = 14;
    const float Optimism = 0.85f;   // the estimate never exceeds the price of good ground

    static readonly (int X, int Z, float Cost)[] Neighbours =
    [
        (-1, 0, 1), (1, 0, 1), (0, -1, 1), (0, 1, 1), (-1, -1, 1.4142f), (1, -1, 1.4142f), (-1, 1, 1.4142f), (1, 1, 1.4142f),
    ];

    readonly float[] _gScore, _heapF;
    readonly int[] _parent, _visitedGen, _heapNode;
    readonly List<int> _trace = [];
    int _genCounter, _heapCount;

    /// <summary>
    /// Fills the list with the way to the goal, or to the reachable cell nearest to it. False when there is no way that leads closer.
    /// </summary>
    public bool FindPath(Vector3 startWorld, Vector3 goalWorld, List<Vector3> outWaypoints)
    {
        outWaypoints.Clear();
        WorldToCell(startWorld.X, startWorld.Z, out int sx, out int sz);
        WorldToCell(goalWorld.X, goalWorld.Z, out int gx, out int gz);
        if (!FindNearestWalkableCell(sx, sz, out sx, out sz, 16) || !FindNearestWalkableCell(gx, gz, out gx, out gz, 18)) return false;
        bool isNear = Math.Abs(sx - gx) <= DirectCells && Math.Abs(sz - gz) <= DirectCells;
        if ((sx, sz) == (gx, gz) || isNear && HasWalkableLineOfSight(sx, sz, gx, gz, true))
        {
            outWaypoints.Add(goalWorld);
            return true;
        }
        int start = sx + sz * Width, goal = gx + gz * Width;
        int target = Search(start, goal);
        if (target == start) return false;
        Trace(target, start);
        Smooth(outWaypoints, goalWorld, target == goal);
        return outWaypoints.Count > 0;
    }

    /// <summary>The goal, or the closest cell that was reached.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]   // or the runtime would compile it anew in the middle of a click
    int Search(int start, int goal)
    {
        BeginSearch();
        (_visitedGen[start], _gScore[start], _parent[start]) = (_genCounter, 0, -1);
        HeapPush(start, Estimate(start, goal));
        int closest = start;
        long closestGap = SquaredGap(start, goal);
        for (int n = 0; n < MostExpansions && _heapCount > 0; n++)
        {
            int cell = HeapPop();
            if (cell == goal) return goal;
            long gap = SquaredGap(cell, goal);
            if (gap < closestGap) (closest, closestGap) = (cell, gap);
            Expand(cell, goal);
        }
        return closest;
    }

    void BeginSearch()
    {
        if (_genCounter == int.MaxValue)
        {
            Array.Clear(_visitedGen);
            _genCounter = 0;
        }
        _genCounter++;
        _heapCount = 0;
    }

    void Expand(int cell, int goal)
    {
        int cx = cell % Width, cz = cell / Width;
        foreach (var (dx, dz, cost) in Neighbours)
        {
            int x = cx + dx, z = cz + dz;
            if (!IsInside(x, z)) continue;
            int next = x + z * Width;
            if (_flags[next] == 0) continue;
            if (dx != 0 && dz != 0 && (_flags[x + cz * Width] == 0 || _flags[cx + z * Width] == 0)) continue;
            float price = _gScore[cell] + cost * (_flags[next] is 2 or 3 || goal == Anywhere ? Optimism : 1.45f);
            if (_visitedGen[next] == _genCounter && price >= _gScore[next]) continue;
            (_visitedGen[next], _gScore[next], _parent[next]) = (_genCounter, price, cell);
            HeapPush(next, price + Estimate(next, goal));
        }
    }

    long SquaredGap(int a, int b)
    {
        long dx = a % Width - b % Width, dz = a / Width - b / Width;
        return dx * dx + dz * dz;
    }

    float Estimate(int cell, int goal) => goal == Anywhere ? 0 : Optimism * MathF.Sqrt(SquaredGap(cell, goal));

    /// <summary>Cells from the start to the target.</summary>
    void Trace(int target, int start)
    {
        _trace.Clear();
        for (int cell = target; cell >= 0 && cell != start && _trace.Count < LongestTrace; cell = _parent[cell]) _trace.Add(cell);
        _trace.Add(start);
        _trace.Reverse();
    }

    void Smooth(List<Vector3> into, Vector3 goalWorld, bool reachesGoal)
    {
        int last = _trace.Count - 1;
        for (int anchor = 0; anchor < last;)
        {
            int next = Farthest(anchor, last);
            into.Add(next == last && reachesGoal ? goalWorld : CellToWorld(_trace[next] % Width, _trace[next] / Width));
            anchor = next;
        }
    }

    int Farthest(int anchor, int last)
    {
        for (int u = Math.Min(last, anchor + LongestLine); u >= anchor + 2; u--)
        {
            bool overBridge = false;
            for (int i = anchor; i <= u && !overBridge; i++) overBridge = _flags[_trace[i]] == 3;
            if (overBridge && u - anchor > 2) continue;
            int a = _trace[anchor], b = _trace[u];
            if (HasWalkableLineOfSight(a % Width, a / Width, b % Width, b / Width, !overBridge)) return u;
        }
        return anchor + 1;
    }

    /// <summary>A straight walk between two cells that cuts no corner and, where asked, keeps off the bank beside blocked cells.</summary>
    internal bool HasWalkableLineOfSight(int x0, int z0, int x1, int z1, bool requireSafeBankClearance)
    {
        int dx = Math.Abs(x1 - x0), dz = Math.Abs(z1 - z0), sx = x1 > x0 ? 1 : -1, sz = z1 > z0 ? 1 : -1, e = dx - dz;
        while (true)
        {
            if (!IsInside(x0, z0) || _flags[x0 + z0 * Width] == 0) return false;
            if (requireSafeBankClearance && _flags[x0 + z0 * Width] != 3 && IsBank(x0, z0)) return false;
            if (x0 == x1 && z0 == z1) return true;
            int e2 = 2 * e, oldX = x0, oldZ = z0;
            if (e2 > -dz)
            {
                e -= dz;
                x0 += sx;
            }
            if (e2 < dx)
            {
                e += dx;
                z0 += sz;
            }
            if (x0 != oldX && z0 != oldZ && (IsBlocked(oldX, z0) || IsBlocked(x0, oldZ))) return false;
        }
    }

    /// <summary>Whether a straight way enters no blocked cell. Where it begins doesn't count: who stands there wants out.</summary>
    internal bool IsOpenBetween(Vector3 from, Vector3 to)
    {
        WorldToCell(from.X, from.Z, out int x, out int z);
        WorldToCell(to.X, to.Z, out int lastX, out int lastZ);
        var (way, corner) = (to - from, CellToWorld(x, z) - from);
        int stepX = Math.Sign(way.X), stepZ = Math.Sign(way.Z);
        // the shares of the way after which it comes into the next column and the next row
        float nextX = stepX == 0 ? float.MaxValue : (corner.X + stepX * CellSize / 2) / way.X, perX = CellSize / MathF.Abs(way.X);
        float nextZ = stepZ == 0 ? float.MaxValue : (corner.Z + stepZ * CellSize / 2) / way.Z, perZ = CellSize / MathF.Abs(way.Z);
        for (int left = Math.Abs(lastX - x) + Math.Abs(lastZ - z); left > 0; left--)
        {
            if (nextX < nextZ) (x, nextX) = (x + stepX, nextX + perX);
            else (z, nextZ) = (z + stepZ, nextZ + perZ);
            if (!IsInside(x, z) || _flags[x + z * Width] == 0) return false;
        }
        return true;
    }

    bool IsBlocked(int x, int z) => IsInside(x, z) && _flags[x + z * Width] == 0;
    bool IsBank(int x, int z) => IsBlocked(x - 1, z) || IsBlocked(x + 1, z) || IsBlocked(x, z - 1) || IsBlocked(x, z + 1);

    void HeapPush(int node, float f)
    {
        if (_heapCount == _heapNode.Length) return;
        int at = _heapCount++;
        while (at > 0 && _heapF[(at - 1) / 2] > f)
        {
            int above = (at - 1) / 2;
            (_heapNode[at], _heapF[at]) = (_heapNode[above], _heapF[above]);
            at = above;
        }
        (_heapNode[at], _heapF[at]) = (node, f);
    }

    int HeapPop()
    {
        int root = _heapNode[0];
        int node = _heapNode[--_heapCount];
        float f = _heapF[_heapCount];
        int at = 0;
        while (true)
        {
            int child = at * 2 + 1;
            if (child >= _heapCount) break;
            if (child + 1 < _heapCount && _heapF[child + 1] < _heapF[child]) child++;
            if (_heapF[child] >= f) break;
            (_heapNode[at], _heapF[at]) = (_heapNode[child], _heapF[child]);
            at = child;
        }
        (_heapNode[at], _heapF[at]) = (node, f);
        return root;
    }
}
