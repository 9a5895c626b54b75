namespace Client;

public static partial class QelVfxPlayer
{
    /// <summary>Sparks at the weapon while an imbue without an effect of its own lasts. May be called at any time.</summary>
    public static void EnsureBuffAuraEmitter(QelWorldManager? wm)
    {
        if (wm && wm.PlayerCtrl) wm.PlayerCtrl.Node.GetOrAdd<QelBuffAuraBehaviour>();
    }
}
