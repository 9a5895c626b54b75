namespace Client;

// The grounds round a town, each with its name and the level of its weakest monsters: where to hunt next. And in lands without a town, who serves
// travellers there.
sealed partial class MapWindow
{
    const float NamesFrom = 2;   // zoom: below it they would lie on each other
    const float Camp = 400;   // whoever stands closer together shares a sign
    static readonly Color Familiar = new(0.96f, 0.93f, 0.82f), Fitting = new(0.62f, 1, 0.6f), TooStrong = new(1, 0.76f, 0.66f);

    /// <summary>All on the land's picture, with the region that each of them means now: the nearest monsters may be others than before.</summary>
    readonly List<(TextBlock Letters, Func<Vector2> Region)> _names = [];
    UiNode? _groundNames, _landName;

    void AddGroundNames(QelCityDef city)
    {
        _groundNames = UiNode.Fill(_worldMapMarkersParent, "GroundNames");
        var grounds = QelWorldDatabase.Instance.GroundsOf(city);
        int own = CharData?.level ?? 1, best = grounds.Where(ground => ground.Level <= own).Select(ground => ground.Level).DefaultIfEmpty().Max();
        var centre = new Vector2(city.minRx + city.maxRx + 1, city.minRy + city.maxRy + 1) / 2;
        foreach (var (name, middle, level) in grounds)
        {
            var color = level == best ? Fitting : level > own ? TooStrong : Familiar;
            var uv = MapCoordinates.ToContinentUv(middle);
            var away = middle - centre;
            bool isBeside = MathF.Abs(away.X) > 0.4f;
            if (isBeside) MapName(_groundNames, "Dot", uv, default, 13, color).Text = "•";
            var text = !isBeside ? MapName(_groundNames, "Ground", uv, new(0, away.Y > 0.4f ? 17 : -17), 10, color)   // clear of its neighbours
                : away.X < 0 ? MapName(_groundNames, "Ground", uv, new(-7, 0), 10, color, TextAlign.MiddleRight)
                : MapName(_groundNames, "Ground", uv, new(7, 0), 10, color, TextAlign.MiddleLeft);
            text.IsBold = true;
            text.Text = WithLevel(name, level);
            _names.Add((text, () => NearestOfLevel(city, name)));
        }
        _landName = QelWorldHudUI.HasCityBlueprint(city) ? null : (UiNode?)_worldMapMarkersParent.Find("WMapLbl_" + city.id);
        if (_landName) AddCamps(city);
    }

    /// <summary>Traders first: they are who a caravan looks for.</summary>
    void AddCamps(QelCityDef land)
    {
        List<Vector3> camps = [];
        foreach (var npc in QelWorldDatabase.Instance.GetCityNpcs(land.id).OrderByDescending(npc => new NpcKind(npc).SellsSpecialties))
        {
            var place = PlaceOf(npc.pos);
            if (camps.Exists(camp => FlatWay.Distance(camp, place) < Camp)) continue;
            camps.Add(place);
            var pin = AddPerson(npc, land, land == CityNow, hasPlan: false, QelWorldHudUI.WorldToContinentMapUv(land, place));
            pin.Size = new(PinSize);
            pin.SetParent(_groundNames);
        }
    }

    /// <summary>Where the letters are, in units of the map from its lower left corner.</summary>
    UiRect LettersOf(TextBlock name)
    {
        var size = new Vector2(name.PreferredWidth, name.Rect.Height);
        var corner = name.Rect.AnchorMin * _worldMapImgRt.Size + name.Rect.AnchoredPosition - name.Rect.Pivot * size;
        return new(corner, corner + size);
    }

    /// <summary>Where the monsters live whose level a name tells: in the middle of their ground may be a rock.</summary>
    static Vector2 NearestOfLevel(QelCityDef land, string ground) =>
        RegionOf(land, QelWorldDatabase.Instance.NearestOfLevel(land, ground, World.PlayerGo.Position) ?? PlaceOf(land.spawnPos));

    static Vector2 RegionOf(QelCityDef land, Vector3 place) => MapCoordinates.RegionAt(QelWorldHudUI.WorldToContinentMapUv(land, place));

    /// <summary>The region under a point of the land's picture. A name stands beside its land, and means who lives there.</summary>
    Vector2 RegionMeantAt(Vector2 uv)
    {
        int name = _names.FindIndex(name => name.Letters.Node.IsActive && LettersOf(name.Letters).Contains(uv * _worldMapImgRt.Size));
        return name < 0 ? MapCoordinates.RegionAt(uv) : _names[name].Region();
    }

    void ShowGroundNames()
    {
        bool isNear = _mapZoom >= NamesFrom;
        if (_groundNames) _groundNames.SetActive(isNear);
        if (_landName) _landName.SetActive(!isNear);   // it would lie across theirs
    }
}
