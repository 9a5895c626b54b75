/*
 * Puts the people and the gate of one town on its plan, with names that keep out of each other's
 * way. AddTownMarkers first enters the pins and quest signs in _covered, then adds the gate, then
 * the people; NamePlate weighs its possible places against that list and enters the one it takes.
 * All this is reckoned in units of _mapBaseSize, which ShowTown must have set before. A press on a
 * pin walks the hero there if he is in this town, and otherwise takes him to it. AddPerson also
 * serves the camps on the land's map.
 */
namespace Client;

// Signs on the plan of a town: its people and its gate.
sealed partial class MapWindow
{
    const float PinSize = 17, GateSize = 20, NameHeight = 13;

    /// <summary>Where a name may stand: below its pin, above it, beside it on the right (1) or the left, or a little aside.</summary>
    static readonly (float Side, float Up)[] NamePlaces =
    [
        (0, -15), (0, 16), (1, 0), (-1, 0), (0.3f, -15), (-0.3f, -15), (0.3f, 16), (-0.3f, 16), (0, -28), (0, 29), (0.3f, -28), (-0.3f, -28),
        (0.7f, -15), (-0.7f, -15), (0.7f, 16), (-0.7f, 16),
    ];

    /// <summary>The "!" or "?" of somebody with quests: where it stands, from the middle of his pin.</summary>
    static readonly Vector2 QuestSignAt = new(-3.5f, 12.5f), QuestSignSize = new(7, 12);

    /// <summary>What pins, signs of quests and names cover while the plan is at its smallest.</summary>
    readonly List<UiRect> _covered = [];

    void AddTownMarkers(QelCityDef city, bool isHere, bool hasPlan)
    {
        _covered.Clear();
        // Whoever has no full position is left out; PlaceOf could put him at the zero point.
        var people = QelWorldDatabase.Instance.GetCityNpcs(city.id).FindAll(npc => npc.pos.Length >= 3);
        const float Drawn = PinSize - 1;   // a name that touches its own pin doesn't cover it, however the numbers are rounded
        // A pass of its own before any name is placed, so that a name also avoids the pins of
        // people who come later in the list.
        foreach (var npc in people)
        {
            // Reckoned at zoom 1, where signs are closest: they keep their size while the map
            // under them grows.
            var at = PinPlace(city, PlaceOf(npc.pos), hasPlan) * _mapBaseSize;
            _covered.Add(Around(at, Drawn, Drawn));
            if (World.GetNpcQuestBadgeState(npc.code) > 0) _covered.Add(Around(at + QuestSignAt, QuestSignSize.X, QuestSignSize.Y));
        }
        AddGate(city, isHere, hasPlan);   // before the names of those who crowd around it
        foreach (var npc in people) AddPerson(npc, city, isHere, hasPlan, PinPlace(city, PlaceOf(npc.pos), hasPlan));
    }

    /// <summary>
    /// Moves a pin inward until it is whole at zoom 1. On a map 850 wide a pin of 17 needs 17 / 850
    /// / 2 = 0.01, so a place at 0.003 goes to 0.01.
    /// </summary>
    Vector2 PinPlace(QelCityDef city, Vector3 place, bool hasPlan) =>
        Uncut(QelWorldHudUI.WorldToCityMapUv(city, place, hasPlan), new(PinSize), _mapBaseSize);

    static UiRect Around(Vector2 at, float width, float height) => new(at - new Vector2(width, height) / 2, at + new Vector2(width, height) / 2);

