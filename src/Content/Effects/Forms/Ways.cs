namespace EffectArt;

/// <summary>Ways that emitters ride along.</summary>
static class Ways
{
    public const string Round = "loop", RoundSlowly = "loop_slow";
    public static readonly WayClip[] All = [Circle(Round, 1.4f), Circle(RoundSlowly, 6)];

    static WayClip Circle(string name, float seconds)
    {
        const int steps = 24;
        const float radius = 7;
        return new(name, seconds, [.. Enumerable.Range(0, steps + 1).Select(i =>
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / steps);
            return new WayKey((float)i / steps, cos * radius, 0, sin * radius, 0, 0, 0, 1);
        })]);
    }
}
