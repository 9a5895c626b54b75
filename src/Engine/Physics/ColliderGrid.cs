using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;

namespace Engine;

/// <summary>
/// The ground cells under a box, by which colliders near it are found (broad phase). They wrap around, as the world has no edge, so that a grid is
/// looked through once at most.
/// </summary>
readonly record struct GroundCells(int X0, int Z0, int X1, int Z1)
{
    public const float Size = 60;
    public const int Around = 256;

    const float Farthest = 1 << 30;   // a damaged number beyond the last cell would be followed by endless others

    public static GroundCells Under(Vector3 min, Vector3 max)
    {
        var exact = Vector128.Create(min.X, min.Z, max.X, max.Z) * (1 / Size);
        var at = Vector128.ConvertToInt32(Vector128.Floor(Vector128.ClampNative(exact, Vector128.Create(-Farthest), Vector128.Create(Farthest))));
        var (x, z) = (at.GetElement(0), at.GetElement(1));
        return new(x, z, (int)Math.Min(at.GetElement(2), (long)x + Around - 1), (int)Math.Min(at.GetElement(3), (long)z + Around - 1));
    }

    public static int Key(int x, int z) => (x & Around - 1) * Around + (z & Around - 1);
}

/// <summary>
/// Colliders by the ground cells under their bounds; very wide ones are always asked. Each cell knows which of its 8 × 8 parts are built on,
/// so most questions end before any collider is looked at.
/// </summary>
/// <param name="isFine">For things that stand still. Who walks would have to change the parts all the time: there a cell is built on whole.</param>
sealed class ColliderGrid(bool isFine)
{
    const float Part = GroundCells.Size / 8;
    const int MostCells = 64, Count = GroundCells.Around * GroundCells.Around;

    /// <summary>The bounds lie beside each other: of most colliders in a cell nothing else is ever looked at.</summary>
    readonly record struct Seat(Collider Collider, Vector3 Min, Vector3 Max);

    readonly List<Seat>?[] _cells = new List<Seat>?[Count];
    readonly ulong[] _built = new ulong[Count];
    readonly List<Seat> _wide = [];

    /// <summary>The parts of a cell that a box covers: bytes from low to high z, their bits from low to high x.</summary>
    static ulong PartsOf(int x, int z, Vector3 min, Vector3 max)
    {
        const float size = GroundCells.Size;
        int x0 = PartAt(min.X - x * size), x1 = PartAt(max.X - x * size), z0 = PartAt(min.Z - z * size), z1 = PartAt(max.Z - z * size);
        ulong columns = (0xFFul >> (7 - x1) & 0xFFul << x0) * 0x0101010101010101;
        return columns & ulong.MaxValue << 8 * z0 & ulong.MaxValue >> 8 * (7 - z1);
    }

    static int PartAt(float v) => Math.Clamp((int)(v * (1 / Part)), 0, 7);

    public void Insert(Collider c)
    {
        var (x0, z0, x1, z1) = c.Cells = GroundCells.Under(c.Solid.Min, c.Solid.Max);
        c.IsWide = (x1 - x0 + 1) * (z1 - z0 + 1) > MostCells;
        var seat = new Seat(c, c.Solid.Min, c.Solid.Max);
        if (c.IsWide)
        {
            _wide.Add(seat);
            return;
        }
        for (int x = x0; x <= x1; x++)
        {
            for (int z = z0; z <= z1; z++)
            {
                (_cells[GroundCells.Key(x, z)] ??= new(8)).Add(seat);
                _built[GroundCells.Key(x, z)] |= isFine ? PartsOf(x, z, c.Solid.Min, c.Solid.Max) : ulong.MaxValue;
            }
        }
    }

    public void Take(Collider c)
    {
        if (c.IsWide)
        {
            _wide.RemoveAt(SeatOf(_wide, c));
            return;
        }
        var (x0, z0, x1, z1) = c.Cells;
        for (int x = x0; x <= x1; x++)
        {
            for (int z = z0; z <= z1; z++)
            {
                var left = _cells[GroundCells.Key(x, z)]!;
                int seat = SeatOf(left, c);
                left[seat] = left[^1];
                left.RemoveAt(left.Count - 1);
                if (left.Count == 0) _built[GroundCells.Key(x, z)] = 0;
            }
        }
    }

    /// <summary>Who walks about mostly stays in its cells: then only the bounds are new. False: take it out and put it in again.</summary>
    public bool TryFollow(Collider c)
    {
        if (c.IsWide || c.Cells != GroundCells.Under(c.Solid.Min, c.Solid.Max)) return false;
        var (x0, z0, x1, z1) = c.Cells;
        for (int x = x0; x <= x1; x++)
        {
            for (int z = z0; z <= z1; z++)
            {
                var cell = _cells[GroundCells.Key(x, z)]!;
                cell[SeatOf(cell, c)] = new(c, c.Solid.Min, c.Solid.Max);
            }
        }
        return true;
    }

    static int SeatOf(List<Seat> seats, Collider c)
    {
        int at = 0;
        while (!ReferenceEquals(seats[at].Collider, c)) at++;
        return at;
    }

    /// <param name="cells">Those under the box.</param>
    public void Collect(in GroundCells cells, Vector3 min, Vector3 max, int stamp, ref Collider[] near, ref int count)
    {
        Collect(_wide, min, max, stamp, ref near, ref count);
        var (x0, z0, x1, z1) = cells;
        for (int x = x0; x <= x1; x++)
            for (int z = z0; z <= z1; z++)
                if (IsBuilt(x, z, min, max)) Collect(_cells[GroundCells.Key(x, z)]!, min, max, stamp, ref near, ref count);
    }

    /// <summary>Whether anything solid reaches into a box, leaving out kinds that share a bit with these.</summary>
    public bool HasAny(in GroundCells cells, Vector3 min, Vector3 max, int ignoredKinds)
    {
        if (HasAny(_wide, min, max, ignoredKinds)) return true;
        var (x0, z0, x1, z1) = cells;
        for (int x = x0; x <= x1; x++)
            for (int z = z0; z <= z1; z++)
                if (IsBuilt(x, z, min, max) && HasAny(_cells[GroundCells.Key(x, z)]!, min, max, ignoredKinds)) return true;
        return false;
    }

    bool IsBuilt(int x, int z, Vector3 min, Vector3 max)
    {
        ulong built = _built[GroundCells.Key(x, z)];
        return built != 0 && (built & PartsOf(x, z, min, max)) != 0;
    }

    static bool HasAny(List<Seat> seats, Vector3 min, Vector3 max, int ignoredKinds)
    {
        foreach (ref readonly var seat in CollectionsMarshal.AsSpan(seats))
        {
            if (!Boxes.Meet(seat.Min, seat.Max, min, max)) continue;
            var c = seat.Collider;
            if (!c.IsTrigger && (c.Kind & ignoredKinds) == 0 && c.Solid.MayReachInto(min, max)) return true;
        }
        return false;
    }

    static void Collect(List<Seat> seats, Vector3 min, Vector3 max, int stamp, ref Collider[] near, ref int count)
    {
        foreach (ref readonly var seat in CollectionsMarshal.AsSpan(seats))
        {
            if (!Boxes.Meet(seat.Min, seat.Max, min, max) || seat.Collider.Stamp == stamp) continue;
            seat.Collider.Stamp = stamp;
            if (count == near.Length) Array.Resize(ref near, 2 * count);
            near[count++] = seat.Collider;
        }
    }
}
