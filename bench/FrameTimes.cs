using Client;

namespace Bench;

/// <summary>Plays frames of the real game and keeps what each of them cost.</summary>
sealed class FrameTimes(Host host, QelWorldManager world)
{
    const double Frame = 1 / 60.0;
    const int Turns = 60, Settling = 30;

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

    /// <summary>
    /// What part of the world costs a frame while the hero stays where he is. It comes and goes many times, so that whatever else changes
    /// meanwhile, on the machine too, counts on both sides alike. Of each side its best second counts.
    /// </summary>
    /// <param name="show">Lets it come or go.</param>
    /// <param name="meanwhile">As with <see cref="Play"/>.</param>
    public double CostOf(Action<bool> show, Action<int> meanwhile)
    {
        double without = double.MaxValue, with = double.MaxValue;
        for (int i = 0; i < Turns; i++)
        {
            without = Math.Min(without, Second(false));
            with = Math.Min(with, Second(true));
        }
        return with - without;

        double Second(bool isThere)
        {
            show(isThere);
            Play(Settling, meanwhile);
            Clear();
            Play(60, meanwhile);
            return Mean;
        }
    }
}
