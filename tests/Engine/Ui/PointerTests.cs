/*
 * Plays pointer and finger scripts over a window of 2 × 2 cells and compares what the cells heard.
 * UiRobot or Input.Report feeds the input, frames turn it into UI events, and each Cell writes
 * these into _log, which Told returns as text and empties. With _rebuilds set, a cell that hears
 * of a press, release, click, drag or drop replaces all cells by new ones of the same names. An
 * exclamation mark in the log stands for a cancelled event.
 */
namespace Engine.Tests;

/// <summary>Scripts of a pointer over two columns of cells. Every script runs twice: the second time each event builds the window anew.</summary>
public sealed class PointerTests : IDisposable
{
    readonly Host _host = Host.Headless();
    readonly UiRobot _robot;
    readonly UiNode _window;
    readonly List<string> _log = [];
    bool _rebuilds;
    UiNode? _body;

    public PointerTests()
    {
        _robot = new(_host);
        var screen = new UiNode("Screen");
        screen.Add<Canvas>().ReferenceHeight = 720;
        _window = UiNode.TopLeft(screen, "Window", 100, 100, 400, 400);
        Build();
        _host.Frame();
    }

    public void Dispose() => _host.Dispose();

    /// <summary>Tells of everything; each test looks at what it cares for.</summary>
    sealed class Cell : Component, IPointerEnter, IPointerExit, IPointerDown, IPointerUp, IPointerClick, IDragHandler, IDropHandler
    {
        public PointerTests Test = null!;
        public bool Drags = true;

        void Tell(string what, PointerEvent e)
        {
            Test._log.Add($"{what}{(e.IsCancelled ? "!" : "")} {Name}");
            // Entering and leaving must not rebuild: a new cell under a resting pointer is entered
            // in its turn, so each rebuild would call for the next.
            if (Test._rebuilds && what is not ("in" or "out")) Test.Build();
        }

        public void PointerEntered(PointerEvent e) => Tell("in", e);
        public void PointerExited(PointerEvent e) => Tell("out", e);
        public void PointerPressed(PointerEvent e) => Tell("down", e);
        public void PointerReleased(PointerEvent e) => Tell("up", e);
        public void PointerClicked(PointerEvent e) => Tell($"click{e.ClickCount}{(e.Dragged ? " dragged" : "")}", e);
        public bool TakesDrag(PointerEvent e) => Drags;
        public void DragBegan(PointerEvent e) => Tell("drag", e);
        /// <summary>
        /// Left out of the log, so that scripts don't depend on how many moves a drag consists of.
        /// </summary>
        public void DragMoved(PointerEvent e) { }
        public void DragEnded(PointerEvent e) => Tell("end", e);
        public void Dropped(PointerEvent e) => Tell("drop", e);
    }

    /// <summary>
    /// Also serves the constructor, when _body is still null. Cells are numbered along the rows:
    /// cell 3 stands at 3 % 2 × 100 = 100 across and 3 / 2 × 100 = 100 down. New cells bear the old
    /// names, so a script reads the same whichever generation answers.
    /// </summary>
    void Build()
    {
        EngineObject.Destroy(_body);
        _body = UiNode.Fill(_window, "Body");
        for (int i = 0; i < 4; i++)
        {
            var node = UiNode.TopLeft(_body, "Cell" + i, i % 2 * 100, i / 2 * 100, 100, 100);
            node.Add<Image>();
            node.Add<Cell>().Test = this;
        }
    }

    /// <summary>
    /// The middle of a cell on the screen, with y up: the window starts at 100 and half a cell is
    /// 50, so cell 3 is at (250, 470).
    /// </summary>
    static Vector2 At(int cell) => new(150 + cell % 2 * 100, 720 - 150 - cell / 2 * 100);