    UiNode AddPerson(QelNpcSpawnDef npc, QelCityDef city, bool isHere, bool hasPlan, Vector2 uv)
    {
        // Without a plan the pin is small and gets no name plate; AddCamps enlarges it afterwards.
        var pin = Marker("Pin_" + npc.code, uv, new(hasPlan ? PinSize : 11), UiSp(npc.mapIcon) ?? UiSp(WorldMapPictures + "xy_npc.ddj"),
            new(0.95f, 0.85f, 0.35f));
        int badge = World.GetNpcQuestBadgeState(npc.code);
        if (badge > 0)
        {
            // From middle to middle turned into from upper left corner to upper left corner: -3.5
            // + (17 - 7) / 2 = 1.5 to the right and 12.5 + (12 - 17) / 2 = 10 up.
            var corner = QuestSignAt + new Vector2(PinSize - QuestSignSize.X, QuestSignSize.Y - PinSize) / 2;
            Words(pin, "Q", corner, QuestSignSize, badge == 2 ? "?" : "!", new(1, 0.92f, 0.16f), 11, TextAlign.MiddleCentre, bold: true)
                .RunsOver = true;
        }
        if (hasPlan && _mapShowNpcNames) AddPlate(pin, npc, uv);

        string quest = badge switch
        {
            2 => "\n<color=#88ff99>Có nhiệm vụ sẵn sàng trả (?)</color>",
            1 => "\n<color=#ffd855>Có nhiệm vụ mới (!)</color>",
            _ => "",
        };
        pin.Add<QelHudSimpleTooltip>().Configure(_hud, () => TitleOf(npc),
            () => (isHere ? "Nhấn để nhân vật tự đi tới gặp NPC này." : $"Nhấn để dịch chuyển tới gặp {npc.name} tại {city.name}.") + quest);
        Press(pin, () =>
        {
            if (isHere) WalkToPerson(npc, PlaceOf(npc.pos));
            else World.TravelTo(npc, city);
        });
        return pin;
    }

    /// <summary>
    /// Gives the zero point when there is no position, so callers that walk or draw by it should
    /// check the array first.
    /// </summary>
    static Vector3 PlaceOf(float[] values) => QelWorldDatabase.Position(values) ?? Vector3.Zero;

    /// <summary>Many are called by what they do.</summary>
    static string TitleOf(QelNpcSpawnDef npc) =>
        QelLocalization.TranslateUiText(RoleName(npc.role)) is var role && role == npc.name ? role : $"{npc.name} ({role})";

    static string RoleName(string role) => role switch
    {
        "storage" or "warehouse" => "Thủ Khố",
        "stable" => "Chủ Chuồng Ngựa",
        "teleport" => "Cổng Dịch Chuyển",
        "shop" => "Thương Nhân",
        _ => "NPC Thành thị",
    };

    void AddPlate(UiNode pin, QelNpcSpawnDef npc, Vector2 uv)
    {
        int cut = npc.name.IndexOf(" [", StringComparison.Ordinal);
        // "Old Li · Smith [East]" becomes "Smith": the bracket goes first, then all before the
        // last dot.
        string name = (cut > 0 ? npc.name[..cut] : npc.name).Split(" · ")[^1];   // who looks for a smith doesn't know what he is called
        Color color = npc.role switch
        {
            "shop" => new(0.56f, 1, 0.66f),
            "storage" or "warehouse" => new(1, 0.88f, 0.44f),
            "stable" => new(1, 0.82f, 0.5f),
            "teleport" => new(0.52f, 0.92f, 1),
            _ => new(0.96f, 0.93f, 0.82f),
        };
        NamePlate(pin, uv, name, color, npc.role is "shop" or "storage" or "stable");
    }

