namespace Client;

// Europeans wear cloth, or light and heavy pieces together, and each weapon asks for its own kind of armour.
public sealed partial class QelWorldDatabase
{
    const int Cloth = GearRules.Cloth, Light = GearRules.Light, Heavy = GearRules.Heavy;
    const int UsualArmorQuality = 60, UsualWeaponQuality = 70, UsualShieldQuality = 65;

    static readonly string[] ArmorByWeight =
        [EquipSlot.Chest, EquipSlot.Legs, EquipSlot.Head, EquipSlot.Shoulder, EquipSlot.Hands, EquipSlot.Feet];

    void SanitizeEuArmorWeaponCompatibility(QelSavedCharacter ch)
    {
        if (!Races.IsEuropean(ch.race)) return;
        int kind = ArmorByWeight.Select(slot => ArmorKind(ch, slot)).FirstOrDefault(worn => worn != 0);
        if (kind == 0) return;
        foreach (string slot in ArmorByWeight)
        {
            int worn = ArmorKind(ch, slot);
            if (worn != 0 && (worn == Cloth) != (kind == Cloth) && FreePlaces(ch) > 0) TakeOff(ch, slot, UsualArmorQuality);
        }
        if (GetItem(ch.weaponId) is { } weapon && !GearRules.IsEuArmorCompatibleWithWeapon(kind, weapon.typeId4)) ReplaceWeapon(ch, kind);
    }

    /// <summary>0 for what is no armour of Europe.</summary>
    int ArmorKind(QelSavedCharacter ch, string slot) =>
        GetItem(WornItems.IdAt(ch, slot)) is { typeId3: >= Cloth and <= Heavy } item ? item.typeId3 : 0;

    void ReplaceWeapon(QelSavedCharacter ch, int armorKind)
    {
        bool hasShield = ch.shieldId > 0;
        string kind = armorKind switch
        {
            Cloth => hasShield ? "STAFF" : "TSTAFF",
            Light => "DAGGER",
            _ => "SWORD",
        };
        if (GetItemByCode($"ITEM_EU_{kind}_{ActiveMaxDegree:00}_A_RARE") is not { } replacement) return;
        bool dropsShield = hasShield && !GearRules.IsOneHandWeaponType(replacement.typeId4);
        if (FreePlaces(ch) < (dropsShield ? 2 : 1)) return;
        TakeOff(ch, EquipSlot.Weapon, UsualWeaponQuality);
        ch.weaponId = replacement.id;
        if (dropsShield) TakeOff(ch, EquipSlot.Shield, UsualShieldQuality);
    }
}
