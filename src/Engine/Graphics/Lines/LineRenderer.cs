/*
 * Holds points set by game code. WriteTo carries them into the world where needed and hands them
 * to the base class, which writes the band.
 */
namespace Engine;

/// <summary>A band through given points, local ones or ones of the world.</summary>
public sealed class LineRenderer : BandRenderer
{
    Vector3[] _points = [];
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
        // The array only grows, to at least 8 places, so 3 points take 8 and a later 5 reuse them.
        // Places gained by a larger count keep whatever they held until set.
        if (count > _points.Length) Array.Resize(ref _points, Math.Max(count, 8));
        _count = count;
    }

    public override Bounds Bounds
    {
        get
        {
            var bounds = Bounds.Empty;
            foreach (var point in _points.AsSpan(0, _count)) bounds.Include(point);
            return Widened(IsInWorld ? bounds : bounds.Transformed(Node.WorldMatrix));
        }
    }

    /// <summary>
    /// With fewer than two points FormAt gives no mesh.
    /// </summary>
    internal override bool IsEmpty => _count < 2;

    internal override void WriteTo(QuadMesh mesh, Vector3 eye)
    {
        Span<Vector3> placed = stackalloc Vector3[_count];
        var toWorld = IsInWorld ? Matrix4x4.Identity : Node.WorldMatrix;
        for (int i = 0; i < _count; i++) placed[i] = Vector3.Transform(_points[i], toWorld);
        Write(mesh, placed, eye);
    }
}
