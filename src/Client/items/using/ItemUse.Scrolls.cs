/*
 * Starts the timed casts that carry the hero home, to the thief den or back to an earlier place.
 * Both methods return false even when a cast has begun, so Begin neither starts a cooldown nor
 * closes the deal; the cast is handed the scroll and goes on by itself.
 */
namespace Client;

// Scrolls that lead home or back. They are read for a while and are used up only in the end.
sealed partial class ItemUse
{
    /// <summary>The player chooses the place; without windows it is the last one that mattered.</summary>
    bool ReadReverseReturn()
    {
        if (_world.IsCastingReturn) return false;
        int index = _owner.inventory.IndexOf(_entry);
        // Once the window is open the choice is made there, so no cast starts here.
        if (Hud.Windows.OpenReverseReturnModal(index, _item.id)) return false;
        // The last death comes before the last return; with neither, city 0 sends the cast to the
        // nearest mob.
        var (city, place, label) = _owner.lastDeathCityId > 0
            ? (_owner.lastDeathCityId, new Vector3(_owner.lastDeathX, _owner.lastDeathY, _owner.lastDeathZ), "Điểm vừa chết")
            : _owner.lastReturnCityId > 0
                ? (_owner.lastReturnCityId, new(_owner.lastReturnX, _owner.lastReturnY, _owner.lastReturnZ), "Điểm hồi thành trước đó")
                : (0, default, "Bãi quái gần nhất");
        _world.BeginReverseReturnCast(index, _item.id, city, place, label, toNearestMob: city == 0);
        return false;
    }

    bool ReadReturn()
    {
        if (_world.IsCastingReturn || !_world.PlayerGo) return false;
        if (_world.PlayerCtrl.IsMurderModeActive) return Decline("Không thể sử dụng bùa dịch chuyển trong tình trạng sát nhân!");
        bool toThiefDen = Says("THIEFDEN");
        if (toThiefDen && !QelJobTradeSystem.IsWearingJobSuit(_owner, QelJobTradeSystem.JobThief))
            return Decline("Món đồ được chọn chỉ sử dụng được khi làm Đạo Tặc!");
        if (!toThiefDen && _owner.activeTransportItemId > 0) return Decline(QelWorldManager.NoTransportAlong);
        // Outside the den, castTimeMs wins over the words in the code and is held between 1 and 30
        // s: 45000 ms gives 30.
        float seconds = toThiefDen ? 5
            : _item.castTimeMs > 0 ? Math.Clamp(_item.castTimeMs * 0.001f, 1, 30)
            : Says("HIGH_SPEED") ? 1 : Says("RETURN_03") ? 5 : Says("RETURN_02") ? 15 : 30;
        _world.ReturnCast.Begin(_entry, _item, seconds, isInstant: toThiefDen || Says("HIGH_SPEED") || Says("RETURN_03"), toThiefDen);
        return false;
    }
}
