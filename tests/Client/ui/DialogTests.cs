namespace Client.Tests;

public sealed class DialogTests : IDisposable
{
    readonly Host _host = Host.Headless();
    readonly UiRobot _player;

    public DialogTests() => _player = new(_host);

    public void Dispose() => _host.Dispose();

    [Fact]
    public void AnAnswerMayOpenTheBoxAgain()
    {
        var box = QelMessageBox.Instance;
        var answers = new List<string>();
        int behind = 0;
        var page = QelScreenScaler.CreateFullCanvas("Page", 20);
        QelUiFactory.CreateQelButton(page, "Behind", 0, 0, 100, 40, null, "x", () => behind++, 13);

        box.ShowConfirm("Thoát", "Rời trò chơi?", () => box.ShowAlert("Thông báo", "Đã lưu", () => answers.Add("saved")), () => answers.Add("no"));
        _host.Frame();
        _player.Click("Behind");
        Assert.Equal(0, behind);
        float asked = _player.Find("OkBtn").ScreenPosition.X;
        _player.Click("OkBtn");
        Assert.True(box.IsOpen);
        Assert.True(_player.Sees("Đã lưu"));
        Assert.Null(_player.TryFind("CancelBtn"));
        Assert.True(_player.Find("OkBtn").ScreenPosition.X > asked);
        Loop.On(Phase.LateTick, () => behind += Input.WasPressed(Key.Enter) && !box.IsOpen ? 1 : 0);
        _player.Keys(Key.Enter);
        Assert.Equal((false, 0), (box.IsOpen, behind));

        box.ShowConfirm("Thoát", "Rời trò chơi?", null, () => answers.Add("no"));
        _player.Keys(Key.Escape);
        Assert.Equal(["saved", "no"], answers);
        _player.Click("Behind");
        Assert.Equal(1, behind);

        new Node("Another").Add<QelMessageBox>();
        Assert.Same(box, QelMessageBox.Instance);
    }

    [Fact]
    public void HastyPressesDoNotAgreeToTheirOwnQuestion()
    {
        var box = QelMessageBox.Instance;
        int paid = 0;
        var page = QelScreenScaler.CreateFullCanvas("Page", 20);
        QelUiFactory.CreateQelButton(page, "Pay", 0, 0, 1280, 720, null, "x", () => box.ShowConfirm("", "", () => paid++), 13);
        box.ShowConfirm("", "", null);
        _host.Frame();
        var place = UiRobot.CentreOf(_player.Find("OkBtn"));
        box.Hide();
        for (int press = 0; press < 3; press++)
        {
            _player.Click(place);
            _host.Seconds(0.3);
        }
        Assert.Equal(0, paid);
        _host.Seconds(0.5);
        _player.Click(place);
        Assert.Equal(1, paid);

        _player.Keys(Key.Enter);
        box.ShowConfirm("", "", () => paid++);   // by that key
        _player.Keys(Key.Enter);
        Assert.Equal(1, paid);
        _host.Seconds(0.5);
        Input.Report(new(InputKind.KeyDown, Key.Enter));
        Input.Report(new(InputKind.KeyUp, Key.Enter));
        _player.Keys(Key.Enter);   // both in one frame of a slow machine
        Assert.Equal(2, paid);
    }

    [Fact]
    public void TheSliderGoesRound()
    {
        var page = QelScreenScaler.CreateFullCanvas("Page", 20);
        var slider = QelScreenScaler.CreatePanel(page, "Slider", 100, 100, 140, 24).Add<QelStepSlider>();
        var told = new List<int>();
        slider.Init(0, 4, 9, null, told.Add);
        _host.Frame();
        Assert.Equal("5 / 5", _player.TextOf("StepText"));
        _player.Click("Next").Click("Prev").Click("Prev");
        Assert.Equal([0, 4, 3], told);
        slider.SetInteractable(false);
        _player.Click("Next");
        slider.SetInteractable(true);
        slider.SetRange(3, 1, 0, notify: false);
        _player.Click("Next");
        Assert.Equal((3, 3, 3, ""), (told.Count, slider.Value, slider.MaxValue, _player.TextOf("StepText")));
    }

    [Fact]
    public void TheThumbStaysWithinItsTrack()
    {
        var page = QelScreenScaler.CreateFullCanvas("Page", 20);
        var slider = QelScreenScaler.CreatePanel(page, "Slider", 0, 0, 140, 24).Add<QelStepSlider>();
        slider.Init(0, 4, 0, new Sprite(Texture.White), null);
        var thumb = (UiNode)slider.Node.FindDeep("Thumb")!;
        float Left() => thumb.FromScreen(page.ScreenPosition).X * -1;
        float first = Left();
        slider.SetValue(4, false);
        Assert.Equal(100 - 16, Left() - first, 0.01f);
    }

    [Fact]
    public void TheThumbFollowsThePointerAlongItsTrack()
    {
        var page = QelScreenScaler.CreateFullCanvas("Page", 20);
        var slider = QelScreenScaler.CreatePanel(page, "Slider", 100, 100, 140, 24).Add<QelStepSlider>();
        var told = new List<int>();
        slider.Init(0, 4, 0, new Sprite(Texture.White), told.Add);
        _host.Frame();
        _player.Click("Track").Drag("Thumb", "Next");
        Assert.Equal((2, 4), (told[0], slider.Value));
        slider.SetInteractable(false);
        _player.Click("Track");
        Assert.Equal(4, slider.Value);
    }
}
