namespace Client;

// What the patcher's screen says: how far it is, how fast, how long still.
public sealed partial class QelPatchUpdater
{
    const int LongestStatus = 160, LongestDetail = 1000, LongestVersion = 40;   // a server may send texts of any length

    void SetProgress(float p)
    {
        p = Math.Clamp(p, 0, 1);
        _progressFillImg.Rect.AnchorMax = new(p, 1);
        _pctTxt.Text = $"{MathF.Round(p * 100)}%";
    }

    void SetStatus(string status, string detail) => (_statusTxt.Text, _detailTxt.Text) =
        (PlayerText.Cut(status, LongestStatus, "..."), PlayerText.Cut(detail, LongestDetail, "..."));

    void UpdateVersionFooter(string patchVer) => _versionTxt.Text = $"Client v{SystemCalls.Version}  •  "
        + $"Patch v{PlayerText.Cut(patchVer, LongestVersion, "...")}  •  {SystemCalls.Platform.ToUpperInvariant()}";

    internal static string FormatSize(long bytes) => Math.Max(bytes, 0) switch
    {
        >= 1 << 30 and var huge => $"{huge / (double)(1 << 30):F2} GB",
        >= 1 << 20 and var large => $"{large / (double)(1 << 20):F1} MB",
        var small => $"{small / 1024.0:F0} KB",
    };

    internal static string FormatSpeed(double bytesPerSec) => bytesPerSec switch
    {
        <= 1 => "Đang kết nối...",
        >= 1 << 20 => $"{bytesPerSec / (1 << 20):F1} MB/s",
        _ => $"{bytesPerSec / 1024:F0} KB/s",
    };

    /// <summary>Begins with its own dot, to stand behind the speed. Empty when nobody can tell yet.</summary>
    internal static string FormatEta(long remainingBytes, double bytesPerSec)
    {
        if (remainingBytes <= 0 || bytesPerSec < 1024) return "";
        int seconds = (int)Math.Clamp(remainingBytes / bytesPerSec, 1, 35999);
        return seconds < 60 ? $"  •  Còn ~{seconds}s" : $"  •  Còn ~{seconds / 60}p{seconds % 60:00}s";
    }
}
