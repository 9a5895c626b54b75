namespace Client;

/// <summary>
/// Somebody who walks: hero, rider, pet, pack animal, monster, guard. All go by <see cref="WalkRules"/>, along the same walls and over the same
/// stairs, and differ only in these measures.
/// </summary>
/// <param name="Radius">Of the body.</param>
/// <param name="IsMounted">A horse steps over a little less.</param>
/// <param name="IsWild">It never enters a town, nor what the map's own grid calls blocked.</param>
/// <param name="IsLed">The player's hands lead him: he leans on a wall and stands there, where others try to get past.</param>
readonly record struct Walker(float Radius, bool IsMounted = false, bool IsWild = false, bool IsLed = false)
{
    public static readonly Walker Hero = new(WalkRules.OnFoot, IsLed: true), Rider = new(WalkRules.OnHorse, IsMounted: true, IsLed: true);

    const float HeldUp = 0.1f;   // of a step
    const float EdgeOfMap = 12;

    static readonly float[] Turns = [25, -25, 50, -50, 75, -75, 88, -88];

    /// <summary>One step; where the ground refuses it, a shorter one to a side. False when there is none.</summary>
    /// <param name="from">Where it stands.</param>
    /// <param name="way">Over the ground.</param>
    /// <param name="length">Of the step.</param>
    /// <param name="place">Where it comes to stand.</param>
    /// <param name="stride">Of who can't feel the ground in every frame: there are many of them.</param>
    public bool TryGo(Vector3 from, Vector3 way, float length, out Vector3 place, Stride? stride = null)
    {
        way = FlatWay.Of(way);
        if (TryStep(from, way, length, out place, stride) && GetsOn(way, length, place - from)) return true;
        foreach (float turn in Turns)
        {
            var aside = Vector3.Transform(way, Angles.Yaw(turn));
            float part = length * Math.Clamp(MathF.Cos(turn * Angles.ToRadians), 0.35f, 0.92f);
            if (TryStep(from, aside, part, out place, stride) && GetsOn(aside, part, place - from)) return true;
        }
        place = from;
        return false;
    }

    bool GetsOn(Vector3 way, float length, Vector3 moved) => IsLed || Vector3.Dot(moved, way) > HeldUp * length;

    /// <summary>One step along walls, onto ground that it can reach.</summary>
    public bool TryStep(Vector3 from, Vector3 way, float length, out Vector3 place, Stride? stride = null)
    {
        var walking = GameSurroundings.Walking;
        place = ClampToCityBounds(walking.ApplyWallSlide(from, way, length, IsMounted, Radius));
        return (!IsWild || IsWalkableMobPos(place))
            && (stride != null ? stride.TryStep(from, place, out place.Y) : walking.TryStep(from, place, out place.Y, out _));
    }

    /// <summary>Outside towns, and open on the map's own grid.</summary>
    public static bool IsWalkableMobPos(Vector3 place)
    {
        var world = QelWorldManager.Instance;
        return !world || !QelWorldDatabase.IsInsideSafeZone(world.CurrentCity, place)
            && (world.ActiveNavGrid is not { } grid || grid.GetCellFlag(place.X, place.Z) != 0);
    }

    static Vector3 ClampToCityBounds(Vector3 place)
    {
        var world = QelWorldManager.Instance;
        if (!world || world.CurrentCity is not { } city) return place;
        const int Size = QelRegionStreamBucket.Size;
        return new(Clamp(place.X, city.minRx - city.originRx, city.maxRx - city.originRx), place.Y,
            Clamp(place.Z, city.minRy - city.originRy, city.maxRy - city.originRy));

        static float Clamp(float value, int first, int last) => Math.Clamp(value, first * Size + EdgeOfMap, (last + 1) * Size - EdgeOfMap);
    }
}
