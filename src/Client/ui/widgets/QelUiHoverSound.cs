namespace Client;

/// <summary>A quiet sound when the pointer comes.</summary>
public sealed class QelUiHoverSound : Component, IPointerEnter
{
    void IPointerEnter.PointerEntered(PointerEvent e) => QelAudioManager.Instance.PlayUiHover();
}
