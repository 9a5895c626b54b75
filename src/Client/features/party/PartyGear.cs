/*
 * Turns a party member, who has only a level, a race and a fighting style, into the state of a
 * remote player with items to wear. `Dress` takes the degree from the level and the kinds of
 * weapon and armour from `GearOf`, then looks up an item for each slot. It keeps no state.
 */
namespace Client;

/// <summary>How somebody of the party looks: in clothes and with the weapon of his people, his level and his way of fighting.</summary>
static class PartyGear
{
    /// <summary>
    /// Styles not named, such as `Plain`, end in the last arm, where race decides between "tsword"
    /// and "blade".
    /// </summary>
    static (string Weapon, string Armour) GearOf(QelPartyMemberInfo member) => member.style switch
    {
        FightingStyle.Glaive => ("tblade", "HEAVY"),
        FightingStyle.Sword or FightingStyle.FireSword => ("sword", "LIGHT"),
        FightingStyle.Bow or FightingStyle.IceBow => ("bow", "LIGHT"),
        FightingStyle.Spear or FightingStyle.InnerForce => ("spear", "CLOTHES"),
        FightingStyle.Trade => ("blade", "CLOTHES"),
        FightingStyle.Shield => ("sword", "HEAVY"),
        FightingStyle.Wizard => ("tstaff", "CLOTHES"),
        FightingStyle.Warlock => ("w_rod", "CLOTHES"),
        FightingStyle.Cleric => ("c_rod", "CLOTHES"),
        FightingStyle.Bard => ("harp", "LIGHT"),
        FightingStyle.Rogue => ("dagger", "LIGHT"),
        _ => (Races.IsEuropean(member.race) ? "tsword" : "blade", "HEAVY"),
    };

    public static QelRemotePlayerState Dress(QelPartyMemberInfo member)
    {
        int degree = QelWorldDatabase.GetDegreeForMobLevel(member.level);
        var (weapon, armour) = GearOf(member);
        // The weapon comes first because its type decides about the shield. If no item is found
        // for it, there is no shield either.
        int weaponId = Find("weapon", weapon);
        bool hasShield = QelWorldDatabase.Instance.GetItem(weaponId) is { } held && GearRules.IsOneHandWeaponType(held.typeId4);
        // `portraitIndex` counts from 1 and `bodyIndex` from 0, so portrait 3 is body 2.
        return new()
        {
            characterName = member.name, level = member.level, guildName = QelLocalization.TranslateUiText(member.guild),
            race = member.race, gender = member.gender, bodyIndex = member.portraitIndex - 1,
            weaponId = weaponId, shieldId = hasShield ? Find("shield") : 0,
            headItemId = Wear("head"), shoulderItemId = Wear("shoulder"), chestItemId = Wear("chest"),
            legsItemId = Wear("legs"), handsItemId = Wear("hands"), feetItemId = Wear("feet"),
        };

        // `kind` narrows weapons and `cut` clothes; a shield is looked up with neither.
        int Find(string slot, string kind = "", string cut = "") =>
            JobNpcGear.FindItemForJobNpc(slot, member.race, member.gender == 1, degree, kind, cut);
        int Wear(string slot) => Find(slot, cut: armour);
    }
}
