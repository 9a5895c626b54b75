/*
 * Chooses the model path and the portrait path of a companion from its item's code. Model and
 * Portrait each walk their own tables from the top and stop at the first word found in the code,
 * then fall back on what the item itself names. Only Growing and the two wolf portraits depend on
 * the pet's level. The order of the rows is therefore part of the data: a longer word must stand
 * before a shorter one that it contains.
 */
namespace Client;

/// <summary>Models and portraits of companions, by words in the code of their item. The first word that fits counts.</summary>
static class CompanionLooks
{
    public const int Adult = 40;   // the level at which attack pets come of age

    const string Models = "res/cos/", Icons = "icon/cos/", Wolf = "p_wolf_01", GrownWolf = "p_wolf_02";

    /// <summary>
    /// WOLF_WHITE_SMALL stands before WOLF_WHITE, and both before WOLF, or the small white wolf
    /// would grow up and the white ones turn into common wolves. FLUTE_WHITE precedes FLUTE for the
    /// same reason. The small one has the same model twice, as it stays young at every level.
    /// </summary>
    static readonly (string Word, string Young, string Grown)[] Growing =
    [
        ("WOLF_WHITE_SMALL", "p_wolf_white_01", "p_wolf_white_01"), ("WHITEWOLF", "p_wolf_white_01", "p_wolf_white_02"),
        ("WOLF_WHITE", "p_wolf_white_01", "p_wolf_white_02"), ("FLUTE_WHITE", "p_wolf_white_01", "p_wolf_white_02"), ("WOLF", Wolf, GrownWolf),
        ("FLUTE", Wolf, GrownWolf), ("BEAR", "p_bear01", "p_bear02"), ("FOX", "p_fox01", "p_fox02"), ("KANGAROO", "p_kangaroo01", "p_kangaroo02"),
        ("PENGUIN", "p_penguin01", "p_penguin02"), ("RAVEN", "p_raven01", "p_raven02"), ("JINN", "p_jinn01", "p_jinn02"),
    ];

    /// <summary>
    /// Asked only when the item names no model of its own, so a row here changes nothing for an
    /// item with a bsr.
    /// </summary>
    static readonly (string Word, string Model)[] Fixed =
    [
        ("MONKEY", "p_myowon"), ("MYOWON", "p_myowon"), ("SEOWON", "p_seowon"), ("RABBIT", "p_rabbit"), ("CAT", "p_cat"), ("BROWNIE", "p_brownie"),
        ("GGLIDER", "p_gglider"), ("RACCOON", "p_raccoondog"), ("C_DHORSE1", "c_dhorse1"), ("C_HORSE3", "c_horse3"), ("C_HORSE2", "c_horse2"),
        ("C_HORSE1", "c_horse1"), ("UNICORN", "c_unicorn"), ("OSTRICH", "c_ostrich"), ("PEGASUS", "c_pegasus"), ("TIGER", "c_tiger"),
        ("WILDPIG", "c_wildpig"), ("SCARABAEUS", "c_scarabaeus"), ("T_CAMEL3", "t_camel3"), ("T_CAMEL2", "t_camel2"), ("T_CAMEL1", "t_camel1"),
        ("T_DHORSE1", "t_dhorse1"), ("T_HORSE3", "t_horse3"), ("T_HORSE2", "t_horse2"), ("T_HORSE1", "t_horse1"), ("T_COW1", "t_cow1"),
        ("BUFFALO", "t_buffalo"), ("RHINOCEROS", "t_rhinoceros"), ("ELEPHANT", "t_whiteelephant"),
    ];

