namespace Client;

/// <summary>
/// The quest that the player follows, or the next one that he can get, below the map. A click goes on with it: to the people or monsters that it
/// names, or to its reward.
/// </summary>
sealed class QuestTracker
{
    const float Top = 212;
    const double Pause = 0.8;   // seconds after a reward: the second click of a double click was not meant for the next quest

    QelWorldHudUI _hud = null!;
    UiNode _root = null!;
    TextBlock _text = null!;
    double _goesOnFrom;

    QelWorldManager World => _hud.World;

    /// <summary>How far down it reaches.</summary>
    public float Foot => Top + _root.Height;

    public void Build(QelWorldHudUI hud)
    {
        _hud = hud;
        _root = UiNode.Hang(hud.HudRoot, "QuestTracker", Vector2.One, new(0, -Top), new(196, 46));
        AddQelSprite(_root, null, new(0.02f, 0.03f, 0.05f, 0.46f), raycast: true);
        _text = QelUiFactory.CreateCrispQelText3x(_root, "Quest", 6, 3, 184, 40, "", 10, TextAlign.MiddleRight,
            new(0.94f, 0.93f, 0.88f));
        _text.BestFit = (21, 30);
        AddClick(_root, GoOn);
        _root.SetActive(false);
    }

    public void Place(float fromRight) => _root.AnchoredPosition = new(-fromRight, -Top);

    /// <summary>Also after each kill, as he may be growing for it.</summary>
    public void Refresh()
    {
        if (_hud.CharData is not { } character) return;
        var quest = FollowedQuest(character);
        _root.SetActive(quest != null);
        if (quest == null) return;
        bool isTaken = character.ProgressOf(quest.id) != null;
        string grown = isTaken || character.level >= quest.minLevel ? ""
            : $"<color=#78dcff>Lv.{character.level} {Math.Floor(100 * QelWorldHudUI.ShareOf(character))}%</color> → ";
        string next = character.ProgressOf(quest.id) switch
        {
            null => World.WayToGet(quest),
            { state: QuestState.Ready } => "Nhấn vào đây để nhận thưởng.",
            _ => quest.objectiveText,
        };
        string status = isTaken && quest.questType == "talk"
            ? "" : "  •  " + grown + QuestWindow.QuestStatus(character, quest);   // there is nothing to count
        _text.Text = $"<b>{quest.title}</b>{status}\n{next}";
        QelLocalization.MarkUiDirty();
    }

    /// <summary>One that is done gives way to the next.</summary>
    QelQuestDef? FollowedQuest(QelSavedCharacter character)
    {
        int id = character.trackedQuestId;
        if (character.ProgressOf(id) is { state: QuestState.Done }) id = QelWorldManager.QuestUnderWay(character);
        return QelWorldDatabase.Instance.GetQuest(id) ?? World.NextQuest;
    }

    void GoOn()
    {
        if (Clock.UnscaledNow < _goesOnFrom || _hud.CharData is not { } character || FollowedQuest(character) is not { } quest) return;
        if (character.ProgressOf(quest.id) is not { } entry) World.GoToGet(quest);
        else if (entry.state != QuestState.Ready) World.NavigateToQuestTarget(quest.id);
        else if (World.CompleteQuest(quest.id)) _goesOnFrom = Clock.UnscaledNow + Pause;
    }
}
