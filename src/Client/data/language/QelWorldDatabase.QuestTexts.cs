namespace Client;

public sealed partial class QelWorldDatabase
{
    Translator QuestTexts()
    {
        var vietnamese = Array.ConvertAll(_quests,
            quest => (quest.title, quest.objectiveText, quest.offerDialogue, quest.progressDialogue, quest.completeDialogue));
        return (langId, _) =>
        {
            for (int i = 0; i < _quests.Length; i++)
            {
                var quest = _quests[i];
                string oldTitle = quest.title;
                (quest.title, quest.objectiveText, quest.offerDialogue, quest.progressDialogue, quest.completeDialogue) = vietnamese[i];
                if (langId != QelLocalization.SourceLanguage) Translate(quest, langId);
                Rename(oldTitle, quest.title, langId);
            }
        };
    }

    /// <summary>The stories are told in Vietnamese. In other languages the same few patterns say what is to be done.</summary>
    void Translate(QelQuestDef quest, int langId)
    {
        quest.title = CatalogTexts.TitleOfQuest(quest.id, langId) ?? Translate(quest.title, langId);
        string goal = quest.objectiveText = Objective(quest, langId) ?? Translate(quest.objectiveText, langId);
        quest.offerDialogue = Offer(quest, langId);
        quest.progressDialogue = CatalogTexts.Say("quest_progress", langId, goal);
        quest.completeDialogue = CatalogTexts.Say("quest_complete", langId, quest.expReward, quest.goldReward);
    }

    string? Objective(QelQuestDef quest, int langId)
    {
        if (quest.questType.Is("kill") && GetMob(quest.targetMobId) is { name.Length: > 0 } mob)
            return CatalogTexts.Say("quest_kill", langId, mob.name, Math.Max(quest.targetCount, 1));
        if (quest.questType.Is("talk") && NameOfNpc(quest.deliverNpcCode) is { } npc)
            return CatalogTexts.Say("quest_talk", langId, npc);
        return null;
    }

    /// <summary>An errand ends with whom it names; a hunt names only the prey, so it says who pays.</summary>
    string Offer(QelQuestDef quest, int langId)
    {
        string? payer = quest.questType.Is("kill") ? NameOfNpc(quest.deliverNpcCode) : null;
        string pattern = quest.deliverNpcCode.Is(quest.giverNpcCode) ? "quest_offer" : payer == null ? "quest_errand" : "quest_paid_elsewhere";
        return CatalogTexts.Say(pattern, langId, quest.title, quest.objectiveText, payer ?? "");
    }

    string? NameOfNpc(string code) => code.Length == 0 ? null
        : Array.Find(_npcSpawns, npc => npc.name.Length > 0 && npc.code.Is(code))?.name;
}
