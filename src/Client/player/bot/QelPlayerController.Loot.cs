namespace Client;

// Drops that can be picked up by themselves.
public sealed partial class QelPlayerController
{
    public static bool MatchesAutoLootFilter(QelSavedCharacter? character, [NotNullWhen(true)] QelWorldLootDrop? drop)
    {
        if (!drop || drop.IsPickedUp) return false;
        if (character == null) return true;
        if (drop.GoldAmount > 0) return character.autoLootGold;
        return drop.ItemDef is { } item && LootFilter.Wants(character, item, drop.ItemEntry is { magicOpts.Count: > 0 });
    }

    /// <summary>Asked before anything is taken up by itself: a refusal would tell the player why, each time anew.</summary>
    internal static bool HasRoomFor(QelSavedCharacter character, QelWorldLootDrop drop) => drop.GoldAmount > 0
        || (drop.IsTradeCargoPack ? QelJobTradeSystem.CanLoadMore(character)
            : drop.ItemEntry is { } entry && QelWorldManager.HasRoomFor(character, entry.itemId));

    /// <summary>Wanted, not refused a moment ago, and there is room for it.</summary>
    public bool CanAutoPickupDrop(QelSavedCharacter? character, [NotNullWhen(true)] QelWorldLootDrop? drop)
    {
        if (!MatchesAutoLootFilter(character, drop) || _skipLootUntil.TryGetValue(drop, out double until) && Clock.Now < until) return false;
        if (drop.GoldAmount > 0) return true;
        return character != null && HasRoomFor(character, drop);
    }

    public bool TryPickupNearestMatchingLoot(float maxDist) => RequestLoot(FindLoot(World, maxDist, null, 0));

    /// <summary>False when there is none. What lies at his feet is taken at once, and is gone afterwards.</summary>
    bool RequestLoot(QelWorldLootDrop? drop)
    {
        if (!drop) return false;
        RequestPickupLoot(drop);
        return true;
    }

    QelWorldLootDrop? FindLoot(QelWorldManager world, float reach, Vector3? centre, float radius) =>
        world.ActiveLootDrops.Nearest(Node.Position, reach, isLevel: true, isMeant: drop =>
            (centre is not { } middle || HorizontalDist(drop.Node.Position, middle) <= radius) && CanAutoPickupDrop(CharData, drop));
}
