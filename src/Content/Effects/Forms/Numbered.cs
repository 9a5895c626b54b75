/*
 * Builds the emitter lists of spells in which an emitter's place in the sequence matters, because
 * the game picks emitters out by number. Where numbers count, a method hands InOrder its free
 * emitters together with pairs of number and emitter, and InOrder weaves them into one sequence;
 * the other methods yield theirs in plain order. The emitters come from shared helpers such as
 * Floor, Flare, Throw and Shape, and are then altered by chained touches and "with", which return
 * copies. InOrder works lazily, so the weaving happens while the result is enumerated, and again
 * at each new enumeration.
 */
using static EffectArt.Keys;
using static EffectArt.Kit;

namespace EffectArt;

/// <summary>
/// The wizard's great spells. The game moves or multiplies their emitters by number, so each stands at the place that it must have, and empty ones
/// keep the numbers in between.
/// </summary>
static class Numbered
{
    /// <summary>Keeps a number free.</summary>
    static readonly Emitter Nothing = new() { Kind = "plate", Tex = "white" };

    /// <summary>Puts emitters at their numbers; the others follow in the gaps and behind.</summary>
    static IEnumerable<Emitter> InOrder(IEnumerable<Emitter> others, params (int Number, Emitter Emitter)[] fixedOnes)
    {
        var rest = new Queue<Emitter>(others);
        // At least one fixed emitter is needed, since Max throws on an empty sequence of ints. In
        // an iterator that shows up at the first step of the enumeration, not at the call.
        int last = fixedOnes.Max(f => f.Number);
        // Runs to the highest fixed number and then on until the queue is empty, so no free
        // emitter is lost. With X at 1 and Y at 4, the others A and B give A, X, B, Nothing, Y;
        // the others A to E give A, X, B, C, Y, D, E.
        for (int i = 0; i <= last || rest.Count > 0; i++)
        {
            // Without a match, Find returns the default tuple, whose Emitter is null, and the
            // place counts as free. If a number is given twice, the first one wins and the second
            // never comes out.
            var own = Array.Find(fixedOnes, f => f.Number == i).Emitter;
            // The queue is touched only when the place has no fixed emitter. Nothing passed as a
            // fixed one therefore holds its place empty even while others are waiting.
            yield return own ?? (rest.TryDequeue(out var next) ? next : Nothing);
        }
    }

    /// <summary>Bolts leap around the rim: 47 and above come four times, one after the other.</summary>
    public static IEnumerable<Emitter> LightningCircle(Palette p) => InOrder([.. Circles.Cast(p), .. Gatherings.Arcs(p)],
        (47, ElementHits.Bolt(p, 0.32f, 9, 26, 20).At(11, 12, 0)),
        (48, Floor("arc", 0.35f, Flash(p.Hot, p.Main, 1), Grow(5, 12)).At(11, 0.6f, 0).Hot().Flicker(2, 2, 16)),
        (49, Flare("ball", 0.25f, Flash(p.Hot, p.Main, 1), Grow(4, 9)).At(11, 1.5f, 0).Hot()));

    /// <summary>
    /// A ring of lightning balls runs outwards from where the sky strikes. Starts 10 above the ground; 9, or 15 and 16, are the ring.
    /// </summary>
    public static IEnumerable<Emitter> Charged(Palette p, bool strong)
    {
        var ring = Throw("ball", 20, 0, 0, 0, 0.6f, Flash(p.Hot, p.Main, 1), Sizes((0, 6, 6), (0.5f, 9, 9), (1, 4, 4))).Hot();
        var arcs = Throw("arc", 20, 0, 0, 0, 0.6f, Flash(p.Hot, p.Main, 1), Sizes((0, 9, 9), (1, 15, 15))).Hot().Flicker(2, 2, 17);
        // Only the storm is lowered, because Concat comes after Lowered. The two added emitters
        // must give heights that already count from 10 above the ground: -9.4 puts the shock 0.6
        // over it.
        var storm = Areas.Storm(p).Lowered(10).Concat([Flare("arc", 0.6f, Colours((0, p.Hot, 1), (0.5f, p.Main, 1), (1, p.Deep, 0)), Grow(16, 40))
            .Hot().Flicker(2, 2, 18), Floor("shock", 0.55f, Flash(p.Hot, p.Main, 1), Grow(12, 100), -9.4f).Hot(), ]);
        // The storm's emitters flow around the fixed places, so adding one to the storm leaves the
        // ring at its number and shifts only what is free behind it.
        return strong ? InOrder(storm, (15, ring), (16, arcs)) : InOrder(storm, (9, ring));
    }

