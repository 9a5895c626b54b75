namespace Artwork;

/// <summary>One picture as a window uses it. Width, height and border are in units; a picture with a border is stretched in nine parts.</summary>
public sealed class Picture
{
    readonly Lazy<SKBitmap> _drawing;
    internal readonly Row Row;

    internal Picture(string name, Row row, Lazy<SKBitmap> drawing) => (Name, Row, _drawing) = (name, row, drawing);

    public string Name { get; }
    public float Width => Row.W;
    public float Height => Row.H;
    public float Border => Row.Border;
    public int PixelsPerUnit => Row.PerUnit * 100;   // as the game counts them: 200 = two pixels

    /// <summary>Drawn when first asked for; names that look the same share it. Ask from several threads at once.</summary>
    public SKBitmap Bitmap => _drawing.Value;
    internal object Look => _drawing;
}
