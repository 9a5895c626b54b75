/*
 * Builds straight swords and curved daggers from Smithy's blade and grip plus a guard and stones,
 * all sized by the Temper of the rank. Blade, guard and stones use nearly the same z, so they must
 * move together.
 */
using static Humans.Smithy;

namespace Humans;

/// <summary>Swords and daggers of the west.</summary>
static class WestBlades
{
    public static Thing KnightSword(Rank rank, bool two)
    {
        var m = Temper.Of(rank);
        var t = New(two ? "great sword" : "west sword", two ? -0.095f : -0.06f, two ? -0.136f : -0.141f, two ? 0.13f : 0.12f);
        var h = t.Handle;
        float length = two ? 13.4f + 0.6f * m.Rich : 5.9f + 0.5f * m.Rich, wide = (two ? 0.44f : 0.33f) + 0.09f * m.Rich, up = two ? 2.5f : 0.85f;
        // The outline tapers slowly to 0.84 of the length, where the point takes over at factor 1
        // without a step; at 0.92 it is about 0.55.
        Blade(t, m, 0.62f, length, s => wide * (1 - 0.2f * s) * (s < 0.84f ? 1 : MathF.Pow(MathF.Max(0.0001f, (1 - s) / 0.16f), 0.85f)),
            thick: two ? 0.14f : 0.12f);
        Grip(t, m, up, 0.5f, two ? 0.25f : 0.21f);
        t.Add(Of(c => Fittings.Guard(c, h, -0.62f, m, two ? 1.22f : 0.95f)), Rich, colour: m.Fitting);
        t.Stones(m, two ? 0.17f : 0.13f, new(h.X, h.Y + 0.2f, -0.62f), new(h.X, h.Y - 0.2f, -0.62f));
        return t.Done();
    }

    public static Thing Dagger(Rank rank, int hand)
    {
        var m = Temper.Of(rank);
        // The hand must be 1 or -1: 1 gives Side -1, the right hand, and it also flips the blade.
        var t = New("dagger", hand > 0 ? -0.001f : -0.095f, -0.142f, 0.15f, -hand);
        var h = t.Handle;
        Blade(t, m, 0.60f, 2.7f + 0.7f * m.Rich, s => (0.30f + 0.08f * m.Rich) * MathF.Pow(MathF.Max(0.0001f, 1 - s), 0.5f), s => 0.3f * s * s, 0.1f,
            false, hand);
        Grip(t, m, 0.62f, 0.5f, 0.16f);
        t.Add(Of(c => Fittings.Guard(c, h, -0.58f, m, 0.6f)), Rich, colour: m.Fitting);
        t.Stones(m, 0.1f, new(h.X, h.Y + 0.15f, -0.58f), new(h.X, h.Y - 0.15f, -0.58f));
        return t.Done();
    }
}
