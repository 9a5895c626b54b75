/*
 * Builds five large weapon skills as timelines: constants near the top of most methods fix the
 * moment of impact, and delays, lives and speeds are derived from them, so that a falling thing
 * arrives just when its impact, dust and light begin. Within a method the order of the layers
 * doesn't set their time; their delays do. The methods are iterators that combine single emitters
 * with the groups that Body, Impact and WeaponHits.CrossedCuts yield, and adjust those with
 * copies. Heights count from the ground.
 */
using static EffectArt.Keys;
using static EffectArt.Kit;
using static EffectArt.Palettes;

namespace EffectArt;

/// <summary>What the greatest skills of those do who carry steel. Everything starts on the ground under the one whom it strikes.</summary>
static class GreatArms
{
    /// <summary>Eight swords dance above him, come down around him, and a ninth ends it.</summary>
    public static IEnumerable<Emitter> Swords(Palette p)
    {
        // The moment when the eight swords strike and, 0.32 later, the moment when the ninth does.
        // Both follow Ways.DanceFalls, so a change to the dance moves all impacts with it.
        const float falls = Ways.DanceFalls + 0.08f, ends = falls + 0.32f;
        yield return Floor("glow", 2.3f, Swell(p.Deep, p.Mist, 0.65f), Grow(30, 56), 0.3f).Painted();
        yield return Floor("rune", 2.2f, Swell(p.Main.To(p.Hot, 0.3f), p.Main, 1), Sizes((0, 14, 14), (0.2f, 38, 38), (1, 42, 42)), 0.4f, 0, 70)
            .Hot();
        // Path, duration and moment of the fall come from Ways. They belong together: another path
        // or duration here would part the swords from the impacts timed by falls.
        foreach (var e in Body(p, "swords", Ways.DanceSeconds, Solid((0, 9, 16, 9), (0.09f, 21, 21, 21), (1, 21, 21, 21)), shine: 0.3f))
            yield return e with { OrbitBan = Ways.Dance };
        // Three sweeps of light start at 0.3, 0.52 and 0.74, each turned 130 further. With a life
        // of 0.5 each one still shows when the next begins.
        for (int k = 0; k < 3; k++)   // the light that their points draw
            yield return Shape("helix", "sweep", 0.5f, Flash(p.Hot, p.Main, 0.9f), Solid((0, 15, 5, 15), (1, 17, 8, 17)), 20 + k, 0.3f + 0.22f * k,
                -160).Sliding().Hot() with { RotY = 130 * k };
        yield return Shape("tube", "beam", 0.35f, Flash(p.Hot, p.Main, 0.9f), Solid((0, 14, 44, 14), (1, 14, 30, 14)), 0, falls - 0.12f).Sliding()
            .Hot();
        // Four impacts stand for eight swords. They lie a quarter turn apart on a circle of 12.5,
        // the first at 0.5 radians, which is about (11, 6), and follow each other by 0.015, so
        // they sound as one blow with a slight rattle. Taking the first 3 layers of each keeps the
        // load down and relies on their order.
        for (int k = 0; k < 4; k++)
        {
            var (sin, cos) = MathF.SinCos(k * MathF.PI / 2 + 0.5f);
            foreach (var e in Impact(p, 0.55f, falls + 0.015f * k, cos * 12.5f, sin * 12.5f).Take(3)) yield return e;
        }
        // The ninth
        yield return Flare("streak", 0.16f, Colours((0, p.Hot, 0), (0.3f, p.Hot, 1), (1, p.Hot, 1)), Sizes((0, 9, 60)), 80, ends - 0.16f).Standing()
            .Hot() with { Vel = new(0, -400, 0) };
        // The streak before this falls from 80 at 400 for 0.16, so it is at 16 when it ends at the
        // moment of the strike. The sword appears 0.02 earlier, so that there is no gap between
        // streak and blade.
        foreach (var e in Body(Holy, "sword", 0.85f, Solid((0, 34, 40, 34), (0.8f, 34, 40, 34), (1, 36, 42, 36)), ends - 0.02f, 0.7f))
            yield return e with { RotY = 25 };
        foreach (var e in Impact(Holy, 1.5f, ends)) yield return e;
        yield return Shape("funnel", "beam", 0.7f, Flash(Holy.Hot, Holy.Main, 0.9f), Solid((0, 5, 20, 5), (0.3f, 15, 26, 15), (1, 24, 10, 24)), 0,
            ends, 80).Sliding().Hot();
        yield return Throw("glint", 14, 6, 20, 60, 0.8f, Flash(p.Hot, p.Main, 1), Sizes((0, 1, 1), (0.4f, 4.4f, 4.4f), (1, 0.5f, 0.5f)), 8,
            ends + 0.5f).Within(5, 14, 5).Hot();
    }

