namespace Client;

// The grounds round a town, each with its name and the level of its weakest monsters: where to hunt next.
sealed partial class MapWindow
{
    const float NamesFrom = 2;   // zoom: below it they would lie on each other
    static readonly Color Familiar = new(0.96f, 0.93f, 0.82f), Fitting = new(0.62f, 1, 0.6f), TooStrong = new(1, 0.76f, 0.66f);

    UiNode? _groundNames;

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
        }
    }

    void ShowGroundNames()
    {
        if (_groundNames) _groundNames.SetActive(_mapZoom >= NamesFrom);
    }
}
