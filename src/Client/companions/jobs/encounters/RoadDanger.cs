namespace Client;

/// <summary>
/// When thieves, hunters or bandits attack somebody who wears a trade suit: after some time, or sooner the farther he walks. Whoever comes out of a
/// town is left alone for a while.
/// </summary>
sealed class RoadDanger
{
    const double Grace = 30;
    const int Suits = 4;

    /// <param name="Distance">Walked so far, they come sooner.</param>
    /// <param name="Pause">Seconds from one to the next.</param>
    /// <param name="Early">By so many seconds at most.</param>
    readonly record struct Wait(float Distance, double Pause, double Early);

    readonly double[] _next = new double[Suits];
    readonly float[] _walked = new float[Suits];   // since the last of them, by the suit worn
    double _quietUntil;
    Vector3? _last;

    /// <summary>Nobody bothers about a load of one star, and nobody about who wears no suit.</summary>
    static Wait? WaitOf(int suit, int stars) => suit switch
    {
        QelJobTradeSystem.JobTrader => stars switch
        {
            < 2 => null, 2 => new(550, 75, 48.75), 3 => new(460, 60, 39), 4 => new(380, 48, 31.2), _ => new(320, 38, 24.7),
        },
        QelJobTradeSystem.JobThief => stars switch { <= 3 => new(560, 65, 35.75), 4 => new(440, 50, 27.5), _ => new(360, 42, 23.1) },
        QelJobTradeSystem.JobHunter => new(520, 72, 35),
        _ => null,
    };

    /// <summary>The hero arrives in another land.</summary>
    public void Begin(double now)
    {
        Rest(now);
        _next[QelJobTradeSystem.JobTrader] = now + Grace;
        _next[QelJobTradeSystem.JobThief] = now + Grace + 5;
        _next[QelJobTradeSystem.JobHunter] = now + Grace + 25;
    }

    /// <summary>Called as long as he is in a town.</summary>
    public void Rest(double now)
    {
        _quietUntil = now + Grace;
        for (int suit = 0; suit < Suits; suit++)
            _next[suit] = Math.Max(_next[suit], _quietUntil + (suit == QelJobTradeSystem.JobHunter ? 5 : 0));
        _last = null;
        Array.Clear(_walked);
    }

    /// <summary>He leaves the town.</summary>
    public void SetOut(double now) => _quietUntil = now + Grace;

    public void Walk(int suit, Vector3 here)
    {
        if (_last is { } last)
        {
            float step = FlatWay.Distance(here, last);
            if (step <= 0.5f) return;   // small steps add up until they count
            if (step < 120) _walked[suit] += step;
        }
        _last = here;
    }

    /// <summary>Whether they come now; then the next ones wait.</summary>
    /// <param name="now">In seconds.</param>
    /// <param name="suit">Worn.</param>
    /// <param name="stars">How much is at stake.</param>
    public bool Comes(double now, int suit, int stars)
    {
        if (now < _quietUntil || WaitOf(suit, stars) is not var (distance, pause, early)) return false;
        if (now < _next[suit] && (_walked[suit] < distance || now < _next[suit] - early)) return false;
        (_walked[suit], _next[suit]) = (0, now + pause);
        return true;
    }
}
