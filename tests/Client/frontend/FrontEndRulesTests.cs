/*
 * Holds the rules of the start and the screens around it: frame rate, hero names, the messages at
 * the title and on leaving, the opening flight, and how notices are sorted and queued. Plain rules
 * are called directly with rows of values. The others run on a headless host whose Frame, Seconds
 * and Until move game time on, while UiRobot reads the screen and presses keys. The test class is
 * built anew for each case, so each has its own host, disposed afterwards.
 */
namespace Client.Tests;

public sealed class FrontEndRulesTests : IDisposable
{
    readonly Host _host = Host.Headless();
    public void Dispose() => _host.Dispose();

    /// <summary>
    /// With the cap on, the rows give 60. Without it the display's rate is held between 60 and 120:
    /// 90 stays, 144 comes down to 120, and 48 or a reported 0 is raised to 60.
    /// </summary>
    [Theory]
    [InlineData(60, true, 60)]
    [InlineData(144, true, 60)]
    [InlineData(90, false, 90)]
    [InlineData(144, false, 120)]
    [InlineData(59.94f, false, 60)]
    [InlineData(48, false, 60)]
    [InlineData(0, false, 60)]
    public void PicturesASecond(float display, bool capped, int expected) => Assert.Equal(expected, QelGameFlowManager.RateFor(display, capped));

    /// <summary>
    /// A name has 2 to 12 characters: the fourth row has exactly 12 and passes, the fifth has 13
    /// and fails. A null objection means that the name may be used.
    /// </summary>
    [Theory]
    [InlineData("An", true)]
    [InlineData("A", false)]
    [InlineData("Ngọc_Hân9", true)]
    [InlineData("MườiHaiKýTự_", true)]
    [InlineData("MườiBaKýTự__x", false)]
    [InlineData("Lan Anh", false)]
    [InlineData("Lan-Anh", false)]
    [InlineData("Lan\u0301", false)]   // an accent of its own
    [InlineData("\u3164\u3164", false)]   // letters, but empty ones
    [InlineData("lan_anh", false)]   // taken, in other letters
    public void Names(string name, bool isFine)
    {
        // Makes the last row a duplicate that differs in capitals alone. The other rows are
        // refused for their length or their characters.
        QelSaveProfileStore.Store.characters.Add(new() { characterName = "Lan_Anh" });
        Assert.Equal(isFine, CreateRules.ObjectionTo(name) == null);
    }

    [Fact]
    public void WhoLacksTheGamesFilesIsToldSoAtTheTitle()
    {
        DataFiles.Use(DataFiles.Folder, DataFiles.Folder);
        var robot = new UiRobot(_host);
        _ = new Node("GameFlow").Add<QelGameFlowManager>();
        _host.Seconds(2);
        // Nothing may be said during the opening; the message belongs to the title, which the
        // Escape below brings up.
        Assert.False(QelMessageBox.Instance.IsOpen);
        robot.Keys(Key.Escape);
        _host.Seconds(2);
        Assert.StartsWith("Một số tệp của trò chơi bị thiếu hoặc hỏng.", robot.TextOf("MsgBox/Body"));
    }

