using SkiaSharp;

namespace Content;

/// <summary>A drawing as the game's interface wants it: colours that know nothing of their alpha, row 0 at the bottom.</summary>
static class UiPixels
{
    public static byte[] Of(SKBitmap picture)
    {
        using var plain = new SKBitmap(new SKImageInfo(picture.Width, picture.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        if (!picture.PeekPixels().ReadPixels(plain.PeekPixels())) throw new InvalidDataException("A picture cannot be read.");
        byte[] pixels = new byte[plain.ByteCount];
        int row = picture.Width * 4;
        for (int y = 0; y < picture.Height; y++) plain.GetPixelSpan().Slice(y * row, row).CopyTo(pixels.AsSpan((picture.Height - 1 - y) * row));
        ColourClearPixels(pixels, picture.Width, picture.Height);
        return pixels;
    }

    /// <summary>Clear pixels take the colour beside them. A picture that is scaled mixes them in, and black would draw a line round it.</summary>
    static void ColourClearPixels(Span<byte> pixels, int width, int height)
    {
        for (int y = 0; y < height; y++)
        {
            for (int x = 0; x < width; x++)
            {
                int at = (y * width + x) * 4;
                if (pixels[at + 3] > 0) continue;
                int red = 0, green = 0, blue = 0, weight = 0;
                for (int v = Math.Max(y - 1, 0); v <= Math.Min(y + 1, height - 1); v++)
                {
                    for (int u = Math.Max(x - 1, 0); u <= Math.Min(x + 1, width - 1); u++)
                    {
                        var near = pixels.Slice((v * width + u) * 4, 4);
                        (red, green, blue, weight) = (red + near[0] * near[3], green + near[1] * near[3], blue + near[2] * near[3], weight + near[3]);
                    }
                }
                if (weight == 0) continue;
                (pixels[at], pixels[at + 1], pixels[at + 2]) = ((byte)(red / weight), (byte)(green / weight), (byte)(blue / weight));
            }
        }
    }
}
