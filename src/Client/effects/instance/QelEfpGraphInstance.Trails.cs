/*
 * Hangs trail renderers on an effect and moves their nodes, so that the renderer draws the streak
 * behind them. BuildTrails decides on the number of trails, their time, width and phase, with
 * MakeTrail creating the node and adding the particle to _items. Each frame's work is in
 * UpdateTrail, which sways the node around its base position and sets the colour. Bolts and Hwan
 * have a LiveBand with their colours; the plain trails are coloured as a whole.
 */
using static Client.EffectFamily;

namespace Client;

// Streaks behind what moves.
public sealed partial class QelEfpGraphInstance
{
    /// <summary>Who stands and breathes leaves no trail.</summary>
    const float StridesApart = 1.2f;

    bool IsBoltTrail => Is(WizardFireBoltA) || Is(WizardFireBoltB) || Is(WizardLightBolt);

    void BuildTrails(Emission em, int emitterCount)
    {
        var def = em.Def;
        int i = em.Index, n = Math.Max(def.emitCount, 1);
        // The families named here get one trail however many clones are authored; the others get
        // one for each clone, up to three.
        int copies = IsBoltTrail || Is(HawkAttach) || Is(WaterHealLine) || Is(WaterJuhwaShot) || Is(Hwan) ? 1 : Math.Min(n, 3);
        for (int c = 0; c < copies; c++)
        {
            var it = MakeTrail(em, $"EfpTrail_{i}_{c}", TrailBoost(em));
            it.Trail.Time = Is(Hwan) ? 0.62f : Is(WizardFireBoltB) ? 0.42f : Is(WizardFireBoltA) ? 0.28f : Is(WizardLightBolt) ? 0.45f
                : Math.Clamp(em.Life, Is(HawkAttach) ? 0.26f : 0.18f, Is(HawkAttach) ? 0.42f : 0.45f);
            it.Trail.LeastDistance = Is(WizardLightBolt) ? 4.2f : Is(Hwan) ? StridesApart : 0.14f;
            if (Is(Hwan)) LookOfHwanTrail(it, Math.Clamp(2.85f * SampleScale(def.scaleKeys, 0.25f).X, 1.85f, 3.1f));
            else if (IsBoltTrail) LookOfBoltTrail(it, em.IsAdditive);
            else (it.Trail.StartWidth, it.Trail.EndWidth) = (PlainTrailWidth(em), 0.06f);
            // Sets trails of neighbouring emitters side by side: X goes through -1, 0, 1 and Y
            // through -0.5, 0.5. Emitter 5 gets (1, 0.5), which the families below scale to their
            // size.
            var pair = new Vector3(i % 3 - 1, (i & 1) - 0.5f, 0);
            if (Is(HawkAttach)) it.BasePos += pair * new Vector3(0.28f, 0.16f, 0);
            if (Is(WaterJuhwaShot)) it.BasePos += pair * new Vector3(0.65f, 0.55f, 0);
            // The phase keeps trails apart in their sway. It comes from the emitter where each
            // emitter has one trail, as with fire bolt emitters 8, 9 and 10 at 0, 1/3 and 2/3, and
            // otherwise from the copy.
            it.PhaseNorm = Is(HawkAttach) ? (float)i / Math.Max(emitterCount, 1) : Is(WizardFireBoltB) ? (i - 8) % 3 / 3f : (float)c / copies;
            if (!_isDurationForced) LastUntil(MathF.Max(em.Life, 0.28f) + def.delay);
        }
    }

