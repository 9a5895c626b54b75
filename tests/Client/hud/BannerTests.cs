namespace Client.Tests;

public sealed class BannerTests(Adventure adventure) : HudTest(adventure)
{
    string Shown => Find("NoticeBanner").FindDeep("Text")!.Need<TextBlock>().Text;

    /// <summary>The arrival has its own messages.</summary>
    void UntilAllIsRead()
    {
        foreach (string message in new[] { "NoticeBanner", "RegionBanner", "SysLine_0", "NoticeBanner" }) UntilGone(message);
    }

    [Fact]
    public void BannersKeepTheirOrderButAlchemyTellsTheNewestOutcome()
    {
        UntilAllIsRead();
        Hud.ShowNoticeBanner("một", "job", logToChat: false);
        Hud.ShowNoticeBanner("hai", "job", logToChat: false);
        Seconds(3.5);   // the first one is about to go
        Hud.ShowNoticeBanner("ba", "job", logToChat: false);
        Assert.Equal("một", Shown);
        Seconds(1);
        Assert.Equal("hai", Shown);
        UntilGone("NoticeBanner");
        Assert.Equal("ba", Shown);

        foreach (string outcome in new[] { "+1", "+2", "+3" }) Hud.ShowNoticeBanner(outcome, "alchemy", logToChat: false);
        Assert.Equal("+3", Shown);
        Seconds(0.5);
        Hud.ShowNoticeBanner("A: +7", "alchemy", logToChat: false);
        Hud.ShowToast("CƯỜNG HÓA THÀNH CÔNG! Kiếm đã lên (+7)!", logToChat: false);
        Assert.Equal("A: +7", Shown);
    }

    [Fact]
    public void WhatHasNoRoomOnARibbonEndsWithASentence()
    {
        UntilAllIsRead();
        Hud.ShowNoticeBanner($"Một! Hai! {new string('x', 400)}!", "job", logToChat: false);
        Seconds(0.1);
        Assert.Equal("Một! Hai!", Shown);
    }

    [Fact]
    public void InASmallWindowAMessageHasRoomBesideAllCompanions()
    {
        UntilAllIsRead();
        int Find(string kind) => QelWorldDatabase.Instance.Items.First(item => item.subType == kind).id;
        Hero.activeAttackPetItemId = Find("attack_pet");
        Hero.activeGrabPetItemId = Find("grab_pet");
        Hero.activeTransportItemId = Find("transport_pet");
        Hud.RefreshCosHud();
        Screen.Set(640, 360);
        Hud.ShowNoticeBanner("A caravan of four stars has arrived in Samarkand", "job", logToChat: false);
        Seconds(0.1);
        Assert.InRange(this.Find("NoticeBanner").Width, 340, 700);
        Hero.activeAttackPetItemId = 0;
        Hero.activeGrabPetItemId = 0;
        Hero.activeTransportItemId = 0;
        Hud.RefreshCosHud();
    }

    /// <summary>Here in one part each.</summary>
    [Theory]
    [InlineData("A quest! (+2,000 EXP, +800 SXP (+2 SP), +1 Bag slot) ★", "A|quest!|(+2,000 EXP,|+800 SXP (+2 SP),|+1 Bag slot) ★")]
    [InlineData("Sword (+7) is done (at last)!", "Sword|(+7)|is|done|(at|last)!")]
    public void ARewardStaysInOneRow(string message, string parts) =>
        Assert.Equal(parts.Split('|'), RewardList.Join(message).Split(' ').Select(RewardList.Loosen));

    List<TextBlock> ChatLines()
    {
        var lines = new List<TextBlock>();
        Find("CenterChatWindow_ModernGlass").FindDeep("Content")!.Collect(lines);
        return lines;
    }

    /// <summary>The trade system tells what a caravan brought, and so does the window that sold it.</summary>
    [Fact]
    public void ASaleIsOneLineOfTheChat()
    {
        const string Sale = "HOÀN THÀNH CHUYẾN BUÔN ★ tại Đôn Hoàng!";
        Hud.ShowNoticeBanner(Sale, "job", logToChat: true);
        Hud.ShowToast(Sale, logToChat: true);
        Assert.Single(ChatLines(), line => line.Text.Contains(Sale));
    }

