/*
 * Shapes the width, colour and alpha along a ribbon through its LiveBand, where place 0 is the
 * tail and place 1 the head. BuildRibbon creates that band for the families handled here, and
 * these methods rely on it. The harmony look is set once at building, while the stream and item
 * looks are set again by UpdateBanRibbon because they depend on time or on the head's place.
 */
using static Client.EffectFamily;

namespace Client;

// Width and colour of the ribbons that are more than a plain streak.
public sealed partial class QelEfpGraphInstance
{
    static readonly Color Gold = new(1, 0.84f, 0.36f);

    /// <summary>
    /// Nothing here depends on time, so one call suffices; UpdateBanRibbon later sets just the
    /// line's colour for the fade. A change of _scaleMult after that call does not reach the width.
    /// </summary>
    void LookOfHarmonyRing(RuntimeParticle it)
    {
        var color = ColorAt(it, 0.5f);
        var golden = Color.Lerp(color, Gold, 0.42f);
        float alpha = Math.Clamp(1.45f * color.A, 0.6f, 0.88f);
        it.Line.WidthScale = _scaleMult;
        it.Band.SetWidths((0, 2.4f), (0.2f, 6.2f), (0.8f, 6.8f), (1, 2.6f));
        it.Band.SetColors((0, color), (0.55f, golden), (0.86f, Color.Lerp(golden, Color.White, 0.25f)), (1, color));
        it.Band.SetAlphas((0, 0.35f * alpha), (0.24f, 0.9f * alpha), (0.82f, alpha), (1, 0.4f * alpha));
    }

    /// <summary>Streams of light grow old from their end.</summary>
    /// <param name="trail">Seconds that the light stays.</param>
    void LookOfStream(RuntimeParticle it, float e, float duration, float trail, float head, float tail, float globalFade)
    {
        bool isWide = Is(WaterResurrection);
        float young = Age(head), middle = Age(tail + 0.55f * (head - tail)), old = Age(tail);
        float wide = (isWide ? 3.8f : Is(WizardLifeControlLoop) ? 1.65f : 1.15f) * _scaleMult;
        float first = Math.Clamp(Width(MathF.Max(young, 0.07f)), isWide ? 0.55f : 0.25f, 3.6f);
        float second = Math.Clamp(Width(MathF.Max(middle, 0.3f)), isWide ? 0.35f : 0.2f, 3.2f);
        float last = Math.Clamp(Width(MathF.Max(old, 0.85f)), 0.06f, 1.4f);
        var (c0, c1) = (ColorAt(it, Math.Clamp(old, 0.75f, 0.98f)), ColorAt(it, Math.Clamp(middle, 0.32f, 0.68f)));
        var c2 = ColorAt(it, Math.Clamp(young, 0.05f, 0.28f));
        it.Band.SetWidths((0, last), (0.55f, second), (0.92f, first), (1, 0.72f * first));
        it.Band.SetColors((0, c0), (0.5f, c1), (0.94f, c2), (1, c2));
        it.Band.SetAlphas((0, 0.25f * c0.A), (0.45f, c1.A), (0.95f, c2.A), (1, 0));
        // Once the head has arrived, the whole line fades over the trail time: with duration 1 and
        // trail 0.4, at e = 1.2 half is left.
        it.Line.Color = Color.White.WithAlpha(globalFade * Math.Clamp(1 - (e - duration) / MathF.Max(trail, 0.15f), 0, 1));

        // Time since the head passed a place, as a share of the trail time. With duration 1 and
        // trail 0.4, at e = 0.7 place 0.5 was passed 0.2 seconds ago and has age 0.5.
        float Age(float place) => Math.Clamp((e - duration * place) / trail, 0, 1);
        float Width(float u) => SampleScale(it.Def.scaleKeys, u).X * wide;
    }

    void LookOfItemRibbon(RuntimeParticle it, bool isClosed, float head, float globalFade)
    {
        var (keys, peak) = (it.Def.colorKeys, it.MaxColorAlpha);
        var bright = SampleColor(keys, 0.22f, _fallbackTint, MathF.Max(peak, 0.75f), true);
        var middle = SampleColor(keys, 0.45f, _fallbackTint, MathF.Max(peak, 0.55f), true);
        var end = SampleColor(keys, 0.78f, _fallbackTint, 0.28f, true);
        float alpha = Math.Clamp(1.65f * bright.A, 0.78f, 1);
        // An open clip jumps from its end back to its start, so the ribbon is faded out around
        // that jump: a head at 0.07 has half its alpha, and at 0 or 1 none. A closed clip has no
        // jump to hide.
        if (!isClosed) alpha *= Math.Clamp(head / 0.14f, 0, 1) * Math.Clamp((1 - head) / 0.12f, 0, 1);
        float width = MathF.Max(SampleScale(it.Def.scaleKeys, 0.45f).X, 0.32f) * Math.Clamp(Node.WorldScale.X, 0.65f, 2.8f);
        width = Math.Clamp(width * (Is(ItemRareShield) ? 1.15f : 1.38f), 0.36f, 1.85f);
        it.Band.SetWidths((0, 0.06f * width), (0.35f, 0.54f * width), (0.84f, width), (1, 0.42f * width));
        it.Band.SetColors((0, end), (0.45f, middle), (0.88f, Color.Lerp(bright, Color.White, 0.32f)), (1, Color.White));
        it.Band.SetAlphas((0, 0), (0.38f, 0.56f * alpha), (0.86f, alpha), (1, 0.32f * alpha));
        it.Line.Color = Color.White.WithAlpha(globalFade);
    }
}
