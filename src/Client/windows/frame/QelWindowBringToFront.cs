namespace Client;

/// <summary>A press on the free parts of a window brings it in front of the others.</summary>
public sealed class QelWindowBringToFront : UiComponent, IPointerDown
{
    UiNode? _target;

    public void Configure(UiNode target) => _target = target;

    void IPointerDown.PointerPressed(PointerEvent e)
    {
        if (_target) _target.MoveToFront();
    }
}
