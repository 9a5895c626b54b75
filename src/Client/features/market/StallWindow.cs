/*
 * Keeps the hero's stall together with its window and the booth seen in the world. The state lives
 * in _stall, the two editing flags and _stallQuestion; handlers change it, mostly through
 * EditStall, and RefreshStall then clears Content and draws everything again. Text being typed is
 * read back before that clearing. RefreshStallBoothVisual brings the booth and its sign into step,
 * and Tick decides what happens to them when the window is hidden or the keeper dies. Colour and
 * booth are stored on the character, not on the stall.
 */
namespace Client;

/// <summary>The player's own stall: ten places, a name, a greeting, a booth and a sign over the keeper's head.</summary>
sealed partial class StallWindow : FeatureWindow
{
    const string StallArt = "interface/stall/";

    Stall _stall = new();
    /// <summary>
    /// The title flag has an effect only while the stall is closed; the greeting flag works in both
    /// states.
    /// </summary>
    bool _stallEditingTitle, _stallEditingGreeting;

    /// <summary>
    /// An empty title falls back to the name made from the keeper's, or to the general one when
    /// there is no character.
    /// </summary>
    public string PersonalStallTitle => _stall.TitleOf(CharData?.characterName);
    string StallGreeting => _stall.Greeting ?? QelLocalization.TranslateUiText("Chào mừng quý khách ghé thăm gian hàng!");

    /// <summary>What lies on it, as the market shows it.</summary>
    public List<MarketOffer> OffersOf(QelSavedCharacter ch) => _stall.Offers(ch, World.CurrentCity?.name ?? "");

    /// <summary>
    /// Drops listings, talk, title and greeting together, since all of them live in the Stall
    /// object.
    /// </summary>
    public override void Forget() => (_stall, _stallQuestion) = (new(), null);
    public override bool DropQuestion() => Drop(ref _stallQuestion);
    public override bool MayOpen() => CanOpenPersonalStall();

    public override void Opened()
    {
        // Things are laid out by dragging them from the bag, so its window comes along.
        _owner.SetWindowOpen("inv", true);
        RefreshStallBoothVisual();
    }

    /// <summary>
    /// Closing the window also ends the sale, but listings, title and greeting stay for the next
    /// opening.
    /// </summary>
    public override void Closed() => DeactivatePersonalStallVisual();

    /// <summary>Nobody keeps a stall while dead or in a job's suit.</summary>
    bool CanOpenPersonalStall()
    {
        // Without a character the answer is no and nothing is told; the other two refusals give
        // their reason through Decline.
        if (CharData is not { } ch) return false;
        if (World.Stats.IsDead) return Decline("Không thể mở gian hàng khi nhân vật đã gục ngã!");
        return ch.jobSuitId < 1 || Decline("Không thể mở gian hàng khi đang mặc trang phục nghề nghiệp!");
    }

    public void RefreshStallBoothVisual()
    {
        // With the window hidden and the stall closed this does nothing, so a late call cannot put
        // a booth up again.
        if (CharData is { } ch && (_stall.IsOpen || Window.IsActive))
            World.PlayerCtrl.SyncPersonalStallVisuals(true, _stall.IsOpen, PersonalStallTitle, ch.stallBoothItemId, ch.stallColorIndex);
    }

    void DeactivatePersonalStallVisual()
    {
        // Stops the sale even when no booth stands; the check below guards just the call to the
        // player's visuals.
        _stall.Close();
        (_stallEditingTitle, _stallEditingGreeting, _stallQuestion) = (false, false, null);
        if (CharData != null && World.PlayerCtrl.IsInPersonalStall)   // all windows begin closed, before anybody plays
            World.PlayerCtrl.SyncPersonalStallVisuals(false, false, "", 0, 0);
    }

    /// <summary>
    /// The stall ends when its window is closed, and with its keeper. While it sells, other windows may take its place for a while: it comes back
    /// after them.
    /// </summary>
    public override void Tick()
    {
        // The order of the checks matters. Death ends the stall even with its window showing. A
        // showing window needs nothing more. A hidden one loses the booth unless the stall is
        // selling and the window has given way to another. In that last case, say when the bag
        // covered it on a small screen, the window returns once no fitted window is open.
        if (!World.PlayerCtrl.IsInPersonalStall) return;
        if (World.Stats.IsDead) SetOpen("stall", false);
        else if (Window.IsActive) return;
        else if (!_stall.IsOpen || !Window.Need<QelMobileWindowFitter>().HasGivenWay) DeactivatePersonalStallVisual();
        else if (!QelMobileWindowFitter.IsAnyOpen) SetOpen("stall", true);
    }

