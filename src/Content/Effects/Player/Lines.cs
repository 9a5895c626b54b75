/*
 * Builds and draws the particles that are shown as strips: ribbons, trails and pipes. The Build
 * methods store timing and placement in particles; the Draw methods work out points along a line
 * and hand them to Surfaces.Strip with functions for width and colour. Ribbons and pipes are
 * placed with the current pose, whereas a trail asks the spawn's Host for past poses and so needs
 * no stored history.
 */
using static EffectArt.Courses;
using static EffectArt.Turns;

namespace EffectArt;

/// <summary>Link pipes: ribbons along a way, trails behind a moving effect, straight pipes.</summary>
public sealed partial class EffectPlayer
{
    void BuildRibbon(Emitter em, int i, WayClip way, float life, float peak)
    {
        float span = MathF.Max(MathF.Max(way.Duration, 0.45f), life);
        Add(new()
        {
            Def = em, Emitter = i, Kind = ParticleKind.Ribbon, Way = way, Base = Origin(em), Rotation = OwnTurn(em), Peak = peak, Delay = em.Delay,
            Life = span, Cycle = span, Boost = LineBoost(em)
        }, span);
    }

    /// <summary>
    /// Makes at most three trails, and none for a count of zero. The phases of three are 0, 1/3 and
    /// 2/3, which DrawTrail turns into 120 degrees between them.
    /// </summary>
    void BuildTrails(Emitter em, int i, float life, float window, float peak)
    {
        int copies = Math.Min(em.EmitCount, 3);
        for (int c = 0; c < copies; c++)
            Add(new()
            {
                Def = em, Emitter = i, Kind = ParticleKind.Trail, Copy = c, Base = Origin(em), Rotation = OwnTurn(em), Peak = peak, Delay = em.Delay,
                Phase = (float)c / copies,
                Life = MathF.Max(life, window), Cycle = MathF.Max(0.35f, window), Boost = LineBoost(em),
            }, MathF.Max(life, 0.28f));
    }

    static float LineBoost(Emitter em) => em.Additive && em.ColorBoost > 1.5f ? 1.995f : 1.16f;

    void DrawRibbon(in Moment now, Particle p, float u)
    {
        var way = p.Way!;
        var keys = way.Keys;
        bool wide = _family == Family.Harmony;
        // A looping way counts as closed when its ends lie less than 1.5 apart; only then may the
        // ribbon run across the seam.
        bool closed = _spawn.Loop && keys.Length > 3
            && Vector3.Distance(new(keys[0].X, keys[0].Y, keys[0].Z), new(keys[^1].X, keys[^1].Y, keys[^1].Z)) < 1.5f;
        // On a closed way the tail may fall below zero and is wrapped point by point: a head at
        // 0.2 has its tail at -0.42, which reads as 0.58. On an open way it stops at 0, so the
        // ribbon grows out of the start.
        float head = _spawn.Loop ? u - MathF.Floor(u) : u, tail = closed ? head - (wide ? 0.985f : 0.62f) : MathF.Max(head - 0.62f, 0);
        Span<Vector3> points = stackalloc Vector3[wide ? 64 : Math.Clamp(keys.Length, 10, 28)];
        for (int j = 0; j < points.Length; j++)
        {
            float v = tail + (head - tail) * j / (points.Length - 1);
            if (closed) v -= MathF.Floor(v);
            var at = Way(way, v).Position;
            if (p.Def.SpherePos is { } s && ((Vector3)s).LengthSquared() > 0.01f)
            {
                // Winds the ribbon around its way, with emitters a quarter turn apart.
                float a = 14 * v + p.Emitter * MathF.PI / 2;
                at += new Vector3(0.65f * s.X * MathF.Cos(a), 0.35f * s.Y * MathF.Sin(1.3f * a + p.Emitter), 0.65f * s.Z * MathF.Sin(a));
            }
            points[j] = now.Pose.Point(p.Base + (wide ? OnHarmonyRing(at) + new Vector3(0, 0.85f, 0) : Vector3.Transform(at, p.Rotation)));
        }
        // The limits apply after scaling; a size of 0.1 or less falls back to 1.05, which ignores
        // the scale.
        float size = Size(p.Def.ScaleKeys, u).X * _spawn.Scale, width = size > 0.1f ? Math.Clamp(1.15f * size, 0.65f, 3.2f) : 1.05f;
        var c = Colour(p.Def.ColorKeys, u, _spawn.Tint, p.Peak);
        if (wide)
            Surfaces.Strip(now, p, points, s => _spawn.Scale * Along(s, (0, 2.4f), (0.2f, 6.2f), (0.8f, 6.8f), (1, 2.6f)), s => c with
            {
                W = 0.8f * Along(s, (0, 0.35f), (0.24f, 0.9f), (0.82f, 1), (1, 0.4f))
            });
        else Surfaces.Strip(now, p, points, s => width * (0.25f + 0.75f * s), _ => c);
    }

    void DrawTrail(in Moment now, Particle p, float u)
    {
        const int steps = 22;
        // Sets how far back the trail reaches. At 0.42 seconds the 21 gaps are 0.02 seconds each.
        float seconds = Math.Clamp(p.Def.Life, 0.18f, 0.45f);
        Span<Vector3> points = stackalloc Vector3[steps];
        int n = 0;
        for (int j = 0; j < steps; j++)
        {
            float then = now.Time - seconds * j / (steps - 1);
            // Time before the start is not sampled, so a young trail has fewer points. At time
            // zero there is just one, and Strip draws nothing.
            if (then < 0) break;
            // The point also circles the host at 420 degrees a second, which gives a spiral when
            // the host moves along the axis.
            points[n++] = _spawn.Host(then).Point(p.Base + Vector3.Transform(new(0.45f, 0.25f, 0), Turn(420 * then + 360 * p.Phase, Vector3.UnitZ)));
        }
        var size = Size(p.Def.ScaleKeys, 0.25f);
        float most = MathF.Max(size.X, size.Y), width = most > 0.15f ? Math.Clamp(0.45f * most, 0.45f, 3.2f) : 1.15f;
        var c = Colour(p.Def.ColorKeys, u, _spawn.Tint, p.Peak);
        Surfaces.Strip(now, p, points[..n], s => width + (0.06f - width) * s, _ => c);
    }

    void DrawPipe(in Moment now, Particle p, float u)
    {
        var d = p.Velocity.LengthSquared() > 0.05f ? Vector3.Normalize(p.Velocity) : Vector3.UnitY;
        Span<Vector3> points = stackalloc Vector3[8];
        // The sine lets the pipe grow from nothing to full length at half its life and shrink
        // again. A speed of 10 and a life of 2 give a full length of 9.
        float length = Math.Clamp(0.45f * p.Velocity.Length() * p.Life, 4, 22) * MathF.Sin(MathF.PI * u),
            width = Math.Clamp(0.4f * Size(p.Def.ScaleKeys, u).X * _spawn.Scale, 0.4f, 3.5f);
        for (int j = 0; j < 8; j++) points[j] = now.Pose.Point(p.Base + d * (length * j / 7));
        var c = Colour(p.Def.ColorKeys, u, _spawn.Tint, p.Peak);
        Surfaces.Strip(now, p, points, s => width + (0.08f - width) * s, _ => c);
    }
}
