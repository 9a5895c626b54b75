using static EffectArt.Keys;
using static EffectArt.Kit;

namespace EffectArt;

/// <summary>The shimmer of special things: blades, shields, loot.</summary>
static class Gleams
{
    /// <summary>
    /// The game spreads every emitter with several particles from the hilt to the tip, so it fits any length; the node it hangs on must point to -z
    /// along the blade.
    /// </summary>
    public static IEnumerable<Emitter> Blade(Palette p, float strength = 1)
    {
        yield return Sheath(22, 0.9f, p.Main, 0.2f * strength, 4.6f, 5.5f);
        yield return Sheath(22, 0.7f, p.Hot, 0.1f * strength, 1.5f, 5);
        yield return Sheath(9, 0.5f, p.Hot, 0.3f * strength, 0.8f, 4.5f);
        yield return Throw("glint", 3, 0, 0, 0, 0.9f, Swell(p.Hot, p.Main, 0.9f), Sizes((0, 0.6f, 0.6f), (0.4f, 4.6f, 4.6f), (1, 0.6f, 0.6f)))
            .Stream();
        yield return Throw("ball", 7, 0, 0, 0, 0.9f, Swell(p.Hot, p.Main, 0.7f * strength), Sizes((0, 0.9f, 0.9f), (1, 0.3f, 0.3f))).Stream();

        static Emitter Sheath(int count, float life, Tone c, float alpha, float wide, float tall) =>
            Flare("streak", life, Colours((0, c, 0), (0.3f, c, alpha), (0.7f, c, alpha), (1, c, 0)), Breathe(wide, tall, wide * 1.15f, tall)) with
            {
                Billboard = false,
                Vbillboard = true,
                EmitCount = count,
                Vel = new(0, 0, -0.5f)
            };
    }

    /// <summary>A thinner light, and out of it rise signs of what the weapon can do.</summary>
    public static IEnumerable<Emitter> Singing(Palette p, string sign, float size)
    {
        foreach (var part in Blade(p, 0.14f)) yield return part;
        yield return Throw(sign, 5, 0.5f, 1.6f, 40, 1.7f, Swell(p.Hot, p.Main, 1), Sizes((0, 0.3f * size, 0.3f * size), (0.35f, size, size),
            (1, 0.6f * size, 0.6f * size)), 0.4f).Stream();
    }

    public static IEnumerable<Emitter> Shield(Palette p)
    {
        yield return Flare("ball", 1.2f, Steady(p.Main, 0.25f), Breathe(8, 9.5f));
        yield return Throw("glint", 4, 0, 0, 0, 0.9f, Swell(p.Hot, p.Main, 0.9f), Sizes((0, 0.6f, 0.6f), (0.4f, 4.4f, 4.4f), (1, 0.6f, 0.6f)))
            .Within(2.4f, 2.4f, 2.4f).Stream();
        yield return Throw("ball", 8, 0.5f, 2, 360, 1, Swell(p.Hot, p.Main, 0.6f), Sizes((0, 0.8f, 0.8f), (1, 0.3f, 0.3f)))
            .Within(2.6f, 2.6f, 2.6f).Stream();
    }

    /// <summary>Marks what lies on the ground.</summary>
    public static IEnumerable<Emitter> Loot(Palette p, bool rare = false)
    {
        yield return Floor("glow", 1.4f, Steady(p.Main, 0.5f), Breathe(8, 10));
        yield return Floor("ring", 1.4f, Colours((0, p.Hot, 0), (0.2f, p.Hot, 1), (1, p.Main, 0)), Sizes((0, 3, 3), (1, 11, 11)), 0.4f);
        yield return Shape("tube", "beam", 2, Steady(p.Main, rare ? 0.9f : 0.5f), Solid((0, 1.5f, rare ? 30 : 11, 1.5f)), 0.2f, 0, 40).Sliding();
        yield return Flare("streak", 2, Steady(p.Main, rare ? 0.8f : 0.5f), Sizes((0, 4, rare ? 44 : 16)), rare ? 12 : 4).Hot().Standing();
        yield return Throw("glint", rare ? 10 : 5, 3, 7, 12, 1.2f, Ember(p.Hot, p.Main, 1, 0.3f),
            Sizes((0, 0.5f, 0.5f), (0.3f, 2.4f, 2.4f), (1, 0.4f, 0.4f)), 0.8f).OnRing(0.5f, 3, 2).Hot().Stream();
    }
}
