using Engine;
using SkiaSharp;
using World;

namespace Content;

/// <summary>Pictures of surfaces. Those of the kit serve all maps and lie in a bundle of their own.</summary>
static class MapPictures
{
    public const string SharedBundle = "tex_map_shared";

    static readonly string[] GroundNames = ["grass", "earth", "rock", "litter", "sand"];

    /// <summary>A name under which every bundle finds the picture. It carries no pixels.</summary>
    public static Texture Of(Stuff stuff) => Shared(stuff.ToString());

    /// <summary>The five grounds that all maps share.</summary>
    public static Texture[] Soils => [.. GroundNames.Select(name => Shared("ground_" + name))];

    /// <summary>Four painted clouds.</summary>
    public static string Clouds => Shared("clouds").Name;

    static Texture Shared(string name) => new($"{SharedBundle}:{PathOf(name)}", 1, 1);
    static string PathOf(string name) => $"map/{name.ToLowerInvariant()}.png";

    /// <summary>All files of the shared bundle.</summary>
    public static IEnumerable<BundleFile> SharedFiles()
    {
        foreach (var (stuff, picture) in Textures.All)
            yield return File(PathOf(stuff.ToString()), picture, cutoff: World.Material.Of(stuff).Look.Cut ? Surfaces.Cutoff : 0,
                sharp: stuff == Stuff.Paving, barred: stuff is Stuff.Lattice or Stuff.Openings or Stuff.Casement);
        for (int i = 0; i < GroundNames.Length; i++) yield return File(PathOf("ground_" + GroundNames[i]), Grounds.All.Value[i], sharp: true);
        yield return File(PathOf("clouds"), Sky.CloudPicture.Value);
    }

    /// <param name="sharp">Seen at a flat angle, such as the ground.</param>
    /// <param name="barred">Cut out around narrow bars, which the smaller steps would blur into ragged ones.</param>
    /// <param name="ends">A map that ends at its edge, not a picture that repeats.</param>
    public static BundleFile File(string path, SKBitmap picture, float cutoff = 0, bool sharp = false, bool barred = false, bool ends = false)
    {
        var texture = new Texture(Path.GetFileNameWithoutExtension(path), picture.Width, picture.Height, picture.GetPixelSpan().ToArray())
        {
            Wrap = ends ? TextureWrap.Clamp : TextureWrap.Repeat, Filter = TextureFilter.Trilinear, Anisotropy = sharp ? 8 : 1,
            MipBias = barred ? -1 : 0,
        };
        GC.KeepAlive(picture);
        return new(path, PictureFile.Write(texture, cutoff));
    }
}
