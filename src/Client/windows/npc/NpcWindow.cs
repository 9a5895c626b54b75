/*
 * Draws the one window frame whose body depends on the mode it was opened with: store, storage,
 * ferry board or teleport board. OpenNpcWindow sets the mode, closes the talk and builds the body,
 * and RenderNpcContent clears that body and draws it anew on a refresh. The person and the shop
 * are not kept here but read from the talk window, so store and storage can be drawn only while a
 * person is set there. Things let go over the window are sold or stored according to the mode, and
 * AfterDeal then brings the bag and the quick bar up to date.
 */
using static Client.QelWorldWindowsUI;

namespace Client;

/// <summary>The window that people open: one frame for their store, their storage and the boards of journeys.</summary>
sealed partial class NpcWindow : WorldWindow
{
    /// <summary>Its layouts were drawn for smaller windows.</summary>
    const float Native = 1.35f;
    /// <summary>
    /// Thirty cells at six across make five rows. LatticeFrame has its size as fixed numbers: five
    /// rows of 36 * 1.35 are 243 high, within its 245.7, so a change here needs a new frame as
    /// well.
    /// </summary>
    const int CellsAcross = 6, CellsPerPage = 30;

    /// <summary>
    /// Keeps its last value after the window is closed, which is why IsStore and IsStorage ask for
    /// IsOpen too.
    /// </summary>
    NpcWinMode _npcWinMode;

    QelNpcSpawnDef? Person => _owner.Talk.Person;

    public bool IsStore => IsOpen && _npcWinMode == NpcWinMode.Store;
    public bool IsStorage => IsOpen && _npcWinMode == NpcWinMode.Storage;
    public bool TakesFromBag => IsStore || IsStorage;

    /// <summary>What was open or turned to belongs to the person before.</summary>
    public override void Forget()
    {
        (_activeShopGroupIdx, _activeShopTab, _activeShopPage, _storagePage, _teleportPage) = (0, 0, 0, 0, 0);
        (_shopRepairPickerOpen, _shopBuy) = (false, null);
    }

    void OpenNpcWindow(NpcWinMode mode)
    {
        // Set before anything is drawn, because RenderNpcContent chooses the body by it.
        _npcWinMode = mode;
        _owner.Close(_owner.Talk);
        Show();
        QelAudioManager.Instance.PlayUiOpen();
        Rebuild();
    }

    /// <summary>The bag, to sell or to keep what is in it.</summary>
    void OpenInventoryBesideNpc() => _owner.SetWindowOpen("inv", true);

    public void RefreshActiveNpcWindow()
    {
        // A closed window needs no redrawing: OpenNpcWindow builds it anew anyway.
        if (IsOpen) Rebuild();
    }

    public override void Refresh() => RenderNpcContent();

    void RenderNpcContent()
    {
        Clear(Content);
        var ch = CharData;
        var ground = UiNode.Fill(Content, "StoreBgTile");
        ground.Add<Image>();
        Tile(ground, UiSp(Tiles + "com_bg_tile_b.png"), Color.White);
        ground.Need<Image>().TakesHits = false;
        // The two boards come first because they need no person and take the character even when
        // it is null. Store and storage need both; without them only the tiled ground is left.
        if (_npcWinMode == NpcWinMode.Ferry) RenderFerryBoardContent(ch);
        else if (_npcWinMode == NpcWinMode.Teleport) RenderTeleportBoardContent(ch);
        else if (Person is { } npc && ch != null)
        {
            // A person without a shop, or with a shop that has no tabs, has nothing to show here,
            // so the talk is opened instead.
            if (_npcWinMode == NpcWinMode.Storage) ShowStorage(npc, ch);
            else if (_owner.Talk.Shop is { tabs.Length: > 0 } shop) ShowStore(npc, shop, ch);
            else _owner.OpenNpcDialogue(npc);
        }
    }

    /// <summary>A place of the drawn layout, from the body's upper left corner.</summary>
    static Vector2 Placed(float x, float y) => new(x * Native, -(y - 34) * Native);

    UiNode Plate(string name, Vector2 pos, Vector2 size, string tile)
    {
        var plate = Box(Content, name, pos, size, new(0.05f, 0.055f, 0.068f, 0.98f));
        Tile(plate, UiSp(Tiles + tile), Color.White);
        return plate;
    }

