using SkiaSharp;

namespace Content.Tests;

public class PictureSheetTests
{
    [Fact]
    public void PicturesStandUprightOnTheirPlacesAndBleedIntoTheMargin()
    {
        // Red above blue; the other one has a hole in the middle.
        var flag = new SKBitmap(3, 4, SKColorType.Rgba8888, SKAlphaType.Premul);
        var ring = new SKBitmap(5, 5, SKColorType.Rgba8888, SKAlphaType.Premul);
        for (int y = 0; y < 4; y++) for (int x = 0; x < 3; x++) flag.SetPixel(x, y, y < 2 ? SKColors.Red : SKColors.Blue);
        for (int y = 0; y < 5; y++) for (int x = 0; x < 5; x++) ring.SetPixel(x, y, x == 2 && y == 2 ? SKColors.Transparent : new(0, 255, 0, 128));

        var sheet = Assert.Single(PictureSheet.Of([flag, ring]));
        var (width, height) = sheet.Extent;
        var painted = new Texture("sheet", width, height, sheet.Paint());
        var places = sheet.Places.ToDictionary(p => p.Picture, p => (p.X, p.Y));

        var (left, bottom) = places[flag];
        Assert.Equal([Color.Blue, Color.Blue, Color.Red, Color.Red], Enumerable.Range(0, 4).Select(y => painted[left, bottom + y]));
        Assert.Equal((Color.Blue, Color.Red), (painted[left - 1, bottom - 1], painted[left + 3, bottom + 4]));

        (left, bottom) = places[ring];
        Assert.Equal(Color.FromBytes(0, 255, 0, 128), painted[left, bottom]);
        Assert.Equal(Color.FromBytes(0, 255, 0, 0), painted[left + 2, bottom + 2]);
    }

    [Fact]
    public void FullSheetsAreFollowedByAnother()
    {
        var pictures = Enumerable.Range(0, 70).Select(_ => new SKBitmap(250, 250)).ToArray();
        var sheets = PictureSheet.Of(pictures);
        Assert.Equal(pictures, sheets.SelectMany(s => s.Places).Select(p => p.Picture));
        foreach (var sheet in sheets)
        {
            Assert.All(sheet.Places, p => Assert.InRange(p.X + 250, 0, sheet.Extent.Width));
            Assert.Distinct(sheet.Places.Select(p => (p.X, p.Y)));
        }
    }
}
