namespace Client;

/// <summary>What sort of gear an item is, told by the slot that it is worn in.</summary>
static class GearKinds
{
    public static bool IsArmor(this QelGameItemDef item) => GearRules.IsArmorSlot(item.slot);
    public static bool IsJewellery(this QelGameItemDef item) => item.slot is "earring" or "necklace" or "ring";

    /// <summary>What is worn over the armour for its looks; a spirit is too.</summary>
    public static bool IsFashion(this QelGameItemDef item) => item.slot.StartsWith("avatar_", StringComparison.Ordinal);
}
