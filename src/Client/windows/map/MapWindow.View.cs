/*
 * Draws the map and keeps its size, position and moving signs up to date. RefreshMap empties the
 * lists and markers of the last drawing and hands over to ShowTown or ShowLand. Both set the
 * picture and _mapBaseSize, then add the markers, then call SetMapZoom, and centre last, because
 * each step uses what the one before has set. Between drawings Tick moves the player's arrow and
 * the waypoint pin through OnMap, which tells where a place of the world lies on the picture now
 * shown.
 */
namespace Client;

// What the map shows and how large.
sealed partial class MapWindow
{
    const float SurveysFrom = 2.8f, SurveysWhole = 3.4f;   // zoom

    static readonly Vector2 SurveyFade = new(0.14f);
    static readonly Color SurveyPaper = new(0.96f, 0.97f, 1);   // their yellow on the land's paler ground

    /// <summary>
    /// Filled by AddSurveys without textures; ShowSurveys loads one when it is first to be seen.
    /// </summary>
    readonly List<(QelCityDef City, RawImage Sheet)> _mapSurveys = [];

    static Sprite? LandPicture => UiSp(WorldMapPictures + "map_world_full.png") ?? UiSp(WorldMap + "map_world_full.png");

    void RefreshMap(bool centresOnPlayer, Vector2? focus = null, float? zoom = null)
    {
        // Without a present town the former drawing stays as it is.
        if (CityNow is not { } here) return;
        Clear(_worldMapMarkersParent);
        // The list of own places hangs on the frame, not among the markers, so clearing those
        // doesn't remove it.
        Node.Destroy(_ownPlaces);
        _mapRevPinImgs.Clear();
        _mapSurveys.Clear();
        _bossSigns.Clear();
        _townSigns.Clear();
        _names.Clear();
        // The sizes of the frame decide _mapBaseSize below, so they have to be settled first.
        UiLayout.LayoutNow(_worldMapFrameRt);
        var inspected = InspectedCity;
        bool isTown = _mapCityDetailMode && inspected != null;
        if (centresOnPlayer)   // another picture, to which the place last pointed at does not belong
            _worldMapCursorText.Text =
                "Nhấn chuột trái / phải: Tự chạy tránh vật cản & qua cầu  •  Kéo chuột: Di chuyển bản đồ  •  Cuộn: Thu phóng";
        foreach (var (city, (ground, name)) in _mapCityButtons)
        {
            name.Text = ShortNameOf(city);
            ground.Color = city == inspected ? ChosenLand : city == here ? OwnLand : OtherLand;
        }
        if (isTown) ShowTown(inspected!, here, centresOnPlayer);
        else ShowLand(here, centresOnPlayer, focus, zoom);
    }

    void ShowLand(QelCityDef here, bool centres, Vector2? focus, float? zoom)
    {
        var player = World.PlayerGo;
        _worldMapInfoText.Text = "Bản đồ Thế giới  |  Đang ở: "
            + (player ? QelWorldDatabase.Instance.GetZoneNameAtWorldPos(here, player.Position) : here.name);
        ShowPicture(LandPicture, new(0, 0, 1, 1));
        var texture = _worldMapBigImg.Texture;
        float aspect = texture ? texture.Width / (float)Math.Max(1, texture.Height) : 3;
        // The smallest height at which the picture covers the frame. With an aspect of 3, a frame
        // of 900 by 500 gives 1500 by 500, and one of 900 by 200 gives 900 by 300.
        float height = MathF.Max(_worldMapFrameRt.Height, _worldMapFrameRt.Width / aspect);
        _mapBaseSize = new(aspect * height, height);
        // A zoom asked for goes first, then the usual one when centring; any other redraw keeps
        // what the player has set.
        _mapZoom = zoom ?? (centres ? UsualZoom : _mapZoom);
        AddSurveys();
        AddLandMarkers(here);
        if (_isPicking) AddReturnPins();
        var at = player ? QelWorldHudUI.WorldToContinentMapUv(here, player.Position) : new(0.5f);
        // Comes after the markers, since it hides, shows and spreads them, and before centring,
        // which needs the new size of the picture.
        SetMapZoom(_mapZoom);
        if (centres || focus != null) CenterMapOnUv(focus ?? at);
        UpdateWorldMapPlayerArrowLive();
    }

