/*
 * Sorts consumables into kinds through an ordered table of exact subtypes and code fragments. Of
 * walks the table from the top and stops at the first row where either one matches. The order of
 * rows therefore carries meaning, while the order of the enum's members plays no part in the
 * matching.
 */
namespace Records;

/// <summary>What a consumable does when it is used.</summary>
public enum UsableKind
{
    /// <summary>Ammunition and trade goods: only carried.</summary>
    Nothing,
    Alchemy,
    PetPotion, PetFood, PetRevival, PetCure, PetGrowth, PetTime,
    ReverseReturn, DamageUp, DamageDown, MostHp, MostMp, Resurrection, Announcement, Return, Speed, Detection, RageTime, Rage, Pill,
    /// <summary>
    /// Potion has no row of its own, being the answer when the table is exhausted. The default
    /// value of the enum is Nothing, not Potion.
    /// </summary>
    Balloon, Ticket, PotionBag, RepairHammer, SpiritStone, LotteryCard, SkillPoints, Utility, Potion,
}

/// <summary>Tells the kind of a consumable from its type, or from a word in its code.</summary>
public static class UsableKinds
{
    /// <summary>The first row that fits counts. What fits none is a potion.</summary>
    static readonly (UsableKind Kind, string[] SubTypes, string[] Words)[] Rows =
    [
        (UsableKind.Nothing, ["arrow", "bolt", "trade"], ["_AMMO_", "_TRADE_"]),
        (UsableKind.Alchemy, [], ["ARCHEMY"]),
        (UsableKind.PetPotion, ["pet_hp"], ["COS_P_RECOVERY", "COS_C_RECOVERY", "ETC_COS_HP_POTION"]),
        (UsableKind.PetFood, ["pet_food"], ["HGP_POTION"]),
        (UsableKind.PetRevival, ["pet_revive"], ["COS_P_REVIVAL"]),
        (UsableKind.PetCure, ["pet_cure"], ["COS_P_CURE"]),
        (UsableKind.PetGrowth, [], ["PET_GROWTH_POTION"]),
        (UsableKind.PetTime, ["pet_extend", "pet_clock"], ["COS_P_EXTENSION"]),
        (UsableKind.ReverseReturn, ["reverse_return"], ["REVERSE_RETURN"]),
        (UsableKind.DamageUp, ["buff_dmg_inc"], ["DAMAGE_INC"]),
        (UsableKind.DamageDown, ["buff_dmg_abs"], ["DAMAGE_ABS"]),
        (UsableKind.MostHp, ["buff_hp_inc"], ["MALL_HP_INC"]),
        (UsableKind.MostMp, ["buff_mp_inc"], ["MALL_MP_INC"]),
        (UsableKind.Resurrection, ["resurrect", "resurrect_scroll"], ["MALL_RESURRECTION"]),
        (UsableKind.Announcement, ["global_chat"], ["GLOBAL_CHATTING"]),
        (UsableKind.Return, ["return"], ["_RETURN"]),
        (UsableKind.Speed, ["speed"], ["SPEED", "DRUG"]),
        (UsableKind.Detection, [], ["DETECT"]),
        (UsableKind.RageTime, [], ["SECOND_HWAN_SCROLL_"]),
        (UsableKind.Rage, ["berserk"], ["HWAN_POTION"]),
        (UsableKind.Pill, ["pill"], ["CURE_"]),
        (UsableKind.Balloon, ["buff_scroll"], ["BALLOON_"]),
        (UsableKind.Ticket, ["premium_vip"], ["PREMIUM_", "TIME_SERVICE_TICKET", "E091216_PINE"]),
        (UsableKind.PotionBag, [], ["HP_SUPERSET_", "MP_SUPERSET_"]),
        (UsableKind.RepairHammer, [], ["REPAIR_HAMMER"]),
        (UsableKind.SpiritStone, [], ["ZUZAZO_EXTENSION"]),
        (UsableKind.LotteryCard, [], ["GACHA_CARD"]),
        (UsableKind.SkillPoints, [], ["SKILL_RESTORATION"]),
        (UsableKind.Utility, ["mall_support", "scroll"],
            ["INVENTORY_ADDITION", "WAREHOUSE_ADDITION", "MAGIC_CUBE_", "OPEN_MARKET_TICKET", "QUIVER", "BOLT", "TRANSGENDER", "SKIN_CHANGE"]),
    ];

    /// <summary>
    /// An earlier row's word beats a later row's subtype. A "scroll" whose code contains
    /// "REVERSE_RETURN" stops at ReverseReturn, before Return's "_RETURN" and Utility's "scroll"
    /// are tried. A new row with a narrower word must likewise stand above the broader one.
    /// </summary>
    public static UsableKind Of(QelGameItemDef item)
    {
        // Rows with an empty subtype list can match by code alone.
        foreach (var (kind, subTypes, words) in Rows)
            if (subTypes.Contains(item.subType) || item.code.HasAny(words)) return kind;
        // An unknown subtype raises no error, so a new sort of item counts as a potion until a row
        // names it.
        return UsableKind.Potion;
    }
}
