/*
 * Adjusts a few effects that are recognised by a word in their path. FamilyOf turns the path into
 * a Family, and the other methods switch on _family: some return a changed count, boost, opacity,
 * size or time, while FamilyPlace rewrites the particle it is given. Many cases are keyed by
 * emitter number, so reordering the emitters of such an effect hands these rules to other
 * emitters. BuildFlames and DrawFlame work as a pair: the first stores place and phase in flame
 * particles, the second bends a strip from them at each draw.
 */
using static EffectArt.Courses;
using static EffectArt.Turns;

namespace EffectArt;

/// <summary>Fixed effects that the game knows by name: it places, moves or multiplies their emitters by number.</summary>
public sealed partial class EffectPlayer
{
    /// <summary>
    /// None has to stay first: it is the zero value, which FamilyOf yields when no word matches.
    /// </summary>
    enum Family { None, LevelUp, WeaponGlow, ReturnScroll, ReturnScrollUse, Berserk, Harmony }

    /// <summary>
    /// The first match wins, so the longer item_returnscroll_use must stand before
    /// item_returnscroll, which is contained in it and would otherwise claim both.
    /// </summary>
    static readonly (string Word, Family Family)[] Families =
    [
        ("system_levelup", Family.LevelUp), ("system_rare", Family.WeaponGlow), ("system_enchant", Family.WeaponGlow),
        ("item_returnscroll_use", Family.ReturnScrollUse),
        ("item_returnscroll", Family.ReturnScroll), ("system_hwan", Family.Berserk), ("water_harmony_keep", Family.Harmony),
    ];

    static Family FamilyOf(string path) => Families.FirstOrDefault(f => path.Contains(f.Word, StringComparison.OrdinalIgnoreCase)).Family;

    /// <summary>
    /// Returns how many particles emitter i gets; the usual number passes through unless a case
    /// replaces it. The LevelUp and ReturnScroll cases ignore the emitter's own count.
    /// </summary>
    int FamilyCount(Emitter em, int i, WayClip? way, int usual)
    {
        int n = em.EmitCount;
        bool many = n > 1;
        switch (_family)
        {
            case Family.LevelUp when i is 3 or 4: return i == 3 ? 32 : 20;
            case Family.ReturnScroll when i is 0 or 1 or 6: return i == 0 ? 18 : i == 1 ? 12 : 6;
            // The count rises in steps: 17 gives 19, 18 gives 31, 35 gives 39 and 50 gives 55.
            case Family.Harmony when _spawn.Loop && way != null && many: return n < 18 ? 19 : n < 35 ? 31 : n < 50 ? 39 : 55;
            case Family.WeaponGlow when many: return Math.Min(n, way != null ? 16 : 22);
            case Family.Berserk when _spawn.Loop && (many || em.Vbillboard):
                // Estimates how many particles are alive at once as life over interval: a life of
                // 0.5 with an interval of 0.1 gives 5, hence 3 for a Vbillboard and 4 otherwise.
                // An interval near zero would blow up the quotient, so the emit count stands in
                // for it.
                float alive = em.EmitInterval > 0.01f ? MathF.Round(MathF.Max(em.Life, 0.12f) / em.EmitInterval) : n;
                return em.Vbillboard ? alive > 2 ? 3 : 2 : alive < 4 ? 3 : 4;
            default: return way != null ? Math.Min(usual, n > 14 ? 10 : 6) : usual;
        }
    }

    /// <summary>
    /// Null means that the family has no boost of its own to offer, as for every emitter that is
    /// not additive.
    /// </summary>
    float? FamilyBoost(Emitter em) => !em.Additive ? null : _family switch
    {
        Family.LevelUp => 3.25f,
        Family.ReturnScroll or Family.ReturnScrollUse => 2.25f,
        Family.Berserk => em.Vbillboard ? 2.55f : 2.05f,
        Family.Harmony => 2.35f,
        Family.WeaponGlow => Named(em, "circle_double", "color_hall", "oura_18", "oura_19", "01blurred") ? 3.25f : 2.65f,
        _ => null,
    };

