namespace Client;

/// <summary>Some degrees of weapons share a model. Each wears it in a colour of its own, as its picture in the bag has it.</summary>
static class DegreeDyes
{
    static readonly Color Bronze = new(1, 0.86f, 0.62f), Steel = new(0.72f, 0.86f, 1), Blue = new(0.64f, 0.8f, 0.96f),
        Violet = new(0.8f, 0.7f, 0.94f), Gold = new(1, 0.91f, 0.66f);

    /// <summary>White: the model's own colours.</summary>
    static readonly Color[] Colors = [Color.White, Color.White, Bronze, Steel, Color.White, Blue, Violet, Color.White, Gold];

    public static Color Of(int degree) => degree < Colors.Length ? Colors[Math.Max(degree, 0)] : Color.White;
}