    /// <summary>
    /// Leaves out entries whose first word, without its exclamation mark, is listed in except; an
    /// empty string lets everything through. The whole log is cleared, so what was left out here
    /// doesn't turn up in the next call either.
    /// </summary>
    string Told(string except = "in out")
    {
        string all = string.Join(", ", _log.Where(l => !except.Split(' ').Contains(l.Split(' ')[0].TrimEnd('!'))));
        _log.Clear();
        return all;
    }

    [Theory]
    [InlineData(false, "down Cell0, up Cell0, click1 Cell0")]
    [InlineData(true, "down Cell0, up! Cell0, click1 Cell0")]
    public void AClickReachesTheCellThatStandsThere(bool rebuilds, string expected)
    {
        // The press replaces the cell, so the old one hears a cancelled release and the click goes
        // to the new cell in its place.
        _rebuilds = rebuilds;
        _robot.Click(At(0));
        Assert.Equal(expected, Told());
    }

    [Fact]
    public void PressHereAndReleaseThereIsNoClick()
    {
        // With dragging allowed, the way to the next cell would begin a drag and the log would
        // tell of that too.
        foreach (var cell in _body!.Children) cell.Need<Cell>().Drags = false;
        _robot.MoveTo(At(0)).Press(At(0)).MoveTo(At(1)).Release(At(1));
        Assert.Equal("down Cell0, up Cell0", Told());
    }

    [Theory]
    [InlineData(false, "click1 Cell0, click2 Cell0, click3 Cell0, click1 Cell1")]
    [InlineData(true, "click1 Cell0, click2 Cell0, click1 Cell0, click1 Cell1")]
    public void AThirdClickAfterARebuildBeginsAnew(bool rebuilds, string expected)
    {
        _rebuilds = rebuilds;
        _robot.Click(At(0)).Click(At(0)).Click(At(0)).Click(At(1));
        Assert.Equal(expected, Told("in out up down"));
        // Long enough to end the series: the next click on the same cell counts as 1 again.
        _host.Seconds(0.5);
        _robot.Click(At(1));
        Assert.Equal("click1 Cell1", Told("in out up down"));
    }

    [Fact]
    public void ADoubleClickWithinTwoSlowFramesCounts()
    {
        for (int i = 0; i < 2; i++)
        {
            // Press and release arrive in the same frame, and the next pair 0.4 seconds later. The
            // two must still count as a double click.
            foreach (var kind in (InputKind[])[InputKind.ButtonDown, InputKind.ButtonUp]) Input.Report(new(kind, Position: At(0)));
            _host.Frame(0.4);
        }
        Assert.Equal("click1 Cell0, click2 Cell0", Told("in out up down"));
    }

    [Fact]
    public void ADragEndsAtTheCellThatTakesIt()
    {
        _robot.Drag(At(0), At(3));
        Assert.Equal("down Cell0, drag Cell0, up Cell0, drop Cell3, end Cell0", Told());
        // Outside the window, so nobody hears of a drop, but the source still hears that its drag
        // ended.
        _robot.Drag(At(0), new(1000, 50));
        Assert.Equal("down Cell0, drag Cell0, up Cell0, end Cell0", Told());
        // Seven pixels are still a click. Eight, below, begin a drag; the cell under the release
        // is then the source itself, which hears a click marked as dragged and a drop as well.
        _robot.MoveTo(At(0)).Press(At(0)).MoveTo(At(0) + new Vector2(7, 0)).Release(At(0) + new Vector2(7, 0));
        Assert.Equal("down Cell0, up Cell0, click1 Cell0", Told());
        _robot.MoveTo(At(1)).Press(At(1)).MoveTo(At(1) + new Vector2(8, 0)).Release(At(1) + new Vector2(8, 0));
        Assert.Equal("down Cell1, drag Cell1, up Cell1, click1 dragged Cell1, drop Cell1, end Cell1", Told());
    }

    [Fact]
    public void ADropArrivesThoughItsSourceIsGone()
    {
        _robot.MoveTo(At(0)).Press(At(0)).MoveTo(At(1));
        Told();
        // Destroys the cell being dragged. It hears a cancelled release but no end, while the drag
        // itself lives on and drops onto a cell of the new body.
        Build();
        _robot.MoveTo(At(2)).Release(At(2));
        Assert.Equal("up! Cell0, drop Cell2", Told());
    }

