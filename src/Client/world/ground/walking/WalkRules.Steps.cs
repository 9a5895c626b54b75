namespace Client;

// Steps: whether somebody at one place can put a foot on another. The numbers belong together with the maps: steps of up to 7 units are climbed,
// walls are not.
partial class WalkRules
{
    const float HighestStep = 12.5f;
    const float HighestRock = 5;   // waded through, as its top is no ground

    struct Footing
    {
        public float? Lip;
        public float Height, Slope;   // slope: the y of the normal
        public bool IsFound, IsLand, IsBridge;
    }

    /// <summary>On a refusal the height stays that of the current place.</summary>
    public bool TryStep(Vector3 from, Vector3 to, out float y, out bool isBridge)
    {
        (y, isBridge) = (from.Y, false);
        var footing = FindFooting(from.Y, to);
        if (footing.IsBridge)
        {
            (y, isBridge) = (footing.Height, true);
            return true;
        }

        // Caught under a low surface: climb onto it.
        if (footing.Lip is { } lip && !HasHeadroom(from, 11))
        {
            y = lip;
            return true;
        }
        bool isDeck = footing.IsFound && !footing.IsLand && footing.Slope >= 0.5f && footing.Height <= from.Y + HighestStep
            && footing.Height >= from.Y - 14 && HasHeadroom(to with { Y = footing.Height }, 9.5f);
        if (!TryGroundHeight(from, to, footing, isDeck, out float height)) return false;
        height = RaisedByEdges(to, height);
        if (footing.IsFound && footing.Slope < 0.5f && MathF.Abs(height - footing.Height) < 1) return false;
        if (!isDeck && (IsTooSteep(from, to, height) || IsUnderWater(to with { Y = height }, 4.8f))) return false;
        if (IsInRock(to with { Y = height }, HighestRock) && !IsInRock(from, HighestRock)) return false;
        y = height;
        return true;
    }

    /// <summary>What lies under the next place, from the top down.</summary>
    Footing FindFooting(float from, Vector3 next)
    {
        var footing = new Footing();
        foreach (ref readonly var met in Down(next.X, from + 20, next.Z, 220, _under))
        {
            float y = met.Point.Y;
            bool isObstacle = (met.Kind & SolidKind.Obstacle) != 0;
            if (y > from + 10.5f && y <= from + 18.5f && met.Normal.Y >= 0.65f && !isObstacle && HasHeadroom(met.Point, 10))
            {
                footing.Lip ??= y;
                continue;
            }
            if (y > from + HighestStep || isObstacle) continue;
            if ((met.Kind & SolidKind.Bridge) != 0)
            {
                if (footing.IsLand || met.Normal.Y < 0.32f || y < from - 26) continue;   // its end may lie under the land
                return footing with { Height = y, IsBridge = true };
            }
            if (footing.IsFound || met.Normal.Y < 0.48f) continue;
            footing.Height = y;
            footing.Slope = met.Normal.Y;
            footing.IsFound = true;
            footing.IsLand = (met.Kind & SolidKind.Terrain) != 0;
        }
        return footing;
    }

    bool TryGroundHeight(Vector3 from, Vector3 to, in Footing footing, bool isDeck, out float height)
    {
        float under = Height(from, from.Y, onlyLand: true), feet = under > from.Y && under <= from.Y + 35 ? under : from.Y,
            land = Height(to, feet, onlyLand: true);
        if (isDeck)
        {
            height = land > footing.Height && land <= footing.Height + 2.5f ? land : footing.Height;
            return true;
        }
        height = footing.IsFound && footing.Height > land ? footing.Height : land;
        return land <= feet + HighestStep && height <= feet + HighestStep && height >= feet - HighestStep;
    }

    /// <summary>A flat edge just beside the foot lifts it a little.</summary>
    float RaisedByEdges(Vector3 next, float height)
    {
        const float Beside = 1.05f;
        float most = height + 1.45f;
        foreach (var (dx, dz) in stackalloc (float, float)[] { (Beside, 0), (-Beside, 0), (0, Beside), (0, -Beside) })
        {
            foreach (ref readonly var met in Down(next.X + dx, height + 4.5f, next.Z + dz, 8, _few))
            {
                if ((met.Kind & SolidKind.Obstacle) != 0) continue;
                if (met.Normal.Y >= 0.72f && met.Point.Y > height && met.Point.Y <= most) height = met.Point.Y;
                break;
            }
        }
        return height;
    }

    static bool IsTooSteep(Vector3 from, Vector3 to, float height)
    {
        float along = new Vector2(from.X - to.X, from.Z - to.Z).Length(), rise = height - from.Y;
        if (along <= 0.35f) return false;
        return rise > 7.8f && rise / along > 2.25f || -rise > 7.5f && -rise / along > 2.35f;
    }

    public bool IsUnderWater(Vector3 place, float depth) => around.Water(place.X, place.Z) is { } water && water > place.Y + depth;
}
