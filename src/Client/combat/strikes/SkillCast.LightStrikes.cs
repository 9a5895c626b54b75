/*
 * Carries out the lightning skills. StrikeLightning and StrikeUntouch do their work within one
 * call, while StrikeChainLightning chooses its whole chain with Hops before the launch and deals
 * each hit in a callback. StrikeLightArea is a routine that the cast waits for; it spaces its
 * blows by PulseTimes and leaves each one to Pulse.
 */
namespace Client;

// Skills of lightning: the eastern ones, then those of the wizard.
sealed partial class SkillCast
{
    /// <summary>Lightning out of the sky.</summary>
    void StrikeLightning()
    {
        var center = StrikePoint(0.5f);
        FaceTarget();
        // Serves twice: a target event does not repeat the sound played just before it, and if it
        // is still empty after the loop, the skill's hit sound is played instead.
        string lastSound = "";
        bool isShown = false;
        foreach (var ev in ShotEvents)
        {
            if (ev.actType.Is("AT_ONE_FOLLOW"))
            {
                ShowCasterEvent(ev);
                if (ev.sndBegin.Length > 0) Sound(lastSound = ev.sndBegin, 0.92f);
            }
            else if (ev.actType.Is("AT_TARGET"))
            {
                if (ev.efpPath.Length > 0) isShown = Efp(ev.efpPath, center + new Vector3(ev.offX, ev.offY, ev.offZ), _color);
                if (ev.sndBegin.Length > 0 && !ev.sndBegin.Is(lastSound)) Sound(lastSound = ev.sndBegin, 0.94f);
            }
        }
        if (!isShown) Efp(sk.hitEfp, center + Up(10), _color);
        if (lastSound.Length == 0) Sound(sk.sfxHit, 0.94f);
        // The usual share of 1 means that the others are hit as hard as the target, unless the
        // skill sets its own splash.
        HitAround(center, 20, 1, Mark(_color));
    }

    /// <summary>Fear: they run from the player.</summary>
    void StrikeUntouch()
    {
        bool isArea = !sk.targetRequired || sk.aoeShape.Is("self_circle");
        var (tint, at) = (HitColor, isArea ? Player.Position : StrikePoint());
        if (!isArea) FaceTarget();
        Burst(sk.hitEfp, at, Up(10), tint, isArea, follow: isArea ? Player : null);
        Sound("usk_wizard_light_hit_a.wav", 0.94f);
        // An area passes null as the first victim, so the current target gets no place ahead of
        // the others under the cap.
        var victims = isArea
            ? Victims(null, at, wm.PlayerCtrl.VisualForward, sk.RadiusOr(120), Math.Max(sk.maxTargets, 1))
            : IsLiving(target) ? [target] : [];
        foreach (var victim in victims)
        {
            Efp(sk.damageEfp, victim.Node.Position + Up(10), tint);
            Curse(victim, "fear", sk.StatusSecondsOr(10));
        }
    }

    /// <summary>Leaps from one monster to the next.</summary>
    void StrikeChainLightning()
    {
        var place = StrikePoint();
        FaceTarget();
        bool isStrong = sk.baseCode.Ends("_B");
        var (aim, tint) = (AimAt(place), HitColor);
        Efp("skill/europe/skill_cast_lighting_motion_shoot.efp", Player.Position + Up(18) + aim * 8, tint, Angles.LookRotation(-aim));
        Sound(isStrong ? "usk_wizard_light_untouch_a.wav" : "usk_wizard_light_ball_a.wav", 0.92f);
        // A maxTargets of 6 is cut to 4; with 0 the strong form gets 3 and the other 2.
        int most = Math.Min(sk.maxTargets > 0 ? sk.maxTargets : isStrong ? 3 : 2, 4);
        float share = sk.SplashOr(0.75f);
        string sound = sk.sfxHit.Length > 0 ? sk.sfxHit : isStrong ? "csk_light_bolt_hit.wav" : "usk_wizard_light_hit_a.wav";
        QelEfpRuntime.SpawnWizardChainLightning(sk, SkillBones.PointOf(_figure, SkillBones.LeftHand, Player), Hops(place, most), place, tint, 400,
            (hop, monster, ground) =>
            {
                if (!HasWorld) return;
                Burst(sk.damageEfp, ground, Up(10), tint);
                Sound(sound, hop == 0 ? 0.94f : 0.78f);
                combat.ApplySkillHit(wm, sk, monster, hop == 0 ? 1 : share, allowKbAndStatus: true);
            });
    }

    List<QelMonsterAI> Hops(Vector3 place, int most)
    {
        List<QelMonsterAI> hops = IsLiving(target) ? [target] : [];
        while (hops.Count < most)
        {
            // Each search starts from the monster found last, so with a radius of 100 the third
            // may stand up to 200 from the first. Those already in the chain are left out, or the
            // nearest would be the one just struck.
            var next = QelCombatSystem.Nearest(wm, place, sk.RadiusOr(100), other => !hops.Contains(other));
            if (!next) break;
            hops.Add(next);
            place = next.Node.Position;
        }
        return hops;
    }

    /// <summary>Strikes the same field again and again; the first and the fourth time in full strength.</summary>
    IEnumerator<Wait> StrikeLightArea()
    {
        var (place, tint) = (StrikePoint(), HitColor);
        FaceTarget();
        try
        {
            for (int i = 0; i < FullBlows && CanGoOn; i++)
            {
                if (i > 0) yield return Wait.Seconds(PulseTimes[i] - PulseTimes[i - 1]);
                // Asked again because the answer may have changed during the wait.
                if (CanGoOn) Pulse(place, tint, isStrong: i is 0 or 3);
            }
        }
        finally
        {
            _releaseLength = 0.22f;
        }
    }

    /// <summary>
    /// Seconds since the first blow, not gaps: the fourth comes 0.76 - 0.48 = 0.28 after the third.
    /// FullBlows must not exceed the number of entries.
    /// </summary>
    static readonly double[] PulseTimes = [0, 0.24, 0.48, 0.76, 1, 1.24];

    void Pulse(Vector3 place, Color tint, bool isStrong)
    {
        // The field follows a living target. Only this call's copy of the place changes, so once
        // the target is dead the blows return to the spot chosen at the cast.
        if (IsLiving(target)) place = target.Node.Position;
        if (isStrong)
        {
            Burst(sk.hitEfp, place, Up(10), tint, isAoe: true);
            Sound("usk_wizard_light_area_a.wav", 0.94f);
            Shake(0.22f);
        }
        else Efp("hiteffect/hit_4_lightning_attack_b.efp", place + Up(10), tint);
        // Both kinds of pulse pass the same radius and share; a weak one lacks the mark and may
        // not push back or lay a status.
        HitAround(place, 100, 0.65f, isStrong ? Mark(tint) : null, allowKbAndStatus: isStrong);
    }
}
