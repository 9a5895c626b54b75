namespace Records;

/// <summary>The trade jobs, as records and saved characters number them.</summary>
public static class TradeJobs
{
    public const int None = 0, Trader = 1, Thief = 2, Hunter = 3;

    /// <summary>Words in the codes of clothes and weapons that nobody wears whom a player meets at his trade.</summary>
    public static readonly string[] Unworn = ["AVATAR", "EVENT", "MALL", "HONOR"];
}
