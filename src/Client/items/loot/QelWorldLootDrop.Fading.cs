namespace Client;

// Before something precious fades the player is told: who fights beside it doesn't count how long it has been lying there.
public sealed partial class QelWorldLootDrop
{
    const int ToldBefore = 30;
    const double Together = 5;

    bool _isToldOf;

    /// <summary>Whoever sees magic things lying there wants to hear of them, and of a sealed one wherever he is.</summary>
    bool IsMissed => !_isToldOf && !IsPickedUp && ItemEntry is { } entry && ItemDef is { } item
        && (item.sealTier > 0 || entry.magicOpts.Count > 0 && IsBesideHero);

    bool IsBesideHero => QelWorldManager.Instance is var world && world && world.PlayerGo is var hero && hero
        && Vector3.Distance(hero.Position, Node.Position) < FarthestSeen;

    /// <summary>What fades at the same time is told with it.</summary>
    void TellBeforeFading(double left)
    {
        if (left > ToldBefore || !IsMissed) return;
        var fading = All.FindAll(drop => drop.IsMissed && drop._despawnAt < _despawnAt + Together);
        foreach (var drop in fading) drop._isToldOf = true;
        string best = fading.MaxBy(drop => drop.ItemDef!.sealTier)!.ItemDef!.name, others = fading.Count > 1 ? $" (+{fading.Count - 1})" : "";
        QelWorldManager.Tell($"[{best}]{others} còn nằm trên đất: {ToldBefore} giây nữa sẽ biến mất!");
    }
}
