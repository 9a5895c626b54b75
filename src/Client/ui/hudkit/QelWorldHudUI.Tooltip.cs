namespace Client;

// One tooltip for the whole HUD: a title, with two small signs for items, and a text. Beside the pointer, never beyond the edges.
public sealed partial class QelWorldHudUI
{
    const float Margin = 6, WidestTitle = 260, WidestTitleWithSign = 226;
    const double ReadAgainAfter = 0.5;   // seconds: some tell of time that runs out
    const float StillThere = 6;   // pixels

    UiNode _tooltipRt = null!;
    TextBlock _tooltipTitleText = null!, _tooltipBodyText = null!;
    Image _tooltipSignLeft = null!, _tooltipSignRight = null!;
    readonly List<Graphic> _tipRaycastBuf = [];
    double _mobileTooltipShownAt = -99, _tooltipReadAt;
    IQelHoverTooltipProvider? _tooltipOwner;
    Vector2 _tooltipAt, _tooltipSilentAt = new(float.NegativeInfinity);

    void BuildHoverTooltip()
    {
        var tip = _tooltipRt = new UiNode("HoverTooltip", _hudRoot) { Pivot = new(0, 1), Size = new(284, 160) };
        tip.Add<Canvas>();   // the HUD below it is not drawn anew
        tip.Add<QelSkipLocalizationTag>();
        var ground = tip.Add<Image>();
        (ground.Color, ground.TakesHits) = (new(0.031f, 0.063f, 0.192f, 0.87f), false);
        var column = tip.Add<Column>();
        (column.Padding, column.Spacing) = (new(11, 11, 9, 10), 4);
        column.ControlsWidth = true;
        column.ControlsHeight = true;
        column.ExpandsWidth = true;
        tip.Add<Fitter>().FitsHeight = true;
        var frame = UiNode.Fill(tip, "TooltipFrame");
        frame.Add<LayoutHints>().IsIgnored = true;
        AddFrame(frame, 7, "interface/frame/frame_tooltip");

        var titleRow = new UiNode("TitleRow", tip);
        var row = titleRow.Add<Row>();
        (row.Spacing, row.Align) = (5, TextAlign.MiddleLeft);
        _tooltipSignLeft = Sign("SignL");
        _tooltipTitleText = Label.Put(new("Title", titleRow), "", new(12, Color.White, TextAlign.UpperLeft)
        {
            IsBold = true, RunsOver = true, Outline = Black(0.92f, 1),
        });
        _tooltipTitleText.Node.Add<Fitter>().FitsHeight = true;
        _tooltipSignRight = Sign("SignR");
        _tooltipBodyText = Label.Put(new("Body", tip), "", new(11, new(0.94f, 0.95f, 0.97f), TextAlign.UpperLeft)
        {
            LineSpacing = 1.18f, Outline = Black(0.85f, 0.8f),
        });
        tip.SetActive(false);

        Image Sign(string name)
        {
            var sign = new UiNode(name, titleRow) { Size = new(13) }.Add<Image>();
            sign.TakesHits = false;
            return sign;
        }
    }

    /// <param name="title">Nothing is shown without one.</param>
    /// <param name="body">May hold the markup of the game's content, as the title may.</param>
    /// <param name="screenPos">The pointer, in pixels.</param>
    /// <param name="itemSignPath">A picture to the left and right of the title.</param>
    public void ShowHoverTooltip(string? title, string? body, Vector2 screenPos, string? itemSignPath = null)
    {
        if (string.IsNullOrEmpty(title) && screenPos == _tooltipAt) HideHoverTooltip();   // what it told of has gone from there
        if (string.IsNullOrEmpty(title) || Vector2.Distance(screenPos, _tooltipSilentAt) < StillThere) return;
        _tooltipTitleText.Text = QelLocalization.TranslateUiText(QelWorldWindowsUI.SanitizeSml2ToRichText(title));
        _tooltipBodyText.Text = QelLocalization.TranslateUiText(QelWorldWindowsUI.SanitizeSml2ToRichText(body));
        _tooltipBodyText.Node.SetActive(_tooltipBodyText.Text.Length > 0);

        var sign = UiSp(itemSignPath);
        _tooltipSignLeft.Sprite = _tooltipSignRight.Sprite = sign;
        _tooltipSignLeft.Node.SetActive(sign != null);
        _tooltipSignRight.Node.SetActive(sign != null);
        var titleRect = _tooltipTitleText.Rect;
        float widest = sign != null ? WidestTitleWithSign : WidestTitle;
        titleRect.Size = titleRect.Size with { X = MathF.Min(_tooltipTitleText.PreferredWidth + 1, widest) };

        _tooltipRt.SetActive(true);
        _tooltipRt.MoveToFront();
        (_mobileTooltipShownAt, _tooltipAt, _tooltipOwner) = (Clock.UnscaledNow, screenPos, TooltipOwnerAt(screenPos));
        _tooltipReadAt = Clock.UnscaledNow;
        UiLayout.LayoutNow(_tooltipRt);
        var (place, scale) = PlaceTooltip(_hudRoot.FromScreen(screenPos), _hudRoot.Size, _tooltipRt.Size);
        _tooltipRt.AnchoredPosition = place;
        _tooltipRt.Scale = new(scale);
    }

