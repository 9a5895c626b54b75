namespace Client;

// Most effects that go round and round are small in the picture or out of it. They are worked out less often, and only follow in between.
public sealed partial class QelEfpGraphInstance
{
    const float SmallFrom = 90;
    const int SmallPause = 2, UnseenPause = 8;   // frames; these are powers of two, and so is LeastPause

    /// <summary>Worked out in one frame of so many, at most.</summary>
    public int LeastPause = 1;

    bool _mayRest;
    Vector3 _shownAt;

    bool CanRest => _loop && _items.TrueForAll(static it => it.Sheet && !it.WorldSpaceEmit);

    /// <summary>True when this frame needs nothing more.</summary>
    bool Rests()
    {
        if (!_mayRest || IsFadingOut) return false;
        var place = Node.Position;
        int turn = Clock.Frame + Node.Id;
        if (turn % LeastPause == 0 && (turn % UnseenPause == 0 || WasSeen && (turn % SmallPause == 0 || !IsSmallAt(place)))) return false;
        foreach (var (_, sheet) in _sheets) sheet.Shift = place - _shownAt;
        return true;
    }

    bool WasSeen
    {
        get
        {
            foreach (var (_, sheet) in _sheets) if (sheet.WasSeen) return true;
            return false;
        }
    }

    bool IsSmallAt(Vector3 place)
    {
        var camera = overrideCamera ? overrideCamera : QelGameFlowManager.GetCachedMainCamera();
        return camera && Vector3.DistanceSquared(place, camera.Node.Position) > SmallFrom * SmallFrom;
    }
}
