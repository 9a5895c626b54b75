namespace Client;

// The frame of the target, as others speak to it.
public sealed partial class QelWorldHudUI
{
    internal readonly TargetFrame TargetFrame = new();

    public void RefreshTargetWindow() => TargetFrame.Refresh();
}
