namespace Client;

/// <summary>
/// A bar that fills before anything in the workshop is done. Until it is full nothing is taken, so whoever cancels loses nothing; and it stops when
/// what it is about has left the bag, for nothing else may take its place.
/// </summary>
sealed class AlchemyFuse
{
    const float Duration = 1.25f;

    QelInvItemEntry?[] _things = [];
    float _elapsed;

    public AlchemyAction Action { get; private set; }
    public bool IsRunning { get; private set; }
    public float Share => Math.Clamp(_elapsed / Duration, 0, 1);

    public void Begin(AlchemyAction action, QelInvItemEntry?[] things)
    {
        (Action, IsRunning) = (action, true);
        (_things, _elapsed) = (things, 0);
    }

    public void Stop() => IsRunning = false;

    /// <summary>True when it is full: then the work is done.</summary>
    public bool Burn(float seconds)
    {
        if (!IsRunning) return false;
        _elapsed += seconds;
        IsRunning = _elapsed < Duration;
        return !IsRunning;
    }

    /// <summary>True when it stopped for want of something.</summary>
    public bool StopWithout(Predicate<QelInvItemEntry> isHere)
    {
        if (!IsRunning || !IsGone(_things, isHere)) return false;
        Stop();
        return true;
    }

    public static bool IsGone(QelInvItemEntry?[] things, Predicate<QelInvItemEntry> isHere) =>
        Array.Exists(things, entry => entry == null || !isHere(entry));
}
