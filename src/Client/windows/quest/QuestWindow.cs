/*
 * Keeps the journal's choice of tab, region and quest, and redraws the whole window from it.
 * RefreshQuests sorts the quests into three lists, corrects a choice that no longer fits, then
 * draws the tabs, regions, quest list and chosen quest. Presses on tabs, regions and rows go
 * through ChooseQuests, which stores the new choice and asks the owner for a refresh. The list's
 * view is kept between drawings so that its scroll offset can be carried over.
 */
using static Client.QelWorldWindowsUI;

namespace Client;

/// <summary>The journal: quests under way, on offer and done, by region.</summary>
sealed partial class QuestWindow : WorldWindow
{
    internal const string QuestPictures = "interface/quest/";
    const float QuestRowHeight = 40;
    static readonly Color TooEarly = new(0.5f, 0.52f, 0.58f, 0.6f);

    /// <summary>
    /// Tab 0 holds quests taken or ready, 1 those on offer, 2 those done; the number is also the
    /// index into the lists of RefreshQuests. A quest id of 0 means none is chosen.
    /// </summary>
    int _questTab, _selectedQuestId;
    string _questRegion = "all";
    ScrollView? _questList;   // null: the journal opens

    public override string KeyName => "quest";

    /// <summary>
    /// With no former view the next drawing has no offset to restore, so the list scrolls to the
    /// chosen quest.
    /// </summary>
    public override void Opening() => _questList = null;

    public override void Forget() => (_questTab, _questRegion, _selectedQuestId) = (0, "all", 0);

    public override void Refresh() => RefreshQuests();

    void RefreshQuests()
    {
        if (CharData is not { } ch) return;
        // Must be read before Clear removes the old list. The empty name matches no new list, as
        // their names begin with List_.
        var before = _questList ? (_questList.Node.Name, _questList.Offset) : ("", 0);
        Clear(Content);
        List<QelQuestDef>[] lists = [[], [], []];
        foreach (var quest in QelWorldDatabase.Instance.Quests)
        {
            if (!QelWorldDatabase.IsQuestEligibleForRace(quest, ch)) continue;
            var progress = ch.ProgressOf(quest.id);
            // A saved entry is enough to list a quest, whatever its prerequisite says now. A quest
            // without one is listed when its prerequisite is met, and otherwise appears on no tab.
            if (progress != null) lists[progress.state == QuestState.Done ? 2 : 0].Add(quest);
            else if (QelWorldDatabase.IsQuestPrereqMet(quest, ch)) lists[1].Add(quest);
        }
        if (_questTab == 0 && lists[0].Count == 0 && _selectedQuestId == 0 && lists[1].Count > 0) _questTab = 1;

        QuestTab(0, 2, 122, $"Đang làm ({lists[0].Count})");
        QuestTab(1, 127, 136, $"Có thể nhận ({lists[1].Count})");
        QuestTab(2, 266, 126, $"Hoàn thành ({lists[2].Count})");
        // Comes before the filter below because it may set the region back to all. The tab labels
        // above were made from the unfiltered lists, so they count the quests of all regions.
        AddRegions(ch);
        var shown = lists[_questTab];
        if (_questRegion != "all") shown.RemoveAll(quest => QuestRegions.GetQuestRegionKey(quest) != _questRegion);
        shown.Sort((a, b) => a.minLevel != b.minLevel ? a.minLevel.CompareTo(b.minLevel) : a.id.CompareTo(b.id));
        // A choice that the tab or region has filtered out falls to the first quest shown, or to 0
        // when there is none.
        if (!shown.Exists(quest => quest.id == _selectedQuestId)) _selectedQuestId = shown.FirstOrDefault()?.id ?? 0;

        ShowQuestList(ch, shown, before);
        var box = QuestBox("QRightBox", 322, 468);
        if (QelWorldDatabase.Instance.GetQuest(_selectedQuestId) is { } chosen) ShowQuest(box, ch, chosen);
        else Words(box, "NoSel", new(24, -180), new(420, 60), "Chọn một nhiệm vụ bên trái để xem chi tiết cốt truyện và phần thưởng.",
            new(0.75f, 0.76f, 0.78f), 12, TextAlign.MiddleCentre);
    }

