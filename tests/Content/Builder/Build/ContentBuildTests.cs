namespace Content.Tests;

public sealed class ContentBuildTests : IDisposable
{
    readonly Host _host = Host.Headless();
    readonly string _top = Directory.CreateTempSubdirectory("build-").FullName;
    readonly List<string> _made = [];

    public void Dispose()
    {
        _host.Dispose();
        Directory.Delete(_top, recursive: true);
    }

    string Under(string name) => Path.Combine(_top, name);

    Job MakeJob(string name, params string[] bundles) => new(name, 1, [name], () =>
    {
        lock (_made) _made.Add(name);
        return bundles.Select(b => (b, new BundleFile($"{name}.txt", File.ReadAllBytes(Under($"src/{name}/text")))));
    })
    {
        Needs = name == "maps" ? ["pictures"] : [],
    };

    void Write(string source, string text)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Under($"src/{source}"))!);
        File.WriteAllText(Under($"src/{source}"), text);
    }

    string[] Build()
    {
        _made.Clear();
        new ContentBuild(Under("content"), new SourceTree(Under("src")), new JobCache(Under("cache")))
            .Run([MakeJob("maps", "town"), MakeJob("pictures", "pictures", "town"), MakeJob("data", "resources")]);
        return [.. _made.Order()];
    }

    string Read(string bundle, string path)
    {
        using var archive = Archive.Open(Under(bundle == "resources" ? "content/resources" : $"content/QelBundles/{bundle}"));
        return System.Text.Encoding.UTF8.GetString(archive.ReadAll(archive.Find(path)));
    }

    [Fact]
    public void OnlyWhatChangedIsMadeAgain()
    {
        Write("maps/text", "old map");
        Write("pictures/text", "picture");
        Write("data/text", "data");
        Assert.Equal(["data", "maps", "pictures"], Build());
        Assert.Equal("old map", Read("town", "maps.txt"));
        Assert.Equal("picture", Read("town", "pictures.txt"));
        Assert.Equal("data", Read("resources", "data.txt"));
        var manifest = BundleStore.Open(Under("content/QelBundles/QelBundles"))!.Load<BundleManifest>(BundleManifest.AssetPath);
        Assert.Equal(["pictures"], manifest!.AllNeedsOf("town"));

        Assert.Empty(Build());
        Write("maps/README.md", "nothing that matters");
        Assert.Empty(Build());

        var picturesBefore = File.GetLastWriteTimeUtc(Under("content/QelBundles/pictures"));
        Write("maps/text", "new map");
        Assert.Equal(["maps"], Build());
        Assert.Equal("new map", Read("town", "maps.txt"));
        Assert.Equal(picturesBefore, File.GetLastWriteTimeUtc(Under("content/QelBundles/pictures")));

        Write("maps/text", "old map");
        Assert.Empty(Build());
        Assert.Equal("old map", Read("town", "maps.txt"));
    }

    /// <summary>The town names the house, the house its roof, and the kit the fence.</summary>
    [Theory]
    [InlineData("House", true)]
    [InlineData("Roof", true)]
    [InlineData("Fence", true)]
    [InlineData("Barn", false)]
    [InlineData("New", false)]
    public void OfAShelfOnlyWhatIsNamedMatters(string changed, bool matters)
    {
        Write("kit/Part.cs", "class Part { void Close() => this.Enclose(4); }");
        Write("kit/shelf/House.cs", "static class House { static Part Build() => new Roof(3).Build(); }");
        Write("kit/shelf/Roof.cs", "readonly record struct Roof(int High) { }");
        Write("kit/shelf/Fence.cs", "static class Fences { static void Enclose(this Part m, int posts) { } }");
        Write("kit/shelf/Barn.cs", "static class Barn { static Part Build() => new Roof(8).Build(); }");
        var town = new Job("town", 1, ["kit"], () => []) { Shelves = ["kit/shelf"], Uses = ["House"] };
        string before = new SourceTree(Under("src")).HashOf(town);
        File.AppendAllText(Under($"src/kit/shelf/{changed}.cs"), "class Another;");
        Assert.Equal(matters, before != new SourceTree(Under("src")).HashOf(town));
    }
}
