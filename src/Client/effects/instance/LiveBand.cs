namespace Client;

/// <summary>Width, colour and alpha along a line or trail, each with so many keys that may change in every frame without garbage.</summary>
sealed class LiveBand
{
    readonly Curve.Key[] _widths;
    readonly Gradient.ColorKey[] _colors;
    readonly Gradient.AlphaKey[] _alphas;

    public LiveBand(BandRenderer band, int keys)
    {
        (_widths, _colors, _alphas) = (new Curve.Key[keys], new Gradient.ColorKey[keys], new Gradient.AlphaKey[keys]);
        (band.Width, band.Colors) = (new(_widths), new(_colors, _alphas));
    }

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