    void ChooseQuests(int tab, string region, int quest)
    {
        (_questTab, _questRegion, _selectedQuestId) = (tab, region, quest);
        _owner.RefreshWindow(KeyName);
    }

    void QuestTab(int tab, float x, float width, string label) =>
        MakeTabBtn(Content, "QTab_" + tab, new(x, -2), new(width, 25), label, _questTab == tab, () => ChooseQuests(tab, _questRegion, 0));

    void AddRegions(QelSavedCharacter ch)
    {
        // The regions depend on the character's race, so one kept from before may be missing here.
        var regions = QuestRegions.For(ch.race);
        if (!Array.Exists(regions, region => region.Key == _questRegion)) _questRegion = "all";
        float x = 400;
        foreach (var (key, label, width) in regions)
        {
            MakeTz4Btn(Content, "QReg_" + key, new(x, -3), new(width, 23), label, () => ChooseQuests(_questTab, key, 0),
                key == _questRegion ? new(1, 0.92f, 0.56f) : new(0.76f, 0.78f, 0.82f, 0.94f), 9);
            x += width + 3;
        }
    }

    UiNode QuestBox(string name, float x, float width)
    {
        var box = Box(Content, name, new(x, -34), new(width, 456), new(0.055f, 0.058f, 0.068f, 0.96f));
        AddEdgeFrame(box, InnerFrame, 11);
        return box;
    }

    void ShowQuestList(QelSavedCharacter ch, List<QelQuestDef> quests, (string Name, float Offset) before)
    {
        var box = QuestBox("QLeftBox", 2, 314);
        var head = Across(box, "LeftHdr", 0, 28);
        Dress(head, new(0.32f, 0.24f, 0.12f, 0.95f), QuestPictures + "qst_subwindow_title.png");
        Words(head, "T", new(4, -2), new(306, 24), $"Nhật ký Nhiệm vụ ({quests.Count})", new(1, 0.96f, 0.8f), 11, TextAlign.MiddleCentre, bold: true);
        MakeScrollList(box, new(4, -34), new(306, 416), out var list, null, addScrollbar: true, out var view);
        // The name stands for the tab and region. The same name at the next drawing means the same
        // list, whose offset is then kept.
        view.Node.Name = $"List_{_questTab}_{_questRegion}";
        // The quests come sorted by level, so the first one above the character's level marks
        // where the later ones begin; the dividing row goes before it. Other tabs get no divider.
        var later = _questTab == 1 ? quests.Find(quest => quest.minLevel > ch.level) : null;
        foreach (var quest in quests)
        {
            if (quest == later) AddRowBetween(list, "Về sau. Trước đó, câu chuyện của bạn còn tiếp diễn");
            AddQuestRow(list, ch, quest);
        }
        UiLayout.LayoutNow(list);
        // A new list scrolls to the chosen quest by its index: with a spacing of 2, the third
        // quest lies at 2 * (40 + 2) = 84.
        view.Offset = before.Name == view.Node.Name ? before.Offset
            : quests.FindIndex(quest => quest.id == _selectedQuestId) * (QuestRowHeight + list.Need<Column>().Spacing);
        _questList = view;
        if (quests.Count > 0) return;
        Words(list, "Empty", default, new(274, 56),
            _questTab == 0 ? "Chưa có nhiệm vụ đang làm.\nChọn tab 'Có thể nhận' để nhận nhiệm vụ!" : "Không có nhiệm vụ nào trong mục này.",
            new(0.78f, 0.78f, 0.74f), 11, TextAlign.MiddleCentre).Node.Add<LayoutHints>().PreferredSize = new(-1, 58);
    }

