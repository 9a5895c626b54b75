using static Client.EffectFamily;

namespace Client;

// When a particle is seen, and how long it has lived then.
public sealed partial class QelEfpGraphInstance
{
    const float ShortestCycle = 0.25f;

    /// <summary>Circles under the feet and things that hover keep the order of their emitters when they begin again.</summary>
    void SetClock(RuntimeParticle it, Emission em)
    {
        int i = em.Index;
        bool isCircle = Is(MentalCastFoot) || Is(WaterCastFoot) || Is(FireCastFoot) || Is(LightCastFoot);
        if (!em.IsMany && Is(StaggeredLoopGraph) && _graphPeriod > it.CycleSpan + 0.08f) it.ClockSpan = _graphPeriod;
        else if (Is(LightCastFoot) && i >= 47) (it.ClockSpan, it.ClockShift) = (1.15f, 0.08f * it.SymCopyIdx);
        else if (!em.IsMany && isCircle && em.Def.delay > 0.01f) it.ClockSpan = 4.1f;
        if (Is(WizardFireBoltA)) it.LoopDelay = 0;
        if (isCircle && (Is(MentalCastFoot) ? i is >= 3 and <= 6 : i is >= 15 and <= 18)) it.Bob = 0.75f;
        if (!Is(WizardLifeControlLoop) || em.Clip == null) return;
        it.WaitsForStart = true;
        if (!em.IsMany) return;
        it.PartLife = MathF.Max(em.Clip.duration, 0.45f);
        it.CycleSpan = MathF.Max(it.CycleSpan, it.PartLife);
    }

    /// <summary>False while it is not seen.</summary>
    /// <param name="age">Seconds since it was born, this time.</param>
    /// <param name="cycle">How often it was born before.</param>
    bool TryGetAge(RuntimeParticle it, float t, bool isCarried, out float age, out int cycle)
    {
        cycle = 0;
        age = t - it.SpawnDelay;
        if (_detachedFromMover && !it.WorldSpaceEmit && !it.IsLinkPipe) return false;
        if (!_loop && !it.Def.loopEmit || it.OneShotDetach) return age >= 0 && age <= it.PartLife;
        bool isLeftBehind = it.WorldSpaceEmit && isCarried;
        if (!isLeftBehind && it.ClockSpan > 0 && !it.IsLinkPipe)
        {
            float own = t - it.ClockShift;
            age = own % it.ClockSpan - it.Def.delay;
            return own >= 0 && age >= 0 && age <= it.PartLife;
        }
        float span = MathF.Max(it.CycleSpan, ShortestCycle);
        if (!isLeftBehind) age = t - it.LoopDelay + (it.WaitsForStart ? 0 : span * it.PhaseNorm);
        if (age < 0 && (isLeftBehind || it.WaitsForStart)) return false;
        cycle = (int)MathF.Floor(age / span);
        age = Math.Clamp(age - span * cycle, 0, span);
        return !isLeftBehind || !_detachedFromMover || cycle == it.LastCycleIdx;
    }
}
