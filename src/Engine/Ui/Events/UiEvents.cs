/*
 * Reads the frame's input events in order and hands them on: presses and drags to UiPointer, enter
 * and exit to UiHover, keys and the like to UiFocus. State.Run does this in the UiEvents phase,
 * and State.LeaveLost, in the Layout phase, tells nodes that were destroyed or hidden. The mouse
 * buttons share one hover, while each finger on the screen has a pointer and a hover of its own.
 * Nothing listens until the state behind S is made, which Begin sees to.
 */
namespace Engine;

/// <summary>
/// Turns the player's input into events on the UI, before anything else of the frame looks at texts or drags. Handlers may destroy and
/// rebuild whatever they like, the pressed node included.
/// </summary>
public static class UiEvents
{
    const double TapSeconds = 0.3;

    sealed class State
    {
        /// <summary>
        /// Indexed by the number of the MouseButton, so the order here must match that enum.
        /// </summary>
        public readonly UiPointer[] Buttons =
        [
            new(PointerEvent.LeftButton, MouseButton.Left), new(PointerEvent.RightButton, MouseButton.Right),
            new(PointerEvent.MiddleButton, MouseButton.Middle),
        ];

        public readonly UiHover MouseHover = new();
        public readonly Dictionary<int, (UiPointer Pointer, UiHover Hover)> Fingers = [];   // on the screen now

        /// <summary>By finger. They stay when it lifts, for the second tap of two.</summary>
        readonly Dictionary<int, UiPointer> _fingerPointers = [];
        /// <summary>
        /// Used again by each TopAt, so its content holds only until the next call.
        /// </summary>
        public readonly List<Graphic> Hits = [];
        public bool IsOverUi;
        /// <summary>
        /// The part of a notch that is left over, carried on to later events and frames.
        /// </summary>
        float _wheel;

        /// <summary>In this frame. What was pressed may be gone at its end, and the world behind it must not take the click.</summary>
        bool _wasUiPressed;

        /// <summary>Fingers leave no pointer behind that could rest on something.</summary>
        bool _isMouseInUse;

        public State()
        {
            Loop.On(Phase.UiEvents, Run);
            Loop.On(Phase.Layout, LeaveLost, order: -1000);
            // The release may happen while another window has the focus, so held presses end here,
            // as cancelled.
            App.Focused += focused =>
            {
                if (!focused) CancelAll();
            };
        }

        public UiNode? TopAt(Vector2 position)
        {
            Hits.Clear();
            UiHits.HitAll(position, Hits);
            return Hits.Count > 0 ? Hits[0].Rect : null;
        }

        void Run()
        {
            _wasUiPressed = false;
            var events = Input.Events;
            for (int i = 0; i < events.Count; i++)
            {
                var e = events[i];
                if (e.Kind == InputKind.PointerMove)
                {
                    _isMouseInUse = true;
                    // Each button keeps its own position and drag, so all three must follow the
                    // mouse, held or not.
                    foreach (var button in Buttons) button.Move(e.Position);
                }
                else
                {
                    Handle(e);
                }
            }
            // Once, after all events, so that the hover fits what the handlers have left standing.
            // Skipped after a touch, as the mouse's last position means nothing then.
            if (_isMouseInUse) HoverMouse(Input.MousePosition);
            // A click that closes a window leaves nothing under the mouse, yet this frame still
            // counts as over the UI.
            IsOverUi |= _wasUiPressed;
            UiFocus.EndOfEvents();
        }

        void HoverMouse(Vector2 position)
        {
            var top = TopAt(position);
            IsOverUi = top is not null;
            Buttons[0].Event.Position = position;
            MouseHover.Update(top, Buttons[0].Event);
        }

        void Handle(in InputEvent e)
        {
            switch (e.Kind)
            {
                case InputKind.ButtonDown:
                    _isMouseInUse = true;
                    // Enter comes before the press, even if no move event led here. Those handlers
                    // may change the nodes, so the top is looked up again for the press.
                    HoverMouse(e.Position);
                    _wasUiPressed |= Press(Buttons[(int)e.Button], e.Position, TopAt(e.Position));
                    break;
                case InputKind.ButtonUp:
                    Buttons[(int)e.Button].Release(e.Position, TopAt(e.Position));
                    break;
                case InputKind.Wheel:
                    _wheel += e.Amount;
                    // Fine wheels send fractions: 0.6 and 0.6 make 1.2, which gives one notch and
                    // leaves 0.2. An amount of −2.5 gives two notches of −1 and leaves −0.5.
                    for (; Math.Abs(_wheel) >= 1; _wheel -= Math.Sign(_wheel)) Notch(e.Position, Math.Sign(_wheel));
                    break;
                case InputKind.TouchBegan or InputKind.TouchMoved or InputKind.TouchEnded or InputKind.TouchCancelled:
                    HandleTouch(e);
                    break;
                default:
                    UiFocus.Handle(e);
                    break;
            }
        }

