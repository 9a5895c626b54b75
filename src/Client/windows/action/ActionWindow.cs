namespace Client;

/// <summary>Commands and gestures to press.</summary>
sealed class ActionWindow : WorldWindow
{
    const string ActionIcons = "icon/action/";

    /// <summary>Played state, and the voice that goes with it.</summary>
    static readonly (string Label, string Icon, string State, string Voice)[] Emotes =
    [
        ("Chào", "greeting", "greeting", "emo_hi"), ("Cổ vũ", "cheer", "cheer", "emo_ye"), ("Cười", "laugh", "laugh", "emo_ok"),
        ("Vui", "joy", "dance", "emo_ye"), ("Khen", "praise", "applaud", "emo_ok"), ("Cúi chào", "courtesy", "courtesy", "emo_down"),
        ("Giận", "angry", "attack", "emo_no"), ("Khóc", "cry", "sob", "moan"), ("Đồng ý", "yes", "nod", "emo_ok"),
        ("Từ chối", "no", "refuse", "emo_no"), ("Xung phong", "rush", "attack", "emo_charge"), ("Nghi lễ", "pokun", "salute", "emo_down"),
    ];

    UiNode _actionCmdGrid = null!, _actionEmoteGrid = null!;
    (bool Walks, bool Sits) _shownGait;

    public override string KeyName => "action";

    protected override void Entered() => BuildActionBody();

    void BuildActionBody()
    {
        Head("ActHdr", -2, "Hành động cơ bản (Nhấn để thực hiện)");
        _actionCmdGrid = Cells("CmdFrame", "CmdGrid", 24, 134, new(58, 54));
        Head("EmHdr", -166, "Biểu cảm nhân vật");
        _actionEmoteGrid = Cells("EmFrame", "EmoteGrid", 188, 182, new(62, 52));

        void Head(string name, float y, string words) =>
            Words(Content, name, new(4, y), new(426, 20), words, new(1, 0.9f, 0.54f), 11);

        UiNode Cells(string frameName, string name, float top, float height, Vector2 cell)
        {
            var frame = Across(Content, frameName, top, height);
            frame.Add<Image>().Color = new(0.06f, 0.05f, 0.04f, 0.88f);
            AddGoldBorder(frame, new(0.65f, 0.52f, 0.25f, 0.85f));
            var node = UiNode.Fill(frame, name, 10, 8, 10, 8);
            var grid = node.Add<Grid>();
            (grid.CellSize, grid.Spacing) = (cell, new(6));
            return node;
        }
    }

    public override void Refresh() => RefreshActionWindow();

    void RefreshActionWindow()
    {
        var world = World;
        var stats = world.Stats;
        _shownGait = (stats.IsWalkMode, stats.IsSitting);
        Clear(_actionCmdGrid);
        Command(stats.IsWalkMode ? "Chạy" : "Đi bộ", stats.IsWalkMode ? "run" : "walk", () =>
        {
            stats.IsWalkMode = !stats.IsWalkMode;
            Tell(stats.IsWalkMode ? "Chế độ Đi bộ" : "Chế độ Chạy");
            _owner.RefreshWindow(KeyName);
        });
        Command(stats.IsSitting ? "Đứng" : "Ngồi", stats.IsSitting ? "stand" : "sit", () =>
        {
            world.PlayerCtrl.ToggleSit();
            _owner.RefreshWindow(KeyName);
        });
        Command("Tấn công", "auto_attack", () => world.PlayerCtrl.TargetNearestAndAttack(260, null));
        Command("Mục tiêu", "autotarget", () => world.PlayerCtrl.ChooseNearestMonster(380));
        Command("Giao tiếp", "follow", () => world.PlayerCtrl.InteractNearestNpc(135));
        Command("Về thành", "fortreturn", ReturnToTown);
        Clear(_actionEmoteGrid);
        foreach (var emote in Emotes) MakeSlotCell(_actionEmoteGrid, emote.Label, UiSp($"{ActionIcons}emot_act_{emote.Icon}.png"), () => Show(emote));

        void Command(string label, string icon, Action action) =>
            MakeSlotCell(_actionCmdGrid, label, UiSp($"{ActionIcons}icon_cha_{icon}.png"), action);
    }

    /// <summary>Keys and fights change it too, and a button must not offer what is so already.</summary>
    public override void Tick()
    {
        if (!IsOpen || UiEvents.IsPressedWithin(Window)) return;
        var stats = World.Stats;
        if (_shownGait != (stats.IsWalkMode, stats.IsSitting)) _owner.RefreshWindow(KeyName);
    }

    void ReturnToTown()
    {
        int scroll = QelWorldDatabase.Instance.GetItemByCode("ITEM_ETC_SCROLL_RETURN_01")?.id ?? 0;
        int index = scroll > 0 ? CharData.inventory.FindIndex(entry => entry.itemId == scroll) : -1;
        if (index >= 0) World.UseOrEquipInventoryIndex(index);
        else Tell("Không có Cuộn giấy về thành!");
    }

    /// <summary>Who lies dead can only speak.</summary>
    void Show((string Label, string Icon, string State, string Voice) emote)
    {
        var world = World;
        if (CharData is not { } ch) return;
        if (!world.Stats.IsDead && world.PlayerCtrl.Assembler is var figure && figure)
        {
            figure.PlayActionState(emote.State, ch.weaponId, loop: false);
            figure.TriggerMouthExpression(0.7f, 0.65f);
        }
        QelAudioManager.Instance.PlayCharVoice(ch.charRefId, ch.race, ch.gender, emote.Voice, critical: false, 0.88f);
        Tell($"{PlayerText.Name(ch.characterName)}: *{QelLocalization.TranslateUiText(emote.Label)}*");
    }

    static void MakeSlotCell(UiNode parent, string label, Sprite? icon, Action click)
    {
        var slot = new UiNode("Slot", parent);
        slot.Add<Image>().Color = new(0.11f, 0.09f, 0.07f, 0.96f);
        AddGoldBorder(slot, new(0.58f, 0.48f, 0.25f, 0.9f));
        Press(slot, click);
        if (icon != null) AddQelSprite(UiNode.Fill(slot, "Icon", 3, 3, 3, 3), icon, Color.White, raycast: false);
        Words(slot, "Tag", default, default, label, new(1, 0.94f, 0.62f), 9, TextAlign.LowerRight).Rect.FillParent(2, 1, 2, 1);
    }
}
