namespace Client;

// Whoever leans his back on a house leaves the camera no place but in it. Cut open there, it would show shreds of its far walls: all of it goes, but
// for the floor.
public sealed partial class QelWorldCamera
{
    const float OpeningSeconds = 0.25f;
    const float Plinth = 2.6f;   // what is no higher above his feet stays
    const float LargestHouse = 400;   // more than that would leave a hole in the town

    readonly List<Renderer> _opened = [], _entered = [];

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
        foreach (ref readonly var hit in _camHitBuf.AsSpan(0, count))
        {
            if (!IsWall(hit, NoWall)) continue;
            var house = hit.Collider.Node.Get<MeshRenderer>();
            if (house && house.Bounds.Size.Length() < LargestHouse) _entered.Add(house);
        }
    }
}
