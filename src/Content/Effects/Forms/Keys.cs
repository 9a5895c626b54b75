namespace EffectArt;

/// <summary>The usual courses of colour and size over a life.</summary>
static class Keys
{
    public static ColorKey[] Colours(params (float T, Tone C, float A)[] keys) => [.. keys.Select(k => new ColorKey(k.T, k.C.R, k.C.G, k.C.B, k.A))];
    public static ScaleKey[] Sizes(params (float T, float X, float Y)[] keys) => [.. keys.Select(k => new ScaleKey(k.T, k.X, k.Y, 1))];
    public static ScaleKey[] Solid(params (float T, float X, float Y, float Z)[] keys) => [.. keys.Select(k => new ScaleKey(k.T, k.X, k.Y, k.Z))];

    /// <summary>Fast at first.</summary>
    public static ScaleKey[] Grow(float from, float to)
    {
        float early = from + (to - from) * 0.62f, late = from + (to - from) * 0.92f;
        return Sizes((0, from, from), (0.25f, early, early), (0.6f, late, late), (1, to, to));
    }

    /// <summary>There and back, for loops.</summary>
    public static ScaleKey[] Breathe(float small, float large) => Breathe(small, small, large, large);
    public static ScaleKey[] Breathe(float x, float y, float toX, float toY) => Sizes((0, x, y), (0.5f, toX, toY), (1, x, y));

    /// <summary>Up at once, out slowly.</summary>
    public static ColorKey[] Flash(Tone from, Tone to, float alpha) =>
        Colours((0, from, 0), (0.08f, from, alpha), (0.4f, from.To(to, 0.6f), alpha * 0.55f), (1, to, 0));

    /// <summary>In, hold, out.</summary>
    public static ColorKey[] Swell(Tone from, Tone to, float alpha) =>
        Colours((0, from, 0), (0.2f, from, alpha), (0.65f, from.To(to, 0.6f), alpha * 0.8f), (1, to, 0));

    /// <summary>There at once, the same all the time, gone.</summary>
    public static ColorKey[] Held(Tone c, float alpha) => Colours((0, c, 0), (0.1f, c, alpha), (0.87f, c, alpha * 0.85f), (1, c, 0));

    /// <summary>
    /// Small things of a stream: there at once, visible to the end. (A bright emitter that goes dark before 0.85 of its life is lit again by the
    /// game.)
    /// </summary>
    public static ColorKey[] Ember(Tone from, Tone to, float alpha = 1, float late = 0.4f) =>
        Colours((0, from, 0), (0.15f, from, alpha), (0.87f, to, late), (1, to, 0));

    /// <summary>Flames as high as a man: the pale tone that a spark needs would make them paper.</summary>
    public static ColorKey[] Blaze(Palette p) =>
        Colours((0, p.Main, 0), (0.1f, p.Hot.To(p.Main, 0.6f), 1), (0.4f, p.Main, 1), (0.87f, p.Deep, 0.5f), (1, p.Deep, 0));

    /// <summary>What is drawn together: brightest at its end.</summary>
    public static ColorKey[] Kindling(Palette p) => Colours((0, p.Main, 0), (0.25f, p.Main, 1), (0.87f, p.Hot, 1), (1, p.Hot, 0));

    /// <summary>Stones that fly: solid until they are gone.</summary>
    public static ColorKey[] Debris(Palette p) => Colours((0, p.Main, 1), (0.86f, p.Main, 1), (1, p.Deep, 0));

    /// <summary>Splinters that shine when they break off.</summary>
    public static ColorKey[] Splinter(Palette p) => Colours((0, p.Hot, 1), (0.87f, p.Main, 0.95f), (1, p.Main, 0));

    /// <summary>Leaves, feathers, signs: they come softly.</summary>
    public static ColorKey[] Leaving(Palette p) => Colours((0, p.Hot, 0), (0.12f, p.Hot, 1), (0.87f, p.Main, 0.95f), (1, p.Main, 0));

    /// <summary>Smoke, dust, mist.</summary>
    public static ColorKey[] Puff(Tone c, float alpha) => Colours((0, c, 0), (0.22f, c, alpha), (0.86f, c, alpha * 0.25f), (1, c, 0));
    public static ColorKey[] Steady(Tone c, float alpha) => Colours((0, c, alpha), (1, c, alpha));
}
