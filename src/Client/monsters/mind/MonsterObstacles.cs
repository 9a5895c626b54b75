namespace Client;

/// <summary>What stops a monster: everything solid that is higher than its feet can lift it.</summary>
static class MonsterObstacles
{
    internal const SolidKind Ignored = SolidKind.Terrain | SolidKind.Bridge | SolidKind.Actor;
    const float Chest = 7.2f;

    static readonly Hit[] Probes = new Hit[16];
    static readonly float[] ProbeHeights = [3.2f, 6.5f, 10.2f];

    public static bool IsMobSolidObstacleCollider(Collider c, Vector3 feet) =>
        !c.Is(Ignored) && (c.IsTrunk() || c.Bounds.Max.Y > feet.Y + 1.45f);

    public static bool IsMobSolidObstacleHit(in Hit hit, Vector3 feet)
    {
        if (!IsMobSolidObstacleCollider(hit.Collider, feet)) return false;
        bool isLow = hit.Distance > 0.001f && (hit.Normal.Y >= 0.58f && QelWorldManager.CanStepOntoWalkableLip(hit, feet, 3.2f)
            || hit.Normal.Y >= 0.56f && hit.Point.Y <= feet.Y + 1.35f);
        return !isLow && hit.Normal.Y < 0.72f;
    }

    /// <summary>The direction on the ground that leads out of a thing.</summary>
    public static bool TryResolveObstacleNormal(Collider thing, Vector3 feet, Vector3 step, out Vector3 normal)
    {
        var chest = feet + new Vector3(0, Chest, 0);
        normal = thing.Shape != ColliderShape.Mesh || thing.IsConvex ? FlatWay.Of(chest - thing.ClosestPoint(chest)) : default;
        if (normal != default) return true;
        if (FlatWay.Of(step) is var way && way != default)
        {
            int count = Physics.Ray(chest - way * 2.4f, way, 6, Probes);
            for (int i = 0; i < count; i++)
                if (IsMobSolidObstacleHit(Probes[i], feet) && (normal = FlatWay.Of(Probes[i].Normal)) != default) return true;
        }
        var open = Vector3.Zero;
        for (int turn = 0; turn < 360; turn += 45)
        {
            var probe = FlatWay.At(turn * Angles.ToRadians);
            int count = Physics.Ray(chest, probe, 4.5f, Probes);
            for (int i = 0; i < count; i++)
            {
                if (!IsMobSolidObstacleHit(Probes[i], feet)) continue;
                open -= probe;
                break;
            }
        }
        normal = FlatWay.Of(open);
        if (normal == default) normal = FlatWay.Of(chest - thing.Bounds.Centre);
        return normal != default;
    }

    /// <summary>Fences, carts and thin walls between two places, met by rays at the height of knee, belly and chest.</summary>
    public static bool HasChestHeightObstacle(Vector3 from, Vector3 to, float radius)
    {
        float length = FlatWay.Distance(from, to);
        if (length < 0.01f) return false;
        var way = ((to - from) with { Y = 0 }) / length;
        var aside = new Vector3(-way.Z, 0, way.X) * Math.Clamp(0.65f * radius, 1.1f, 3.4f);
        float reach = length + Math.Clamp(0.55f * radius, 1.1f, 3);
        foreach (float height in ProbeHeights)
        {
            for (int side = -1; side <= 1; side++)
            {
                int count = Physics.Ray(from + new Vector3(0, height, 0) + aside * side, way, reach, Probes);
                for (int i = 0; i < count; i++) if (IsMobSolidObstacleHit(Probes[i], from)) return true;
            }
        }
        return false;
    }
}
