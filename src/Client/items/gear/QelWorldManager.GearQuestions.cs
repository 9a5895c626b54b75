/*
 * Passes questions about gear on to GearRules and WornItems, so that callers can ask the world
 * manager alone. The rules are static and need no running world. Of the members here only
 * ReturnEquippedToBag works on the instance, since it refreshes the quick bar after filling the
 * bag.
 */
namespace Client;

// What others ask about gear, under the names that they know. The answers come from the rules beside this file, and from what is worn.
public sealed partial class QelWorldManager
{
    public static bool IsOneHandWeaponType(int tid4) => GearRules.IsOneHandWeaponType(tid4);
    public static bool IsArmorSlot(string? slot) => GearRules.IsArmorSlot(slot);
    public static bool IsEuArmorCompatibleWithWeapon(int armorTypeId3, int weaponTypeId4) =>
        GearRules.IsEuArmorCompatibleWithWeapon(armorTypeId3, weaponTypeId4);

    public static string GetEuArmorTypeName(int armorTypeId3) => GearRules.GetEuArmorTypeName(armorTypeId3);
    public static string GetEuArmorAllowedClassesVi(int armorTypeId3) => GearRules.GetEuArmorAllowedClassesVi(armorTypeId3);
    public static string GetEuWeaponAllowedArmorsVi(int weaponTypeId4) => GearRules.GetEuWeaponAllowedArmorsVi(weaponTypeId4);

    public static bool ValidateEquipCompatibility(QelSavedCharacter? ch, QelGameItemDef? def, out string reason) =>
        GearRules.ValidateEquipCompatibility(ch, def, out reason);

    /// <summary>
    /// A missing character or slot key gives null instead of an error, so callers can chain with ?.
    /// and a default, as the dressing code does for the optLevel of weapon and shield.
    /// </summary>
    public static QelItemInstanceMeta? GetEquipMeta(QelSavedCharacter? ch, string? slotKey) =>
        ch == null || string.IsNullOrEmpty(slotKey) ? null : WornItems.MetaAt(ch, slotKey);

    public static QelItemInstanceMeta? ExtractEquipMeta(QelSavedCharacter ch, string slotKey) => WornItems.TakeMeta(ch, slotKey);
    public static void StoreEquipMeta(QelSavedCharacter ch, string slotKey, QelInvItemEntry? source) => WornItems.SetMeta(ch, slotKey, source);
    public static List<QelItemSocketOpt> CloneSocketList(List<QelItemSocketOpt>? source) => WornItems.CloneSocketList(source);

    /// <summary>
    /// Neither checks the room nor clears the slot: the caller must see to both, or the piece is in
    /// the bag and still worn. An id below 1 adds nothing.
    /// </summary>
    public void ReturnEquippedToBag(QelSavedCharacter ch, int itemId, string slotKey)
    {
        ReturnToBag(ch, itemId, slotKey);
        RefreshQuickBar();
    }
}
