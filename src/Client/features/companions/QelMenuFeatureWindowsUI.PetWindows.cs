namespace Client;

// Which of the four companion windows is meant.
public sealed partial class QelMenuFeatureWindowsUI
{
    /// <summary>By the given item, else by the companion that the player picked last, else by what is out, else by what is in the bag.</summary>
    public string ResolvePetWindowKey(int specificItemId)
    {
        int chosen = specificItemId > 0 ? specificItemId : _hud.SelectedCosHudItemId;
        if (chosen > 0 && KindOf(chosen) is { } kind) return kind;
        if (CharData is not { } ch) return "pet_attack";
        QelCompanionController.EnsureCosSlotsMigrated(ch);
        if (ch.activeAttackPetItemId > 0) return "pet_attack";
        if (ch.activeGrabPetItemId > 0) return "pet_grab";
        if (ch.activeMountItemId > 0) return "pet_mount";
        if (ch.activeTransportItemId > 0) return "pet_transport";
        foreach (string key in new[] { "pet_attack", "pet_grab", "pet_mount", "pet_transport" })
            if (ch.inventory.Exists(entry => KindOf(entry.itemId) == key)) return key;
        return "pet_attack";
    }

    static string? KindOf(int itemId) => QelWorldDatabase.Instance.GetItem(itemId) switch
    {
        var item when QelCompanionController.IsTransportPetItem(item) => "pet_transport",
        var item when QelCompanionController.IsMountPetItem(item) => "pet_mount",
        { subType: "grab_pet" } => "pet_grab",
        { subType: "attack_pet" } => "pet_attack",
        _ => null,
    };
}
