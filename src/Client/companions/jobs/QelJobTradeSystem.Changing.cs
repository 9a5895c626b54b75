namespace Client;

// From one guild into another by one press: the animal is called back and the suit taken off on the way.
public sealed partial class QelJobTradeSystem
{
    /// <summary>Whether joining means leaving another guild first.</summary>
    internal static bool IsChange(QelSavedCharacter ch, int job) => ch.jobType != JobNone && ch.jobType != job;

    /// <summary>All that he has to see to himself first, at once; empty when nothing is in the way.</summary>
    internal string ReasonsAgainstChanging(QelSavedCharacter ch, int job)
    {
        bool isSuited = ch.jobSuitId >= 1;
        string[] reasons =
        [
            GetTotalCargoUnits(ch) > 0 ? "Hãy bán hoặc xử lý hết hàng buôn trên xe trước khi rời nghề!" : "",
            !isSuited ? "" : _wm.CombatLockRemaining > 0.05f ? _wm.SuitStaysAfterFight : _wm.IsJobSuitActivationLocked ? _wm.SuitStaysWhileNew : "",
            ReasonOfPurseAndBag(ch, job, GetJobJoinFeeGold(ch.level), placesTaken: isSuited ? 1 : 0),
        ];
        return string.Join(" • ", reasons.Where(reason => reason.Length > 0));
    }

    public bool TryChangeJob(int job, string alias, out string msg)
    {
        msg = "";
        if (Member is not { } ch) return false;
        msg = ReasonsAgainstChanging(ch, job);
        if (msg.Length > 0) return false;
        if (ch.activeTransportItemId >= 1)
            _wm.ExecuteToggleSummonPetOrMountImmediate(QelWorldDatabase.Instance.GetItem(ch.activeTransportItemId), forceUnsummon: true);
        return (ch.jobSuitId < 1 || TakeOff(ch, out msg)) && TryLeaveJob(out msg) && TryJoinJob(job, alias, out msg);
    }

    /// <summary>What one press does, and what it doesn't spare him.</summary>
    internal static string TellChange(QelSavedCharacter ch, int job) =>
        $"Dùng {GetJobJoinFeeGold(ch.level):N0} Vàng để rời {GetJobNameVi(ch.jobType)} và gia nhập {GetJobNameVi(job)}?\n"
            + "Thú thồ được thu hồi, Áo Nghề cũ vào Hành trang. Áo Nghề mới mặc được 10 phút sau khi tháo áo cũ.";
}
