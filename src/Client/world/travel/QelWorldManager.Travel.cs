namespace Client;

// Journeys that are not walked: gates, boards, the map, ferries.
public sealed partial class QelWorldManager
{
    /// <summary>From the first darkness to the arrival. Meanwhile nobody strikes the player: he would arrive dead.</summary>
    public bool IsOnJourney => _isTeleporting || QelGameFlowManager.Instance is var flow && flow && flow.IsTransitioning;

    /// <summary>Nobody travels twice at once.</summary>
    internal bool CanTravel => CharData != null && !IsOnJourney;

    /// <summary>Tells who lies unconscious that they go nowhere, and who has goods that those don't come along.</summary>
    internal bool MustStay(bool takesGoods = false) => Stats.IsDead ? !Refuse("Hãy hồi sinh trước khi dịch chuyển!")
        : !takesGoods && LeadsCaravan && !Refuse(NoFreeJourneyWithGoods);

    /// <summary>True when the journey has begun. The fee is taken only after every check.</summary>
    public bool TeleportToCity(int targetCityId, int fee = 0, int minLevel = 0, Vector3? landing = null, string customToast = "",
        int focusMonsterId = 0, string meets = "", bool takesGoods = false)
    {
        if (!CanTravel || MustStay(takesGoods)) return false;
        if (!QelWorldDatabase.IsCityAllowed(targetCityId))
            return Refuse($"Khu vực này chưa mở trong phiên bản Cap {QelWorldDatabase.ActiveLevelCap}!");
        if (QelWorldDatabase.Instance.GetCity(targetCityId) is not { } city) return false;
        var character = CharData;
        if (character.level < minLevel) return Refuse($"Yêu cầu Cấp {minLevel} trở lên để dịch chuyển tới {city.name}!");
        if (!character.Purse.Pay(fee)) return Refuse($"Cần {fee:N0} Vàng để dùng Cổng Dịch Chuyển!");

        ReturnCast.Cancel("");   // it would still end in the dark, and cost the scroll
        PlayerCtrl.CancelMovement();
        Combat.BreakOff();
        Hud.CloseAllModals();
        if (CurrentCity != city) QelAudioManager.Instance.PlayGateIn();   // a landing nearby, a moment later, has its own
        SpawnConsumableCharacterVfx("system/item_returnscroll_use.efp", new(0.48f, 0.9f, 1), 1.4f, attachPelvis: false);
        var place = landing ?? QelWorldDatabase.GetCityStarterSpawn(city);
        string toast = customToast.Length > 0 ? customToast : $"Đã dịch chuyển tới {city.name}!";
        _awaited = meets;
        var flow = QelGameFlowManager.Instance;
        if (CurrentCity == city)
        {
            if (flow) flow.RunAuthenticTeleportTransition(0, "", false, _ => SameCityWarpRoutine(place, city.spawnYaw, focusMonsterId, toast));
            else Warp(place, focusMonsterId, toast);
        }
        else if (flow)
            flow.RunAuthenticTeleportTransition(city.id, city.name, Races.IsEuropean(character.race),
                onStatus => EnterCityAsync(city.id, place, city.spawnYaw, null, focusMonsterId, onStatus, toast));
        return true;
    }

    IEnumerator<Wait> SameCityWarpRoutine(Vector3 landing, float yawDeg, int focusMonsterId, string toast)
    {
        _isTeleporting = true;
        try
        {
            yield return Wait.Frame;
            Warp(landing, focusMonsterId, toast);
            if (focusMonsterId <= 0 && _playerGo)
            {
                _playerGo.Rotation = Angles.Yaw(yawDeg);
                LookWhereThePlayerLooks();
            }
            if (TakeAwaited() is var person && person) MeetAtOnce(person);
            yield return Wait.Frame;
        }
        finally
        {
            _isTeleporting = false;
        }
    }

    void LookWhereThePlayerLooks(float aside = 0)
    {
        if (!WorldCam) return;
        WorldCam.YawDeg = _playerGo.WorldAngles.Y + aside;
        WorldCam.SnapNow();
    }

    public bool TeleportToPositionInCurrentCity(Vector3 target, int focusMonsterId, string toast) =>
        IsWorldActive && !MustStay() && Warp(target, focusMonsterId, toast);

    bool Warp(Vector3 target, int focusMonsterId, string toast)
    {
        if (!IsWorldActive) return false;
        Hud.CloseAllModals();
        Regions.UpdateRegionStreaming(target, force: true, initialFastPass: false);
        LandAt(FindSafeFlatGroundNear(target, 240, allowSafeZone: focusMonsterId <= 0, preferNearRefY: true), maxNewPacks: 4);
        ApplyPostEnterFocus(_playerGo.Position, focusMonsterId, WarpPick);
        LookWhereThePlayerLooks();
        KeepLanding(toast);
        return true;
    }

    void LandAt(Vector3 place, int maxNewPacks)
    {
        ReturnCast.Cancel("");
        PlayerCtrl.CancelMovement();
        PlayerCtrl.ClearTarget();   // it stays behind
        Combat.BreakOff();
        _playerGo.Position = place = BesideOthers(place);
        CompanionCtrl.BringCarrier();
        Packs.UpdateMonsterPackStreaming(place, force: true, maxNewPacks);
        EnterZone(CurrentCity, place, 0.7f);
        QelAudioManager.Instance.PlayGateIn();
    }

    void KeepLanding(string toast)
    {
        Hud.RefreshAfterZoneChange();
        TriggerRegionViewBanner("");
        SyncCharWorldPos();
        QelSaveProfileStore.Save();
        if (toast.Length > 0) Toast(toast);
        if (_inFieldZone) ActivateReviveUntouchable(ArrivalProtection, isResurrection: false);   // who lives there may be far stronger
    }

    public bool TravelByFerryDock(QelFerryDockDef? from, QelFerryDockDef? to, int fee, int minLevel)
    {
        if (to == null || !CanTravel) return false;
        if (CharData.level < minLevel) return Refuse($"Yêu cầu Cấp {minLevel} trở lên để đi chuyến tới {to.name}!");
        if (CharData.gold < fee) return Refuse($"Cần {fee:N0} Vàng để mua vé tới {to.name}!");
        string vehicle = to.kind switch { "flyship" => "phi thuyền", "harbor" => "tàu viễn dương", _ => "đò/thuyền" };
        string company = CompanionCtrl.HasTransportPet ? " cùng Thú Thồ Hàng!" : "!";
        return TeleportToCity(to.primaryCityId, fee, minLevel, QelWorldDatabase.Position(to.primaryPos),
            $"Đã cập bến [{to.name}] bằng {vehicle}{company}", takesGoods: true);
    }
}
