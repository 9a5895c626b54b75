/*
 * Updates particles that are drawn as lines: UpdateLinkPipe hands each one to the code for a
 * trail, a clip ribbon, a flame or a straight beam. BuildHwanFlames sets widths, colours and
 * phases of the flames once, and UpdateFlame then only moves their points and sets the overall
 * fade. UpdatePipe keeps nothing between calls: it works out its beam anew from flight, scale keys
 * and share of life.
 */
namespace Client;

// Straight beams, and the flames that rise from who has gone berserk.
public sealed partial class QelEfpGraphInstance
{
    void UpdateLinkPipe(RuntimeParticle it, in Moment now, float e, float u)
    {
        // The first match wins, so a trail stays a trail even if it has a clip. A clip with a
        // single key has no path for a ribbon and falls through to flame or beam.
        if (it.Trail) UpdateTrail(it, now, e, u);
        else if (it.BanClip is { keys.Length: > 1 }) UpdateBanRibbon(it, e, u, now.Fade);
        else if (it.IsHwanRisingFlame) UpdateFlame(it, now);
        else UpdatePipe(it, now, u);
    }

    void BuildHwanFlames(Emission em)
    {
        var def = em.Def;
        float life = MathF.Max(em.Life, 0.36f), size = SampleScale(def.scaleKeys, 0).X;
        // The two flames stand 180 degrees apart and half a phase from each other, so they don't
        // sway alike: emitter 1 gets a PhaseNorm of 0.25 and 0.75.
        for (int j = 0; j < 2; j++)
        {
            var line = MakeLine($"EfpHwanFlame_{em.Index}_{j}", 10);
            line.CornerVertices = 2;
            line.WidthScale = Math.Clamp(0.56f * size, 1.3f, 4.2f) * _scaleMult;
            var it = new RuntimeParticle
            {
                Def = def,
                EmitterIdx = em.Index,
                SymCopyIdx = j,
                Go = line.Node,
                Line = line,
                Band = new(line),
                IsLinkPipe = true,
                IsHwanRisingFlame = true,
                BasePos = GetBaseOffset(def) + Around(67 * em.Index + 180 * j, 0.65f, -0.5f),
                PhaseNorm = (0.5f * em.Index + j) * 0.5f,
                PartLife = life,
                CycleSpan = life,
                SpawnDelay = def.delay,
                LoopDelay = def.delay,
                MaxColorAlpha = em.PeakAlpha,
            };
            line.Material = MaterialOf(em, 2.1f);
            var (c0, c1, c2) = (ColorAt(it, 0.02f), ColorAt(it, 0.35f), ColorAt(it, 0.72f));
            it.Band.SetWidths((0, 0.5f), (0.4f, 1), (0.62f, 0.45f), (1, 0.04f));
            it.Band.SetColors((0, c0), (0.35f, c1), (0.72f, c2), (1, ColorAt(it, 1)));
            it.Band.SetAlphas((0, 0), (0.5f, MathF.Max(c0.A, 0.52f) * 1.45f), (0.75f, c2.A * 1.25f), (1, 0));   // a sharp foot would look cut out
            _items.Add(it);
        }
        if (em.Index != 0 || !IsAttached) return;
        var run = MakeTrail(em, "EfpHwanRunTrail_0", em.IsAdditive ? 2.45f : -1);
        (run.Trail.Time, run.Trail.LeastDistance, run.PhaseNorm) = (0.62f, StridesApart, 0.25f);
        LookOfHwanTrail(run, Math.Clamp(0.65f * size, 1.85f, 3));
    }

    void UpdateFlame(RuntimeParticle it, in Moment now)
    {
        float t = now.Time, phase = MathF.Tau * it.PhaseNorm + 1.1f * it.EmitterIdx + 2.4f * it.SymCopyIdx;
        // Swings between 6.8 and 10.2, before _scaleMult.
        float height = 3.4f * (0.5f * MathF.Sin(5.2f * t + phase) + 0.5f) + 6.8f;
        var line = it.Line;
        for (int j = 0; j < line.PointCount; j++)
        {
            // The square holds the foot still and leaves the sway to the tip: 0 at the bottom,
            // about 0.31 halfway, 1.25 at the top. Dividing by PointCount - 1 needs at least two
            // points.
            float s = j / (line.PointCount - 1f), wild = 1.25f * s * s;
            line[j] = it.BasePos + new Vector3(
                wild * MathF.Sin(phase + 7.8f * t - 4.4f * s), height * s, wild * MathF.Cos(1.3f * phase + 6.9f * t - 3.9f * s)) * _scaleMult;
        }
        line.Color = Color.White.WithAlpha(now.Fade);
    }

    /// <summary>A beam along its flight, which grows and shrinks once.</summary>
    void UpdatePipe(RuntimeParticle it, in Moment now, float u)
    {
        var line = it.Line;
        (line.StartWidth, line.EndWidth) = (Math.Clamp(0.4f * SampleScale(it.Def.scaleKeys, u).X * _scaleMult, 0.4f, 3.5f), 0.08f);
        var way = it.Vel.LengthSquared() > 0.05f ? Vectors.Normalize(it.Vel) : Vector3.UnitY;
        // Half a sine wave: no length at birth and death, all of it at u = 0.5. A speed of 20 with
        // a PartLife of 1 gives 9; a particle that hardly moves gets the least, 4, straight up.
        way *= MathF.Sin(MathF.PI * u) * Math.Clamp(0.45f * it.Vel.Length() * it.PartLife, 4, 22);
        for (int j = 0; j < line.PointCount; j++) line[j] = it.BasePos + way * (j / (line.PointCount - 1f));
        line.Color = ColorAt(it, u, now.Fade);
    }
}
