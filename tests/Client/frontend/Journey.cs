namespace Client.Tests;

/// <summary>The real program and its screens, without a picture: pointer and keys only.</summary>
public abstract class Journey : IDisposable
{
    protected Host Host { get; private set; } = null!;
    protected UiRobot Robot { get; private set; } = null!;
    protected static QelGameFlowManager Flow => QelGameFlowManager.Instance!;

    /// <param name="folder">What the program left there before is there again; null = a new machine.</param>
    protected void StartProgram(string? folder = null)
    {
        Host = Host.Headless();
        if (folder != null) DataFiles.Use(folder);
        RealContent.Use();
        GameStart.Prepare();
        _ = new Node("GameFlow").Add<QelGameFlowManager>();
        Robot = new(Host);
        Host.Frames(5);
    }

    public virtual void Dispose()
    {
        Host.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>Until no fade runs and the camera stands.</summary>
    protected void Settle()
    {
        Host.Seconds(0.3, 0.03);
        Host.Until(() => !Flow.IsTransitioning && !Flow.CameraCtrl.IsCameraBusy, 0.03);
        Host.Seconds(0.2, 0.03);
    }

    protected void LogIn(string name = "hero")
    {
        Robot.Keys(Key.Escape);
        Host.Seconds(0.6, 0.03);
        Assert.Equal(QelFlowState.TitleLogin, Flow.State);
        foreach (string field in new[] { "EditID", "EditPW" }) Robot.Find(field).Need<InputField>().SetSilently("");
        Robot.Click("EditID").Type(name).Click("EditPW").Type("secret").Keys(Key.Enter).Keys(Key.Enter);
        UntilAnswered(() => Flow.State == QelFlowState.CharSelect);
        Settle();
        Assert.Equal(QelFlowState.CharSelect, Flow.State);
    }

    protected void Create(string card, string name)
    {
        Robot.Click("BtnCreate");
        Settle();
        Robot.Click(card);
        Settle();
        Robot.Click("EditName").Type(name[..^1]).Click("BtnConfirm").Click("EditName").Type(name[^1..]);   // a letter later than asked
        Assert.Equal(name, Robot.TextOf("WName"));
        Robot.Click("BtnWCreate");
        UntilAnswered(() => Flow.State == QelFlowState.CharSelect);
        Settle();
    }

    protected void Choose(int index, int count)
    {
        var place = Step2CharSelectUI.PlaceAt(Step2CharSelectUI.SlotOf(index, count)).Position;
        var at = Flow.CameraCtrl.Cam.WorldToScreen(place + new Vector3(0, 9, 0));
        Robot.Click(new Vector2(at.X, at.Y));
        Settle();
    }

    protected void EnterWorld()
    {
        Robot.Click("BtnStart");
        Host.Until(() => Flow.State == QelFlowState.InWorld && QelWorldManager.Instance is { Hud.World: not null }, 0.03);
        Host.Seconds(1, 0.03);
    }

    /// <summary>Real requests need real time.</summary>
    protected void UntilAnswered(Func<bool> isTrue)
    {
        for (int i = 0; i < 2000 && !isTrue(); i++, Thread.Sleep(5)) Host.Frame(0.01);
        Assert.True(isTrue());
    }
}
