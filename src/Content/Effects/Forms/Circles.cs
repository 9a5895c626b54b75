/*
 * Builds the layers for signs, columns, shock waves and sword strokes that spread over the ground
 * or around a body. The public methods are lazy iterators that share no state and yield emitters
 * one by one. Whirl and Sweep take strokes from Crescent, then set place and speed on the copies;
 * these two and Round finish with Dust. Round alone counts height from the chest, so its ground
 * lies near y = -9. In the others y = 0 is the ground.
 */
using static EffectArt.Keys;
using static EffectArt.Kit;

namespace EffectArt;

/// <summary>Signs, columns and waves of light on the ground.</summary>
static class Circles
{
    /// <summary>A turning sign with a low wall of light; loops while a spell is prepared.</summary>
    public static IEnumerable<Emitter> Cast(Palette p, string sign = "rune", float size = 1)
    {
        // Size widens the wall but not its height, which stays between 8 and 10, so a large sign
        // does not hide the caster.
        float wall = 9.8f * size;
        yield return Floor("ball", 2, Steady(p.Deep, 0.85f), Sizes((0, 34 * size, 34 * size)), 0.25f).Painted();
        yield return Floor(sign, 8, Steady(p.Main.To(p.Hot, 0.15f), 1), Sizes((0, 22 * size, 22 * size)), 0.4f, 0, 36).Hot();
        // A turn of 72 over a life of 5 s is 360, one full round, so the seal ends as it began and
        // the loop shows no jump. Keep that product when changing either number.
        yield return Floor("seal", 5, Steady(p.Main, 0.6f), Sizes((0, 12 * size, 12 * size)), 0.45f, 0, -72);
        yield return Floor("glow", 1.6f, Steady(p.Main, 0.3f), Breathe(22 * size, 28 * size), 0.3f);
        // The same holds here: 45 times 8 s is 360, and the height goes 8, 10, 8, back to its
        // start.
        yield return Shape("funnel", "beam", 8, Steady(p.Main, 0.62f), Solid((0, wall, 8, wall), (0.5f, wall, 10, wall), (1, wall, 8, wall)),
            -0.5f, 0, 45).Sliding();
        yield return Throw("ball", 12, 5, 11, 8, 1.3f, Ember(p.Hot, p.Main), Sizes((0, 1.3f, 1.3f), (1, 0.6f, 0.6f)), 0.5f)
            .OnRing(7 * size, 10.5f * size).Hot().Stream();
        yield return Streaks("spark", 9, 10, 18, 6, 0.9f, Ember(p.Hot, p.Main), Sizes((0, 0.5f, 2.4f), (1, 0.25f, 1.5f)), 0.5f)
            .OnRing(4 * size, 10 * size).Hot().Stream();
    }

    /// <summary>Column of light over a sign on the ground.</summary>
    public static IEnumerable<Emitter> Pillar(Palette p, string sign = "rune", bool feathers = true, float time = 2, float size = 1)
    {
        yield return Flare("glow", time, Swell(p.Deep, p.Deep, 0.4f), Sizes((0, 18 * size, 30 * size), (1, 22 * size, 44 * size)), 14).Painted();
        yield return Floor(sign, time, Swell(p.Hot, p.Main, 1), Grow(8 * size, 27 * size), 0.4f, 0, 40).Hot();
        yield return Floor("glow", time, Swell(p.Main, p.Deep, 0.6f), Grow(20 * size, 36 * size));
        yield return Floor("shock", 0.5f, Flash(p.Hot, p.Main, 0.9f), Grow(8 * size, 44 * size), 0.5f).Hot();
        // The column shoots up in the first 0.15 of its life and thins to a width of 1 at the end,
        // whatever the size. It turns by 50 and the funnel around it by -70, so the two beams
        // slide against each other.
        yield return Shape("tube", "beam", time * 0.85f, Swell(p.Main.To(p.Hot, 0.4f), p.Main, 0.6f), Solid((0, 2.5f, 6, 2.5f),
            (0.15f, 5.2f * size, 46 * size, 5.2f * size), (0.8f, 4.6f * size, 54 * size, 4.6f * size), (1, 1, 58 * size, 1)), 0.2f, 0, 50).Sliding()
            .Hot();
        yield return Shape("funnel", "beam", time * 0.85f, Swell(p.Main, p.Deep, 0.6f),
            Solid((0, 5, 4, 5), (0.2f, 8.6f * size, 24 * size, 8.6f * size), (1, 10.5f * size, 30 * size, 10.5f * size)), 0.2f, 0.05f, -70).Sliding();
        // The helices start at 0.15, 0.45 and 0.75 s and last 0.95 s, so the last ends at 1.7 s,
        // just as the column does with the default time of 2. They do not follow the time
        // argument.
        for (int k = 0; k < 3; k++)
            yield return Shape("helix", "sweep", 0.95f, Colours((0, p.Hot, 0.5f), (0.2f, p.Hot, 1), (0.7f, p.Main, 1), (1, p.Deep, 0)),
                Solid((0, 8 * size, 28 * size, 8 * size), (1, 6.5f * size, 34 * size, 6.5f * size)), 0, 0.15f + 0.3f * k).Sliding().Hot() with
            {
                RotY = 130 * k
            };
        yield return Flare("rays", 0.9f, Swell(p.Main, p.Deep, 0.55f), Grow(16 * size, 44 * size), 11, 0.1f) with { RotVel = 25 };
        yield return Streaks("spark", 14, 24, 44, 14, time * 0.5f, Ember(p.Hot, p.Main), Sizes((0, 0.6f, 3), (1, 0.3f, 2)), 0.5f, 0.1f)
            .OnRing(3, 9).Hot() with
        {
            EmitLife = time * 0.55f
        };
        // Feathers are let go during 0.3 of the time and live for 0.7 of it, so the last ones
        // vanish about when the whole effect is over.
        if (feathers)
            yield return Throw("feather", 10, 1, 3, 60, time * 0.7f, Colours((0, p.Hot, 0), (0.2f, p.Hot, 1), (0.87f, p.Hot.To(p.Main, 0.4f), 0.8f),
                (1, p.Main, 0)), Sizes((0, 2.4f, 2.4f), (1, 3, 3)), 22, 0.25f).Painted().Within(9, 5, 9).Fall(7) with
            {
                RotVel = 70,
                EmitLife = time * 0.3f,
                RandScaleMin = 0.6f
            };
    }

