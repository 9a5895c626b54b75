namespace Client;

/// <summary>Tells of right clicks and double clicks on its node.</summary>
public sealed class QelPointerRightClick : Component, IPointerClick
{
    public Action? OnRightClick, OnDoubleClick;

    /// <summary>As <see cref="Button.IsOnce"/>, for the right click.</summary>
    public bool IsOnce;

    void IPointerClick.PointerClicked(PointerEvent e)
    {
        if (e.Dragged) return;
        if (e.Button == MouseButton.Right)
        {
            if (!IsOnce || !e.EndsDoubleClick) OnRightClick?.Invoke();
        }
        else if (e.Button == MouseButton.Left && e.ClickCount >= 2) OnDoubleClick?.Invoke();
    }
}
