/*
 * Builds the particle layers for magic held in a hand, for blades, and for things that fly or rush
 * past. The public methods are iterators: nothing is built until the caller enumerates, and
 * enumerating twice builds fresh emitters. A method takes its tones from the palette, makes layers
 * through the helpers of Kit and Keys, and changes them by chained calls and "with" copies, so
 * nothing is shared but the read-only traces. Where the element matters, a Trace picks the picture
 * and Flickering paces its frames. Forward is +z for what flies, but Thrust and Flock run towards
 * -z.
 */
using static EffectArt.Keys;
using static EffectArt.Kit;

namespace EffectArt;

/// <summary>Effects that ride on a hand or a flying bolt. Forward is +z. "Trace" is what the element leaves behind.</summary>
static class Carried
{
    /// <summary>
    /// Cols and Rows give the grid of frames in the picture. A single still keeps the default of 1
    /// by 1, which Flickering then treats as one frame for the whole life.
    /// </summary>
    public sealed record Trace(string Picture, int Cols = 1, int Rows = 1);

    /// <summary>
    /// The grids must match the pictures they name, because Flickering works out its pace from
    /// them: 16 frames for Flame and Wisp, 4 for Arc, 1 for the rest.
    /// </summary>
    public static readonly Trace Flame = new("flame", 4, 4), Wisp = new("wisp", 4, 4), Arc = new("arc", 2, 2), Shard = new("shard"),
        Rock = new("rock_a"), Streak = new("streak"),
        Drop = new("drop");

    /// <summary>
    /// Plays the sheet once in a particle's life: 16 frames over 0.5 s give a rate of 32. It reads
    /// Life at the moment of the call, so Life must be set before, must not be zero, and a later
    /// change to it would leave the old pace.
    /// </summary>
    static Emitter Flickering(this Emitter e, Trace t) => e.Flicker(t.Cols, t.Rows, t.Cols * t.Rows / e.Life);

    /// <summary>Power gathering in a hand: motes are pulled in, the element licks around it.</summary>
    public static IEnumerable<Emitter> Hand(Palette p, Trace trace, float size = 1)
    {
        // Size scales the glow, the licks and the space the motes start in, but not the motes
        // themselves, their pull or any speed. A larger hand thus gets a wider gathering of
        // equally small motes.
        yield return Flare("glow", 1, Steady(p.Mist, 0.5f), Sizes((0, 7 * size, 7 * size))).Painted();
        yield return Flare("ball", 0.5f, Steady(p.Main, 0.9f), Breathe(6 * size, 7.2f * size)).Hot();
        yield return Flare("glint", 0.7f, Steady(p.Hot, 0.9f), Breathe(5 * size, 8 * size)).Hot() with { RotVel = 50 };
        // The licks start at nought alpha and end there, so that new ones slip in and old ones
        // slip out without a visible jump.
        yield return Streaks(trace.Picture, 6, 3, 6, 120, 0.5f, Colours((0, p.Hot, 0), (0.2f, p.Hot, 0.9f), (0.87f, p.Main, 0.5f), (1, p.Deep, 0)),
            Sizes((0, 2 * size, 2.4f * size), (1, 3.4f * size, 5 * size))).Hot().Flickering(trace).Stream();
        // The motes are thrown with no speed of their own. Only Pull moves them, so without it
        // they would hang where they appear.
        yield return Throw("ball", 10, 0, 0, 0, 0.6f, Kindling(p),
            Sizes((0, 1.1f, 1.1f), (1, 0.5f, 0.5f))).Within(6 * size, 6 * size, 6 * size).Pull(28).Hot().Stream();
    }

    /// <summary>One of several lights along a sword that flies. It leaves the sword to be seen.</summary>
    public static IEnumerable<Emitter> Glitter(Palette p)
    {
        yield return Flare("glow", 1, Steady(p.Deep, 0.4f), Sizes((0, 5, 5))).Painted();
        // Speed is zero here too: the glints swell from 0.6 to 2.8 and shrink back where they
        // arise, which reads as twinkling rather than as flying sparks.
        yield return Throw("glint", 5, 0, 0, 0, 0.5f, Swell(p.Hot, p.Main, 0.9f), Sizes((0, 0.6f, 0.6f), (0.4f, 2.8f, 2.8f), (1, 0.6f, 0.6f)))
            .Within(1.6f, 1.6f, 2).Hot().Stream();
    }