    public void RefreshStall()
    {
        if (CharData is not { } ch) return;
        // What is being typed stays when something is put on the stall meanwhile.
        if (_stallEditingTitle) _readStallTitle?.Invoke();
        // Both reads come before Clear, which removes the inputs they use. The flags are tested
        // because a handler that ends editing has already read its input.
        if (_stallEditingGreeting) _readStallGreeting?.Invoke();
        Clear(Content);
        // Talk never becomes empty again once a line is in it, so this hint appears once for each
        // new Stall.
        if (_stall.Talk.Count == 0)
            _stall.Say($"[Hệ thống] Kéo vật phẩm từ Túi đồ ({QelKeybindStore.LabelOf("inv")}) thả vào ô trống để đăng bán, "
                + "sau đó nhấn 'Mở gian hàng'.");
        // Comes before any drawing, so that slots, total and dialog agree with the bag: of 5 laid
        // out with 3 left in the stack, 3 are shown.
        _stall.Count(ch);
        if (_stallQuestion is { } asked && !ch.inventory.Contains(asked.Entry)) _stallQuestion = null;

        var frame = Box(Content, "StallFrm", default, new(450, 458), new(0.055f, 0.06f, 0.072f, 0.96f));
        Stone(frame, "BgB", 8, Color.White);
        AddInnerFrame(frame);
        DrawStallTitle(frame);
        DrawStallLooks(frame, ch);
        var display = Box(frame, "StallDisplay", new(11, -67), new(428, 230), new(0.04f, 0.045f, 0.055f, 0.9f));
        QelWorldWindowsUI.AddEdgeFrame(display, "interface/equipment/equip_window", 7);
        // Empty places are drawn too, since they are what things are dropped on.
        for (int i = 0; i < Stall.Places; i++) DrawStallSlot(display, ch, i);
        DrawGreeting(frame);
        DrawStallChat(frame, ch);
        if (_stallQuestion != null) DrawStallQuestion(frame);
    }

    void DrawStallTitle(UiNode frame)
    {
        if (_stallEditingTitle && !_stall.IsOpen)
        {
            var input = MakeInput(frame, "StallTitleInp", new(41, -10), new(308, 28), "Nhập tên Gian hàng...", PersonalStallTitle,
                StallArt + "stl_slot_01.png", 40);
            _readStallTitle = () =>
            {
                string typed = Trimmed(input);
                // An emptied input stores an empty title, and that means the usual name again.
                // Text left unchanged is not stored, so a usual name is not frozen into Title.
                if (typed != PersonalStallTitle) _stall.Title = typed;   // the usual one follows the language
            };
        }
        else
        {
            // Without this, a later read would go to an input that has been cleared away.
            _readStallTitle = null;
            var slot = Pic(frame, "TitleSlot", new(41, -10), new(308, 28), StallArt + "stl_slot_01.png");
            Typed(Words(slot, "Txt", new(10, -4), new(288, 20), "", new(1, 0.95f, 0.72f), 11, bold: true), PersonalStallTitle);
            if (!_stall.IsOpen) Press(slot, () => WriteTitle(true));
        }
        SignButton(frame, "BtnTitleIcon", -10, "stl_titlebutton", "Đổi Tên Gian hàng",
            "Nhấn để nhập hoặc lưu tên gian hàng hiển thị trên đầu nhân vật.", () =>
        {
            if (_stall.IsOpen)
            {
                Tell("Hãy nhấn 'Sửa đổi' trước khi đổi Tên gian hàng!");
                return;
            }
            // Stores the text while the input still exists; WriteTitle then turns editing on or
            // off and redraws. When editing has not begun, there is nothing to read.
            _readStallTitle?.Invoke();
            WriteTitle(!_stallEditingTitle);
            RefreshStallBoothVisual();
        });
        MakeTz4Btn(frame, "BtnTradingState", new(354, -12), new(85, 24), _stall.IsOpen ? "Sửa đổi" : "Mở gian hàng", SwitchStall, fontSize: 9);

        void WriteTitle(bool begins)
        {
            EditStall(() => _stallEditingTitle = begins);
            // Comes after the redraw, because that is what creates the input.
            TypeIn(Content, "StallTitleInp");
        }
    }

    void SignButton(UiNode frame, string name, float y, string picture, string title, string about, Action act)
    {
        var button = Pic(frame, name, new(11, y), new(28, 28), $"{StallArt}{picture}.png");
        // The same picture name serves twice, as .png for the drawn picture and as .ddj for the
        // button's states.
        QelUiFactory.ApplyButtonSpriteState(Press(button, act), $"{StallArt}{picture}.ddj");
        Hint(button, () => title, () => about);
    }

    /// <summary>
    /// The change comes first, so the refresh already sees the new flags. A change that ends
    /// editing therefore keeps the refresh from reading that input, and the caller must read it
    /// beforehand.
    /// </summary>
    void EditStall(Action change)
    {
        change();
        RefreshStall();
    }

