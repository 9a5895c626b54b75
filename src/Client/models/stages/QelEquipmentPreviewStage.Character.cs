/*
 * Rebuilds the character on the stage when its signature differs from _lastSig, or when a pet
 * stands in its place. SyncCharacter works in a fixed order: pet away, character built, pose,
 * camera, and at last TakeIn, which has to see the nodes that were built. ComputeGearSignature
 * also serves the mall's preview, which writes to the same _lastSig.
 */
namespace Client;

// The character as it is dressed.
public sealed partial class QelEquipmentPreviewStage
{
    const int Awakened = 435472;

    /// <summary>Shows how the character looks. Costs nothing while that has not changed.</summary>
    public void SyncCharacter(QelSavedCharacter? ch)
    {
        if (ch == null) return;
        EnsureStage();
        var world = QelWorldManager.Instance;
        bool isAwakened = world && world.Stats && world.Stats.IsZuzazoAwakened;
        int sig = ComputeGearSignature(ch) ^ (isAwakened ? Awakened : 0);
        if (sig == _lastSig && !IsShowingPet) return;
        _lastSig = sig;
        RemovePet();
        _asm.ApplyCharacterFromSaved(ch, zuzazoAwakened: isAwakened, previewStudio: true);
        if (isAwakened) _asm.PlayActionState("zuzazo_idle", 0, loop: true);
        bool isWide = ch.avatarDressId > 0 || ch.avatarFlagId > 0 || ch.jobSuitId > 0 || isAwakened && ch.avatarSpiritId > 0;
        LookFrom(new(0, 11.6f, isWide ? -44 : -36.5f), new(0, 10.6f, 0), 35);
        TakeIn();
    }

    /// <summary>A number that changes with everything that changes the look.</summary>
    public static int ComputeGearSignature(QelSavedCharacter ch)
    {
        // Multiplying makes order count: 5 then 7 gives (17 * 31 + 5) * 31 + 7 = 16499, 7 then 5
        // gives 16559. A field that changes the look has to be in this list, or SyncCharacter
        // keeps the old picture.
        int h = 17;
        foreach (int v in (ReadOnlySpan<int>)
                 [
                     ch.charRefId, ch.race, ch.gender, ch.heightIndex, ch.volumeIndex, ch.armorIndex, ch.weaponId, ch.shieldId, ch.headItemId,
                     ch.shoulderItemId, ch.chestItemId, ch.legsItemId, ch.handsItemId, ch.feetItemId, ch.avatarHatId, ch.avatarDressId,
                     ch.avatarAttachId, ch.avatarSpiritId, ch.avatarFlagId, ch.jobSuitId,
                 ]) h = h * 31 + v;
        foreach (var meta in ch.equippedMeta) if (meta.slotKey is "weapon" or "shield") h = h * 31 + meta.optLevel;
        return h;
    }
}
