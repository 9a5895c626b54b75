namespace Client;

/// <summary>
/// Tells low steps from walls: the top can be reached, there is room for the head, and nothing rises before it or right behind. Ground that rises
/// behind a thin wall is no top of it.
/// </summary>
static class StepUp
{
    const float Highest = 12.2f;
    const float Before = 0.6f, OverTop = 1.4f;
    static readonly Hit[] Probes = new Hit[16];

    public static bool CanStepUpObstacleHit(in Hit h, Vector3 feet, Vector3 direction)
    {
        bool isMet = h.Distance > 0.001f;
        if (isMet && h.Point.Y > feet.Y + Highest) return false;
        var inward = -h.Normal with { Y = 0 };
        if (!isMet || inward.LengthSquared() < 0.01f) inward = direction with { Y = 0 };
        if (inward.LengthSquared() < 0.01f) return false;
        inward = Vector3.Normalize(inward);
        var edge = isMet ? h.Point : feet;
        foreach (float beyond in stackalloc float[] { 1.6f, 3.4f, 6, 9.2f })
        {
            var place = edge + inward * beyond;
            if (TopAt(place, feet.Y) is not { } top) continue;
            if (!IsMet(place with { Y = top + OverTop }, Vector3.UnitY, 10.5f, 2) && !IsMet(place with { Y = top + 8.5f }, inward, 1.8f, 0.45f)
                && !IsMet((edge - inward * Before) with { Y = top + OverTop }, inward, Before + beyond, 0.45f))
                return true;
        }
        return false;
    }

    static float? TopAt(Vector3 place, float feet)
    {
        int count = Physics.Ray(place with { Y = feet + 16.5f }, -Vector3.UnitY, 18.5f, Probes);
        for (int i = 0; i < count; i++)   // the highest first
        {
            ref readonly var hit = ref Probes[i];
            if (hit.Normal.Y >= 0.54f && hit.Point.Y > feet + 0.05f && hit.Point.Y <= feet + Highest && !hit.Collider.Is(SolidKind.Actor))
                return hit.Point.Y;
        }
        return null;
    }

    static bool IsMet(Vector3 from, Vector3 direction, float length, float flatterThan)
    {
        int count = Physics.Ray(from, direction, length, Probes);
        for (int i = 0; i < count; i++) if (Probes[i].Normal.Y < flatterThan && !Probes[i].Collider.Is(SolidKind.Actor)) return true;
        return false;
    }
}