    /// <summary>
    /// Burning eyes, and fear that runs out in rings; the strong one throws lightning along six spokes (4 and 5). Starts 10 above the ground.
    /// </summary>
    public static IEnumerable<Emitter> Dread(Palette p, bool strong)
    {
        // The order counts for the strong one: the first four stay at 0 to 3, and the seven behind
        // them (four shocks, two arcs, the sparks) are the ones that get pushed back. An emitter
        // put in near the top would change which part stands before the lightning.
        Emitter[] parts =
        [
            Flare("glow", 1.1f, Swell(p.Mist, p.Mist, 0.9f), Sizes((0, 30, 30), (1, 42, 42)), 6).Painted(),
            Flare("gaze", 1, Leaving(p), Sizes((0, 20, 10), (0.2f, 44, 44), (1, 58, 58)), 10).Hot(),
            Flare("rays", 0.8f, Flash(p.Hot, p.Main, 0.8f), Grow(20, 60), 8),
            Floor("disc", 0.9f, Swell(p.Main, p.Deep, 0.6f), Grow(20, 110), -9.5f).Hot(),
            .. Enumerable.Range(0, 4).Select(k => Floor("shock", 0.6f, Flash(p.Hot, p.Main, 1), Grow(12, 118), -9.3f, 0.13f * k).Hot()),
            .. Enumerable.Range(0, 2).Select(k => Flare("arc", 0.6f, Flash(p.Hot, p.Main, 1), Grow(18, 34), 0, 0.1f * k).Hot().Flicker(2, 2, 18)),
            Streaks("spark", 14, 30, 70, 360, 0.6f, Flash(p.Hot, p.Main, 1), Sizes((0, 1, 4), (1, 0.4f, 1.5f))).Hot(),
        ];
        // Besides the lightning at 4 and 5, the places 6 and 7 are blocked with Nothing, or the
        // first two shocks would slip into them. So the shocks land at 8 to 11, the arcs at 12 and
        // 13 and the sparks at 14. The plain one returns the parts as they stand.
        return strong ? InOrder(parts, (4, Flare("arc", 0.35f, Flash(p.Hot, p.Main, 1), Grow(9, 17)).Times(7).Hot().Flicker(2, 2, 18)),
            (5, Flare("ball", 0.3f, Flash(p.Hot, p.Main, 1), Grow(5, 11)).Times(7).Hot()), (6, Nothing), (7, Nothing)) : parts;
    }

    /// <summary>A solid stone cannot fade: the game lets it shrink.</summary>
    static Emitter Stone(float size, float life, bool lasts = false) =>
        Shape("stone", "sunlit_stone", life, lasts ? Steady(0xFFFFFF, 1) : Gone, Solid((0, size, size, size)));

    /// <summary>
    /// Fully opaque for 98 % of the life and gone in the last 2 %, so that no half-transparent
    /// stone is seen: with a life of 0.85 the drop takes 0.017.
    /// </summary>
    static readonly ColorKey[] Gone = Colours((0, 0xFFFFFF, 1), (0.98f, 0xFFFFFF, 1), (1, 0xFFFFFF, 0));

