namespace Client;

// How a monster's rank and strength show, and the colours of names.
public static partial class QelUiFactory
{
    public static readonly Color
        QelPlayerNameColor = Color.FromBytes(255, 230, 91),
        QelNpcNameColor = Color.FromBytes(255, 255, 85),
        QelOwnerGuildColor = Color.FromBytes(158, 208, 255),
        QelMagicItemColor = Color.FromBytes(114, 191, 255),
        QelGrabPetColor = Color.FromBytes(165, 224, 206),
        QelStallAmberColor = Color.FromBytes(254, 173, 46);

    /// <summary>The sign of a rank, such as "mob_icon_giant"; an unknown rank has that of ordinary monsters.</summary>
    public static Sprite? GetMobGradeIcon(string? key)
    {
        if (string.IsNullOrEmpty(key)) return null;
        if (Resources.Load<Sprite>("QEL/MobIcons/" + key) is { } icon) return icon;
        string grade = key is "mob_icon_champion" or "mob_icon_giant" or "mob_icon_elite" or "mob_icon_titan" or "mob_icon_unique"
            ? key["mob_icon_".Length..]
            : "normal";
        return QelDatabase.Instance.Catalog.GetUiSprite($"interface/targetwindow/tw_icon_{grade}.png");
    }

    public static Sprite? GetTargetWindowSprite(string? key) => string.IsNullOrEmpty(key) ? null : Resources.Load<Sprite>("QEL/TargetWindow/" + key);

    /// <summary>The gem that says how dangerous a monster is.</summary>
    public static string GetMonsterGemKey(int mobLevel, int playerLevel) => Danger(mobLevel, playerLevel).Gem;

    public static Color GetMonsterLevelColor(int mobLevel, int playerLevel) => Danger(mobLevel, playerLevel).Color;

    static (string Gem, Color Color) Danger(int mobLevel, int playerLevel) => (mobLevel - playerLevel) switch
    {
        < -6 => ("tw_gem_weak2", Color.FromBytes(135, 210, 255)),
        < -3 => ("tw_gem_weak1", Color.FromBytes(165, 224, 206)),
        < 1 => ("tw_gem_normal", Color.White),
        <= 5 => ("tw_gem_strong1", Color.FromBytes(255, 179, 135)),
        _ => ("tw_gem_strong2", Color.FromBytes(255, 135, 135)),
    };
}
