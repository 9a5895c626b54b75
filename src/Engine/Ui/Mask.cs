namespace Engine;

/// <summary>
/// Cuts off what lies below its node (clipping): at the rectangle, or by the alpha of the node's image, which is then not shown itself. Rectangles
/// may lie within one another; of several image masks the innermost counts.
/// </summary>
public sealed class Mask : UiComponent
{
    bool _bySprite;

    public bool BySprite
    {
        get => _bySprite;
        set => Set(ref _bySprite, value);
    }

    internal override void Attached() => Rect.Mask = this;
}
