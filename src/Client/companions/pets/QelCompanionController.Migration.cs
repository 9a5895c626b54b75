namespace Client;

// Older saves had one slot for all pets, and rentals without an end.
public sealed partial class QelCompanionController
{
    /// <summary>Safe to call at any time.</summary>
    public static void EnsureCosSlotsMigrated(QelSavedCharacter? ch)
    {
        if (ch == null) return;
        ch.grabPetRentalDays = ch.grabPetRentalDays < 1 ? UsualRental : Math.Min(ch.grabPetRentalDays, LongestRental);
        if (ch is { activeGrabPetItemId: >= 1, grabPetExpireUtcTicks: <= 0 })
            ch.grabPetExpireUtcTicks = Clock.UtcNow.AddDays(ch.grabPetRentalDays).Ticks;
        var world = QelWorldDatabase.Instance;
        if (ch.activeMountItemId >= 1 && IsTransportPetItem(world.GetItem(ch.activeMountItemId)))
            (ch.activeTransportItemId, ch.activeMountItemId) = (ch.activeMountItemId, 0);
        if (ch.activePetItemId < 1 || world.Items.Length == 0) return;   // without a catalog nobody can tell what it is
        if (world.GetItem(ch.activePetItemId) is { } pet) MoveOldPet(ch, pet);
        ch.activePetItemId = 0;
    }

    static void MoveOldPet(QelSavedCharacter ch, QelGameItemDef pet)
    {
        if (IsTransportPetItem(pet))
        {
            if (ch.activeTransportItemId < 1) ch.activeTransportItemId = pet.id;
        }
        else if (pet.subType == "attack_pet" && ch.activeAttackPetItemId < 1)
        {
            ch.activeAttackPetItemId = pet.id;
            TakeName(ref ch.attackPetCustomName);
        }
        else if (pet.subType == "grab_pet" && ch.activeGrabPetItemId < 1)
        {
            ch.activeGrabPetItemId = pet.id;
            TakeName(ref ch.grabPetCustomName);
        }

        void TakeName(ref string name)
        {
            if (string.IsNullOrWhiteSpace(name) && !string.IsNullOrWhiteSpace(ch.petCustomName)) name = ch.petCustomName;
        }
    }
}
