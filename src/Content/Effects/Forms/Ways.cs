namespace EffectArt;

/// <summary>Ways that emitters ride along.</summary>
static class Ways
{
    public const string Round = "loop", RoundSlowly = "loop_slow";

    /// <summary>So fast that what is left behind on them stands all around.</summary>
    public const string Feet = "loop_feet", Rim = "loop_rim";

    public static readonly WayClip[] All = [Circle(Round, 1.4f), Circle(RoundSlowly, 6), Circle(Feet, 0.37f, 6), Circle(Rim, 0.37f, 10.5f)];

    static WayClip Circle(string name, float seconds, float radius = 7)
    {
        const int steps = 24;
        return new(name, seconds, [.. Enumerable.Range(0, steps + 1).Select(i =>
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / steps);
            return new WayKey((float)i / steps, cos * radius, 0, sin * radius, 0, 0, 0, 1);
        })]);
    }
}
