/*
 * Draws the socket module and wires its controls, all from what lies on _bench. DrawSockets lays
 * out the gear slot, the stone slot, the three holes and the three buttons anew on each refresh,
 * so the lambdas built here keep the gear and stone of the draw that made them. Pressing a hole
 * only sets _bench.Hole and redraws; the questions then name that hole. Making a hole starts the
 * fuse at once, while setting and removing a stone go through a question first, and a missing
 * piece opens the picker for it instead.
 */
namespace Client;

// The second module: up to three holes in a weapon or a piece of armour, and the stones in them.
sealed partial class AlchemyWindow
{
    void DrawSockets(QelSavedCharacter ch)
    {
        // Either may be null while nothing is laid, and the texts, the stone slot and the buttons
        // each have a case for that.
        var (gear, stone) = (ItemOf(_bench.Gear), ItemOf(_bench.SocketStone));
        // No gear counts as zero holes, and the clamp keeps the number within the three places
        // that are drawn below.
        int holes = Math.Clamp(_bench.Gear?.socketSlotCount ?? 0, 0, 3);
        var box = new UiNode("TopInstrBox", _alchPanel);
        box.PlaceTopLeft(11, 12, 343, 104);
        string chisels = Stock(AlchemySupplies.PunchStone), elixirs = Stock(AlchemySupplies.SocketRondo);
        // The number of open holes also serves as the index of the next one: with 1 hole open the
        // text speaks of hole 2 and asks for the rate of index 1. At 3 the rate is not asked for
        // at all. Any slot other than "weapon" is worded as armour.
        string detail = gear == null ? "" : $"Loại: <color=#88e8ff>{(gear.slot == "weapon" ? "Vũ khí" : "Giáp trụ")}</color> • "
            + $"{(holes > 2 ? "Đã tối đa 3/3 lỗ" : $"Tạo lỗ {holes + 1}: {QelWorldManager.GetMakeSocketSuccessRatePct(holes)}%")} "
            + $"• Đá Khắc Lỗ: {chisels} • Đơn Dược Phá Khảm: {elixirs}";
        DrawMainSlot(box, ch, _bench.Gear, AlchemyPicker.Gear);
        var plate = Pic(box, "SockNamePlate", new(76, -14), new(194, 26), "interface/messagebox/msgbox_stall_title.png", takesHits: false);
        var name = Words(plate, "N", new(6, 0), new(182, 26), gear == null ? "Chọn Vũ khí / Giáp trụ" : $"{gear.name} ({holes}/3 lỗ)",
            new(1, 0.93f, 0.62f), 10, TextAlign.MiddleCentre, bold: true);
        (name.Wraps, name.BestFit) = (false, (7, 10));
        Words(box, "InstrTxt", new(76, -42), new(204, 18), "Tạo lỗ (100/75/50%) • Khảm Đá • Xóa bỏ lỗ", new(0.92f, 0.91f, 0.87f), 9,
            TextAlign.MiddleCentre);
        // Empty parts are left out before joining, so a lone result does not begin with a blank
        // line, and with neither part there is no text node.
        string all = string.Join('\n', new[] { detail, _alchLastResult }.Where(part => part.Length > 0));
        if (all.Length > 0) Words(box, "DetailTxt", new(14, -74), new(316, 36), all, new(0.86f, 0.88f, 0.92f), 9, TextAlign.UpperLeft);
        DrawSocketStone(box, stone);

        var frame = Framed(_alchPanel, "SocketInnerFrame", new(11, -122), new(343, 138), new(0.064f, 0.066f, 0.074f, 0.86f),
            new(0.56f, 0.54f, 0.48f, 0.94f));
        Stone(frame, "SockTile", 3, new(0.88f, 0.88f, 0.9f, 0.88f));
        AddRim(frame, "SockInnerRim");
        Words(frame, "SockCap", new(8, -8), new(326, 20), "Chọn lỗ khảm bên dưới (Tối đa 3 lỗ trên Vũ khí / Giáp trụ)", new(0.95f, 0.9f, 0.68f), 10,
            TextAlign.MiddleCentre, bold: true);
        // The holes stand 97 apart, at x 62, 159 and 256. The node names follow the index, which
        // is also the slotIndex that Hole looks for.
        for (int i = 0; i < 3; i++) BuildClassicSocketAt("AlchSocket3_" + i, new(62 + 97 * i, -164), Hole(i, holes));

        DrawSocketButtons(gear, stone);

        // Counts by item code in the bag of the character being drawn; zero turns the number red,
        // one or more green.
        string Stock(string code)
        {
            int count = CountItemByCode(ch, code);
            return $"<color={(count > 0 ? "#78ff98" : "#ff8a7e")}>{count}</color>";
        }
    }

    /// <summary>
    /// The stone is the definition of what lies in _bench.SocketStone, so a stone that is not null
    /// means the entry is there too, and its count can be read with "!".
    /// </summary>
    void DrawSocketStone(UiNode box, QelGameItemDef? stone)
    {
        var slot = Pic(box, "SocketStonePickSlot", new(283, -12), new(46, 46), "interface/messagebox/msgbox_itemwindow.png",
            new(0.06f, 0.065f, 0.075f));
        if (stone == null) Words(slot, "Plus", default, new(46, 46), "Đá\nKhảm", new(0.82f, 0.8f, 0.72f, 0.85f), 9, TextAlign.MiddleCentre);
        else
        {
            Icon(slot, "Ic", new(6, -6), new(34, 34), QelWorldWindowsUI.IconOf(stone));
            Words(slot, "Cnt", new(4, -3), new(38, 13), $"{_bench.SocketStone!.count}", Color.White, 9, TextAlign.UpperLeft, bold: true);
            AddGoldBorder(slot, new(0.92f, 0.78f, 0.34f, 0.94f));
        }
        TakesDrops(slot);
        AlchPress(slot, () => Toggle(AlchemyPicker.SocketStone));
        Hint(slot, () => stone == null ? "Chọn Đá Khảm" : "Đá Khảm đang chọn: " + stone.name,
            () => stone == null ? "Nhấp để chọn Đá Khảm cần khảm vào lỗ trống."
                : stone.desc + "\n<color=#88ff99>Nhấp để đổi Đá Khảm khác từ Hành trang.</color>");
    }