    /// <summary>The cell of a page's lattice, without its content.</summary>
    UiNode LatticeCell(string name, int index)
    {
        // Cells are counted along the rows. Index 8 gives column 2 and row 1, so Placed gets (93,
        // 107) and returns (125.55, -98.55).
        int column = index % CellsAcross, row = index / CellsAcross;
        var pos = Placed(21 + 36 * column, 37 + 34 + 36 * row);
        var cell = Box(Content, name, pos, new(36 * Native), Color.White);
        cell.Need<Image>().Wear(GetLatticeCellSprite(column, row, CellsAcross, CellsPerPage / CellsAcross));
        return cell;
    }

    /// <summary>
    /// Three corners have a picture of their own; the upper left and all cells between share
    /// left_up, which also stands in when a picture is not found. With six columns and five rows,
    /// column 5 of row 0 takes right_up and column 0 of row 4 takes left_down.
    /// </summary>
    static Sprite? GetLatticeCellSprite(int column, int row, int columns, int rows)
    {
        bool isRight = column == columns - 1, isTop = row == 0, isBottom = row == rows - 1;
        string corner = isRight && isTop ? "right_up" : column == 0 && isBottom ? "left_down" : isRight && isBottom ? "right_down" : "left_up";
        return UiSp($"{BagWindow.Lattice}{corner}.png") ?? UiSp(BagWindow.Lattice + "left_up.png");
    }

    /// <summary>The sides and corners around all cells.</summary>
    void LatticeFrame(string name) => AddEdgeFrame(UiNode.TopLeftUp(Content, name, 24.3f, -45.9f, 294.3f, 245.7f), LatticeOutline, 4);

    Button PageTab(string name, Vector2 pos, Vector2 size, string label, bool isChosen, Action choose) =>
        MakeTabBtn(Content, name, pos, size, label, isChosen, () =>
        {
            // The choice must be stored before the redraw, which reads it.
            choose();
            Rebuild();
        }, fontSize: 10);

    /// <summary>Arrows with the page between them.</summary>
    static void BuildTz4SpinControl(UiNode parent, Vector2 pos, float scale, int page, int pages, Action<int> turn)
    {
        // Pages count from 0 but are shown from 1: page 0 of 3 reads 1/3, its left arrow is
        // blocked and its right one calls turn with 1. Nothing is redrawn here, so turn has to see
        // to that.
        var box = UiNode.TopLeftUp(parent, "GDR_STORE_SPIN_PAGE", pos.X, pos.Y, 50 * scale, 16 * scale);
        Arrow("Prev", "left", 0, page > 0, page - 1);
        Words(box, "Page", new(16 * scale, 0), new(18 * scale, 16 * scale), $"{page + 1}/{pages}",
            new(1, 0.94f, 0.64f), 10, TextAlign.MiddleCentre, bold: true);
        Arrow("Next", "right", 34, page < pages - 1, page + 1);

        void Arrow(string name, string way, float x, bool canTurn, int to)
        {
            var node = UiNode.TopLeftUp(box, name, x * scale, 0, 16 * scale, 16 * scale);
            string path = $"interface/ifcommon/com_{way}_arrow";
            // A blocked arrow falls back to the ordinary picture if it has no disabled one.
            AddQelSprite(node, (canTurn ? null : UiSp(path + "_disable.png")) ?? UiSp(path + ".png"), Color.White, raycast: true);
            var button = node.Add<Button>();
            if (canTurn) QelUiFactory.ApplyButtonSpriteState(button, path + ".ddj");
            button.IsInteractive = canTurn;
            OnPress(button, () => turn(to));
        }
    }

    /// <summary>Sells or stores what was let go over the window. False: it lies elsewhere, or takes nothing.</summary>
    public bool TryDropInvItemOnNpcWindow(QelInvItemEntry entry, Vector2 pixel)
    {
        // TakesFromBag includes IsOpen, so a closed window takes no drop.
        if (!TakesFromBag || !Window.Covers(pixel)) return false;
        int index = _owner.Bag.IndexOf(entry);
        if (IsStorage) Keep(index);
        else if (World.SellInventoryItem(index)) AfterDeal();
        // True even after a refused sale: the answer tells that the drop was meant for this
        // window, not that a deal was made.
        return true;
    }

    /// <summary>Something changed hands.</summary>
    void AfterDeal()
    {
        if (CharData is { } ch && _owner.Bag.ReleaseGone(ch)) QelSaveProfileStore.Save();
        Rebuild();
        if (_owner.Bag.IsOpen) _owner.RefreshWindow("inv");
        _hud.RefreshQuickBar();
    }
}
