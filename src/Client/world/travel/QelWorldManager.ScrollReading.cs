namespace Client;

// Whoever reads a scroll stands still in its light.
public sealed partial class QelWorldManager
{
    static readonly Color ScrollTint = new(0.28f, 0.82f, 1), ThiefTint = new(1, 0.34f, 0.16f), ReverseTint = new(0.92f, 0.45f, 1);

    /// <param name="isInstant">Blows do not interrupt the reader.</param>
    internal void BeginReturnCast(QelInvItemEntry scroll, QelGameItemDef item, float seconds, bool isInstant, bool toThiefDen)
    {
        StandStill(CharData);
        (IsCastingReturn, _returnIsInstant, _returnIsReverse, _returnIsThiefDen) = (true, isInstant, false, toThiefDen);
        (_returnCastStartedAt, ReturnCastRemaining, ReturnCastDuration) = (Clock.Now, seconds, seconds);
        ReturnCastName = item.name.Length > 0 ? item.name : toThiefDen ? "Cuộn về Sào Huyệt Đạo Tặc" : "Cuộn Hồi Thành";
        (_returnInvIdx, _returnItemId) = (CharData.inventory.IndexOf(scroll), item.id);

        ShowScrollRead(toThiefDen ? "item_returnscroll_use_red" : "item_returnscroll", toThiefDen ? ThiefTint : ScrollTint, seconds);
        QelAudioManager.Instance.PlayUiOpen();
        string home = toThiefDen ? QelWorldDatabase.Instance.GetCity(Towns.ThiefDen)?.name ?? "Làng Đạo Tặc" : GetResurrectCity()?.name ?? "Thành";
        Toast($"Đang sử dụng {ReturnCastName} về {home} ({seconds:0.#} giây — không di chuyển/dính sát thương)...");
        RefreshQuickBar();
    }

    void ShowScrollRead(string effect, Color tint, float seconds)
    {
        Destroy(_activeReturnScrollVfx);
        _activeReturnScrollVfx = QelEfpRuntime.SpawnPhaseEfpHandle($"system/{effect}.efp", _playerGo.Position, _playerGo.Rotation, tint,
            seconds + 0.4f, _playerGo, loopUntilExpiry: true);
    }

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
