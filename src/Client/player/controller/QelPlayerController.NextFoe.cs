namespace Client;

// A fight is over when nobody bites any more, not when the first foe falls.
public sealed partial class QelPlayerController
{
    /// <summary>From the first blow until the player orders something else or there has been peace for some seconds.</summary>
    bool _fightsOn;

    /// <summary>What the player orders himself ends it: the hero turns to nobody then.</summary>
    internal void EndFight() => (_autoAttackTarget, _fightsOn) = (null, false);

    /// <summary>
    /// Fear may have driven him from the one he had chosen: he returns to it. He goes on as he fought the last one: who let that one come runs after
    /// nobody. A boss whom his friends hold stays the chosen one, whoever else bites.
    /// </summary>
    void TurnToNextFoe(QelWorldManager world)
    {
        if (!_fightsOn || !IsIdle || _hasDestination) return;
        var next = IsFoe(SelectedMonster) && (SelectedMonster.IsAfter(Node) || IsBossInFight(SelectedMonster)) ? SelectedMonster
            : NearestAtHisThroat(world);
        if (next)
        {
            SelectMonster(next);
            _autoAttackTarget = next;
        }
        else _fightsOn = Combat.IsInCombatStance;
    }

    bool IsFoe([NotNullWhen(true)] QelMonsterAI? monster) => monster && !monster.IsAsleep && CanBeHunted(monster);

    QelMonsterAI? NearestAtHisThroat(QelWorldManager world)
    {
        QelMonsterAI? nearest = null;
        foreach (var monster in world.ActiveMobs)
            if (IsFoe(monster) && monster.IsAtThroatOf(Node)
                && (!nearest || monster.DistanceTo(Node.Position) < nearest.DistanceTo(Node.Position))) nearest = monster;
        return nearest;
    }
}
