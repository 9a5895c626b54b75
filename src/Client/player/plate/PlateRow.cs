namespace Client;

/// <summary>One line of a plate: badges, then a name.</summary>
sealed class PlateRow
{
    const float LeastWidth = 8;

    readonly UiNode _row;
    readonly LayoutHints _room;
    readonly TextBlock _text;
    readonly float _widest;

    public PlateRow(UiNode plate, string name, string textName, float y, float height, float widest, Color color, params ReadOnlySpan<string> badges)
    {
        _widest = widest;
        _row = UiNode.Hang(plate, name, new(0.5f, 0), new(0, y), new(360, height));
        var layout = _row.Add<Row>();
        layout.Align = TextAlign.MiddleCentre;
        layout.Spacing = 2;
        layout.ControlsWidth = true;
        foreach (string badge in badges) AddBadge(badge);
        var wrap = new UiNode(textName + "Wrap", _row) { Size = new(24, height) };
        _room = wrap.Add<LayoutHints>();
        _text = OverheadPlate.CreateSharpPlateText(wrap, textName, new(600, 34), 18, color);
    }

    void AddBadge(string name)
    {
        var image = new UiNode(name, _row).Add<Image>();
        (image.KeepsAspect, image.TakesHits) = (true, false);
        image.Node.Add<LayoutHints>();
        image.Node.SetActive(false);
    }

    public bool IsShown
    {
        set => _row.SetActive(value);
    }

    public void Write(string text, Color color)
    {
        (_text.Text, _text.Color) = (text, color);
        _room.SetSize(new(MeasureTightOverheadWidth(_text, LeastWidth, _widest), -1));
    }

    /// <summary>Hidden without a picture.</summary>
    public void SetBadge(string name, Sprite? sprite, Vector2 size, Color? color = null)
    {
        var node = (UiNode)_row.Need(name);
        node.SetActive(sprite != null);
        (node.Need<Image>().Sprite, node.Need<Image>().Color) = (sprite, color ?? Color.White);
        node.Size = size;
        node.Need<LayoutHints>().SetSize(size);
    }

    /// <summary>The room that a text of double size takes over a head.</summary>
    public static float MeasureTightOverheadWidth(TextBlock text, float least, float most) =>
        text.Text.Length == 0 ? least : Math.Clamp(text.PreferredWidth / 2 + 1, least, most);
}
