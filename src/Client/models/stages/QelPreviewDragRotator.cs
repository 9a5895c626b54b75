namespace Client;

/// <summary>Pulling at the picture of a stage turns what stands on it.</summary>
public sealed class QelPreviewDragRotator : UiComponent, IDragHandler
{
    public QelEquipmentPreviewStage? Stage;

    /// <summary>Degrees a pixel.</summary>
    public float Sensitivity = 0.75f;

    /// <summary>The figure follows the finger a little later.</summary>
    public bool IsSmooth;

    void IDragHandler.DragBegan(PointerEvent e) { }
    void IDragHandler.DragEnded(PointerEvent e) { }

    void IDragHandler.DragMoved(PointerEvent e)
    {
        if (!Stage) return;
        float degrees = -e.Movement.X * Sensitivity;
        if (IsSmooth) Stage.NudgeYaw(degrees);
        else Stage.DragYaw(degrees);
    }
}
