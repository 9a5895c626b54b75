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

    /// <summary>Called once by the host when the loop has ended.</summary>
    public static void RaiseQuitting()
    {
        foreach (var listener in S.Quitting?.GetInvocationList() ?? [])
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

/// <summary>The picture the program draws into.</summary>
public static class Screen
{
    sealed class State
    {
        public int Width = 1280, Height = 720;
        public float Dpi = 96;
        public Vector4 SafeArea;
    }

    static State S => HostState<State>.Value;

    public static int Width => S.Width;
    public static int Height => S.Height;

    /// <summary>96 × the display's scale.</summary>
    public static float Dpi => S.Dpi;

    /// <summary>What no notch or rounded corner covers: x, y (from the bottom), width and height in pixels.</summary>
    public static Vector4 SafeArea => S.SafeArea.Z > 0 ? S.SafeArea : new(0, 0, S.Width, S.Height);

    public static void Set(int width, int height, float dpi = 96, Vector4 safeArea = default)
    {
        var s = S;
        (s.Width, s.Height, s.Dpi, s.SafeArea) = (Math.Max(width, 1), Math.Max(height, 1), dpi, safeArea);
    }
}
