namespace Humans;

/// <summary>How the edges of each degree run: in the hand as in the picture in the bag.</summary>
public static class EdgeLine
{
    /// <summary>How far an edge leaves the straight line, in shares of the blade's width; t runs from foot to point.</summary>
    public static float Flair(int degree, float t, int side) => degree switch
    {
        < 3 => 0,
        3 => 0.55f * Soft.Step(0.45f, 0.82f, t) - 0.1f,   // heavy point
        4 => 1.5f * Peak(t, 0.13f, 0.075f),   // lugs
        5 => 0.75f * Peak(t, 0.66f, 0.3f) - 0.3f * Peak(t, 0.26f, 0.26f),   // leaf
        6 => 0.42f * side * MathF.Sin(t * 13) + 0.1f,   // flame
        7 => side < 0 ? 0.15f * MathF.Sin(t * 9) : t is < 0.1f or > 0.8f ? 0 : 1.1f * (1 - (t * Teeth - MathF.Floor(t * Teeth))) - 0.1f,   // saw
        _ => 1.5f * Peak(t, 0.1f, 0.08f) + 0.55f * Peak(t, 0.72f, 0.2f) - 0.12f,   // wings and spearhead
    };

    const float Teeth = 4.3f;

    static float Peak(float t, float at, float reach) => MathF.Max(0, 1 - MathF.Abs(t - at) / reach);

    /// <summary>Where a blade needs corners to show all that.</summary>
    internal static float[] Stations(int degree)
    {
        float[] turns = degree switch
        {
            4 => [0.055f, 0.13f, 0.205f],
            7 => [.. new[] { 0.1f, 1 / Teeth, 2 / Teeth, 3 / Teeth, 0.8f }.SelectMany(t => new[] { t - 0.045f, t + 0.002f })],
            8 => [0.02f, 0.1f, 0.18f, 0.52f, 0.72f],
            _ => [],
        };
        int even = degree == 6 ? 19 : 12;
        var plain = Enumerable.Range(0, even + 1).Select(i => MathF.Pow(i / (float)even, 0.8f))
            .Where(t => turns.All(turn => MathF.Abs(turn - t) > 0.025f));
        return [.. plain.Concat(turns).Order()];
    }
}
