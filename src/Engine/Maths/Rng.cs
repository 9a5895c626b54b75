namespace Engine;

/// <summary>The one source of chance in the game. A test or a replay puts its own in place.</summary>
public static class Rng
{
    /// <summary>Gives numbers from 0 up to, but not including, 1.</summary>
    public static Func<double> Source
    {
        get => HostState<Chance>.Value.Next;
        set => HostState<Chance>.Value.Next = value;
    }

    /// <summary>A whole number from low up to, but not including, high.</summary>
    public static int Range(int low, int high) => high <= low ? low : low + (int)(Source() * ((long)high - low));

    /// <summary>A number between low and high, both possible.</summary>
    public static float Range(float low, float high) => low + (float)Source() * (high - low);

    /// <summary>A number from 0 to 1.</summary>
    public static float Value => (float)Source();

    public static bool Hits(float share) => Source() < share;

    public static Vector3 OnSphere()
    {
        float y = Range(-1f, 1f);
        float around = Value * MathF.Tau;
        float r = MathF.Sqrt(MathF.Max(0, 1 - y * y));
        return new(r * MathF.Cos(around), y, r * MathF.Sin(around));
    }

    public static Vector3 InSphere() => OnSphere() * MathF.Cbrt(Value);

    public static Vector2 InCircle()
    {
        float around = Value * MathF.Tau;
        return new Vector2(MathF.Cos(around), MathF.Sin(around)) * MathF.Sqrt(Value);
    }

    sealed class Chance
    {
        public Func<double> Next = Random.Shared.NextDouble;
    }
}
