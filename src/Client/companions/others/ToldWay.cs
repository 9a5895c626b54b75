namespace Client;

/// <summary>
/// The way of somebody of whom only single places are told, at most eight a second. He goes on evenly between them (interpolation): who runs doesn't
/// run in jerks.
/// </summary>
struct ToldWay(Vector3 start)
{
    const double Usual = 0.125, Longest = 0.5;   // seconds from one place to the next; after more he had stood
    const double Patience = 1.25;   // a place that is told a little late stops nobody

    Vector3 _from = start;
    double _toldAt = double.NegativeInfinity, _seconds = Usual;

    public Vector3 End { get; private set; } = start;

    /// <summary>In units a second, while he goes.</summary>
    public float Speed { get; private set; } = QelPlayerStats.BaseRunSpeed;

    public void GoTo(Vector3 place, double now)
    {
        double gap = now - _toldAt;
        float step = Vector3.Distance(place, End);
        if (gap > Longest) gap = Usual;
        else if (step > 0) Speed = (Speed + step / (float)Math.Max(gap, Usual)) / 2;
        (_from, End, _toldAt, _seconds) = (At(now), place, now, Patience * Math.Max(gap, Usual));
    }

    public readonly Vector3 At(double now) => Vector3.Lerp(_from, End, (float)Math.Clamp((now - _toldAt) / _seconds, 0, 1));
}
