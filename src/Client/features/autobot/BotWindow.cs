namespace Client;

/// <summary>What the bot's list offers.</summary>
enum BotPicker { None, AttackSkill, SupportSkill, HpPotion, MpPotion, VigorPotion, CurePill, PrimaryWeapon, SecondaryWeapon }

/// <summary>The settings of the bot that hunts by itself. Each change is kept at once.</summary>
sealed partial class BotWindow : FeatureWindow
{
    /// <summary>A tab that needs more than the window shows is scrolled; lists that scroll by themselves take what height there is.</summary>
    static readonly (string Label, float X, float Width, float Needs)[] BotTabs =
        [("Chiến đấu", 2, 142, 604), ("Nhặt đồ", 148, 142, 484), ("Tổ đội", 294, 142, 370), ("Mua vật phẩm", 440, 148, 290)];

    UiNode _recoverTabs = null!, _recoverPanel = null!;
    int _recoverTab;

    static QelPlayerController Player => World.PlayerCtrl;

    protected override void Entered() => _recoverTabs = QelWorldWindowsUI.AddRowAbove(Content, "RecTabs", 30);
    public override bool DropQuestion() => Drop(ref _recoverPicker);

    public void RefreshRecover()
    {
        if (CharData is not { } ch) return;
        if (BotSlots.FillByItself(ch)) QelSaveProfileStore.Save();
        Clear(_recoverTabs);
        Clear(Content);
        for (int i = 0; i < BotTabs.Length; i++)
        {
            int tab = i;
            MakeTabBtn(_recoverTabs, "RecT" + i, new(BotTabs[i].X, -2), new(BotTabs[i].Width, 26), BotTabs[i].Label, i == _recoverTab,
                () => ShowBotTab(tab), fontSize: 12);
        }
        float height = MathF.Max(BotTabs[_recoverTab].Needs, ((UiNode)Content.Parent!).Height);
        Content.ExtraSize = new(0, height);
        _recoverPanel = Box(Content, "RecPanel", default, new(592, height - 4), new(0.055f, 0.06f, 0.072f, 0.98f));
        Stone(_recoverPanel, "BgB", 6, Color.White);
        AddInnerFrame(_recoverPanel);
        var inner = UiNode.TopLeftUp(_recoverPanel, "Inner", 9, -10, 574, height - 24);
        if (_recoverTab == 0) DrawBotFight(inner, ch);
        else if (_recoverTab == 1) DrawBotLoot(inner, ch);
        else if (_recoverTab == 2) DrawBotParty(inner, ch);
        else DrawRemoteShop(inner, ch);
        if (_recoverPicker != BotPicker.None) DrawBotPicker(ch);
    }

    void ShowBotTab(int tab)
    {
        (_recoverTab, _recoverPicker, _recoverPickerDropdownOpen) = (tab, BotPicker.None, false);
        Content.Parent!.Need<ScrollView>().Position = 1;
        RefreshRecover();
    }

    /// <summary>Changes a setting of the character.</summary>
    void SetBot(Action change, string? message = null)
    {
        change();
        QelSaveProfileStore.Save();
        if (message != null) Tell(message);
        RefreshWindow("recover");
    }

    delegate ref bool BotFlag(QelSavedCharacter ch);

    void BotCheck(UiNode box, QelSavedCharacter ch, string name, float x, float y, float width, string label, BotFlag flag, float fontSize = 11) =>
        DrawTz4Check(box, name, new(x, y), width, label, flag(ch), () => SetBot(() => flag(ch) = !flag(ch)), fontSize);

    static UiNode BotBox(UiNode inner, string name, float y, float height, bool isList = false)
    {
        var box = Box(inner, name, new(0, y), new(574, height), new(0.068f, 0.072f, 0.088f, 0.95f));
        AddFrame(box, 7, isList ? "interface/frame/frameg_wnd" : "interface/option/opt_inner_box");
        return box;
    }

    static int HuntRadius(QelSavedCharacter ch) => ch.autoHuntRadius < 1 ? 300 : ch.autoHuntRadius;

    /// <summary>Keeps the hunt around the place where the player stands now, or frees it.</summary>
    void TogglePartyRange(QelSavedCharacter ch)
    {
        ch.autoHuntPartyRange = !ch.autoHuntPartyRange;
        if (ch.autoHuntPartyRange) Player.SetAutoHuntPartyAnchorHere();
    }

    void AnchorPartyHere(QelSavedCharacter ch) => SetBot(() =>
    {
        Player.SetAutoHuntPartyAnchorHere();
        ch.autoHuntPartyRange = true;
    }, OutsideOr(ch, $"Đã đặt tâm phạm vi Party ({HuntRadius(ch) / 10}m) tại vị trí nhân vật đang đứng!"));

    /// <summary>In a town the middle isn't where he stands.</summary>
    static string OutsideOr(QelSavedCharacter ch, string here) => !World.IsInSafeZoneNow ? here
        : $"Đã bật Đánh quái trong phạm vi Party ({HuntRadius(ch) / 10}m quanh trận đánh đầu tiên ngoài thành)!";
}
