namespace Engine;

/// <summary>
/// Something that a pointer did on the UI. A handler is any component that implements one of the interfaces below. Each kind of event goes to
/// the nearest node at or above the pointer that handles that kind, and to all handlers on it; only enter and exit go to every node above.
/// </summary>
public sealed class PointerEvent
{
    public const int LeftButton = 0, RightButton = 1, MiddleButton = 2, FirstFinger = 10;

    /// <summary>One of the three buttons, or <see cref="FirstFinger"/> and up.</summary>
    public int PointerId { get; internal init; }

    /// <summary>Fingers read as the left one.</summary>
    public MouseButton Button { get; internal init; }

    /// <summary>In screen pixels from the lower left.</summary>
    public Vector2 Position { get; internal set; }
    public Vector2 Movement { get; internal set; }
    public Vector2 PressPosition { get; internal set; }

    /// <summary>1, 2, 3 … for quick clicks on one place.</summary>
    public int ClickCount { get; internal set; }

    /// <summary>The second press of a double click, also where the first has made the place anew. Those after it are clicks of their own.</summary>
    public bool EndsDoubleClick { get; internal set; }

    /// <summary>A drag began during this press.</summary>
    public bool Dragged { get; internal set; }

    /// <summary>The press did not end by itself: the node went, the window lost its focus, the system took the finger.</summary>
    public bool IsCancelled { get; internal set; }

    /// <summary>+1 or −1 for a notch away from or towards the player.</summary>
    public int Notch { get; internal set; }
}

public interface IPointerEnter
{
    void PointerEntered(PointerEvent e);
}

public interface IPointerExit
{
    void PointerExited(PointerEvent e);
}

public interface IPointerDown
{
    void PointerPressed(PointerEvent e);
}

/// <summary>Comes to the node that was pressed, wherever the pointer is by then.</summary>
public interface IPointerUp
{
    void PointerReleased(PointerEvent e);
}

/// <summary>Pressed and released on the same node. Comes after a drag of that very node too, with <see cref="PointerEvent.Dragged"/> set.</summary>
public interface IPointerClick
{
    void PointerClicked(PointerEvent e);
}

public interface IDragHandler
{
    /// <summary>Asked when the drag begins; false leaves it to a node further out.</summary>
    bool TakesDrag(PointerEvent e) => true;

    /// <summary>It moves a list. A finger that wipes over the list means this, even where it began on something that can be pulled out.</summary>
    bool Scrolls => false;

    void DragBegan(PointerEvent e);
    void DragMoved(PointerEvent e);
    void DragEnded(PointerEvent e);
}

public interface IDropHandler
{
    void Dropped(PointerEvent e);
}

public interface IWheelHandler
{
    /// <summary>False leaves the notch to a node further out.</summary>
    bool TakesNotch(PointerEvent e);
}