    /// <summary>While the game waits for a service, and before the patcher's screen.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhoLeavesDuringTheStartSeesWhatHeIsAsked(bool isPatching)
    {
        using var service = new FakeService();
        service.Answers["/android/patch_manifest.json"] = (200, """{"files":[],"minClientVersion":"99.0"}""");
        // Holds the service's answer back, so the game is still waiting when it is left. In the
        // other row the answer comes and its minimum version of 99.0 brings up the patcher's
        // screen.
        if (!isPatching) service.MayAnswer.Reset();
        QelPatchUpdater.ConfigText = () => $$"""{"patchBaseUrl":"{{service.Address}}"}""";
        _ = new Node("GameFlow").Add<QelGameFlowManager>();
        var robot = new UiRobot(_host);
        _host.Until(() => isPatching ? robot.Sees("Đã có phiên bản ứng dụng mới") : service.Requests.Count > 0);
        Directory.CreateDirectory(QelSaveProfileStore.SavePath + ".tmp");   // nothing can be written there, as on a full disk

        int frames = 0;
        float brightest = 0;
        // Quitting runs frames of its own until the question is answered, so the test cannot act
        // after the call and does so from inside the frames: it looks and presses in the 3rd and
        // lets the mouse button go in the 4th. Hiding the box in the 100th keeps a failure from
        // hanging, and the upper bound of 10 tells that way out from a real answer.
        Loop.On(Phase.End, () =>
        {
            if (++frames == 3)
            {
                using var picture = new UiPicture(Color.Black);
                var at = UiRobot.CentreOf(robot.Find("OkBtn"));
                // Scans 40 pixels across the middle of the button and keeps the brightest, as a
                // single pixel could fall between the letters.
                for (int x = -20; x < 20; x++) brightest = MathF.Max(brightest, picture[(int)at.X + x, (int)at.Y].R);
                if (isPatching) Input.Report(new(InputKind.PointerMove, Position: at));
                Input.Report(isPatching ? new(InputKind.ButtonDown, Position: at) : new(InputKind.KeyDown, Key.Enter));
            }
            if (frames == 4 && isPatching) Input.Report(new(InputKind.ButtonUp, Position: Input.MousePosition));
            if (frames == 100) QelMessageBox.Instance.Hide();
        });
        App.Quit();
        App.RaiseQuitting();
        service.MayAnswer.Set();
        Assert.InRange(frames, 3, 10);
        Assert.InRange(brightest, 0.7f, 1);   // its letters
    }

    /// <summary>
    /// The last row needs no correction. With `high` at 0.9 the sign follows `low`: 0.05 gives
    /// -0.066 and 0.2 gives 0.0312.
    /// </summary>
    [Theory]
    [InlineData(0.1f, 0.99f, 0.018f)]   // the tip is cut off
    [InlineData(0.04f, 0.99f, 0.008f)]   // but never at the cost of the soles
    [InlineData(0.05f, 0.9f, -0.066f)]
    [InlineData(0.2f, 0.9f, 0.0312f)]
    [InlineData(0.16f, 0.97f, 0)]
    public void TheNewHeroIsSeenFromHeadToFoot(float low, float high, float rise) =>
        Assert.Equal(rise, Step4CharCreateUI.FrameCorrection(low, high), 0.0001f);

    [Fact]
    public void TheScriptOfTheFlight()
    {
        const string Script = "0 S_CameraInsert 1.5 190 102 10 5 20 0.1 0.2 0\r\n0 S_CameraInsert 3 190 102 x 5 20 0.1 0.2 0 25 more\n"
            + "0 S_CameraInsert 4 here 102 1 5 20 0.1 0.2 0\n9 S_EffectCreate 0 0 189 101 1 2 3 0 0.5\n2 S_EffectCreate 0 0 189 101 1 2 3 0 3\n"
            + "1 S_EffectCreate 0 0 189 101 1 two 3 0 3\nshort line";
        var keys = IntroScript.ParseRocCameraFrames(Script);
        // Region 190, 102 starts at 1920 on both axes, so 10 and 20 become 1930 and 1940. The
        // unreadable x counts as 0 and its frame is kept, while the row with an unreadable time is
        // dropped.
        Assert.Equal([new Vector3(1930, 5, 1940), new Vector3(1920, 5, 1940)], keys.Select(k => k.worldPos));
        // The distance is an optional twelfth field: 10 where it is missing, 25 where it is given.
        Assert.Equal([10, 25], keys.Select(k => k.boomDist));
        // Events come out in order of time although 9 is written before 2. The size 0.5 reads as
        // 1, and the row with “two” for a coordinate is dropped.
        Assert.Equal([(2, 3), (9, 1)], IntroScript.ParseRocSmokeEvents(Script).Select(s => ((int)s.Time, (int)s.Scale)));
        Assert.Equal(2, IntroScript.ParseRocCameraFrames("").Count);
    }