    /// <summary>
    /// The particle is already in _items when this returns; the caller still has to set time, width
    /// and phase.
    /// </summary>
    RuntimeParticle MakeTrail(Emission em, string name, float boost)
    {
        var trail = MakeChild(name).Add<TrailRenderer>();
        trail.CastsShadow = false;
        var it = new RuntimeParticle
        {
            Def = em.Def,
            EmitterIdx = em.Index,
            Go = trail.Node,
            Trail = trail,
            IsLinkPipe = true,
            BasePos = GetBaseOffset(em.Def),
            PartLife = MathF.Max(em.Life, em.Window),
            CycleSpan = MathF.Max(0.35f, em.Window),
            SpawnDelay = em.Def.delay,
            LoopDelay = em.Def.delay,
            MaxColorAlpha = em.PeakAlpha,
        };
        trail.Material = MaterialOf(em, boost);
        _items.Add(it);
        return it;
    }

    /// <summary>
    /// The first condition that holds wins. Blending is asked first, so a trail that isn't additive
    /// gets -1 in whatever family.
    /// </summary>
    float TrailBoost(Emission em) => 0 switch
    {
        _ when !em.IsAdditive => -1,
        _ when Is(Hwan) => 2.45f,
        _ when Is(WizardLightBolt) => Is(WizardLightBoltC) ? 2.18f : 2.08f,
        _ when Is(WizardFireBoltA) || Is(WizardFireBoltB) || Is(HawkAttach) || Is(WaterHealLine) || Is(WaterJuhwaShot) => 1.9f,
        _ => -1,
    };

    float PlainTrailWidth(Emission em)
    {
        if (Is(HawkAttach)) return em.IsAdditive ? 0.62f : 0.95f;
        if (Is(WaterHealLine)) return 1.55f;
        if (Is(WaterJuhwaShot)) return 1.45f;
        var size = SampleScale(em.Def.scaleKeys, 0.25f);
        float most = MathF.Max(size.X, size.Y);
        // Takes 0.45 of the larger side, within limits: 4 gives 1.8 and 10 gives 3.2. A size up to
        // 0.15 says too little, and 1.15 is used instead.
        return most > 0.15f ? Math.Clamp(0.45f * most, 0.45f, 3.2f) : 1.15f;
    }

    void LookOfHwanTrail(RuntimeParticle it, float width)
    {
        var (c0, c1, c2) = (ColorAt(it, 0.02f), ColorAt(it, 0.24f), ColorAt(it, 0.52f));
        it.Band = new(it.Trail);
        it.Trail.WidthScale = width * _scaleMult;
        it.Trail.CapVertices = 3;
        it.Trail.CornerVertices = 2;
        // These are shares of WidthScale. The band thins out and fades towards 1, the other way
        // round from the ribbons, whose faint end is 0.
        it.Band.SetWidths((0, 1), (0.35f, 0.88f), (0.72f, 0.52f), (1, 0.04f));
        it.Band.SetColors((0, c0), (0.35f, c1), (0.72f, c2), (1, ColorAt(it, 1)));
        // The lower limits keep the streak visible where the authored colours are faint: an alpha
        // of 0.2 at the start counts as 0.78 and becomes 0.975.
        it.Band.SetAlphas(
            (0, MathF.Max(c0.A, 0.78f) * 1.25f), (0.35f, MathF.Max(c1.A, 0.62f) * 1.2f), (0.72f, MathF.Max(c2.A, 0.34f) * 1.15f), (1, 0));
    }

    void LookOfBoltTrail(RuntimeParticle it, bool isLight)
    {
        bool isBig = Is(WizardFireBoltB), isLightning = Is(WizardLightBolt);
        var (c0, c1, c2) = isBig
            ? (ColorAt(it, 0.05f), ColorAt(it, 0.32f), ColorAt(it, 0.62f))
            : (ColorAt(it, 0.03f), ColorAt(it, 0.28f), ColorAt(it, 0.72f));
        // Additive lightning is made brighter and the other kind dimmer, so that the dark layer
        // doesn't cover the light one.
        float bright = isBig ? 1.35f : !isLightning ? 1.05f : isLight ? 1.3f : 0.78f;
        it.Band = new(it.Trail);
        it.Trail.WidthScale = (isBig ? 4.4f : isLightning ? LightningWidth(it.EmitterIdx) : 3.2f) * _scaleMult;
        if (isBig) it.Band.SetWidths((0, 0.72f), (0.08f, 1), (0.55f, 0.52f), (1, 0.05f));
        else if (isLightning) it.Band.SetWidths((0, 0.94f), (0.1f, 1), (0.68f, 0.62f), (1, 0.08f));
        else it.Band.SetWidths((0, 0.8f), (0.1f, 1), (0.55f, 0.48f), (1, 0.04f));
        it.Band.SetColors((0, c0), (0.3f, c1), (0.68f, c2), (1, ColorAt(it, 1)));
        it.Band.SetAlphas((0, c0.A * bright), (0.3f, c1.A * bright), (0.68f, c2.A * bright), (1, 0));
    }

