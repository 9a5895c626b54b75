namespace Client;

/// <summary>What must be in place before the first object of the game is made. The program, the gallery and tests begin with it.</summary>
public static class GameStart
{
    /// <summary>Started with --dev: F7 brings a level.</summary>
    public static bool IsDevelopment { get; set; }

    public static void Prepare()
    {
        QelPatchUpdater.ConfigText = () => Resources.Load<string>("QEL/Data/patch_config");
        QelModelMetadata.AddToNewModels();
        GraphicsQuality.ApplyChosen();
    }
}
