/*
 * Turns a palette into ordered emitter lists for the level-up, return, berserk and harmony
 * effects. The emitters written out here start from a Kit builder, pass through the chained
 * touches and take any with block last, so a value set there overrides what came before. An
 * emitter's number is its place in the yield order: adding one at the end leaves earlier numbers
 * alone, while inserting, removing or swapping one shifts others. No state is kept, and the
 * iterators work only while the caller enumerates them.
 */
using static EffectArt.Keys;
using static EffectArt.Kit;

namespace EffectArt;

/// <summary>Effects whose names the game knows: it moves, places or multiplies their emitters by number, so the order here is fixed.</summary>
static class KnownByName
{
    /// <summary>0 and 6 start to move late, 3 has 32 copies, 4 has 20, 12 hangs 70 high, 2, 9 and 11 lie on the ground.</summary>
    public static IEnumerable<Emitter> LevelUp(Palette p)
    {
        // Scales the strengths of the emitters that are not Painted, so one number retunes them
        // together. The painted glow (0.3) and the feathers (0.8 and 0.6) do not follow it.
        const float dim = 0.34f;   // this family is drawn almost three times as bright
        // Key times are shares of the life: the sparks stay at 0.02 or less until 0.62 × 2.9 = 1.8
        // s and reach dim at 0.66 × 2.9 = 1.9 s, so they are hardly seen while they wait.
        yield return Streaks("spark", 12, 26, 46, 50, 2.9f, Colours((0, p.Hot, 0), (0.62f, p.Hot, 0.02f), (0.66f, p.Hot, dim), (0.88f, p.Main, dim),
            (1, p.Main, 0)), Sizes((0, 1, 4), (1, 0.4f, 2)), 18);
        yield return Shape("tube", "beam", 2.3f, Swell(p.Main, p.Main, dim * 0.36f),
            Solid((0, 2, 6, 2), (0.12f, 5.4f, 54, 5.4f), (0.8f, 4.8f, 62, 4.8f), (1, 0.6f, 70, 0.6f)), 0.2f, 0, 50).Sliding();
        yield return Floor("rune", 2.8f, Swell(p.Hot, p.Main, dim), Grow(6, 30), 0.4f, 0, 45);
        // Throw sets an emission window of 0.03 s; the with block widens it to 1.9 s, so the 32
        // sparks leave one after another. The last starts near 0.1 + 1.9 = 2 s and is gone near
        // 3.1 s.
        yield return Streaks("spark", 32, 20, 40, 12, 1.1f, Colours((0, p.Hot, 0), (0.1f, p.Hot, dim * 1.6f), (0.87f, p.Main, dim * 0.6f),
            (1, p.Main, 0)), Sizes((0, 0.5f, 2.6f), (1, 0.25f, 1.4f)), 0.5f, 0.1f).OnRing(3, 10) with
        {
            EmitLife = 1.9f
        };
        yield return Throw("glint", 20, 3, 9, 60, 1.2f, Colours((0, p.Hot, 0), (0.2f, p.Hot, dim * 2), (0.87f, p.Main, dim * 0.6f), (1, p.Main, 0)),
            Sizes((0, 0.6f, 0.6f), (0.3f, 3, 3), (0.6f, 1.2f, 1.2f), (0.8f, 2.6f, 2.6f), (1, 0.3f, 0.3f)), 8, 0.3f).Within(8, 9, 8) with
        {
            EmitLife = 1.8f
        };
        yield return Flare("glow", 2.4f, Swell(p.Mist, p.Mist, 0.3f), Sizes((0, 20, 36), (1, 24, 52)), 16).Painted();
        yield return Flare("rays", 1.5f, Swell(p.Main, p.Deep, dim * 0.36f), Grow(14, 46), 11, 0.15f) with { RotVel = 25 };
        yield return Shape("helix", "sweep", 0.95f, Swell(p.Hot, p.Main, dim * 1.2f), Solid((0, 8, 28, 8), (1, 6.4f, 36, 6.4f)), 0.2f, 0.1f)
            .Sliding();
        yield return Shape("helix", "sweep", 0.95f, Swell(p.Hot, p.Main, dim * 1.2f), Solid((0, 8, 28, 8), (1, 6.4f, 36, 6.4f)), 0.2f, 0.45f)
            .Sliding() with
        {
            RotY = 170
        };
        yield return Floor("shock", 0.6f, Flash(p.Hot, p.Main, dim * 1.1f), Grow(8, 52), 0.5f);
        yield return Shape("funnel", "beam", 2, Swell(p.Main, p.Deep, dim * 0.5f), Solid((0, 5, 4, 5), (0.2f, 9, 26, 9), (1, 11, 34, 11)), 0.2f,
            0.05f, -70).Sliding();
        yield return Floor("glow", 2.8f, Swell(p.Main, p.Deep, dim * 0.5f), Grow(20, 38));
        // The cone opens around the vertical, so RotX = 180 turns it over and the sparks shoot
        // down. In a life of 1 s they cover 60 to 80 units, which suits the height of 70 they hang
        // at.
        yield return Streaks("spark", 8, 60, 80, 4, 1, Colours((0, p.Hot, 0), (0.2f, p.Hot, dim), (0.87f, p.Main, dim * 0.5f), (1, p.Main, 0)),
            Sizes((0, 1, 9), (1, 0.5f, 5))).OnRing(0, 7) with
        {
            RotX = 180
        };
        // Vel lifts the feathers at 13 and Force works against it. Taken as an acceleration, −6
        // over 2 s leaves 13 − 12 = 1, so they slow almost to a halt as they fade instead of
        // dropping back.
        yield return Throw("feather", 12, 1, 3, 60, 2, Colours((0, p.Hot, 0), (0.2f, p.Hot, 0.8f), (0.87f, p.Hot.To(p.Main, 0.4f), 0.6f),
            (1, p.Main, 0)), Sizes((0, 2.6f, 2.6f), (1, 3.2f, 3.2f)), 0, 0.5f).Painted().Within(9, 0, 9) with
        {
            Vel = new(0, 13, 0),
            Force = new(0, -6, 0),
            RotVel = 70,
            EmitLife = 0.9f,
            RandScaleMin = 0.6f
        };
        yield return Flare("ball", 0.5f, Flash(p.Hot, p.Main, dim * 0.7f), Grow(8, 22), 10, 0.2f);
        yield return Flare("wings", 1.9f, Colours((0, p.Hot, 0), (0.1f, p.Hot, dim), (0.3f, p.Main.To(p.Hot, 0.3f), dim * 0.9f),
            (0.65f, p.Main, dim * 0.9f), (1, p.Deep, 0)), Sizes((0, 14, 12), (0.14f, 33, 29), (0.6f, 38, 33), (1, 43, 39)), 16, 0.3f).Standing();
    }

