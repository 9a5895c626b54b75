using static Client.QelWorldWindowsUI;

namespace Client;

/// <summary>Talking to people: what they say, and everything that one can ask of them.</summary>
sealed partial class TalkWindow : WorldWindow
{
    internal static readonly Vector2 TalkSize = new(386, 454);
    static readonly Vector2 TalkListSize = new(326, 366);

    QelNpcSpawnDef? _activeNpc;
    QelShopDef? _activeShop;
    UiNode _talkList = null!, _talkView = null!;
    int _npcTalkQuestId;   // 0: the list of links

    /// <summary>With whom the player has to do, at the counter too.</summary>
    public QelNpcSpawnDef? Person => _activeNpc;
    public QelShopDef? Shop => _activeShop;

    public override UiNode Links => _talkList;

    protected override void Entered() => Window.Need<QelMobileWindowFitter>().StandsAside = true;

    public void Meet(QelNpcSpawnDef npc) => (_activeNpc, _activeShop) = (npc, QelWorldDatabase.Instance.GetShop(npc.shopGroup));

    public void OpenNpcDialogue(QelNpcSpawnDef? npc)
    {
        if (npc == null) return;
        Meet(npc);
        (_npcTalkQuestId, _npcTalkJobSubMode, _npcTalkFeedback) = (0, 0, "");
        _owner.Npc.Forget();
        _owner.Npc.Window.SetActive(false);
        _owner.Recipes.Window.SetActive(false);
        Show();
        QelAudioManager.Instance.PlayUiOpen();
        Rebuild();
    }

    public override void Rebuild()
    {
        base.Rebuild();
        FitTalk();
    }

    /// <summary>As high as the words need.</summary>
    void FitTalk()
    {
        float unused = 0;
        if (_npcTalkQuestId == 0)
        {
            UiLayout.LayoutNow(_talkList);
            unused = MathF.Max(TalkListSize.Y - _talkList.Height, 0);
            _talkView.Size = TalkListSize - new Vector2(0, unused);
            _talkView.Parent!.Need("VScrollRoot").SetActive(unused == 0);
        }
        else unused = MathF.Max(_questText.Rect.Height - _questText.PreferredHeight, 0);
        Window.Size = TalkSize - new Vector2(0, unused);
        Window.Need<QelMobileWindowFitter>().ApplyFit();
    }

    public override void Refresh() => RenderNpcTalkWindow();

    void RenderNpcTalkWindow()
    {
        if (_activeNpc is not { } npc) return;
        Clear(Content);
        Title.Text = npc.name;
        var ground = UiNode.Fill(Content, "GDR_NW_NPCTALK", 3, 3, 3, 3);
        ground.Add<Image>().Color = new(0.05f, 0.055f, 0.065f, 0.98f);
        Tile(ground, UiSp(Tiles + "com_bg_tile_d.png"), Color.White);
        AddEdgeFrame(ground, "interface/npc/npc_conversation_window", 14);
        var ch = CharData;
        if (ch != null && QelWorldDatabase.Instance.GetQuest(_npcTalkQuestId) is { } quest)
        {
            ShowQuestPaper(ground, quest, ch);
            return;
        }
        _npcTalkQuestId = 0;
        _talkView = MakeScrollList(ground, new(18, -18), TalkListSize, out _talkList, null, addScrollbar: true, out _);
        _talkView.Need<Image>().Color = Color.Clear;
        var column = _talkList.Need<Column>();
        (column.Padding, column.Spacing) = (new(4, 6, 4, 8), 3);
        Say(GreetingOf(npc), new(0.93f, 0.91f, 0.84f));
        if (World.OfferFromLevel(npc.code) is { } later)
            Say(npc.code.EndsWith("_ARMOR", StringComparison.Ordinal)   // the old ladies call everybody a child
                ? $"Ta có việc cho cháu khi cháu đạt Cấp {later.minLevel}: {later.title}."
                : $"Tôi có việc cho bạn khi bạn đạt Cấp {later.minLevel}: {later.title}.", new(0.72f, 0.7f, 0.64f));
        new UiNode("TalkGap", _talkList).Add<LayoutHints>().PreferredSize = new(-1, 14);
        AddLinks(npc, new(npc), ch);
    }

