using System.Text;
using EffectArt;
using Engine;
using SkiaSharp;

namespace Content;

/// <summary>The definitions of all effects, and the pictures and meshes that they name.</summary>
static class EffectFiles
{
    const string Bundle = "models_fx";

    public static BundleFile Definitions() => new("QEL/Data/skill_efp_catalog.json", Encoding.UTF8.GetBytes(Effects.Definitions()));

    /// <summary>Where the game looks for a picture.</summary>
    public static (string, BundleFile) Place(string name, SKBitmap picture)
    {
        string folder = Effects.FolderOf(name);
        return (folder == Effects.Folder ? Bundle : Resources.FileName, Picture(folder + name, picture));
    }

    /// <summary>Effects move pictures across their surfaces, so these repeat.</summary>
    public static BundleFile Picture(string path, SKBitmap picture)
    {
        var texture = new Texture(Path.GetFileName(path), picture.Width, picture.Height, UiPixels.Of(picture)) { Filter = TextureFilter.Trilinear };
        return new(path + ".png", PictureFile.Write(texture));
    }
}
