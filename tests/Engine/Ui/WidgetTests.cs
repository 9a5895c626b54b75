/*
 * Drives buttons, text fields and scroll views on a headless host and checks their events, text,
 * focus and offsets. A test builds its widgets under one screen node and feeds them through the
 * robot or through Input.Report; reported events wait for the next frame, so several can fall into
 * one. The handlers from MakeButton and MakeField write into a shared log, and Told reads and
 * empties it, so an assertion sees what came since the last reading.
 */
namespace Engine.Tests;

public sealed class WidgetTests : IDisposable
{
    readonly Host _host = Host.Headless();
    readonly UiRobot _robot;
    readonly UiNode _screen = new("Screen");
    readonly List<string> _log = [];

    public WidgetTests()
    {
        _robot = new(_host);
        _screen.Add<Canvas>();
    }

    public void Dispose() => _host.Dispose();

    string Told()
    {
        string all = string.Join(", ", _log);
        _log.Clear();
        return all;
    }

    Button MakeButton(string name, float x, UiNode? parent = null)
    {
        var node = UiNode.TopLeft(parent ?? _screen, name, x, 0, 100, 40);
        node.Add<Image>();
        var button = node.Add<Button>();
        button.Clicked += () => _log.Add(name);
        return button;
    }

    /// <summary>
    /// A field is 30 high, so those at 0 and 40 do not overlap. Both events go into one log, which
    /// shows their order: Enter gives "ended x, sent x", a click elsewhere "ended x" alone.
    /// </summary>
    InputField MakeField(string name, float yDown, UiNode? parent = null)
    {
        var node = UiNode.TopLeft(parent ?? _screen, name, 0, yDown, 200, 30);
        node.Add<Image>();
        var field = node.Add<InputField>();
        field.Text = UiNode.Fill(node, "Text").Add<TextBlock>();
        field.Text.TakesHits = false;
        field.EditEnded += text => _log.Add($"ended {text}");
        field.Submitted += text => _log.Add($"sent {text}");
        return field;
    }

    /// <summary>
    /// One reading of the log at the end covers three clicks: with the right button, while the
    /// group is off, and while the button itself is off. None may leave an entry.
    /// </summary>
    [Fact]
    public void ButtonsListenOnlyWhileTheyMay()
    {
        var first = MakeButton("A", 0);
        first.Clicked += () => _log.Add("second listener");
        _robot.Click("A");
        Assert.Equal("A, second listener", Told());
        _robot.Click("A", MouseButton.Right);
        var group = _screen.Add<Group>();
        group.IsInteractive = false;
        _host.Seconds(0.2);
        Assert.Equal(0.5f, first.Target!.Tint.A);
        _robot.Click("A");
        group.IsInteractive = true;
        first.IsInteractive = false;
        _robot.Click("A");
        Assert.Equal("", Told());
        first.IsInteractive = true;
        _host.Seconds(0.2);
        Assert.Equal(0.96f, first.Target.Tint.R, 3);
    }

    /// <summary>Keys and texts in order, then what stands in the field.</summary>
    [Theory]
    [InlineData("abc", "abc")]
    [InlineData("abc <Left <Left x", "axbc")]
    [InlineData("ab👨‍👩‍👧c <Left <Back", "abc")]
    [InlineData("ệ <Back x", "x")]
    [InlineData("one two <^Back", "one ")]
    [InlineData("one <^A <^C <End <^V", "oneone")]
    [InlineData("one <^A <^X two <^V", "twoone")]
    [InlineData("one <Home <+Right <+Right x", "xe")]
    [InlineData("one <Home <Del <End <Back", "n")]
    [InlineData("a\u0007b\r\nc\td\n", "ab c d")]   // a piece of a letter or a table
    public void TypingAndKeys(string script, string expected)
    {
        var field = MakeField("Field", 0);
        field.Focus();
        // A script is cut at spaces: a step that begins with < is a key, with ^ for Ctrl and + for
        // Shift, and the rest is typed. In "one <Home <+Right <+Right x" the shifted steps select
        // "on" and x replaces it, which leaves "xe".
        foreach (string step in script.Split(' '))
        {
            if (!step.StartsWith('<'))
            {
                // Spaces part the steps and are not typed. The script with "one two" needs one, so
                // its "one" is sent with a space behind it; Ctrl+Backspace then takes "two" and
                // leaves "one ".
                _robot.Type(step + (script.Contains("one two") && step == "one" ? " " : ""));
                continue;
            }
            var key = step.TrimStart('<', '^', '+') switch
            {
                "Left" => Key.LeftArrow,
                "Right" => Key.RightArrow,
                "Back" => Key.Backspace,
                "Del" => Key.Delete,
                "Home" => Key.Home,
                "End" => Key.End,
                var letter => Enum.Parse<Key>(letter),
            };
            if (step.Contains('^')) _robot.Keys(Key.LeftCtrl, key);
            else if (step.Contains('+')) _robot.Keys(Key.LeftShift, key);
            else _robot.Keys(key);
        }
        Assert.Equal(expected, field.Value);
    }