    /// <summary>Licks along a blade, 9 units of it; the blade lies along z.</summary>
    public static IEnumerable<Emitter> Edge(Palette p, Trace trace)
    {
        // Trace is a record and compares by value, so an equal trace made elsewhere counts as fire
        // too. Fire alone gets tall, upright licks below; other elements keep the broader shape.
        bool rises = trace == Flame;
        yield return Along(Throw("glow", 5, 0, 0, 0, 0.8f, Swell(p.Deep, p.Deep, 0.5f), Sizes((0, 6, 6), (1, 8, 8)))).Painted();
        yield return Along(Throw("glow", 6, 0, 0, 0, 0.8f, Swell(p.Main, p.Deep, 0.6f), Sizes((0, 5, 5), (1, 6.5f, 6.5f))));
        for (int k = 0; k < 2; k++)
        {
            // The two layers live 0.45 s and 0.55 s, so a sheet of 16 frames runs at about 36 and
            // 29 and the pair does not flicker in step. With fire only the first layer is lit,
            // while other elements light both.
            var licks = Along(Streaks(trace.Picture, 9, 2, 5, 60, 0.45f + 0.1f * k, Ember(p.Hot.To(p.Main, 0.4f), p.Main, 1, 0.6f),
                rises ? Sizes((0, 3, 3.2f), (0.4f, 5, 8), (1, 3, 8.4f)) : Sizes((0, 3, 4), (1, 4.8f, 7)))).Lit(k == 0 || !rises).Flickering(trace);
            // Standing is kept for fire, whose size keys end at 3 by 8.4 and need an upright
            // picture to look like a flame that climbs.
            yield return rises ? licks.Standing() : licks;
        }
        yield return Along(Throw("glint", 4, 0, 0, 0, 0.6f, Swell(p.Hot, p.Main, 0.9f), Sizes((0, 0.6f, 0.6f), (0.4f, 4, 4), (1, 0.6f, 0.6f)))).Hot();

        // Spreads a layer over the blade: narrow in x and y, long in z. The layers of this method
        // go through it, so a longer blade is a change to this one line, though counts would then
        // need to rise to keep it as dense.
        static Emitter Along(Emitter e) => e.Within(0.8f, 0.8f, 6).Stream();
    }

    /// <summary>The element runs into a blade, which flares up.</summary>
    public static IEnumerable<Emitter> Kindle(Palette p, Trace trace)
    {
        yield return Flare("glow", 0.7f, Swell(p.Deep, p.Mist, 0.7f), Grow(10, 18)).Painted();
        yield return Flare("ball", 0.3f, Flash(p.Hot, p.Main, 0.9f), Grow(5, 11)).Hot();
        // The ring runs the other way from the other layers, from 17 down to 4, and grows brighter
        // late. This is what shows the element going into the blade while glow and ball swell
        // outwards.
        yield return Flare("ring", 0.45f, Colours((0, p.Main, 0), (0.2f, p.Main, 1), (0.87f, p.Hot, 0.8f), (1, p.Hot, 0)),
            Sizes((0, 17, 17), (1, 4, 4)));
        // Two bursts follow one another, starting at 0.08 s and 0.24 s. The second ends at 0.24 +
        // 0.55 = 0.79 s, which makes it the last thing seen.
        for (int k = 0; k < 2; k++)
            yield return Streaks(trace.Picture, 10, 9, 22, 360, 0.55f, Ember(p.Hot, p.Main, 1, 0.6f), Sizes((0, 3, 4), (0.4f, 5.5f, 8), (1, 4, 7)), 0,
                0.08f + 0.16f * k).Within(1, 1, 4).Hot().Flickering(trace).Drag();
        yield return Streaks("spark", 14, 18, 40, 360, 0.6f, Flash(p.Hot, p.Main, 1), Sizes((0, 0.9f, 3), (1, 0.4f, 1)), 0, 0.1f).Hot().Fall(40);
    }

