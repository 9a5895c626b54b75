namespace Client;

/// <summary>The four steps between fast and beautiful. Who has chosen none gets what the machine can draw.</summary>
public static class GraphicsQuality
{
    const string Key = "qel_opt_qual";

    /// <summary>The engine's level, the share of the window's size that is drawn, and how far things keep their finer forms.</summary>
    static readonly (int Level, float Scale, float Detail)[] Steps = [(0, 0.75f, 0.65f), (2, 1, 0.9f), (3, 1, 1.15f), (5, 1, 1.45f)];

    /// <summary>What this machine can draw.</summary>
    public static int Suggested => Host.Current?.Window is { IsDrawnBySoftware: true } ? 0 : 2;

    public static int Chosen => Preferences.Get(Key, Suggested);

    public static void ApplyChosen()
    {
        if (Host.Current?.Window != null) Apply(Chosen);
    }

    public static void Apply(int step)
    {
        step = Math.Clamp(step, 0, Steps.Length - 1);
        var quality = Quality.Current;
        (quality.Level, quality.Scale, quality.DetailDistance) = Steps[step];
        quality.HasAnisotropy = step > 0;
        quality.Samples = step == Steps.Length - 1 ? 4 : 1;
    }
}
