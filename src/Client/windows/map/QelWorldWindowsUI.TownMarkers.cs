/*
 * Puts a pin on the town map for each of its people and one for its gate, with tooltip, quest
 * badge and, on a drawn plan, a name plate. AddTownMarkers empties the list of placed pins, adds
 * the people one by one and the gate last; AddPlate reads that list to keep names apart. Pressing
 * a pin walks there if the player is in that town, and otherwise teleports him to it.
 */
using static Client.QelMenuFeatureWindowsUI;

namespace Client;

// Signs on the plan of a town: its people and its gate.
public sealed partial class QelWorldWindowsUI
{
    /// <summary>
    /// In shares of the map, not pixels: pins closer than 4.5% of its side count as neighbours.
    /// </summary>
    const float SameSpot = 0.045f;

    readonly List<Vector2> _placedPins = [];

    void AddTownMarkers(QelCityDef city, bool isHere, bool hasPlan)
    {
        // The list describes one drawing only; old pins left in it would push the new plates away
        // from their places.
        _placedPins.Clear();
        foreach (var npc in QelWorldDatabase.Instance.GetCityNpcs(city.id))
            if (npc.pos.Length >= 3) AddPerson(npc, city, isHere, hasPlan);
        AddGate(city, isHere, hasPlan);
    }

    void AddPerson(QelNpcSpawnDef npc, QelCityDef city, bool isHere, bool hasPlan)
    {
        var place = PlaceOf(npc.pos);
        var uv = QelWorldHudUI.WorldToCityMapUv(city, place, hasPlan);
        var pin = Marker("Pin_" + npc.code, uv, new(hasPlan ? 17 : 11), UiSp(npc.mapIcon) ?? UiSp(WorldMapPictures + "xy_npc.ddj"), new(0.95f, 0.85f, 0.35f));
        // 2 shows "?" for a quest ready to hand in, any other value above 0 shows "!", and 0 shows
        // no badge. It is read while drawing, so a changed quest shows after the next redraw.
        int badge = World!.GetNpcQuestBadgeState(npc.code);
        if (badge > 0) SkillText(pin, "Q", new(-2, 11), new(14), 11, TextAlign.MiddleCentre, new(1, 0.92f, 0.16f)).Text = badge == 2 ? "?" : "!";
        // The plate comes before the pin is added to the list; the other way round each pin would
        // count itself as a neighbour.
        if (hasPlan && _mapShowNpcNames) AddPlate(pin, npc, uv);
        _placedPins.Add(uv);

        string quest = badge switch
        {
            2 => "\n<color=#88ff99>Có nhiệm vụ sẵn sàng trả (?)</color>",
            1 => "\n<color=#ffd855>Có nhiệm vụ mới (!)</color>",
            _ => "",
        };
        pin.Add<QelHudSimpleTooltip>().Configure(_hud, () => $"{npc.name} ({RoleName(npc.role)})",
            () => (isHere ? "Nhấn để nhân vật tự đi tới gặp NPC này." : $"Nhấn để dịch chuyển tới gặp {npc.name} tại {city.name}.") + quest);
        OnPress(pin.Add<Button>(), () =>
        {
            if (isHere) WalkToPerson(npc, place);
            else World!.TeleportToCity(city.id, landing: place, customToast: $"Đã dịch chuyển tới gặp {npc.name} ({city.name})!");
        });
    }

    /// <summary>
    /// Values that give no position become the zero point, so callers that mind check the length
    /// first, as AddTownMarkers does.
    /// </summary>
    static Vector3 PlaceOf(float[] values) => QelWorldDatabase.Position(values) ?? Vector3.Zero;

    static string RoleName(string role) => role switch
    {
        "storage" or "warehouse" => "Thủ Khố",
        "stable" => "Chủ Chuồng Ngựa",
        "teleport" => "Cổng Dịch Chuyển",
        "shop" => "Thương Nhân",
        _ => "NPC Thành thị",
    };