    /// <summary>
    /// Raises opacity but keeps it within a ceiling. For Berserk, 0.6 becomes 0.96 and is then held
    /// at 0.86.
    /// </summary>
    float FamilyAlpha(Particle p, float a) => _family switch
    {
        Family.LevelUp => Math.Clamp(a * (p.Emitter is 0 or 1 or 12 ? 1.75f : p.Emitter is 3 or 4 ? 1.05f : 1.25f), 0, 1),
        Family.WeaponGlow => Math.Clamp(1.52f * a, 0, 1),
        Family.Berserk => MathF.Min(1.6f * a, 0.86f),
        Family.Harmony => p.Def.Ybillboard ? MathF.Min(1.75f * a, 0.92f) : Math.Clamp(1.15f * a, 0, 1),
        _ => a,
    };

    /// <summary>
    /// Harmony's Ybillboards are stretched into tall shapes: 4 by 4 becomes 5.8 by 9, because the
    /// height has a floor of 9. For weapon glows the picture's name picks the factor, and smoke or
    /// blurred is tested before shine, circle and basic.
    /// </summary>
    Vector3 FamilySize(Particle p, Vector3 s) => _family switch
    {
        Family.Harmony => p.Def.Ybillboard ? new(Math.Clamp(1.45f * s.X, 3, 10.2f), Math.Clamp(0.56f * s.Y, 9, 26), s.Z) : s * 1.15f,
        Family.WeaponGlow when p.Kind == ParticleKind.Quad =>
            s * (Named(p.Def, "smoke", "blurred") ? 0.94f : Named(p.Def, "shine", "circle", "basic") ? 0.88f : 0.84f),
        _ => s,
    };

    /// <summary>
    /// Holds two LevelUp emitters still at time zero until their wait is over, then lets them move:
    /// emitter 0 at age 2 has moved for 0.167 seconds.
    /// </summary>
    float MovingTime(Particle p, float age) =>
        _family == Family.LevelUp && p.Emitter is 0 or 6 ? MathF.Max(age - (p.Emitter == 0 ? 1.833f : 0.133f), 0) : age;

    /// <summary>
    /// Overwrites the particle's start and motion, so values set earlier survive only where a case
    /// leaves them alone. The order of the cases matters: the guarded ones for emitter 0 and for
    /// Berserk's Vbillboards must come before the broader ones below them.
    /// </summary>
    void FamilyPlace(Particle p, int count)
    {
        switch (_family)
        {
            case Family.LevelUp:
                PlaceLevelUp(p);
                break;
            case Family.ReturnScroll:
                PlaceReturnScroll(p, count);
                break;
            case Family.ReturnScrollUse when p.Emitter == 0:
                p.Base = new(0, 0.25f, 0);
                p.Velocity = p.Acceleration = default;
                break;
            case Family.ReturnScrollUse:
                // Lifts only low particles, to one of three levels: emitter 1 to 1.1, emitter 2 to
                // 1.55, emitter 3 to 0.65.
                if (p.Base.Y < 0.6f) p.Base.Y = 0.65f + 0.45f * (p.Emitter % 3);
                break;
            case Family.Berserk when p.Def.Vbillboard && p.Kind == ParticleKind.Quad:
                PlaceBerserkSpark(p, count);
                break;
            // Slow and sinking quads alike get a rise of 4.5; their sideways speed is kept.
            case Family.Berserk when _spawn.Loop && p.Kind == ParticleKind.Quad && p.Velocity.Y < 3.5f:
                p.Velocity.Y = 4.5f;
                break;
            case Family.Harmony:
                PlaceHarmony(p);
                break;
        }
    }

    static void PlaceLevelUp(Particle p)
    {
        int i = p.Emitter;
        if (i is 0 or 1 or 5 or 6 or 7 or 8 or 10 or 14) p.Base.Y = MathF.Max(p.Base.Y, 0.2f);
        // The remainder spreads the heights: emitters 9 and 13 land at 0.73, 2 at 0.91 and 11 at
        // 1.09.
        if (i is 2 or 9 or 11 or 13) p.Base.Y = 0.55f + 0.18f * (i % 4);
        if (i == 12) p.Base = new(0, 70, 0);
    }

