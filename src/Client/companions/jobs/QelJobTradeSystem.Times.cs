using System.Globalization;

namespace Client;

// Weeks begin on Monday at midnight in the game's home, and a suit taken off binds its owner for ten minutes.
public sealed partial class QelJobTradeSystem
{
    static readonly TimeSpan HomeTime = TimeSpan.FromHours(7);

    internal static DateTime AtHome => Clock.UtcNow + HomeTime;

    /// <summary>Names the week; one that lies in two years has two names.</summary>
    public static int GetCurrentWeeklyKey()
    {
        var now = AtHome;
        return now.Year * 100 + CultureInfo.InvariantCulture.Calendar.GetWeekOfYear(now, CalendarWeekRule.FirstFourDayWeek, DayOfWeek.Monday);
    }

    public static TimeSpan GetTimeUntilNextWeeklyReset()
    {
        var now = AtHome;
        int days = (8 - (int)now.DayOfWeek) % 7;
        return now.Date.AddDays(days == 0 ? 7 : days) - now;
    }

    public static string FormatDurationVi(TimeSpan ts) => ts <= TimeSpan.Zero ? "0 phút"
        : ts.Days >= 1 ? $"{ts.Days} ngày {ts.Hours} giờ {ts.Minutes} phút"
        : ts.Hours >= 1 ? $"{ts.Hours} giờ {ts.Minutes} phút"
        : ts.Minutes >= 1 ? $"{ts.Minutes} phút {ts.Seconds} giây"
        : $"{Math.Max(1, ts.Seconds)} giây";

    /// <summary>Nobody has to wait after leaving a guild; old saves may say otherwise.</summary>
    public static bool IsInJobLeaveCooldown(QelSavedCharacter? ch, out TimeSpan remaining)
    {
        remaining = TimeSpan.Zero;
        if (ch != null) ch.jobLeaveCooldownEndUtcTicks = 0;
        return false;
    }

    public static bool IsInJobPenalty([NotNullWhen(true)] QelSavedCharacter? ch, out TimeSpan remaining)
    {
        remaining = TimeSpan.Zero;
        if (ch is not { jobPenaltyEndUtcTicks: > 0 }) return false;
        // Saved as well: whatever the clock said when the suit was taken off, nobody waits longer.
        ch.jobPenaltyEndUtcTicks = Math.Min(ch.jobPenaltyEndUtcTicks, (Clock.UtcNow + QelWorldManager.JobSuitPenalty).Ticks);
        remaining = SavedTimes.Left(ch.jobPenaltyEndUtcTicks, QelWorldManager.JobSuitPenalty);
        if (remaining > TimeSpan.Zero) return true;
        (ch.jobPenaltyEndUtcTicks, ch.lastDetachedJobType) = (0, JobNone);
        return false;
    }

    /// <summary>The suit of the same guild can be put on again at once.</summary>
    public static bool IsInOppositeJobPenalty(QelSavedCharacter? ch, int targetJobType, out TimeSpan remaining)
    {
        if (IsInJobPenalty(ch, out remaining) && (ch.lastDetachedJobType < 1 || ch.lastDetachedJobType != targetJobType)) return true;
        remaining = TimeSpan.Zero;
        return false;
    }
}
