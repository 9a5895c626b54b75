/*
 * Draws the places of the stall and the dialog that asks for price and quantity, and takes in what
 * is dragged from the bag. A drop or the edit button just sets _stallQuestion through EditStall,
 * and the redraw that follows shows the dialog. Something new reaches _stall.Listings when the
 * dialog's confirming button has read the inputs. A right click takes a listing off without
 * asking. These ways of changing a listing are barred while the stall is open.
 */
namespace Client;

// What lies on the stall, and the question for its price.
sealed partial class StallWindow
{
    /// <param name="Slot">Where it will lie.</param>
    /// <param name="Listing">Null for something new.</param>
    sealed record StallQuestion(QelInvItemEntry Entry, int Slot, StallListing? Listing);

    /// <summary>
    /// Null while nothing is asked. It survives redraws, but RefreshStall drops it once its entry
    /// has left the bag, and so do switching the stall and closing the window.
    /// </summary>
    StallQuestion? _stallQuestion;

    /// <summary>
    /// Gives -1 when all ten places are taken. The drop handler does not get that far, since
    /// WhyNotLay refuses a full stall first.
    /// </summary>
    int FindFirstFreeStallSlot() => Enumerable.Range(0, Stall.Places).FirstOrDefault(place => _stall.At(place) == null, -1);

    public void HandleInventoryDropOnStallSlot(QelInvItemEntry entry, int targetSlot)
    {
        if (_stall.WhyNotLay(entry) is { Length: > 0 } why)
        {
            Tell(why);
            return;
        }
        // A target outside 0 to 9, or one already taken, is no refusal: with places 0 to 3 filled,
        // a drop on 2 goes to 4.
        bool isFree = targetSlot is >= 0 and < Stall.Places && _stall.At(targetSlot) == null;
        QelAudioManager.Instance.PlayUiClick();
        EditStall(() => _stallQuestion = new(entry, isFree ? targetSlot : FindFirstFreeStallSlot(), null));
    }

    void DrawStallSlot(UiNode display, QelSavedCharacter ch, int index)
    {
        var listing = _stall.At(index);
        // Two places to a row, counted from the left: index 7 gives row 3 and column 1, so x is
        // 215 and y is -137.
        var (row, column) = Math.DivRem(index, 2);
        var slot = Pic(display, "StallSlot_" + index, new(5 + 210 * column, -5 - 44 * row), new(208, 44),
            StallArt + (listing == null ? "stl_slot_05.png" : "stl_slot_02.png"),
            new(0.08f, 0.085f, 0.1f, 0.96f));
        // Taken places accept drops as well; the handler then looks for a free one.
        slot.Add<QelStallSlotDropTarget>().Configure(slot.Need<Image>(), entry => HandleInventoryDropOnStallSlot(entry, index));
        if (listing == null)
        {
            slot.Add<Button>().Clicked += () =>
            {
                if (_stall.IsOpen) return;
                _owner.SetWindowOpen("inv", true);
                _hud.ShowToast($"Kéo vật phẩm từ Túi đồ ({QelKeybindStore.LabelOf("inv")}) thả vào ô Gian hàng để đăng bán!", logToChat: false);
            };
            return;
        }
        var item = ItemOf(listing.Entry);
        var box = UiNode.TopLeftUp(slot, "Ic", 4, -4, 34, 34);
        box.Add<Image>().Color = new(0, 0, 0, 0.001f);
        QelWorldWindowsUI.AddItemIcon(box, item, 0);
        if (item != null) DescribeEntry(box, ch, listing.Entry, item, count: listing.Count);
        Words(slot, "Nm", new(44, -4), new(134, 16), NameOf(listing.Entry), new(0.95f, 0.95f, 0.92f)).BestFit = (7, 10);
        Words(slot, "Qty", new(42, -25), new(40, 14), $"{listing.Count}", Soft, 9, TextAlign.MiddleRight);
        Words(slot, "Pr", new(86, -25), new(116, 14), $"{listing.Price:N0}", PriceColors.GetAuthenticGoldPriceColor(listing.Price), 9,
            TextAlign.MiddleRight);
        var edit = Pic(slot, "BtnMod", new(183, -1), new(24, 24), StallArt + (_stall.IsOpen ? "stl_edit_button_disable.png" : "stl_edit_button.png"));
        // Passing the existing listing makes the dialog change it instead of adding another.
        Press(edit, () => EditStall(() => _stallQuestion = new(listing.Entry, index, listing))).IsInteractive = !_stall.IsOpen;
        Hint(edit, () => "Chỉnh giá / Gỡ vật phẩm",
            () => _stall.IsOpen ? "Nhấn 'Sửa đổi' để thay đổi giá bán." : "Nhấp để sửa giá, số lượng hoặc gỡ vật phẩm khỏi quầy.");
        // No button state blocks a right click, so the handler checks for an open stall itself.
        slot.Add<QelPointerRightClick>().OnRightClick = () =>
        {
            if (_stall.IsOpen) return;
            QelAudioManager.Instance.PlayUiClick();
            EditStall(() => _stall.Listings.Remove(listing));
        };
    }

