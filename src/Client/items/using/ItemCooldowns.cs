namespace Client;

/// <summary>Items of one kind share the time until the next can be used (their cooldown).</summary>
sealed class ItemCooldowns
{
    const float ScrollSeconds = 3, SpecialPotionSeconds = 4, EasternPotionSeconds = 1, WesternPotionSeconds = 15, SickSeconds = 4;

    /// <summary>By type or by words in the code; the first row that fits counts.</summary>
    static readonly (string Group, string SubType, string[] Words)[] CooldownGroups =
    [
        ("return", "return", ["_RETURN"]),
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

    readonly Dictionary<string, (double Until, double Total)> _running = [];

    public void Start(string? group, float seconds)
    {
        if (!string.IsNullOrEmpty(group) && seconds > 0.01f) _running[group] = (Clock.Now + seconds, seconds);
    }

    public void Clear() => _running.Clear();

    /// <summary>Null for what can be used now.</summary>
    public (float Remaining, float Total)? Of(string group)
    {
        if (!_running.TryGetValue(group, out var cooldown) || cooldown.Until - Clock.Now is var left && left <= 0.001) return null;
        return ((float)left, (float)Math.Max(left, cooldown.Total));
    }

    /// <param name="item">What is to be used.</param>
    /// <param name="race">Of the drinker: potions of the west are slower.</param>
    /// <param name="stats">With his illnesses; null where they don't count.</param>
    /// <param name="seconds">How long the next use waits.</param>
    public static string GroupOf(QelGameItemDef item, int race, QelPlayerStats? stats, out float seconds)
    {
        seconds = 1;
        string group = GroupOf(item);
        if (group == "return") seconds = ScrollSeconds;
        if (group == "pill")
        {
            group = item.code.Has("CURE_SUPER") ? "pill_super" : item.code.Has("CURE_ALL") ? "pill_all" : "pill_rand";
            seconds = group switch { "pill_super" => 2, "pill_all" => 1, _ => 20 };
        }
        if (group is not ("vigor" or "hp" or "mp")) return group;

        bool isSpecial = item.code.Has("_SPOTION") || item.hpRestorePct > 0 || item.mpRestorePct > 0;
        seconds = isSpecial ? SpecialPotionSeconds : Races.IsEuropean(race) ? WesternPotionSeconds : EasternPotionSeconds;
        if (group != "vigor" && stats && (stats.HasBadStatus("combust") || stats.HasBadStatus(group == "hp" ? "disease" : "panic")))
            seconds += SickSeconds;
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
}
