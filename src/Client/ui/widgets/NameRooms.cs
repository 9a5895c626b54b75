namespace Client;

/// <summary>Where names stand on the screen in this frame, in pixels, so that none is written across another (label placement).</summary>
sealed class NameRooms
{
    readonly List<UiRect> _rooms = [];
    int _frame;

    List<UiRect> Rooms
    {
        get
        {
            if (_frame != Clock.Frame) _rooms.Clear();
            _frame = Clock.Frame;
            return _rooms;
        }
    }

    public void Add(in UiRect room) => Rooms.Add(room);

    /// <summary>Takes the room above all in the way and returns its lower edge.</summary>
    public float Add(float centre, float foot, Vector2 size, int mostSteps)
    {
        foot = FreeAbove(centre, foot, size, mostSteps);
        Rooms.Add(Room(centre, foot, size));
        return foot;
    }

    /// <summary>The same, but where too many are in the way it takes none.</summary>
    public bool TryAdd(float centre, ref float foot, Vector2 size, int mostSteps)
    {
        foot = FreeAbove(centre, foot, size, mostSteps);
        var room = Room(centre, foot, size);
        bool isFree = IsFree(room);
        if (isFree) Rooms.Add(room);
        return isFree;
    }

    /// <param name="centre">Of the name.</param>
    /// <param name="foot">Its lower edge, as low as it may be.</param>
    /// <param name="size">Of the name.</param>
    /// <param name="mostSteps">It doesn't climb above more names than these.</param>
    public float FreeAbove(float centre, float foot, Vector2 size, int mostSteps)
    {
        for (int step = 0; step < mostSteps && InTheWay(Room(centre, foot, size)) is { IsEmpty: false } other; step++)
            foot = MathF.Ceiling(other.Max.Y);
        return foot;
    }

    public bool IsFree(in UiRect room) => InTheWay(room).IsEmpty;

    static UiRect Room(float centre, float foot, Vector2 size) => new(new(centre - size.X / 2, foot), new(centre + size.X / 2, foot + size.Y));

    UiRect InTheWay(in UiRect room)
    {
        foreach (var other in Rooms) if (!room.CutBy(other).IsEmpty) return other;
        return default;
    }
}
