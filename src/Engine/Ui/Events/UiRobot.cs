/*
 * Drives the UI by reporting events to the shared `Input` and then running a host frame, so one
 * step is handled before the next is reported. Paths are resolved to a node and then to the pixel
 * at its centre; from there on a gesture knows only pixels. Clicks and drags are built from
 * `MoveTo`, `Press` and `Release`. A search starts at the canvas roots, whose own names are not
 * compared.
 */
namespace Engine;

/// <summary>
/// Works the UI as a player does, through the input of a headless host: for tests and the gallery's checks. A path is made of names and may
/// leave out the levels between: "Win_Inventory/…/BagSlot_3".
/// </summary>
public sealed class UiRobot(Host host)
{
    public UiNode Find(string path) => TryFind(path) ?? throw new InvalidOperationException($"There is no \"{path}\" on the screen.");

    public UiNode? TryFind(string path)
    {
        foreach (var canvas in Canvases.Roots) if (Search(canvas.Node, path.Split('/')) is UiNode found) return found;
        return null;
    }

    /// <summary>
    /// Depth first, in child order. A matching name uses up one step of the path; if the rest is
    /// not found below it, the whole path is tried there again. So "A/B" finds a B at any depth
    /// below A. Inactive nodes are skipped with all below them.
    /// </summary>
    static Node? Search(Node from, ReadOnlySpan<string> path)
    {
        if (path.Length == 0) return from;
        if (path[0] == "…") path = path[1..];
        foreach (var child in from.Children)
        {
            if (!child.IsActive) continue;
            if (child.Name == path[0] && Search(child, path[1..]) is { } found) return found;
            if (Search(child, path) is { } deeper) return deeper;
        }
        return null;
    }

    /// <summary>The text on a node or below it.</summary>
    public string TextOf(string path)
    {
        var text = Find(path).GetInChildren<TextBlock>();
        return text ? text.Text : "";
    }

    public bool Sees(string text)
    {
        var texts = new List<TextBlock>();
        foreach (var canvas in Canvases.Roots) canvas.Node.Collect(texts);
        return texts.Exists(t => t.Text.Contains(text));
    }

    public static Vector2 CentreOf(UiNode node) => node.ToScreen(node.LocalRect.Centre);

    public UiRobot MoveTo(Vector2 pixel)
    {
        Input.Report(new(InputKind.PointerMove, Position: pixel));
        host.Frame();
        return this;
    }

    public UiRobot MoveTo(string path) => MoveTo(CentreOf(Find(path)));

    public UiRobot Press(Vector2 pixel, MouseButton button = MouseButton.Left)
    {
        Input.Report(new(InputKind.ButtonDown, Button: button, Position: pixel));
        host.Frame();
        return this;
    }

    public UiRobot Release(Vector2 pixel, MouseButton button = MouseButton.Left)
    {
        Input.Report(new(InputKind.ButtonUp, Button: button, Position: pixel));
        host.Frame();
        return this;
    }

    public UiRobot Click(string path, MouseButton button = MouseButton.Left) => Click(CentreOf(Find(path)), button);

    public UiRobot Click(Vector2 pixel, MouseButton button = MouseButton.Left) => MoveTo(pixel).Press(pixel, button).Release(pixel, button);

    public UiRobot DoubleClick(string path)
    {
        // Looked up once: the second click goes to the same pixel even if the first one moved or
        // removed the node.
        var pixel = CentreOf(Find(path));
        return Click(pixel).Click(pixel);
    }

    public UiRobot Drag(string from, string to) => Drag(CentreOf(Find(from)), CentreOf(Find(to)));

    public UiRobot Drag(Vector2 from, Vector2 to)
    {
        MoveTo(from).Press(from);
        // Four moves with a frame each: from x = 0 to 100 the pointer passes 25, 50 and 75 and is
        // at 100 before the release.
        for (int i = 1; i <= 4; i++) MoveTo(Vector2.Lerp(from, to, i / 4f));
        return Release(to);
    }

    public UiRobot Wheel(Vector2 pixel, float notches)
    {
        Input.Report(new(InputKind.PointerMove, Position: pixel));
        Input.Report(new(InputKind.Wheel, Position: pixel, Amount: notches));
        host.Frame();
        return this;
    }

    public UiRobot Type(string text)
    {
        Input.Report(new(InputKind.Text, Text: text));
        host.Frame();
        return this;
    }

    /// <summary>Presses keys together, the last one last, and lets go.</summary>
    public UiRobot Keys(params Key[] keys)
    {
        foreach (var key in keys) Input.Report(new(InputKind.KeyDown, key));
        host.Frame();
        // Let go in reverse order, after a frame in which all of them were down.
        for (int i = keys.Length - 1; i >= 0; i--) Input.Report(new(InputKind.KeyUp, keys[i]));
        host.Frame();
        return this;
    }
}
