/*
 * Keeps a rectangle of square cells, spread over a range of regions, in flat arrays that share one
 * index, x + z * Wide. At turns a world place into a cell and Middle turns a cell back into a
 * place. GridBaker writes into the arrays directly, and Save and Read carry them as raw bytes.
 */
using System.Runtime.InteropServices;

namespace Atlas;

/// <summary>The walking grid of a cluster: how good each cell is to walk, how high it lies, and the water over it.</summary>
public sealed class Grid(int originX, int originZ, int minX, int maxX, int minZ, int maxZ, int cells = 128)
{
    /// <summary>
    /// Shut has to stay 0, so that a new array, or one emptied by Array.Clear, is closed all over.
    /// </summary>
    public const byte Shut = 0, Dear = 1, Open = 2, Bridge = 3;
    /// <summary>
    /// Lies just under the -19999 to which baked heights are clamped, so that no baked height
    /// passes for a missing one.
    /// </summary>
    const short None = -20000;
    const float Region = World.Land.Region;
    public readonly int Wide = cells * (maxX - minX + 1), Deep = cells * (maxZ - minZ + 1);
    public readonly float Cell = Region / cells;
    public readonly byte[] Flags = new byte[cells * cells * (maxX - minX + 1) * (maxZ - minZ + 1)];

    public readonly short[] Heights = [.. Enumerable.Repeat(None, cells * cells * (maxX - minX + 1) * (maxZ - minZ + 1))],
        Waters = [.. Enumerable.Repeat(None, cells * cells * (maxX - minX + 1) * (maxZ - minZ + 1))];

    /// <summary>
    /// Floor rather than a bare cast, which would pull places just outside the edge into cell 0.
    /// With originX 10, minX 9 and 128 cells, x = 0 falls into cell 128. The result may lie outside
    /// the grid.
    /// </summary>
    public (int X, int Z) At(float x, float z) =>
        ((int)MathF.Floor((x / Region + originX - minX) * cells), (int)MathF.Floor((z / Region + originZ - minZ) * cells));

    public bool Has(int x, int z) => x >= 0 && z >= 0 && x < Wide && z < Deep;

    /// <summary>
    /// Needs a cell for which Has is true: an x beyond the row would read the height of another
    /// row. A cell without a height gets 0.
    /// </summary>
    public Vector3 Middle(int x, int z) => new(((x + 0.5f) / cells + minX - originX) * Region, Heights[x + z * Wide] is > None and var y ? y : 0,
        ((z + 0.5f) / cells + minZ - originZ) * Region);

    int Index(float x, float z)
    {
        var (i, j) = At(x, z);
        return Has(i, j) ? i + j * Wide : -1;
    }

    public byte Flag(float x, float z) => Index(x, z) is >= 0 and var i ? Flags[i] : Shut;
    public float? Land(float x, float z) => Index(x, z) is >= 0 and var i && Heights[i] > None ? Heights[i] : null;
    public float? Water(float x, float z) => Index(x, z) is >= 0 and var i && Waters[i] > None ? Waters[i] : null;

    /// <summary>The file that the game reads: header, flags, heights, water.</summary>
    public byte[] Save()
    {
        var stream = new MemoryStream();
        var to = new BinaryWriter(stream);
        to.Write("QLNV"u8);
        foreach (int v in new[] { originX, originZ, minX, maxX, minZ, maxZ, cells }) to.Write(v);
        to.Write(Flags);
        to.Write(MemoryMarshal.AsBytes<short>(Heights));
        to.Write(MemoryMarshal.AsBytes<short>(Waters));
        return stream.ToArray();
    }

    /// <summary>What <see cref="Save"/> wrote.</summary>
    public static Grid Read(byte[] file)
    {
        var from = new BinaryReader(new MemoryStream(file));
        // The constructor sizes the arrays from these seven numbers, so no lengths are stored;
        // they must come in the order in which Save writes them.
        from.ReadInt32();   // the mark
        int[] head = [.. Enumerable.Range(0, 7).Select(_ => from.ReadInt32())];
        var grid = new Grid(head[0], head[1], head[2], head[3], head[4], head[5], head[6]);
        from.BaseStream.ReadExactly(grid.Flags);
        from.BaseStream.ReadExactly(MemoryMarshal.AsBytes(grid.Heights.AsSpan()));
        from.BaseStream.ReadExactly(MemoryMarshal.AsBytes(grid.Waters.AsSpan()));
        return grid;
    }

    /// <summary>The nearest cell that can be walked on, ring by ring.</summary>
    public (int X, int Z)? Nearest(int x, int z, int rings)
    {
        x = Math.Clamp(x, 0, Wide - 1);
        z = Math.Clamp(z, 0, Deep - 1);
        // Only the rim of each square ring is looked at, and the first hit in scan order wins: the
        // corner (-1, -1) comes before the side (-1, 0).
        for (int r = 0; r <= rings; r++) for (int i = -r; i <= r; i++) for (int j = -r; j <= r; j++)
            if (Math.Max(Math.Abs(i), Math.Abs(j)) == r && Has(x + i, z + j) && Flags[x + i + (z + j) * Wide] != Shut) return (x + i, z + j);
        return null;
    }
}
