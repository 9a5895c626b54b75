namespace Client.Tests;

public sealed class PartyTests(Adventure adventure) : WindowTest(adventure)
{
    QelMenuFeatureWindowsUI Features => Hud.MenuFeatures;

    PartyRoom Join(string leader, int others)
    {
        var room = new PartyRoom { leader = leader, expShare = true };
        room.members.Add(new() { name = Hero.characterName });
        for (int i = 0; i < others; i++) room.members.Add(new() { name = $"Friend {i}", hasWorldPos = true, city = World.CurrentCity });
        Features.Join(room);
        return room;
    }

    [Theory]
    [InlineData(85.2, true, 0, 43)]
    [InlineData(120, true, 0.5, 60)]
    [InlineData(154.99, true, 1, 77)]
    [InlineData(200, false, 1, 100)]
    public void AMemberFadesWithTheDistance(float distance, bool isNear, float faded, int metres)
    {
        var friend = Join(Hero.characterName, 1).members[1];
        friend.worldPos = World.PlayerCtrl.Node.Position + new Vector3(distance, 40, 0);
        Features.UpdatePartyMemberProximity(0);
        Assert.Equal(isNear, friend.isNear);
        Assert.Equal(faded, friend.farawayRatio, 0.003f);
        Assert.Matches($@"\b{metres}m", PartyTexts.Chosen(friend));
        friend.city = QelWorldDatabase.Instance.GetCity(25);
        Features.UpdatePartyMemberProximity(0);
        Assert.False(friend.isNear);
    }

    [Fact]
    public void WhoIsGatheredStandsThereUntilThePartyIsLeft()
    {
        var room = Join(Hero.characterName, 3);
        Features.GatherPartyMembersNearPlayer();
        Seconds(10);   // longer than a lost connection is forgiven
        Assert.Equal(["Friend 0", "Friend 1", "Friend 2"], Seen());
        room.members[1].patrolHomePos.X += 2000;
        room.members[2].city = QelWorldDatabase.Instance.GetCity(25);
        Seconds(0.5);
        Assert.Equal(["Friend 2"], Seen());
        Features.Join(null);
        Seconds(0.5);
        Assert.Empty(Seen());

        List<string> Seen()
        {
            var names = new List<string>();
            foreach (var figure in World.RemotePlayers.Figures!.Children)
                if (figure && figure.GetInChildren<SkinnedRenderer>()) names.Add(figure.Name["RemotePlayer_".Length..]);
            return names;
        }
    }

    [Theory]
    [InlineData("Cung Băng", "bow")]
    [InlineData("Kiếm Khiên Băng", "sword")]
    [InlineData("Pháp Sư", "tstaff")]
    [InlineData("Mục Sư Buff", "c_rod")]
    public void AMemberCarriesTheWeaponOfHisRole(string role, string weapon)
    {
        var member = SamplePartyRooms.SeedPartyRooms().SelectMany(room => room.members).First(member => member.role == role);
        Assert.Equal(weapon, QelWorldDatabase.Instance.GetItem(PartyGear.Dress(member).weaponId)!.subType);
    }

    [Fact]
    public void NoPartyThatLooksForMembersShowsTwins()
    {
        foreach (var room in SamplePartyRooms.SeedPartyRooms())
            Assert.Distinct(room.members.Select(member => RemoteAvatar.CharacterOf(PartyGear.Dress(member)).charRefId));
    }

    /// <summary>He is no companion: he stays where his frame says, whatever happens beside him.</summary>
    [Fact]
    public void AMemberWalksASmallRoundAndHisHealthDrifts()
    {
        var friend = Join(Hero.characterName, 1).members[1];
        Features.GatherPartyMembersNearPlayer();
        Seconds(1);
        var (figure, home, hero) = (World.RemotePlayers.Figures!.Find("RemotePlayer_Friend 0")!, friend.patrolHomePos, World.PlayerGo.Position);
        World.PlayerGo.Position = hero + FlatWay.Between(home, hero) * 90;   // still near enough for his frame
        float farthest = 0, apart = 0;
        var health = new List<float>();
        for (int i = 0; i < 120; i++)
        {
            Seconds(0.5);
            health.Add(friend.hpPct);
            farthest = MathF.Max(farthest, FlatWay.Distance(figure.Position, home));
            apart = MathF.Max(apart, FlatWay.Distance(figure.Position, friend.worldPos));
        }
        World.PlayerGo.Position = hero;
        Features.Join(null);
        Assert.InRange(farthest, 5, 12);
        Assert.InRange(apart, 0, 14);
        Assert.True(health.Distinct().Count() > 20);
        Assert.InRange(health.Min(), 0.3f, 0.99f);
    }

    [Fact]
    public void PartyAndGuildTeachAsMuchMoreAsTheirWindowsSay()
    {
        Features.Join(null);
        Hero.level = 20;
        Hero.guildName = "";
        Hero.guildLevel = 5;
        int alone = Lesson();
        Join("Friend 0", 3);
        Assert.Equal(alone * 1.2, Lesson(), 1.0);
        Hero.guildName = "Lam";
        Assert.Equal(alone * 1.3, Lesson(), 1.0);
        Features.Join(null);
        (Hero.guildName, Hero.guildLevel) = ("", 1);

        int Lesson()
        {
            (Hero.exp, Hero.maxExp) = (0, long.MaxValue);
            var monster = new Node("Monster").Add<QelMonsterAI>();
            monster.Init(QelWorldDatabase.Instance.GetMob(1301)!, default, 0, null, 0, 10, "", []);
            World.OnMonsterKilled(monster);
            EngineObject.Destroy(monster.Node);
            return (int)Hero.exp;
        }
    }

