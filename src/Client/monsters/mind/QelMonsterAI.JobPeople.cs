namespace Client;

// The people of the trade jobs live like monsters, but leave when the player's work is done. An escort follows the player and fights thieves.
public sealed partial class QelMonsterAI
{
    const float LostBeyond = 430, LeavesBeyond = 95, MovesHomeBeyond = 160;
    const float GuardsApart = 14;
    const float CatchUpBeyond = 280, KeepsEnemyWithin = 240, FindsEnemyWithin = 215, BesidePlayer = 60;

    QelMonsterAI? _allyCombatMob;
    Vector3 _placeBeside;
    float _leastAway;
    double _triesUntil;

    bool IsThief => JobRole.IsThief(JobNpcRole);
    bool HasServedItsTime => Clock.Now - _jobNpcSpawnTime > _jobNpcMaxLifeSec;

    /// <summary>False when that was all for this frame.</summary>
    bool LiveAsJobNpc()
    {
        var world = World;
        if (IsAlliedJobNpc)
        {
            UpdateAlliedHunterEscort(world);
            return false;
        }
        if (!world || !world.PlayerCtrl) return true;
        var player = world.PlayerCtrl.Node.Position;
        float away = Vector3.Distance(player, Node.Position);
        if (!IsAtWork(world) || IsInSafeZone(player) || away > LostBeyond || away > LeavesBeyond && HasServedItsTime)
        {
            DespawnJobNpcInSmoke();
            return false;
        }
        if (_chaseTarget && Vector3.Distance(_homePos, Node.Position) > MovesHomeBeyond) _homePos = Node.Position;
        return true;
    }

    static bool IsAtWork(QelWorldManager world) => world.Stats && QelJobTradeSystem.IsWearingJobSuit(world.Stats.CharData, 0);

    void DespawnJobNpcInSmoke()
    {
        IsDead = true;
        QelEfpRuntime.SpawnPhaseEfp("system/system_apear.efp", Above(4), Node.Rotation,
            IsThief ? new(0.85f, 0.22f, 0.28f) : new(0.32f, 0.78f, 1), 1.1f, scaleMult: 0.9f);
        Leave();
    }

    void UpdateAlliedHunterEscort(QelWorldManager? world)
    {
        if (!world || !world.PlayerCtrl || !world.Stats || world.Stats.IsDead || HasServedItsTime || !IsAtWork(world))
        {
            DespawnJobNpcInSmoke();
            return;
        }
        _atkCooldown = MathF.Max(_atkCooldown - Clock.Delta, 0);
        UpdateMonsterStatusVisualOverlay(Clock.Delta);
        CarryOutStrike();
        var player = world.PlayerCtrl.Node;
        if (Vector3.Distance(player.Position, Node.Position) > CatchUpBeyond) CatchUp(player);
        FindThief(world, player.Position);
        if (_allyCombatMob) FightThief(_allyCombatMob);
        else Follow(world, player);
    }

    /// <summary>Behind the player and to the right, as the player looks; several go two by two.</summary>
    Vector3 PlaceBeside(Node player, float aside)
    {
        int before = 0;
        foreach (var other in World.ActiveMobs)
        {
            if (other == this) break;
            if (other && other.IsAlliedJobNpc && !other.IsDead) before++;
        }
        var (row, column) = Math.DivRem(before, 2);
        return player.Position + player.Forward * (24 + GuardsApart * row) - player.Right * (aside + GuardsApart * column);   // figures look along −z
    }

    /// <summary>At once, wherever the player has gone.</summary>
    public void CatchUp(Node player)
    {
        var place = PlaceBeside(player, 14);
        bool isFree = QelWorldManager.TrySampleEntityWalkableGroundY(place, player.Position.Y, out place.Y, 18, 32)
            && SafeGround.IsSpawnClearOfSolidObstacles(place, CollisionRadius);
        Node.Position = isFree ? place : player.Position;
    }

