namespace Client;

// After somebody: it runs straight at them, knows no ways, and gives up when it gets stuck or too far from home (leash).
public sealed partial class QelMonsterAI
{
    const float Leash = 220, UniqueLeash = 290, ProgressPause = 0.55f, LeastProgress = 2.4f, RoundSpeed = 10;
    const float Patience = 3.8f, PatienceAtWall = 3.2f;   // seconds without getting on
    const float DetourTurn = 80;

    Vector3 _chaseProgressPos;
    double _chaseProgressCheckAt, _chaseBypassUntil;
    float _chaseStuckTime, _atkCooldown;
    float _chaseSteerSign = 1;   // the side on which it tries to get past
    bool _isMakingRoom;

    /// <summary>Where it lives.</summary>
    public Vector3 Home => _homePos;

    float LongestWay => IsUniqueBoss ? UniqueLeash : Leash;
    float FromHome => Vector3.Distance(Node.Position, _homePos);

    /// <summary>So far that a fight shall not lead further: it would have to give it up, and be whole again.</summary>
    bool IsFarFromHome => !IsAlliedJobNpc && FromHome > LongestWay / 2;

    /// <summary>Who is far from home is thrown only to where it is no further.</summary>
    public bool CanBeThrownTo(Vector3 place) => !IsFarFromHome || Vector3.Distance(place, _homePos) <= FromHome;

    void Hunt(Node target)
    {
        if (HasReasonToGiveUp(target.Position))
        {
            if (IsInSafeZone(Node.Position)) Node.Position = _homePos;
            EnterReturningState();
            return;
        }
        float away = FlatWay.Distance(target.Position, Node.Position);
        if (away <= _reach) Fight(target, away);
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
        if (FromHome > LongestWay) return true;
        if (!world) return false;
        return IsInSafeZone(target) || IsInSafeZone(Node.Position) || !world.CanPlayerBeFought
            || JobNpcRole == JobRole.Ambusher && QelJobTradeSystem.Is1StarSafeTrader(world.Stats.CharData);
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
        if (!MakesProgress())
        {
            EnterReturningState();
            return;
        }
        bool isOnDetour = Clock.Now < _chaseBypassUntil;
        var way = FlatWay.Between(Node.Position, target.Position);
        if (isOnDetour) way = Vector3.Transform(way, Angles.Yaw(_chaseSteerSign * DetourTurn));
        float speed = ChaseSpeed * Haste;
        var push = ComputeMobSeparationPush();
        if (IsInSafeZone(Node.Position + way * (speed * Clock.Delta) + push))
        {
            EnterReturningState();
            return;
        }
        if (TryGo(way, speed, "run", out bool isDeflected, push))
        {
            if (isDeflected && !isOnDetour) _chaseBypassUntil = Clock.Now + 0.45;
        }
        else
        {
            (_chaseSteerSign, _chaseBypassUntil) = (-_chaseSteerSign, Clock.Now + 0.9);
            SmoothFaceDirection(way);
            Stand();
            if ((_chaseStuckTime += Clock.Delta) >= PatienceAtWall)
            {
                EnterReturningState();
                return;
            }
        }
        if (_atkCooldown <= 0 && away <= 120 && IsUruchiBoss) ExecuteUniqueBossSkillAttack(target, 2);
    }

    /// <summary>
    /// Looks about twice a second whether it has come on; where it hasn't it tries one side, then the other. False when that takes too long.
    /// </summary>
    bool MakesProgress()
    {
        if (Clock.Now < _chaseProgressCheckAt) return true;
        bool isFirst = _chaseProgressCheckAt == 0 || Clock.Now > _chaseProgressCheckAt + 1;
        float moved = FlatWay.Distance(Node.Position, _chaseProgressPos);
        (_chaseProgressPos, _chaseProgressCheckAt) = (Node.Position, Clock.Now + ProgressPause);
        if (isFirst) return true;
        if (moved >= LeastProgress)
        {
            _chaseStuckTime = MathF.Max(_chaseStuckTime - ProgressPause, 0);
            return true;
        }
        _chaseBypassUntil = Clock.Now + 1.15;
        if ((_chaseStuckTime += ProgressPause) >= 2 * ProgressPause) _chaseSteerSign = -_chaseSteerSign;
        return _chaseStuckTime < Patience;
    }

    /// <summary>Between two blows it walks around its target to where nobody else stands, and back when it stands in it.</summary>
    bool MakesRoom(Vector3 target, float away)
    {
        if (IsHeld || IsActing) return false;
        var (ahead, way) = (FlatWay.Of(target - Node.Position, otherwise: -OwnWay), Crowding());
        way -= ahead * (away < BiteLength ? 1 : Vector3.Dot(way, ahead));
        if (IsFarFromHome)
        {
            var outwards = FlatWay.Between(_homePos, Node.Position);
            way -= outwards * MathF.Max(Vector3.Dot(way, outwards), 0);
        }
        float need = way.Length();
        return _isMakingRoom = need > (_isMakingRoom ? 0.05f : 0.15f) && TryGo(way / need, RoundSpeed * Haste, "walk", out _, watched: target);
    }

    void Fight(Node target, float away)
    {
        AiState = QelMonsterState.Attack;
        (_chaseStuckTime, _chaseBypassUntil) = (0, 0);
        if (_atkCooldown > 0 && MakesRoom(target.Position, away)) return;
        Face(target.Position);
        Stand();
        if (_atkCooldown > 0) return;
        if (IsClassicSevenBoss && IsUniqueBoss) ExecuteUniqueBossSkillAttack(target, -1);
        else if (Def.skills.Length > 0) ExecuteDataDrivenSkillAttack(target, away);
        else Bite(target);
    }
}
