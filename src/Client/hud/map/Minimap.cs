/*
 * Builds the round minimap and changes its picture with the city and its heading with the safety
 * of the place. Build must run first: it stores the HUD, through which World and Player are
 * reached, and creates the nodes that ShowCity, ShowZone, RebuildPins and the zoom buttons write
 * to. The land picture is a child of a round mask that cuts it off, so zooming resizes the picture
 * while the ring stays as it is.
 */
namespace Client;

/// <summary>The land around the player, in a ring in the upper right corner.</summary>
sealed partial class Minimap
{
    const int MaxMmMobDots = 128, MaxMmUniqueDots = 8, MaxMmPetDots = 3, MostFriends = 7;

    static readonly Color InTown = new(1, 0.9f, 0.55f), OutOfTown = new(1, 0.62f, 0.42f);

    QelWorldHudUI _hud = null!;
    UiNode _map = null!, _ring = null!, _arrow = null!, _pins = null!;
    RawImage _picture = null!;
    TextBlock _zone = null!, _coordinates = null!;

    QelWorldManager World => _hud.World;

    QelPlayerController Player => World.PlayerCtrl;

    public void Build(QelWorldHudUI hud)
    {
        _hud = hud;
        var column = UiNode.Hang(hud.HudRoot, "MinimapColumn", Vector2.One, new(-6, -4), new(126, 165.6f));
        column.Add<Canvas>();
        column.Add<Image>().Color = Color.Clear;
        var frame = CreateChildRect(column, "MmFrame", 0, 0, 126, 165.6f);
        BuildMapPicture(frame);
        AddQelSprite(CreateChildRect(frame, "MmRing", 0, 0, 126, 165.6f), UiSp("interface/minimap/mm_window.png"), Color.White, false);

        // The upper bound of BestFit below, 33, is three times the size 11 given here, so a long
        // name shrinks on its one line and a short one does not grow past that.
        _zone = QelUiFactory.CreateCrispQelText3x(frame, "Zone", 8.1f, 4.5f, 98.1f, 17.1f, "", 11, TextAlign.MiddleCentre, new(1, 0.88f, 0.54f),
            bold: true);
        (_zone.Wraps, _zone.BestFit) = (false, (21, 33));
        _coordinates = QelUiFactory.CreateCrispQelText3x(frame, "Coords", 4.5f, 23.4f, 105.3f, 14.4f, "", 10, TextAlign.MiddleCentre,
            new(0.92f, 0.96f, 1), bold: true);
        _coordinates.Wraps = false;
        _coordinates.Node.Add<QelSkipLocalizationTag>();

        MapButton(frame, "BtnMap", "mm_map_button", 86.85f, 40.05f, 26.1f, () => hud.ToggleWindow("map"));
        MapButton(frame, "BtnZoomIn", "mm_zoomin", 95.85f, 121.95f, 18.9f, () => AdjustMinimapAndCamZoom(0.25f, -22));
        MapButton(frame, "BtnZoomOut", "mm_zoomout", 80.55f, 136.35f, 18.9f, () => AdjustMinimapAndCamZoom(-0.25f, 22));
    }

    void BuildMapPicture(UiNode frame)
    {
        var mask = _ring = CreateChildRect(frame, "MapCircleMask", 9.9f, 50.4f, 94.5f, 94.5f);
        AddQelSprite(mask, UiSp("interface/minimap/mm_alpha.png") ?? GetPureCircleMaskSprite(), Color.White, raycast: true);
        mask.Add<Mask>().BySprite = true;
        UiNode.Fill(mask, "VoidBg").Add<Image>().Color = new(0.05f, 0.06f, 0.07f);
        // The 404 is only a starting size; ShowCity and the zoom buttons replace it with one
        // computed from the city and the zoom.
        var map = _map = Centred(mask, "MapTex", new(404));
        _picture = map.Add<RawImage>();
        // The picture lets clicks through to the mask, which carries the click handler.
        _picture.TakesHits = false;
        _pins = UiNode.Fill(map, "Markers");

        _monsters = new(map, "MmMobDot", MaxMmMobDots, "monster", 8.5f, new(0.95f, 0.18f, 0.16f));
        _bosses = new(map, "MmUniqueDot", MaxMmUniqueDots, "unique", 13.5f, new(0.86f, 0.32f, 1));
        _pets = new(map, "MmPetDot", MaxMmPetDots, "animal", 9, new(0.95f, 0.65f, 0.25f));
        _friends = new(map, "MmPartyDot", MostFriends, "party", 10, new(0.32f, 0.96f, 0.62f));
        // These arrows hang on the mask, not on the map like the dots above, so they keep their
        // place at the rim when the map moves or grows.
        _friendsBeyond = new(mask, "MmPartyArrow", MostFriends, "partyarrow", 13, new(0.28f, 0.95f, 0.52f));
        _arrow = MapMarkers.Mark(mask, "PlayerArrow", "character", 16, Color.Yellow);
        // The handler sits on the mask but measures against the map, so a click in the ring gives
        // a share of the whole picture, held between 0 and 1 beyond its edges.
        mask.Add<QelMinimapClickMove>().Configure(map, OnMinimapClickUv);
    }

    /// <summary>
    /// The picture is named without path or extension: the .png is drawn, and the .ddj of the same
    /// name goes to the button's states.
    /// </summary>
    static void MapButton(UiNode frame, string name, string picture, float x, float y, float size, Action onClick)
    {
        var node = CreateChildRect(frame, name, x, y, size, size);
        AddQelSprite(node, UiSp($"interface/minimap/{picture}.png"), Color.White, raycast: true);
        QelUiFactory.ApplyButtonSpriteState(AddClick(node, onClick), $"interface/minimap/{picture}.ddj");
    }

    /// <summary>Another city has another map.</summary>
    public void ShowCity(QelCityDef city)
    {
        // A city without a map name, or whose files are both missing, gets null here and is shown
        // as a plain dark area.
        var map = city.mapTex.Length > 0 ? UiSp(city.mapTex + ".png") ?? UiSp(city.mapTex + ".ddj") : null;
        (_picture.Texture, _picture.Uv) = (map?.Texture, MapProjection.GetCityMapUvRect(city, false));
        _picture.Color = map != null ? Color.White : new(0.18f, 0.22f, 0.16f);
        _map.Size = MapProjection.ComputeMinimapImageSize(city, _zoom);
        _dotsAt = 0;
    }

    /// <summary>Its colour tells whether one is safe here; the name is written anew with the next step of the map.</summary>
    public void ShowZone()
    {
        _zone.Color = World.IsInSafeZoneNow ? InTown : OutOfTown;
        _told = default;
    }
}
