namespace Client;

/// <summary>What the pick-up pet fetches.</summary>
sealed class PetLoot
{
    const double GivesUpAfter = 7.5;   // seconds
    const float FarthestFromPlayer = 190;

    double _assignedAt;

    public QelWorldLootDrop? Goal { get; private set; }

    /// <summary>Taken at <see cref="TakenAt"/>.</summary>
    public QelWorldLootDrop? Grabbed { get; private set; }
    public double TakenAt { get; private set; }

    /// <summary>The next look around.</summary>
    public double NextScanAt;

    static bool IsThere([NotNullWhen(true)] QelWorldLootDrop? drop) => drop && !drop.IsPickedUp;

    public bool IsBusy => IsThere(Goal) || IsThere(Grabbed);

    public void Fetch(QelWorldLootDrop? drop) => (Goal, _assignedAt) = (drop, Clock.Now);
    public void Drop() => Goal = null;
    public void Forget() => Goal = Grabbed = null;

    public void GrabGoal(double seconds) => (Grabbed, Goal, TakenAt) = (Goal, null, Clock.Now + seconds);

    public QelWorldLootDrop? LetGo()
    {
        var drop = Grabbed;
        Grabbed = null;
        return drop;
    }

    /// <summary>Gives up what is gone, too far away or takes too long.</summary>
    public void CheckGoal(Vector3 player)
    {
        if (!IsThere(Goal) || Clock.Now - _assignedAt > GivesUpAfter
            || Vector3.Distance(Goal.Node.Position, player) > FarthestFromPlayer) Goal = null;
    }
}
