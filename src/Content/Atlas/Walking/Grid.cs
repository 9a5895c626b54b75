using System.Runtime.InteropServices;

namespace Atlas;

/// <summary>The walking grid of a cluster: how good each cell is to walk, how high it lies, and the water over it.</summary>
public sealed class Grid(int originX, int originZ, int minX, int maxX, int minZ, int maxZ, int cells = 128)
{
    public const byte Shut = 0, Dear = 1, Open = 2, Bridge = 3;
    const short None = -20000;
    const float Region = World.Land.Region;
    public readonly int Wide = cells * (maxX - minX + 1), Deep = cells * (maxZ - minZ + 1);
    public readonly float Cell = Region / cells;
    public readonly byte[] Flags = new byte[cells * cells * (maxX - minX + 1) * (maxZ - minZ + 1)];

    public readonly short[] Heights = [.. Enumerable.Repeat(None, cells * cells * (maxX - minX + 1) * (maxZ - minZ + 1))],
        Waters = [.. Enumerable.Repeat(None, cells * cells * (maxX - minX + 1) * (maxZ - minZ + 1))];

    public (int X, int Z) At(float x, float z) =>
        ((int)MathF.Floor((x / Region + originX - minX) * cells), (int)MathF.Floor((z / Region + originZ - minZ) * cells));

    public bool Has(int x, int z) => x >= 0 && z >= 0 && x < Wide && z < Deep;

    public Vector3 Middle(int x, int z) => new(((x + 0.5f) / cells + minX - originX) * Region, Heights[x + z * Wide] is > -30000 and var y ? y : 0,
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

    /// <summary>The nearest cell that can be walked on, ring by ring.</summary>
    public (int X, int Z)? Nearest(int x, int z, int rings)
    {
        x = Math.Clamp(x, 0, Wide - 1);
        z = Math.Clamp(z, 0, Deep - 1);
        for (int r = 0; r <= rings; r++) for (int i = -r; i <= r; i++) for (int j = -r; j <= r; j++)
            if (Math.Max(Math.Abs(i), Math.Abs(j)) == r && Has(x + i, z + j) && Flags[x + i + (z + j) * Wide] != Shut) return (x + i, z + j);
        return null;
    }

    /// <summary>Whether a straight walk meets only good cells; with room also beside it. Corners are never cut.</summary>
    bool Straight(int x, int z, int toX, int toZ, bool room)
    {
        int dx = Math.Abs(toX - x), dz = Math.Abs(toZ - z), sx = toX > x ? 1 : -1, sz = toZ > z ? 1 : -1, e = dx - dz;
        bool Good(int i, int j) => !Has(i, j) || Flags[i + j * Wide] != Shut;
        while (true)
        {
            if (!Has(x, z) || Flags[x + z * Wide] == Shut) return false;
            if (room && Flags[x + z * Wide] != Bridge && !(Good(x - 1, z) && Good(x + 1, z) && Good(x, z - 1) && Good(x, z + 1))) return false;
            if (x == toX && z == toZ) return true;
            int e2 = 2 * e, nx = x, nz = z;
            if (e2 > -dz)
            {
                e -= dz;
                nx += sx;
            }
            if (e2 < dx)
            {
                e += dx;
                nz += sz;
            }
            if (nx != x && nz != z && !(Good(x, nz) && Good(nx, z))) return false;
            (x, z) = (nx, nz);
        }
    }

    static readonly (int X, int Z)[] Around = [(-1, 0), (1, 0), (0, -1), (0, 1), (-1, -1), (1, -1), (-1, 1), (1, 1)];

    /// <summary>The way between two places as the game finds it. Exact: the goal itself is reached.</summary>
    public (List<Vector3> Way, bool Exact) Path(Vector3 from, Vector3 goal)
    {
        var (sx, sz) = At(from.X, from.Z);
        var (gx, gz) = At(goal.X, goal.Z);
        if (Nearest(sx, sz, 16) is not { } s || Nearest(gx, gz, 18) is not { } g) return ([], false);
        if (s == g || Math.Abs(s.X - g.X) <= 14 && Math.Abs(s.Z - g.Z) <= 14 && Straight(s.X, s.Z, g.X, g.Z, true)) return ([goal], true);
        int start = s.X + s.Z * Wide, end = g.X + g.Z * Wide, best = start;
        var cost = new float[Wide * Deep];
        Array.Fill(cost, float.MaxValue);
        var back = new int[Wide * Deep];
        var open = new PriorityQueue<int, float>();
        float Left(int c) => Vector2.Distance(new(c % Wide, c / Wide), new(g.X, g.Z));
        cost[start] = 0;
        back[start] = -1;
        open.Enqueue(start, 0.85f * Left(start));
        for (int round = 0; round < 140000 && open.TryDequeue(out int at, out _); round++)
        {
            if (at == end)
            {
                best = end;
                break;
            }
            if (Left(at) < Left(best)) best = at;
            int x = at % Wide, z = at / Wide;
            for (int k = 0; k < 8; k++)
            {
                int nx = x + Around[k].X, nz = z + Around[k].Z, next = nx + nz * Wide;
                if (!Has(nx, nz) || Flags[next] == Shut) continue;
                if (k > 3 && (Flags[nx + z * Wide] == Shut || Flags[x + nz * Wide] == Shut)) continue;
                float c = cost[at] + (k > 3 ? 1.4142f : 1) * (Flags[next] >= Open ? 0.85f : 1.45f);
                if (c >= cost[next]) continue;
                cost[next] = c;
                back[next] = at;
                open.Enqueue(next, c + 0.85f * Left(next));
            }
        }
        var line = new List<int>();
        for (int c = best; c >= 0; c = back[c]) line.Add(c);
        line.Reverse();
        var way = new List<Vector3>();
        if (line.Count < 2) return (way, false);
        for (int i = 0; i < line.Count - 1;)
        {
            int next = i + 1;
            for (int u = Math.Min(line.Count - 1, i + 18); u >= i + 2; u--)
            {
                bool bridge = line[i..(u + 1)].Any(c => Flags[c] == Bridge);
                if (bridge && u - i > 2) continue;
                if (Straight(line[i] % Wide, line[i] / Wide, line[u] % Wide, line[u] / Wide, !bridge))
                {
                    next = u;
                    break;
                }
            }
            way.Add(next == line.Count - 1 && best == end ? goal : Middle(line[next] % Wide, line[next] / Wide));
            i = next;
        }
        return (way, best == end);
    }
}
