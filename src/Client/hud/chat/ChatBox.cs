/*
 * Builds the chat window and decides its place, its height and the chosen tab.
 * BuildAuthenticCenterChatWindow has to run before the other methods, because it fills the fields
 * they use; the log, the input row and the filters are hung under the same Root. A tab does two
 * things: it narrows the log through IsShown and sets the channel to send to. Each change of size
 * runs through ApplyChatWindowGeometry, which also shares out the top bar and asks for a jump to
 * the newest line. That jump waits in _goesToEnd until ShowNewestLine is called.
 */
using static Client.QelWorldHudUI;

namespace Client;

/// <summary>The chat at the lower edge: tabs and tools on top, the log, and a line to type in. It has three heights.</summary>
sealed partial class ChatBox
{
    const float Narrowest = 336, Widest = 368, FromMiddle = -26, Lowest = 14, FieldHeight = 29;
    /// <summary>
    /// AllTools follows from the four Tool calls: they stand at 0, 22, 44 and 66 from the right and
    /// are 20 wide, so they end at 86, and 2 are left before the tabs. Another tool needs a larger
    /// value.
    /// </summary>
    const float TabStep = 46, BetweenTabs = 2, BesideBar = 6, AllTools = 88, Sign = 11, BesideSign = 4;

    /// <summary>
    /// Indexed by _sizeStage, which starts at 1, the height that Root is built with.
    /// </summary>
    static readonly float[] Heights = [108, 208, 336];
    static readonly Color SelectedTab = new(1, 0.96f, 0.78f);

    /// <summary>
    /// In the order of the first five entries of ChatChannel.All: the same number picks the tab
    /// here, its filter key there, and the channel to send to.
    /// </summary>
    static readonly (string Label, string Icon, Color IconColor, Color Text)[] Tabs =
    [
        ("Tất cả", "chat_ic_all", new(0.96f, 0.96f, 0.98f), new(0.84f, 0.87f, 0.92f)),
        ("Tổ đội", "chat_ic_party", new(0.38f, 0.86f, 1), new(0.64f, 0.9f, 1)),
        ("Bang", "chat_ic_guild", new(1, 0.74f, 0.3f), new(1, 0.82f, 0.54f)),
        ("L.Minh", "chat_ic_union", new(0.88f, 0.58f, 1), new(0.9f, 0.72f, 1)),
        ("H.Viện", "chat_ic_academy", new(0.45f, 0.96f, 0.7f), new(0.68f, 0.96f, 0.8f)),
    ];

    readonly (Image Ground, TextBlock Label)[] _tabs = new (Image, TextBlock)[Tabs.Length];
    QelWorldHudUI _hud = null!;
    UiNode _topBar = null!;
    Image _panel = null!;
    int _tab, _sizeStage = 1;

    public UiNode Root { get; private set; } = null!;

    public void BuildAuthenticCenterChatWindow(QelWorldHudUI hud, UiNode parent)
    {
        _hud = hud;
        foreach (string axis in (string[])["X", "Y"]) Preferences.Delete("QEL_HUDPOS_HUD_ChatModern_Center_" + axis);   // it could be moved once
        var root = Root = UiNode.Hang(parent, "CenterChatWindow_ModernGlass", new(0.5f, 0), new(FromMiddle, Lowest), new(Widest, Heights[1]));
        root.Add<Canvas>();
        _panel = AddQelSprite(root, MobileHudSlicedSp("chat_glass_panel", 12), Color.White, raycast: true);
        var bar = _topBar = Across(root, "ChatTopBar", 1, -4, 22, BesideBar);
        for (int i = 0; i < Tabs.Length; i++) _tabs[i] = BuildTab(bar, i);
        const string ThreeSizes = "Thu gọn / Vừa / Mở rộng.";
        Tool(bar, "BtnChatEye", 0, "chat_ic_eye", "Thu gọn / Mở rộng bảng Chat (3 mức)",
            "Chuyển qua lại giữa 3 mức: " + ThreeSizes, ChangeSize);
        Tool(bar, "BtnChatResize", 22, "chat_ic_resize", "Đổi chiều cao khung Chat (3 mức)",
            "Chuyển 3 mức chiều cao: " + ThreeSizes, ChangeSize);
        Tool(bar, "BtnChatFilter", 44, "chat_ic_filter", "Bộ lọc tin hệ thống",
            "Bật/tắt 5 nhóm thông báo: Nhận đồ, Chiến đấu, Trạng thái, Tổ đội, Hệ thống.", () => TogglePopup(_filterList));
        Tool(bar, "BtnChatWhisper", 66, "chat_ic_whisper", "Thì thầm ($Tên nội dung)", "Chuyển nhanh sang kênh Thì thầm riêng.", BeginWhisper);
        Across(root, "TopHairline", 1, -27, 1, 8).Add<Image>().Color = new(0.86f, 0.76f, 0.5f, 0.22f);
        // The log fills what the others leave: the bar ends 26 below the top, the hairline lies at
        // 27, and the input row needs FieldHeight at the bottom.
        BuildLog(UiNode.Fill(root, "ChatFeedBody", 8, 30, 8, FieldHeight));
        BuildInput(root);
        BuildFilters(root);
        // These two come last: choosing a tab writes to the pill made by BuildInput, and the
        // geometry needs the lines and the scroll view made by BuildLog.
        SelectChatTab(0);
        ApplyChatWindowGeometry();
    }

