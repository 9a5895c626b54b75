namespace Client;

// The scrolls that take a player home, or back to where they were, while they are read.
public sealed partial class QelWorldManager
{
    internal const int MostBookmarks = 6;

    int _returnInvIdx = -1, _returnItemId, _reverseTargetCityId;
    bool _returnIsInstant, _returnIsReverse, _returnIsThiefDen;
    Vector3 _reverseTargetPos;
    string _reverseTargetLabel = "";
    double _returnCastStartedAt = -10;
    Node? _activeReturnScrollVfx;

    public bool IsCastingReturn { get; private set; }
    public float ReturnCastRemaining { get; private set; }
    public float ReturnCastDuration { get; private set; }
    public string ReturnCastName { get; private set; } = "";
    public bool IsCastingInstantReturn => IsCastingReturn && _returnIsInstant;
    public bool IsCastingThiefDenReturn => IsCastingReturn && _returnIsThiefDen;
    public float ReturnCastElapsed => IsCastingReturn ? (float)Math.Max(Clock.Now - _returnCastStartedAt, 0) : 0;

    void TickReturnCast()
    {
        if (IsCastingReturn && (ReturnCastRemaining -= Clock.Delta) <= 0) CompleteReturnScrollCast();
    }

    /// <param name="reason">What the reader of a scroll is told; empty = nothing is said. Ends the call for a companion too.</param>
    public void CancelReturnCast(string reason)
    {
        CancelCosCast(reason.Length > 0 ? "Đã hủy thao tác triệu hồi / thu hồi thú." : "");
        if (!IsCastingReturn) return;
        EndReturnCast();
        if (reason.Length > 0) Toast(reason);
    }

    void EndReturnCast()
    {
        Destroy(_activeReturnScrollVfx);
        (IsCastingReturn, ReturnCastRemaining, ReturnCastName, _returnInvIdx, _returnItemId) = (false, 0, "", -1, 0);
        (_returnIsInstant, _returnIsReverse, _returnIsThiefDen) = (false, false, false);
    }

    internal static bool IsReturnScroll(int itemId) => QelWorldDatabase.Instance.GetItem(itemId) is { } item
        && (item.subType is "return" or "reverse_return" || item.code.Has("_RETURN"));

    internal static bool IsReverseScroll(int itemId) => QelWorldDatabase.Instance.GetItem(itemId) is { } item
        && (item.subType == "reverse_return" || item.code.Has("REVERSE_RETURN"));

    /// <summary>The bag may have changed while the scroll was read.</summary>
    static int FindScroll(List<QelInvItemEntry> bag, int index, int itemId)
    {
        if (index >= 0 && index < bag.Count && bag[index].count > 0 && (itemId <= 0 || bag[index].itemId == itemId)
            && IsReturnScroll(bag[index].itemId)) return index;
        int same = itemId > 0 ? bag.FindIndex(entry => entry.itemId == itemId && entry.count > 0) : -1;
        return same >= 0 ? same : bag.FindIndex(entry => entry.count > 0 && IsReturnScroll(entry.itemId));
    }

    void CompleteReturnScrollCast()
    {
        var (isReverse, toThiefDen, target, place, label) = (_returnIsReverse, _returnIsThiefDen, _reverseTargetCityId, _reverseTargetPos,
            _reverseTargetLabel);
        if (CharData is not { } character || !IsWorldActive)
        {
            EndReturnCast();
            return;
        }
        if (!toThiefDen && !isReverse && character.activeTransportItemId > 0)   // called while he read
        {
            EndReturnCast();
            Refuse(NoTransportAlong);
            return;
        }
        if (!isReverse)
        {
            var here = _playerGo.Position;
            character.lastReturnCityId = CurrentCity.id;
            character.lastReturnX = here.X;
            character.lastReturnY = here.Y;
            character.lastReturnZ = here.Z;
        }
        int scroll = FindScroll(character.inventory, _returnInvIdx, _returnItemId);
        if (scroll >= 0 && --character.inventory[scroll].count <= 0) character.inventory.RemoveAt(scroll);
        EndReturnCast();
        StartItemCooldown("return", 2);
        if (toThiefDen) SpawnConsumableCharacterVfx("system/item_returnscroll_use_red.efp", new(1, 0.35f, 0.16f), 1.6f, attachPelvis: false);
        else if (isReverse)
            SpawnConsumableCharacterVfx("system/item_returnscroll_use_green.efp", new(0.55f, 0.96f, 0.35f), 1.6f, attachPelvis: false);
        else SpawnConsumableCharacterVfx("system/system_returnscroll_result.efp", new(0.95f, 0.94f, 0.55f), 1.6f, attachPelvis: false);
        RefreshQuickBar();
        RefreshOpenWindows();
        QelSaveProfileStore.Save();

        if (toThiefDen && QelWorldDatabase.Instance.GetCity(Towns.ThiefDen) != null)
            TeleportToCity(Towns.ThiefDen, customToast: "Đã trở về Làng Đạo Tặc (Sào Huyệt Chợ Đen)!", takesGoods: true);
        else if (isReverse && target < 1) TeleportToNearestMobCluster(selectNearest: true, showToast: true, takesGoods: true);
        else if (isReverse) TeleportToCity(target, landing: place, customToast: $"Dịch Chuyển Ngược thành công tới {label}!", takesGoods: true);
        else if (GetResurrectCity() is { } home) TeleportToCity(home.id, customToast: $"Đã hồi thành về {home.name}!", takesGoods: true);
    }

