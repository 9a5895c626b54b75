/*
 * Turns the text of the intro's script into camera keys and puffs of smoke. Lines cuts the text
 * into fields and keeps the lines of one command, and TryRegion turns a region into a place in the
 * world, to which the offsets within it are added. Camera lines are read leniently: an unreadable
 * number becomes 0, and only a bad region drops the line. A smoke line is dropped if any number it
 * needs is unreadable. With an empty script the flight falls back to a built-in one, and there is
 * no smoke.
 */
using System.Globalization;

namespace Client;

/// <summary>
/// The script of the intro's flight: lines of fields between blanks, of which two commands count. Places are given by region and within it.
/// </summary>
static class IntroScript
{
    /// <summary>
    /// Region 189, 101 has its corner at the world's zero. LeastFields lets the parsers read up to
    /// f[10] without checking the length.
    /// </summary>
    const int RegionSize = QelRegionStreamBucket.Size, OriginX = 189, OriginZ = 101, LeastFields = 11;
    const float FieldOfView = 60, UsualBoom = 10;

    public readonly record struct Smoke(float Time, Vector3 At, float Scale);

    /// <summary>Where the flight ends, and how the title is seen.</summary>
    public static readonly QelCameraKeyframe TitleView = new(0, new(917.95f, 497.13f, 2382.61f), 0.341f, 0.175f, 0, FieldOfView, UsualBoom);

    /// <summary>
    /// Two keys 43 seconds apart: a descent from a height of about 2007 to the title's view at
    /// about 497.
    /// </summary>
    static readonly QelCameraKeyframe[] FlightWithoutScript =
        [new(0, new(998.9f, 2007.49f, 1169.56f), -0.469f, 3.11f, 0, FieldOfView, UsualBoom), TitleView with { timeSec = 43 }];

    public static string Load() => Resources.Load<string>("QEL/Data/script_roc") ?? "";

    static IEnumerable<string[]> Lines(string script, string command) => script.Split('\n')
        .Select(line => line.Split([' ', '\t', '\r'], StringSplitOptions.RemoveEmptyEntries))
        .Where(fields => fields.Length >= LeastFields && fields[1] == command);

    static bool TryNumber(string field, out float value) => float.TryParse(field, NumberStyles.Float, CultureInfo.InvariantCulture, out value);
    static float Number(string field) => TryNumber(field, out float value) ? value : 0;

    static bool TryRegion(string x, string z, out Vector3 corner)
    {
        // The single & runs both parses, so that rx and rz have values for the next line even when
        // one fails.
        bool isOne = int.TryParse(x, CultureInfo.InvariantCulture, out int rx) & int.TryParse(z, CultureInfo.InvariantCulture, out int rz);
        // Region 190, 100 gives one RegionSize along X and minus one along Z.
        corner = new((rx - OriginX) * (float)RegionSize, 0, (rz - OriginZ) * (float)RegionSize);
        return isOne;
    }

    /// <summary>The keys in the order of their lines; a flight of its own where the script has none.</summary>
    public static List<QelCameraKeyframe> ParseRocCameraFrames(string script)
    {
        List<QelCameraKeyframe> keys = [];
        foreach (string[] f in Lines(script, "S_CameraInsert"))
        {
            if (!TryRegion(f[3], f[4], out var corner)) continue;
            var at = corner + new Vector3(Number(f[5]), Number(f[6]), Number(f[7]));
            // The twelfth field is optional; a line without it gets the usual boom.
            keys.Add(new(Number(f[2]), at, Number(f[8]), Number(f[9]), Number(f[10]), FieldOfView, f.Length > 11 ? Number(f[11]) : UsualBoom));
        }
        // The built-in keys are copied into a new list, so a caller that changes its list leaves
        // them untouched.
        return keys.Count > 0 ? keys : [.. FlightWithoutScript];
    }

    /// <summary>By their times.</summary>
    public static List<Smoke> ParseRocSmokeEvents(string script)
    {
        List<Smoke> smokes = [];
        foreach (string[] f in Lines(script, "S_EffectCreate"))
        {
            if (TryNumber(f[0], out float time) && TryRegion(f[4], f[5], out var corner) && TryNumber(f[6], out float x)
                && TryNumber(f[7], out float y)
                && TryNumber(f[8], out float z) && TryNumber(f[10], out float scale))
                smokes.Add(new(time, corner + new Vector3(x, y, z), MathF.Max(scale, 1)));
        }
        // The script need not be in order of time. Puffs with equal times may come out in any
        // order, as this sort is not stable.
        smokes.Sort((a, b) => a.Time.CompareTo(b.Time));
        return smokes;
    }
}
