namespace Client;

/// <summary>Something that the HUD's tooltip can tell about.</summary>
public interface IQelHoverTooltipProvider
{
    /// <summary>Shows its tooltip at this place of the screen.</summary>
    void RefreshHoverTooltip(Vector2 screenPos);
}

/// <summary>Gives any widget a tooltip whose texts are asked for each time it is shown.</summary>
public sealed class QelHudSimpleTooltip : Component, IQelHoverTooltipProvider, IPointerEnter, IPointerExit, IPointerDown
{
    /// <summary>These act and tell nothing, like the whole upper bar.</summary>
    static readonly string[] Silent =
    [
        "BtnMainAttack", "BtnTargetCross", "BtnHudAuto", "BtnHudAutoCfg", "BtnHudPkMode", "BtnHudZuzazo", "BtnHudMailbox", "BtnHudFanpage",
        "BtnHudWebsite",
    ];

    QelWorldHudUI? _hud;
    Func<string>? _getTitle, _getBody;
    Func<string?>? _getSignPath;

    public void Configure(QelWorldHudUI hud, Func<string> getTitle, Func<string>? getBody = null, Func<string?>? getSignPath = null) =>
        (_hud, _getTitle, _getBody, _getSignPath) = (hud, getTitle, getBody, getSignPath);

    public static bool ShouldSuppressOnMobileTap(Node? go) =>
        go && (go.Name.Begins("TopBarV2_") || Array.IndexOf(Silent, go.Name) >= 0);

    public void RefreshHoverTooltip(Vector2 screenPos)
    {
        if (!_hud || _getTitle == null || QelUiDragManager.IsDragging || ShouldSuppressOnMobileTap(Node)) return;
        _hud.ShowHoverTooltip(_getTitle(), _getBody?.Invoke(), screenPos, _getSignPath?.Invoke());
    }

    static bool IsFinger(PointerEvent e) => e.PointerId >= PointerEvent.FirstFinger;

    void IPointerEnter.PointerEntered(PointerEvent e) => RefreshHoverTooltip(e.Position);

    /// <summary>Whoever presses a button wants to see what it opens; a finger still has to learn what it is.</summary>
    void IPointerDown.PointerPressed(PointerEvent e)
    {
        if (_hud && !IsFinger(e) && Node.Get<Button>()) _hud.SilenceTooltipAt(e.Position);
        else RefreshHoverTooltip(e.Position);
    }

    /// <summary>A finger leaves when it is lifted: only then the player reads, unless it was a button, which has told by what it did.</summary>
    void IPointerExit.PointerExited(PointerEvent e)
    {
        if (_hud && (!IsFinger(e) || Node.Get<Button>())) _hud.HideHoverTooltip();
    }
}
