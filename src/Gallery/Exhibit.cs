namespace Gallery;

/// <summary>
/// One thing shown alone. Steps are buttons for us and script lines for a check run; checks are questions that the run answers.
/// </summary>
abstract class Exhibit
{
    readonly List<(string Name, Action? Do, Func<bool>? Ask)> _lines = [];

    public string Name => GetType().Name;
    public IReadOnlyList<(string Name, Action? Do, Func<bool>? Ask)> Lines => _lines;

    /// <summary>A canvas over the whole window, 720 units high.</summary>
    protected UiNode Page { get; private set; } = null!;

    /// <summary>Steps and questions wait for it.</summary>
    public virtual bool IsReady => true;

    bool _hasButtons;

    public void Open(bool withButtons)
    {
        _hasButtons = withButtons;
        Page = new UiNode("Page");
        Page.Add<Canvas>();
        Show();
        ShowSteps();
    }

    protected abstract void Show();

    protected void Step(string name, Action what) => _lines.Add((name, what, null));
    protected void Check(string name, Func<bool> question) => _lines.Add((name, null, question));

    protected void ShowSteps()
    {
        if (!_hasButtons) return;
        float x = 8, y = 8;
        foreach (var (name, step, _) in _lines)
        {
            if (step == null) continue;
            var node = UiNode.TopLeft(Page, "Step " + name, x, y, 190, 26);
            node.Add<Image>().Color = new(0.16f, 0.2f, 0.28f, 0.9f);
            node.Add<Button>().Clicked += step;
            var text = UiNode.Fill(node, "Text", 8).Add<TextBlock>();
            text.Text = name;
            text.FontSize = 13;
            text.Align = TextAlign.MiddleLeft;
            text.TakesHits = false;
            y += 30;
            if (y > 690) (x, y) = (x + 196, 8);
        }
    }
}
