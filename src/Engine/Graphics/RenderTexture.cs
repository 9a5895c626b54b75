namespace Engine;

/// <summary>A picture that a camera draws: colour with alpha, and depth. Cleared to alpha 0; shown in the UI as premultiplied.</summary>
public sealed class RenderTexture : Texture
{
    public int Samples { get; }

    public RenderTexture(string name, int width, int height, int samples = 4)
    {
        Name = name;
        Samples = samples;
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
