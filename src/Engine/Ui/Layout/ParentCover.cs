namespace Engine;

/// <summary>Keeps its node in the middle of the parent and just so large that it covers all of it without changing its shape.</summary>
public sealed class ParentCover : Arranger
{
    float _aspect = 1;

    /// <summary>Width by height.</summary>
    public float Aspect
    {
        get => _aspect;
        set => Set(ref _aspect, Math.Max(value, 1e-3f));
    }

    internal override void Attached() => Rect.Cover = this;

    internal override Vector2 Room => Node.Parent is UiNode parent ? parent.Size : Vector2.Zero;

    internal void Arrange()
    {
        var room = Room;
        var size = room.X > room.Y * _aspect ? new Vector2(room.X, room.X / _aspect) : new Vector2(room.Y * _aspect, room.Y);
        Rect.SetAnchors(Vector2.Zero, Vector2.One);
        Rect.SetOffsets((room - size) / 2, (size - room) / 2);
    }
}
