/*
 * Draws one quest into the journal's right-hand box, from top to bottom: header, story, progress,
 * rewards and buttons. ShowQuest reads the quest's saved state once and hands it on, so the parts
 * agree. The buttons act on the world or on the saved character; after a change they refresh the
 * window, either directly or through ChooseQuests, which first sets the tab, region and quest to
 * show.
 */
using static Client.QelWorldWindowsUI;

namespace Client;

// One quest: its story, how far it is, what it brings, and what to do about it now.
sealed partial class QuestWindow
{
    /// <summary>
    /// The parts are stacked by hand: the story runs from 66 to 224, progress starts at 230,
    /// rewards at 318 and end at 410, and the buttons hang at 415. Make one taller and those
    /// beneath it must move down too.
    /// </summary>
    void ShowQuest(UiNode box, QelSavedCharacter ch, QelQuestDef quest)
    {
        var entry = ch.ProgressOf(quest.id);
        int state = entry?.state ?? QuestState.Untaken;
        var head = Across(box, "QDetailHdr", 0, 56);
        Dress(head, new(0.16f, 0.13f, 0.09f, 0.96f), QuestPictures + "qst_window.png");
        Words(head, "Title", new(14, -4), new(440, 24), quest.title, new(1, 0.96f, 0.72f), 13, bold: true);
        string label = state switch
        {
            QuestState.Taken => "<color=#78dcff>Đang thực hiện</color>",
            QuestState.Ready => "<color=#7cff8a>Sẵn sàng trả nhiệm vụ!</color>",
            QuestState.Done => "<color=#90ff90>Đã hoàn thành</color>",
            _ => "<color=#ffd866>Có thể tiếp nhận</color>",
        };
        Prose(head, "Sub", new(14, -31), new(440, 20),
            $"Cấp {quest.minLevel}  •  {QuestRegions.GetQuestRegionNameVi(QuestRegions.GetQuestRegionKey(quest))}  •  {label}");

        var lore = Across(box, "LoreBox", 66, 158);
        lore.Add<Image>().Color = new(0.075f, 0.075f, 0.082f, 0.95f);
        AddGoldBorder(lore, new(0.42f, 0.36f, 0.22f, 0.72f));
        MakeScrollList(lore, new(10, -4), new(448, 150), out var list, null, addScrollbar: true, out _).Name = "Story_" + quest.id;
        // Without an offer text the objective stands in for it. A quest under way adds its
        // progress text and a finished one its closing text; untaken and ready quests add nothing.
        string story = $"<color=#ffd870><b>NPC Giao:</b></color> {ResolveNpcDisplayName(quest.giverNpcCode)}\n" +
            $"<color=#88e8ff><b>NPC Trả:</b></color> {ResolveNpcDisplayName(quest.deliverNpcCode)}\n\n" +
            (quest.offerDialogue.Length > 0 ? quest.offerDialogue : quest.objectiveText) +
            (state == QuestState.Taken ? "\n\n" + quest.progressDialogue : state == QuestState.Done ? "\n\n" + quest.completeDialogue : "");
        Label.Put(new("LoreTxt", list), story, new(11, new(0.94f, 0.92f, 0.86f), TextAlign.UpperLeft) { LineSpacing = 1.22f });

        QuestHead(box, "ObjHdr", 230, "qst_subwindow_title02.png", new(0.14f, 0.24f, 0.18f, 0.95f), "Mục tiêu & Tiến độ");
        ShowProgress(Across(box, "ObjBody", 256, 56), quest, state == QuestState.Done ? quest.targetCount : entry?.progress ?? 0,
            state == QuestState.Done);
        QuestHead(box, "RewHdr", 318, "qst_repay_window.png", new(0.32f, 0.28f, 0.16f, 0.95f), "Phần thưởng Nhiệm vụ");
        ShowRewards(Across(box, "RewBody", 344, 66), quest);
        AddQuestButtons(box, ch, quest, state);
    }

    static void QuestHead(UiNode box, string name, float top, string picture, Color plain, string words)
    {
        var head = Across(box, name, top, 24);
        Dress(head, plain, QuestPictures + picture);
        Words(head, "T", new(12, -2), new(440, 20), words, new(1, 0.94f, 0.74f), 11, bold: true);
    }

