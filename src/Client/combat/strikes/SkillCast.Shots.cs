namespace Client;

// What flies at one target. Its arrival may come after the end of the cast, and finds the target as it is then.
sealed partial class SkillCast
{
    static float SpeedOf(QelSkillEffectEvent? shot, float usual) => shot is { movSpeed: > 25 } ? shot.movSpeed : usual;

    void ShowAndSoundCasterEvent(QelSkillEffectEvent ev)
    {
        ShowCasterEvent(ev);
        Sound(ev.sndBegin, 0.92f);
    }

    /// <param name="place">Where the target stands, or where the shot goes without one.</param>
    /// <param name="offset">From there to where it arrives.</param>
    /// <param name="onArrive">Told where the target is then, and how to turn what the shot leaves there.</param>
    void Shoot(Vector3 start, Vector3 place, Vector3 offset, float speed, float mostSec, Color tint, Action<Vector3, Quaternion> onArrive) =>
        QelEfpRuntime.SpawnProjectileWithEfp(sk, start, place + offset, tint,
            Math.Clamp(Vector3.Distance(start, place + offset) / speed, 0.08f, mostSec), IsLiving(target) ? target.Node : null, 0, onArrive: () =>
            {
                if (!HasWorld) return;
                var at = IsLiving(target) ? target.Node.Position : place;
                onArrive(at, FlatWay.TurnBack(start, at));
            });

    /// <summary>A shot as the skill's effect describes it, or as is usual for its family.</summary>
    /// <param name="usualStart">In the player's own space: before him is negative.</param>
    /// <param name="onArrive">Told where the target is then, how far above it the shot hits, and how to turn what it leaves there.</param>
    void Shoot(QelSkillEffectEvent? shot, Vector3 place, Vector3 usualStart, Vector3 usualOffset, Action<Vector3, Vector3, Quaternion> onArrive)
    {
        var offset = shot != null ? new(shot.tgtOffX, shot.tgtOffY, shot.tgtOffZ) : usualOffset;
        Shoot(Player.PointToWorld(shot != null ? new(shot.offX, shot.offY, shot.offZ) : usualStart), place, offset, SpeedOf(shot, 200), 1.25f, _color,
            (at, turned) => onArrive(at, offset, turned));
    }

    void ShootToHurt(QelSkillEffectEvent? shot, Vector3 place, Vector3 usualStart, Vector3 usualOffset) =>
        Shoot(shot, place, usualStart, usualOffset, (at, offset, turned) =>
        {
            Burst(sk.hitEfp, at, offset, _color, turned: turned);
            Sound(sk.sfxHit, 0.92f);
            combat.ApplySkillHit(wm, sk, target, 1, allowKbAndStatus: true);
        });

    /// <summary>Takes the strength out of the target's blows; it does not hurt.</summary>
    void StrikeWaterCancel()
    {
        var (place, tint) = (StrikePoint(0.5f), HitColor);
        FaceTarget();
        QelSkillEffectEvent? shot = null;
        foreach (var ev in ShotEvents)
        {
            if (ev.actType.Is("AT_ONE_FOLLOW")) ShowCasterEvent(ev);
            else if (ev.actType.Is("AT_MOV_1TAR")) shot = ev;
        }
        Sound(shot is { sndBegin.Length: > 0 } ? shot.sndBegin : sk.sfxHit, 0.92f);
        string burst = shot is { obj2Efp.Length: > 0 } ? shot.obj2Efp : sk.hitEfp, status = sk.statusEffect.Length > 0 ? sk.statusEffect : "impotent";
        Shoot(shot, place, new(0, 10, -5), Up(10), (at, offset, _) =>
        {
            Burst(burst, at, offset, tint);
            if (IsLiving(target)) Curse(target, status, sk.StatusSecondsOr(10));
        });
    }

    /// <summary>A bolt of ice, or a volley of three: only the first one may push back or freeze.</summary>
    IEnumerator<Wait> StrikeColdBolts()
    {
        var place = StrikePoint();
        FaceTarget();
        List<QelSkillEffectEvent> shots = [];
        foreach (var ev in ShotEvents)
        {
            if (ev.actType.Is("AT_ONE_FOLLOW")) ShowCasterEvent(ev);
            else if (ev.actType.Is("AT_MOV_1TAR")) shots.Add(ev);
        }
        bool isVolley = sk.baseCode.Ends("_B");
        string sound = sk.sfxHit.Length > 0 ? sk.sfxHit : isVolley ? "usk_wizard_cold_hit_b.wav" : "usk_wizard_cold_hit_a.wav";
        for (int i = 0; i < FullBlows; i++)
        {
            if (i > 0)
            {
                yield return Wait.Seconds(0.32);
                if (!CanGoOn) yield break;
                FaceTarget();
            }
            ShootColdBolt(shots.Count == 0 ? null : shots[i < shots.Count ? i : 0], place, sound, isFirst: i == 0);
        }
    }

    void ShootColdBolt(QelSkillEffectEvent? shot, Vector3 place, string sound, bool isFirst)
    {
        var offset = shot != null ? new Vector3(shot.tgtOffX, shot.tgtOffY, shot.tgtOffZ) : new(0, 12, -2);
        var tint = HitColor;
        Sound("usk_wizard_cold_point_a.wav", 0.9f);
        Shoot(SkillBones.PointOf(_figure, shot is { startBone.Length: > 0 } ? shot.startBone : SkillBones.LeftHand, Player),
            IsLiving(target) ? target.Node.Position : place, offset, SpeedOf(shot, 250), 1.1f, tint, (at, turned) =>
            {
                Burst(sk.damageEfp, at, offset, tint, turned: turned);
                Sound(sound, 0.92f);
                combat.ApplySkillHit(wm, sk, target, 1, allowKbAndStatus: isFirst);
            });
    }
}
