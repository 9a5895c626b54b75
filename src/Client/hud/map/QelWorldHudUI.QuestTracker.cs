namespace Client;

// The quest that the player follows, below the map. A click goes on with it: to the people or monsters that it names, or to its reward.
public sealed partial class QelWorldHudUI
{
    const float TrackerTop = 212;

    UiNode _questTracker = null!;
    TextBlock _questTrackerText = null!;

    void BuildQuestTracker()
    {
        _questTracker = FrontEnd.Hang(_hudRoot, "QuestTracker", Vector2.One, new(-Gap, -TrackerTop), new(196, 46));
        AddQelSprite(_questTracker, null, new(0.02f, 0.03f, 0.05f, 0.46f), raycast: true);
        _questTrackerText = QelUiFactory.CreateCrispQelText3x(_questTracker, "Quest", 6, 3, 184, 40, "", 10, TextAlign.MiddleRight, new(0.94f, 0.93f, 0.88f));
        _questTrackerText.BestFit = (21, 30);
        AddClick(_questTracker, GoOnWithQuest);
        _questTracker.SetActive(false);
    }

    /// <summary>After anything has changed about quests.</summary>
    public void RefreshQuestTracker()
    {
        if (CharData is not { } character) return;
        RebuildMinimapPins();
        var quest = QelWorldDatabase.Instance.GetQuest(character.trackedQuestId);
        _questTracker.SetActive(quest != null);
        if (quest != null) _questTrackerText.Text = $"<b>{quest.title}</b>  {QelWorldWindowsUI.QuestStatus(character, quest)}\n{quest.objectiveText}";
    }

    void GoOnWithQuest()
    {
        if (!World || CharData is not { } character) return;
        int id = character.trackedQuestId;
        if (character.quests.Exists(entry => entry.questId == id && entry.state == QelWorldWindowsUI.Ready)) World!.CompleteQuest(id);
        else World!.NavigateToQuestTarget(id);
    }
}