    /// <summary>Who looks closely sees the land round each town as the town's own map has it.</summary>
    void AddSurveys()
    {
        foreach (var city in QelWorldDatabase.Instance.Cities)
        {
            if (city.mapTex.Length == 0) continue;
            var node = new UiNode("Survey_" + city.code, _worldMapMarkersParent);
            // The last region belongs to the map, hence the + 1: regions 10 to 12 are three wide
            // and end where 13 begins.
            node.SetAnchors(At(city.mapMinRx, city.mapMinRy), At(city.mapMaxRx + 1, city.mapMaxRy + 1));
            node.SetOffsets(Vector2.Zero, Vector2.Zero);
            var sheet = node.Add<RawImage>();
            (sheet.SoftEdge, sheet.TakesHits) = (SurveyFade, false);
            _mapSurveys.Add((city, sheet));

            Vector2 At(int rx, int ry) => QelWorldHudUI.WorldToContinentMapUv(city, MapCoordinates.ToWorld(city, new(rx, ry)));
        }
    }

    void ShowSurveys()
    {
        // From 0 at zoom 2.8 to 1 at 3.4; zoom 3.1 gives 0.5.
        float clear = Math.Clamp((_mapZoom - SurveysFrom) / (SurveysWhole - SurveysFrom), 0, 1);
        foreach (var (city, sheet) in _mapSurveys)
        {
            // A sheet whose picture isn't found stays invisible and is looked for again at the
            // next change of zoom.
            if (clear > 0 && !sheet.Texture) sheet.Texture = UiSp(city.mapTex + ".png")?.Texture;
            sheet.Color = SurveyPaper.WithAlpha(sheet.Texture ? clear : 0);
        }
    }

    void ShowTown(QelCityDef city, QelCityDef here, bool centres)
    {
        bool hasPlan = QelWorldHudUI.HasCityBlueprint(city), isHere = city.id == here.id;
        _worldMapInfoText.Text = $"{city.name} — {(hasPlan ? "Bản đồ Nội thành" : "Toàn khu vực")}  |  " +
            (isHere ? "Chuột phải để tự đi" : "Nhấn 'Dịch chuyển' để đi");
        string picture = hasPlan ? city.cityMapTex : city.mapTex;
        ShowPicture(UiSp(picture + ".png") ?? UiSp(picture + ".ddj"), QelWorldHudUI.GetCityMapUvRect(city, hasPlan));
        var drawn = hasPlan ? new Vector2(city.cityMapDrawW, city.cityMapDrawH) : new(city.mapDrawW, city.mapDrawH);
        float aspect = drawn is { X: >= 1, Y: >= 1 } ? drawn.X / drawn.Y : 1, covered = _worldMapFrameRt.Height * aspect;
        // A plan covers the frame, while the map of a whole area fits into it. In a frame of 900
        // by 500 with an aspect of 1 the plan becomes 900 by 900 and the area 500 by 500.
        float width = hasPlan ? MathF.Max(_worldMapFrameRt.Width, covered) : MathF.Min(_worldMapFrameRt.Width, covered);
        _mapBaseSize = new(width, width / aspect);
        if (centres) _mapZoom = hasPlan ? 1.05f : 1.35f;
        AddTownMarkers(city, isHere, hasPlan);
        SetMapZoom(_mapZoom);
        var player = World.PlayerGo;
        // In a town where the hero isn't, the middle of the picture is shown.
        if (centres) CenterMapOnUv(isHere && player ? QelWorldHudUI.WorldToCityMapUv(city, player.Position, hasPlan) : new(0.5f));
        UpdateWorldMapPlayerArrowLive();
    }

