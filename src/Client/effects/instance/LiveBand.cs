namespace Client;

/// <summary>Width, colour and alpha along a line or trail, each with four keys that may change in every frame without garbage.</summary>
sealed class LiveBand
{
    readonly Curve.Key[] _widths = new Curve.Key[4];
    readonly Gradient.ColorKey[] _colors = new Gradient.ColorKey[4];
    readonly Gradient.AlphaKey[] _alphas = new Gradient.AlphaKey[4];

    public LiveBand(BandRenderer band) => (band.Width, band.Colors) = (new(_widths), new(_colors, _alphas));

    public void SetWidths(params ReadOnlySpan<(float Time, float Width)> keys)
    {
        for (int i = 0; i < keys.Length; i++) _widths[i] = new(keys[i].Time, keys[i].Width);
    }

    public void SetColors(params ReadOnlySpan<(float Time, Color Color)> keys)
    {
        for (int i = 0; i < keys.Length; i++) _colors[i] = new(keys[i].Color, keys[i].Time);
    }

    public void SetAlphas(params ReadOnlySpan<(float Time, float Alpha)> keys)
    {
        for (int i = 0; i < keys.Length; i++) _alphas[i] = new(Math.Clamp(keys[i].Alpha, 0, 1), keys[i].Time);
    }
}
