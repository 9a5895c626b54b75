namespace Client;

/// <summary>A button that goes on pressing itself while it is held, faster and faster. Letting go then is no click.</summary>
public sealed class QelRepeatingButton : UiComponent
{
    const double FirstPause = 0.45, SlowPause = 0.16, ShortestPause = 0.04, Quicker = 0.93;   // seconds; share of the pause before

    Func<bool> _press = null!;
    Action? _ended;
    double _nextAt = double.PositiveInfinity, _pause;
    bool _hasRepeated;

    /// <param name="button">Clicked once, it presses once.</param>
    /// <param name="press">False when there is nothing left to press for.</param>
    /// <param name="ended">After the click, or after all that was pressed while it was held.</param>
    public static void Configure(Button button, Func<bool> press, Action? ended = null)
    {
        var repeating = button.Node.Add<QelRepeatingButton>();
        (repeating._press, repeating._ended) = (press, ended);
        OnPress(button, () =>
        {
            if (!repeating._hasRepeated)
            {
                press();
                ended?.Invoke();
            }
            repeating._hasRepeated = false;
        });
        button.Node.Add<QelHoldPointerButton>().Configure(repeating.Hold);
    }

    void Hold(bool isHeld)
    {
        if (isHeld) (_hasRepeated, _pause) = (false, SlowPause);
        else if (_hasRepeated) _ended?.Invoke();
        _nextAt = isHeld ? Clock.UnscaledNow + FirstPause : double.PositiveInfinity;
    }

    protected override void Tick()
    {
        if (Clock.UnscaledNow < _nextAt) return;
        _hasRepeated = true;
        _nextAt = _press() ? Clock.UnscaledNow + _pause : double.PositiveInfinity;
        _pause = Math.Max(_pause * Quicker, ShortestPause);
    }
}
