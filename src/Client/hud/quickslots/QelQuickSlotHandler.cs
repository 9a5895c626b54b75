namespace Client;

/// <summary>Gives and takes what is dragged to and from a quick slot. Skills lie in the two lower rows, items in the upper one.</summary>
public sealed class QelQuickSlotHandler : Component, IDragHandler, IDropHandler, IPointerEnter, IPointerExit
{
    static readonly Color NormalBg = Color.White, HoverBg = new(1.36f, 1.24f, 0.8f);

    QelWorldHudUI _hud = null!;
    Image _bg = null!, _icon = null!;
    int _visualIdx;
    bool _didDrag;

    bool IsForSkill => !QelWorldManager.IsQuickSlotItemRow(_visualIdx);
    int Slot => _visualIdx + QelWorldManager.QuickSlotsPerPage * _hud.CurrentQuickPage;

    public void Initialize(QelWorldHudUI hud, int visualIdx, Image bg, Image icon) => (_hud, _visualIdx, _bg, _icon) = (hud, visualIdx, bg, icon);

    public bool ContainsScreenPoint(Vector2 screenPos) => Node.IsActive && _bg.Rect.Covers(screenPos);

    public void SetDragHover(bool hovered) => _bg.Color = hovered ? HoverBg : NormalBg;
    public void ResetHighlight() => SetDragHover(false);

    /// <summary>What is dragged may lie here.</summary>
    public bool Fits => IsForSkill == (QelUiDragManager.DragKind == "skill");

    void IPointerEnter.PointerEntered(PointerEvent e)
    {
        if (QelUiDragManager.IsDragging) SetDragHover(Fits);
    }

    void IPointerExit.PointerExited(PointerEvent e) => ResetHighlight();

    QelQuickSlotEntry? Entry => QelWorldHudUI.FindQuickSlotEntry(_hud.CharData, Slot);

    bool IDragHandler.TakesDrag(PointerEvent e) => e.Button == MouseButton.Left && Entry != null;

    void IDragHandler.DragBegan(PointerEvent e)
    {
        if (Entry is not { } entry) return;
        _didDrag = true;
        QelUiDragManager.BeginDrag(_hud.CanvasComp, entry.kind, entry.refId, _icon.Sprite, fromQuickSlot: Slot);
    }

    void IDragHandler.DragMoved(PointerEvent e) { }

    /// <summary>What is dropped anywhere else stays where it was.</summary>
    void IDragHandler.DragEnded(PointerEvent e)
    {
        if (!_didDrag) return;
        _didDrag = false;
        _hud.EndQuickBarDrag(e);
    }

    void IDropHandler.Dropped(PointerEvent e) => ExecuteDropFromDragManager();

    public bool ExecuteDropFromDragManager()
    {
        var world = _hud.World;
        if (!QelUiDragManager.IsDragging || !world) return false;
        if (Refusal() is { } why) _hud.ShowToast(why, logToChat: true);
        else Take(world!);
        QelUiDragManager.DropHandled = true;
        QelUiDragManager.EndDrag();
        _hud.ResetAllQuickBarDragHighlights();
        return true;
    }

    string? Refusal() => (Fits, IsForSkill) switch
    {
        (false, true) => "2 dòng ô bên dưới chỉ dành cho Kỹ năng! Hãy kéo Vật phẩm vào hàng ô trên cùng.",
        (false, false) => "Hàng ô trên cùng chỉ dành cho Vật phẩm! Hãy kéo Kỹ năng vào 2 dòng ô bên dưới.",
        (true, false) when !QelUiDragManager.DragCanBindQuick => "Vật phẩm này không thể gán vào ô vật phẩm!",
        _ => null,
    };

    void Take(QelWorldManager world)
    {
        var (kind, id, from) = (QelUiDragManager.DragKind!, QelUiDragManager.DragRefId, QelUiDragManager.DragFromQuickSlot);
        if (from >= 0) world.SwapQuickSlots(from, Slot);
        else
        {
            world.AssignQuickSlot(Slot, kind, id);
            if (IsForSkill && QelWorldDatabase.Instance.GetSkill(id) is { } skill)
                _hud.ShowToast($"Đã gán {skill.name} vào ô kỹ năng {_visualIdx + 1}!", logToChat: true);
            else if (!IsForSkill && QelWorldDatabase.Instance.GetItem(id) is { } item)
                _hud.ShowToast($"Đã gán {item.name} vào ô vật phẩm {_visualIdx - QelWorldManager.QuickSkillSlotsPerPage + 1}!", logToChat: true);
        }
        QelAudioManager.Instance.PlayUiClick();
    }

    protected override void Disabled()
    {
        if (_bg) ResetHighlight();
        _didDrag = false;
    }
}
