namespace Engine;

/// <summary>Which text field has the keyboard.</summary>
public static class UiFocus
{
    sealed class State
    {
        public InputField? Field;
        public int TypedInFrame = -1, EndedInFrame = -1;
        public Action? Changed;
    }

    static State S => HostState<State>.Value;

    /// <summary>The field that is being edited, or null.</summary>
    public static InputField? Field => S.Field ? S.Field : null;

    /// <summary>
    /// Keys belong to a text field. Stays true until the end of the frame in which a key ended the editing: the Enter that sends a line must
    /// not open the field again.
    /// </summary>
    public static bool InTextField => Field is not null || S.EndedInFrame == Clock.Frame;

    /// <summary>The field got or lost the keyboard. The platform shows its own keyboard or input method then.</summary>
    public static event Action? Changed { add => S.Changed += value; remove => S.Changed -= value; }

    internal static void Give(InputField? field)
    {
        var s = S;
        if (ReferenceEquals(s.Field, field)) return;
        s.Field = field;
        s.Changed?.Invoke();
    }

    /// <summary>The field is hidden or gone; nobody is told but the platform.</summary>
    internal static void Lose(InputField field)
    {
        if (ReferenceEquals(S.Field, field)) Give(null);
    }

    internal static void KeyEndedEditing() => S.EndedInFrame = Clock.Frame;

    internal static void Handle(in InputEvent e)
    {
        if (Field is not { } field) return;
        if (e.Kind == InputKind.KeyDown) S.TypedInFrame = Clock.Frame;
        field.Handle(e);
    }

    /// <summary>A press anywhere else ends the editing. What was typed just before it is still the field's alone.</summary>
    internal static void PressedOn(UiNode? top)
    {
        if (Field is not { } field || top is not null && top.IsWithin(field.Node)) return;
        if (S.TypedInFrame == Clock.Frame) KeyEndedEditing();
        field.EndEditing();
    }

    internal static void EndOfEvents()
    {
        if (S.Field is { Gone: true }) Give(null);
        if (S.Field is null) Input.EndComposition();
    }
}