    /// <summary>
    /// 0 and 1 are rising motes (18 and 12 copies), 2 lies still, 3 to 5 lie on the ground, 6 sinks (6 copies), 7 climbs, 8 and 9 stand.
    /// </summary>
    public static IEnumerable<Emitter> ReturnScroll(Palette p)
    {
        const float dim = 0.6f;
        var mote = Colours((0, p.Hot, 0), (0.12f, p.Hot, dim * 1.5f), (0.87f, p.Main, dim * 0.7f), (1, p.Main, 0));
        yield return Streaks("spark", 18, 1, 1, 0, 0.9f, mote, Sizes((0, 0.7f, 3.4f), (1, 0.3f, 2))).Stream();
        yield return Throw("glint", 12, 1, 1, 0, 0.8f, mote, Sizes((0, 0.6f, 0.6f), (0.4f, 3, 3), (1, 0.4f, 0.4f))).Stream();
        yield return Floor("rune", 8, Steady(p.Main.To(p.Hot, 0.35f), dim), Sizes((0, 24, 24)), 0.4f, 0, 36);
        // −72 degrees a second over 5 s is exactly one turn, as is 45 over 8 s for the funnel
        // below, so each ends at the angle it began with. Change spin and life together to keep
        // that.
        yield return Floor("seal", 5, Steady(p.Main, dim * 0.7f), Sizes((0, 13, 13)), 0.4f, 0, -72);
        yield return Floor("glow", 1.6f, Steady(p.Main, dim * 0.4f), Breathe(24, 30));
        yield return Shape("funnel", "beam", 8, Steady(p.Main, dim * 0.8f), Solid((0, 10.5f, 9, 10.5f)), 0.3f, 0, 45).Sliding();
        yield return Floor("ring", 0.9f, Swell(p.Hot, p.Main, dim * 1.2f), Sizes((0, 6, 6), (1, 20, 20))) with { EmitCount = 6 };
        yield return Floor("ring", 1.4f, Swell(p.Hot, p.Main, dim * 1.4f), Sizes((0, 18, 18), (1, 8, 8)));
        yield return Shape("tube", "beam", 4, Steady(p.Main, dim * 0.6f), Solid((0, 6, 26, 6)), 0.3f, 0, -60).Sliding();
        yield return Shape("helix", "sweep", 0.8f, Swell(p.Hot, p.Main, dim * 1.5f), Solid((0, 8, 20, 8), (1, 7, 22, 7))).Sliding();
    }

