/*
 * Holds the workbench and the frame that the benches are drawn into. Entered builds the rail of
 * modules once on the window itself, while RefreshAlchemy clears the content and draws everything
 * else anew from _bench, the picker and the question. Controls therefore change that state first
 * and then refresh. Before each draw CheckSlots removes what has left the bag, so a bench does not
 * show goods that are gone. A running fuse blocks the presses made through AlchPress, and Forget
 * puts an empty bench in place.
 */
namespace Client;

/// <summary>The workshop: two modules on a rail beside the window, and the benches of the first as tabs.</summary>
sealed partial class AlchemyWindow : FeatureWindow
{
    /// <summary>
    /// The order is bound to AlchemyTab: DrawAlchemyTabs casts the index to a tab and uses index +
    /// 1 in the picture's name, so an entry cannot be moved on its own.
    /// </summary>
    static readonly (string Title, string Hint)[] AlchemyTabs =
    [
        ("Dỡ bỏ / Phân tách (Disjoint)", "Dùng Đơn Dược Phân Ly (Void Rondo) tách phụ phẩm quái vật thành 4 Nguyên Tố (Đất, Nước, Lửa, Gió)."),
        ("Tháo rời / Phân giải (Dismantle)", "• Trang bị: Dùng Đơn Dược Phá Hủy thu hồi 4 Nguyên Tố + Đá/Tấm lót cùng bậc."),
        ("Sản xuất Đá từ Tấm lót (Manufacture)",
            "Kết hợp Tấm Lót Bích Ngọc / Hồng Ngọc cùng đủ 4 Nguyên Tố (Đất, Nước, Lửa, Gió) để luyện thành Đá Luyện Kim / "
                + "Đá Thuộc Tính (100%)."),
        ("Tăng cường (Strengthening)",
            "• Cấp 1–8: LKD B • Cấp 8–11: LKD chuyên cấp (có số 8/9/10/11) • Cấp 12–15: LKD Enhancer (+15)\n"
                + "• Hỗ trợ: Bột May Mắn / Bột Hảo Hạng (+30%) / Chất Xúc Tác 100% / Đá Bảo Hộ D12+ / Đá Luyện Kim / Đá Thuộc Tính / "
                + "LKD Cao Cấp (+1/+2)."),
    ];

    /// <summary>
    /// Index 1 is the socket module, which the rail and the tinting both test for. The title at
    /// index 0 is also the text by which the window's title block is found.
    /// </summary>
    static readonly (string Title, string Hint)[] AlchemyModules =
    [
        ("Giả Kim Thuật", "Hệ thống Giả Kim Thuật gồm 4 thẻ:\n• Dỡ bỏ (Búa): Dùng Đơn Dược Phân Ly tách phụ phẩm quái thành 4 Nguyên Tố\n"
            + "• Tháo rời (Mũi tên): Dùng Đơn Dược Phá Hủy để thu hồi Nguyên Tố và Đá cùng bậc\n"
            + "• Sản xuất (Ngôi sao): Hợp Tấm Lót Bích Ngọc / Hồng Ngọc + 4 Nguyên Tố (hoặc Công thức)\n"
            + "• Tăng cường (Luyện kim): Dùng Luyện Kim Dược, Bột May Mắn, Đá Luyện Kim, Đá Thuộc Tính, LKD Cao Cấp (+1/+2)"),
        ("Khảm Kim Thuật", "Hệ thống Khảm Kim Thuật: Tạo lỗ (tối đa 3 lỗ: 100%/75%/50% bằng Đá Khắc Lỗ), khảm Đá Khảm vào Vũ khí / Giáp trụ, "
            + "và Xóa bỏ lỗ bằng Đơn Dược Phá Khảm."),
    ];

    /// <summary>
    /// Filled by AttachAlchemyLeftSideRail and then tinted by each refresh, so the rail must be
    /// built before the first one; its size has to match AlchemyModules.
    /// </summary>
    readonly Image[] _alchSideMedallionImgs = new Image[2];

