/*
 * Builds the map window and holds what it shows: land or town plan, zoom, inspected city, chosen
 * monster and the switches for signs. Entered builds the controls once into fields that the
 * refreshing code then uses. Buttons change those fields and call ShowMap, which redraws and
 * translates. Pointer input arrives through QelWorldMapPanZoom, whose callbacks lead to SetMapZoom
 * and to the hover and click handlers.
 */
using static Client.QelWorldWindowsUI;

namespace Client;

/// <summary>The world map: the whole land, or one town with its people. A click on it walks there.</summary>
sealed partial class MapWindow : WorldWindow
{
    internal const string WorldMap = "interface/worldmap/", WorldMapPictures = WorldMap + "map/";
    const float UsualZoom = 2.35f;

    static readonly Vector2 SmallMap = new(732, 526), LargeMap = new(960, 628);
    static readonly Color ChosenLand = new(0.46f, 0.34f, 0.1f, 0.98f), OwnLand = new(0.24f, 0.22f, 0.12f, 0.96f),
        OtherLand = new(0.16f, 0.13f, 0.08f, 0.96f);

    /// <summary>
    /// These stay null until BuildMapBody has run, so nothing may refresh the map before Entered.
    /// </summary>
    RawImage _worldMapBigImg = null!;
    UiNode _worldMapFrameRt = null!, _worldMapImgRt = null!, _worldMapMarkersParent = null!, _worldMapPlayerArrow = null!,
        _worldMapWaypointPin = null!;
    TextBlock _worldMapInfoText = null!, _worldMapCursorText = null!, _worldMapZoomText = null!;
    QelWorldMapPanZoom _mapPanZoom = null!;
    readonly Dictionary<QelCityDef, (Image Ground, TextBlock Name)> _mapCityButtons = [];
    /// <summary>
    /// _mustCentre is set by Opening and used up by the next Refresh; later refreshes leave the
    /// player's panning alone.
    /// </summary>
    bool _mapCityDetailMode, _mapShowMonsters = true, _mapShowNpcNames = true, _mapExpanded, _mustCentre = true;
    float _mapZoom = UsualZoom;
    Vector2 _mapBaseSize = new(1200, 400);
    int _mapInspectCityId, _mapGuideSelectedMobId;   // 0: the present city; nobody

    /// <summary>
    /// An id without a city, such as 0, falls back to the city the player is in. That can be null
    /// too, so callers have to check.
    /// </summary>
    QelCityDef? InspectedCity => QelWorldDatabase.Instance.GetCity(_mapInspectCityId) ?? CityNow;

    /// <summary>
    /// A plain search through the guide list; null when no entry has that id.
    /// </summary>
    static QelWorldMapGuideMobDef? FindGuideMobById(int mobId) =>
        Array.Find(QelWorldDatabase.Instance.AuthenticWorldMap.guideMonsters, mob => mob.mobId == mobId);

    /// <summary>Every opening begins with the whole land and the present city.</summary>
    public override void Opening()
    {
        (_mustCentre, _mapCityDetailMode) = (true, false);
        // Goes through Inspect so that a monster chosen during the last visit is forgotten as
        // well.
        Inspect(CityNow?.id ?? 1);
        EndPicking();
    }

    /// <summary>Whoever turns to a city means no monster any more.</summary>
    void Inspect(int cityId) => (_mapInspectCityId, _mapGuideSelectedMobId) = (cityId, 0);

    public override string KeyName => "map";

    protected override void Entered() => BuildMapBody();

