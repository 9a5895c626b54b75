namespace Client;

// A pick-up pet stays for as long as it is paid.
public sealed partial class QelCompanionController
{
    public static TimeSpan GetGrabPetRemainingTime(QelSavedCharacter? ch)
    {
        if (ch is { grabPetExpireUtcTicks: > 0 }) return new TimeSpan(Math.Max(0, ch.grabPetExpireUtcTicks - Clock.UtcNow.Ticks));
        return TimeSpan.FromDays(ch is { grabPetRentalDays: >= 1 } ? Math.Min(ch.grabPetRentalDays, LongestRental) : UsualRental);
    }

    public static string FormatGrabPetRemainingTime(QelSavedCharacter? ch)
    {
        var left = GetGrabPetRemainingTime(ch);
        return left <= TimeSpan.Zero ? "Đã hết hạn"
            : left.Days > 0 ? $"{left.Days} ngày {left.Hours} giờ {left.Minutes} phút"
            : left.Hours > 0 ? $"{left.Hours} giờ {left.Minutes} phút"
            : $"{Math.Max(1, left.Minutes)} phút";
    }
}
