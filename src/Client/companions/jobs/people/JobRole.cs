namespace Client;

/// <summary>What somebody of the trade road does there.</summary>
static class JobRole
{
    /// <summary>Of every monster.</summary>
    public const int None = 0;

    /// <summary>A thief who lies in wait for traders.</summary>
    public const int Ambusher = 1;

    /// <summary>A thief whom hunters are sent after.</summary>
    public const int Bandit = 2;

    /// <summary>A hunter of thieves.</summary>
    public const int Guard = 3;
    public const int Trader = 4;

    /// <summary>A hunter on the player's side.</summary>
    public const int Escort = 5;

    public static bool IsThief(int role) => role is Ambusher or Bandit;
    public static bool IsHunter(int role) => role is Guard or Escort;
}
