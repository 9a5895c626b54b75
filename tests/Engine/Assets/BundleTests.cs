namespace Engine.Tests;

public sealed class BundleTests : IDisposable
{
    readonly Host _host = Host.Headless();

    public void Dispose() => _host.Dispose();

    static Texture Chequered(int size = 8)
    {
        var picture = new Texture("any", size, size) { WrapU = TextureWrap.Mirror, Anisotropy = 8 };
        for (int y = 0; y < size; y++) for (int x = 0; x < size; x++) picture[x, y] = (x + y) % 2 == 0 ? Color.Red : new(0, 0, 1, 0);
        return picture;
    }

    static string Write(string name, params (string Path, ReadOnlyMemory<byte> Content)[] entries)
    {
        string path = Path.Combine(DataFiles.Folder, name);
        ArchiveWriter.Write(path, "1", writer =>
        {
            foreach (var (entry, content) in entries) writer.Add(entry, content);
        });
        return path;
    }

    static ReadOnlyMemory<byte> Hut(string picture)
    {
        var template = new Template
        {
            Meshes = [new("walls") { Positions = [default, Vector3.UnitX, Vector3.UnitY], Indices = [0, 1, 2] }],
            Materials = [new("QEL/Model") { MainTexture = Texture.White }],
            Nodes = [new() { Name = "Hut", Parts = [new MeshPart(0, [0])] }],
        };
        return TemplateFile.Write(template, _ => picture);
    }

    T Wait<T>(Operation<T> operation)
    {
        _host.Until(() => operation.IsDone);
        Assert.Null(operation.Error);
        return operation.Result;
    }

    [Fact]
    public void ABlockingOpenAdoptsTheRunningOne()
    {
        string path = Write("props", ("a.txt", "hello"u8.ToArray()));
        var running = BundleStore.OpenInBackground(path);
        Assert.False(running.IsDone);
        Assert.Same(running, BundleStore.OpenInBackground(path));
        var bundle = BundleStore.Open(path)!;
        Assert.True(running.IsDone);
        Assert.Same(bundle, running.Bundle);
        Assert.Same(bundle, BundleStore.Open(path));
        var next = BundleStore.OpenInBackground(Write("roofs", ("b.txt", "hello"u8.ToArray())));
        _host.Frame();
        Assert.True(next.IsDone);   // however slow the machine; the end of the first one's background work was told, too, and changed nothing
        Assert.Same(bundle, BundleStore.Find("PROPS"));

        bundle.Unload(withObjects: false);
        Assert.True(BundleStore.Find("props") == null);
        Assert.NotSame(bundle, BundleStore.Open(path));
        Assert.True(BundleStore.Open(path + "-missing") == null);
    }

    [Fact]
    public void ATemplateFindsItsPicturesInOtherBundles()
    {
        string path = Write("houses", ("west/hut.template", Hut("paint:wood.png")));
        var houses = BundleStore.Open(path)!;
        BundleStore.Open(Write("paint", ("wood.png", PictureFile.Write(Chequered()))));
        var hut = Wait(houses.LoadInBackground<Template>("West/Hut.template"))!;
        var wood = hut.Materials[0].MainTexture!;
        Assert.False(wood.IsLoading);
        Assert.Equal(("wood", 8, TextureWrap.Mirror, 8), (wood.Name, wood.Width, wood.WrapU, wood.Anisotropy));
        Assert.Equal(Color.Red, wood[2, 2]);
        Assert.Same(wood, BundleStore.Find("paint")!.Load<Texture>("wood"));
        Assert.Same(hut, houses.Load<Template>("hut"));

        houses.Unload(withObjects: true);
        Assert.True(hut == null && hut!.Meshes[0] == null);
        Assert.True(wood);
        Assert.NotSame(hut, BundleStore.Open(path)!.Load<Template>("hut"));
    }

    [Fact]
    public void ObjectsOutliveABundleThatIsOnlyClosed()
    {
        var bundle = BundleStore.Open(Write("paint", ("wood.png", PictureFile.Write(Chequered(1024)))))!;
        var wood = bundle.Load<Texture>("wood.png")!;
        bundle.Unload(withObjects: false);
        Assert.Null(bundle.Load<Texture>("wood.png"));
        Assert.Equal(Color.Red, wood[1023, 1023]);
        wood.ForgetPixels();
        Assert.Equal(Color.Red, wood[1023, 1023]);
    }

    /// <summary>Who leaves a town while it is still being read has done nothing wrong.</summary>
    [Fact]
    public void ABundleMayBeClosedWhileItIsRead()
    {
        var noise = new byte[2_000_000];   // too large to be read whole beforehand
        new Random(1).NextBytes(noise);
        var town = BundleStore.Open(Write("town", ("walls.bytes", noise)))!;
        AssetKinds.Add(entry =>
        {
            town.Unload(withObjects: true);
            return Tuple.Create(entry.ReadAll());
        }, true, ".bytes");
        var (lines, before) = (new List<string>(), Log.Write);
        Log.Write = lines.Add;
        try { Assert.Null(town.Load<Tuple<byte[]>>("walls.bytes")); }
        finally { Log.Write = before; }
        Assert.Empty(lines);
    }