    /// <summary>A spear as high as a tower comes down, and a thicket of spears breaks out of the ground around it.</summary>
    public static IEnumerable<Emitter> Spears(Palette p)
    {
        const float lands = 0.42f, tall = 60;
        yield return Floor("glow", 2.2f, Swell(p.Deep, p.Mist, 0.7f), Grow(26, 66), 0.3f).Painted();
        yield return Floor("disc", lands + 0.1f, Colours((0, p.Main, 0), (0.3f, p.Main, 0.7f), (0.9f, p.Hot, 1), (1, p.Hot, 0)),
            Sizes((0, 40, 40), (1, 12, 12)), 0.45f).Hot();
        // The speed is the height divided by the time, 150 / 0.42 or about 357, so the comet
        // reaches the ground exactly at lands. Change the start height in both places.
        yield return Flare("comet", lands, Colours((0, p.Main, 0), (0.2f, p.Main, 1), (1, p.Hot, 1)), Sizes((0, 20, 70)), 150).Hot()
            with { Billboard = false, Vbillboard = true, Vel = new(0, -150 / lands, 0), };
        // The spear stands from 0.40 to 2.15 and so outlasts the thicket around it, which is gone
        // at 2.07.
        foreach (var e in Body(p, "spear", 1.75f, Solid((0, tall, tall + 6, tall), (0.06f, tall, tall, tall), (0.9f, tall, tall, tall),
            (1, tall * 0.7f, tall * 1.1f, tall * 0.7f)), lands - 0.02f, 0.25f)) yield return e with { Pos = new(0, -3, 0), RotY = 30, RotX = 3 };
        foreach (var e in Impact(p, 1.4f, lands)) yield return e;
        yield return Floor("crack", 1.9f, Colours((0, p.Deep, 0.95f), (0.86f, p.Deep, 0.75f), (1, p.Deep, 0)), Grow(20, 62), 0.4f, lands).Painted();
        for (int ring = 0; ring < 3; ring++)
        {
            // The rings start at 0.52, 0.65 and 0.78, with widths of 9, 18.5 and 28 and heights of
            // 21, 18.5 and 16: the thicket spreads outwards and gets lower.
            float at = lands + 0.1f + 0.13f * ring, wide = 9 + 9.5f * ring, high = 21 - 2.5f * ring;
            // Each life is shorter by the 0.13 that its ring starts later, so all three end
            // together at 2.07. The spears shoot 12 percent too high, settle, stand, and sink to
            // 30 percent; the inner ring goes from 23.5 to 21 and at last to 6.3.
            foreach (var e in Body(p, "spears", 1.55f - 0.13f * ring, Solid((0, wide, 1, wide), (0.07f, wide, high * 1.12f, wide),
                (0.12f, wide, high, wide), (0.85f, wide, high, wide), (1, wide, high * 0.3f, wide)), at, 0.15f)) yield return e
                with { RotY = 17 * ring };
            yield return Floor("ring", 0.45f, Flash(p.Hot, p.Main, 1), Grow(wide * 1.4f, wide * 2.7f), 0.5f, at).Hot();
            yield return Throw("smoke", 10, 0, 0, 0, 0.8f, Puff(0xC8B898, 0.5f), Grow(4, 11), 2, at).OnRing(wide * 0.85f, wide * 1.05f).Painted()
                .Film() with { Vel = new(0, 8, 0) };
        }
        yield return Flare("rays", 0.5f, Flash(p.Hot, p.Main, 0.7f), Grow(20, 60), 22, lands);
    }

