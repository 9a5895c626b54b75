/*
 * Takes the hero into a city in one coroutine. EnterCityAsync sets his living guards aside,
 * empties the old city, loads the map, puts him on the ground and makes the people and monsters
 * around him; Arrive then settles his final place, binds the interface and saves. What lives in
 * the city hangs on _worldEntitiesRoot and goes when that is destroyed. Latecomers and bosses
 * follow in a second coroutine, _deferredEntityCo, which EmptyCity stops before it clears
 * anything.
 */
namespace Client;

// Into a city: on the first arrival and on every journey to another one.
public sealed partial class QelWorldManager
{
    internal const float ArrivalProtection = 5;
    /// <summary>
    /// The first two bound whose models are loaded ahead, measured from the arrival over the
    /// ground.
    /// </summary>
    const float PeopleNear = 1250, MonstersNear = 1500, WarpPick = 320;
    /// <summary>
    /// Seconds of each frame spent on latecomers before the rest waits; at 60 frames a second that
    /// is about half a frame.
    /// </summary>
    const double FollowUpBudget = 0.008;

    Node? _worldEntitiesRoot;
    bool _isTeleporting;
    Handle? _deferredEntityCo;

    /// <summary>Whoever and whatever lives in the city hangs on it.</summary>
    internal Node? EntitiesRoot => _worldEntitiesRoot;

    /// <summary>On the way into a city.</summary>
    public bool IsTeleporting => _isTeleporting;

    /// <summary>
    /// TakeGuardsAlong must come first if the guards are to live on: this destroys the root they
    /// hang on and clears the list they are found in.
    /// </summary>
    void EmptyCity()
    {
        // Stopped first, or it would go on bringing people and waking bosses into a city that is
        // being emptied.
        _deferredEntityCo?.Stop();
        People.Clear();
        Regions.Forget();
        Destroy(_worldEntitiesRoot);
        ActiveNpcs.Clear();
        ActiveMobs.Clear();
        ActiveLootDrops.Clear();
        Packs.Clear();
    }

    /// <summary>The hero's guards leave the land before it ends. On the way their time goes on.</summary>
    List<QelMonsterAI> TakeGuardsAlong()
    {
        var guards = ActiveMobs.FindAll(static monster => monster && monster.IsAlliedJobNpc && !monster.IsDead);
        // The manager's own node outlives the city's root, so they survive its destruction there.
        foreach (var guard in guards) guard.Node.SetParent(Node);
        return guards;
    }

    /// <summary>
    /// Needs the new root, and the hero at his final place, since the guards catch up with him.
    /// </summary>
    void BringGuards(List<QelMonsterAI> guards)
    {
        foreach (var guard in guards)
        {
            if (!guard || guard.IsDead) continue;   // his time was up
            guard.Node.SetParent(_worldEntitiesRoot);
            ActiveMobs.Add(guard);
            guard.CatchUp(_playerGo);
        }
    }

