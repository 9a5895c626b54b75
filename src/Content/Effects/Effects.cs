using SkiaSharp;
using Studio;

namespace EffectArt;

/// <summary>Everything that the game's effects are made of.</summary>
public static class Effects
{
    /// <summary>The catalog of effects as the game reads it.</summary>
    public static string Definitions() => Catalog().ToJson();

    /// <summary>Each picture by itself.</summary>
    public static IEnumerable<(string Name, Func<SKBitmap> Paint)> Pictures =>
        EffectPictures.All.Select(p => (p.Key, (Func<SKBitmap>)p.Value.Invoke));

    /// <summary>Where effects look for their pictures.</summary>
    public const string Folder = "vfx/";

    /// <summary>Where a picture lies. What the weather and the gleam of fine weapons show lies apart: no effect finds it.</summary>
    public static string FolderOf(string picture) => WeatherPictures.All.ContainsKey(picture) ? "QEL/Weather/"
        : picture.StartsWith("option_texture") ? "QEL/Textures/" : Folder;

    /// <summary>The pictures by name; the game asks for some of them by a path that ends in the name.</summary>
    public static Dictionary<string, SKBitmap> Textures() =>
        EffectPictures.Names.AsParallel().ToDictionary(name => name, name => EffectPictures.Find(name)!);

    /// <summary>The meshes under the names that the catalog uses, and the swords that skills throw.</summary>
    public static IEnumerable<Model> Meshes() => [.. EffectMeshes.Names.Select(Shape), .. FlyingSwords.All];

    /// <summary>The alpha of its corners is how much is seen, not shade.</summary>
    static Model Shape(string name)
    {
        var look = EffectMeshes.IsSolid(name) ? new Look(0.08f, TwoSided: true) : new Look(TwoSided: true, Blend: true) { Bare = 1 };
        var piece = new Piece(name, EffectMeshes.Find(name)!, [], null, look);
        return new(EffectMeshes.PathOf(name), [new("root", -1, default, Quaternion.Identity)], [piece], []);
    }

    /// <summary>Definitions that the game would show differently from what their author meant.</summary>
    public static IEnumerable<string> Findings() => Faults.In(Catalog());

    internal static Catalog Catalog() => new([.. Recipes.All.SelectMany(r => r.Effects())], Ways.All);
}
