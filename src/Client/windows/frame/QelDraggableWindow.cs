namespace Client;

/// <summary>
/// A window's header. A press brings the window to the front. Pulling it moves nothing, as the fitter has the best place for a window, and the
/// list under the header does not scroll either.
/// </summary>
public sealed class QelDraggableWindow : UiComponent, IPointerDown, IDragHandler
{
    UiNode? _windowRt;

    public void Configure(UiNode window) => _windowRt = window;

    void IPointerDown.PointerPressed(PointerEvent e)
    {
        if (_windowRt) _windowRt.MoveToFront();
    }

    void IDragHandler.DragBegan(PointerEvent e) { }
    void IDragHandler.DragMoved(PointerEvent e) { }
    void IDragHandler.DragEnded(PointerEvent e) { }
}