    /// <summary>Stones on which the sun shines circle the hips; there are two of each in the strong one.</summary>
    public static IEnumerable<Emitter> StoneGuard(Palette p, bool strong)
    {
        // The strong one needs fewer emitters since each of them stands for two stones.
        int count = strong ? 3 : 5;
        // Plain: five stones 72 degrees apart. Strong: the factor 0.5 spreads three over half the
        // circle, at 0, 60 and 120 degrees, which leaves the other half to their doubles. The term
        // k * 2 % 5 runs 0, 2, 4, 1, 3, so neighbours differ in height: -2.5, 0.1, 2.7, -1.2, 1.4.
        // Sizes fall from 2 by 0.2 each.
        for (int k = 0; k < count; k++)
            yield return Stone(2 - 0.2f * k, 6, lasts: true) with { OrbitBan = Ways.RoundSlowly, RotY = 360f / count * k * (strong ? 0.5f : 1),
                Pos = new(0, -2.5f + 2.6f * (k * 2 % 5) / 2, 0), RotVel = 0 };
        yield return Floor("crack", 2, Steady(p.Deep, 0.7f), Sizes((0, 18, 18)), -9.5f).Painted();
        // Stream sets EmitLife to 0 here and for the rocks below, so dust and pebbles keep coming
        // for as long as the stones circle.
        yield return Throw("smoke", 6, 1, 3, 150, 1.5f, Puff(p.Mist, 0.45f), Grow(3, 8), -8.5f).Painted().Film().OnRing(5, 8).Stream();
        yield return Throw("rock_b", 7, 4, 9, 20, 1.1f, Held(p.Main, 1), Sizes((0, 1.1f, 1.1f)), -9).OnRing(5, 8).Painted().Stream();
    }

    /// <summary>The ground around the caster breaks, and its stones rise.</summary>
    public static IEnumerable<Emitter> StonesRise(Palette p)
    {
        foreach (var e in Circles.Nova(p, "rock_a")) yield return e;
        // The plates shoot from a height of 1 to 16 within 12 % of the life, stay up until 80 %
        // and sink back to 1. The colour fades only from 88 % on, when they are already going
        // down.
        yield return Shape("plates", "stone", 1, Colours((0, p.Main, 1), (0.88f, p.Main, 1), (1, p.Deep, 0)),
            Solid((0, 11, 1, 11), (0.12f, 13, 16, 13), (0.8f, 13, 14, 13), (1, 13, 1, 13))).Painted();
        for (int k = 0; k < 5; k++)
        {
            // Five stones at steps of 72 degrees on a circle of radius 8, cosine for x and sine
            // for z. They start 2 below the origin, and their upward speeds grow from 16 to 28 in
            // steps of 3, so they rise unevenly.
            var (sin, cos) = MathF.SinCos(k * MathF.Tau / 5);
            yield return Stone(2.4f, 1).At(cos * 8, -2, sin * 8) with { Vel = new(0, 16 + 3 * k, 0), RotVel = 90 };
        }
    }

    /// <summary>The caster stamps and stones fly: 3 and 4 run outwards as rings, 5 is thrown up.</summary>
    public static IEnumerable<Emitter> Stamp(Palette p) => InOrder(
        [
            Floor("crack", 1.2f, Colours((0, p.Deep, 0.95f), (0.85f, p.Deep, 0.8f), (1, p.Deep, 0)), Grow(14, 62)).Painted(),
            Floor("glow", 1.2f, Swell(p.Deep, p.Mist, 0.7f), Grow(20, 70), 0.3f).Painted(),
            Shape("plates", "stone", 1, Colours((0, p.Hot.To(p.Main, 0.3f), 1), (0.88f, p.Hot.To(p.Main, 0.3f), 1), (1, p.Deep, 0)),
                Solid((0, 14, 1, 14), (0.1f, 17, 20, 17), (0.8f, 17, 17, 17), (1, 17, 1, 17))).Painted(),
            .. Impact(p, 1.4f),
        ],
        (3, Throw("smoke", 20, 0, 0, 0, 0.85f, Puff(p.Mist, 0.8f), Grow(6, 17)).Painted().Film()),
        (4, Throw("rock_a", 20, 0, 0, 0, 0.75f, Debris(p), Sizes((0, 4.5f, 4.5f), (1, 3, 3))).Painted() with { RotVel = 360 }),
        (5, Stone(1.7f, 0.85f) with { EmitCount = 20, EmitLife = 0.03f, RotVel = 400, RotAxis = new(0.6f, 0.5f, 0.6f), RandScaleMin = 0.4f }));

