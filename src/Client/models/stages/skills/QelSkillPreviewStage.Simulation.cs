/*
 * Plays the chosen skill in an endless loop for the preview window. RestartSimulation stops what
 * runs and starts CoSimulateLoop, whose handle stays in _simCo. Each turn lays out the arena,
 * wraps skill and layout in a Pass, and then shows a passive, a teleport, or a wind-up followed by
 * the shot. The stage must be built before anything here runs, since the caster is used without a
 * check.
 */
namespace Client;

// The skill from the first sign to the last spark, again and again. It is a picture, not a fight: nobody is hurt.
public sealed partial class QelSkillPreviewStage
{
    const float InstantSeconds = 0.05f;

    /// <summary>One time through the skill.</summary>
    sealed record Pass(QelSkillDef Sk, ArenaLayout Arena)
    {
        public Color CastColor { get; } = QelVfxPlayer.ParseHexColor(Sk.castColorHex, new(1, 0.8f, 0.32f));
        public Color HitColor => QelVfxPlayer.ParseHexColor(Sk.hitColorHex, CastColor);
        /// <summary>
        /// Over 0.05 s the time is clamped to 0.34–1.1 s, otherwise it is exactly 0.05. So 200 ms
        /// becomes 0.34 s and 3000 ms becomes 1.1 s, and the 0.1 limit in IsInstant parts the two
        /// cases cleanly.
        /// </summary>
        public float CastSeconds { get; } = (Sk.prepMs + Sk.castMs) / 1000f is > InstantSeconds and var seconds
            ? Math.Clamp(seconds, 0.34f, 1.1f) : InstantSeconds;
        public bool IsInstant => CastSeconds <= 0.1f;
    }

    void RestartSimulation()
    {
        StopSimulationAndClearVfx();
        if (_currentSkill != null && IsRunning) _simCo = Routines.Start(this, CoSimulateLoop(_currentSkill));
    }

    void StopSimulationAndClearVfx()
    {
        _simCo?.Stop();
        _simCo = null;
        HideAllFloatingText();
        ClearSpawnedVfxImmediate();
        // A stop may fall in the middle of a cast that has hidden the weapons.
        _casterAsm.SetWeaponsTemporarilyHidden(false);
        foreach (var dummy in _dummies)
        {
            dummy.Staggers = 0;
            // Both places go back together, or MoveDummies would pull the dummy off again.
            dummy.Root.LocalPosition = dummy.NextPlace = dummy.BasePlace;
            if (dummy.Root.IsActive) PlayDummyAnim(dummy, isHit: false);
        }
    }

    IEnumerator<Wait> CoSimulateLoop(QelSkillDef sk)
    {
        // The loop has no end of its own; it runs until its handle is stopped.
        for (bool isFirst = true; ; isFirst = false)
        {
            HideAllFloatingText();
            if (isFirst) ClearSpawnedVfxImmediate();
            else FadeOutSpawnedVfx(0.24f);
            var pass = new Pass(sk, ConfigureArenaForSkill(sk, isFirst));
            // WindUp may have hidden the weapons in the last turn and does not bring them back
            // itself.
            _casterAsm.SetWeaponsTemporarilyHidden(false);
            _casterAsm.PlayWeaponOrPoseIdle(_caster.Weapon);
            // Later turns wait 0.34 s, longer than the 0.24 s given to the old effects to fade.
            yield return Wait.Seconds(isFirst ? 0.22 : 0.34);
            if (sk.skillType == "passive") yield return Wait.For(ShowPassive(pass));
            else if (pass.Arena.Aim.IsTeleport) yield return Wait.For(ShowTeleport(pass));
            else
            {
                yield return Wait.For(WindUp(pass));
                yield return Wait.For(Shoot(pass));
            }
        }
    }

    void PlayAction(QelSkillDef sk, int action, bool loops = false, float crossFade = 0.09f) =>
        _casterAsm.PlaySkillAction(sk.aniGroup, action, _caster.Weapon, loops, crossFade);

