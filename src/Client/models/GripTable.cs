/*
 * Finds by a weapon model's path where its handle runs, and for some poles how that changes
 * further down. Both lookups bring the path to lower case and forward slashes, then search a fixed
 * table for a fragment that the path contains. TryGetWeaponGripSpec says whether a line fitted and
 * hands out a usual grip if none did, while TweakOf hands out zeros. The state is constant, so the
 * thing to keep when adding grips is the order of the lines.
 */
namespace Client;

/// <summary>Where the handle of a weapon model runs, as a point across it in the model's own space, and how thick it is.</summary>
readonly record struct GripSpec(Vector2 Centre, float Radius)
{
    /// <summary>
    /// Not the same as default(GripSpec), whose radius would be 0: a hand without a known handle
    /// still closes round something 0.14 thick.
    /// </summary>
    public static readonly GripSpec None = new(default, 0.14f);
}

/// <summary>How a pole differs further down, where a hand slides when it strikes.</summary>
readonly record struct PoleTweak(Vector2 Slant, float Radius);

/// <summary>The handles of all weapon models by path. The first line that fits counts.</summary>
static class GripTable
{
    /// <summary>
    /// Path may stand anywhere in the model's path, End must close it; an empty End fits any. Both
    /// must be written in lower case with forward slashes, or they match nothing.
    /// </summary>
    readonly record struct Line(string Path, string End, float Radius, float X, float Y);

    /// <summary>
    /// Narrow lines must stand before wide ones. "spear_10" falls through to "spear_", and
    /// "axe_03_l.bsr" takes X 0.066 from the "_l.bsr" line, while "axe_03_r.bsr" goes on to the
    /// next with -0.029. Were the wide line first, the narrow one would never be reached.
    /// </summary>
    static readonly Line[] Lines =
    [
        new("china/weapon/sword_", "", 0.15f, -0.149f, -0.149f),
        new("china/weapon/blade_", "", 0.13f, -0.04f, -0.117f),
        new("china/weapon/spear_01", "", 0.191f, 0.117f, -0.22f),
        new("china/weapon/spear_02", "", 0.177f, 0.131f, -0.112f),
        new("china/weapon/spear_03", "", 0.162f, 0.121f, -0.075f),
        new("china/weapon/spear_04", "", 0.12f, 0.065f, -0.062f),
        new("china/weapon/spear_05", "", 0.167f, 0.088f, -0.13f),
        new("china/weapon/spear_06", "", 0.205f, 0.115f, -0.183f),
        new("china/weapon/spear_07", "", 0.208f, 0.119f, -0.179f),
        new("china/weapon/spear_08", "", 0.254f, 0.08f, -0.2f),
        new("china/weapon/spear_09", "", 0.189f, 0.046f, -0.375f),
        new("china/weapon/spear_", "", 0.19f, 0.117f, -0.22f),
        new("china/weapon/tblade_01", "", 0.135f, 0.064f, -0.098f),
        new("china/weapon/tblade_02", "", 0.183f, 0.123f, -0.101f),
        new("china/weapon/tblade_03", "", 0.197f, 0.111f, -0.139f),
        new("china/weapon/tblade_04", "", 0.175f, 0.115f, -0.101f),
        new("china/weapon/tblade_05", "", 0.197f, 0.123f, -0.168f),
        new("china/weapon/tblade_06", "", 0.164f, 0.067f, -0.171f),
        new("china/weapon/tblade_07", "", 0.239f, 0.117f, -0.266f),
        new("china/weapon/tblade_08", "", 0.21f, 0.114f, -0.256f),
        new("china/weapon/tblade_09", "", 0.241f, 0.325f, -0.402f),
        new("china/weapon/tblade_", "", 0.19f, 0.111f, -0.17f),
        new("china/weapon/bow_", "", 0.13f, 0.927f, -0.167f),
        new("europe/weapon/sword_", "", 0.12f, -0.06f, -0.141f),
        new("europe/weapon/tsword_", "", 0.13f, -0.095f, -0.136f),
        new("europe/weapon/axe_", "_l.bsr", 0.12f, 0.066f, -0.121f),
        new("europe/weapon/axe_", "", 0.12f, -0.029f, -0.126f),
        new("europe/weapon/dagger_", "_l.bsr", 0.15f, -0.095f, -0.142f),
        new("europe/weapon/dagger_", "", 0.15f, -0.001f, -0.142f),
        new("europe/weapon/staff_", "", 0.13f, -0.019f, -0.072f),
        new("europe/weapon/darkstaff_", "", 0.09f, -0.018f, -0.047f),
        new("europe/weapon/tstaff_", "", 0.13f, -0.01f, -0.123f),
        new("europe/weapon/crossbow_", "", 0.19f, -0.275f, -0.227f),
        new("europe/weapon/harp_", "_f.bsr", 0.16f, 0.12f, -0.118f),
        new("europe/weapon/harp_", "", 0.13f, -0.2f, -0.044f),
    ];

    static readonly (string Path, PoleTweak Tweak)[] Tweaks =
    [
        ("china/weapon/spear_09", new(new(-0.009f, 0), 0)),
        ("china/weapon/spear_06", new(new(-0.023f, 0), 0.008f)),
        ("china/weapon/spear_05", new(new(-0.007f, 0.001f), 0.006f)),
        ("china/weapon/tblade_04", new(new(0.057f, -0.005f), -0.015f)),
        ("china/weapon/tblade_06", new(default, 0.025f)),
        ("china/weapon/tblade_08", new(new(0, 0.015f), 0)),
    ];

    public static bool TryGetWeaponGripSpec(string path, out GripSpec spec)
    {
        path = Plain(path);
        foreach (var line in Lines)
        {
            if (!path.Contains(line.Path, StringComparison.Ordinal) || !path.EndsWith(line.End, StringComparison.Ordinal)) continue;
            spec = new(new(line.X, line.Y), line.Radius);
            return true;
        }
        spec = GripSpec.None;
        return false;
    }

    public static PoleTweak TweakOf(string path)
    {
        path = Plain(path);
        // Without a match Find returns a default tuple, whose Tweak has no slant and a radius of
        // 0, so callers need no test for missing entries.
        return Array.Find(Tweaks, tweak => path.Contains(tweak.Path, StringComparison.Ordinal)).Tweak;
    }

    static string Plain(string path) => path.Replace('\\', '/').ToLowerInvariant();
}
