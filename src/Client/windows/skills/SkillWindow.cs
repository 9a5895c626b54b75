using static Client.QelWorldWindowsUI;

namespace Client;

/// <summary>Masteries and their skills: at the left a board to choose from, at the right the chosen skill.</summary>
sealed partial class SkillWindow : WorldWindow
{
    const string SkillPictures = "interface/skill/";

    UiNode _skillCatTabs = null!, _skillMasteryTabs = null!, _skillListParent = null!;
    ScrollView _skillScrollRect = null!;
    Image _skillMasteryIcon = null!, _skillMasteryLvUpImg = null!;
    Outline _skillMasteryLvUpOutline = null!;
    TextBlock _skillMasteryNameText = null!, _skillMasteryHint = null!, _skillMasteryLvText = null!, _skillSpText = null!,
        _skillTotalMasteryText = null!;
    int _selectedSkillTabId, _selectedMasteryId, _selectedSkillId;

    public override string KeyName => "skill";

    protected override void Entered() => BuildSkillBody();

    void BuildSkillBody()
    {
        var left = UiNode.TopLeftUp(Content, "SkillLeftCol", 0, 0, 496, 327);
        _skillCatTabs = TabRow(UiNode.TopLeftUp(left, "CategoryTabs", 2, -1, 290, 24), 4);
        _skillMasteryTabs = TabRow(Across(left, "MasteryTabs", 26, 26), 3);

        var bar = Across(left, "MasterySubject", 54, 42);
        Dress(bar, new(0.12f, 0.1f, 0.08f, 0.98f), SkillPictures + "skl_mastery_subject.png");
        _skillMasteryIcon = UiNode.Hang(bar, "MasteryIcon", new(0, 0.5f), new(9, 0), new(30)).Add<Image>();
        _skillMasteryNameText = Words(bar, "MasteryName", new(48, -3), new(236, 36), "", new(0.82f, 0.96f, 1), 13, bold: true);
        _skillMasteryHint = Words(bar, "MasteryHint", new(48, -23), new(290, 16), "", new(1, 0.88f, 0.32f), 10, TextAlign.MiddleRight, bold: true);
        var up = UiNode.Hang(bar, "BtnMasteryLvUp", new(1, 0.5f), new(-60, 0), new(90, 28));
        _skillMasteryLvUpImg = up.Add<Image>();
        _skillMasteryLvUpOutline = Glow(up);
        Press(up, () => _owner.Practice.OpenSkillPracticeBoxForMastery(_selectedMasteryId));
        up.Add<QelHudSimpleTooltip>().Configure(_hud, () => $"Nâng cấp Tuyệt kỹ [{Masteries.GetLocalizedMasteryTitle(_selectedMasteryId)}]",
            AboutMasteryLevel);
        _skillMasteryLvText = Words(bar, "MasteryLv", new(437, -8), new(54, 26), "", new(1, 0.95f, 0.62f), 13, TextAlign.MiddleCentre, bold: true);

        var board = Across(left, "SkillBoardWrap", 98, 196);
        board.Add<Image>().Color = new(0.05f, 0.05f, 0.055f, 0.94f);
        AddEdgeFrame(board, InnerFrame, 11);
        MakeScrollList(board, new(5, -5), new(486, 186), out _skillListParent, null, addScrollbar: true, out _skillScrollRect);
        var bottom = Across(left, "BottomSpBox", 296, 30);
        Dress(bottom, new(0.1f, 0.08f, 0.06f, 0.96f), SkillPictures + "skl_wnd_box.png");
        _skillSpText = Words(bottom, "SpTxt", new(12, -4), new(220, 22), "", new(1, 0.92f, 0.5f), 12, bold: true);
        _skillSpText.TakesHits = true;
        _skillSpText.Node.Add<QelHudSimpleTooltip>().Configure(_hud, () => "Điểm KN",
            () => $"Mỗi quái vật bạn hạ dạy bạn một chút.\nĐiểm tiếp theo: {CharData?.spExp:N0}/{RewardRules.SpExpPerPoint:N0}");
        _skillTotalMasteryText = Words(bottom, "TotMastTxt", new(236, -4), new(248, 22), "",
            new(0.78f, 0.94f, 1), 12, TextAlign.MiddleRight, bold: true);
        BuildSkillDetail();
    }

