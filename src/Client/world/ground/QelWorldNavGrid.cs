/*
 * Holds the baked walking grid of one map cluster and translates between world places and cells.
 * TryRead checks the header and length before the private constructor splits the bytes into flags,
 * land heights and water heights. Those stay unchanged afterwards, while the search arrays created
 * with them are scratch space for one search at a time. All the per-cell arrays share the index x
 * + z * Width, and whoever reads them must first make sure that the cell is inside.
 */
using System.Buffers.Binary;

namespace Client;

/// <summary>
/// The baked map of where one can walk in a map cluster (navigation grid), with the heights of land and water. Cells run with world x and z. Whoever
/// makes the maps finds his ways on it as the game does.
/// </summary>
public sealed partial class QelWorldNavGrid
{
    /// <summary>
    /// Four bytes of signature and seven integers make 32. A cell takes one byte of flag and two
    /// each for land and water height.
    /// </summary>
    const int HeaderBytes = 32, BytesPerCell = 5;
    internal const int RegionSize = 1920;
    const int NoHeight = -20000, NoCentre = -30000;

    readonly byte[] _flags;
    readonly short[] _terY, _watY;

    public string ClusterName { get; }
    public int OriginRx { get; }
    public int OriginRy { get; }
    public int MinRx { get; }
    public int MaxRx { get; }
    public int MinRy { get; }
    public int MaxRy { get; }
    public int CellsPerReg { get; }
    public int Width { get; }
    public int Height { get; }
    public float CellSize { get; }

    internal static bool TryRead(string clusterName, ReadOnlySpan<byte> bytes, [NotNullWhen(true)] out QelWorldNavGrid? grid)
    {
        grid = null;
        if (bytes.Length < HeaderBytes || !bytes.StartsWith("QLNV"u8)) return false;
        Span<int> header = stackalloc int[7];
        for (int i = 0; i < 7; i++) header[i] = BinaryPrimitives.ReadInt32LittleEndian(bytes[(4 + i * 4)..]);
        // Widened to long before subtracting, since extreme values in a damaged header would
        // overflow an int. Both ends count: regions 3 to 5 are three columns.
        long columns = (long)header[3] - header[2] + 1, rows = (long)header[5] - header[4] + 1, perRegion = header[6];
        if (columns is < 1 or > 1000 || rows is < 1 or > 1000 || perRegion is < 1 or > 4096) return false;
        long cells = columns * perRegion * rows * perRegion;
        // Also keeps the cell count within an int, on which the constructor's plain int products
        // rely. Surplus bytes are ignored.
        if (bytes.Length < HeaderBytes + cells * BytesPerCell) return false;
        grid = new(clusterName, header, bytes[HeaderBytes..]);
        return true;
    }

    QelWorldNavGrid(string clusterName, ReadOnlySpan<int> header, ReadOnlySpan<byte> cells)
    {
        ClusterName = clusterName;
        (OriginRx, OriginRy) = (header[0], header[1]);
        (MinRx, MaxRx, MinRy, MaxRy, CellsPerReg) = (header[2], header[3], header[4], header[5], header[6]);
        Width = CellsPerReg * (MaxRx - MinRx + 1);
        Height = CellsPerReg * (MaxRy - MinRy + 1);
        CellSize = (float)RegionSize / CellsPerReg;
        int count = Width * Height;
        // The values lie in blocks, not cell by cell: with 100 cells, flags take bytes 0 to 99,
        // land 100 to 299 and water 300 to 499.
        _flags = cells[..count].ToArray();
        _terY = Heights(cells.Slice(count, count * 2));
        _watY = Heights(cells.Slice(count * 3, count * 2));
        (_gScore, _parent, _visitedGen) = (new float[count], new int[count], new int[count]);
        // On large grids the heap is smaller than the grid; HeapPush drops what no longer fits.
        int heap = Math.Min(count + 4, LargestHeap);
        (_heapNode, _heapF) = (new int[heap], new float[heap]);
    }

    static short[] Heights(ReadOnlySpan<byte> bytes)
    {
        var heights = new short[bytes.Length / 2];
        for (int i = 0; i < heights.Length; i++) heights[i] = BinaryPrimitives.ReadInt16LittleEndian(bytes[(i * 2)..]);
        return heights;
    }

    /// <summary>False outside the grid; the cell is told all the same.</summary>
    internal bool WorldToCell(float wx, float wz, out int cx, out int cz)
    {
        // Floor, not a plain cast, which would round towards zero and put places just outside the
        // low edge into cell 0. World 0 lies at the low edge of region OriginRx.
        cx = (int)MathF.Floor((wx / RegionSize + OriginRx - MinRx) * CellsPerReg);
        cz = (int)MathF.Floor((wz / RegionSize + OriginRy - MinRy) * CellsPerReg);
        return IsInside(cx, cz);
    }

    /// <summary>
    /// The middle of the cell, hence the half: with 96 cells to a region and MinRx equal to
    /// OriginRx, column 0 gives x = 10. Cells outside are placed too, at height 0.
    /// </summary>
    internal Vector3 CellToWorld(int cx, int cz)
    {
        int height = IsInside(cx, cz) ? _terY[cx + cz * Width] : NoCentre;
        return new(((cx + 0.5f) / CellsPerReg + MinRx - OriginRx) * RegionSize, height <= NoCentre ? 0 : height,
            ((cz + 0.5f) / CellsPerReg + MinRy - OriginRy) * RegionSize);
    }

    /// <summary>
    /// A negative number becomes a huge unsigned one, so one comparison tests both ends.
    /// </summary>
    bool IsInside(int cx, int cz) => (uint)cx < (uint)Width && (uint)cz < (uint)Height;

    /// <summary>0 blocked, 1 walkable at a price, 2 walkable, 3 bridge.</summary>
    public byte GetCellFlag(float wx, float wz) => WorldToCell(wx, wz, out int cx, out int cz) ? _flags[cx + cz * Width] : (byte)0;

    public bool IsBridgeArea(float wx, float wz) => GetCellFlag(wx, wz) == 3;

    public bool TryGetWaterLevel(float wx, float wz, out float waterY)
    {
        waterY = -32000;
        // The cell must be known to be inside before it is used as an index, so the order of the
        // two tests matters.
        if (!WorldToCell(wx, wz, out int cx, out int cz) || _watY[cx + cz * Width] <= NoHeight) return false;
        waterY = _watY[cx + cz * Width];
        return true;
    }

    public bool TryGetBakedTerrainY(float wx, float wz, out float terrainY)
    {
        terrainY = 0;
        if (!WorldToCell(wx, wz, out int cx, out int cz) || _terY[cx + cz * Width] <= NoHeight) return false;
        terrainY = _terY[cx + cz * Width];
        return true;
    }
}
