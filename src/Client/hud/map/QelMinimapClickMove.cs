namespace Client;

/// <summary>Tells which place of a picture was clicked, as shares from its lower left. It may lie on whatever cuts the picture off.</summary>
public sealed class QelMinimapClickMove : Component, IPointerClick
{
    UiNode _mapRt = null!;
    Action<Vector2> _onClickUv = _ => { };

    public void Configure(UiNode mapRt, Action<Vector2> onClickUv) => (_mapRt, _onClickUv) = (mapRt, onClickUv);

    void IPointerClick.PointerClicked(PointerEvent e)
    {
        var room = _mapRt.LocalRect;
        if (e.Dragged || e.Button == MouseButton.Middle || MathF.Min(room.Size.X, room.Size.Y) <= 1) return;
        _onClickUv(Vector2.Clamp((_mapRt.FromScreen(e.Position) - room.Min) / room.Size, default, Vector2.One));
    }
}
