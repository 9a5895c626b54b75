namespace Client;

// Who makes room for whom, on screens of every width.
public sealed partial class QelWorldHudUI
{
    const float ShortcutsBegin = 389, Gap = 6;          // from the right edge
    internal const float SlotsBegin = 391;
    const float ButtonsTop = 283, ButtonsLeft = 79;   // of the uppermost round button, from the lower right corner

    float _roomWidth, _roomHeight;

    void FollowRoom()
    {
        if (_hudRoot.Width == _roomWidth && _hudRoot.Height == _roomHeight) return;
        (_roomWidth, _roomHeight) = (_hudRoot.Width, _hudRoot.Height);
        ShareUpperRow();
        PlaceQuestTracker();
        Chat.ApplyChatWindowGeometry();
    }

    /// <summary>Buffs, target and shortcuts lie side by side: first the target moves, then buffs take more rows, then it gets smaller.</summary>
    void ShareUpperRow()
    {
        float right = _roomWidth - ShortcutsBegin - Gap, left = MathF.Min((_roomWidth - TargetFrame.Width) / 2, right - TargetFrame.Width);
        int columns = Math.Clamp((int)((left - Gap - StripLeft) / CellStep), FewestColumns, MostColumns);
        _buffGrid.Columns = columns;
        _buffStrip.ExtraSize = new(columns * CellStep, 64);
        left = MathF.Max(left, StripLeft + columns * CellStep + Gap);
        float scale = Math.Clamp((right - left) / TargetFrame.Width, 0.7f, 1);
        TargetFrame.Place(left + TargetFrame.Width * scale / 2 - _roomWidth / 2, scale);
    }

    /// <summary>In the corner below the map, or beside the round buttons where they reach up to it.</summary>
    void PlaceQuestTracker()
    {
        bool meetsButtons = _roomHeight - QuestTracker.Foot - Gap < ButtonsTop;
        QuestTracker.Place(fromRight: meetsButtons ? ButtonsLeft + Gap : Gap);
    }
}
