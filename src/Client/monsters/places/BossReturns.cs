namespace Client;

/// <summary>When each killed boss may appear again, in real time: it is still dead on the next visit.</summary>
static class BossReturns
{
    const float Shortest = 5;

    sealed class Times : Dictionary<int, double>;

    public static void Record(int mobId, float seconds)
    {
        if (mobId > 0) HostState<Times>.Value[mobId] = Clock.UnscaledNow + MathF.Max(seconds, Shortest);
    }

    public static float Remaining(int mobId)
    {
        var times = HostState<Times>.Value;
        if (!times.TryGetValue(mobId, out double until)) return 0;
        if (until - Clock.UnscaledNow > 0.1) return (float)(until - Clock.UnscaledNow);
        times.Remove(mobId);
        return 0;
    }
}
