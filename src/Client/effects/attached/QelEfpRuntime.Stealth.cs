/*
 * Starts and ends the player's stealth look through one QelStealthBehaviour on the player's node,
 * which a repeated call reuses.
 */
namespace Client;

public static partial class QelEfpRuntime
{
    public static void ApplyStealthVisual(QelWorldManager? wm, float durationSec)
    {
        var player = PlayerOf(wm);
        // A duration of 2 seconds becomes 4, and 300 becomes 180.
        if (player) player.Node.GetOrAdd<QelStealthBehaviour>().Activate(Math.Clamp(durationSec, 4, 180));
    }

    public static void ClearStealthVisual(QelWorldManager? wm)
    {
        var player = PlayerOf(wm);
        var stealth = player ? player.Node.Get<QelStealthBehaviour>() : null;
        if (stealth) stealth.Restore();
    }

    static QelPlayerController? PlayerOf(QelWorldManager? wm) => wm ? wm.PlayerCtrl : null;
}
