/*
 * Turns pointer places on the map into places in the world, and clicks into walks or journeys.
 * Hovering and clicking first ask whether the land or a town plan is shown, as the two convert a
 * point differently. A click in the player's own city goes through WalkTo, which starts the walk
 * and then pins its goal; a click elsewhere only tells the player to travel. TravelFromMap makes
 * that journey, to the chosen monster if it belongs to the inspected city.
 */
namespace Client;

// Going where the map points.
sealed partial class MapWindow
{
    const float SameGoal = 20;

    /// <summary>Where the player was sent from the map, until he is there or goes elsewhere.</summary>
    Vector3? _pinned;
    Vector3 _pinnedGoal;   // as the walk knows it

    /// <summary>
    /// Call it once the walk has begun: it copies the controller's destination of that moment, and
    /// IsOnWayToPin later compares against this copy. A new destination 20 or more away therefore
    /// ends the pin's validity.
    /// </summary>
    void Pin(Vector3 place) => (_pinned, _pinnedGoal) = (place, World.PlayerCtrl.ActiveFinalDestination);

    bool IsOnWayToPin => World.PlayerCtrl.HasActiveDestination
        && FlatWay.Distance(World.PlayerCtrl.ActiveFinalDestination, _pinnedGoal) < SameGoal;

    void OnMapCursorHoverUv(Vector2 uv)
    {
        if (!_mapCityDetailMode)
        {
            var region = RegionMeantAt(uv);
            string zone = QelWorldDatabase.Instance.GetZoneName((int)region.X, (int)region.Y);
            Say(zone.Length > 0 ? zone : "Con Đường Lam Vũ", MapCoordinates.GameNumbers(region), " qua cầu & tránh vật cản");
        }
        else if (InspectedCity is { } city)
        {
            var place = MapUvToWorldPos(city, uv);
            Say(QelWorldDatabase.Instance.GetZoneNameAtWorldPos(city, place), MapProjection.GameCoordinates(city, place), "");
        }

        void Say(string zone, (int X, int Y) at, string how) => _worldMapCursorText.Text =
            QelLocalization.TranslateUiText($"{zone}  |  Con trỏ: X:{at.X}  Y:{at.Y}  |  Nhấn chuột trái/phải để tự đi{how}");
    }

    /// <summary>The place under a point of the shown town; its height is 0.</summary>
    static Vector3 MapUvToWorldPos(QelCityDef city, Vector2 uv)
    {
        // The plan's fit is divided by below, so a scale within 0.01 of zero falls back to the
        // plain projection.
        bool hasPlan = QelWorldHudUI.HasCityBlueprint(city) && MathF.Abs(city.cityMapFitAx) > 0.01f && MathF.Abs(city.cityMapFitAy) > 0.01f;
        // Undoes the drawing formula, pixel = place * scale + offset. The uv counts from below but
        // the plan from above: at uv.Y 0.75 on a height of 500 the pixel is 125, and with offset
        // 25 and scale 0.5 the coordinate is 200.
        return hasPlan
            ? MapCoordinates.ToWorld(city, new((uv.X * city.cityMapDrawW - city.cityMapFitBx) / city.cityMapFitAx,
                ((1 - uv.Y) * city.cityMapDrawH - city.cityMapFitBy) / city.cityMapFitAy))
            : MapProjection.CityMapUvToWorld(city, uv);
    }

    void OnMapClickWalkUv(Vector2 uv)
    {
        if (CityNow is not { } here) return;
        if (_mapCityDetailMode)
        {
            var city = InspectedCity!;
            if (city.id == here.id) WalkTo(here, MapUvToWorldPos(here, uv));
            else Tell($"Đang xem {city.name} — nhấn 'Dịch chuyển' để sang thành này!");
            return;
        }
        var region = RegionMeantAt(uv);
        // The present city is asked first. Only land that is not its own is looked up among the
        // others, and that city becomes the inspected one, so the travel button then leads there.
        if (MapCoordinates.Owns(here, region)) WalkTo(here, MapCoordinates.ToWorld(here, region));
        else if (MapCoordinates.FindCityOwningRegion(region, here) is { } owner)
        {
            Inspect(owner.id);
            ShowMap(false);
            Tell($"Vị trí thuộc [{owner.name}] — nhấn nút 'Dịch chuyển' để tới khu vực này!");
        }
        else Tell("Vị trí ngoài biên giới khu vực hiện tại — hãy dịch chuyển sang khu vực đó trước!");
    }

    void WalkTo(QelCityDef here, Vector3 goal)
    {
        if (!World.PlayerCtrl.CanSetOut) return;
        // Begin returns the goal actually taken, which may differ from the clicked one; pin and
        // message use the returned one.
        goal = MapWalk.Begin(World.PlayerCtrl, goal, cells: 24, reach: 160);
        Pin(goal);
        var (x, y) = MapProjection.GameCoordinates(here, goal);
        Tell($"Đang tự chạy tới (X:{x}, Y:{y}) — tự tránh vật cản & qua cầu!");
    }

    /// <summary>To the chosen monster of that city, else into the city.</summary>
    void TravelFromMap()
    {
        var world = World;
        int target = InspectedCity?.id ?? 1;
        // The monster counts only if it lives in the target city. A boss is reached by its id
        // alone; for others the landing lies 28 short of it along Z.
        if (FindGuideMobById(_mapGuideSelectedMobId) is { worldPos.Length: >= 3 } mob && mob.cityId == target)
        {
            string toast = $"Đã dịch chuyển tới bãi [{mob.name} (Cấp {mob.level})] ({mob.zone})!";
            var landing = PlaceOf(mob.worldPos) - new Vector3(0, 0, 28);
            if (mob.isBoss) world.TeleportToBossById(mob.mobId, showToast: true);
            else if (target == CityNow?.id) world.TeleportToPositionInCurrentCity(landing, mob.mobId, toast);
            else world.TeleportToCity(target, landing: landing, customToast: toast, focusMonsterId: mob.mobId);
        }
        else if (target == CityNow?.id) Tell("Đang ở khu vực này!");
        else world.TeleportToCity(target);
    }
}
