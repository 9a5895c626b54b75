using static Client.MonsterObstacles;

namespace Client;

/// <summary>
/// One step of a monster, which knows no routes: out of what it overlaps, along walls, onto ground that it can reach; where that fails, past the
/// obstacle at an angle. It never ends in a wall, in deep water, off a ledge or, unless allowed, in a safe zone.
/// </summary>
static class MonsterSteps
{
    const float Low = 4.8f, High = 12.2f, Skin = 0.35f, Drop = 22, DeepWater = 4.5f, HighestStep = 8.5f;

    static readonly Hit[] Hits = new Hit[24];
    static readonly Collider[] Touched = new Collider[16];
    static readonly float[] Detours = [65, -65, 105, -105];

    /// <param name="from">Where it stands.</param>
    /// <param name="step">Where it wants to go from there; its height doesn't count.</param>
    /// <param name="radius">Of its body.</param>
    /// <param name="intoSafeZone">It may enter one.</param>
    /// <param name="place">Where it comes to stand.</param>
    /// <param name="isDeflected">Something was in the way.</param>
    public static bool TryStep(Vector3 from, Vector3 step, float radius, bool intoSafeZone, out Vector3 place, out bool isDeflected)
    {
        (place, isDeflected) = (from, false);
        step.Y = 0;
        float length = step.Length();
        if (length < 0.001f) return false;
        bool isOpen = IsOpen(from, length + radius + 3);
        var goal = isOpen ? from + step : Slide(PushOut(from, step, radius, intoSafeZone), step, radius, ref isDeflected);
        if (FlatWay.Distance(from, goal) > 0.004f && CanStand(from, goal, radius, isOpen, intoSafeZone, out place)) return true;
        isDeflected = true;
        foreach (float turn in Detours)
        {
            var way = Vector3.Transform(step / length, Angles.Yaw(turn));
            if (!isOpen && IsMet(from, way, 0.94f * radius, length + 0.85f, length + Skin)) continue;
            if (CanStand(from, from + way * length, radius, isOpen, intoSafeZone, out place)) return true;
        }
        place = from;
        return false;
    }

    /// <summary>Nothing solid within reach: most steps lead over open land.</summary>
    static bool IsOpen(Vector3 feet, float reach) =>
        !Physics.Anything(feet + new Vector3(-reach, 1.45f, -reach), feet + new Vector3(reach, High + 3, reach), (int)Ignored);

    public static bool IsWalkableMobPos(Vector3 place)
    {
        var world = QelWorldManager.Instance;
        return !world || !QelWorldDatabase.IsInsideSafeZone(world.CurrentCity, place)
            && (world.ActiveNavGrid is not { } grid || grid.GetCellFlag(place.X, place.Z) != 0);
    }

    public static bool SampleMobGroundY(Vector3 place, float refY, float stepUp, out float y)
    {
        if (!QelWorldManager.TrySampleEntityWalkableGroundY(place, refY, out y, out bool onDeck, stepUp, Drop)) return false;
        var world = QelWorldManager.Instance;
        return onDeck || !world || world.ActiveNavGrid is not { } grid || !grid.TryGetWaterLevel(place.X, place.Z, out float water)
            || water <= y + DeepWater;
    }

    static bool CanStand(Vector3 from, Vector3 to, float radius, bool isOpen, bool intoSafeZone, out Vector3 place)
    {
        place = to;
        if (!intoSafeZone && !IsWalkableMobPos(to) || !isOpen && HasChestHeightObstacle(from, to, radius)
            || !SampleMobGroundY(to, from.Y, HighestStep, out float y))
            return false;
        place.Y = y;
        if (!isOpen && GameSurroundings.Walking.IsInRock(place) && !GameSurroundings.Walking.IsInRock(from)) return false;
        float rise = y - from.Y;
        return rise <= 4.2f || rise / MathF.Max(FlatWay.Distance(from, to), 0.5f) <= 1.45f;
    }

    static int Sweep(Vector3 feet, Vector3 way, float radius, float length) =>
        Physics.CapsuleSweep(feet + new Vector3(0, Low, 0), feet + new Vector3(0, High, 0), radius, way, length, Hits);

    static bool IsMet(Vector3 feet, Vector3 way, float radius, float length, float within)
    {
        int count = Sweep(feet, way, radius, length);
        for (int i = 0; i < count; i++) if (Hits[i].Distance <= within && IsMobSolidObstacleHit(Hits[i], feet)) return true;
        return false;
    }

    static Vector3 PushOut(Vector3 from, Vector3 step, float radius, bool intoSafeZone)
    {
        int count = Physics.CapsuleOverlap(from + new Vector3(0, 5, 0), from + new Vector3(0, High, 0), 0.92f * radius, Touched);
        var push = Vector3.Zero;
        for (int i = 0; i < count; i++)
            if (IsMobSolidObstacleCollider(Touched[i], from) && TryResolveObstacleNormal(Touched[i], from, step, out var away)) push += away;
        if (push.LengthSquared() <= 0.001f) return from;
        var place = from + Vector3.Normalize(push) * MathF.Min(0.95f * step.Length() + 0.45f, 2.25f);
        if (!intoSafeZone && !IsWalkableMobPos(place) || !SampleMobGroundY(place, from.Y, HighestStep, out float y)) return from;
        return HasChestHeightObstacle(from, place, 0.65f * radius) ? from : place with { Y = y };
    }

    static Vector3 Slide(Vector3 place, Vector3 rest, float radius, ref bool isDeflected)
    {
        for (int pass = 0; pass < 2 && rest.Length() is var length && length >= 0.002f; pass++)
        {
            var way = rest / length;
            if (!MeetsWall(place, way, length, radius, out float free, out var normal)) return place + rest;
            isDeflected = true;
            float advance = Math.Clamp(free - Skin, 0, length);
            if (advance > 0.005f) place += way * advance;
            rest = way * (length - advance);
            rest -= normal * Vector3.Dot(rest, normal);
        }
        return place;
    }

    static bool MeetsWall(Vector3 place, Vector3 way, float length, float radius, out float free, out Vector3 normal)
    {
        (free, normal) = (0, default);
        int count = Sweep(place, way, radius, length + 0.95f);
        for (int i = 0; i < count; i++)
        {
            if (!IsMobSolidObstacleHit(Hits[i], place)) continue;
            free = Hits[i].Distance;
            bool touches = free <= 0.001f;
            if (!touches) normal = Vectors.Normalize(Hits[i].Normal with { Y = 0 });
            else if (!TryResolveObstacleNormal(Hits[i].Collider, place, way, out normal))
            {
                normal = -way;   // caught: it stays where it is
                return true;
            }
            if (Vector3.Dot(way, normal) < (touches ? -0.02f : -0.01f)) return true;
        }
        return false;
    }
}