    /// <summary>Below its pin, or where neighbours leave room.</summary>
    void AddPlate(UiNode pin, QelNpcSpawnDef npc, Vector2 uv)
    {
        // Only pins placed earlier count, so the order of the people decides. In a cluster of
        // three, the first name goes to -15, the second above its pin to 16, the third to -27.
        int near = _placedPins.Count(other => Vector2.Distance(other, uv) < SameSpot);
        // Drops a bracketed addition: "Name [Title]" becomes "Name". A name that begins with " ["
        // is kept whole, as nothing would be left of it.
        int cut = npc.name.IndexOf(" [", StringComparison.Ordinal);
        string name = cut > 0 ? npc.name[..cut] : npc.name;
        Color color = npc.role switch
        {
            "shop" => new(0.56f, 1, 0.66f),
            "storage" or "warehouse" => new(1, 0.88f, 0.44f),
            "stable" => new(1, 0.82f, 0.5f),
            "teleport" => new(0.52f, 0.92f, 1),
            _ => new(0.96f, 0.93f, 0.82f),
        };
        NamePlate(pin, name, near switch { 0 => -15, 1 => 16, _ => -27 }, color, npc.role is "shop" or "storage" or "stable");
    }

    static void NamePlate(UiNode pin, string name, float y, Color color, bool isBold)
    {
        // The width is estimated from the letters: 10 give 66, 5 give 38 and are raised to 48, 30
        // give 178 and are held to 148. Longer names run over the ground.
        var plate = new UiNode("MapNameBg", pin) { Size = new(Math.Clamp(name.Length * 5.6f + 10, 48, 148), 13), AnchoredPosition = new(0, y) };
        var ground = plate.Add<Image>();
        (ground.Color, ground.TakesHits) = (new(0.03f, 0.04f, 0.06f, 0.66f), false);
        var text = QelWorldHudUI.MakeText(plate, "Name", default, default, 9, TextAlign.MiddleCentre, color);
        text.Rect.FillParent(-4, 0, -4);
        (text.RunsOver, text.IsBold, text.Text) = (true, isBold, name);
    }

    void WalkToPerson(QelNpcSpawnDef npc, Vector3 place)
    {
        var world = World!;
        // The person may not be present in the world; then the walk goes to the place from the
        // data and opens no talk on arrival.
        var person = world.ActiveNpcs.Find(other => other && other.NpcDef.code.Equals(npc.code, StringComparison.OrdinalIgnoreCase));
        // 12 in front of the person, on the side he faces, so that the player does not stop inside
        // him.
        var goal = person ? person!.Node.Position + 12 * person.Node.Forward : place;
        world.PlayerCtrl!.ApproachTarget(world.FindSafeFlatGroundNear(goal, 28, allowSafeZone: true, preferNearRefY: false), 14, () =>
        {
            // Asked again on arrival, since the person may have vanished during the walk.
            if (person) world.OpenNpcInteraction(person);
        });
        ShowWayPin(goal);
        _hud.ShowToast($"Đang tự chạy tới gặp {npc.name}...", logToChat: true);
    }

    void AddGate(QelCityDef city, bool isHere, bool hasPlan)
    {
        var uv = QelWorldHudUI.WorldToCityMapUv(city, QelWorldDatabase.GetGateInteractPosition(city), hasPlan);
        // Gate sign first, then the ferry sign, and a cyan mark if neither can be had.
        var pin = Marker("Pin_Gate", uv, new(20), UiSp(WorldMapPictures + "xy_gate.ddj") ?? UiSp(WorldMapPictures + "xy_ferry.ddj"), new(0, 1, 1));
        if (hasPlan && _mapShowNpcNames) NamePlate(pin, "Cổng Dịch Chuyển", 17, new(0.52f, 0.95f, 1), true);
        pin.Add<QelHudSimpleTooltip>().Configure(_hud, () => "Cổng Dịch Chuyển " + city.name,
            () => isHere ? "Nhấn để tự chạy tới Cổng Dịch Chuyển." : $"Nhấn để dịch chuyển tới {city.name}.");
        OnPress(pin.Add<Button>(), () =>
        {
            // The map closes before either way is taken, so the walk or the arrival is not hidden
            // behind it.
            Close(_mapWin);
            var world = World!;
            if (!isHere)
            {
                world.TeleportToCity(city.id);
                return;
            }
            world.PlayerCtrl!.InteractWithNpcOrGate(world.ActiveNpcs.Find(npc => npc && npc.IsTeleportGate));
            _hud.ShowToast($"Đang tới Cổng Dịch Chuyển {city.name}...", logToChat: true);
        });
    }
}