    /// <summary>In the first of its places that no edge cuts and that covers no other name and no pin, or as little of them as possible.</summary>
    void NamePlate(UiNode pin, Vector2 uv, string name, Color color, bool isBold)
    {
        var plate = new UiNode("MapNameBg", pin);
        plate.Add<Image>().Color = new(0.03f, 0.04f, 0.06f, 0.66f);
        var text = Words(plate, "Name", default, default, name, color, 9, TextAlign.MiddleCentre, isBold);
        text.Rect.FillParent(-4, 0, -4);
        text.RunsOver = true;
        // The bounds hold for the plate alone; a longer name runs over its edges.
        float width = Math.Clamp(text.PreferredWidth + 10, 48, 148);
        // A side of 1 sets the plate edge to edge with the pin: at a width of 80 its middle lies
        // (80 + 17) / 2 = 48.5 away, so it begins 8.5 from the pin's middle.
        var places = Array.ConvertAll(NamePlaces, place => new Vector2(place.Side * (width + PinSize) / 2, place.Up));
        UiRect Cover(Vector2 place) => Around(uv * _mapBaseSize + place, width, NameHeight);
        var plan = new UiRect(default, _mapBaseSize);
        // A plate lies wholly on the plan if cutting it by the plan changes nothing. If no place
        // passes, all are weighed.
        var whole = Array.FindAll(places, place => Cover(place) is var cover && plan.CutBy(cover) == cover);
        // MinBy returns the first of equals, so the order of NamePlaces is the order of preference
        // wherever several places are equally free.
        var chosen = (whole.Length > 0 ? whole : places).MinBy(place => _covered.Sum(other => AreaOf(other.CutBy(Cover(place)))));
        // Later names now avoid this one, which means that whoever is added earlier has the better
        // choice.
        _covered.Add(Cover(chosen));
        (plate.Size, plate.AnchoredPosition) = (new(width, NameHeight), chosen);
    }

    /// <summary>
    /// Rectangles that don't meet must count as 0, or they would distort the sum in NamePlate.
    /// </summary>
    static float AreaOf(in UiRect rect) => rect.IsEmpty ? 0 : rect.Width * rect.Height;

    /// <summary>
    /// Runs to the person himself if he is present, otherwise to his listed place; the place is
    /// what gets pinned in both cases.
    /// </summary>
    void WalkToPerson(QelNpcSpawnDef npc, Vector3 place)
    {
        if (World.PersonHere(npc.code) is var person && person) World.RunTo(person);
        else World.PlayerCtrl.SetMoveDestination(place);
        Pin(place);
    }

    void AddGate(QelCityDef city, bool isHere, bool hasPlan)
    {
        var uv = PinPlace(city, QelWorldDatabase.GetGateInteractPosition(city), hasPlan);
        var pin = Marker("Pin_Gate", uv, new(GateSize), UiSp(WorldMapPictures + "xy_gate.ddj") ?? UiSp(WorldMapPictures + "xy_ferry.ddj"),
            new(0, 1, 1));
        if (hasPlan && _mapShowNpcNames) NamePlate(pin, uv, QelLocalization.TranslateUiText("Cổng Dịch Chuyển"), new(0.52f, 0.95f, 1), true);
        // Entered after the gate's own name is placed. NamePlaces are measured for a pin of 17: a
        // plate below it reaches up to -8.5, while the gate's sign of 20 reaches down to -10, so
        // the name would count as covering its own sign.
        _covered.Add(Around(uv * _mapBaseSize, GateSize, GateSize));
        pin.Add<QelHudSimpleTooltip>().Configure(_hud, () => "Cổng Dịch Chuyển " + city.name,
            () => isHere ? "Nhấn để tự chạy tới Cổng Dịch Chuyển." : $"Nhấn để dịch chuyển tới {city.name}.");
        Press(pin, () =>
        {
            Close();
            var world = World;
            if (!isHere)
            {
                world.TeleportToCity(city.id);
                return;
            }
            var gate = world.ActiveNpcs.Find(npc => npc && npc.IsTeleportGate);
            // With no gate among the present people he walks to safe ground near the town's spawn
            // point instead.
            if (!gate)
            {
                world.PlayerCtrl.SetMoveDestination(world.FindSafeFlatGroundNear(PlaceOf(city.spawnPos), 80, allowSafeZone: true,
                    preferNearRefY: true));
                return;
            }
            world.PlayerCtrl.InteractWithNpcOrGate(gate);
            // Told only if the call left him with a way to go.
            if (world.PlayerCtrl.HasActiveDestination) Tell($"Đang tới Cổng Dịch Chuyển {city.name}...");
        });
    }
}