    /// <summary>Pours forward out of the hands, wider and wider, and a little down: 90 units long.</summary>
    public static IEnumerable<Emitter> Stream(Palette p, Trace trace)
    {
        // The .Stream() called on emitters in this class is another method than this one, which
        // takes a palette and a trace and is no extension.
        yield return Flare("glow", 1, Steady(p.Mist, 0.5f), Sizes((0, 12, 12))).Painted();
        yield return Flare("ball", 0.4f, Steady(p.Hot, 1), Breathe(7, 9)).Hot();
        // The two funnels are drawn 96 and 88 long in y, and Forward tips that length over to z.
        // They give the jet a body between the loose particles, the inner one narrower and hotter.
        yield return Forward(Shape("funnel", "beam", 0.5f, Steady(p.Deep, 0.8f), Solid((0, 5.5f, 96, 5.5f))).Sliding());
        yield return Forward(Shape("funnel", "sweep", 0.35f, Steady(p.Main, 1), Solid((0, 3.2f, 88, 3.2f)), 0, 0, 90).Sliding()).Hot();
        // Reach is speed times life: 130 to 170 over 0.56 s carries the mist 73 to 95 units, about
        // the length of the funnels. Change speed or life alone and the mist stops short of them
        // or runs past.
        yield return Forward(Throw("glow", 30, 130, 170, 8, 0.56f, Colours((0, p.Mist, 0), (0.15f, p.Mist, 0.7f), (1, p.Mist, 0)),
            Grow(9, 36)).Stream())
            .Painted();
        // The element goes 70 to 98 units by the same sum, and grows from 4 by 8 to 22 by 32 on
        // the way, so that a narrow cone of 10 still looks wide at the far end.
        yield return Forward(Streaks(trace.Picture, 70, 125, 175, 10, 0.56f, Colours((0, p.Hot, 0), (0.06f, p.Hot, 1), (0.45f, p.Main, 1),
            (0.87f, p.Deep, 0.8f), (1, p.Deep, 0)), Sizes((0, 4, 8), (0.4f, 13, 22), (1, 22, 32))).Stream()).Hot().Flickering(trace);
        yield return Forward(Streaks("spark", 30, 120, 190, 18, 0.6f, Ember(p.Hot, p.Main, 1, 0.3f), Sizes((0, 1, 4), (1, 0.4f, 1))).Stream()).Hot();

        // Cones and funnels point up along y. A turn of 90 about x would lay them level towards
        // +z; the 6 more dip the jet, by about 9 units over a length of 90.
        static Emitter Forward(Emitter e) => e with { RotX = 96 };
    }

    /// <summary>Bright head, ribbons behind, sparks left in the air.</summary>
    public static IEnumerable<Emitter> Bolt(Palette p, Trace trace)
    {
        yield return Flare("glow", 1, Steady(p.Mist, 0.55f), Sizes((0, 10, 10))).Painted();
        // Two ribbons lie in one another: a wide one in the main tone that lasts 0.45 s and a
        // narrow hot one that lasts 0.3 s. The core therefore ends first and the tail fades to
        // colour.
        yield return Ribbon("trail", 0.45f, Steady(p.Main, 1), 7).Hot() with { EmitCount = 2 };
        yield return Ribbon("trail", 0.3f, Steady(p.Hot, 1), 3).Hot();
        yield return Flare("ball", 0.4f, Steady(p.Main, 1), Breathe(9, 10)).Hot();
        yield return Flare("glint", 0.5f, Steady(p.Hot, 1), Breathe(10, 13)).Hot() with { RotVel = 90 };
        // RotX = -90 turns the upward cone to -z, so the licks stream off behind the head. With
        // +90 they would run ahead of the bolt.
        yield return Streaks(trace.Picture, 9, 12, 26, 22, 0.42f, Colours((0, p.Hot, 0), (0.12f, p.Hot, 1), (0.5f, p.Main, 0.9f),
            (0.87f, p.Deep, 0.5f), (1, p.Deep, 0)), Sizes((0, 4, 5), (0.4f, 6, 9), (1, 4, 10))).Hot().Flickering(trace).Stream() with
        {
            RotX = -90
        };
        // These are the sparks that stay in the air, and the only layer of the bolt with LinkMode
        // set. Their speed of 2 to 7 is low, so they mark the path instead of scattering from it.
        yield return Streaks("spark", 14, 2, 7, 360, 0.55f, Ember(p.Hot, p.Main, 1, 0.3f), Sizes((0, 0.8f, 1.6f), (1, 0.3f, 0.6f))).Hot()
            .Fall(14).Stream() with
        {
            LinkMode = 1
        };
    }

