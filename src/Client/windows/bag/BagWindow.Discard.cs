/*
 * Asks the player before items are thrown away, then removes them from the bag. A drop outside the
 * windows or a delete button leads to ShowInvDiscardModal, which writes the named entries and
 * their counts to _invDiscarded and builds the box. The answer buttons close the box and then run
 * DeleteOne or DeleteAll; both go through Delete, which works from that list and not from the bag
 * as it is by then. FollowDiscard takes the question away once nothing it names is left.
 * AfterDelete comes last, when the bag and the companion ids are settled, to save and redraw.
 */
using static Client.QelWorldWindowsUI;

namespace Client;

// Throwing things away, after a question.
sealed partial class BagWindow
{
    UiNode? _invDiscardModal;
    (QelInvItemEntry Entry, int Count)[] _invDiscarded = [];   // what it names: nothing else goes, whatever comes into the bag meanwhile

    /// <summary>
    /// Gives -1 both when there is no character and when the entry has left the bag, so callers
    /// need just the one test for below zero.
    /// </summary>
    public int IndexOf(QelInvItemEntry entry) => CharData?.inventory.IndexOf(entry) ?? -1;

    /// <summary>An item was let go where nothing binds it.</summary>
    public void DropOutside(QelInvItemEntry entry, Vector2 pixel)
    {
        // The NPC window gets the first chance to take the item. Only if it declines does the
        // place of the drop decide, and a drop on the bag itself or over a stall asks nothing.
        if (IndexOf(entry) < 0 || _owner.Npc.TryDropInvItemOnNpcWindow(entry, pixel)) return;
        if (!Window.Covers(pixel) && !MenuFeatures.IsScreenPointOverStall(pixel)) ShowInvDiscardModal(entry);
    }

    /// <summary>
    /// Returns true if a question was open and is now closed. It leaves _invDiscarded filled,
    /// because the answer buttons call this first and Delete reads the list afterwards.
    /// </summary>
    public override bool DropQuestion()
    {
        if (!_invDiscardModal) return false;
        Node.Destroy(_invDiscardModal);
        _invDiscardModal = null;
        return true;
    }

    /// <summary>The question ends with the thing: the bot may drink the last potion meanwhile.</summary>
    void FollowDiscard()
    {
        // A question about the whole bag stays as long as a single named entry is still there;
        // Delete skips those that went.
        if (_invDiscardModal && Array.TrueForAll(_invDiscarded, named => IndexOf(named.Entry) < 0)) DropQuestion();
    }

    /// <param name="entry">What to throw away; null = everything in the bag.</param>
    public void ShowInvDiscardModal(QelInvItemEntry? entry)
    {
        DropQuestion();
        if (CharData is not { inventory.Count: > 0 } ch) return;
        var item = entry == null ? null : QelWorldDatabase.Instance.GetItem(entry.itemId);
        // A null item is normal when the whole bag is meant, but with an entry it means that the
        // database doesn't know the thing, and then no question appears. MayGiveAway gets the null
        // entry too and can refuse the whole bag.
        if (entry != null && item == null || !World.MayGiveAway(ch, entry)) return;

        // The count is copied beside the entry because the entry is a live object whose count goes
        // on changing while the box is open.
        _invDiscarded = [.. (entry == null ? ch.inventory : [entry]).Select(named => (named, named.count))];
        _invDiscardModal = UiNode.Fill(Window.Parent!, "InvDiscardModal");
        _invDiscardModal.Add<Image>().Color = new(0, 0, 0, 0.45f);
        var box = new UiNode("ConfirmBox", _invDiscardModal) { Size = new(336, 168) };
        box.Add<Image>().Color = new(0.06f, 0.065f, 0.075f, 0.98f);
        Tile(box, UiSp(Tiles + "com_bg_tile_a.png"), Color.White);
        AddEdgeFrame(box, InnerFrame, 11);
        UiNode.TopLeftUp(box, "TitleBar", 8, -8, 320, 24).Add<Image>().Color = new(0.1f, 0.11f, 0.13f, 0.92f);
        Words(box, "Title", new(8, -8), new(320, 24), item != null ? "Xác nhận xóa bỏ vật phẩm" : "Xác nhận xóa toàn bộ túi đồ",
            new(1, 0.9f, 0.55f), 11, TextAlign.MiddleCentre, bold: true);
        if (item != null)
        {
            var well = UiNode.TopLeftUp(box, "IcBg", 20, -46, 40, 40);
            well.Add<Image>().Color = new(0.03f, 0.035f, 0.045f, 0.96f);
            AddGoldBorder(well, new(0.62f, 0.56f, 0.34f, 0.9f));
            AddItemIcon(well, item, 3);
            string name = ItemTitles.Many(item.WithPlus(entry!.optLevel), entry.count);
            Words(box, "Msg", new(70, -44), new(248, 52),
                $"Bạn có chắc muốn xóa bỏ vĩnh viễn:\n<color=#ffd866><b>{name}</b></color>\nkhỏi túi đồ không?", Color.White);
            Answer("BtnDelOne", 16, 96, "Xóa món này", new(1, 0.78f, 0.7f), () => DeleteOne(item));
            Answer("BtnDelAll", 120, 104, "Xóa sạch túi", new(1, 0.56f, 0.52f), () => ShowInvDiscardModal(null));   // asks again
            Answer("BtnCancel", 232, 88, "Hủy bỏ", Color.White, null);
        }
        else
        {
            Words(box, "Msg", new(18, -44), new(300, 54),
                $"Bạn có chắc muốn xóa bỏ <color=#ff8878><b>toàn bộ {ch.inventory.Count} vật phẩm</b></color>\nđang có trong túi đồ không?\n" +
                "<color=#b8c2ce>(Hành động này không thể hoàn tác!)</color>", Color.White, 10, TextAlign.MiddleCentre);
            Answer("BtnDelAllOnly", 46, 116, "Xóa toàn bộ", new(1, 0.62f, 0.56f), DeleteAll);
            Answer("BtnCancel", 178, 112, "Hủy bỏ", Color.White, null);
        }
        Translate(_invDiscardModal);

        void Answer(string name, float x, float width, string label, Color color, Action? action)
        {
            // The box must close before the action runs: "Xóa sạch túi" opens the next question in
            // its action, and closing afterwards would destroy that new box.
            var button = MakeTz4Btn(box, name, new(x, -124), new(width, 26), label, () =>
            {
                DropQuestion();
                action?.Invoke();
            }, null, 10);
            button.Rect.Need("Lbl").Need<TextBlock>().Color = color;
        }
    }

