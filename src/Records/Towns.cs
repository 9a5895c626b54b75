namespace Records;

/// <summary>The cities that the game's own rules know, as the city catalog numbers them.</summary>
public static class Towns
{
    public const int Jangan = 1, Donwhang = 2, Hotan = 5, Constantinople = 20, Samarkand = 25, Alexandria = 40, ThiefDen = 75;

    // Lands without a town
    public const int Desert = 30, RocMountain = 35, RocSummit = 45, PharaohTomb = 50, Valley = 55, JanganTomb = 60,
        DonwhangCave = 65, HotanGorge = 70;

    /// <summary>Where somebody of that race begins.</summary>
    public static int StartOf(int race) => Races.IsEuropean(race) ? Constantinople : Jangan;
}
