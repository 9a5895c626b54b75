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
    public void BannersWaitForTheirTurnButNotUrgentOnes()
    {
        UntilAllIsRead();
        foreach (string word in new[] { "một", "hai", "hai" }) Hud.ShowNoticeBanner(word, "job", logToChat: false);
        Seconds(1.5);
        Assert.Equal("một", Shown);
        Hud.ShowNoticeBanner("Boss", "unique", logToChat: false);
        Assert.Equal("Boss", Shown);
        Seconds(1.5);
        Hud.ShowNoticeBanner("Cướp!", "ambush", logToChat: false);   // as urgent
        Assert.Equal("Boss", Shown);
        Seconds(3);   // the boss is about to go
        Hud.ShowNoticeBanner("ba", "job", logToChat: false);
        Assert.Equal("ba", Shown);
        foreach (string next in new[] { "hai", "Cướp!" })
        {
            Seconds(4.1);
            Assert.Equal(next, Shown);
        }
        UntilGone("NoticeBanner");
        Assert.Equal("Cướp!", Shown);
    }

    [Theory]
    [InlineData(false, false, 132)]
    [InlineData(true, false, 168, 130)]
    [InlineData(false, true, 158)]
    [InlineData(true, true, 194, 156)]
    public void MessagesMakeRoomForEachOther(bool hasBanner, bool hasMonster, float lines, float banner = 0)
    {
        UntilAllIsRead();
        if (hasMonster) World.PlayerCtrl.SelectMonster(World.ActiveMobs.First(mob => mob && !mob.IsDead));
        if (hasBanner) Hud.ShowNoticeBanner("một", "job", logToChat: false);
        Hud.ToggleWindow("inv");
        Hud.ShowToast("Túi đồ đã đầy!", logToChat: false);
        Seconds(0.1);
        Assert.Equal(-lines, Find("SystemNotifyStack").AnchoredPosition.Y);
        if (hasBanner) Assert.Equal(-banner, Find("NoticeBanner").AnchoredPosition.Y);
        Assert.True(Find("SystemNotifyStack").SiblingIndex > Find("Win_Inventory").SiblingIndex);   // what a window refuses is told over it
        Hud.ToggleWindow("inv");
    }

    /// <summary>Here in one part each.</summary>
    [Theory]
    [InlineData("A quest! (+2,000 EXP, +800 SXP (+2 SP), +1 Bag slot) ★", "A|quest!|(+2,000 EXP,|+800 SXP (+2 SP),|+1 Bag slot) ★")]
    [InlineData("Sword (+7) is done (at last)!", "Sword|(+7)|is|done|(at|last)!")]
    public void ARewardStaysInOneRow(string message, string parts) =>
        Assert.Equal(parts.Split('|'), RewardList.Join(message).Split(' ').Select(part => part.Replace('\u00A0', ' ')));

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
    public void ALandRecommendsTheLevelOfItsOwnMonsters()
    {
        var before = World.PlayerGo.Position;
        World.PlayerGo.Position += new Vector3(2000, 0, 0);   // out of the town
        foreach (string land in new[] { "Thảo Nguyên Trường An", "Hổ Huyệt Sơn" }) Assert.Equal(Weakest(land), Recommended(land));
        World.PlayerGo.Position = before;

        static int Weakest(string land) => QelWorldDatabase.Instance.GetCityMobSpawns(Towns.Jangan)
            .Where(pack => pack.zoneName == land && pack.grade != QelMonsterGrade.UniqueBoss)
            .Min(pack => QelWorldDatabase.Instance.GetMob(pack.mobId)!.level);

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
}
