namespace Client;

/// <summary>
/// Whether somebody's head can be seen from the eye (an occlusion test): names stand over bodies, and do not shine through houses and hills. Each
/// asks a few times a second.
/// </summary>
sealed class HeadInView
{
    const double Pause = 0.15, Apart = 0.01;   // seconds: pauses differ, so that a crowd does not ask in the same frame for ever
    const SolidKind SeenPast = SolidKind.Actor | SolidKind.Slight;

    static readonly Hit[] HitBuf = new Hit[16];

    double _asksAt;
    bool _isHidden, _wasHidden, _hasBody;

    /// <summary>Once it is there, it stays.</summary>
    public bool HasBody(Node body) => _hasBody = _hasBody || Bodies.AreThere(body);

    /// <summary>What passes quickly between the two, such as a pillar, does not count.</summary>
    /// <param name="camera">That of the world.</param>
    /// <param name="head">Its top, where the name begins.</param>
    public bool IsHidden(Camera camera, Vector3 head)
    {
        if (Clock.Now < _asksAt) return _isHidden;
        bool isFirst = _asksAt == 0 || Clock.Now > _asksAt + 2 * Pause;   // it has just come near
        _asksAt = Clock.Now + Pause + Apart * (Clock.Frame & 7);
        bool isCovered = IsCovered(camera.Node.Position, head);
        _isHidden = isCovered && (isFirst || _wasHidden);
        _wasHidden = isCovered;
        return _isHidden;
    }

    static bool IsCovered(Vector3 eye, Vector3 head)
    {
        var way = head - eye;
        float length = way.Length();
        int count = Physics.Ray(eye, way / length, length, HitBuf);
        foreach (ref readonly var hit in HitBuf.AsSpan(0, count)) if (!hit.Collider.Is(SeenPast) && !hit.Collider.IsPosts) return true;
        return false;
    }
}
