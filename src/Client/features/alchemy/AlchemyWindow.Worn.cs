namespace Client;

// What the hero wears comes off for the work, and goes on again when it leaves the bench: nobody runs into a fight without his gloves.
sealed partial class AlchemyWindow
{
    (QelInvItemEntry Piece, string Slot)? _fromBody;

    /// <summary>Before all that lies in the bag: it is what he most wants to be stronger.</summary>
    int OfferWorn(UiNode list, QelSavedCharacter ch)
    {
        int rows = 0;
        foreach (string slot in EquipSlot.All)
        {
            if (QelWorldDatabase.Instance.GetItem(WornItems.IdAt(ch, slot)) is not { } item || !IsValidEquip(item)) continue;
            var piece = ItemPiece.Of(WornItems.MetaAt(ch, slot));
            var row = Row(list, item, item.WithPlus(piece.OptLevel), "<color=#88e8ff>Đang mặc • Xong việc sẽ mặc lại</color>", "Đặt vào", false, () => TakeFromBody(ch, slot));
            row.Add<QelHudSimpleTooltip>().Configure(_hud, () => QelWorldWindowsUI.BuildItemTooltipTitle(item, piece.OptLevel, 1, piece.IsEnchanted),
                () => QelWorldWindowsUI.BuildItemTooltipBody(ch, item, true, piece),
                () => QelWorldWindowsUI.GetItemSignSpritePath(item, piece.OptLevel, piece.MagicOpts));
            rows++;
        }
        return rows;
    }

    void TakeFromBody(QelSavedCharacter ch, string slot)
    {
        WearAgain();
        if (!World.UnequipSlot(slot, comesBack: true)) return;
        _bench.Gear = ch.inventory[^1];
        _fromBody = (_bench.Gear, slot);
        _owner.RefreshOpenWindows();
    }

    /// <summary>Unless it broke, went elsewhere, or something else is worn there by now.</summary>
    void WearAgain()
    {
        if (_fromBody is not var (piece, slot)) return;
        _fromBody = null;
        if (CharData is not { } ch || ItemOf(piece) is not { } item || !ch.inventory.Contains(piece) || WornItems.IdAt(ch, slot) > 0) return;
        World.EquipFromBag(ch, piece, item, slot);
        if (WornItems.IdAt(ch, slot) == item.id) Tell($"Đã mặc lại {item.WithPlus(piece.optLevel)}.");
        _owner.RefreshOpenWindows();
    }
}
