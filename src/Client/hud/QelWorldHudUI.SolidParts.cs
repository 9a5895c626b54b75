namespace Client;

// Names of people and gates are not written where the HUD covers them: they stand beside it.
public sealed partial class QelWorldHudUI
{
    const float UpperPart = 0.6f;   // of the screen's height
    const float FarthestAside = 140;   // a name that went farther would belong to nobody

    static readonly string[] SolidNames =
    [
        "PlayerMiniInfo", "QuickPartyHud/QpHeader", "QuickPartyHud/SoloHint", "TargetWindow", "CosStatusHud", "TopBarV2_Char", "TopBarV2_Inv",
        "TopBarV2_Skill", "TopBarV2_Menu", "MinimapColumn", "QuestUtilityStrip", "QuestTracker", "DeathWaitReopenBtn",
    ];

    UiNode[] _solidParts = [];
    readonly List<UiRect> _solidRooms = [], _lowerRooms = [];   // pixels
    int _fixedRooms;   // the first of the solid ones; what ails the target comes and goes

    void FollowSolidParts()
    {
        if (_solidParts.Length == 0)
            _solidParts = [.. SolidNames.Select(name => (UiNode)_hudRoot.Need(name)), .. _quickPartySlots.Select(card => card.Node)];
        _solidRooms.Clear();
        foreach (var part in _solidParts) if (part.IsActive) _solidRooms.Add(part.LocalRect.Transformed(part.ToScreenMatrix));
        _fixedRooms = _solidRooms.Count;
        if (TargetFrame.Debuffs is var debuffs && debuffs) _solidRooms.Add(debuffs.LocalRect.Transformed(debuffs.ToScreenMatrix));

        var (whole, toScreen) = (_hudRoot.LocalRect, _hudRoot.ToScreenMatrix);
        _lowerRooms.Clear();
        _lowerRooms.Add(new UiRect(new(whole.Max.X - SlotsBegin, whole.Min.Y), new(whole.Max.X, whole.Min.Y + ButtonsTop)).Transformed(toScreen));
        foreach (var part in (ReadOnlySpan<UiNode>)[Chat.Root, (UiNode)MobileJoystick.Node])
            _lowerRooms.Add(part.LocalRect.Transformed(part.ToScreenMatrix));
    }

    /// <summary>Whoever stands there in the world is hardly seen.</summary>
    internal bool Covers(Vector2 pixel)
    {
        foreach (var room in _lowerRooms) if (room.Contains(pixel)) return true;
        for (int i = 0; i < _fixedRooms; i++) if (_solidRooms[i].Contains(pixel)) return true;
        return false;
    }

    /// <summary>How far up something between these two columns of pixels can be read: to the row of frames and buttons.</summary>
    internal float FreeUpTo(float left, float right)
    {
        float top = Screen.Height;
        foreach (var part in _solidRooms) Stop(part);
        if (_buffCells.Count > 0) Stop(_buffStrip.LocalRect.Transformed(_buffStrip.ToScreenMatrix));
        return top;

        void Stop(in UiRect part)
        {
            if (part.Min.Y > Screen.Height * UpperPart && part.Min.X < right && part.Max.X > left) top = MathF.Min(top, part.Min.Y);
        }
    }

    /// <summary>The nearest column where the screen's edge cuts nothing off; the same one for what lies beyond it.</summary>
    static float WithinScreen(float x, in UiRect room) =>
        x > 0 && x < Screen.Width ? Math.Clamp(x, -room.Min.X, MathF.Max(Screen.Width - room.Max.X, -room.Min.X)) : x;

    /// <summary>The nearest place where a name can be read whole; the same place if there is none close by.</summary>
    /// <param name="at">Where it belongs, in pixels.</param>
    /// <param name="room">What it takes around that place.</param>
    /// <param name="owner">Of whose name it is: it stands beside him, or beside his face, not across.</param>
    internal Vector2 BesideHud(Vector2 at, UiRect room, UiRect owner = default)
    {
        at.X = WithinScreen(at.X, room);
        if (IsFree(at, room, default)) return at;
        var nearest = at;
        float away = FarthestAside * _hudRoot.ToScreenMatrix.M11;
        foreach (float x in owner.IsEmpty ? (ReadOnlySpan<float>)[at.X] : [at.X, owner.Min.X - room.Max.X, owner.Max.X - room.Min.X])
        {
            Try(new(x, at.Y));
            Try(new(x, Screen.Height - room.Max.Y));
            foreach (var part in _solidRooms)
            {
                Try(new(part.Min.X - room.Max.X, at.Y));
                Try(new(part.Max.X - room.Min.X, at.Y));
                Try(new(x, part.Min.Y - room.Max.Y));
                Try(new(x, part.Max.Y - room.Min.Y));
            }
        }
        return nearest;

        void Try(Vector2 place)
        {
            if (Vector2.Distance(place, at) < away && IsFree(place, room, owner)) (nearest, away) = (place, Vector2.Distance(place, at));
        }
    }

    bool IsFree(Vector2 at, in UiRect room, in UiRect owner)
    {
        var taken = new UiRect(at + room.Min, at + room.Max);
        if (taken.Max.Y > Screen.Height || !taken.CutBy(owner).IsEmpty) return false;
        foreach (var part in _solidRooms) if (!taken.CutBy(part).IsEmpty) return false;
        return true;
    }
}
