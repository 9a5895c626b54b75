using SkiaSharp;

namespace World;

/// <summary>
/// Many pictures on one sheet, so many across, each drawn upwards from its foot. A rim around each stays clear: from afar the foot of a door would
/// else be a dark line above the window that lies next to it.
/// </summary>
public readonly record struct Fields(int Across, int Each)
{
    const float Rim = 0.03f, Inner = 1 - 2 * Rim;

    public Vector2 Uv(int field, float u, float v) => new Vector2(field % Across + Rim + u * Inner, field / Across + Rim + v * Inner) / Across;

    /// <summary>Draws each field in a square of this many units, y downwards.</summary>
    public SKBitmap Paint(int count, float units, Action<SKCanvas, int> draw)
    {
        int size = Across * Each;
        using var bitmap = new SKBitmap(size, size, SKColorType.Rgba8888, SKAlphaType.Premul);
        bitmap.Erase(SKColors.Transparent);
        using var canvas = new SKCanvas(bitmap);
        for (int i = 0; i < count; i++)
        {
            canvas.Save();
            canvas.Translate((i % Across + Rim) * Each, (i / Across + 1 - Rim) * Each);
            canvas.Scale(Each * Inner / units, -Each * Inner / units);
            canvas.ClipRect(new(0, 0, units, units));
            draw(canvas, i);
            canvas.Restore();
        }
        return Leafage.Bleed(bitmap);
    }
}