    /// <summary>
    /// Replaced as a whole by Forget. The lambdas read this field when they run, so they reach the
    /// new bench and not the one of their draw.
    /// </summary>
    Workbench _bench = new();
    /// <summary>
    /// Stays null if no text in the window matches, and the refresh then leaves the title alone.
    /// </summary>
    TextBlock? _alchWinTitleText;
    /// <summary>
    /// Made anew by each refresh, and the draw methods put their nodes into it, so they can only
    /// run after it has been set there.
    /// </summary>
    UiNode _alchPanel = null!;

    protected override void Entered() => AttachAlchemyLeftSideRail();
    public override void Opened() => _owner.SetWindowOpen("inv", true);
    /// <summary>
    /// The single "|" is needed: it runs both drops, where "||" would leave the picker open
    /// whenever a question was closed.
    /// </summary>
    public override bool DropQuestion() => Drop(ref _alchQuestion) | Drop(ref _alchPicker);

    void AttachAlchemyLeftSideRail()
    {
        var texts = new List<TextBlock>();
        // The title is found by its exact text, so this must happen before RefreshAlchemy writes
        // another title over it.
        Window.Collect(texts);
        _alchWinTitleText = texts.Find(text => text.Text == AlchemyModules[0].Title);
        Window.Need<QelMobileWindowFitter>().SetLeftRailExtraWidth(36);
        var ground = Pic(Window, "AlchMenuBg", new(-16, -56), new(22, 122), "interface/alchemy/alcm_menu_bg.png", new(0.08f, 0.08f, 0.09f),
            takesHits: false);
        ground.MoveToBack();
        for (int i = 0; i < AlchemyModules.Length; i++)
        {
            var (title, hint) = AlchemyModules[i];
            string picture = $"interface/alchemy/alcm_menu_button{i + 1}";
            // The medallions are 44 apart, at y -68 and -112, to the left of the window's edge.
            var medallion = Pic(Window, "AlchLeftBtn_" + i, new(-36, -68 - 44 * i), new(40, 40), picture + ".png");
            _alchSideMedallionImgs[i] = medallion.Need<Image>();
            // Copied into a local because the press runs after the loop, when the shared counter i
            // has already reached 2.
            bool isSockets = i == 1;
            QelUiFactory.ApplyButtonSpriteState(AlchPress(medallion, () => SwitchBench(() => _bench.IsSockets = isSockets)), picture + ".ddj");
            Hint(medallion, () => title, () => hint);
        }
    }

    /// <summary>While something fuses, the workshop's controls are silent.</summary>
    Button AlchPress(UiNode node, Action what)
    {
        var button = node.Add<Button>();
        // The fuse is tested at the press and not when the button is made, so buttons drawn before
        // a fuse began fall silent too.
        button.Clicked += () =>
        {
            if (_fuse.IsRunning) return;
            QelAudioManager.Instance.PlayUiClick();
            what();
        };
        return button;
    }

    /// <summary>
    /// For a change of module or tab, where the old picker, question and result no longer belong.
    /// The change runs first because the test for recipes looks at the new tab.
    /// </summary>
    void SwitchBench(Action change)
    {
        change();
        if (_bench.Tab != AlchemyTab.Manufacture) _bench.ShowsRecipes = false;
        (_alchPicker, _alchQuestion) = (AlchemyPicker.None, null);
        ForgetOutcome();
        RefreshAlchemy();
    }

    /// <summary>
    /// The empty text is what the draw methods take as having no result to show.
    /// </summary>
    void ForgetOutcome() => (_alchLastOutcome, _alchLastResult) = (0, "");

