/*
 * Starts the reading of return scrolls. ReadReverseReturn leads back to a remembered place or a
 * mob ground, and ReadReturn leads to a town or the thief den. Both return false even when a cast
 * has begun, so false does not mean that nothing happened. ReadReturn makes its checks first, then
 * stops the hero with StandStill, fills the shared cast fields and shows the light with
 * ShowScrollRead. There is one set of those fields, so both methods refuse while IsCastingReturn
 * is set.
 */
namespace Client;

// Scrolls that lead home or back. They are read for a while and are used up only in the end.
public sealed partial class QelWorldManager
{
    static readonly Color ScrollTint = new(0.28f, 0.82f, 1), ThiefTint = new(1, 0.34f, 0.16f), ReverseTint = new(0.92f, 0.45f, 1);

    /// <summary>The player chooses the place; without windows it is the last one that mattered.</summary>
    bool ReadReverseReturn(ItemInUse use)
    {
        if (IsCastingReturn) return false;
        var owner = use.Owner;
        // Finds the first bag entry with this item id, or -1 when there is none.
        int index = owner.inventory.FindIndex(entry => entry.itemId == use.Item.id);
        // Once the window has opened the choice is made there; the order below serves only when
        // there is no HUD or the window does not open.
        if (Hud && Hud.Windows.OpenReverseReturnModal(index, use.Item.id)) return false;
        // A city id of 0 means that no place is remembered. The place of death goes before the
        // last return, and a mob ground comes last.
        if (owner.lastDeathCityId > 0)
            BeginReverseReturnCast(index, use.Item.id, owner.lastDeathCityId, new(owner.lastDeathX, owner.lastDeathY, owner.lastDeathZ),
                "Điểm vừa chết", false);
        else if (owner.lastReturnCityId > 0)
            BeginReverseReturnCast(index, use.Item.id, owner.lastReturnCityId, new(owner.lastReturnX, owner.lastReturnY, owner.lastReturnZ),
                "Điểm hồi thành trước đó", false);
        else BeginReverseReturnCast(index, use.Item.id, 0, default, "Bãi quái gần nhất", toNearestMob: true);
        return false;
    }

    bool ReadReturn(ItemInUse use)
    {
        if (IsCastingReturn || !_playerGo) return false;
        if (PlayerCtrl.IsMurderModeActive) return Decline("Không thể sử dụng bùa dịch chuyển trong tình trạng sát nhân!");
        bool toThiefDen = use.Says("THIEFDEN");
        if (toThiefDen && !QelJobTradeSystem.IsWearingJobSuit(use.Owner, QelJobTradeSystem.JobThief))
            return Decline("Món đồ được chọn chỉ sử dụng được khi làm Đạo Tặc!");
        // The thief den scroll passes the caravan rule by; its own condition is the job suit
        // above.
        if (!toThiefDen && (use.Owner.activeTransportItemId > 0 || LeadsCaravan)) return Decline(NoMagicForCaravans);
        StandStill(use.Owner);

        // The den takes a flat 5 seconds. Otherwise the item's own cast time counts, held between
        // 1 and 30: 500 ms gives 1 second, 45000 ms gives 30. The words in the code decide only
        // when that time is 0 or less.
        float seconds = toThiefDen ? 5
            : use.Item.castTimeMs > 0 ? Math.Clamp(use.Item.castTimeMs * 0.001f, 1, 30)
            : use.Says("HIGH_SPEED") ? 1 : use.Says("RETURN_03") ? 5 : use.Says("RETURN_02") ? 15 : 30;
        (IsCastingReturn, _returnIsReverse, _returnIsThiefDen) = (true, false, toThiefDen);
        // This does not shorten the reading: a RETURN_03 scroll without a cast time of its own
        // still takes 5 seconds.
        _returnIsInstant = toThiefDen || use.Says("HIGH_SPEED") || use.Says("RETURN_03");
        (_returnCastStartedAt, ReturnCastRemaining, ReturnCastDuration) = (Clock.Now, seconds, seconds);
        ReturnCastName = use.Name.Length > 0 ? use.Name : toThiefDen ? "Cuộn về Sào Huyệt Đạo Tặc" : "Cuộn Hồi Thành";
        (_returnInvIdx, _returnItemId) = (use.Owner.inventory.FindIndex(entry => entry.itemId == use.Item.id), use.Item.id);

        ShowScrollRead(toThiefDen ? "item_returnscroll_use_red" : "item_returnscroll", toThiefDen ? ThiefTint : ScrollTint, seconds);
        QelAudioManager.Instance.PlayUiOpen();
        string home = toThiefDen ? QelWorldDatabase.Instance.GetCity(Towns.ThiefDen)?.name ?? "Làng Đạo Tặc" : GetResurrectCity()?.name ?? "Thành";
        Toast($"Đang sử dụng {ReturnCastName} về [{home}] ({seconds:0.#} giây — không di chuyển/dính sát thương)...");
        RefreshQuickBar();
        return false;
    }

    void ShowScrollRead(string effect, Color tint, float seconds)
    {
        // The old light goes first, because the field holds only one handle. The new one lasts 0.4
        // seconds longer than the reading, so it does not go out before the end.
        Destroy(_activeReturnScrollVfx);
        _activeReturnScrollVfx = QelEfpRuntime.SpawnPhaseEfpHandle($"system/{effect}.efp", _playerGo.Position, _playerGo.Rotation, tint,
            seconds + 0.4f, _playerGo, loopUntilExpiry: true);
    }

    /// <summary>Whoever reads does nothing else.</summary>
    void StandStill(QelSavedCharacter character)
    {
        CancelCosCast("");
        PlayerCtrl.CancelMovement();
        if (Combat) Combat.CancelNormalAttack();
        PlayerCtrl.ClearTarget();
        PlayerCtrl.EndCombatAssist();
        Stats.IsSitting = false;
        var figure = PlayerCtrl.Assembler;
        if (figure) TakePose(figure, character);
    }
}
