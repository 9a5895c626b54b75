using System.Buffers.Binary;

namespace Client.Tests;

public sealed class NavGridTests : IDisposable
{
    readonly Host _host = Host.Headless();
    public void Dispose() => _host.Dispose();

    /// <summary>One region at the origin; each letter is a cell: # blocked, - poor, . good, = bridge. The first line has the highest z.</summary>
    static byte[] File(params string[] rows)
    {
        int side = rows.Length, cells = side * side;
        byte[] file = new byte[32 + cells * 5];
        "QLNV"u8.CopyTo(file);
        int[] header = [100, 90, 100, 100, 90, 90, side];
        for (int i = 0; i < 7; i++) BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(4 + i * 4), header[i]);
        for (int z = 0; z < side; z++)
        {
            for (int x = 0; x < side; x++)
            {
                int at = x + z * side;
                file[32 + at] = (byte)"#-.=".IndexOf(rows[side - 1 - z][x]);
                BinaryPrimitives.WriteInt16LittleEndian(file.AsSpan(32 + cells + at * 2), (short)(x * 10));
                BinaryPrimitives.WriteInt16LittleEndian(file.AsSpan(32 + cells * 3 + at * 2), (short)(x == 0 ? 7 : -20000));
            }
        }
        return file;
    }

    static QelWorldNavGrid Grid(params string[] rows)
    {
        Assert.True(QelWorldNavGrid.TryRead("test", File(rows), out var grid));
        return grid;
    }

    static string[] Open(int side) => Enumerable.Repeat(new string('.', side), side).ToArray();

    /// <summary>Byte to change, its new value, and whether the file is still one.</summary>
    [Theory]
    [InlineData(-1, 0, true)]
    [InlineData(0, 'X', false)]
    [InlineData(28, 200, false)]     // more cells than the file has
    [InlineData(31, 127, false)]     // absurdly many
    [InlineData(19, 255, false)]     // columns that end before they begin
    public void OnlyWholeGridsAreRead(int at, int value, bool isGrid)
    {
        byte[] file = File(Open(4));
        if (at >= 0) file[at] = (byte)value;
        Assert.Equal(isGrid, QelWorldNavGrid.TryRead("test", file, out _));
        Assert.False(QelWorldNavGrid.TryRead("test", file.AsSpan(0, file.Length - 1), out _));
    }

    [Fact]
    public void CellsLieUnderTheirPlaces()
    {
        var grid = Grid("....", "....", ".#..", "=-..");
        Assert.Equal(480, grid.CellSize);
        Assert.Equal((3, 1, 0, 2, 0), (grid.GetCellFlag(0, 0), grid.GetCellFlag(480, 0), grid.GetCellFlag(500, 500),
            grid.GetCellFlag(1919, 1919), grid.GetCellFlag(1920, 0)));
        Assert.True(grid.TryGetBakedTerrainY(1000, 5, out float y) && y == 20);
        Assert.True(grid.TryGetWaterLevel(5, 5, out float water) && water == 7);
        Assert.False(grid.TryGetWaterLevel(500, 5, out water) || water != -32000);
        Assert.True(grid.TryFindNearestWalkableWorldPos(new(1000, 3, 5), out var same, 4));
        Assert.Equal(new Vector3(1000, 20, 5), same);
        Assert.True(grid.TryFindNearestWalkableWorldPos(new(600, 3, 600), out var moved, 4));
        Assert.Equal(new Vector3(240, 0, 240), moved);   // the first good cell of the first ring that has one
    }

    [Fact]
    public void OpenGroundIsCrossedInFewLines()
    {
        var grid = Grid(Open(40));
        var way = new List<Vector3>();
        Vector3 At(int x, int z) => new((x + 0.5f) * 48, 0, (z + 0.5f) * 48);
        Assert.True(grid.FindPath(At(2, 5), At(12, 5), way));
        Assert.Equal([At(12, 5)], way);
        Assert.True(grid.FindPath(At(2, 5), At(22, 5), way));
        Assert.Equal(2, way.Count);
        Assert.True(Vector3.Distance(At(20, 5) with { Y = 200 }, way[0]) < 0.1f);
    }

    [Fact]
    public void WaysLeadAroundWallsWithoutCuttingCorners()
    {
        var grid = Grid(
            "..........",
            "..........",
            "..######..",
            ".......#..",
            ".......#..",
            ".......#..",
            "..######..",
            "..........",
            "..........",
            "..........");
        const float HalfBody = 6;
        var way = new List<Vector3>();
        Assert.True(grid.FindPath(new(1000, 0, 950), new(1800, 0, 950), way));
        Assert.Equal(new Vector3(1800, 0, 950), way[^1]);
        var from = new Vector3(1000, 0, 950);
        foreach (var to in way)
        {
            var aside = Vector3.Normalize(Vector3.Cross(to - from, Vector3.UnitY)) * HalfBody;
            for (int i = 0; i <= 50; i++)
            {
                var on = Vector3.Lerp(from, to, i / 50f);
                foreach (var side in new[] { on - aside, on + aside }) Assert.NotEqual(0, grid.GetCellFlag(side.X, side.Z));
            }
            from = to;
        }
        Assert.False(grid.HasWalkableLineOfSight(1, 5, 3, 7, true));
    }

    [Fact]
    public void AnUnreachableGoalEndsAtTheClosestCell()
    {
        var grid = Grid(
            "....#...",
            "....#...",
            "....#...",
            "....#...",
            "....#...",
            "....#...",
            "....#...",
            "....#...");
        var way = new List<Vector3>();
        Assert.True(grid.FindPath(new(100, 0, 1000), new(1800, 0, 1000), way));
        Assert.Equal(3, (int)(way[^1].X / 240));
        Assert.False(grid.FindPath(new(840, 0, 1000), new(1800, 0, 1000), way));
        Assert.Empty(way);
    }
}
