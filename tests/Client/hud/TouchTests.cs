namespace Client.Tests;

public sealed class TouchTests(Adventure adventure) : HudTest(adventure)
{
    Vector2 Way => World.PlayerCtrl.MobileMoveInput;

    Vector2 OnStick(float x, float y) => Find("VirtualJoystick").ToScreen(Find("VirtualJoystick").LocalRect.Centre + new Vector2(x, y));

    [Theory]
    [InlineData(0, 29.16, 0, 0.5)]
    [InlineData(-58.32, 0, -1, 0)]
    [InlineData(75, 75, 0.7071, 0.7071)]   // beyond the rim
    public void TheStickTellsWhereItIs(float x, float y, float right, float forward)
    {
        Touch(InputKind.TouchBegan, 1, OnStick(0, 0));
        Touch(InputKind.TouchMoved, 1, OnStick(x, y));
        Assert.Equal((right, forward), (MathF.Round(Way.X, 4), MathF.Round(Way.Y, 4)));
        Touch(InputKind.TouchEnded, 1, OnStick(x, y));
        Assert.Equal(default, Way);
    }

    [Theory]
    [InlineData("BtnMainAttack", "Chưa có quái vật ở gần — hãy chọn mục tiêu trước!")]
    [InlineData("BtnTargetCross", "Không có quái vật nào ở gần.")]
    public void ButtonsOfTheFightSayThatNobodyIsThere(string button, string words)
    {
        UntilGone("SysLine_0");
        Robot.Click(button);   // in the town
        Assert.Equal(words, Find("SysLine_0").FindDeep("Txt")!.Need<TextBlock>().Text);
    }

    [Fact]
    public void OnlyOneFingerHoldsTheStickAndNobodyRunsForEver()
    {
        Touch(InputKind.TouchBegan, 1, OnStick(0, 0));
        Touch(InputKind.TouchMoved, 1, OnStick(0, 70));
        Touch(InputKind.TouchBegan, 2, OnStick(50, 0));
        Touch(InputKind.TouchMoved, 2, OnStick(-50, 0));
        Touch(InputKind.TouchEnded, 2, OnStick(-50, 0));
        Assert.Equal(1, Way.Y, 0.001f);
        Touch(InputKind.TouchCancelled, 1, OnStick(0, 70));
        Assert.Equal(default, Way);

        Touch(InputKind.TouchBegan, 3, OnStick(0, 70));
        App.SetFocused(false);
        Seconds(0.1);
        Assert.Equal(default, Way);
        App.SetFocused(true);
        Touch(InputKind.TouchEnded, 3, OnStick(0, 70));

        Touch(InputKind.TouchBegan, 4, OnStick(0, 70));
        Hud.Node.SetActive(false);
        Assert.Equal(default, Way);
        Hud.Node.SetActive(true);
        Touch(InputKind.TouchEnded, 4, OnStick(0, 70));
    }

    [Fact]
    public void OneFingerLooksAroundAndTwoZoom()
    {
        var camera = World.WorldCam;
        var (yaw, boom) = (camera.YawDeg, camera.TargetBoom);
        Touch(InputKind.TouchBegan, 1, new(1500, 700));
        Touch(InputKind.TouchMoved, 1, new(1600, 700));
        Assert.Equal((28, boom), (MathF.Round(camera.YawDeg - yaw, 1), camera.TargetBoom));
        Touch(InputKind.TouchEnded, 1, new(1600, 700));

        Touch(InputKind.TouchBegan, 2, OnStick(0, 0));
        Touch(InputKind.TouchMoved, 2, OnStick(0, 70));
        Assert.Equal((1, boom), (MathF.Round(Way.Y, 4), camera.TargetBoom));
        var aside = OnStick(0, 70);   // also when one of them walks
        Touch(InputKind.TouchBegan, 3, aside + new Vector2(600, 0));
        Touch(InputKind.TouchMoved, 3, aside + new Vector2(650, 0));
        Assert.Equal(boom - 17.5f, camera.TargetBoom, 0.1f);
        Assert.Equal(28, camera.YawDeg - yaw, 0.1f);
        foreach (int finger in new[] { 2, 3 }) Touch(InputKind.TouchEnded, finger, aside);
        camera.ResetView();
    }

    static readonly string[] Always =
    [
        "PortraitMask", "Level", "MpVal", "BuffStrip", "MinimapColumn", "QuestUtilityStrip", "TopBarV2_Char", "TopBarV2_Inv", "TopBarV2_Skill",
        "TopBarV2_Menu", "TargetWindow",
        "QuickPartyHud", "VirtualJoystick", "TelClock", "CenterChatWindow_ModernGlass", "BtnPageCycle",
        "BtnMainAttack", "BtnTargetCross",
        "BtnHudAutoCfg", "BtnHudAuto", "BtnHudPkMode", "BtnHudZuzazo", "MobSlot_0", "MobSlot_3", "MobSlot_4", "MobSlot_7", "MobSlot_8", "MobSlot_11",
        "WeaponSlot_F1", "WeaponSlot_F4", "QuestTracker",
    ];

    [Theory]
    [InlineData(2400, 1080, 400)]
    [InlineData(1920, 1080, 96)]
    [InlineData(1280, 720, 96)]
    [InlineData(1280, 720, 300)]
    [InlineData(1024, 768, 160)]
    public void NothingLiesOnAnythingElse(int width, int height, float dpi)
    {
        Screen.Set(width, height, dpi);
        World.PlayerCtrl.SelectMonster(World.ActiveMobs.First(mob => mob));
        Seconds(0.2);
        var places = Always.Select(name => (Name: name, Area: AreaOf(Find(name)))).ToArray();
        foreach (var (name, area) in places)
            Assert.True(area.Min.X >= 0 && area.Min.Y >= 0 && area.Max.X <= width && area.Max.Y <= height, name + " is cut off");
        for (int i = 0; i < places.Length; i++)
        {
            for (int j = i + 1; j < places.Length; j++)
            {
                var overlap = Vector2.Min(places[i].Area.Max, places[j].Area.Max) - Vector2.Max(places[i].Area.Min, places[j].Area.Min);
                bool isRound = IsRound(places[i].Name) && IsRound(places[j].Name);
                if (isRound)
                    overlap = new(Radius(places[i].Area) + Radius(places[j].Area) - Vector2.Distance(Middle(places[i].Area), Middle(places[j].Area)));
                Assert.False(MathF.Min(overlap.X, overlap.Y) > 2, $"{places[i].Name} lies on {places[j].Name}");
            }
        }
        World.PlayerCtrl.ClearTarget();
    }

    static bool IsRound(string name) => name.StartsWith("Btn") || name.Contains("Slot_");
    static Vector2 Middle((Vector2 Min, Vector2 Max) area) => (area.Min + area.Max) / 2;
    static float Radius((Vector2 Min, Vector2 Max) area) => (area.Max.X - area.Min.X) / 2;

    static (Vector2 Min, Vector2 Max) AreaOf(UiNode node) => (node.ToScreen(node.LocalRect.Min), node.ToScreen(node.LocalRect.Max));
}
