/*
 * Builds and runs the window that the menu button opens and closes: a draggable panel with a
 * header and a scrolling list, with one clickable row for each entry of MenuRows.
 * BuildMobileHudFromImage4 has BuildMainMenuPanel build it, hidden at first. ToggleMainMenuPanel
 * then shows it, moves it to the front and has RefreshMainMenuStates renew texts and colours. The
 * builder and the refresh share _menuDynamicRows, where a row has the same index as its entry in
 * MenuRows. A click on a row hides the panel first, then gives the player an order or toggles a
 * window by name.
 */
namespace Client;

// Everything that has no button of its own, in a list that the menu button opens.
public sealed partial class QelWorldHudUI
{
    /// <param name="Id">In the name of the row.</param>
    /// <param name="Icon">Its picture.</param>
    /// <param name="Label">What the player reads.</param>
    /// <param name="Window">What it opens; empty for a row that does something else.</param>
    /// <param name="IsLit">Whether what it stands for runs now.</param>
    /// <param name="Do">What it does in place of opening a window.</param>
    sealed record MenuRow(string Id, string Icon, string Label, string Window, Func<QelPlayerController, bool>? IsLit = null,
        Action<QelPlayerController>? Do = null);

    static readonly Color RowGround = new(0.105f, 0.135f, 0.125f, 0.96f), RowText = new(0.95f, 0.96f, 0.95f);
    static readonly Color LitRowGround = new(0.16f, 0.25f, 0.19f, 0.98f), LitRowText = new(0.74f, 1, 0.72f);
    static readonly ButtonTints RowTints = ButtonTints.Default with { Highlighted = new(1.38f, 1.44f, 1.38f), Pressed = new(0.85f, 0.9f, 0.85f) };

    /// <summary>
    /// The order here is the order on the screen. A row with an empty Window needs a Do, because
    /// the click falls back on ToggleWindow(Window) when Do is null. Window also goes to
    /// QelKeybindStore.WithKey when the label is refreshed. Rows without IsLit keep the plain
    /// colours.
    /// </summary>
    static readonly MenuRow[] MenuRows =
    [
        new("fn_ranking", "icon/item/etc/e070919_trophy.png", "Bảng xếp hạng", "ranking"),
        new("fn_action", "interface/underbar/ub_new_icon_action.png", "Hành động", "action"),
        new("fn_quest", "interface/underbar/ub_new_icon_quest.png", "Nhiệm vụ", "quest"),
        new("fn_party", "icon/action/icon_cha_party.png", "Tổ đội (P)", "party"),
        new("fn_ptm", "interface/underbar/ub_new_icon_ptm.png", "Ghép tổ đội (E)", "ptm"),
        new("fn_commu", "interface/underbar/ub_new_icon_commu.png", "Cộng đồng", "commu"),
        new("fn_guild", "interface/underbar/ub_new_icon_guild.png", "Bang hội", "guild"),
        new("fn_academy", "interface/underbar/ub_new_icon_apprenticeship.png", "Học viện", "academy"),
        new("fn_job", "interface/equipment/equip_slot_job_button.png", "Nghề nghiệp (J)", "job"),
        new("fn_fortress", "icon/etc/fortress_axe.png", "Công Thành Chiến", "fortress"),
        new("fn_alchemy", "interface/underbar/ub_new_icon_alchemy.png", "Giả kim thuật", "alchemy"),
        new("fn_stall", "interface/underbar/ub_new_icon_stall.png", "Gian hàng", "stall"),
        new("fn_stallnet", "interface/underbar/ub_new_icon_stallnet.png", "Tìm gian hàng (F)", "stallnet"),
        new("fn_pet_atk", "icon/action/cos_cmd_ai_attack.png", "Thú chiến đấu", "pet_attack"),
        new("fn_pet_grab", "icon/action/cos_cmd_inventory.png", "Thú nhặt đồ", "pet_grab"),
        new("fn_recover", "icon/action/icon_cha_helper.png", "Auto Bot", "recover", player => player.IsAutoPotionActive),
        new("fn_mall", "interface/underbar/ub_new_mall.png", "Cửa hàng vật phẩm", "mall"),
        new("fn_settings", "interface/underbar/ub_option_button.png", "Cài đặt (Tùy chọn)", "option"),
        new("act_autorun", "icon/action/icon_cha_run.png", "Tự chạy", "", player => player.IsAutoRunning, player => player.ToggleAutoRun()),
        new("act_follow", "icon/action/icon_cha_follow.png", "Đi theo", "", player => player.IsFollowingTarget,
            player => player.ToggleFollowTarget()),
    ];

