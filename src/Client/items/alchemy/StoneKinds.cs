namespace Client;

/// <summary>Tells from the type of a stone, or from a word in its code, what it does to a piece.</summary>
static class StoneKinds
{
    /// <summary>The option that a magic stone gives. The first row that fits counts.</summary>
    static readonly (string SubType, string[] Words, string StatKey)[] MagicStones =
    [
        ("stone_str", ["_STR_"], "str"), ("stone_int", ["_INT_"], "int"), ("stone_hp", ["_HP_"], "hp"), ("stone_mp", ["_MP_"], "mp"),
        ("stone_hr", ["_HR_"], "hr"), ("stone_er", ["_ER_"], "er"), ("stone_dur", ["_DUR_"], "dur"),
        ("stone_block", ["_EVADE_BLOCK_", "_IRONWALL_"], "block"), ("stone_crit_res", ["_EVADE_CRITICAL_"], "crit_res"),
        ("stone_crit", ["_CRITICAL_", "_SHARP_"], "crit"), ("stone_regen", ["_DEVIL_", "_REGENHPMP"], "regen"),
        ("stone_res_freeze", ["_FROSTBITE_"], "res_freeze"), ("stone_res_shock", ["_ESHOCK_"], "res_shock"),
        ("stone_res_burn", ["_BURN_"], "res_burn"),
        ("stone_res_poison", ["_POISON_"], "res_poison"), ("stone_res_zombie", ["_ZOMBIE_"], "res_zombie"),
        ("stone_res_stun", ["_GUARD_", "_STUN_"], "res_stun"), ("stone_res_sleep", ["_STUPOR_", "_SLEEP_"], "res_sleep"),
        ("stone_res_fear", ["_STRONGMIND_", "_FEAR_"], "res_fear"), ("stone_res_disease", ["_HEAT_", "_DISEASE_"], "res_disease"),
        ("stone_res_curse", ["_ABYSS_", "_CSMP_"], "res_curse"), ("stone_luck", ["_LUCK_"], "luck"), ("stone_solid", ["_SOLID_"], "solid"),
        ("stone_immortal", ["_ATHANASIA_"], "immortal"), ("stone_astral", ["_ASTRAL_"], "astral"), ("stone_repair", ["_REPAIR_"], "repair"),
        ("stone_ape", ["_APE_"], "ape"),
    ];

    /// <summary>The quality that an attribute stone rolls anew, and for which gear.</summary>
    static readonly (string SubType, string Word, int Quality, string Groups)[] AttributeStones =
    [
        ("attr_pa", "ATTRSTONE_PA_", 0, "weapon"), ("attr_ma", "ATTRSTONE_MA_", 1, "weapon"),
        ("attr_pastr", "ATTRSTONE_PASTR_", 5, "weapon"), ("attr_maint", "ATTRSTONE_MAINT_", 6, "weapon"),
        ("attr_hr", "ATTRSTONE_HR_", 3, "weapon"), ("attr_crit", "ATTRSTONE_CRITICAL_", 4, "weapon"),
        ("attr_pd", "ATTRSTONE_PD_", 0, "armor,shield"), ("attr_md", "ATTRSTONE_MD_", 1, "armor,shield"),
        ("attr_pdstr", "ATTRSTONE_PDSTR_", 5, "armor,shield"), ("attr_mdint", "ATTRSTONE_MDINT_", 6, "armor,shield"),
        ("attr_er", "ATTRSTONE_ER_", 3, "armor"), ("attr_br", "ATTRSTONE_BR_", 4, "shield"),
        ("attr_par", "ATTRSTONE_PAR_", 5, "accessory"), ("attr_mar", "ATTRSTONE_MAR_", 6, "accessory"),
        ("attr_dur", "ATTRSTONE_DUR_", 2, "weapon,armor,shield"),
    ];

    public static string StatKeyOf(QelGameItemDef? stone) => stone == null ? ""
        : Array.Find(MagicStones, row => stone.subType.Is(row.SubType) || Array.Exists(row.Words, word => stone.code.Has(word))).StatKey ?? "";

    public static (int Quality, string Groups) AttributeOf(QelGameItemDef? stone)
    {
        var row = stone == null ? default : Array.Find(AttributeStones, row => stone.subType.Is(row.SubType) || stone.code.Has(row.Word));
        return (row.Quality, row.Groups ?? "");
    }

    public static bool IsAdvancedElixir(QelGameItemDef item) => item.subType.Begins("adv_elixir_") || item.code.Has("UPPER_REINFORCE_RECIPE_");
    public static bool IsAttributeStone(QelGameItemDef item) => item.subType.Begins("attr_") || item.code.Has("ATTRSTONE_");
    public static bool IsMagicStone(QelGameItemDef item) =>
        (item.subType.Begins("stone_") || item.code.Has("MAGICSTONE_")) && !IsSocketStone(item);
    public static bool IsSocketStone([NotNullWhen(true)] QelGameItemDef? item) => item != null && item.code.Begins("ITEM_ETC_SOCKET_STONE_");

    public static bool IsAwakening([NotNullWhen(true)] QelGameItemDef? item) =>
        item != null && (item.code.Has("ITEM_ETC_AWAKEN_") || item.code.Has("SPECIAL_AWAKEN_") || IsClassUp(item));

    public static bool IsClassUp(QelGameItemDef item) => item.code.Has("CLASSUP");

    /// <summary>Its stones are used up one by one, each to save the piece from something.</summary>
    public static bool IsCharge(string statKey) => statKey is "solid" or "immortal" or "astral" or "ape";

    /// <summary>A stone for it never fails.</summary>
    public static bool IsSure(string statKey) => statKey is "luck" or "repair" || IsCharge(statKey);

    /// <summary>How many steps an advanced elixir gives.</summary>
    public static int LevelsOf(QelGameItemDef elixir) => elixir.subType == "adv_elixir_b" || elixir.code.Has("_B_") ? 2 : 1;

    /// <summary>Two letters in its code tell which gear it is for.</summary>
    public static bool IsMadeFor(QelGameItemDef stone, string slotGroup) =>
        slotGroup switch { "weapon" => stone.code.Has("_WE_"), "shield" => stone.code.Has("_SH_"), "armor" => stone.code.Has("_AR_"),
        "accessory" => stone.code.Has("_AC_"), _ => false };
}