    void FindThief(QelWorldManager world, Vector3 player)
    {
        if (_allyCombatMob && !_allyCombatMob.IsDead && _allyCombatMob.Node.IsActive
            && Vector3.Distance(_allyCombatMob.Node.Position, player) <= KeepsEnemyWithin) return;
        _allyCombatMob = world.ActiveMobs.Nearest(Node.Position, FindsEnemyWithin, other => other.IsThief && !other.IsDead && other.Node.IsActive);
    }

    void FightThief(QelMonsterAI thief)
    {
        var place = thief.Node.Position;
        float away = FlatWay.Distance(place, Node.Position);
        if (away > _reach)
        {
            AiState = QelMonsterState.Chase;
            if (IsActing || TryGo(FlatWay.Between(Node.Position, place), Math.Clamp(0.62f * Def.runSpeed, 30, 56), "run", out _, intoSafeZone: true))
                return;
            Face(place);
            Stand();
            return;
        }
        AiState = QelMonsterState.Attack;
        if (_atkCooldown > 0 && MakesRoom(place, away)) return;
        Face(place);
        Stand();
        if (_atkCooldown > 0) return;
        var skill = PickNextDataSkill(away);
        _atkCooldown = skill != null ? Math.Clamp(0.00075f * skill.cooldownMs, 1.55f, 2.8f) : 1.75f;
        PlayAnim(skill is { animHint.Length: > 0 } ? skill.animHint : "attack01");
        if (skill != null)
        {
            QelEfpRuntime.SpawnPhaseEfp(skill.castEfp, Above(11), Node.Rotation, Color.White, 0.9f, scaleMult: 0.95f);
            QelAudioManager.Instance.PlaySfxPitch(skill.sfxCast, 0.65f, 0.94f, 1.06f);
        }
        double damage = Math.Max(35, Rng.Range(EffectiveMinAtk, EffectiveMaxAtk + 1));
        if (skill?.dmgFactorPct > 100) damage = Math.Round(damage * skill.dmgFactorPct / 100);
        bool isCrit = Rng.Hits(0.14f), shoots = away > 26 && skill is { projEfp.Length: > 0 };
        Throw(new()
        {
            Target = thief.Node, Damage = (int)Math.Round(isCrit ? 1.85 * damage : damage), Hits = 1, IsCrit = isCrit,
            IsMagic = skill?.isMagic ?? false,
            Effect = skill is { hitEfp.Length: > 0 } ? skill.hitEfp : "hiteffect/hit_1_cut_critical.efp", OtherStatus = "",
            Shot = shoots ? skill!.projEfp : "", FlightSeconds = shoots ? Math.Clamp(away / 230, 0.14f, 0.6f) : 0, ShotColor = new(0.45f, 0.85f, 1),
        });
    }

    void Follow(QelWorldManager world, Node player)
    {
        var goal = PlaceBeside(player, 15);
        float away = FlatWay.Distance(goal, Node.Position), fromPlayer = FlatWay.Distance(player.Position, Node.Position);
        bool goes = away > 9.5f && (ComesNearer(goal, away) || fromPlayer > BesidePlayer);
        AiState = goes ? QelMonsterState.Patrol : QelMonsterState.Idle;
        float speed = away > 38 ? 52 : Math.Clamp(1.05f * world.Stats.EffectiveMoveSpeed, 24, 48);
        if (goes ? !TryGo(FlatWay.Between(Node.Position, goal), speed, speed > 24 ? "run" : "walk", out _, intoSafeZone: true, most: away)
            : !MakesRoom(player.Position, fromPlayer))
            Stand();
    }

    /// <summary>On a jetty, or before a wall, not everybody finds room: he would run against the railing.</summary>
    bool ComesNearer(Vector3 place, float away)
    {
        if (FlatWay.Distance(place, _placeBeside) > 5) (_placeBeside, _leastAway) = (place, float.MaxValue);
        if (away < _leastAway - 1) (_leastAway, _triesUntil) = (away, Clock.Now + 0.8);
        return Clock.Now < _triesUntil;
    }
}