    /// <summary>
    /// The earth opens. Rings of dust and stone run outwards (3, and 4 or 6); in the strong one crags break out of the ground: the game pushes what
    /// is called "rocks" up by 100 and lets it sink again.
    /// </summary>
    public static IEnumerable<Emitter> Quake(Palette p, Palette heat, bool strong)
    {
        var dust = Throw("smoke", 20, 0, 0, 0, 1, Puff(p.Mist, 0.8f), Grow(8, 22)).Painted().Film();
        var stones = Throw("rock_b", 20, 0, 0, 0, 0.9f, Debris(p), Sizes((0, 5, 5), (1, 3, 3))).Painted() with { RotVel = 360 };
        // The rift supplies the free emitters, a little larger in the strong one. Dust and stones
        // are kept apart from it because they need fixed numbers.
        var opening = GreatArms.Rift(p, heat, strong ? 0.95f : 0.8f);
        if (!strong) return InOrder(opening, (3, dust), (6, stones));
        // Emitters of the rift that have a mesh are dropped, and fifteen crags take their place.
        // The crags are free emitters, so they fill whatever places remain after the rest of the
        // rift, around 3 and 4; the game finds them by name and not by number.
        return InOrder([.. opening.Where(e => e.Mesh == null), .. Enumerable.Range(0, 15).Select(Crag)], (3, dust), (4, stones));

        static Emitter Crag(int k)
        {
            // A step of 2.4 radians is about 137.5 degrees, so crags that follow each other stand
            // far apart and no spokes form.
            var (sin, cos) = MathF.SinCos(k * 2.4f);
            // The square root spreads the crags evenly over the area instead of crowding them in
            // the middle. The first stands 6 out and is 27 tall, the last (k = 14) about 36 out
            // and 15.8 tall.
            float far = 6 + 31 * MathF.Sqrt(k / 15f), tall = 27 - 0.8f * k;
            // The node name and the depth belong together: starting at -101, a push of 100 brings
            // the foot to -1, just under the surface. "with" replaces the whole Pos, so the depth
            // must be repeated there. The delay grows by 0.085 per crag, so the outermost comes
            // 1.19 after the first.
            return Shape("crag", "sunlit_stone", 1.15f, Gone, Solid((0, tall * 0.62f, tall, tall * 0.62f)), -101, 0.085f * k)
                with { NodeName = "rocks", Pos = new(cos * far, -101, sin * far), RotY = 70 * k };
        }
    }

    /// <summary>A burning rock: 1 is the rock, 11 and 12 are its flames and smoke.</summary>
    public static IEnumerable<Emitter> Meteor(Palette p) => InOrder(
        [
            Flare("glow", 1, Steady(p.Deep, 0.7f), Sizes((0, 34, 34))).Painted(),
            Flare("ball", 0.5f, Steady(p.Main, 0.9f), Breathe(24, 27)).Hot(),
            Flare("rays", 1, Steady(p.Main, 0.6f), Sizes((0, 34, 34))) with { RotVel = 140 },
            Ribbon("trail", 0.45f, Steady(p.Main, 1), 12).Hot(), Ribbon("trail", 0.4f, Steady(p.Hot, 1), 8).Hot(),
            Streaks("spark", 14, 4, 16, 360, 0.6f, Ember(p.Hot, p.Main, 1, 0.3f), Sizes((0, 1.4f, 3.4f), (1, 0.5f, 1))).Hot().Stream()
                with { LinkMode = 1 },
        ],
        (1, Shape("stone", "lava", 1, Steady(p.Main, 1), Solid((0, 7.5f, 7.5f, 7.5f)), 0, 0, 260).Hot() with { RotAxis = new(0.7f, 0.3f, 0.6f) }),
        (11, Streaks("flame", 28, 10, 34, 30, 0.5f, Blaze(p), Sizes((0, 12, 15), (0.4f, 19, 27), (1, 12, 26))).Hot().Film()
            with { RotX = 90, LinkMode = 1 }),
        (12, Throw("smoke", 28, 1, 6, 180, 0.9f, Puff(p.Mist, 0.75f), Grow(9, 24)).Painted().Film() with { LinkMode = 1 }));

