using static Client.QelWorldWindowsUI;

namespace Client;

// Options at work: picture, sound, camera, names.
sealed partial class OptionWindow
{
    static readonly float[] OrbitSensitivities = [0.5f, 0.75f, 1, 1.3f, 1.6f];

    /// <summary>Shadows reach so far, and are so dark.</summary>
    static readonly (float Reach, float Strength)[] Shadows = [(0, 0), (110, 0.45f), (175, 0.6f), (250, 0.74f)];

    /// <summary>The light, and how the finished picture is treated. The middle shows the world as it was painted.</summary>
    static readonly (float Light, float Exposure, float Contrast)[] Brightnesses =
        [(0.5f, -0.97f, -7), (0.75f, -0.52f, -4), (1, 0, 0), (1.29f, 0.36f, 3), (1.63f, 0.83f, 7)];

    /// <param name="state">What to apply.</param>
    /// <param name="applyDisplayMode">Off for changes that are not confirmed: window and stored language stay.</param>
    void ApplyOptionStateToEngine(VantorraOptionState state, bool applyDisplayMode)
    {
        ApplySound(state);
        ApplyPicture(state);
        if (applyDisplayMode) ApplyDisplayMode(state);
        bool seesOtherEffects = OptEffectMode != state.effectMode;
        Chosen = state.Clone();   // what is edited on takes effect only when it is confirmed
        ApplyToWorld(state);
        if (seesOtherEffects && World is var world && world) world.RefreshPlayerEquipmentVisuals(updatePose: false);   // what shines on the hero
        _hud.ApplyScreenBrightnessLevel(state.brightness);
        _hud.SetAllHudWidgetsLocked(state.otherLockHud);
        QelLocalization.SetLanguage(state.langId, persist: applyDisplayMode);
        _owner.UpdateLocalizedWindowTitles();
    }

    static void ApplySound(VantorraOptionState state)
    {
        var audio = QelAudioManager.Instance;
        audio.BgmVolume = state.bgmStep / 10f;
        audio.SfxVolume = state.sfxStep / 10f;
        audio.AmbVolume = state.ambStep / 10f;
        audio.BgmMuted = state.bgmMute;
        audio.SfxMuted = state.sfxMute;
        audio.AmbMuted = state.ambMute;
        audio.VoiceEnabled = state.otherVoice;
    }

    void ApplyPicture(VantorraOptionState state)
    {
        GraphicsQuality.Apply(state.graphicQuality);
        var quality = Quality.Current;
        var (reach, strength) = Shadows[state.shadowDetail];
        (quality.ShadowDistance, quality.ShadowCascades) = (reach, state.shadowDetail < 2 ? 1 : 2);
        (quality.WaterMirror, quality.Ripples) = (state.waterReflect ? 1 : 0, state.waterDetail / 2f);
        quality.Mirrors = state.reflectEffect ? 1 : 0.4f;   // metal without any would be black
        QelGameFlowManager.ApplyStableFramePacing(state.vsyncOn);

        ApplyExposureAndBloom(state.brightness, state.bloomEffect);
        var weather = QelWeatherSystem.EnsureInstance();
        (weather.BrightnessMultiplier, weather.HasFullLight) = (Brightnesses[state.brightness].Light, state.lightEffect);
        weather.SetWeatherEnabled(state.weatherEffect);
        var flow = QelGameFlowManager.Instance;
        if (!flow) return;
        flow.SunLight.Shadow = state.shadowDetail switch { 0 => ShadowKind.None, 1 => ShadowKind.Hard, _ => ShadowKind.Soft };
        flow.SunLight.ShadowStrength = strength;
    }

    /// <summary>The picture takes it with the next light of the hour.</summary>
    public static void ApplyExposureAndBloom(int brightnessLevel, bool bloomEnabled)
    {
        var (_, exposure, contrast) = Brightnesses[Math.Clamp(brightnessLevel, 0, Brightnesses.Length - 1)];
        OptPictureTone = (exposure, contrast);
        Atmosphere.Current.HasBloom = bloomEnabled;
    }

    /// <summary>A window that the player has drawn to a size of his own keeps it until a size is chosen.</summary>
    void ApplyDisplayMode(VantorraOptionState state)
    {
        if (Host.Current?.Window is not { } window) return;
        window.IsFullScreen = state.fullScreen;
        if (state.fullScreen || state.resIndex == _shownResolution) return;
        _shownResolution = state.resIndex;
        var (width, height, _) = OptResolutions[state.resIndex];
        window.Size = (width, height);
    }

    /// <summary>Camera, names and shadows belong to the avatar, which each arrival in a city makes anew.</summary>
    public void ApplyOptionsToWorld() => ApplyToWorld(_optApplied);

    void ApplyToWorld(VantorraOptionState state)
    {
        var world = World;
        if (!world || !world.IsWorldActive) return;
        if (world.WorldCam)
        {
            var camera = world.WorldCam;
            if (camera.ViewMode != state.cameraViewMode) camera.ApplyViewMode(state.cameraViewMode);
            (camera.OrbitSensitivity, camera.WheelControlsQuickSlot) = (OrbitSensitivities[state.camSensIdx], state.wheelQuickSlot);
        }
        ApplyInWorldSightAndFog(QelGameFlowManager.GetCachedMainCamera(), state.sightRange);
        CastShadows(world.PlayerGo, state.dispCharShadow);
        foreach (var pet in world.CompanionCtrl.Models) CastShadows(pet, state.dispCharShadow);
        _hud.RefreshQuickPartyHud();
    }

    /// <summary>What the hero puts on or calls later casts no shadow either when the player wants none.</summary>
    public static void TakeShadowAsChosen(Node? model)
    {
        if (!OptShowOwnShadow) CastShadows(model, false);
    }

    static void CastShadows(Node? model, bool does)
    {
        var surfaces = new List<Renderer>();
        if (model) model.Collect(surfaces, alsoInactive: true);
        foreach (var surface in surfaces) surface.CastsShadow = does;
    }
}
