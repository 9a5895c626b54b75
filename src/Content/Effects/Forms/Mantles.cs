/*
 * Surrounds a body with effects built up in layers. Each method first yields flat quads 0.3 to
 * 0.45 above the ground, then the band, wall or weapon that gives the effect its shape, followed
 * in places by small moving particles. Peaks, swords and roots are yielded twice with the same
 * mesh, size and movement, once Painted and once as light, so the two copies have to be changed
 * together. Coil and FireWall also take flames from Auras.Tongues.
 */
using static EffectArt.Keys;
using static EffectArt.Kit;

namespace EffectArt;

/// <summary>Forces, walls and weapons that stay around a body. They start on the ground and leave whom they protect to be seen.</summary>
static class Mantles
{
    /// <summary>Two bands of force wind up and down the body, and the element licks along them.</summary>
    public static IEnumerable<Emitter> Coil(Palette p, Carried.Trace trace, bool strong)
    {
        // The weak form yields 2 ground quads, 3 emitters for each of 2 bands and the glints, 9 in
        // all; the strong form comes to 12 and then adds the tongues.
        int bands = strong ? 3 : 2;
        yield return Floor("glow", 1.2f, Steady(p.Deep, 0.5f), Breathe(18, 20), 0.3f).Painted();
        yield return Floor("ring", 1.2f, Steady(p.Main, 0.8f), Breathe(17, 18.5f), 0.4f, 0, 70).Hot();
        for (int k = 0; k < bands; k++)
        {
            // Sets the coiled way and shares the circle among the bands: RotY is 0 and 180 for
            // two, or 0, 120 and 240 for three. It reads k at the moment of the call, so call it
            // inside the pass it belongs to.
            Emitter Along(Emitter e) => e with { OrbitBan = Ways.Coil, RotY = 360f * k / bands };
            yield return Along(Ribbon("ribbon", 2.8f, Steady(p.Main, 1), strong ? 2.2f : 1.7f)).Hot();
            yield return Along(Flare("ball", 2.8f, Steady(p.Hot, 1), Breathe(3.4f, 4.4f))).Hot();
            // The window of 2.8 s equals the life of ribbon and ball, so the 50 flames are spread
            // over that time instead of bursting at its start. Flicker's last number is frames
            // divided by life: a 4 by 4 sheet gives 16 / 0.6, about 27 a second, one play per
            // flame.
            yield return Along(Throw(trace.Picture, 50, 0, 0, 0, 0.6f, Auras.Licking(p),
                Sizes((0, 2.6f, 2.8f), (0.4f, strong ? 5 : 4, strong ? 7 : 5.4f), (1, 2, 5)))).Hot()
                .Flicker(trace.Cols, trace.Rows, trace.Cols * trace.Rows / 0.6f).Standing() with { EmitLife = 2.8f };
        }
        yield return Throw("glint", 8, 0.5f, 2, 360, 0.9f, Ember(p.Hot, p.Main, 1, 0.3f), Sizes((0, 0.5f, 0.5f), (0.4f, 2.8f, 2.8f), (1, 0.5f, 0.5f)),
            9).Hot().Within(6, 7, 6).Stream();
        if (strong) foreach (var e in Auras.Tongues(p, Ways.Feet, 0.9f)) yield return e;
    }

    /// <summary>A ring of ice, as high as the hips, that turns slowly.</summary>
    public static IEnumerable<Emitter> IceWall(Palette p)
    {
        var size = Solid((0, 11.5f, 24, 11.5f));
        yield return Floor("frost", 2, Steady(p.Mist, 0.85f), Sizes((0, 29, 29)), 0.35f).Painted();
        yield return Floor("ring", 2, Steady(p.Main, 0.8f), Sizes((0, 29, 29)), 0.45f, 0, 20).Hot();
        yield return Shape("peaks", "white", 8, Steady(p.Main.To(p.Deep, 0.2f), 0.75f), size, 0, 0, 14).Painted();
        yield return Shape("peaks", "white", 8, Steady(p.Hot, 0.3f), size, 0, 0, 14);
        yield return Throw("smoke", 7, 0.5f, 2, 180, 1.9f, Puff(p.Mist, 0.45f), Grow(4, 9), 1.5f).Painted().Film().OnRing(9, 12).Stream();
        yield return Throw("glint", 8, 0.3f, 1.2f, 360, 0.9f, Ember(p.Hot, p.Main, 1, 0.2f),
            Sizes((0, 0.6f, 0.6f), (0.4f, 3.4f, 3.4f), (1, 0.6f, 0.6f)), 5).Hot().OnRing(9, 12, 9).Stream();
    }

