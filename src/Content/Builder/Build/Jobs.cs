using System.Text;
using Atlas;
using Bestiary;
using Engine;
using Humans;
using SkiaSharp;
using ThingArt;

namespace Content;

/// <summary>Everything that the game ships.</summary>
static class Jobs
{
    /// <summary>What decides how templates, pictures and archives look as bytes.</summary>
    static readonly string[] Forms =
    [
        "Engine/Assets/TemplateFile.cs", "Engine/Assets/TemplateFile.Materials.cs", "Engine/Assets/TemplateFile.Meshes.cs",
        "Engine/Assets/PictureFile.cs", "Engine/Files/ByteWriter.cs", "Engine/Graphics/BuiltInShaders.cs", "Engine/Physics/MeshTree.cs",
        "Engine/Physics/MeshTree.Building.cs", "Engine/Physics/MeshTree.Queries.cs", "Engine/Physics/Distances.cs", "Content/Builder/BundleFile.cs",
        "Content/Builder/TemplateBuilder.cs",
    ];

    static readonly string[] World = ["Content/World", "Client/world/ground/SolidWords.cs"];

    /// <summary>A new house or a change in one town doesn't make all the others anew.</summary>
    static readonly string[] Shelves =
    [
        "Content/World/Styles", "Content/Atlas/East", "Content/Atlas/West", "Content/Atlas/FrontEnd", "Content/Creatures/Beasts",
        "Content/Creatures/Bones", "Content/Creatures/Clay", "Content/Creatures/Game", "Content/Creatures/Motion", "Content/Creatures/Paint",
        "Content/Creatures/Trimmings",
    ];

    static readonly Cluster[] Towns = Array.FindAll(Cluster.All, cluster => cluster.City != 0);

    static readonly string[] Models =
    [
        .. Forms, "Content/Studio", "Content/Builder/Surfaces.cs", "Content/Builder/Models", "Client/models/ModelNotes.cs",
    ];

    static readonly string[] Maps =
    [
        .. Forms, "Content/Studio", .. World, "Content/Atlas", "Content/Catalogs/Cities.cs", "Content/Catalogs/CityRecords.cs",
        "Content/Builder/Surfaces.cs", "Content/Builder/Maps", "Client/world/ground/SolidKind.cs",
        "Client/world/ground/walking", "Client/world/scenery/PlantData.cs", "Client/world/scenery/SceneryData.cs", "Engine/Physics/SolidShape.cs",
        "Engine/Physics/SolidShape.Queries.cs",
    ];

    static readonly string[] Pictures =
    [
        .. Forms, "Content/Studio", "Content/Pictures", "Content/People/Weapons/EdgeLine.cs", "Content/People/Costumes",
        "Content/Builder/Pictures",
    ];

    public static readonly Job[] All =
    [
        .. Cluster.All.Select(Map),
        new("map pictures", 10, Maps, () => In(MapPictures.SharedBundle, MapPictures.SharedFiles())) { Shelves = Shelves },
        new("people", 70, [.. Models, "Content/People"], () => ModelFiles.Make(People.All())),
        new("creatures", 45, [.. Models, "Content/Creatures"], () => ModelFiles.Make(Creatures.All())),
        new("things", 15, [.. Models, "Content/Creatures", .. World, "Content/Things"], () => ModelFiles.Make(Things.All()))
        {
            Shelves = Shelves[..1],
        },
        new("drawings", 60, Pictures, () => UiPictures.Make(photographs: false)),
        new("photographs", 60, [.. Pictures, "Content/People", "Content/Creatures"], () => UiPictures.Make(photographs: true)),
        .. Towns.Select(town => Unfolded(town.Name, 15, camera => Plans.Of(camera, town), town)),
        Unfolded("trade road", 5, _ => [Plans.TradeRoad()]),
        new("data", 60, [.. Maps, "Content/Catalogs"], () => In(Resources.FileName, DataFiles())),
        new("sounds", 2, [.. Forms, "Content/Music/Files"], Sounds),
        new("effects", 30, [.. Models, "Content/Effects", "Content/Builder/Effects", "Content/Builder/Pictures"], EffectFiles.Make),
        new("shared looks", 5, [.. Forms, "Content/Studio", .. World, "Content/Builder/Effects"], () => In(Resources.FileName, SharedLooks.Make()))
        {
            Shelves = Shelves[..1],
        },
        new("letters", 1, [.. Forms, "Content/Builder/Fonts"], () =>
            In(Resources.FileName, LetterFonts.Read().Select(f => new BundleFile(f.Path, f.File)))),
    ];

    static Job Map(Cluster cluster) => new("map " + MapTemplate.NameOf(cluster), 25, Maps, () => In(cluster.Name, new MapTemplate(cluster).Files()))
    {
        Needs = [MapPictures.SharedBundle], Shelves = Shelves, Uses = [cluster.GetType().Name],
    };

    /// <summary>Maps that players unfold. They are drawn one after the other: each needs the pictures of a whole land at hand.</summary>
    static Job Unfolded(string name, int seconds, Func<Studio.Camera, IEnumerable<(string, SKBitmap)>> draw, params Cluster[] shown) =>
        new("unfolded " + name, seconds, [.. Maps, "Content/Builder/Pictures"], () =>
        {
            lock (Towns) return In(UiPictures.MapBundle, UiPictures.Maps(draw));
        })
        {
            Shelves = Shelves, Uses = shown.Select(cluster => cluster.GetType().Name),
        };

    /// <summary>Where people can walk, and the tables of the game, which stand on that ground.</summary>
    static IEnumerable<BundleFile> DataFiles()
    {
        var grids = Towns.AsParallel().AsOrdered().Select(c => new BundleFile($"QEL/Data/NavGrids/{c.Name}.nav", c.Grid.Save())).ToArray();
        var tables = GameData.Catalogs.All(new Places()).Select(t => new BundleFile($"QEL/Data/{t.Name}.json", Encoding.UTF8.GetBytes(t.Text)));
        return [.. grids, .. tables];
    }

    static IEnumerable<(string, BundleFile)> Sounds() =>
        Music.Audio.All().Select(f => (f.IsTune ? "audio_music" : "audio_sfx", new BundleFile(f.Name, f.Bytes())));

    /// <summary>The jobs with one of these words in their names; without a word all of them.</summary>
    public static Job[] Named(string[] words) => words.Length == 0 ? All : Array.FindAll(All, job => words.Any(job.Name.Contains));

    static IEnumerable<(string, BundleFile)> In(string bundle, IEnumerable<BundleFile> files) => files.Select(file => (bundle, file));
}
