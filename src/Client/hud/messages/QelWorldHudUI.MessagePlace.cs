namespace Client;

// Where and how long messages stand: high in the middle, or at the left while the hero or the chosen monster reaches up to them. The name of a land and the
// ribbon take turns, lines come below.
public sealed partial class QelWorldHudUI
{
    const float BelowTarget = 94, BelowDebuffs = 122, BelowRebirthButton = 148;
    const float AsideWidth = 350, NarrowestAside = 220, HeroHalf = 165;   // a hero close to the eye is so wide
    const float PartyColumn = 104, MapWidth = 138;
    const float NumbersRise = 36;   // above a monster's name

    /// <summary>A frame counts longer here than for the game: on a slow machine no message stands for minutes, and after a halt none is lost.</summary>
    const float LongestReadFrame = 0.33f;

    bool _areMessagesAside;
    double _readTime;
    float _readDelta;

    /// <summary>Whether a banner and a line have room above the open windows. If not, the banner waits while a line is read.</summary>
    bool IsRoomForBoth => QelMobileWindowFitter.FreeAbove >= BelowRibbon + LineHeight;

    /// <summary>Messages begin below the target, and above an open window.</summary>
    float NoticeTop
    {
        get
        {
            float usual = _deathWaitBtnGo.IsActiveSelf ? BelowRebirthButton : ShownMonster && _targetDebuffs[0].Node.IsActiveSelf ? BelowDebuffs : BelowTarget;
            float height = _toastGo.IsActiveSelf ? BelowRibbon + LineHeight : 2 * LineHeight;
            return Math.Clamp(QelMobileWindowFitter.FreeAbove - height, 0, usual);
        }
    }

    /// <summary>Clear of the companions, of the player's party and of a window at the left.</summary>
    (float Left, float Width) MessageRoom
    {
        get
        {
            if (_areMessagesAside)
            {
                float left = Gap + PartyColumn * PartyColumns;
                return (left, Math.Clamp(_roomWidth / 2 - HeroHalf - left, NarrowestAside, AsideWidth));
            }
            float right = _cosHudRoot.IsActiveSelf ? _roomWidth + _cosHudRoot.AnchoredPosition.X - _cosHudRoot.ExtraSize.X - Gap : _roomWidth - MapWidth;
            float window = QelMobileWindowFitter.LeftTaken, from = window > 0 ? window + Gap : _roomWidth - right, width = MathF.Min(right - from, WidestMessage);
            return ((from + right - width) / 2, width);
        }
    }

    int PartyColumns => !_quickPartyRoot.IsActiveSelf ? 0 : _quickPartySlots[CardsInColumn].Node.IsActiveSelf ? 2 : 1;

    void TickMessages()
    {
        _readTime += _readDelta = MathF.Min(Clock.UnscaledDelta, LongestReadFrame);
        TickNoticeBanner();
        TickRegionBanner();
        TickSystemFeed();
        bool isHeadShown = _toastGo.IsActiveSelf || IsRegionNamed;
        int lines = _sysFeedSlots.FindLastIndex(line => line.go.IsActiveSelf) + 1;
        float foot = NoticeTop + BelowHead + lines * LineHeight;
        _areMessagesAside = (isHeadShown || lines > 0) && float.IsInfinity(QelMobileWindowFitter.FreeAbove) && QelMobileWindowFitter.LeftTaken == 0
            && (_areMessagesAside || IsSomebodyAbove(foot));   // they don't return while one is read
        var (left, width) = MessageRoom;
        float x = left + (width - _roomWidth) / 2;
        PlaceNoticeBanner(x, width);
        PlaceRegionBanner(x, width);
        PlaceSystemFeed(x, width);
    }

    /// <summary>From the top of the messages to that of the lines.</summary>
    float BelowHead => IsRegionNamed ? RegionHeight : _toastGo.IsActiveSelf && IsRoomForBoth ? BelowRibbon : 0;

    /// <param name="foot">The messages' lower edge, counted from the top.</param>
    bool IsSomebodyAbove(float foot)
    {
        if (!Controller) return false;
        float unit = _hudRoot.ToScreenMatrix.M11, y = _hudRoot.ToScreen(_hudRoot.LocalRect.Max).Y - foot * unit;
        if (Controller.TopOnScreen > y) return true;
        if (ShownMonster is var monster && !monster || monster!.Plate is var plate && !plate || !plate!.IsActive) return false;
        float aside = MathF.Abs(plate.ScreenPosition.X - _hudRoot.ToScreen(_hudRoot.LocalRect.Centre).X);
        return plate.ScreenPosition.Y + NumbersRise * unit > y && aside < WidestMessage / 2 * unit;
    }
}