    /// <summary>
    /// A missing picture leaves the previous one standing.
    /// </summary>
    void ShowPicture(Sprite? sprite, Vector4 part)
    {
        if (sprite == null) return;
        (_worldMapBigImg.Texture, _worldMapBigImg.Uv) = (sprite.Texture, part);
    }

    void SetMapZoom(float zoom, Vector2? keptPixel = null)
    {
        // Zoom 1 is _mapBaseSize itself, which is why places reckoned in that size hold for the
        // tightest case.
        _mapZoom = Math.Clamp(zoom, 1, _mapCityDetailMode ? 4.5f : 5.5f);
        _mapPanZoom.Resize(_mapBaseSize * _mapZoom, keptPixel);
        ShowSurveys();
        // Has to stand between its neighbours here: SpreadBossSigns counts only names that are
        // active at this zoom.
        ShowGroundNames();
        SpreadBossSigns();
        _worldMapZoomText.Text = $"Thu phóng: {MathF.Round(_mapZoom * 100)}%";
    }

    void CenterMapOnUv(Vector2 uv)
    {
        // Shifts the picture by the point's distance from its middle: at 0.75 of a width of 2000
        // it goes 500 to the left. ClampPan then has the last word, so a point near the edge may
        // not reach the middle.
        _worldMapImgRt.AnchoredPosition = (new Vector2(0.5f) - uv) * _worldMapImgRt.Size;
        _mapPanZoom.ClampPan();
    }

    /// <summary>What lies beyond the map's edge stands at it, and no edge cuts a sign.</summary>
    static Vector2 Uncut(Vector2 uv, Vector2 sign, Vector2 map) => Vector2.Clamp(uv, sign / map / 2, Vector2.One - sign / map / 2);

    /// <summary>A sign keeps its place on the map under any zoom.</summary>
    void PinTo(UiNode sign, Vector2 uv, float above = 0)
    {
        uv = Uncut(uv, sign.Size, _worldMapImgRt.Size);
        // This runs at each tick for the arrow, so a shift of less than about 0.00003 of the map
        // leaves the anchors alone.
        if (Vector2.DistanceSquared(sign.AnchorMin, uv) > 1e-9f) sign.SetAnchors(uv, uv);
        sign.AnchoredPosition = new(0, above);
        sign.SetActive(true);
    }

    /// <summary>
    /// Null means that the place can't be shown: no present town, or the plan of a town where the
    /// hero isn't. The arrow and the waypoint pin are then hidden.
    /// </summary>
    Vector2? OnMap(Vector3 place)
    {
        if (CityNow is not { } here) return null;
        if (!_mapCityDetailMode) return QelWorldHudUI.WorldToContinentMapUv(here, place);
        var city = InspectedCity;
        return city?.id == here.id ? QelWorldHudUI.WorldToCityMapUv(city, place, QelWorldHudUI.HasCityBlueprint(city)) : null;
    }

    public override void Tick()
    {
        UpdateWorldMapPlayerArrowLive();
        // Called even when the window is closed, for that is how the choice of a goal gets ended.
        TickReturnPins();
    }

    void UpdateWorldMapPlayerArrowLive()
    {
        if (!IsOpen) return;
        // A goal the hero no longer walks to is forgotten before the pins are set, so its sign
        // goes in the same tick.
        if (!IsOnWayToPin) _pinned = null;
        var player = World.PlayerGo;
        if (OnMap(player.Position) is { } uv)
        {
            PinTo(_worldMapPlayerArrow, uv);
            _worldMapPlayerArrow.Turn = QelWorldHudUI.ComputeMapArrowAngleDeg(player);
        }
        else _worldMapPlayerArrow.SetActive(false);
        if (_pinned is { } goal && OnMap(goal) is { } there) PinTo(_worldMapWaypointPin, there, above: 8);
        else _worldMapWaypointPin.SetActive(false);
    }
}
