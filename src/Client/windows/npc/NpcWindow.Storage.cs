/*
 * Shows the character's storage page by page and moves items and gold between it and the bag.
 * OpenNpcStorageMode opens it beside the inventory, and ShowStorage draws the tabs, the lattice of
 * cells and the gold bar from the saved character. Moves are made by World, which answers whether
 * they succeeded; only then does AfterDeal follow. The tabs and the spin control share
 * _storagePage.
 */
using static Client.QelWorldWindowsUI;

namespace Client;

// What the character keeps in the town's storage, gold too.
sealed partial class NpcWindow
{
    int _storagePage;

    public void OpenNpcStorageMode()
    {
        if (Person == null) return;
        Forget();
        OpenNpcWindow(NpcWinMode.Storage);
        OpenInventoryBesideNpc();
    }

    /// <summary>Keeps an item of the bag.</summary>
    public void Keep(int index)
    {
        // The index is a place in the bag, not in the storage.
        if (World.StoreItemToWarehouse(index)) AfterDeal();
    }

    void ShowStorage(QelNpcSpawnDef npc, QelSavedCharacter ch)
    {
        Title.Text = $"{npc.name} — Kho Chứa ({ch.storageItems.Count}/{QelWorldDatabase.StorageSizeOf(ch)})";
        int pages = QelWorldDatabase.StoragePagesOf(ch);
        // The tabs share a width of 225: with 5 pages each gets a step of 45, of which 43 is the
        // tab and 2 the gap.
        float step = 225f / pages;
        for (int i = 0; i < pages; i++)
        {
            // A copy for the lambda, which would otherwise see the loop's variable at its final
            // value.
            int page = i;
            PageTab("WhPgTab_" + i, new(Native * (14 + step * i), -4), new(Native * (step - 2), 32.4f), $"Kho {i + 1}", i == _storagePage,
                () => _storagePage = page);
        }
        AddEdgeFrame(Plate("WhFrame", new(12.15f, -35.1f), new(318.6f, 295.65f), "com_bg_tile_d.png"), InnerFrame, 12);
        LatticeFrame("WhOutline");
        for (int i = 0; i < CellsPerPage; i++)
        {
            var cell = LatticeCell("WhSlot_" + i, i);
            // Cells run on from page to page, so the first cell of the second page shows item
            // number CellsPerPage. Those past the end of the list stay empty.
            int index = _storagePage * CellsPerPage + i;
            if (index < ch.storageItems.Count) ShowStored(cell, ch, ch.storageItems[index]);
        }
        BuildTz4SpinControl(Content, new(137.7f, -297), Native, _storagePage, pages, page =>
        {
            _storagePage = page;
            Rebuild();
        });
        ShowStoredGold(ch);
        MakeTz4ComButton(Content, "BtnWhTalk", new(13.5f, -402.3f), new(121.5f, 32.4f), "Đối thoại", () => _owner.OpenNpcDialogue(npc), 10);
        // Offered only if this person also keeps a shop with tabs.
        if (_owner.Talk.Shop is { tabs.Length: > 0 })
            MakeTz4ComButton(Content, "BtnWhHonor", new(143.1f, -402.3f), new(186.3f, 32.4f), "Cửa hàng Danh dự", () => OpenNpcStoreMode(0), 10);
    }

    void ShowStored(UiNode cell, QelSavedCharacter ch, QelInvItemEntry entry)
    {
        // An entry whose item is unknown leaves its cell blank, with nothing to click, but stays
        // in the storage.
        if (QelWorldDatabase.Instance.GetItem(entry.itemId) is not { } item) return;
        AddItemIcon(cell, item, 3);
        AddAmount(cell, entry.count, entry.optLevel);
        cell.Add<QelHudSimpleTooltip>().Configure(_hud, () => BuildItemTooltipTitle(item, entry.optLevel, entry.count, entry.magicOpts.Count > 0),
            () => BuildItemTooltipBody(ch, item, false, ItemPiece.Of(entry))
                + "\n\n<color=#88ff99>Nhấp trái hoặc chuột phải: Lấy ra Hành trang</color>",
            () => GetItemSignSpritePath(item, entry.optLevel, entry.magicOpts));
        Press(cell, TakeOut);
        cell.Add<QelPointerRightClick>().OnRightClick = TakeOut;
        cell.Add<QelDraggableKeptItem>().Configure(_hud, item.id, IconOf(item), pixel =>
        {
            // Dropped anywhere but over the inventory, the item stays where it was.
            if (_owner.IsScreenPointOverInventory(pixel)) TakeOut();
        });

        void TakeOut()
        {
            // The place is looked up at the moment of the click, because earlier withdrawals may
            // have shifted the list. An entry already gone gives -1, and nothing happens.
            int index = ch.storageItems.IndexOf(entry);
            if (index >= 0 && World.WithdrawItemFromWarehouse(index)) AfterDeal();
        }
    }

    void ShowStoredGold(QelSavedCharacter ch)
    {
        var bar = Box(Content, "WhGoldBar", new(13.5f, -337.5f), new(315.9f, 54), new(0.05f, 0.055f, 0.068f, 0.96f));
        AddGoldBorder(bar, new(0.56f, 0.48f, 0.25f, 0.85f));
        Words(bar, "GT", new(8, -4), new(300, 18),
            $"Vàng trong kho: <b>{ch.storageGold:N0} Vàng</b>  •  <color=#88d8ff>Kéo đồ từ Túi sang để cất</color>", new(1, 0.92f, 0.5f));
        Move("D10k", 6, "Gửi 10K", () => World.DepositGoldToWarehouse(10_000));
        Move("D100k", 83, "Gửi 100K", () => World.DepositGoldToWarehouse(100_000));
        Move("W10k", 162, "Rút 10K", () => World.WithdrawGoldFromWarehouse(10_000));
        Move("W100k", 239, "Rút 100K", () => World.WithdrawGoldFromWarehouse(100_000));

        // The amounts are fixed and not cut down to what is there: with 7,000 stored, "Rút 10K"
        // still asks for 10,000 and World decides.
        void Move(string name, float x, string label, Func<bool> deal) => MakeTz4ComButton(bar, name, new(x, -24), new(74, 24), label, () =>
        {
            if (deal()) AfterDeal();
        }, 9);
    }
}
