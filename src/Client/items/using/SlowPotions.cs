/*
 * Keeps the running potions as sips that are still due. Drink divides the amount evenly and
 * replaces a running potion of the same kind. Tick, called again and again, gives the sips whose
 * time has come by Clock.Now; End drops them all, which Tick also does once the drinker is dead.
 */
namespace Client;

/// <summary>Potions that go on healing after they are drunk (healing over time): one for health and one for mana at a time.</summary>
sealed class SlowPotions
{
    const float ShortestInterval = 0.2f;

    readonly record struct ActivePotionHoT(bool isHp, float perTick, int ticksLeft, double nextTickAt, float interval);

    readonly List<ActivePotionHoT> _activePotionHoTs = new(4);

    public void Drink(bool isHp, float amount, int sips, float seconds)
    {
        // Too small a potion leaves before the removal below, so the running one goes on.
        if (amount <= 0.1f || sips < 1) return;
        _activePotionHoTs.RemoveAll(potion => potion.isHp == isHp);
        float interval = MathF.Max(seconds, ShortestInterval);
        // 100 in 5 sips gives 20 each, the first after one interval and not at once.
        _activePotionHoTs.Add(new(isHp, amount / sips, sips, Clock.Now + interval, interval));
    }

    /// <summary>Whether one of them has healed now.</summary>
    public bool Tick(QelSavedCharacter drinker, QelPlayerStats stats)
    {
        if (_activePotionHoTs.Count > 0 && stats.IsDead) End();
        bool hasHealed = false;
        // Runs backwards because RemoveAt moves the later entries down.
        for (int i = _activePotionHoTs.Count - 1; i >= 0; i--)
        {
            var potion = _activePotionHoTs[i];
            if (Clock.Now < potion.nextTickAt) continue;
            // Set before the zombie check: such a health sip is spent and reported although it
            // heals nothing.
            hasHealed = true;
            if (!potion.isHp) drinker.mp = MathF.Min(drinker.maxMp, drinker.mp + potion.perTick);
            else if (!stats.HasBadStatus("zombie"))
                drinker.hp = MathF.Min(drinker.maxHp, drinker.hp + (stats.HasBadStatus("combust") ? potion.perTick / 2 : potion.perTick));
            // The next sip counts from now, so a long frame delays the rest instead of giving
            // several sips at once.
            if (potion.ticksLeft <= 1) _activePotionHoTs.RemoveAt(i);
            else _activePotionHoTs[i] = potion with { ticksLeft = potion.ticksLeft - 1, nextTickAt = Clock.Now + potion.interval };
        }
        return hasHealed;
    }

    public void End() => _activePotionHoTs.Clear();
}
