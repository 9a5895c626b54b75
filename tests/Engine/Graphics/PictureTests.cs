using SkiaSharp;

namespace Engine.Tests;

/// <summary>What really arrives on the screen, on whatever driver there is.</summary>
[Trait("Category", "Window")]
public sealed class PictureTests
{
    static readonly Color Red = new(1, 0, 0), Green = new(0, 1, 0), Blue = new(0, 0, 1);

    static MeshRenderer Box(Vector3 at, Vector3 size, Color color)
    {
        var box = new Node("Box") { Position = at, LocalScale = size }.Add<MeshRenderer>();
        (box.Mesh, box.Material) = (Primitives.Cube, new Material("QEL/Model") { Color = color });
        return box;
    }

    static SKBitmap Shoot(Host host)
    {
        string file = Path.Combine(DataFiles.Folder, "picture.png");
        host.Frames(2);
        Screenshot.Save(file);
        host.Frame();
        return SKBitmap.Decode(file);
    }

    /// <summary>The strongest of red, green and blue at a point of the picture, "-" for grey and black.</summary>
    static string At(SKBitmap picture, float x, float y)
    {
        var c = picture.GetPixel((int)(x * picture.Width), (int)(y * picture.Height));
        int[] parts = [c.Red, c.Green, c.Blue];
        int most = parts.Max();
        return parts.Count(part => part >= most * 0.7f) > 1 ? "-" : "rgb"[Array.IndexOf(parts, most)].ToString();
    }

    [GlFact]
    public void NearThingsHideFarOnesAndOverridesBeatMaterials()
    {
        using var host = Host.Windowed("Test", size: (320, 180));
        Atmosphere.Current.HasFog = false;
        var camera = new Node("Eye").Add<Camera>();
        (camera.Clear, camera.Background) = (CameraClear.Color, Color.Black);
        camera.MakeMain();
        new Node("Sun").Add<Light>().Shadow = ShadowKind.Soft;
        Box(new(0, 0, 3000), new(4000, 3000, 1), Green);
        Box(new(0, 0, 3000.5f - 3), new(1500, 1000, 1), Blue);   // three units before it, three thousand away
        var near = Box(new(0, 0, 20), new(6), Red);
        foreach (int level in new[] { 0, 2, 3, 5 })
        {
            (Quality.Current.Level, Quality.Current.Samples) = (level, level == 5 ? 4 : 1);
            near.Overrides.Clear();
            using (var picture = Shoot(host))
                Assert.Equal(("r", "b", "g"), (At(picture, 0.5f, 0.5f), At(picture, 0.62f, 0.5f), At(picture, 0.78f, 0.5f)));
            near.Overrides.Set(Prop.BaseColor, Blue);
            using (var picture = Shoot(host)) Assert.Equal("b", At(picture, 0.5f, 0.5f));
        }
    }

    /// <summary>Cards may answer "no number" for a power of what lies below 0, and for 0 to the power of 0: no monster was seen there.</summary>
    [GlFact]
    public void WhatBreathesIsSeenWhereAPowerIsOnlyWhatTheLanguagePromises()
    {
        const string Power = "pow(x,y)=(pow(x,y)+sqrt(step(1e-9,(x)+sign(y)*1e-9)-1.))";   // adds the root of 0 or of -1
        var usual = ShaderInfo.Find("QEL/Model")!;
        ShaderInfo.Register("Strict", usual.Family, usual.Order, [.. usual.Properties], [.. usual.Keywords, Power]);
        using var host = Host.Windowed("Test", size: (321, 181));   // one point right in the middle: there the box faces the eye
        var camera = new Node("Eye").Add<Camera>();
        (camera.Clear, camera.Background) = (CameraClear.Color, Color.Black);
        camera.MakeMain();
        new Node("Sun").Add<Light>();
        var body = new Node("Body") { Position = new(0, 0, 20), LocalScale = new(8) }.Add<SkinnedRenderer>();
        (body.Bones, body.Material) = ([body.Node], new Material("Strict") { Color = Red });
        body.Material.Set(Prop.Named("_BreathParams"), new Vector4(0.014f, 2, 10, 0));
        body.Material.Switch(Power, true);
        var box = Primitives.Cube;
        body.Mesh = new()
        {
            Positions = box.Positions, Normals = box.Normals, Indices = box.Indices, BindPoses = [Matrix4x4.Identity],
            Weights = Array.ConvertAll(box.Positions, _ => new BoneWeight(0, 0, 0, 0, Vector4.UnitX)),
        };
        body.Mesh.Apply();
        foreach (int level in new[] { 0, 2, 3, 5 })
        {
            (Quality.Current.Level, Quality.Current.Samples) = (level, level == 5 ? 4 : 1);
            using var picture = Shoot(host);
            for (int x = 140; x < 180; x++) for (int y = 70; y < 110; y++) Assert.Equal((x, y, "r"), (x, y, At(picture, x / 321f, y / 181f)));
        }
    }

