using static Client.QelWorldWindowsUI;

namespace Client;

// The board of a mastery: a row for each group of skills, eight places in it.
sealed partial class SkillWindow
{
    const int BoardColumns = 8, MostRows = 64;
    const float BoardScale = 1.402439f, IconY = -21.95f, ButtonY = -57.97f;

    void ShowSkillBoard(QelSavedCharacter ch)
    {
        Clear(_skillListParent);
        var chains = ChainsOf(ch, _selectedMasteryId);
        var groups = Array.FindAll(QelWorldDatabase.Instance.SkillGroups, group => group.masteryId == _selectedMasteryId);
        int rows = Math.Max(1, groups.Length);
        foreach (var chain in chains) rows = Math.Max(rows, chain.Levels[0].uiRow + 1);
        var grid = new SkillChain?[rows, BoardColumns];
        foreach (var chain in chains) grid[chain.Levels[0].uiRow, chain.Levels[0].uiCol] ??= chain;

        SkillChain? first = null, chosen = null;
        foreach (var chain in grid)
        {
            if (chain == null) continue;
            first ??= chain;
            if (chain.Has(_selectedSkillId)) chosen = chain;
        }
        chosen ??= first;
        if (_selectedSkillId == 0 && chosen != null) _selectedSkillId = chosen.Shown.id;
        for (int r = 0; r < rows; r++) AddSkillRow(grid, r, Array.Find(groups, group => group.groupIdx == r)?.icon, chosen);
        if (chosen != null) ShowSkillDetail(chosen);
    }

    /// <summary>All levels of each skill together, in the order of the catalog.</summary>
    static List<SkillChain> ChainsOf(QelSavedCharacter ch, int masteryId)
    {
        var chains = new List<SkillChain>();
        var known = new Dictionary<string, List<QelSkillDef>>();
        foreach (var skill in QelWorldDatabase.Instance.Skills)
        {
            if (skill.masteryId != masteryId || skill.isBasic || skill.spCost < 1) continue;
            if (skill.uiRow is < 0 or >= MostRows || skill.uiCol is < 0 or >= BoardColumns) continue;
            string key = skill.baseCode.Length > 0 ? skill.baseCode : skill.code;
            if (!known.TryGetValue(key, out var levels)) known[key] = levels = [];
            levels.Add(skill);
        }
        foreach (var levels in known.Values)
        {
            levels.Sort((a, b) => a.skillLevel.CompareTo(b.skillLevel));
            chains.Add(new(levels, ch));
        }
        return chains;
    }

    void AddSkillRow(SkillChain?[,] grid, int r, string? groupIcon, SkillChain? chosen)
    {
        var row = new UiNode("SkillRow_" + r, _skillListParent);
        row.Add<LayoutHints>().SetSize(new(-1, 74));
        Dress(row, new(0.1f, 0.08f, 0.06f, 0.95f), SkillPictures + "skl_mastery_bar.png");
        if (groupIcon is { Length: > 0 } && UiSp($"icon/{groupIcon}.ddj") is { } icon)
        {
            var picture = Centred(row, "GroupIcon", 24.5f, IconY, new(35));
            AddQelSprite(picture, icon, Color.White, raycast: false);
            AddGoldBorder(picture, new(0.45f, 0.36f, 0.18f, 0.85f));
        }
        for (int i = 0; i < BoardColumns; i++)
        {
            float x = (36 * i + 52.5f) * BoardScale;
            if (grid[r, i] is { } chain) AddSkill(row, x, chain, chain == chosen);
            else AddQelSprite(Centred(row, "Empty_" + i, x, IconY, new(40)), UiSp(SkillPictures + "skl_mastery_nothing.png"), Color.White, false);
        }
    }

    static UiNode Centred(UiNode parent, string name, float x, float y, Vector2 size) =>
        UiNode.Hang(parent, name, new(0, 1), new(x, y), size, pivot: new(0.5f));

    internal static Sprite? IconOf(QelSkillDef skill) => UiSp(skill.icon + ".ddj") ?? UiSp("icon/item/etc/etc_redbook.ddj");

