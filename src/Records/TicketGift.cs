namespace Records;

/// <summary>What a ticket gives while it lasts. One for skills gives only the skill points.</summary>
/// <param name="PointsPct">More experience and skill points.</param>
/// <param name="Stat">Strength and intelligence.</param>
/// <param name="FightPct">More damage done, and less suffered.</param>
/// <param name="SpeedPct">Faster on foot.</param>
public sealed record TicketGift(int PointsPct, int Stat, int FightPct, int SpeedPct)
{
    public static readonly TicketGift Pine = new(0, 3, 5, 10), Silver = new(50, 5, 5, 5), Gold = new(100, 10, 10, 5);

    public int Defence => 4 * Stat;

    /// <summary>Health, and as much mana.</summary>
    public int Vitals => 90 * Stat;

    public static TicketGift Of(string code) => code.Has("E091216_PINE") ? Pine : code.HasAny("GOLD", "PLUS") ? Gold : Silver;
}