    /// <summary>
    /// Describes one place by the first case that fits: not yet opened, holding a stone, or open
    /// and empty. With 2 holes, index 2 is closed, while 0 and 1 are looked up among the stones of
    /// the gear.
    /// </summary>
    AlchemySlot Hole(int i, int holes)
    {
        // The press and the light are set before the case is chosen, so a closed hole carries them
        // as well.
        var slot = new AlchemySlot { IsLit = i == _bench.Hole, Pressed = () => Choose(() => _bench.Hole = i) };
        // This test must come first: without gear the count is 0, so all three places end here and
        // the next branch can rely on _bench.Gear.
        if (i >= holes)
        {
            slot.IsClosed = true;
            slot.Label = $"Lỗ {i + 1} (Chưa mở)";
            slot.Title = () => $"Lỗ Khảm {i + 1} — Chưa mở";
            slot.Hint = "Nhấn [Tạo lỗ] (cần 1 Đá Khắc Lỗ Trang Bị) để mở lỗ khảm này.";
        }
        else if (_bench.Gear!.socketStones?.Find(stone => stone.slotIndex == i) is { } set)
        {
            // The picture comes from the item database by the stone's id, while name, level and
            // effect come from the record kept on the gear.
            slot.Item = QelWorldDatabase.Instance.GetItem(set.stoneItemId);
            slot.Count = $"Lv.{set.skillLevel}";
            slot.Label = $"Lỗ {i + 1} (Lv.{set.skillLevel})";
            slot.Title = () => $"Lỗ Khảm {i + 1}: {set.nameVi} (Cấp {set.skillLevel})";
            slot.Hint = set.effectVi + "\nNhấp để chọn lỗ này nếu muốn [Xóa bỏ lỗ] bằng Đơn Dược Phá Khảm.";
        }
        else
        {
            slot.Label = $"Lỗ {i + 1} (Trống)";
            slot.Title = () => $"Lỗ Khảm {i + 1} — Ô trống";
            slot.Hint = "Lỗ khảm đã mở! Chọn Đá Khảm ở góc trên phải rồi nhấn [Khảm đá].";
        }
        return slot;
    }

    /// <summary>
    /// Each press checks only that the needed pieces are laid. The gear and stone tested are those
    /// of this draw, which holds as long as a change on the bench is followed by a redraw.
    /// </summary>
    void DrawSocketButtons(QelGameItemDef? gear, QelGameItemDef? stone)
    {
        Button("BtnSockMake", 20, "Tạo lỗ", AlchemyAction.MakeHole, () =>
        {
            if (gear != null) BeginAlchemyFuse(AlchemyAction.MakeHole);
            else Offer(AlchemyPicker.Gear, "Hãy đặt Vũ khí hoặc Giáp trụ cần đục lỗ!");
        });
        // Gear is asked for before the stone, so with both missing the player is led to the gear
        // first and meets the stone message on a later press.
        Button("BtnSockInsert", 130, "Khảm đá", AlchemyAction.InsertStone, () =>
        {
            if (gear == null) Offer(AlchemyPicker.Gear, "Hãy chọn trang bị đã đục lỗ!");
            else if (stone == null) Offer(AlchemyPicker.SocketStone, "Hãy chọn Đá Khảm ở góc trên phải!");
            else
                Ask(AlchemyAction.InsertStone, "Xác nhận Khảm Đá", $"Bạn sẽ thêm <color=#ffd866><b>[{stone.name}]</b></color>\n"
                    + $"vào <color=#88e8ff><b>Lỗ {_bench.Hole + 1}</b></color> của <color=#ffd866><b>{gear.name}</b></color>?");
        });
        Button("BtnSockRemove", 240, "Xóa bỏ lỗ", AlchemyAction.RemoveStone, () =>
        {
            if (gear == null) Offer(AlchemyPicker.Gear, "Hãy chọn trang bị cần gỡ Đá Khảm!");
            else
                Ask(AlchemyAction.RemoveStone, "Xác nhận Xóa Bỏ Đá Khảm",
                    $"Dùng <color=#ffd866>1 Đơn Dược Phá Khảm</color> để xóa đá ở <color=#88e8ff><b>Lỗ {_bench.Hole + 1}</b></color>?\n"
                    + "<color=#ff7b73><b>Cảnh báo: Viên Đá Khảm bị xóa sẽ biến mất!</b></color>");
        });

        // The flag is true for a button only while its own action is fusing, so the other two are
        // not marked as running.
        void Button(string name, float x, string label, AlchemyAction action, Action act) =>
            WideButton(name, new(x, -318), 102, label, _fuse.IsRunning && _fuse.Action == action, act);

        // The picker has to be set before the refresh, because RefreshAlchemy draws it from that
        // field.
        void Offer(AlchemyPicker picker, string why)
        {
            Tell(why);
            _alchPicker = picker;
            RefreshAlchemy();
        }
    }
}
