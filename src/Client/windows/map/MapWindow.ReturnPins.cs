/*
 * Lets the player choose on the land's map where a scroll of reverse return takes him.
 * OpenWorldMapReverseReturnMode sets _isPicking, and while it is set ShowLand has AddReturnPins
 * put up the flags again at each redraw. A flag either leads straight to ReturnTo or opens a list
 * of floors, whose rows lead there too. ReturnTo closes the map and hands the goal to the owner's
 * Return. TickReturnPins makes the flags blink and resets the choice once the window is closed.
 */
namespace Client;

// The map while a scroll of reverse return waits for its goal: flags to press, and lists of the floors below some of them.
sealed partial class MapWindow
{
    const float BlinkSeconds = 0.42f, OverPin = 24;

    static readonly Vector2 Foot = new(0.5f, 0.25f);   // of a flag: there it stands on its place

    readonly List<Image> _mapRevPinImgs = [];
    bool _isPicking;
    /// <summary>
    /// The regionGroup whose floors are listed, or -1 for none. It is kept outside the flags
    /// because each redraw builds them anew.
    /// </summary>
    int _mapRevDungeonGroupOpen = -1;
    double _nextBlink;
    bool _blink;

    void EndPicking() => (_isPicking, _mapRevDungeonGroupOpen) = (false, -1);

    public void OpenWorldMapReverseReturnMode()
    {
        Opening();   // also when it was open already
        Show();
        // Must be set before the map is drawn, since ShowLand asks it whether to add the flags.
        _isPicking = true;
        QelAudioManager.Instance.PlayUiOpen();
        ShowMap(true, zoom: 1.55f);
        Tell("Hãy nhấn vào biểu tượng Dịch Chuyển Ngược trên Bản đồ Thế giới để dịch chuyển!");
    }

    /// <summary>
    /// Adds up the stacks, with a negative count taken as 0: stacks of 3, -1 and 2 give 5. No
    /// character gives 0.
    /// </summary>
    public static int CountReturnScrolls(QelSavedCharacter? ch)
    {
        int count = 0;
        foreach (var entry in ch?.inventory ?? []) if (ReturnCast.IsReverseScroll(entry.itemId)) count += Math.Max(0, entry.count);
        return count;
    }

    void AddReturnPins()
    {
        // Replaces the line that ShowLand has written just before, so this has to run after it.
        _worldMapInfoText.Text = $"Dịch Chuyển Ngược — Chọn địa điểm trên Bản đồ (Còn x{CountReturnScrolls(CharData)})";
        _worldMapCursorText.Text = "Nhấn vào mốc Dịch Chuyển Ngược (cờ vàng đỏ) trên Bản đồ để dịch chuyển tức thì  •  Nhấn X hoặc Esc để hủy";
        var points = QelWorldDatabase.Instance.ReverseReturnPoints;
        AddOwnPlaces();
        foreach (var point in points)
        {
            // Points with mapPoint 1 get a flag. Those with 0 appear as floors, under the flag
            // that shares their regionGroup.
            if (point.mapPoint != 1) continue;
            bool hasFloors = point.regionGroup > 0;
            var pin = Marker("RevPin_" + point.id, new(point.u, point.v), new(28), AuthUiSp("xy_returnicon_0"), new(1, 0.7f, 0.2f));
            pin.Pivot = Foot;
            _mapRevPinImgs.Add(pin.Need<Image>());
            string level = point.minLevel > 0 ? $"\nYêu cầu: Cấp {point.minLevel}+" : "";
            string what = hasFloors ? "Nhấn để mở danh sách tầng Động (map_return.ddj)." : "Nhấn để Dịch Chuyển Ngược tới vị trí này!";
            pin.Add<QelHudSimpleTooltip>()
                .Configure(_hud, () => "[Dịch Chuyển Ngược] " + point.name, () => $"Tọa độ: X:{point.qelX}, Y:{point.qelY}{level}\n"
                    + $"<color=#ffe788>{what}</color>");
            Press(pin, () =>
            {
                if (hasFloors)
                {
                    // A second press on the same flag closes its list, and a press on another one
                    // moves the list there: with 3 open, 3 gives -1 and 5 gives 5. The redraw that
                    // follows makes the list.
                    _mapRevDungeonGroupOpen = _mapRevDungeonGroupOpen == point.regionGroup ? -1 : point.regionGroup;
                    ShowMap(false);
                }
                else ReturnTo(point);
            }).Sprites = new(AuthUiSp("xy_returnicon_focus"), AuthUiSp("xy_returnicon_press"), null);
            if (hasFloors && _mapRevDungeonGroupOpen == point.regionGroup)
                AddFloors(pin, point.v, Array.FindAll(points, floor => floor.regionGroup == point.regionGroup && floor.mapPoint == 0));
        }
    }

