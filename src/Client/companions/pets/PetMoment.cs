namespace Client;

/// <summary>What one frame of a pet goes by. Distances are those on the ground.</summary>
struct PetMoment
{
    public required float Delta, PlayerSpeed;

    /// <summary>Where the player is, the pet, and the player's right by the way that it came.</summary>
    public required Vector3 Player, Place, Trail, Right;
    public required string Code;
    public required float Radius;

    /// <summary>What the animal under the player takes up. Distances to the player begin there.</summary>
    public float Room;
    public float ToPlayer;
    public PetPace Pace;

    public Vector3 Goal;

    /// <summary>So near is near enough.</summary>
    public float Arrive;
    public QelMonsterAI? Prey;
    public bool IsFetching;

    public readonly bool IsBusy => Prey || IsFetching;

    /// <summary>Of the way, which may lead on from the goal.</summary>
    public float Beyond;
    public readonly float Distance => FlatWay.Distance(Goal, Place) + Beyond;
}
