/*
 * Carries out the fire skills, none of which makes the cast wait. StrikeFire sorts the skill's
 * shot events and hands over to FallOnto, PierceRow or ShootToHurt; the wizard's spells each have
 * a method of their own. Whatever flies or lies in wait deals its damage in a callback that may
 * run after the cast has ended. Such callbacks therefore ask HasWorld first, here or inside Shoot,
 * and rely on places captured at the cast.
 */
namespace Client;

// Skills of fire: the eastern ones, then those of the wizard.
sealed partial class SkillCast
{
    /// <summary>Falls from the sky, runs through a row, or flies at one: the skill's effects say which.</summary>
    void StrikeFire()
    {
        var center = StrikePoint();
        FaceTarget();
        // Caster events are shown during the loop, while the last event that matches as a shot
        // wins. It stays null when there is none, and then the row and the single shot use their
        // usual offsets and speed.
        QelSkillEffectEvent? payload = null;
        foreach (var ev in ShotEvents)
        {
            if (ev.actType.Is("AT_ONE_FOLLOW")) ShowAndSoundCasterEvent(ev);
            else if (ev.dmgEvent || ev.actType.Is("AT_MOV_1TAR") || ev.actType.Is("AT_TARGET")) payload = ev;
        }
        Sound(payload?.sndBegin ?? "", 0.92f);
        if (payload != null && payload.actType.Is("AT_TARGET")) FallOnto(center, payload);
        else if (sk.aoeShape.Is("line_pierce")) PierceRow(center, payload);
        else ShootToHurt(payload, center, new(0, 9, -14), new(0, 10, 0));
    }

    void FallOnto(Vector3 center, QelSkillEffectEvent payload)
    {
        var ground = center with { Y = QelWorldManager.SampleTerrainY(center, Player.Position.Y, terrainOnly: false) };
        // The fall starts at least 100 above the ground, even if the event gives a lower offset.
        var start = ground + new Vector3(payload.offX, MathF.Max(payload.offY, 100), payload.offZ);
        var end = ground + new Vector3(payload.tgtOffX, payload.tgtOffY, payload.tgtOffZ);
        // At the usual speed of 225 a drop of 100 takes 0.44 seconds; one of 300 would take 1.33
        // and is cut to 0.95.
        float seconds = Math.Clamp(Vector3.Distance(start, end) / SpeedOf(payload, 225), 0.3f, 0.95f);
        QelEfpRuntime.SpawnProjectileWithEfp(sk, start, end, _color, seconds, null, 0, onArrive: () =>
        {
            if (!HasWorld) return;
            Shake(0.28f);
            Burst(payload.obj2Efp.Length > 0 ? payload.obj2Efp : sk.hitEfp, ground, default, _color, isAoe: true);
            Sound(sk.sfxHit, 0.94f);
            HitAround(ground, 60, 0.65f, Mark(_color), firstInFull: true);
        });
    }

    void PierceRow(Vector3 center, QelSkillEffectEvent? payload)
    {
        var start = Player.PointToWorld(payload != null ? new(payload.offX, payload.offY, payload.offZ) : new(0, 9, -14));
        var aim = AimAt(center);
        float reach = sk.range > 10 ? sk.range : 150, share = sk.SplashOr(0.65f);
        // A row takes up to three monsters even if maxTargets is lower.
        var row = Victims(target, center, aim, reach, Math.Max(sk.maxTargets, 3));
        float length = Vector3.Distance(Player.Position, center) + 18;
        // The flight is stretched to pass the farthest monster of the row, measured flat along the
        // aim. With the centre 80 from the player the length is 98; a monster 120 ahead of the
        // start makes it 136.
        foreach (var monster in row) length = MathF.Max(length, Vector3.Dot((monster.Node.Position - start) with { Y = 0 }, aim) + 16);
        // A length under 42 becomes 42; any other is capped at the reach plus 12, so 162 for a
        // reach of 150.
        length = length < 42 ? 42 : MathF.Min(length, reach + 12);
        var turned = Angles.LookRotation(-aim);
        string burst = sk.hitEfp.Length > 0 ? sk.hitEfp : sk.damageEfp;
        QelEfpRuntime.SpawnPiercingEfpProjectile(sk, start, aim, length, SpeedOf(payload, 200), _color, row, (index, monster, place) =>
        {
            if (!HasWorld) return;
            Burst(burst, place, Up(10), _color, turned: turned);
            Sound(sk.sfxHit, 0.92f);
            combat.ApplySkillHit(wm, sk, monster, index == 0 ? 1 : share, allowKbAndStatus: true);
        });
    }