    /// <summary>A rock as large as a head that turns as it flies, with dust and gravel behind.</summary>
    public static IEnumerable<Emitter> Boulder(Palette p)
    {
        yield return Flare("glow", 1, Steady(p.Deep, 0.6f), Sizes((0, 15, 15))).Painted();
        yield return Ribbon("trail", 0.4f, Steady(p.Main, 0.9f), 8).Hot();
        // The rock is a flat picture, and RotVel is what makes it seem to tumble. The main tone is
        // mixed with a third of the hot one to lift it from the deep glow behind.
        yield return Flare("rock_a", 1, Steady(p.Main.To(p.Hot, 0.35f), 1), Sizes((0, 11, 11))).Painted() with { RotVel = 300 };
        yield return Throw("smoke", 9, 1, 4, 180, 0.6f, Puff(p.Mist, 0.7f), Grow(5, 11)).Painted().Film().Stream() with { LinkMode = 1 };
        yield return Throw("rock_b", 9, 3, 9, 180, 0.6f, Debris(p), Sizes((0, 2.6f, 2.6f)))
            .Painted().Fall(40).Stream() with
        {
            LinkMode = 1
        };
    }

    /// <summary>A point that drives through the air: a bow wave around it and one long line of light behind.</summary>
    public static IEnumerable<Emitter> Lance(Palette p)
    {
        yield return Flare("glow", 1, Steady(p.Deep, 0.5f), Sizes((0, 13, 13))).Painted();
        yield return Ribbon("trail", 0.5f, Steady(p.Main, 1), 10).Hot() with { EmitCount = 2 };
        yield return Ribbon("trail", 0.4f, Steady(p.Hot, 1), 4).Hot();
        yield return Flare("glint", 0.5f, Steady(p.Hot, 1), Breathe(14, 18)).At(0, 0, 9).Hot();
        // No rotation is set, so the small Vel is what gives the streak its direction along z. It
        // moves only 0.25 units in its life of 0.5 s; keep it small, but not zero.
        yield return Flare("streak", 0.5f, Steady(p.Hot, 1), Sizes((0, 5, 34))).At(0, 0, -4).Hot() with
        {
            Billboard = false,
            Vbillboard = true,
            Vel = new(0, 0, 0.5f)
        };
        // The funnel starts ahead of the point at z = 11 and, turned by -90, lays its 20 units of
        // height backwards, so it wraps the head down to about z = -9.
        yield return Shape("funnel", "beam", 0.4f, Steady(p.Main, 0.9f), Solid((0, 2.6f, 20, 2.6f))).At(0, 0, 11).Sliding().Hot() with { RotX = -90 };
        yield return Streaks("spark", 14, 8, 20, 360, 0.4f, Ember(p.Hot, p.Main, 1, 0.3f), Sizes((0, 0.9f, 3), (1, 0.3f, 1))).Hot().Stream() with
        {
            LinkMode = 1
        };
    }

