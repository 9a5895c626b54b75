namespace Engine;

/// <summary>What the system tells the program as a whole.</summary>
public static class App
{
    sealed class State
    {
        public Action<bool>? Paused, Focused;
        public Action? Quitting;
        public bool IsPaused, IsFocused = true, QuitAsked;
    }

    static State S => HostState<State>.Value;

    /// <summary>Minimised (true) or shown again (false). The game goes on undrawn.</summary>
    public static event Action<bool>? Paused { add => S.Paused += value; remove => S.Paused -= value; }

    /// <summary>The window got (true) or lost (false) the keyboard.</summary>
    public static event Action<bool>? Focused { add => S.Focused += value; remove => S.Focused -= value; }

    /// <summary>The last chance to save: also when the window is closed.</summary>
    public static event Action? Quitting { add => S.Quitting += value; remove => S.Quitting -= value; }

    public static bool IsPaused => S.IsPaused;
    public static bool IsFocused => S.IsFocused;
    public static bool QuitAsked => S.QuitAsked;

    /// <summary>Ends the program after this frame.</summary>
    public static void Quit() => S.QuitAsked = true;

    public static void SetPaused(bool paused)
    {
        if (S.IsPaused == paused) return;
        S.IsPaused = paused;
        Tell(S.Paused, paused);
    }

    public static void SetFocused(bool focused)
    {
        if (S.IsFocused == focused) return;
        S.IsFocused = focused;
        Tell(S.Focused, focused);
    }

    /// <summary>Called by the host when the loop has ended, or before the system ends the program. Nobody is asked twice.</summary>
    public static void RaiseQuitting()
    {
        var listeners = S.Quitting;
        S.Quitting = null;
        foreach (var listener in listeners?.GetInvocationList() ?? [])
        {
            try { ((Action)listener)(); }
            catch (Exception e) { Log.Caught(e, "App.Quitting"); }
        }
    }

    static void Tell(Action<bool>? listeners, bool value)
    {
        foreach (var listener in listeners?.GetInvocationList() ?? [])
        {
            try { ((Action<bool>)listener)(value); }
            catch (Exception e) { Log.Caught(e, "App event"); }
        }
    }
}