    /// <summary>Flames that wind up from a bone: ribbons with a fast cone become pairs of flame lines.</summary>
    public static IEnumerable<Emitter> Berserk(Palette p)
    {
        for (int k = 0; k < 3; k++)
            yield return Ribbon("trail", 0.8f, Colours((0, p.Hot, 0.8f), (0.35f, p.Main, 0.8f), (0.72f, p.Deep, 0.6f), (1, p.Deep, 0)), 5.5f - k) with
            {
                ConeVel = new(10, 20, 20)
            };
        yield return Throw("flame", 9, 0, 0, 0, 0.6f, Colours((0, p.Main, 0), (0.15f, p.Main, 0.4f), (0.5f, p.Main, 0.42f), (0.87f, p.Deep, 0.25f),
            (1, p.Deep, 0)), Sizes((0, 1.8f, 4), (0.4f, 3.4f, 8), (1, 2.2f, 9)), 2).Film().OnRing(0.2f, 0.7f).Stream().Standing() with
        {
            Vel = new(0, 8, 0),
            EmitInterval = 0.1f
        };
        yield return Streaks("spark", 6, 1, 3, 90, 0.5f, Swell(p.Hot, p.Main, 0.9f), Sizes((0, 0.6f, 1.8f), (1, 0.3f, 1))).Stream() with
        {
            EmitInterval = 0.1f
        };
    }

    /// <summary>
    /// A fire hit plus a column and a ring at −8 and −7.8, below the origin. The collection is
    /// filled at the call, not on enumeration, and the last two emitters are numbered after however
    /// many ElementHits.Fire gives.
    /// </summary>
    public static IEnumerable<Emitter> BerserkBurst(Palette p) =>
    [
        .. ElementHits.Fire(p, 1.35f),
        Shape("tube", "beam", 1, Swell(p.Main, p.Deep, 0.22f), Solid((0, 4, 10, 4), (0.2f, 7, 34, 7), (1, 5, 40, 5)), -8, 0, 60).Sliding(),
        Floor("shock", 0.6f, Flash(p.Main, p.Deep, 0.4f), Grow(8, 42), -7.8f),
    ];

    /// <summary>A wide ring of light on the ground; the game puts the way on a circle of its own.</summary>
    public static IEnumerable<Emitter> Harmony(Palette p)
    {
        // Ribbon, streaks and glints share Ways.RoundSlowly, so light and sparkle stay on one
        // circle; a different way must be set in all three.
        yield return Ribbon("ribbon", 6, Steady(p.Main, 0.7f), 3, Ways.RoundSlowly);
        yield return Flare("streak", 6, Swell(p.Main, p.Deep, 0.55f), Breathe(3, 24, 4, 34)).Standing() with
        {
            OrbitBan = Ways.RoundSlowly,
            EmitCount = 50,
            Vel = new(0, 0.3f, 0)
        };
        yield return Flare("glint", 5.8f, Swell(p.Hot, p.Main, 0.9f), Breathe(1, 5)) with
        {
            OrbitBan = Ways.RoundSlowly,
            EmitCount = 30,
            Vel = new(0, 0.6f, 0)
        };
    }
}