    /// <summary>
    /// The line of one strong thrust, 80 units long. Starts on the ground under the one who thrusts and lies before him, where z is negative.
    /// </summary>
    public static IEnumerable<Emitter> Thrust(Palette p)
    {
        const float height = 9.5f, half = 42;
        var line = Colours((0, p.Hot, 0), (0.1f, p.Hot, 1), (0.5f, p.Main, 1), (0.87f, p.Main, 0.5f), (1, p.Deep, 0));
        yield return Along("glow", 0.5f, Flash(p.Deep, p.Mist, 0.7f), (14, 84), (9, 92), height).Painted();
        yield return Along("streak", 0.55f, line, (9, 84), (3, 94), height);
        yield return Along("streak", 0.4f, line, (4, 80), (1.5f, 90), height).Hot();
        yield return Floor("streak", 0.6f, Flash(p.Hot, p.Main, 1), Sizes((0, 14, 50), (0.2f, 16, 88), (1, 26, 92)), 0.6f).At(0, 0.6f, -half);
        // Four rings are strung along the line at z = -14, -31, -48 and -65, starting 0.035 s
        // apart. Their final size falls from 17 to 11, so the thrust seems to narrow as it goes.
        for (int k = 0; k < 4; k++)
            yield return Flare("shock", 0.34f, Flash(p.Main, p.Deep, 1), Grow(5, 17 - 2 * k), 0, 0.035f * k).At(0, height, -14 - 17 * k).Hot() with
            {
                Billboard = false,
                RotZ = 1
            };
        // The dust stays at the origin, under the feet, and takes a fixed tone instead of one from
        // the palette, so it looks alike for every element.
        yield return Throw("smoke", 9, 8, 22, 170, 0.7f, Puff(0xC8B898, 0.5f), Grow(4, 10), 1).Painted().Film().Drag();

        // The length shoots from 0.4 of its value to the full one in the first 0.14 of the life,
        // at constant width; an 84 long streak begins at 33.6. After that it only thins and
        // stretches. Vel gives the picture its direction, not a journey.
        static Emitter Along(string picture, float life, ColorKey[] colour, (float Wide, float Long) from, (float Wide, float Long) to, float y) =>
            Flare(picture, life, colour, Sizes((0, from.Wide, from.Long * 0.4f), (0.14f, from.Wide, from.Long), (1, to.Wide, to.Long)))
                .At(0, y, -half) with
            {
                Billboard = false,
                Vbillboard = true,
                Vel = new(0, 0, -1)
            };
    }

    /// <summary>A dragon with fire in its wake.</summary>
    public static IEnumerable<Emitter> Dragon(Palette p)
    {
        yield return Flare("glow", 1, Steady(p.Mist, 0.6f), Sizes((0, 24, 18))).Painted();
        // Two copies of the body overlap, a solid one and a faint one in the main tone. An alpha
        // of exactly 1 also decides which is Painted, so lowering the first value would change how
        // it is drawn.
        foreach (var (tone, alpha) in new[] { (p.Deep.To(p.Main, 0.6f), 1f), (p.Main, 0.3f) })
        {
            // The half turn about y brings the head round to +z, the way it flies; the fire in the
            // jaws at z = 7 relies on it.
            var body = Shape("dragon", "white", 1, Steady(tone, alpha), Solid((0, 30, 30, 40))) with { RotY = 180 };
            yield return alpha == 1 ? body.Painted() : body;
        }
        yield return Flare("ball", 0.4f, Steady(p.Hot, 1), Breathe(4, 5.5f)).At(0, -1.6f, 7).Hot();   // in its jaws
        for (int k = 0; k < 2; k++)
            yield return Throw("flame", 14, 1, 5, 360, 0.5f, Blaze(p), Sizes((0, 4, 5), (0.4f, 8, 11), (1, 3, 9))).Within(3, 3, 14).Lit(k == 0).Film()
                .Stream() with { LinkMode = 1 };
        yield return Throw("spark", 14, 3, 9, 360, 0.6f, Ember(p.Hot, p.Main, 1, 0.3f), Sizes((0, 1, 1.8f), (1, 0.3f, 0.6f))).Hot().Fall(14).Stream()
            with { LinkMode = 1 };
    }

