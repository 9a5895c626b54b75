/*
 * Draws the two questions a shop puts over its goods: how many pieces to buy, and which worn piece
 * to repair. _shopBuy and _shopRepairPickerOpen say which one is open, and the window is rebuilt
 * from them, so closing a question means resetting its field and calling Rebuild. The amount
 * dialog writes each change back into _shopBuy and thereby survives a rebuild with its number.
 * FollowAmount and DealOnEnter tie the input field to that number and to the buy button.
 */
using static Client.QelWorldWindowsUI;

namespace Client;

// What a shop asks over its goods: how many, and which piece to repair.
sealed partial class NpcWindow
{
    /// <summary>What is about to be bought, and how much of it.</summary>
    (Offer Offer, int Count)? _shopBuy;
    bool _shopRepairPickerOpen;

    public override bool IsAsking => _shopBuy != null || _shopRepairPickerOpen;

    static readonly Color PriceColor = new(1, 0.93f, 0.56f), TooDearColor = new(1, 0.44f, 0.42f);

    /// <summary>False when the shop asks nothing.</summary>
    public override bool DropQuestion()
    {
        // The result tells the caller whether a question was really dropped, or whether its key
        // press is still free for something else.
        if (!IsOpen || !IsAsking) return false;
        (_shopBuy, _shopRepairPickerOpen) = (null, false);
        Rebuild();
        return true;
    }

    /// <summary>
    /// Darkens the whole content and hangs an empty framed box with a title over it. The callers
    /// place their parts in the returned box, measured from its upper left corner.
    /// </summary>
    UiNode Question(string name, Vector2 size, string frame, string title)
    {
        var dim = UiNode.Fill(Content, name + "Dim");
        dim.Add<Image>().Color = new(0, 0, 0, 0.58f);
        var box = UiNode.Hang(dim, name, new(0.5f, 1), new(0, -TopOfDialog(Content, size.Y)), size);
        box.Add<Image>().Color = new(0.06f, 0.065f, 0.075f, 0.99f);
        Tile(box, UiSp(Tiles + "com_bg_tile_b.png") ?? UiSp(Tiles + "com_bg_tile_a.png"), Color.White);
        AddEdgeFrame(box, frame, 12);
        Words(box, "Title", new(18, -10), new(size.X - 36, 20), title, new(1, 0.94f, 0.68f), 11, TextAlign.MiddleCentre, bold: true);
        return box;
    }

    static UiNode ShowGoods(UiNode box, string name, Vector2 at, float side, float edge, QelGameItemDef item)
    {
        var well = UiNode.TopLeftUp(box, name, at.X, at.Y, side, side);
        Dress(well, new(0.03f, 0.035f, 0.045f, 0.96f), "interface/messagebox/msgbox_itemwindow.png");
        AddItemIcon(well, item, edge);
        return well;
    }

