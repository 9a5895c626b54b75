/*
 * Holds the rules on who may wear a piece and what it may be combined with.
 * ValidateEquipCompatibility asks Objection, which first checks the hero's level, sex and people
 * and then branches by slot to the rules for armour, weapon or shield. Each step returns a text
 * for the player, and an empty one means no objection, so the first objection found is the one
 * shown. The rules read the worn ids from the saved character and change nothing.
 */
namespace Client;

/// <summary>Which gear goes together, and who may wear it.</summary>
static class GearRules
{
    /// <summary>
    /// Compared with typeId3 of an item. The order has no meaning: the rules below test for
    /// equality only.
    /// </summary>
    public const int Cloth = 9, Light = 10, Heavy = 11;   // western armour
    /// <summary>
    /// Only these two exclude each other. An eastern piece with another typeId3, such as 2, goes
    /// with both.
    /// </summary>
    const int Robe = 1, Mail = 3;   // eastern armour that is never mixed

    /// <summary>Whether a shield can be carried beside a weapon of this type.</summary>
    public static bool IsOneHandWeaponType(int tid4) => tid4 is Arms.Sword or Arms.Blade or Arms.OneHandSword or Arms.WarlockRod or Arms.ClericRod;

    public static bool IsArmorSlot(string? slot) => slot is "head" or "shoulder" or "chest" or "legs" or "hands" or "feet";

    /// <summary>Whether a European weapon can be used in this armour. Everything else goes together.</summary>
    public static bool IsEuArmorCompatibleWithWeapon(int armorTypeId3, int weaponTypeId4) => weaponTypeId4 <= 0 || armorTypeId3 switch
    {
        Cloth => weaponTypeId4 is Arms.WarlockRod or Arms.Staff or Arms.Harp or Arms.ClericRod,
        Light => weaponTypeId4 is Arms.OneHandSword or Arms.TwoHandSword or Arms.Axes or Arms.Crossbow or Arms.Dagger or Arms.ClericRod,
        Heavy => weaponTypeId4 is Arms.OneHandSword or Arms.TwoHandSword or Arms.Axes,
        _ => true,
    };

    public static string GetEuArmorTypeName(int armorTypeId3) =>
        armorTypeId3 switch { Cloth => "Giáp Vải (Pháp Bào)", Light => "Giáp Nhẹ", Heavy => "Giáp Nặng", _ => "Giáp Châu Âu" };

    /// <summary>
    /// Text for messages only; the rule itself is in MasteriesFor. Change both together, or the
    /// player is told of the wrong masteries.
    /// </summary>
    public static string GetEuArmorAllowedClassesVi(int armorTypeId3) => armorTypeId3 switch
    {
        Cloth => "Pháp Sư / Thuật Sĩ / Nhạc Công / Mục Sư",
        Light => "Chiến Binh / Đạo Chích / Mục Sư",
        Heavy => "Chiến Binh",
        _ => "Châu Âu",
    };

    /// <summary>
    /// The table of IsEuArmorCompatibleWithWeapon read the other way round and kept by hand. A
    /// cleric rod, for example, stands under Cloth and Light there, so both are named here.
    /// </summary>
    public static string GetEuWeaponAllowedArmorsVi(int weaponTypeId4) => weaponTypeId4 switch
    {
        Arms.OneHandSword or Arms.TwoHandSword or Arms.Axes => "Giáp Nặng hoặc Giáp Nhẹ (Chiến Binh)",
        Arms.WarlockRod or Arms.Staff or Arms.Harp => "Giáp Vải (Pháp Bào)",
        Arms.Crossbow or Arms.Dagger => "Giáp Nhẹ (Đạo Chích)",
        Arms.ClericRod => "Giáp Vải hoặc Giáp Nhẹ (Mục Sư)",
        _ => "Giáp Châu Âu",
    };

    /// <summary>
    /// Any one of the listed masteries is enough. The last case serves Heavy, as the caller has
    /// already let other types pass.
    /// </summary>
    static int[] MasteriesFor(int armor) => armor switch
    {
        Cloth => [Mastery.Wizard, Mastery.Warlock, Mastery.Bard, Mastery.Cleric],
        Light => [Mastery.Warrior, Mastery.Rogue, Mastery.Cleric],
        _ => [Mastery.Warrior],
    };

    /// <summary>Whether the character may wear it with what it wears already; if not, why.</summary>
    public static bool ValidateEquipCompatibility(QelSavedCharacter? ch, QelGameItemDef? def, out string reason)
    {
        // False with an empty reason means that the character or the item was null; a real refusal
        // always carries a text.
        reason = "";
        if (ch == null || def == null) return false;
        reason = Objection(ch, def);
        return reason.Length == 0;
    }

    /// <summary>His level, sex and people allow it, whatever else he wears.</summary>
    public static bool IsForSuch(QelSavedCharacter ch, QelGameItemDef item) => ObjectionToHero(ch, item).Length == 0;

    static string ObjectionToHero(QelSavedCharacter ch, QelGameItemDef item)
    {
        if (ch.level < item.reqLevel) return $"Yêu cầu Cấp độ {item.reqLevel}!";
        // Only the two values of QelGender restrict anything; with any other reqGender the piece
        // is open to both sexes.
        if (item.reqGender == (int)QelGender.Female && !Races.IsWoman(ch.gender)) return "Trang bị này chỉ dành cho nhân vật Nữ!";
        if (item.reqGender == (int)QelGender.Male && Races.IsWoman(ch.gender)) return "Trang bị này chỉ dành cho nhân vật Nam!";
        bool isWestern = Races.IsEuropean(ch.race);
        // Looks for the mark of the other people in the item code: a European is refused "_CH_", a
        // Chinese hero "_EU_". Fashion and things that are not gear are exempt, so a code with
        // neither mark passes too.
        if (item.code.Contains(isWestern ? "_CH_" : "_EU_", StringComparison.Ordinal) && LootLook.IsGear(item) && !item.IsFashion())
            return isWestern ? "Nhân vật Châu Âu không thể mặc trang bị Trung Hoa!" : "Nhân vật Trung Hoa không thể mặc trang bị Châu Âu!";
        return "";
    }

