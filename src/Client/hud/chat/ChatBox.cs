using static Client.QelWorldHudUI;

namespace Client;

/// <summary>The chat at the lower edge: tabs and tools on top, the log, and a line to type in. It has three heights.</summary>
sealed partial class ChatBox
{
    const float Narrowest = 336, Widest = 368, NarrowestWithWords = 290, Lowest = 14, FieldHeight = 29;
    const float TabWords = 9, SmallestTabWords = 7;   // in units and in pixels

    /// <summary>The share of the screen below the hero's feet, less the chat's distance from the edge.</summary>
    public const float BelowFeet = 0.29f;

    static readonly float[] Heights = [108, 208, 336];
    static readonly Color SelectedTab = new(1, 0.96f, 0.78f);

    static readonly (string Label, string Icon, Color IconColor, Color Text)[] Tabs =
    [
        ("Tất cả", "chat_ic_all", new(0.96f, 0.96f, 0.98f), new(0.84f, 0.87f, 0.92f)),
        ("Tổ đội", "chat_ic_party", new(0.38f, 0.86f, 1), new(0.64f, 0.9f, 1)),
        ("Bang", "chat_ic_guild", new(1, 0.74f, 0.3f), new(1, 0.82f, 0.54f)),
        ("L.Minh", "chat_ic_union", new(0.88f, 0.58f, 1), new(0.9f, 0.72f, 1)),
        ("H.Viện", "chat_ic_academy", new(0.45f, 0.96f, 0.7f), new(0.68f, 0.96f, 0.8f)),
    ];

    readonly (Image Ground, UiNode Icon, TextBlock Label)[] _tabs = new (Image, UiNode, TextBlock)[Tabs.Length];
    QelWorldHudUI _hud = null!;
    UiNode _topBar = null!;
    Image _panel = null!;
    int _tab;
    int? _chosenSize;

    public UiNode Root { get; private set; } = null!;

    /// <summary>Until the player chooses: the middle one, or the lowest where the middle one would reach up to the hero's feet.</summary>
    int Size => _chosenSize ?? (Heights[1] > _hud.HudRoot.Height * BelowFeet ? 0 : 1);

    public void Build(QelWorldHudUI hud, UiNode parent)
    {
        _hud = hud;
        foreach (string axis in (string[])["X", "Y"]) Preferences.Delete("QEL_HUDPOS_HUD_ChatModern_Center_" + axis);   // it could be moved once
        var root = Root = UiNode.Hang(parent, "CenterChatWindow_ModernGlass", new(0.5f, 0), new(0, Lowest), new(Widest, Heights[1]));
        root.Add<Canvas>();
        _panel = AddQelSprite(root, MobileHudSlicedSp("chat_glass_panel", 12), Color.White, raycast: true);
        var bar = _topBar = Across(root, "ChatTopBar", 1, -4, 22, 6);
        var tabs = UiNode.Fill(bar, "ChatTabs", right: 90, bottom: 1, top: 1).Add<Row>();
        tabs.Spacing = 2;
        tabs.ControlsWidth = true;
        tabs.ControlsHeight = true;
        tabs.ExpandsHeight = true;
        for (int i = 0; i < Tabs.Length; i++) _tabs[i] = BuildTab(tabs.Rect, i);
        const string ThreeSizes = "Thu gọn / Vừa / Mở rộng.";
        Tool(bar, "BtnChatEye", 0, "chat_ic_eye", "Thu gọn / Mở rộng bảng Chat (3 mức)",
            "Chuyển qua lại giữa 3 mức: " + ThreeSizes, ChangeSize);
        Tool(bar, "BtnChatResize", 22, "chat_ic_resize", "Đổi chiều cao khung Chat (3 mức)",
            "Chuyển 3 mức chiều cao: " + ThreeSizes, ChangeSize);
        Tool(bar, "BtnChatFilter", 44, "chat_ic_filter", "Bộ lọc tin hệ thống",
            "Bật/tắt 5 nhóm thông báo: Nhận đồ, Chiến đấu, Trạng thái, Tổ đội, Hệ thống.", () => TogglePopup(_filterList));
        Tool(bar, "BtnChatWhisper", 66, "chat_ic_whisper", "Thì thầm ($Tên nội dung)", "Chuyển nhanh sang kênh Thì thầm riêng.", BeginWhisper);
        Across(root, "TopHairline", 1, -27, 1, 8).Add<Image>().Color = new(0.86f, 0.76f, 0.5f, 0.22f);
        BuildLog(UiNode.Fill(root, "ChatFeedBody", 8, 30, 8, FieldHeight));
        BuildInput(root);
        BuildFilters(root);
        SelectTab(0);
        FitRoom();
    }

    /// <summary>As wide as the parent less the inset at each side, hanging from its top (1) or standing on its bottom (0).</summary>
    static UiNode Across(UiNode parent, string name, float edge, float y, float height, float inset)
    {
        var node = new UiNode(name, parent) { Pivot = new(0.5f, edge) };
        node.SetAnchors(new(0, edge), new(1, edge));
        (node.ExtraSize, node.AnchoredPosition) = (new(-2 * inset, height), new(0, y));
        return node;
    }

