using System.Runtime.CompilerServices;

namespace Client;

/// <summary>
/// Finds a way among everything that is solid but not on the map's own grid: a search over small cells (A*), each looked at when the search first
/// comes there, then straightened. The map's own grid tells it where to look first.
/// </summary>
/// <param name="most">Cells after which it gives up, at the latest.</param>
/// <param name="staysOnMap">It leads through no cell that the map's own grid calls blocked, as monsters walk; heroes may cut a corner.</param>
sealed class LocalPath(int most = int.MaxValue, bool staysOnMap = false)
{
    const int MostCells = 184, HeapSize = 65536, MostBack = 1536, Window = 18, MostGuided = 4000;
    const float OpenPrice = 0.82f, TightPrice = 1.3f, FarOff = 40, RoomBeside = 60;
    const byte Unknown = 0, Blocked = 1, Tight = 2, Open = 3, Deck = 4;

    static readonly (int X, int Z)[] Neighbours = [(-1, 0), (1, 0), (0, -1), (0, 1), (-1, -1), (1, -1), (-1, 1), (1, 1)];

    readonly byte[] _state = new byte[MostCells * MostCells];
    readonly float[] _cellY = new float[MostCells * MostCells], _cost = new float[MostCells * MostCells];
    readonly int[] _parent = new int[MostCells * MostCells];
    readonly PriorityQueue<(int From, int To), float> _open = new((int)Math.Min(8L * most, HeapSize));
    readonly List<Vector3> _back = [];

    QelWorldNavGrid? _grid;
    bool _isWide, _isMounted, _isGuided;
    float _minX, _minZ, _cell;
    int _width, _height;

    /// <summary>So much more of it than a hero needs beside walls.</summary>
    public float Room { get; set; }

    /// <param name="start">Where the body stands.</param>
    /// <param name="goal">Where it wants to.</param>
    /// <param name="grid">The map's own grid, which knows land and water.</param>
    /// <param name="isWide">Coarser cells over a larger area.</param>
    /// <param name="isMounted">A rider steps over a little less.</param>
    /// <param name="way">The way without its start.</param>
    /// <param name="isExact">The way ends at the goal, not just near it.</param>
    public bool TryBuildLocalPhysicsPath(Vector3 start, Vector3 goal, QelWorldNavGrid? grid, bool isWide, bool isMounted, List<Vector3> way,
        out bool isExact)
    {
        (_grid, _isWide, _isMounted) = (grid, isWide, isMounted);
        way.Clear();
        float distance = FlatWay.Distance(goal, start);
        isExact = distance < 6 || IsStraight(start, goal);
        if (isExact)
        {
            way.Add(goal);
            return true;
        }
        var (ix, iz) = LayCells(start, goal, distance);
        int first = ix + iz * _width;
        (_state[first], _cellY[first]) = (Tight, start.Y);
        var exact = goal with { Y = Obstacles.SampleLocalNavGroundY(goal.X, goal.Z, HeightNear(goal), grid) };
        if (FindNearestClearGoal(exact) is not { } last) return false;
        if (last == first)
        {
            way.Add(exact);
            return isExact = true;
        }
        int end = Search(first, last);
        isExact = end == last;
        if (end == first) return false;
        CollectBack(end, first, start);
        if (isExact && Obstacles.IsLocalEdgeClear(_back[^1], exact, 1.35f, true, isMounted)) _back[^1] = exact;
        Straighten(way);
        return way.Count > 0;
    }

    /// <summary>Who was sent far away was told no height.</summary>
    float HeightNear(Vector3 goal) =>
        _grid != null && _grid.TryGetBakedTerrainY(goal.X, goal.Z, out float land) && MathF.Abs(land - goal.Y) > FarOff ? land : goal.Y;