    /// <summary>
    /// Filled by AddMenuRow, one pair for each entry of MenuRows and in the same order.
    /// RefreshMainMenuStates pairs the two by index, so a row added to the list in any other way
    /// would shift the colours and labels of those after it.
    /// </summary>
    readonly List<(Image Ground, TextBlock Label)> _menuDynamicRows = [];
    UiNode _mainMenuPanel = null!;

    /// <summary>
    /// Needs _hudRoot. The panel is put together while active and hidden as the last step, so the
    /// first call of ToggleMainMenuPanel shows it.
    /// </summary>
    void BuildMainMenuPanel()
    {
        var panel = _mainMenuPanel = UiNode.Hang(_hudRoot, "MainMenuPanel", Vector2.One, new(-142, -10), new(268, 440));
        panel.Add<Canvas>();
        panel.Add<Image>().Color = new(0.032f, 0.042f, 0.04f, 0.96f);
        AddGoldBorder(panel, new(0.58f, 0.54f, 0.42f, 0.94f));
        panel.Add<QelWindowBringToFront>().Configure(panel);

        var header = MakeBox(panel, "Header", new(0, 1), Vector2.One, default, new(0, 28), new(0.055f, 0.07f, 0.065f, 0.98f), stretchX: true);
        // The header is the handle, but the whole panel is what moves, hence Configure gets the
        // panel and not the header.
        header.Add<QelDraggableWindow>().Configure(panel);
        MakeBox(header, "Sep", default, new(1, 0), default, new(0, 1), new(0.32f, 0.34f, 0.3f, 0.9f), pivotY: 0, stretchX: true);
        var title = MakeText(header, "Title", new(10, -2), new(160, 24), 14, TextAlign.MiddleLeft, Color.White);
        (title.Text, title.IsBold) = ("Menu", true);
        var close = UiNode.Hang(header, "BtnClose", new(1, 0.5f), new(-5, 0), new(26));
        // The second picture is used only when the first can't be found. This sprite takes the
        // pointer, unlike the icons in the rows, which leave it to the row beneath them.
        AddQelSprite(close, UiSp("interface/ifcommon/com_windowclose.png") ?? UiSp("interface/ifcommon/com_d_windowclose.png"), Color.White,
            raycast: true);
        QelUiFactory.ApplyButtonSpriteState(AddClick(close, () => _mainMenuPanel.SetActive(false)), "interface/ifcommon/com_windowclose.ddj");
        BuildMenuList(panel);
        panel.SetActive(false);
    }

