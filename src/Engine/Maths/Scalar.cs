namespace Engine;

/// <summary>Ways from one number to another (interpolation, easing, damping).</summary>
public static class Scalar
{
    public static float Lerp(float from, float to, float t) => from + (to - from) * Math.Clamp(t, 0, 1);

    public static float SmoothStep(float from, float to, float t)
    {
        t = Math.Clamp(t, 0, 1);
        return from + (to - from) * (t * t * (3 - 2 * t));
    }

    public static float MoveTowards(float from, float to, float most) =>
        MathF.Abs(to - from) <= most ? to : from + MathF.CopySign(most, to - from);

    /// <summary>To the nearest whole number, halves to the even one.</summary>
    public static int Round(float x) => (int)MathF.Round(x);
}