    /// <summary>As wide as the parent less the inset at each side, hanging from its top (1) or standing on its bottom (0).</summary>
    static UiNode Across(UiNode parent, string name, float edge, float y, float height, float inset)
    {
        // The pivot lies on the chosen edge, so y counts from there: negative goes down from the
        // top, positive goes up from the bottom. The size adds to the parent's width: an inset of
        // 6 in a parent of 368 gives 356.
        var node = new UiNode(name, parent) { Pivot = new(0.5f, edge) };
        node.SetAnchors(new(0, edge), new(1, edge));
        (node.ExtraSize, node.AnchoredPosition) = (new(-2 * inset, height), new(0, y));
        return node;
    }

    (Image, TextBlock) BuildTab(UiNode bar, int number)
    {
        var look = Tabs[number];
        var tab = UiNode.Hang(bar, $"ChatTab_{number}", new(0, 0.5f), default, default);   // placed in ShareTopBar
        var ground = AddQelSprite(tab, MobileHudSlicedSp("chat_pill_off", 9), Color.White, raycast: true);
        AddClick(tab, () => SelectChatTab(number));
        // ShareTopBar looks this node up as "Ic" and counts on finding it; a new name must be
        // changed there too.
        AddQelSprite(UiNode.Hang(tab, "Ic", new(0, 0.5f), default, new(Sign)), MobileHudSp(look.Icon), look.IconColor, false).KeepsAspect = true;
        return (ground, Text(UiNode.Fill(tab, "Lbl", 15, 0, 2, 0), NameOf(number), 9, look.Text, TextAlign.MiddleCentre));
    }

    /// <summary>A tab is narrow: some languages have a shorter word for it than elsewhere.</summary>
    static string NameOf(int tab) => QelLocalization.T("chat_" + ChatChannel.All[tab].Tab, Tabs[tab].Label);

    static TextBlock Text(UiNode node, string words, float size, Color color, TextAlign align, bool bold = false) =>
        Label.Put(node, words, new(size, color, align) { ShrinksTo = 6, IsBold = bold, Wraps = false, Outline = Black(0.7f, 0.6f) });

    void Tool(UiNode bar, string name, float fromRight, string icon, string title, string about, Action onClick)
    {
        var node = UiNode.Hang(bar, name, new(1, 0.5f), new(-fromRight, 0), new(20));
        AddQelSprite(node, MobileHudSlicedSp("chat_pill_off", 9), Color.White, raycast: true);
        AddQelSprite(Centred(node, "Ic", new(12)), MobileHudSp(icon), new(0.92f, 0.91f, 0.86f, 0.94f), false).KeepsAspect = true;
        AddClick(node, onClick).Tints = ButtonTints.Default with { Highlighted = new(1.22f, 1.15f, 0.95f), Pressed = new(0.85f, 0.8f, 0.7f) };
        node.Add<QelHudSimpleTooltip>().Configure(_hud, () => title, () => about);
    }

    /// <summary>
    /// Tab 2 shows the lines of Guild and makes Guild the channel to send to. It does not work the
    /// other way round: a channel chosen from the list leaves the tab alone. _tab is set first,
    /// since IsShown reads it when the log is rebuilt at the end.
    /// </summary>
    void SelectChatTab(int tabIdx)
    {
        _tab = Math.Clamp(tabIdx, 0, Tabs.Length - 1);
        for (int i = 0; i < _tabs.Length; i++)
        {
            var (ground, label) = _tabs[i];
            bool isChosen = i == _tab;
            ground.Sprite = MobileHudSlicedSp(isChosen ? "chat_pill_on" : "chat_pill_off", 9);
            (label.IsBold, label.Color) = (isChosen, isChosen ? SelectedTab : Tabs[i].Text);
        }
        SetChatSendChannel(_tab);
        RebuildChatLogDisplay();
    }

