/*
 * Adds what magic options, socket stones and avatar clothes give. AddOptions goes through the
 * slots and hands each positive value to AddOption or AddStone, which choose the total by its key;
 * an unknown key adds nothing. Resistance travels through both as one ref value, so that only the
 * strongest in all the gear counts. AddAvatar stands by itself and needs only the worn avatar ids,
 * the spirit's level and whether it is awake.
 */
namespace Client;

// Magic options, stones and the avatar's clothes.
sealed partial class StatSums
{
    /// <summary>
    /// The stones' share is noted apart; StoneCrit and StoneReflect also go into Crit and Reflect
    /// at the end of AddOptions.
    /// </summary>
    public int StoneGoldPct, StoneSpPct, StoneBerserkPct, StoneFreeMpPct, StoneCrit, StoneReflect;

    void AddOptions(QelSavedCharacter character)
    {
        int resist = 0;
        foreach (string slot in EquipSlot.All)
        {
            // The job suit gives nothing here, nor does a slot that is empty or has no saved data.
            if (slot == EquipSlot.JobSuit || WornItems.IdAt(character, slot) <= 0 || WornItems.MetaAt(character, slot) is not { } piece) continue;
            foreach (var option in piece.magicOpts) if (option.value > 0) AddOption(option.statKey, option.value, ref resist);
            foreach (var stone in piece.socketStones) if (stone.value > 0) AddStone(stone, ref resist);
        }
        // Added only after the last slot, when the strongest values are known. A second call on
        // the same sums would count everything twice.
        StatusResist += resist;
        Crit += StoneCrit;
        Reflect += StoneReflect;
    }

    void AddOption(string key, int value, ref int resist)
    {
        switch (key)
        {
            case "str": Str += value; break;
            case "int": Int += value; break;
            case "hp": Hp += value; break;
            case "mp": Mp += value; break;
            // Options and stones raise hit and parry by percent, whereas weapon, buffs and
            // passives add to the flat Hit and Parry.
            case "hr": HitPct += value; break;
            case "er": ParryPct += value; break;
            case "crit": Crit += value; break;
            case "crit_res": CritResist += value; break;
            case "block": Block += value; break;
            case "regen": RegenPct += value; break;
            // The resistances share one number, halved in whole numbers: 20 against burning and 31
            // against freezing give 15, not 25.
            case "res_burn" or "res_fear" or "res_stun" or "res_shock" or "res_sleep" or "res_curse" or "res_freeze" or "res_poison" or "res_zombie"
                or "res_disease": resist = Math.Max(resist, value / 2); break;
        }
    }

    void AddStone(QelItemSocketOpt stone, ref int resist)
    {
        int gift = SocketStone.GiftOf(stone.statKey, stone.value, stone.skillLevel);
        switch (stone.statKey)
        {
            case "sock_ar": AddAbsorb(gift); break;
            case "sock_er": ParryPct += gift; break;
            case "sock_hr": HitPct += gift; break;
            case "sock_kb": AddDamagePct(gift); break;
            case "sock_hpi": HpPct += gift; break;
            case "sock_mpi": MpPct += gift; break;
            case "sock_sp": StoneSpPct += gift; break;
            case "sock_gold": StoneGoldPct += gift; break;
            case "sock_crit": StoneCrit += gift; break;
            case "sock_hwan": StoneBerserkPct += gift; break;
            case "sock_heal": RegenPct += gift; break;
            case "sock_action": resist = Math.Max(resist, gift); break;
            // Unlike the stones that add up, these last three count only by their strongest: two
            // returning 5 and 8 give 8.
            case "sock_mental": StoneFreeMpPct = Math.Max(StoneFreeMpPct, gift); break;
            case "sock_dmreturn": StoneReflect = Math.Max(StoneReflect, gift); break;
        }
    }

    void AddAbsorb(int percent)
    {
        PhyAbsorbPct += percent;
        MagAbsorbPct += percent;
    }

    void AddAvatar(QelSavedCharacter character, bool isAwakened)
    {
        if (character.avatarFlagId > 0)
        {
            Str += 5;
            Int += 5;
        }
        if (character.avatarAttachId > 0) HitPct += 5;
        if (character.avatarHatId > 0)
        {
            Mp += 150;
            DefPct += 5;
        }
        if (character.avatarDressId > 0)
        {
            Hp += 150;
            AddDamagePct(5);
        }
        // Everything below belongs to the spirit, so being awakened adds nothing without one.
        if (character.avatarSpiritId <= 0) return;
        int level = Math.Max(WornItems.MetaAt(character, EquipSlot.AvatarSpirit)?.optLevel ?? 0, 0);
        // Each level adds one percent up to the tenth: level 3 gives 18, level 10 and above 25.
        HpPct += 15 + Math.Min(level, 10);
        MpPct += 15 + Math.Min(level, 10);
        // One point from level 3, two from level 6.
        Block += level >= 6 ? 2 : level >= 3 ? 1 : 0;
        if (!isAwakened) return;
        AddDamagePct(20);
        SpeedPct += 10;
    }
}