    /// <summary>Where it strikes: 0 and 3 shoot up, 7 and 8 are pieces of it that fly off.</summary>
    public static IEnumerable<Emitter> MeteorStrike(Palette p, Palette earth) => InOrder(
        [
            Floor("glow", 1.9f, Swell(p.Mist, p.Mist, 0.9f), Grow(30, 80), 0.3f).Painted(),
            Floor("rift", 2, Colours((0, p.Main, 1), (0.5f, p.Main, 1), (0.87f, p.Deep, 0.9f), (1, p.Deep, 0)), Grow(18, 46), 0.5f).Painted(),
            .. Impact(p, 1.9f),
            Shape("plates", "stone", 1.8f, Colours((0, earth.Deep, 1), (0.9f, earth.Deep, 1), (1, earth.Deep, 0)),
                Solid((0, 14, 1, 14), (0.06f, 21, 20, 21), (0.1f, 21, 16, 21), (0.85f, 21, 15, 21), (1, 21, 1, 21))).Painted(),
            Flare("rays", 0.4f, Flash(p.Hot, p.Main, 0.9f), Grow(26, 80), 12),
            Throw("flame", 14, 0, 0, 0, 0.85f, Blaze(p), Sizes((0, 5, 5), (0.35f, 9, 14), (1, 5, 13)), 6, 0.2f).OnRing(3, 22).Hot().Film().Standing()
                with { Vel = new(0, 4, 0), EmitLife = 1 },
            Throw("smoke", 14, 18, 40, 172, 1.4f, Puff(p.Mist, 0.8f), Grow(12, 28), 4).Painted().Film().Drag(),
        ],
        (0, Streaks("flame", 14, 20, 52, 110, 0.8f, Blaze(p), Sizes((0, 9, 11), (0.3f, 19, 28), (1, 12, 25)), 3).Hot().Film()),
        (3, Streaks("flame", 14, 26, 60, 60, 0.8f, Blaze(p), Sizes((0, 9, 11), (0.3f, 17, 28), (1, 10, 25)), 3).Painted().Film()),
        (7, Shape("stone", "lava", 1.1f, Debris(p), Solid((0, 2.6f, 2.6f, 2.6f)), 0, 0, 420).Hot()
            with { EmitCount = 2, EmitLife = 0.03f, RotAxis = new(0.7f, 0.3f, 0.6f) }),
        (8, Throw("rock_b", 12, 0, 0, 0, 1.1f, Debris(earth), Sizes((0, 3.4f, 3.4f))).Painted() with { RotVel = 420 }));

    /// <summary>Fire that sweeps from side to side. In the strong one each flame keeps the direction in which it left the hands.</summary>
    public static IEnumerable<Emitter> Blow(Palette p, bool strong)
    {
        if (!strong) return Carried.Stream(p, Carried.Flame);
        // The first four emitters of the usual stream stay, and four flames and a glow are added
        // with the Fan orbit. ConeVel is cleared so that Vel alone drives them. Each flame is
        // faster, steeper and later than the one before: speed 150 to 168, RotX 8 to 20, delay 0
        // to 0.12. The second is painted, the others are light.
        return
        [
            .. Carried.Stream(p, Carried.Flame).Take(4),
            .. Enumerable.Range(0, 4).Select(k => Streaks("flame", 20, 0, 0, 0, 0.58f, Blaze(p), Sizes((0, 5, 9), (0.4f, 16, 26), (1, 27, 38)))
                .Lit(k != 1).Flicker(4, 4, 28).Stream() with
            {
                OrbitBan = Ways.Fan, Vel = new(0, 0, 150 + 6 * k), ConeVel = null, RotX = 8 + 4 * k, Delay = 0.04f * k
            }),
            Throw("glow", 20, 0, 0, 0, 0.58f, Colours((0, p.Mist, 0), (0.15f, p.Mist, 0.7f), (1, p.Mist, 0)), Grow(10, 44)).Painted().Stream()
                with { OrbitBan = Ways.Fan, Vel = new(0, 0, 146), ConeVel = null, RotX = 10 },
        ];
    }

