namespace Client;

/// <summary>Ranks of the berserk, from a high level on. Rank 0 has no title.</summary>
static class HwanRanks
{
    public const int FirstLevel = 95;

    static readonly string[] Chinese = ["", "Đội Trưởng", "Tướng Quân", "Đại Tướng", "Đô Đốc", "Phó Vương", "Thiên Tử"],
        European = ["", "Kỵ Sĩ", "Nam Tước", "Tử Tước", "Bá Tước", "Hầu Tước", "Công Tước"];

    public static int Of(int level) => level < FirstLevel ? 0 : Math.Min((level - FirstLevel) / 5 + 1, 6);

    public static string Title(int rank, int race) => (Races.IsEuropean(race) ? European : Chinese)[rank];

    public static int DefencePct(int rank) => rank == 0 ? 0 : 5 + 5 * rank;
}
