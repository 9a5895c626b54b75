using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

namespace Engine;

/// <summary>
/// How far the eye sees at each point of its picture until a wall or a hill ends its sight (software depth buffer). Asked whether it hides a box, it
/// says so only if the driver would draw no point of what is in it.
/// </summary>
sealed class DepthPicture
{
    const int Tile = 8;   // points on a side, and in a vector
    const float Touching = 1.0005f;   // a wall must be so much nearer: what hangs on it isn't behind it
    const float Small = 16;   // twice the points of a triangle that is taken to be as far everywhere as its farthest corner

    static readonly Vector256<float> Steps = Vector256.Create(0f, 1, 2, 3, 4, 5, 6, 7);

    /// <summary>
    /// Corners of the last thing: x and y in points, 1 / distance, which alone runs evenly over a surface, and the distance. If it is less than that
    /// where the picture begins, x and y are still to be divided by it, and there is a 0 between.
    /// </summary>
    Vector4[] _corners = new Vector4[4096];

    float[] _points = [], _tiles = [];   // 1 / distance: 0 is open; of a tile that of its farthest point
    int _width, _height, _stride, _across;
    float _nearest;
    Matrix4x4 _toPoints;

    /// <param name="toClip">From the world, for this eye.</param>
    /// <param name="nearest">Where its picture begins.</param>
    /// <param name="width">Of the picture that is drawn: both have the same points.</param>
    /// <param name="height">Its other side.</param>
    public void Begin(in Matrix4x4 toClip, float nearest, int width, int height)
    {
        (_width, _height, _nearest) = (width, height, nearest);
        _across = (width + Tile - 1) / Tile;
        _stride = _across * Tile;
        int rows = (height + Tile - 1) / Tile;
        if (_tiles.Length != _across * rows) (_points, _tiles) = (new float[_stride * rows * Tile + Tile], new float[_across * rows]);
        Array.Clear(_points);
        float x = width * 0.5f, y = height * 0.5f;
        _toPoints = toClip * new Matrix4x4(x, 0, 0, 0, 0, y, 0, 0, 0, 0, 1, 0, x, y, 0, 1);
    }

    /// <summary>Where the corners of the next triangles are.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Place(ReadOnlySpan<Vector3> corners, in Matrix4x4 toWorld)
    {
        if (_corners.Length < corners.Length) _corners = new Vector4[corners.Length * 2];
        var to = toWorld * _toPoints;
        Vector4 x = to.X, y = to.Y, z = to.Z, w = to.W;
        for (int i = 0; i < corners.Length; i++)
        {
            var p = corners[i];
            var c = x * p.X + y * p.Y + z * p.Z + w;
            _corners[i] = c.W >= _nearest ? PointOf(c) : c with { Z = 0 };
        }
    }

    static Vector4 PointOf(Vector4 c)
    {
        float near = 1 / c.W;
        return new(c.X * near, c.Y * near, near, c.W);
    }

    /// <summary>Adds what hides all behind it.</summary>
    /// <param name="order">Three corners for each triangle.</param>
    /// <param name="side">Which is drawn: 1 clockwise, −1 the other, 0 both.</param>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Add(ReadOnlySpan<int> order, int side)
    {
        var corners = _corners;
        for (int i = 0; i + 2 < order.Length; i += 3)
        {
            Vector4 a = corners[order[i]], b = corners[order[i + 1]], c = corners[order[i + 2]];
            if (a.Z > 0 && b.Z > 0 && c.Z > 0) Add(a, b, c, side);
            else if (a.Z > 0 || b.Z > 0 || c.Z > 0) AddRest(a, b, c, side);
        }
    }

    /// <summary>Only what of it lies beyond the beginning of the picture.</summary>
    void AddRest(Vector4 a, Vector4 b, Vector4 c, int side)
    {
        Span<Vector4> left = stackalloc Vector4[4];
        int count = 0;
        foreach (var (from, to) in (ReadOnlySpan<(Vector4, Vector4)>)[(a, b), (b, c), (c, a)])
        {
            if (from.Z > 0) left[count++] = from;
            if (from.Z > 0 == to.Z > 0) continue;
            Vector4 p = Undivided(from), q = Undivided(to);
            left[count++] = PointOf(Vector4.Lerp(p, q, (_nearest - p.W) / (q.W - p.W)));
        }
        for (int i = 2; i < count; i++) Add(left[0], left[i - 1], left[i], side);
    }

    static Vector4 Undivided(Vector4 p) => p.Z > 0 ? new(p.X * p.W, p.Y * p.W, 0, p.W) : p;

