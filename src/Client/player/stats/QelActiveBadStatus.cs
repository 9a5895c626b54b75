namespace Client;

/// <summary>Something that ails the player.</summary>
public sealed class QelActiveBadStatus
{
    /// <summary>In lower case: "stun", "poison" …</summary>
    public string key = "";
    public float remainingSec;

    /// <summary>The longest time it was given, for the ring that runs out.</summary>
    public float maxSec;

    /// <summary>0: a share of the player's HP.</summary>
    public int dotDmgPerSec;
    public float dotTimer = 1;
    public int magnitude;
}