    /// <summary>The wizard's first spell.</summary>
    void StrikeFireBolt()
    {
        var place = StrikePoint();
        FaceTarget();
        var (aim, tint) = (AimAt(place), HitColor);
        Efp("skill/europe/skill_cast_firebolt_motion_shoot.efp", Player.Position + Up(18) + aim * 8, tint, Angles.LookRotation(-aim));
        Sound("usk_wizard_fire_ball_a.wav", 0.92f);
        var start = SkillBones.PointOf(_figure, SkillBones.LeftHand, Player);
        // The bolt ends 1.5 short of the target's middle, on the player's side. At speed 250 a way
        // of 100 takes 0.4 seconds, and no flight lasts over 1.1.
        Shoot(start, place, Up(9.5f) - aim * 1.5f, 250, 1.1f, tint, (at, turned) =>
        {
            Burst(sk.damageEfp, at, Up(9.5f), tint, turned: turned);
            Sound("usk_wizard_fire_hit_a.wav", 0.92f);
            combat.ApplySkillHit(wm, sk, target, 1, allowKbAndStatus: true);
        });
    }

    void StrikeMeteor()
    {
        var (from, place, tint) = (Player.Position, StrikePoint(), HitColor);
        FaceTarget();
        var aim = AimAt(place);
        // The offset is turned with the aim, so the meteor comes in from the same side as the
        // player sees it. Its length is always about 104, which gives a flight of about 0.42
        // seconds.
        var start = place + Vector3.Transform(new(-26, 100, -14), Angles.LookRotation(aim));
        Sound("usk_wizard_fire_ball_b.wav", 0.94f);
        QelEfpRuntime.SpawnProjectileWithEfp(sk, start, place, tint, Math.Clamp(Vector3.Distance(start, place) / 250, 0.34f, 0.55f), null, 0,
            accelStartSpeed: 200, accelEndSpeed: 300, onArrive: () =>
            {
                if (!HasWorld) return;
                Burst(sk.hitEfp, place, default, tint, isAoe: true);
                Sound("usk_wizard_fire_hit_b.wav", 0.94f);
                Shake(0.3f);
                // The area is worked out from where the player stood at the cast, so walking off
                // during the fall does not turn it.
                combat.HitArea(wm, sk, target, from, place, aim, sk.RadiusOr(30), sk.SplashOr(0.65f), Mark(tint));
            });
    }

    void LayFireTrap()
    {
        var tint = HitColor;
        QelEfpRuntime.SpawnGroundTrap(sk, Player.Position, tint, (_, place, victim) =>
        {
            if (!HasWorld) return;
            Burst(sk.hitEfp, place, Up(4), tint, isAoe: true);
            Sound("usk_wizard_fire_hit_b.wav", 0.94f);
            Shake(0.28f);
            int most = Math.Max(sk.maxTargets, 1);
            List<QelMonsterAI> victims = IsLiving(victim) ? [victim] : [];
            // Whoever sprang the trap comes first and takes the full hit; the others fill the
            // places left. With maxTargets 4 that is up to three more, or four if the victim is
            // already dead, and then the first of those is hit in full.
            victims.AddRange(Around(place, sk.RadiusOr(70), most - victims.Count, except: victim));
            float share = sk.SplashOr(0.65f);
            for (int i = 0; i < victims.Count; i++) combat.ApplySkillHit(wm, sk, victims[i], i == 0 ? 1 : share, allowKbAndStatus: true);
        });
        Toast($"{sk.name}: Đã đặt bẫy lửa ẩn (kích hoạt 5m, nổ 7m, tối đa 120s / 30m)!");
    }

    void StrikeFireDetection()
    {
        var tint = HitColor;
        Efp("skill/europe/skill_cast_foot_fire_a.efp", Player.Position, _color, follow: Player, life: 1);
        Burst(sk.hitEfp, Player.Position, Up(10), tint, isAoe: true, follow: Player);
        Sound("usk_wizard_fire_detect_a.wav", 0.94f);
        combat.ApplyBuffEntry(wm, sk);
    }
}
