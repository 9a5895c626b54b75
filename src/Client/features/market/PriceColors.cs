namespace Client;

/// <summary>The more gold, the warmer: in the list of stalls, and on a stall itself.</summary>
static class PriceColors
{
    public static Color GetVantorraPriceColor(long gold) => gold switch
    {
        > 9_999_999 => new(1, 0.56f, 0.28f),
        > 999_999 => new(1, 0.85f, 0.34f),
        > 99_999 => new(1, 0.96f, 0.64f),
        _ => new(0.95f, 0.96f, 0.98f),
    };

    public static Color GetAuthenticGoldPriceColor(long gold) => gold switch
    {
        > 9_999_999 => new(1, 0.62f, 0.88f),
        > 999_999 => new(1, 0.72f, 0.34f),
        > 99_999 => new(1, 0.94f, 0.46f),
        _ => new(0.95f, 0.96f, 0.98f),
    };
}
