using Studio;

namespace World;

/// <summary>The heights of a place, region by region. Meshes, plants and ways all read the same triangles, so nothing floats.</summary>
public sealed class Land
{
    public const float Region = 1920;
    public readonly record struct Tile(int X, int Z, int Cells, float[] Heights)
    {
        /// <summary>
        /// The mesh at a place, measured from the tile's low corner: its height, and by how much it rises over a cell along x and z.
        /// </summary>
        public (float Y, float AlongX, float AlongZ) At(float x, float z)
        {
            float scale = Cells / Region;
            float a = Math.Clamp(x * scale, 0, Cells), b = Math.Clamp(z * scale, 0, Cells);
            int row = Cells + 1, i = Math.Min((int)a, Cells - 1), j = Math.Min((int)b, Cells - 1), k = j * row + i;
            float u = a - i, v = b - j, y0 = Heights[k], y3 = Heights[k + row + 1], y1 = Heights[k + 1], y2 = Heights[k + row];
            return v > u ? (y0 + (y2 - y0) * v + (y3 - y2) * u, y3 - y2, y2 - y0) : (y0 + (y1 - y0) * u + (y3 - y1) * v, y1 - y0, y3 - y1);
        }
    }

    public readonly Vector2 Corner;
    public readonly int Wide, Deep;
    public readonly Tile[] Tiles;
    public readonly Area Area;
    readonly Func<float, float, float> _height;

    /// <summary>Corner is where the first region begins; cells says how many cells a region has along each side (a multiple of 4).</summary>
    public Land(Func<float, float, float> height, Vector2 corner, int wide, int deep, Func<int, int, int> cells)
    {
        (_height, Corner, Wide, Deep) = (height, corner, wide, deep);
        Tiles = new Tile[wide * deep];
        Area = new(corner.X, corner.Y, corner.X + wide * Region, corner.Y + deep * Region);
        for (int k = 0; k < Tiles.Length; k++)
        {
            int x = k % wide, z = k / wide, n = cells(x, z);
            var low = Low(x, z);
            var heights = new float[(n + 1) * (n + 1)];
            Parallel.For(0, n + 1, j =>
            {
                for (int i = 0; i <= n; i++) heights[j * (n + 1) + i] = height(low.X + i * Region / n, low.Y + j * Region / n);
            });
            Tiles[k] = new(x, z, n, heights);
        }
    }

    public Vector2 Low(int x, int z) => Corner + new Vector2(x, z) * Region;

    public (int X, int Z) At(float x, float z) =>
        (Math.Clamp((int)MathF.Floor((x - Corner.X) / Region), 0, Wide - 1), Math.Clamp((int)MathF.Floor((z - Corner.Y) / Region), 0, Deep - 1));

    /// <summary>Height of the finished mesh, not of the function: where cells are wide the two differ.</summary>
    public float On(float x, float z)
    {
        if (!Area.Has(x, z)) return _height(x, z);
        var (rx, rz) = At(x, z);
        var low = Low(rx, rz);
        return Tiles[rz * Wide + rx].At(x - low.X, z - low.Y).Y;
    }

    public Vector3 Up(float x, float z, float reach = 12) =>
        Vector3.Normalize(new(On(x - reach, z) - On(x + reach, z), 2 * reach, On(x, z - reach) - On(x, z + reach)));

    public float Slope(float x, float z)
    {
        var n = Up(x, z);
        return new Vector2(n.X, n.Z).Length() / n.Y;
    }

    static readonly Vector2[] Around = [.. Enumerable.Range(0, 6).Select(k => new Vector2(MathF.Cos(k * 1.047f), MathF.Sin(k * 1.047f)) * 55)];

    /// <summary>Hollows are shaded, crests are open.</summary>
    public float Open(float x, float z)
    {
        float y = On(x, z), sum = 0;
        foreach (var way in Around) sum += Math.Clamp((On(x + way.X, z + way.Y) - y) / 55, -0.3f, 1.2f);
        return Math.Clamp(1 - sum / 6 * 0.75f, 0.35f, 1);
    }

    /// <summary>
    /// A region in three finenesses, local to its low corner. A hem hides the gap to a coarser neighbour; what is sunk below still water is left
    /// out.
    /// </summary>
    public Mesh[] Mesh(Tile tile, Func<float, float, bool> sunk) => [Sheet(tile, 1, sunk), Sheet(tile, 2, sunk), Sheet(tile, 4, sunk)];

    Mesh Sheet(Tile tile, int step, Func<float, float, bool> sunk)
    {
        var mesh = new Mesh();
        var low = Low(tile.X, tile.Z);
        int n = tile.Cells / step;
        float cell = Region / n, hem = MathF.Max(4, cell * 0.25f);
        for (int j = -1; j <= n + 1; j++) for (int i = -1; i <= n + 1; i++)
        {
            int a = Math.Clamp(i, 0, n), b = Math.Clamp(j, 0, n);
            bool edge = i < 0 || j < 0 || i > n || j > n;
            float y = tile.Heights[b * step * (tile.Cells + 1) + a * step];
            mesh.Add(new(a * cell, y - (edge ? hem : 0), b * cell), Up(low.X + a * cell, low.Y + b * cell, Region / tile.Cells), Vector4.One);
        }
        int row = n + 3;
        bool Sunk(int k)
        {
            var p = mesh.Vertices[k].Position;
            return sunk(low.X + p.X, low.Y + p.Z);
        }
        for (int j = 0; j < n + 2; j++) for (int i = 0; i < n + 2; i++)
        {
            int a = j * row + i;
            if (Sunk(a) && Sunk(a + 1) && Sunk(a + row) && Sunk(a + row + 1)) continue;
            mesh.Quad(a, a + row, a + row + 1, a + 1);
        }
        return mesh;
    }

    /// <summary>Land beyond the regions, coarser with the distance. Near: what a hero at their edge has before his feet.</summary>
    public (Mesh Near, Mesh Far) Rim(float far)
    {
        const int n = 96, inner = n / 4, close = inner + 6;
        Vector2 half = new Vector2(Wide, Deep) * Region / 2, middle = Corner + half;
        float At(int k, float edge)
        {
            float t = (k - n / 2) / (float)inner, a = MathF.Abs(t);
            return MathF.Sign(t) * (a <= 1 ? a * (edge - 6) : edge - 6 + (far - edge) * MathF.Pow(a - 1, 1.6f));
        }
        Mesh Ring(int from, int to)
        {
            var mesh = new Mesh();
            var known = new Dictionary<(int, int), int>();
            int Corner(int i, int j)
            {
                if (known.TryGetValue((i, j), out int k)) return k;
                float x = middle.X + At(i, half.X), z = middle.Y + At(j, half.Y), e = 60, y = _height(x, z) - (Area.Has(x, z, 20) ? 8 : 0);
                return known[(i, j)] = mesh.Add(new(x, y, z),
                    Vector3.Normalize(new(_height(x - e, z) - _height(x + e, z), 2 * e, _height(x, z - e) - _height(x, z + e))), Vector4.One);
            }
            for (int j = 0; j < n; j++) for (int i = 0; i < n; i++)
            {
                float ring = MathF.Max(MathF.Abs(i - n / 2 + 0.5f), MathF.Abs(j - n / 2 + 0.5f));
                if (ring > from && ring < to) mesh.Quad(Corner(i, j), Corner(i, j + 1), Corner(i + 1, j + 1), Corner(i + 1, j));
            }
            return mesh;
        }
        return (Ring(inner, close), Ring(close, n));
    }
}