    internal void RaiseTooltip() => _tooltipRt.MoveToFront();

    public void HideHoverTooltip() => _tooltipRt.SetActive(false);

    /// <summary>No tooltip until the pointer moves on.</summary>
    public void SilenceTooltipAt(Vector2 screenPos)
    {
        HideHoverTooltip();
        _tooltipSilentAt = screenPos;
    }

    /// <summary>
    /// Right of the pointer and a little higher; left of it or above where there is no room. What is higher than the screen is made smaller.
    /// </summary>
    /// <returns>The upper left corner, from the centre of the room, and the scale.</returns>
    internal static (Vector2 Place, float Scale) PlaceTooltip(Vector2 pointer, Vector2 room, Vector2 size)
    {
        float highest = MathF.Max(200, 0.86f * room.Y);
        float scale = size.Y > highest ? MathF.Max(highest / size.Y, 0.58f) : 1;
        size *= scale;
        var edge = room / 2 - new Vector2(Margin);

        float x = pointer.X + 18;
        if (x + size.X > edge.X) x = pointer.X - size.X - 14;
        float y = pointer.Y + 10;
        if (y - size.Y < -edge.Y) y = pointer.Y + size.Y + 14;
        return (new(MathF.Max(-edge.X, MathF.Min(x, edge.X - size.X)), MathF.Max(size.Y - edge.Y, MathF.Min(y, edge.Y))), scale);
    }

    /// <summary>A press elsewhere ends the tooltip, or moves it to what was pressed: fingers do not hover.</summary>
    void FollowTaps()
    {
        if (!_tooltipRt.IsActive || Clock.UnscaledNow - _mobileTooltipShownAt <= 0.16) return;
        foreach (var e in Input.Events)
        {
            if (e.Kind is not InputKind.TouchBegan && e is not { Kind: InputKind.ButtonDown, Button: MouseButton.Left }) continue;
            if (TooltipOwnerAt(e.Position) is { } owner) owner.RefreshHoverTooltip(e.Position);
            else HideHoverTooltip();
            return;
        }
    }

    /// <summary>What the tooltip tells of may be scrolled away, used up or lie under a question by now.</summary>
    void KeepTooltipTrue()
    {
        if (Vector2.Distance(Input.MousePosition, _tooltipSilentAt) >= StillThere) _tooltipSilentAt = new(float.NegativeInfinity);
        if (!_tooltipRt.IsActive || _tooltipOwner == null) return;
        var owner = TooltipOwnerAt(_tooltipAt);
        if (owner == _tooltipOwner)
        {
            if (Clock.UnscaledNow < _tooltipReadAt + ReadAgainAfter) return;
            double shownAt = _mobileTooltipShownAt;
            owner.RefreshHoverTooltip(_tooltipAt);
            _mobileTooltipShownAt = shownAt;
            return;
        }
        bool isDrawnAnew = _tooltipOwner is Component teller && !teller;
        HideHoverTooltip();
        if (isDrawnAnew) owner?.RefreshHoverTooltip(_tooltipAt);
    }

    IQelHoverTooltipProvider? TooltipOwnerAt(Vector2 pixel)
    {
        _tipRaycastBuf.Clear();
        UiHits.HitAll(pixel, _tipRaycastBuf);
        var hit = _tipRaycastBuf.Count > 0 ? _tipRaycastBuf[0].Node : null;
        return hit && !QelHudSimpleTooltip.ShouldSuppressOnMobileTap(hit) ? hit.GetInParents<IQelHoverTooltipProvider>() : null;
    }
}
