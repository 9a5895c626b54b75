namespace Studio;

/// <summary>Between a colour as pictures keep it and the light that it stands for.</summary>
public static class Gamma
{
    public static Vector3 Linear(this Vector3 colour) => new(MathF.Pow(colour.X, 2.2f), MathF.Pow(colour.Y, 2.2f), MathF.Pow(colour.Z, 2.2f));
    public static Vector3 Encoded(this Vector3 light) =>
        new(MathF.Pow(light.X, 1 / 2.2f), MathF.Pow(light.Y, 1 / 2.2f), MathF.Pow(light.Z, 1 / 2.2f));
}