    /// <summary>Hundreds of thousands of points in each frame: the plain minima would also look for what is no number.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    void Add(Vector4 a, Vector4 b, Vector4 c, int side)
    {
        Vector4 ab = b - a, ac = c - a;
        float area = ab.Y * ac.X - ab.X * ac.Y;   // twice; of clockwise ones more than 0
        if (area * side < 0 || area == 0) return;
        Vector4 low = Vector4.MinNative(a, Vector4.MinNative(b, c)), high = Vector4.MaxNative(a, Vector4.MaxNative(b, c));
        if (high.X < 0 || low.X > _width) return;
        int y = (int)MathF.Ceiling(float.MaxNative(low.Y, 0) - 0.5f), end = (int)MathF.Ceiling(float.MinNative(high.Y, _height) - 0.5f);
        if (y >= end) return;

        float stepX = 0, stepY = 0, first = low.Z;   // of 1 / distance
        if (MathF.Abs(area) > Small)
        {
            stepX = (ab.Y * ac.Z - ab.Z * ac.Y) / area;
            stepY = (ab.Z * ac.X - ab.X * ac.Z) / area;
            first = a.Z + stepX * (0.5f - a.X) + stepY * (0.5f - a.Y);
        }
        Vector256<float> least = Vector256.Create(low.Z), most = Vector256.Create(high.Z);
        Vector256<float> along = Steps * stepX, step = Vector256.Create(stepX * Tile);

        // Neighbours share an edge from its lower corner on, so that no gap is left between them.
        if (a.Y > b.Y) (a, b) = (b, a);
        if (b.Y > c.Y) (b, c) = (c, b);
        if (a.Y > b.Y) (a, b) = (b, a);
        float whole = (c.X - a.X) / (c.Y - a.Y), lower = (b.X - a.X) / (b.Y - a.Y), upper = (c.X - b.X) / (c.Y - b.Y);
        int stride = _stride;
        ref float points = ref _points[0];
        for (; y < end; y++)
        {
            float at = y + 0.5f, x0 = a.X + (at - a.Y) * whole, x1 = at < b.Y ? a.X + (at - a.Y) * lower : b.X + (at - b.Y) * upper;
            int x = (int)MathF.Ceiling(float.MaxNative(float.MinNative(x0, x1), 0) - 0.5f);
            int to = (int)MathF.Ceiling(float.MinNative(float.MaxNative(x0, x1), _width) - 0.5f);
            var values = Vector256.Create(first + stepY * y + stepX * x) + along;
            for (; x < to; x += Tile, values += step)
            {
                ref float eight = ref Unsafe.Add(ref points, y * stride + x);
                var inside = Vector256.LessThan(Steps, Vector256.Create((float)(to - x)));
                var seen = Vector256.MinNative(Vector256.MaxNative(values, least), most) & inside;
                Vector256.MaxNative(Vector256.LoadUnsafe(ref eight), seen).StoreUnsafe(ref eight);
            }
        }
    }

    /// <summary>All has been added: now it can be asked.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Finish()
    {
        for (int tile = 0; tile < _tiles.Length; tile++)
        {
            int at = (tile / _across * _stride + tile % _across) * Tile;
            var farthest = Vector256.LoadUnsafe(ref _points[at]);
            for (int row = 1; row < Tile; row++) farthest = Vector256.Min(farthest, Vector256.LoadUnsafe(ref _points[at + row * _stride]));
            var half = Vector128.Min(farthest.GetLower(), farthest.GetUpper());
            _tiles[tile] = MathF.Min(MathF.Min(half[0], half[1]), MathF.Min(half[2], half[3]));
        }
    }

    /// <param name="box">In the world.</param>
    /// <param name="slack">How far outside of it may still be something.</param>
    public bool Hides(in Bounds box, float slack)
    {
        Vector3 min = box.Min - new Vector3(slack), size = box.Max + new Vector3(slack) - min;
        Vector4 corner = Vector4.Transform(min, _toPoints), x = _toPoints.X * size.X, y = _toPoints.Y * size.Y, z = _toPoints.Z * size.Z;
        Vector4 low = new(float.PositiveInfinity), high = new(float.NegativeInfinity);
        for (int i = 0; i < 8; i++)
        {
            var c = corner;
            if ((i & 1) != 0) c += x;
            if ((i & 2) != 0) c += y;
            if ((i & 4) != 0) c += z;
            if (c.W < _nearest) return false;
            c = PointOf(c);
            (low, high) = (Vector4.Min(low, c), Vector4.Max(high, c));
        }

        // A point more on each side: drivers round corners.
        int x0 = (int)MathF.Max(low.X - 1, 0), x1 = (int)MathF.Min(high.X + 1, _width - 1);
        int y0 = (int)MathF.Max(low.Y - 1, 0), y1 = (int)MathF.Min(high.Y + 1, _height - 1);
        float nearest = high.Z * Touching;
        for (int row = y0 / Tile; row <= y1 / Tile; row++)
            for (int column = x0 / Tile; column <= x1 / Tile; column++)
                if (_tiles[row * _across + column] <= nearest && !Hides(row, column, nearest, x0, x1, y0, y1)) return false;
        return true;
    }

    /// <summary>The same for the points that a tile shares with a part of the picture.</summary>
    bool Hides(int row, int column, float nearest, int x0, int x1, int y0, int y1)
    {
        for (int y = Math.Max(y0, row * Tile); y <= Math.Min(y1, row * Tile + Tile - 1); y++)
            for (int x = Math.Max(x0, column * Tile); x <= Math.Min(x1, column * Tile + Tile - 1); x++)
                if (_points[y * _stride + x] <= nearest) return false;
        return true;
    }
}
