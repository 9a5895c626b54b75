/*
 * Builds the HUD's minimap, with the button strip and quest tracker below it, and changes its
 * picture with the city and its heading with the safety of the place. The nodes made here are
 * shared with the rest of the class: UpdateMinimap scrolls the map, turns the player's arrow and
 * fills the marker pools, and the zoom buttons resize the map. BuildMinimapAndQuestTracker must
 * therefore run before them. ShowCityMap and RefreshZoneHeader do not draw markers or names
 * themselves; they reset the remembered poll time or place, so that the next update does it.
 */
namespace Client;

// The land around the player, in a ring in the upper right corner.
public sealed partial class QelWorldHudUI
{
    const int MaxMmMobDots = 128, MaxMmUniqueDots = 8, MaxMmPetDots = 3, MaxMmPartyDots = 7;

    static readonly Color InTown = new(1, 0.9f, 0.55f), OutOfTown = new(1, 0.62f, 0.42f);

    UiNode _mmMapImgRt = null!, _mmMaskRt = null!, _mmPlayerDot = null!, _mmMarkersParent = null!;
    RawImage _mmMapRaw = null!;
    TextBlock _mmZoneText = null!, _mmCoordText = null!;

    void BuildMinimapAndQuestTracker()
    {
        var column = UiNode.Hang(_hudRoot, "MinimapColumn", Vector2.One, new(-6, -4), new(126, 165.6f));
        column.Add<Canvas>();
        column.Add<Image>().Color = Color.Clear;
        var frame = CreateChildRect(column, "MmFrame", 0, 0, 126, 165.6f);
        BuildMapPicture(frame);
        AddQelSprite(CreateChildRect(frame, "MmRing", 0, 0, 126, 165.6f), UiSp("interface/minimap/mm_window.png"), Color.White, false);

        _mmZoneText = QelUiFactory.CreateCrispQelText3x(frame, "Zone", 8.1f, 4.5f, 98.1f, 17.1f, "", 11, TextAlign.MiddleCentre, new(1, 0.88f, 0.54f),
            bold: true);
        (_mmZoneText.Wraps, _mmZoneText.BestFit) = (false, (21, 33));
        _mmCoordText = QelUiFactory.CreateCrispQelText3x(frame, "Coords", 4.5f, 23.4f, 105.3f, 14.4f, "", 10, TextAlign.MiddleCentre,
            new(0.92f, 0.96f, 1), bold: true);
        _mmCoordText.Wraps = false;
        _mmCoordText.Node.Add<QelSkipLocalizationTag>();

        MapButton(frame, "BtnMap", "mm_map_button", 86.85f, 40.05f, 26.1f, () => ToggleWindow("map"));
        // The map's zoom is held between 0.55 and 2.2. From 1, five presses reach the upper end
        // (1.25, 1.5, 1.75, 2, 2.2) and two the lower (0.75, 0.55). The camera is still told to
        // move when the map is at its limit.
        MapButton(frame, "BtnZoomIn", "mm_zoomin", 95.85f, 121.95f, 18.9f, () => AdjustMinimapAndCamZoom(0.25f, -22));
        MapButton(frame, "BtnZoomOut", "mm_zoomout", 80.55f, 136.35f, 18.9f, () => AdjustMinimapAndCamZoom(-0.25f, 22));
        // Strip and tracker hang on the HUD root at fixed heights, so the numbers must agree: the
        // column ends at 4 + 165.6 = 169.6, the strip runs from 172 to 208, and the tracker starts
        // at 212. A taller column would run into them.
        BuildUtilityStrip();
        BuildQuestTracker();
    }

    void BuildMapPicture(UiNode frame)
    {
        var mask = _mmMaskRt = CreateChildRect(frame, "MapCircleMask", 9.9f, 50.4f, 94.5f, 94.5f);
        AddQelSprite(mask, UiSp("interface/minimap/mm_alpha.png") ?? GetPureCircleMaskSprite(), Color.White, raycast: true);
        mask.Add<Mask>().BySprite = true;
        UiNode.Fill(mask, "VoidBg").Add<Image>().Color = new(0.05f, 0.06f, 0.07f);
        var map = _mmMapImgRt = Centred(mask, "MapTex", new(404));
        _mmMapRaw = map.Add<RawImage>();
        _mmMapRaw.TakesHits = false;
        _mmMarkersParent = UiNode.Fill(map, "Markers");

        _mmMobDots = new(map, "MmMobDot", MaxMmMobDots, "monster", 8.5f, new(0.95f, 0.18f, 0.16f));
        _mmUniqueDots = new(map, "MmUniqueDot", MaxMmUniqueDots, "unique", 13.5f, new(0.86f, 0.32f, 1));
        _mmPetDots = new(map, "MmPetDot", MaxMmPetDots, "animal", 9, new(0.95f, 0.65f, 0.25f));
        _mmPartyDots = new(map, "MmPartyDot", MaxMmPartyDots, "party", 10, new(0.32f, 0.96f, 0.62f));
        // Unlike the dots, the arrows are placed from the middle of the ring, so they belong to
        // the mask. A party member takes either a dot or an arrow, hence the same limit for both.
        _mmPartyArrows = new(mask, "MmPartyArrow", MaxMmPartyDots, "partyarrow", 13, new(0.28f, 0.95f, 0.52f));
        _mmPlayerDot = MapMarkers.Mark(mask, "PlayerArrow", "character", 16, Color.Yellow);
        mask.Add<QelMinimapClickMove>().Configure(map, OnMinimapClickUv);
    }

    void MapButton(UiNode frame, string name, string picture, float x, float y, float size, Action onClick)
    {
        var node = CreateChildRect(frame, name, x, y, size, size);
        AddQelSprite(node, UiSp($"interface/minimap/{picture}.png"), Color.White, raycast: true);
        QelUiFactory.ApplyButtonSpriteState(AddClick(node, onClick), $"interface/minimap/{picture}.ddj");
    }

    /// <summary>Another city has another map.</summary>
    void ShowCityMap(QelCityDef city)
    {
        var map = city.mapTex.Length > 0 ? UiSp(city.mapTex + ".png") ?? UiSp(city.mapTex + ".ddj") : null;
        (_mmMapRaw.Texture, _mmMapRaw.Uv) = (map?.Texture, GetCityMapUvRect(city, false));
        _mmMapRaw.Color = map != null ? Color.White : new(0.18f, 0.22f, 0.16f);
        // The size depends on the city as well as on the zoom, which is kept from one city to the
        // next.
        _mmMapImgRt.Size = ComputeMinimapImageSize(city);
        // Marker offsets were worked out for the old size, so they are made due again at once.
        _mmRadarPollAt = 0;
    }

    /// <summary>Its colour tells whether one is safe here; the name is written anew with the next step of the map.</summary>
    public void RefreshZoneHeader()
    {
        if (!World || !Controller) return;
        _mmZoneText.Color = World.IsInSafeZoneNow ? InTown : OutOfTown;
        // TellPlace writes only when the place differs from the remembered one; forgetting it
        // brings the name up to date even if the player stands still.
        _lastMmPlace = default;
    }
}
