namespace Engine;

/// <summary>Where a node is while its canvas is drawn: its size, its pivot, the way from its own space to pixels, and how much shows.</summary>
readonly struct UiPlace(Vector2 size, Vector2 pivot, in Matrix3x2 toPixels, float alpha)
{
    public readonly Vector2 Size = size, Pivot = pivot;
    public readonly Matrix3x2 ToPixels = toPixels;
    public readonly float Alpha = alpha;

    public UiRect LocalRect => new(-Pivot * Size, (Vector2.One - Pivot) * Size);

    /// <summary>Pixels for each unit, along x and y.</summary>
    public Vector2 Scale => IsStraight
        ? new(MathF.Abs(ToPixels.M11), MathF.Abs(ToPixels.M22))
        : new(new Vector2(ToPixels.M11, ToPixels.M12).Length(), new Vector2(ToPixels.M21, ToPixels.M22).Length());

    /// <summary>Not turned; perhaps mirrored.</summary>
    public bool IsStraight => ToPixels.M12 == 0 && ToPixels.M21 == 0;

    public bool IsUpright => IsStraight && ToPixels.M11 > 0 && ToPixels.M22 > 0;

    /// <summary>The place of a child.</summary>
    public UiPlace Of(UiNode child, float alpha) =>
        new(child.SizeIn(Size), child.Pivot, child.ToParentMatrix(Size, Pivot) * ToPixels, alpha);

    public UiPlace MovedBy(in Matrix3x2 by) => new(Size, Pivot, ToPixels * by, Alpha);
}
