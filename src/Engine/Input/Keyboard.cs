namespace Engine;

/// <summary>
/// What is written on the player's own keys: a German board has Z where an American one has Y. Without a window the board is American.
/// </summary>
public static class Keyboard
{
    sealed class State
    {
        public Func<Key, char> Read = key => key is >= Key.A and <= Key.Z ? (char)('A' + (key - Key.A)) : '\0';
    }

    static State S => HostState<State>.Value;

    /// <summary>The capital letter, or the sign, on a key; '\0' for one without.</summary>
    public static char SignOn(Key key) => S.Read(key) switch { 'ı' => 'I', var sign => char.ToUpperInvariant(sign) };

    /// <summary>Another board, of the system or of a test.</summary>
    public static Func<Key, char> Read
    {
        set => S.Read = value;
    }

    /// <summary>Ctrl+A is pressed where the A is, wherever that may be.</summary>
    internal static Key ByLetter(Key key) => SignOn(key) is >= 'A' and <= 'Z' and var letter ? Key.A + (letter - 'A') : key;
}
