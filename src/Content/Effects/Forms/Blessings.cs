/*
 * Builds the emitters that surround a single body, from healing signs to wings, shells and fire.
 * Each method stacks layers around the axis of the body, often as copies that are turned by a
 * fixed step and start a little later. Heights count from the ground, except in Ward, which counts
 * from the chest. Orbit and Winged are made to last, the others play once. Curtain borrows one
 * layer of Ward by its place in the sequence, so the order of emitters there matters.
 */
using static EffectArt.Keys;
using static EffectArt.Kit;

namespace EffectArt;

/// <summary>What heals, strengthens and protects somebody.</summary>
static class Blessings
{
    /// <summary>Signs and motes that float up around the body: potions, cures, blessings. Starts on the ground.</summary>
    public static IEnumerable<Emitter> Rising(Palette p, string sign = "cross", float time = 1.5f)
    {
        var shine = Colours((0, p.Hot, 0), (0.18f, p.Hot, 1), (0.7f, p.Main, 1), (1, p.Deep, 0));
        yield return Flare("glow", time, Swell(p.Deep, p.Deep, 0.6f), Sizes((0, 16, 24), (1, 20, 32)), 9).Painted();
        yield return Floor("ring", time * 0.6f, Flash(p.Hot, p.Main, 1), Grow(6, 25)).Hot();
        yield return Floor("glow", time, Swell(p.Main, p.Deep, 0.7f), Sizes((0, 18, 18), (1, 28, 28)));
        yield return Shape("tube", "beam", time, Swell(p.Main, p.Deep, 0.75f), Solid((0, 5.5f, 16, 5.5f), (1, 6.5f, 28, 6.5f)), 0.2f, 0, 60)
            .Sliding();
        // The coils start at 0.08, 0.28 and 0.48 s, and the last ends at 1.43 s, just within the
        // default time of 1.5 s. Their timing is fixed, so a shorter time leaves them running
        // after the other light has gone.
        for (int k = 0; k < 3; k++)
            yield return Shape("helix", "sweep", 0.95f, shine, Solid((0, 6.8f, 19, 6.8f), (1, 5.8f, 22, 5.8f)), 0, 0.08f + 0.2f * k)
                .Sliding().Hot() with
            {
                RotY = 130 * k + 40
            };
        // Leaves and drops are solid: as light they would burn out to white pills.
        bool isSolid = sign is "drop" or "leaf" or "petal";
        float size = isSolid ? 0.62f : 1;
        for (int k = 0; k < 2; k++)
        {
            // Half of time goes to emitting and 0.72 of it to each sign's life, so at 1.5 s the
            // last signs live until about 1.9 s, beyond the glow.
            var signs = Throw(sign, 6, 8, 15, 10, time * 0.72f,
                Colours((0, p.Hot, 0), (0.1f, p.Hot, 1), (0.5f, p.Main.To(p.Hot, 0.35f), 1), (0.87f, p.Main, 0.7f), (1, p.Main, 0)),
                Sizes((0, size, size), (0.2f, 5 * size, 5 * size), (0.7f, 4 * size, 4 * size), (1, 2 * size, 2 * size)), 2.5f, 0.06f * k)
                .OnRing(3.5f, 7, 7).Standing() with
            {
                EmitLife = time * 0.5f,
                RandScaleMin = 0.6f
            };
            yield return isSolid ? signs.Painted() : signs.Hot();
        }
        // The size peaks twice, at 0.3 and again at 0.8 of the life, which makes each mote twinkle
        // as it rises.
        yield return Throw("glint", 14, 9, 20, 16, time * 0.65f, Ember(p.Hot, p.Main),
            Sizes((0, 0.6f, 0.6f), (0.3f, 3.6f, 3.6f), (0.6f, 1.4f, 1.4f), (0.8f, 3, 3), (1, 0.3f, 0.3f)), 1).OnRing(1.5f, 7, 6).Hot() with
        {
            EmitLife = time * 0.6f
        };
    }

