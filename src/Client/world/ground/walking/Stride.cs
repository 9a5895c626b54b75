namespace Client;

/// <summary>The ground right before somebody, felt once for a few frames: where it rises little on so short a way, it is even.</summary>
sealed class Stride
{
    const float Length = 4, Aside = 0.7f, Even = 2.5f;

    Vector3 _from, _way;
    float _rise;

    /// <summary>Whether he can go there, and how high the ground is.</summary>
    public bool TryStep(Vector3 place, Vector3 next, out float y)
    {
        if (Leads(next, out y)) return true;
        var walking = GameSurroundings.Walking;
        _from = place with { Y = Obstacles.SampleLocalNavGroundY(place.X, place.Z, place.Y, QelWorldManager.Grid) };
        _way = FlatWay.Between(place, next);
        if (_way != default && walking.TryStep(_from, _from + _way * Length, out float end, out _) && MathF.Abs(end - _from.Y) < Even)
        {
            _rise = (end - _from.Y) / Length;
            if (Leads(next, out y)) return true;
        }
        _way = default;
        return walking.TryStep(place, next, out y, out _);
    }

    bool Leads(Vector3 next, out float y)
    {
        var step = (next - _from) with { Y = 0 };
        float along = Vector3.Dot(step, _way);
        y = _from.Y + along * _rise;
        return _way != default && along is >= 0 and <= Length && (step - _way * along).LengthSquared() < Aside * Aside;
    }
}
