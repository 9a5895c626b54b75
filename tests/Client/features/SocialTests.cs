namespace Client.Tests;

public sealed class SocialTests(Adventure adventure) : WindowTest(adventure)
{
    const string Mail = "Win_Menu_mailbox/…/";

    [Theory]
    [InlineData(0, 5, "03/07 12:05 Sáng", "03.07. 00:05", "07/03 00:05")]
    [InlineData(12, 0, "03/07 12:00 Chiều", "03.07. 12:00", "07/03 12:00")]
    [InlineData(14, 5, "03/07 02:05 Chiều", "03.07. 14:05", "07/03 14:05")]
    public void LettersTellTheTimeEachLanguagesWay(int hour, int minute, string vietnamese, string german, string japanese)
    {
        var letter = new QelLetterEntry { receivedTime = Letters.FormatAuthenticLetterTime(new(2026, 7, 3, hour, minute, 0)) };
        Assert.Equal(vietnamese, Letters.TimeOnScreen(letter));
        Language.Speaking("DE", () => Assert.Equal(german, Letters.TimeOnScreen(letter)));
        Language.Speaking("JP", () => Assert.Equal(japanese, Letters.TimeOnScreen(letter)));
    }

    [Fact]
    public void ANewHeroIsWelcomedWithThreeLettersOnce()
    {
        var hero = new QelSavedCharacter();
        Assert.Equal(3, Letters.Unread(hero));
        Assert.Equal([1003, 1002, 1001], Letters.Sorted(hero, bySender: false, rises: false).Select(letter => letter.id));
        hero.letters.Clear();
        Assert.Equal(0, Letters.Unread(hero));
        Assert.Equal(1, Letters.Unread(new() { letters = { new() } }));
    }

    [Fact]
    public void ALetterKeepsItsGiftUntilThereIsRoom()
    {
        var potion = Pockets.Item("ETC_HP_POTION_01");
        Hero.letters.Clear();
        Hero.letters.Add(new() { id = 7, sender = "[Đã gửi → A <b>Phúc]", title = "Quà", attachGold = 500, attachItemId = potion.id,
            attachItemCount = 3 });
        FillBag();
        Open("mailbox");
        Push(Mail + "BtnMailRead");
        Hud.CloseTopWindowIfAny();   // back to the list
        Push(Mail + "BtnMailDel");
        Robot.Click("MsgBox/CancelBtn");
        Push(Mail + "BtnMailRead");
        Push(Mail + "BtnDel");
        Robot.Click("MsgBox/CancelBtn");
        Push(Mail + "BtnClaimGift");
        Assert.Equal((10_000_000, false), (Hero.gold, Hero.letters[0].attachmentClaimed));
        Hero.inventory.RemoveAt(0);
        Push(Mail + "BtnClaimGift");
        Assert.Equal((10_000_500, potion.id), (Hero.gold, Hero.inventory[^1].itemId));
        Assert.Null(Robot.TryFind(Mail + "BtnClaimGift"));
        Push(Mail + "BtnReply");
        Assert.Equal("A <b>Phúc", Robot.Find(Mail + "MailToInp").Need<InputField>().Value);
        Push(Mail + "BtnCancelWrite");
    }

    [Theory]
    [InlineData("[Đã gửi → Kho Vàng]", "Theo", "[Sent → Kho Vàng]", "Theo")]
    [InlineData("[Đã gửi → Mai]", Letters.UsualTitle, "[Sent → Mai]", "Personal Letter")]
    [InlineData("Hiệp Hội Nghề", "Vàng", "Job Guild", "Gold")]
    public void OnlyLettersOfTheGameAreTranslated(string sender, string title, string readSender, string readTitle)
    {
        Hero.letters.Clear();
        Hero.letters.Add(new() { id = 7, sender = sender, title = title });
        Language.Speaking("EN", () =>
        {
            Open("mailbox");
            Assert.Equal((readSender, readTitle), (Read("Sender"), Read("Title")));
            Hud.CloseAllModals();
        });

        string Read(string part) => Robot.TextOf($"{Mail}LSlot_0/{part}").Replace("\u200D", "");
    }

    [Fact]
    public void AnyNameCanStandAmongTheFriends()
    {
        Hero.friends.Clear();
        Open("commu");
        foreach (string name in new[] { "A Phúc", Hero.characterName, " A Phúc " })
        {
            Write("Win_Menu_commu/…/CommuInp", name);
            Push("Win_Menu_commu/…/BtnAddCommu");
        }
        Assert.Equal(["A Phúc", Hero.characterName], Hero.friends);
    }

    [Fact]
    public void WhatIsBeingWrittenOutlivesEverythingThatHappensMeanwhile()
    {
        Hero.letters.Clear();
        for (int i = 0; i < 49; i++) Hero.letters.Add(new() { id = i + 1, sender = "A Phúc" });
        Open("mailbox");
        Push(Mail + "BtnMailSend");
        Write(Mail + "MailToInp", "Hắc Phong");
        Write(Mail + "MailBodyInp", "Hẹn ở cổng bắc");
        World.AddInventoryItem(Pockets.Item("ETC_HP_POTION_01").id, 1);
        Hud.Windows.RefreshOpenWindows();
        Seconds(0.1);
        Push(Mail + "BtnDoSend");
        Assert.Equal((50, "Hẹn ở cổng bắc"), (Hero.letters.Count, Hero.letters[0].body));
        Push(Mail + "BtnMailSend");
        Write(Mail + "MailToInp", "Hắc Phong");
        Write(Mail + "MailBodyInp", "Một lần nữa");
        Push(Mail + "BtnDoSend");
        Assert.Equal(50, Hero.letters.Count);
        Push(Mail + "BtnCancelWrite");
    }

