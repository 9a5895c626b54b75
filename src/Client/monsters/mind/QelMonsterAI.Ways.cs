namespace Client;

// Round what stands between it and its prey. Only who has met something asks for a way, and only one of them in a frame.
public sealed partial class QelMonsterAI
{
    const float AtCorner = 2;
    const float Dodge = 15;   // so far the prey may move before the way to it is another one
    const double LookPause = 0.5, PauseWithoutWay = 2;   // to find that there is none takes longest
    const int MostCells = 300;

    static readonly LocalPath Ways = new(MostCells, staysOnMap: true);
    static readonly List<Vector3> FoundWay = [];
    static double _lastLook;

    readonly Queue<Vector3> _corners = new();
    Vector3 _wayTo;
    double _looksForWayAt;
    bool _isShutOut;

    void ForgetWay()
    {
        _corners.Clear();
        _isShutOut = false;
    }

    /// <summary>The next corner of its way, or the prey itself.</summary>
    Vector3 NextOnWay(Vector3 prey)
    {
        if ((_isShutOut || _corners.Count > 0) && FlatWay.Distance(prey, _wayTo) > Dodge) LookForWay(prey);
        while (_corners.TryPeek(out var corner))
        {
            if (FlatWay.Distance(corner, Node.Position) > AtCorner) return corner;
            _corners.Dequeue();
        }
        return prey;
    }

    void LookForWay(Vector3 prey)
    {
        if (Clock.Now < _looksForWayAt || Clock.Now == _lastLook) return;
        var world = World;
        Ways.Room = MathF.Max(CollisionRadius - 1.9f, 1.6f);
        Ways.TryBuildLocalPhysicsPath(Node.Position, prey, world ? world.ActiveNavGrid : null, isWide: false, isMounted: false, FoundWay,
            out bool isExact);
        _corners.Clear();
        foreach (var corner in FoundWay) if (FlatWay.Distance(corner, prey) > AtCorner) _corners.Enqueue(corner);
        (_isShutOut, _wayTo, _lastLook) = (!isExact, prey, Clock.Now);
        _looksForWayAt = Clock.Now + (isExact ? LookPause : PauseWithoutWay);
    }
}
