namespace Engine;

/// <summary>A picture that a camera draws: colour with alpha, and depth. Cleared to alpha 0; shown in the UI as premultiplied.</summary>
public sealed class RenderTexture : Texture
{
    public const int Samples = 4;

    public RenderTexture(string name, int width, int height)
    {
        Name = name;
        HasMips = false;
        Wrap = TextureWrap.Clamp;
        Resize(width, height);
    }

    public void Resize(int width, int height)
    {
        if (width == Width && height == Height) return;
        (Width, Height) = (Math.Max(width, 1), Math.Max(height, 1));
        Apply();
    }
}
