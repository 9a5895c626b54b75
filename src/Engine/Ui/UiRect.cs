namespace Engine;

/// <summary>An upright rectangle on the screen; y grows upward.</summary>
public readonly record struct UiRect(Vector2 Min, Vector2 Max)
{
    public static readonly UiRect Everything = new(new(float.NegativeInfinity), new(float.PositiveInfinity));

    public Vector2 Size => Max - Min;
    public Vector2 Centre => (Min + Max) * 0.5f;
    public float Width => Max.X - Min.X;
    public float Height => Max.Y - Min.Y;
    public bool IsEmpty => Max.X <= Min.X || Max.Y <= Min.Y;

    /// <summary>The lower and left edges belong to it, the others do not: neighbours never share a point.</summary>
    public bool Contains(Vector2 point) => point.X >= Min.X && point.Y >= Min.Y && point.X < Max.X && point.Y < Max.Y;

    public UiRect CutBy(in UiRect other) => new(Vector2.Max(Min, other.Min), Vector2.Min(Max, other.Max));

    /// <summary>The smallest upright rectangle that holds this one after a move.</summary>
    public UiRect Transformed(in Matrix3x2 by)
    {
        var centre = Vector2.Transform(Centre, by);
        var half = Size * 0.5f;
        var reach = Vector2.Abs(new Vector2(by.M11, by.M12)) * half.X + Vector2.Abs(new Vector2(by.M21, by.M22)) * half.Y;
        return new(centre - reach, centre + reach);
    }
}
