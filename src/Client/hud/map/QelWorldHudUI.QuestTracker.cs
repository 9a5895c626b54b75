namespace Client;

// The quest that the player follows, or the next one that he can get, below the map. A click goes on with it: to the people or monsters that it
// names, or to its reward.
public sealed partial class QelWorldHudUI
{
    const float TrackerTop = 212;

    UiNode _questTracker = null!;
    TextBlock _questTrackerText = null!;

    void BuildQuestTracker()
    {
        _questTracker = UiNode.Hang(_hudRoot, "QuestTracker", Vector2.One, new(-Gap, -TrackerTop), new(196, 46));
        AddQelSprite(_questTracker, null, new(0.02f, 0.03f, 0.05f, 0.46f), raycast: true);
        _questTrackerText = QelUiFactory.CreateCrispQelText3x(_questTracker, "Quest", 6, 3, 184, 40, "", 10, TextAlign.MiddleRight,
            new(0.94f, 0.93f, 0.88f));
        _questTrackerText.BestFit = (21, 30);
        AddClick(_questTracker, GoOnWithQuest);
        _questTracker.SetActive(false);
    }

    /// <summary>After anything has changed about quests.</summary>
    public void RefreshQuestTracker()
    {
        if (CharData == null) return;
        RebuildMinimapPins();
        ShowFollowedQuest();
    }

    /// <summary>Also after each kill, as he may be growing for it.</summary>
    internal void ShowFollowedQuest()
    {
        if (CharData is not { } character) return;
        var quest = FollowedQuest(character);
        _questTracker.SetActive(quest != null);
        if (quest == null) return;
        bool isTaken = character.ProgressOf(quest.id) != null;
        string grown = isTaken || character.level >= quest.minLevel ? ""
            : $"<color=#78dcff>Lv.{character.level} {Math.Floor(100 * ShareOf(character))}%</color> → ";
        string next = character.ProgressOf(quest.id) switch
        {
            null => World.WayToGet(quest),
            { state: QuestState.Ready } => $"Trở lại gặp {World.NameOf(quest.deliverNpcCode)} để nhận thưởng.",
            _ => quest.objectiveText,
        };
        string status = isTaken && quest.questType == "talk"
            ? "" : "  •  " + grown + QuestWindow.QuestStatus(character, quest);   // there is nothing to count
        _questTrackerText.Text = $"<b>{quest.title}</b>{status}\n{next}";
        QelLocalization.MarkUiDirty();
    }

    QelQuestDef? FollowedQuest(QelSavedCharacter character) => QelWorldDatabase.Instance.GetQuest(character.trackedQuestId) ?? World.NextQuest;

    void GoOnWithQuest()
    {
        if (CharData is { } character && FollowedQuest(character) is { } quest) World.GoOnWithQuest(quest);
    }
}
