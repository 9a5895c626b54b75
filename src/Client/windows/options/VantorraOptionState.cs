namespace Client;

public sealed partial class QelWorldWindowsUI
{
    /// <summary>Everything that a player can choose in the options. A new one holds what the game suggests.</summary>
    public sealed class VantorraOptionState
    {
        // Picture
        public int resIndex;   // in OptResolutions
        public int brightness = 2;   // 0 very dark .. 4 very bright
        public bool fullScreen;
        public int cameraViewMode;   // 0 free, 1 behind the player, 2 from above
        public int graphicQuality = 2;   // 0 fast .. 3 finest
        public int sightRange = 2, charSight = 2, bgSight = 2;   // all, people and monsters, scenery
        public int shadowDetail = 2;   // 0 = none
        public int effectQuality = 2;
        public int effectMode;   // 0 all effects, 1 only those of attacks, 2 none
        public int waterDetail = 2;
        public bool lightEffect = true, bloomEffect = true, waterReflect = true, reflectEffect = true, weatherEffect = true, waveCloth = true;
        public int camSensIdx = 2;
        public bool vsyncOn = true;

        // Sound, in tenths
        public int bgmStep = 5, sfxStep = 9, ambStep = 4;
        public bool bgmMute, sfxMute, ambMute;

        /// <summary>The wheel turns the pages of the quick slots instead of moving the camera.</summary>
        public bool wheelQuickSlot;

        // What is shown
        public bool dispGuide = true, dispNotice = true, dispDamage = true, dispAutoHideSys, dispQuickPartyBuff = true, dispFastIntro,
            dispMobHpBar = true, dispCharShadow = true, dispDropNames = true;

        // What others may ask
        public bool commPartyInvite = true, commExchange = true, commWhisper = true, commSystemMsg = true, commGuildInvite = true,
            commAcademyInvite = true;

        // Whose names are shown
        public bool nameSelf = true, nameMonster = true, nameGuild = true, nameOtherChar = true, nameNpc = true, nameBeginner = true;

        public bool otherAutoSave = true, otherVoice = true, otherAutoPickup, otherLockHud;
        public int langId = 5;

        public VantorraOptionState Clone() => (VantorraOptionState)MemberwiseClone();
    }
}
