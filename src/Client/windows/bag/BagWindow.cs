/*
 * Sets up the bag window and spreads a refresh over its parts. Entered builds the lasting frame
 * once: tabs, lattice, gold bar and figure. Each RefreshInventory then fills it in from the
 * character's data, while Tick watches for questions that have lost their subject. The page, the
 * mode and the two selections are kept here and shared by all parts: handlers change them first
 * and then call the owner's RefreshWindow, instead of touching the slots themselves.
 */
using static Client.QelWorldWindowsUI;

namespace Client;

/// <summary>The bag and what the character wears. After a change those slots are built anew that show something else than before.</summary>
sealed partial class BagWindow : WorldWindow
{
    const string Inventory = "interface/inventory/", Equipment = "interface/equipment/", TabPicture = "interface/ifcommon/com_tab";

    /// <summary>
    /// Null until BuildInventoryBody has run; the refresh methods use them without a test.
    /// </summary>
    UiNode _invPaperdollRoot = null!, _invGridParent = null!;
    TextBlock _invGoldText = null!;
    QelEquipmentPreviewStage _equipPreviewStage = null!;
    int _invPage;
    QelInvItemEntry? _selectedEntry;
    string _selectedEquipSlot = "";
    bool _equipAvatarMode;

    public override string KeyName => "inv";

    protected override void Entered() => BuildInventoryBody();

    void BuildInventoryBody()
    {
        // The stage sits on the owner's node and is reused if already there. It has to exist
        // before BuildPaperdoll, which takes its texture and its turning methods.
        _equipPreviewStage = _owner.Node.GetOrAdd<QelEquipmentPreviewStage>();
        _equipPreviewStage.BindWindow(Window);
        BuildPageTabs();
        BuildBag(Ground("BagPanel", 2, -26, 236, 438, InnerFrame));
        BuildPaperdoll(Ground("PaperdollBox", 244, -2, 252, 462, Equipment + "equip_window"));
    }

    /// <summary>
    /// Makes a tiled and framed panel within the window's content; the caller fills it.
    /// </summary>
    UiNode Ground(string name, float x, float y, float w, float h, string frame)
    {
        var ground = UiNode.TopLeftUp(Content, name, x, y, w, h);
        ground.Add<Image>();
        Tile(ground, UiSp(Tiles + "com_bg_tile_d.png"), Color.White);
        AddEdgeFrame(ground, frame, 11);
        return ground;
    }

    void BuildBag(UiNode panel)
    {
        // The size follows from the grid: 4 columns of 46 are 184 wide and 8 rows are 368 high,
        // plus a margin of 4 on each side, which gives 192 by 376. Changing the cells or the page
        // size means changing this too.
        var lattice = UiNode.Hang(panel, "LatticeFrame", new(0.5f, 1), new(0, -13), new(192, 376));
        AddLatticeOutline(lattice);
        _invGridParent = UiNode.Fill(lattice, "BagLatticeGrid", 4, 4, 4, 4);
        var grid = _invGridParent.Add<Grid>();
        grid.Columns = BagColumns;
        grid.CellSize = new(46);
        grid.Align = TextAlign.UpperCentre;

        var gold = UiNode.Hang(panel, "GoldBar", new(0.5f, 0), new(0, 3), new(232, 36));
        AddQelSprite(gold, UiSp(Inventory + "int_window_downbox.png"), Color.White, raycast: true);
        gold.Add<QelHudSimpleTooltip>().Configure(_hud, () => "Ngân lượng (Vàng)", () => "Tổng số Vàng hiện có trong hành trang.");
        AddQelSprite(UiNode.Hang(gold, "Coin", new(0, 0.5f), new(13, 0), new(24)), UiSp("interface/ifcommon/com_moneybutton.png"),
            Color.White, false);
        // Starts empty and is filled by ShowGold.
        _invGoldText = Words(gold, "GoldTxt", new(48, -7), new(130, 22), "", new(1, 0.93f, 0.52f), 11, TextAlign.MiddleRight, bold: true);
        Words(gold, "GoldUnit", new(184, -7), new(42, 22), "Vàng", new(0.92f, 0.89f, 0.78f), 10, TextAlign.MiddleCentre);
    }

    public override void ShowStage(bool isOpen) => _equipPreviewStage.SetVisible(isOpen);

    /// <summary>
    /// Resets page, mode and both selections, so that no entry of the former character stays
    /// selected.
    /// </summary>
    public override void Forget()
    {
        base.Forget();
        (_selectedEntry, _selectedEquipSlot, _equipAvatarMode, _invPage) = (null, "", false, 0);
    }

    public override void Tick()
    {
        FollowDiscard();
        FollowAwakening();
    }

    public override void Refresh() => RefreshInventory();

    void RefreshInventory()
    {
        // Without a character, or while MustWait holds the refresh back, the window keeps showing
        // what it had.
        if (MustWait() || CharData is not { } ch) return;
        ShowGold();
        // The 3D figure is brought up to date only while the window is open; tabs and slots are
        // compared in any case.
        if (IsOpen) _equipPreviewStage.SyncCharacter(ch);
        ShowPageTabs(ch);
        ShowFigureSlots(ch);
        ShowBag(ch);
    }

    /// <summary>
    /// Can be called by itself when only the gold has changed, which spares the comparison of all
    /// slots.
    /// </summary>
    internal void ShowGold()
    {
        if (CharData is { } ch) _invGoldText.Text = $"{ch.gold:N0}";
    }

    /// <summary>After something was used, put on or taken off.</summary>
    void RefreshAfterItemAction()
    {
        // Worn things and used-up items also show in the character window and on the quick bar, so
        // the three are refreshed together.
        _owner.RefreshWindow(KeyName);
        _owner.RefreshCharWindowIfOpen();
        _hud.RefreshQuickBar();
    }

    /// <summary>Shows the bag with either kind of clothes.</summary>
    public void OpenInventory(bool avatarMode)
    {
        (_equipAvatarMode, _selectedEquipSlot) = (avatarMode, "");
        QelAudioManager.Instance.PlayUiOpen();
        _owner.SetWindowOpen(KeyName, true);
    }
}