    /// <summary>Flames that stand in a circle, with a thin curtain of heat above them.</summary>
    public static IEnumerable<Emitter> FireWall(Palette p)
    {
        yield return Floor("glow", 1.1f, Steady(p.Deep, 0.6f), Breathe(28, 30), 0.3f).Painted();
        yield return Floor("ring", 1.1f, Steady(p.Main, 0.9f), Breathe(27, 28), 0.45f, 0, -50).Hot();
        yield return Shape("tube", "beam", 8, Steady(p.Main, 0.5f), Solid((0, 11.5f, 17, 11.5f)), 0, 0, 40).Sliding();
        foreach (var e in Auras.Tongues(p, Ways.Rim, 1.25f)) yield return e;
        // A second set stands a quarter turn further on. The 90 is added to each flame's own RotY,
        // which keeps their spacing, and the shorter life (1 s becomes 0.8) lets the two sets fall
        // out of step.
        foreach (var e in Auras.Tongues(p, Ways.Rim, 0.9f)) yield return e with { RotY = e.RotY + 90, Life = e.Life * 0.8f };
        yield return Streaks("spark", 11, 9, 20, 12, 1, Ember(p.Hot, p.Main), Sizes((0, 0.8f, 2.2f), (1, 0.4f, 0.9f)), 3).OnRing(9, 12).Hot()
            .Stream();
    }

    /// <summary>Three swords stand guard around the body.</summary>
    public static IEnumerable<Emitter> Guard(Palette p)
    {
        yield return Floor("seal", 6, Steady(p.Main, 0.7f), Sizes((0, 19, 19)), 0.4f, 0, 40).Hot();
        yield return Floor("glow", 1.2f, Steady(p.Deep, 0.45f), Breathe(18, 20), 0.3f).Painted();
        for (int k = 0; k < 3; k++)
        {
            foreach (var (tone, alpha, painted) in new[] { (p.Main, 0.95f, true), (p.Hot, 0.45f, false) })
            {
                var sword = Shape("sword", "white", 6, Steady(tone, alpha), Solid((0, 10.5f, 11, 10.5f)), 4)
                    with { OrbitBan = Ways.RoundSlowly, RotY = 120 * k };
                yield return painted ? sword.Painted() : sword;
            }
            // Way, life and RotY match the sword's, which keeps the band with its sword. Pos is
            // set here because Ribbon takes no height.
            yield return Ribbon("ribbon", 6, Steady(p.Main, 0.7f), 0.8f, Ways.RoundSlowly) with { RotY = 120 * k, Pos = new(0, 7, 0) };
        }
    }

    /// <summary>A spear whirls before and behind the body, so fast that it leaves circles in the air.</summary>
    public static IEnumerable<Emitter> Whirl(Palette p)
    {
        yield return Floor("ring", 1.2f, Steady(p.Main, 0.7f), Breathe(19, 20), 0.4f, 0, 200).Hot();
        // 900 degrees a second is two and a half turns, −760 about two the other way. Spear and
        // hoop of one pass take the same height, spin and tilt, so the circle of light stays with
        // its spear.
        foreach (var (high, spin, tilt) in new[] { (11f, 900f, 12f), (7.5f, -760f, -9f) })
        {
            yield return Shape("spear_lying", "white", 8, Steady(p.Main, 0.85f), Solid((0, 22, 13, 13)), high, 0, spin).Painted()
                with { ShapeRot = Turns.Euler(tilt, 0, tilt / 2) };
            yield return Shape("hoop", "sweep", 8, Steady(p.Main.To(p.Hot, 0.4f), 0.85f), Solid((0, 11, 1, 11)), high, 0, spin).Sliding().Hot()
                with { ShapeRot = Turns.Euler(tilt, 0, tilt / 2) };
        }
        yield return Throw("glint", 7, 4, 10, 180, 0.5f, Ember(p.Hot, p.Main, 1, 0.3f), Sizes((0, 2.4f, 2.4f), (1, 0.5f, 0.5f)), 9).OnRing(8, 10, 5)
            .Hot().Stream();
    }