    /// <summary>For whoever enters the world: what another player read, typed and whispered is not for him.</summary>
    public void BeginAnew()
    {
        // The filters and the height stay as they were. SelectChatTab(0) also brings the sending
        // channel back to General.
        Clear();
        _listener = "";
        _field.EndEditing();
        _field.SetSilently("");
        TogglePopup(null);
        SelectChatTab(0);
    }

    /// <summary>What is written and the line to type in always stay.</summary>
    public void ShowFrame()
    {
        // With the option on, the frame appears only while the mouse is over the window. The state
        // of the top bar serves as the memory of what was last applied, so the panel must change
        // together with it. Only the panel's image is disabled and not Root, which carries the
        // log.
        bool isShown = !QelWorldWindowsUI.OptHidesFrames || Root.Covers(Input.MousePosition);
        if (_topBar.IsActiveSelf == isShown) return;
        _topBar.SetActive(isShown);
        _panel.IsEnabled = isShown;
    }

    void ChangeSize()
    {
        // Goes 208, 336, 108 and round again, for both buttons that call it.
        _sizeStage = (_sizeStage + 1) % Heights.Length;
        ApplyChatWindowGeometry();
        if (_sizeStage == 0) TogglePopup(null);
    }

    /// <summary>Where it would lie on the slots it ends beside them, above the figures.</summary>
    public void ApplyChatWindowGeometry()
    {
        const float StickEnd = 198, AboveFigures = 32;
        // The width follows the room within its limits: 1000 gives 420, cut to 368; 800 gives 220,
        // raised to 336.
        float room = _hud.HudRoot.Width, end = room - SlotsBegin, width = Math.Clamp(MathF.Round(room - 580), Narrowest, Widest);
        Vector2 at = new(FromMiddle, Lowest);
        if (room / 2 + FromMiddle + width / 2 > end)
        {
            // Places the right edge exactly on end. With a room of 800 and an end of 500, the
            // usual place would reach 400 - 26 + 168 = 542. The width becomes 500 - 198 = 302 and
            // the offset 500 - 551 = -51, so the window lies from 198 to 500. Below 240 it shrinks
            // no further and passes StickEnd instead. The clamp is valid because the former width
            // is at least Narrowest.
            width = Math.Clamp(end - StickEnd, 240, width);
            at = new(end - (room + width) / 2, AboveFigures);
        }
        (Root.ExtraSize, Root.AnchoredPosition) = (new(width, Heights[_sizeStage]), at);
        ShareTopBar(width - 2 * BesideBar);
        if (_panel.Sprite != null) _panel.Color = new(1, 1, 1, _sizeStage == 0 ? 0.86f : 1);
        // Must follow the new size of Root, from which the height of the scroll view comes.
        _lines.Need<LayoutHints>().LeastSize = new(-1, MathF.Floor(_scroll.Rect.Height));   // the first lines stand right above the field
        _goesToEnd = true;   // lines break elsewhere
    }

    /// <summary>Beside the tools there may be room for the tabs' signs only.</summary>
    void ShareTopBar(float room)
    {
        // A window of 368 leaves 356 here: (356 - 88) / 5 is 53.6, so the step stays at 46 and the
        // words are shown. A window of 240 leaves 228: the step is 28, below the limit of 36.8, so
        // only the signs remain, each centred in its tab at (26 - 11) / 2 = 7.5.
        float step = MathF.Min(TabStep, (room - AllTools) / Tabs.Length), width = step - BetweenTabs;
        bool hasWords = step > 0.8f * TabStep;
        for (int i = 0; i < _tabs.Length; i++)
        {
            var tab = _tabs[i].Ground.Rect;
            (tab.ExtraSize, tab.AnchoredPosition) = (new(width, 20), new(step * i, 0));
            ((UiNode)tab.FindDeep("Ic")!).AnchoredPosition = new(hasWords ? BesideSign : (width - Sign) / 2, 0);
            _tabs[i].Label.Node.SetActive(hasWords);
        }
    }
}
