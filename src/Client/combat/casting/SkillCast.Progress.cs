namespace Client;

// The cast goes on, frame by frame, to its end.
sealed partial class SkillCast
{
    const float LongestFirstFrame = 0.04f;

    bool leadChargePlayed, switchedWait;

    /// <summary>The first of several shot steps only gathers strength: it is shown before the release.</summary>
    bool HasLeadChargeStep => act is not (Act.ShieldGuard or Act.IceTrail) && sk.shotSteps is [{ dmgEvent: false, followEfp.Length: > 0 }, _, ..]
        && isContinuousShotAnim;

    float LeadChargeAt => act == Act.ColdWave ? MathF.Max(castSec - 0.015f, 0.05f) : Math.Clamp(0.15f * castSec, 0.05f, 0.22f);

    void GoOn(bool isFirst)
    {
        // The first frame also opens sounds and effects; that must not eat the cast.
        t += isFirst ? MathF.Min(Clock.Delta, LongestFirstFrame) : Clock.Delta;
        if (!leadChargePlayed && t >= LeadChargeAt && HasLeadChargeStep) ShowLeadCharge();
        if (act == Act.ShieldGuard && !shieldPdReadyBPlayed && t >= 0.38f * castSec) RaiseShield();
        if (!switchedWait && (sk is { readyAid: > 0, waitAid: > 0 } || hasExplicitWaitEvents) && t >= WaitsFrom(castSec)) WaitForRelease();
        combat.ShowProgress(Math.Clamp(t / castSec, 0, 1));
    }

    void ShowLeadCharge()
    {
        leadChargePlayed = true;
        ShowStep(sk, sk.shotSteps[0], target, IsLiving(target) ? target.Node.Position : Player.Position, onArrive: null);
        if (act == Act.ColdWave) Sound(sk.shotSteps[0].swingSfx, 0.92f);
    }

    void RaiseShield()
    {
        shieldPdReadyBPlayed = true;
        var effect = QelEfpRuntime.SpawnPhaseEfpHandle(shieldPdReadyBEfp, Player.PointToWorld(ShieldFront), Player.Rotation, shieldPdCol,
            MathF.Max(castSec - t + 0.08f, 0.6f), Player, 0.78f);
        if (effect) combat._activeHandEfxs.Add(effect);
        Sound(shieldPdReadyBSfx, 0.92f);
    }

    void WaitForRelease()
    {
        switchedWait = true;
        if (sk.waitAid > 0) Move(sk.waitAid, loop: true, 0.12f);
        float left = MathF.Max(castSec - t + 0.12f, 0.55f);
        if (hasExplicitWaitEvents)
            combat.SpawnPhaseEvents(wm, sk, "WAIT", fxCol, left, loop: true, trackAsCast: true,
                alreadyPlayedSfx: Does(CastHabits.LateSound) ? "" : sk.sfxCast);
        else if (waitPhaseCastEfp)
            combat.TrackCastEfx(1, QelEfpRuntime.SpawnPhaseEfpHandle(sk.castEfp, Player.Position, Player.Rotation, fxCol, left, Player,
                loopUntilExpiry: true));
    }

    void EndCast()
    {
        if (act != Act.FireSpray)   // its stream needs them
        {
            foreach (var ev in sk.effectEvents)
                if (ev.phase.Is("SHOT")) combat.FadeOutCastEfxsById(ev.killId, PhaseEffects.FadeSeconds(ev));
            combat.FadeOutAllCastEfxs(0.16f);
        }
        combat.EndCastBar();
    }
}