    /// <summary>
    /// The rows are fitted by hand: the banner takes the top 27, the city buttons reach down to 53,
    /// and the bottom bar ends at 26. The frame's insets of 57 and 28 keep clear of them, so moving
    /// a row means changing these too.
    /// </summary>
    void BuildMapBody()
    {
        var banner = MapStrip("MapTopBanner", 1, -27, 26, "wmap_name_middle.png");
        _worldMapInfoText = Words(banner, "MapInfo", new(8, -2), new(400, 22), "", new(1, 0.93f, 0.6f), 11, bold: true);
        AddMapTools(banner);
        AddCityButtons();

        _worldMapFrameRt = UiNode.Fill(Content, "MapFrame", 2, 28, 2, 57);
        _worldMapFrameRt.Add<Image>().Color = new(0.08f, 0.068f, 0.052f);
        AddGoldBorder(_worldMapFrameRt, new(0.58f, 0.48f, 0.24f, 0.88f));
        // The picture grows beyond the frame when enlarged; the mask cuts off what sticks out.
        _worldMapFrameRt.Add<Mask>();
        _worldMapImgRt = new UiNode("MapImg", _worldMapFrameRt) { Size = _mapBaseSize };
        _worldMapBigImg = _worldMapImgRt.Add<RawImage>();
        // The picture lets the pointer through to the frame, where the component for panning,
        // zooming and clicking sits.
        _worldMapBigImg.TakesHits = false;
        _worldMapBigImg.Texture = LandPicture?.Texture;   // read by now when the map opens first
        // Markers hang on the picture, not on the frame, and so move along when it is pulled.
        _worldMapMarkersParent = UiNode.Fill(_worldMapImgRt, "Markers");
        _worldMapWaypointPin = MapSign("WaypointPin", new(22, 26), UiSp(WorldMap + "wmap_sign_location.png"), new(1, 0.4f, 0.3f));
        _worldMapPlayerArrow = MapSign("PlayerArrow", new(20), UiSp("interface/minimap/mm_sign_character.png"), new(1, 0.92f, 0.25f));
        _mapPanZoom = _worldMapFrameRt.Add<QelWorldMapPanZoom>();
        // The wheel adds to the zoom and a pinch multiplies it. From 2.35, one notch asks for 2.6,
        // and fingers spread from 100 to 120 pixels ask for 2.35 * 1.2 = 2.82. Both pass the pixel
        // that should stay in place.
        _mapPanZoom.Configure(_worldMapImgRt, (delta, pixel) => SetMapZoom(_mapZoom + delta, pixel),
            (factor, pixel) => SetMapZoom(_mapZoom * factor, pixel), OnMapCursorHoverUv, OnMapClickWalkUv);

        var bottom = MapStrip("MapBottomBar", 0, 2, 24, "wmap_wnd_bottom_frame.png");
        _worldMapCursorText = Words(bottom, "CursorCoord", new(8, -2), new(560, 20), "", new(0.95f, 0.94f, 0.86f));
        _worldMapZoomText = Words(bottom, "ZoomTxt", default, default, "", new(1, 0.9f, 0.5f), 10, TextAlign.MiddleRight);
        _worldMapZoomText.Rect.FillParent(right: 8);
    }

    /// <summary>
    /// A strip over the whole width, tied to the top (side 1) or the bottom (side 0). The offset
    /// counts upwards from that edge, so the banner's -27 with height 26 spans -27 to -1.
    /// </summary>
    UiNode MapStrip(string name, float side, float bottom, float height, string picture)
    {
        var strip = new UiNode(name, Content);
        strip.SetAnchors(new(0, side), new(1, side));
        strip.SetOffsets(new(0, bottom), new(0, bottom + height));
        Dress(strip, new(0.08f, 0.08f, 0.07f, 0.96f), WorldMap + picture);
        return strip;
    }

    /// <summary>
    /// Signs start hidden and let clicks through, so the map beneath them can still be clicked. The
    /// colour stands in when there is no sprite.
    /// </summary>
    UiNode MapSign(string name, Vector2 size, Sprite? sprite, Color otherwise)
    {
        var sign = new UiNode(name, _worldMapImgRt) { Size = size };
        FrontEnd.Show(sign, sprite, otherwise, keepsAspect: true, takesHits: false);
        sign.SetActive(false);
        return sign;
    }

    /// <summary>
    /// The tools hang from the banner's right edge, so x is negative and each new one goes further
    /// left. Most change one field and redraw; only those that change the view also centre it.
    /// </summary>
    void AddMapTools(UiNode banner)
    {
        Tool("BtnMapExpand", -4, "wmap_button_windowsize.png", "Phóng to / Thu nhỏ cửa sổ Bản đồ", () =>
        {
            _mapExpanded = !_mapExpanded;
            Window.Size = _mapExpanded ? LargeMap : SmallMap;
            var title = Title.Rect;
            // The title's size is counted before its scale, hence the division: at scale 0.5, a
            // room of 800 needs a width of 1600.
            title.Size = title.Size with { X = (Window.Size.X - BesideTitle) / title.Scale.X };
            // The fitter works from the size it was given, so it has to learn of the new one.
            Window.Need<QelMobileWindowFitter>().Configure(Window.Size);
            ShowMap(false);
        });
        Tool("BtnMapCenter", -32, "wmap_button_location.png", "Đưa tâm về vị trí Nhân vật", () =>
        {
            (_mapCityDetailMode, _mapInspectCityId) = (false, CityNow?.id ?? 1);
            ShowMap(true);
        });
        Tool("BtnMapMobs", -60, "wmap_monster_icon.png", "Hiện / Ẩn Boss Đặc Biệt trên Bản đồ Thế giới", () =>
        {
            _mapShowMonsters = !_mapShowMonsters;
            ShowMap(false);
        });
        Tool("BtnMapContinent", -88, "wmap_big_button_world.png", "Quay về Bản đồ Thế giới (Giấy cổ Con Đường Lam Vũ)", () =>
        {
            // The inspected city stays as it was; only the view goes back to the land.
            _mapCityDetailMode = false;
            ShowMap(true);
        });
        Tool("BtnMapCityDetail", -116, "map/xy_gate.ddj", "Xem Bản đồ Nội thành chi tiết (NPC & Cửa hàng)", () =>
        {
            // Only a city with a drawn plan can be opened; for the others the view stays and a
            // message explains why.
            if (QelWorldHudUI.HasCityBlueprint(InspectedCity)) OpenTownPlan();
            else Tell("Khu vực ngoại thành này chỉ hiển thị trên Bản đồ Thế giới.");
        });
        Tool("BtnMapZoomIn", -144, "wmap_up_button.png", "Phóng to Bản đồ (+)", () => SetMapZoom(_mapZoom + 0.45f));
        Tool("BtnMapZoomOut", -170, "wmap_down_button.png", "Thu nhỏ Bản đồ (-)", () => SetMapZoom(_mapZoom - 0.45f));
        Tool("BtnMapNpcNames", -198, "map/xy_npc.ddj", "Hiện / Ẩn Địa danh & Tên NPC trên Bản đồ", () =>
        {
            _mapShowNpcNames = !_mapShowNpcNames;
            ShowMap(false);
        });

        void Tool(string name, float x, string picture, string tip, Action action)
        {
            var node = UiNode.Hang(banner, name, new(1, 0.5f), new(x, 0), new(24, 22));
            FrontEnd.Show(node, UiSp(WorldMap + picture), new(0.32f, 0.26f, 0.16f), keepsAspect: true);
            Press(node, action);
            node.Add<QelHudSimpleTooltip>().Configure(_hud, () => tip, () => "Nhấn để thực hiện.");
        }
    }