    void AddFloors(UiNode pin, float v, QelReverseReturnPointDef[] floors)
    {
        pin.MoveToFront();
        var list = new UiNode("RevDungeonFloors", pin) { Size = new(170, 22 * floors.Length + 6) };
        // Room between the flag's place and the frame's upper edge. With a frame and picture 600
        // high, no pan and v = 0.9 it is 300 - 240 = 60; five floors need 116 + 24 = 140, so the
        // list hangs below the flag.
        float above = _worldMapFrameRt.Height / 2 - _worldMapImgRt.AnchoredPosition.Y - (v - 0.5f) * _worldMapImgRt.Size.Y;
        bool hangs = above < list.Size.Y + OverPin;   // the frame would cut it
        list.SetAnchors(Foot, Foot);
        (list.Pivot, list.AnchoredPosition) = (new(0.5f, hangs ? 1 : 0), new(0, hangs ? -OverPin : OverPin));
        FrameGoals(list);
        for (int i = 0; i < floors.Length; i++)
        {
            var floor = floors[i];
            MakeTz4Btn(list, "FloorBar_" + floor.id, new(3, -3 - 22 * i), new(164, 20),
                floor.name + (floor.minLevel > 0 ? $" (Lv.{floor.minLevel}+)" : ""), () => ReturnTo(floor), null, 9);
        }
    }

    static void FrameGoals(UiNode list)
    {
        list.Add<Image>().Color = new(0.05f, 0.04f, 0.03f, 0.9f);
        AddGoldBorder(list, new(0.78f, 0.62f, 0.28f, 0.92f));
    }

    void ReturnTo(QelReverseReturnPointDef point)
    {
        // Without a character the level counts as 1. The required level itself is enough.
        if ((CharData?.level ?? 1) < point.minLevel)
        {
            Tell($"Cần đạt Cấp {point.minLevel} mới có thể Dịch Chuyển Ngược tới {point.name}!");
            return;
        }
        ReturnTo(point.cityId, new(point.worldX, point.worldY, point.worldZ), point.name);
    }

    /// <summary>
    /// Checks no level: the player's own saved places come here directly, points of the world
    /// through the overload above.
    /// </summary>
    void ReturnTo(int cityId, Vector3 place, string name)
    {
        Close();
        _owner.Return.Begin(cityId, place, name);
    }

    /// <summary>Flags wave while one is to be chosen; closing the map ends the choice.</summary>
    void TickReturnPins()
    {
        if (!_isPicking) return;
        if (!IsOpen) EndPicking();
        // Unscaled time, so the flags' pace doesn't depend on the speed of the game's clock.
        if (Clock.UnscaledNow < _nextBlink) return;
        (_nextBlink, _blink) = (Clock.UnscaledNow + BlinkSeconds, !_blink);
        if (AuthUiSp(_blink ? "xy_returnicon_1" : "xy_returnicon_0") is not { } sprite) return;
        foreach (var pin in _mapRevPinImgs) if (pin) pin.Sprite = sprite;
    }
}
