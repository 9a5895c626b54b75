namespace Client;

/// <summary>When the others are told what the player does: at most eight times a second, only of changes, and now and then to show life.</summary>
struct MoveReports()
{
    const double Shortest = 0.125, Longest = 2.5;
    const float LeastMove = 0.2f, LeastTurn = 2.5f;   // units, degrees
    const float LeastStep = 0.3f, WidestStep = 30;   // units; farther away he has not gone on foot

    static readonly Vector3 Nowhere = new(1e9f, 0, 1e9f);

    Vector3 _position = Nowhere;
    float _yaw;
    public string Anim { get; private set; } = "";
    double _sentAt = double.NegativeInfinity;

    public readonly bool HasWalked(Vector3 position) => Vector3.Distance(position, _position) is > LeastStep and < WidestStep;

    /// <summary>Whether this must be told now; it counts as told then.</summary>
    public bool MustTell(double now, Vector3 position, float yaw, string anim)
    {
        if (now < _sentAt + Shortest) return false;
        bool isNew = Vector3.Distance(position, _position) > LeastMove
            || MathF.Abs(Angles.Difference(_yaw, yaw)) > LeastTurn || anim != Anim;
        if (!isNew && now - _sentAt < Longest) return false;
        (_position, _yaw, Anim, _sentAt) = (position, yaw, anim, now);
        return true;
    }
}
