/*
 * Builds effects that hold somebody in ice, stone or roots for as long as they are looped. Each is
 * made of still layers with a life of 2 and, around them, small particles that stream. The still
 * layers keep their colour and either keep their size or come back to it, so a new round begins
 * where the last one ended. The four methods are separate iterators and share nothing; Sheet is
 * the variant of Frozen that is laid out in numbers.
 */
using static EffectArt.Keys;
using static EffectArt.Kit;

namespace EffectArt;

/// <summary>Loops that hold somebody to the ground on which they start.</summary>
static class Fetters
{
    public static IEnumerable<Emitter> Frozen(Palette p)
    {
        // Both crystal layers below take this size, so they coincide: a painted body in a deeper
        // tone and a light over it. Different sizes would show as two shells.
        var size = Solid((0, 6.4f, 13, 6.4f));
        yield return Floor("frost", 2, Steady(p.Mist, 0.85f), Sizes((0, 21, 21)), 0.3f).Painted();
        yield return Floor("glow", 2, Steady(p.Main, 0.35f), Sizes((0, 24, 24)));
        yield return Shape("crystals", "white", 2, Steady(p.Main.To(p.Deep, 0.25f), 0.62f), size, 1).Painted();
        yield return Shape("crystals", "white", 2, Steady(p.Main, 0.4f), size, 1);
        yield return Throw("smoke", 6, 0.5f, 2, 180, 1.9f, Puff(p.Mist, 0.45f), Grow(5, 10), 1.5f).Painted().Film().OnRing(3, 6).Stream();
        yield return Throw("glint", 8, 0.3f, 1.2f, 360, 0.9f, Ember(p.Hot, p.Main, 1, 0.2f),
            Sizes((0, 0.6f, 0.6f), (0.4f, 2.8f, 2.8f), (1, 0.6f, 0.6f)), 8).Hot().Within(5, 7, 5).Stream();
    }

    /// <summary>One of many pieces that lie over each other: on sunny sand only deep colours stay ice, and cracks show what it is.</summary>
    public static IEnumerable<Emitter> Sheet(Palette p)
    {
        var ice = p.Main.To(p.Deep, 0.35f);
        yield return Floor("glow", 2, Steady(ice, 0.5f), Sizes((0, 25, 25)), 0.25f).Painted();
        yield return Floor("frost", 2, Steady(p.Main.To(p.Hot, 0.45f), 0.8f), Sizes((0, 20, 20)), 0.35f).Painted();
        yield return Floor("crack", 2, Steady(p.Deep, 0.7f), Sizes((0, 17, 17)), 0.45f).Painted();
        // The body is denser than in Frozen, 0.8 to 0.62, and the light over it weaker, 0.18 to
        // 0.4. Since pieces overlap, their light adds up: three of them come to 0.54 here, but
        // would come to 1.2 with the value from Frozen.
        yield return Shape("crystals", "white", 2, Steady(ice, 0.8f), Solid((0, 6.4f, 13, 6.4f)), 1).Painted();
        yield return Shape("crystals", "white", 2, Steady(p.Main, 0.18f), Solid((0, 6.4f, 13, 6.4f)), 1);
        yield return Throw("glint", 8, 0.3f, 1.2f, 360, 0.9f, Ember(p.Hot, p.Main, 1, 0.2f),
            Sizes((0, 0.6f, 0.6f), (0.4f, 2.8f, 2.8f), (1, 0.6f, 0.6f)), 8).Hot().Within(5, 7, 5).Stream();
    }

    public static IEnumerable<Emitter> Petrified(Palette p)
    {
        yield return Floor("crack", 2, Steady(p.Deep, 0.9f), Sizes((0, 18, 18)), 0.3f).Painted();
        // One nearly opaque layer is enough for stone. There is no second layer of light as on the
        // ice, which would make it look like crystal.
        yield return Shape("crystals", "white", 2, Steady(p.Deep.To(p.Main, 0.45f), 0.95f), Solid((0, 6, 9.5f, 6)), 1).Painted();
        yield return Throw("smoke", 8, 0.5f, 2, 180, 1.7f, Puff(p.Mist, 0.55f), Grow(4, 9), 2).Painted().Film().OnRing(2.5f, 5.5f, 8).Stream();
        // The grains fade in over the first tenth of their life and out after 86 percent. They
        // stream without end, so hard edges would show as constant popping.
        yield return Throw("rock_b", 6, 1, 4, 120, 1, Colours((0, p.Main, 0), (0.1f, p.Main, 1), (0.86f, p.Main, 1), (1, p.Main, 0)),
            Sizes((0, 1.4f, 1.4f)), 9).Painted().OnRing(2, 3.4f, 5).Fall(24).Stream() with
        {
            RotVel = 200
        };
    }

    /// <summary>Roots that break out of the ground and wind up the legs.</summary>
    public static IEnumerable<Emitter> Rooted(Palette p)
    {
        yield return Floor("crack", 2, Steady(p.Deep, 0.9f), Sizes((0, 19, 19))).Painted();
        // The roots breathe: halfway they are 10.3 wide and 9.8 high, then they return to the 10
        // they began with. First and last key must stay equal, or the loop jumps.
        yield return Shape("roots", "bark", 2, Steady(p.Main, 1), Solid((0, 10, 10, 10), (0.5f, 10.3f, 9.8f, 10.3f), (1, 10, 10, 10))).Painted();
        yield return Throw("leaf", 7, 0.5f, 2, 120, 1.6f, Colours((0, p.Hot, 0), (0.1f, p.Hot, 1), (0.86f, p.Hot.To(p.Main, 0.5f), 1),
            (1, p.Main, 0)), Sizes((0, 0.6f, 0.8f), (0.3f, 1.8f, 2.4f), (1, 1.6f, 2)), 2).Painted().OnRing(2, 4, 7).Fall(3).Stream() with
        {
            RotVel = 60
        };
        yield return Throw("smoke", 6, 1, 3, 180, 1.4f, Puff(p.Mist, 0.5f), Grow(3, 7), 1).Painted().Film().OnRing(3, 5).Stream();
    }
}
