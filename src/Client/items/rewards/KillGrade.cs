namespace Client;

/// <summary>What a monster of some rank is worth when it dies. Chances are from 0 to 1.</summary>
/// <param name="Exp">Times the monster's own experience.</param>
/// <param name="SpExp">The same for skill experience.</param>
/// <param name="Berserk">Points for the gauge.</param>
/// <param name="Tier">How good its gear is, from 0 to 4.</param>
/// <param name="GoldFactor">Times the monster's own gold, over all piles together.</param>
/// <param name="Potions">How many kinds of potions.</param>
sealed record KillGrade(float Exp, float SpExp, int Berserk, int Tier, float GoldChance, float GoldFactor, int GoldPiles, float PotionChance,
    int Potions, float GearChance, float RemainsChance, (int Least, int Most) Remains, float TabletChance, float RecipeChance, float StoneChance)
{
    //                                      exp  sp exp berserk tier  gold    ×  piles  potions    gear  remains        tablet  recipe   stone
    public static readonly KillGrade Unique = new(1,   1,  160,  4,     1,    1,    6,     1, 3,      1,     1, (3, 6),      1,      1,  0.65f);
    static readonly KillGrade PartyGiant = new(14,    10,  100,  3,  0.9f,   10,    3, 0.55f, 2,  0.65f, 0.75f, (2, 3),  0.25f,  0.12f,  0.06f);
    static readonly KillGrade Giant = new(6,           5,   85,  2,  0.9f,    5,    2, 0.55f, 2,  0.28f, 0.75f, (2, 3),  0.12f,  0.05f, 0.025f);
    static readonly KillGrade PartyChampion = new(8, 6.5f,  75,  2,  0.9f,    6,    2, 0.55f, 2,  0.35f, 0.75f, (2, 3),  0.12f,  0.05f, 0.025f);
    static readonly KillGrade SubBoss = new(4.5f,      4,   60,  2,  0.9f,    1,    1, 0.55f, 2, 0.025f, 0.75f, (2, 3),  0.12f,  0.05f, 0.025f);
    static readonly KillGrade Elite = new(4.5f,        4,   60,  1, 0.52f,    1,    1, 0.24f, 1, 0.025f, 0.32f, (1, 2), 0.035f, 0.012f,      0);
    static readonly KillGrade Party = new(4,        3.6f,   60,  1, 0.52f, 3.5f,    1, 0.24f, 1,  0.09f, 0.32f, (1, 2), 0.035f, 0.012f,      0);
    static readonly KillGrade Champion = new(2,        2,   45,  1, 0.52f,    2,    1, 0.24f, 1,  0.06f, 0.32f, (1, 2), 0.035f, 0.012f,      0);
    static readonly KillGrade Ordinary = new(1,        1,   25,  0, 0.28f,    1,    1, 0.12f, 1, 0.025f, 0.18f, (1, 2), 0.015f, 0.0045f,     0);

    public bool IsUnique => this == Unique;

    public static KillGrade Of(QelMobDef mob, int spawnGrade) => QelMonsterGrade.Of(mob, spawnGrade) switch
    {
        QelMonsterGrade.UniqueBoss => Unique,
        QelMonsterGrade.PartyGiant => PartyGiant,
        QelMonsterGrade.Giant => Giant,
        QelMonsterGrade.PartyChampion => PartyChampion,
        QelMonsterGrade.SubBoss => SubBoss,
        QelMonsterGrade.Elite => Elite,
        QelMonsterGrade.Party => Party,
        QelMonsterGrade.Champion => Champion,
        _ => Ordinary,
    };

    /// <summary>How many pieces of gear fall when any do.</summary>
    public int RollGearCount() => IsUnique ? Rng.Range(2, 4) : this == PartyGiant && Rng.Hits(0.45f) ? 2 : 1;

    /// <summary>The same for tablets, recipes and stones.</summary>
    public int RollAlchemyCount() => IsUnique ? Rng.Range(1, 3) : 1;
}