    /// <summary>Small birds of light dart out over a thrust; it starts on the ground under the one who thrusts.</summary>
    public static IEnumerable<Emitter> Flock(Palette p)
    {
        for (int k = 0; k < 4; k++)
        {
            // For k = 0 to 3 side is -3.3, -1.1, 1.1 and 3.3, and the sine sets the heights near
            // 10, 12.2, 7.7 and 10, so the birds do not fly in a row.
            float side = 2.2f * (k - 1.5f), high = 10 + 2.6f * MathF.Sin(k * 2.1f);
            // A dark and a light copy make up one bird. They share place, speed, delay and size
            // keys and must go on doing so, or they drift apart. The width going 10, 6, 11, 7, 11
            // is the beat of the wings.
            foreach (bool isLight in new[] { false, true })
                yield return Flare("wings", 0.5f, Held(isLight ? p.Hot.To(p.Main, 0.5f) : p.Deep, 1),
                    Sizes((0, 3, 4), (0.2f, 10, 7), (0.4f, 6, 8.5f), (0.6f, 11, 7),
                    (0.8f, 7, 8.5f), (1, 11, 7)), 0, 0.025f * k).Lit(isLight)
                        .Standing() with { Pos = new(side, high, -5), Vel = new(side * 3, 9, -52) };
        }
        yield return Throw("feather", 6, 20, 50, 14, 0.45f, Leaving(p), Sizes((0, 1.5f, 1.5f), (1, 3, 3)), 10)
            .Painted() with { RotX = -90, RotVel = 200 };
    }

    /// <summary>A long splinter of ice, its point ahead, in a wake of frost.</summary>
    public static IEnumerable<Emitter> Icicle(Palette p)
    {
        yield return Flare("glow", 1, Steady(p.Deep, 0.6f), Sizes((0, 14, 14))).Painted();
        yield return Ribbon("trail", 0.45f, Steady(p.Main, 1), 8).Hot();
        // Splinter and sheen share the same direction and middle. The sheen is larger, 9 by 34
        // against 5.5 by 23, so it shows as a rim of light around the solid ice.
        yield return Ahead("shard", p.Hot, 1, 5.5f, 23).Painted();
        yield return Ahead("streak", p.Main, 0.9f, 9, 34).Hot();
        yield return Flare("glint", 0.5f, Steady(p.Hot, 1), Breathe(9, 13)).At(0, 0, 9).Hot();
        yield return Throw("frost", 9, 1, 4, 360, 0.5f, Ember(p.Hot, p.Main, 1, 0.5f), Sizes((0, 2, 2), (0.4f, 4.4f, 4.4f), (1, 2, 2))).Hot().Stream()
            with { LinkMode = 1, RotVel = 120 };
        yield return Streaks("shard", 8, 4, 12, 40, 0.45f, Ember(p.Hot, p.Main, 1, 0.7f), Sizes((0, 1, 3), (0.3f, 1.8f, 5), (1, 0.8f, 3))).Painted()
            .Stream() with { RotX = -90 };

        // Steady colour and a single size key keep the picture unchanged for its life of 1 s. Vel
        // is there for the direction and moves it by half a unit.
        static Emitter Ahead(string picture, Tone tone, float alpha, float wide, float length) =>
            Flare(picture, 1, Steady(tone, alpha), Sizes((0, wide, length))) with { Billboard = false, Vbillboard = true, Vel = new(0, 0, 0.5f) };
    }

