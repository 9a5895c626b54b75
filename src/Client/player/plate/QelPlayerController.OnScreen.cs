namespace Client;

// Where the hero stands in the picture: the names of all others make room for him and for his own.
public sealed partial class QelPlayerController
{
    const float HalfWidth = 0.18f;   // of the height

    UiRect _bodyOnScreen;
    float _distance;   // from the eye

    internal UiRect RoomOfOwnName => _plate?.Taken ?? default;
    internal UiRect RoomOfBody => _bodyOnScreen;

    /// <summary>How far up the hero reaches, in pixels, name included; more than the screen has where the eye is very close.</summary>
    internal float TopOnScreen { get; private set; }

    /// <param name="head">In pixels, with the distance as z, as the next one.</param>
    /// <param name="feet">Where he stands.</param>
    void FindOnScreen(Vector3 head, Vector3 feet)
    {
        float half = HalfWidth * (head.Y - feet.Y);
        (_distance, _bodyOnScreen) = (head.Z, head.Z > 0 && feet.Z > 0 ? new(new(head.X - half, feet.Y), new(head.X + half, head.Y)) : default);
        TopOnScreen = head.Z > 0 ? MathF.Max(head.Y, RoomOfOwnName.Max.Y) : 0;
    }

    /// <summary>The player's own name is there, or the hero himself before who is farther away.</summary>
    internal bool Hides(in UiRect room, float distance) =>
        !room.CutBy(RoomOfOwnName).IsEmpty || distance > _distance && !room.CutBy(_bodyOnScreen).IsEmpty;

    /// <summary>Beside the hero, for the name of somebody farther away that would be written across his back.</summary>
    /// <param name="at">Where it belongs, in pixels, with the distance as z.</param>
    /// <param name="room">What it takes around that place.</param>
    internal Vector3 BesideBody(Vector3 at, in UiRect room) =>
        at.Z <= _distance ? at : new(BesideBody(new Vector2(at.X, at.Y), room), at.Z);

    /// <summary>The same, however far away it is.</summary>
    internal Vector2 BesideBody(Vector2 at, in UiRect room)
    {
        if (new UiRect(at + room.Min, at + room.Max).CutBy(_bodyOnScreen).IsEmpty) return at;
        return at with { X = at.X < _bodyOnScreen.Centre.X ? _bodyOnScreen.Min.X - room.Max.X : _bodyOnScreen.Max.X - room.Min.X };
    }
}
