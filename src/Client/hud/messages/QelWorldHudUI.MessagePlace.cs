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

    /// <summary>Those that can be read now. Names move out of their way.</summary>
    void CollectMessageRooms(List<UiRect> rooms)
    {
        if (_toastGo.IsActive) Add(_toastGo, _toastGo.LocalRect);
        if (_regionViewGo.IsActive)
        {
            float half = _regionViewTxts.Max(text => text.PreferredWidth) / 4;
            var whole = _regionViewGo.LocalRect;
            Add(_regionViewGo, new(whole.Min with { X = -half }, whole.Max with { X = half }));
        }
        foreach (var line in _sysFeedSlots) if (line.go.IsActive) Add(line.go, line.go.LocalRect);

        void Add(UiNode node, in UiRect part) => rooms.Add(part.Transformed(node.ToScreenMatrix));
    }
}