    /// <summary>
    /// Nests three layers: a masked view, a content node taller than it, and a column that stacks
    /// the lines in the content. The scroll view moves the content behind the mask.
    /// </summary>
    void BuildMenuList(UiNode panel)
    {
        // The 12 at the right leaves a strip for the slim bar, and the 30 at the top clears the
        // header, which is 28 high.
        var view = UiNode.Fill(panel, "MenuScroll", 3, 4, 12, 30);
        view.Add<Image>().Color = Color.Clear;
        view.Add<Mask>();
        // The height of 1200 is only a start, as the Fitter below takes it from the lines. With 20
        // rows of 34, a heading of 24, gaps of 1 and the padding, that is about 730, while the
        // view shows 440 - 4 - 30 = 406, so the list has to scroll.
        var list = new UiNode("Content", view) { Pivot = new(0.5f, 1), Size = new(0, 1200) };
        list.SetAnchors(new(0, 1), Vector2.One);
        var column = list.Add<Column>();
        (column.Padding, column.Spacing) = (new(3, 3, 2, 6), 1);
        column.ControlsWidth = true;
        column.ControlsHeight = true;
        column.ExpandsWidth = true;
        list.Add<Fitter>().FitsHeight = true;
        Label.Put(Line("Sec_Chức năng", 24), "  Chức năng",
            new(12, new(0.92f, 0.8f, 0.46f), TextAlign.MiddleLeft) { IsBold = true, Wraps = false });
        foreach (var entry in MenuRows) AddMenuRow(Line("Row_" + entry.Id, 34), entry);

        var scroll = view.Add<ScrollView>();
        (scroll.Content, scroll.WheelStep) = (list, 32);
        // From 10 to 4 short of the right edge, the bar is 6 wide and stays inside the strip of 12
        // that the view leaves free. Its top stops 32 down, below the header.
        AddSlimBar(panel, new(-10, 6), new(-4, -32), scroll, thumb: 20);

        UiNode Line(string name, float height)
        {
            var line = new UiNode(name, list);
            // Only the height is asked for here, since the column stretches each line to its own
            // width.
            line.Add<LayoutHints>().SetSize(new(-1, height));
            return line;
        }
    }

    /// <summary>
    /// Lays out one row and records its ground and label, which are the two things a refresh
    /// changes. The label starts 42 from the left, past the icon, which ends at 8 + 26 = 34.
    /// </summary>
    void AddMenuRow(UiNode row, MenuRow entry)
    {
        var ground = row.Add<Image>();
        ground.Color = RowGround;
        var sign = AddQelSprite(UiNode.Hang(row, "Icon", new(0, 0.5f), new(8, 0), new(26)), UiSp(entry.Icon), Color.White, false);
        sign.KeepsAspect = true;
        var text = Label.Put(UiNode.Fill(row, "Label", 42, 0, 6, 0), entry.Label, new(13, RowText, TextAlign.MiddleLeft) { Wraps = false });
        text.Node.Add<QelSkipLocalizationTag>();
        AddClick(row, () =>
        {
            // Hidden before the choice is carried out, so picking a row closes the menu whatever
            // the row does.
            _mainMenuPanel.SetActive(false);
            // Do wins over Window when a row has both. It goes through Order, so without a player
            // the click only closes the menu.
            if (entry.Do != null) Order(entry.Do);
            else ToggleWindow(entry.Window);
        }).Tints = RowTints;
        _menuDynamicRows.Add((ground, text));
    }

    /// <summary>
    /// The second test reads the state after the switch: when the panel has just been hidden there
    /// is nothing left to do. The refresh on opening makes the rows show what runs at that moment.
    /// </summary>
    public void ToggleMainMenuPanel()
    {
        _mainMenuPanel.SetActive(!_mainMenuPanel.IsActiveSelf);
        if (!_mainMenuPanel.IsActiveSelf) return;
        _mainMenuPanel.MoveToFront();
        RefreshMainMenuStates();
    }

    /// <summary>
    /// Needs the rows to be built, since it walks MenuRows and takes the row of the same index.
    /// </summary>
    void RefreshMainMenuStates()
    {
        for (int i = 0; i < MenuRows.Length; i++)
        {
            var (ground, label) = _menuDynamicRows[i];
            // Worked out from the label in the table and not from the text on the screen, so
            // nothing that an earlier refresh put there is carried on.
            label.Text = QelKeybindStore.WithKey(MenuRows[i].Label, MenuRows[i].Window);
            // A row without IsLit yields null here, which doesn't equal true, so it gets the plain
            // colours.
            bool isLit = MenuRows[i].IsLit?.Invoke(World.PlayerCtrl) == true;
            (ground.Color, label.Color) = isLit ? (LitRowGround, LitRowText) : (RowGround, RowText);
        }
    }
}
