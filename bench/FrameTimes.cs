using Client;

namespace Bench;

/// <summary>Plays frames of the real game and keeps what each of them cost.</summary>
sealed class FrameTimes(Host host, QelWorldManager world)
{
    const double Frame = 1 / 60.0;
    const int Frames = 120, Rounds = 25;

    readonly List<double> _times = new(5000);
    int _frame;
    long _bytes;
    double _paused;

    public double Mean => _times.Average();
    public double Slowest => _times.Max();
    public double SlowestOfHundred => _times.Order().ElementAt(_times.Count * 99 / 100);
    public long Bytes => _bytes / _times.Count;

    /// <summary>Milliseconds for which the garbage collector held up a minute of play.</summary>
    public double Paused => _paused / (_times.Count * Frame / 60);

    public void Clear()
    {
        _times.Clear();
        (_bytes, _paused) = (0, 0);
    }

    /// <param name="frames">So many.</param>
    /// <param name="meanwhile">Told the number of each, counted from the very first.</param>
    public void Play(int frames, Action<int>? meanwhile = null)
    {
        for (int i = 0; i < frames; i++)
        {
            world.Stats.CharData.hp = world.Stats.CharData.maxHp;   // a hero who doesn't fall
            meanwhile?.Invoke(_frame++);
            double start = OwnTime.Now;
            long bytes = GC.GetAllocatedBytesForCurrentThread();
            var paused = GC.GetTotalPauseDuration();
            host.Frame(Frame);
            _bytes += GC.GetAllocatedBytesForCurrentThread() - bytes;
            _times.Add(OwnTime.Now - start);
            _paused += (GC.GetTotalPauseDuration() - paused).TotalMilliseconds;
        }
    }

    /// <summary>While the hero stays where he is: the mean of two seconds, the best of many times. The first ten seconds don't count.</summary>
    public double Stay(Action<int>? meanwhile = null)
    {
        Play(Frames * 5, meanwhile);
        Clear();
        double best = double.MaxValue;
        for (int i = 0; i < Rounds; i++)
        {
            Play(Frames, meanwhile);
            best = Math.Min(best, _times.TakeLast(Frames).Average());
        }
        return best;
    }
}
