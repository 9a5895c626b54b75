namespace Client;

// What the world does in every frame: casts end, the surroundings follow the player, and the player's place is kept.
public sealed partial class QelWorldManager
{
    const double SaveSeconds = 8, StreamSeconds = 0.2;
    const float WorthSaving = 2;   // units walked

    double _saveTimer, _streamPollAt;
    Vector3? _lastSavedWorldPos;
    bool _inFieldZone;
    string _currentSubZoneName = "";

    protected override void Tick()
    {
        if (!IsWorldActive) return;
        double now = Clock.Now;
        if (IsInCombatStance && !IsInSafeZoneNow) _lastCombatActivityTime = now;
        EndUntouchable(now);
        if (!_isTeleporting && QelWorldWindowsUI.OptAutoSave) SaveNowAndThen();
        ReturnCast.Tick();
        Summoning.Tick();
        TickActivePotionHoT();
        Regions.PumpPendingOuterRegions(Focus, 1);
        if (now < _streamPollAt) return;
        _streamPollAt = now + StreamSeconds;
        var focus = Focus;
        Regions.UpdateRegionStreaming(focus, force: false, initialFastPass: false);
        Packs.UpdateMonsterPackStreaming(focus, force: false, maxNewPacks: 1);
        if (!_isTeleporting) FollowZones(focus);
    }

    /// <summary>The landing point counts from the beginning of a journey: the avatar still stands where it left.</summary>
    Vector3 Focus => _pendingLanding is { } landing ? landing.Position : _playerGo.Position;

    public void RefreshRegionStreamingForSightChange()
    {
        if (IsWorldActive) Regions.UpdateRegionStreaming(_playerGo.Position, force: true, initialFastPass: false);
    }

    void SaveNowAndThen()
    {
        _saveTimer += Clock.Delta;
        if (_saveTimer < SaveSeconds) return;
        _saveTimer = 0;
        if (_lastSavedWorldPos is { } last && Vector3.Distance(_playerGo.Position, last) < WorthSaving) return;
        _lastSavedWorldPos = _playerGo.Position;
        SyncCharWorldPos();
        QelSaveProfileStore.Save();
    }

    /// <summary>Where the hero is, as the player reads it; the town's name where the ground has none.</summary>
    internal string ZoneName => _currentSubZoneName.Length > 0 ? _currentSubZoneName : CurrentCity?.name ?? "";

    /// <summary>In the player's language. A new name of the same land is no arrival.</summary>
    internal void ReadZoneName()
    {
        if (CurrentCity is { } city && _playerGo) _currentSubZoneName = QelWorldDatabase.Instance.GetZoneNameAtWorldPos(city, Focus);
    }

    /// <summary>Where the hero arrives, or goes in or out of the town: its name, weather and music.</summary>
    void EnterZone(QelCityDef city, Vector3 place, float musicFade)
    {
        _inFieldZone = !QelWorldDatabase.IsInsideSafeZone(city, place);
        if (!_inFieldZone) ForgetCombat();
        _currentSubZoneName = QelWorldDatabase.Instance.GetZoneNameAtWorldPos(city, place);
        QelWeatherSystem.Instance.OnEnterCityOrZone(city.id, _inFieldZone);
        QelAudioManager.Instance.PlayBgm(_inFieldZone ? city.fieldBgm : city.bgm, musicFade);
    }

    void FollowZones(Vector3 place)
    {
        string zone = QelWorldDatabase.Instance.GetZoneNameAtWorldPos(CurrentCity, place);
        bool isNewZone = zone.Length > 0 && zone != _currentSubZoneName, passesGate = IsInTheField(place) != _inFieldZone;
        if (!isNewZone && !passesGate) return;
        if (isNewZone) _currentSubZoneName = zone;
        if (passesGate) EnterZone(CurrentCity, place, 0.7f);
        Hud.RefreshAfterZoneChange();
        TriggerRegionViewBanner(isNewZone ? zone : "");
    }
}
