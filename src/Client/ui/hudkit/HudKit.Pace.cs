namespace Client;

// The pace at which parts of the HUD change, by real time.
public static partial class HudKit
{
    /// <summary>True once in so many real seconds.</summary>
    internal static bool IsDue(ref double at, double every)
    {
        if (Clock.UnscaledNow < at) return false;
        at = Clock.UnscaledNow + every;
        return true;
    }
}