    void DrawStallLooks(UiNode frame, QelSavedCharacter ch)
    {
        MakeTabBtn(frame, "StTabSale", new(11, -42), new(88, 24), "Bày bán", true, () => { }, StallArt + "stl_sale_tab_on.png",
            StallArt + "stl_sale_tab_off.png", 10);
        var colors = QelPlayerController.AuthenticStallSignColors;
        for (int i = 0; i < colors.Length; i++)
        {
            // The handlers need their own copy, since the loop variable would have reached
            // colors.Length by the time of a click.
            int index = i;
            // An index beyond the colours marks the last swatch, and a negative one the first; the
            // character's own value is left as it is.
            bool isOn = i == Math.Clamp(ch.stallColorIndex, 0, colors.Length - 1);
            var light = Color.Lerp(colors[i], Color.White, 0.25f);
            // Swatches stand 19 apart from x 104, so eight end at 255, just before the booth
            // button at 260. A ninth would run into it.
            var swatch = Pic(frame, "StCol_" + i, new(104 + 19 * i, -45), new(18, 18),
                StallArt + (isOn ? "stl_color_select.png" : "stl_color_none.png"), colors[i], light);
            Press(swatch, () =>
            {
                ch.stallColorIndex = index;
                StallLooksChanged();
            });
            Hint(swatch, () => $"Màu biển hiệu #{index + 1}", () => "Chọn màu sắc cho bảng hiệu Gian hàng hiển thị trên đầu nhân vật.");
        }
        DrawBoothChoice(frame, ch);
        var state = Pic(frame, "OwnerState", new(343, -42), new(96, 24), StallArt + "stl_slot_04.png", takesHits: false);
        Icon(state, "StIc", new(4, -2), new(20, 20), UiSp(StallArt + (_stall.IsOpen ? "stl_condition_icon_01.png" : "stl_condition_icon_02.png")));
        Words(state, "StTxt", new(26, -4), new(66, 16), _stall.IsOpen ? "Đang bán" : "Đang sửa",
            _stall.IsOpen ? new(0.58f, 1, 0.66f) : new(1, 0.86f, 0.5f), 10, TextAlign.MiddleCentre, bold: true);
    }

    /// <summary>
    /// Expects the character to be changed already: it saves that choice first, then shows it on
    /// the booth and in the open windows.
    /// </summary>
    void StallLooksChanged()
    {
        QelSaveProfileStore.Save();
        RefreshStallBoothVisual();
        MenuFeatures.RefreshOpenWindows();   // a name that is being typed stays
    }

    /// <summary>The wooden booth, which everybody has, and those in the bag.</summary>
    void DrawBoothChoice(UiNode frame, QelSavedCharacter ch)
    {
        // Id 0 stands for the wooden booth. The others follow in bag order, and a booth held twice
        // is listed once.
        var booths = new List<int> { 0 };
        foreach (var entry in ch.inventory) if (ItemOf(entry)?.slot == "booth" && !booths.Contains(entry.itemId)) booths.Add(entry.itemId);
        // A chosen booth that is no longer in the bag falls back to wood. This also ensures that
        // the cycling below finds the current id in the list.
        if (!booths.Contains(ch.stallBoothItemId)) ch.stallBoothItemId = 0;
        var booth = QelWorldDatabase.Instance.GetItem(ch.stallBoothItemId);
        // The short label depends on a fragment of the item code, and the first match wins. A
        // booth with none of the three gets the last label.
        string name = booth == null ? "Quầy Gỗ"
            : booth.code.Has("MANGYANG") ? "Quầy Mang"
            : booth.code.Has("BIGEYE") ? "Quầy Mắt"
            : booth.code.Has("EARTH") ? "Quầy Địa"
            : "Quầy Quỷ";
        var button = MakeTz4Btn(frame, "BtnBoothSkin", new(260, -42), new(79, 24), name, () =>
        {
            if (booths.Count < 2)
            {
                Tell("Đang dùng Quầy Gỗ mặc định. Mua thêm 4 Quầy 3D hoạt ảnh tại Item Mall -> Thời trang!");
                return;
            }
            // Goes round the list: with ids 0, 7 and 9, a click at 9 computes (2 + 1) % 3 = 0 and
            // returns to wood.
            ch.stallBoothItemId = booths[(booths.IndexOf(ch.stallBoothItemId) + 1) % booths.Count];
            StallLooksChanged();
            Tell(QelWorldDatabase.Instance.GetItem(ch.stallBoothItemId) is { } next
                ? $"Đã đổi sang [{next.name}]!" : "Đã chuyển về Quầy Gỗ mặc định.");
        }, fontSize: 9);
        Hint(button.Rect, () => booth?.name ?? "Quầy Gian hàng Gỗ (Mặc định)", () => booths.Count < 2
            ? $"Quầy gỗ Vantorra chuẩn TZ4. Bạn có thể mua thêm 4 Quầy thú hoạt ảnh 3D trong Item Mall ({QelKeybindStore.LabelOf("mall")})."
            : $"Nhấp để đổi mẫu Quầy 3D ({booths.Count} mẫu khả dụng).");
    }
}
