namespace Client;

/// <summary>Pulling at the picture of a stage turns what stands on it.</summary>
public sealed class QelPreviewDragRotator : UiComponent, IDragHandler
{
    public QelEquipmentPreviewStage? Stage;

    /// <summary>Degrees a pixel.</summary>
    public float Sensitivity = 0.75f;

    void IDragHandler.DragBegan(PointerEvent e) { }
    void IDragHandler.DragEnded(PointerEvent e) { }

    void IDragHandler.DragMoved(PointerEvent e)
    {
        if (Stage) Stage.DragYaw(-e.Movement.X * Sensitivity);
    }
}
