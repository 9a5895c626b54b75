namespace Client;

// Nothing to do: it strolls around its home, rests, and looks who comes.
public sealed partial class QelMonsterAI
{
    const int Tries = 10;
    const float Apart = 24, SightRange = 48, PartySightRange = 54, GuardedLand = 165;

    /// <summary>Where it lives; for a unique also the other places in the order in which it takes them.</summary>
    Vector3 _homePos, _patrolTarget;
    float _patrolRadius = 42, _stateTimer, _bossRegenAccum;

    void LookAround()
    {
        if (IsUniqueBoss) Heal();
        if (!IsHeld && FlatWay.Distance(Node.Position, _patrolTarget) > 2) Stroll();
        else
        {
            AiState = QelMonsterState.Idle;
            Stand();
            if ((_stateTimer -= Clock.Delta) <= 0) PickNewPatrolPoint();
        }
        if (!SeesPlayer(out var player)) return;
        _chaseTarget = player;
        AlertSocialPack(player);
    }

    void Stroll()
    {
        AiState = QelMonsterState.Patrol;
        if (IsActing) return;
        float speed = _humanoidAsm ? Math.Clamp(0.75f * Def.walkSpeed, 12, 19) : Math.Clamp(0.25f * Def.walkSpeed, 8, 16);
        var way = FlatWay.Between(Node.Position, _patrolTarget);
        if (!TryGo(way, speed * Haste, "walk", out bool isDeflected, 0.65f * ComputeMobSeparationPush()) || isDeflected) PickNewPatrolPoint();
    }

    void Heal()
    {
        if (CurrentHp >= EffectiveMaxHp || (_bossRegenAccum += Clock.Delta) < 1) return;
        _bossRegenAccum = 0;
        CurrentHp = (int)Math.Min(CurrentHp + Math.Max(5000, Math.Round(0.025 * EffectiveMaxHp)), EffectiveMaxHp);
        if (CurrentHp == EffectiveMaxHp) _bossSummonWaveIdx = 0;
    }

    bool SeesPlayer(out Node? player)
    {
        player = null;
        var world = World;
        if (!IsAggressiveEffective || IsForgetful || !world || !world.PlayerCtrl || !world.Stats) return false;
        var stats = world.Stats;
        player = world.PlayerCtrl.Node;
        var place = player.Position;
        return Vector3.Distance(place, Node.Position) < (IsAnyPartyGrade ? PartySightRange : SightRange)
            && Vector3.Distance(place, _homePos) < GuardedLand
            && !stats.IsDead && !stats.IsDisguised && !stats.IsStealthed && !stats.IsProtectedFromPreemptiveAggro(Def)
            && !QelWorldDatabase.IsInsideSafeZone(world.CurrentCity, place);
    }

    void PickNewPatrolPoint()
    {
        (_patrolTarget, _stateTimer) = (_homePos, Rng.Range(2.5f, 5));
        for (int i = 0; i < Tries; i++)
        {
            if (!TryFindSpot(0.25f * _patrolRadius, _patrolRadius, 12, 22, out var spot)) continue;
            _patrolTarget = spot;
            if (IsCrowded(spot, Apart)) continue;
            _stateTimer = Rng.Range(2.5f, 6);
            return;
        }
    }

    /// <summary>A random free place around its home, at the height of the ground.</summary>
    bool TryFindSpot(float near, float far, float stepUp, float drop, out Vector3 spot)
    {
        spot = _homePos + FlatWay.At(Rng.Range(0, MathF.Tau)) * Rng.Range(near, far);
        return Walker.IsWalkableMobPos(spot) && SampleMobGroundY(spot, _homePos.Y, stepUp, drop, out spot.Y)
            && SafeGround.IsSpawnClearOfSolidObstacles(spot, CollisionRadius);
    }

    static bool SampleMobGroundY(Vector3 place, float refY, float stepUp, float drop, out float y)
    {
        const float DeepWater = 4.5f;
        return QelWorldManager.TrySampleEntityWalkableGroundY(place, refY, out y, out bool onDeck, stepUp, drop)
            && (onDeck || !GameSurroundings.Walking.IsUnderWater(place with { Y = y }, DeepWater));
    }

    bool IsCrowded(Vector3 spot, float room)
    {
        var world = World;
        if (!world) return false;
        foreach (var other in world.ActiveMobs)
            if (other && other != this && !other.IsDead && other.Node.IsActive
                && FlatWay.Distance(other.Node.Position, spot) < MathF.Max(room, RoomBeside(other))) return true;
        return false;
    }
}
