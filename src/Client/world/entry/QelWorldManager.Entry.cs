namespace Client;

// Into the world with a character, and out again.
public sealed partial class QelWorldManager
{
    /// <summary>Puts a character where it was left, or where its race begins. Progress runs from 0 to 1.</summary>
    public IEnumerator<Wait> EnterWorldAsync(QelSavedCharacter ch, QelWorldHudUI hud, Action<float>? onProgress)
    {
        Hud = hud;
        var world = QelWorldDatabase.Instance;
        world.ApplyLanguage(QelLocalization.CurrentLanguageId);
        world.SetAsideUnknown(ch, ServiceCopies.Of(QelSaveProfileStore.Store, ch.characterName).setAside);   // goods may have come since the list
        world.EnsureCharacterWorldInitialized(ch);
        QelCompanionController.EnsureCosSlotsMigrated(ch);
        var city = world.GetCity(ch.cityId) ?? world.GetStarterCity(ch.race) ?? throw new InvalidOperationException("The game data has no city.");
        bool wasDown = QelPlayerStats.IsDown(ch);
        var avatar = BuildAvatar(ch);
        if (wasDown)   // who left the game lying on the ground wakes up at home, not among those who struck him down
        {
            CurrentCity = city;
            city = GetResurrectCity() ?? city;
            ch.hasWorldPos = false;
        }
        float yaw = ch.hasWorldPos ? ch.yawDeg : city.spawnYaw;
        yield return Wait.For(EnterCityAsync(city.id, SavedPlaceIn(city, ch), yaw, avatar, 0, (_, share) => onProgress?.Invoke(share), ""));
        Combat.ResumeBuffs(this);
    }

    /// <summary>Null for a place that is none of this city's, which then takes the player in at its beginning.</summary>
    internal static Vector3? SavedPlaceIn(QelCityDef city, QelSavedCharacter ch)
    {
        const int Size = QelRegionStreamBucket.Size;
        if (!ch.hasWorldPos || !float.IsFinite(ch.posX) || !float.IsFinite(ch.posZ)) return null;
        bool isInside = ch.posX >= (city.minRx - city.originRx - 1) * Size && ch.posX <= (city.maxRx - city.originRx + 2) * Size
            && ch.posZ >= (city.minRy - city.originRy - 1) * Size && ch.posZ <= (city.maxRy - city.originRy + 2) * Size;
        bool isOffTheMap = QelWorldNavGrid.LoadForCluster(city.cluster) is { } grid && !grid.WorldToCell(ch.posX, ch.posZ, out _, out _);
        return isInside && !isOffTheMap ? new(ch.posX, float.IsNaN(ch.posY) ? 0 : ch.posY, ch.posZ) : null;
    }

    /// <summary>Makes everything at once that the world has as long as somebody plays.</summary>
    internal QelCharacterAssembler BuildAvatar(QelSavedCharacter ch)
    {
        Destroy(_playerGo);
        _playerGo = new Node("PlayerAvatar_" + ch.characterName);
        Stats = _playerGo.Add<QelPlayerStats>();
        Combat = _playerGo.Add<QelCombatSystem>();
        PlayerCtrl = _playerGo.Add<QelPlayerController>();
        var figure = _playerGo.Add<QelCharacterAssembler>();
        CompanionCtrl = _playerGo.Add<QelCompanionController>();
        JobTrade = Node.GetOrAdd<QelJobTradeSystem>();
        RemotePlayers = Node.GetOrAdd<QelRemotePlayerManager>();
        Stats.Bind(ch);
        NormalizeQuickSlotRows(ch);
        return figure;
    }

    /// <summary>Empties the world when the player leaves it; the hub stays for the next character.</summary>
    public void CleanupWorld()
    {
        if (!_playerGo) return;
        SyncCharWorldPos();
        QelSaveProfileStore.SaveImmediate();
        Hud.MenuFeatures.LeaveUntold(Stats.CharData.characterName);   // or the next hero meets the monsters of a party that isn't his
        (_isTeleporting, _pendingLanding, _isPlayerDown, _awaited, StruckDownBy) = (false, null, false, "", "");
        EmptyCity();
        CancelReturnCast("");
        QelEfpRuntime.ClearHarmonySanctuaryField(fades: false);
        _itemCooldowns.Clear();
        ShopBuybackHistory.Clear();
        _slowPotions.End();
        ForgetCombat();
        (_reviveUntouchableUntil, _wasReviveUntouchable, _jobSuitEquippedAt) = (Never, false, Never);
        RemotePlayers.ClearAllRemotePlayers();
        if (QelOnlineClient.Exists) QelOnlineClient.Instance.DisconnectWebSocket();   // or the others would go on seeing the hero
        Destroy(_playerGo);
        Destroy(WorldCam);
        (_playerGo, Stats, Combat, PlayerCtrl, CompanionCtrl, WorldCam) = (null, null, null, null, null, null);
    }
}
