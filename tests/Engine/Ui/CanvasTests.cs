/*
 * Checks what canvases put on the screen by reading pixels back. Tests build nodes under _stage or
 * on canvases of their own, run frames and compare sampled colours, while Canvases.DrawLists shows
 * how much was drawn anew or together. Screen and reference height are both 100, so one unit is
 * one pixel. Boxes are placed with y down from the top but pixels are read with y up: a box 10
 * high at yDown 0 covers rows 90 to 99.
 */
namespace Engine.Tests;

public sealed class CanvasTests : IDisposable
{
    readonly Host _host = Host.Headless();
    readonly UiNode _stage = new("stage");

    public CanvasTests()
    {
        Screen.Set(100, 100);
        _stage.Add<Canvas>().ReferenceHeight = 100;
    }

    public void Dispose() => _host.Dispose();

    static Image Box(UiNode parent, float x, float yDown, float w, float h, Color color)
    {
        var image = UiNode.TopLeft(parent, "box", x, yDown, w, h).Add<Image>();
        image.Color = color;
        return image;
    }

    /// <summary>
    /// Runs two frames, then gives one letter per point. The arms are tried in order, and white
    /// must come first because it would also pass as red. A half-faded box reads '.', just like
    /// empty ground.
    /// </summary>
    string Look(params (int X, int Y)[] points)
    {
        _host.Frames(2);
        using var picture = new UiPicture(Color.Black);
        return string.Concat(points.Select(p => picture[p.X, p.Y] switch
        {
            { R: > 0.9f, G: > 0.9f } => 'w',
            { R: > 0.9f } => 'r',
            { G: > 0.9f } => 'g',
            { B: > 0.9f } => 'b',
            _ => '.',
        }));
    }

    /// <summary>
    /// Equal arrays before and after a change mean that no list got a new version.
    /// </summary>
    int[] Versions() => Canvases.DrawLists.Select(l => l.Version).ToArray();

    [Fact]
    public void MovingANestedCanvasDrawsNothingAnew()
    {
        Box(_stage, 0, 0, 10, 10, Color.Red);
        var plate = UiNode.TopLeft(_stage, "plate", 20, 0, 10, 10);
        plate.Add<Canvas>();
        var inner = Box(plate, 0, 0, 10, 10, Color.Green);
        Box(_stage, 25, 0, 10, 10, Color.Blue);
        Assert.Equal("rgb", Look((5, 95), (22, 95), (28, 95)));   // the nested one lies between its siblings
        var before = Versions();

        plate.AnchoredPosition = new(50.3f, -40);
        Assert.Equal(".gb", Look((22, 95), (55, 55), (28, 95)));
        Assert.Equal(before, Versions());

        inner.Color = Color.Red;
        Assert.Equal("r", Look((55, 55)));
        var after = Versions();
        // The nested canvas owns the middle list, so its new colour must leave the lists drawn
        // before and after it alone.
        Assert.Equal((before[0], before[2]), (after[0], after[2]));
    }

    /// <summary>What looks as before is copied from the last picture: a name with its bar, while its owner walks.</summary>
    [Fact]
    public void WhatMovesTakesAllOfItAlongAndShowsEachChange()
    {
        var plate = UiNode.TopLeft(_stage, "plate", 0, 0, 20, 10);
        var bar = Box(plate, 0, 0, 20, 10, Color.Red);
        var left = Box(bar.Rect, 0, 0, 10, 10, Color.Green);
        Box(_stage, 45, 0, 10, 10, Color.Blue);
        for (int i = 0; i < 3; i++)
        {
            _host.Frames(4);
            plate.AnchoredPosition = new(10 * i, -20 * i);
            Assert.Equal("gr", Look((10 * i + 5, 95 - 20 * i), (10 * i + 15, 95 - 20 * i)));
        }
        left.Color = Color.Blue;
        Assert.Equal("br", Look((25, 55), (35, 55)));
        left.Node.SetActive(false);
        Assert.Equal("rr", Look((25, 55), (35, 55)));
        left.Node.SetActive(true);
        plate.AnchoredPosition = new(40, 0);   // below its younger sibling
        // The plate now spans x 40 to 60 and its sibling 45 to 55. At 42 the plate's own blue half
        // shows; at 50 the sibling covers the red.
        Assert.Equal("bb.", Look((42, 95), (50, 95), (25, 55)));
        plate.Add<Group>().Alpha = 0;
        Assert.Equal(".b", Look((42, 95), (50, 95)));
    }

