namespace Client;

/// <summary>One thing that ails the target: a small picture with a bar that runs out. It is made once and shown anew.</summary>
sealed class DebuffBadge
{
    const float IconSize = 19, BlinksBelow = 3;

    public readonly UiNode Node;
    readonly Image _icon, _fill;
    string _key = "";
    float _left;

    public DebuffBadge(QelWorldHudUI hud, UiNode row)
    {
        Node = new UiNode("Debuff", row) { Size = new(IconSize, IconSize + 5) };
        _icon = AddQelSprite(UiNode.TopLeft(Node, "Icon", 0, 0, IconSize, IconSize), null, Color.White, raycast: true);
        AddGoldBorder(_icon.Rect, new(0.14f, 0.14f, 0.16f, 0.92f));
        _fill = TimerBar.CreateBuffUnderTimerBar(Node, IconSize, 3, Color.White);
        _icon.Node.Add<QelHudSimpleTooltip>().Configure(hud, () => StatusInfo.GetStateOddInfo(_key).Title,
            () => $"{StatusInfo.GetStateOddInfo(_key).About}\n<color=#FF9988>Còn lại: {_left:0.0}s</color>");
        Node.SetActive(false);
    }

    public void Show(string key, float left, float fill)
    {
        if (key != _key)
        {
            _icon.Sprite = StatusInfo.GetStateOddInfo(_key = key).Picture;
        }
        _left = left;
        _fill.Fill = fill;
        var color = _icon.Sprite != null ? Color.White : StatusInfo.GetStateOddInfo(key).Color;
        _icon.Color = left < BlinksBelow ? color.WithAlpha(MathF.Abs((float)Math.Sin(Clock.Now * 7.5)) * 0.45f + 0.55f) : color;
        Node.SetActive(true);
    }
}
