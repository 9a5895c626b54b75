namespace Client;

// Where and how long messages stand: high in the middle below the target, or in its place while there is none and the hero reaches up to them.
// The name of a land and the ribbon take turns, lines come below.
public sealed partial class QelWorldHudUI
{
    const float BelowTarget = 94, BelowDebuffs = 122, AboveRebirthButton = 108, BelowRebirthButton = 148;
    const float MapWidth = 138, BelowShortcuts = 66, NarrowestMessage = 350, NarrowestOnTop = 250;

    /// <summary>A frame may last longer than for the game: on a slow machine no message stands for minutes. After a halt none is lost.</summary>
    const float LongestReadFrame = 0.33f;

    bool _areMessagesOnTop;
    double _readTime;
    float _readDelta;

    /// <summary>Whether a banner and a line have room above the open windows. If not, the banner waits while a line is read.</summary>
    bool IsRoomForBoth => QelMobileWindowFitter.FreeAbove >= BelowRibbon + LineHeight;

    /// <summary>How far down messages may reach: to an open window, or only to the button that revives if there is no room between the two.</summary>
    float MessagesEnd => QelMobileWindowFitter.FreeAbove is var free && _deathWaitBtnGo.IsActiveSelf
        && free < BelowRebirthButton + RibbonHeight + RibbonGap + LineHeight ? MathF.Min(free, AboveRebirthButton) : free;

    /// <summary>Messages begin below the target, and above an open window.</summary>
    float NoticeTop
    {
        get
        {
            if (_areMessagesOnTop) return Gap;
            float usual = _deathWaitBtnGo.IsActiveSelf ? BelowRebirthButton : UnderTarget;
            float height = _toastGo.IsActiveSelf ? BelowRibbon + LineHeight : 2 * LineHeight;
            return Math.Clamp(MessagesEnd - height, 0, usual);
        }
    }

    float UnderTarget => TargetFrame.Debuffs ? BelowDebuffs : BelowTarget;

    /// <summary>Clear of the companions and of what stands at the left; on top, or lifted there by a window, between buffs and shortcuts.</summary>
    (float Left, float Width) MessageRoom
    {
        get
        {
            if (NoticeTop < BelowShortcuts)
            {
                int buffs = _areMessagesOnTop ? _buffGrid.Columns : Math.Min(_buffCells.Count, _buffGrid.Columns);   // a window needs all the room
                return (StripLeft + buffs * CellStep + Gap, RoomOnTop(buffs));
            }
            float right = _cosHudRoot.IsActiveSelf ? _roomWidth + _cosHudRoot.AnchoredPosition.X - _cosHudRoot.ExtraSize.X - Gap
                : _roomWidth - MapWidth;
            float taken = MathF.Max(QelMobileWindowFitter.LeftTaken, MovedPartyEnd), from = taken > 0 ? taken + Gap : _roomWidth - right;
            if (right - from < NarrowestMessage)   // rather beside the middle, or over the companions, than in a column of letters
            {
                if (taken > 0) right = _roomWidth - MapWidth;
                else from = MathF.Max(MapWidth, MathF.Min(PartyEnd + Gap, right - NarrowestMessage));
            }
            float width = MathF.Min(right - from, WidestMessage);
            return ((from + right - width) / 2, width);
        }
    }

    float RoomOnTop(int buffs) => _roomWidth - ShortcutsBegin - Gap - (StripLeft + buffs * CellStep + Gap);

    void TickMessages()
    {
        _readTime += _readDelta = MathF.Min(Clock.UnscaledDelta, LongestReadFrame);
        TickNoticeBanner();
        TickRegionBanner();
        TickSystemFeed();
        bool isHeadShown = _toastGo.IsActiveSelf || IsRegionNamed;
        bool isTopFree = !TargetFrame.IsShown && !_deathWaitBtnGo.IsActiveSelf && float.IsInfinity(QelMobileWindowFitter.FreeAbove)
            && RoomOnTop(_buffGrid.Columns) >= NarrowestOnTop;
        _areMessagesOnTop = isTopFree && (isHeadShown || _linesHeight > 0)
            && (_areMessagesOnTop || IsHeroAbove(MessagesFoot));   // they don't return while one is read
        var (left, width) = MessageRoom;
        float x = left + (width - _roomWidth) / 2;
        PlaceNoticeBanner(x, width);
        PlaceRegionBanner(x, width);
        PlaceSystemFeed(x, width);
    }

    float MessagesFoot => NoticeTop + BelowHead + _linesHeight;

    /// <summary>From the top of the messages to that of the lines.</summary>
    float BelowHead => IsRegionNamed ? RegionHeight : _toastGo.IsActiveSelf && IsRoomForBoth ? BelowRibbon : 0;

    /// <param name="foot">The messages' lower edge, counted from the top.</param>
    bool IsHeroAbove(float foot) =>
        Controller && Controller.TopOnScreen > _hudRoot.ToScreen(_hudRoot.LocalRect.Max).Y - foot * _hudRoot.ToScreenMatrix.M11;

    /// <summary>Those that can be read now. Names move out of their way.</summary>
    void CollectMessageRooms(List<UiRect> rooms)
    {
        if (_toastGo.IsActive && _toastCg.Alpha > 0) Add(_toastGo, _toastGo.LocalRect);
        if (_regionViewGo.IsActive && _regionViewCg.Alpha > 0)
        {
            float half = _regionViewTxts.Max(text => text.PreferredWidth) / 4;
            var whole = _regionViewGo.LocalRect;
            Add(_regionViewGo, new(whole.Min with { X = -half }, whole.Max with { X = half }));
        }
        foreach (var line in _sysFeedSlots) if (line.go.IsActive) Add(line.go, line.go.LocalRect);

        void Add(UiNode node, in UiRect part) => rooms.Add(part.Transformed(node.ToScreenMatrix));
    }
}
