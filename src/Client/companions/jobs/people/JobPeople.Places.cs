/*
 * Finds where JobPeople.Send may put a newcomer. FindPlaceForJobNpc proposes up to sixteen places
 * around the player, CanAppearAt and IsInSight test them, and Settle moves the first good one to
 * flatter or clearer ground nearby. Null makes Send give up.
 */
namespace Client;

// Where somebody of a trade job steps onto the road: in sight of the player, on open ground, outside the town.
sealed partial class JobPeople
{
    const int PlaceTries = 16, BlindFrom = 10;
    const float EyeHeight = 6.8f;

    /// <summary>
    /// One buffer for all rays; its hits hold only until the next ray.
    /// </summary>
    static readonly Hit[] InBetween = new Hit[64];

    Vector3? FindPlaceForJobNpc(int role)
    {
        var player = world.PlayerGo.Position;
        var ahead = world.PlayerCtrl.VisualForward;
        var outward = world.CurrentCity is { } city ? (player - QelWorldDatabase.GetCityStarterSpawn(city)) with { Y = 0 } : ahead;
        // Close to the city's spawn the direction is too short to normalize.
        outward = outward.LengthSquared() < 1 ? ahead : Vector3.Normalize(outward);
        world.Regions.FlushSolidCollidersAround(player, 150);
        float away = role == JobRole.Escort ? 24 : Rng.Range(54f, 84f);
        for (int i = 0; i < PlaceTries; i++)
        {
            // The first try is random; later ones fan out from outward by 24, -24, 48, -48 degrees
            // and so on, 22 units farther from the ninth.
            var place = i > 0 ? player + Vector3.Transform(outward, Angles.Yaw((i % 2 == 1 ? 24 : -24) * ((i + 1) / 2))) * (i > 8 ? away + 22 : away)
                : role == JobRole.Escort ? player - ahead * 22 + world.PlayerGo.Right * Rng.Range(-16f, 16f)
                : player + Vector3.Transform(ahead, Angles.Yaw(Rng.Range(-65f, 65f))) * away;
            // CanAppearAt must run first, as it sets the height that the sight test uses. The last
            // six tries need no sight.
            if (CanAppearAt(ref place, player.Y, 3.2f) && (i >= BlindFrom || IsInSight(player, place))) return Settle(place, player.Y);
        }
        return null;
    }

    bool CanAppearAt(ref Vector3 place, float refY, float room) => !QelWorldDatabase.IsInsideSafeZone(world.CurrentCity, place)
        && Floors.TrySampleEntityWalkableGroundY(place, refY, out place.Y, out _, 24, 38) && SafeGround.IsSpawnClearOfSolidObstacles(place, room);

    static bool IsInSight(Vector3 player, Vector3 place)
    {
        var eye = player + new Vector3(0, EyeHeight, 0);
        var way = place + new Vector3(0, EyeHeight, 0) - eye;
        float length = way.Length();
        // Also keeps the division below from a zero length.
        if (length <= 4) return true;
        int count = Physics.Ray(eye, way / length, length, InBetween);
        // Surfaces flatter than about 49 degrees don't block the view.
        foreach (ref readonly var hit in InBetween.AsSpan(0, count))
            if (hit.Normal.Y < 0.65f && !hit.Collider.Is(SolidKind.Terrain | SolidKind.Bridge | SolidKind.Actor)) return false;
        return true;
    }

    Vector3? Settle(Vector3 place, float refY)
    {
        var flat = world.FindSafeFlatGroundNear(place, 65, allowSafeZone: false, preferNearRefY: true);
        if (!QelWorldDatabase.IsInsideSafeZone(world.CurrentCity, flat)) place = flat;
        if (SafeGround.IsSpawnClearOfSolidObstacles(place, 3.2f)) return place;
        for (int i = 0; i < 8; i++)
        {
            var beside = place + FlatWay.At(i * MathF.PI / 4) * 14;
            if (CanAppearAt(ref beside, refY, 3)) return beside;
        }
        return place;
    }
}
