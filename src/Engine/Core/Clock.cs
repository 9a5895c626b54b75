namespace Engine;

/// <summary>Where the clocks get their time from: the machine, or a test.</summary>
public abstract class TimeSource
{
    /// <summary>Seconds since some moment; never goes back.</summary>
    public abstract double Live { get; }
    public abstract DateTime UtcNow { get; }
    public virtual DateTime LocalNow => UtcNow.ToLocalTime();
}

/// <summary>All clocks of the game. Keep due times as double: a float loses hundredths after a day.</summary>
public static class Clock
{
    /// <summary>A frame counts at most this long for the game, whatever the machine did meanwhile.</summary>
    public const double LongestFrame = 0.05;

    sealed class State
    {
        public TimeSource Source = new MachineTime();
        public double Now, UnscaledNow;
        public float Delta, UnscaledDelta;
        public int Frame;
    }

    static State S => HostState<State>.Value;

    /// <summary>Game time: the sum of all frame times, each cut to <see cref="LongestFrame"/>.</summary>
    public static double Now => S.Now;
    public static float Delta => S.Delta;

    /// <summary>The sum of all frame times as they were.</summary>
    public static double UnscaledNow => S.UnscaledNow;
    public static float UnscaledDelta => S.UnscaledDelta;

    /// <summary>Real seconds at this very moment, for work that must stop in time.</summary>
    public static double Live => S.Source.Live;

    /// <summary>The number of the running frame; the first is 1.</summary>
    public static int Frame => S.Frame;

    public static DateTime UtcNow => S.Source.UtcNow;
    public static DateTime LocalNow => S.Source.LocalNow;

    public static TimeSource Source
    {
        get => S.Source;
        set => S.Source = value;
    }

    internal static void Advance(double seconds)
    {
        var s = S;
        s.Frame++;
        s.UnscaledDelta = (float)seconds;
        s.UnscaledNow += seconds;
        double cut = Math.Min(seconds, LongestFrame);
        s.Delta = (float)cut;
        s.Now += cut;
    }
}

public sealed class MachineTime : TimeSource
{
    static readonly long Start = System.Diagnostics.Stopwatch.GetTimestamp();
    public override double Live => System.Diagnostics.Stopwatch.GetElapsedTime(Start).TotalSeconds;
    public override DateTime UtcNow => DateTime.UtcNow;
}

/// <summary>Time that only moves when told to. Local time equals UTC, so tests read the same everywhere.</summary>
public sealed class ManualTime(DateTime utc) : TimeSource
{
    double _live;
    public DateTime Utc = utc;
    public override double Live => _live;
    public override DateTime UtcNow => Utc;
    public override DateTime LocalNow => Utc;

    public void Advance(double seconds)
    {
        _live += seconds;
        Utc = Utc.AddSeconds(seconds);
    }
}
