using static Client.QelWorldWindowsUI;

namespace Client;

/// <summary>How each option is stored, in the order of the settings file. Flags are 0 or 1.</summary>
static class OptionRows
{
    delegate ref int Number(VantorraOptionState state);
    delegate ref bool Flag(VantorraOptionState state);

    /// <param name="Key">Of the preferences.</param>
    /// <param name="Most">The highest value; 0 for flags.</param>
    /// <param name="IsInFile">Also has a byte in the settings file.</param>
    sealed record Row(string Key, Number? Number, Flag? Flag, int Most, bool IsInFile)
    {
        public int Of(VantorraOptionState state) => Number != null ? Number(state) : Flag!(state) ? 1 : 0;

        public void Set(VantorraOptionState state, int value)
        {
            if (Number != null) Number(state) = Math.Clamp(value, 0, Most);
            else Flag!(state) = value == 1;
        }
    }

    static Row N(string key, int most, Number field) => new("qel_opt_" + key, field, null, most, true);
    static Row F(string key, Flag field, bool isInFile = true) => new("qel_opt_" + key, null, field, 0, isInFile);

    static readonly Row[] All =
    [
        N("res", 4, static o => ref o.resIndex), N("bright", 4, static o => ref o.brightness), F("fs", static o => ref o.fullScreen),
        N("camview", 2, static o => ref o.cameraViewMode), N("qual", 3, static o => ref o.graphicQuality),
        N("sight", 3, static o => ref o.sightRange), N("csight", 2, static o => ref o.charSight), N("bgsight", 2, static o => ref o.bgSight),
        N("shadow", 3, static o => ref o.shadowDetail), N("efq", 2, static o => ref o.effectQuality), N("efm", 2, static o => ref o.effectMode),
        N("water", 2, static o => ref o.waterDetail), F("light", static o => ref o.lightEffect), F("bloom", static o => ref o.bloomEffect),
        F("wref", static o => ref o.waterReflect), F("ref", static o => ref o.reflectEffect), F("weather", static o => ref o.weatherEffect),
        F("cloth", static o => ref o.waveCloth), N("sens", 4, static o => ref o.camSensIdx), F("vsync", static o => ref o.vsyncOn),
        N("bgm", 10, static o => ref o.bgmStep), N("sfx", 10, static o => ref o.sfxStep), N("amb", 10, static o => ref o.ambStep),
        F("bgm_m", static o => ref o.bgmMute), F("sfx_m", static o => ref o.sfxMute), F("amb_m", static o => ref o.ambMute),
        F("wheel", static o => ref o.wheelQuickSlot), F("d_guide", static o => ref o.dispGuide), F("d_notice", static o => ref o.dispNotice),
        F("d_dmg", static o => ref o.dispDamage), F("d_autohide", static o => ref o.dispAutoHideSys, false),
        F("d_qpbuff", static o => ref o.dispQuickPartyBuff, false), F("d_fastintro", static o => ref o.dispFastIntro, false),
        F("d_mobhp", static o => ref o.dispMobHpBar), F("d_cshadow", static o => ref o.dispCharShadow),
        F("d_dropnames", static o => ref o.dispDropNames, false), F("c_pt", static o => ref o.commPartyInvite, false),
        F("c_ex", static o => ref o.commExchange, false), F("c_wh", static o => ref o.commWhisper, false),
        F("c_sys", static o => ref o.commSystemMsg, false), F("c_gd", static o => ref o.commGuildInvite, false),
        F("c_ac", static o => ref o.commAcademyInvite, false), F("n_self", static o => ref o.nameSelf),
        F("n_mob", static o => ref o.nameMonster), F("n_guild", static o => ref o.nameGuild), F("n_other", static o => ref o.nameOtherChar),
        F("n_npc", static o => ref o.nameNpc), F("n_beg_v2", static o => ref o.nameBeginner), F("o_save", static o => ref o.otherAutoSave),
        F("o_voice", static o => ref o.otherVoice), F("o_pickup", static o => ref o.otherAutoPickup), F("o_lockhud", static o => ref o.otherLockHud),
    ];

    /// <summary>What was never stored is as in the given state.</summary>
    public static void Load(VantorraOptionState state)
    {
        foreach (var row in All) row.Set(state, Preferences.Get(row.Key, row.Of(state)));
    }

    public static void Store(VantorraOptionState state)
    {
        foreach (var row in All) Preferences.Set(row.Key, row.Of(state));
        Preferences.Set("qel_opt_lang", state.langId);
        Preferences.Save();
    }

    /// <summary>What the settings file beside the program holds.</summary>
    public static byte[] Bytes(VantorraOptionState state) =>
        [.. All.Where(row => row.IsInFile).Select(row => (byte)row.Of(state)), (byte)state.langId];
}
