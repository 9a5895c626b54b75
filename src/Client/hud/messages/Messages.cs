namespace Client;

/// <summary>What the game says to the player, high in the middle: a ribbon for what matters, lines below it, and the name of a land.</summary>
sealed partial class Messages
{
    const float BelowMonster = 26;

    /// <summary>A frame may last longer than for the game: on a slow machine no message stands for minutes. After a halt none is lost.</summary>
    const float LongestReadFrame = 0.33f;

    QelWorldHudUI _hud = null!;
    double _readTime;

    public void Build(QelWorldHudUI hud)
    {
        _hud = hud;
        BuildNoticeBanner();
        BuildLines();
        BuildRegion();
    }

    public void Tick()
    {
        _readTime += MathF.Min(Clock.UnscaledDelta, LongestReadFrame);
        TickNoticeBanner();
        TickLines();
        TickRegion();
    }

    /// <summary>Down from the upper edge, and a row lower while the frame of a monster reaches down there.</summary>
    void Place(UiNode what, float top) => what.AnchoredPosition = new(0, -top - (_hud.TargetFrame.ShowsMonster ? BelowMonster : 0));

    /// <summary>Never in the way of the pointer.</summary>
    static Group AddFader(UiNode node)
    {
        var group = node.Add<Group>();
        (group.IsInteractive, group.BlocksHits) = (false, false);
        return group;
    }

    static float Faded(double since, double left, float fadeIn, float fadeOut) =>
        (float)Math.Min(Math.Clamp(since / fadeIn, 0, 1), Math.Clamp(left / fadeOut, 0, 1));

    /// <summary>After a change of the language.</summary>
    public void Translate()
    {
        SayBanner();
        SayRegion();
        foreach (var (told, _) in _queue) _ = told.Translated;
    }
}
