namespace Client;

/// <summary>
/// How somebody walks (collision of characters): where there is ground, which steps can be taken, what stops a body and how it slides along that. The
/// game moves its player by these rules, and maps are made by them, so that a way on the map can be walked. One for each thread.
/// </summary>
sealed partial class WalkRules(ISurroundings around)
{
    public const float SkyHeight = 8500, BelowSea = 3000;

    readonly Contact[] _fromSky = new Contact[64], _under = new Contact[64], _few = new Contact[16];

    ReadOnlySpan<Contact> Down(float x, float y, float z, float length, Contact[] buffer) =>
        buffer.AsSpan(0, around.Ray(new(x, y, z), -Vector3.UnitY, length, buffer));

    /// <summary>
    /// The ground under a point, looked for from the sky: the topmost thing that is flat enough, else land of any slope, else the baked height,
    /// else the fallback. The point's own height doesn't count.
    /// </summary>
    public float Height(Vector3 place, float otherwise, bool onlyLand)
    {
        float top = MathF.Max(otherwise + 800, SkyHeight);
        float? steepLand = null;
        foreach (ref readonly var met in Down(place.X, top, place.Z, top + BelowSea, _fromSky))
        {
            bool isLand = (met.Kind & SolidKind.Terrain) != 0;
            if (isLand) steepLand ??= met.Point.Y;
            else if (onlyLand) continue;
            if (met.Normal.Y >= 0.45f) return met.Point.Y;
        }
        return steepLand ?? around.Land(place.X, place.Z) ?? otherwise;
    }

    public bool HasHeadroom(Vector3 floor, float height) => around.Ray(floor + new Vector3(0, 1.4f, 0), Vector3.UnitY, height, _few) == 0;

    /// <summary>The floor for a person near a height, one with room for the head if there is any; null where nothing is flat enough.</summary>
    public float? Floor(Vector3 place, float expected, out bool hasRoom)
    {
        float land = Height(place, expected, onlyLand: true);
        float from = MathF.Abs(land - expected) <= 35 ? MathF.Max(expected, land) : expected;
        float? first = null;
        foreach (ref readonly var met in Down(place.X, from + 28, place.Z, 90, _under))
        {
            float y = met.Point.Y;
            bool isProp = (met.Kind & (SolidKind.Terrain | SolidKind.Bridge)) == 0;
            if (met.Normal.Y < 0.55f || y < from - 10 || y > from + (isProp ? 20 : 26)) continue;
            first ??= y;
            hasRoom = around.Ray(met.Point + new Vector3(0, 2.2f, 0), Vector3.UnitY, 11.5f, _few) == 0;
            if (hasRoom) return y;
        }
        hasRoom = false;
        return first;
    }
}