    static string Objection(QelSavedCharacter ch, QelGameItemDef item)
    {
        if (ObjectionToHero(ch, item) is { Length: > 0 } objection) return objection;
        bool isWestern = Races.IsEuropean(ch.race);
        // Armour of any slot ends here. Further down, a weapon is held against the armour only for
        // Europeans, while a shield has rules for both peoples.
        if (IsArmorSlot(item.slot)) return isWestern ? ObjectionToWesternArmor(ch, item) : ObjectionToEasternArmor(ch, item);
        if (item.slot == "weapon" && isWestern) return ObjectionToWeapon(ch, item);
        return item.slot == "shield" ? ObjectionToShield(ch, isWestern) : "";
    }

    /// <summary>What else it wears, without the piece that would be replaced.</summary>
    static IEnumerable<QelGameItemDef> WornArmor(QelSavedCharacter ch, string newSlot = "")
    {
        // The slot that is about to be filled is skipped, because its piece comes off and must not
        // block its own replacement. The default "" matches no slot, so all worn armour is listed.
        // Ids that the database doesn't resolve are left out.
        foreach (string slot in EquipSlot.All)
            if (IsArmorSlot(slot) && slot != newSlot && QelWorldDatabase.Instance.GetItem(WornItems.IdAt(ch, slot)) is { } worn) yield return worn;
    }

    /// <summary>
    /// With a robe on the chest (1), mail for the legs (3) is refused. Mail for the chest passes if
    /// that robe is the only one, since WornArmor leaves out the slot being replaced.
    /// </summary>
    static string ObjectionToEasternArmor(QelSavedCharacter ch, QelGameItemDef item) =>
        item.typeId3 is Robe or Mail && WornArmor(ch, item.slot).Any(worn => worn.typeId3 is Robe or Mail && worn.typeId3 != item.typeId3)
            ? "Trung Hoa không thể mặc đồng thời Giáp Nặng và Đạo Bào (Giáp Vải)!" : "";

    static string ObjectionToWesternArmor(QelSavedCharacter ch, QelGameItemDef item)
    {
        if (item.typeId3 is not (Cloth or Light or Heavy)) return "";
        // Only cloth against the other two is a clash. Light (10) with heavy (11) compares false
        // with false and passes; cloth (9) with light compares true with false and is refused.
        if (WornArmor(ch, item.slot).Any(worn => worn.typeId3 is Cloth or Light or Heavy && (worn.typeId3 == Cloth) != (item.typeId3 == Cloth)))
            return "Châu Âu không thể mặc đồng thời Giáp Vải (Pháp Bào) cùng Giáp Nhẹ hoặc Giáp Nặng!";
        // A piece without a required level still asks for level 1 in a fitting mastery, so a
        // mastery at level 0 never opens it.
        int needed = Math.Max(item.reqLevel, 1);
        if (!MasteriesFor(item.typeId3).Any(id => ch.masteries.Exists(mastery => mastery.masteryId == id && mastery.level >= needed)))
            return $"{GetEuArmorTypeName(item.typeId3)} yêu cầu Tuyệt kỹ {GetEuArmorAllowedClassesVi(item.typeId3)} Cấp {item.reqLevel}!";
        // With no weapon found in the hand there is nothing to clash with, and the armour is
        // allowed.
        return QelWorldDatabase.Instance.GetItem(ch.weaponId) is { } held && !IsEuArmorCompatibleWithWeapon(item.typeId3, held.typeId4)
            ? $"Không thể mặc {GetEuArmorTypeName(item.typeId3)} khi đang cầm {held.name} (cần {GetEuWeaponAllowedArmorsVi(held.typeId4)})!" : "";
    }

    static string ObjectionToWeapon(QelSavedCharacter ch, QelGameItemDef weapon) => ObjectionToArms(ch, weapon.typeId4, weapon.name);

    /// <summary>Why his armour doesn't let a European hold a kind of weapon; empty when it does.</summary>
    public static string ObjectionToArms(QelSavedCharacter ch, int kind, string name) =>
        WornArmor(ch).FirstOrDefault(worn => !IsEuArmorCompatibleWithWeapon(worn.typeId3, kind)) is not { } armor ? ""
            : $"Không thể cầm {name} khi đang mặc {GetEuArmorTypeName(armor.typeId3)} — chỉ tương thích {GetEuWeaponAllowedArmorsVi(kind)}!";

    static string ObjectionToShield(QelSavedCharacter ch, bool isWestern)
    {
        // A shield alone is fine: without a weapon there is nothing to object to.
        if (QelWorldDatabase.Instance.GetItem(ch.weaponId) is not { } held) return "";
        if (!IsOneHandWeaponType(held.typeId4)) return $"Không thể trang bị Khiên cùng vũ khí hai tay ({held.name})!";
        // For Europeans the held weapon is put through the weapon rule again, so a shield can't
        // complete a set whose weapon and armour don't match.
        return isWestern && ObjectionToWeapon(ch, held).Length > 0
            ? "Khiên Châu Âu phải kết hợp đúng bộ Giáp & Vũ khí một tay (Chiến Binh / Thuật Sĩ / Mục Sư)!" : "";
    }
}
