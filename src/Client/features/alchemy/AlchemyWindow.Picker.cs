/*
 * Puts things of the bag into the slots of the bench. DrawPicker runs the bag through Offer, which
 * adds a row for what suits the open list, and a press on a row sets the bench and closes the
 * list. A drop goes to HandleInventoryDropOnAlchemySlot, where _bench.Lay decides whether the
 * thing is taken. LayOnBench first turns to the fitting bench and then ends in that same method. A
 * running fuse turns away both drops and use from the bag.
 */
namespace Client;

/// <summary>What the workshop's list offers.</summary>
enum AlchemyPicker { None, Gear, Catalyst, Material, Tablet, SocketStone }

// Three ways into a slot: choosing from a list of what the bag has, dropping something of the bag, and using it there.
sealed partial class AlchemyWindow
{
    /// <summary>
    /// The list that is open, or None. Offer also filters by it, so it must stay set until the rows
    /// are built.
    /// </summary>
    AlchemyPicker _alchPicker;

    void DrawPicker(QelSavedCharacter ch)
    {
        // Has to come first: the next line looks up the PickDim node that this call makes.
        var dialog = Dialog(Content, "PickDim", "PickDlg", new(326, 294), new(0.72f, 0.62f, 0.3f, 0.95f), darkness: 0.56f);
        TakesDrops(Content.Need("PickDim"));   // the list lies over the bench: what is dropped on it is meant for that
        TakesDrops(dialog);
        var header = Band(dialog, "PHdr", 0, 26, new(0.11f, 0.12f, 0.15f));
        Words(header, "T", new(10, 0), new(276, 26), _alchPicker switch
        {
            AlchemyPicker.Gear => _bench.IsSockets ? "Chọn Vũ khí / Giáp trụ (Khảm Kim Thuật)" : "Chọn Trang bị trong Hành trang",
            AlchemyPicker.Catalyst => "Chọn Luyện Kim Dược / Đá Luyện Kim / Đá Thuộc Tính",
            AlchemyPicker.Material => "Chọn Phụ phẩm Giả Kim (Dỡ bỏ)",
            AlchemyPicker.Tablet => "Chọn Tấm Lót Bích Ngọc / Hồng Ngọc (Sản xuất)",
            _ => "Chọn Đá Khảm trong Hành trang",
        }, new(1, 0.93f, 0.62f));
        // Toggling the list that is already open closes it.
        MakeTz4Btn(dialog, "CloseP", new(294, -3), new(26, 20), "X", () => Toggle(_alchPicker), new(1, 0.78f, 0.76f), 9);
        _owner.CreateSharedScrollList(dialog, new(6, -32), new(314, 254), out var list, addScrollbar: true);

        // The elixir and worn gear do not come from the loop over the bag, so they are added
        // first. Worn gear is left out on a bench that destroys its piece. The count decides
        // whether the note for an empty list is needed.
        int rows = _alchPicker == AlchemyPicker.Catalyst ? OfferElixir(list, ch)
            : _alchPicker == AlchemyPicker.Gear && !_bench.Destroys ? OfferWorn(list, ch) : 0;
        // Entries whose item is unknown are passed over.
        foreach (var entry in ch.inventory)
            if (ItemOf(entry) is { } item && Offer(list, ch, entry, item)) rows++;
        if (rows > 0) return;
        var size = new Vector2(270, _alchPicker == AlchemyPicker.SocketStone ? 58 : 52);
        var note = Words(list, "Emp", default, size, _alchPicker switch
        {
            AlchemyPicker.Gear => "Chưa có trang bị phù hợp trong Hành trang.\n"
                + $"Hãy mở Túi đồ ({QelKeybindStore.LabelOf("inv")}) và chuột phải tháo trang bị muốn thao tác!",
            AlchemyPicker.Catalyst => "Chưa có Luyện Kim Dược hoặc Đá Phép trong Hành trang.",
            AlchemyPicker.Material => "Chưa có phụ phẩm Giả Kim trong Hành trang.\nHãy đánh quái vật để thu thập phụ phẩm!",
            AlchemyPicker.Tablet => "Chưa có Bảng Khắc Ngọc / Hồng Ngọc trong Hành trang.\nThu được khi săn quái vật hoặc Phân giải trang bị!",
            _ => "Chưa có Đá Khảm trong Hành trang.\nMua tại Chủ Tiệm Tạp Hóa → Tab Giả kim hoặc học Công thức để chế tạo!",
        }, new(0.84f, 0.82f, 0.76f), 10, TextAlign.MiddleCentre);
        // Gives the scroll list a size to lay the note out with, as it is bare text and not a row.
        note.Node.Add<LayoutHints>().PreferredSize = size;
    }

    int OfferElixir(UiNode list, QelSavedCharacter ch)
    {
        // The elixir follows from the gear on the bench, so there is at most one row; the result
        // is the number of rows added.
        if (AlchemyItems.GetElixirForEquip(ItemOf(_bench.Gear), ch) is not { } elixir) return 0;
        // Choosing the elixir clears UsesStone but leaves Stone as it was.
        Row(list, elixir, $"{elixir.name} (x{CountOf(ch, elixir.id)})", "Cường hóa trang bị (+1..+12)", _bench.UsesStone ? "Chọn" : "Đang chọn",
            !_bench.UsesStone, () => _bench.UsesStone = false);
        return 1;
    }

