/*
 * Hands healing over time to SlowPotions and shows the effects of used things on the hero.
 * QueuePotionHoT starts a potion, and TickActivePotionHoT lets it heal and refreshes the HUD only
 * when a sip was due. SpawnConsumableCharacterVfx only draws and heals nothing.
 */
namespace Client;

// What is drunk is seen, and may go on healing.
public sealed partial class QelWorldManager
{
    static readonly Vector3 PelvisHeight = new(0, 9.5f, 0);

    readonly SlowPotions _slowPotions = new();

    public void QueuePotionHoT(bool isHp, float remainingAmount, int remainingTicks, float intervalSec) =>
        _slowPotions.Drink(isHp, remainingAmount, remainingTicks, intervalSec);

    void TickActivePotionHoT()
    {
        // Tick does the healing itself, so this call is more than a test.
        if (CharData is { } character && _slowPotions.Tick(character, Stats)) Hud.RefreshPlayerMiniInfo();
    }

    /// <summary>Plays the effect of something that was used.</summary>
    public void SpawnConsumableCharacterVfx(string efpPath, Color fallbackTint, float lifeSec, bool attachPelvis)
    {
        if (!_playerGo || QelEfpRuntime.IsRefusedByOption(efpPath)) return;
        var (anchor, place) = (_playerGo, _playerGo.Position);
        if (attachPelvis)
        {
            var figure = _playerGo.Get<QelCharacterAssembler>();
            var pelvis = figure ? figure.GetSkillBoneTransform("Bip01", out _, out _) : null;
            // Getting the figure's own node back counts as no bone; the effect then hangs on the
            // hero, 9.5 above his position.
            bool hasPelvis = pelvis && pelvis != figure!.Node;
            (anchor, place) = hasPelvis ? (pelvis, pelvis!.Position) : (anchor, place + PelvisHeight);
        }
        if (!QelEfpRuntime.SpawnPhaseEfp(efpPath, place, _playerGo.Rotation, fallbackTint, lifeSec, anchor, attachToBone: anchor != _playerGo))
            QelVfxPlayer.SpawnHitBurst(place, fallbackTint, 5.5f);
    }
}