    /// <summary>
    /// Emitters 0 and 1 form rings of columns, the other numbers below 10 sit on the axis, and
    /// higher ones keep their base. The rings divide by count, so it must not be zero.
    /// </summary>
    static void PlaceReturnScroll(Particle p, int count)
    {
        int i = p.Emitter, c = p.Copy;
        if (i is 0 or 1)
        {
            // Even steps around the circle plus a scatter per copy: 18 copies stand 20 degrees
            // apart before the scatter. Each use of Chance.Of has its own factors, so that angle,
            // radius, height and speed don't follow one another.
            float turn = 360f * c / count + (i == 0 ? 28 * Chance.Of(31 * c + 7) : 22 * Chance.Of(23 * c + 5)),
                r = i == 0 ? 1.6f + 6.6f * Chance.Of(19 * c + 3) : 3.2f + 6 * Chance.Of(37 * c + 13);
            var (sin, cos) = MathF.SinCos(turn * Degree);
            p.Base = new(r * cos, i == 0 ? 0.8f + 5.7f * Chance.Of(47 * c + 11) : 16.5f + 7 * Chance.Of(53 * c + 17), r * sin);
            p.Velocity = new(0, i == 0 ? 15 + 17 * Chance.Of(61 * c + 13) : 22 + 16 * Chance.Of(71 * c + 19), 0);
        }
        else if (i < 10) p.Base = new(0, i switch { 2 => 0.25f, 5 => 0.65f, 6 => 7.2f, 7 => 1, 9 => 2.15f, _ => 0.3f }, 0);
        if (i is 2 or 6 or 7) p.Velocity = new(0, i == 2 ? 0 : i == 6 ? -6.5f : 14.5f, 0);
        // These emitters keep a constant speed, so an acceleration set before is cleared.
        if (i is 0 or 1 or 2 or 6 or 7) p.Acceleration = default;
    }

    static void PlaceBerserkSpark(Particle p, int count)
    {
        int i = p.Emitter, c = p.Copy;
        // Copies share the circle evenly, three of them 120 degrees apart, and each emitter starts
        // 67 degrees further on.
        float a = (67 * i + 360f * c / count + 38 * (Chance.Of(41 * i + 19 * c) - 0.5f)) * Degree, far = 2.05f + 1.5f * Chance.Of(23 * i + 17 * c);
        // The vertical part is chosen first, and flat completes it to a unit direction: 0.6 up
        // leaves 0.8 sideways. The floor of 0.12 keeps the root real and some sideways motion
        // alive.
        float up = (0.2f + 0.68f * Chance.Of(31 * i + 17 * c)) * (Chance.Of(67 * i + 29 * c) >= 0.45f ? 1 : -1),
            flat = MathF.Sqrt(MathF.Max(1 - up * up, 0.12f)), b = a + 0.65f * (Chance.Of(53 * i + 37 * c) - 0.5f);
        p.Base = new(far * MathF.Cos(a), 6.8f * Chance.Of(89 * i + 13 * c) - 2, far * MathF.Sin(a));
        p.Velocity = Vector3.Normalize(new(MathF.Cos(b) * flat, up, MathF.Sin(b) * flat))
            * (p.Def.ConeVel is { Y: > 0.2f } cone ? Math.Clamp(0.65f * cone.Y, 1, 2.8f) : 1.5f);
    }

    /// <summary>
    /// Pulls particles into a narrow box around the middle. Billboards are mirrored above the
    /// ground, while others are only capped at 0.6 and may stay below zero. The vertical speed
    /// loses its sign, so -1 becomes a rise of 1.
    /// </summary>
    static void PlaceHarmony(Particle p)
    {
        float wide = p.Def.Ybillboard ? 1.2f : 2.1f;
        ref var at = ref p.Base;
        at = new(Math.Clamp(at.X, -wide, wide), p.Def.Billboard ? Math.Clamp(MathF.Abs(at.Y), 0.4f, 2.2f) : MathF.Min(at.Y, 0.6f),
            Math.Clamp(at.Z, -wide, wide));
        p.Velocity = new(p.Velocity.X * 0.22f, Math.Clamp(MathF.Abs(p.Velocity.Y), 0.3f, p.Def.Ybillboard ? 1.4f : 2.5f), p.Velocity.Z * 0.22f);
    }

    /// <summary>The way, widened to a circle of 60.</summary>
    static Vector3 OnHarmonyRing(Vector3 step)
    {
        // Only the horizontal direction is stretched: (3, 2, 4) becomes (36, 2, 48). Steps of
        // length 1 or less are returned as they are, since normalising a zero vector would give
        // NaN.
        var flat = step with { Y = 0 };
        return flat.Length() > 1 ? Vector3.Normalize(flat) * 60 + new Vector3(0, step.Y, 0) : step;
    }

