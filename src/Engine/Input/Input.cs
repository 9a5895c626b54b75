namespace Engine;

/// <summary>
/// What the player does with keyboard, mouse and fingers. The platform, or a test, reports events at any time with <see cref="Report"/>; they
/// count from the beginning of the next frame, and everything below then reads the same through the whole frame. A key or button that went
/// down and up within one frame was pressed and released in it. A device that is missing is never pressed: nobody has to ask for it.
/// </summary>
public static class Input
{
    internal const double DoubleClickSeconds = 0.3;   // from one press to the next
    const int KeyCount = 128, ButtonCount = 3;

    static readonly Key[] CtrlKeys = [Key.LeftCtrl, Key.RightCtrl, Key.LeftMeta, Key.RightMeta];

    sealed class State
    {
        public readonly Queue<InputEvent> Waiting = new();
        public readonly List<InputEvent> Events = [];
        public readonly List<Key> PressedKeys = [];
        public readonly List<Touch> Touches = [];
        public readonly bool[] KeysHeld = new bool[KeyCount], KeysPressed = new bool[KeyCount], KeysReleased = new bool[KeyCount];
        public readonly bool[] Held = new bool[ButtonCount], Pressed = new bool[ButtonCount];
        public Vector2 Mouse, MouseBefore;
        public float Wheel;
        public string Composing = "";
        public Action? CompositionEnded;
        public int QuickEnters;
        double _enteredAt = double.NegativeInfinity;
        int _leadingFinger;

        public State() => Loop.On(Phase.Input, Take, order: 1000);

        void Take()
        {
            Events.Clear();
            PressedKeys.Clear();
            Array.Clear(KeysPressed);
            Array.Clear(KeysReleased);
            Array.Clear(Pressed);
            (Wheel, MouseBefore) = (0, Mouse);
            AgeTouches();
            while (Waiting.TryDequeue(out var e))
            {
                if (IsForInputMethod(e)) continue;
                Apply(e);
                bool isAltGr = KeysHeld[(int)Key.RightAlt];   // some systems report it with a Ctrl
                Events.Add(e with { WithCtrl = !isAltGr && Array.Exists(CtrlKeys, key => KeysHeld[(int)key]) });
            }
        }

        /// <summary>
        /// Some systems tell also of the keys that work on a composition: the Enter that ends it must not send the line, nor a Backspace within it
        /// take a finished letter. Ctrl and its like stay keys.
        /// </summary>
        bool IsForInputMethod(in InputEvent e) =>
            Composing.Length > 0 && e.Kind is InputKind.KeyDown or InputKind.KeyRepeat && e.Key is < Key.LeftShift or > Key.RightMeta;

        void AgeTouches()
        {
            for (int i = Touches.Count - 1; i >= 0; i--)
            {
                var touch = Touches[i];
                if (touch.Phase is TouchPhase.Ended or TouchPhase.Cancelled)
                {
                    Touches.RemoveAt(i);
                    continue;
                }
                (touch.Phase, touch.Movement) = (TouchPhase.Resting, Vector2.Zero);
                Touches[i] = touch;
            }
        }

        void Apply(in InputEvent e)
        {
            if (e.Kind is InputKind.KeyDown or InputKind.Text or InputKind.ButtonDown or InputKind.TouchBegan) CountEnter(e.Key);
            switch (e.Kind)
            {
                case InputKind.KeyDown when !KeysHeld[(int)e.Key]:
                    KeysHeld[(int)e.Key] = KeysPressed[(int)e.Key] = true;
                    PressedKeys.Add(e.Key);
                    break;
                case InputKind.KeyUp when KeysHeld[(int)e.Key]:
                    KeysHeld[(int)e.Key] = false;
                    KeysReleased[(int)e.Key] = true;
                    break;
                case InputKind.Composing:
                    Composing = e.Text;
                    break;
                case InputKind.Text:
                    Composing = "";
                    break;
                case InputKind.PointerMove:
                    Mouse = e.Position;
                    break;
                case InputKind.ButtonDown:
                    if (!Array.Exists(Held, held => held)) MouseBefore = e.Position;
                    Mouse = e.Position;
                    Held[(int)e.Button] = Pressed[(int)e.Button] = true;
                    break;
                case InputKind.ButtonUp:
                    Mouse = e.Position;
                    Held[(int)e.Button] = false;
                    break;
                case InputKind.Wheel:
                    Wheel += e.Amount;
                    break;
                case >= InputKind.TouchBegan:
                    ApplyTouch(e);
                    break;
            }
        }

