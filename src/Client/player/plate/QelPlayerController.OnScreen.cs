namespace Client;

// Where the hero stands in the picture: numbers and words of a fight make room for him and for his name.
public sealed partial class QelPlayerController
{
    const float HalfWidth = 0.18f;   // of the height

    UiRect _bodyOnScreen;

    internal UiRect RoomOfOwnName => _plate?.Taken ?? default;
    internal UiRect RoomOfBody => _bodyOnScreen;

    /// <summary>How far up the hero reaches, in pixels, name included; more than the screen has where the eye is very close.</summary>
    internal float TopOnScreen { get; private set; }

    /// <param name="head">In pixels, with the distance as z, as the next one.</param>
    /// <param name="feet">Where he stands.</param>
    void FindOnScreen(Vector3 head, Vector3 feet)
    {
        float half = HalfWidth * (head.Y - feet.Y);
        _bodyOnScreen = head.Z > 0 && feet.Z > 0 ? new(new(head.X - half, feet.Y), new(head.X + half, head.Y)) : default;
        TopOnScreen = head.Z > 0 ? MathF.Max(head.Y, RoomOfOwnName.Max.Y) : 0;
    }
}
