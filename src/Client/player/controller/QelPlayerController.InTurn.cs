namespace Client;

// The key that chooses one monster after the other.
public sealed partial class QelPlayerController
{
    const double TurnPause = 3;   // a later press begins anew

    readonly List<QelMonsterAI> _chosenInTurn = [];   // the present one last
    double _lastTurnAt = double.NegativeInfinity;

    /// <summary>
    /// A boss who fights; else the nearest; then the next nearest, and after the last the first again. Those who fight take turns before others come.
    /// Whoever is neither in the picture nor at his throat is chosen only when nobody else is there.
    /// </summary>
    public void ChooseNextMonster(float radius)
    {
        bool beginsAnew = Clock.Now > _lastTurnAt + TurnPause;
        _lastTurnAt = Clock.Now;
        if (beginsAnew && ChooseBossInFight()) return;
        var next = NextInTurn(radius, isSeen: true);
        if (!next && !(IsAlive(SelectedMonster) && IsPlain(SelectedMonster))) next = NextInTurn(radius, isSeen: false);
        if (next) SelectMonster(next);
        else if (!SelectedMonster) TellNobodyNear(radius, toStrike: false);
    }

    /// <summary>Whoever lost him among his followers has him back. False when there is none, or none but whom he has chosen already.</summary>
    internal bool ChooseBossInFight()
    {
        var boss = World.ActiveMobs.Nearest(Node.Position, FarthestChoice, monster => IsBossInFight(monster) && CanBeHunted(monster));
        if (!boss || boss == SelectedMonster) return false;
        SelectMonster(boss);
        return true;
    }

    static bool IsBossInFight(QelMonsterAI monster) => monster && monster.IsUniqueBoss && monster.IsEngaged;

    QelMonsterAI? NextInTurn(float radius, bool isSeen)
    {
        var next = NearestMonster(radius, null, IsAlive(SelectedMonster) ? _chosenInTurn : null, isSeen);
        if (next && next.IsEngaged) return next;
        var fighter = ChosenBefore(radius, fights: true, isSeen);
        return fighter ? fighter : next ? next : ChosenBefore(radius, fights: false, isSeen);
    }

    QelMonsterAI? ChosenBefore(float radius, bool fights, bool isSeen) => _chosenInTurn.Find(monster => monster != SelectedMonster
        && CanBeHunted(monster) && monster.IsEngaged == fights && HorizontalDist(monster.Node.Position, Node.Position) < radius
        && (!isSeen || IsPlain(monster)));

    bool IsPlain(QelMonsterAI monster)
    {
        if (monster.IsAtThroatOf(Node)) return true;
        var camera = QelGameFlowManager.GetCachedMainCamera();
        if (!camera) return true;
        var at = camera.WorldToScreen(monster.Node.Position + QelCombatSystem.MonsterMiddle);
        return at.Z > 0 && at.X > 0 && at.X < Screen.Width && at.Y > 0 && at.Y < Screen.Height;
    }
}