    /// <summary>Over start and goal and the way that the map's own grid knows between them, with room around.</summary>
    (int, int) LayCells(Vector3 start, Vector3 goal, float distance)
    {
        var (min, max) = (start, start);
        _isGuided = _grid != null && _grid.TryMeasureWays(goal, start, out min, out max);
        float margin = _isWide ? Math.Clamp(0.85f * distance, 680, 860) : Math.Clamp(0.58f * distance, 280, 420);
        Vector3 around = new(margin), beside = new(RoomBeside);
        min = Vector3.Min(min - beside, Vector3.Min(start, goal) - around);
        max = Vector3.Max(max + beside, Vector3.Max(start, goal) + around);
        float side = MathF.Max(max.X - min.X, max.Z - min.Z);
        _cell = _isWide ? Math.Clamp(side / 150, 11, 15.5f) : Math.Clamp(side / 155, 5.5f, 8.5f);
        int ix = Math.Clamp(Scalar.Round((start.X - min.X) / _cell), 4, 176), iz = Math.Clamp(Scalar.Round((start.Z - min.Z) / _cell), 4, 176);
        (_minX, _minZ) = (start.X - ix * _cell, start.Z - iz * _cell);
        _width = Math.Max(ix + 8, Math.Min((int)MathF.Ceiling((max.X - _minX) / _cell) + 2, MostCells));
        _height = Math.Max(iz + 8, Math.Min((int)MathF.Ceiling((max.Z - _minZ) / _cell) + 2, MostCells));
        (_width, _height) = (Math.Min(_width, MostCells), Math.Min(_height, MostCells));
        Array.Clear(_state, 0, _width * _height);
        Array.Fill(_cost, float.MaxValue, 0, _width * _height);
        return (ix, iz);
    }

    int ToCx(float x) => Math.Clamp(Scalar.Round((x - _minX) / _cell), 0, _width - 1);
    int ToCz(float z) => Math.Clamp(Scalar.Round((z - _minZ) / _cell), 0, _height - 1);

    Vector3 CellPos(int index) => new(_minX + _cell * (index % _width), _cellY[index], _minZ + _cell * (index / _width));

    byte EvalCell(int x, int z, float refY)
    {
        int index = x + z * _width;
        if (_state[index] != Unknown) return _state[index];
        float wx = _minX + _cell * x, wz = _minZ + _cell * z;
        if (Obstacles.TrySampleBridgeGroundY(wx, wz, refY, out float deck))
        {
            _cellY[index] = deck;
            return _state[index] = Deck;
        }
        if (_grid != null && _grid.GetCellFlag(wx, wz) == 0) return _state[index] = Blocked;
        var place = new Vector3(wx, Obstacles.SampleLocalNavGroundY(wx, wz, refY, _grid), wz);
        if (Obstacles.IsUnderWater(_grid, place)) return _state[index] = Blocked;
        _cellY[index] = place.Y;
        return _state[index] = !Obstacles.IsLocalPointBlocked(place, 5.5f + Room) ? Open   // most are: one question is enough
            : Obstacles.IsLocalPointBlocked(place, (_isWide ? 1.55f : 1.9f) + Room) ? Blocked : Tight;
    }

    /// <summary>The cell of the goal, or the closest around it from which the goal itself can be reached.</summary>
    int? FindNearestClearGoal(Vector3 exact)
    {
        int ox = ToCx(exact.X), oz = ToCz(exact.Z);
        int? walkable = null;
        for (int ring = 0; ring <= 7; ring++)
            for (int x = Math.Max(ox - ring, 0); x <= Math.Min(ox + ring, _width - 1); x++)
                for (int z = Math.Max(oz - ring, 0); z <= Math.Min(oz + ring, _height - 1); z++)
                {
                    if (Math.Max(Math.Abs(x - ox), Math.Abs(z - oz)) != ring || EvalCell(x, z, exact.Y) < Tight) continue;
                    int index = x + z * _width;
                    if (Obstacles.IsLocalEdgeClear(CellPos(index), exact, 1.25f, true, _isMounted)) return index;
                    if (ring > 0) walkable ??= index;
                }
        return walkable;
    }

