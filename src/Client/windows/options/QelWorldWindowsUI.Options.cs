namespace Client;

// What the player chose in the options, as others read it. Some of it has a name of its own; whoever asks for the rest reads Chosen.
public sealed partial class QelWorldWindowsUI
{
    static readonly float[] SightFactors = [0.65f, 0.85f, 1.05f];

    public static VantorraOptionState Chosen { get; internal set; } = new();

    public static bool OptShowDamageNumbers { get => Chosen.dispDamage; internal set => Chosen.dispDamage = value; }
    public static bool OptShowSelfName => Chosen.nameSelf;
    public static bool OptShowMonsterNames { get => Chosen.nameMonster; internal set => Chosen.nameMonster = value; }
    public static bool OptShowGuildName => Chosen.nameGuild;
    public static bool OptShowBeginnerMark => Chosen.nameBeginner;
    public static bool OptShowMobHpBar => Chosen.dispMobHpBar;
    public static bool OptShowNpcNames => Chosen.nameNpc;
    public static bool OptShowOtherNames => Chosen.nameOtherChar;
    public static bool OptShowOwnShadow { get => Chosen.dispCharShadow; internal set => Chosen.dispCharShadow = value; }
    public static bool OptShowDropItemNames => Chosen.dispDropNames;

    /// <summary>Which effects are shown: 0 = all, 1 = attacks only, 2 = none.</summary>
    public static int OptEffectMode { get => Chosen.effectMode; internal set => Chosen.effectMode = value; }

    /// <summary>Of many equal parts of an effect, low quality shows half and medium three of four.</summary>
    public static int OptEffectQuality => Chosen.effectQuality;

    public static bool OptHidesFrames => Chosen.dispAutoHideSys;
    public static bool OptAutoPickup { get => Chosen.otherAutoPickup; internal set => Chosen.otherAutoPickup = value; }
    public static bool OptDispNotice => Chosen.dispNotice;
    public static bool OptDispGuide => Chosen.dispGuide;
    public static bool OptCommSystemMsg => Chosen.commSystemMsg;
    public static bool OptCommWhisper { get => Chosen.commWhisper; internal set => Chosen.commWhisper = value; }
    public static bool OptPeopleComeLater => Chosen.dispFastIntro;
    public static bool OptAutoSave => Chosen.otherAutoSave;
    public static bool OptShowPartyBuffs => Chosen.dispQuickPartyBuff;

    /// <summary>How far names are read, as a factor.</summary>
    public static float OptCharSightMultiplier => SightFactors[Chosen.charSight];

    /// <summary>How much of the background the player wants to see, as a factor.</summary>
    public static float OptBgSightMultiplier => SightFactors[Chosen.bgSight];

    /// <summary>What the player's brightness adds to the exposure and contrast of each hour.</summary>
    public static (float Exposure, float Contrast) OptPictureTone { get; internal set; }

    /// <summary>The next key is to be bound, not obeyed.</summary>
    public static bool IsRebindingKey { get; internal set; }
}
