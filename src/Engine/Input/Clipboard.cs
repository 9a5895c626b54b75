namespace Engine;

/// <summary>Text to and from other programs. Without a window it stays within this one.</summary>
public static class Clipboard
{
    sealed class State
    {
        public string Own = "";
        public Func<string>? Read;
        public Action<string>? Write;
    }

    static State S => HostState<State>.Value;

    public static string Text
    {
        get => S.Read != null ? S.Read() : S.Own;
        set
        {
            S.Own = value;
            S.Write?.Invoke(value);
        }
    }

    /// <summary>The window connects the system's clipboard here.</summary>
    internal static void Connect(Func<string> read, Action<string> write) => (S.Read, S.Write) = (read, write);
}