    void AddSkill(UiNode row, float x, SkillChain chain, bool isChosen)
    {
        var (ch, current, next, shown) = (chain.Owner, chain.Current, chain.Next, chain.Shown);
        bool isFuture = current == null && ch.level < shown.reqMasteryLevel, canLearn = next != null && CanLearn(ch, next, out _);
        bool isOpen = current != null || !isFuture && QelCombatSystem.AreSkillGroupPrereqsMet(ch, shown, out _) &&
            QelCombatSystem.MasteryLevel(ch, shown.masteryId) >= shown.reqMasteryLevel;

        var icon = Centred(row, "Sk_" + shown.id, x, IconY, new(39));
        var sprite = (isOpen ? null : UiSp(SkillPictures + "skl_mastery_disable.png")) ?? IconOf(shown);
        AddQelSprite(icon, sprite, current != null || canLearn || !isOpen ? Color.White : new(0.82f, 0.82f, 0.82f), raycast: true);
        var edge = icon.Add<Outline>();
        var (color, width) = isChosen ? (new Color(1, 0.9f, 0.25f), 2f) : canLearn && isOpen ? (new(0.32f, 0.86f, 1, 0.96f), 1.6f)
            : current != null ? (new(0.68f, 0.62f, 0.42f, 0.85f), 1) : (new(0.28f, 0.28f, 0.28f, 0.82f), 1);
        (edge.Color, edge.Distance) = (color, new(width, -width));

        var (title, body) = BuildSkillTooltip(chain);
        icon.Add<QelDraggableSkillIcon>().Configure(_hud, shown.id, sprite, current != null, chain.IsPassive, isFuture, title, body);
        Press(icon, () =>
        {
            _selectedSkillId = shown.id;
            _owner.RefreshWindow(KeyName);
        });
        if (current != null && !chain.IsPassive)
        {
            var second = icon.Add<QelPointerRightClick>();
            second.OnRightClick = () => BindSkillToNextFreeQuickSlot(ch, current);
            second.IsOnce = true;   // the next slot would take it too
            second.OnDoubleClick = () => Cast(current);
        }
        if (current != null) AddLevel(icon, current.skillLevel);
        AddLevelUp(row, x, chain, isOpen, canLearn);
    }

    static void Cast(QelSkillDef skill) => World.Combat.TryCastSkill(skill.id, World.PlayerCtrl.SelectedMonster, silent: false);

    static void AddLevel(UiNode icon, int level)
    {
        if (UiSp(SkillPictures + "skl_level_tab.png") is { } tab)
            AddQelSprite(UiNode.Hang(icon, "LvTab", new(1, 0), Vector2.Zero, new(18, 15)), tab, Color.White, raycast: false);
        Label.Put(UiNode.Hang(icon, "LvNum", new(1, 0), new(-1.5f, 0.5f), new(34, 15)), $"{level}",
            new(10, new(1, 0.97f, 0.68f), TextAlign.LowerRight) { IsBold = true, Outline = Black(0.9f, 1) });
    }

    /// <summary>Below the icon: the button to the next level, or why there is none.</summary>
    void AddLevelUp(UiNode row, float x, SkillChain chain, bool isOpen, bool canLearn)
    {
        var place = Centred(row, "ActBtn", x, ButtonY, new(44, 22));
        if (chain.Next is not { } next || !isOpen)
        {
            var mark = chain.Next != null ? UiSp(SkillPictures + "skl_level_closed.png")
                : UiSp(SkillPictures + "skl_level_max.png") ?? UiSp(SkillPictures + "skl_button_up.png")
                ?? UiSp(SkillPictures + "skl_button_add.png");
            AddQelSprite(place, mark, Color.White, raycast: false);
            return;
        }
        place.Add<Image>().Color = canLearn ? new(0.14f, 0.54f, 0.94f) : new(0.17f, 0.18f, 0.2f, 0.92f);
        AddGoldBorder(place, canLearn ? new(1, 0.88f, 0.34f) : new(0.32f, 0.33f, 0.36f, 0.9f));
        var text = MakeSharpText(place, "UpLbl", default, new(44, 22), 11, TextAlign.MiddleCentre,
            canLearn ? new(1, 0.99f, 0.88f) : new(0.52f, 0.54f, 0.58f, 0.92f), bold: true);
        text.Text = "UP";
        text.Node.Add<QelSkipLocalizationTag>();
        Press(place, () => Practise(next));
        place.Add<QelHudSimpleTooltip>().Configure(_hud, () => $"Nâng cấp kỹ năng [{next.name}]", () => AboutSkillLevel(chain));
    }

    void Practise(QelSkillDef next)
    {
        _selectedSkillId = next.id;
        _owner.RefreshWindow(KeyName);   // beside the question stands what the skill does
        _owner.Practice.OpenSkillPracticeBoxForSkill(next.id);
    }
}
