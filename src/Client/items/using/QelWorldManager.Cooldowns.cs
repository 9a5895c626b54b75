namespace Client;

// Items of one kind share the time until the next can be used.
public sealed partial class QelWorldManager
{
    const float ScrollSeconds = 3, SpecialPotionSeconds = 4, EasternPotionSeconds = 1, WesternPotionSeconds = 15, SickSeconds = 4;

    /// <summary>By type or by words in the code; the first row that fits counts.</summary>
    static readonly (string Group, string SubType, string[] Words)[] CooldownGroups =
    [
        ("return", "return", ["RETURN"]),
        ("speed", "speed", ["SPEED", "DRUG"]),
        ("detect", "", ["DETECT"]),
        ("pet_revive", "pet_revive", ["COS_P_REVIVAL"]),
        ("pet_hp", "pet_hp", ["COS_P_RECOVERY", "COS_C_RECOVERY", "ETC_COS_HP_POTION"]),
        ("pet_food", "pet_food", ["HGP_POTION"]),
        ("pet_cure", "pet_cure", ["COS_P_CURE"]),
        ("pill", "pill", ["CURE_ALL", "CURE_RANDOM", "CURE_SUPER"]),
        ("vigor", "vigor", ["ALL_POTION", "ALL_SPOTION"]),
        ("hp", "hp", ["HP_POTION", "HP_SPOTION"]),
        ("mp", "mp", ["MP_POTION", "MP_SPOTION"]),
    ];

    readonly Dictionary<string, (double Until, double Total)> _itemCooldowns = [];

    /// <param name="def">Null gives an empty group, which never cools down.</param>
    /// <param name="durationSec">How long the next use waits.</param>
    /// <param name="raceOverride">Whose potions; below 0 = the player's, whose illnesses then count too.</param>
    public static string GetItemCooldownGroup(QelGameItemDef? def, out float durationSec, int raceOverride = -1)
    {
        durationSec = 1;
        if (def == null) return "";
        string group = GroupOf(def);
        if (group == "return") durationSec = ScrollSeconds;
        if (group == "pill")
        {
            group = def.code.Has("CURE_SUPER") ? "pill_super" : def.code.Has("CURE_ALL") ? "pill_all" : "pill_rand";
            durationSec = group switch { "pill_super" => 2, "pill_all" => 1, _ => 20 };
        }
        if (group is not ("vigor" or "hp" or "mp")) return group;

        var stats = Instance is var world && world ? world.Stats : null;
        int race = raceOverride >= 0 ? raceOverride : stats ? stats.CharData?.race ?? 0 : 0;
        bool isSpecial = def.code.Has("_SPOTION") || def.hpRestorePct > 0 || def.mpRestorePct > 0;
        durationSec = isSpecial ? SpecialPotionSeconds : Races.IsEuropean(race) ? WesternPotionSeconds : EasternPotionSeconds;
        bool isSick = group != "vigor" && raceOverride < 0 && stats
            && (stats.HasBadStatus("combust") || stats.HasBadStatus(group == "hp" ? "disease" : "panic"));
        if (isSick) durationSec += SickSeconds;
        return group;
    }

    /// <summary>Quick slots ask many times a second.</summary>
    sealed class KnownGroups : Dictionary<QelGameItemDef, string>;

    static string GroupOf(QelGameItemDef item)
    {
        var known = HostState<KnownGroups>.Value;
        return known.TryGetValue(item, out string? group) ? group : known[item] = FindGroup(item);
    }

    static string FindGroup(QelGameItemDef item)
    {
        foreach (var (group, subType, words) in CooldownGroups)
        {
            bool isVigor = group == "vigor" && (item.hpRestore > 0 || item.hpRestorePct > 0) && (item.mpRestore > 0 || item.mpRestorePct > 0);
            if (subType.Length > 0 && item.subType == subType || item.code.HasAny(words) || isVigor) return group;
        }
        return $"item_{item.id}";
    }

    public void StartItemCooldown(string? group, float durationSec)
    {
        if (!string.IsNullOrEmpty(group) && durationSec > 0.01f) _itemCooldowns[group] = (Clock.Now + durationSec, durationSec);
    }

    /// <summary>False, with zeros, for what can be used now.</summary>
    public bool TryGetItemCooldown(QelGameItemDef? def, out float remaining, out float total)
    {
        (remaining, total) = (0, 0);
        string group = GetItemCooldownGroup(def, out _);
        if (group == "return" && IsCastingReturn && ReturnCastRemaining > 0.001f)
        {
            (remaining, total) = (ReturnCastRemaining, MathF.Max(ReturnCastDuration, 0.1f));
            return true;
        }
        if (!_itemCooldowns.TryGetValue(group, out var cooldown) || cooldown.Until - Clock.Now <= 0.001) return false;
        remaining = (float)(cooldown.Until - Clock.Now);
        total = MathF.Max(remaining, (float)cooldown.Total);
        return true;
    }
}
