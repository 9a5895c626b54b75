namespace Engine;

/// <summary>A corner of something on the screen. Colour parts above 1 brighten the picture before the result is cut.</summary>
public struct UiCorner
{
    public Vector2 Position, Uv, MaskUv;
    public Half R, G, B, A;

    public void SetColor(in Color c) => (R, G, B, A) = ((Half)c.R, (Half)c.G, (Half)c.B, (Half)c.A);
}

/// <summary>
/// Triangles with one texture (null = white), one mask whose alpha cuts them (null = none) and one material (null = plain). The texture's
/// edges are clamped whatever its own setting, unless it is to be repeated.
/// </summary>
public readonly record struct UiDraw(Texture? Texture, Texture? Mask, Material? Material, int FirstIndex, int IndexCount, bool Repeats = false);

/// <summary>
/// What a canvas, or a nested one, shows: made anew only when something on it changed, moved as a whole by its transform. Positions are in
/// pixels from the lower left after the transform. The UI writes it, the renderer reads it.
/// </summary>
public sealed class UiDrawList
{
    public UiCorner[] Corners = new UiCorner[256];
    public int[] Indices = new int[384];
    public int CornerCount, IndexCount;
    public readonly List<UiDraw> Draws = [];

    public Matrix3x2 Transform = Matrix3x2.Identity;
    public float Alpha = 1;

    /// <summary>Counts up when corners, indices or draws changed; the driver's copy follows it. The rest is read anew each frame.</summary>
    public int Version;

    /// <summary>The driver's copy.</summary>
    internal IDisposable? Gpu;

    public void Clear()
    {
        CornerCount = IndexCount = 0;
        Draws.Clear();
        Version++;
    }
}