    /// <summary>
    /// The last cell of the way: the goal, or the one that came closest. Whether a step can be taken is looked at when its turn comes: for most it
    /// never does.
    /// </summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]   // or the runtime would compile it anew in the middle of a click
    int Search(int first, int last)
    {
        _open.Clear();
        (_cost[first], _parent[first]) = (0, -1);
        Expand(first, last);
        int best = first, bestAway = Away(first, last), limit = Math.Min(most, _isGuided ? MostGuided : _isWide ? 18500 : 15500);
        for (int reached = 0; reached < limit && _open.TryDequeue(out var step, out _);)
        {
            var (from, to) = step;
            if (_cost[to] < float.MaxValue) continue;
            int x = to % _width, z = to / _width, dx = x - from % _width, dz = z - from / _width;
            bool isNew = _state[to] == Unknown;
            byte state = EvalCell(x, z, _cellY[from]);
            if (state == Tight && isNew)
            {
                Enqueue(from, to, last);   // dearer than it seemed
                continue;
            }
            if (state < Tight || from != first && CutsCorner(from, dx, dz) || !CanStep(from, to, state, from == first)) continue;
            (_cost[to], _parent[to]) = (_cost[from] + Price(from, to), from);
            if (to == last) return last;
            if (Away(to, last) is var away && away < bestAway) (best, bestAway) = (to, away);
            Expand(to, last);
            reached++;
        }
        return best;
    }

    void Expand(int from, int last)
    {
        int cx = from % _width, cz = from / _width;
        foreach (var (dx, dz) in Neighbours)
        {
            int x = cx + dx, z = cz + dz, to = x + z * _width;
            if (x < 0 || z < 0 || x >= _width || z >= _height || _state[to] == Blocked || _cost[to] < float.MaxValue) continue;
            Enqueue(from, to, last);
        }
    }

    void Enqueue(int from, int to, int last)
    {
        if (_open.Count < HeapSize) _open.Enqueue((from, to), _cost[from] + Price(from, to) + PriceAhead(to, last));
    }

    float Price(int from, int to) =>
        (_state[to] == Tight ? TightPrice : OpenPrice) * (from % _width != to % _width && from / _width != to / _width ? 1.4142f : 1);

    /// <summary>Rather too much along the measured way, so that few cells beside it are looked at.</summary>
    float PriceAhead(int from, int last)
    {
        float straight = 0.85f * MathF.Sqrt(Away(from, last));
        return _isGuided ? MathF.Max(straight, TightPrice / _cell * _grid!.MeasuredWay(CellPos(from).X, CellPos(from).Z)) : straight;
    }

    int Away(int index, int last)
    {
        int x = index % _width - last % _width, z = index / _width - last / _width;
        return x * x + z * z;
    }

    bool CutsCorner(int from, int dx, int dz)
    {
        int x = from % _width, z = from / _width;
        return dx != 0 && dz != 0 && (EvalCell(x + dx, z, _cellY[from]) < Tight || EvalCell(x, z + dz, _cellY[from]) < Tight);
    }

    bool CanStep(int from, int to, byte state, bool isFirst)
    {
        float rise = _cellY[to] - _cellY[from];
        bool isDeck = state == Deck || _state[from] == Deck;
        if (isDeck ? MathF.Abs(rise) > 16 : rise is < -8.5f or > 9.5f) return false;
        float radius = Room + (isFirst ? 1.35f : isDeck ? 1.45f : 1.7f);
        return MayCross(CellPos(from), CellPos(to)) && Obstacles.IsLocalEdgeClear(CellPos(from), CellPos(to), radius, isFirst, _isMounted);
    }

    bool MayCross(Vector3 from, Vector3 to) => !staysOnMap || _grid == null || _grid.IsOpenBetween(from, to);

    bool IsStraight(Vector3 from, Vector3 to) =>
        MayCross(from, to) && Obstacles.HasClearPhysicsLine(from, to, 2.25f + Room, _grid, _isMounted);

    void CollectBack(int end, int first, Vector3 start)
    {
        _back.Clear();
        for (int n = end; n >= 0 && n != first && _back.Count < MostBack; n = _parent[n]) _back.Add(CellPos(n));
        _back.Add(start);
        _back.Reverse();
    }

    void Straighten(List<Vector3> way)
    {
        for (int i = 0; i < _back.Count - 1;)
        {
            int next = i + 1;
            for (int k = Math.Min(_back.Count - 1, i + Window); k > i + 1; k--)
            {
                if (!IsStraight(_back[i], _back[k])) continue;
                next = k;
                break;
            }
            way.Add(_back[i = next]);
        }
    }
}
