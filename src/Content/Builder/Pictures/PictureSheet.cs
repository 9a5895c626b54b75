using SkiaSharp;

namespace Content;

/// <summary>Small pictures side by side, so that a window full of them is drawn at once.</summary>
sealed class PictureSheet
{
    const int Size = 2048;

    /// <summary>Each picture's outermost pixels are repeated round it: a picture that is scaled must not show its neighbour.</summary>
    const int Margin = 2;

    readonly List<(SKBitmap Picture, int X, int Y)> _places = [];
    int _x, _y, _rowHeight;

    /// <summary>Width and height in pixels, each a power of two.</summary>
    public (int Width, int Height) Extent => (_y > 0 ? Size : Round(_x), Round(_y + _rowHeight));

    public IEnumerable<(SKBitmap Picture, int X, int Y)> Places => _places;

    /// <summary>Lays out pictures on as few sheets as it takes.</summary>
    public static List<PictureSheet> Of(IEnumerable<SKBitmap> pictures)
    {
        var sheets = new List<PictureSheet> { new() };
        foreach (var picture in pictures.OrderByDescending(p => p.Height))
        {
            if (sheets[^1].TryAdd(picture)) continue;
            sheets.Add(new());
            if (!sheets[^1].TryAdd(picture)) throw new ArgumentException($"{picture.Width} × {picture.Height} pixels need a sheet of their own.");
        }
        return sheets;
    }

    /// <summary>Rows from the left to the right: the highest pictures come first.</summary>
    bool TryAdd(SKBitmap picture)
    {
        int width = picture.Width + 2 * Margin, height = picture.Height + 2 * Margin;
        if (_x + width > Size) (_x, _y, _rowHeight) = (0, _y + _rowHeight, 0);
        if (width > Size || _y + height > Size) return false;
        _places.Add((picture, _x + Margin, _y + Margin));
        _x += width;
        _rowHeight = Math.Max(_rowHeight, height);
        return true;
    }

    /// <summary>The sheet's pixels, row 0 at the bottom.</summary>
    public byte[] Paint()
    {
        var (width, height) = Extent;
        byte[] sheet = new byte[width * height * 4];
        foreach (var (picture, left, top) in _places)
        {
            byte[] pixels = UiPixels.Of(picture);
            for (int y = -Margin; y < picture.Height + Margin; y++)
            {
                int from = Math.Clamp(y, 0, picture.Height - 1) * picture.Width;
                for (int x = -Margin; x < picture.Width + Margin; x++)
                    pixels.AsSpan((from + Math.Clamp(x, 0, picture.Width - 1)) * 4, 4).CopyTo(sheet.AsSpan(((top + y) * width + left + x) * 4));
            }
        }
        return sheet;
    }

    static int Round(int size) => (int)System.Numerics.BitOperations.RoundUpToPowerOf2((uint)size);
}
