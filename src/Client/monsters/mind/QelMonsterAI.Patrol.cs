namespace Client;

// Nothing to do: it strolls around its home, rests, and looks who comes.
public sealed partial class QelMonsterAI
{
    const int Tries = 10;
    const float Apart = 24, SightRange = 48, PartySightRange = 54, GuardedLand = 165;
    const float Gap = 3;   // to a bigger one before which it stops

    /// <summary>Where it lives; for a unique also the other places in the order in which it takes them.</summary>
    Vector3 _homePos, _patrolTarget;
    float _patrolRadius = 42, _stateTimer, _bossRegenAccum;
    double _looksForGreaterAt;

    void LookAround()
    {
        if (IsUniqueBoss) Heal();
        if (!IsHeld && FlatWay.Distance(Node.Position, _patrolTarget) > 2) Stroll();
        else
        {
            AiState = QelMonsterState.Idle;
            Stand();
            if ((_stateTimer -= Clock.Delta) <= 0) PickNewPatrolPoint();
            else if (FindGreater(0) is var greater && greater) StepOutOf(greater);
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
        if (IsPlayerAhead(way) || FindGreater(Gap, way)) (_patrolTarget, _stateTimer) = (Node.Position, Rng.Range(0.5f, 2));   // it looks who that is
        else if (!TryGo(way, speed * Haste, "walk", out bool isDeflected, 0.65f * ComputeMobSeparationPush()) || isDeflected) PickNewPatrolPoint();
    }

    /// <summary>Another step and one couldn't tell them apart.</summary>
    bool IsPlayerAhead(Vector3 way) => Player is var player && player && Vector3.Dot(way, player.Position - Node.Position) > 0
        && FlatWay.Distance(player.Position, Node.Position) < BiteLength + QelWorldManager.RoomBeforeHim;

    /// <summary>Somebody bigger whose body it touches, or is so near to. It looks some times a second; in between it finds nobody.</summary>
    /// <param name="way">Looks only there; zero = all around.</param>
    QelMonsterAI? FindGreater(float gap, Vector3 way = default)
    {
        var world = World;
        if (!world || Clock.Now < _looksForGreaterAt) return null;
        _looksForGreaterAt = Clock.Now + Rng.Range(0.2f, 0.3f);
        var (here, girth) = (Node.Position, Girth);
        foreach (var other in world.ActiveMobs)
            if (other && other.Girth > girth && FlatWay.Distance(other.Node.Position, here) < RoomBeside(other) + gap
                && (way == default || Vector3.Dot(way, other.Node.Position - here) > 0) && !other.IsDead && other.Node.IsActive) return other;
        return null;
    }

    void StepOutOf(QelMonsterAI greater)
    {
        var middle = greater.Node.Position;
        var way = FlatWay.Of(Node.Position - middle, otherwise: OwnWay);
        (_patrolTarget, _stateTimer) = (middle + way * (RoomBeside(greater) + 2 * Gap), Rng.Range(2.5f, 5));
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
        if (!IsAggressiveEffective || !world || !world.PlayerCtrl || !world.Stats) return false;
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
            if (!TryFindSpot(0.25f * _patrolRadius, _patrolRadius, 12, out var spot)) continue;
            _patrolTarget = spot;
            if (IsCrowded(spot, Apart)) continue;
            _stateTimer = Rng.Range(2.5f, 6);
            return;
        }
    }

    /// <summary>A random free place around its home, at the height of the ground.</summary>
    bool TryFindSpot(float near, float far, float stepUp, out Vector3 spot)
    {
        spot = _homePos + FlatWay.At(Rng.Range(0, MathF.Tau)) * Rng.Range(near, far);
        return Walker.IsWalkableMobPos(spot) && SampleMobGroundY(spot, _homePos.Y, stepUp, out spot.Y)
            && QelWorldManager.IsSpawnClearOfSolidObstacles(spot, CollisionRadius);
    }

    static bool SampleMobGroundY(Vector3 place, float refY, float stepUp, out float y)
    {
        const float Drop = 22, DeepWater = 4.5f;
        return QelWorldManager.TrySampleEntityWalkableGroundY(place, refY, out y, out bool onDeck, stepUp, Drop)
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