    /// <summary>
    /// The local count, the field, the price and _shopBuy must agree. All changes therefore go
    /// through SetCount: typing by way of FollowAmount, the arrows and the maximum by way of Take.
    /// </summary>
    void AskHowMany((Offer Offer, int Count) buy, QelSavedCharacter buyer)
    {
        var (offer, count) = buy;
        var box = Question("MsgBoxStore", new(336, 186), "interface/messagebox/msgbox_window", "Mua vật phẩm");
        var (goods, well) = (offer.Item, ShowGoods(box, "GDR_MBS_STATIC_ICONWND", new(20, -49), 54, 7, offer.Item));
        var about = UiNode.TopLeftUp(box, "GDR_MBS_STATIC_NAME1", 82, -49, 237, 54);
        Dress(about, new(0.04f, 0.045f, 0.055f, 0.94f), "interface/messagebox/msgbox_iteminfo.png");
        Words(about, "ItemName", new(4, -3), new(229, 22), goods.name, Color.White, 10, TextAlign.MiddleCentre, bold: true);
        foreach (var node in new[] { well, about })
            node.Add<QelHudSimpleTooltip>().Configure(_hud, () => BuildItemTooltipTitle(goods, 0, 1, false), () => AboutGoods(buyer, goods));
        Words(about, "GDR_MBS_STATIC_PRICET1", new(4, -28), new(49, 20), "Giá", new(0.92f, 0.9f, 0.84f), 10, TextAlign.MiddleCentre);
        var price = Words(about, "GDR_MBS_STATIC_PRICE", new(58, -28), new(134, 20), "", PriceColor, 10, TextAlign.MiddleCentre, bold: true);
        Words(about, "GDR_MBS_STATIC_PRICET2", new(195, -28), new(40, 20), offer.Currency, new(0.94f, 0.9f, 0.78f), 9, TextAlign.MiddleCentre)
            .BestFit = (6, 9);

        var input = MakeInput(box, "GDR_MBS_EDIT_AMOUNT", new(20, -116), new(54, 27), "", $"{count}", "interface/messagebox/msgbox_quantity.png", 3);
        FollowAmount(input, offer.Most, SetCount);
        Step("SpinUp", -116, "server_up", 1);
        Step("SpinDown", -130, "server_down", -1);
        Words(box, "GDR_MBS_STATIC_AMOUNT", new(103, -119), new(34, 22), "cái", Color.White);
        // Almost transparent, yet there to be pressed: a click on the price line takes the largest
        // amount.
        var most = Box(box, "BtnMaxQty", new(139, -119), new(177, 22), new(1, 0.9f, 0.5f, 0.001f));
        Press(most, () => Take(offer.Most));
        Words(most, "T", default, new(177, 22), $"Đơn giá: {offer.Price:N0}  •  [Tối đa: {offer.Most}]",
            new(0.95f, 0.86f, 0.54f, 0.95f), 9, TextAlign.MiddleRight);
        DealOnEnter(input, MakeTz4ComButton(box, "GDR_MBS_BTN_OK", new(138, -150), new(85, 25), "Xác nhận", () =>
        {
            // Cleared before buying, so that a rebuild during the purchase finds no open question.
            // If Buy returns false, the question is put back with the same amount.
            _shopBuy = null;
            if (!Buy(offer, count, $"{offer.Item.name} x{count}")) _shopBuy = (offer, count);
        }, 10));
        MakeTz4ComButton(box, "GDR_MBS_BTN_CANCEL", new(227, -150), new(85, 25), "Hủy bỏ", () => DropQuestion(), 10);
        // Fills in the price, which was made empty above; the field already holds its number and
        // is not rewritten.
        SetCount(count, rewrites: false);
        TypeHere(input);

        void SetCount(int wanted, bool rewrites)
        {
            // The offer must allow at least 1: Math.Clamp throws when the upper bound lies below
            // the lower one.
            count = Math.Clamp(wanted, 1, offer.Most);
            _shopBuy = (offer, count);
            if (rewrites) input.SetSilently($"{count}");
            // Multiplied as long: 100 pieces at 30,000,000 make 3,000,000,000, which is beyond
            // int.
            price.Text = $"{(long)offer.Price * count:N0}";
        }

        void Take(int wanted)
        {
            SetCount(wanted, rewrites: true);
            if (!Input.WasEnterPressed) TypeHere(input);   // the next Enter would buy
        }

        void Step(string name, float y, string picture, int by)
        {
            var node = UiNode.TopLeftUp(box, name, 76, y, 22, 13);
            AddQelSprite(node, UiSp($"interface/outer/{picture}.png"), Color.White, raycast: true);
            var button = node.Add<Button>();
            QelUiFactory.ApplyButtonSpriteState(button, $"interface/outer/{picture}.ddj");
            OnPress(button, () => Take(count + by));
        }
    }

