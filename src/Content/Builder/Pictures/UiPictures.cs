using Artwork;
using Engine;
using SkiaSharp;

namespace Content;

/// <summary>All pictures of the interface, each under the name by which the game asks for it.</summary>
static class UiPictures
{
    /// <summary>Pictures up to this size in pixels share sheets.</summary>
    const int Small = 256;

    public const string MapBundle = "ui_maps";

    /// <summary>Windows whose pictures the screens before the game need, too.</summary>
    static readonly string[] Outer = ["outer", "ifcommon", "messagebox", "frame", "option", "loading"];

    public static IEnumerable<(string Bundle, BundleFile File)> Make(PictureGroup pictures)
    {
        var wanted = pictures.Draw();
        Pictures.Draw(wanted, Environment.ProcessorCount);
        return wanted.GroupBy(p => BundleOf(p.Name)).SelectMany(group => InBundle([.. group], pictures.Name).Select(file => (group.Key, file)));
    }

    /// <summary>What players unfold: maps of the land, the towns and the whole continent.</summary>
    public static IEnumerable<BundleFile> Maps(IEnumerable<(string Name, SKBitmap Picture)> drawn) =>
        drawn.Select(plan => Alone($"interface/{plan.Name}", plan.Picture, 0, 100, hasMips: true));

    static string BundleOf(string name) => name.Split('/') switch
    {
        ["icon", ..] => "ui_hud",
        ["interface", "worldmap", ..] => MapBundle,
        ["interface", var window, ..] => Outer.Contains(window) ? "ui_outer" : "ui_hud",
        _ => Resources.FileName,
    };

    static IEnumerable<BundleFile> InBundle(Picture[] pictures, string sheetName)
    {
        var small = pictures.Where(p => Math.Max(p.Bitmap.Width, p.Bitmap.Height) <= Small && !IsTile(p)).ToLookup(p => p.Bitmap);
        int number = 0;
        foreach (var sheet in small.Count == 0 ? [] : PictureSheet.Of(small.Select(p => p.Key)))
        {
            string path = $"sheets/{sheetName}_{++number}.png";
            var (width, height) = sheet.Extent;
            yield return new(path, PictureFile.Write(TextureOf(path, width, height, sheet.Paint())));
            foreach (var (bitmap, x, y) in sheet.Places)
                foreach (var picture in small[bitmap])
                    yield return new(picture.Name + ".png",
                        PictureFile.WritePart(path, new(x, y, bitmap.Width, bitmap.Height), BorderOf(picture), picture.PixelsPerUnit));
        }
        foreach (var picture in pictures.Where(p => !small.Contains(p.Bitmap)))
            yield return Alone(picture.Name, picture.Bitmap, picture.Border, picture.PixelsPerUnit);
    }

    /// <summary>Grounds of windows are repeated in both directions, which the card does by itself when the picture stands alone.</summary>
    static bool IsTile(Picture picture) => picture.Name.Contains("_tile");

    static Vector4 BorderOf(Picture picture) => new(picture.Border * picture.PixelsPerUnit / 100);

    static BundleFile Alone(string name, SKBitmap picture, float border, int pixelsPerUnit, bool hasMips = false)
    {
        var texture = TextureOf(name, picture.Width, picture.Height, UiPixels.Of(picture));
        texture.HasMips = hasMips;
        return new(name + ".png", PictureFile.Write(texture, 0, new(border * pixelsPerUnit / 100), pixelsPerUnit));
    }

    static Texture TextureOf(string name, int width, int height, byte[] pixels) => new(Path.GetFileNameWithoutExtension(name), width, height, pixels)
    {
        Wrap = TextureWrap.Clamp, HasMips = false,
    };
}
