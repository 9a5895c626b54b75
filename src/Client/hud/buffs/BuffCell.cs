namespace Client;

/// <summary>
/// One square of the strip, with the time that is left and a bar below. It belongs to one buff, status or badge for as long as that lasts, so a press
/// on it finds what it was meant for.
/// </summary>
sealed class BuffCell
{
    const float Side = 22, Seen = 0.05f, WorthMoving = 0.002f;

    static readonly Color Ground = new(0.06f, 0.07f, 0.1f, 0.92f);

    public readonly UiNode Node;

    /// <summary>What it shows.</summary>
    public readonly object Id;

    /// <summary>What it wears now: whoever dresses it compares.</summary>
    public int Look = -1;

    readonly Image _square, _icon, _fill;
    readonly Outline _rim;
    readonly TextBlock _time;

    public BuffCell(QelWorldHudUI hud, UiNode strip, object id, Func<string> title, Func<string> about, Action? onClick)
    {
        Id = id;
        Node = new("Cell", strip);
        var square = UiNode.TopLeft(Node, "Sq", 0, 0, Side, Side);
        _square = square.Add<Image>();
        _square.Color = Ground;
        _rim = square.Add<Outline>();
        _rim.Distance = new(1.4f, -1.4f);
        _icon = AddQelSprite(UiNode.Fill(square, "Ic"), null, Color.White, false);
        _time = Text("Cd", 7, TextAlign.LowerRight);
        _fill = TimerBar.CreateBuffUnderTimerBar(Node, Side, 4, Color.White);
        if (onClick != null)
        {
            var button = square.Add<Button>();
            button.Tints = ButtonTints.None;
            button.Clicked += onClick;
        }
        square.Add<QelHudSimpleTooltip>().Configure(hud, title, about);
    }

    TextBlock Text(string name, float size, TextAlign align)
    {
        var text = MakeText(_square.Rect, name, default, default, size, align, new(1, 0.96f, 0.55f));
        text.Rect.FillParent(1, 0.5f, 1.5f, 0.5f);
        text.Wraps = false;
        return text;
    }

    /// <param name="icon">Null shows the colour alone.</param>
    /// <param name="color">Of the icon.</param>
    /// <param name="rim">Around the square.</param>
    /// <param name="inset">The icon leaves so much room inside the rim.</param>
    public void Dress(Sprite? icon, Color color, Color rim, float inset = 0)
    {
        (_icon.Sprite, _icon.Color, _rim.Color) = (icon, color, rim);
        _icon.Rect.FillParent(inset, inset, inset, inset);
    }

    /// <summary>In place of a missing picture.</summary>
    public void Say(string word, Color color)
    {
        _icon.Color = Color.Clear;
        var text = Text("Fb", 8, TextAlign.MiddleCentre);
        (text.Text, text.Color) = (word, color);
    }

    public float TimeSize
    {
        set => _time.FontSize = value;
    }

    public Color Bar
    {
        set => _fill.Color = value;
    }

    /// <summary>Pulses while little time is left.</summary>
    public bool IsUrgent
    {
        set => _square.Color = value
            ? new((MathF.Abs((float)Math.Sin(Clock.UnscaledNow * 8)) * 0.55f + 0.45f) * 0.28f, 0.12f, 0.12f, 0.92f)
            : Ground;
    }

    public void ShowTime(float left, float total, Color color)
    {
        _time.Text = left > Seen ? QelWorldHudUI.FormatCompactSec(left) : "";
        _time.Color = color;
        float share = total > 0.1f ? Math.Clamp(left / total, 0, 1) : 1;
        if (MathF.Abs(_fill.Fill - share) > WorthMoving) _fill.Fill = share;
    }
}