    /// <summary>Somebody comes back to life, and for a moment he has wings.</summary>
    public static IEnumerable<Emitter> Risen(Palette p)
    {
        // The pillar gets 2.3 s because the wings start at 0.5 s and last 1.75 s, ending at 2.25
        // s.
        foreach (var e in Circles.Pillar(p, "seal", time: 2.3f)) yield return e;
        // The wings spread to 46, beyond their resting width, spring back to 41 and then drift
        // wider. The dark and the bright pair share these keys; with different ones they would
        // come apart.
        var unfolds = Sizes((0, 4, 20), (0.15f, 20, 32), (0.3f, 46, 34), (0.4f, 41, 33), (0.85f, 44, 34), (1, 54, 40));
        yield return Flare("wings", 1.75f, Colours((0, p.Deep, 0), (0.1f, p.Deep, 0.8f), (0.87f, p.Deep, 0.6f), (1, p.Deep, 0)), unfolds, 15, 0.5f)
            .Painted().Standing();
        yield return Flare("wings", 1.75f, Colours((0, p.Hot, 0), (0.1f, p.Hot, 1), (0.87f, p.Hot.To(p.Main, 0.3f), 0.9f), (1, p.Main, 0)), unfolds,
            15.6f, 0.5f).Hot().Standing();
        // The ring waits until the wings are opening, then draws together from 22 to 9 within 0.3
        // s, high above them like a halo.
        yield return Floor("ring", 1.5f, Swell(p.Hot, p.Main, 1), Sizes((0, 22, 22), (0.2f, 9, 9), (1, 10, 10)), 25, 0.7f, 60).Hot();
    }

    /// <summary>Lights that circle the body and shed sparkles; loops. Starts on the ground.</summary>
    public static IEnumerable<Emitter> Orbit(Palette p, string mote = "glint", int count = 3)
    {
        // The radius only places the loose glints, between 5.6 and 7.7. The path of the circling
        // lights comes from Ways.Round.
        const float radius = 7, height = 9;
        yield return Floor("ring", 1.2f, Steady(p.Main, 0.7f), Breathe(17, 18.5f), 0.4f, 0, 60);
        yield return Floor("glow", 1.2f, Steady(p.Main, 0.25f), Sizes((0, 20, 20)), 0.3f);
        for (int k = 0; k < count; k++)
        {
            // Spaces the lights evenly about the height: three lie at 5.6, 9 and 12.4, a single
            // one at 9. Dividing by 2f keeps the half step for even counts, so two lie at 7.3 and
            // 10.7.
            float y = height + (k - (count - 1) / 2f) * 3.4f;
            // Ribbon and mote of one light both pass through here and get the same turn, tilt and
            // height, so the ribbon stays on the mote's path. The tilt is -14, 0 and 14 degrees
            // for three lights and grows steeper with each further one.
            Emitter Round(Emitter e) =>
                e with { OrbitBan = Ways.Round, RotY = 360f * k / count, RotX = 14 * (k - 1), ColorBoost = 2, Pos = new(0, y, 0) };
            yield return Round(Ribbon("ribbon", 1.4f, Steady(p.Main, 0.9f), 0.9f));
            yield return Round(Flare(mote, 1.4f, Steady(p.Hot, 1), Breathe(4, 5)));
        }
        yield return Throw("glint", 10, 1, 3, 90, 1, Ember(p.Hot, p.Main, 1, 0.3f), Sizes((0, 0.5f, 0.5f), (0.3f, 2, 2), (1, 0.4f, 0.4f)), height)
            .OnRing(radius * 0.8f, radius * 1.1f, 6).Hot().Stream();
    }

    /// <summary>
    /// A shell of moving light that closes around the body. Starts at the chest; the picture ends above the ground, so no slope cuts it.
    /// </summary>
    public static IEnumerable<Emitter> Ward(Palette p)
    {
        var egg = Sizes((0, 10, 12), (0.16f, 17.5f, 22), (1, 18.5f, 22.8f));
        yield return Flare("glow", 0.75f, Swell(p.Deep, p.Deep, 0.3f), Sizes((0, 14, 18), (0.2f, 23, 29), (1, 24, 30)), 2.8f).Painted().Standing();
        // Curtain takes this shell as the second emitter of the sequence; anything inserted before
        // it, or a change of order, would give Curtain another layer.
        yield return Flare("shell", 0.75f, Colours((0, p.Main.To(p.Hot, 0.6f), 0), (0.08f, p.Main.To(p.Hot, 0.6f), 1),
            (0.4f, p.Main.To(p.Hot, 0.2f), 1), (0.87f, p.Main, 0.8f), (1, p.Deep, 0)), egg, 2.8f).Film().Hot().Standing();
        for (int k = 0; k < 2; k++)
            yield return Shape("helix", "sweep", 0.7f, Swell(p.Hot, p.Main, 1), Solid((0, 8.5f, 14, 8.5f), (1, 9, 17, 9)), -7, 0.04f)
                .Sliding().Hot() with
            {
                RotY = 180 * k
            };
        // The floor lies 8 below the chest, from which this method measures.
        yield return Floor("ring", 0.5f, Flash(p.Hot, p.Main, 0.9f), Grow(8, 24), -8).Hot();
        yield return Throw("glint", 12, 8, 20, 360, 0.7f, Flash(p.Hot, p.Main, 1), Sizes((0, 2.6f, 2.6f), (1, 0.5f, 0.5f))).Hot().Drag();
    }