    /// <summary>
    /// A snow storm that rises out of the ground and turns. 0 and 1 are its clouds and flakes, 2 to 29 whirl in the middle, 30 to 49 circle it three
    /// times. Starts 10 above the ground.
    /// </summary>
    public static IEnumerable<Emitter> Blizzard(Palette p)
    {
        // Shared by the glow and frost on the ground and by the funnels, so that they end
        // together.
        const float time = 2.7f;
        // The 52 empty ones keep the extras out of the numbers that the game moves. Eight places
        // are fixed (0 to 5, 30, 31), so the empty ones fill 6 to 29 and 32 to 59, and the first
        // Flakes stands at 60. Fewer than 42 would let extras slide below 50 and be whirled along.
        return InOrder(
            [
                .. Enumerable.Repeat(Nothing, 52),
                Flakes(6, 0.3f),
                Floor("glow", time, Swell(p.Deep, p.Mist, 0.6f), Grow(40, 118), -9.6f).Painted(),
                Floor("frost", time, Colours((0, p.Hot, 0), (0.08f, p.Hot, 0.95f), (0.87f, p.Mist, 0.8f), (1, p.Mist, 0)), Grow(24, 112), -9.5f)
                    .Painted(),
                .. Enumerable.Range(0, 3).Select(k => Floor("shock", 0.7f, Flash(p.Hot, p.Main, 1), Grow(14, 118), -9.2f, 0.5f * k).Hot()),
                .. Enumerable.Range(0, 4).Select(k => Shape("helix", "sweep", 0.95f, Swell(p.Hot, p.Main, 1),
                    Solid((0, 40 - 5 * k, 12, 40 - 5 * k), (1, 30 - 4 * k, 34, 30 - 4 * k)), -9, 0.15f + 0.42f * k, 190).Sliding().Hot()
                    with { RotY = 110 * k }),
                .. Enumerable.Range(0, 5).Select(k => Streaks("shard", 12, 0, 0, 0, 0.8f, Leaving(p), Sizes((0, 2, 5), (0.2f, 3.4f, 9), (1, 2, 6)),
                    -2 + 5 * k, 0.2f + 0.1f * k)
                    .Painted() with { OrbitRadius = 16 + 6 * k, OrbitDeg = 72 * k, OrbitSpeedDeg = 330, Vel = new(3, 6, 0), ConeVel = null,
                        EmitLife = 1.3f }),
                Flakes(20, 0.2f), Flakes(13, 0.5f),
            ],
            (0, Throw("smoke", 28, 0, 0, 0, 1.9f, Puff(p.Mist, 0.6f), Grow(12, 32), 1).Within(42, 5, 42).Painted().Film()
                with { Vel = new(7, 2, 4), ConeVel = null, EmitLife = 0.45f }),
            (1, Throw("flake", 18, 0, 0, 0, 1.7f, Held(p.Hot, 1), Sizes((0, 3, 3)), 14, 0.1f).Within(44, 18, 44).Hot()
                with { Vel = new(26, -14, 9), ConeVel = null, RotVel = 90, EmitLife = 0.45f }),
            (2, Whirl(p.Main, 1, 0.25f, true)), (3, Whirl(p.Mist, 0.7f, 0.22f, false)), (4, Whirl(p.Main, 1.5f, 0.2f, true)),
                (5, Whirl(p.Mist, 1.9f, 0.16f, false)),
            (30, Whirl(p.Main, 0.4f, 0.15f, true)), (31, Whirl(p.Mist, 0.55f, 0.13f, false)));

        Emitter Flakes(float above, float delay) => Throw("flake", 14, 0, 0, 0, 1, Ember(p.Hot, p.Main, 1, 0.6f),
            Sizes((0, 1.5f, 1.5f), (0.3f, 5, 5), (1, 3, 3)), above, delay).Within(40, 16, 40).Hot()
            with { Vel = new(14, -9, 5), ConeVel = null, RotVel = 120, EmitLife = 1.6f };

        // Width and height are scales of the storm mesh. The funnel opens from 0.7 of its width to
        // the full width at 30 % of the time and ends at 1.15 of it, while the height stays: a
        // width of 1.9 goes from 1.33 to about 2.19.
        Emitter Whirl(Tone tone, float wide, float tall, bool light)
        {
            var funnel = Shape("storm", "gale", time, Held(tone, 1), Solid((0, wide * 0.7f, tall, wide * 0.7f), (0.3f, wide, tall, wide),
                (1, wide * 1.15f, tall, wide * 1.15f)));
            return light ? funnel.Hot() : funnel.Painted();
        }
    }

