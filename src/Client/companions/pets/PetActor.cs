namespace Client;

/// <summary>A pet as it runs about. There is one for each kind, whether it is out or not.</summary>
sealed class PetActor : CompanionBody
{
    public bool isAttack, isTransport;   // neither: the pick-up pet

    // Orders of the player
    public bool holdPosition;
    public QelMonsterAI? forcedTarget;

    /// <summary>Where it wants to be, from its master or from this monster, and until when.</summary>
    public Vector3 goalAway;
    public QelMonsterAI? goalBeside;
    public double goalKnownUntil;

    /// <summary>The next of its master's footprints, where the straight way is not open.</summary>
    public (Vector3 Print, float Left)? detour;

    // Walking
    public readonly Stride stride = new();
    public PetPace pace;
    public double paceKnownUntil;
    public Vector3 velocity;   // on the ground plane
    public float currentSpeed;
    public bool isFollowing;
    public double looksForPlaceUntil;
    public Gait locoState;
    public double locoHoldUntil;
    public float stuckSec;
    public Vector3 stuckAnchor;

    /// <summary>Until then it neither walks nor changes its clip.</summary>
    public double actionLockUntil;
    public double nextIdleVariantAt;

    // Biting
    public double nextAttackAt, pendingHitAt;
    public QelMonsterAI? pendingHitMob;

    /// <summary>Of whose body it knows how deep it is, and until when.</summary>
    public QelMonsterAI? measured;
    public float depth;
    public double depthKnownUntil;

    public readonly KnownFooting footing = new();
    public readonly PetLoot loot = new();
    public readonly SeenThrough seenThrough = new();
    public PetPlate? plate;

    /// <summary>What its text was made of.</summary>
    public (string Name, string Master, int Number, int Language) plateTells;
    public float plateYOffset = 13.5f;

    /// <summary>From its middle to the tip of its nose.</summary>
    public float muzzle;

    /// <summary>−1 on the player's left, 1 on the right, 0 behind.</summary>
    public int Side => isAttack ? 1 : isTransport ? 0 : -1;
}

enum Gait { Standing, Walking, Running }
