namespace Client;

/// <summary>
/// Keeps its node within what no notch covers. The sides give way by a hair only and top and bottom not at all: the game is played in
/// landscape, and its edges hold nothing that a notch could hide.
/// </summary>
public sealed class QelSafeAreaFitter : UiComponent
{
    const float MostAtTheSides = 0.004f;   // share of the width

    (int Width, int Height, Vector4 Safe) _last;

    protected override void Enabled()
    {
        base.Enabled();
        Apply();
    }

    protected override void Tick() => Apply();

    void Apply()
    {
        var now = (Screen.Width, Screen.Height, Screen.SafeArea);
        if (now == _last) return;
        _last = now;
        var (min, max) = GetClampedMobileSafeAreaNorm();
        Rect.SetAnchors(min, max);
        Rect.SetOffsets(Vector2.Zero, Vector2.Zero);
    }

    /// <summary>The safe area as shares of the screen, from the lower left.</summary>
    public static (Vector2 Min, Vector2 Max) GetClampedMobileSafeAreaNorm()
    {
        var safe = Screen.SafeArea;
        float left = safe.X / Screen.Width, right = 1 - (safe.X + safe.Z) / Screen.Width;
        return (new(Math.Clamp(left, 0, MostAtTheSides), 0), new(1 - Math.Clamp(right, 0, MostAtTheSides), 1));
    }
}