    /// <summary>A gust of snow around somebody.</summary>
    public static IEnumerable<Emitter> SnowWind(Palette p)
    {
        yield return Floor("frost", 1.6f, Swell(p.Hot, p.Mist, 0.9f), Grow(14, 40), 0.4f).Painted();
        // Four helices start 16, 14, 12 and 10 wide and all end 10 wide and 24 tall, so the gust
        // tightens as it climbs. The last one starts at 0.42 and is over at 1.27, before the frost
        // on the ground.
        for (int k = 0; k < 4; k++)
            yield return Shape("helix", "sweep", 0.85f, Swell(p.Hot, p.Main, 1), Solid((0, 16 - 2 * k, 8, 16 - 2 * k), (1, 10, 24, 10)), 0.5f,
                0.14f * k, 200).Sliding().Hot() with { RotY = 100 * k };
        // Two streams of flakes on opposite sides of one orbit.
        for (int k = 0; k < 2; k++)
            yield return Throw("flake", 14, 0, 0, 0, 1, Ember(p.Hot, p.Main, 1, 0.6f), Sizes((0, 1, 1), (0.4f, 4, 4), (1, 2, 2)),
                2).Hot() with { OrbitRadius = 10, OrbitDeg = 180 * k, OrbitSpeedDeg = 380, Vel = new(2, 18, 0), ConeVel = null, EmitLife = 0.7f,
                RotVel = 160 };
        yield return Throw("smoke", 12, 6, 16, 170, 1.1f, Puff(p.Mist, 0.6f), Grow(6, 16), 3).Painted().Film().OnRing(3, 9).Drag();
    }

    /// <summary>Ice closes over somebody and bursts: nobody is left there.</summary>
    public static IEnumerable<Emitter> IntoIce(Palette p)
    {
        // The moment of the burst. The ice lives 0.12 longer than this, so that shards and flash
        // start while it is still there and hide its end.
        const float closes = 0.5f;
        var grows = Solid((0, 9, 2, 9), (0.4f, 7, 24, 7), (0.9f, 6.6f, 27, 6.6f), (1, 8, 28, 8));
        yield return Floor("frost", 1.3f, Swell(p.Hot, p.Mist, 0.95f), Grow(10, 34), 0.4f).Painted();
        yield return Shape("crystals", "white", closes + 0.12f, Colours((0, p.Main, 0.4f), (0.5f, p.Main, 0.95f), (0.9f, p.Hot, 1), (1, p.Hot, 0)),
            grows).Painted();
        // The same keys as the painted crystal keep this layer exactly on it: the first covers
        // what is behind, this one adds light.
        yield return Shape("crystals", "white", closes + 0.12f, Colours((0, p.Hot, 0.3f), (0.9f, p.Hot, 0.8f), (1, p.Hot, 0)), grows);
        yield return Throw("glint", 13, 0, 0, 0, 0.45f, Kindling(p), Sizes((0, 4, 4), (1, 1.5f, 1.5f)), 10).Within(16, 10, 16).Pull(150).Hot();
        foreach (float y in new[] { 6f, 13f })
            yield return Streaks("shard", 12, 18, 48, 360, 0.6f, Splinter(p), Sizes((0, 2, 5), (0.2f, 3.6f, 9), (1, 2, 6)), y, closes).Painted()
                .Drag();
        // The first emitter of Vanish is left out, which relies on the order there. The delay is
        // added and not replaced, so the others keep their timing among themselves: one that
        // starts at 0.1 now starts at 0.6.
        foreach (var e in ElementHits.Vanish(p).Skip(1)) yield return e with { Delay = e.Delay + closes };
        yield return Flare("frost", 0.35f, Flash(p.Hot, p.Main, 0.8f), Grow(12, 34), 10, closes).Hot();
    }
}
