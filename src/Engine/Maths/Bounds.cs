/*
 * Keeps a box as two corners and can grow, test, measure and move it. To enclose a set of things,
 * start from Empty and call Include for each. Centre, Size and Extents are worked out from the
 * corners at each call and have no useful value for an empty box.
 */
namespace Engine;

/// <summary>A box along the axes. The empty box holds nothing and grows from whatever it takes in first.</summary>
public struct Bounds(Vector3 min, Vector3 max)
{
    public Vector3 Min = min, Max = max;

    /// <summary>
    /// With the corners inverted at infinity, the first Include yields just its point. A default
    /// Bounds is instead a point at the origin, not empty.
    /// </summary>
    public static readonly Bounds Empty = new(new(float.PositiveInfinity), new(float.NegativeInfinity));

    public static Bounds Around(Vector3 centre, Vector3 size) => new(centre - size * 0.5f, centre + size * 0.5f);

    public readonly bool IsEmpty => Min.X > Max.X;
    public readonly Vector3 Centre => (Min + Max) * 0.5f;
    public readonly Vector3 Size => Max - Min;
    public readonly Vector3 Extents => (Max - Min) * 0.5f;

    public void Include(Vector3 point)
    {
        Min = Vector3.Min(Min, point);
        Max = Vector3.Max(Max, point);
    }

    public void Include(in Bounds other)
    {
        Min = Vector3.Min(Min, other.Min);
        Max = Vector3.Max(Max, other.Max);
    }

    public readonly bool Contains(Vector3 point) =>
        Vector3.GreaterThanOrEqualAll(point, Min) && Vector3.LessThanOrEqualAll(point, Max);

    public readonly Vector3 ClosestPoint(Vector3 point) => Vector3.Clamp(point, Min, Max);

    public readonly float SquaredDistance(Vector3 point) => Vector3.DistanceSquared(point, ClosestPoint(point));

    /// <summary>The smallest box along the axes that holds this one after a move.</summary>
    public readonly Bounds Transformed(in Matrix4x4 by)
    {
        // The centre of an empty box is NaN, which would spread into both corners.
        if (IsEmpty) return this;
        var centre = Vector3.Transform(Centre, by);
        var half = Extents;
        // Absolute rows add up the farthest reach: a unit cube turned 45° about y reaches 0.5 ×
        // (0.707 + 0.707) = 0.707 along x.
        var x = Vector3.Abs(new Vector3(by.M11, by.M12, by.M13)) * half.X;
        var y = Vector3.Abs(new Vector3(by.M21, by.M22, by.M23)) * half.Y;
        var z = Vector3.Abs(new Vector3(by.M31, by.M32, by.M33)) * half.Z;
        var reach = x + y + z;
        return new(centre - reach, centre + reach);
    }
}
