namespace Client.Tests;

public sealed class UpToDateTests(Adventure adventure) : WindowTest(adventure)
{
    readonly Host _host = adventure.Host;

    [Theory]
    [InlineData("pet_attack", "Win_Menu_pet_attack", "hunger")]
    [InlineData("pet_grab", "Win_Menu_pet_grab", "an hour")]
    [InlineData("recover", "Win_Menu_recover", "wear")]
    [InlineData("party", "Win_Menu_party", "farewell")]
    [InlineData("map", "Win_WorldMap", "place")]
    public void AnOpenWindowTellsWhatANewlyOpenedOneWould(string key, string window, string change)
    {
        var friend = new QelPartyMemberInfo { name = "Friend", hasWorldPos = true, worldPos = World.PlayerGo.Position, city = World.CurrentCity };
        Hud.MenuFeatures.Join(new() { leader = Hero.characterName, members = { new() { name = Hero.characterName }, friend } });
        if (change == "hunger") Summon("attack_pet");
        if (change == "an hour") Summon("grab_pet");
        Open(key);
        var before = Texts(window);
        switch (change)
        {
            case "hunger": Hero.petHgp = 300; break;
            case "an hour": _host.Frame(3600); break;
            case "wear": Hero.equipDurabilityPct = 12; break;
            case "farewell": friend.city = QelWorldDatabase.Instance.GetCity(25); break;
            case "place": World.PlayerGo.Position += new Vector3(4000, 0, 0); break;
        }
        Seconds(1.2);
        var shown = Texts(window);
        Assert.NotEqual(before, shown);
        Hud.Windows.SetWindowOpen(key, false);
        Hud.Windows.SetWindowOpen(key, true);
        _host.Frame(0.0001);
        Assert.Equal(Texts(window), shown);
    }

    [Fact]
    public void TheNextHeroHasGivenNothingAndBeginsWithTheFirstSlots()
    {
        const string Own = "Win_Menu_ranking/…/MyRankTxt";
        var former = Hero;
        Open("ranking");
        Push("Win_Menu_ranking/…/RankTab_2");
        string nothing = Robot.TextOf(Own);
        Push("Win_Menu_ranking/…/BtnDonateRank");
        Assert.NotEqual(nothing, Robot.TextOf(Own));
        Hud.SetQuickPage(2);
        World.Stats.Bind(new() { characterName = "Friend" });
        Seconds(0.1);
        Hud.MenuFeatures.RefreshByKey("ranking");
        Assert.Equal((nothing, 0), (Robot.TextOf(Own), Hud.CurrentQuickPage));
        World.Stats.Bind(former);
        Seconds(0.1);
    }

    [Fact]
    public void AFoeLooksWeakerToWhoHasGrown()
    {
        var foe = PutMonster(QelWorldDatabase.Instance.GetMob(1301)!, new(0, 0, 30), QelMonsterGrade.Normal);
        Hero.level = foe.Def.level;
        World.PlayerCtrl.SelectMonster(foe);
        var name = Robot.Find("TargetWindow/…/Name").GetInChildren<TextBlock>()!;
        var before = name.Color;
        for (int i = 0; i < 20; i++) World.Stats.DebugTriggerLevelUp();
        Assert.NotEqual(before, name.Color);
        Remove(foe);
    }

    void Summon(string subType)
    {
        var pet = QelWorldDatabase.Instance.Items.First(item => item.slot == "pet" && item.subType == subType && item.reqLevel <= Hero.level);
        World.ExecuteToggleSummonPetOrMountImmediate(pet, false);
    }

    List<string> Texts(string window)
    {
        List<string> texts = [];
        Read(Hud.HudRoot.FindDeep(window)!);
        return texts;

        void Read(Node node)
        {
            if (!node.IsActiveSelf) return;
            if (node.Get<TextBlock>() is { } text) texts.Add(text.Text);
            foreach (var child in node.Children) Read(child);
        }
    }
}
