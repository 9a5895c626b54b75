/*
 * Each method here carries out one kind of cold skill: it settles the place or direction, turns
 * the caster, shows and sounds the effect, then deals with the victims. The ice trail and the rain
 * leave their later part to routines, so those results come after the method has returned.
 */
namespace Client;

// Skills of ice, the eastern ones and those of the wizard.
sealed partial class SkillCast
{
    /// <summary>Ice that runs over the ground. It hurts nobody, but holds whom the wave reaches.</summary>
    void StrikeIceTrail()
    {
        var from = Player.Position;
        bool isCircle = sk.aoeShape.Is("self_circle"), isAimed = sk.targetRequired && IsLiving(target);
        // The way ahead runs to a living target if the skill needs one, else where the player
        // looks, which also serves when the target stands on the same spot.
        var ahead = FlatWay.Of(isAimed ? target!.Node.Position - from : wm.PlayerCtrl.VisualForward, wm.PlayerCtrl.VisualForward);
        if (isAimed) FaceTarget();
        var trail = IceTrail.Of(sk);
        Efp(trail.MotionEfp, from, _color, Player.Rotation, Player);
        Shake(0.24f);
        Sound(sk.sfxHit, 0.94f);
        QelEfpRuntime.SpawnGroundIceTrail(trail.Efp, from, ahead, trail.Angles, trail.Speed, trail.Length, trail.Step, trail.LingerSec,
            trail.FadeInMs, trail.FadeOutMs, _color);

        // A circle spreads from the caster, so the target is dropped and the search is centred on
        // him.
        var aimed = isCircle ? null : target;
        var reached = Victims(aimed, IsLiving(aimed) ? aimed.Node.Position : from, ahead, sk.RadiusOr(isCircle ? 50 : 20),
            Math.Max(sk.maxTargets, 1));
        // The freeze is timed to the ice: at speed 100 a monster 30 away is reached after 0.3
        // seconds. Past 48 the delay stays at 0.48.
        foreach (var monster in reached)
            Routines.Start(combat, QelCombatSystem.CoApplyFrostNovaStatusOnWave(wm, sk, monster, _color,
                IceTrail.Delay(Vector3.Distance(from, monster.Node.Position), trail.Speed)));
    }

    /// <summary>Cold over a whole field.</summary>
    void StrikeColdArea()
    {
        var (center, tint) = (StrikePoint(), HitColor);
        FaceTarget();
        Burst(sk.hitEfp, center, Up(10), tint, isAoe: true);
        Sound("usk_wizard_cold_area_a.wav", 0.94f);
        Shake(0.3f);
        HitAround(center, 100, 0.65f, Mark(tint));
    }

    /// <summary>Panic: it drains their minds and draws them to the player.</summary>
    void StrikeManaDry()
    {
        const string Small = "skill/europe/wizard_cold_manadrain_a.efp";
        var (center, tint) = (StrikePoint(), HitColor);
        FaceTarget();
        if (sk.aoeRadius > 1) Efp("skill/europe/wizard_cold_manadrain_b.efp", center + Up(10), tint);
        Sound("usk_wizard_cold_manadry_a.wav", 0.94f);
        // The living target comes first and uses up one place: with a limit of 5, at most 4 more
        // are looked for. It is left out of that search so that it is not struck twice.
        List<QelMonsterAI> victims = IsLiving(target) ? [target] : [];
        if (sk.aoeRadius > 1)
            victims.AddRange(Around(center, sk.aoeRadius, Math.Max(sk.maxTargets, 1) - victims.Count, except: target));
        // With nobody to hit, the effect still shows at the centre, so the cast is not invisible.
        if (victims.Count == 0) Efp(Small, center + Up(5), tint);
        foreach (var victim in victims)
        {
            Efp(Small, victim.Node.Position + Up(5), tint, follow: victim.Node);
            // The taunt needs no roll; the panic does.
            victim.ForceTaunt(Player);
            if (Blows.Hits(sk.StatusChanceOr(80)))
                QelCombatSystem.Afflict(wm, victim, "panic", sk.StatusSecondsOr(30));
        }
    }

    /// <summary>One shot of ice, or a rain of it for skills that have drops.</summary>
    void StrikeColdSky()
    {
        var center = StrikePoint();
        FaceTarget();
        QelSkillEffectEvent? shot = null;
        bool rains = false;
        // The whole list is read before anything is fired, because one AT_TARGET event turns the
        // skill into a rain, and a shot found earlier is then not used. Of several AT_MOV_1TAR
        // events the last one counts.
        foreach (var ev in ShotEvents)
        {
            if (ev.actType.Is("AT_ONE_FOLLOW")) ShowAndSoundCasterEvent(ev);
            else if (ev.actType.Is("AT_MOV_1TAR")) shot = ev;
            rains |= ev.actType.Is("AT_TARGET");
        }
        if (rains) Routines.Start(combat, combat.CoSpawnColdSkyRain(wm, sk, target, center, _color));
        else
        {
            // A skill may have no shot event; the sound name is then empty, and ShootToHurt is
            // still called with null.
            Sound(shot?.sndBegin ?? "", 0.92f);
            ShootToHurt(shot, center, new(0, 9, -8), new(0, 9, 0));
        }
    }
}
