namespace Client;

/// <summary>The towns that the game's own rules know, as the city catalog numbers them. All others exist in the data alone.</summary>
static class Towns
{
    public const int Jangan = 1, Donwhang = 2, Hotan = 5, Constantinople = 20, Samarkand = 25, ThiefDen = 75;

    /// <summary>Where somebody of that race begins.</summary>
    public static int StartOf(int race) => race == (int)QelRace.Europe ? Constantinople : Jangan;
}
