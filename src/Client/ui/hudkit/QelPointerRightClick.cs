namespace Client;

/// <summary>
/// Tells of right clicks and double clicks on its node. Of two quick right clicks the second would undo the first, or meet what has moved up.
/// </summary>
public sealed class QelPointerRightClick : Component, IPointerClick
{
    public Action? OnRightClick, OnDoubleClick;

    /// <summary>Each of many quick right clicks counts.</summary>
    public bool IsRepeated;

    void IPointerClick.PointerClicked(PointerEvent e)
    {
        if (e.Dragged) return;
        bool isSecond = e.ClickCount >= 2;
        if (e.Button == MouseButton.Right && (IsRepeated || !isSecond)) OnRightClick?.Invoke();
        else if (e.Button == MouseButton.Left && isSecond) OnDoubleClick?.Invoke();
    }
}
