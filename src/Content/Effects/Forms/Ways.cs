namespace EffectArt;

/// <summary>Ways that emitters ride along.</summary>
static class Ways
{
    public const string Round = "loop", RoundSlowly = "loop_slow";

    /// <summary>So fast that what is left behind on them stands all around.</summary>
    public const string Feet = "loop_feet", Rim = "loop_rim";

    /// <summary>Winds up round a body and down again.</summary>
    public const string Coil = "coil";

    /// <summary>Looks from side to side.</summary>
    public const string Fan = "fan";

    /// <summary>Hovers, turns faster and faster, draws breath and comes down.</summary>
    public const string Dance = "dance";
    public const float DanceSeconds = 2.2f, DanceFalls = 1.1f;

    public static readonly WayClip[] All =
    [
        Circle(Round, 1.4f), Circle(RoundSlowly, 6), Circle(Feet, 0.37f, 6), Circle(Rim, 0.37f, 10.5f),
        Clip(Coil, 2.8f, 56, t =>
        {
            float turn = t / 2.8f * MathF.Tau, wide = 5.6f + 1.2f * MathF.Cos(turn * 2);
            var (sin, cos) = MathF.SinCos(2 * turn);
            return (new(cos * wide, 9.5f - 7 * MathF.Cos(turn), sin * wide), Quaternion.Identity);
        }),
        Clip(Fan, 0.8f, 16, t => (default, Turns.Turn(22 * MathF.Sin(t / 0.8f * MathF.Tau), Vector3.UnitY))),
        Clip(Dance, DanceSeconds, 44, t =>
        {
            float turning = MathF.Min(t, DanceFalls), breath = Math.Clamp((t - 0.9f) / 0.2f, 0, 1), fall = Math.Clamp((t - DanceFalls) / 0.1f, 0, 1);
            float height = (21 + 2 * MathF.Sin(4 * turning) + 6 * breath * breath) * (1 - fall * fall) - 1.5f * fall;
            return (new(0, height, 0), Turns.Turn(30 * turning + 190 * turning * turning, Vector3.UnitY));
        }),
    ];

    static WayClip Clip(string name, float seconds, int steps, Func<float, (Vector3 Place, Quaternion Turn)> at) =>
        new(name, seconds, [.. Enumerable.Range(0, steps + 1).Select(i =>
        {
            var (p, q) = at(seconds * i / steps);
            return new WayKey((float)i / steps, p.X, p.Y, p.Z, q.X, q.Y, q.Z, q.W);
        })]);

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