    static TextBlock Prose(UiNode parent, string name, Vector2 pos, Vector2 size, string words) =>
        Words(parent, name, pos, size, words, new(0.94f, 0.93f, 0.88f), 11, TextAlign.UpperLeft);

    /// <summary>
    /// With 3 of 8 the share is 0.375, the fill is 161.25 wide and the text reads 3 / 8 (38%). A
    /// target below 1 counts as 1, which rules out a division by zero, and the clamp keeps progress
    /// past the target from drawing a fill wider than its bar.
    /// </summary>
    static void ShowProgress(UiNode box, QelQuestDef quest, int progress, bool isDone)
    {
        Prose(box, "ObjT", new(12, -4), new(440, 24), quest.objectiveText);
        float share = isDone ? 1 : Math.Clamp(progress / (float)Math.Max(1, quest.targetCount), 0, 1);
        var bar = UiNode.TopLeftUp(box, "BarBg", 12, -31, 432, 18);
        bar.Add<Image>().Color = new(0.04f, 0.045f, 0.055f);
        UiNode.TopLeftUp(bar, "Fill", 1, -1, 430 * share, 16).Add<Image>().Color = share >= 1 ? new(0.24f, 0.78f, 0.4f, 0.95f)
            : new(0.2f, 0.58f, 0.9f, 0.95f);
        Words(bar, "Pct", default, new(432, 18),
            isDone ? "Hoàn thành (100%)" : $"{progress} / {Math.Max(1, quest.targetCount)} ({MathF.Round(100 * share)}%)",
            Color.White, 10, TextAlign.MiddleCentre, bold: true);
    }

    void ShowRewards(UiNode box, QelQuestDef quest)
    {
        string room = quest.invSlotExpansion > 0 ? $"\n• Mở rộng Túi đồ: <color=#ffe066><b>+{quest.invSlotExpansion} ô Hành trang</b></color>" : "";
        Prose(box, "RNum", new(12, -3), new(266, 60), $"• Kinh nghiệm: <color=#88ff99><b>{quest.expReward:N0}</b></color>\n" +
            $"• KN kỹ năng (SXP): <color=#78dcff><b>{quest.spReward:N0}</b></color>   " +
            $"• Vàng: <color=#ffd866><b>{quest.goldReward:N0}</b></color>{room}")
            .LineSpacing = 1.14f;
        float x = 286;
        // Three cells fit: 44 wide, they start at 286, 336 and 386, and the last ends at 430.
        for (int i = 0; i < Math.Min(3, quest.itemRewards.Length); i++)
        {
            // Copied inside the loop so that the tooltip functions keep this turn's count; the
            // loop's i moves on before they run.
            var (id, count) = (quest.itemRewards[i].itemId, quest.itemRewards[i].count);
            // An unknown item is skipped before x moves, so the next one leaves no gap.
            if (QelWorldDatabase.Instance.GetItem(id) is not { } item) continue;
            var cell = UiNode.Hang(box, "RewItem_" + i, new(0, 0.5f), new(x, 0), new(44));
            x += 50;
            cell.Add<Image>().Color = new(0.05f, 0.055f, 0.065f);
            AddGoldBorder(cell, new(0.76f, 0.64f, 0.3f, 0.92f));
            AddItemIcon(cell, item, 3);
            AddToCorner(cell, "Qty", $"x{count}", new(1, 0.95f, 0.65f));
            cell.Add<QelHudSimpleTooltip>().Configure(_hud, () => item.name, () => item.desc.Length > 0 ? item.desc
                : $"{BuildItemTooltipBody(CharData, item, false, ItemPiece.Of(new QelInvItemEntry()))}\n\nPhần thưởng nhiệm vụ (x{count})");
        }
    }

