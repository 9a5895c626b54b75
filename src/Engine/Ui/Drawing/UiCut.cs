namespace Engine;

/// <summary>What is left of a picture: a rectangle in its pixels, and a texture whose alpha counts there. No texture = all of it.</summary>
readonly struct UiCut(in UiRect clip, Texture? mask = null, in Matrix3x2 toMask = default)
{
    public readonly UiRect Clip = clip;
    public readonly Texture? Mask = mask;

    /// <summary>From pixels to the mask's texture coordinates.</summary>
    public readonly Matrix3x2 ToMask = toMask;

    public static readonly UiCut None = new(UiRect.Everything);

    public bool IsNone => Mask is null && float.IsNegativeInfinity(Clip.Min.X);

    public UiCut MovedBy(in Matrix3x2 by)
    {
        if (IsNone || !Matrix3x2.Invert(by, out var back)) return this;
        return new(Clip.Transformed(by), Mask, back * ToMask);
    }

    public UiCut MovedBackBy(in Matrix3x2 by) => !IsNone && Matrix3x2.Invert(by, out var back) ? MovedBy(back) : this;
}