    /// <summary>A sign opens in the sky, and arrows of light rain out of it.</summary>
    public static IEnumerable<Emitter> Arrows(Palette p)
    {
        const float high = 42, reach = 26, lasts = 2.1f;
        yield return Floor("glow", lasts + 0.3f, Swell(p.Deep, p.Mist, 0.6f), Grow(34, 66), 0.3f).Painted();
        yield return Floor("disc", lasts, Swell(p.Main, p.Deep, 0.3f), Sizes((0, 20, 20), (0.15f, 56, 56), (1, 58, 58)), 0.45f, 0, 14).Hot();
        // From here on the sign in the sky: glow at 41.5, rune at 42 and seal at 42.3, apart so
        // that they don't share a plane.
        yield return Floor("glow", lasts, Swell(p.Deep, p.Mist, 0.5f), Grow(30, 62), high - 0.5f).Painted();
        yield return Floor("rune", lasts, Swell(p.Hot.To(p.Main, 0.4f), p.Main, 1), Sizes((0, 8, 8), (0.14f, 46, 46), (1, 50, 50)), high, 0, 60)
            .Hot();
        yield return Floor("seal", lasts, Swell(p.Hot.To(p.Main, 0.5f), p.Main, 0.9f), Sizes((0, 8, 8), (0.18f, 25, 25), (1, 27, 27)), high + 0.3f,
            0.05f, -110).Hot();
        yield return Flare("rays", 1, Swell(p.Main, p.Deep, 0.5f), Grow(20, 52), high) with { RotVel = 20 };
        for (int k = 0; k < 5; k++)
        {
            // The arrows fall from 42 to 6 in 0.27, at about 133. That time stands both in the
            // life and in the speed; if they differ, the arrows stop too high or go into the
            // ground. The small sideways speed slants them, since the picture follows its
            // velocity.
            var falling = Throw("arrow", 14, 0, 0, 0, 0.27f, Held(p.Hot, 1), Sizes((0, 6.5f, 27)), 0, 0.3f + 0.02f * k).Within(reach, 3, reach) with
            {
                Pos = new(0, high, 0), ConeVel = null, Vel = new(4, -(high - 6) / 0.27f, 0), Billboard = false, Vbillboard = true,
                RandScaleMin = 0.8f, EmitLife = lasts - 0.7f,
            };
            yield return falling.Hot();
            if (k < 2) yield return falling.Painted() with { ColorKeys = Held(p.Deep, 1) };   // seen before a bright sky as well
            // The copy starts at 0.3 + 0.27 = 0.57, plus the same 0.02 * k, just when the first
            // falling arrows arrive. It scatters its own places, so no stuck arrow belongs to a
            // certain falling one. It sinks slowly, because the picture still needs a velocity to
            // point along.
            yield return falling.Painted() with   // and there they stick
            {
                Delay = 0.57f + 0.02f * k, Life = 0.8f, Pos = new(0, 6, 0), SpherePos = new(reach, 0, reach), Vel = new(0.08f, -0.6f, 0),
                ColorKeys = Colours((0, p.Main, 1), (0.87f, p.Main, 0.9f), (1, p.Main, 0)), ScaleKeys = Sizes((0, 4, 15)), EmitLife = lasts - 0.9f,
            };
            // All five volleys have falling and stuck arrows, but just the first three get rings
            // and glints on the ground, which limits the number of particles.
            if (k > 2) continue;
            // One floor ring becomes 14 scattered ones through the count and the flat spread. They
            // begin at 0.57, with the first arrows to land.
            yield return Floor("shock", 0.34f, Flash(p.Hot, p.Main, 1), Grow(3, 13), 0.5f, 0.57f + 0.03f * k).Within(reach, 0, reach).Hot()
                with { EmitCount = 14, EmitLife = lasts - 0.75f };
            yield return Throw("glint", 14, 2, 7, 40, 0.35f, Flash(p.Hot, p.Main, 1), Sizes((0, 4, 4), (0.25f, 11, 11), (1, 2, 2)), 2,
                0.57f + 0.03f * k).Within(reach, 0, reach).Hot() with { EmitLife = lasts - 0.75f };
        }
        yield return Streaks("spark", 14, 18, 40, 110, 0.5f, Flash(p.Hot, p.Main, 1), Sizes((0, 1, 4), (1, 0.4f, 1)), 1, 0.6f).Within(reach, 0, reach)
            .Hot().Fall(90) with { EmitLife = lasts - 0.8f };
    }