    /// <summary>
    /// The state picks the buttons. A talk quest can be handed in while it is still Taken, so the
    /// second case leaves it out and the third takes it together with Ready quests. What remains
    /// gets the finished tag.
    /// </summary>
    void AddQuestButtons(UiNode box, QelSavedCharacter ch, QelQuestDef quest, int state)
    {
        bool isTracked = ch.trackedQuestId == quest.id;
        var track = Box(box, "BtnTrack", new(12, -415), new(130, 30), new(0.08f, 0.085f, 0.1f, 0.95f));
        DrawTz4Check(track, "Chk", new(6, -5), 120, "Theo dõi HUD", isTracked, () =>
        {
            // The press flips what was true when the button was drawn. One id is tracked at a
            // time, 0 meaning none, and it must be set before the save and the tracker's refresh.
            ch.trackedQuestId = isTracked ? 0 : quest.id;
            QelSaveProfileStore.Save();
            _hud.RefreshQuestTracker();
            _owner.RefreshWindow(KeyName);
        }, 11);

        var (warm, cold, red) = (new Color(1, 0.92f, 0.56f), new Color(0.82f, 0.94f, 1), new Color(1, 0.72f, 0.7f));
        // The level changes the accept button's words and colour; the press still reaches Accept,
        // where World.AcceptQuest decides.
        bool canAct = ch.level >= quest.minLevel;
        if (state == QuestState.Untaken)
        {
            Press("BtnAcceptQ", 154, 150, canAct ? "Nhận nhiệm vụ" : $"Yêu cầu Cấp {quest.minLevel}",
                canAct ? new(0.76f, 1, 0.82f) : new(0.72f, 0.64f, 0.56f, 0.85f), () => Accept(ch, quest));
            Press("BtnNavNpc", 312, 144, "Đi gặp NPC", cold, Go);
        }
        else if (state == QuestState.Taken && quest.questType != "talk")
        {
            Press("BtnNavMob", 154, 158, "Đi tới mục tiêu", cold, Go);
            Press("BtnAbandonQ", 320, 136, "Hủy nhiệm vụ", red, () => QelMessageBox.Instance.ShowConfirm("Hủy nhiệm vụ",
                $"Từ bỏ nhiệm vụ [{quest.title}] và mất tiến độ của nó?", () =>
            {
                // Runs once the player confirms. The 0 passed on next drops the choice, so
                // RefreshQuests picks the first quest left in the list.
                World.AbandonQuest(quest.id);
                ChooseQuests(_questTab, _questRegion, 0);
            }));
        }
        else if (state is QuestState.Taken or QuestState.Ready)
        {
            Press("BtnCompleteQ", 154, 154, "Trả nhiệm vụ ngay", warm, () =>
            {
                World.CompleteQuest(quest.id);
                _owner.RefreshWindow(KeyName);
            });
            Press("BtnNavTurn", 316, 140, "Đi gặp NPC", cold, Go);
        }
        else Words(box, "DoneTag", new(160, -415), new(294, 30), "✓ Nhiệm vụ đã hoàn tất",
            new(0.55f, 1, 0.65f), 12, TextAlign.MiddleRight, bold: true);

        void Press(string name, float x, float width, string label, Color tint, Action action) =>
            MakeTz4Btn(box, name, new(x, -415), new(width, 30), label, action, tint, 11);

        void Go() => World.NavigateToQuestTarget(quest.id);
    }

    /// <summary>
    /// A refusal changes nothing here. After success the journal moves to tab 0, where a quest with
    /// a saved entry belongs until it is done, keeping the region and choosing the quest.
    /// </summary>
    void Accept(QelSavedCharacter ch, QelQuestDef quest)
    {
        if (!World.AcceptQuest(quest.id)) return;
        FollowAccepted(ch, quest);
        ChooseQuests(0, _questRegion, quest.id);
    }

    /// <summary>
    /// The quest accepted last replaces the one tracked before. The id is set first so that the
    /// save and the HUD tracker both see it.
    /// </summary>
    public void FollowAccepted(QelSavedCharacter ch, QelQuestDef quest)
    {
        ch.trackedQuestId = quest.id;
        QelSaveProfileStore.Save();
        _hud.RefreshQuestTracker();
        Tell($"Đã nhận nhiệm vụ [{quest.title}]!");
    }

    /// <summary>
    /// Goes city by city and stops at the first match, adding the city's name in brackets. An empty
    /// code gets a general name, and a code that matches nobody comes back as it is.
    /// </summary>
    static string ResolveNpcDisplayName(string code)
    {
        if (code.Length == 0) return "NPC Thành thị";
        foreach (var city in QelWorldDatabase.Instance.Cities)
            foreach (var npc in QelWorldDatabase.Instance.GetCityNpcs(city.id))
                if (npc.code.Is(code)) return $"{npc.name} ({city.name})";
        return code;
    }
}
