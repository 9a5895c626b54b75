namespace Client.Tests;

public sealed class BannerTests(Adventure adventure) : HudTest(adventure)
{
    string Shown => Find("NoticeBanner").FindDeep("Text")!.Get<TextBlock>()!.Text;

    [Fact]
    public void BannersKeepTheirOrderButAlchemyTellsTheNewestOutcome()
    {
        while (IsSeen("NoticeBanner")) Seconds(1);
        Hud.ShowNoticeBanner("một", "job", logToChat: false);
        Hud.ShowNoticeBanner("hai", "job", logToChat: false);
        Seconds(3.5);   // the first one is about to go
        Hud.ShowNoticeBanner("ba", "job", logToChat: false);
        Assert.Equal("một", Shown);
        Seconds(1);
        Assert.Equal("hai", Shown);
        while (IsSeen("NoticeBanner")) Seconds(1);
        Assert.Equal("ba", Shown);

        foreach (string outcome in new[] { "+1", "+2", "+3" }) Hud.ShowNoticeBanner(outcome, "alchemy", logToChat: false);
        Assert.Equal("+3", Shown);
    }
}
