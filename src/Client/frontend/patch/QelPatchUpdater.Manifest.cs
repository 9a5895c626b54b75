using System.Globalization;
using System.Text.Json;

namespace Client;

// The server's list, and which programs may follow it.
public sealed partial class QelPatchUpdater
{
    QelPatchManifest? _manifest;
    string _fetchError = "";

    /// <summary>Leaves the list, or why there is none.</summary>
    IEnumerator<Wait> FetchManifestCoroutine(string url, int timeoutSec)
    {
        (_manifest, _fetchError) = (null, "");
        using var request = Http.Get(url, Math.Clamp(timeoutSec, 5, 60), ("Cache-Control", "no-cache"));
        yield return Wait.For(request);
        if (!request.IsOk)
        {
            _fetchError = $"{request.Problem} (HTTP {request.Status})";
            yield break;
        }
        try
        {
            _manifest = FieldJson.Read<QelPatchManifest>(request.Body);
            if (_manifest == null) _fetchError = "Empty manifest response";
            else if (_manifest.files == null) (_manifest, _fetchError) = (null, "Invalid patch_manifest.json schema");
        }
        catch (JsonException e)
        {
            _fetchError = "JSON parse error: " + e.Message;
        }
    }

    /// <summary>-1, 0 or 1. Versions that are no numbers compare equal, so that they never lock anybody out.</summary>
    public static int CompareSemVer(string currentVer, string minVer) =>
        TryParseSemVer(currentVer, out var current) && TryParseSemVer(minVer, out var min) ? Math.Sign(current.CompareTo(min)) : 0;

    static bool TryParseSemVer(string v, out (int Major, int Minor, int Patch) parts)
    {
        parts = default;
        string[] texts = v.Trim().Split('.');
        return texts.Length >= 2 && IsNumber(texts[0], out parts.Major) && IsNumber(texts[1], out parts.Minor)
            && (texts.Length == 2 || IsNumber(texts[2], out parts.Patch));
    }

    static bool IsNumber(string text, out int number) => int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out number);
}
