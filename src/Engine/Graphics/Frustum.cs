namespace Engine;

/// <summary>The part of the world that a projection shows, as planes that look inward.</summary>
readonly struct Frustum
{
    readonly Vector4 _left, _right, _bottom, _top, _near, _far;

    /// <param name="toClip">World to clip space, depth 0..1 in either direction.</param>
    public Frustum(in Matrix4x4 toClip)
    {
        var m = toClip;
        Vector4 x = new(m.M11, m.M21, m.M31, m.M41), y = new(m.M12, m.M22, m.M32, m.M42);
        Vector4 z = new(m.M13, m.M23, m.M33, m.M43), w = new(m.M14, m.M24, m.M34, m.M44);
        (_left, _right) = (Scaled(w + x), Scaled(w - x));
        (_bottom, _top) = (Scaled(w + y), Scaled(w - y));
        (_near, _far) = (Scaled(z), Scaled(w - z));
    }

    static Vector4 Scaled(Vector4 plane) => plane / MathF.Max(new Vector3(plane.X, plane.Y, plane.Z).Length(), 1e-9f);

    /// <param name="slack">How far outside the box may still be.</param>
    public bool Sees(in Bounds box, float slack = 0)
    {
        var centre = new Vector4((box.Min + box.Max) * 0.5f, 1);
        var half = new Vector4((box.Max - box.Min) * 0.5f, 0);
        return Reaches(_left, centre, half, slack) && Reaches(_right, centre, half, slack) && Reaches(_near, centre, half, slack)
            && Reaches(_bottom, centre, half, slack) && Reaches(_top, centre, half, slack) && Reaches(_far, centre, half, slack);
    }

    static bool Reaches(Vector4 plane, Vector4 centre, Vector4 half, float slack) =>
        Vector4.Dot(plane, centre) >= -Vector4.Dot(Vector4.Abs(plane), half) - slack;
}