    [Fact]
    public void TheFlightGlidesIntoTheTitle()
    {
        RealContent.Use();
        var keys = IntroScript.ParseRocCameraFrames(IntroScript.Load());
        // The time is set to 0 so that the view alone is compared.
        Assert.Equal(IntroScript.TitleView, keys[^1] with { timeSec = 0 });
        Assert.InRange(keys[^1].timeSec, 48, 60);   // the game's name is gone after 42.5: then the temple is seen
        var camera = new Node("Eye").Add<QelSplineCamera>();
        camera.PlaySpline(keys, false, null);
        // A point 100 units ahead makes turns count as moves: a turn of 0.001 radians shifts it by
        // 0.1.
        Vector3 Ahead() => camera.Node.Position + 100 * camera.Node.Forward;   // feels moves and turns
        var (last, pace, jerk) = (Ahead(), Vector3.Zero, 0f);
        for (int frame = 0; camera.IsSplinePlaying; frame++)
        {
            _host.Frame(0.033);
            var step = Ahead() - last;
            // Measures how much the step changes from one frame to the next. The first step has
            // none before it and is left out.
            if (frame > 0) jerk = MathF.Max(jerk, Vector3.Distance(step, pace));
            (last, pace) = (last + step, step);
        }
        Assert.InRange(jerk, 0, 0.25f);   // 8 units a second
    }

    [Fact]
    public void FlightsTurnTheShortWayAndCallBackOnce()
    {
        var camera = new Node("Eye").Add<QelSplineCamera>();
        int ended = 0;
        // The angles 3 and -3 lie about 0.28 apart through π but 6 apart through 0. The callback
        // starts a second flight, shorter than one frame, so the count reaches 2 only if both
        // flights report their end, once each.
        camera.PlaySpline([new(0, default, 0, 3, 0, 60, 10), new(1, default, 0, -3, 0, 60, 10)], false, () =>
        {
            if (++ended == 1) camera.PlaySpline([new(0, default, 0, 0, 0, 60, 10), new(0.005f, Vector3.One, 0, 0, 0, 60, 10)], true, () => ended++);
        });
        _host.Seconds(0.5, 0.02);
        Assert.True(camera.Node.Forward.Z < -0.98f);   // through π, not past 0
        _host.Seconds(3, 0.02);
        Assert.Equal(2, ended);
        Assert.False(camera.IsCameraBusy);
        // A flight without keys has nothing to play, so its callback must come at once, within the
        // call.
        camera.PlaySpline([], false, () => ended++);
        Assert.Equal(3, ended);
    }

    /// <summary>
    /// The third value is compared only where the banner is null. The sixth-last word of caution is
    /// the row with both a level-up and a warning: there the warning wins.
    /// </summary>
    [Theory]
    [InlineData("Không thể tấn công trong khu vực an toàn!", null, "error")]
    [InlineData("Đã hồi sinh tại vị trí hiện tại (không thể tấn công hoặc bị tấn công).", null, "error")]
    [InlineData("Không có NPC nào ở gần.", null, "info")]
    [InlineData("Ô Lỗ Tề tung Bão Cát Cuồng Phong!", "unique", "")]
    [InlineData("THĂNG CẤP giữa lúc CẢNH BÁO CƯỚP", "warning", "")]
    [InlineData("Đã nhận nhiệm vụ [Thảo Nguyên]!", "quest", "")]
    [InlineData("Đã nhận 5 Vàng", null, "success")]
    public void WordsDecideHowAMessageIsShown(string message, string? banner, string line)
    {
        Assert.Equal(banner, MessageKinds.BannerFor(message));
        if (banner == null) Assert.Equal(line, MessageKinds.LineFor(message));
    }

    [Fact]
    public void BannersWaitForEachOther()
    {
        var hud = QelWorldHudUI.Create();
        for (int i = 1; i <= 12; i++) hud.ShowNoticeBanner($"tin {i}", "system", false);
        var robot = new UiRobot(_host);
        List<string> seen = [];
        for (int i = 0; i < 500; i++)
        {
            _host.Seconds(0.1, 0.05);
            if (robot.TryFind("NoticeBanner/Text") != null && robot.TextOf("NoticeBanner/Text") is var now && seen.LastOrDefault() != now)
                seen.Add(now);
        }
        // Twelve notices are sent at once and eleven appear, one after another in the order sent;
        // the twelfth is dropped.
        Assert.Equal(Enumerable.Range(1, 11).Select(i => $"tin {i}"), seen);
    }
}
