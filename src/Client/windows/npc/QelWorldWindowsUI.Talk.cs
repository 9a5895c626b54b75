/*
 * Runs the talk with one person, from the greeting and the list of links to a quest shown in their
 * place. OpenNpcDialogue stores the person and the shop and resets what was left of the last talk;
 * RebuildTalk then draws, translates and fits the window. _npcTalkQuestId decides between list and
 * quest, both when drawing and when fitting. _isTalking outlasts a hidden window, so that
 * GoOnTalking can take the talk up again, while LeavePeople closes everything once the player is
 * far from _servedAt.
 */
namespace Client;

// Talking to people: what they say, and everything that one can ask of them.
public sealed partial class QelWorldWindowsUI
{
    /// <summary>
    /// The greatest sizes. FitTalk takes the same unused height off both, so the 88 between the
    /// heights of window and list stay as they are.
    /// </summary>
    static readonly Vector2 TalkSize = new(386, 454), TalkListSize = new(326, 366);

    TextBlock _npcTalkTitleText = null!;
    UiNode _npcTalkBody = null!;
    QelNpcSpawnDef? _activeNpc;
    QelShopDef? _activeShop;
    UiNode _talkList = null!, _talkView = null!;
    int _npcTalkQuestId;   // 0: the list of links
    /// <summary>
    /// Can be true while the window is hidden; GoOnTalking then decides whether the talk is taken
    /// up again or is over.
    /// </summary>
    bool _isTalking;
    Vector3 _servedAt;   // where the player stood when they began to talk, to sell, to store or to teach

    /// <param name="npc">With whom.</param>
    /// <param name="asked">The talk waits until the player has closed what he has opened since then.</param>
    public void OpenNpcDialogue(QelNpcSpawnDef? npc, double asked = double.MaxValue)
    {
        // Without a person nothing changes, and a talk that is open stays.
        if (npc == null) return;
        (_activeNpc, _activeShop) = (npc, QelWorldDatabase.Instance.GetShop(npc.shopGroup));
        (_npcTalkQuestId, _npcTalkJobSubMode, _npcTalkFeedback) = (0, 0, "");
        ForgetNpcWindow();
        _npcWin.SetActive(false);
        _learnRecipeWin.SetActive(false);
        (_isTalking, _servedAt) = (true, World.PlayerGo.Position);
        // The talk is already noted as begun above, so leaving here only postpones it: GoOnTalking
        // shows it later. The discard question holds back only a talk for which a time was given,
        // since the default is double.MaxValue.
        if (QelMobileWindowFitter.HasOpenedSince(asked) || asked < double.MaxValue && _invDiscardModal) return;
        Show(_npcTalkWin);
        QelAudioManager.Instance.PlayUiOpen();
        RebuildTalk();
    }

    void RebuildTalk()
    {
        // The order counts: translated words can differ in length, so the height is measured last.
        RenderNpcTalkWindow();
        Translate(_npcTalkWin);
        FitTalk();
    }

    /// <summary>As high as the words need.</summary>
    void FitTalk()
    {
        // What the content leaves free of the greatest height. A list 300 high leaves 66 of its
        // 366, so the window becomes 388 high instead of 454. For a quest it is the room of the
        // text less the height its words need. Never below 0, so the window does not outgrow
        // TalkSize.
        float unused = 0;
        if (_npcTalkQuestId == 0)
        {
            // The links have only just been added; without a layout now, the height read next
            // would be out of date.
            UiLayout.LayoutNow(_talkList);
            unused = MathF.Max(TalkListSize.Y - _talkList.Height, 0);
            _talkView.Size = TalkListSize - new Vector2(0, unused);
            // The scroll bar shows only when the list fills or exceeds its 366.
            _talkView.Parent!.Need("VScrollRoot").SetActive(unused == 0);
        }
        else unused = MathF.Max(_questText.Rect.Height - _questText.PreferredHeight, 0);
        _npcTalkWin.Size = TalkSize - new Vector2(0, unused);
        _npcTalkWin.Need<QelMobileWindowFitter>().ApplyFit();
    }

    void EndTalk() => Close(_npcTalkWin);

