namespace Gallery;

/// <summary>
/// Plays the steps of the command line, one when the one before has ended. A step is a name that the exhibit gives, a movement of the
/// <see cref="Hand"/>, a pause in seconds (of some frames at least), or "shot", which takes a picture.
/// </summary>
/// <param name="shot">Where the last picture goes, which ends the program; the others lie beside it, with numbers.</param>
/// <param name="frames">How many pass between the last step and the last picture.</param>
sealed class Script(Exhibit shown, Hand hand, string[] steps, string? shot, int frames)
{
    const int FramesOfPause = 6;

    readonly Queue<string> _steps = new(steps);
    double _resumes;
    int _resumesAt, _taken, _framesLeft = frames;

    public void Next()
    {
        if (!shown.IsReady || Clock.Live < _resumes || Clock.Frame < _resumesAt || Screenshot.IsWaiting || hand.IsBusy) return;
        if (_steps.TryDequeue(out string? step)) Play(step);
        else if (shot != null && _framesLeft-- == 0) Screenshot.Save(shot);
        else if (shot != null && _framesLeft < -1 && !Screenshot.IsWaiting) App.Quit();
    }

    void Play(string step)
    {
        if (step == "shot") Screenshot.Save(Path.ChangeExtension(shot!, $"{++_taken}.png"));
        else if (double.TryParse(step, out double pause)) (_resumes, _resumesAt) = (Clock.Live + pause, Clock.Frame + FramesOfPause);
        else if (shown.Lines.FirstOrDefault(l => l.Name == step).Do is { } act) act();
        else if (!hand.Do(step)) Console.WriteLine($"no step \"{step}\"; there are: {string.Join(", ", shown.Lines.Select(l => l.Name))}");
    }
}
