namespace Client;

// Potions that go on healing after they are drunk: one for health and one for mana at a time.
public sealed partial class QelWorldManager
{
    const float ShortestInterval = 0.2f;
    static readonly Vector3 PelvisHeight = new(0, 9.5f, 0);

    internal readonly record struct ActivePotionHoT(bool isHp, float perTick, int ticksLeft, double nextTickAt, float interval);

    readonly List<ActivePotionHoT> _activePotionHoTs = new(4);

    public void QueuePotionHoT(bool isHp, float remainingAmount, int remainingTicks, float intervalSec)
    {
        if (remainingAmount <= 0.1f || remainingTicks < 1) return;
        for (int i = _activePotionHoTs.Count - 1; i >= 0; i--) if (_activePotionHoTs[i].isHp == isHp) _activePotionHoTs.RemoveAt(i);
        float interval = MathF.Max(intervalSec, ShortestInterval);
        _activePotionHoTs.Add(new(isHp, remainingAmount / remainingTicks, remainingTicks, Clock.Now + interval, interval));
    }

    void TickActivePotionHoT()
    {
        if (_activePotionHoTs.Count == 0 || CharData is not { } character) return;
        if (Stats.IsDead)
        {
            _activePotionHoTs.Clear();
            return;
        }
        bool hasHealed = false;
        for (int i = _activePotionHoTs.Count - 1; i >= 0; i--)
        {
            var potion = _activePotionHoTs[i];
            if (Clock.Now < potion.nextTickAt) continue;
            hasHealed = true;
            if (!potion.isHp) character.mp = MathF.Min(character.maxMp, character.mp + potion.perTick);
            else if (!Stats.HasBadStatus("zombie"))
                character.hp = MathF.Min(character.maxHp, character.hp + (Stats.HasBadStatus("combust") ? potion.perTick / 2 : potion.perTick));
            if (potion.ticksLeft <= 1) _activePotionHoTs.RemoveAt(i);
            else _activePotionHoTs[i] = potion with { ticksLeft = potion.ticksLeft - 1, nextTickAt = Clock.Now + potion.interval };
        }
        if (hasHealed && Hud) Hud.RefreshPlayerMiniInfo();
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
            bool hasPelvis = pelvis && pelvis != figure!.Node;
            (anchor, place) = hasPelvis ? (pelvis, pelvis!.Position) : (anchor, place + PelvisHeight);
        }
        if (!QelEfpRuntime.SpawnPhaseEfp(efpPath, place, _playerGo.Rotation, fallbackTint, lifeSec, anchor, attachToBone: anchor != _playerGo))
            QelVfxPlayer.SpawnHitBurst(place, fallbackTint, 5.5f);
    }
}
