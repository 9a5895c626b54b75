namespace Client.Tests;

public sealed class HudKitTests : IDisposable
{
    readonly Host _host = Host.Headless();
    readonly UiRobot _player;
    readonly QelWorldHudUI _hud;

    public HudKitTests()
    {
        _player = new(_host);
        Screen.Set(2400, 1080, 400);
        _hud = QelWorldHudUI.Create();
        _host.Frame();
    }

    public void Dispose() => _host.Dispose();

    UiNode Root => _hud.HudRoot;

    UiNode Box(string name, float x, float y, string? title = null)
    {
        var box = HudKit.MakeBox(Root, name, new(0, 1), new(0, 1), new(x, y), new(60, 40), Color.White);
        if (title != null) box.Add<QelHudSimpleTooltip>().Configure(_hud, () => title, () => "Thông tin");
        return box;
    }

    [Theory]
    [InlineData(0, 0, 284, 160, 18, 10, 1)]
    [InlineData(500, 0, 284, 160, 202, 10, 1)]           // to the left of the pointer
    [InlineData(0, -200, 284, 160, 18, -26, 1)]          // above it
    [InlineData(0, 0, 284, 700, 18, 256.5f, 0.645f)]     // too high: smaller
    [InlineData(-590, 260, 1300, 160, -577.5f, 256.5f, 1)]
    public void TheTooltipStaysOnTheScreen(float x, float y, float w, float h, float left, float top, float expectedScale)
    {
        var (place, scale) = QelWorldHudUI.PlaceTooltip(new(x, y), new(1167, 525), new(w, h));
        Assert.Equal((left, top, expectedScale), (place.X, place.Y, MathF.Round(scale, 3)));
    }

    [Fact]
    public void TheTooltipComesAndGoesWithThePointer()
    {
        Box("Sword", 100, -100, "Kiếm");
        Box("TopBarV2_Auto", 200, -100, "Tự động");
        Box("Empty", 300, -100);
        _player.MoveTo("Sword");
        Assert.Equal("Kiếm", _player.TextOf("HoverTooltip/…/Title"));
        _player.MoveTo("TopBarV2_Auto");   // it only acts
        Assert.Null(_player.TryFind("HoverTooltip"));
        _player.MoveTo("Empty");
        Touch("TopBarV2_Auto", InputKind.TouchBegan);
        Assert.Null(_player.TryFind("HoverTooltip"));
        Touch("TopBarV2_Auto", InputKind.TouchEnded);

        // A finger does not hover: what it pressed stays until the next press.
        TapSword();
        _player.Press(UiRobot.CentreOf(_player.Find("Empty")));
        Assert.Null(_player.TryFind("HoverTooltip"));

        Box("Send", 400, -100, "Gửi").Add<Button>();   // it acts, and is told of only while the finger holds it
        Touch("Send", InputKind.TouchBegan);
        Assert.NotNull(_player.TryFind("HoverTooltip"));
        Touch("Send", InputKind.TouchEnded);
        Assert.Null(_player.TryFind("HoverTooltip"));

        TapSword();
        Box("Question", 100, -100);   // what the tap has opened must not lie under it
        _host.Frame();
        Assert.Null(_player.TryFind("HoverTooltip"));

        void TapSword()
        {
            Touch("Sword", InputKind.TouchBegan);
            Touch("Sword", InputKind.TouchEnded);
            _host.Seconds(1);
            Assert.NotNull(_player.TryFind("HoverTooltip"));
        }

        void Touch(string what, InputKind kind)
        {
            Input.Report(new(kind, Finger: 1, Position: UiRobot.CentreOf(_player.Find(what))));
            _host.Frame();
        }
    }

    [Fact]
    public void ADragEndsAlsoWhenItsSourceIsGone()
    {
        var bag = Box("Bag", 100, -100);
        var icon = new Sprite(Texture.White);
        _player.Press(new(300, 300));
        QelUiDragManager.BeginDrag(_hud.CanvasComp, "item", 7, icon, invIdx: 3, canBindQuick: false);
        QelUiDragManager.DropHandled = true;
        _player.MoveTo(new Vector2(500, 400));
        Assert.Equal(new(500, 400), _player.Find("QelDragGhost").ScreenPosition);
        Assert.Equal((7, 3, false), (QelUiDragManager.DragRefId, QelUiDragManager.DragInvIdx, QelUiDragManager.DragCanBindQuick));

        QelUiDragManager.BeginDrag(_hud.CanvasComp, "skill", 8, null);
        Assert.Null(_player.TryFind("QelDragGhost"));
        Assert.False(QelUiDragManager.DropHandled);
        QelUiDragManager.DropHandled = true;
        EngineObject.Destroy(bag);
        _player.Release(new(500, 400));
        Assert.Equal((null, -1, true), (QelUiDragManager.DragKind, QelUiDragManager.DragInvIdx, QelUiDragManager.DragCanBindQuick));
        Assert.Equal((false, true), (QelUiDragManager.IsDragging, QelUiDragManager.DropHandled));
    }

