/*
 * Spawns hit numbers through the static SpawnTz4HitCount and reads the labels back as children of
 * the world's nameplate layer. Layer() has to run first, since it sets up the world and the main
 * camera by which the labels are placed; the headless host then moves time on. One test uses the
 * real pictures and checks parts, size, colour and reuse, the other has none and checks text, rise
 * and removal.
 */
using static Client.QelVfxPlayer;

namespace Client.Tests;

/// <summary>What rises over a head, with the game's pictures and without any.</summary>
public sealed class DamageNumberTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new object of this class for each case, so no case inherits the clock of
    /// another.
    /// </summary>
    readonly Host _host = Host.Headless();

    public void Dispose() => _host.Dispose();

    /// <summary>The layer of a HUD over a world that has nothing else.</summary>
    UiNode Layer()
    {
        var world = BareWorld.Create();
        // From here the origin, where the numbers are spawned, lies in front of the camera; the
        // last test turns the camera round to put it behind.
        var camera = new Node("Eye") { Position = new(0, 0, -100) }.Add<Camera>();
        camera.MakeMain();
        return world.WorldNameplateLayer;
    }

    static List<Node> Below(Node node)
    {
        List<Node> all = [];
        foreach (var child in node.Children) if (child) all.Add(child);
        return all;
    }

    /// <summary>
    /// D_0 to D_2 are the three digits of 407. Kinds that show a banner alone get the same amount
    /// and must ignore it. The height is that of the last part, in the order of the children.
    /// </summary>
    [Theory]
    [InlineData(QelHitCountKind.PlayerToMobNormal, "D_0 D_1 D_2", 24)]
    [InlineData(QelHitCountKind.PlayerToMobCrit, "CritBanner D_0 D_1 D_2", 31)]
    [InlineData(QelHitCountKind.MobToPlayerNormal, "D_0 D_1 D_2", 24)]
    [InlineData(QelHitCountKind.MobToPlayerCrit, "CritBanner D_0 D_1 D_2", 31)]
    [InlineData(QelHitCountKind.DotTick, "D_0 D_1 D_2", 20)]
    [InlineData(QelHitCountKind.Block, "Banner", 29)]
    [InlineData(QelHitCountKind.BlockPlayer, "Banner", 29)]
    [InlineData(QelHitCountKind.Miss, "Banner", 26)]
    [InlineData(QelHitCountKind.MissPlayer, "Banner", 26)]
    [InlineData(QelHitCountKind.Resist, "Shadow Banner", 31)]
    public void EachKindHasItsLook(QelHitCountKind kind, string parts, float height)
    {
        RealContent.Use();
        var layer = Layer();
        SpawnTz4HitCount(Vector3.Zero, 407, kind, new(0.1f, 0.2f, 0.3f));
        var label = (UiNode)layer.Children[0];
        Assert.Equal(parts, string.Join(" ", Below(label).Select(part => part.Name)));
        var last = (UiNode)label.Children[label.ChildCount - 1];
        Assert.Equal(height, last.Size.Y);
        Assert.Equal(new(0.1f, 0.2f, 0.3f), last.Need<Image>().Color);
        _host.Seconds(1.2, 0.05);
        // A label that has played out is switched off but stays in the layer, which is what lets
        // the next spawn find it.
        Assert.False(label.IsActive);

        // The next like it takes its place, with its own digits, over names that came meanwhile.
        var before = last.Need<Image>().Sprite;
        // This sibling now comes after the label. The reused label must move behind it, to index
        // 1, and the count must stay at 2, or a new label was made.
        _ = new UiNode("Name", layer);
        SpawnTz4HitCount(Vector3.Zero, 381, kind);
        Assert.Equal(2, layer.ChildCount);
        Assert.Same(label, layer.Children[1]);
        Assert.True(label.IsActive);
        // 407 ends in 7 and 381 in 1, so the last picture changes where digits are shown, while a
        // banner keeps its own.
        Assert.Equal(parts.Contains("D_"), before != last.Need<Image>().Sprite);
    }

    [Fact]
    public void WithoutPicturesWordsRiseUntilTheyFallBehindTheCamera()
    {
        DataFiles.Use(DataFiles.Folder, Path.Combine(AppContext.BaseDirectory, "no content"));
        var layer = Layer();
        SpawnTz4HitCount(Vector3.Zero, 12, QelHitCountKind.PlayerToMobCrit);
        SpawnTz4HitCount(Vector3.Zero, 0, QelHitCountKind.Miss);
        Assert.Equal(["CHÍ MẠNG -12", "Trượt"], Below(layer).Select(label => label.Need<TextBlock>().Text));
        float before = ((UiNode)layer.Children[0]).ScreenPosition.Y;
        Assert.Equal(((UiNode)layer.Children[0]).ScreenPosition.X, ((UiNode)layer.Children[1]).ScreenPosition.X, 0.1f);   // each right over its point
        _host.Frame(0.05);
        Assert.True(((UiNode)layer.Children[0]).ScreenPosition.Y > before);
        Camera.Main!.Node.Rotation = Angles.Yaw(180);
        _host.Frame(0.05);
        Assert.Equal(0, layer.ChildCount);

        QelWorldWindowsUI.OptShowDamageNumbers = false;
        SpawnTz4HitCount(Vector3.Zero, 12, QelHitCountKind.DotTick);
        // The option is static, so it is set back before the assertion, which could otherwise
        // leave it off for later tests when it fails.
        QelWorldWindowsUI.OptShowDamageNumbers = true;
        Assert.Equal(0, layer.ChildCount);
    }
}
