/*
 * Switches the awakening of a worn spirit and shows the change. Stats decides whether it may
 * happen and supplies the message; only after its consent are the effects played, the figure
 * dressed again and the windows refreshed. SpiritColor picks the tint, here and when a spirit is
 * put on.
 */
namespace Client;

// The spirit in a costume can be woken: it then takes its wearer over for a while.
public sealed partial class QelWorldManager
{
    static Color SpiritColor(QelGameItemDef? spirit, Color usual) =>
        spirit != null && spirit.code.Has("YELLOW") ? new(1, 0.8f, 0.22f) : usual;

    /// <summary>Wakes the spirit that the character wears, or lets it sleep.</summary>
    public bool TryToggleZuzazoAwakening()
    {
        if (CharData is not { } character || Stats.IsDead) return false;
        // A refusal can come without a message, and then nothing is shown.
        if (!Stats.TryToggleZuzazoAwakening(out bool isAwake, out string message))
        {
            if (message.Length > 0) Toast(message);
            return false;
        }
        if (isAwake)
        {
            var tint = SpiritColor(QelWorldDatabase.Instance.GetItem(character.avatarSpiritId), new(1, 0.24f, 0.3f));
            SpawnConsumableCharacterVfx("system/avatar_zuzazo01_skill01_ready01.efp", tint, 2.2f, attachPelvis: true);
            SpawnConsumableCharacterVfx("system/avatar_zuzazo01_skill01_ready02.efp", tint, 2.2f, attachPelvis: false);
        }
        else SpawnConsumableCharacterVfx("system/avatar_zuzazo01_unequip01.efp", new(0.95f, 0.4f, 0.35f), 1.5f, attachPelvis: true);
        // The standing pose is taken only when the spirit goes to sleep. On waking, the shot
        // animation below plays instead, after the new look is on.
        RefreshPlayerEquipmentVisuals(updatePose: !isAwake);
        var figure = _playerGo.Get<QelCharacterAssembler>();
        if (isAwake && figure) figure.PlayActionState("zuzazo_shot", 0, loop: false, 0.05f);
        Hud.RefreshPlayerMiniInfo();
        RefreshOpenWindows();
        if (message.Length > 0) Toast(message);
        return true;
    }
}