    /// <summary>
    /// Redraws the whole content, and does nothing at all without a character. The state has to be
    /// changed before the call, since nothing is kept from the previous draw but the fields.
    /// </summary>
    public void RefreshAlchemy()
    {
        if (CharData is not { } ch) return;
        Clear(Content);
        ForgetAlchemyPictures();
        // Comes before any drawing, for it may clear slots of the bench, the question and the
        // fuse.
        CheckSlots(ch);
        if (_alchWinTitleText != null) _alchWinTitleText.Text = QelLocalization.TranslateUiText(AlchemyTitle);
        // Reads as (i == 1) == IsSockets: in the first module index 0 gives false == false and is
        // white, while index 1 is dimmed.
        for (int i = 0; i < _alchSideMedallionImgs.Length; i++)
            _alchSideMedallionImgs[i].Color = i == 1 == _bench.IsSockets ? Color.White : new(0.66f, 0.66f, 0.72f, 0.92f);

        if (!_bench.IsSockets) DrawAlchemyTabs();
        // With tabs the panel starts 24 lower and is 24 shorter, so its lower edge stays put: 2 +
        // 370 and 26 + 346 are both 372.
        _alchPanel = Band(Content, "AlchMainBox", _bench.IsSockets ? -2 : -26, _bench.IsSockets ? 370 : 346, new(0.082f, 0.082f, 0.086f, 0.98f),
            new(0.56f, 0.52f, 0.42f, 0.94f));
        Stone(_alchPanel, "StoneTile", 0, new(1, 1, 1, 0.96f));
        TakesDrops(_alchPanel);
        // The recipe page stands alone: it gets no fuse bar, picker or question from here.
        if (!_bench.IsSockets && _bench.Tab == AlchemyTab.Manufacture && _bench.ShowsRecipes) DrawRecipeBench(ch);
        else
        {
            if (_bench.IsSockets) DrawSockets(ch);
            else if (_bench.Tab == AlchemyTab.Disjoint) DrawDisjoining(ch);
            else if (_bench.Tab == AlchemyTab.Dismantle) DrawDismantling(ch);
            else if (_bench.Tab == AlchemyTab.Manufacture) DrawManufacture(ch);
            else DrawStrengthening(ch);
            DrawFuseBar();
            if (_alchPicker != AlchemyPicker.None) DrawPicker(ch);
            if (_alchQuestion != null) DrawAlchemyQuestion();
        }
        TickAlchemyPictures();   // a picture without its frame would be a white square
        QelLocalization.MarkUiDirty();
    }

    /// <summary>
    /// Sockets are tested before the tab, because the tab keeps a value in that module as well. The
    /// recipe arm must stand before the plain Manufacture arm, which would otherwise take its case.
    /// </summary>
    string AlchemyTitle => _bench.IsSockets ? "Khảm Kim Thuật" : _bench.Tab switch
    {
        AlchemyTab.Disjoint => "Giả Kim Thuật — Dỡ bỏ",
        AlchemyTab.Dismantle => "Giả Kim Thuật — Tháo rời",
        AlchemyTab.Manufacture when _bench.ShowsRecipes => "Giả Kim Thuật — Công thức",
        AlchemyTab.Manufacture => "Giả Kim Thuật — Sản xuất",
        _ => "Giả Kim Thuật — Tăng cường",
    };

    void DrawAlchemyTabs()
    {
        for (int i = 0; i < AlchemyTabs.Length; i++)
        {
            var (title, hint) = AlchemyTabs[i];
            // A fresh local for each turn, so each press switches to its own tab and not to the
            // counter's last value.
            var tab = (AlchemyTab)i;
            var node = Pic(Content, "AlchIconTab_" + i, new(6 + 50 * i, -2), new(48, 24),
                $"interface/alchemy/alcm_tabbutton{i + 1}_{(tab == _bench.Tab ? "on" : "off")}.png");
            AlchPress(node, () => SwitchBench(() => _bench.Tab = tab));
            Hint(node, () => title, () => hint);
        }
        if (_bench.Tab == AlchemyTab.Manufacture)
            MakeTz4Btn(Content, "BtnAlchToggleRecipe", new(210, -3), new(150, 22),
                _bench.ShowsRecipes ? "◀ Tấm lót TZ4" : "Công thức MK ▶", () =>
            {
                // This button is not made by AlchPress, so it has to keep quiet during a fuse by
                // its own test.
                if (_fuse.IsRunning) return;
                (_bench.ShowsRecipes, _alchPicker) = (!_bench.ShowsRecipes, AlchemyPicker.None);
                RefreshAlchemy();
            }, new(1, 0.94f, 0.66f), 9);
    }

