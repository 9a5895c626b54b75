namespace GameData;

/// <summary>Words that make a thing or a monster something else than its author wants, as the game searches codes for them.</summary>
public static class NameRules
{
    /// <summary>Words that would make a thing something else.</summary>
    public static readonly string[] Forbidden =
    [
        "_RETURN", "SPEED", "DRUG", "DETECT", "CURE_", "HAMMER", "BOLT", "QUIVER", "WING", "_COS_", "PREMIUM_", "THIEFDEN",
        "REINFORCE_RATIO_100", "SPECIAL_AWAKEN", "CLASSUP"
    ];
}
