using Engine;

namespace Records;

/// <summary>How much more of everything a rank has than an ordinary monster.</summary>
public readonly record struct GradePower(float Hp, float Attack, float Defence, float Size);

/// <summary>The ranks of monsters, as the game's data counts them.</summary>
public static class QelMonsterGrade
{
    public const int Normal = 0, Champion = 1, UniqueBoss = 3, Giant = 4, Elite = 6, SubBoss = 8, Party = 16, PartyChampion = 17, PartyGiant = 20;

    static readonly int[] HighestFirst = [PartyGiant, Giant, PartyChampion, SubBoss, Elite, Party, Champion];

    /// <summary>What a monster is in the end: the higher of its kind's own rank and that of its place.</summary>
    public static int Of(QelMobDef mob, int spawnGrade)
    {
        if (mob.rarity == UniqueBoss || spawnGrade == UniqueBoss || mob.code.Has("UNIQUE")
            || GreatBosses.Of(mob.code) is GreatBoss.Uruchi or GreatBoss.Isyutaru) return UniqueBoss;
        foreach (int grade in HighestFirst) if (mob.rarity == grade || spawnGrade == grade) return grade;
        return Normal;
    }

    public static GradePower PowerOf(int grade) => grade switch
    {
        PartyGiant => new(200, 1.65f, 1.32f, 3),
        Giant => new(20, 1.45f, 1.22f, 3),
        PartyChampion => new(20, 1.42f, 1.24f, 1.5f),
        SubBoss => new(100, 1.38f, 1.22f, 1),
        Elite => new(4, 1.32f, 1.18f, 1.7f),
        Party => new(10, 1.28f, 1.15f, 1),
        Champion => new(2, 1.2f, 1.1f, 1.5f),
        _ => new(1, 1, 1, 1),
    };

    public static string NameOf(int grade) => grade switch
    {
        UniqueBoss => "Đặc biệt",
        PartyGiant => "Khổng lồ (Nhóm)",
        Giant => "Khổng lồ",
        PartyChampion => "Thủ lĩnh (Nhóm)",
        SubBoss => "Á Thủ lĩnh",
        Elite => "Tinh nhuệ",
        Party => "Thường (Nhóm)",
        Champion => "Thủ lĩnh",
        _ => "Thường",
    };

    /// <summary>The rank with which one appears. Some places ask for high ranks that weak monsters never have.</summary>
    /// <param name="mob">What appears.</param>
    /// <param name="requested">The rank that the place asks for.</param>
    /// <param name="partySize">Players who hunt together where that brings out packs for a party; else 0.</param>
    /// <param name="isFixed">False when it comes back after a death: then chance decides.</param>
    /// <param name="sharesExp">The party shares experience.</param>
    public static int Effective(QelMobDef mob, int requested, bool isFixed, int partySize, bool sharesExp)
    {
        if (requested == UniqueBoss || mob.rarity == UniqueBoss) return UniqueBoss;
        if (requested == Elite || mob.rarity == Elite) return Elite;
        if (!isFixed) return partySize > 0 ? RollForParty(Rng.Value, partySize, sharesExp) : Roll(Rng.Value, mob.level);
        int champion = mob.level >= 3 ? Champion : Normal, giant = mob.level >= 5 ? Giant : Normal;
        return requested switch
        {
            Champion => champion,
            Giant => giant,
            Party when partySize == 0 => Normal,
            PartyChampion when partySize == 0 => champion,
            PartyGiant when partySize == 0 => giant,
            _ => requested,
        };
    }

    static int Roll(float u, int level) => level >= 5 && u < 0.032f ? Giant : level >= 3 && u < 0.115f ? Champion : Normal;

    static int RollForParty(float u, int size, bool sharesExp)
    {
        float f = (0.85f + 0.5f * Math.Clamp((size - 4) * 0.25f, 0, 1)) * (sharesExp ? 1.25f : 0.9f);
        float giants = Math.Clamp(0.018f * f, 0.012f, 0.04f), champions = giants + Math.Clamp(0.065f * f, 0.045f, 0.12f);
        float all = champions + Math.Clamp(0.18f * f, 0.12f, 0.34f);
        return u < giants ? PartyGiant : u < champions ? PartyChampion : u < all ? Party
            : u < all + 0.025f ? Giant : u < all + 0.1f ? Champion : Normal;
    }
}