    float LightningWidth(int emitter) => Is(WizardLightBoltC)
        ? emitter switch { 0 => 4.4f, 1 or 3 => 2, 2 => 2.8f, 4 => 2.2f, _ => 3.2f }
        : emitter switch { 0 => 3.2f, 1 => 2.4f, 2 => 1.5f, _ => 2.1f };

    void UpdateTrail(RuntimeParticle it, in Moment now, float e, float u)
    {
        // Once detached from the mover, these trails are no longer put back to their base position
        // or swayed; their colour still fades.
        bool isFree = _detachedFromMover && (Is(WizardFireBoltB) || Is(WizardLightBolt));
        if (!isFree) it.Go.LocalPosition = it.BasePos + TrailSway(it, now.Time, e);
        // With a band, the colours are already in it, so the line gets white and just the fade;
        // tinting it again would multiply the colour twice.
        it.Trail.Color = IsBoltTrail || Is(Hwan) ? Color.White.WithAlpha(now.Fade) : ColorAt(it, u, now.Fade);
    }

    Vector3 TrailSway(RuntimeParticle it, float t, float e)
    {
        int i = it.EmitterIdx;
        // Swings along one short slanted line, with emitters spread evenly over the period by
        // their phase.
        if (Is(HawkAttach)) return new Vector3(0.1f, 0.05f, 0) * MathF.Sin(9 * t + MathF.Tau * it.PhaseNorm);
        if (Is(WizardFireBoltA) || Is(Hwan)) return Vector3.Zero;   // a wide band that stirs on the spot would crumple
        // One and a half turns a second on a circle of radius 2.2, with the phases a third of a
        // turn apart.
        if (Is(WizardFireBoltB)) return Turned(540 * t + 360 * it.PhaseNorm, new(2.2f, 0, 0));
        if (Is(WizardLightBolt))
        {
            // The whole step is hashed, so the place holds for 0.05 seconds and then changes at
            // once.
            int step = (int)(20 * t);   // it jumps, as lightning does
            float far = (it.Def.spherePos is { x: > 0.5f } sphere ? sphere.x : 4) * (Is(WizardLightBoltC) ? 0.82f : 0.78f);
            // The hash less 0.5, times twice the reach, gives up to the reach either way. Without
            // a usable sphere the reach is 4 * 0.78 = 3.12, and a large sphere is held to 4.4.
            return new Vector3(Hash01(73 * step + 19 * i + 3) - 0.5f, Hash01(97 * step + 31 * i + 11) - 0.5f, 0) * (2 * Math.Clamp(far, 2.2f, 4.4f));
        }
        // Turns by the particle's own time e, not by the shared t as above.
        return Turned(420 * e + 360 * it.PhaseNorm, new(0.45f, 0.25f, 0));
    }

    /// <summary>
    /// Turns in the XY plane and leaves Z alone: (1, 0) by 90 degrees becomes (0, 1).
    /// </summary>
    static Vector3 Turned(float degrees, Vector3 offset)
    {
        var (sin, cos) = MathF.SinCos(degrees * Angles.ToRadians);
        return new(offset.X * cos - offset.Y * sin, offset.X * sin + offset.Y * cos, offset.Z);
    }
}
