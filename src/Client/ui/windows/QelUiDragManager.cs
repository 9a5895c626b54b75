namespace Client;

/// <summary>
/// What is being dragged (drag and drop), shared by all who give and take items and skills. The source begins the drag; whoever takes the drop sets
/// <see cref="DropHandled"/>; then the source ends it, or the HUD, when the source is gone. Tooltips and refreshes wait until it is over.
/// </summary>
public static class QelUiDragManager
{
    sealed class Drag
    {
        public bool IsRunning, CanBindQuick = true, IsHandled;
        public string? Kind;
        public int RefId, FromQuickSlot = -1, InvIdx = -1;
        public QelInvItemEntry? Entry;
        public UiNode? Ghost;
    }

    sealed class State
    {
        public Drag Drag = new();
    }

    static Drag Now => HostState<State>.Value.Drag;

    public static bool IsDragging => Now.IsRunning;

    /// <summary>"item", "skill", or "kept" for an item that is not in the bag.</summary>
    public static string? DragKind => Now.Kind;

    /// <summary>Id of the item or skill.</summary>
    public static int DragRefId => Now.RefId;

    /// <summary>The quick slot that it comes from, or −1.</summary>
    public static int DragFromQuickSlot => Now.FromQuickSlot;

    /// <summary>The bag's slot that it comes from, or −1.</summary>
    public static int DragInvIdx => Now.InvIdx;

    /// <summary>What lay in that slot: the bag may move under the drag.</summary>
    public static QelInvItemEntry? DragEntry => Now.Entry;

    /// <summary>It may go on the quick bar.</summary>
    public static bool DragCanBindQuick => Now.CanBindQuick;

    /// <summary>Somebody took the drop. Keeps its value until the next drag.</summary>
    public static bool DropHandled
    {
        get => Now.IsHandled;
        set => Now.IsHandled = value;
    }

    /// <summary>Begins a drag; one that is still running ends without a drop.</summary>
    /// <param name="canvas">Where the icon that follows the pointer is shown.</param>
    /// <param name="kind">See <see cref="DragKind"/>.</param>
    /// <param name="refId">See <see cref="DragRefId"/>.</param>
    /// <param name="sprite">The icon; none = nothing follows the pointer.</param>
    /// <param name="fromQuickSlot">See <see cref="DragFromQuickSlot"/>.</param>
    /// <param name="invIdx">See <see cref="DragInvIdx"/>.</param>
    /// <param name="canBindQuick">See <see cref="DragCanBindQuick"/>.</param>
    /// <param name="entry">See <see cref="DragEntry"/>.</param>
    public static void BeginDrag(UiNode canvas, string kind, int refId, Sprite? sprite, int fromQuickSlot = -1, int invIdx = -1,
        bool canBindQuick = true, QelInvItemEntry? entry = null)
    {
        EndDrag();
        HostState<State>.Value.Drag = new()
        {
            IsRunning = true,
            Kind = kind,
            RefId = refId,
            FromQuickSlot = fromQuickSlot,
            InvIdx = invIdx,
            Entry = entry,
            CanBindQuick = canBindQuick,
            Ghost = sprite == null ? null : MakeGhost(canvas, sprite),
        };
        TickLivePosition();
    }

    static UiNode MakeGhost(UiNode canvas, Sprite sprite)
    {
        var ghost = new UiNode("QelDragGhost", canvas) { Size = new(40) };
        ghost.Add<Canvas>();   // moving it draws nothing anew
        var image = ghost.Add<Image>();
        image.Wear(sprite);
        image.TakesHits = false;
        ghost.Add<Group>().Alpha = 0.9f;
        return ghost;
    }

    /// <summary>The icon goes where the pointer is. Once a frame.</summary>
    public static void TickLivePosition()
    {
        if (Now.Ghost) Now.Ghost.ScreenPosition = GetPointerScreenPos();
    }

    /// <summary>Whether the drop was handled is remembered.</summary>
    public static void EndDrag()
    {
        EngineObject.Destroy(Now.Ghost);
        HostState<State>.Value.Drag = new() { IsHandled = Now.IsHandled };
    }

    public static Vector2 GetPointerScreenPos() => Input.MousePosition;

    public static bool IsPointerHeld()
    {
        if (Input.IsHeld(MouseButton.Left)) return true;
        foreach (var touch in Input.Touches) if (touch.Phase < TouchPhase.Ended) return true;
        return false;
    }
}
