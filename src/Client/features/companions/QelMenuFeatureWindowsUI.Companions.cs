namespace Client;

// Which of the four companion windows is meant.
public sealed partial class QelMenuFeatureWindowsUI
{
    /// <summary>By kind.</summary>
    static readonly string[] PetWindows = ["pet_attack", "pet_grab", "pet_mount", "pet_transport"];

    /// <param name="tab">Of the pick-up pet's window: 1 is its bag.</param>
    /// <param name="itemId">The companion.</param>
    public void OpenPetWindowTab(int tab, int itemId)
    {
        string key = ResolvePetWindowKey(itemId);
        ((CompanionWindow)Find(key)!.Value.Body).Choose(tab, itemId);
        SetOpen(key, true);
    }

    /// <summary>By the given item, else by the companion that the player picked last, else by what is out, else by what is in the bag.</summary>
    public string ResolvePetWindowKey(int specificItemId)
    {
        int chosen = specificItemId > 0 ? specificItemId : _hud.SelectedCosHudItemId;
        if (WindowFor(chosen) is { } key) return key;
        if (CharData is not { } ch) return PetWindows[0];
        QelCompanionController.EnsureCosSlotsMigrated(ch);
        int[] areOut = [ch.activeAttackPetItemId, ch.activeGrabPetItemId, ch.activeMountItemId, ch.activeTransportItemId];
        int first = Array.FindIndex(areOut, id => id > 0);
        return first >= 0 ? PetWindows[first]
            : Array.Find(PetWindows, window => ch.inventory.Exists(entry => WindowFor(entry.itemId) == window)) ?? PetWindows[0];
    }

    static string? WindowFor(int itemId) =>
        QelWorldDatabase.Instance.GetItem(itemId) is { slot: "pet" } item ? PetWindows[(int)QelCompanionController.KindOf(item)] : null;
}
