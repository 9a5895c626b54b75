/*
 * Chooses the sound for picking up, dropping and equipping items and for summoned companions.
 * PlayItemEquipSfx decides by slot and passes weapons and chest pieces on to the methods for their
 * type or style. What is chosen sounds on _sfxSource, except a companion's attack, which belongs
 * to _combatSource.
 */
namespace Client;

// What is picked up, dropped and put on, and the companions.
public sealed partial class QelAudioManager
{
    /// <summary>By weapon type, from 2 on.</summary>
    static readonly string[] WeaponEquipSounds =
    [
        "itsword.wav", "itsword.wav", "itspear.wav", "itspear.wav", "itbow.wav", "itsword.wav", "ittsword.wav", "itaxe.wav", "itstaff.wav",
        "itstaff.wav", "itbow.wav", "itchakram.wav", "itstaff.wav", "itstaff.wav",
    ];

    public void PlayItemPickup(bool isGold) =>
        PlaySfxPitch(Existing(isGold ? "itgold.wav" : "itpickup.wav", "uibutton_a.wav"), isGold ? 0.9f : 0.92f, 0.97f, 1.03f);

    /// <summary>
    /// The first flag that holds wins, in the order gold, rare, alchemy, equipment: a rare weapon
    /// sounds like a rare box.
    /// </summary>
    public void PlayItemDrop(bool isGold, bool isRare, bool isAlchemy, bool isEquip)
    {
        string sound = isGold ? "itgold.wav"
            : isRare ? "itfly_rarebox.wav"
            : isAlchemy ? "itfly_elixir.wav"
            : isEquip ? "itfly_box.wav"
            : "itfly_bag.wav";
        // The volume follows isRare alone, whichever file was chosen.
        PlaySfxPitch(Existing(sound, isGold ? "itgold.wav" : "itfly_bag.wav"), isRare ? 0.98f : 0.78f, 0.96f, 1.04f);
    }

    /// <summary>
    /// Type 2 is entry 0 and type 15 entry 13, the last one; type 6 gives itbow.wav. The bounds
    /// must change together with the table, or the index leaves it.
    /// </summary>
    public void PlayWeaponEquipSfx(int weaponType) =>
        PlaySfx(weaponType is >= 2 and <= 15 ? Existing(WeaponEquipSounds[weaponType - 2], "uibutton_a.wav") : "uibutton_a.wav", 0.95f);

    /// <param name="armorStyle">1 heavy, 2 light, 3 clothes.</param>
    public void PlayArmorEquipSfx(int armorStyle) =>
        PlaySfx(Existing(armorStyle == 1 ? "itbreastplate.wav" : armorStyle == 2 ? "itmetal.wav" : "itrobe.wav", "uibutton_a.wav"), 0.9f);

    public void PlayItemEquipSfx(QelGameItemDef? item)
    {
        // Only style 3 counts as cloth, so light armor shares the sounds of heavy armor in the
        // slots below.
        bool isCloth = item?.armorStyle == 3;
        string? sound = item?.slot switch
        {
            "head" => isCloth ? "itcap.wav" : "ithelm.wav",
            "shoulder" => isCloth ? "itrobe.wav" : "itpauldron.wav",
            "hands" => isCloth ? "itglove.wav" : "itgauntlet.wav",
            "legs" => isCloth ? "itrobe.wav" : "itcuisse.wav",
            "feet" => isCloth ? "itshoes.wav" : "itgreave.wav",
            "shield" => "itshield.wav",
            "earring" or "necklace" or "ring" => "itring.wav",
            _ => null,
        };
        // Weapon and chest left the switch with null, as their sound depends on more than the
        // slot. A null item or an unknown slot ends at the sound of an opening window.
        if (sound != null) PlaySfxPitch(sound, item?.slot == "shield" ? 0.92f : 0.9f, 0.98f, 1.02f);
        else if (item?.slot == "weapon") PlayWeaponEquipSfx(item.typeId4);
        else if (item?.slot == "chest") PlayArmorEquipSfx(item.armorStyle);
        else PlayUiOpen();
    }

    public void PlayGrabPetPickup() => PlaySfxPitch(Existing("pet_pickup.wav", "itpickup.wav"), 0.8f, 0.96f, 1.05f);

    public void PlayCosSummon(string? subType, string? code)
    {
        // Heard for every companion; kinds other than the two below get nothing more.
        PlaySfx("csk_heal_ready_a.wav", 0.68f);
        if (subType == "mount_pet")
            PlaySfxPitch(Names(code, "OSTRICH") ? "cos_ostrich_moan1.wav" : "cos_horse_stand.wav", 0.72f, 0.96f, 1.04f);
        else if (subType == "attack_pet")
            PlaySfxPitch(Names(code, "BEAR") ? "cos_bear2_stand1.wav" : "cos_wolf_02_stand1.wav", 0.75f, 0.96f, 1.04f);
    }

    public void PlayCosAttack(string? code)
    {
        // The last name stands in for a missing bear sound as well.
        string sound = Existing(Names(code, "BEAR") ? "cos_bear2_shout1.wav" : "cos_wolf_02_shout.wav", "cos_wolf_01_shout.wav");
        Play(_combatSource, Sfx(sound), 0.65f, 0.94f, 1.06f);
    }

    /// <summary>
    /// A null code names nothing, so it ends at the horse or the wolf.
    /// </summary>
    static bool Names(string? code, string word) => code != null && code.Has(word);
}
