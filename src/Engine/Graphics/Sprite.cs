namespace Engine;

/// <summary>
/// A part of a texture for the UI. The rectangle is in pixels from the lower left and may be fractional; the border (left, bottom, right,
/// top, in pixels) stays unstretched in a nine-slice. The name is the bare file stem: state pictures are found from it.
/// </summary>
public sealed record Sprite(Texture Texture, Vector4 Rect, Vector4 Border = default, float PixelsPerUnit = 100, string Name = "")
{
    public Sprite(Texture texture) : this(texture, new(0, 0, texture.Width, texture.Height), default, 100, texture.Name) { }

    /// <summary>The size in UI units at its own scale.</summary>
    public Vector2 Size => new Vector2(Rect.Z, Rect.W) * (100 / PixelsPerUnit);

    public bool HasBorder => Border != Vector4.Zero;
}
