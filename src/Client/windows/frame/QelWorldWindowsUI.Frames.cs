namespace Client;

// The frame around every window: ground, title, closing cross, and the body for what it shows.
public sealed partial class QelWorldWindowsUI
{
    internal const float BesideTitle = 52;
    const float TallestFixed = 425, ScrollingHeight = 370, ScrollingBagHeight = 384;

    static readonly Vector2 Middle = new(0.5f);

    /// <summary>Where each window stands until something moves it.</summary>
    readonly Dictionary<UiNode, Vector2> _defaultWindowPos = [];

    public UiNode CreateSharedWindowFrame(string name, string title, Vector2 offset, Vector2 size, out UiNode body) =>
        BuildWindowFrame(name, title, offset, size, out body);

    /// <summary>A tall window is lower and scrolls where the screen has no room for all of it; map and talk move what they show themselves.</summary>
    UiNode BuildWindowFrame(string name, string title, Vector2 offset, Vector2 size, out UiNode body)
    {
        bool scrolls = size.Y > TallestFixed && name is not ("Win_WorldMap" or "Win_NpcTalk");
        float height = !scrolls ? size.Y : name == "Win_Inventory" ? ScrollingBagHeight : ScrollingHeight;
        var window = MakeBox(_windowsParent, name, Middle, Middle, offset, new(size.X, height), new(0.06f, 0.06f, 0.065f, 0.98f), 0.5f);
        window.Add<EvenTexts>();
        Tile(window, UiSp(Tiles + "com_bg_tile_d.png") ?? UiSp("interface/ifcommon/com_brown_tile.png"), Color.White);
        AddGoldBorder(window, new(0.46f, 0.46f, 0.44f, 0.92f));
        body = scrolls ? ScrollingBody(window, MathF.Max(380, size.Y - 45)) : UiNode.Fill(window, "Body", 12, 12, 12, 33);
        AddEdgeFrame(window, "interface/equipment/equip_window", 11);
        if (scrolls) AddBodyBar(window, body.Parent!.Need<ScrollView>());

        var header = Header(window, new(0.11f, 0.11f, 0.115f, 0.96f), 10, 29, 3);
        if (UiSp("interface/quest/qst_detailwindo.png") is { } strip)
        {
            header.Need<Image>().Wear(strip);
            header.Need<Image>().Color = Color.White;
        }
        var text = MakeSharpText(header, "Title", new(8, -2), new(size.X - BesideTitle, 22), 13, TextAlign.MiddleCentre,
            new(1, 0.93f, 0.64f), bold: true);
        text.Text = title;
        text.BestFit = (18, 26);
        text.Wraps = true;
        text.RunsOver = false;
        AddCloseButton(header, 26, new(44, 36), () =>
        {
            _hud.HideHoverTooltip();
            CloseByCross(window);
        });
        Register(window, header, offset, new(size.X, height), tallest: size.Y);
        return window;
    }

    /// <summary>A small question on top of the windows.</summary>
    UiNode BuildAuthenticMsgBoxFrame(string name, string title, Vector2 offset, Vector2 size, out UiNode body)
    {
        var box = MakeBox(_windowsParent, name, Middle, Middle, offset, size, new(0.055f, 0.055f, 0.062f, 0.96f), 0.5f);
        Tile(box, UiSp(Tiles + "com_bg_tile_b.png") ?? UiSp(Tiles + "com_bg_tile_d.png"), new(0.88f, 0.88f, 0.9f, 0.97f));
        AddFrame(box, 16, "interface/messagebox/msgbox_window");
        var header = Header(box, new(0.08f, 0.08f, 0.09f, 0.55f), 12, 32, 6);
        Label.Put(UiNode.Fill(header, "Title", 22, 0, 22), title,
            new(12, Color.FromBytes(239, 218, 164)) { IsBold = true, Outline = Black(0.92f, 0.8f) });
        AddCloseButton(header, 24, new(42, 34), () => box.SetActive(false));
        body = UiNode.Fill(box, "Body", 12, 10, 12, 34);
        Register(box, header, offset, size);
        return box;
    }