    [Fact]
    public void TheBonusTellsWhatComesWithIt()
    {
        Join(Hero.characterName, 3);
        Open("party");
        Robot.MoveTo("Win_Menu_party/…/SubHdr");
        Seconds(0.1);
        string told = Robot.TextOf("HoverTooltip/…/Body");
        foreach (var power in (Func<int, float>[])[grade => QelMonsterGrade.PowerOf(grade).Hp, grade => KillGrade.Of(new(), grade).Exp])
            Assert.Contains($"gấp {power(QelMonsterGrade.Party)}–{power(QelMonsterGrade.PartyGiant)} lần", told);
        Features.Join(null);
    }

    [Theory]
    [InlineData(30, "Luyện cấp", 0, 8)]
    [InlineData(30, "Săn Boss", 1, 3)]   // better one of the wrong levels than none
    [InlineData(60, "Đi Buôn", 1, 1)]   // nobody of the West trades: then any party
    public void WhoIsMatchedJoinsThePartyThatFitsBest(int level, string purpose, int race, int room) =>
        Assert.Equal(room, new Parties().FindFor(level, purpose, race)!.roomId);

    [Fact]
    public void SharingIsTheLeadersChoiceAndFiveCannotHuntApart()
    {
        var room = Join("Friend 0", 2);
        Open("party");
        Push("Win_Menu_party/…/BtnTogExpShare");
        Assert.True(room.expShare);
        room.leader = Hero.characterName;
        Push("Win_Menu_party/…/BtnTogExpShare");
        Assert.Equal((false, 4), (room.expShare, room.maxMembers));

        room = Join(Hero.characterName, 4);
        Push("Win_Menu_party/…/BtnTogExpShare");
        Assert.Equal((true, 8), (room.expShare, room.maxMembers));
    }

    [Fact]
    public void TheBoardIsSearchedAndADoubleClickJoins()
    {
        Features.Join(null);
        Open("ptm");
        Write("Win_Menu_ptm/…/InpMinLv", "10");
        Write("Win_Menu_ptm/…/InpMaxLv", "14");
        Push("Win_Menu_ptm/…/BtnFind");
        Assert.True(Robot.Sees("HuyềnVũ_VN"));
        Assert.False(Robot.Sees("LongKiếm_VN"));
        Write("Win_Menu_ptm/…/InpMinLv", "");
        Write("Win_Menu_ptm/…/InpMaxLv", "");
        Write("Win_Menu_ptm/…/InpName", "tiểulong");
        Push("Win_Menu_ptm/…/BtnFind");
        Assert.Null(Robot.TryFind("Win_Menu_ptm/…/Row_1"));
        // The first click selects the row, which builds the table anew.
        Robot.DoubleClick("Win_Menu_ptm/…/Row_0");
        Assert.Equal("TiểuLongNữ", Features.ActivePartyLeader);
        Features.Join(null);
    }

    [Fact]
    public void AListingTakesWhatStandsInItsFieldsAtTheEnd()
    {
        Features.Join(null);
        Open("ptm");
        Push("Win_Menu_ptm/…/BtnRegister");
        string proposed = Robot.Find("Win_Menu_ptm/…/RegTitle").Need<InputField>().Value;
        Write("Win_Menu_ptm/…/RegTitle", "Too early");
        Push("Win_Menu_ptm/…/Rb_3");   // builds the dialog anew
        Assert.Equal(proposed, Robot.Find("Win_Menu_ptm/…/RegTitle").Need<InputField>().Value);
        Write("Win_Menu_ptm/…/RegTitle", "");
        Write("Win_Menu_ptm/…/RegMin", "120");
        Write("Win_Menu_ptm/…/RegMax", "5");
        Push("Win_Menu_ptm/…/BtnOk");
        var room = Features.Parties.Rooms[0];
        Assert.Equal(($"PT Săn Boss Cấp {Hero.level}", "Săn Boss", 100, 100), (room.title, room.purpose, room.minLv, room.maxLv));
        Assert.Same(room, Features.Parties.Joined);
        Features.Parties.Close(room);
        Features.Join(null);
    }

    [Fact]
    public void AFounderWhoComesBackIsTheLastInTheList()
    {
        Features.Join(null);
        Open("party");
        Push("Win_Menu_party/…/BtnInvite");
        string guest = Features.ActivePartyMembers[1].name;
        Push("Win_Menu_party/…/BtnLeavePt");
        Assert.False(Features.HasActiveParty);
        Open("ptm");
        Push("Win_Menu_ptm/…/BtnRefresh");
        Robot.DoubleClick("Win_Menu_ptm/…/Row_0");
        Assert.Equal(guest, Features.ActivePartyLeader);
        Assert.Equal([guest, Hero.characterName], Features.ActivePartyMembers.Select(member => member.name));
        Features.Join(null);
    }

    [Fact]
    public void AnybodyCanJoinThoseWhoMeetInTown() => Language.Speaking("EN", () =>
    {
        Features.Join(null);
        Open("ptm");
        Write("Win_Menu_ptm/…/InpName", "HuyềnVũ");
        Push("Win_Menu_ptm/…/BtnFind");
        Robot.DoubleClick("Win_Menu_ptm/…/Row_0");
        Assert.Equal(3, Features.ActivePartyMembers.Count);
        Assert.All(Features.ActivePartyMembers, member => Assert.True(member.isNear));
        Features.Join(null);
    });
}
