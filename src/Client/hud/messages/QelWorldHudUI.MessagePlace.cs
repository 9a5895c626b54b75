namespace Client;

// Where and how long messages stand: high in the middle, and a row lower while the frame of a monster reaches down there.
public sealed partial class QelWorldHudUI
{
    const float NoticeTop = 130, LinesTop = 132, BelowNotice = 36, BelowMonster = 26;

    /// <summary>A frame may last longer than for the game: on a slow machine no message stands for minutes. After a halt none is lost.</summary>
    const float LongestReadFrame = 0.33f;

    double _readTime;

    void TickMessages()
    {
        _readTime += MathF.Min(Clock.UnscaledDelta, LongestReadFrame);
        TickNoticeBanner();
        TickSystemFeed();
        TickRegionBanner();
    }

    /// <summary>Down from the upper edge.</summary>
    void PlaceMessages(UiNode what, float top) =>
        what.AnchoredPosition = new(0, -top - (TargetFrame.ShowsMonster ? BelowMonster : 0));
}