    /// <summary>What gathers at the point of an arrow while the bow is drawn, and goes with it.</summary>
    public static IEnumerable<Emitter> Tip(Palette p)
    {
        yield return Flare("glow", 1, Steady(p.Mist, 0.55f), Sizes((0, 8, 8))).Painted();
        yield return Flare("ball", 0.4f, Steady(p.Main, 0.9f), Breathe(5, 6.5f)).Hot();
        yield return Flare("glint", 0.7f, Steady(p.Hot, 1), Breathe(7, 12)).Hot() with { RotVel = 90 };
        // Rings shrink from 13 to 2 and the streaks below are drawn in by Pull alone, having no
        // speed. Both say that power gathers; reversed, they would read as a burst.
        yield return Flare("ring", 0.5f, Kindling(p), Sizes((0, 13, 13), (1, 2, 2))).Hot().Times(2).Stream();
        yield return Streaks("streak", 8, 0, 0, 0, 0.4f, Kindling(p), Sizes((0, 0.8f, 4), (1, 0.4f, 3))).Within(7, 7, 7).Pull(70).Hot().Stream();
        yield return Ribbon("trail", 0.4f, Steady(p.Main, 1), 5).Hot();
    }

    /// <summary>A sword that whirls through the air, back to its master.</summary>
    public static IEnumerable<Emitter> Sword(Palette p)
    {
        yield return Flare("glow", 1, Steady(p.Deep, 0.5f), Sizes((0, 18, 18))).Painted();
        yield return Ribbon("trail", 0.4f, Steady(p.Main, 1), 7).Hot();
        foreach (var (tone, alpha) in new[] { (p.Main, 1f), (p.Hot, 0.5f) })
        {
            // Both copies of the sword and the hoop below turn at the same 1300. A different value
            // for one of them would pull the copies apart.
            var sword = Shape("spear_lying", "white", 1, Steady(tone, alpha), Solid((0, 13, 40, 40)), 0, 0, 1300);
            yield return alpha == 1 ? sword.Painted() : sword;
        }
        yield return Shape("hoop", "sweep", 0.7f, Steady(p.Hot, 1), Solid((0, 8.5f, 1, 8.5f)), 0, 0, 1300).Sliding().Hot();
        yield return Throw("glint", 9, 1, 5, 360, 0.4f, Flash(p.Hot, p.Main, 1), Sizes((0, 3.4f, 3.4f), (1, 0.6f, 0.6f))).Hot().Stream()
            with { LinkMode = 1 };
    }

    /// <summary>The cut of a blade that flies on without it.</summary>
    public static IEnumerable<Emitter> Wave(Palette p)
    {
        yield return Flare("glow", 1, Steady(p.Deep, 0.5f), Sizes((0, 17, 17))).Painted();
        // The hot crescent leads at z = 0; the second, in the main tone, is 3 wider and taller and
        // sits 2 behind, so it shows as a coloured edge.
        for (int k = 0; k < 2; k++)
            yield return Shape("arc", "sweep", 0.42f, Steady(k == 0 ? p.Hot : p.Main, 1), Solid((0, 17 + 3 * k, 16 + 3 * k, 17))).At(0, 0, -2 * k)
                .Sliding().Hot().Stream() with
            {
                RotX = 58,
                RotY = -90,
                EmitCount = 3
            };
        yield return Ribbon("trail", 0.3f, Steady(p.Main, 0.9f), 9).Hot();
        yield return Streaks("streak", 9, 10, 24, 40, 0.3f, Ember(p.Hot, p.Main), Sizes((0, 1, 5), (1, 0.4f, 9))).Within(6, 3, 1).Hot().Stream() with
        {
            RotX = -90
        };
    }

    /// <summary>A note that flies, and rings of sound that stay behind.</summary>
    public static IEnumerable<Emitter> Tone(Palette p)
    {
        // In an expression in this class the bare name Tone means this method; where a type is
        // expected, as in Ahead, it is still the colour type.
        yield return Flare("glow", 1, Steady(p.Deep, 0.65f), Sizes((0, 13, 13))).Painted();
        yield return Ribbon("trail", 0.4f, Steady(p.Main, 1), 5).Hot();
        yield return Flare("ball", 0.5f, Steady(p.Main, 0.7f), Breathe(10, 13));
        yield return Flare("notes", 1, Steady(p.Hot, 1), Breathe(8, 9)).Painted();
        yield return Flare("ring", 0.45f, Flash(p.Hot, p.Main, 1), Grow(4, 16)).Hot().Stream() with
        {
            Billboard = false,
            RotZ = 1,
            EmitCount = 5,
            LinkMode = 1
        };
        yield return Throw("note", 6, 2, 6, 360, 0.6f, Ember(p.Hot, p.Main, 1, 0.6f), Sizes((0, 2, 2), (0.3f, 4, 4), (1, 2, 2))).Painted()
            .Stream() with
        {
            LinkMode = 1
        };
    }

