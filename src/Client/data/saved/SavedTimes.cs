namespace Client;

/// <summary>Waiting times whose end stands in a saved character.</summary>
static class SavedTimes
{
    /// <summary>
    /// What is left of a time. An end further away than the whole time speaks of a wrong clock. It may be right again in a moment: only what is
    /// said of it is shortened, and the end stays as it was saved.
    /// </summary>
    public static TimeSpan Left(long endUtcTicks, TimeSpan whole) => new(Math.Clamp(endUtcTicks - Clock.UtcNow.Ticks, 0, whole.Ticks));
}