    [Theory]
    [InlineData(19, 500_000, false)]
    [InlineData(20, 499_999, false)]
    [InlineData(20, 500_000, true)]
    public void AGuildHasItsPrice(int level, long gold, bool founded)
    {
        Hero.level = level;
        Hero.Gold = gold;
        Hero.guildName = "";
        Open("guild");
        Write("Win_Menu_guild/…/GuildInp", " \u200B <b>{0} Lam ");
        Push("Win_Menu_guild/…/BtnCreateGuild");
        Assert.Equal((founded ? "<b>{0} Lam" : "", founded ? 0 : gold), (Hero.guildName, Hero.gold));
        Hero.guildName = "";
    }

    [Fact]
    public void AGuildGrowsByHeldDonations()
    {
        const string Guild = "Win_Menu_guild/…/";
        Hero.guildName = "Lam";
        Hero.guildLevel = 1;
        Hero.guildPoints = 0;
        Hero.sp = 6_500;
        Open("guild");
        Push(Guild + "GTab1");
        var donate = UiRobot.CentreOf(Robot.Find(Guild + "BtnDonateGp"));
        Robot.MoveTo(donate).Press(donate);
        Seconds(3);
        Robot.Release(donate);
        Assert.Equal((500, 6_000), (Hero.sp, Hero.guildPoints));
        (Hero.guildPoints, Hero.Gold) = (60_000, 20_000_000);
        Robot.DoubleClick(Guild + "BtnUpGuild");   // enough for two levels
        Assert.Equal((1, 20_000_000), (Hero.guildLevel, Hero.gold));
        Robot.DoubleClick("MsgBox/OkBtn");
        Assert.Equal((2, 54_600, 17_000_000), (Hero.guildLevel, Hero.guildPoints, Hero.gold));
        Push(Guild + "GTab0");
        Hero.guildName = "";
    }

    [Fact]
    public void ATieRanksBelow()
    {
        var board = new RankBoards(Hero, new long[3]).Honor();
        var first = board.Rows.First(row => !row.IsPlayer);
        Hero.honorPoints = (int)first.Score;
        board = new RankBoards(Hero, new long[3]).Honor();
        Assert.Equal([first.Name, Hero.characterName], board.Rows.Take(2).Select(row => row.Name));
        Hero.honorPoints = 0;
    }

    [Fact]
    public void AMedalOfHonourIsFeltAtOnce()
    {
        Hero.honorPoints = 195;
        World.Stats.Recalculate();
        float before = World.Stats.MoveSpeedBonusPct;
        Hud.MenuFeatures.OpenRankingTab(2, 0);
        Push("Win_Menu_ranking/…/BtnDonateRank");
        Assert.Equal((200, before + 20), (Hero.honorPoints, World.Stats.MoveSpeedBonusPct));
        Hero.honorPoints = 0;
        World.Stats.Recalculate();
    }

    [Fact]
    public void TaxesAreCollectedOnce()
    {
        Open("fortress");
        Push("Win_Menu_fortress/…/FTab2");
        for (int i = 0; i < 5; i++) Push("Win_Menu_fortress/…/TaxP");
        Assert.Equal("20%", Robot.TextOf("Win_Menu_fortress/…/TaxSec2/…/Val"));
        (string guild, long before, Hero.guildName) = (Hero.guildName, Hero.gold, "");
        Push("Win_Menu_fortress/…/BtnCollectTax");
        Assert.Equal(before, Hero.gold);   // only who leads a guild gets them
        Hero.guildName = "Trà";
        Push("Win_Menu_fortress/…/BtnCollectTax");
        Assert.Equal(before + 1_250_000, Hero.gold);
        Push("Win_Menu_fortress/…/BtnCollectTax");
        Assert.Equal(before + 1_250_000, Hero.gold);
        Hero.guildName = guild;
        Assert.True(Preferences.Has("qel_day_of_taxes_0"));   // a new start brings nothing back
    }

    [Fact]
    public void OneApprenticeGraduatesADay()
    {
        const string Academy = "Win_Menu_academy/…/";
        (Hero.academyName, Hero.honorPoints) = ("Lam", 0);
        Open("academy");
        Push(Academy + "AcSlot_2/BtnTrain");   // from 32 to 40
        Push(Academy + "AcSlot_2/BtnGrad");
        Assert.Equal(60, Hero.honorPoints);
        for (int i = 0; i < 2; i++) Push(Academy + "AcSlot_2/BtnTrain");   // from 24
        Push(Academy + "AcSlot_2/BtnGrad");
        Assert.Equal(60, Hero.honorPoints);
        Assert.NotNull(Robot.TryFind(Academy + "AcSlot_2/BtnGrad"));   // he waits for tomorrow
        (Hero.academyName, Hero.honorPoints) = ("", 0);
    }

    [Fact]
    public void WhatIsDoneOnceADayCanBeDoneAgainTomorrow()
    {
        var (before, time) = (Clock.Source, new ManualTime(new(2026, 7, 3, 16, 59, 0)));   // a minute to midnight in the game's home
        Clock.Source = time;
        OnceADay.Do("test");
        Assert.True(OnceADay.IsDone("test"));
        time.Advance(60);
        Assert.False(OnceADay.IsDone("test"));
        Clock.Source = before;
    }
}