    /// <summary>A wave that runs outwards over the ground.</summary>
    public static IEnumerable<Emitter> Nova(Palette p, string crest = "spark")
    {
        const float reach = 40;
        Tone bright = p.Hot.To(p.Main, 0.6f);   // what lies on grass at noon is white otherwise
        yield return Floor("glow", 0.8f, Flash(p.Deep, p.Deep, 0.8f), Grow(16, reach * 1.1f), 0.3f).Painted();
        yield return Floor("shock", 0.6f, Flash(bright, p.Main, 1), Grow(8, reach), 0.5f).Hot();
        yield return Floor("ring", 0.75f, Flash(bright, p.Deep, 1), Grow(6, reach * 1.2f), 0.6f, 0.06f).Hot();
        // Floor sizes are whole widths, while the funnel is measured from its middle. Hence the
        // factors below one half: 0.46 * 40 = 18.4 to either side, close under the shock wave's
        // full width of 40.
        yield return Shape("funnel", "beam", 0.65f, Flash(p.Main, p.Deep, 0.9f),
            Solid((0, 4, 11, 4), (0.4f, reach * 0.33f, 10, reach * 0.33f), (1, reach * 0.46f, 3, reach * 0.46f)), 0, 0, 60).Sliding();
        // The streaks get no speed from the call. Rvel drives them outwards at 28, which over 0.6
        // s is about 17 units and keeps them near the wall of light; ConeVel is cleared so that
        // nothing else steers them.
        foreach (float y in new[] { 1.5f, 2.5f })
            yield return Streaks(crest, 14, 0, 0, 0, 0.6f, Ember(p.Hot, p.Main), Sizes((0, 1.5f, 4), (0.3f, 2.6f, 8), (1, 1, 4)), y) with
            {
                Rvel = new(reach * 0.7f, 5, reach * 0.7f),
                ConeVel = null
            };
        yield return Flare("ball", 0.25f, Flash(p.Hot, p.Main, 0.9f), Grow(8, 20), 5).Hot();
    }

    /// <summary>A blade goes once around the body, at the height of the hips, and sweeps the dust away.</summary>
    public static IEnumerable<Emitter> Whirl(Palette p)
    {
        const int strokes = 6;
        yield return Floor("shock", 0.45f, Flash(p.Main, p.Deep, 0.9f), Grow(16, 52), 0.5f);
        for (int k = 0; k < strokes; k++)
        {
            // Strokes are 60 apart, each 0.035 s after the one before, which reads as one blade
            // going round. For k = 1 the stroke sits at x = 10.4, z = 6 and moves outwards the
            // same way, matching the turn given to Crescent.
            float turn = 360f * k / strokes;
            var (sin, cos) = MathF.SinCos(turn * MathF.PI / 180);
            foreach (var e in Crescent(p, 15, 23, turn, 0.035f * k))
                yield return e.At(12 * sin, 7 + 0.5f * k, 12 * cos) with { Vel = new(18 * sin, 0, 18 * cos) };
        }
        foreach (var e in Dust(30)) yield return e;
    }

