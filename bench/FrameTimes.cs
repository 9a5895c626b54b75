using Client;

namespace Bench;

/// <summary>Plays frames of the real game and keeps what each of them cost.</summary>
sealed class FrameTimes(Host host, QelWorldManager world)
{
    const double Frame = 1 / 60.0;
    static readonly string? Shot = Environment.GetEnvironmentVariable("SHOT");
    static int _shot;
    static readonly int Frames = Shot == null ? 600 : 100, Rounds = Shot == null ? 5 : 1;

    readonly OwnTime _clock = new();
    readonly List<double> _times = new(5000);
    long _bytes;

    public double Mean => _times.Average();
    public double Slowest => _times.Max();
    public double SlowestOfHundred => _times.Order().ElementAt(_times.Count * 99 / 100);
    public long Bytes => _bytes / _times.Count;

    public void Clear()
    {
        _times.Clear();
        _bytes = 0;
    }

    public void Play(int frames, Action<int>? meanwhile = null)
    {
        for (int i = 0; i < frames; i++)
        {
            world.Stats!.CharData!.hp = world.Stats.CharData.maxHp;   // a hero who doesn't fall
            meanwhile?.Invoke(i);
            double start = _clock.Now;
            long bytes = GC.GetAllocatedBytesForCurrentThread();
            host.Frame(Frame);
            _bytes += GC.GetAllocatedBytesForCurrentThread() - bytes;
            _times.Add(_clock.Now - start);
        }
    }

    /// <summary>While the hero stays where he is: the mean of ten seconds, the best of several times. The first ten seconds don't count.</summary>
    public double Stay(Action<int>? meanwhile = null)
    {
        Play(Frames, meanwhile);
        if (Shot != null) { Screenshot.Save($"{Shot}{_shot++}.png"); Play(1, meanwhile); }
        double best = double.MaxValue;
        for (int i = 0; i < Rounds; i++)
        {
            Clear();
            Play(Frames, meanwhile);
            best = Math.Min(best, Mean);
        }
        return best;
    }
}