    UiNode StallQuestionBox(UiNode frame, string title, QelGameItemDef? item, string name)
    {
        var dialog = Dialog(frame, "StallConfirmOverlay", "ConfirmWin", new(328, 160), GroundEdge, darkness: 0.52f);
        Stone(dialog, "Tile", 0, Color.White);
        AddInnerFrame(dialog);
        Words(dialog, "Hdr", new(0, -8), new(328, 20), title, PaleGold, 10, TextAlign.MiddleCentre, bold: true);
        Icon(Framed(dialog, "IcBox", new(16, -42), new(42, 42)), "Ic", new(4, -4), new(34, 34), QelWorldWindowsUI.IconOf(item));
        Words(Framed(dialog, "NmBox", new(66, -42), new(246, 22)), "T", new(6, 0), new(234, 22), name, new(1, 0.95f, 0.72f));
        return dialog;
    }

    static string NameOf(QelInvItemEntry entry) => ItemOf(entry)?.WithPlus(entry.optLevel) ?? "Vật phẩm";

    void DrawStallQuestion(UiNode frame)
    {
        var (entry, slot, listing) = _stallQuestion!;
        var item = ItemOf(entry);
        // The upper limit is at least 1, even for an entry that counts 0. Something new starts
        // with the whole stack; a listing of 20 whose stack has shrunk to 12 starts with 12.
        int most = Math.Max(1, entry.count), count = listing == null ? most : Math.Clamp(listing.Count, 1, most);
        // An item priced 3,000 gives 6,000, or 15,000 with a seal tier above 0; an unknown item
        // gives 20,000.
        long proposed = StallListing.Propose(item);
        var dialog = StallQuestionBox(frame, listing == null ? "Cửa sổ xác nhận đăng bán" : "Chỉnh sửa giá bày bán", item, NameOf(entry));
        Words(dialog, "PLbl", new(66, -72), new(34, 22), "Giá:", Soft);
        // Thirteen digits are just enough to type HighestPrice; larger numbers that still fit are
        // lowered in Read.
        var price = MakeInput(dialog, "PriceInp", new(102, -72), new(174, 22), "Nhập giá Vàng...", $"{listing?.Price ?? proposed}", limit: 13);
        Words(dialog, "PUnit", new(280, -72), new(40, 22), "Vàng", Soft);
        if (most > 1) Words(dialog, "PNote", new(102, -95), new(174, 12), "Giá cho toàn bộ số lượng", Soft, 8);
        var quantity = MakeInput(dialog, "QtyInp", new(16, -108), new(54, 22), "1", $"{count}", limit: 5);
        (price.IsWholeNumber, quantity.IsWholeNumber, quantity.IsInteractive) = (true, true, most > 1);
        price.SharesEscape = quantity.SharesEscape = true;
        Words(dialog, "QUnit", new(73, -108), new(40, 22), $"/{most}", Soft);
        if (listing == null)
        {
            Button("BtnRegStall", "Đăng bán", 138, 84, () =>
            {
                // Begins with the proposed price and the whole stack, so an input that cannot be
                // read leaves usable values.
                var added = new StallListing(slot, entry) { Price = proposed, Count = most };
                Read(added);
                _stall.Listings.Add(added);
            }).PressOnEnter(price, quantity);
            // Does nothing itself, because the shared wrapper below ends the question.
            Button("BtnCancelReg", "Hủy bỏ", 228, 84, () => { });
        }
        else
        {
            Button("BtnSaveP", "Lưu", 116, 64, () => Read(listing)).PressOnEnter(price, quantity);
            Button("BtnRemP", "Gỡ bỏ", 184, 64, () => _stall.Listings.Remove(listing));
            Button("BtnBackP", "Hủy", 252, 60, () => { });
        }

        TypeHere(price);

        // What does not read stays as it was.
        void Read(StallListing sold)
        {
            // Blank, zero, negative or overflowing text keeps the earlier price; 5,000,000,000,000
            // becomes 1,000,000,000,000.
            if (long.TryParse(Trimmed(price), out long typed) && typed > 0) sold.Price = Math.Min(typed, StallListing.HighestPrice);
            sold.Count = Math.Clamp(Number(quantity) ?? sold.Count, 1, most);
        }

        Button Button(string key, string label, float x, float width, Action act) =>
            MakeTz4Btn(dialog, key, new(x, -110), new(width, 24), label, () =>
            {
                // Has to run before EditStall, whose redraw clears the inputs that the action
                // reads.
                act();
                EditStall(() => _stallQuestion = null);
            }, fontSize: listing == null ? 10 : 9);
    }
}
