/*
 * Gives a colour for a time by reading two separate key lists, one for colour and one for alpha,
 * and joining the results in At. Both searches run from the front and rely on keys in ascending
 * time, which nothing here checks. Before the first key and after the last the value stays level.
 */
namespace Engine;

/// <summary>Colour and alpha over 0..1, each with keys of its own.</summary>
public sealed class Gradient
{
    public readonly record struct ColorKey(Color Color, float Time);
    public readonly record struct AlphaKey(float Alpha, float Time);

    readonly ColorKey[] _colors;
    readonly AlphaKey[] _alphas;

    /// <summary>The arrays stay the caller's: new values in them change the gradient.</summary>
    public Gradient(ColorKey[] colors, AlphaKey[] alphas) => (_colors, _alphas) = (colors, alphas);

    public Gradient(Color from, Color to)
        : this([new(from, 0), new(to, 1)], [new(from.A, 0), new(to.A, 1)]) { }

    /// <summary>
    /// The alpha within a colour key is replaced here and has no effect.
    /// </summary>
    public Color At(float time) => ColorAt(time).WithAlpha(AlphaAt(time));

    Color ColorAt(float time)
    {
        if (_colors.Length == 0) return Color.White;
        if (time <= _colors[0].Time) return _colors[0].Color;
        for (int i = 1; i < _colors.Length; i++)
        {
            var (a, b) = (_colors[i - 1], _colors[i]);
            // Here a.Time <= time < b.Time, so the divisor is above 0 even where two keys share a
            // time. From keys at 0.2 and 0.6, time 0.3 gives 0.1 / 0.4 = 0.25.
            if (time < b.Time) return Color.Lerp(a.Color, b.Color, (time - a.Time) / (b.Time - a.Time));
        }
        return _colors[^1].Color;
    }

    float AlphaAt(float time)
    {
        // Without alpha keys the gradient is opaque.
        if (_alphas.Length == 0) return 1;
        if (time <= _alphas[0].Time) return _alphas[0].Alpha;
        for (int i = 1; i < _alphas.Length; i++)
        {
            var (a, b) = (_alphas[i - 1], _alphas[i]);
            if (time < b.Time) return Scalar.Lerp(a.Alpha, b.Alpha, (time - a.Time) / (b.Time - a.Time));
        }
        return _alphas[^1].Alpha;
    }
}
