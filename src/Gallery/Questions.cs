namespace Gallery;

/// <summary>
/// Plays an exhibit's lines from first to last and writes the answers. What takes its time may: a question that is answered with no is asked
/// again for a minute, and on a busy machine until the game has lived half a minute.
/// </summary>
sealed class Questions(Exhibit shown)
{
    const double MostOpening = 120, Patience = 60, PatienceOfGame = 30;   // seconds
    const int FramesOfStep = 2, FramesOfQuestion = 10;

    readonly double _opened = Clock.Live;
    double _askedSince, _askedSinceOfGame;
    int _line, _due = FramesOfQuestion, _faults;

    /// <summary>Wrong answers, and errors that the game told.</summary>
    public int Faults => _faults;

    public void Begin()
    {
        Loop.On(Phase.End, Next);
        Log.Write += told =>
        {
            if (told.StartsWith("error: ", StringComparison.Ordinal)) Tell(false, told);
        };
    }

    void Next()
    {
        if (Clock.Frame < _due || !shown.IsReady && Clock.Live < _opened + MostOpening) return;
        if (_line == shown.Lines.Count)
        {
            App.Quit();
            return;
        }
        var (name, step, ask) = shown.Lines[_line];
        _due = Clock.Frame + (ask == null ? FramesOfStep : FramesOfQuestion);
        step?.Invoke();
        bool isFine = ask == null || ask();
        if (_askedSince == 0) (_askedSince, _askedSinceOfGame) = (Clock.Live, Clock.Now);
        if (!isFine && (Clock.Live < _askedSince + Patience || Clock.Now < _askedSinceOfGame + PatienceOfGame)) return;
        (_line, _askedSince) = (_line + 1, 0);
        if (ask != null) Tell(isFine, name);
    }

    /// <summary>Errors are told on any thread.</summary>
    void Tell(bool isFine, string what)
    {
        if (!isFine) Interlocked.Increment(ref _faults);
        Console.WriteLine($"{(isFine ? "ok  " : "FAIL")} {shown.Name}: {what}");
    }
}