    [Fact]
    public void WhatFadesIsCopiedWithAsMuchAsIsLeft()
    {
        var plate = UiNode.TopLeft(_stage, "plate", 0, 0, 20, 10);
        var group = plate.Add<Group>();
        Box(Box(plate, 0, 0, 20, 10, Color.Red).Rect, 0, 0, 10, 10, Color.Green);
        foreach (float alpha in (float[])[1, 0.5f, 0.25f, 0.75f, 0.5f, 1])
        {
            group.Alpha = alpha;
            // A single frame, so the first picture after each change must already be right. The
            // alphas fall and rise again, so a copy of a fainter picture has to regain its
            // strength.
            _host.Frame();
            using var picture = new UiPicture(Color.Black);
            Assert.Equal(alpha, picture[5, 95].G, 0.01f);
            Assert.Equal(alpha, picture[15, 95].R, 0.01f);
        }
    }

    [Fact]
    public void CanvasesLieByTheirNumber()
    {
        var (high, low) = (new UiNode("high"), new UiNode("low"));
        high.Add<Canvas>().Sort = 900;
        low.Add<Canvas>().Sort = 20;
        foreach (var (node, color) in new[] { (high, Color.Red), (low, Color.Green) }) UiNode.Fill(node, "all").Add<Image>().Color = color;
        Assert.Equal("r", Look((50, 50)));
        high.SetActive(false);
        Assert.Equal("g", Look((50, 50)));
        // Below the stage, whose Sort was left as it came. The blue box therefore hides this
        // canvas until the stage is destroyed.
        low.Need<Canvas>().Sort = -1;
        Box(_stage, 0, 0, 100, 100, Color.Blue);
        Assert.Equal("b", Look((50, 50)));
        EngineObject.Destroy(_stage);
        Assert.Equal("g", Look((50, 50)));
    }

    static Sprite Picture(int size, float border, Func<int, int, Color> pixel)
    {
        var texture = new Texture("picture", size, size) { HasMips = false };
        for (int y = 0; y < size; y++) for (int x = 0; x < size; x++) texture[x, y] = pixel(x, y);
        return new(texture, new(0, 0, size, size), new(border));
    }

    [Theory]
    // A red sprite with a white border two pixels wide, on 40 × 40: corner, side, middle, and two points near the border.
    [InlineData(ImageKind.Simple, 1, "wwrww")]
    [InlineData(ImageKind.Sliced, 1, "wwrrr")]
    [InlineData(ImageKind.FilledFromLeft, 0.3f, "ww.w.")]
    [InlineData(ImageKind.FilledRound, 0.3f, "ww.w.")]
    public void PicturesFillTheirRectangle(ImageKind kind, float fill, string expected)
    {
        // Covers x 10 to 50 and rows 50 to 90. Simple stretches the 10-pixel sprite four times, so
        // its border is 8 wide and x = 15 is white; Sliced keeps the border at 2, so x = 15 is
        // red. A fill of 0.3 from the left ends at 10 + 0.3 × 40 = 22, which leaves 30 and 44
        // empty.
        var image = Box(_stage, 10, 10, 40, 40, Color.White);
        image.Sprite = Picture(10, 2, (x, y) => x is < 2 or > 7 || y is < 2 or > 7 ? Color.White : Color.Red);
        (image.Kind, image.Fill) = (kind, fill);
        Assert.Equal(expected, Look((11, 88), (11, 70), (30, 70), (15, 70), (44, 70)));
    }