    /// <summary>An empty icon is named like the word.</summary>
    static readonly (string Word, string Icon)[] Portraits =
    [
        ("COS_T_CAMEL3", ""), ("COS_T_CAMEL2", ""), ("COS_T_CAMEL", "cos_t_camel1"), ("COS_T_DHORSE", "cos_t_dhorse1"), ("COS_T_HORSE3", ""),
        ("COS_T_HORSE2", ""), ("COS_T_HORSE", "cos_t_horse1"), ("COS_T_COW", "cos_t_cow1"), ("COS_T_DONKEY", ""), ("COS_T_BUFFALO", ""),
        ("COS_T_RHINOCEROS", ""), ("COS_T_WHITEELEPHANT", ""), ("COS_T_BEHEMOTH", ""), ("COS_T_LIZARD", ""), ("COS_C_DHORSE", "cos_c_dhorse1"),
        ("COS_C_HORSE3", ""), ("COS_C_HORSE2", ""), ("COS_C_HORSE1", ""), ("COS_C_OSTRICH", ""), ("COS_C_PEGASUS", ""), ("COS_C_TIGER", ""),
        ("COS_C_UNICORN", ""), ("COS_C_WILDPIG", ""), ("COS_C_SCARABAEUS", ""), ("COS_C_DRACO", ""), ("COS_C_RUDOLPH", ""),
        ("WOLF_WHITE", WhiteWolfPortrait), ("WHITEWOLF", WhiteWolfPortrait), ("FLUTE_WHITE", WhiteWolfPortrait), ("COS_P_WOLF", WolfPortrait),
        ("FLUTE", WolfPortrait), ("COS_P_BEAR", ""), ("COS_P_FOX", ""), ("COS_P_KANGAROO", ""), ("COS_P_PENGUIN", ""), ("COS_P_RAVEN", ""),
        ("COS_P_MYOWON", ""), ("SPOT_RABBIT", "cos_p_spot_rabbit"), ("COS_P_RABBIT", ""), ("COS_P_CAT", ""), ("COS_P_BROWNIE", ""),
        ("COS_P_GGLIDER", ""), ("COS_P_RACCOONDOG", ""), ("COS_P_SEOWON", ""), ("COS_P_PINKPIG", ""), ("COS_P_GOLDPIG", ""), ("COS_P_JINN", ""),
        ("SNOWMAN", "cos_p_winter_snowman"),
    ];

    /// <summary>
    /// Both are only the beginning of a name: Portrait adds the last digit, and no picture is named
    /// without it.
    /// </summary>
    const string WhiteWolfPortrait = "cos_p_wolf_white_0", WolfPortrait = "cos_p_wolf_0";   // 1 young, 2 grown

    /// <param name="petLevel">Of an attack pet; 1 for all others.</param>
    public static string Model(QelGameItemDef item, int petLevel)
    {
        bool isGrown = petLevel >= Adult;
        // Stands before the item's own bsr, which is a single path and could not show the change
        // at level 40: a FOX is p_fox01 at 39 and p_fox02 at 40.
        foreach (var (word, young, grown) in Growing) if (item.code.Has(word)) return Path(isGrown ? grown : young);
        if (item.bsr.Length > 0) return item.bsr;
        foreach (var (word, model) in Fixed) if (item.code.Has(word)) return Path(model);
        // No word fitted, so the kind of item decides and there is always some path: a camel for
        // transports, a horse for mounts, a wolf by age for attack pets and p_myowon for the rest.
        return Path(QelCompanionController.IsTransportPetItem(item) ? "t_camel1" : QelCompanionController.IsMountPetItem(item) ? "c_horse1"
            : item.subType != "attack_pet" ? "p_myowon" : isGrown ? GrownWolf : Wolf);

        static string Path(string model) => Models + model + ".bsr";
    }

    public static string Portrait(QelGameItemDef item, int petLevel)
    {
        foreach (var (word, icon) in Portraits)
        {
            if (!item.code.Has(word)) continue;
            // A code with COS_T_CAMEL3 becomes icon/cos/cos_t_camel3.png, while one with
            // COS_T_CAMEL1 falls through to the COS_T_CAMEL row and its written name.
            string name = icon.Length == 0 ? word.ToLowerInvariant() : icon;
            // COS_P_WOLF gives cos_p_wolf_01 up to level 39 and cos_p_wolf_02 from 40. The small
            // white wolf keeps the 1, in step with its model.
            if (name is WhiteWolfPortrait or WolfPortrait) name += petLevel >= Adult && !item.code.Has("WOLF_WHITE_SMALL") ? "2" : "1";
            return Icons + name + ".png";
        }
        // The item's own icon comes last here, without the folder for companions and with another
        // ending. An empty result means that there is no portrait.
        return item.icon.Length > 0 ? item.icon + ".ddj" : "";
    }
}