    /// <param name="cityId">An unknown one leads to the first city there is.</param>
    /// <param name="customPos">Where to arrive; null = where newcomers do.</param>
    /// <param name="yawDeg">How the player's node is turned then.</param>
    /// <param name="existingAsm">The figure to dress; null = the player's present one.</param>
    /// <param name="focusMonsterId">A monster to face and select; 0 = none.</param>
    /// <param name="onStatus">Told what goes on, and how far it is from 0 to 1.</param>
    /// <param name="arrivalToast">Said to the player in the end.</param>
    public IEnumerator<Wait> EnterCityAsync(int cityId, Vector3? customPos, float yawDeg, QelCharacterAssembler? existingAsm, int focusMonsterId,
        Action<string, float>? onStatus, string arrivalToast)
    {
        var world = QelWorldDatabase.Instance;
        var city = world.GetCity(cityId) ?? world.Cities.First();
        double begun = Clock.Live;
        // Cleared in the finally below together with _pendingLanding, so an exception on the way
        // doesn't leave the hero travelling for ever.
        _isTeleporting = true;
        try
        {
            CancelReturnCast("");
            QelEfpRuntime.ClearHarmonySanctuaryField(fades: false);
            QelEfpRuntime.ClearFireTrap();
            CurrentCity = city;
            var spawn = customPos ?? QelWorldDatabase.GetCityStarterSpawn(city);
            // Only the wanted place so far; PlacePlayer replaces it with the one on the ground,
            // and Arrive clears it.
            _pendingLanding = (spawn, yawDeg);
            onStatus?.Invoke($"Đang chuẩn bị dịch chuyển tới {city.name}...", 0.05f);
            var guards = TakeGuardsAlong();
            EmptyCity();
            yield return Wait.Frame;

            // Runs beside the loading of the map and is awaited only once the player stands there;
            // null when there is nothing to load.
            var prewarm = PrewarmModels(city, spawn);
            yield return Wait.For(ActivateMap(city, spawn, onStatus));
            _worldEntitiesRoot = new Node("WorldEntities_" + city.code);
            yield return Wait.Frame;

            // From here on spawn is the place on the ground, and people and packs are made around
            // that one.
            spawn = PlacePlayer(Ground(customPos, spawn, focusMonsterId), yawDeg, existingAsm);
            yield return Wait.Frame;

            onStatus?.Invoke($"Đang tải trước mô hình NPC & Quái vật {city.name}...", 0.83f);
            if (prewarm != null) yield return Wait.For(prewarm);
            onStatus?.Invoke($"Đang khởi tạo NPC & Cổng Dịch Chuyển {city.name}...", 0.86f);
            yield return Wait.For(People.SpawnCityNpcsAndGateAsync(city, spawn, _awaited));
            onStatus?.Invoke($"Đang khởi tạo quái vật & khu vực {city.name}...", 0.9f);
            yield return Wait.For(Packs.SpawnCityMonstersAsync(city, spawn));
            yield return Wait.For(Packs.UpdateMonsterPackStreamingAsync(spawn, 5));
            // Before the wait below, so that the bodies of the wanted kind are waited for as well.
            Packs.WakeDeferredPacksForMobId(focusMonsterId);
            while (_worldEntitiesRoot && !Bodies.AreThere(_worldEntitiesRoot)) yield return Wait.Frame;   // their pictures come after the map's
            // It begins by waiting a frame, and nothing below yields before the guards are back,
            // so the arrival is complete before the first latecomer appears.
            _deferredEntityCo = Routines.Start(this, FinishDeferredCityEntitiesAsync(city));

            // What loading leaves behind would otherwise be cleared away in the first minutes of play, with longer pauses, and its memory be kept.
            GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
            onStatus?.Invoke($"Hoàn tất tiến vào {city.name}!", 0.98f);
            Arrive(city, spawn, yawDeg, focusMonsterId, arrivalToast);
            // After Arrive, which may still move the hero beside others, before a person or
            // towards a monster.
            BringGuards(guards);
            Log.Info($"[QelWorld] Entered {city.code} in {Clock.Live - begun:F1}s");
        }
        finally
        {
            (_isTeleporting, _pendingLanding) = (false, null);
        }
        yield return Wait.Frame;
    }

    Handle? PrewarmModels(QelCityDef city, Vector3 spawn)
    {
        var world = QelWorldDatabase.Instance;
        var catalog = QelDatabase.Instance.Catalog;
        // Many models may share a bundle, and names that differ only in case count as one.
        HashSet<string> bundles = new(StringComparer.OrdinalIgnoreCase);
        Add(city.gateBsr);
        foreach (var npc in world.GetCityNpcs(city.id)) if (IsNear(npc.pos, PeopleNear)) Add(npc.bsr);
        foreach (var pack in world.GetCityMobSpawns(city.id))
        {
            // Skips packs too far away and those whose monster the database doesn't know.
            if (!IsNear(pack.pos, MonstersNear) || world.GetMob(pack.mobId) is not { } mob) continue;
            Add(mob.bsr);
            Add(mob.riderBsr);
        }
        return bundles.Count > 0 ? Routines.Start(this, catalog.PreloadBundlesAsync(bundles)) : null;

        void Add(string model)
        {
            // A model without a bundle is passed over, so callers may hand in whatever the data
            // holds.
            if (catalog.GetModelBundleName(model) is { Length: > 0 } bundle) bundles.Add(bundle);
        }

        // Heights don't count: somebody 300 off in x and 400 in z is 500 away, well within
        // PeopleNear. A place that can't be read is not near.
        bool IsNear(float[] at, float distance) =>
            QelWorldDatabase.Position(at) is { } place && FlatWay.Distance(place, spawn) <= distance;
    }