    static UiNode TabRow(UiNode node, float spacing)
    {
        var row = node.Add<Row>();
        row.Spacing = spacing;
        row.ControlsWidth = true;
        row.ControlsHeight = true;
        row.ExpandsWidth = true;
        row.ExpandsHeight = true;
        return node;
    }

    /// <summary>Shines around a button that can do its work.</summary>
    static Outline Glow(UiNode node)
    {
        var glow = node.Add<Outline>();
        glow.Color = new(1, 0.88f, 0.32f, 0.95f);
        glow.Distance = new(1.5f, -1.5f);
        glow.IsEnabled = false;
        return glow;
    }

    string AboutMasteryLevel() => CharData is not { } ch ? ""
        : QelCombatSystem.GetMasteryUpgradeState(ch, _selectedMasteryId, out int level, out int next, out int cost, out string reason)
            ? $"Cấp {level} → <color=#ffd953>Cấp {next}</color>\nĐiểm kỹ năng yêu cầu: <color=#ffd953>{cost:N0} SP</color>\n"
                + "Nhấn để mở bảng xác nhận nâng cấp."
            : $"Cấp hiện tại: {level} • Cần {cost:N0} SP\n<color=#ff7878>{reason}</color>";

    /// <summary>What to do about skills that wait for their mastery; nothing while it can't rise.</summary>
    static string RaiseFirst(QelSavedCharacter ch, int masteryId) =>
        QelCombatSystem.GetMasteryUpgradeState(ch, masteryId, out _, out _, out int cost, out _) ? $"Nâng Tuyệt kỹ trước ({cost} SP) ▸" : "";

    /// <summary>For what he saves his points while this mastery has nothing to learn; 0 when it has, or never will again.</summary>
    static int LevelOfNextSkill(QelSavedCharacter ch, int masteryId, int level)
    {
        var waiting = ChainsOf(ch, masteryId).Select(chain => chain.Next?.reqMasteryLevel ?? int.MaxValue).DefaultIfEmpty(int.MaxValue).Min();
        return waiting > level && waiting < int.MaxValue ? waiting : 0;
    }

    /// <summary>Under a button that raises a skill: whether it can, or what is missing.</summary>
    static string AboutSkillLevel(SkillChain? chain)
    {
        if (chain?.Next is not { } next || CanLearn(chain.Owner, next, out string reason)) return "Nhấn để mở bảng xác nhận nâng cấp.";
        bool waits = QelCombatSystem.MasteryLevel(chain.Owner, next.masteryId) < next.reqMasteryLevel;
        return $"<color=#ff7878>{reason}</color>" + (waits && RaiseFirst(chain.Owner, next.masteryId) is { Length: > 0 } first ? "\n" + first : "");
    }

    public override void Forget() => (_selectedSkillTabId, _selectedMasteryId, _selectedSkillId) = (0, 0, 0);

    /// <summary>The question goes with its window and stays in front of it.</summary>
    public override void Tick()
    {
        var question = _owner.Practice.Window;
        if (!IsOpen) question.SetActive(false);
        if (question.IsActive && question.SiblingIndex < Window.SiblingIndex) question.MoveToFront();
    }

    public override void Closed() => _owner.Practice.Window.SetActive(false);

    public override void Refresh() => RefreshSkillWindow();

    void RefreshSkillWindow()
    {
        if (MustWait() || CharData is not { } ch) return;
        var masteries = Array.FindAll(QelWorldDatabase.Instance.Masteries, mastery => mastery.race == ch.race);
        ShowCategories(ch, masteries);
        var shown = Array.FindAll(masteries, mastery => mastery.tabId == _selectedSkillTabId);
        if (shown.Length == 0) shown = masteries;
        if (!Array.Exists(shown, mastery => mastery.id == _selectedMasteryId)) _selectedMasteryId = shown.Length > 0 ? shown[0].id : 0;
        ShowMastery(ch, shown);
        ShowSkillBoard(ch);
    }

