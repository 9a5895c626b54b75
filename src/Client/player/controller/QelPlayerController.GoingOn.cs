namespace Client;

// A long way is not forgotten because somebody bites him or his horse comes: he goes on when that is over. Any other order ends it.
public sealed partial class QelPlayerController
{
    const float LongWay = 250;   // one press begins a shorter one anew
    const double Breath = 0.3, Peace = 2.5;
    const float BootyReach = 200, HuntersWithin = 350;

    /// <param name="Person">Whom he was to meet there.</param>
    sealed record Way(Vector3 Goal, float StopDist, Action? OnArrive, QelNpcInteractable? Person, bool TurnsView);

    Way? _brokenWay;
    bool _waitsForPeace, _takesBooty;
    double _goesOnAt;

    /// <summary>
    /// He, or the animal with his goods. Robbers near by are after both, whatever they do at the moment; who has no feet, or is far behind, holds
    /// nobody up.
    /// </summary>
    bool IsHunted => World.ActiveMobs.Exists(monster => IsAlive(monster) && monster.Def.runSpeed > 1
        && monster.DistanceTo(Node.Position) < HuntersWithin && (monster.JobNpcRole == JobRole.Ambusher || monster.IsAfter(Node)
            || World.CompanionCtrl && World.CompanionCtrl.Carrier is var carrier && carrier && monster.IsAfter(carrier)));

    /// <summary>The long way that he is on, or was on before something came between.</summary>
    Way? WayToKeep => !_hasDestination || _isAutoPatrolWalk || IsCombatAssistActive || !ReferenceEquals(_approachTargetMob, null)
        || HorizontalDist(Node.Position, _navFinalDest) < LongWay ? _brokenWay
        : new(_navFinalDest, _approachStopDist, _onArriveAction, _approachTargetNpc, TurnsView);

    /// <summary>Stops for a moment; a long way is taken up again.</summary>
    public void HoldUp() => InPassing(CancelMovement);

    /// <summary>Who runs a long way by himself doesn't run on and leave his caravan to the robbers.</summary>
    public void StandByCaravan()
    {
        if (WayToKeep is not { } way) return;
        CancelMovement();
        KeepWay(way, untilPeace: true);
    }

    void InPassing(Action order)
    {
        var (way, waits) = (WayToKeep, _brokenWay != null && _waitsForPeace);
        order();
        KeepWay(way, waits);
    }

    void KeepWay(Way? way, bool untilPeace) => (_brokenWay, _waitsForPeace, _goesOnAt) = (way, untilPeace, Clock.Now + (untilPeace ? Peace : Breath));

    /// <summary>The way that he takes up again after a fight that came to him; null after one that he began himself.</summary>
    Way? WayAfterFight => WayToKeep is { } way && IsHunted ? way : null;

    /// <summary>Stops for a fight. Who was attacked goes on afterwards; who attacks gives up his way.</summary>
    /// <param name="isPeaceful">A blessing or a cure, in passing.</param>
    public void StopToFight(bool isPeaceful = false)
    {
        var way = isPeaceful ? WayToKeep : WayAfterFight;
        CancelMovement();
        KeepWay(way, untilPeace: !isPeaceful);
    }

    void GoOn(QelWorldManager world)
    {
        if (IsCombatAssistActive) _brokenWay = null;
        if (_brokenWay is not { } way)
        {
            _takesBooty = false;
            return;
        }
        if (_hasDestination || IsAlive(_autoAttackTarget) || Combat.IsCasting || Combat.IsNormalAttacking || Stats.IsHardControlled || Stats.IsFeared
            || Stats.IsRooted || world.IsCastingCos || (_waitsForPeace || _takesBooty) && IsHunted)
            _goesOnAt = Clock.Now + (_waitsForPeace ? Peace : Breath);
        if (Clock.Now < _goesOnAt || TakesBooty(world)) return;
        if (_takesBooty) Toast("Đường đã yên: đi tiếp.");
        _takesBooty = false;
        ApproachTarget(way.Goal, way.StopDist, way.OnArrive);
        (_approachStopDist, _approachTargetNpc, TurnsView) = (way.StopDist, way.Person, way.TurnsView);
    }

    /// <summary>After a fight nothing that he wants stays behind on the road. Each drop is tried once.</summary>
    bool TakesBooty(QelWorldManager world)
    {
        _takesBooty |= _waitsForPeace;
        var drop = _takesBooty ? FindLoot(world, BootyReach, null, 0) : null;
        if (!drop) return false;
        _waitsForPeace = false;
        _skipLootUntil[drop] = Clock.Now + 20;
        RequestPickupLoot(drop);
        return true;
    }
}
