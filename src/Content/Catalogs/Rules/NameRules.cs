namespace GameData;

/// <summary>Words that make a thing or a monster something else than its author wants, as the game searches codes for them.</summary>
public static class NameRules
{
    /// <summary>Words that would make a thing something else.</summary>
    public static readonly string[] Forbidden =
    [
        "RETURN", "SPEED", "DRUG", "DETECT", "CURE_", "HAMMER", "BOLT", "QUIVER", "WING", "_COS_", "PREMIUM_", "THIEFDEN",
        "REINFORCE_RATIO_100", "SPECIAL_AWAKEN", "CLASSUP"
    ];

    /// <summary>Words that keep a piece from the trade roads' people.</summary>
    public static readonly string[] Unworn = ["AVATAR", "EVENT", "MALL", "HONOR"];

    /// <summary>Statuses under which a hero does not do what his player wants.</summary>
    public static bool TakesControl(string status) => status is "stun" or "sleep" or "stone" or "freeze" or "fear" or "root" or "knockdown" or "charm";
}