    /// <summary>A question about something that has left the bag is over.</summary>
    void CheckSlots(QelSavedCharacter ch)
    {
        // The fuse is checked first, and stops with a message if something it uses is no longer
        // there.
        if (_fuse.StopWithout(IsHere)) Tell("Quá trình luyện kim đã bị hủy bỏ.");
        // What the question is about is collected before Tidy, which may empty those very slots;
        // afterwards the bench could no longer say what had been asked for.
        var asked = _alchQuestion == null ? [] : _bench.UsedFor(_alchQuestion.Action);
        _bench.Tidy(ch.inventory);
        if (AlchemyFuse.IsGone(asked, IsHere)) _alchQuestion = null;
    }

    /// <summary>
    /// Reads CharData without a test for null, so it may only be called while there is a character,
    /// as RefreshAlchemy ensures for CheckSlots.
    /// </summary>
    bool IsHere(QelInvItemEntry entry) => _bench.IsHere(CharData.inventory, entry);

    /// <summary>
    /// The bench decides what fits. The attribute lets callers use the item without a null test
    /// after a true answer.
    /// </summary>
    bool IsValidEquip([NotNullWhen(true)] QelGameItemDef? item) => _bench.FitsGear(item);

    /// <summary>
    /// A new bench drops all laid pieces and switches at once; the fuse and the last result live
    /// outside it and are reset separately.
    /// </summary>
    public override void Forget()
    {
        base.Forget();
        _bench = new();
        _fuse.Stop();
        ForgetOutcome();
    }

    /// <summary>The stone frame at the top, with what the bench is for and what it would do.</summary>
    UiNode InstructionBox(float height, float x, float width, string instruction, string detail, float detailY)
    {
        var box = Box(_alchPanel, "TopInstrBox", new(11, -12), new(343, height), new(0.072f, 0.072f, 0.076f, 0.96f));
        AddGoldBorder(box, new(0.56f, 0.54f, 0.48f, 0.94f));
        box.Need<Image>().TakesHits = false;
        Stone(box, "SubTile", 3, new(0.82f, 0.82f, 0.84f, 0.85f));
        AddRim(box, "InnerRim");
        WriteInstructions(box, x, width, instruction, detail, detailY);
        return box;
    }

    static void AddRim(UiNode box, string name)
    {
        var rim = UiNode.Fill(box, name, 3, 3, 3, 3);
        var ground = rim.Add<Image>();
        (ground.Color, ground.TakesHits) = (new(0, 0, 0, 0.001f), false);
        AddGoldBorder(rim, new(0.32f, 0.31f, 0.28f, 0.85f));
    }

    /// <summary>
    /// detailY is the negative offset of the detail text from the top and divides the box in two.
    /// With height 142 and -66 the instruction gets 52 and ends at 63, and the detail gets 142 - 66
    /// - 4 = 72, ending 4 above the bottom. Moving it makes one text smaller and the other larger.
    /// </summary>
    void WriteInstructions(UiNode box, float x, float width, string instruction, string detail, float detailY)
    {
        var text = Words(box, "InstrTxt", new(x, -11), new(width, -detailY - 14), instruction, new(0.92f, 0.91f, 0.87f), 10, TextAlign.UpperLeft);
        (text.LineSpacing, text.BestFit) = (1.18f, (8, 10));
        // The line break is added only when both parts have text, so neither stands beside an
        // empty line.
        string all = detail + (_alchLastResult.Length > 0 && detail.Length > 0 ? "\n" : "") + _alchLastResult;
        if (all.Length == 0) return;
        text = Words(box, "DetailTxt", new(14, detailY), new(310, box.Size.Y + detailY - 4), all, new(0.86f, 0.88f, 0.92f), 10, TextAlign.UpperLeft);
        (text.LineSpacing, text.BestFit) = (1.15f, (8, 10));
    }
}
