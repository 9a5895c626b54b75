namespace Client;

/// <summary>
/// The windows of the world: character, bag, skills, quests, actions, map, talk, shops, options and help. Made hidden when the world is first
/// entered, opened by their keys, and built anew whenever something changed that they show.
/// </summary>
public sealed partial class QelWorldWindowsUI : Component
{
    /// <summary>A window that keys, menus and the tabs at its side open by name.</summary>
    readonly record struct KeyedWindow(string Key, UiNode Window, Action Refresh);

    readonly List<KeyedWindow> _keyed = [];

    /// <summary>All, in the order in which Escape closes them.</summary>
    readonly List<UiNode> _closingOrder = [];

    QelWorldHudUI _hud = null!;
    UiNode _windowsParent = null!;

    UiNode _charWin = null!, _invWin = null!, _skillWin = null!, _questWin = null!, _actionWin = null!, _mapWin = null!, _npcTalkWin = null!,
        _npcWin = null!, _learnRecipeWin = null!, _sysWin = null!, _optWin = null!, _helpWin = null!, _revWin = null!, _skillPracticeWin = null!;

    /// <summary>Party, trade, mall, letters and the other windows that have keys of their own.</summary>
    public QelMenuFeatureWindowsUI MenuFeatures { get; private set; } = null!;

    static QelWorldManager World => QelWorldManager.Instance;
    static QelSavedCharacter CharData => QelWorldManager.Hero;

    static QelCityDef? CityNow => World is var world && world ? world.CurrentCity : null;

    /// <param name="hud">Has their pictures, texts and tooltip.</param>
    /// <param name="parent">What they lie in.</param>
    public void Initialize(QelWorldHudUI hud, UiNode parent)
    {
        (_hud, _windowsParent) = (hud, parent);
        BuildWindows();
        BuildBodies();
        LoadPersistedOptionsAndApply();
        MenuFeatures = Node.GetOrAdd<QelMenuFeatureWindowsUI>();
        MenuFeatures.Initialize(hud, this);
        UpdateLocalizedWindowTitles();
        foreach (var (key, window, _) in _keyed) if (key is "char" or "inv" or "skill" or "action" or "quest") AttachMainPopupSideTabs(window, key);
        QelLocalization.OnLanguageChanged += OnGlobalLanguageChanged;
        CloseAll();
    }

    protected override void Destroyed() => QelLocalization.OnLanguageChanged -= OnGlobalLanguageChanged;

    void BuildWindows()
    {
        _charWin = BuildWindowFrame("Win_Character", "Thông tin Nhân vật (C)", new(-210, 16), new(416, 412), out _charBody);
        _invWin = BuildWindowFrame("Win_Inventory", "Hành trang & Trang bị (I)", new(190, 12), new(522, 514), out _invBody);
        _skillWin = BuildWindowFrame("Win_Skill", "Kỹ năng (K)", new(0, 10), new(780, 372), out _skillBody);
        _questWin = BuildWindowFrame("Win_Quest", "Nhiệm vụ (Q)", new(0, 10), new(816, 542), out _questBody);
        _actionWin = BuildWindowFrame("Win_Action", "Hành động & Biểu cảm (H)", new(0, 16), new(458, 424), out _actionBody);
        _mapWin = BuildWindowFrame("Win_WorldMap", "Bản đồ Thế giới (M)", new(0, 10), new(732, 526), out _mapBody);
        _npcTalkWin = BuildWindowFrame("Win_NpcTalk", "Đối thoại NPC", new(-210, 14), TalkSize, out _npcTalkBody);
        _npcTalkWin.Need<QelMobileWindowFitter>().StandsAside = true;
        _npcWin = BuildWindowFrame("Win_NPC", "Cửa hàng", new(-245, 12), new(367, 496), out _npcBody);
        _learnRecipeWin = BuildWindowFrame("Win_LearnRecipe", "Học công thức", new(-40, 14), new(540, 436), out _learnRecipeBody);
        _sysWin = BuildWindowFrame("Win_System", "Hệ thống", new(0, 16), new(216, 258), out _sysBody);
        _optWin = BuildWindowFrame("Win_Option", "Tùy chọn", new(0, 12), new(700, 500), out _optBody);
        _helpWin = BuildWindowFrame("Win_Help", "Trợ giúp & Hỗ trợ", new(0, 16), new(468, 388), out _helpBody);
        _revWin = BuildAuthenticMsgBoxFrame("Win_ReverseReturn", "Xác nhận", new(0, 18), new(300, 204), out _revBody, out _revTitleText);
        _skillPracticeWin = BuildAuthenticMsgBoxFrame("Win_SkillPractice", "Nâng cấp kỹ năng", new(0, 16), new(320, 336), out _skillPracticeBody,
            out _skillPracticeTitleText);
        (_npcTalkTitleText, _npcStoreTitleText) = (TitleOf(_npcTalkWin), TitleOf(_npcWin));

        _keyed.AddRange(
        [
            new("char", _charWin, () => RefreshCharacter()), new("inv", _invWin, () => RefreshInventory()),
            new("skill", _skillWin, () => RefreshSkillWindow()), new("quest", _questWin, () => RefreshQuests()),
            new("action", _actionWin, () => RefreshActionWindow()), new("map", _mapWin, () => RefreshMap(centresOnPlayer: true)),
            new("system", _sysWin, () => RefreshSystemWindow()), new("option", _optWin, () => RefreshOptionWindow()),
            new("help", _helpWin, () => RefreshHelpWindow()),
        ]);
        foreach (var (key, window, _) in _keyed) FollowKey(window, key);
        _closingOrder.AddRange([_skillPracticeWin, _revWin, _optWin, _helpWin, _learnRecipeWin, _npcWin, _npcTalkWin, _mapWin, _skillWin, _questWin,
            _actionWin, _invWin, _charWin, _sysWin]);
    }

    static TextBlock TitleOf(UiNode window) => window.Need("Header/Title").Need<TextBlock>();

    void BuildBodies()
    {
        BuildCharacterBody();
        BuildInventoryBody();
        BuildSkillBody();
        BuildActionBody();
        BuildMapBody();
    }

    /// <summary>The 3D pictures of a window live only as long as it is open.</summary>
    void ShowStageOf(UiNode window, bool isOpen)
    {
        if (window == _invWin) _equipPreviewStage.SetVisible(isOpen);
        if (window == _skillWin) _skillStage.SetVisible(isOpen);
    }

    /// <summary>
    /// What the first look at a window would wait for is done behind the loading screen: the first picture of its stage, which ends by itself
    /// while the window is closed, and the letters of its texts.
    /// </summary>
    internal void PrepareFirstLooks()
    {
        foreach (var keyed in _keyed)
        {
            if (keyed.Key is not ("char" or "inv" or "skill" or "quest" or "map")) continue;
            ShowStageOf(keyed.Window, true);
            keyed.Refresh();
            Translate(keyed.Window);
        }
        ForgetChoices();   // the journal's page, for one, is chosen by what the hero has to do when he opens it
        LettersAhead.Draw(_hud.HudRoot);
    }
}
