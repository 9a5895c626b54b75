namespace Client;

/// <summary>The benches of the workshop.</summary>
enum AlchemyTab { Disjoint, Dismantle, Manufacture, Strengthen }

// The workshop: two modules on a rail beside the window, and the benches of the first as tabs. Slots hold things of the bag, never their places:
// the bag may shift at any time.
public sealed partial class QelMenuFeatureWindowsUI
{
    static readonly (string Title, string Hint)[] AlchemyTabs =
    [
        ("Dỡ bỏ / Phân tách (Disjoint)", "Dùng Đơn Dược Phân Ly (Void Rondo) tách phụ phẩm quái vật thành 4 Nguyên Tố (Đất, Nước, Lửa, Gió)."),
        ("Tháo rời / Phân giải (Dismantle)", "• Trang bị: Dùng Đơn Dược Phá Hủy thu hồi 4 Nguyên Tố, có khi cả Đá/Tấm lót cùng bậc."),
        ("Sản xuất Đá từ Tấm lót (Manufacture)",
            "Kết hợp Tấm Lót Bích Ngọc / Hồng Ngọc cùng đủ 4 Nguyên Tố (Đất, Nước, Lửa, Gió) để luyện thành Đá Luyện Kim / Đá Thuộc Tính (100%)."),
        ("Tăng cường (Strengthening)",
            "• Hỗ trợ: Bột May Mắn / Bột Hảo Hạng (+30%) / Chất Xúc Tác 100% / Đá Luyện Kim / Đá Thuộc Tính / LKD Cao Cấp (+1/+2)."),
    ];

    static readonly (string Title, string Hint)[] AlchemyModules =
    [
        ("Giả Kim Thuật", "Hệ thống Giả Kim Thuật gồm 4 thẻ:\n• Dỡ bỏ (Búa): Dùng Đơn Dược Phân Ly tách phụ phẩm quái thành 4 Nguyên Tố\n"
            + "• Tháo rời (Mũi tên): Dùng Đơn Dược Phá Hủy để thu hồi Nguyên Tố và Đá cùng bậc\n"
            + "• Sản xuất (Ngôi sao): Hợp Tấm Lót Bích Ngọc / Hồng Ngọc + 4 Nguyên Tố (hoặc Công thức)\n"
            + "• Tăng cường (Luyện kim): Dùng Luyện Kim Dược, Bột May Mắn, Đá Luyện Kim, Đá Thuộc Tính, LKD Cao Cấp (+1/+2)"),
        ("Khảm Kim Thuật", "Hệ thống Khảm Kim Thuật: Tạo lỗ (tối đa 3 lỗ: 100%/75%/50% bằng Đá Khắc Lỗ), khảm Đá Khảm vào Vũ khí / Giáp trụ, "
            + "và Xóa bỏ lỗ bằng Đơn Dược Phá Khảm."),
    ];

    UiNode _alchContent = null!;
    readonly Image[] _alchSideMedallionImgs = new Image[2];

    QelInvItemEntry? _alchEquip, _alchMat, _alchTablet, _alchStone, _alchElixir, _alchSocketStone;
    bool _alchIsSockets, _alchCraftRecipeMode;
    AlchemyTab _alchTab = AlchemyTab.Strengthen;
    TextBlock? _alchWinTitleText;
    UiNode _alchPanel = null!;

    public bool IsAlchemyWindowOpen => IsOpen("alchemy");

    void AttachAlchemyLeftSideRail()
    {
        var window = WindowOf("alchemy");
        var texts = new List<TextBlock>();
        window.Collect(texts);
        _alchWinTitleText = texts.Find(text => text.Text == AlchemyModules[0].Title);
        window.Need<QelMobileWindowFitter>().SetLeftRailExtraWidth(36);
        var ground = Pic(window, "AlchMenuBg", new(-16, -56), new(22, 122), "interface/alchemy/alcm_menu_bg.png", new(0.08f, 0.08f, 0.09f),
            takesHits: false);
        ground.MoveToBack();
        for (int i = 0; i < AlchemyModules.Length; i++)
        {
            var (title, hint) = AlchemyModules[i];
            string picture = $"interface/alchemy/alcm_menu_button{i + 1}";
            var medallion = Pic(window, "AlchLeftBtn_" + i, new(-36, -68 - 44 * i), new(40, 40), picture + ".png");
            _alchSideMedallionImgs[i] = medallion.Need<Image>();
            bool isSockets = i == 1;
            QelUiFactory.ApplyButtonSpriteState(AlchPress(medallion, () => SwitchBench(() => _alchIsSockets = isSockets)), picture + ".ddj");
            Hint(medallion, () => title, () => hint);
        }
    }

