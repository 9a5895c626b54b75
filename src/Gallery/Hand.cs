namespace Gallery;

/// <summary>
/// The player's hand in a script: "click NODE", "right NODE", "point NODE", "drag NODE>NODE", "wheel NODE -3", "key Escape", "type TEXT". A node is
/// called as <see cref="UiRobot"/> calls it.
/// </summary>
sealed class Hand(Host host)
{
    readonly UiRobot _eyes = new(host);
    readonly Queue<InputEvent> _todo = new();

    /// <summary>One movement a frame, as windows answer to each.</summary>
    public bool IsBusy
    {
        get
        {
            if (!_todo.TryDequeue(out var next)) return false;
            Input.Report(next);
            return true;
        }
    }

    /// <summary>False when the step is nothing for a hand.</summary>
    public bool Do(string step)
    {
        if (step.Split(' ', 2) is not [var what, var rest]) return false;
        switch (what)
        {
            case "point": Point(rest); break;
            case "click": Click(rest, MouseButton.Left); break;
            case "right": Click(rest, MouseButton.Right); break;
            case "key": Key(Enum.Parse<Key>(rest)); break;
            case "type": _todo.Enqueue(new(InputKind.Text, Text: rest)); break;
            case "drag" when rest.Split('>') is [var from, var to]: Drag(from, to); break;
            case "wheel" when rest.LastIndexOf(' ') is > 0 and var at:
                _todo.Enqueue(new(InputKind.Wheel, Position: Point(rest[..at]), Amount: float.Parse(rest[at..])));
                break;
            default: return false;
        }
        return true;
    }

    Vector2 Point(string node)
    {
        var found = _eyes.TryFind(node);
        if (!found)
        {
            Console.WriteLine($"no \"{node}\" on the screen");
            return Input.MousePosition;
        }
        var place = UiRobot.CentreOf(found);
        _todo.Enqueue(new(InputKind.PointerMove, Position: place));
        return place;
    }

    void Click(string node, MouseButton button)
    {
        var place = Point(node);
        _todo.Enqueue(new(InputKind.ButtonDown, Button: button, Position: place));
        _todo.Enqueue(new(InputKind.ButtonUp, Button: button, Position: place));
    }

    void Drag(string from, string to)
    {
        var start = Point(from);
        _todo.Enqueue(new(InputKind.ButtonDown, Position: start));
        var goal = _eyes.TryFind(to);
        var end = goal ? UiRobot.CentreOf(goal) : start;
        for (int i = 1; i <= 4; i++) _todo.Enqueue(new(InputKind.PointerMove, Position: Vector2.Lerp(start, end, i / 4f)));
        _todo.Enqueue(new(InputKind.ButtonUp, Position: end));
    }

    void Key(Key key)
    {
        _todo.Enqueue(new(InputKind.KeyDown, key));
        _todo.Enqueue(new(InputKind.KeyUp, key));
    }
}
