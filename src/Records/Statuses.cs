namespace Records;

/// <summary>What is known of a bad status by its name.</summary>
public static class Statuses
{
    /// <summary>Whoever has it does not do what he wants.</summary>
    public static bool TakesControl(string status) =>
        status is "stun" or "sleep" or "stone" or "freeze" or "fear" or "root" or "knockdown" or "charm";
}