    /// <summary>Wings of light that beat slowly, and now and then a feather. They stay.</summary>
    public static IEnumerable<Emitter> Winged(Palette p)
    {
        // The glow and both pairs of wings live for one beat, so they repeat in step.
        const float beat = 2.4f;
        yield return Floor("glow", beat, Steady(p.Deep, 0.45f), Breathe(17, 19), 0.3f).Painted();
        yield return Flare("wings", beat, Steady(p.Deep, 0.45f), Beats(1.04f), 12.4f).Painted().Standing();
        yield return Flare("wings", beat, Steady(p.Hot.To(p.Main, 0.25f), 0.85f), Beats(1), 12.6f).Hot().Standing();
        yield return Throw("feather", 3, 0.5f, 2, 80, 2.2f, Colours((0, p.Hot, 0), (0.2f, p.Hot, 0.9f), (0.87f, p.Main, 0.6f), (1, p.Main, 0)),
            Sizes((0, 1.5f, 1.5f), (1, 2, 2)), 15).Within(7, 3, 4).Fall(4).Painted().Stream() with { RotVel = 50 };

        // The first and last keys are equal, so the wings do not jump when the loop starts again.
        // The factor 1.04 makes the dark pair slightly larger, 31.2 against 30 at its widest,
        // which leaves a rim around the bright one.
        static ScaleKey[] Beats(float by) => Sizes((0, 24 * by, 20 * by), (0.5f, 30 * by, 21.5f * by), (1, 24 * by, 20 * by));
    }

    /// <summary>Lightning strikes into a body, runs down it and stays in it.</summary>
    public static IEnumerable<Emitter> Struck(Palette p)
    {
        yield return Flare("glow", 1.1f, Swell(p.Mist, p.Mist, 0.8f), Sizes((0, 20, 30), (1, 26, 40)), 12).Painted();
        // The bolts strike at 0.02, 0.19 and 0.36 s. Their height of 31 is half of the 62 passed
        // to Bolt, so both belong together.
        for (int k = 0; k < 3; k++) yield return ElementHits.Bolt(p, 0.3f, 19, 62, 21).At(0, 31, 0) with { Delay = 0.02f + 0.17f * k };
        yield return Shape("tube", "beam", 0.7f, Flash(p.Hot, p.Main, 1), Solid((0, 5, 56, 5), (0.3f, 4, 50, 4), (1, 1, 44, 1)), 0, 0.05f, 200)
            .Sliding().Hot();
        // One coil follows each bolt, at 0.12, 0.25 and 0.38 s; the last is gone at 0.98 s, while
        // the glow behind them lasts 1.1 s.
        for (int k = 0; k < 3; k++)
            yield return Shape("helix", "sweep", 0.6f, Swell(p.Hot, p.Main, 1), Solid((0, 8, 22, 8), (1, 6, 17, 6)), 0, 0.12f + 0.13f * k, 140)
                .Sliding().Hot() with { RotY = 130 * k };
        yield return Flare("arc", 0.85f, Leaving(p), Sizes((0, 13, 20), (1, 19, 25)), 9, 0.15f).Hot().Flicker(2, 2, 18);
        yield return Floor("arc", 0.8f, Flash(p.Hot, p.Main, 1), Grow(14, 36), 0.5f, 0.05f).Hot().Flicker(2, 2, 16);
        foreach (var e in Impact(p, 0.9f, 0.03f)) yield return e;
        yield return Streaks("spark", 14, 10, 28, 40, 0.6f, Ember(p.Hot, p.Main), Sizes((0, 0.9f, 3), (1, 0.4f, 1)), 2, 0.2f).OnRing(2, 6, 12).Hot()
            with { EmitLife = 0.4f };
    }

