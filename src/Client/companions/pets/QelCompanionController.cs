namespace Client;

/// <summary>
/// The player's companions: attack pet, pick-up pet, transport animal and mount. The saved character tells which items they are; whoever changes
/// that calls <see cref="SyncFromSaved"/>, and the world follows.
/// </summary>
public sealed partial class QelCompanionController : Component
{
    readonly PetActor _atkPet = new() { isAttack = true }, _grabPet = new(), _transportPet = new() { isTransport = true };

    QelPlayerController _player = null!;
    QelPlayerStats _stats = null!;
    QelCharacterAssembler _playerAsm = null!;

    QelSavedCharacter? Owner => _stats ? _stats.CharData : null;

    public bool HasAttackPet => _atkPet.IsOut;
    public bool HasGrabPet => _grabPet.IsOut;
    public bool HasTransportPet => _transportPet.IsOut;
    public bool HasSummonedPet => HasAttackPet || HasGrabPet || HasTransportPet;

    public Node? Carrier => _transportPet.go;

    /// <summary>Of the pets that walk; null where there is none.</summary>
    public IEnumerable<Node?> Models => [_atkPet.go, _grabPet.go, _transportPet.go];

    /// <summary>Null while it is not to be seen.</summary>
    public Node? AttackPetTransform => _atkPet.Visible;
    public Node? GrabPetTransform => _grabPet.Visible;
    public Vector3 TransportWorldPos => _transportPet.go ? _transportPet.go.Position : default;

    /// <summary>It stays where it is in place of following.</summary>
    public bool AttackPetHoldPosition => _atkPet.holdPosition;
    public bool GrabPetHoldPosition => _grabPet.holdPosition;

    /// <summary>At every arrival in a city.</summary>
    public void Initialize(QelPlayerController player, QelPlayerStats stats, QelCharacterAssembler assembler)
    {
        (_player, _stats, _playerAsm) = (player, stats, assembler);
        (_lastPlayerPos, _stableTrailDir) = (Node.Position, -Node.Forward);
        SyncFromSaved(force: true, playSummonFx: false);
    }

    /// <param name="force">Also makes anew who has not changed.</param>
    /// <param name="playSummonFx">Who is new appears with an effect.</param>
    public void SyncFromSaved(bool force, bool playSummonFx)
    {
        if (Owner is not { } owner) return;
        EnsureCosSlotsMigrated(owner);
        SyncPetActor(_atkPet, owner.activeAttackPetItemId, force, playSummonFx);
        SyncPetActor(_grabPet, owner.activeGrabPetItemId, force, playSummonFx);
        SyncPetActor(_transportPet, owner.activeTransportItemId, force, playSummonFx);
        if (owner.activeTransportItemId > 0)
        {
            _transportPet.holdPosition = !owner.transportFollowEnabled;
            SyncTransportHpBounds(owner);
        }
        SyncMount(owner.activeMountItemId, force, playSummonFx);
    }

    protected override void Destroyed()
    {
        foreach (var pet in (ReadOnlySpan<PetActor>)[_atkPet, _grabPet, _transportPet])
        {
            DestroyPetNameplate(pet);
            pet.Leave();
        }
        _mount.Leave();
    }
}
