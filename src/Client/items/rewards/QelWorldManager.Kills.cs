/*
 * Turns one kill into its rewards. OnMonsterKilled finds the grade, scales the experience by it,
 * gives the player, the pet and the rage gauge their share, then scatters loot and counts the kill
 * for quests. The steps work on the same saved character, and one save at the end writes what they
 * have changed.
 */
namespace Client;

// What a kill brings: experience for the player and the pet, rage, loot around the corpse, and progress in quests.
public sealed partial class QelWorldManager
{
    /// <summary>
    /// The pet's experience for one level; petExpPct holds the part below it, up to 9,999.
    /// </summary>
    const int FullPetLevel = 10_000;

    /// <summary>Told once by a monster that the player killed.</summary>
    public void OnMonsterKilled(QelMonsterAI? monster)
    {
        if (!monster || CharData is not { } character) return;
        var mob = monster.Def;
        var grade = KillGrade.Of(mob, monster.SpawnGrade);
        if (monster.JobNpcRole > 0) JobTrade.OnJobMobKilled(monster);

        Stats.CalculateKillRewards(mob, grade.IsUnique, out long exp, out int spExp, out _);
        // Party and guild percentages are added together, not multiplied: 10 and 5 make 15.
        int bonus = Hud.MenuFeatures.PartyExpBonusPct;
        if (!string.IsNullOrWhiteSpace(character.guildName)) bonus += GuildLevel.Of(character.guildLevel).ExpBonusPct;
        // Reckoned in double, as float would lose digits of large sums. 1,000 at grade factor 6
        // with a bonus of 15 gives 6,900; a fraction is cut off.
        exp = (long)((double)exp * grade.Exp * (100 + bonus) / 100);
        // Skill experience takes the factor of the grade but not the party and guild bonus.
        spExp = (int)Math.Min(MathF.Round(spExp * grade.SpExp), int.MaxValue);
        Stats.AddRewards(exp, spExp, 0, out int skillPoints, out _);
        TeachAttackPet(character, mob, grade.IsUnique);
        Stats.AddBerserkPoints(grade.Berserk);

        var place = monster.Node.Position;
        var core = place + new Vector3(0, grade.IsUnique ? 14 : 8.5f, 0);
        QelVfxPlayer.SpawnKillSpiritOrbs(core, _playerGo, exp, spExp, grade.Berserk, grade.IsUnique);
        string gained = $"Bạn nhận được {exp:N0} điểm kinh nghiệm và {spExp:N0} điểm kinh nghiệm kỹ năng.";
        if (skillPoints > 0)
            gained =
                $"Bạn nhận được {exp:N0} điểm kinh nghiệm, {spExp:N0} điểm kinh nghiệm kỹ năng <color=#ffe46b>(+{skillPoints:N0} Điểm KN)</color>.";
        SystemLog(gained, "#82dcff");
        if (grade.IsUnique) CelebrateUnique(character, mob);
        ScatterLoot(place, new(mob, grade, character, CurrentCity?.id ?? 1));
        // CountKill must stand first: behind the other test it would be skipped whenever a skill
        // point was gained, and the kill would not count.
        if (CountKill(character, mob) || skillPoints > 0) RefreshOpenWindows();   // journal and skills
        Hud.QuestTracker.Refresh();
        QelSaveProfileStore.Save();
    }

    void CelebrateUnique(QelSavedCharacter character, QelMobDef mob)
    {
        DespawnAllBossSummons();
        BossTrophies.Add(character, mob);
        QelAudioManager.Instance.PlayLevelUp();
        Banner($"[{PlayerText.Name(character.characterName)}] đã tiêu diệt [{mob.name}] (Cấp {mob.level})!", "unique");
    }

    /// <summary>The pet never outgrows its master.</summary>
    void TeachAttackPet(QelSavedCharacter character, QelMobDef mob, bool isUnique)
    {
        if (character.activeAttackPetItemId < 1) return;
        int level = QelCompanionController.GetEffectiveAttackPetLevel(character),
            cap = Math.Clamp(character.level, 1, QelWorldDatabase.ActiveLevelCap);
        int lesson = isUnique ? 2400 : mob.maxHp >= 18_000 ? 680 : 320;
        // A stronger monster adds 45 for each level above the pet, up to 1,800; a weaker one takes
        // nothing away. Pet 20 against monster 30 gains 320 + 450 in the usual case.
        int total = lesson + Math.Clamp((mob.level - level) * 45, 0, 1800) + character.petExpPct;
        // A total of 12,350 leaves 2,350 for the next level. At the cap the bar stays one point
        // short of full, so the next kill after the cap rises brings the level.
        character.petExpPct = level < cap ? total % FullPetLevel : FullPetLevel - 1;
        if (total < FullPetLevel || level >= cap) return;
        character.attackPetLevel = Math.Min(level + total / FullPetLevel, cap);
        CompanionCtrl.OnAttackPetLevelChanged(level, character.attackPetLevel);
        CompanionCtrl.SpawnAttackPetLevelUpVfx();
        Toast($"Thú chiến đấu đã thăng lên Cấp {character.attackPetLevel}!");
    }

    /// <summary>For every quest that hunts this monster, or one of which it is a copy.</summary>
    /// <returns>Whether one has come further.</returns>
    bool CountKill(QelSavedCharacter character, QelMobDef mob)
    {
        bool hasProgress = false;
        foreach (var entry in character.quests)
        {
            if (entry.state != QuestState.Taken || QelWorldDatabase.Instance.GetQuest(entry.questId) is not { questType: "kill" } quest) continue;
            if (!IsTarget(quest, mob) || entry.progress >= quest.targetCount) continue;
            entry.progress++;
            hasProgress = true;
            // With a target of 10, the tenth kill passes here and makes the quest Ready; from then
            // on the state test above skips it.
            if (entry.progress < quest.targetCount) continue;
            entry.state = QuestState.Ready;
            QelAudioManager.Instance.PlayQuestOpen();
            Toast($"Hoàn thành mục tiêu: {quest.title} ({entry.progress}/{quest.targetCount})!");
        }
        if (!hasProgress) return false;
        RefreshAllNpcQuestBadges();
        Hud.RefreshQuestTracker();
        return true;
    }
}