    [Fact]
    public void TheSideOfAFrameHasNoGapWhereTilesMeet()
    {
        var side = UiNode.Fill(UiNode.TopLeft(_stage, "frame", 7, 0, 23, 8), "side").Add<Image>();
        side.Rect.SetAnchors(new(0, 1), Vector2.One);
        // A strip 8 high along the top, from x 7 to 30. Tiles 2 wide meet at 9, 11 and so on, and
        // the last is cut in half; a gap at a seam would break the run of 23 letters.
        side.Rect.SetOffsets(new(0, -8), default);
        (side.Sprite, side.Kind) = (new(Picture(16, 0, (_, _) => Color.Green).Texture, new(0, 0, 2, 8), default), ImageKind.Tiled);
        Assert.Equal($".{new string('g', 23)}.", Look([.. Enumerable.Range(6, 25).Select(x => (x, 96))]));
    }

    [Fact]
    public void WhatLiesApartIsDrawnTogetherAndWhatMeetsInItsOrder()
    {
        Sprite red = Picture(2, 0, (_, _) => Color.Red), green = Picture(2, 0, (_, _) => Color.Green);
        Put(red, 0);
        Put(green, 20);
        Put(red, 40);
        Put(green, 60);
        Assert.Equal("rgrg", Look((5, 95), (25, 95), (45, 95), (65, 95)));
        // No two boxes touch, so both reds can share one draw and both greens another.
        Assert.Equal(2, Canvases.DrawLists[0].Draws.Count);
        Put(red, 25);
        Put(green, 5);
        Assert.Equal("rggrrg", Look((2, 95), (7, 95), (22, 95), (27, 95), (45, 95), (65, 95)));
        // Red at 25 must follow the green at 20, and green at 5 the red at 0. That gives three
        // draws: reds at 0 and 40; greens at 20, 60 and 5; red at 25.
        Assert.Equal(3, Canvases.DrawLists[0].Draws.Count);

        void Put(Sprite sprite, float x) => Box(_stage, x, 0, 10, 10, Color.White).Sprite = sprite;
    }

    [Fact]
    public void MasksCutAtTheirRectangleAndByTheAlphaOfTheirPicture()
    {
        var window = Box(_stage, 10, 10, 20, 20, Color.Green);
        window.Rect.Add<Mask>();
        Box(window.Rect, 10, -5, 50, 20, Color.Red);
        var round = Box(_stage, 50, 10, 40, 40, Color.White);
        round.Sprite = Picture(8, 0, (x, _) => x < 4 ? Color.White : Color.Clear);
        round.Rect.Add<Mask>().BySprite = true;
        Box(round.Rect, -20, 0, 100, 100, Color.Blue);
        // The window shows x 10 to 30 and rows 70 to 90, so its red child is cut at 35 and at row
        // 93. The second mask spans x 50 to 90, but its sprite is opaque in the left half alone:
        // blue shows at 55 and not at 85.
        Assert.Equal("gr...b..", Look((15, 85), (25, 85), (35, 85), (25, 93), (45, 70), (55, 70), (85, 70), (55, 45)));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhateverGrewOrMovedIsSharpOnceItRests(bool onItsOwnCanvas)
    {
        var card = UiNode.TopLeft(_stage, "card", 10, 10, 80, 40);
        if (onItsOwnCanvas) card.Add<Canvas>();
        Box(card, 0.4f, 0.4f, 33.3f, 7, Color.Blue);
        UiNode.TopLeft(card, "text", 2, 10, 70, 20).Add<TextBlock>().Text = "Ễ 12";
        _host.Frames(2);
        using var before = new UiPicture(Color.Black);

        // Another screen size, nine scales from 0.1 to 1.46 and steps of 0.7 pixels leave the card
        // drawn at many sizes and fractions. Once all is set back, every pixel must equal the
        // first picture.
        Screen.Set(130, 130);
        for (int i = 0; i < 9; i++)
        {
            card.Scale = new(0.1f + i * 0.17f);
            card.AnchoredPosition += new Vector2(0.7f, 0);
            _host.Frame();
        }
        (card.Scale, card.AnchoredPosition) = (Vector2.One, new(10, -10));
        Screen.Set(100, 100);
        _host.Frames(4);
        using var after = new UiPicture(Color.Black);
        for (int y = 0; y < 100; y++) for (int x = 0; x < 100; x++) Assert.Equal(before[x, y], after[x, y]);
    }
}