    public bool BeginReverseReturnCast(int inventoryIndex, int itemId, int targetCityId, Vector3 targetPos, string targetLabel, bool toNearestMob)
    {
        if (CharData is not { } character || IsCastingReturn || !CanTravel || MustStay(takesGoods: true)) return false;
        var bag = character.inventory;
        bool isThere = inventoryIndex >= 0 && inventoryIndex < bag.Count && bag[inventoryIndex].count > 0 && bag[inventoryIndex].itemId == itemId;
        int scroll = isThere ? inventoryIndex : bag.FindIndex(entry => entry.count > 0 && IsReverseScroll(entry.itemId));
        if (scroll < 0)
        {
            Toast("Không còn Cuộn Dịch Chuyển Ngược trong Hành trang! "
                + $"Mua thêm tại Cửa hàng vật phẩm ({QelKeybindStore.LabelOf("mall")} → Hỗ trợ).");
            return false;
        }
        StandStill(character);
        string label = string.IsNullOrEmpty(targetLabel) ? "Điểm đã chọn" : targetLabel;
        (_reverseTargetCityId, _reverseTargetPos, _reverseTargetLabel) = (toNearestMob ? 0 : targetCityId, targetPos, label);
        (_returnInvIdx, _returnItemId) = (scroll, bag[scroll].itemId);
        (IsCastingReturn, _returnIsInstant, _returnIsReverse, _returnIsThiefDen) = (true, true, true, false);
        (_returnCastStartedAt, ReturnCastRemaining, ReturnCastDuration) = (Clock.Now, 1, 1);
        ReturnCastName = QelWorldDatabase.Instance.GetItem(_returnItemId)?.name ?? "Dịch Chuyển Ngược";
        ShowScrollRead("item_returnscroll", ReverseTint, ReturnCastDuration);
        QelAudioManager.Instance.PlayUiOpen();
        Toast($"Đang Dịch Chuyển Ngược → {label} (1.0 giây)...");
        RefreshQuickBar();
        return true;
    }

    public bool SaveCurrentReverseBookmark(string? customLabel)
    {
        if (CharData is not { } character || !IsWorldActive) return false;
        if (character.reverseBookmarks.Count >= MostBookmarks)
        {
            Toast("Đã đạt tối đa 6 điểm lưu tùy chỉnh! Hãy xóa bớt 1 điểm trước.");
            return false;
        }
        var (place, city) = (_playerGo.Position, CurrentCity);
        var (x, y) = MapProjection.GameCoordinates(city, place);
        string label = !string.IsNullOrWhiteSpace(customLabel) ? customLabel.Trim() : $"{ZoneName} (X:{x}, Y:{y})";
        character.reverseBookmarks.Insert(0, new() { name = label, cityId = city.id, x = place.X, y = place.Y, z = place.Z });
        QelSaveProfileStore.Save();
        QelAudioManager.Instance.PlayUiClick();
        Toast("Đã lưu mốc Dịch Chuyển Ngược: " + label);
        return true;
    }

    public bool DeleteReverseBookmark(int index)
    {
        if (CharData is not { } character || index < 0 || index >= character.reverseBookmarks.Count) return false;
        character.reverseBookmarks.RemoveAt(index);
        QelSaveProfileStore.Save();
        QelAudioManager.Instance.PlayUiClick();
        return true;
    }
}