    [Fact]
    public void WhoIsPressedAndHiddenHearsOfItOnce()
    {
        _robot.MoveTo(At(0)).Press(At(0));
        Told("");
        _body!.SetActive(false);
        _host.Frame();
        // Either order of the two will do, hence the sorting; what counts is that each comes once.
        Assert.Equal("up! Cell0, out! Cell0", string.Join(", ", Told("").Split(", ").Order().Reverse()));
        _robot.Release(At(0));
        Assert.Equal("", Told(""));
    }

    [Fact]
    public void HoverFollowsARebuildUnderARestingPointer()
    {
        _robot.MoveTo(At(0));
        Assert.Equal("in Cell0", Told(""));
        Build();
        // No input is reported here: the frames alone must find the new cell under the pointer.
        _host.Frames(3);
        Assert.Equal("out! Cell0, in Cell0", Told(""));
        _robot.MoveTo(At(1));
        Assert.Equal("out Cell0, in Cell1", Told(""));
    }

    [Fact]
    public void LosingTheWindowsFocusEndsPressAndDragWithoutClickOrDrop()
    {
        _robot.MoveTo(At(0)).Press(At(0)).MoveTo(At(1));
        Told();
        // Cancels both press and drag, so the release that follows finds nothing to finish.
        App.SetFocused(false);
        _robot.Release(At(1));
        Assert.Equal("up! Cell0, end! Cell0", Told());
    }

    static void Report(InputKind kind, int finger, Vector2 at) => Input.Report(new(kind, Finger: finger, Position: at));

    /// <summary>The second of two taps lands somewhere else, and a fingertip rolls over many pixels of a phone.</summary>
    [Fact]
    public void AFingertipRollsAndTapsTwice()
    {
        Screen.Set(1280, 720, 400);
        var place = At(0) - new Vector2(20);
        // The taps start 40 pixels apart each way, at (130, 550) and (170, 590), and each rolls 12
        // further. All of it stays inside Cell0, which reaches from 100 to 200 and from 520 to
        // 620.
        foreach (var at in new[] { place, place + new Vector2(40) })
        {
            Report(InputKind.TouchBegan, 0, at);
            Report(InputKind.TouchMoved, 0, at + new Vector2(12));
            Report(InputKind.TouchEnded, 0, at + new Vector2(12));
            _host.Frame();
        }
        Assert.Equal("click1 Cell0, click2 Cell0", Told("in out up down"));
    }

    [Theory]
    [InlineData(0, "")]   // wiped over
    [InlineData(0.3, "drag Cell0")]
    public void AFingerScrollsAListUnlessItHoldsSomethingFirst(double seconds, string expected)
    {
        _body!.Pivot = new(0.5f, 1);
        _body.SetAnchors(new(0, 1), Vector2.One);
        // Makes the body 800 high in a window of 400, so there is something to scroll. Its top
        // edge stays where it was, and so does Cell0.
        _body.SetOffsets(new(0, -800), Vector2.Zero);
        var list = _window.Add<ScrollView>();
        list.Content = _body;
        _host.Frame();
        Report(InputKind.TouchBegan, 0, At(0));
        _host.Frame();
        _host.Seconds(seconds);
        Report(InputKind.TouchMoved, 0, At(0) + new Vector2(5, 60));
        _host.Frame();
        Assert.Equal(expected, Told("in out up down"));
        // One or the other: either the list has scrolled or the cell has its drag.
        Assert.Equal(expected == "", list.Offset > 0);
    }