    void DeleteOne(QelGameItemDef item)
    {
        // If the thing vanished before the answer, Delete finds nothing, and there is no message,
        // save or redraw.
        if (Delete() > 0) AfterDelete($"Đã xóa [{item.name}] khỏi túi đồ.");
    }

    /// <summary>
    /// Delete runs while the message text is being put together, so the entries are already gone
    /// when AfterDelete starts.
    /// </summary>
    void DeleteAll() => AfterDelete($"Đã xóa bỏ toàn bộ {Delete()} vật phẩm trong túi đồ!");

    /// <summary>The very things that were named, and as many: the bag may have moved, and its stacks have grown, while the player thought.</summary>
    /// <returns>How many entries it found.</returns>
    int Delete()
    {
        var ch = CharData;
        int found = 0;
        foreach (var (entry, count) in _invDiscarded)
        {
            if (IndexOf(entry) < 0) continue;
            found++;
            // Takes off the named amount, not the whole stack: 5 named and 7 there now leaves 2.
            // With 3 there now the result is -2, and the entry is removed.
            entry.count -= count;
            if (entry.count < 1) ch.inventory.Remove(entry);
        }
        ReleaseGone(ch);
        return found;
    }

    /// <summary>Companions and the stall's booth need their item in the bag. True when one of them is gone.</summary>
    public bool ReleaseGone(QelSavedCharacter ch)
    {
        // Covers the six saved ids. What the two EndIfGone calls do has no influence on the
        // returned value.
        bool isAnyGone = false;
        Release(ref ch.activePetItemId);
        Release(ref ch.activeAttackPetItemId);
        Release(ref ch.activeGrabPetItemId);
        Release(ref ch.activeMountItemId);
        Release(ref ch.activeTransportItemId);
        Release(ref ch.stallBoothItemId);
        World.ReturnCast.EndIfGone(ch);
        World.Summoning.EndIfGone(ch);
        _hud.RefreshCosHud();
        return isAnyGone;

        void Release(ref int itemId)
        {
            // The copy is needed because a lambda can't capture a ref parameter. An id below 1
            // means that nothing is set. The search goes by item id, so another entry of the same
            // item keeps the companion or booth.
            int id = itemId;
            if (id < 1 || ch.inventory.Exists(entry => entry.itemId == id)) return;
            (itemId, isAnyGone) = (0, true);
        }
    }

    void AfterDelete(string message)
    {
        // Relies on ReleaseGone having set the ids of missing companions to 0, which Delete does
        // before it returns. The save follows, so the profile holds the bag and the ids in the
        // same state.
        World.CompanionCtrl.SyncFromSaved(force: false, playSummonFx: true);
        QelSaveProfileStore.Save();
        Tell(message);
        _owner.RefreshWindow(KeyName);
        _hud.RefreshQuickBar();
        MenuFeatures.RefreshOpenWindows();
    }
}