    /// <summary>Whoever sat down on a pier saw the water through a hole in its boards.</summary>
    [GlFact]
    public void WhatHidesTheSubjectOpensButNotTheFloorUnderIt()
    {
        using var host = Host.Windowed("Test", size: (320, 180));
        Atmosphere.Current.HasFog = false;
        var camera = new Node("Eye") { Position = new(0, 30, -60), Rotation = Angles.Euler(22, 0, 0) }.Add<Camera>();
        camera.Clear = CameraClear.Color;
        camera.Background = Blue;
        camera.Subject = new(0, 6, 0);
        camera.FloorBelow = 6;
        camera.MakeMain();
        new Node("Sun") { Rotation = Angles.Euler(50, 0, 0) }.Add<Light>();
        var thing = Box(new(0, -10, -14), new(100, 20, 8), Red);   // a pier's end before it
        using (var picture = Shoot(host)) Assert.Equal("r", At(picture, 0.5f, 0.65f));
        thing.Node.Position += new Vector3(0, 15, 0);   // a fence
        using (var picture = Shoot(host)) Assert.Equal("b", At(picture, 0.5f, 0.5f));
    }

    /// <summary>The log says so once, not in every frame.</summary>
    [GlFact]
    public void ADriverThatRefusesTheSkyStillShowsTheWorld()
    {
        using var host = Host.Windowed("Test", size: (320, 180));
        var camera = new Node("Eye").Add<Camera>();
        camera.Clear = CameraClear.Sky;
        camera.MakeMain();
        new Node("Sun").Add<Light>();
        Box(new(0, 0, 20), new(6), Red);
        Atmosphere.Current.Sky = new Material(ShaderInfo.Register("Refused", "sky", 0, [new(Prop.Named("1"), PropKind.Number)]).Name);
        var (lines, before) = (new List<string>(), Log.Write);
        Log.Write = lines.Add;
        try
        {
            using var picture = Shoot(host);
            Assert.Equal("r", At(picture, 0.5f, 0.5f));
        }
        finally
        {
            Log.Write = before;
        }
        Assert.Contains("sky", Assert.Single(lines));
    }

    [GlFact]
    public void APreviewStandsFreeInItsFrame()
    {
        using var host = Host.Windowed("Test", size: (320, 180));
        var stage = new Node("Stage");
        var camera = new Node("Preview", stage).Add<Camera>();
        camera.Clear = CameraClear.Transparent;
        camera.LayerMask = 1 << 29;
        camera.Target = new RenderTexture("Preview", 90, 90);
        var light = new Node("Lamp", stage).Add<Light>();
        light.LayerMask = 1 << 29;
        Box(new(0, 0, 20), new(8), Red).Node.Layer = 29;
        Box(new(0, 0, 15), new(50), Green);   // of the world, not of the stage

        var page = new UiNode("Page");
        page.Add<Canvas>();
        UiNode.Fill(page, "Ground").Add<Image>().Color = Blue;
        var frame = new UiNode("Frame", page) { Size = new(720) };
        frame.Add<RawImage>().Texture = camera.Target;
        camera.IsEnabled = false;
        using (var before = Shoot(host)) Assert.Equal("b", At(before, 0.5f, 0.5f));   // no black patch until there is a picture
        camera.IsEnabled = true;
        using var picture = Shoot(host);
        Assert.Equal(("r", "b"), (At(picture, 0.5f, 0.5f), At(picture, 0.3f, 0.1f)));

        // No dark fringe: along a line every point is red, blue or a mixture of them as bright as both.
        for (int x = 80; x < 240; x++)
        {
            var c = picture.GetPixel(x, 90);
            Assert.True(c.Red + c.Blue > 100, $"{x}: {c}");
        }
    }
}