    [Theory]
    [InlineData("Win_NPC Win_Inventory", "Win_NPC:-1 Win_Inventory:1")]
    [InlineData("Win_Inventory Win_Menu_alchemy", "Win_Menu_alchemy:-1 Win_Inventory:1")]
    [InlineData("Win_Menu_pet_transport Win_NPC", "Win_NPC:-1 Win_Menu_pet_transport:1")]
    [InlineData("Win_NPC Win_Inventory Win_Skill", "Win_Skill:0")]
    [InlineData("Win_NPC Win_Inventory -Win_NPC", "Win_Inventory:0")]
    [InlineData("Win_NPC Win_Inventory -Win_Inventory", "Win_NPC:-1")]
    [InlineData("Win_NPC Win_Menu_pet_transport -Win_NPC", "Win_Menu_pet_transport:1")]
    [InlineData("Win_Skill Win_ReverseReturn Win_Quest", "Win_ReverseReturn:0 Win_Quest:0")]
    [InlineData("Win_Inventory Win_NPC Win_Menu_pet_transport", "Win_NPC:-1 Win_Menu_pet_transport:1")]
    public void OneWindowClosesTheOthersButForItsPartner(string steps, string shown)
    {
        var room = UiNode.Fill(Root, "Room");
        foreach (string name in steps.Split(' ').Where(step => step[0] != '-'))
        {
            var window = new UiNode(name, room) { Size = new(500, 400) };
            window.SetActive(false);
            window.Add<QelMobileWindowFitter>();
        }
        foreach (string step in steps.Split(' ')) ((UiNode)room.Find(step.TrimStart('-'))!).SetActive(step[0] != '-');
        string Shown(UiNode window) => $"{window.Name}:{MathF.Sign(window.AnchoredPosition.X)}";
        Assert.Equal(shown.Split(' ').Order(), room.Children.OfWindows().Select(Shown).Order());
    }

    [Fact]
    public void AWindowFillsItsRoomWithinReason()
    {
        var window = new UiNode("Win_Skill", Root) { Size = new(500, 400) };
        var fitter = window.Add<QelMobileWindowFitter>();
        Assert.Equal(0.965f * 525 / 400, window.Scale.X, 0.001f);
        fitter.SetLeftRailExtraWidth(56);
        Assert.Equal(MathF.Round(window.Scale.X * 28), window.AnchoredPosition.X);
        fitter.Configure(new(1000, 1000));
        Assert.Equal(0.62f, window.Scale.X);
        Screen.Set(1280, 720, 96);
        fitter.Configure(new(200, 100));
        _host.Frame();
        Assert.Equal(1.22f, window.Scale.X);
        fitter.Configure(new(666, 370), tallest: 564);
        Assert.Equal(564, window.Height);   // a little smaller, and nothing to scroll
    }

    [Theory]
    [InlineData("plain & simple", "plain & simple")]
    [InlineData("\"\"Tên\"\"", "\"Tên\"")]
    [InlineData("<sml2><strong>A</strong><br>B</sml2>", "<b>A</b>\nB")]
    [InlineData("<font color=\"255,12,300,0\">x</font><font color='1,2,3'>y</font><font face=a>z</font>",
        "<color=#0cff00>x</color><color=#010203>y</color><color=#ecdb9c>z</color>")]
    public void TheMarkupOfTheContentBecomesTags(string raw, string expected) =>
        Assert.Equal(expected, QelWorldWindowsUI.SanitizeSml2ToRichText(raw));
}

static class ShownWindows
{
    public static List<UiNode> OfWindows(this Node.Siblings nodes)
    {
        var shown = new List<UiNode>();
        foreach (var node in nodes) if (node is UiNode { IsActive: true } window && window.Name.StartsWith("Win_")) shown.Add(window);
        return shown;
    }
}
