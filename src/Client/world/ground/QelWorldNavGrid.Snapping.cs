namespace Client;

// The nearest place where one can stand, searched in square rings.
public sealed partial class QelWorldNavGrid
{
    /// <summary>
    /// Good ground under the point keeps it where it is; else it moves to the nearest good cell, or to a poor one where there is no good one.
    /// </summary>
    public bool TryFindNearestWalkableWorldPos(Vector3 worldPos, out Vector3 snappedPos, int maxCellRadius)
    {
        snappedPos = worldPos;
        WorldToCell(worldPos.X, worldPos.Z, out int cx, out int cz);
        (cx, cz) = Clamped(cx, cz);
        if (_flags[cx + cz * Width] > 1)
        {
            snappedPos = worldPos with { Y = CellToWorld(cx, cz).Y };
            return true;
        }
        if (!FindInRings(cx, cz, 0, maxCellRadius, leastFlag: 2, out int x, out int z)) return false;
        snappedPos = CellToWorld(x, z);
        return true;
    }

    /// <summary>The nearest cell that isn't blocked; the clamped cell itself when there is none.</summary>
    internal bool FindNearestWalkableCell(int cx, int cz, out int outX, out int outZ, int maxR)
    {
        (outX, outZ) = Clamped(cx, cz);
        return _flags[outX + outZ * Width] != 0 || FindInRings(outX, outZ, 1, maxR, leastFlag: 1, out outX, out outZ);
    }

    (int, int) Clamped(int cx, int cz) => (Math.Clamp(cx, 0, Width - 1), Math.Clamp(cz, 0, Height - 1));

    /// <summary>The first cell with at least this flag, else the first that isn't blocked, else the middle and false.</summary>
    bool FindInRings(int cx, int cz, int from, int to, int leastFlag, out int x, out int z)
    {
        (int X, int Z)? poor = null;
        to = Math.Min(to, Math.Max(Width, Height));
        for (int r = from; r <= to; r++)
        {
            for (int dx = -r; dx <= r; dx++)
            {
                for (int dz = -r; dz <= r; dz += Math.Abs(dx) == r || dz == r ? 1 : 2 * r)
                {
                    (x, z) = (cx + dx, cz + dz);
                    if (!IsInside(x, z)) continue;
                    int flag = _flags[x + z * Width];
                    if (flag >= leastFlag) return true;
                    if (flag > 0) poor ??= (x, z);
                }
            }
        }
        (x, z) = poor ?? (cx, cz);
        return poor != null;
    }
}
