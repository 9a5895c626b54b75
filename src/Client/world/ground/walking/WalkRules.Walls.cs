namespace Client;

// What stops a body. A low step with room above it is no wall: its top can be reached, and nothing rises before it or right behind. Ground that
// rises behind a thin wall is no top of it.
partial class WalkRules
{
    const float LowEnd = 5.8f, HighEnd = 13, LowWall = 5.2f;
    const float HighestTop = 12.2f, Before = 0.6f, OverTop = 1.4f;

    readonly Contact[] _ahead = new Contact[48], _step = new Contact[16];

    /// <summary>Something that a body touches: low things and decks are walked over.</summary>
    static bool IsSolidObstacleCollider(in Contact met, Vector3 feet) => (met.Kind & SolidKind.Terrain) == 0
        && ((met.Kind & SolidKind.Trunk) != 0 || (met.Kind & SolidKind.Bridge) == 0 && met.Top > feet.Y + LowWall);

    /// <summary>Something that a ray or a sweep met. Slopes, low things and steps that can be climbed stop nobody.</summary>
    public bool IsSolidObstacleHit(in Contact met, Vector3 feet, Vector3 way, bool isMounted)
    {
        if ((met.Kind & SolidKind.Terrain) != 0) return false;
        if ((met.Kind & (SolidKind.Trunk | SolidKind.Rock)) != 0) return true;
        if ((met.Kind & SolidKind.Bridge) != 0) return met.Distance > 0.001f && met.Normal.Y < 0.42f && met.Point.Y > feet.Y + 4.2f;
        if (met.Normal.Y >= 0.5f) return false;
        var (highestPoint, highestTop) = isMounted ? (5.2f, 5.6f) : (5.8f, 6.4f);
        if (met.Distance > 0.001f && met.Point.Y <= feet.Y + highestPoint || met.Top <= feet.Y + highestTop) return false;
        return !CanStepUpObstacleHit(met, feet, way);
    }

    /// <summary>Whether a rock rises so high over the feet. Big ones have room within, where nothing touches their surface.</summary>
    public bool IsInRock(Vector3 feet, float height = 2.5f)
    {
        const float Highest = 120;
        foreach (ref readonly var over in Down(feet.X, feet.Y + Highest, feet.Z, Highest - height, _step))
            if ((over.Kind & SolidKind.Rock) != 0) return !IsUnderOverhang(feet);
        return false;
    }

    bool IsUnderOverhang(Vector3 feet)
    {
        int count = around.Ray(feet, Vector3.UnitY, 120, _step);
        foreach (ref readonly var over in _step.AsSpan(0, count)) if ((over.Kind & SolidKind.Rock) != 0) return true;
        return false;
    }

    /// <summary>Whether a body of a radius finds no room at a place.</summary>
    public bool IsBlocked(Vector3 feet, float radius, float from = LowEnd)
    {
        Vector3 low = feet + new Vector3(0, from, 0), high = feet + new Vector3(0, HighEnd, 0), reach = new(radius);
        if (!around.Anything(low - reach, high + reach, SolidKind.Terrain | SolidKind.Bridge)) return false;
        int count = around.Overlap(new(low, HighEnd - from, radius), _ahead);
        for (int i = 0; i < count; i++) if (IsSolidObstacleCollider(_ahead[i], feet)) return true;
        return false;
    }

    /// <summary>Whether a body can pass straight from one place to another. At a start it may touch what it stands beside.</summary>
    public bool IsClear(Vector3 a, Vector3 b, float radius, bool isStart, bool isMounted)
    {
        var way = (b - a) with { Y = 0 };
        float length = way.Length(), feet = MathF.Min(a.Y, b.Y);
        if (length < 0.25f) return true;
        Vector3 from = a with { Y = feet }, to = b with { Y = feet }, reach = new(radius, 0, radius);
        var low = Vector3.Min(from, to) - reach + new Vector3(0, LowEnd - radius, 0);
        var high = Vector3.Max(from, to) + reach + new Vector3(0, HighEnd + radius, 0);
        if (!around.Anything(low, high, SolidKind.Terrain)) return true;
        way /= length;
        if (IsRayPairBlocked(from, way, length, isMounted) || IsRayPairBlocked(to, -way, length, isMounted)) return false;
        if (radius <= 0.25f) return true;
        float skipped = isStart ? MathF.Min(0.25f * length, 0.85f) : 0;
        var start = from + way * skipped;
        int count = around.Sweep(new(start + new Vector3(0, LowEnd, 0), HighEnd - LowEnd, radius), way, MathF.Max(length - skipped, 0.1f), _ahead);
        for (int i = 0; i < count; i++)
            if ((!isStart || _ahead[i].Distance > 0.001f) && IsSolidObstacleHit(_ahead[i], start, default, isMounted)) return false;
        return true;
    }

    /// <summary>Thin walls are met at the height of the chest and of the head.</summary>
    bool IsRayPairBlocked(Vector3 from, Vector3 way, float length, bool isMounted)
    {
        foreach (float height in stackalloc[] { 9.4f, 12.8f })
        {
            int count = around.Ray(from + new Vector3(0, height, 0), way, length, _ahead);
            for (int i = 0; i < count; i++) if (IsSolidObstacleHit(_ahead[i], from, default, isMounted)) return true;
        }
        return false;
    }

    bool CanStepUpObstacleHit(in Contact met, Vector3 feet, Vector3 way)
    {
        bool isApart = met.Distance > 0.001f;
        if (isApart && met.Point.Y > feet.Y + HighestTop) return false;
        var inward = -met.Normal with { Y = 0 };
        if (!isApart || inward.LengthSquared() < 0.01f) inward = way with { Y = 0 };
        if (inward.LengthSquared() < 0.01f) return false;
        inward = Vector3.Normalize(inward);
        var edge = isApart ? met.Point : feet;
        foreach (float beyond in stackalloc[] { 1.6f, 3.4f, 6, 9.2f })
        {
            var place = edge + inward * beyond;
            if (TopAt(place, feet.Y) is not { } top) continue;
            if (HasHeadroom(place with { Y = top }, 10.5f) && !Meets(place with { Y = top + 8.5f }, inward, 1.8f)
                && !Meets((edge - inward * Before) with { Y = top + OverTop }, inward, Before + beyond))
                return true;
        }
        return false;
    }

    float? TopAt(Vector3 place, float feet)
    {
        foreach (ref readonly var met in Down(place.X, feet + 16.5f, place.Z, 18.5f, _step))   // the highest first
            if (met.Normal.Y >= 0.54f && met.Point.Y > feet + 0.05f && met.Point.Y <= feet + HighestTop) return met.Point.Y;
        return null;
    }

    /// <summary>Whether something steep is in the way.</summary>
    bool Meets(Vector3 from, Vector3 way, float length)
    {
        int count = around.Ray(from, way, length, _step);
        for (int i = 0; i < count; i++) if (_step[i].Normal.Y < 0.45f) return true;
        return false;
    }
}