        /// <summary>False for a press on the world.</summary>
        static bool Press(UiPointer pointer, Vector2 position, UiNode? top)
        {
            if (pointer.IsTooMuch(position, top))
            {
                // The press is swallowed: with no target its release clicks nothing, and true
                // keeps it from the world as well. This also covers a first click that closed a
                // window and a second that lands on the world behind it.
                pointer.Press(position, null);
                return true;
            }
            // Before the handlers run, so that one which starts editing a field isn't undone by
            // this.
            UiFocus.PressedOn(top);
            pointer.Press(position, top);
            return top is not null;
        }

        void HandleTouch(in InputEvent e)
        {
            if (e.Kind == InputKind.TouchBegan)
            {
                _isMouseInUse = false;
                // The mouse's hover ends when a finger comes down; it starts again with the next
                // mouse move or button.
                MouseHover.Update(null, Buttons[0].Event);
                // The same pointer serves each touch of this finger, as it holds the time, place
                // and path of the last press that double taps are counted by.
                if (!_fingerPointers.TryGetValue(e.Finger, out var pointer))
                    _fingerPointers[e.Finger] = pointer = new(PointerEvent.FirstFinger + e.Finger, MouseButton.Left);
                var began = Fingers[e.Finger] = (pointer, new());
                var top = TopAt(e.Position);
                pointer.Event.Position = e.Position;
                began.Hover.Update(top, pointer.Event);
                // Set, not added to: the finger pressed last decides.
                IsOverUi = Press(pointer, e.Position, top);
                if (IsOverUi) Input.MarkOverUi(e.Finger);
                return;
            }
            // After CancelAll a finger may still be on the screen. Its further events are ignored
            // until it touches down anew.
            if (!Fingers.TryGetValue(e.Finger, out var finger)) return;
            if (e.Kind == InputKind.TouchMoved)
            {
                finger.Pointer.Move(e.Position);
                finger.Hover.Update(TopAt(e.Position), finger.Pointer.Event);
                return;
            }
            // The release comes first and the hover ends after it, so a node hears up and click
            // before exit.
            if (e.Kind == InputKind.TouchEnded) finger.Pointer.Release(e.Position, TopAt(e.Position));
            else finger.Pointer.Cancel();
            finger.Hover.Update(null, finger.Pointer.Event);
            Fingers.Remove(e.Finger);
            if (e.Kind != InputKind.TouchEnded || !IsTapOnWorld(e.Finger)) return;
            IsOverUi = false;   // another finger may have gone there meanwhile
            Input.ClickByTap(e.Position);
        }

        static bool IsTapOnWorld(int finger)
        {
            // Short, nearly still and not begun over the UI. The slack is 0.05 inch but at least 8
            // pixels: 20 at 400 dpi, 8 at 96 dpi.
            foreach (var touch in Input.Touches)
                if (touch.Id == finger && !touch.BeganOverUi && Clock.UnscaledNow - touch.StartTime <= TapSeconds)
                    return Vector2.Distance(touch.Start, touch.Position) <= UiPointer.SlackOf(PointerEvent.FirstFinger + finger);
            return false;
        }

        void Notch(Vector2 position, int direction)
        {
            var e = Buttons[0].Event;
            (e.Position, e.Notch) = (position, direction);
            // From the innermost node outwards until a handler takes the notch; a list that
            // refuses it leaves it to the one around it.
            for (Node? node = TopAt(position); node is UiNode ui; node = node.Parent)
                for (int i = 0; i < ui.ComponentCount; i++)
                    if (ui.ComponentAt(i) is IWheelHandler handler and Component { IsRunning: true } && handler.TakesNotch(e)) return;
        }

        void LeaveLost()
        {
            foreach (var button in Buttons) button.LeaveLost();
            MouseHover.LeaveLost(Buttons[0].Event);
            foreach (var (_, finger) in Fingers)
            {
                // Up comes before exit here too. Lost nodes send no input of their own, so they
                // have to be looked for.
                finger.Pointer.LeaveLost();
                finger.Hover.LeaveLost(finger.Pointer.Event);
            }
        }

        void CancelAll()
        {
            foreach (var button in Buttons) button.Cancel();
            MouseHover.Update(null, Buttons[0].Event);
            foreach (var (_, finger) in Fingers)
            {
                finger.Pointer.Cancel();
                finger.Hover.Update(null, finger.Pointer.Event);
            }
            // The entries in _fingerPointers stay; only the touches now on the screen are
            // forgotten.
            Fingers.Clear();
        }
    }

    /// <summary>
    /// State's constructor does the subscribing, so Begin needs only to read this.
    /// </summary>
    static State S => HostState<State>.Value;

    /// <summary>Makes the UI listen. The first canvas does this.</summary>
    internal static void Begin() => _ = S;

    /// <summary>Whether the mouse, or the finger pressed last, is over anything that takes hits.</summary>
    public static bool IsPointerOverUi => S.IsOverUi;

    /// <summary>What a press there would reach.</summary>
    public static UiNode? TopAt(Vector2 position) => S.TopAt(position);

    /// <summary>Whether any button or finger is held on a node at or below this one.</summary>
    public static bool IsPressedWithin(UiNode root)
    {
        // Goes by the nodes under the press when it began, wherever the pointer has moved since.
        foreach (var button in S.Buttons) if (button.IsPressedWithin(root)) return true;
        foreach (var (_, finger) in S.Fingers) if (finger.Pointer.IsPressedWithin(root)) return true;
        return false;
    }
}