    /// <summary>Spreads the particles of a weapon's glow along its blade.</summary>
    static Vector3 OnBlade(int n, float age, float cycle, (Vector3 From, Vector3 To) blade)
    {
        // Each cycle moves the particle 0.37 of the blade onward, and dropping the whole part
        // brings it back to the start: 0.9 goes to 1.27, then 0.27.
        float way = Chance.Of(29 * n + 7) + 0.37f * cycle, off = 0.16f + 0.42f * Chance.Of(17 * n + 5);
        way -= MathF.Floor(way);
        var (sin, cos) = MathF.SinCos(MathF.Tau * Chance.Of(43 * n + 11) + 2.1f * age);
        // The two ends of the blade must differ, or this gives NaN.
        var d = Vector3.Normalize(blade.To - blade.From);
        // A nearly upright blade is almost parallel to UnitY and the cross product would vanish,
        // so UnitZ serves as the helper axis there.
        var a = Vector3.Normalize(Vector3.Cross(d, MathF.Abs(d.Y) >= 0.9f ? Vector3.UnitZ : Vector3.UnitY));
        var b = Vector3.Normalize(Vector3.Cross(d, a));
        return Vector3.Lerp(blade.From, blade.To, way) + off * (cos * a + sin * b) + 0.32f * age * d;
    }

    void BuildFlames(Emitter em, int i, float life, float peak)
    {
        for (int j = 0; j < 2; j++)
        {
            // The two flames of an emitter stand on opposite sides: emitter 1 has them at 67 and
            // 247 degrees.
            var (sin, cos) = MathF.SinCos((67 * i + 180 * j) * Degree);
            float span = MathF.Max(life, 0.36f);
            _particles.Add(new()
            {
                Def = em, Emitter = i, Kind = ParticleKind.Flame, Copy = j,
                Base = Origin(em) + new Vector3(0.65f * cos, -0.5f, 0.65f * sin), Peak = peak,
                Phase = (0.5f * i + j) * 0.5f, Delay = em.Delay, Life = span, Cycle = span, Boost = 2.1f,
            });
        }
    }

    /// <summary>
    /// Builds the flame anew from the clock and the particle's phase, with no state kept between
    /// draws. The height swings between 6.8 and 10.2 before scaling.
    /// </summary>
    void DrawFlame(in Moment now, Particle p)
    {
        float turn = MathF.Tau * p.Phase + 1.1f * p.Emitter + 2.4f * p.Copy, time = now.Time,
            tall = 3.4f * (0.5f * MathF.Sin(5.2f * time + turn) + 0.5f) + 6.8f, size = _spawn.Scale;
        Span<Vector3> points = stackalloc Vector3[10];
        for (int j = 0; j < points.Length; j++)
        {
            // The sway grows with the square of the height, so the root stays fixed while the tip
            // swings by up to 1.25.
            float s = j / 9f, wild = 1.25f * s * s;
            points[j] = now.Pose.Point(p.Base + size
                * new Vector3(wild * MathF.Sin(turn + 7.8f * time - 4.4f * s), tall * s, wild * MathF.Cos(1.3f * turn + 6.9f * time - 3.9f * s)));
        }
        var keys = p.Def.ColorKeys;
        float width = Math.Clamp(0.56f * Size(p.Def.ScaleKeys, 0).X, 1.3f, 4.2f) * size;
        // Opacity is sampled near the start and at 0.72 of the colour keys. The lower sample
        // counts as at least 0.52, so the foot reaches 0.754 or more even where the keys are
        // transparent.
        float low = Alpha(0.02f, 0.52f, 1.45f), high = Alpha(0.72f, 0, 1.25f);
        // The colour keys are read along the flame's height here, not over its life.
        Surfaces.Strip(now, p, points, s => width * Along(s, (0, 0.8f), (0.22f, 1), (0.62f, 0.45f), (1, 0.04f)),
            s => Colour(keys, s < 0.35f ? s * 0.9f + 0.02f : s, _spawn.Tint, p.Peak) with
            {
                W = Along(s, (0, 0), (0.22f, low), (0.75f, high), (1, 0))
            });

        float Alpha(float u, float least, float by) => Math.Clamp(MathF.Max(Colour(keys, u, _spawn.Tint, p.Peak).W, least) * by, 0, 1);
    }

    /// <summary>
    /// An emitter without a picture matches no word.
    /// </summary>
    static bool Named(Emitter em, params string[] words) => words.Any(w => em.Tex?.Contains(w, StringComparison.OrdinalIgnoreCase) == true);
}