    /// <summary>Ctrl+A and the letters after it may all fall into one frame.</summary>
    [Fact]
    public void CtrlCountsOnlyForTheKeysPressedWithIt()
    {
        var field = MakeField("Field", 0);
        field.Focus();
        _robot.Type("old");
        (InputKind Kind, Key Key, string Text)[] events =
        [
            (InputKind.KeyDown, Key.LeftCtrl, ""), (InputKind.KeyDown, Key.A, ""), (InputKind.KeyUp, Key.A, ""), (InputKind.KeyUp, Key.LeftCtrl, ""),
            (InputKind.KeyDown, Key.L, ""), (InputKind.Text, Key.None, "L"), (InputKind.KeyDown, Key.A, ""), (InputKind.Text, Key.None, "a"),
        ];
        // Ctrl+A selects "old" and L replaces it. Ctrl is up again by the second A, which must add
        // a letter: were Ctrl judged once for the whole frame, that A would select the L and leave
        // "a".
        foreach (var (kind, key, text) in events) Input.Report(new(kind, key, Text: text));
        _host.Frame();
        Assert.Equal("La", field.Value);
    }

    /// <summary>A slow frame holds a click into a form, the letters after it, Tab and more letters.</summary>
    [Fact]
    public void TypingFollowsTheClickAndTabWithinOneFrame()
    {
        var form = UiNode.TopLeft(_screen, "Form", 0, 0, 300, 300);
        InputField first = MakeField("First", 0, form), second = MakeField("Second", 40, form);
        MakeField("Chat", 400);
        var place = UiRobot.CentreOf(first.Rect);
        Input.Report(new(InputKind.ButtonDown, Position: place));
        Input.Report(new(InputKind.ButtonUp, Position: place));
        // The click focuses First, which takes "ab"; Tab moves to Second, which takes "c"; the
        // next Tab goes round to First, not out of the form to Chat, and "d" replaces the selected
        // "ab".
        foreach (var (key, letter) in new[] { (Key.A, "a"), (Key.B, "b"), (Key.Tab, ""), (Key.C, "c"), (Key.Tab, ""), (Key.D, "d") })
            Input.Report(new(InputKind.KeyDown, key, Text: letter));
        _host.Frame();
        Assert.Equal(("d", "c"), (first.Value, second.Value));   // Tab chooses what stands there
    }

    [Fact]
    public void LimitsKeepWholeLetters()
    {
        var field = MakeField("Field", 0);
        // The limit counts UTF-16 units: after "abcd" one is free, but the thumb needs two and is
        // left out whole. The e behind it is dropped too, although it would fit.
        field.Limit = 5;
        field.Focus();
        _robot.Type("abcd👍e");
        Assert.Equal("abcd", field.Value);
        var number = MakeField("Number", 50);
        number.IsWholeNumber = true;
        number.Focus();
        _robot.Type("1a２-٣");   // eastern keyboards write digits of their own
        Assert.Equal("123", number.Value);
    }

    /// <summary>Vietnamese keyboards differ: whole letters, letters with marks behind them, or each mark by itself.</summary>
    [Fact]
    public void MarksJoinTheLetterBeforeTheCaret()
    {
        var field = MakeField("Field", 0);
        // Six is just enough if the marks melt into their letter: "Nguyễn" has six units composed,
        // but eight with both marks standing apart.
        field.Limit = 6;
        field.Focus();
        _robot.Type("Nguye").Type("\u0302").Type("\u0303").Type("n");
        Assert.Equal("Nguyễn", field.Value);
        // Two Backspaces remove n and the whole ễ. Five units are compared, so the test leaves
        // open what becomes of the surplus last mark.
        _robot.Keys(Key.Backspace).Keys(Key.Backspace).Type("e\u0323\u0302").Type("\u0323");
        Assert.Equal("Nguyệ", field.Value[..5]);
    }

