namespace Client;

/// <summary>Which drops the player wants to have picked up.</summary>
public static class LootFilter
{
    public static bool IsEquipment(QelGameItemDef item) => IsWeapon(item) || item.IsArmor() || item.IsJewellery();

    static bool IsWeapon(QelGameItemDef item) => item.slot is "weapon" or "shield";

    /// <param name="isBlue">It has at least one magic option.</param>
    public static bool Wants(QelSavedCharacter player, QelGameItemDef item, bool isBlue)
    {
        if (IsEquipment(item)) return WantsEquipment(player, item, isBlue);
        if (item.slot == "alchemy") return player.autoLootAlchemy;
        if (item.slot != "consumable") return player.autoLootMisc;
        return item.subType is "pet_food" or "pet_cure" or "pet_revive" or "pet_extend" || item.code.Has("_COS_") ? player.autoLootMisc
            : IsPillOrScroll(item) ? player.autoLootPillScroll
            : item.subType is "hp" or "mp" or "vigor" || Supplies.Heals(item) || Supplies.RestoresMana(item) ? player.autoLootPotion
            : player.autoLootMisc;
    }

    static bool IsPillOrScroll(QelGameItemDef item) =>
        item.subType is "pill" or "return" or "speed" or "arrow" or "bolt" || item.code.Has("CURE_") || item.code.Has("_RETURN");

    static bool WantsEquipment(QelSavedCharacter player, QelGameItemDef item, bool isBlue)
    {
        bool wantsClass = IsWeapon(item) ? player.autoLootWeapon : item.IsArmor() ? player.autoLootArmor : player.autoLootAccessory;
        if (!wantsClass) return false;
        if (item.sealTier > 0) return player.autoLootSealEquip;   // of whatever degree: the setting promises it
        return (isBlue ? player.autoLootBlueEquip : player.autoLootNormalEquip) && (item.degree < 1 || item.degree >= player.autoLootMinDegree);
    }

    /// <summary>What the pick-up pet may fetch when it has rules of its own.</summary>
    public static bool PetWants(QelSavedCharacter player, QelGameItemDef item) => item.slot switch
    {
        "consumable" => player.petLootPotion,
        "alchemy" or "talisman" => player.petLootMisc,
        _ => player.petLootEquip,
    };
}
