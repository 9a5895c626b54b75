namespace Client;

// Reading a scroll that leads home or back, and calling a companion, as others speak to both.
public sealed partial class QelWorldManager
{
    public bool IsCastingReturn => ReturnCast.IsRunning;
    public bool IsCastingInstantReturn => ReturnCast.IsInstant;
    public bool IsCastingThiefDenReturn => ReturnCast.IsToThiefDen;
    public float ReturnCastRemaining => ReturnCast.Remaining;
    public float ReturnCastDuration => ReturnCast.Duration;
    public float ReturnCastElapsed => ReturnCast.Elapsed;
    public string ReturnCastName => ReturnCast.Name;

    public bool BeginReverseReturnCast(int inventoryIndex, int itemId, int targetCityId, Vector3 targetPos, string targetLabel, bool toNearestMob) =>
        ReturnCast.BeginReverse(inventoryIndex, itemId, targetCityId, targetPos, targetLabel, toNearestMob);

    public bool SaveCurrentReverseBookmark(string? customLabel) => Bookmarks.Save(this, customLabel);
    public bool DeleteReverseBookmark(int index) => Bookmarks.Delete(CharData, index);

    public bool IsCastingCos => Summoning.IsRunning;
    public bool IsCosCastUnsummon => Summoning.IsRecall;
    public float CosCastRemaining => Summoning.Remaining;
    public float CosCastDuration => Summoning.Duration;
    public float CosCastElapsed => Summoning.Elapsed;
    public string CosCastName => Summoning.Name;

    public bool ToggleSummonPetOrMount(QelGameItemDef? petDef) => Summoning.Toggle(petDef);
    public bool ExecuteToggleSummonPetOrMountImmediate(QelGameItemDef? petDef, bool forceUnsummon) => Summoning.ToggleNow(petDef, forceUnsummon);
    public void CancelCosCast(string reason) => Summoning.Cancel(reason);

    /// <summary>Ends the call for a companion too.</summary>
    /// <param name="reason">What the reader of a scroll is told; empty = nothing is said.</param>
    public void CancelReturnCast(string reason)
    {
        Summoning.Cancel(reason.Length > 0 ? Summoning.BrokenOff : "");
        ReturnCast.Cancel(reason);
    }
}
