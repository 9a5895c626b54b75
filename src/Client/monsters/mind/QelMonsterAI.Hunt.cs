namespace Client;

// After somebody: it runs straight at them, round what stands between, and gives up when that leads nowhere or too far from home (leash).
public sealed partial class QelMonsterAI
{
    const float Leash = 220, UniqueLeash = 290, ProgressPause = 0.55f, LeastProgress = 2.4f, RoundSpeed = 10;
    const float Slack = 5;   // who fights doesn't run after every step of the other
    const float LongestStep = 12;   // with a blow
    const float Patience = 3.8f, UniquePatience = 12;   // seconds without getting nearer; a great one would be whole again for a rock in its way

    Vector3 _chaseProgressPos;
    double _chaseProgressCheckAt;
    float _chaseStuckTime, _atkCooldown;
    bool _isMakingRoom;
    float _preyFromHome, _strayed;
    bool _isLedHome;   // whoever comes towards its home doesn't lure it away

    /// <summary>Where it lives.</summary>
    public Vector3 Home => _homePos;

    /// <summary>A little farther from home and it gives up.</summary>
    public bool IsLuredAway => Vector3.Distance(Node.Position, _homePos) > 0.7f * LongestWay;

    float LongestWay => IsUniqueBoss ? UniqueLeash : Leash;

    void Hunt(Node target)
    {
        if (HasReasonToGiveUp(target.Position))
        {
            if (IsInSafeZone(Node.Position)) Node.Position = _homePos;
            EnterReturningState();
            return;
        }
        float away = FlatWay.Distance(target.Position, Node.Position), reach = _reach;
        if (away <= (AiState == QelMonsterState.Attack ? reach + Slack : reach)) Fight(target, away);
        else if (!IsHeld) Chase(target, away);
        else
        {
            AiState = QelMonsterState.Controlled;
            Face(target.Position);
            Stand();
        }
    }

    /// <summary>People on two legs run faster than their kind's number says of beasts; who has no number gets the usual one.</summary>
    float ChaseSpeed
    {
        get
        {
            if (Def.runSpeed <= 5) return _humanoidAsm ? 36 : 22;
            return _humanoidAsm ? Math.Clamp(0.6f * Def.runSpeed, 26, 56) : Math.Clamp(0.52f * Def.runSpeed, 16, 46);
        }
    }

    static bool IsInSafeZone(Vector3 place)
    {
        var world = World;
        return world && QelWorldDatabase.IsInsideSafeZone(world.CurrentCity, place);
    }

    bool HasReasonToGiveUp(Vector3 target)
    {
        var world = World;
        if (!_isLedHome && Vector3.Distance(Node.Position, _homePos) > LongestWay + _strayed) return true;
        if (!world) return false;
        return IsInSafeZone(target) || IsInSafeZone(Node.Position) || !world.CanPlayerBeFought
            || JobNpcRole == JobRole.Ambusher && QelJobTradeSystem.Is1StarSafeTrader(world.Stats.CharData);
    }

    /// <summary>
    /// How much farther from its home the fight itself has led: fear or a blow drove the hero, often its own, or both gave ground step by step. He
    /// didn't run away.
    /// </summary>
    void MeasureWayInFight(Vector3 prey)
    {
        var world = World;
        float away = FlatWay.Distance(prey, _homePos), more = _preyFromHome > 0 ? away - _preyFromHome : 0;
        if (world && world.PlayerCtrl.IsDriven) _strayed += MathF.Max(more, 0);
        else if (AiState == QelMonsterState.Attack && MathF.Abs(more) < LongestStep) _strayed = MathF.Max(_strayed + more, 0);
        (_preyFromHome, _isLedHome) = (away, more < 0);
    }

    void Chase(Node target, float away)
    {
        AiState = QelMonsterState.Chase;
        if (IsActing)
        {
            _chaseProgressCheckAt += Clock.Delta;
            Face(target.Position);
            return;
        }
        var next = NextOnWay(target.Position);
        var way = FlatWay.Between(Node.Position, next);
        if (!MakesProgress(way))
        {
            EnterReturningState();
            return;
        }
        float speed = ChaseSpeed * Haste;
        var push = ComputeMobSeparationPush();
        if (IsInSafeZone(Node.Position + way * (speed * Clock.Delta) + push))
        {
            EnterReturningState();
            return;
        }
        if (!TryGo(way, speed, "run", out bool isDeflected, push, most: FlatWay.Distance(Node.Position, next)))
        {
            SmoothFaceDirection(way);
            Stand();
        }
        if (isDeflected) LookForWay(target.Position);
        if (_atkCooldown <= 0 && away <= 120 && IsUruchiBoss) ExecuteUniqueBossSkillAttack(target, 2);
    }

    /// <summary>Looks about twice a second whether it has come on. False when it hasn't for too long.</summary>
    bool MakesProgress(Vector3 way)
    {
        if (Clock.Now < _chaseProgressCheckAt) return true;
        bool isFirst = _chaseProgressCheckAt == 0 || Clock.Now > _chaseProgressCheckAt + 1;
        var moved = (Node.Position - _chaseProgressPos) with { Y = 0 };
        (_chaseProgressPos, _chaseProgressCheckAt) = (Node.Position, Clock.Now + ProgressPause);
        if (isFirst) return true;
        if (!_isShutOut && Vector3.Dot(moved, way) >= LeastProgress) _chaseStuckTime = MathF.Max(_chaseStuckTime - ProgressPause, 0);
        else _chaseStuckTime += moved.Length() < LeastProgress ? ProgressPause : ProgressPause / 2;
        return _chaseStuckTime < (IsUniqueBoss ? UniquePatience : Patience);
    }

    /// <summary>Between two blows it walks around its target to where nobody else stands, and back when it stands in it.</summary>
    bool MakesRoom(Vector3 target, float away)
    {
        if (IsHeld || IsActing) return false;
        var (ahead, way) = (FlatWay.Of(target - Node.Position, otherwise: -OwnWay), Crowding());
        way -= ahead * (away < BiteLength ? 1 : Vector3.Dot(way, ahead));
        float need = way.Length();
        return _isMakingRoom = need > (_isMakingRoom ? 0.05f : 0.15f) && TryGo(way / need, RoundSpeed * Haste, "walk", out _, watched: target);
    }

    void Fight(Node target, float away)
    {
        AiState = QelMonsterState.Attack;
        _chaseStuckTime = 0;
        ForgetWay();
        if (_atkCooldown > 0 && MakesRoom(target.Position, away)) return;
        Face(target.Position);
        Stand();
        if (_atkCooldown > 0) return;
        if (_moves != null && IsUniqueBoss) ExecuteUniqueBossSkillAttack(target, -1);
        else if (Def.skills.Length > 0) ExecuteDataDrivenSkillAttack(target, away);
        else Bite(target);
    }
}
