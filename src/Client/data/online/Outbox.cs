namespace Client;

/// <summary>
/// Texts on their way to the service (a send queue). While the network stands still the oldest moves are lost, as newer ones say more; not so an
/// arrival or what the player said.
/// </summary>
sealed class Outbox
{
    const int Most = 64;

    readonly List<(string Text, bool IsPassing)> _waiting = [];

    /// <param name="text">Sent after those before it.</param>
    /// <param name="isPassing">Worth nothing once there is a newer one.</param>
    public void Add(string text, bool isPassing = false)
    {
        lock (_waiting)
        {
            if (_waiting.Count > Most) _waiting.RemoveAt(Math.Max(_waiting.FindIndex(one => one.IsPassing), 0));
            _waiting.Add((text, isPassing));
        }
    }

    /// <summary>The oldest, or null when nothing waits.</summary>
    public string? Take()
    {
        lock (_waiting)
        {
            if (_waiting.Count == 0) return null;
            string text = _waiting[0].Text;
            _waiting.RemoveAt(0);
            return text;
        }
    }

    public void Clear()
    {
        lock (_waiting) _waiting.Clear();
    }
}
