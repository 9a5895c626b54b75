/*
 * Turns key presses into what the hero and his windows do. HandleHotkeys asks the readers in order
 * of precedence: typing and dialogs shut everything out, then come the windows' arrow keys and
 * Enter for the chat, and only then the actions of QelKeybindStore, the quick slots, the weapons,
 * the companions and Escape. Companion keys also raise IsCommanding, which stays up while one of
 * those keys is held. Escape is read last and steps back by one thing for each press.
 */
namespace Client;

// Keys in the world. What an action does stands with it in QelKeybindStore; here are the keys that nobody can change.
public sealed partial class QelPlayerController
{
    /// <summary>In the order of the slots that they use.</summary>
    internal static readonly Key[] QuickSlotKeys =
    [
        Key.Digit1, Key.Digit2, Key.Digit3, Key.Digit4, Key.Digit5, Key.Digit6, Key.Digit7, Key.Digit8, Key.Digit9, Key.Digit0, Key.Minus, Key.Equals,
    ];
    /// <summary>
    /// The index in this array is the weapon slot that is used, so a change of order changes what
    /// each key draws.
    /// </summary>
    static readonly Key[] WeaponKeys = [Key.F1, Key.F2, Key.F3, Key.F4];

    /// <summary>They move and command the hero: nobody types, answers a question or chooses a new key, and no journey goes on.</summary>
    internal static bool HasKeys => !UiFocus.InTextField && !QelWorldWindowsUI.IsRebindingKey && !QelMessageBox.Instance.IsOpen
        && !(World is var world && world && world.IsOnJourney);

    void HandleHotkeys(QelWorldManager world)
    {
        var hud = world.Hud;
        if (!HasKeys)
        {
            if (Input.WasEnterPressed) hud.Windows.LeaveEnterToOthers();
            return;
        }
        if (hud.Windows.HandleArrowKeys()) return;
        // This stands before the return for frames without a press, because a key is usually let
        // go in just such a frame. It can only lower the flag; CommandCompanions raises it.
        IsCommanding &= Input.IsHeld(Key.Home) || Input.IsHeld(Key.PageUp) || Input.IsHeld(Key.PageDown);
        if (Input.PressedKeys.Count == 0) return;
        if (Input.WasEnterPressed)
        {
            hud.FocusChatInput(preserveHeight: true);
            return;
        }
        foreach (var action in QelKeybindStore.Entries)
        {
            // The loop doesn't stop at the first hit, so two actions pressed in one frame are both
            // done. An entry without a Do of its own is a window, and its id is the window's name.
            if (!QelKeybindStore.WasPressed(action.id)) continue;
            if (action.Do != null) action.Do(this, world);
            else hud.ToggleWindow(action.id);
        }
        if (GameStart.IsDevelopment && Input.WasPressed(Key.F7)) Stats.DebugTriggerLevelUp();
        int page = hud.CurrentQuickPage;
        // The page shifts the whole row: Digit3 has index 2, so on page 0 it uses slot 2 and on
        // page 1 slot QuickSlotsPerPage + 2.
        for (int i = 0; i < QuickSlotKeys.Length; i++)
            if (Input.WasPressed(QuickSlotKeys[i])) world.UseQuickSlot(page * QelWorldManager.QuickSlotsPerPage + i);
        for (int i = 0; i < WeaponKeys.Length; i++) if (Input.WasPressed(WeaponKeys[i])) world.UseWeaponQuickSlot(i);
        CommandCompanions(world, hud);
        if (Input.WasPressed(Key.Escape)) StepBack(hud);
    }

    internal void ToggleWalk()
    {
        Stats.IsWalkMode = !Stats.IsWalkMode;
        Toast(Stats.IsWalkMode ? "Chế độ Đi bộ" : "Chế độ Chạy");
    }

    /// <summary>The key that has commanded a companion is still down: it leaves the view alone.</summary>
    internal bool IsCommanding { get; private set; }

    /// <summary>
    /// One command at most in a frame, since the branches exclude each other. A key whose condition
    /// fails falls through to the return, so IsCommanding isn't raised for a key that did nothing.
    /// </summary>
    void CommandCompanions(QelWorldManager world, QelWorldHudUI hud)
    {
        if (CharData is not { } owner) return;
        int chosen = hud.SelectedCosHudItemId;
        // The companion picked in the HUD comes first, then the fighting pet, the grabbing pet and
        // the mount. With none picked, no fighting pet and a grabbing pet 7, PageUp calls 7; with
        // nobody at all it does nothing.
        int called = chosen > 0 ? chosen : owner.activeAttackPetItemId > 0 ? owner.activeAttackPetItemId
            : owner.activeGrabPetItemId > 0 ? owner.activeGrabPetItemId : owner.activeMountItemId;
        if (Input.WasPressed(Key.Delete) && (owner.activeAttackPetItemId > 0 || owner.activeGrabPetItemId > 0))
            world.CompanionCtrl.TogglePetFollowHold(chosen);
        else if (Input.WasPressed(Key.PageDown) && owner.activeAttackPetItemId > 0)
        {
            owner.petAggressive = !owner.petAggressive;
            QelSaveProfileStore.Save();
            Toast(owner.petAggressive ? "Thú chiến đấu: Chế độ Chủ động (PgDn)" : "Thú chiến đấu: Chế độ Phòng thủ (PgDn)");
            hud.RefreshCosHud();
        }
        else if (Input.WasPressed(Key.Home) && owner.activeMountItemId > 0) Summon(owner.activeMountItemId);
        else if (Input.WasPressed(Key.PageUp) && called > 0) Summon(called);
        else return;
        IsCommanding = true;
        hud.RefreshOpenWindowsIfAny();

        void Summon(int itemId)
        {
            if (QelWorldDatabase.Instance.GetItem(itemId) is { } companion) world.ToggleSummonPetOrMount(companion);
        }
    }

    bool _hasLetGo;   // the last Escape, of a target

    void StepBack(QelWorldHudUI hud)
    {
        if (hud.CloseTopWindowIfAny()) return;
        // While combat assist runs, letting go alone would never reach the menu. The first Escape
        // drops the target and sets _hasLetGo; if a monster is selected again at the second, this
        // is true, _hasLetGo falls back to false and the system window is toggled instead.
        bool isBotsTarget = _hasLetGo && IsCombatAssistActive && SelectedMonster;   // it chooses again at once
        _hasLetGo = !isBotsTarget && (SelectedMonster || SelectedNpc);
        if (_hasLetGo) LetGoOfTarget();
        else hud.ToggleWindow("system");
    }
}
