namespace Client;

// What a companion can do at its level: the numbers that its body and its window go by.
public sealed partial class QelCompanionController
{
    /// <summary>Of 1000. An attack pet that has less is only half as strong.</summary>
    internal const int FullHgp = 1000, HungryHgp = 300;

    /// <param name="charLevel">The level that counts: an attack pet's own, else its owner's.</param>
    /// <param name="petHgp">Of an attack pet; 1000 for others.</param>
    /// <param name="rentalDays">Of a pick-up pet when nobody owns it; 28 for others.</param>
    /// <param name="chOpt">The owner, for the pet's gear and rental.</param>
    public static QelCosAuthenticStats ComputeAuthenticStats(QelGameItemDef? def, int charLevel, int petHgp, int rentalDays, QelSavedCharacter? chOpt)
    {
        if (def == null) return default;
        int level = Math.Clamp(charLevel, 1, 140);
        if (IsTransportPetItem(def)) return CompanionNumbers.Carrier(def.code, level);
        if (IsMountPetItem(def)) return CompanionNumbers.Mount(def.code, level);
        if (def.subType != "attack_pet")
        {
            int days = chOpt != null ? (int)Math.Ceiling(GetGrabPetRemainingTime(chOpt).TotalDays) : rentalDays < 1 ? UsualRental : rentalDays;
            return new() { isGrabPet = true, level = 1, walkSpeedMs = 5, runSpeedMs = 12, rentalDays = days };
        }
        var stats = CompanionNumbers.Fighter(def.code, Math.Min(level, 80));
        if (chOpt != null) AddPetGear(ref stats, chOpt);
        if (petHgp < HungryHgp) Weaken(ref stats);
        return stats;
    }

    static void AddPetGear(ref QelCosAuthenticStats stats, QelSavedCharacter owner)
    {
        ReadOnlySpan<int> gear = [owner.petEquipClawId, owner.petEquipScaleId, owner.petEquipSaddleId, owner.petEquipTattoId];
        foreach (int id in gear)
        {
            if (QelWorldDatabase.Instance.GetItem(id) is not { } item) continue;
            stats.phyAtkMin += item.phyAtkMin;
            stats.phyAtkMax += item.phyAtkMax;
            stats.magAtkMin += item.magAtkMin;
            stats.magAtkMax += item.magAtkMax;
            stats.phyDef += item.phyDef;
            stats.magDef += item.magDef;
            stats.hitRate += item.hitRate;
            stats.parryRate += item.parryRate;
            stats.maxHp += Math.Max(0, item.hpRestore);
            stats.runSpeedMs += Math.Max(0, item.speedBonusPct) * 0.1f;
        }
    }

    static void Weaken(ref QelCosAuthenticStats stats)
    {
        stats.isHgpLowPenalty = true;
        stats.phyAtkMin = Math.Max(1, stats.phyAtkMin / 2);
        stats.phyAtkMax = Math.Max(1, stats.phyAtkMax / 2);
        stats.phyDef = Math.Max(1, stats.phyDef / 2);
        stats.magDef = Math.Max(1, stats.magDef / 2);
        stats.hitRate = Math.Max(1, stats.hitRate / 2);
        stats.parryRate = Math.Max(1, stats.parryRate / 2);
    }
}