    /// <summary>What is left in the air where somebody passed as fast as lightning. He came along z.</summary>
    public static IEnumerable<Emitter> Wake(Palette p)
    {
        yield return Flare("glow", 0.5f, Flash(p.Deep, p.Mist, 0.7f), Sizes((0, 14, 22), (1, 18, 26)), 9).Painted();
        // Three streaks at heights 4, 9 and 14 cover a body from leg to head, 0.03 s apart. They
        // thin from 5 to 1.5 while they lengthen, like something drawn out by speed.
        for (int k = 0; k < 3; k++)
            yield return Flare("streak", 0.5f, Flash(p.Hot, p.Main, 1), Sizes((0, 5, 26), (1, 1.5f, 34)), 4 + 5 * k, 0.03f * k).Hot() with
            {
                Billboard = false,
                Vbillboard = true,
                Vel = new(0, 0, 1)
            };
        // The rate is given by hand: 18 over 0.45 s is about 8 frames, so the 4 frames of the
        // sheet run twice, where Flickering would run them once.
        yield return Flare("arc", 0.45f, Flash(p.Hot, p.Main, 1), Sizes((0, 13, 20), (1, 17, 24)), 9).Hot().Flicker(2, 2, 18);
        yield return Floor("arc", 0.5f, Flash(p.Hot, p.Main, 1), Grow(10, 22)).Hot().Flicker(2, 2, 15);
        yield return Streaks("spark", 9, 14, 34, 360, 0.45f, Flash(p.Hot, p.Main, 1), Sizes((0, 0.8f, 3), (1, 0.3f, 1)), 8).Hot().Fall(60);
    }

    /// <summary>Air and dust behind somebody who runs at his enemy, along z.</summary>
    public static IEnumerable<Emitter> Rush(Palette p)
    {
        // The streaks lie at heights 1, 6 and 11 and are fainter and shorter than those of Wake,
        // since a run should look slower than lightning.
        for (int k = 0; k < 3; k++)
            yield return Flare("streak", 0.4f, Flash(p.Hot, p.Main, 0.7f), Sizes((0, 3, 16), (1, 1, 24)), 1 + 5 * k, 0.02f * k).Hot() with
            {
                Billboard = false,
                Vbillboard = true,
                Vel = new(0, 0, 1)
            };
        yield return Throw("smoke", 9, 6, 15, 160, 0.7f, Puff(p.Mist, 0.6f), Grow(3, 9), -2).Painted().Film().Drag();
    }

    /// <summary>What drives an arrow: a slender line of wind that leaves the shaft to be seen.</summary>
    public static IEnumerable<Emitter> Shaft(Palette p)
    {
        yield return Flare("glow", 1, Steady(p.Deep, 0.4f), Sizes((0, 6, 6))).Painted();
        yield return Ribbon("trail", 0.45f, Steady(p.Main, 1), 4.5f).Hot();
        yield return Flare("glint", 0.5f, Steady(p.Hot, 0.9f), Breathe(5, 7)).Hot();
        yield return Flare("ring", 0.4f, Flash(p.Hot, p.Main, 0.9f), Grow(2, 8)).Stream() with
        {
            Billboard = false,
            RotZ = 1,
            EmitCount = 4,
            LinkMode = 1
        };
        // Fast but short-lived: 8 to 20 over 0.3 s is 2.4 to 6 units, thrown backwards, so the
        // wind stays close to the shaft.
        yield return Streaks("streak", 6, 8, 20, 30, 0.3f, Ember(p.Main, p.Deep), Sizes((0, 0.7f, 4), (1, 0.3f, 7))).Within(1.4f, 1.4f, 1).Hot()
            .Stream() with { RotX = -90 };
    }
}