    internal static string QuestStatus(QelSavedCharacter ch, QelQuestDef quest) => ch.ProgressOf(quest.id) switch
    {
        null => $"<color=#ffd866>Lv.{quest.minLevel}</color>",
        { state: QuestState.Done } => "<color=#90e890>[Xong]</color>",
        { state: QuestState.Ready } => "<color=#7cff8a>[Trả NV!]</color>",
        var entry => $"<color=#78dcff>({entry.progress}/{Math.Max(1, quest.targetCount)})</color>",
    };

    /// <summary>How far the story leads that begins with a quest: its later parts are not listed yet.</summary>
    static int LastLevelOf(QelSavedCharacter ch, QelQuestDef quest)
    {
        // Walks the quests once by rising level and adds each one whose prerequisite is already in
        // the story. If quest 10 needs level 5, quest 11 follows it at level 8 and quest 12
        // follows 11 at level 12, the result is 12. A follower is found if its prerequisite comes
        // earlier in this order. Add stands last in the test, so it runs just for quests that
        // belong, and a repeated id is not counted again.
        HashSet<int> story = [quest.id];
        int last = quest.minLevel;
        foreach (var next in QelWorldDatabase.Instance.Quests.OrderBy(next => next.minLevel))
            if (story.Contains(next.prereqQuestId) && QelWorldDatabase.IsQuestEligibleForRace(next, ch) && story.Add(next.id)) last = next.minLevel;
        return last;
    }

    static void AddRowBetween(UiNode list, string text)
    {
        Words(list, "Later", default, new(274, 24), text, new(0.78f, 0.78f, 0.74f), 10, TextAlign.MiddleCentre)
            .Node.Add<LayoutHints>().PreferredSize = new(-1, 24);
    }

    void AddQuestRow(UiNode list, QelSavedCharacter ch, QelQuestDef quest)
    {
        bool isChosen = quest.id == _selectedQuestId;
        var progress = ch.ProgressOf(quest.id);
        var row = new UiNode("QRow_" + quest.id, list);
        row.Add<LayoutHints>().PreferredSize = new(-1, QuestRowHeight);
        var ground = row.Add<Image>();
        ground.Wear((isChosen ? UiSp(QuestPictures + "qst_subjectwindo_select.png") : null) ?? UiSp(QuestPictures + "qst_list_background.png"));
        ground.Color = isChosen ? new(1, 0.95f, 0.72f) : new(0.85f, 0.85f, 0.88f, 0.92f);
        // Compares by the order of the states, so Ready and anything above it share one picture.
        string icon = progress == null ? "2" : progress.state >= QuestState.Ready ? "3" : "1";
        AddQelSprite(UiNode.Hang(row, "Ic", new(0, 0.5f), new(6, 0), new(22)), UiSp($"icon/etc/qstinfoic_{icon}.png"),
            progress == null && ch.level < quest.minLevel ? TooEarly : Color.White,
            false).KeepsAspect = true;
        string region = QelLocalization.TranslateUiText(QuestRegions.GetQuestRegionNameVi(QuestRegions.GetQuestRegionKey(quest)));
        // The story's reach is worked out for untaken quests alone, since it goes through the
        // whole quest table for each row. It is shown when it goes beyond the quest's own level.
        Words(row, "T", new(32, -3), new(248, 34),
            $"<b>{quest.title}</b>\n<color=#b6bcc8>{region}</color>  •  {QuestStatus(ch, quest)}"
                + (progress == null && LastLevelOf(ch, quest) is var last && last > quest.minLevel ? $" <color=#ffd866>→ Lv.{last}</color>" : ""),
            isChosen ? Color.White : new(0.9f, 0.9f, 0.88f));
        // Tab and region stay the same, so the list keeps its name and with it the scroll offset.
        Press(row, () => ChooseQuests(_questTab, _questRegion, quest.id));
    }
}