    /// <summary>Nobody is served who has walked away, and the bag that lay beside the shop is in his way then.</summary>
    void LeavePeople()
    {
        const float Farewell = 80;   // from one side of somebody to the other is no farewell
        if (!_npcTalkWin.IsActive && !_npcWin.IsActive && !_learnRecipeWin.IsActive) return;
        // Measured from where the player stood when served, not from the person. At exactly 80 it
        // already counts as leaving.
        if (Vector3.Distance(World.PlayerGo.Position, _servedAt) >= Farewell) CloseAll();
    }

    /// <summary>Another window only interrupts a talk: it goes on afterwards, unless the player was sent elsewhere meanwhile, by a map for one.</summary>
    void GoOnTalking()
    {
        if (!_isTalking || _npcTalkWin.IsActiveSelf) return;
        // Being on the way elsewhere ends the talk for good, even while another window is still
        // open. An open window alone merely makes it wait, so this has to be asked first.
        _isTalking = !World.PlayerCtrl.IsOnHisWay;
        if (!_isTalking || QelMobileWindowFitter.IsAnyOpen) return;
        var person = World.PersonHere(_activeNpc!.code);
        var chosen = World.PlayerCtrl.SelectedNpc;
        // The person must still be here and in reach, and the player must not have chosen somebody
        // else meanwhile.
        _isTalking = person && World.PlayerCtrl.IsInReachOf(person) && (!chosen || chosen == person);
        if (!_isTalking) return;
        // The player may have moved a little during the interruption, so LeavePeople measures from
        // the new place.
        _servedAt = World.PlayerGo.Position;
        Show(_npcTalkWin);
        RebuildTalk();
    }

    void RenderNpcTalkWindow()
    {
        if (_activeNpc is not { } npc) return;
        ClearChildren(_npcTalkBody);
        _npcTalkTitleText.Text = npc.name;
        var ground = UiNode.Fill(_npcTalkBody, "GDR_NW_NPCTALK", 3, 3, 3, 3);
        ground.Add<Image>().Color = new(0.05f, 0.055f, 0.065f, 0.98f);
        Tile(ground, UiSp(Tiles + "com_bg_tile_d.png"), Color.White);
        AddEdgeFrame(ground, "interface/npc/npc_conversation_window", 14);
        var ch = CharData;
        // A quest needs both a character and an id that the database knows; otherwise the list is
        // drawn.
        if (ch != null && QelWorldDatabase.Instance.GetQuest(_npcTalkQuestId) is { } quest)
        {
            ShowQuestPaper(ground, quest, ch);
            return;
        }
        // Also clears an id that led to no quest, or FitTalk would measure a quest text instead of
        // this list.
        _npcTalkQuestId = 0;
        _talkView = MakeScrollList(ground, new(18, -18), TalkListSize, out _talkList, null, addScrollbar: true, out _);
        _talkView.Need<Image>().Color = Color.Clear;
        var column = _talkList.Need<Column>();
        (column.Padding, column.Spacing) = (new(4, 6, 4, 8), 3);
        Say(GreetingOf(npc), new(0.93f, 0.91f, 0.84f));
        if (World.OfferFromLevel(npc.code) is { } later)
            Say($"Tôi có việc cho bạn khi bạn đạt Cấp {later.minLevel}: {later.title}.", new(0.72f, 0.7f, 0.64f));
        new UiNode("TalkGap", _talkList).Add<LayoutHints>().PreferredSize = new(-1, 14);
        AddLinks(npc, new(npc), ch);
    }

    /// <summary>
    /// Somebody without a greeting gets a general one that names the present city or, outside a
    /// city, a fixed place.
    /// </summary>
    static string GreetingOf(QelNpcSpawnDef npc) => npc.greeting.Length > 0 ? SanitizeSml2ToRichText(npc.greeting)
        : $"Xin chào lữ khách! Ta có thể giúp gì cho ngươi tại {CityNow?.name ?? "Con Đường Lam Vũ"}?";

    TextBlock Say(string words, Color color)
    {
        var text = new UiNode("Prose", _talkList).Add<TextBlock>();
        text.Font = QelUiFactory.DefaultFont;
        text.FontSize = 11;
        text.LineSpacing = 1.24f;
        text.Color = color;
        (text.TakesHits, text.Text) = (false, words);
        return text;
    }

