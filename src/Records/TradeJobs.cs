namespace Records;

/// <summary>The trade jobs, as records and saved characters number them.</summary>
public static class TradeJobs
{
    public const int None = 0, Trader = 1, Thief = 2, Hunter = 3;
}
