/*
 * Turns kills and quests into experience, sp and gold, and lets the player grow.
 * CalculateKillRewards just computes the gains; AddRewards books them in the saved character,
 * raises levels through Grow, recalculates and saves. Levels and bought points live in the saved
 * character, so a change to them needs a Recalculate before the derived numbers are right.
 * AllocateStat goes the same way for a single point.
 */
namespace Client;

// Kills and quests make the player richer and stronger.
public sealed partial class QelPlayerStats
{
    const int Helpful = 10;   // honour that brings more experience

    /// <param name="masteryGap">How far the masteries lag behind the level, 0 to 9.</param>
    public void CalculateKillRewards(QelMobDef? mob, bool isUniqueBoss, out long expGain, out int spExpGain, out int masteryGap)
    {
        (expGain, spExpGain, masteryGap) = (1, 1, 0);
        if (CharData is not { } character) return;
        // GetHighestMasteryLevel does not exceed the level, so the gap cannot be negative: level
        // 40 with a best mastery of 35 gives 5. It is set even when the kill then earns no more
        // than 1 and 1.
        masteryGap = Math.Clamp(character.level - GetHighestMasteryLevel(), 0, 9);
        if (mob == null || RewardRules.LevelFactor(mob.level - character.level, isUniqueBoss) is var factor && factor == 0) return;
        double worth = Math.Max(1, mob.exp) * factor * (character.honorPoints >= Helpful ? 1.05 : 1);
        (expGain, spExpGain) = RewardRules.Divide(worth, masteryGap, (1 + ExpBonusPct / 100.0) * QelServerRates.ExpRate,
            (1 + (SocketSpBonusPct + SpBonusPct) / 100.0) * QelServerRates.SpRate);
    }

    public void AddRewards(long expGain, int spExpGain, long goldGain) => AddRewards(expGain, spExpGain, goldGain, out _, out _);

    /// <param name="goldGain">May be negative; the purse never is.</param>
    public void AddRewards(long expGain, int spExpGain, long goldGain, out int spGained, out int levelsGained)
    {
        spGained = levelsGained = 0;
        if (CharData is not { } character) return;
        character.Purse.Give(goldGain);
        // Summed as long so that it cannot overflow; whole points go to sp, and the remainder
        // waits for the next reward.
        long spExp = character.spExp + (long)Math.Max(0, spExpGain);
        spGained = (int)(spExp / RewardRules.SpExpPerPoint);
        character.sp += spGained;
        character.spExp = (int)(spExp % RewardRules.SpExpPerPoint);
        levelsGained = Grow(character, Math.Max(0, expGain));
        Recalculate();
        if (levelsGained > 0)
        {
            // Recalculate has set the maxima of the new level by now, so this fills up to them. A
            // dead player gets the level without being revived.
            if (!IsDead) (character.hp, character.mp) = (character.maxHp, character.maxMp);
            OnLeveledUp?.Invoke(character.level, levelsGained);
        }
        QelSaveProfileStore.Save();
        // Told once more, because HP and MP may have been filled after Recalculate told it.
        OnStatsChanged?.Invoke();
    }

    /// <summary>What a higher medal of honour brings is felt at once.</summary>
    public void AddHonor(int points)
    {
        if (CharData is not { } character) return;
        character.honorPoints += points;
        Recalculate();
    }

    static int Grow(QelSavedCharacter character, long exp)
    {
        int before = character.level;
        character.exp += exp;
        // One reward can bring several levels: 250 exp against needs of 100 and then 120 give two
        // levels and leave 30.
        while (character.level < QelWorldDatabase.ActiveLevelCap && character.exp >= character.maxExp)
        {
            character.exp -= character.maxExp;
            character.level++;
            character.strPoints++;
            character.intPoints++;
            character.statPoints += 3;
            character.maxExp = QelWorldDatabase.Instance.GetExpForLevel(character.level);
        }
        // At the cap no experience is kept.
        if (character.level >= QelWorldDatabase.ActiveLevelCap) character.exp = 0;
        return character.level - before;
    }

    public bool AllocateStat(bool isStr)
    {
        if (CharData is not { statPoints: > 0 } character) return false;
        character.statPoints--;
        (isStr ? ref character.strPoints : ref character.intPoints)++;
        Recalculate();
        QelSaveProfileStore.Save();
        return true;
    }

    /// <summary>Not above the character's own level.</summary>
    public int GetHighestMasteryLevel()
    {
        int highest = 0;
        if (CharData is not { } character) return 0;
        foreach (var mastery in character.masteries) highest = Math.Max(highest, mastery.level);
        return Math.Min(highest, character.level);
    }

    /// <summary>For development: exactly one level.</summary>
    public void DebugTriggerLevelUp()
    {
        // Gives just the exp that is missing, so Grow ends with nothing left over.
        if (CharData is { level: < QelWorldDatabase.ActiveLevelCap } character) AddRewards(Math.Max(0, character.maxExp - character.exp), 0, 0);
    }
}
