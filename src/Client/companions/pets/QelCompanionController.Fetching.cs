namespace Client;

// The pick-up pet brings what lies around.
public sealed partial class QelCompanionController
{
    const float FetchedWithin = 175;   // of the player
    const double ScanSeconds = 0.22, GrabSeconds = 0.14, BendSeconds = 0.28;

    public bool HasActiveLootTask => _grabPet.loot.IsBusy;

    /// <summary>False when the pet cannot or will not go.</summary>
    public bool AssignGrabLootTarget(QelWorldLootDrop? drop)
    {
        if (!_grabPet.go || !drop || drop.IsPickedUp || _grabPet.holdPosition || HasActiveLootTask
            || Owner is not { } owner || !QelPlayerController.PetMayTake(owner, drop)) return false;
        _grabPet.loot.Fetch(drop);
        return true;
    }

    void LookForLoot(PetActor pet, in PetMoment m)
    {
        if (!IsFetcher(pet)) return;
        pet.loot.CheckGoal(m.Player);
        if (pet.loot.IsBusy || pet.holdPosition || Clock.Now < pet.loot.NextScanAt) return;
        pet.loot.NextScanAt = Clock.Now + ScanSeconds;
        pet.loot.Fetch(FindNextNearestGrabLoot(m.Place));
    }

    void Grab(PetActor pet)
    {
        pet.loot.GrabGoal(GrabSeconds);
        pet.actionLockUntil = Clock.Now + BendSeconds;
        pet.PlayCosClip("pick", loop: false);
    }

    void TakeGrabbedDrop(PetActor pet)
    {
        if (!pet.loot.Grabbed || Clock.Now < pet.loot.TakenAt) return;
        var drop = pet.loot.LetGo()!;
        if (!drop.IsPickedUp && QelWorldManager.Instance.PickupLootDrop(drop, byPet: true)) QelAudioManager.Instance.PlayGrabPetPickup();
        pet.loot.Fetch(FindNextNearestGrabLoot(pet.go.Position));
    }

    internal QelWorldLootDrop? FindNextNearestGrabLoot(Vector3 petPos) => Owner is { petAutoGrabEnabled: true }
        ? QelWorldManager.Instance.ActiveLootDrops.Nearest(petPos, float.MaxValue, drop => MayFetch(drop)) : null;

    bool MayFetch(QelWorldLootDrop drop) => !drop.IsPickedUp && Vector3.Distance(drop.Node.Position, Node.Position) <= FetchedWithin
        && Owner is { } owner && QelPlayerController.PetMayTake(owner, drop);
}
