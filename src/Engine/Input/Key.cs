/*
 * Numbers the keys, mouse buttons and touch phases, and holds the state of one finger. Input uses
 * key and button numbers as indexes into arrays of 128 and 3 places, so new values must stay below
 * those. Ranges of keys and phases are compared too, so their order matters.
 */
namespace Engine;

/// <summary>Keys by their place on the board. The numbers stand in stored preferences.</summary>
public enum Key
{
    None = 0, Space = 1, Enter = 2, Tab = 3, Backquote = 4, Quote = 5, Semicolon = 6, Comma = 7, Period = 8, Slash = 9,
    Backslash = 10, LeftBracket = 11, RightBracket = 12, Minus = 13, Equals = 14,
    /// <summary>
    /// Keyboard counts letters from A, so they must stay unbroken: C is 15 + 2 = 17.
    /// </summary>
    A = 15, B, C, D, E, F, G, H, I, J, K, L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z,
    Digit1 = 41, Digit2, Digit3, Digit4, Digit5, Digit6, Digit7, Digit8, Digit9, Digit0,
    LeftShift = 51, RightShift, LeftAlt, RightAlt, LeftCtrl, RightCtrl, LeftMeta, RightMeta, ContextMenu,
    Escape = 60, LeftArrow, RightArrow, UpArrow, DownArrow, Backspace,
    PageDown = 66, PageUp, Home, End, Insert, Delete, CapsLock, NumLock, PrintScreen, ScrollLock, Pause,
    NumpadEnter = 77, NumpadDivide, NumpadMultiply, NumpadPlus, NumpadMinus, NumpadPeriod, NumpadEquals,
    Numpad0 = 84, Numpad1, Numpad2, Numpad3, Numpad4, Numpad5, Numpad6, Numpad7, Numpad8, Numpad9,
    F1 = 94, F2, F3, F4, F5, F6, F7, F8, F9, F10, F11, F12,
}

public enum MouseButton : byte { Left, Right, Middle }

/// <summary>
/// Began is 0, where a new Touch starts; Input takes phases below Ended as fingers still down.
/// </summary>
public enum TouchPhase : byte { Began, Moved, Resting, Ended, Cancelled }

public struct Touch
{
    public int Id;
    public TouchPhase Phase;
    public Vector2 Position, Movement, Start;
    public double StartTime;

    /// <summary>Its press met the UI, which then has it until its end.</summary>
    public bool BeganOverUi;
}