    /// <summary>While something fuses, the workshop's controls are silent.</summary>
    Button AlchPress(UiNode node, Action what)
    {
        var button = node.Add<Button>();
        button.Clicked += () =>
        {
            if (_alchFusing) return;
            QelAudioManager.Instance.PlayUiClick();
            what();
        };
        return button;
    }

    void SwitchBench(Action change)
    {
        change();
        if (_alchTab != AlchemyTab.Manufacture) _alchCraftRecipeMode = false;
        else _alchTablet ??= CharData?.inventory.Find(entry => QelWorldManager.IsManufactureTablet(ItemOf(entry)));
        (_alchPicker, _alchQuestion) = (AlchemyPicker.None, null);
        ForgetOutcome();
        RefreshAlchemy();
    }

    void ForgetOutcome() => (_alchLastOutcome, _alchLastResult) = (0, "");

    void RefreshAlchemy()
    {
        if (CharData is not { } ch || !_alchContent) return;
        Clear(_alchContent);
        ForgetAlchemyPictures();
        CheckSlots(ch);
        if (_alchWinTitleText != null) _alchWinTitleText.Text = QelLocalization.TranslateUiText(AlchemyTitle);
        for (int i = 0; i < _alchSideMedallionImgs.Length; i++)
            _alchSideMedallionImgs[i].Color = i == 1 == _alchIsSockets ? Color.White : new(0.66f, 0.66f, 0.72f, 0.92f);

        if (!_alchIsSockets) DrawAlchemyTabs();
        _alchPanel = Band(_alchContent, "AlchMainBox", _alchIsSockets ? -2 : -26, _alchIsSockets ? 370 : 346, new(0.082f, 0.082f, 0.086f, 0.98f),
            new(0.56f, 0.52f, 0.42f, 0.94f));
        Stone(_alchPanel, "StoneTile", 0, new(1, 1, 1, 0.96f));
        TakesDrops(_alchPanel);
        if (!_alchIsSockets && _alchTab == AlchemyTab.Manufacture && _alchCraftRecipeMode) DrawRecipeBench(ch);
        else
        {
            if (_alchIsSockets) DrawSockets(ch);
            else if (_alchTab == AlchemyTab.Disjoint) DrawDisjoining(ch);
            else if (_alchTab == AlchemyTab.Dismantle) DrawDismantling(ch);
            else if (_alchTab == AlchemyTab.Manufacture) DrawManufacture(ch);
            else DrawStrengthening(ch);
            DrawFuseBar();
            if (_alchPicker != AlchemyPicker.None) DrawPicker(ch);
            if (_alchQuestion != null) DrawAlchemyQuestion();
        }
        TickAlchemyPictures();   // a picture without its frame would be a white square
        QelLocalization.MarkUiDirty();
    }

    string AlchemyTitle => _alchIsSockets ? "Khảm Kim Thuật" : _alchTab switch
    {
        AlchemyTab.Disjoint => "Giả Kim Thuật — Dỡ bỏ",
        AlchemyTab.Dismantle => "Giả Kim Thuật — Tháo rời",
        AlchemyTab.Manufacture when _alchCraftRecipeMode => "Giả Kim Thuật — Công thức",
        AlchemyTab.Manufacture => "Giả Kim Thuật — Sản xuất",
        _ => "Giả Kim Thuật — Tăng cường",
    };