    [Fact]
    public void EveryAttemptToReinforceIsInTheChatAndOnlyTheLastOneIsStillNews()
    {
        string[] outcomes =
        [
            "CƯỜNG HÓA THÀNH CÔNG! Kiếm đã lên (+1)!", "CƯỜNG HÓA THÀNH CÔNG! Kiếm đã lên (+2)!", "Cường hóa thất bại! Kiếm từ (+2) trở về (+0).",
            "CƯỜNG HÓA THÀNH CÔNG! Kiếm đã lên (+1)!", "Cường hóa thất bại! Kiếm từ (+1) trở về (+0).",
        ];
        UntilAllIsRead();
        Hud.ShowNoticeBanner("một", "job", logToChat: false);   // the first outcomes wait for it
        foreach (string outcome in outcomes)
        {
            Hud.ShowToast(outcome, logToChat: true);
            Seconds(0.5);
        }
        var lines = ChatLines();
        Assert.All(outcomes.Zip(lines.TakeLast(outcomes.Length)), pair => Assert.Contains(pair.First, pair.Second.Text));
        Assert.Equal("một", Shown);
        UntilGone("NoticeBanner");
        Assert.Equal("một", Shown);   // no success that is long undone came after it
    }

    [Fact]
    public void WhatAWindowRefusesIsToldOverItAndOverTheNext()
    {
        Hud.ShowToast("Túi đồ đã đầy!", logToChat: false);
        Hud.ToggleWindow("inv");
        Seconds(0.1);
        List<Node> order = [];
        foreach (var node in Hud.HudRoot.Children) order.Add(node);
        Assert.True(order.IndexOf(Find("SystemNotifyStack")) > order.FindIndex(node => node.FindDeep("Win_Inventory")));
        Hud.ToggleWindow("inv");
    }

    [Fact]
    public void NoMessageLiesOverTheTitleOfAWindow()
    {
        Screen.Set(1280, 720, 96);
        UntilAllIsRead();
        Hud.ToggleWindow("map");
        Hud.ShowNoticeBanner("Boss", "unique", logToChat: false);
        Seconds(0.5);
        Check("NoticeBanner");
        Hud.ShowToast("Túi đồ đã đầy!", logToChat: false);
        Seconds(0.1);
        Check("SysLine_0");
        Assert.Equal(0, Find("NoticeBanner").Need<Group>().Alpha);   // waits for the line to go
        UntilGone("SysLine_0");
        Seconds(0.1);
        Assert.True(Find("NoticeBanner").Need<Group>().Alpha > 0);
        Hud.ToggleWindow("map");

        void Check(string message)
        {
            UiNode told = Find(message), title = Find("Win_WorldMap");
            float lower = told.ToScreen(told.LocalRect.Min).Y, upper = title.ToScreen(title.LocalRect.Max).Y;
            Assert.True(lower > upper - 16, $"{message} reaches down to {lower}, the window up to {upper}");   // the frame's upper edge
            var shortcut = Find("TopBarV2_Char");
            Assert.True(told.ToScreen(told.LocalRect.Max).X <= shortcut.ToScreen(shortcut.LocalRect.Min).X, $"{message} lies over the shortcuts");
        }
    }

    [Fact]
    public void WhenTheProtectionEndsNoLineSaysThatItLasts()
    {
        UntilAllIsRead();
        Hud.ShowToast(QelCombatSystem.Untouchable(2), logToChat: false);
        World.ActivateReviveUntouchable(1, isResurrection: false);
        Seconds(1.2);
        Assert.Contains("đã kết thúc", Find("SysLine_0").FindDeep("Txt")!.Need<TextBlock>().Text);
        Assert.False(IsSeen("SysLine_1"));
    }

    [Fact]
    public void WhoPressesAKeyAgainAndAgainSeesOneLineCountDown()
    {
        foreach (string wait in new[] { "3.1", "2.0", "2.0", "0.9" })
        {
            Hud.ShowToast($"Hồi Phục đang hồi chiêu ({wait}s).", logToChat: true);
            Seconds(1.5);
        }
        Assert.Equal("Hồi Phục đang hồi chiêu (0.9s).", Line(0));
        Assert.DoesNotContain("đang hồi chiêu", Line(1));

        string Line(int number) => Find("SysLine_" + number).FindDeep("Txt")!.Need<TextBlock>().Text;
    }