    /// <summary>As wide as its word, which is long in some languages.</summary>
    (Image, UiNode, TextBlock) BuildTab(UiNode row, int number)
    {
        var look = Tabs[number];
        var tab = new UiNode($"ChatTab_{number}", row);
        var inside = tab.Add<Row>();
        inside.Padding = new(16, 5, 0, 0);
        inside.ControlsWidth = true;
        inside.ControlsHeight = true;
        (inside.ExpandsWidth, inside.ExpandsHeight) = (true, true);
        var ground = AddQelSprite(tab, MobileHudSlicedSp("chat_pill_off", 9), Color.White, raycast: true);
        AddClick(tab, () => SelectTab(number));
        tab.Add<QelHudSimpleTooltip>().Configure(_hud, () => _tabs[number].Label.Node.IsActiveSelf ? "" : look.Label);
        var icon = new UiNode("Ic", tab);
        icon.Add<LayoutHints>().IsIgnored = true;
        AddQelSprite(icon, MobileHudSp(look.Icon), look.IconColor, false).KeepsAspect = true;
        return (ground, icon, Text(new UiNode("Lbl", tab), look.Label, TabWords, look.Text, TextAlign.MiddleCentre));
    }

    static TextBlock Text(UiNode node, string words, float size, Color color, TextAlign align, bool bold = false)
    {
        var text = node.Add<TextBlock>();
        text.Font = QelUiFactory.DefaultFont;
        text.Text = words;
        text.FontSize = size;
        text.BestFit = (6, size);
        text.IsBold = bold;
        text.Align = align;
        text.Color = color;
        text.Wraps = false;
        text.TakesHits = false;
        node.AddEffect<Outline>(new(0, 0, 0, 0.7f), new(0.6f, -0.6f));
        return text;
    }

    void Tool(UiNode bar, string name, float fromRight, string icon, string title, string about, Action onClick)
    {
        var node = UiNode.Hang(bar, name, new(1, 0.5f), new(-fromRight, 0), new(20));
        AddQelSprite(node, MobileHudSlicedSp("chat_pill_off", 9), Color.White, raycast: true);
        AddQelSprite(Centred(node, "Ic", new(12)), MobileHudSp(icon), new(0.92f, 0.91f, 0.86f, 0.94f), false).KeepsAspect = true;
        AddClick(node, onClick).Tints = ButtonTints.Default with { Highlighted = new(1.22f, 1.15f, 0.95f), Pressed = new(0.85f, 0.8f, 0.7f) };
        node.Add<QelHudSimpleTooltip>().Configure(_hud, () => title, () => about);
    }

    void SelectTab(int tabIdx)
    {
        _tab = Math.Clamp(tabIdx, 0, Tabs.Length - 1);
        for (int i = 0; i < _tabs.Length; i++)
        {
            var (ground, _, label) = _tabs[i];
            bool isChosen = i == _tab;
            ground.Sprite = MobileHudSlicedSp(isChosen ? "chat_pill_on" : "chat_pill_off", 9);
            (label.IsBold, label.Color) = (isChosen, isChosen ? SelectedTab : Tabs[i].Text);
        }
        SetChannel(_tab);
        Refresh();
    }

    /// <summary>What is written and the line to type in always stay.</summary>
    public void ShowFrame()
    {
        bool isShown = !QelWorldWindowsUI.OptHidesFrames || Root.Covers(Input.MousePosition);
        if (_topBar.IsActiveSelf == isShown) return;
        _topBar.SetActive(isShown);
        _panel.IsEnabled = isShown;
    }

    void ChangeSize()
    {
        _chosenSize = (Size + 1) % Heights.Length;
        FitRoom();
        if (Size == 0) TogglePopup(null);
    }

    /// <summary>Between the figures on the left and the slots on the right or, where there is too little room, above the figures.</summary>
    public void FitRoom()
    {
        const float FiguresEnd = 380, StickEnd = 198, AboveFigures = 32;
        float room = _hud.HudRoot.Width, left = FiguresEnd, right = room - SlotsBegin, y = Lowest;
        if (right - left < Narrowest) (left, y) = (StickEnd, AboveFigures);
        float width = Math.Clamp(MathF.Round(room - 580), Narrowest, Widest);
        width = MathF.Min(width, MathF.Max(right - left, 240));
        ShowTabWords(width >= NarrowestWithWords && TabWords * Screen.Height / _hud.HudRoot.Height >= SmallestTabWords);
        float centre = Math.Clamp(room / 2 - 26, left + width / 2, MathF.Max(right - width / 2, left + width / 2));
        float height = Heights[Size];
        if (Size == 1) height = MathF.Min(height, MathF.Round(_hud.HudRoot.Height * BelowFeet));   // only the tallest hides the hero
        Root.ExtraSize = new(width, WithWholeLines(height));
        Root.AnchoredPosition = new(MathF.Round(centre - room / 2), y);
        if (_panel.Sprite != null) _panel.Color = new(1, 1, 1, Size == 0 ? 0.86f : 1);
        _lines.Need<LayoutHints>().LeastSize = new(-1, MathF.Floor(_scroll.Rect.Height));   // the first lines stand right above the field
        _goesToEnd = true;   // lines break elsewhere
    }

    /// <summary>Without words the icons stand alone: where words would lie over them, or be too small to read.</summary>
    void ShowTabWords(bool areShown)
    {
        foreach (var (_, icon, label) in _tabs)
        {
            label.Node.SetActive(areShown);
            if (areShown) icon.HangAt(new(0, 0.5f), new(4, 0), new(11));
            else icon.HangAt(new(0.5f), default, new(14));
        }
    }

    /// <summary>The upper edge of the chat, from the lower edge of the screen.</summary>
    public float Top => Root.AnchoredPosition.Y + Root.ExtraSize.Y;
}
