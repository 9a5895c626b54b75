namespace Client;

// For how long a pick-up pet is paid. Then it goes home until it is paid again.
public sealed partial class QelCompanionController
{
    internal const int UsualRental = 28;   // days
    const int LongestRental = 3650;
    internal const string RentalOver = "Thời hạn thuê Thú nhặt đồ đã hết! Hãy gia hạn bằng Đồng Hồ Thú Nhặt Đồ.";

    public static TimeSpan GetGrabPetRemainingTime(QelSavedCharacter? ch)
    {
        var whole = TimeSpan.FromDays(ch is { grabPetRentalDays: >= 1 } ? Math.Min(ch.grabPetRentalDays, LongestRental) : UsualRental);
        return ch is { grabPetExpireUtcTicks: > 0 } ? SavedTimes.Left(ch.grabPetExpireUtcTicks, whole) : whole;
    }

    internal static bool IsRentalOver(QelSavedCharacter ch) => GetGrabPetRemainingTime(ch) <= TimeSpan.Zero;

    /// <summary>Who buys one has paid for all its days; what is left of more than those stays.</summary>
    /// <param name="buyer">Whoever pays.</param>
    /// <param name="bought">Of whatever kind.</param>
    internal static void BeginRental(QelSavedCharacter buyer, QelGameItemDef bought)
    {
        if (bought.slot == "pet" && KindOf(bought) == CompanionKind.GrabPet && GetGrabPetRemainingTime(buyer).TotalDays < UsualRental)
            (buyer.grabPetExpireUtcTicks, buyer.grabPetRentalDays) = (0, UsualRental);
    }

    void SendHomeWhenUnpaid(QelSavedCharacter owner)
    {
        if (owner.activeGrabPetItemId > 0 && IsRentalOver(owner) && QelWorldManager.Instance
                .ExecuteToggleSummonPetOrMountImmediate(QelWorldDatabase.Instance.GetItem(owner.activeGrabPetItemId), forceUnsummon: false))
            Toast(RentalOver);
    }

    public static string FormatGrabPetRemainingTime(QelSavedCharacter? ch)
    {
        var left = GetGrabPetRemainingTime(ch);
        return left <= TimeSpan.Zero ? "Đã hết hạn"
            : left.TotalHours < 1 ? $"{Math.Max(1, left.Minutes)} phút"
            : QelJobTradeSystem.FormatDurationVi(left);
    }
}
