namespace Gallery;

/// <summary>
/// Plays the steps of the command line, one when the one before has ended. A step is a name that the exhibit gives, a movement of the
/// <see cref="Hand"/>, a pause in seconds (of some frames at least), "shot", which takes a picture, or "film", which takes one of every second
/// frame: a tenth of a second on a slow machine.
/// </summary>
/// <param name="shot">Where the last picture goes, which ends the program; the others lie beside it, with numbers.</param>
/// <param name="frames">How many pass between the last step and the last picture.</param>
sealed class Script(Exhibit shown, Hand hand, string[] steps, string? shot, int frames)
{
    const int FramesOfPause = 6, FramesOfFilm = 32;

    readonly Queue<string> _steps = new(steps);
    double _resumes;
    int _resumesAt, _taken, _film, _framesLeft = frames;

    public void Next()
    {
        if (!shown.IsReady || Clock.Live < _resumes || Clock.Frame < _resumesAt || Screenshot.IsWaiting || hand.IsBusy) return;
        if (_film > 0)
        {
            if (_film-- % 2 == 0) TakePicture();
        }
        else if (_steps.TryDequeue(out string? step)) Play(step);
        else if (shot != null && _framesLeft-- == 0) Screenshot.Save(shot);
        else if (shot != null && _framesLeft < -1 && !Screenshot.IsWaiting) App.Quit();
    }

    void Play(string step)
    {
        if (step == "shot") TakePicture();
        else if (step == "film") _film = FramesOfFilm;
        else if (double.TryParse(step, out double pause)) (_resumes, _resumesAt) = (Clock.Live + pause, Clock.Frame + FramesOfPause);
        else if (shown.Lines.FirstOrDefault(l => l.Name == step).Do is { } act) act();
        else if (!hand.Do(step)) Console.WriteLine($"no step \"{step}\"; there are: {string.Join(", ", shown.Lines.Select(l => l.Name))}");
    }

    void TakePicture() => Screenshot.Save(Path.ChangeExtension(shot ?? "gallery.png", $"{++_taken}.png"));
}
