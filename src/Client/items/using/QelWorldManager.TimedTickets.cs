namespace Client;

public sealed partial class QelWorldManager
{
    internal const int DaySeconds = 86_400;
    const int HourSeconds = 3600;

    /// <summary>By a word in the code or in the name; the first row that fits counts.</summary>
    static readonly (int Days, string[] InCode, string[] InName)[] TicketTimes =
    [
        (0, ["E091216_PINE"], ["LÁ THÔNG"]),
        (1, ["_1D"], ["1 NGÀY", "1 DAY", "24 GIỜ"]),
        (7, ["_1W"], ["1 TUẦN", "1 WEEK", "7 NGÀY"]),
        (14, ["_2W"], ["2 TUẦN", "2 WEEK", "14 NGÀY"]),
        (28, ["_4W", "GOLDTIME", "GOLD_TIME", "SILVER_TIME"], ["4 TUẦN", "4 WEEK", "28 NGÀY", "28 DAY"]),
        (28, ["PREMIUM_"], []),
    ];

    /// <summary>How long a ticket lasts, as its code or its name tells: days, else an hour.</summary>
    public static float ResolveTimedTicketDurationSec(string? codeOrIcon, string? displayName)
    {
        foreach (var (days, inCode, inName) in TicketTimes)
            if (HasAny(codeOrIcon, inCode) || HasAny(displayName, inName)) return days > 0 ? days * DaySeconds : HourSeconds;
        return HourSeconds;

        static bool HasAny(string? text, string[] words) => text != null && Array.Exists(words, word => text.Has(word));
    }
}
