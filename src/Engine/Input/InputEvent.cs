namespace Engine;

public enum InputKind : byte
{
    KeyDown, KeyRepeat, KeyUp, Text, Composing, PointerMove, ButtonDown, ButtonUp, Wheel, TouchBegan, TouchMoved, TouchEnded, TouchCancelled,
}

/// <summary>One thing that a player did, in the order in which it was done. Positions are in pixels from the lower left. Whether Ctrl was
/// held at that very moment is known once the event is in <see cref="Input.Events"/>.</summary>
public readonly record struct InputEvent(InputKind Kind, Key Key = Key.None, MouseButton Button = MouseButton.Left, int Finger = 0,
    Vector2 Position = default, float Amount = 0, string Text = "", bool WithCtrl = false);
