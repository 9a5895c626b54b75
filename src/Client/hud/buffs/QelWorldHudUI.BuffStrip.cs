namespace Client;

// Beside the player's frame: locks and modes, then buffs, then what ails the player. Five times a second it is brought up to date in place.
public sealed partial class QelWorldHudUI
{
    const int MostColumns = 8, FewestColumns = 3;
    const float StripLeft = 218, CellStep = 25;

    static readonly Color TimeColor = new(1, 0.96f, 0.55f), PausedTime = new(0.76f, 0.78f, 0.82f, 0.92f), StatusTime = new(1, 0.96f, 0.65f);
    static readonly Color BuffRim = new(0.62f, 0.52f, 0.26f, 0.92f), PausedRim = new(0.45f, 0.46f, 0.52f, 0.85f),
        StatusRim = new(0.95f, 0.22f, 0.24f, 0.96f);
    static readonly Color SkillBar = new(0.28f, 0.92f, 0.68f, 0.96f), TicketBar = new(1, 0.82f, 0.32f, 0.96f),
        PausedBar = new(0.5f, 0.54f, 0.62f, 0.92f);
    static readonly Color LastSeconds = new(1, 0.42f, 0.28f, 0.96f);

    readonly List<BuffCell> _buffCells = [];
    UiNode _buffStrip = null!;
    Grid _buffGrid = null!;

    void BuildBuffStrip()
    {
        _buffStrip = CreateChildRect(_hudRoot, "BuffStrip", StripLeft, 10, MostColumns * CellStep, 64);
        _buffStrip.Add<Canvas>();
        _buffStrip.Add<Image>().Color = Color.Clear;   // a press between two cells is no step in the world
        _buffGrid = _buffStrip.Add<Grid>();
        _buffGrid.CellSize = new(22, 27);
        _buffGrid.Spacing = new(CellStep - 22, 4);
        _buffGrid.Columns = MostColumns;
    }

    /// <summary>Something that the strip shows has changed. It finds out by itself soon enough.</summary>
    public void RequestStateIconsRefresh() => _uiBadgePollAt = 0;

    public void RefreshBuffStrip()
    {
        if (CharData is not { } character) return;
        int count = 0;
        var facts = new BadgeFacts(World, character);
        foreach (var badge in SystemBadge.All) if (badge.IsOn(facts)) AddSystemStateBadge(badge, facts, count++);
        foreach (var buff in World.Stats.ActiveBuffs) ShowBuff(buff, count++);
        foreach (var status in World.Stats.ActiveBadStatuses) if (status.remainingSec > 0.05f) ShowStatus(status, count++);
        for (int i = _buffCells.Count - 1; i >= count; i--)
        {
            Destroy(_buffCells[i].Node);
            _buffCells.RemoveAt(i);
        }
    }

    /// <summary>Those that have gone drift to the end.</summary>
    BuffCell? CellOf(object id, int place)
    {
        for (int i = place; i < _buffCells.Count; i++)
        {
            if (!ReferenceEquals(_buffCells[i].Id, id)) continue;
            if (i != place) Put(_buffCells[i], i, place);
            return _buffCells[place];
        }
        return null;
    }

    void Put(BuffCell cell, int from, int place)
    {
        if (from >= 0) _buffCells.RemoveAt(from);
        _buffCells.Insert(place, cell);
        cell.Node.SiblingIndex = place;
    }

    BuffCell NewCell(object id, int place, Func<string> title, Func<string> about, Action? onClick = null)
    {
        var cell = new BuffCell(this, _buffStrip, id, title, about, onClick);
        Put(cell, -1, place);
        return cell;
    }

    void AddSystemStateBadge(SystemBadge badge, BadgeFacts facts, int place)
    {
        var cell = CellOf(badge, place) ?? NewCell(badge, place);
        if (badge.Left == null) return;
        float left = badge.Left(facts);
        cell.ShowTime(left, badge.Most, TimeColor);
        cell.IsUrgent = left <= badge.WarnBelow;
    }

    BuffCell NewCell(SystemBadge badge, int place)
    {
        var cell = NewCell(badge, place, () => badge.Title(Now()), () => badge.About(Now()));
        var icon = UiSp(badge.Icon);
        cell.Dress(icon, badge.Tint, badge.Rim, inset: 1.5f);
        cell.Bar = badge.Rim;
        if (icon == null) cell.Say(badge.Word, badge.Tint);
        return cell;

        BadgeFacts Now() => new(World, CharData ?? new());
    }

    void ShowBuff(QelActiveBuff buff, int place)
    {
        var cell = CellOf(buff, place) ?? NewCell(buff, place);
        bool isPaused = buff.isPaused && QelPlayerStats.CanTogglePause(buff);
        if (cell.Look != (isPaused ? 1 : 0)) DressBuff(cell, buff, isPaused);
        cell.ShowTime(buff.remainingSec, buff.totalSec, isPaused ? PausedTime : TimeColor);
        bool isAlmostOver = buff.remainingSec <= 15 && buff.totalSec > 0.1f && buff.remainingSec <= 0.15f * buff.totalSec;
        cell.Bar = isPaused ? PausedBar : isAlmostOver ? LastSeconds : buff.skillId < 0 ? TicketBar : SkillBar;
    }

    BuffCell NewCell(QelActiveBuff buff, int place) =>
        NewCell(buff, place, () => buff.Title, () => BuffTexts.FormatActiveBuffTooltip(buff),
            QelPlayerStats.CanTogglePause(buff) ? () => TogglePause(buff) : null);   // a press on others lets their text stand

    static void DressBuff(BuffCell cell, QelActiveBuff buff, bool isPaused)
    {
        cell.Look = isPaused ? 1 : 0;
        var off = isPaused ? UiSp(buff.icon + "_off.ddj") : null;
        var icon = off ?? IconOf(buff.icon);
        var color = icon == null ? isPaused ? new(0.24f, 0.34f, 0.44f, 0.65f) : new(0.3f, 0.7f, 1, 0.9f)
            : isPaused && off == null ? new(0.56f, 0.58f, 0.64f, 0.92f) : Color.White;
        cell.Dress(icon, color, isPaused ? PausedRim : BuffRim);
    }

    void ShowStatus(QelActiveBadStatus status, int place)
    {
        var cell = CellOf(status, place) ?? CreateAuthenticStateOddBadge(status, place);
        cell.ShowTime(status.remainingSec, MathF.Max(status.maxSec, 0.11f), StatusTime);
    }

    BuffCell CreateAuthenticStateOddBadge(QelActiveBadStatus status, int place)
    {
        var info = StatusInfo.GetStateOddInfo(status.key);
        var cell = NewCell(status, place, () => info.Title,
            () => $"{info.About}\n<color=#FF9988>Còn lại: {MathF.Max(status.remainingSec, 0):0.0}s</color>");
        cell.Dress(info.Picture, info.Picture != null ? Color.White : info.Color, StatusRim);
        cell.TimeSize = 8;
        return cell;
    }

    void TogglePause(QelActiveBuff buff)
    {
        if (!QelPlayerStats.CanTogglePause(buff) || !World.Stats.ToggleBuffPaused(buff)) return;
        RefreshPlayerMiniInfo();
        Windows.RefreshCharWindowIfOpen();
        ShowToast((buff.isPaused ? "Đã tạm dừng hiệu lực " : "Đã kích hoạt lại hiệu lực ") + buff.Title + ".", logToChat: true);
    }
}
