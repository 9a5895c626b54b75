namespace Client;

// Brings a saved character in line with the game, when it is made, loaded, chosen or enters the world. What is in order stays as it is, so a
// second run changes nothing. Where a catalog is missing, nothing is judged by it: a broken file must not strip anybody.
public sealed partial class QelWorldDatabase
{
    static readonly int[] ChinaMasteries = [Mastery.Sword, Mastery.Spear, Mastery.Bow, Mastery.Cold, Mastery.Lightning, Mastery.Fire, Mastery.Water];
    static readonly int[] EuropeMasteries = [Mastery.Warrior, Mastery.Wizard, Mastery.Rogue, Mastery.Warlock, Mastery.Bard, Mastery.Cleric];
    static readonly (string code, int count, int quickSlot)[] StartItems =
    [
        ("ITEM_ETC_HP_POTION_01", 20, 8), ("ITEM_ETC_MP_POTION_01", 20, 9), ("ITEM_ETC_SCROLL_RETURN_01", 5, 10),
    ];

    /// <summary>Completes and repairs the character in place. The caller saves it.</summary>
    public void EnsureCharacterWorldInitialized(QelSavedCharacter? ch)
    {
        if (ch == null) return;
        if (ch.cityId == 0) SendToStart(ch);
        RaiseToFloors(ch);
        EnforceActiveCapOnCharacter(ch);
        SyncExpandedInventorySlots(ch);
        if (ch.masteries.Count == 0) Equip(ch);   // he has just been made
        SanitizeEuArmorWeaponCompatibility(ch);
        EnforceUnlockedInventoryCapacity(ch);
    }

    void SendToStart(QelSavedCharacter ch)
    {
        if (GetStarterCity(ch.race) is not { } start) return;
        ch.cityId = start.id;
        ch.hasWorldPos = false;
    }

    void RaiseToFloors(QelSavedCharacter ch)
    {
        ch.level = Math.Max(ch.level, 1);
        ch.strPoints = Math.Max(ch.strPoints, 20);
        ch.intPoints = Math.Max(ch.intPoints, 20);
        if (ch.maxExp < 1 || _levelEntryByLevel.Count > 0) ch.maxExp = GetExpForLevel(ch.level);   // levels may have changed since
        if (!(ch.maxHp >= 180)) ch.hp = ch.maxHp = 200;
        if (!(ch.maxMp >= 180)) ch.mp = ch.maxMp = 200;
        if (ch.autoPotHpPct < 1) ch.autoPotHpPct = 60;
        if (ch.autoPotMpPct < 1) ch.autoPotMpPct = 35;
        ch.orimBalance = Math.Max(ch.orimBalance, 0);
        ch.sp = Math.Max(ch.sp, 0);
        ch.exp = Math.Max(ch.exp, 0);
        ch.spExp = Math.Max(ch.spExp, 0);
        ch.statPoints = Math.Max(ch.statPoints, 0);
    }

    void Equip(QelSavedCharacter ch)
    {
        foreach (int id in Races.IsEuropean(ch.race) ? EuropeMasteries : ChinaMasteries) ch.masteries.Add(new() { masteryId = id, level = 0 });
        GiveStartItems(ch);
        GiveStartArmor(ch);
    }

    void GiveStartItems(QelSavedCharacter ch)
    {
        if (ch.inventory.Count > 0) return;
        bool setsQuickSlots = ch.quickSlots.Count == 0;
        if (setsQuickSlots) ch.quickSlotsLayoutVersion = QelWorldManager.QuickSlotsLayoutVersionCurrent;
        foreach (var (code, count, quickSlot) in StartItems)
        {
            if (GetItemByCode(code) is not { } item) continue;
            ch.inventory.Add(new() { itemId = item.id, count = count });
            if (setsQuickSlots) ch.quickSlots.Add(new() { slot = quickSlot, kind = "item", refId = item.id });
        }
    }

    /// <summary>Clothes for whoever chose no kind of armour.</summary>
    void GiveStartArmor(QelSavedCharacter ch)
    {
        if (ch.chestItemId != 0 || ch.legsItemId != 0 || ch.feetItemId != 0) return;
        int style = ch.armorIndex < 1 ? 3 : ch.armorIndex;
        ch.chestItemId = FindStarterArmorItem(ch, "chest", style)?.id ?? 0;
        ch.legsItemId = FindStarterArmorItem(ch, "legs", style)?.id ?? 0;
        ch.feetItemId = FindStarterArmorItem(ch, "feet", style)?.id ?? 0;
    }

    /// <summary>Of that style, else of the lightest that his weapon can be used in.</summary>
    QelGameItemDef? FindStarterArmorItem(QelSavedCharacter ch, string slot, int style)
    {
        int weaponType = GetItem(ch.weaponId)?.typeId4 ?? 0;
        return Items.Where(Fits).MaxBy(item => item.armorStyle == style ? int.MaxValue : item.armorStyle);   // clothes have the highest number

        bool Fits(QelGameItemDef item) => item.slot == slot && item.race == ch.race && (item.reqGender < 0 || item.reqGender == ch.gender)
            && item.degree == 1 && item.sealTier < 1 && item.reqLevel <= 1
            && (!Races.IsEuropean(ch.race) || GearRules.IsEuArmorCompatibleWithWeapon(item.typeId3, weaponType));
    }
}
