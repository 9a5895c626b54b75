namespace Client;

// What the hero wears can be made stronger where it is.
sealed partial class AlchemyWindow
{
    /// <summary>Before all that lies in the bag: it is what he most wants to be stronger.</summary>
    int OfferWorn(UiNode list, QelSavedCharacter ch)
    {
        int rows = 0;
        foreach (string slot in EquipSlot.All)
        {
            if (QelWorldDatabase.Instance.GetItem(WornItems.IdAt(ch, slot)) is not { } item || !IsValidEquip(item)) continue;
            var worn = new WornPiece(ch, slot);
            bool isIn = _bench.Worn is { IsWorn: true } there && there.Entry == _bench.Gear && there.Slot == slot;
            DescribeEntry(Row(list, item, item.WithPlus(worn.Entry.optLevel), "<color=#88e8ff>Đang mặc</color>", isIn ? "Đang đặt" : "Đặt vào", isIn,
                () => _bench.LayWorn(worn)), ch, worn.Entry, item, isWorn: true);
            rows++;
        }
        return rows;
    }

    /// <summary>Pulled here from the figure beside the bag. False when it was let go elsewhere.</summary>
    public bool LayWorn(string slot, Vector2 pixel)
    {
        if (!Window.IsActive || !Window.Covers(pixel) || CharData is not { } ch) return false;
        if (_fuse.IsRunning) return true;
        bool improves = _bench.IsSockets || _bench.Tab == AlchemyTab.Strengthen;
        if (!improves || !IsValidEquip(QelWorldDatabase.Instance.GetItem(WornItems.IdAt(ch, slot))))
        {
            Tell(QelBagDropTarget.NotInBag);
            return true;
        }
        _bench.LayWorn(new(ch, slot));
        ForgetOutcome();
        _alchPicker = AlchemyPicker.None;
        QelAudioManager.Instance.PlayUiClick();
        RefreshAlchemy();
        return true;
    }
}
