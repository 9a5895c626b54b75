namespace Client;

/// <summary>Keeps the units of its canvas right when the window or the display changes.</summary>
public sealed class QelResponsiveCanvasScaler : UiComponent
{
    bool _isWorldHud;
    (int Width, int Height, Vector4 Safe) _last;
    float _lastDpi;

    public void Configure(bool isWorldHud)
    {
        _isWorldHud = isWorldHud;
        _last = default;
        ApplyIfChanged();
    }

    protected override void Enabled()
    {
        base.Enabled();
        ApplyIfChanged();
    }

    protected override void Tick() => ApplyIfChanged();

    void ApplyIfChanged()
    {
        var now = (Screen.Width, Screen.Height, Screen.SafeArea);
        if (now == _last && MathF.Abs(Screen.Dpi - _lastDpi) < 0.5f) return;
        (_last, _lastDpi) = (now, Screen.Dpi);

        // An upright window shows all that stands side by side, in smaller units.
        float narrowness = MathF.Max(1, QelScreenScaler.FlattestAspect * Screen.Height / Screen.Width);
        Node.Need<Canvas>().ReferenceHeight = narrowness * QelScreenScaler.GetResponsiveReferenceResolution(_isWorldHud).Y;
    }
}
