namespace Client;

// Whoever leans his back on a house leaves the camera no place but in it. Cut open there, it would show shreds of its far walls: all of it goes, but
// for the floor.
public sealed partial class QelWorldCamera
{
    const float OpeningSeconds = 0.25f;

    readonly List<Renderer> _opened = [], _entered = [];
    readonly Collider[] _cutBuf = new Collider[16];

    void OpenHouses(Vector3 pivot, bool immediate)
    {
        _entered.Clear();
        if (_wall < ShortestBoom + Thickness) FindHouses(pivot);
        foreach (var house in _entered) if (!_opened.Contains(house)) _opened.Add(house);
        float change = immediate ? 1 : Clock.Delta / OpeningSeconds;
        foreach (var house in _opened) house.Opened = Scalar.MoveTowards(house.Opened, _entered.Contains(house) ? 1 : 0, change);
        _opened.RemoveAll(house => !house || house.Opened == 0);
    }

    void FindHouses(Vector3 pivot)
    {
        using var backFaces = Physics.BackFaces();
        int count = Physics.SphereSweep(pivot, Thickness, Back(EyeYaw), CurrentBoom, _camHitBuf);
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

    void Enter(Collider solid)
    {
        var house = IsWall(solid, NoWall) ? solid.Node.Get<MeshRenderer>() : null;
        if (house && !_entered.Contains(house)) _entered.Add(house);
    }
}
