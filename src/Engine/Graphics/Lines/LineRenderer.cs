namespace Engine;

/// <summary>A band through given points, local ones or ones of the world.</summary>
public sealed class LineRenderer : BandRenderer
{
    Vector3[] _points = [], _placed = [];
    int _count;

    public bool IsInWorld = true;

    public int PointCount => _count;

    public Vector3 this[int index]
    {
        get => _points[index];
        set => _points[index] = value;
    }

    public void SetPoints(ReadOnlySpan<Vector3> points)
    {
        Resize(points.Length);
        points.CopyTo(_points);
    }

    public void Resize(int count)
    {
        if (count > _points.Length) Array.Resize(ref _points, Math.Max(count, 8));
        _count = count;
    }

    public override Bounds Bounds
    {
        get
        {
            var bounds = Bounds.Empty;
            for (int i = 0; i < _count; i++) bounds.Include(PlaceOf(i));
            return Widened(bounds);
        }
    }

    Vector3 PlaceOf(int point) => IsInWorld ? _points[point] : Node.PointToWorld(_points[point]);

    internal override void FaceEye(Vector3 eye)
    {
        if (_placed.Length < _count) _placed = new Vector3[_points.Length];
        for (int i = 0; i < _count; i++) _placed[i] = PlaceOf(i);
        Draw(_placed.AsSpan(0, _count), eye);
    }
}
