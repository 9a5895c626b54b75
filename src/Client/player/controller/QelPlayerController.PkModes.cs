/*
 * Switches the player between peace, free duels and murder mode, and does what follows from a
 * switch. SetPkCombatMode refuses the fighting modes in a job suit, passes over a mode already
 * held, and leaves the real change to ChangePkMode. That stores the mode first, then shows burst
 * and message, and for FreePvp also puts the attack pet away. Nothing here saves the mode itself,
 * only the pet's absence.
 */
namespace Client;

/// <summary>Whom the player is ready to fight besides monsters.</summary>
public enum QelPkCombatMode
{
    Peace = 0,
    FreePvp = 1,
    Murder = 2,
}

// Fights between players, by the player's own choice. Every session begins in peace.
public sealed partial class QelPlayerController
{
    public QelPkCombatMode PkCombatMode { get; private set; }

    /// <summary>Other players may be fought, in a duel or for good.</summary>
    public bool IsFreePvpActive => PkCombatMode != QelPkCombatMode.Peace;
    public bool IsMurderModeActive => PkCombatMode == QelPkCombatMode.Murder;

    public void SetPkCombatMode(QelPkCombatMode mode, bool showToast)
    {
        // Only the fighting modes are refused in a job suit; Peace passes, so the suit can't lock
        // anyone into fighting.
        if (mode != QelPkCombatMode.Peace && QelJobTradeSystem.IsWearingJobSuit(CharData))
        {
            if (showToast) Toast("Không thể bật chế độ Đối kháng / Đồ sát khi đang mặc Trang phục Nghề nghiệp!");
        }
        else if (mode != PkCombatMode) ChangePkMode(mode, showToast);
        RefreshBotPanel();
    }

    void ChangePkMode(QelPkCombatMode mode, bool showToast)
    {
        PkCombatMode = mode;
        var above = Node.Position + new Vector3(0, 8, 0);
        if (mode == QelPkCombatMode.Murder) QelVfxPlayer.SpawnHitBurst(above, new(0.95f, 0.12f, 0.14f), 8);
        if (mode == QelPkCombatMode.FreePvp)
        {
            QelVfxPlayer.SpawnHitBurst(above, new(1, 0.56f, 0.16f), 6.5f);
            SendAttackPetAway();
        }
        if (showToast)
            Toast(mode switch
            {
                QelPkCombatMode.FreePvp => "Đã bật chế độ Đối kháng (PvP tự do — Đeo cờ Đối kháng)!",
                QelPkCombatMode.Murder => "Đã bật chế độ Đồ sát (PK tự do — Cẩn thận điểm sát khí)!",
                _ => "Đã chuyển về chế độ Hòa bình (Tắt PK / Đối kháng / Đồ sát).",
            });
        Hud.RequestStateIconsRefresh();
    }

    void SendAttackPetAway()
    {
        // Without a character or an active pet it leaves before saving or telling anything. The id
        // is cleared before the save, so the profile keeps 0.
        if (CharData is not { activeAttackPetItemId: > 0 } character) return;
        character.activeAttackPetItemId = 0;
        QelSaveProfileStore.Save();
        World.CompanionCtrl.SyncFromSaved(force: false, playSummonFx: false);
        Hud.RefreshCosHud();
        Toast("Nếu bạn sử dụng khăn choàng đối kháng tự do, thú chiến đấu sẽ tự động biến mất.");
    }
}
