namespace Client;

// What monsters leave behind.
public sealed partial class QelWorldDatabase
{
    const int AnySeal = -1;
    const string MaterialCode = "ITEM_ETC_ARCHEMY_MATERIAL_";

    /// <summary>Chances of a star, a moon and a sun by how special the monster is.</summary>
    static readonly (float star, float moon, float sun)[] SealChances =
    [
        (0.0025f, 0.0003f, 0.00005f), (0.005f, 0.0007f, 0.00012f), (0.012f, 0.002f, 0.00035f), (0.025f, 0.0045f, 0.0008f), (0.08f, 0.018f, 0.004f),
    ];

    /// <summary>A piece of gear for whoever killed it, or null when none fits.</summary>
    /// <param name="mobGrade">From 0, an ordinary monster, to 4, a boss.</param>
    public QelInvItemEntry? RollMonsterDropEquipment(QelMobDef? mob, int cityId, int playerRace, int mobGrade)
    {
        if (mob == null) return null;
        int race = RaceOfDrops(mob.code, cityId, playerRace);
        int seal = RollSeal(mobGrade);
        int degree = GetDegreeForMobLevel(mob.level);
        int lowest = Math.Max(1, mob.level - 7), highest = Math.Min(ActiveLevelCap, mob.level + 3);

        // From what fits best to what fits at all
        var candidates = new List<QelGameItemDef>(64);
        _ = Find(seal, degree, lowest, highest)
            || (seal != 0 && (Find(seal, degree, 1, ActiveLevelCap) || Find(1, degree, 1, ActiveLevelCap)))
            || Find(0, degree, 1, ActiveLevelCap)
            || Find(AnySeal, Math.Max(1, degree - 1), 1, ActiveLevelCap);
        return candidates.Count == 0 ? null : RollItemInstance(candidates[Rng.Range(0, candidates.Count)], true, -1, 0);

        bool Find(int sealTier, int lowestDegree, int fromLevel, int toLevel)
        {
            for (int of = lowestDegree; of <= degree; of++)
                foreach (var item in _dropsByDegree[of])
                {
                    bool isOfLevel = item.reqLevel >= fromLevel && item.reqLevel <= toLevel;
                    bool isSealedSo = sealTier == AnySeal || item.sealTier == sealTier;
                    if (item.race == race && isOfLevel && isSealedSo) candidates.Add(item);
                }
            return candidates.Count > 0;
        }
    }

    static bool CanDrop(QelGameItemDef item) => item.icon.Length > 0
        && item.slot is not ("consumable" or "alchemy" or "job_suit" or "avatar" or "pet")
        && !item.code.Ends("_DEF");

    static int RollSeal(int mobGrade)
    {
        var (star, moon, sun) = SealChances[mobGrade is >= 0 and <= 4 ? mobGrade : 0];
        star = Chance(star);
        moon = Chance(moon);
        sun = Chance(sun);
        float chance = Rng.Value;
        return chance < sun ? 3 : chance < sun + moon ? 2 : chance < sun + moon + star ? 1 : 0;

        static float Chance(float usual) => Math.Clamp(usual * QelServerRates.SealDropRate, 0, 1);
    }

    /// <summary>Each land has its own gear. Where two meet, the monster's name tells, else the player gets his own.</summary>
    static int RaceOfDrops(string mobCode, int cityId, int playerRace)
    {
        const int Europe = (int)QelRace.Europe, China = (int)QelRace.China;
        if (cityId != Towns.Samarkand) return cityId == Towns.Constantinople ? Europe : China;
        if (Says("_EU_") || Says("KOKORU") || Says("PERITON") || Says("_AM_")) return Europe;
        if (Says("_CH_") || Says("HUN")) return China;
        return playerRace == Europe ? Europe : China;

        bool Says(string word) => mobCode.Has(word);
    }

    /// <summary>What alchemists can use of it: its own remains, else anything of its degree.</summary>
    public List<QelGameItemDef> GetMonsterAlchemyMaterials(QelMobDef? mob)
    {
        var found = new List<QelGameItemDef>();
        if (mob == null) return found;
        string name = mob.code.Begins("MOB_") ? mob.code[4..] : mob.code;
        string original = name.Replace("_CLON2", "").Replace("_CLON", "");
        AddRemains(name);
        if (found.Count == 0 && !original.Is(name)) AddRemains(original);
        if (found.Count > 0) return found;
        string anyOfDegree = $"alchemy_material_{GetDegreeForMobLevel(mob.level):00}";
        found.AddRange(Items.Where(item => item.subType.Is(anyOfDegree)));
        return found;

        void AddRemains(string of)
        {
            for (int part = 1; part <= 3; part++)
                if (GetItemByCode(MaterialCode + of + part) is { } item) found.Add(item);
        }
    }
}