    /// <summary>Adds a row for what fits the slot; false for everything else.</summary>
    bool Offer(UiNode list, QelSavedCharacter ch, QelInvItemEntry entry, QelGameItemDef item)
    {
        string stack = $"{item.name} (x{entry.count})";
        // Items without a degree are shown as degree 1.
        int degree = Math.Max(1, item.degree);
        // Where the condition of a case fails, the entry falls to default and gets no row.
        switch (_alchPicker)
        {
            case AlchemyPicker.Gear when IsValidEquip(item):
                Add(item.WithPlus(entry.optLevel),
                    _bench.IsSockets ? $"Bậc {degree} • Lỗ khảm: {entry.socketSlotCount}/3 ({entry.socketStones?.Count ?? 0} đá)"
                        : $"Bậc {degree} • {entry.magicOpts?.Count ?? 0} dòng xanh",
                    entry == _bench.Gear, "Đang đặt", "Đặt vào", () => _bench.Gear = entry);
                return true;
            case AlchemyPicker.Catalyst when AlchemyItems.IsAlchemyCatalyst(item):
                // A stone chosen earlier stays in Stone after a change to the elixir, so the mark
                // needs UsesStone as well. For the same reason a press sets both; Stone alone
                // would leave the elixir in use.
                Add(stack, item.desc is { Length: > 0 } about ? about : "Đá Phép / Đá Thuộc Tính / LKD Cao Cấp",
                    _bench.UsesStone && entry == _bench.Stone, "Đang chọn", "Chọn", () => (_bench.Stone, _bench.UsesStone) = (entry, true));
                return true;
            case AlchemyPicker.Material when QelWorldManager.IsDisjointableMaterial(item):
                Add(stack, $"Bậc {degree} • Cần {QelWorldManager.GetRequiredVoidRondoForMaterial(item, entry.count)} Đơn Dược Phân Ly",
                    entry == _bench.Material, "Đang đặt", "Đặt vào", () => _bench.LayMaterial(entry));
                return true;
            case AlchemyPicker.Tablet when QelWorldManager.IsManufactureTablet(item):
                Add(stack, QelWorldDatabase.Instance.GetTabletFormula(item.code) is { } f
                        ? $"Bậc {f.degree} • Đất:{f.earthCost} Nước:{f.waterCost} Lửa:{f.fireCost} Gió:{f.windCost}" : $"Bậc {degree}",
                    entry == _bench.Tablet, "Đang đặt", "Đặt vào", () => _bench.Tablet = entry);
                return true;
            case AlchemyPicker.SocketStone when QelWorldManager.IsSocketStoneItem(item):
                Add(stack, $"Loại: {(QelWorldManager.GetSocketStoneTargetSlotGroup(item) == "weapon" ? "Vũ khí" : "Giáp trụ")} • "
                    + $"{AlchemyPromise.Of(item)}",
                    entry == _bench.SocketStone, "Đang chọn", "Chọn", () => _bench.SocketStone = entry);
                return true;
            default: return false;
        }

        // Hangs the full description of the entry on the row, with the label chosen by whether it
        // already lies in the slot.
        void Add(string title, string about, bool isIn, string labelIn, string label, Action choose) =>
            DescribeEntry(Row(list, item, title, about, isIn ? labelIn : label, isIn, choose), ch, entry, item);
    }

    UiNode Row(UiNode list, QelGameItemDef item, string title, string about, string label, bool isIn, Action choose) =>
        _owner.CreateSharedRowAction(list, QelWorldWindowsUI.IconOf(item), title, about, label, () =>
        {
            // The order matters: the list's kind is read after the choice and before it is set to
            // None. A new piece of gear drops the last outcome, while another catalyst or stone
            // keeps it.
            choose();
            if (_alchPicker == AlchemyPicker.Gear) ForgetOutcome();   // it was about something else
            _alchPicker = AlchemyPicker.None;
            RefreshAlchemy();
        }, compactWidth: true, isIn);

    /// <summary>Used from the bag, a thing goes to the bench that works with it. What is asked or fused there comes to its end first.</summary>
    public void LayOnBench(QelInvItemEntry entry)
    {
        // Refuses quietly while something burns or is asked, so neither is disturbed by a change
        // of bench.
        if (_fuse.IsRunning || _alchQuestion != null || ItemOf(entry) is not { } item) return;
        bool liesThere = false;
        // Chosen before the switch, so that the recipe is already selected when that bench is
        // drawn.
        if (AlchemyItems.IsElement(item)) ChooseWhatCanBeMade();
        // TurnTo says whether the thing is to be laid in a slot there. Its answer leaves the
        // delegate through the local, which stays false if it is not run.
        SwitchBench(() => liesThere = _bench.TurnTo(item));
        if (liesThere) HandleInventoryDropOnAlchemySlot(entry);
    }

    /// <summary>
    /// The box must already have an Image, which serves as the drop area.
    /// </summary>
    void TakesDrops(Node box) => box.Add<QelAlchemySlotDropTarget>().Configure(box.Need<Image>(), entry => HandleInventoryDropOnAlchemySlot(entry));

    public bool HandleInventoryDropOnAlchemySlot(QelInvItemEntry entry)
    {
        // Lay comes last because it changes the bench, so a running fuse or an unknown item is
        // turned away before that. False means nothing was redrawn.
        if (_fuse.IsRunning || ItemOf(entry) is not { } item || !_bench.Lay(entry)) return false;
        // For the other items the old result no longer fits and an open list has served its
        // purpose. Powders and sure catalysts leave both as they are.
        if (!AlchemyItems.IsPowder(item) && !AlchemyItems.IsSureCatalyst(item))   // those only help with what lies there
        {
            ForgetOutcome();
            _alchPicker = AlchemyPicker.None;
        }
        QelAudioManager.Instance.PlayUiClick();
        RefreshAlchemy();
        return true;
    }
}
