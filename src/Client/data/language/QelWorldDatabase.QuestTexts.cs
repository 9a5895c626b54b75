namespace Client;

public sealed partial class QelWorldDatabase
{
    /// <summary>Quests bring their stories in Vietnamese. Where a language has none for them, the same few patterns say what is to be done.</summary>
    Translator QuestTexts()
    {
        var vietnamese = Array.ConvertAll(_quests,
            quest => (quest.title, quest.objectiveText, quest.offerDialogue, quest.progressDialogue, quest.completeDialogue));
        return (langId, _) =>
        {
            for (int i = 0; i < _quests.Length; i++)
            {
                var quest = _quests[i];
                (quest.title, quest.objectiveText, quest.offerDialogue, quest.progressDialogue, quest.completeDialogue) = vietnamese[i];
                if (langId == QelLocalization.SourceLanguage) continue;
                quest.title = Translate(quest.title, langId);
                quest.objectiveText = Objective(quest, langId) ?? Translate(quest.objectiveText, langId);
                quest.offerDialogue = CatalogTexts.Story(quest.id, "offer", langId)
                    ?? CatalogTexts.Say(quest.deliverNpcCode.Is(quest.giverNpcCode) ? "quest_offer" : "quest_errand", langId, quest.objectiveText);
                quest.progressDialogue = CatalogTexts.Story(quest.id, "way", langId)
                    ?? CatalogTexts.Say("quest_progress", langId, quest.objectiveText);
                quest.completeDialogue = CatalogTexts.Story(quest.id, "thanks", langId)
                    ?? CatalogTexts.Say("quest_complete", langId, quest.expReward, quest.goldReward);
            }
        };
    }

    string? Objective(QelQuestDef quest, int langId)
    {
        if (quest.questType.Is("kill") && GetMob(quest.targetMobId) is { name.Length: > 0 } mob)
            return CatalogTexts.Say("quest_kill", langId, mob.name, Math.Max(quest.targetCount, 1));
        if (quest.questType.Is("talk") && NameOfNpc(quest.deliverNpcCode) is { } npc)
            return CatalogTexts.Say("quest_talk", langId, npc);
        return null;
    }

    string? NameOfNpc(string code) => code.Length == 0 ? null
        : Array.Find(_npcSpawns, npc => npc.name.Length > 0 && npc.code.Is(code))?.name;
}
