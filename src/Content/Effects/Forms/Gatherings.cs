/*
 * Builds what rises from the casting circle for frost, lightning, earth, shadow, light and leaves.
 * Each method is an iterator of its own that puts its particles on a ring reaching out to Rim and
 * lets them stream, since the preparation can last for any time; Frost and Arcs also lay a picture
 * on the floor. Shades borrows its flames from Auras, the others build all their layers here.
 */
using static EffectArt.Keys;
using static EffectArt.Kit;

namespace EffectArt;

/// <summary>What an element sends up from the circle on which its spells are prepared.</summary>
static class Gatherings
{
    /// <summary>
    /// Outer radius of the rings in this class, in the same unit as the inner radii of 4 to 7
    /// beside it. A new inner radius must stay below it. Ways.Rim in Shades is a different value.
    /// </summary>
    const float Rim = 10;

    public static IEnumerable<Emitter> Frost(Palette p)
    {
        yield return Floor("frost", 2, Steady(p.Hot, 0.75f), Sizes((0, 21, 21)), 0.35f).Painted();
        yield return Throw("frost", 7, 4, 8, 25, 1.4f, Ember(p.Hot, p.Main, 1, 0.5f), Sizes((0, 0.8f, 0.8f), (0.4f, 3.4f, 3.4f), (1, 2, 2)), 1)
            .OnRing(5, Rim).Hot().Stream() with
        {
            RotVel = 70
        };
    }

    /// <summary>Lightning that crawls over the ground and leaps up from it.</summary>
    public static IEnumerable<Emitter> Arcs(Palette p)
    {
        yield return Floor("arc", 0.45f, Steady(p.Main, 1), Sizes((0, 25, 25)), 0.5f).Hot().Flicker(2, 2, 13);
        // The arcs have no speed. They seem to leap because they grow from 6 by 7 to 8 by 11
        // within 0.32 while their picture flickers.
        yield return Throw("arc", 5, 0, 0, 0, 0.32f, Flash(p.Hot, p.Main, 1), Sizes((0, 6, 7), (1, 8, 11)), 4.5f).OnRing(7, Rim).Hot()
            .Flicker(2, 2, 16).Stream();
    }

    public static IEnumerable<Emitter> Pebbles(Palette p)
    {
        // Each picture streams 6 pieces, 12 in all. They start and end transparent, so no stone
        // pops up or disappears suddenly.
        foreach (string rock in new[] { "rock_a", "rock_b" })
            yield return Throw(rock, 6, 6, 11, 12, 1.3f,
                Colours((0, p.Hot, 0), (0.08f, p.Hot, 1), (0.86f, p.Hot.To(p.Main, 0.4f), 1), (1, p.Main, 0)),
                Sizes((0, 1.6f, 1.6f), (0.3f, 3, 3), (1, 2.2f, 2.2f)), 0.5f).OnRing(5, Rim).Painted().Stream();
        yield return Throw("smoke", 6, 2, 5, 120, 1.2f, Puff(p.Mist, 0.6f), Grow(3, 8), 1).Painted().Film().OnRing(6, Rim).Stream();
    }

    /// <summary>Ghostly flames over black mist.</summary>
    public static IEnumerable<Emitter> Shades(Palette p)
    {
        yield return Throw("wisp", 6, 1, 3, 60, 1.3f, Puff(p.Mist, 0.9f), Grow(6, 12), 2).Painted().Film().OnRing(4, Rim).Stream();
        // Just the first emitter of the tongues is used, and the iterator stops there. The look
        // therefore depends on the order in which Auras.Tongues yields its layers.
        foreach (var e in Auras.Tongues(p, Ways.Rim, 0.9f, 0.8f).Take(1)) yield return e;
    }

    /// <summary>Beams that fan out upwards.</summary>
    public static IEnumerable<Emitter> Rays(Palette p)
    {
        // The beams hardly move, at 0.5 to 1. They rise by growing from 8 to 26 in height, and
        // narrow from 3 to 1 in the second half as they fade.
        yield return Streaks("streak", 9, 0.5f, 1, 10, 1.1f, Swell(p.Hot, p.Main, 0.8f), Sizes((0, 1.5f, 8), (0.5f, 3, 20), (1, 1, 26)), 8)
            .OnRing(5, Rim).Hot().Stream();
        yield return Throw("feather", 5, 3, 6, 40, 1.5f, Ember(p.Hot, p.Hot, 1, 0.7f), Sizes((0, 1.4f, 1.4f), (0.3f, 3, 3), (1, 2.6f, 2.6f)), 1)
            .OnRing(4, Rim).Painted().Stream() with
        {
            RotVel = 60
        };
    }

    public static IEnumerable<Emitter> Leaves(Palette p)
    {
        // Both pictures share count, path and colours, so leaves and petals mix evenly on one
        // ring.
        foreach (string picture in new[] { "leaf", "petal" })
            yield return Throw(picture, 6, 5, 10, 20, 1.4f, Colours((0, p.Hot, 0), (0.1f, p.Hot, 1), (0.86f, p.Main, 1), (1, p.Main, 0)),
                Sizes((0, 1, 1), (0.3f, 2.8f, 2.8f), (1, 2, 2)), 0.5f).OnRing(4, Rim).Painted().Stream() with
            {
                RotVel = 110
            };
    }
}