    void AddLinks(QelNpcSpawnDef npc, NpcKind kind, QelSavedCharacter? ch)
    {
        // Links appear in the order in which they are added, and one person may have several kinds
        // of them.
        if (ch != null) AddQuestLinks(npc, kind, ch);
        if (kind.KeepsStorage) AddStorageLinks(ch);
        if (kind.JobType != 0 && ch != null)
        {
            if (_npcTalkJobSubMode > 0) ShowJobPanel(ch, kind.JobType);
            if (_npcTalkFeedback.Length > 0) Say(_npcTalkFeedback, Color.White);
            // An open panel leaves out everything that would follow, even the farewell; its own
            // button leads back. Quest and storage links are already above it.
            if (_npcTalkJobSubMode > 0) return;
            AddJobLinks(ch, kind.JobType);
        }
        else if (kind.SellsSpecialties) AddSpecialtyLinks();
        // Somebody who keeps both a ferry and a gate shows only the ferry links.
        if (kind.KeepsFerry) AddFerryLinks(npc);
        else if (kind.KeepsGate) AddGateLinks(ch);
        if (kind.LeadsGuilds) AddTalkLink("#ffe070", "◆", "Quản lý Bang hội & Hội quán", new(1, 0.93f, 0.64f), () => LeaveFor("guild"));
        if (kind.LeadsSieges)
            AddTalkLink("#ffe070", "◆", "Quản lý Pháo Đài & Công Thành Chiến", new(1, 0.93f, 0.64f), () => LeaveFor("fortress"));
        var groups = CollectShopGroups(_activeShop);
        for (int i = 0; i < groups.Count; i++)
        {
            // A copy for each round: the link runs later, when i itself would already equal
            // groups.Count.
            int group = i;
            AddTalkLink("#ffdc66", "▸", groups[i].Label, new(1, 0.95f, 0.76f), () => OpenNpcStoreMode(group));
        }
        if (kind.TeachesRecipes) AddTalkLink("#7effa8", "▸", "Học công thức (Giả Kim Thuật)", new(0.74f, 1, 0.82f), () =>
        {
            EndTalk();
            OpenLearnRecipeWindow();
        });
        AddTalkLink("#b8b4a6", "▪", "Kết thúc đối thoại.", new(0.84f, 0.82f, 0.76f), EndTalk);
    }

    void LeaveFor(string window)
    {
        EndTalk();
        _hud.ToggleWindow(window);
    }

    void AddTalkLink(string bulletColor, string bullet, string label, Color color, Action onClick)
    {
        var link = new UiNode("TalkLink", _talkList);
        link.Add<Image>();
        link.Add<LayoutHints>().LeastSize = new(-1, 24);
        var button = link.Add<Button>();
        button.Tints = new(new(1, 1, 1, 0.001f), new(0.82f, 0.68f, 0.3f, 0.24f), new(0.95f, 0.78f, 0.36f, 0.36f),
            new(1, 1, 1, 0.001f), 0.06f);
        OnPress(button, onClick);
        var text = QelWorldHudUI.MakeText(link, "Lbl", default, default, 11, TextAlign.MiddleLeft, color);
        text.Rect.FillParent(4, 0, 4);
        // The label is read as markup, so callers may put tags in it, as the gate links do for the
        // city that is already kept.
        text.Text = $"<color={bulletColor}>{bullet}</color> {label}";
    }

    void AddStorageLinks(QelSavedCharacter? ch)
    {
        const string Blue = "#86e0ff";
        var color = new Color(0.76f, 0.95f, 1);
        // Without a character the count reads 0/0.
        AddTalkLink(Blue, "◆", $"Sử dụng Kho cá nhân ({ch?.storageItems.Count ?? 0}/{(ch == null ? 0 : QelWorldDatabase.StorageSizeOf(ch))} ô)", color, OpenNpcStorageMode);
        AddTalkLink(Blue, "◆", "Sử dụng Kho Bang hội", color, () =>
        {
            // The guild is looked up when the link is pressed, not when it was drawn, as the
            // player may have joined or left one in between.
            if (!string.IsNullOrWhiteSpace(CharData?.guildName)) LeaveFor("guild");
            else Refuse("Bạn chưa gia nhập Bang hội. Hãy gặp NPC Quản lý Bang hội để tạo hoặc gia nhập Bang hội!");
        });
    }
}
