/*
 * Holds the quests, read with the world section, and tests a character against a quest's race and
 * the quest that must come before it.
 */
namespace Client;

public sealed partial class QelWorldDatabase
{
    QelQuestDef[] _quests = [];
    Dictionary<int, QelQuestDef> _questsById = [];

    public QelQuestDef[] Quests => World._quests;

    void LoadQuests()
    {
        // Looks into _mobsById, so LoadMobs has to run before LoadQuests. A target below 1 means
        // that no monster is asked for.
        _quests = Keep(LoadJson<QelQuestsCatalogJson>("QEL/Data/quests_catalog")?.quests,
            quest => quest.minLevel <= ActiveLevelCap && (quest.targetMobId < 1 || _mobsById.ContainsKey(quest.targetMobId)));
        _questsById = ById(_quests, quest => quest.id);
    }

    public QelQuestDef? GetQuest(int questId) => World._questsById.GetValueOrDefault(questId);

    /// <summary>
    /// A negative race admits everyone. The level test is against the cap of the game, not the
    /// character's level.
    /// </summary>
    public static bool IsQuestEligibleForRace(QelQuestDef? q, QelSavedCharacter? ch) =>
        q != null && ch != null && q.minLevel <= ActiveLevelCap && (q.race < 0 || q.race == ch.race);

    /// <summary>Whether the character has completed the quest that comes before this one.</summary>
    public static bool IsQuestPrereqMet(QelQuestDef? q, QelSavedCharacter? ch)
    {
        // Nothing to wait for counts as met, even without a character; past this line a missing
        // character fails.
        if (q == null || q.prereqQuestId < 1) return true;
        return ch != null && ch.quests.Exists(entry => entry.questId == q.prereqQuestId && entry.state == QuestState.Done);
    }
}
