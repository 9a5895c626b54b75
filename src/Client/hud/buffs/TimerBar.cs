namespace Client;

/// <summary>The thin bar under an icon that runs out with it.</summary>
static class TimerBar
{
    /// <returns>The part that shrinks.</returns>
    public static Image CreateBuffUnderTimerBar(UiNode cell, float iconSize, float height, Color color)
    {
        var ground = UiNode.TopLeft(cell, "TimerBg", 0, iconSize + 1, iconSize, height);
        FrontEnd.Show(ground, UiSp("icon/stateodd/s_stateodd_time.png"), new(0.05f, 0.06f, 0.08f, 0.94f), takesHits: false);
        var fill = UiNode.Fill(ground, "TimerFill", 0.5f, 0.5f, 0.5f, 0.5f).Add<Image>();
        fill.Sprite = UiSp("icon/stateodd/s_stateodd_time_gauge.png");
        fill.Kind = ImageKind.FilledFromLeft;
        fill.Color = color;
        fill.TakesHits = false;
        return fill;
    }
}