    /// <summary>Fire breaks out of the ground and winds up the body. Over within a second.</summary>
    public static IEnumerable<Emitter> Blaze(Palette p)
    {
        // Inside this class the name Blaze means this method and hides the colour keys that Areas
        // gets by the same name, so the colours are spelled out here.
        var burning = Colours((0, p.Hot, 0), (0.12f, p.Hot, 1), (0.45f, p.Main, 1), (0.87f, p.Deep, 0.8f), (1, p.Deep, 0));
        yield return Flare("glow", 0.95f, Swell(p.Deep, p.Mist, 0.6f), Sizes((0, 20, 18), (0.4f, 26, 38), (1, 24, 42)), 10).Painted();
        yield return Floor("shock", 0.5f, Flash(p.Hot, p.Main, 1), Grow(8, 38), 0.5f).Hot();
        yield return Floor("glow", 0.95f, Swell(p.Main, p.Deep, 0.8f), Grow(20, 34));
        for (int k = 0; k < 3; k++)
        {
            yield return Shape("helix", "sweep", 0.75f, Swell(p.Hot, p.Main, 1), Solid((0, 8, 18, 8), (1, 6.5f, 30, 6.5f)), 0, 0.06f * k)
                .Sliding().Hot() with
            {
                RotY = 120 * k
            };
            // Each batch starts higher, 0.09 s later and with a greater top speed (34, 40, 46), so
            // the fire climbs. The last flames die at 0.8 s, before the glow at 0.95 s.
            yield return Streaks("flame", 11, 14, 34 + 6 * k, 10, 0.62f, burning, Sizes((0, 5, 6), (0.35f, 9, 14), (1, 6, 15)), 1 + k, 0.09f * k)
                .OnRing(3.5f, 7).Lit(k != 1).Film();
        }
        yield return Streaks("spark", 14, 26, 52, 24, 0.8f, Ember(p.Hot, p.Main), Sizes((0, 1, 3), (1, 0.4f, 1)), 2, 0.08f).OnRing(2, 7).Hot();
    }

    /// <summary>A wall of fire shoots up in a circle and closes over the body. Over within a second.</summary>
    public static IEnumerable<Emitter> Curtain(Palette p)
    {
        // Tube and flames both take their circle from this radius: the tube narrows from 10 to 7,
        // and the flames stand between 8.5 and 10.5.
        const float radius = 10;
        var burning = Colours((0, p.Hot, 0), (0.1f, p.Hot, 1), (0.45f, p.Main, 1), (0.87f, p.Deep, 0.8f), (1, p.Deep, 0));
        yield return Floor("glow", 1, Swell(p.Deep, p.Mist, 0.75f), Grow(20, 36)).Painted();
        yield return Floor("shock", 0.5f, Flash(p.Hot, p.Main, 1), Grow(10, 42), 0.5f).Hot();
        yield return Shape("tube", "beam", 0.9f, Swell(p.Main, p.Deep, 0.45f),
            Solid((0, radius, 4, radius), (0.3f, radius, 19, radius), (1, radius * 0.7f, 25, radius * 0.7f)), 0.2f, 0, 70).Sliding().Hot();
        // Throw gets no speed of its own; the Vel below lifts all flames straight up at 6, so the
        // circle keeps its shape. The turn of 25 degrees per batch fills the gaps between flames.
        for (int k = 0; k < 4; k++)
            yield return Throw("flame", 9, 0, 0, 0, 0.7f, burning, Sizes((0, 6, 5), (0.35f, 9, 17), (1, 6, 19)), 6.5f, 0.05f * k)
                .OnRing(radius - 1.5f, radius + 0.5f).Lit(k % 2 == 0).Film().Standing() with
            {
                RotY = 25 * k,
                Vel = new(0, 6, 0)
            };
        // Takes only the shell out of Ward. Its place is replaced, because Ward counts from the
        // chest and this method from the ground; started at 0.25 s, it ends at 1 s together with
        // the glow.
        foreach (var e in Ward(p).Skip(1).Take(1)) yield return e with { Pos = new(0, 11, 0), Delay = 0.25f };
    }
}
