namespace Client;

/// <summary>The ground right before a pet, felt once for a few frames: where it rises little on so short a way, it is even.</summary>
sealed class PetStride
{
    const float Length = 4, Aside = 0.7f, Even = 2.5f;

    Vector3 _from, _way;
    float _rise;

    /// <summary>Whether it can go there, and how high the ground is.</summary>
    public bool TryStep(QelWorldManager world, Vector3 place, Vector3 next, out float y)
    {
        if (Leads(next, out y)) return true;
        (_from, _way) = (place with { Y = PetSteps.SamplePetGroundY(place, place.Y) }, FlatWay.Between(place, next));
        if (_way != default && world.TrySampleWalkableStep(_from, _from + _way * Length, out float end, out _) && MathF.Abs(end - _from.Y) < Even)
        {
            _rise = (end - _from.Y) / Length;
            if (Leads(next, out y)) return true;
        }
        _way = default;
        return world.TrySampleWalkableStep(place, next, out y, out _);
    }

    bool Leads(Vector3 next, out float y)
    {
        var step = (next - _from) with { Y = 0 };
        float along = Vector3.Dot(step, _way);
        y = _from.Y + along * _rise;
        return _way != default && along is >= 0 and <= Length && (step - _way * along).LengthSquared() < Aside * Aside;
    }
}
