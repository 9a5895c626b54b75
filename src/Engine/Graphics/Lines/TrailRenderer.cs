using System.Buffers;

namespace Engine;

/// <summary>A band along the way that its node has gone. The points belong to the world: they stay when the node moves to another parent.</summary>
public sealed class TrailRenderer : BandRenderer
{
    const int MostPoints = 64;

    // A fight makes and ends hundreds of trails: their arrays go from one to the next.
    Vector3[] _points = ArrayPool<Vector3>.Shared.Rent(MostPoints);
    double[] _times = ArrayPool<double>.Shared.Rent(MostPoints);
    int _count;

    /// <summary>Seconds after which a point is gone.</summary>
    public float Time = 1;

    /// <summary>A new point is set when the node has gone so far.</summary>
    public float LeastDistance = 0.5f;

    /// <summary>Off: no new points; the old ones fade away.</summary>
    public bool IsEmitting = true;

    public int PointCount => _count;

    public void Clear() => _count = 0;

    /// <summary>Hidden and shown again somewhere else, it draws no line between the two places.</summary>
    protected override void Disabled()
    {
        base.Disabled();
        Clear();
    }

    internal override void Finish()
    {
        base.Finish();
        ArrayPool<Vector3>.Shared.Return(_points);
        ArrayPool<double>.Shared.Return(_times);
        (_points, _times, _count) = ([], [], 0);
    }

    protected internal override void LateTick()
    {
        double now = Clock.Now;
        int gone = 0;
        while (gone < _count && now - _times[Math.Min(gone + 1, _count - 1)] > Time) gone++;
        if (gone > 0) Drop(gone);
        if (!IsEmitting) return;
        var place = Node.Position;
        if (_count > 0 && Vector3.Distance(_points[_count - 1], place) < LeastDistance) return;
        if (_count == MostPoints) Drop(1);
        (_points[_count], _times[_count]) = (place, now);
        _count++;
    }

    void Drop(int count)
    {
        _count -= count;
        Array.Copy(_points, count, _points, 0, _count);
        Array.Copy(_times, count, _times, 0, _count);
    }

    public override Bounds Bounds
    {
        get
        {
            var bounds = new Bounds(Node.Position, Node.Position);
            for (int i = 0; i < _count; i++) bounds.Include(_points[i]);
            return Widened(bounds);
        }
    }

    internal override bool IsEmpty => _count == 0;

    /// <summary>The youngest end is the beginning of the band.</summary>
    internal override void WriteTo(QuadMesh mesh, Vector3 eye)
    {
        Span<Vector3> young = stackalloc Vector3[MostPoints + 1];
        int count = 0;
        if (IsEmitting && _count > 0) young[count++] = Node.Position;
        for (int i = _count - 1; i > 0; i--) young[count++] = _points[i];
        if (_count > 0) young[count++] = Tail;
        if (CornerVertices > 0 && count > 2) WriteRounded(mesh, young[..count], eye);
        else Write(mesh, young[..count], eye);
    }

    /// <summary>A blade goes a long way between two frames: its way is a curve through the points, not a chain of straight pieces.</summary>
    void WriteRounded(QuadMesh mesh, ReadOnlySpan<Vector3> points, Vector3 eye)
    {
        int steps = Math.Min(CornerVertices, 4) + 1, count = 0;
        Span<Vector3> curve = stackalloc Vector3[(points.Length - 1) * steps + 1];
        for (int i = 0; i + 1 < points.Length; i++)
        {
            var (a, b) = (points[i], points[i + 1]);
            var (leave, arrive) = (Slope(points, i) * Vector3.Distance(a, b), Slope(points, i + 1) * Vector3.Distance(a, b));
            for (int k = 0; k < steps; k++)
            {
                float t = (float)k / steps, t2 = t * t, t3 = t2 * t;
                curve[count++] = a * (2 * t3 - 3 * t2 + 1) + leave * (t3 - 2 * t2 + t) + b * (3 * t2 - 2 * t3) + arrive * (t3 - t2);
            }
        }
        curve[count] = points[^1];
        Write(mesh, curve, eye);
    }

    /// <summary>The direction of the way at a point: that of the shorter of its two pieces counts more.</summary>
    static Vector3 Slope(ReadOnlySpan<Vector3> points, int at)
    {
        var (before, after) = (points[at] - points[Math.Max(at - 1, 0)], points[Math.Min(at + 1, points.Length - 1)] - points[at]);
        float a = before.Length(), b = after.Length();
        if (a < 1e-4f) return Vectors.Normalize(after);
        return b < 1e-4f ? before / a : (before * (b / a) + after * (a / b)) / (a + b);
    }

    /// <summary>The old end draws in smoothly, also where points are far apart.</summary>
    Vector3 Tail
    {
        get
        {
            double late = Clock.Now - Time - _times[0];
            if (late <= 0 || _count < 2) return _points[0];
            return Vector3.Lerp(_points[0], _points[1], (float)Math.Min(late / (_times[1] - _times[0]), 1));
        }
    }
}
