namespace Client;

// Pictures a second, and what the pointer says.
public sealed partial class QelGameFlowManager
{
    const string VsyncKey = "qel_opt_vsync";

    static string _activeCursorMode = "";

    /// <summary>Sixty pictures a second, or as many as the display shows, up to 120.</summary>
    public static void ApplyStableFramePacing(bool vsyncOn)
    {
        if (Host.Current is { Window: { } window } host) host.TargetRate = RateFor(window.RefreshRate, vsyncOn);
    }

    internal static int RateFor(float displayRate, bool vsyncOn)
    {
        int refresh = Scalar.Round(displayRate);
        if (refresh is < 50 or > 360) refresh = 60;
        return vsyncOn || refresh < 60 ? 60 : Math.Min(refresh, 120);
    }

    public static void ApplyHardwareCursor() => SetCursorMode("normal");

    /// <summary>Notes what the pointer is over: "normal", "move", "attack", "talk" or "hand". The system's own pointer stays.</summary>
    public static void SetCursorMode(string? mode) => _activeCursorMode = string.IsNullOrEmpty(mode) ? "normal" : mode.ToLowerInvariant();
}
