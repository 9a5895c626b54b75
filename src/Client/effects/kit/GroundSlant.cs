namespace Client;

/// <summary>How the ground rises under something that lies on it.</summary>
/// <param name="Height">Of the ground right there.</param>
/// <param name="Rise">Units up for each unit to the east and to the north.</param>
readonly record struct GroundSlant(float Height, Vector2 Rise)
{
    const float Nearby = 12, Reach = 7, Steepest = 1, Low = 2.5f;

    /// <summary>Null in the air and where there is no ground at all.</summary>
    public static GroundSlant? Under(Vector3 place) => GroundCloth.HeightNear(place, Nearby) is { } height
        ? new(height, new(Along(place with { Y = height }, Vector3.UnitX), Along(place with { Y = height }, Vector3.UnitZ))) : null;

    static float Along(Vector3 foot, Vector3 way)
    {
        float? ahead = Climb(foot, way), behind = -Climb(foot, -way);
        return (ahead + behind) / 2 ?? ahead ?? behind ?? 0;   // at an edge or a wall the other side counts
    }

    static float? Climb(Vector3 foot, Vector3 way) => (GroundCloth.HeightNear(foot + way * Reach, Reach * Steepest) - foot.Y) / Reach;

    public bool IsTouchedBy(float y) => MathF.Abs(y - Height) < Low;

    /// <summary>How much farther from the ground one is after such a way.</summary>
    public float Over(Vector3 way) => way.Y - Vector2.Dot(Rise, new(way.X, way.Z));

    /// <summary>Lays along the ground what was flat.</summary>
    public Quaternion Turn => Quaternion.Normalize(new(-Rise.Y, 0, Rise.X, 1 + MathF.Sqrt(1 + Rise.LengthSquared())));
}
