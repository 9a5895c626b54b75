namespace Client;

// How the HUD writes times.
public sealed partial class QelWorldHudUI
{
    sealed class ShortTimes
    {
        public readonly Dictionary<(int Number, char Unit), string> Texts = [];
    }

    /// <summary>One number for an icon: 5s, 12p, 3h, 2n, in other languages 2d. The same time gives the same text object.</summary>
    public static string FormatCompactSec(float sec)
    {
        int n = Math.Max((int)MathF.Ceiling(sec), 0);
        bool isSource = QelLocalization.CurrentLanguageId == QelLocalization.SourceLanguage;
        var time = n switch
        {
            >= 86400 => (n / 86400, isSource ? 'n' : 'd'),
            >= 3600 => (n / 3600, 'h'),
            >= 60 => (n / 60, 'p'),
            _ => (n, 's'),
        };
        var known = HostState<ShortTimes>.Value.Texts;
        if (!known.TryGetValue(time, out string? text)) known[time] = text = $"{time.Item1}{time.Item2}";
        return text;
    }

    /// <summary>To the second, for tooltips.</summary>
    public static string FormatDurationVerbose(float sec)
    {
        sec = MathF.Max(sec, 0);
        int n = (int)sec, days = n / 86400, hours = n % 86400 / 3600, minutes = n % 3600 / 60;
        bool isSource = QelLocalization.CurrentLanguageId == QelLocalization.SourceLanguage;
        if (n < 60) return isSource ? $"{sec:0.0} giây" : $"{sec:0.0}s";
        var (d, h, m, s) = isSource ? (" ngày ", " giờ ", " phút ", " giây") : ("d ", "h ", "m ", "s");
        string rest = $"{minutes:00}{m}{n % 60:00}{s}";
        return days > 0 ? $"{days}{d}{hours:00}{h}{rest}" : hours > 0 ? $"{hours}{h}{rest}" : $"{minutes}{m}{n % 60:00}{s}";
    }
}