    /// <summary>On a slow machine the key, the finished letters and the end of the composition come within one frame.</summary>
    [Theory]
    [InlineData(Key.Enter, "동", "홍길동")]
    [InlineData(Key.Backspace, "", "홍길")]
    [InlineData(Key.Escape, "", "홍길")]
    public void KeysOfACompositionDoNothingElse(Key key, string finished, string left)
    {
        var field = MakeField("Name", 0);
        _robot.Click("Name").Type("홍길");
        Input.Report(new(InputKind.Composing, Text: "동"));
        _host.Frame();
        // The key comes before the text that it finishes, and it belongs to the composition: Enter
        // must not send, Backspace must not take 길 and Escape must not leave the field.
        Input.Report(new(InputKind.KeyDown, key));
        if (finished.Length > 0) Input.Report(new(InputKind.Text, Text: finished));
        Input.Report(new(InputKind.Composing));
        _host.Frame();
        Assert.Equal((left, true, false), (field.Value, field.IsFocused, Input.WasPressed(key)));
        _robot.Keys(Key.Enter);
        Assert.Equal($"ended {left}, sent {left}", Told());
    }

    [Fact]
    public void WhoClicksElsewhereKeepsTheLetterThatHeWasComposing()
    {
        var (name, other) = (MakeField("Name", 0), MakeField("Other", 40));
        _robot.Click("Name").Type("홍길");
        Input.Report(new(InputKind.Composing, Text: "동"));
        _robot.Click("Other").Type("a").Keys(Key.Enter);
        Assert.Equal(("홍길동", "a"), (name.Value, other.Value));
        Assert.Equal("ended 홍길동, ended a, sent a", Told());
    }

    [Fact]
    public void CommandsFollowTheLettersOnTheBoard()
    {
        // The Q key writes a and the A key writes q. Ctrl with the A key is therefore no
        // select-all and "!" is added, while Ctrl with the Q key selects "one!" for "two" to
        // replace.
        Keyboard.Read = key => key switch { Key.Q => 'a', Key.A => 'q', _ => '\0' };
        var field = MakeField("Field", 0);
        _robot.Click("Field").Type("one").Keys(Key.LeftCtrl, Key.A).Type("!").Keys(Key.LeftCtrl, Key.Q).Type("two");
        Assert.Equal("two", field.Value);
        // With right Alt held too, Ctrl helps to write a letter and is no command; a select-all
        // here would leave "ą" alone.
        _robot.Keys(Key.LeftCtrl, Key.RightAlt, Key.Q).Type("ą");
        Assert.Equal("twoą", field.Value);
    }

    [Fact]
    public void APasswordIsNeitherSeenNorCopied()
    {
        var field = MakeField("Password", 0);
        field.IsPassword = true;
        _robot.Click("Password").Type("ab");
        Input.Report(new(InputKind.Composing, Text: "ka"));
        _host.Frame();
        Assert.Equal("••••", field.Text!.Text);
        _robot.Type("c").Keys(Key.LeftCtrl, Key.A).Keys(Key.LeftCtrl, Key.C);
        Assert.Equal(("abc", "•••", ""), (field.Value, field.Text.Text, Clipboard.Text));
    }

    [Fact]
    public void EnterSendsALineAndDoesNotReopenTheChat()
    {
        var chat = MakeField("Chat", 0);
        int opened = 0;
        // Opens the chat on Enter unless a text field has the focus. The Enter that sends a line
        // also takes the focus away, and that same press must not open the chat again: opened
        // stays at 1.
        Loop.On(Phase.Tick, () =>
        {
            if (!Input.WasPressed(Key.Enter) || UiFocus.InTextField) return;
            opened++;
            chat.Focus();
        });
        _robot.Keys(Key.Enter);
        _robot.Type("chào").Keys(Key.Enter);
        Assert.Equal("ended chào, sent chào", Told());
        Assert.Equal(1, opened);
        Assert.False(UiFocus.InTextField);
        _robot.Keys(Key.Enter);
        // Escape gives up the new typing, so the edit ends with "chào", the text from before it.
        _robot.Type("!").Keys(Key.Escape);
        Assert.Equal("ended chào", Told());
        chat.Focus();
        _robot.Click(new Vector2(900, 100));
        Assert.Equal("ended chào", Told());
        chat.Focus();
        _robot.Keys(Key.LeftCtrl, Key.A).Keys(Key.Backspace).Keys(Key.Escape);
        Assert.Equal("ended ", Told());   // emptied on purpose
        chat.Focus();
        EngineObject.Destroy(chat.Node);
        _host.Frame();
        Assert.Equal("", Told());
        Assert.False(UiFocus.InTextField);
    }

