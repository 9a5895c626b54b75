namespace Engine;

/// <summary>A clip on its way to the loudspeakers. The main thread starts and stops it and sets its level; the mixer does the rest.</summary>
sealed class Voice(AudioClip clip, float level, float pitch, bool loops, bool isOneShot)
{
    public readonly AudioClip Clip = clip;
    public readonly TuneReader? Tune = clip.Read(loops);
    public readonly bool IsOneShot = isOneShot;
    public readonly int Frame = Clock.Frame;

    /// <summary>Reached smoothly within a block: steps would crackle.</summary>
    public volatile float Level = level;

    volatile bool _isStopped, _isOver;
    float _heard = level;

    // The sound between its frames b and c is a curve through four of them; the place on it is 0 to 1.
    Vector2 _a, _b, _c, _d;
    double _place = 3;
    int _next;
    double _passed;

    /// <summary>It has ended, or fades out within the next block.</summary>
    public bool IsStopped => _isStopped || _isOver;

    /// <summary>Nothing more will be heard of it.</summary>
    public bool IsOver => _isOver;

    public void Stop() => _isStopped = true;

    /// <summary>Adds what is heard next.</summary>
    public void Mix(Span<Vector2> into)
    {
        float aim = _isStopped ? 0 : Level, change = (aim - _heard) / into.Length;
        double step = (double)pitch * (Tune?.Rate ?? Clip.Rate) / Mixer.Rate;
        for (int i = 0; i < into.Length && TryReach(); i++)
        {
            _heard += change;
            into[i] += Curve.Through(_a, _b, _c, _d, (float)_place) * _heard;
            _place += step;
        }
        _heard = aim;
        if (_isStopped) End();
    }

    /// <summary>Lets time go by unheard.</summary>
    public void Skip(double seconds)
    {
        _passed += seconds * pitch;
        if (_isStopped || !loops && _passed >= Clip.Seconds) End();
    }

    void End()
    {
        Tune?.Close();
        _isOver = true;
    }

    bool TryReach()
    {
        for (; _place >= 1; _place--)
        {
            if (!TryNext(out var next)) return false;
            (_a, _b, _c, _d) = (_b, _c, _d, next);
        }
        return true;
    }

    /// <summary>Two silent frames follow the last one, so that the curve runs out to its end.</summary>
    bool TryNext(out Vector2 frame)
    {
        if (Tune != null)
        {
            if (Tune.TryTake(out frame)) return true;
            if (!Tune.IsOver) return false;
        }
        else if (_next < Clip.Length)
        {
            frame = Clip[_next++];
            if (loops && _next == Clip.Length) _next = 0;
            return true;
        }
        frame = default;
        if (_next++ < Clip.Length + 2) return true;
        End();
        return false;
    }
}
