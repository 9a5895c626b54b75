/*
 * Finds the model of a costume, the parts of the body it hides and the part that a body mesh
 * shows. ResolveAvatarBsr gives the path, GetAvatarDressHidePartMask turns a dress's path into a
 * BodyArea mask, and AreaOf turns a mesh name into a single area to hold against that mask. The
 * lookups go by pieces of names and take the first that fits, so the order of rows and tests
 * decides the result.
 */
namespace Client;

/// <summary>Parts of the body that a costume hides, as the numbers by which the game knows them.</summary>
[Flags]
enum BodyArea
{
    None = 0,
    Hair = 2,
    TorsoUpper = 4,
    TorsoLower = 8,
    Pelvis = 16,
    ArmUpper = 32,
    ArmLower = 64,
    Thigh = 2048,
    Calf = 4096,
    Foot = 8192,
    /// <summary>
    /// Trunk is 4 + 8 + 16 = 28, Arms 96 and Legs 14336. A new area needs a bit of its own, or a
    /// mask could not hide it without hiding another.
    /// </summary>
    Trunk = TorsoUpper | TorsoLower | Pelvis,
    Arms = ArmUpper | ArmLower,
    Legs = Thigh | Calf | Foot,
}

/// <summary>What costumes look like: models by the items' codes, and how much of the body each dress hides.</summary>
static class AvatarItems
{
    const string Folder = "res/item/avatar/avatar_";

    /// <summary>
    /// The first code found inside the item's code wins, so ZUZAZO_YELLOW must stand before ZUZAZO,
    /// which it contains. Codes here must be in capitals, as the item's code is raised to capitals
    /// and compared exactly.
    /// </summary>
    static readonly (string Code, string File)[] Models =
    [
        ("ANGEL_WING", "angel_wing_dress"), ("DEVIL_WING", "devil_wing_dress"), ("CH_WEDDING", "ch_wedding_hat"), ("EU_WEDDING", "eu_wedding_hat"),
        ("PIRATE", "pirate_hat"), ("HALLOWEEN_HAT", "halloween_hat"), ("HALLOWEEN_ATTACH", "halloween_attach"),
        ("ARABIA_ATTACH", "arabia_attach"), ("ZUZAZO_YELLOW", "zuzazo_yellow"), ("ZUZAZO", "zuzazo"),
    ];

    /// <summary>The first line that fits a dress's path; every other dress covers all but head and hands.</summary>
    static readonly (string Path, BodyArea Hidden)[] Dresses =
    [
        ("avatar_w_angel_wing_dress", BodyArea.Trunk | BodyArea.Thigh | BodyArea.Foot),
        ("avatar_m_angel_wing_dress", BodyArea.Trunk | BodyArea.Legs),
        ("avatar_w_devil_wing_dress", BodyArea.Trunk | BodyArea.Legs),
        ("avatar_m_devil_wing_dress", BodyArea.TorsoUpper | BodyArea.Pelvis | BodyArea.ArmUpper | BodyArea.Legs),
        ("avatar_w_carnival", BodyArea.TorsoUpper | BodyArea.Pelvis),
        ("avatar_m_carnival", BodyArea.TorsoUpper | BodyArea.Pelvis | BodyArea.Legs),
        ("avatar_w_sparta", BodyArea.Trunk | BodyArea.ArmLower | BodyArea.Foot),
        ("avatar_m_sparta", BodyArea.Trunk | BodyArea.Arms | BodyArea.Foot),
        .. from name in new[]
        {
            "m_admiral", "w_admiral", "m_chingchu", "w_chingchu", "m_fairy_dress", "m_hwarang", "w_hwarang", "m_piratecrew", "w_piratecrew",
            "m_turkey", "w_turkey", "m_earthspirit",
        }
        select ("avatar_" + name, BodyArea.Trunk | BodyArea.ArmUpper | BodyArea.Legs),
        ("avatar_m_darklknight", BodyArea.Hair | BodyArea.Trunk | BodyArea.Arms | BodyArea.Legs),
        ("avatar_w_darklknight", BodyArea.Hair | BodyArea.Trunk | BodyArea.Arms | BodyArea.Legs),
        ("zuzazo", BodyArea.Hair | BodyArea.Trunk | BodyArea.Arms | BodyArea.Legs),
    ];

    public static string FlagOf(bool isFemale) => $"res/item/avatar/e060529_golddragonflag_{(isFemale ? 'f' : 'm')}.bsr";

    public static string ModelOf(string name, bool isFemale) => $"{Folder}{(isFemale ? 'w' : 'm')}_{name}.bsr";

    /// <summary>The item's model for a man or a woman; empty for none.</summary>
    public static string ResolveAvatarBsr(QelGameItemDef? def, bool isFemale)
    {
        if (def == null) return "";
        string path = def.bsr, code = def.code.ToUpperInvariant();
        if (path.Length == 0)
        {
            // Without a match Find gives the default tuple, whose File is null; then the flag is
            // tried.
            string? file = Array.Find(Models, model => code.Contains(model.Code, StringComparison.Ordinal)).File;
            path = file != null ? ModelOf(file, isFemale) : code.Contains("DRAGON_FLAG") ? FlagOf(isFemale) : "";
        }
        // Needed for paths that the item brings itself, which may name the other sex: for a woman
        // avatar_m_x.bsr becomes avatar_w_x.bsr, and flag_m.bsr becomes flag_f.bsr. A path without
        // these marks, or an empty one, stays as it is.
        return isFemale
            ? path.Replace("avatar_m_", "avatar_w_").Replace("_m.bsr", "_f.bsr")
            : path.Replace("avatar_w_", "avatar_m_").Replace("_f.bsr", "_m.bsr");
    }

    public static BodyArea GetAvatarDressHidePartMask(string dressBsr)
    {
        // A path with avatar_m_sparta gives 28 + 96 + 8192 = 8316, which leaves thighs and calves
        // to be seen.
        foreach (var (path, hidden) in Dresses) if (dressBsr.Has(path)) return hidden;
        return BodyArea.Trunk | BodyArea.Arms | BodyArea.Legs;
    }

    /// <summary>The part of the body that a mesh of that name shows; none for face and hands.</summary>
    public static BodyArea AreaOf(string mesh)
    {
        bool Has(string word) => mesh.Has(word);
        // Tested first, so that a name with both face and hair in it counts as face and isn't
        // hidden with the hair.
        if (Has("face")) return BodyArea.None;
        if (Has("hair") || Has("ponytail") || Has("bang")) return BodyArea.Hair;
        if (Has("torso_upper")) return BodyArea.TorsoUpper;
        if (Has("torso_lower")) return BodyArea.TorsoLower;
        if (Has("pelvis")) return BodyArea.Pelvis;
        if (Has("arm_upper")) return BodyArea.ArmUpper;
        if (Has("arm_lower") || Has("arm_fore")) return BodyArea.ArmLower;
        if (Has("thigh")) return BodyArea.Thigh;
        if (Has("calf")) return BodyArea.Calf;
        return Has("foot") || Has("feet") ? BodyArea.Foot : BodyArea.None;
    }

    public static Color SpiritWings(string code)
    {
        if (code.Has("BLUE")) return new(0.24f, 0.64f, 1, 0.96f);
        // Red is also what a code gets that names no colour.
        return IsYellow(code) ? new(1, 0.8f, 0.22f, 0.96f) : new(1, 0.24f, 0.3f, 0.96f);
    }

    public static bool IsYellow(string code) => code.Has("YELLOW");
}