    IEnumerator<Wait> ActivateMap(QelCityDef city, Vector3 spawn, Action<string, float>? onStatus)
    {
        var flow = QelGameFlowManager.Instance;
        // Becomes true only when Cull was given a living map.
        bool isCulled = false;
        if (flow)
            yield return Wait.For(flow.ActivateMapClusterAsync(city.cluster, QelFlowState.InWorld,
                (status, share) => onStatus?.Invoke($"[{city.name}] {status}", share), Cull));
        onStatus?.Invoke($"Đang hoàn tất bản đồ {city.name}...", 0.82f);
        // Catches up where there is no flow, or where it never called Cull with a map.
        if (!isCulled) Cull(flow ? flow.ActiveMapRoot : null);
        ActiveNavGrid = QelWorldNavGrid.LoadForCluster(city.cluster);

        void Cull(Node? map)
        {
            isCulled = map;
            Regions.IndexActiveMapRegions(map, city);
            Regions.UpdateRegionStreaming(spawn, force: true, initialFastPass: true);
        }
    }

    /// <summary>
    /// Without a given place it looks for flat ground near the spawn, in a safe zone only if no
    /// monster is sought. A given place keeps its x and z while its height is sampled, and is moved
    /// only if it turns out to be inside a wall.
    /// </summary>
    Vector3 Ground(Vector3? customPos, Vector3 spawn, int focusMonsterId)
    {
        if (customPos == null) return FindSafeFlatGroundNear(spawn, 240, allowSafeZone: focusMonsterId <= 0, preferNearRefY: false);
        float y = SampleSavedPlayerPosY(spawn, spawn.Y);
        // Where no ground is found the given height stays.
        if (IsGroundHeight(y)) spawn.Y = y;
        return SafeGround.RescueSavedSpawnIfTrappedInWall(spawn);
    }

    Vector3 PlacePlayer(Vector3 spawn, float yawDeg, QelCharacterAssembler? existingAsm)
    {
        _pendingLanding = (spawn, yawDeg);
        if (!_playerGo) return spawn;
        var player = _playerGo;
        player.SetLocalPose(spawn, Angles.Yaw(yawDeg));
        // The figure handed in goes first, as when entering the game with a freshly built avatar;
        // a journey may pass null and keep the present one.
        var figure = existingAsm ? existingAsm : player.GetOrAdd<QelCharacterAssembler>();
        ChangeClothes(() => figure.ApplyCharacterFromSaved(CharData, zuzazoAwakened: Stats.IsZuzazoAwakened));
        PlayerCtrl.Initialize(figure, Stats, Combat);
        PlayerCtrl.ClearTarget();
        CompanionCtrl.Initialize(PlayerCtrl, Stats, figure);

        var flow = QelGameFlowManager.Instance;
        if (!flow) return spawn;
        flow.CameraCtrl.SetImmediateLookAt(spawn + new Vector3(0, 34, -72), spawn + new Vector3(0, 13, 0), 56);
        WorldCam = flow.CameraCtrl.Node.GetOrAdd<QelWorldCamera>();
        // The player must already stand at the spawn: this snaps the camera to him at once, with
        // pitch and boom at rest, instead of letting it glide over from the old city.
        WorldCam.Initialize(flow.CameraCtrl.Cam, player, yawDeg);
        return spawn;
    }