    void OpenTownPlan()
    {
        _mapCityDetailMode = true;
        ShowMap(true);
    }

    /// <summary>
    /// One button for each city with an id below 41, then the travel button right after the last
    /// one.
    /// </summary>
    void AddCityButtons()
    {
        var cities = Array.FindAll(QelWorldDatabase.Instance.Cities, city => city.id < 41);
        // The row of 626 is shared out after the gaps of 2.5. Eight cities give (626 - 17.5) / 8 =
        // 76; five would give 123 and are held to 96, and a great many never get narrower than 58.
        // Max(1, ...) covers an empty list.
        float width = Math.Clamp(MathF.Floor((626 - 2.5f * (cities.Length - 1)) / Math.Max(1, cities.Length)), 58, 96), x = 2;
        foreach (var city in cities)
        {
            var button = MapButton("BtnGo_" + city.code, x, width, ShortNameOf(city), OtherLand, cities.Length > 6 ? 9 : 11, () =>
            {
                _mapCityDetailMode = false;
                // Must come before ShowMap, which draws from the inspected city. The view then
                // centres on the city's spawn place.
                Inspect(city.id);
                ShowMap(true, QelWorldHudUI.WorldToContinentMapUv(city, PlaceOf(city.spawnPos)));
            });
            _mapCityButtons[city] = (button.Rect.Need<Image>(), (TextBlock)button.Label!);
            x += width + 2.5f;
        }
        MapButton("BtnTravelInspected", x + 2, 78, "Dịch chuyển", new(0.15f, 0.34f, 0.17f, 0.96f), 10, TravelFromMap);

        Button MapButton(string name, float x, float width, string label, Color ground, float fontSize, Action press)
        {
            var button = MakeButton(Content, name, new(x, -30), new(width, 23), label, press, ground, fontSize);
            // The label stays on one line and shrinks down to size 6 instead of wrapping out of
            // the narrow button.
            var text = (TextBlock)button.Label!;
            (text.Wraps, text.BestFit) = (false, (6, fontSize));
            return button;
        }
    }

    /// <summary>
    /// Four cities have fixed short names. The rest lose a leading kind of land: "Sa Mạc X" becomes
    /// "X", "Núi Thần X" becomes "Núi X".
    /// </summary>
    static string ShortNameOf(QelCityDef city) => city.code switch
    {
        "CONSTANTINOPLE" => "Constantin",
        "TAKLAMAKAN" => "Taklamakan",
        "ROCMOUNTAIN" => "Núi Roc",
        "ALEXANDRIA" => "Alexandria",
        _ => city.name.Replace("Sa Mạc ", "").Replace("Núi Thần ", "Núi "),
    };

    public override void Refresh()
    {
        RefreshMap(_mustCentre);
        _mustCentre = false;
    }

    /// <summary>
    /// For redraws that the window starts itself. Translating comes last so that it also covers
    /// words the redraw has just written.
    /// </summary>
    void ShowMap(bool centres, Vector2? focus = null, float? zoom = null)
    {
        RefreshMap(centres, focus, zoom);
        Translate(Window);
    }
}
