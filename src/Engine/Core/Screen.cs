namespace Engine;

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
        s.Width = Math.Max(width, 1);
        s.Height = Math.Max(height, 1);
        s.Dpi = dpi;
        s.SafeArea = safeArea;
    }
}