    /// <summary>Nothing, or 0, counts as one. Too much is corrected at once, the rest when the player leaves the field.</summary>
    /// <param name="amount">Where it is typed.</param>
    /// <param name="most">More cannot be bought.</param>
    /// <param name="set">Gets what was typed, and whether the field has to be written anew.</param>
    static void FollowAmount(InputField amount, int most, Action<int, bool> set)
    {
        amount.IsWholeNumber = amount.SharesEscape = true;
        (amount.Text!.IsBold, amount.Text.Align) = (true, TextAlign.MiddleRight);
        // With 50 as the most, typing 500 sets 50 and rewrites the field at once. An emptied field
        // counts as 1 but stays empty, so that the player can go on typing; leaving it writes the
        // 1.
        amount.ValueChanged += text => set(Typed(text), Typed(text) > most);
        amount.EditEnded += text => set(Typed(text), true);

        // What is no number, or too long for int, counts as 1. A negative number passes here and
        // is raised to 1 by SetCount.
        static int Typed(string text) => int.TryParse(text, out int typed) ? typed : 1;
    }

    /// <summary>Whoever typed 0 did not mean the one piece that the field then shows: Enter has to be pressed again for that.</summary>
    static void DealOnEnter(InputField amount, Button buy)
    {
        // Relies on EditEnded coming before Submitted. EditEnded hands over the text as typed,
        // even though FollowAmount rewrites the field in the same event. A typed 0 thus turns
        // isAmount false and Enter only returns to the field, now showing 1; the next Enter buys.
        bool isAmount = false;
        amount.EditEnded += text => isAmount = int.TryParse(text, out int typed) && typed > 0;
        amount.Submitted += _ =>
        {
            // Enters in quick succession do not buy either; they only bring the cursor back.
            if (isAmount && Input.QuickEnters < 2) buy.Press();
            else amount.FocusLine();
        };
    }

    /// <summary>
    /// The order here is the order of the rows in the repair list.
    /// </summary>
    static readonly (string Slot, string Name)[] Repaired =
    [
        (EquipSlot.Weapon, "Vũ khí"), (EquipSlot.Shield, "Khiên"), (EquipSlot.Head, "Mũ"), (EquipSlot.Shoulder, "Vai"), (EquipSlot.Chest, "Áo giáp"),
        (EquipSlot.Legs, "Quần"), (EquipSlot.Hands, "Găng tay"), (EquipSlot.Feet, "Giày"),
    ];

    void AskWhatToRepair(QelSavedCharacter ch)
    {
        var box = Question("RepMod", new(322, 290), InnerFrame, "Chọn Trang bị cần Sửa");
        // Set to the left because the Close button covers the right end of the title line, from
        // 246 on.
        box.Need("Title").Need<TextBlock>().Align = TextAlign.MiddleLeft;
        MakeTz4ComButton(box, "CloseRep", new(246, -8), new(62, 22), "Đóng", CloseRepair, 9);
        MakeScrollList(box, new(12, -38), new(298, 238), out var list, null, addScrollbar: true, out _);
        foreach (var (slot, name) in Repaired)
        {
            // Slots that are empty, or whose item is not in the database, get no row.
            if (QelWorldDatabase.Instance.GetItem(WornItems.IdAt(ch, slot)) is not { } item) continue;
            // The fee follows from the character's level alone, so each piece shows the same one.
            string price = $"{name} • Phí: {QelWorldManager.PriceToRepairOne(ch.level):N0} Vàng";
            _owner.CreateSharedRowAction(list, IconOf(item), item.name, price, "Sửa", () =>
            {
                // The list closes only after a successful repair; otherwise it stays open for
                // another choice.
                if (World.RepairSingleEquipment(slot, item.name)) CloseRepair();
            }, compactWidth: true);
        }
        // Counts the rows really added, so the note appears when every slot was skipped.
        if (list.ChildCount == 0) Words(list, "Emp", default, new(260, 40), "Chưa mặc trang bị nào để sửa chữa.",
            Color.White, 10, TextAlign.MiddleCentre);
    }

    /// <summary>
    /// Leaves _shopBuy as it is, while DropQuestion resets both questions.
    /// </summary>
    void CloseRepair()
    {
        _shopRepairPickerOpen = false;
        Rebuild();
    }
}
