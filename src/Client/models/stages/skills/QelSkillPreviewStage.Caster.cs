/*
 * Dresses the caster for the skill on show. The skill's mastery decides the race; the saved
 * character gives body, gear and arms as far as they suit that race and skill, and the databases
 * fill in the rest. SetupCasterForSkill gathers it all in a CasterLook and has the model assembled
 * only if that differs from the last one. ResolveWeaponAndShieldForSkill uses no state of the
 * stage.
 */
namespace Client;

// Who uses the skill: the player's own character, with a weapon that fits.
public sealed partial class QelSkillPreviewStage
{
    const int FirstMasteryOfEurope = 512, WeaponKind = 6;

    /// <summary>All that decides what the caster looks like.</summary>
    readonly record struct CasterLook(int Body, QelRace Race, QelGender Gender, int Armor, Gear Gear, int Weapon, int Shield, int Height, int Volume);

    readonly record struct Gear(int Head, int Shoulder, int Chest, int Legs, int Hands, int Feet)
    {
        public bool IsEmpty => this == default;
    }

    Node _casterGo = null!;
    QelCharacterAssembler _casterAsm = null!;
    CasterLook _caster;

    static QelRace RaceOf(QelSkillDef sk) => sk.masteryId >= FirstMasteryOfEurope ? QelRace.Europe : QelRace.China;

    void SetupCasterForSkill(QelSavedCharacter? ch, QelSkillDef sk)
    {
        var race = RaceOf(sk);
        var gender = ch == null ? QelGender.Female : (QelGender)ch.gender;
        bool isOwnRace = ch != null && ch.race == (int)race;
        // A saved character of the other race lends only gender and build: the body becomes the
        // first one offered for the skill's race, or stays his own if none is offered, and his
        // gear is left out.
        int body = ch?.charRefId ?? 0;
        if (ch != null && !isOwnRace && QelDatabase.Instance.GetCreateChars((int)race, (int)gender) is [var first, ..]) body = first.id;
        var gear = isOwnRace ? new Gear(ch!.headItemId, ch.shoulderItemId, ch.chestItemId, ch.legsItemId, ch.handsItemId, ch.feetItemId) : default;
        var (weapon, shield) = ResolveWeaponAndShieldForSkill(ch, race, sk);
        var look = new CasterLook(body, race, gender, ch?.armorIndex ?? 3, gear, weapon, shield, ch?.heightIndex ?? 2, ch?.volumeIndex ?? 2);
        // Record structs compare by value, so going to another skill with the same look costs no
        // new model. Whatever else comes to affect the look must be a part of CasterLook, or a
        // change in it would be missed here.
        if (look == _caster) return;
        _caster = look;
        _casterAsm.ApplyCharacterWithGear(look.Body, race, gender, gear.Head, gear.Shoulder, gear.Chest, gear.Legs, gear.Hands, gear.Feet,
            gear.IsEmpty ? look.Armor : 0, weapon, shield, look.Height, look.Volume, 0, 0);
        TakeIn(_casterGo);
    }

    /// <summary>The character's own if the skill can be used with them, else the first of the right kind.</summary>
    internal static (int Weapon, int Shield) ResolveWeaponAndShieldForSkill(QelSavedCharacter? ch, QelRace race, QelSkillDef sk)
    {
        var (weapon, shield) = (ch?.weaponId ?? 0, ch?.shieldId ?? 0);
        // The skill's own demand comes first; 0 or AnyWeapon and above leaves it to the mastery.
        // If that gives 0 too, any weapon will do and the character's own stays.
        int wanted = sk.reqWeapon1 is > 0 and < QelSkillDef.AnyWeapon ? sk.reqWeapon1 : WeaponOfMastery(sk);
        if (wanted > 0)
        {
            int kind = weapon > 0 ? KindOf(weapon) : 0;
            // His own weapon stays if it is of the wanted kind or of the second one allowed. Kind
            // 0 is ruled out first, as an unknown weapon would otherwise match a reqWeapon2 of 0.
            // If no starter is found, his own stays after all.
            if ((kind != wanted && (kind == 0 || kind != sk.reqWeapon2)) && FindStarterWeaponIdByType4(wanted) is > 0 and var other) weapon = other;
        }
        bool takesOneHand = GearRules.IsOneHandWeaponType(wanted);
        // A wanted kind that isn't one-handed leaves no hand for a shield, so even his own is
        // dropped.
        if (wanted > 0 && !takesOneHand) return (weapon, 0);
        // With no particular weapon wanted, a shield is added only if the skill requires one.
        if (shield < 1 && (sk.reqShield || takesOneHand)) shield = FindStarterShieldId(race);
        return (weapon, shield);
    }

    static int WeaponOfMastery(QelSkillDef sk) => sk.masteryId switch
    {
        Mastery.Sword => Arms.Sword,
        Mastery.Spear => Arms.Spear,
        Mastery.Bow => Arms.Bow,
        Mastery.Warrior => sk.reqShield ? Arms.OneHandSword : Arms.TwoHandSword,
        Mastery.Wizard => Arms.Staff,
        Mastery.Rogue => Arms.Dagger,
        Mastery.Warlock => Arms.WarlockRod,
        Mastery.Bard => Arms.Harp,
        Mastery.Cleric => Arms.ClericRod,
        _ => 0,
    };

    static int KindOf(int item) => QelWorldDatabase.Instance.GetItem(item)?.typeId4 ?? QelDatabase.Instance.GetItemById(item)?.TypeId4 ?? 0;

    /// <summary>
    /// The first match in the list wins, and QelDatabase is searched before QelWorldDatabase. Items
    /// without a model path are passed over, since they couldn't be shown; 0 means none was found.
    /// </summary>
    static int FindStarterWeaponIdByType4(int kind) =>
        Array.Find(QelDatabase.Instance.Items, item => item.TypeId3 == WeaponKind && item.TypeId4 == kind && item.bsr.Length > 0)?.id
        ?? Array.Find(QelWorldDatabase.Instance.Items, item => item.typeId3 == WeaponKind && item.typeId4 == kind && item.bsr.Length > 0)?.id ?? 0;

    static int FindStarterShieldId(QelRace race)
    {
        string country = race == QelRace.Europe ? "europe" : "china";
        return Array.Find(QelDatabase.Instance.Items, item => item.bsr.Has("shield") && item.bsr.Has(country))?.id
            ?? Array.Find(QelWorldDatabase.Instance.Items, item => item.slot == "shield" && item.bsr.Has(country))?.id ?? 0;
    }
}