    /// <summary>Orbs that circle at their own pace and drink what touches the body.</summary>
    public static IEnumerable<Emitter> Orbs(Palette p, string heart, float pace = 130)
    {
        yield return Floor("seal", 5, Steady(p.Main, 0.65f), Sizes((0, 18, 18)), 0.4f, 0, -40).Hot();
        yield return Floor("glow", 1.2f, Steady(p.Deep, 0.45f), Breathe(18, 20), 0.3f).Painted();
        for (int k = 0; k < 4; k++)
        {
            // Puts the three layers of an orb on one orbit, starting at 0, 90, 180 or 270 degrees
            // and 7.5 or 10.5 high by turns. Pos is replaced as a whole, so a height passed to
            // Flare would be lost.
            Emitter Round(Emitter e) => e with { OrbitRadius = 7.5f, OrbitDeg = 90 * k, OrbitSpeedDeg = pace, Pos = new(0, 7.5f + 3 * (k % 2), 0) };
            yield return Round(Flare("glow", 1, Steady(p.Mist, 0.6f), Sizes((0, 7, 7)))).Painted();
            yield return Round(Flare("ball", 1, Steady(p.Main, 0.9f), Breathe(4.4f, 5.4f))).Hot();
            yield return Round(Flare(heart, 1, Steady(p.Hot, 1), Breathe(3, 3.4f))).Painted();
        }
        // Both speeds are zero, so the movement is left to Pull; ParentPos lifts the whole swarm
        // to 9.
        yield return Throw("ball", 10, 0, 0, 0, 0.7f, Kindling(p), Sizes((0, 1.4f, 1.4f), (1, 0.6f, 0.6f))).Within(10, 8, 10).Pull(30).Hot().Stream()
            with { ParentPos = new(0, 9, 0) };
    }

    /// <summary>Thorny roots that wind slowly around the body.</summary>
    public static IEnumerable<Emitter> Thorns(Palette leaf, Palette root)
    {
        // The last key equals the first, so a repeated life shows no jump in size; halfway the
        // mesh is a little wider and lower.
        var size = Solid((0, 13, 17, 13), (0.5f, 13.6f, 16.6f, 13.6f), (1, 13, 17, 13));
        yield return Floor("glow", 1.2f, Steady(leaf.Deep, 0.5f), Breathe(18, 20), 0.3f).Painted();
        yield return Shape("roots", "bark", 4, Steady(root.Main.To(leaf.Main, 0.35f), 1), size).Painted();
        yield return Shape("roots", "white", 4, Steady(leaf.Main, 0.16f), size);
        yield return Throw("leaf", 8, 0.5f, 2, 120, 1.6f, Colours((0, leaf.Hot, 0), (0.1f, leaf.Hot, 1), (0.86f, leaf.Main, 1), (1, leaf.Main, 0)),
            Sizes((0, 0.6f, 0.8f), (0.3f, 2, 2.6f), (1, 1.6f, 2)), 2).Painted().OnRing(4, 7, 13).Fall(3).Stream() with { RotVel = 60 };
        yield return Throw("glint", 7, 0.5f, 2, 360, 0.9f, Ember(leaf.Hot, leaf.Main, 1, 0.3f),
            Sizes((0, 0.5f, 0.5f), (0.4f, 2.6f, 2.6f), (1, 0.5f, 0.5f)), 9).Hot().Within(6, 7, 6).Stream();
    }
}
