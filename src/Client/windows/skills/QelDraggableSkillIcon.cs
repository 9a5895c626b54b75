namespace Client;

/// <summary>A skill in the skill window. It can be dragged to the quick bar once it is learned, and tells what it does.</summary>
public sealed class QelDraggableSkillIcon : Component, IQelHoverTooltipProvider, IDragHandler, IPointerEnter, IPointerExit, IPointerDown
{
    QelWorldHudUI? _hud;
    Sprite? _sprite;
    int _skillId;
    bool _isLearned, _isPassive, _isFuture, _didDrag;
    string _tipTitle = "", _tipBody = "";

    /// <param name="isFuture">The character's level doesn't allow it yet.</param>
    public void Configure(QelWorldHudUI hud, int skillId, Sprite? sprite, bool isLearned, bool isPassive, bool isFuture, string tipTitle,
        string tipBody)
    {
        (_hud, _skillId, _sprite, _tipTitle, _tipBody) = (hud, skillId, sprite, tipTitle, tipBody);
        (_isLearned, _isPassive, _isFuture) = (isLearned, isPassive, isFuture);
    }

    public void RefreshHoverTooltip(Vector2 screenPos)
    {
        if (_hud && !QelUiDragManager.IsDragging) _hud.ShowHoverTooltip(_tipTitle, _tipBody, screenPos);
    }

    void IPointerEnter.PointerEntered(PointerEvent e) => RefreshHoverTooltip(e.Position);
    void IPointerDown.PointerPressed(PointerEvent e) => RefreshHoverTooltip(e.Position);

    void IPointerExit.PointerExited(PointerEvent e)
    {
        if (_hud && e.PointerId < PointerEvent.FirstFinger) _hud.HideHoverTooltip();
    }

    bool IDragHandler.TakesDrag(PointerEvent e) => _hud && e.Button == MouseButton.Left;

    void IDragHandler.DragBegan(PointerEvent e)
    {
        _hud!.HideHoverTooltip();
        _didDrag = _isLearned && !_isPassive;
        if (_didDrag) QelUiDragManager.BeginDrag(_hud.CanvasComp, "skill", _skillId, _sprite);
        else _hud.ShowToast(_isFuture ? "Chưa đạt cấp độ nhân vật yêu cầu!"
            : _isPassive ? "Kỹ năng bị động tự kích hoạt, không cần gán phím!"
            : "Hãy học kỹ năng này trước khi kéo vào ô thao tác!", logToChat: true);
    }

    void IDragHandler.DragMoved(PointerEvent e) { }

    void IDragHandler.DragEnded(PointerEvent e)
    {
        if (_didDrag && _hud) _hud.QuickBar.EndDrag(e);
        _didDrag = false;
    }
}