    static string GreetingOf(QelNpcSpawnDef npc) => npc.greeting.Length > 0 ? SanitizeSml2ToRichText(npc.greeting)
        : $"Xin chào lữ khách! Ta có thể giúp gì cho ngươi tại {CityNow?.name ?? "Con Đường Lam Vũ"}?";

    TextBlock Say(string words, Color color, float fontSize = 11) =>
        Label.Put(new("Prose", _talkList), words, new(fontSize, color, TextAlign.UpperLeft) { LineSpacing = 1.24f });

    void AddLinks(QelNpcSpawnDef npc, NpcKind kind, QelSavedCharacter? ch)
    {
        if (ch != null) AddQuestLinks(npc, kind, ch);
        if (kind.KeepsStorage) AddStorageLinks(ch);
        if (kind.JobType != 0 && ch != null)
        {
            if (_npcTalkJobSubMode > 0) ShowJobPanel(ch, kind.JobType);
            if (_npcTalkFeedback.Length > 0) Say(_npcTalkFeedback, Color.White, 10);
            if (_npcTalkJobSubMode > 0) return;
            AddJobLinks(ch, kind.JobType);
        }
        else if (kind.SellsSpecialties) AddSpecialtyLinks();
        if (kind.KeepsFerry) AddFerryLinks(npc);
        else if (kind.KeepsGate) AddGateLinks(ch);
        if (kind.LeadsGuilds) AddTalkLink("#ffe070", "◆", "Quản lý Bang hội & Hội quán", new(1, 0.93f, 0.64f), () => LeaveFor("guild"));
        if (kind.LeadsSieges)
            AddTalkLink("#ffe070", "◆", "Quản lý Pháo Đài & Công Thành Chiến", new(1, 0.93f, 0.64f), () => LeaveFor("fortress"));
        var groups = NpcWindow.CollectShopGroups(_activeShop);
        for (int i = 0; i < groups.Count; i++)
        {
            int group = i;
            AddTalkLink("#ffdc66", "▸", groups[i].Label, new(1, 0.95f, 0.76f), () => _owner.OpenNpcStoreMode(group));
        }
        if (kind.TeachesRecipes) AddTalkLink("#7effa8", "▸", "Học công thức (Giả Kim Thuật)", new(0.74f, 1, 0.82f), () =>
        {
            Close();
            _owner.OpenLearnRecipeWindow();
        });
        AddTalkLink("#b8b4a6", "▪", "Kết thúc đối thoại.", new(0.84f, 0.82f, 0.76f), Close);
    }

    void LeaveFor(string window)
    {
        Close();
        _hud.ToggleWindow(window);
    }

    void AddTalkLink(string bulletColor, string bullet, string label, Color color, Action onClick)
    {
        var link = new UiNode("TalkLink", _talkList);
        link.Add<Image>();
        link.Add<LayoutHints>().LeastSize = new(-1, 24);
        var button = link.Add<Button>();
        button.IsOnce = true;
        button.Tints = new(new(1, 1, 1, 0.001f), new(0.82f, 0.68f, 0.3f, 0.24f), new(0.95f, 0.78f, 0.36f, 0.36f),
            new(1, 1, 1, 0.001f), 0.06f);
        OnPress(button, onClick);
        Words(link, "Lbl", default, default, $"<color={bulletColor}>{bullet}</color> {label}", color, 11).Rect.FillParent(4, 0, 4);
    }

    void AddStorageLinks(QelSavedCharacter? ch)
    {
        const string Blue = "#86e0ff";
        var color = new Color(0.76f, 0.95f, 1);
        AddTalkLink(Blue, "◆", $"Sử dụng Kho cá nhân ({ch?.storageItems.Count ?? 0}/{(ch == null ? 0 : QelWorldDatabase.StorageSizeOf(ch))} ô)",
            color, _owner.OpenNpcStorageMode);
        AddTalkLink(Blue, "◆", "Sử dụng Kho Bang hội", color, () =>
        {
            if (!string.IsNullOrWhiteSpace(CharData?.guildName)) LeaveFor("guild");
            else Refuse("Bạn chưa gia nhập Bang hội. Hãy gặp NPC Quản lý Bang hội để tạo hoặc gia nhập Bang hội!");
        });
    }
}
