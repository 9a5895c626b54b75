/*
 * Carries the player from the last blow to standing again. HandlePlayerDeath notes the place, then
 * either the resurrection charm raises him on the spot or LieDown leaves him lying and the revive
 * window opens. From there RespawnAtCurrentSpot or RespawnInCurrentCity restores him through
 * GetUp. The flag _isPlayerDown links these steps: LieDown sets it and GetUp clears it.
 */
namespace Client;

// The player falls, and gets up again here or at home.
public sealed partial class QelWorldManager
{
    const string ProtectedWords = "Bất khả xâm phạm 5 giây";

    bool _isPlayerDown;

    /// <summary>Who struck the last blow; empty when that is not known.</summary>
    public string StruckDownBy { get; private set; } = "";

    /// <summary>Told by whoever struck the last blow.</summary>
    /// <param name="by">Who that was.</param>
    /// <param name="blow">With what, and how hard.</param>
    public void HandlePlayerDeath(QelMonsterAI? by = null, string blow = "")
    {
        // Further blows on somebody already lying are ignored, so cargo and mount are not dealt
        // with twice.
        if (!IsWorldActive || CharData is not { } character || _isPlayerDown) return;
        CancelReturnCast("");
        Combat.BreakOff();
        var here = _playerGo.Position;
        // Noted before the charm is tried, so a death that it undoes counts as the last place too.
        character.lastDeathCityId = CurrentCity.id;
        character.lastDeathX = here.X;
        character.lastDeathY = here.Y;
        character.lastDeathZ = here.Z;
        if (Stats.TryTakeBuff(ItemBuffs.ResurrectionCharm))
        {
            Stats.ReviveFull();
            // He never lay down here, but GetUp also clears the item cooldowns and sets the
            // figure's pose.
            GetUp("idle", 0.06f);
            SpawnConsumableCharacterVfx("system/item_life.efp", new(1, 0.92f, 0.52f), 2.4f, attachPelvis: false);
            ActivateReviveUntouchable(ArrivalProtection, isResurrection: true);
            Toast($"Hộ Mệnh Hồi Sinh 100% kích hoạt: Đã hồi sinh đầy 100% HP & MP ({ProtectedWords})!");
        }
        else
        {
            // Has to be set before LieDown, which reads it for the log. Without a known striker it
            // is empty and no line is written.
            StruckDownBy = by ? by.Def.name : "";
            LieDown(character, blow);
        }
        // Saved after both branches, so that the stored state includes what the death or the charm
        // changed.
        QelSaveProfileStore.Save();
        if (_isPlayerDown) Hud.ShowDeathReviveModal();
    }

    void LieDown(QelSavedCharacter character, string blow)
    {
        _isPlayerDown = true;
        JobTrade.OnPlayerDiedWithCargo();
        // Read before ClearAllBadStatuses below, as it decides whether he dies lying or falls from
        // standing.
        bool wasDown = Stats.IsKnockedDown;
        PlayerCtrl.ClearTarget();
        Summoning.LoseMount();
        var figure = PlayerCtrl.Assembler;
        if (figure)
        {
            // Freed first, so that a figure held still can play its death.
            figure.SetAnimFrozen(false);
            figure.SetEyesForcedClosed(true);
            figure.PlayActionState(wasDown ? "downdie" : "die", character.weaponId, loop: false, 0.05f);
        }
        Stats.ClearAllBadStatuses();
        Stats.ClearSkillBuffsOnDeath();
        QelAudioManager.Instance.PlayCharVoice(character.charRefId, character.race, character.gender, "die", critical: true, 0.95f);
        if (StruckDownBy.Length > 0) SystemLog($"{StruckDownBy} đã đánh gục bạn: {blow}.", "#ff9a8c");
    }

    /// <summary>
    /// Shared by the charm and both ways of respawning; it restores no health, so callers do that
    /// first. Without a figure the flag, cooldowns and window are still reset.
    /// </summary>
    internal void GetUp(string state, float crossFade)
    {
        (_isPlayerDown, StruckDownBy) = (false, "");
        _itemCooldowns.Clear();
        QelAudioManager.Instance.PlayRevive();
        Hud.HideDeathReviveModal();
        var figure = PlayerCtrl.Assembler;
        if (!figure) return;
        figure.SetAnimFrozen(false);
        figure.SetEyesForcedClosed(false);
        figure.PlayActionState(state, CharData?.weaponId ?? 0, loop: true, crossFade);
    }

    public void RespawnAtCurrentSpot()
    {
        if (CharData == null) return;
        Stats.ReviveInTown();
        GetUp("stand", 0.08f);
        ActivateReviveUntouchable(ArrivalProtection, isResurrection: true);
        Toast($"Đã hồi sinh tại vị trí hiện tại — {ProtectedWords} (không thể tấn công hoặc bị tấn công).");
    }

    public void RespawnInCurrentCity()
    {
        // Health and pose are restored before the journey, so he doesn't arrive lying down.
        if (CharData == null) return;
        Stats.ReviveInTown();
        GetUp("stand", 0.08f);
        // Without any town to go to he stays where he is and is protected here. Otherwise he
        // travels, and takesGoods lets trade goods come along.
        if (GetResurrectCity() is not { } home) ActivateReviveUntouchable(ArrivalProtection, isResurrection: true);
        else TeleportToCity(home.id, customToast: $"Đã hồi sinh tại {home.name} ({ProtectedWords})!", takesGoods: true);
    }
}
