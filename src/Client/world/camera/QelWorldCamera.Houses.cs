namespace Client;

// Whoever leans his back on a house leaves the camera no place but in it. Cut open there, it would show shreds of its far walls: all of it goes, but
// for the floor.
public sealed partial class QelWorldCamera
{
    const float OpeningSeconds = 0.25f;
    const double EavesPause = 0.2;   // seconds from one look to the next
    const int EavesColumns = 9, EavesRows = 5, MostEaves = 5, FewEaves = 2;   // places looked at in the picture, and how many may be covered
    const float EavesReach = 0.8f;   // of the way to him
    const float Overhang = 5, LargestHouse = 150;

    readonly List<MeshRenderer> _opened = [], _entered = [], _surfaces = [];
    readonly Collider[] _cutBuf = new Collider[16];
    readonly List<Collider> _eaves = new(EavesColumns * EavesRows);
    double _looksForEavesAt;

    void OpenHouses(Vector3 pivot, bool immediate)
    {
        _entered.Clear();
        if (_wall < CurrentBoom + Thickness) FindHouses(pivot);
        if (immediate || Clock.Now >= _looksForEavesAt) FindEaves();
        foreach (var roof in _eaves) Enter(roof);
        foreach (var house in _entered) if (!_opened.Contains(house)) _opened.Add(house);
        float change = immediate ? 1 : Clock.Delta / OpeningSeconds;
        foreach (var house in _opened) house.Opened = Scalar.MoveTowards(house.Opened, _entered.Contains(house) ? 1 : 0, change);
        _opened.RemoveAll(house => !house || house.Opened == 0);
    }

    void FindHouses(Vector3 pivot)
    {
        using var backFaces = Physics.BackFaces();
        int count = Physics.SphereSweep(pivot, Thickness, Back, CurrentBoom, _camHitBuf);
        foreach (ref readonly var hit in _camHitBuf.AsSpan(0, count)) Enter(hit.Collider);

        // A neighbour of which the picture begins in the middle would hang there in slices.
        float cut = _cam.Opening;
        foreach (float aside in (ReadOnlySpan<float>)[-0.8f, -0.4f, 0, 0.4f, 0.8f])
        {
            var place = _cam.Node.Position + Vector3.Transform(new Vector3(aside, 0, 0.8f) * cut, _cam.Node.Rotation);
            count = Physics.SphereOverlap(place, cut * 0.3f, _cutBuf);
            foreach (var solid in _cutBuf.AsSpan(0, count)) Enter(solid);
        }
    }

    /// <summary>The corner of a roof before the eye would hang in the air: the walls that carry it are outside the picture.</summary>
    void FindEaves()
    {
        _looksForEavesAt = Clock.Now + EavesPause;
        _eaves.Clear();
        for (int column = 0; column < EavesColumns; column++)
        {
            for (int row = 0; row < EavesRows; row++)
            {
                var (from, way) = _cam.ScreenRay(new((column + 0.5f) / EavesColumns * _cam.PixelWidth, (row + 0.5f) / EavesRows * _cam.PixelHeight));
                if (Meets(from, 0.1f, way, CurrentBoom * EavesReach, NoWall, out var hit) && Hangs(hit.Collider, hit.Point)) _eaves.Add(hit.Collider);
            }
        }
        if (_eaves.Count < FewEaves || _eaves.Count < MostEaves && !_opened.Exists(house => _eaves.Exists(roof => roof.Node == house.Node)))
            _eaves.Clear();
    }

    /// <summary>Nothing of it stands below this place. Gates are larger than houses, and who walks through one wants to see it.</summary>
    bool Hangs(Collider solid, Vector3 place)
    {
        if (solid.Bounds.Size is var size && MathF.Max(size.X, size.Z) > LargestHouse) return false;
        int count = Physics.SphereOverlap(place with { Y = (place.Y + _floor) / 2 }, Overhang, _cutBuf);
        return !_cutBuf.AsSpan(0, count).Contains(solid);
    }

    /// <summary>Its roof is a surface of its own, since that has the colour of the one house.</summary>
    void Enter(Collider solid)
    {
        if (!IsWall(solid, NoWall)) return;
        _surfaces.Clear();
        solid.Node.Collect(_surfaces);
        foreach (var surface in _surfaces) if (!_entered.Contains(surface)) _entered.Add(surface);
    }
}