    [Fact]
    public void WhatIsTypedJustBeforeAClickElsewhereIsNoHotkey()
    {
        MakeField("Amount", 0).Focus();
        bool isHotkey = false;
        Loop.On(Phase.Tick, () => isHotkey |= Input.WasPressed(Key.Digit1) && !UiFocus.InTextField);
        Input.Report(new(InputKind.KeyDown, Key.Digit1));
        // The press takes the focus away in the same frame as the digit, so a missing focus alone
        // must not make the digit free for a hotkey.
        Input.Report(new(InputKind.ButtonDown, Position: new(900, 100)));
        _host.Frame();
        Assert.Equal((false, null), (isHotkey, UiFocus.Field));
    }

    [Fact]
    public void AListKeepsItsPlaceAndItsTypedTextOverARebuildFromOutside()
    {
        var window = UiNode.TopLeft(_screen, "Window", 0, 0, 300, 300);
        // Makes new nodes under the same names. The loop relies on a destroyed child leaving
        // Children at once; were it removed later, the loop would not end.
        void Build(string name)
        {
            while (window.ChildCount > 0) EngineObject.Destroy(window.Children[0]);
            MakeField("Name", 0, window).Value = name;
            MakeField("Note", 40, window).Value = "as it was";
            var view = UiNode.TopLeft(window, "List", 0, 100, 300, 200);
            view.Add<Image>();
            var list = view.Add<ScrollView>();
            list.Content = UiNode.TopLeft(view, "Content", 0, 0, 300, 1000);
        }

        Build("Mai");
        _robot.Click("Window/Name").Keys(Key.End).Type(" Lan").Keys(Key.LeftArrow);
        _robot.Wheel(UiRobot.CentreOf(_robot.Find("Window/List")), -3);
        Assert.Equal(120, _robot.Find("Window/List").Need<ScrollView>().Offset);

        var before = UiState.Save(window);
        Build("new");
        // Set between the rebuild and Restore. The player did not type into Note, so Restore must
        // leave this value, whereas it puts "Mai Lan" over "new" in Name, with focus and caret.
        window.Find("Note")!.Need<InputField>().Value = "changed by the game";
        before.Restore(window);
        _host.Frames(3);
        _robot.Type("!");
        Assert.Equal("Mai La!n", _robot.Find("Window/Name").Need<InputField>().Value);
        Assert.Equal("changed by the game", _robot.Find("Window/Note").Need<InputField>().Value);
        Assert.Equal(120, _robot.Find("Window/List").Need<ScrollView>().Offset);
    }

    [Fact]
    public void TheInnerListMovesFirstThenTheOuterOne()
    {
        var outerNode = UiNode.TopLeft(_screen, "Outer", 0, 0, 200, 200);
        outerNode.Add<Image>();
        var outer = outerNode.Add<ScrollView>();
        outer.Content = UiNode.TopLeft(outerNode, "Content", 0, 0, 200, 600);
        var innerNode = UiNode.TopLeft(outer.Content, "Inner", 0, 0, 200, 100);
        innerNode.Add<Image>();
        var inner = innerNode.Add<ScrollView>();
        inner.Content = UiNode.TopLeft(innerNode, "Content", 0, 0, 200, 150);
        MakeButton("Row", 0, inner.Content);
        var place = new Vector2(50, 720 - 20);
        // The inner list can move 150 - 100 = 50. Two steps ask for 80: it stops at 50 and the
        // other 30 are not passed on. The next step finds it at its end and moves the outer list
        // by 40.
        _robot.Wheel(place, -2);
        Assert.Equal((50, 0), (inner.Offset, outer.Offset));
        _robot.Wheel(place, -1);
        Assert.Equal((50, 40), (inner.Offset, outer.Offset));
        var track = UiNode.TopLeft(_screen, "Track", 200, 0, 10, 200);
        track.Add<Image>();
        outer.Bar = track.Add<ScrollBar>();
        _robot.Wheel(UiRobot.CentreOf(track), -1);
        Assert.Equal((50, 80), (inner.Offset, outer.Offset));
        // Position 1 is the top, offset 0. With no speed left after the release the lists do not
        // coast, so the offset is the 20 that the pointer moved.
        outer.Position = 1;
        inner.Position = 1;
        inner.SpeedLeftAfterSecond = outer.SpeedLeftAfterSecond = 0;
        _robot.Drag(place, place + new Vector2(0, 20));
        _host.Frame();
        Assert.Equal("", Told());   // a drag of the list is no click on its row
        Assert.Equal(20, inner.Offset, 1);
        Assert.Equal(0, outer.Offset);
    }
}
