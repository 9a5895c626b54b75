namespace Client;

/// <summary>Tells when it is held and when no longer; every hold ends, also when the pointer leaves or the window closes.</summary>
public sealed class QelHoldPointerButton : UiComponent, IPointerDown, IPointerUp, IPointerExit
{
    Action<bool>? _onHeld;
    bool _isHeld;

    public void Configure(Action<bool> onHeld) => _onHeld = onHeld;

    void Hold(bool held)
    {
        if (_isHeld == held) return;
        _isHeld = held;
        _onHeld?.Invoke(held);
    }

    void IPointerDown.PointerPressed(PointerEvent e)
    {
        if (e.Button == MouseButton.Left) Hold(true);
    }

    void IPointerUp.PointerReleased(PointerEvent e) => Hold(false);

    void IPointerExit.PointerExited(PointerEvent e) => Hold(false);

    protected override void Disabled()
    {
        base.Disabled();
        Hold(false);
    }
}