    IEnumerator<Wait> ShowPassive(Pass pass)
    {
        string circle = pass.Sk.masteryId switch
        {
            Mastery.Warlock => "skill/europe/skill_cast_foot_debuff_01a.efp",
            Mastery.Wizard => "skill/europe/skill_cast_foot_mental_a.efp",
            _ => "",
        };
        SpawnOnCaster(circle, pass.CastColor, 2.5f, loops: true, 0.88f);
        _casterAsm.PlayActionState("idle", _caster.Weapon, loop: true, 0.14f);
        // Slightly longer than the 2.5 s of the circle, so one turn's circle ends before the next
        // begins.
        yield return Wait.Seconds(2.7);
    }

    IEnumerator<Wait> ShowTeleport(Pass pass)
    {
        const float Glide = 0.16f;
        var sk = pass.Sk;
        string light = sk.castEfp.Length > 0 ? sk.castEfp : "skill/europe/wizard_light_teleport_a.efp";
        // The goal is the start mirrored through the middle of the arena: from (-30, 0, 0) to (30,
        // 0, 0).
        var (from, to) = (pass.Arena.Caster, -pass.Arena.Caster);
        PlayAction(sk, sk.shotAid > 0 ? sk.shotAid : 40, crossFade: 0.08f);
        SpawnPreviewEfp(light, _casterGo.Position, pass.HitColor);
        yield return Wait.Seconds(0.2);
        // With steps of at most 0.04 s the glide takes at least four frames, even when frames are
        // slow.
        for (float t = 0; t < Glide; t += MathF.Min(Clock.Delta, LongestStep))
        {
            _casterGo.LocalPosition = Vector3.Lerp(from, to, Scalar.SmoothStep(0, 1, t / Glide));
            yield return Wait.Frame;
        }
        // The last step of the loop falls short of the goal, and the arrival light below reads
        // this position.
        _casterGo.LocalPosition = to;
        SpawnPreviewEfp(sk.hitEfp.Length > 0 ? sk.hitEfp : light, _casterGo.Position, pass.HitColor);
        _casterAsm.PlayWeaponOrPoseIdle(_caster.Weapon);
        yield return Wait.Seconds(1.55);
    }

    IEnumerator<Wait> WindUp(Pass pass)
    {
        var (sk, seconds) = (pass.Sk, pass.CastSeconds);
        if (sk.hideWeapon) _casterAsm.SetWeaponsTemporarilyHidden(true);
        if (sk.readyAid > 0) PlayAction(sk, sk.readyAid);
        else if (sk.waitAid > 0) PlayAction(sk, sk.waitAid, loops: true);
        var circle = pass.IsInstant ? null : SpawnOnCaster(sk.castEfp, pass.CastColor, seconds + 0.18f, loops: true);
        var hand = _casterAsm.GetWeaponOrHandTransform(false);
        if (sk.masteryId != Mastery.Bow)
            SpawnPreviewEfp(sk.handEfp, hand.Position, pass.CastColor, seconds + 0.35f, hand, loops: true, rot: hand.Rotation);
        else if (sk is { readyAid: 40, waitAid: 91 } && GetTargetTransform(0) is var aim && aim && !pass.Arena.Aim.IsSupport)
            InSpawnScope(() => QelEfpRuntime.ApplySpawnContext(
                QelEfpRuntime.SpawnBowReadyArrow(_casterAsm, _casterGo, sk, pass.CastColor, seconds + 0.1f, aim)));
        // An instant skill has its pose and hand effect by now and goes on to the shot without a
        // wait.
        if (pass.IsInstant) yield break;
        // The two waits add up to the cast time: 0.34 s splits into 0.153 and 0.187, 1.1 s into
        // 0.32 and 0.78.
        float first = MathF.Min(0.45f * seconds, 0.32f);
        yield return Wait.Seconds(first);
        if (sk.waitAid > 0) PlayAction(sk, sk.waitAid, loops: true, 0.1f);
        yield return Wait.Seconds(MathF.Max(seconds - first, 0.05f));
        // The circle is null for instant skills and may be gone after the waits, so it is tested
        // before use.
        var playing = circle ? circle.Get<QelEfpGraphInstance>() : null;
        if (playing) playing.BeginFadeOut(0.2f);
    }
}
