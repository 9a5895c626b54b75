/*
 * Makes one quick slot both the start and the target of a drag. As a start it hands its entry to
 * QelUiDragManager, and when the drag ends it leaves the drop and the clean-up to the quick bar.
 * As a target it checks the dragged kind against its row, then either shows why it refuses or lets
 * the world assign or swap. Initialize must come first, as it sets the index from which row,
 * number and saved slot are derived.
 */
namespace Client;

/// <summary>Gives and takes what is dragged to and from a quick slot. Skills lie in the two lower rows, items in the upper one.</summary>
public sealed class QelQuickSlotHandler() : QuickBarSlot(Color.White, new(1.36f, 1.24f, 0.8f)), IDragHandler
{
    Image _icon = null!;
    int _visualIdx;
    bool _didDrag;

    bool IsForSkill => !QelWorldManager.IsQuickSlotItemRow(_visualIdx);

    /// <summary>From 1 on, in its part of the page.</summary>
    int Number => _visualIdx % QelWorldManager.QuickSkillSlotsPerPage + 1;

    /// <summary>
    /// The saved index, worked out anew at each use because the page can turn. With twelve slots a
    /// page, place 3 on page 1 is slot 15.
    /// </summary>
    int Slot => _visualIdx + QelWorldManager.QuickSlotsPerPage * Hud.CurrentQuickPage;

    public void Initialize(QelWorldHudUI hud, int visualIdx, Image bg, Image icon)
    {
        Initialize(hud, bg);
        (_visualIdx, _icon) = (visualIdx, icon);
    }

    /// <summary>
    /// Everything that is not a skill counts as fitting the item row here; Refusal sorts out what
    /// cannot be bound.
    /// </summary>
    public override bool Fits => IsForSkill == (QelUiDragManager.DragKind == "skill");

    QelQuickSlotEntry? Entry => QelWorldHudUI.FindQuickSlotEntry(Hud.CharData, Slot);

    bool IDragHandler.TakesDrag(PointerEvent e) => e.Button == MouseButton.Left && Entry != null;

    void IDragHandler.DragBegan(PointerEvent e)
    {
        if (Entry is not { } entry) return;
        // Marks the drag as begun by this slot, so that DragEnded does not end one for which no
        // entry was found.
        _didDrag = true;
        QelUiDragManager.BeginDrag(Hud.CanvasComp, entry.kind, entry.refId, _icon.Sprite, fromQuickSlot: Slot);
    }

    void IDragHandler.DragMoved(PointerEvent e) { }

    /// <summary>What is dropped anywhere else stays where it was.</summary>
    void IDragHandler.DragEnded(PointerEvent e)
    {
        if (!_didDrag) return;
        _didDrag = false;
        Hud.QuickBar.EndDrag(e);
    }

    private protected override void TakeOrRefuse(QelWorldManager world)
    {
        if (Refusal() is { } why) Hud.ShowToast(why, logToChat: true);
        else Take(world);
    }

    /// <summary>
    /// A null means welcome. A skill over a skill slot falls through to it, while an item that fits
    /// the row must also be bindable and not of kind "kept".
    /// </summary>
    string? Refusal() => (Fits, IsForSkill) switch
    {
        (false, true) => "2 dòng ô bên dưới chỉ dành cho Kỹ năng! Hãy kéo Vật phẩm vào hàng ô trên cùng.",
        (false, false) => "Hàng ô trên cùng chỉ dành cho Vật phẩm! Hãy kéo Kỹ năng vào 2 dòng ô bên dưới.",
        (true, false) when !QelUiDragManager.DragCanBindQuick || QelUiDragManager.DragKind == "kept" => "Vật phẩm này không thể gán vào ô vật phẩm!",
        _ => null,
    };

    void Take(QelWorldManager world)
    {
        var (kind, id, from) = (QelUiDragManager.DragKind!, QelUiDragManager.DragRefId, QelUiDragManager.DragFromQuickSlot);
        // A source of 0 or more is another quick slot, so the two trade places and no toast is
        // shown. A negative one means the drag came from elsewhere.
        if (from >= 0) world.SwapQuickSlots(from, Slot);
        else
        {
            world.AssignQuickSlot(Slot, kind, id);
            if (IsForSkill && QelWorldDatabase.Instance.GetSkill(id) is { } skill)
                Hud.ShowToast($"Đã gán {skill.name} vào ô kỹ năng {Number}!", logToChat: true);
            else if (!IsForSkill && QelWorldDatabase.Instance.GetItem(id) is { } item)
                Hud.ShowToast($"Đã gán {item.name} vào ô vật phẩm {Number}!", logToChat: true);
        }
        QelAudioManager.Instance.PlayUiClick();
    }

    protected override void Disabled()
    {
        // A slot that is disabled in mid-drag forgets it, so a later DragEnded has no effect.
        base.Disabled();
        _didDrag = false;
    }
}
