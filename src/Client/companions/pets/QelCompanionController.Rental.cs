namespace Client;

// For how long a pick-up pet is paid. It stays when that is over.
public sealed partial class QelCompanionController
{
    internal const int UsualRental = 28;   // days
    const int LongestRental = 3650;

    public static TimeSpan GetGrabPetRemainingTime(QelSavedCharacter? ch)
    {
        var whole = TimeSpan.FromDays(ch is { grabPetRentalDays: >= 1 } ? Math.Min(ch.grabPetRentalDays, LongestRental) : UsualRental);
        return ch is { grabPetExpireUtcTicks: > 0 } ? SavedTimes.Left(ref ch.grabPetExpireUtcTicks, whole) : whole;
    }

    public static string FormatGrabPetRemainingTime(QelSavedCharacter? ch)
    {
        var left = GetGrabPetRemainingTime(ch);
        return left <= TimeSpan.Zero ? "Đã hết hạn"
            : left.TotalHours < 1 ? $"{Math.Max(1, left.Minutes)} phút"
            : QelJobTradeSystem.FormatDurationVi(left);
    }
}
