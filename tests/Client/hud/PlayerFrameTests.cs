namespace Client.Tests;

public sealed class PlayerFrameTests(Adventure adventure) : HudTest(adventure)
{
    [Theory]
    [InlineData(0, 0)]
    [InlineData(299, 2)]
    [InlineData(500, 5)]
    public void OrbsFillFromTheLast(int points, int full)
    {
        Hero.berserkPoints = points;
        Hud.RefreshPlayerMiniInfo();
        for (int i = 0; i < 5; i++) Assert.Equal(i >= 5 - full, IsSeen($"ZerkOrb_{i}"));
        Assert.Equal(full == 5, IsSeen("ZerkBtn"));
        Hero.berserkPoints = 0;
    }

    [Fact]
    public void NobodyRagesBehindHisStall()
    {
        Hero.berserkPoints = 500;
        World.PlayerCtrl.IsInPersonalStall = true;
        Robot.Keys(Key.Tab);
        Assert.False(Stats.IsBerserkActive);
        World.PlayerCtrl.IsInPersonalStall = false;
        Hero.berserkPoints = 0;
    }

    [Theory]
    [InlineData(100, 100, 5)]
    [InlineData(30, 100, 2)]
    [InlineData(0.1, 100, 1)]
    public void TheLastOrbBurnsToTheEnd(float left, float whole, int lit) => Assert.Equal(lit, QelWorldHudUI.LitOrbs(left, whole));

    [Theory]
    [InlineData(0.3, false)]
    [InlineData(0.29, true)]
    [InlineData(0, false)]   // the dead need no warning
    public void LittleHealthWarns(float share, bool warns)
    {
        Hero.hp = share * Hero.maxHp;
        Hud.RefreshPlayerMiniInfo();
        Assert.Equal(warns, IsSeen("LowHpWarnGlow"));
        Assert.Equal(warns, IsSeen("HpCautionFx"));
        Hero.hp = Hero.maxHp;
        Hud.RefreshPlayerMiniInfo();
    }

    [Fact]
    public void TheWayToTheCharacterShowsWhoeverPlaysNow()
    {
        var (first, shortcut) = (Hero, Find("TopBarV2_Char").Need("Icon").Need<Image>());
        var man = shortcut.Sprite;
        Stats.Bind(new() { characterName = "Lan Anh", gender = (int)QelGender.Female });
        Hud.RefreshPlayerMiniInfo();
        Assert.NotEqual(man, shortcut.Sprite);
        Stats.Bind(first);
        Hud.RefreshPlayerMiniInfo();
        Assert.Equal(man, shortcut.Sprite);
    }

    [Theory]
    [InlineData(54, "#6eff9c")]
    [InlineData(109, "#ffd966")]
    [InlineData(159, "#ffa240")]
    [InlineData(160, "#ff6e6e")]
    public void AConnectionHasFourColours(int ms, string color) => Assert.Equal(color, QelWorldHudUI.PingLook(ms).Color);

    [Theory]
    [InlineData(4, "#b8dcff")]
    [InlineData(5, "#ffe79c")]
    [InlineData(17, "#ffb07a")]
    [InlineData(19, "#b8dcff")]
    public void TheClockHasTheColourOfThePlayersOwnHour(int utcHour, string color)
    {
        var before = Clock.Source;
        Clock.Source = new ManualTime(new(2026, 7, 3, utcHour, 30, 0));
        Hud.RefreshBottomBarTelemetry();
        string clock = Robot.TextOf("TelClock/Txt");
        Clock.Source = before;
        Assert.Contains($"<color={color}>{utcHour:D2}:30:", clock);
    }

    /// <summary>Also at the highest level, where none is collected any more.</summary>
    [Theory]
    [InlineData(0, "0.00%")]
    [InlineData(1234, "12.34%")]
    [InlineData(20000, "99.99%")]
    public void NoLevelLooksFullBeforeItIsReached(long exp, string share)
    {
        (int level, long had, long most) = (Hero.level, Hero.exp, Hero.maxExp);
        (Hero.level, Hero.exp, Hero.maxExp) = (QelWorldDatabase.ActiveLevelCap, exp, 10000);
        Hud.RefreshPlayerMiniInfo();
        string shown = Robot.TextOf("TelExp/Txt");
        (Hero.level, Hero.exp, Hero.maxExp) = (level, had, most);
        Hud.RefreshPlayerMiniInfo();
        Assert.Contains(share, shown);
    }

    /// <summary>Points of the signs between −1 and 1, x to the right and y upward, with what is drawn there.</summary>
    [Fact]
    public void SignsAreDrawnTheRightWayUp()
    {
        var skull = PkIcons.All[(int)QelPkCombatMode.Murder].Texture;
        Assert.True(At(skull, 0, 0.63f).A > 0.9f && At(skull, 0, 0.45f).A < 0.5f);
        var bars = TelemetryIcons.Ping()[0].Texture;   // only the lowest bar is lit
        Assert.True(At(bars, -0.6f, -0.6f) is { A: > 0.9f, R: > 0.9f } && At(bars, 0.6f, 0.5f) is { A: > 0.4f, R: < 0.5f }
            && At(bars, -0.6f, 0.5f).A == 0);

        static Color At(Texture sign, float x, float y) => sign[(int)((x + 1) / 2 * sign.Width), (int)((y + 1) / 2 * sign.Height)];
    }
}
