namespace Humans;

/// <summary>What all weapons of one degree have in common, in the colours of their pictures in the bag.</summary>
sealed record Temper(int Degree, Vector3 Metal, Vector3 Fitting, Vector3 Wrap, Vector3 Stone)
{
    static Vector3 Of(float r, float g, float b) => new(r, g, b);

    static readonly Temper[] All =
    [
        new(1, Of(0.50f, 0.51f, 0.52f), Of(0.34f, 0.30f, 0.27f), Of(0.33f, 0.22f, 0.14f), default),
        new(2, Of(0.74f, 0.50f, 0.30f), Of(0.48f, 0.33f, 0.21f), Of(0.36f, 0.20f, 0.11f), default),
        new(3, Of(0.70f, 0.74f, 0.79f), Of(0.68f, 0.46f, 0.27f), Of(0.13f, 0.32f, 0.46f), Of(0.28f, 0.66f, 0.92f)),
        new(4, Of(0.86f, 0.89f, 0.91f), Of(0.88f, 0.68f, 0.32f), Of(0.17f, 0.36f, 0.25f), Of(0.20f, 0.80f, 0.52f)),
        new(5, Of(0.44f, 0.60f, 0.86f), Of(0.90f, 0.69f, 0.31f), Of(0.15f, 0.24f, 0.48f), Of(0.42f, 0.84f, 1)),
        new(6, Of(0.42f, 0.33f, 0.86f), Of(0.82f, 0.82f, 0.88f), Of(0.30f, 0.19f, 0.46f), Of(0.74f, 0.44f, 1)),
        new(7, Of(0.80f, 0.38f, 0.29f), Of(0.95f, 0.71f, 0.29f), Of(0.46f, 0.08f, 0.09f), Of(1, 0.70f, 0.18f)),
        new(8, Of(1, 0.95f, 0.80f), Of(1, 0.72f, 0.24f), Of(0.84f, 0.80f, 0.70f), Of(0.30f, 0.90f, 1)),
    ];

    public static Temper Of(Rank rank) => All[rank.Degree - 1];

    /// <summary>0 to 1 from the first degree to the last: how much larger and richer things are.</summary>
    public float Rich => (Degree - 1) / 7f;

    public Vector3 Wood => Degree < 3 ? Smithy.Oak * (0.9f + 0.2f * Degree) : Wrap * 0.7f;

    /// <summary>What is inlaid in metal: light runes from the fifth degree on.</summary>
    public Vector3 Inlay => Degree < 5 ? Fitting : Vector3.Lerp(Stone, Vector3.One, 0.45f);
}
