namespace Client;

// What the player chose in the options, as others read it.
public sealed partial class QelWorldWindowsUI
{
    public static bool OptShowDamageNumbers { get; internal set; } = true;
    public static bool OptShowSelfName { get; internal set; } = true;
    public static bool OptShowMonsterNames { get; internal set; } = true;
    public static bool OptShowGuildName { get; internal set; } = true;
    public static bool OptShowBeginnerMark { get; internal set; } = true;
    public static bool OptShowMobHpBar { get; internal set; } = true;
    public static bool OptShowNpcNames { get; internal set; } = true;
    public static bool OptShowOtherNames { get; internal set; } = true;

    /// <summary>Of the hero and his pets.</summary>
    public static bool OptShowOwnShadow { get; internal set; } = true;

    /// <summary>Off: a dropped thing says its name only under the pointer, or while Alt is held.</summary>
    public static bool OptShowDropItemNames { get; internal set; } = true;

    /// <summary>Which effects are shown: 0 = all, 1 = attacks only, 2 = none.</summary>
    public static int OptEffectMode { get; internal set; }

    /// <summary>Of many equal parts of an effect, low quality shows half and medium three of four.</summary>
    public static int OptEffectQuality { get; internal set; } = 2;

    /// <summary>Frames beside the windows are seen only under the pointer.</summary>
    public static bool OptHidesFrames { get; internal set; }

    /// <summary>What the player's brightness adds to the exposure and contrast of each hour.</summary>
    public static (float Exposure, float Contrast) OptPictureTone { get; private set; }

    /// <summary>How far names are read, as a factor.</summary>
    public static float OptCharSightMultiplier { get; internal set; } = 1.05f;

    public static bool OptAutoPickup { get; internal set; }

    /// <summary>Off: only the notices come that nobody may miss.</summary>
    public static bool OptDispNotice { get; internal set; } = true;

    /// <summary>Newcomers are told what to do next.</summary>
    public static bool OptDispGuide { get; internal set; } = true;
    public static bool OptCommSystemMsg { get; internal set; } = true;
    public static bool OptCommWhisper { get; internal set; } = true;

    /// <summary>People come after the world has opened: it opens sooner.</summary>
    public static bool OptPeopleComeLater { get; internal set; }

    /// <summary>Off: the way that the player walks is kept only together with something else.</summary>
    public static bool OptAutoSave { get; internal set; } = true;
    public static bool OptShowPartyBuffs { get; internal set; } = true;

    /// <summary>The next key is to be bound, not obeyed.</summary>
    public static bool IsRebindingKey { get; internal set; }

    static void Publish(VantorraOptionState state)
    {
        (OptShowDamageNumbers, OptEffectMode, OptDispNotice, OptCommSystemMsg) = (state.dispDamage, state.effectMode, state.dispNotice,
            state.commSystemMsg);
        (OptShowSelfName, OptShowMonsterNames, OptShowNpcNames, OptShowDropItemNames) =
            (state.nameSelf, state.nameMonster, state.nameNpc, state.dispDropNames);
        (OptShowGuildName, OptShowBeginnerMark, OptShowMobHpBar) = (state.nameGuild, state.nameBeginner, state.dispMobHpBar);
        (OptAutoPickup, OptShowPartyBuffs, OptShowOwnShadow) = (state.otherAutoPickup, state.dispQuickPartyBuff, state.dispCharShadow);
        (OptShowOtherNames, OptCommWhisper, OptAutoSave) = (state.nameOtherChar, state.commWhisper, state.otherAutoSave);
        (OptDispGuide, OptHidesFrames, OptEffectQuality) = (state.dispGuide, state.dispAutoHideSys, state.effectQuality);
        OptPeopleComeLater = state.dispFastIntro;
        (OptCharSightMultiplier, OptBgSightMultiplier) = (SightFactors[state.charSight], SightFactors[state.bgSight]);
    }

    static readonly float[] SightFactors = [0.65f, 0.85f, 1.05f];
}
