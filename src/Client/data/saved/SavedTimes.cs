namespace Client;

/// <summary>Waiting times whose end stands in a saved character.</summary>
static class SavedTimes
{
    /// <summary>
    /// What is left of a time. An end further away than the whole time was written while the machine's clock was wrong: the time then begins anew,
    /// so that nobody waits for years.
    /// </summary>
    public static TimeSpan Left(ref long endUtcTicks, TimeSpan whole)
    {
        long now = Clock.UtcNow.Ticks;
        endUtcTicks = Math.Min(endUtcTicks, now + whole.Ticks);
        return new(Math.Max(endUtcTicks - now, 0));
    }
}