    [Fact]
    public void FingersAreStreamsOfTheirOwn()
    {
        Report(InputKind.TouchBegan, 1, At(0));
        Report(InputKind.TouchBegan, 2, At(1));
        _host.Frame();
        Assert.True(UiEvents.IsPointerOverUi);
        Report(InputKind.TouchEnded, 2, At(1));
        Report(InputKind.TouchCancelled, 1, At(0));
        _host.Frame();
        Assert.Equal("in Cell0, down Cell0, in Cell1, down Cell1, up Cell1, click1 Cell1, out Cell1, up! Cell0, out Cell0", Told(""));
        Assert.False(Input.WasPressed(MouseButton.Left));

        Report(InputKind.TouchBegan, 1, new(900, 100));
        _host.Frame();
        Assert.False(UiEvents.IsPointerOverUi);
        // A finger on the world counts as a left press when it lifts, three pixels of roll
        // included. The tap on the cells above gave no such press.
        Report(InputKind.TouchEnded, 1, new(903, 100));
        _host.Frame();
        Assert.True(Input.WasPressed(MouseButton.Left));   // a tap on the world selects and walks

        Report(InputKind.TouchBegan, 1, At(0));
        Report(InputKind.TouchBegan, 2, new(900, 100));
        Report(InputKind.TouchMoved, 1, At(1));
        Report(InputKind.TouchEnded, 2, new(900, 100));
        _host.Frame();
        // Finger 1 is still on the cells, yet the mouse state follows finger 2, whose whole tap on
        // the world fell into this frame.
        Assert.Equal((new(900, 100), true, false), (Input.MousePosition, Input.WasPressed(MouseButton.Left), UiEvents.IsPointerOverUi));
    }

    /// <summary>On a slow machine a whole click fits into one frame.</summary>
    [Fact]
    public void AClickThatClosesItsWindowDoesNotReachTheWorldBehind()
    {
        var corner = UiNode.TopLeft(_window, "Close", 0, 0, 100, 100);
        corner.Add<Image>();
        corner.Add<Button>().Clicked += () => _window.SetActive(false);
        foreach (var kind in new[] { InputKind.PointerMove, InputKind.ButtonDown, InputKind.ButtonUp })
            Input.Report(new(kind, Button: MouseButton.Left, Position: At(0)));
        // The click hides the window within this frame. IsPointerOverUi has to stay true until the
        // next one, or the world would take the same press for its own.
        _host.Frame();
        Assert.False(_window.IsActive);
        Assert.True(UiEvents.IsPointerOverUi);
        _host.Frame();
        Assert.False(UiEvents.IsPointerOverUi);

        _robot.Press(At(0));   // whoever clicks twice means the window
        Assert.True(UiEvents.IsPointerOverUi);
        _robot.Release(At(0));
        _host.Frame(0.5f);
        _robot.Press(At(0));
        Assert.False(UiEvents.IsPointerOverUi);
    }

    [Fact]
    public void WhatADoubleClickOnTheWorldOpensDoesNotTakeItsSecondPress()
    {
        _window.SetActive(false);
        _robot.Click(At(0));
        // The window opens between two quick clicks. The second still belongs to the world, so the
        // cell under it hears nothing until the series has run out.
        _window.SetActive(true);
        _robot.Click(At(0));
        Assert.Equal("", Told());
        _host.Seconds(0.5);
        _robot.Click(At(0));
        Assert.Equal("click1 Cell0", Told("in out up down"));
    }

    [Fact]
    public void MasksGroupsAndHitFlagsLetThePointerThrough()
    {
        var group = _body!.Add<Group>();
        group.BlocksHits = false;
        _robot.Click(At(0));
        Assert.Equal("", Told());
        group.BlocksHits = true;
        _body.Children[0].Need<Image>().TakesHits = false;
        _robot.Click(At(0));
        Assert.Equal("", Told());
        // Takes 250 off the right of 400, so the mask ends at x = 250. The middle of Cell1 lies on
        // that edge and is not hit; Cell2 at x = 150 is.
        _body.FillParent(top: 0, right: 250);
        _body.Add<Mask>();
        _robot.Click(At(1)).Click(At(2));
        Assert.Equal("down Cell2, up Cell2, click1 Cell2", Told());
    }
}
