namespace Client;

/// <summary>How fast pets walk and run, in units a second, and when they do which.</summary>
readonly record struct PetPace(float Walk, float Run)
{
    public const float PlayerMoves = 3.2f, PlayerStrolls = 2.5f;

    public static PetPace OfCarrier(float walkMetres, float runMetres) => new(MathF.Max(10, Units(walkMetres)), MathF.Max(16, Units(runMetres)));
    public static PetPace OfFighter(float walkMetres, float runMetres) => new(MathF.Max(14, Units(walkMetres)), MathF.Max(28, Units(runMetres)));
    public static readonly PetPace OfFetcher = new(16.32f, 82);

    static float Units(float metres) => metres * QelPlayerStats.UnitsPerMetre;

    /// <summary>A carrier keeps step when it is near.</summary>
    /// <param name="distance">To its goal.</param>
    /// <param name="strolls">The player walks slowly.</param>
    public float Carrying(float distance, float playerSpeed, bool strolls)
    {
        if (strolls && playerSpeed > PlayerStrolls && distance < 24) return playerSpeed < 10.5f ? 10.5f : MathF.Min(Walk, playerSpeed);
        return playerSpeed > PlayerMoves && distance <= 9 && Run > playerSpeed ? MathF.Max(12, playerSpeed) : Run;
    }

    /// <summary>A pet catches up with a player who moves, and takes its time with one who stands.</summary>
    public float Following(float distance, float playerSpeed, bool strolls)
    {
        if (playerSpeed <= PlayerMoves) return distance > 26 ? Run * 0.85f : distance > 14 ? 38 : 22;
        float wish = playerSpeed + Math.Clamp(MathF.Max(0, distance - 10) * 1.8f, 0, 48), least = strolls ? 15.5f : 31;
        return wish < least ? least : MathF.Min(wish, MathF.Max(Run, playerSpeed * 1.38f));
    }

    /// <summary>It slows down before it arrives.</summary>
    public static float Arriving(float speed, float distance, float arriveRadius, bool isCarrier) =>
        MathF.Min(speed, isCarrier ? MathF.Max(11, (distance - arriveRadius / 2) * 5.2f) : MathF.Max(10, (distance - arriveRadius / 2) * 3.8f));

    /// <summary>Above the first it runs, below the second it walks; between them it does what it did.</summary>
    public (float Up, float Down) Thresholds(bool isCarrier) =>
        isCarrier ? (MathF.Min(Walk * 1.15f, Run * 0.84f), MathF.Min(Walk * 0.92f, Run * 0.68f)) : (24.5f, 19);
}
