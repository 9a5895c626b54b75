namespace Client;

// A fight is over when nobody bites any more, not when the first foe falls.
public sealed partial class QelPlayerController
{
    /// <summary>From the first blow until the player orders something else or there has been peace for some seconds.</summary>
    bool _fightsOn;

    /// <summary>What the player orders himself ends it: the hero turns to nobody then.</summary>
    void EndFight() => (_autoAttackTarget, _fightsOn) = (null, false);

    /// <summary>He goes on as he fought the last one: who let that one come runs after nobody.</summary>
    void TurnToNextFoe(QelWorldManager world)
    {
        if (!_fightsOn || !IsIdle || _hasDestination) return;
        QelMonsterAI? next = null;
        float nearest = float.MaxValue;
        foreach (var monster in world.ActiveMobs)
        {
            if (!monster || !monster.IsAtThroatOf(Node) || monster.IsAsleep || !CanBeHunted(monster)) continue;
            float away = monster.DistanceTo(Node.Position);
            if (away < nearest) (next, nearest) = (monster, away);
        }
        if (next)
        {
            SelectMonster(next);
            _autoAttackTarget = next;
        }
        else _fightsOn = Combat.IsInCombatStance;
    }
}