    void Arrive(QelCityDef city, Vector3 spawn, float yawDeg, int focusMonsterId, string arrivalToast)
    {
        _pendingLanding = null;
        var person = TakeAwaited();
        // The empty toast is what tells the two apart, so a journey must bring a text, or the hero
        // lands exactly on the spawn and may be reminded to log in.
        bool isJourney = arrivalToast.Length > 0;   // whoever enters the game stands where he stood
        // Either way he may end up off the spawn, so place and turn are read back from his node
        // for all that follows.
        if (person) StandBefore(person);
        else _playerGo.Position = isJourney ? BesideOthers(spawn) : spawn;
        (spawn, yawDeg) = (_playerGo.Position, _playerGo.WorldAngles.Y);
        PlayerCtrl.ForgetAutoHuntAnchor();
        EnterZone(city, spawn, 0.72f);
        QelAudioManager.Instance.PlayAmbientProfile("day_wind.wav", 0.08f, ["day_bird02.wav", "day_bird04.wav"]);
        Hud.BindWorld(this);
        JobTrade.Bind();
        RemotePlayers.Bind();
        Node.GetOrAdd<FootShadows>();
        if (QelOnlineClient.Exists)
        {
            QelOnlineClient.Instance.EnterOnlineWorld(CharData, city.id, spawn, yawDeg);
            if (!isJourney && QelOnlineClient.Instance.MustLogIn) QelOnlineClient.Instance.RemindOfLogin();
        }
        // Stats lasts over several journeys; removing the handler first keeps it from being called
        // twice for one level. Removing one that isn't there does nothing.
        Stats.OnLeveledUp -= HandleLeveledUp;
        Stats.OnLeveledUp += HandleLeveledUp;
        ApplyPostEnterFocus(spawn, focusMonsterId, focusMonsterId >= 1 ? WarpPick : 280);
        // After the focus, which may have moved the hero to where he can fight, so that this place
        // is the one saved.
        SyncCharWorldPos();
        QelSaveProfileStore.Save();
        if (arrivalToast.Length > 0) Hud.ShowToast(arrivalToast, logToChat: true);
        if (!IsInSafeZoneNow) ActivateReviveUntouchable(ArrivalProtection, isResurrection: false);
        TriggerRegionViewBanner("");
        Hud.RefreshBottomBarTelemetry();
        if (person) OpenNpcInteraction(person);
    }

    /// <summary>Whoever lives far from the arrival comes after it. Leaving the city ends this.</summary>
    IEnumerator<Wait> FinishDeferredCityEntitiesAsync(QelCityDef city)
    {
        yield return Wait.Frame;
        double since = Clock.Live;
        while (People.BringNext(city))
        {
            // Looked at after each person, so at least one comes every frame however long he
            // takes. With 3 ms each, the third brings it to 9 ms and the next waits.
            if (Clock.Live - since < FollowUpBudget) continue;
            yield return Wait.Frame;
            since = Clock.Live;
        }
        Hud.RebuildMinimapPins();
        // One boss a frame until none is left to wake. Only the first with no time remaining until
        // its return is announced; the others come without a banner.
        for (bool isAnnounced = false; Packs.WakeNextBoss() is { } boss;)
        {
            if (!isAnnounced && BossReturns.Remaining(boss.mobDef.id) <= 0)
            {
                Banner(FormatUniqueAppearNotice(boss.mobDef), "unique");
                isAnnounced = true;
            }
            yield return Wait.Frame;
        }
        Hud.TeachKeys();
        _deferredEntityCo = null;
    }

    /// <param name="spawn">Where the player arrived.</param>
    /// <param name="focusMonsterId">The kind to face and select; 0 = whoever is near.</param>
    /// <param name="within">How near.</param>
    void ApplyPostEnterFocus(Vector3 spawn, int focusMonsterId, float within)
    {
        if (focusMonsterId >= 1)
        {
            Packs.WakeDeferredPacksForMobId(focusMonsterId);
            // However far away it is. If none of the kind is alive and active, the search below
            // takes whoever is near.
            var nearest = ActiveMobs.Nearest(spawn, float.MaxValue,
                monster => monster.Node.IsActive && !monster.IsDead && monster.Def?.id == focusMonsterId);
            if (nearest)
            {
                FaceMonster(nearest, spawn);
                return;
            }
        }
        if (_inFieldZone) PlayerCtrl.SelectNearestMonster(within, null);
    }

    /// <param name="monster">Whom the hero selects, too.</param>
    /// <param name="wanted">He stands there if one can fight from it, else nearer.</param>
    void FaceMonster(QelMonsterAI monster, Vector3 wanted)
    {
        // Placed first, since the turn towards the monster depends on where he stands; the camera
        // comes last because it takes over the way he then looks.
        _playerGo.Position = SafeGround.PlaceToFight(monster, wanted);
        PlayerCtrl.FaceTowards(monster.Node.Position);
        PlayerCtrl.SelectMonster(monster);
        LookWhereThePlayerLooks();
    }
}
