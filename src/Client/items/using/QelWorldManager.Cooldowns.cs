namespace Client;

// How long the hero has to wait before he can use an item again.
public sealed partial class QelWorldManager
{
    readonly ItemCooldowns _itemCooldowns = new();

    /// <param name="def">Null gives an empty group, which never cools down.</param>
    /// <param name="durationSec">How long the next use waits.</param>
    /// <param name="raceOverride">Whose potions; below 0 = the player's, whose illnesses then count too.</param>
    public static string GetItemCooldownGroup(QelGameItemDef? def, out float durationSec, int raceOverride = -1)
    {
        durationSec = 1;
        if (def == null) return "";
        var stats = raceOverride < 0 && Instance is var world && world ? world.Stats : null;
        return ItemCooldowns.GroupOf(def, raceOverride >= 0 ? raceOverride : stats ? stats.CharData?.race ?? 0 : 0, stats, out durationSec);
    }

    public void StartItemCooldown(string? group, float durationSec) => _itemCooldowns.Start(group, durationSec);

    /// <summary>False, with zeros, for what can be used now.</summary>
    public bool TryGetItemCooldown(QelGameItemDef? def, out float remaining, out float total)
    {
        string group = GetItemCooldownGroup(def, out _);
        bool isCast = group == "return" && IsCastingReturn && ReturnCastRemaining > 0.001f;
        var running = isCast ? (ReturnCastRemaining, MathF.Max(ReturnCastDuration, 0.1f)) : _itemCooldowns.Of(group);
        (remaining, total) = running ?? default;
        return running != null;
    }
}