    [Fact]
    public void ANewLanguageNamesTheLandsAnewAndIsNoArrival()
    {
        Hud.ToggleWindow("map");
        UntilGone("RegionBanner");
        string NameOn(string button) => Robot.TextOf($"Win_WorldMap/…/{button}");
        Assert.Equal("Trường An", NameOn("BtnGo_JANGAN"));
        Language.Speaking("JP", () =>
        {
            Seconds(1);
            Assert.Equal("長安", NameOn("BtnGo_JANGAN"));
            Assert.False(IsSeen("RegionBanner"));
        });
        Hud.ToggleWindow("map");
    }

    [Fact]
    public void ALandIsNamedFirstAndOnlyADangerInterrupts()
    {
        UntilAllIsRead();
        float Alpha(string message) => IsSeen(message) ? Find(message).Need<Group>().Alpha : 0;
        string Named() => Find("GDR_STA_REGIONNAME").Need<TextBlock>().Text;
        Hud.ShowRegionViewBanner("Trường An", "", "");
        Hud.ShowNoticeBanner("Boss", "unique", logToChat: false);
        Seconds(1);
        Hud.ShowRegionViewBanner("Thảo Nguyên", "", "");
        Assert.Equal("Thảo Nguyên", Named());
        Hud.ShowNoticeBanner("Cướp!", "ambush", logToChat: false);
        Seconds(1);
        Assert.Equal((0, 1), (Alpha("RegionBanner"), Alpha("NoticeBanner")));
        Seconds(4);
        Assert.Equal((1, 0), (Alpha("RegionBanner"), Alpha("NoticeBanner")));
        Seconds(4);
        Assert.Equal((0, 1, "Boss"), (Alpha("RegionBanner"), Alpha("NoticeBanner"), Shown));
    }

    [Fact]
    public void ALandRecommendsTheLevelOfItsOwnMonsters()
    {
        var before = World.PlayerGo.Position;
        World.PlayerGo.Position += new Vector3(2000, 0, 0);   // out of the town
        Assert.Equal((1, 18), (Recommended("Thảo Nguyên Trường An"), Recommended("Hổ Huyệt Sơn")));
        World.PlayerGo.Position = before;

        int Recommended(string land)
        {
            World.TriggerRegionViewBanner(land);
            return int.Parse(Find("GDR_STA_LVEXPLAIN").Need<TextBlock>().Text.Split("Lv.")[1].TrimEnd('+'));
        }
    }

    [Fact]
    public void EachLandIsNamedWheneverTheHeroComesThere()
    {
        var before = World.PlayerGo.Position;
        List<bool> named = [];
        foreach (float z in (float[])[-300, 300, -300, 300])   // of the border that runs east from the town
        {
            Seconds(8);
            World.PlayerGo.Position = new(2300, before.Y, z);
            Seconds(1);
            named.Add(IsSeen("RegionBanner"));
        }
        World.PlayerGo.Position = before;
        Assert.All(named, Assert.True);
    }

    [Fact]
    public void MessagesStandAboveAHeroWhoIsCloseToTheEye()
    {
        UntilAllIsRead();
        World.PlayerCtrl.ClearTarget();
        var camera = World.WorldCam;
        var ribbon = Find("NoticeBanner");
        float boom = camera.TargetBoom, usual = Told();
        camera.AdjustZoom(-QelWorldCamera.MaxBoom);
        Seconds(3);
        Assert.True(Told() > usual + 50);
        camera.TargetBoom = boom;
        Seconds(3);
        Assert.Equal(usual, Told());

        float Told()
        {
            Hud.ShowNoticeBanner("Một con Boss rất lớn đã xuất hiện ở phía bắc của Thảo Nguyên, ai gặp nó thì hãy chạy đi!", "job", logToChat: false);
            Seconds(0.5);
            var at = ribbon.ToScreen(ribbon.LocalRect.Centre);
            Assert.Equal(Screen.Width / 2f, at.X, Screen.Width * 0.03f);
            UntilGone("NoticeBanner");
            return at.Y;
        }
    }
}
