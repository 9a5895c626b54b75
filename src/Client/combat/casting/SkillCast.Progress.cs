/*
 * Carries the cast from its first frame to the moment before its price is paid. Phases calls GoOn
 * once a frame while _time is below _length. GoOn advances the clock and starts the lead charge,
 * the raised shield and the waiting pose, each when its moment comes and held to one showing by
 * its own flag. EndCast then clears what the cast still shows and closes the bar.
 */
namespace Client;

// The cast goes on, frame by frame, to its end.
sealed partial class SkillCast
{
    const float LongestFirstFrame = 0.04f;

    bool _hasShownCharge, _isWaiting;

    /// <summary>The first of several shot steps only gathers strength: it is shown before the release.</summary>
    bool HasLeadChargeStep => act is not (Act.ShieldGuard or Act.IceTrail) && sk.shotSteps is [{ dmgEvent: false, followEfp.Length: > 0 }, _, ..]
        && isContinuousShotAnim;

    /// <summary>
    /// Cold wave gathers just before its release, other skills near the start: a cast of 1 s shows
    /// it at 0.15 s, one of 2 s at the upper bound of 0.22 s.
    /// </summary>
    float LeadChargeAt => act == Act.ColdWave ? MathF.Max(_length - 0.015f, 0.05f) : Math.Clamp(0.15f * _length, 0.05f, 0.22f);

    void GoOn(bool isFirst)
    {
        // The first frame also opens sounds and effects; that must not eat the cast.
        _time += isFirst ? MathF.Min(Clock.Delta, LongestFirstFrame) : Clock.Delta;
        if (!_hasShownCharge && _time >= LeadChargeAt && HasLeadChargeStep) ShowLeadCharge();
        if (act == Act.ShieldGuard && !_isShieldRaised && _time >= 0.38f * _length) RaiseShield();
        // Either a ready movement followed by a waiting one or WAIT effects alone are reason
        // enough; the latter come without a change of movement if waitAid is 0.
        if (!_isWaiting && (sk is { readyAid: > 0, waitAid: > 0 } || _hasWaitEffects) && _time >= WaitsFrom(_length)) WaitForRelease();
        combat.ShowProgress(Math.Clamp(_time / _length, 0, 1));
    }

    void ShowLeadCharge()
    {
        _hasShownCharge = true;
        ShowStep(sk, sk.shotSteps[0], target, IsLiving(target) ? target.Node.Position : Player.Position, onArrive: null);
        if (act == Act.ColdWave) Sound(sk.shotSteps[0].swingSfx, 0.92f);
    }

    void RaiseShield()
    {
        _isShieldRaised = true;
        // Lasts for the rest of the cast and a little more: raised at 0.38 s of a 1 s cast, it
        // gets 0.62 + 0.08 = 0.7 s.
        var effect = QelEfpRuntime.SpawnPhaseEfpHandle(_raisedEffect, Player.PointToWorld(ShieldFront), Player.Rotation, _shieldColor,
            MathF.Max(_length - _time + 0.08f, 0.6f), Player, 0.78f);
        if (effect) combat._activeHandEfxs.Add(effect);
        Sound(_raisedSound, 0.92f);
    }

    void WaitForRelease()
    {
        _isWaiting = true;
        if (sk.waitAid > 0) Move(sk.waitAid, loop: true, 0.12f);
        float left = MathF.Max(_length - _time + 0.12f, 0.55f);
        if (_hasWaitEffects)
            combat.SpawnPhaseEvents(wm, sk, "WAIT", _color, left, loop: true, trackAsCast: true,
                alreadyPlayedSfx: Does(CastHabits.LateSound) ? "" : sk.sfxCast);
        else if (waitPhaseCastEfp)
            combat.TrackCastEfx(1, QelEfpRuntime.SpawnPhaseEfpHandle(sk.castEfp, Player.Position, Player.Rotation, _color, left, Player,
                loopUntilExpiry: true));
    }

    void EndCast()
    {
        if (act != Act.FireSpray)   // its stream needs them
        {
            // An effect that a SHOT event names by killId fades at that event's own pace, so these
            // are handled before the general fade of 0.16 s.
            foreach (var ev in sk.effectEvents)
                if (ev.phase.Is("SHOT")) combat.FadeOutCastEfxsById(ev.killId, PhaseEffects.FadeSeconds(ev));
            combat.FadeOutAllCastEfxs(0.16f);
        }
        combat.EndCastBar();
    }
}