    /// <summary>The earth opens: plates break up around a glowing cleft.</summary>
    public static IEnumerable<Emitter> Rift(Palette earth, Palette heat, float size = 1)
    {
        // Full width of the cleft. The size factor scales widths and most speeds, but neither
        // times nor counts, so a larger rift opens just as fast.
        float wide = 70 * size;
        Tone soil = earth.Hot.To(earth.Main, 0.3f);
        yield return Floor("glow", 2.6f, Swell(earth.Deep, earth.Mist, 0.7f), Grow(30 * size, wide * 1.15f), 0.3f).Painted();
        yield return Floor("rift", 2.7f, Colours((0, heat.Main, 1), (0.6f, heat.Main, 1), (0.87f, heat.Deep, 0.9f), (1, heat.Deep, 0)),
            Sizes((0, 8, 8), (0.05f, wide * 0.7f, wide * 0.7f), (0.12f, wide, wide), (1, wide, wide)), 0.5f).Painted();
        // The glowing copy must open in step with the painted one, though it lives 2.3 instead of
        // 2.7. That is why its keys differ: 0.14 * 2.3 and 0.12 * 2.7 both give full width at
        // about 0.32.
        yield return Floor("rift", 2.3f, Colours((0, heat.Hot, 0), (0.08f, heat.Hot, 1), (0.5f, heat.Main, 0.7f), (0.87f, heat.Deep, 0.4f),
            (1, heat.Deep, 0)), Sizes((0, 8, 8), (0.06f, wide * 0.7f, wide * 0.7f), (0.14f, wide, wide), (1, wide, wide)), 0.6f).Hot();
        for (int ring = 0; ring < 2; ring++)
        {
            // The outer ring of plates follows 0.12 later, further out and lower: 15 and 29 from
            // the middle, 22 and 19 high at size 1.
            float at = 0.06f + 0.12f * ring, far = (15 + 14 * ring) * size, high = (22 - 3 * ring) * size;
            // The plates are thrown up to 115 percent of their height, drop back by a tenth of
            // their life, and fall nearly flat at the end while they fade.
            yield return Shape("plates", "stone", 2.4f - 0.15f * ring, Colours((0, soil, 1), (0.9f, soil, 1), (1, soil, 0)),
                Solid((0, far * 0.9f, 1, far * 0.9f), (0.06f, far, high * 1.15f, far), (0.1f, far, high, far), (0.82f, far, high * 0.95f, far),
                (1, far, 2, far)), 0, at).Painted() with { RotY = 40 * ring };
            yield return Throw("smoke", 12, 0, 0, 0, 1.1f, Puff(earth.Mist, 0.75f), Grow(6 * size, 16 * size), 3, at).OnRing(far * 0.8f, far)
                .Painted().Film() with { Vel = new(0, 10, 0) };
        }
        yield return Shape("funnel", "beam", 1.5f, Swell(heat.Main, heat.Deep, 0.9f),
            Solid((0, 5, 5, 5), (0.15f, 9 * size, 34 * size, 9 * size), (1, 13 * size, 30 * size, 13 * size)), -1, 0.05f, 40).Sliding().Hot();
        // The first flames are emitted from 0.08 to 0.58 and the second from 0.48 to 0.98. The
        // overlap of 0.1 keeps the fire from going out between them.
        for (int k = 0; k < 2; k++)
            yield return Streaks("flame", 12, 12, 34, 24, 0.8f, Blaze(heat), Sizes((0, 5, 7), (0.3f, 9 * size, 17 * size), (1, 6, 16 * size)), 1,
                0.08f + 0.4f * k).OnRing(1, 11 * size).Hot().Film() with { EmitLife = 0.5f };
        foreach (string rock in new[] { "rock_a", "rock_b" })
            yield return Throw(rock, 12, 34 * size, 70 * size, 70, 1.1f, Debris(earth), Sizes((0, 6 * size, 6 * size), (1, 4, 4)), 2, 0.05f)
                .OnRing(2, 12 * size).Painted().Fall(115) with { RotVel = 380 };
        foreach (var e in Impact(heat, 1.5f * size, 0.03f)) yield return e;
        yield return Streaks("spark", 14, 24, 54, 30, 1.1f, Ember(heat.Hot, heat.Main), Sizes((0, 1, 3), (1, 0.4f, 1)), 2, 0.3f).OnRing(2, 14).Hot()
            with { EmitLife = 0.9f };
    }