    [Fact]
    public void ResourcesAreFoundWithoutEndingByTheirType()
    {
        Resources.Use(Write(Resources.FileName,
            ("Ui/sheet.png", PictureFile.Write(Chequered())),
            ("Ui/Button.png", PictureFile.WritePart("ui/sheet.png", new(2, 1, 4, 5), new(1, 1, 1, 1))),
            ("Data/town.json", "{}"u8.ToArray()),
            ("Data/town.nav", new byte[] { 7 }),
            ("Glow.material", TemplateFile.WriteMaterial(new("QEL/VfxAdditive") { Color = Color.Blue }, _ => ""))));
        var button = Resources.Load<Sprite>("Ui/Button")!;
        Assert.Equal(("Button", new Vector4(2, 1, 4, 5), Vector4.One), (button.Name, button.Rect, button.Border));
        Assert.Same(Resources.Load<Texture>("ui/sheet"), button.Texture);
        Assert.Same(button, Resources.Load<Sprite>("ui/button"));
        var alone = Resources.Load<Texture>("Ui/Button")!;
        Assert.Equal((4, 5, button.Texture[3, 1]), (alone.Width, alone.Height, alone[1, 0]));

        Assert.Equal("{}", Resources.Load<string>("Data/town"));
        Assert.Equal([7], Resources.Load<byte[]>("Data/town.nav"));
        Assert.Equal(Color.Blue, Resources.Load<Material>("Glow")!.Color);
        Assert.Null(Resources.Load<Sprite>("Data/town"));
        Assert.Null(Resources.Load<string>("Data/village"));
    }

    [Fact]
    public void FarLeavesCoverAsMuchAsNearOnes()
    {
        var leaves = new Texture("leaves", 64, 64);
        var random = new Random(5);
        for (int i = 0; i < 64 * 64; i++) leaves[i % 64, i / 64] = new(0, 1, 0, random.Next(10) < 3 ? 0.9f + 0.1f * random.NextSingle() : 0);
        var bundle = BundleStore.Open(Write("plants",
            ("cut.png", PictureFile.Write(leaves, cutoff: 0.5f)), ("blended.png", PictureFile.Write(leaves))))!;
        Assert.Equal(0.3f, Cover("cut.png"), 0.06f);
        Assert.True(Cover("blended.png") < 0.1f);

        float Cover(string name)
        {
            byte[] far = bundle.Load<Texture>(name)!.SmallerSteps[2];
            Assert.Equal(8 * 8 * 4, far.Length);
            Assert.Equal(255, far[1]);
            return far.Where((_, i) => i % 4 == 3).Count(alpha => alpha > 127) / 64f;
        }
    }

    /// <summary>Its size is known before its pixels are read: what takes it would wait for them, or make room for them.</summary>
    [Theory]
    [InlineData(8, 8, 5)]
    [InlineData(8, 9, 0)]
    [InlineData(int.MaxValue, 8, 0)]
    [InlineData(-8, -8, 0)]
    [InlineData(0, 0, 256)]
    public void ADamagedPictureIsNone(int width, int height, int cut)
    {
        const int sizeAt = 36;
        byte[] file = PictureFile.Write(Chequered()).ToArray();
        BitConverter.TryWriteBytes(file.AsSpan(sizeAt), width);
        BitConverter.TryWriteBytes(file.AsSpan(sizeAt + 4), height);
        var bundle = BundleStore.Open(Write("paint", ("wood.png", file.AsMemory(..^cut))))!;
        Assert.Null(Wait(bundle.LoadInBackground<Texture>("wood.png")));
        Assert.Null(bundle.Load<Sprite>("wood.png"));
    }

    [Fact]
    public void TheManifestKnowsAlsoTheNeedsOfNeeds()
    {
        var manifest = new BundleManifest(new Dictionary<string, string[]>
        {
            ["town"] = ["houses", "paint"], ["houses"] = ["paint", "props"], ["props"] = ["town"], ["paint"] = [],
        });
        manifest = BundleStore.Open(Write("all", (BundleManifest.AssetPath, manifest.Write())))!.Load<BundleManifest>(BundleManifest.AssetPath)!;
        Assert.Equal(["houses", "paint", "props"], manifest.AllNeedsOf("Town"));
        Assert.Empty(manifest.AllNeedsOf("paint"));
        Assert.Empty(manifest.AllNeedsOf("unknown"));
        Assert.Equal(4, manifest.Bundles.Count);
    }
}
