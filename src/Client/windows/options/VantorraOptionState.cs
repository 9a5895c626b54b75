namespace Client;

public sealed partial class QelWorldWindowsUI
{
    /// <summary>
    /// Everything that a player can choose in the options, with what the game suggests, in the order of the settings file. A new option is a field
    /// here and a row where it is shown: it outlives the game by itself, under its name.
    /// </summary>
    public sealed class VantorraOptionState
    {
        // Picture
        [Kept("res", 4)] public int resIndex;   // in OptResolutions
        [Kept("bright", 4)] public int brightness = 2;   // 0 very dark .. 4 very bright
        [Kept("fs")] public bool fullScreen;
        [Kept("camview", 2)] public int cameraViewMode;   // 0 free, 1 behind the player, 2 from above
        [Kept("qual", 3)] public int graphicQuality = 2;   // 0 fast .. 3 finest
        [Kept("sight", 3)] public int sightRange = 2;
        [Kept("csight", 2)] public int charSight = 2;   // people and monsters
        [Kept("bgsight", 2)] public int bgSight = 2;   // scenery
        [Kept("shadow", 3)] public int shadowDetail = 2;   // 0 = none
        [Kept("efq", 2)] public int effectQuality = 2;
        [Kept("efm", 2)] public int effectMode;   // 0 all effects, 1 only those of attacks, 2 none
        [Kept("water", 2)] public int waterDetail = 2;
        [Kept("light")] public bool lightEffect = true;
        [Kept("bloom")] public bool bloomEffect = true;
        [Kept("wref")] public bool waterReflect = true;
        [Kept("ref")] public bool reflectEffect = true;
        [Kept("weather")] public bool weatherEffect = true;
        [Kept("cloth")] public bool waveCloth = true;
        [Kept("sens", 4)] public int camSensIdx = 2;
        [Kept("vsync")] public bool vsyncOn = true;

        // Sound, in tenths
        [Kept("bgm", 10)] public int bgmStep = 5;
        [Kept("sfx", 10)] public int sfxStep = 9;
        [Kept("amb", 10)] public int ambStep = 4;
        [Kept("bgm_m")] public bool bgmMute;
        [Kept("sfx_m")] public bool sfxMute;
        [Kept("amb_m")] public bool ambMute;

        /// <summary>The wheel turns the pages of the quick slots instead of moving the camera.</summary>
        [Kept("wheel")] public bool wheelQuickSlot;

        // What is shown
        [Kept("d_guide")] public bool dispGuide = true;   // newcomers are told what to do next
        [Kept("d_notice")] public bool dispNotice = true;   // off: only the notices come that nobody may miss
        [Kept("d_dmg")] public bool dispDamage = true;
        [Kept("d_autohide", IsInFile = false)] public bool dispAutoHideSys;   // frames beside the windows are seen only under the pointer
        [Kept("d_qpbuff", IsInFile = false)] public bool dispQuickPartyBuff = true;
        [Kept("d_fastintro", IsInFile = false)] public bool dispFastIntro;   // people come after the world has opened: it opens sooner
        [Kept("d_mobhp")] public bool dispMobHpBar = true;
        [Kept("d_cshadow")] public bool dispCharShadow = true;   // of the hero and his pets
        [Kept("d_dropnames", IsInFile = false)] public bool dispDropNames = true;   // off: only under the pointer, or while Alt is held

        // What others may ask
        [Kept("c_pt", IsInFile = false)] public bool commPartyInvite = true;
        [Kept("c_ex", IsInFile = false)] public bool commExchange = true;
        [Kept("c_wh", IsInFile = false)] public bool commWhisper = true;
        [Kept("c_sys", IsInFile = false)] public bool commSystemMsg = true;
        [Kept("c_gd", IsInFile = false)] public bool commGuildInvite = true;
        [Kept("c_ac", IsInFile = false)] public bool commAcademyInvite = true;

        // Whose names are shown
        [Kept("n_self")] public bool nameSelf = true;
        [Kept("n_mob")] public bool nameMonster = true;
        [Kept("n_guild")] public bool nameGuild = true;
        [Kept("n_other")] public bool nameOtherChar = true;
        [Kept("n_npc")] public bool nameNpc = true;
        [Kept("n_beg_v2")] public bool nameBeginner = true;

        [Kept("o_save")] public bool otherAutoSave = true;   // off: the way that the player walks is kept only together with something else
        [Kept("o_voice")] public bool otherVoice = true;
        [Kept("o_pickup")] public bool otherAutoPickup;
        [Kept("o_lockhud")] public bool otherLockHud;
        public int langId = 5;

        public VantorraOptionState Clone() => (VantorraOptionState)MemberwiseClone();
    }
}