    /// <param name="box">The window.</param>
    /// <param name="color">Shows where no picture covers it.</param>
    /// <param name="side">Free at both ends.</param>
    /// <param name="bottom">Its lower edge, counted down from the window's top.</param>
    /// <param name="top">Its upper edge.</param>
    static UiNode Header(UiNode box, Color color, float side, float bottom, float top)
    {
        var header = new UiNode("Header", box);
        header.SetAnchors(new(0, 1), Vector2.One);
        header.SetOffsets(new(side, -bottom), new(-side, -top));
        header.Add<Image>().Color = color;
        return header;
    }

    /// <summary>The cross is small, what answers to the finger around it is not.</summary>
    static void AddCloseButton(UiNode header, float size, Vector2 reach, Action close)
    {
        var cross = UiSp("interface/ifcommon/com_windowclose.png") ?? UiSp("interface/ifcommon/com_d_windowclose.png");
        var hit = AtRight("BtnCloseHit", 4, reach);
        hit.Add<Image>().Color = new(0, 0, 0, 0.001f);
        var button = Press(hit, close);
        var picture = AddQelSprite(AtRight("BtnClose", -2, new(size)), cross, Color.White, raycast: false);
        button.Target = picture;

        UiNode AtRight(string name, float x, Vector2 extent) => UiNode.Hang(header, name, new(1, 0.5f), new(x, 0), extent);
    }

    /// <summary>Those of the game's systems see by themselves that they are closed.</summary>
    void CloseByCross(UiNode frame)
    {
        if (Array.Find(_windows, window => window.Window == frame) is { } own)
        {
            Close(own);
            return;
        }
        frame.SetActive(false);
    }

    void Register(UiNode window, UiNode header, Vector2 offset, Vector2 size, float tallest = 0)
    {
        _defaultWindowPos[window] = offset;
        header.Add<QelDraggableWindow>().Configure(window);
        window.Add<QelWindowBringToFront>().Configure(window);
        window.Add<QelMobileWindowFitter>().Configure(size, tallest);
    }

    static UiNode ScrollingBody(UiNode window, float height)
    {
        var viewport = UiNode.Fill(window, "MobileBodyViewport", 12, 12, 12, 33);
        viewport.Add<Mask>();
        viewport.Add<Image>().Color = new(0, 0, 0, 0.001f);
        var view = viewport.Add<ScrollView>();
        (view.WheelStep, view.SpeedLeftAfterSecond) = (28, 0.14f);
        var body = new UiNode("Body", viewport) { Pivot = new(0.5f, 1) };
        body.SetAnchors(new(0, 1), Vector2.One);
        body.SetOffsets(new(0, -height), Vector2.Zero);
        view.Content = body;
        window.Add<QelWindowScrollTopOnEnable>().Bind(view);
        return body;
    }

    /// <summary>Takes a row from the body of a window that scrolls: what stands there stays in sight.</summary>
    public static UiNode AddRowAbove(UiNode body, string name, float height)
    {
        var viewport = (UiNode)body.Parent!;
        viewport.FillParent(12, 12, 12, 33 + height);
        return UiNode.TopLeft(viewport.Parent, name, 12, 33, viewport.Width, height);
    }

    /// <summary>It lies on the frame: without it nobody would look for what is further down.</summary>
    static void AddBodyBar(UiNode window, ScrollView view)
    {
        var track = new UiNode("MobileScrollTrack", window);
        track.SetAnchors(new(1, 0), Vector2.One);
        track.SetOffsets(new(-10, 14), new(-4, -35));
        track.Add<Image>().Color = new(0.08f, 0.08f, 0.1f, 0.72f);
        var handle = UiNode.Fill(UiNode.Fill(track, "SlideArea"), "Handle");
        handle.Add<Image>().Color = new(0.88f, 0.74f, 0.34f, 0.9f);
        var bar = track.Add<ScrollBar>();
        bar.Thumb = handle;
        view.Bar = bar;
    }

    /// <summary>Every window back to where it belongs.</summary>
    internal void ResetAllWindowPositions()
    {
        foreach (var (window, place) in _defaultWindowPos)
        {
            if (!window) continue;
            window.AnchoredPosition = place;
            if (window.IsActive) window.Need<QelMobileWindowFitter>().ApplyFit();
            foreach (string axis in new[] { "_X", "_Y" }) Preferences.Delete($"QEL_WINPOS_{window.Name}{axis}");
        }
        Preferences.Save();
    }
}
