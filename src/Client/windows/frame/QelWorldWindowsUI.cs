namespace Client;

/// <summary>
/// The windows of the world: character, bag, skills, quests, actions, map, talk, shops, options and help. Each is a class of its own; here they are
/// framed, opened by their keys, kept up with what changed, and reached by others.
/// </summary>
public sealed partial class QelWorldWindowsUI : Component
{
    internal readonly CharacterWindow Character = new();
    internal readonly BagWindow Bag = new();
    internal readonly SkillWindow Skills = new();
    internal readonly PracticeWindow Practice = new();
    internal readonly QuestWindow Quests = new();
    internal readonly MapWindow Map = new();
    internal readonly ReturnWindow Return = new();
    internal readonly TalkWindow Talk = new();
    internal readonly NpcWindow Npc = new();
    internal readonly RecipeWindow Recipes = new();
    internal readonly OptionWindow Options = new();
    internal readonly HelpWindow Help = new();
    readonly ActionWindow _actions = new();
    readonly SystemWindow _system = new();

    /// <summary>All, in the order in which Escape closes them.</summary>
    WorldWindow[] _windows = [];

    QelWorldHudUI _hud = null!;
    UiNode _windowsParent = null!;

    static QelSavedCharacter CharData => QelWorldManager.Hero;

    /// <summary>Party, trade, mall, letters and the other windows around the game's systems.</summary>
    public QelMenuFeatureWindowsUI MenuFeatures { get; private set; } = null!;

    /// <param name="hud">Has their pictures, texts and tooltip.</param>
    /// <param name="parent">What they lie in.</param>
    public void Initialize(QelWorldHudUI hud, UiNode parent)
    {
        (_hud, _windowsParent) = (hud, parent);
        BuildWindows();
        Options.LoadPersistedOptionsAndApply();
        MenuFeatures = Node.GetOrAdd<QelMenuFeatureWindowsUI>();
        MenuFeatures.Initialize(hud, this);
        UpdateLocalizedWindowTitles();
        foreach (var window in new WorldWindow[] { Character, Bag, Skills, _actions, Quests }) AttachMainPopupSideTabs(window.Window, window.KeyName);
        QelLocalization.OnLanguageChanged += OnGlobalLanguageChanged;
        CloseAll();
    }

    protected override void Destroyed() => QelLocalization.OnLanguageChanged -= OnGlobalLanguageChanged;

    void BuildWindows()
    {
        _windows = [Practice, Return, Options, Help, Recipes, Npc, Talk, Map, Skills, Quests, _actions, Bag, Character, _system];
        Frame(Character, "Win_Character", "Thông tin Nhân vật (C)", new(-210, 16), new(416, 412));
        Frame(Bag, "Win_Inventory", "Hành trang & Trang bị (I)", new(190, 12), new(522, 514));
        Frame(Skills, "Win_Skill", "Kỹ năng (K)", new(0, 10), new(780, 372));
        Frame(Quests, "Win_Quest", "Nhiệm vụ (Q)", new(0, 10), new(816, 542));
        Frame(_actions, "Win_Action", "Hành động & Biểu cảm (H)", new(0, 16), new(458, 424));
        Frame(Map, "Win_WorldMap", "Bản đồ Thế giới (M)", new(0, 10), new(732, 526));
        Frame(Talk, "Win_NpcTalk", "Đối thoại NPC", new(-210, 14), TalkWindow.TalkSize);
        Frame(Npc, "Win_NPC", "Cửa hàng", new(-245, 12), new(367, 496));
        Frame(Recipes, "Win_LearnRecipe", "Học công thức", new(-40, 14), new(540, 436));
        Frame(_system, "Win_System", "Hệ thống", new(0, 16), new(216, 258));
        Frame(Options, "Win_Option", "Tùy chọn", new(0, 12), new(700, 500));
        Frame(Help, "Win_Help", "Trợ giúp & Hỗ trợ", new(0, 16), new(468, 388));
        Return.Enter(_hud, this, BuildAuthenticMsgBoxFrame("Win_ReverseReturn", "Xác nhận", new(0, 18), new(300, 204), out var body), body);
        Practice.Enter(_hud, this, BuildAuthenticMsgBoxFrame("Win_SkillPractice", "Nâng cấp kỹ năng", new(0, 16), new(320, 336), out body), body);
    }

    void Frame(WorldWindow window, string name, string title, Vector2 offset, Vector2 size)
    {
        var frame = BuildWindowFrame(name, title, offset, size, out var body);
        if (window.KeyName.Length > 0) FollowKey(frame, window.KeyName);
        window.Enter(_hud, this, frame, body);
    }

    /// <summary>
    /// What the first look at a window would wait for is done behind the loading screen: the first picture of its stage, which ends by itself
    /// while the window is closed, and the letters of its texts.
    /// </summary>
    internal void PrepareFirstLooks()
    {
        foreach (var window in new WorldWindow[] { Character, Bag, Skills, Quests, Map })
        {
            window.ShowStage(true);
            window.Rebuild();
        }
        ForgetChoices();   // the journal's page, for one, is chosen by what the hero has to do when he opens it
        LettersAhead.Draw(_hud.HudRoot);
    }
}
