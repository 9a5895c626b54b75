namespace Client;

/// <summary>A slot of the quick bar as a place to drop things on: it lights up under what fits, and answers whatever is dropped.</summary>
public abstract class QuickBarSlot(Color normalBg, Color hoverBg) : Component, IDropHandler, IPointerEnter, IPointerExit
{
    Image _bg = null!;

    private protected QelWorldHudUI Hud { get; private set; } = null!;

    /// <summary>What is dragged may lie here.</summary>
    public abstract bool Fits { get; }

    /// <summary>Takes what is dragged, or tells the player why not.</summary>
    private protected abstract void TakeOrRefuse(QelWorldManager world);

    private protected void Initialize(QelWorldHudUI hud, Image bg) => (Hud, _bg) = (hud, bg);

    public bool ContainsScreenPoint(Vector2 screenPos) => Node.IsActive && _bg.Rect.Covers(screenPos);

    public void SetDragHover(bool hovered) => _bg.Color = hovered ? hoverBg : normalBg;
    public void ResetHighlight() => SetDragHover(false);

    void IPointerEnter.PointerEntered(PointerEvent e)
    {
        if (QelUiDragManager.IsDragging) SetDragHover(Fits);
    }

    void IPointerExit.PointerExited(PointerEvent e) => ResetHighlight();
    void IDropHandler.Dropped(PointerEvent e) => ExecuteDropFromDragManager();

    /// <summary>False when nothing is being dragged.</summary>
    public bool ExecuteDropFromDragManager()
    {
        if (!QelUiDragManager.IsDragging) return false;
        TakeOrRefuse(Hud.World);
        QelUiDragManager.DropHandled = true;
        QelUiDragManager.EndDrag();
        Hud.ResetAllQuickBarDragHighlights();
        return true;
    }

    protected override void Disabled()
    {
        if (_bg) ResetHighlight();
    }
}