    void DrawAlchemyTabs()
    {
        for (int i = 0; i < AlchemyTabs.Length; i++)
        {
            var (title, hint) = AlchemyTabs[i];
            var tab = (AlchemyTab)i;
            var node = Pic(_alchContent, "AlchIconTab_" + i, new(6 + 50 * i, -2), new(48, 24),
                $"interface/alchemy/alcm_tabbutton{i + 1}_{(tab == _alchTab ? "on" : "off")}.png");
            AlchPress(node, () => SwitchBench(() => _alchTab = tab));
            Hint(node, () => title, () => hint);
        }
        if (_alchTab == AlchemyTab.Manufacture)
            MakeTz4Btn(_alchContent, "BtnAlchToggleRecipe", new(210, -3), new(150, 22),
                _alchCraftRecipeMode ? "◀ Tấm lót TZ4" : "Công thức MK ▶", () =>
            {
                if (_alchFusing) return;
                (_alchCraftRecipeMode, _alchPicker) = (!_alchCraftRecipeMode, AlchemyPicker.None);
                RefreshAlchemy();
            }, new(1, 0.94f, 0.66f), 9);
    }

    /// <summary>
    /// What left the bag leaves its slot empty, and a question about it is over. Nothing takes its place, for the next press would spend that.
    /// </summary>
    void CheckSlots(QelSavedCharacter ch)
    {
        StopFuseWithout(ch.inventory);
        var asked = _alchQuestion == null ? [] : UsedFor(_alchQuestion.Action);
        Check(ref _alchEquip, IsValidEquip);
        Check(ref _alchStone, AlchemyItems.IsAlchemyCatalyst);
        Check(ref _alchElixir, item => item != null && AlchemyItems.IsElixir(item));
        Check(ref _alchMat, QelWorldManager.IsDisjointableMaterial);
        Check(ref _alchTablet, QelWorldManager.IsManufactureTablet);
        Check(ref _alchSocketStone, FitsHoles);
        _alchSocketStone ??= ch.inventory.Find(entry => FitsHoles(ItemOf(entry)));   // a question names it before it is set
        if (IsGone(asked, ch.inventory)) _alchQuestion = null;

        void Check(ref QelInvItemEntry? slot, Predicate<QelGameItemDef?> fits)
        {
            if (slot != null && (!ch.inventory.Contains(slot) || !fits(ItemOf(slot)))) slot = null;
        }
    }

    bool IsValidEquip([NotNullWhen(true)] QelGameItemDef? item) =>
        _alchIsSockets ? QelWorldManager.CanEquipHaveSockets(item) : AlchemyItems.IsEquippableForAlchemy(item);

    void ForgetAlchemy()
    {
        (_alchEquip, _alchMat, _alchTablet, _alchStone, _alchElixir, _alchSocketStone) = (null, null, null, null, null, null);
        (_alchFusing, _alchQuestion, _alchPicker) = (false, null, AlchemyPicker.None);
        (_alchUseStoneMode, _alchUsePowder, _alchUseRatio100) = (false, false, false);
        ForgetOutcome();
    }

    /// <summary>The stone frame at the top, with what the bench is for and what it would do.</summary>
    UiNode InstructionBox(float height, float x, float width, string instruction, string detail, float detailY)
    {
        var box = Box(_alchPanel, "TopInstrBox", new(11, -12), new(343, height), new(0.072f, 0.072f, 0.076f, 0.96f));
        QelWorldHudUI.AddGoldBorder(box, new(0.56f, 0.54f, 0.48f, 0.94f));
        box.Need<Image>().TakesHits = false;
        Stone(box, "SubTile", 3, new(0.82f, 0.82f, 0.84f, 0.85f));
        WriteInstructions(box, x, width, instruction, detail, detailY);
        return box;
    }

    void WriteInstructions(UiNode box, float x, float width, string instruction, string detail, float detailY)
    {
        Words(box, "InstrTxt", new(x, -11), new(width, -detailY - 12), instruction, new(0.92f, 0.91f, 0.87f), 10,
            TextAlign.UpperLeft).LineSpacing = 1.18f;
        string all = detail + (_alchLastResult.Length > 0 && detail.Length > 0 ? "\n" : "") + _alchLastResult;
        if (all.Length > 0)
            Words(box, "DetailTxt", new(14, detailY), new(316, box.Size.Y + detailY - 4), all, new(0.86f, 0.88f, 0.92f), 10,
                TextAlign.UpperLeft).LineSpacing = 1.15f;
    }
}