        /// <summary>Whoever does something else between two presses means both.</summary>
        void CountEnter(Key key)
        {
            bool isEnter = key is Key.Enter or Key.NumpadEnter;
            if (isEnter && KeysPressed[(int)key]) return;   // twice in one frame is one press for everybody
            bool isQuick = Clock.UnscaledNow - Clock.UnscaledDelta - _enteredAt <= DoubleClickSeconds;
            (QuickEnters, _enteredAt) = !isEnter ? (0, double.NegativeInfinity) : (isQuick ? QuickEnters + 1 : 1, Clock.UnscaledNow);
        }

        void ApplyTouch(InputEvent e)
        {
            int at = Touches.FindIndex(t => t.Id == e.Finger && t.Phase < TouchPhase.Ended);
            if (e.Kind == InputKind.TouchBegan)
            {
                _leadingFinger = e.Finger;
                if (at < 0) Touches.Add(new() { Id = e.Finger, Position = e.Position, Start = e.Position, StartTime = Clock.UnscaledNow });
            }
            else if (at >= 0)
            {
                var touch = Touches[at];
                touch.Movement += e.Position - touch.Position;
                touch.Position = e.Position;
                if (e.Kind != InputKind.TouchMoved) touch.Phase = e.Kind == InputKind.TouchEnded ? TouchPhase.Ended : TouchPhase.Cancelled;
                else if (touch.Phase != TouchPhase.Began) touch.Phase = TouchPhase.Moved;
                Touches[at] = touch;
            }

            // Who only knows the mouse follows the finger that came last: the one before it may rest on a stick.
            if (e.Finger == _leadingFinger) Mouse = e.Position;
        }
    }

    static State S => HostState<State>.Value;

    public static void Report(in InputEvent e) => S.Waiting.Enqueue(e);

    /// <summary>All events of this frame in order.</summary>
    public static IReadOnlyList<InputEvent> Events => S.Events;

    public static bool IsHeld(Key key) => S.KeysHeld[(int)key];
    public static bool WasPressed(Key key) => S.KeysPressed[(int)key];
    public static bool WasReleased(Key key) => S.KeysReleased[(int)key];

    /// <summary>Either of the two keys of that name.</summary>
    public static bool WasEnterPressed => WasPressed(Key.Enter) || WasPressed(Key.NumpadEnter);

    /// <summary>Presses of Enter that came one after the other as fast as those of a double click: what the first has opened isn't meant.</summary>
    public static int QuickEnters => S.QuickEnters;

    /// <summary>Every key that went down in this frame, in order.</summary>
    public static IReadOnlyList<Key> PressedKeys => S.PressedKeys;

    /// <summary>At any moment of this frame: it may go down and up again between two pictures.</summary>
    public static bool IsShiftHeld => HasBeenHeld(Key.LeftShift) || HasBeenHeld(Key.RightShift);

    static bool HasBeenHeld(Key key) => IsHeld(key) || WasReleased(key);

    public static Vector2 MousePosition => S.Mouse;

    /// <summary>In this frame. What came before a button went down is no drag: a slow machine would turn the view by the whole way to it.</summary>
    public static Vector2 MouseMovement => S.Mouse - S.MouseBefore;

    /// <summary>Notches, away from the player above 0.</summary>
    public static float Wheel => S.Wheel;

    public static bool IsHeld(MouseButton button) => S.Held[(int)button];
    public static bool WasPressed(MouseButton button) => S.Pressed[(int)button];

    public static IReadOnlyList<Touch> Touches => S.Touches;

    /// <summary>Text that is being composed with the system's input method, not typed yet.</summary>
    public static string Composing => S.Composing;

    /// <summary>The composition is over; returns what it had come to. The platform hears of it and forgets its own.</summary>
    internal static string EndComposition()
    {
        string composed = S.Composing;
        if (composed.Length == 0) return "";
        S.Composing = "";
        S.CompositionEnded?.Invoke();
        return composed;
    }

    internal static event Action? CompositionEnded { add => S.CompositionEnded += value; remove => S.CompositionEnded -= value; }

    /// <summary>A short tap off the UI reads as one click of the left button.</summary>
    internal static void ClickByTap(Vector2 at) => (S.Mouse, S.Pressed[0]) = (at, true);

    internal static void MarkOverUi(int finger)
    {
        var touches = S.Touches;
        for (int i = 0; i < touches.Count; i++)
        {
            if (touches[i].Id != finger) continue;
            var touch = touches[i];
            touch.BeganOverUi = true;
            touches[i] = touch;
        }
    }
}
