namespace Client;

/// <summary>Takes a weapon or shield that is dragged to one of the slots F1 to F4, out of the bag or off the figure.</summary>
public sealed class QelWeaponQuickSlotHandler() : QuickBarSlot(NormalBg, new(1.36f, 1.24f, 0.72f))
{
    internal static readonly Color NormalBg = new(0.95f, 0.93f, 0.86f, 0.96f);

    int _slotIdx;

    public void Initialize(QelWorldHudUI hud, int slotIdx, Image bg)
    {
        Initialize(hud, bg);
        _slotIdx = slotIdx;
    }

    public override bool Fits => QelUiDragManager.DragKind == "item" || (QelUiDragManager.DragKind == "kept" && QelUiDragManager.DragCanBindQuick);

    /// <summary>Whether an item is a weapon or shield is for the world to say, which also answers the player.</summary>
    private protected override void TakeOrRefuse(QelWorldManager world)
    {
        if (Fits) world.AssignWeaponQuickSlot(_slotIdx, QelUiDragManager.DragRefId);
        else Hud.ShowToast($"Ô F{_slotIdx + 1} chỉ nhận Vũ khí hoặc Khiên từ Hành trang!", logToChat: true);
    }
}
