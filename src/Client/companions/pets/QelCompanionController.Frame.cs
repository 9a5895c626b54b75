namespace Client;

// The companions follow the saved slots and the player, frame by frame.
public sealed partial class QelCompanionController
{
    const float TrailTurnsFrom = 4, Slowest = 2.2f;   // units a second

    const double PaceSeconds = 0.5;   // levels and gear change seldom

    /// <summary>The way on which the player came here, smoothed: pets keep to it.</summary>
    Vector3 _stableTrailDir = -Vector3.UnitZ;
    Vector3 _lastPlayerPos;

    /// <summary>Of the player, for whoever follows him: pets, and friends of the party.</summary>
    internal Footprints Footprints { get; } = new();

    protected override void Tick()
    {
        if (Owner is not { } owner) return;
        EnsureCosSlotsMigrated(owner);
        SendHomeWhenUnpaid(owner);
        if (owner.activeAttackPetItemId != _atkPet.spawnedItemId || owner.activeGrabPetItemId != _grabPet.spawnedItemId
            || owner.activeTransportItemId != _transportPet.spawnedItemId || owner.activeMountItemId != _mount.spawnedItemId)
            SyncFromSaved(force: false, playSummonFx: true);
        var player = Node.Position;
        var way = (player - _lastPlayerPos) with { Y = 0 };
        _lastPlayerPos = player;
        Footprints.Add(player);
        float dt = Clock.Delta, speed = dt > 0.0001f ? way.Length() / dt : 0;
        if (speed > TrailTurnsFrom) _stableTrailDir = TurnedTo(way, Math.Clamp(dt * 4.5f, 0, 1));
        UpdateMount(speed);
        UpdatePetActor(_atkPet, player, speed);
        UpdatePetActor(_grabPet, player, speed);
        UpdatePetActor(_transportPet, player, speed);
    }

    /// <summary>By the angle: between two opposite ways there is no middle, and the pets would go on before a player who turns back.</summary>
    Vector3 TurnedTo(Vector3 way, float share) =>
        Vector3.Transform(Vector3.UnitZ, Quaternion.Slerp(Angles.LookRotation(_stableTrailDir), Angles.LookRotation(way), share));

    /// <summary>The camera has moved and the clips have written their poses.</summary>
    protected override void LateTick()
    {
        if (IsMounted) SyncRiderToSaddleBone();
        SyncCompanionNameplates(QelGameFlowManager.GetCachedMainCamera());
    }

    void UpdatePetActor(PetActor pet, Vector3 player, float playerSpeed)
    {
        if (!pet.IsOut || QelWorldDatabase.Instance.GetItem(pet.spawnedItemId) is not { } item) return;
        if (pet.isTransport && Owner is { } owner) pet.holdPosition = !owner.transportFollowEnabled;
        LandBite(pet, item);
        TakeGrabbedDrop(pet);
        var right = new Vector3(_stableTrailDir.Z, 0, -_stableTrailDir.X);
        var place = pet.go.Position;
        float room = IsMounted ? MountRoom : 0;
        var m = new PetMoment
        {
            Delta = Clock.Delta,
            PlayerSpeed = playerSpeed,
            Player = player,
            Place = place,
            Trail = _stableTrailDir,
            Right = right.LengthSquared() < 0.01f ? Node.Right : Vector3.Normalize(right),
            Code = item.code,
            Radius = GetPetCollisionRadius(pet, item.code),
            Room = room,
            ToPlayer = FlatWay.Distance(place, player) - room,
            Arrive = 2.8f,
        };
        if (IsLost(pet, m))
        {
            JumpBack(pet, m);
            return;
        }
        LookForLoot(pet, m);
        if (Clock.Now >= pet.paceKnownUntil) (pet.pace, pet.paceKnownUntil) = (PaceOf(pet, item), Clock.Now + PaceSeconds);
        m.Pace = pet.pace;
        ChooseGoal(pet, ref m);
        bool walks = WantsToWalk(pet, m);
        TakeSpeed(pet, m, walks);
        if (pet.currentSpeed > (walks ? 0 : Slowest)) Walk(pet, m, walks);   // a first step is short, the more so the faster frames come
        else Rest(pet, m);
    }
}
