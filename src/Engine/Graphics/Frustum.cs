namespace Engine;

/// <summary>The part of the world that a projection shows, as planes that look inward: what lies outside is not drawn (frustum culling).</summary>
readonly struct Frustum
{
    readonly Planes _sides, _ends;

    /// <param name="toClip">World to clip space, depth 0..1 in either direction.</param>
    public Frustum(in Matrix4x4 toClip)
    {
        var m = toClip;
        Vector4 x = new(m.M11, m.M21, m.M31, m.M41), y = new(m.M12, m.M22, m.M32, m.M42);
        Vector4 z = new(m.M13, m.M23, m.M33, m.M43), w = new(m.M14, m.M24, m.M34, m.M44);
        Vector4 near = Scaled(z), far = Scaled(w - z);
        _sides = new(Scaled(w + x), Scaled(w - x), Scaled(w + y), Scaled(w - y));
        _ends = new(near, far, near, far);
    }

    static Vector4 Scaled(Vector4 plane) => plane / MathF.Max(new Vector3(plane.X, plane.Y, plane.Z).Length(), 1e-9f);

    /// <param name="slack">How far outside the box may still be.</param>
    public bool Sees(in Bounds box, float slack = 0)
    {
        Vector3 centre = (box.Min + box.Max) * 0.5f, half = (box.Max - box.Min) * 0.5f;
        return _sides.AreReached(centre, half, slack) && _ends.AreReached(centre, half, slack);
    }

    /// <summary>The same for a piece of something that is seen: it is drawn also beyond the end of sight.</summary>
    public bool SeesFromAfar(in Bounds box, float slack) => _sides.AreReached((box.Min + box.Max) * 0.5f, (box.Max - box.Min) * 0.5f, slack);

    /// <summary>Four planes, looked at together: thousands of boxes are held against them in each frame.</summary>
    readonly struct Planes
    {
        readonly Vector4 _x, _y, _z, _w;

        public Planes(Vector4 a, Vector4 b, Vector4 c, Vector4 d)
        {
            _x = new(a.X, b.X, c.X, d.X);
            _y = new(a.Y, b.Y, c.Y, d.Y);
            _z = new(a.Z, b.Z, c.Z, d.Z);
            _w = new(a.W, b.W, c.W, d.W);
        }

        public bool AreReached(Vector3 centre, Vector3 half, float slack)
        {
            var inside = _x * centre.X + _y * centre.Y + _z * centre.Z + _w;
            var reach = Vector4.Abs(_x) * half.X + Vector4.Abs(_y) * half.Y + Vector4.Abs(_z) * half.Z;
            return Vector4.GreaterThanOrEqualAll(inside + reach, new(-slack));
        }
    }
}
