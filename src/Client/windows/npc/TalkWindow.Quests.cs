/*
 * Lists the quests that the person gives or takes back, and shows a single one on a sheet of
 * paper. A link stores the id in _npcTalkQuestId and redraws; the paper then takes the place of
 * the list until BackToList sets the id to 0 again. Whether the quest can be handed in or accepted
 * is judged anew at each drawing.
 */
namespace Client;

// Quests that a person gives or waits for.
sealed partial class TalkWindow
{
    void AddQuestLinks(QelNpcSpawnDef npc, NpcKind kind, QelSavedCharacter ch)
    {
        foreach (var quest in QelWorldDatabase.Instance.Quests)
        {
            // Handing in is asked first, so a quest has one link at most, even if the same person
            // gives it and waits for it.
            if (quest.deliverNpcCode.Is(npc.code) && QelWorldManager.CanHandIn(quest, ch.ProgressOf(quest.id)))
                AddTalkLink("#6bff92", "<b>[?]</b>", "Hoàn thành nhiệm vụ: " + quest.title, new(0.55f, 1, 0.68f), Open);
            else if (quest.giverNpcCode.Is(npc.code) && QelWorldManager.CanAccept(quest, ch))
                AddTalkLink("#ffe052", "<b>[!]</b>", $"Nhiệm vụ (Cấp {quest.minLevel}): {quest.title}", new(1, 0.92f, 0.52f), Open);

            void Open()
            {
                _npcTalkQuestId = quest.id;
                Rebuild();
            }
        }
        // The quest for the larger bag is 306 for Europeans and 304 for others. The link stays
        // while that quest is not begun or not yet done, and it leads the player to the giver
        // instead of opening the paper.
        if (kind.GuidesToLargerBag && QelWorldDatabase.Instance.GetQuest(Races.IsEuropean(ch.race) ? 306 : 304) is { } larger
            && ch.ProgressOf(larger.id) is null or { state: < QuestState.Done })
            AddTalkLink("#ffe052", "<b>[!]</b>", $"Mở rộng Túi đồ (+10 ô): Tự đi gặp {World.NameOf(larger.giverNpcCode)}", new(1, 0.92f, 0.56f), () =>
            {
                Close();
                World.LeadToLargerBag(larger);
            });
    }

    TextBlock _questText = null!;   // its rectangle is the room in the highest window
    /// <summary>
    /// Keeps the button of the last paper after the return to the list, which is why Answer looks
    /// at the quest id first.
    /// </summary>
    Button? _questAnswer;

    /// <summary>While a quest lies open that can be taken or handed in.</summary>
    public override Button? Answer => _npcTalkQuestId != 0 ? _questAnswer : null;

    /// <summary>The quest on a sheet of paper, with the button that fits.</summary>
    void ShowQuestPaper(UiNode ground, QelQuestDef quest, QelSavedCharacter ch)
    {
        // Chooses the words, the label and the deed together, so the button does what the paper
        // says.
        bool canTurnIn = QelWorldManager.CanHandIn(quest, ch.ProgressOf(quest.id));
        var paper = UiNode.Fill(ground, "GDR_NPCTALK_QUESTBG", 10, 10, 10, 10);
        Dress(paper, new(0.86f, 0.8f, 0.66f, 0.98f), "interface/guide/gd_paper_02.png");
        var head = new UiNode("GDR_NPCTALK_QUESTBG_TITLE", paper);
        head.SetAnchors(new(0, 1), Vector2.One);
        head.SetOffsets(new(14, -42), new(-14, -14));
        Dress(head, new(0.24f, 0.16f, 0.08f, 0.92f), QuestWindow.QuestPictures + "qst_subwindow_title.png");
        Words(head, "QT", default, default, quest.title, new(1, 0.94f, 0.68f), 12, TextAlign.MiddleCentre, bold: true).Rect.FillParent(8, 0, 8);

        // FitTalk compares these 266 with the height the words need: a text 200 high makes the
        // window 66 lower.
        _questText = MakeText(paper, "QDesc", new(18, -52), new(304, 266), 11, TextAlign.UpperLeft, new(0.16f, 0.11f, 0.06f), shadow: false);
        _questText.Text = (canTurnIn ? quest.completeDialogue : quest.offerDialogue) +
            $"\n\n<b>Yêu cầu cấp độ:</b> Cấp {quest.minLevel}\n\n<b>Mục tiêu:</b>\n{quest.objectiveText}\n\n<b>Phần thưởng:</b>\n" +
            $"• Kinh nghiệm: <b>{quest.expReward:N0}</b>\n• Kinh nghiệm kỹ năng (SXP): <b>{quest.spReward:N0}</b>\n" +
            $"• Vàng: <b>{quest.goldReward:N0}</b>" +
            (quest.invSlotExpansion > 0 ? $"\n• <b>+{quest.invSlotExpansion} ô Hành trang</b>" : "") +
            string.Concat(QelWorldManager.ThingsGivenFor(quest).Select(thing => "\n• " + thing));
        // A quest that can be neither handed in nor accepted gets no such button, only the way
        // back.
        _questAnswer = !canTurnIn && !QelWorldManager.CanAccept(quest, ch) ? null
            : Add("BtnQuestAct", 56, 106, canTurnIn ? "Hoàn thành" : "Nhận nhiệm vụ", () =>
            {
                if (canTurnIn) World.CompleteQuest(quest.id);
                else if (World.AcceptQuest(quest.id)) _owner.Quests.FollowAccepted(ch, quest);
                // Back to the list even if the quest was refused; the redrawn links show how
                // things stand.
                BackToList();
            });
        Add("BtnQuestBack", 174, 96, "Quay lại", BackToList);

        Button Add(string name, float x, float width, string label, Action onClick)
        {
            var button = MakeTz4ComButton(paper, name, default, new(width, 26), label, onClick, 11);
            // Held to the lower left corner, so the buttons move along when the window is made
            // lower.
            button.Rect.SetAnchors(Vector2.Zero, Vector2.Zero);
            button.Rect.AnchoredPosition = new(x, 42);
            return button;
        }
    }

    void BackToList()
    {
        _npcTalkQuestId = 0;
        Rebuild();
    }
}