    /// <summary>
    /// A long blade has gone round in a circle. Everything is centred on the chest, so that the game can make it larger or smaller.
    /// </summary>
    public static IEnumerable<Emitter> Round(Palette p)
    {
        for (int k = 0; k < 3; k++)
        {
            // Radii are 42, 35 and 28. The hoops also differ in height, tilt and start angle, so
            // they look like a spiral and not like three discs.
            float far = 42 - 7 * k;
            var blade = Shape("hoop", "sweep", 0.48f, Flash(p.Hot, p.Main, 1),
                Solid((0, far * 0.6f, 1, far * 0.6f), (0.3f, far, 1, far), (1, far * 1.08f, 1, far * 1.08f)),
                -1.5f + 2 * k, 0.05f * k, 300).Sliding() with { ShapeRot = Turns.Euler(6 - 5 * k, 110 * k, 0) };
            yield return blade.Hot();
            // Only the outermost hoop gets a dark copy. It is made from the same emitter with new
            // colours, so shape, delay and spin cannot differ.
            if (k == 0) yield return (blade with { ColorKeys = Flash(p.Deep, p.Mist, 0.9f) }).Painted();
        }
        yield return Floor("shock", 0.5f, Flash(p.Hot, p.Main, 1), Grow(20, 88), -9).Hot();
        yield return Floor("glow", 0.6f, Flash(p.Deep, p.Mist, 0.7f), Grow(30, 90), -9.2f).Painted();
        // Pos is replaced outright, so the dust's own height of 1.5 is lost and it lies at -8, one
        // above the ground of this effect.
        foreach (var e in Dust(46)) yield return e with { Pos = new(0, -8, 0) };
    }

    /// <summary>Crescents of light that run out before the one who strikes, where z is negative.</summary>
    public static IEnumerable<Emitter> Sweep(Palette p)
    {
        // A turn of 180 points the belly to -z, the way the strokes fly. At 52 for 0.46 s they go
        // about 24 units, from z = -9 to -33; the second is smaller, higher and 0.06 s later.
        for (int k = 0; k < 2; k++)
            foreach (var e in Crescent(p, 17, 40 - 6 * k, 180, 0.06f * k)) yield return e.At(0, 5 + 5 * k, -9) with { Vel = new(0, 0, -52) };
        yield return Streaks("streak", 13, 60, 110, 75, 0.36f, Flash(p.Hot, p.Main, 1), Sizes((0, 1.4f, 8), (0.4f, 2.2f, 18), (1, 0.4f, 10)), 8).Hot()
            with { RotX = -90 };
        foreach (var e in Dust(18)) yield return e.At(0, 1.5f, -16);
    }

    /// <summary>One stroke that lies flat, its belly towards z before the turn, with a dark edge that parts it from the grass.</summary>
    public static IEnumerable<Emitter> Crescent(Palette p, float from, float to, float turn, float delay)
    {
        // The three layers differ only in scale and colour: with from = 15 they start at 15.9, 15
        // and 13.5. The dark one is largest and so stands out as an edge.
        yield return Layer(1.06f, Flash(p.Deep, p.Mist, 0.8f)).Painted();
        yield return Layer(1, Flash(p.Hot, p.Main, 1)).Hot();
        yield return Layer(0.9f, Flash(p.Main, p.Deep, 1)).Hot();

        // Uses from, to, turn and delay of the enclosing call. Position and speed are left to the
        // caller, who must give the three layers the same ones.
        Emitter Layer(float size, ColorKey[] colour) => Shape("arc", "sweep", 0.46f, colour,
            Solid((0, from * size, from * size, from * size), (1, to * size, to * size, to * size)), 0, delay).Sliding() with
        {
            RotX = 90,
            RotY = turn,
            RotZ = 90
        };
    }

    /// <summary>
    /// Speed sets the reach of the ring: over 0.7 s a value of 30 carries the dust about 21 units
    /// at most. It goes out through Rvel alone, evenly in x and z.
    /// </summary>
    static IEnumerable<Emitter> Dust(float speed)
    {
        yield return Throw("smoke", 12, 0, 0, 0, 0.7f, Puff(0xC8B898, 0.5f), Grow(4, 11), 1.5f).Painted().Film() with
        {
            Rvel = new(speed, 4, speed),
            ConeVel = null
        };
    }
}
