namespace Artwork;

/// <summary>Signs laid on what is there.</summary>
sealed partial class Art
{
    /// <summary>A bold sign with a dark edge, printed or laid on something.</summary>
    public Art Mark(SKPath mark, float x, float y, float size, uint colour = 0xffffff, float turn = 0)
    {
        var at = mark.At(x, y, size, turn);
        return Glyph ? Solid(at, Mat.Bone) : Stroke(at, 0x08060c, 4.4f, 0.75f).Fill(at, colour);
    }

    /// <summary>The same sign as a solid thing.</summary>
    public Art Put(SKPath mark, Material m, float x = 50, float y = 50, float size = 0.8f, float turn = 0, Edge edge = Edge.Round, float bevel = 4) =>
        Solid(mark.At(x, y, size, turn), m, edge, bevel, 1.1f);

    /// <summary>A finished picture that fills the square of 100 units.</summary>
    public Art Picture(SKBitmap picture, float light = 1)
    {
        using var image = SKImage.FromBitmap(picture);
        using var lit = SKColorFilter.CreateColorMatrix([light, 0, 0, 0, 0, 0, light, 0, 0, 0, 0, 0, light, 0, 0, 0, 0, 0, 1, 0]);
        using var paint = new SKPaint { ColorFilter = lit };
        Canvas.DrawImage(image, new SKRect(0, 0, 100, 100), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear), paint);
        return this;
    }
}
