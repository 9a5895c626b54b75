namespace Client;

// The pace at which parts of the HUD change, by real time.
public static partial class HudKit
{
    const float FadeSeconds = 0.3f;

    /// <summary>Comes nearer to this alpha with every frame.</summary>
    internal static void FadeTowards(Group what, float alpha) =>
        what.Alpha = Scalar.MoveTowards(what.Alpha, alpha, Clock.UnscaledDelta / FadeSeconds);

    /// <summary>True once in so many real seconds.</summary>
    internal static bool IsDue(ref double at, double every)
    {
        if (Clock.UnscaledNow < at) return false;
        at = Clock.UnscaledNow + every;
        return true;
    }
}