    /// <summary>It gets dark around him, and cuts come out of the dark from all sides.</summary>
    public static IEnumerable<Emitter> Night(Palette p)
    {
        const int cuts = 13;
        const float last = 1.25f;
        yield return Floor("ball", 2, Swell(p.Mist, p.Mist, 0.95f), Grow(60, 112), 0.3f).Painted();
        yield return Flare("ball", 1.9f, Swell(p.Mist, p.Mist, 0.6f), Sizes((0, 50, 40), (0.3f, 84, 60), (1, 88, 64)), 10).Painted();
        for (int k = 0; k < 2; k++)
            yield return Throw("wisp", 10, 0, 0, 0, 1.5f, Puff(p.Deep.To(p.Mist, 0.4f), 0.95f), Grow(12, 24), 5 + 6 * k, 0.1f * k).OnRing(14, 24)
                .Painted().Film() with { RotVel = 60, EmitLife = 0.4f };
        // Thirteen cuts start between 0.16 and 1.096, so the last one begins before the finale at
        // 1.25. More cuts or a wider step would run into it.
        for (int k = 0; k < cuts; k++)
        {
            // A turn of 2.4 radians, about 137 degrees, sends each cut far away from the one
            // before without soon repeating a direction. The tilt swings between -0.9 and 0.9, so
            // the cuts also rise and fall.
            float at = 0.16f + 0.078f * k, turn = k * 2.4f, tilt = 0.9f * MathF.Sin(k * 1.9f);
            var way = new Vector3(MathF.Cos(turn), tilt, MathF.Sin(turn));
            // Each cut is drawn twice on the same path: a narrow pale core, and below it a wider,
            // longer layer in the main colour that stays 0.1 longer as an afterglow.
            yield return Cut(at, way, 0.36f, 7, 62, p.Hot.To(0xFFFFFF, 0.5f)).Hot();
            yield return Cut(at, way, 0.46f, 13, 72, p.Main);
            // Every second cut gets a glint, 7 in all. Its height follows the tilt, between 4.5
            // and 13.5.
            if (k % 2 == 0) yield return Flare("glint", 0.2f, Flash(p.Hot, p.Main, 1), Sizes((0, 5, 5), (0.3f, 16, 16), (1, 4, 4)), 9 + 5 * tilt,
                at + 0.05f).Hot();
        }
        // Adding to the delay, instead of setting it, keeps the timing of the cuts among
        // themselves: a layer with a delay of 0.1 starts at 1.35.
        foreach (var e in WeaponHits.CrossedCuts(p, 2.4f).Lifted(10)) yield return e with { Delay = e.Delay + last };
        yield return Floor("shock", 0.5f, Flash(p.Hot, p.Main, 1), Grow(12, 66), 0.5f, last + 0.08f).Hot();
        yield return Streaks("streak", 14, 50, 110, 360, 0.4f, Flash(p.Hot, p.Main, 1), Sizes((0, 1.6f, 8), (0.4f, 2.4f, 20), (1, 0.4f, 10)), 10,
            last + 0.08f).Hot();

        // The direction of the cut is given through its velocity, along which the picture is
        // turned, so way must not be zero. Its length comes from the size keys, not from the
        // speed: for 62 it opens from 12.4 to 62 in the first fifth of its life, then stretches to
        // 71 while its width shrinks to 15 percent.
        static Emitter Cut(float at, Vector3 way, float life, float wide, float length, Tone tone) =>
            Flare("streak", life, Held(tone, 1),
                Sizes((0, wide, length * 0.2f), (0.2f, wide, length), (1, wide * 0.15f, length * 1.15f)), 10, at) with
            {
                Billboard = false, Vbillboard = true, Vel = way * 8
            };
    }
}