    void ShowCategories(QelSavedCharacter ch, QelMasteryDef[] masteries)
    {
        string[] names = Races.IsEuropean(ch.race) ? ["Cận chiến", "Phép thuật", "Hỗ trợ"] : ["Vũ khí", "Phép"];
        if (_selectedSkillTabId >= names.Length) _selectedSkillTabId = 0;
        Clear(_skillCatTabs);
        for (int i = 0; i < names.Length; i++)
        {
            int tab = i;
            SkillTab(_skillCatTabs, "Cat_" + i, names[i], i == _selectedSkillTabId, () =>
            {
                _selectedSkillTabId = tab;
                if (Array.Find(masteries, mastery => mastery.tabId == tab) is { } first) _selectedMasteryId = first.id;
            });
        }
    }

    Button SkillTab(UiNode row, string name, string label, bool isChosen, Action choose) =>
        MakeTabBtn(row, name, default, new(60, 24), label, isChosen, () =>
        {
            choose();
            _selectedSkillId = 0;
            _skillScrollRect.Position = 1;
            _owner.RefreshWindow(KeyName);
        }, SkillPictures + "skl_mastery_tab_on.png", SkillPictures + "skl_mastery_tab_off.png", 12);

    void ShowMastery(QelSavedCharacter ch, QelMasteryDef[] shown)
    {
        Clear(_skillMasteryTabs);
        foreach (var mastery in shown)
        {
            string title = Masteries.GetLocalizedMasteryTitle(mastery.id, mastery.name);
            SkillTab(_skillMasteryTabs, "Tab_" + mastery.name, title, mastery.id == _selectedMasteryId, () => _selectedMasteryId = mastery.id)
                .Node.Add<QelHudSimpleTooltip>().Configure(_hud, () => title, () => Masteries.GetMasteryExplanationVi(mastery.id));
        }
        _skillMasteryIcon.Sprite = Masteries.GetMasterySprite(_selectedMasteryId);
        _skillMasteryNameText.Text = Masteries.GetLocalizedMasteryTitle(_selectedMasteryId) + " Tuyệt kỹ";
        bool canRise = QelCombatSystem.GetMasteryUpgradeState(ch, _selectedMasteryId, out int level, out _, out _, out _);
        _skillMasteryLvText.Text = $"Cấp {level}";
        _skillMasteryLvUpImg.Wear((canRise ? null : UiSp(SkillPictures + "skl_levelup_disable.png"))
            ?? UiSp(SkillPictures + "skl_mastery_levelup.png"));
        _skillMasteryLvUpImg.Color = canRise ? Color.White : new(0.45f, 0.45f, 0.48f, 0.85f);
        _skillMasteryLvUpOutline.IsEnabled = canRise;
        _skillMasteryHint.Text = level == 0 ? RaiseFirst(ch, _selectedMasteryId)
            : LevelOfNextSkill(ch, _selectedMasteryId, level) is > 0 and var next ? $"Kỹ năng kế tiếp: Tuyệt kỹ Cấp {next}" : "";
        // Both are too long for one line in some languages.
        _skillMasteryNameText.Align = _skillMasteryHint.Text.Length > 0 ? TextAlign.UpperLeft : TextAlign.MiddleLeft;
        _skillSpText.Text = $"Điểm KN: {ch.sp:N0}";
        int total = QelCombatSystem.GetTotalMasteryLevels(ch), cap = QelCombatSystem.GetMasteryCap(ch);
        _skillTotalMasteryText.Text = total > cap ? $"Tổng Tuyệt kỹ: {total} (Tối đa 3 nhánh Cấp 100)" : $"Tổng Tuyệt kỹ: {total} / {cap}";
    }
}
