namespace Client;

// How long the boom is. A wall in the way shortens it: at once if it is far too long, else it hurries in while the picture begins behind the wall.
// So that this hardly ever happens, the camera looks where the player will be in the next moments, and is already near when he passes the corner of
// a house.
public sealed partial class QelWorldCamera
{
    const float Thickness = 1.1f, WallGap = 1.2f;
    const float Foresight = 1, Pause = 0.1f;   // seconds: how far ahead, and from one look to the next
    const float LookPause = 0.045f;   // seconds: three frames of most machines
    const float MostTurn = 40;   // degrees
    const float Room = 8, Nearer = 38, NearEnough = 40;   // in lanes and under eaves, where the eye has no such room, it comes nearer
    const float InRock = 36;   // so far back the eye stands at least, in the rock that he leans on
    const float InRate = 18, OutRate = 8, RoomRate = 4, MotionRate = 8;   // a second
    const float Unhurried = 20;   // units a second: the faster he goes, the sooner the next house comes, and the less the eye withdraws before
    const float FarTooLong = 18, Fastest = 200;   // units, units a second

    const SolidKind NoWall = SolidKind.Terrain | SolidKind.Bridge;

    readonly Hit[] _camHitBuf = new Hit[32];
    float _sinceLook, _wantedTightness, _foreseen;
    float _wall, _longest, _tightness, _boomSpeed, _turning, _lastYaw;
    Vector3 _lastFeet, _motion;

    /// <summary>The avatar's model looks against its node's forward axis, so the node's own forward leads behind its back.</summary>
    static Vector3 Back(float yaw, float slope) => Vector3.Transform(Vector3.UnitZ, Angles.Euler(-slope, yaw, 0));
    Vector3 Back(float yaw) => Back(yaw, Slope);

    void Look(Vector3 pivot, bool immediate)
    {
        float seconds = Clock.Delta, before = CurrentBoom;
        var feet = pivot with { Y = _floor };   // who sits down goes nowhere, and not into the ground
        _sinceLook += seconds;
        if (immediate || _sinceLook >= LookPause) LookRound(pivot, immediate);
        if (!immediate) _rise = Spring(_rise, _wantedRise, ref _riseSpeed, RiseRate, seconds);
        SwingFromWalls(immediate);
        _longest = LongestBoom(pivot, Back(EyeYaw), out _wall);
        if (immediate)
        {
            (CurrentBoom, _tightness, _boomSpeed, _turning) = (MathF.Min(_longest, TargetBoom - _wantedTightness), _wantedTightness, 0, 0);
        }
        else if (seconds > 0)
        {
            // Who is pushed along a wall trembles: taken at its word, that leads through the wall, and the camera would rush in.
            _motion += ((feet - _lastFeet) / seconds - _motion) * Eased(MotionRate, seconds);
            _turning = Angles.Difference(_lastYaw, _smoothYaw) / seconds;
            _tightness += (_wantedTightness - _tightness) * Eased(RoomRate, seconds);   // nothing is in the way yet: no haste
            Glide(MathF.Min(MathF.Min(_longest, TargetBoom - _tightness), _foreseen), seconds);
        }
        if (!immediate) Hurry(before, _longest, seconds);
        (_lastFeet, _lastYaw) = (feet, _smoothYaw);
    }

    /// <summary>What the eye only eases to is not looked for in each frame.</summary>
    void LookRound(Vector3 pivot, bool immediate)
    {
        _sinceLook = 0;
        if (immediate) _motion = default;
        _wantedRise = MathF.Max(RiseFrom(pivot), RiseFrom(pivot + _motion * Soon));
        if (immediate) (_rise, _riseSpeed) = (_wantedRise, 0);
        _wantedSwing = SwingFrom(pivot);
        // Measured where the eye comes to rest: else it would come nearer on its way past a corner, and go back again.
        _wantedTightness = Tightness(pivot, Back(_smoothYaw + _wantedSwing));
        _foreseen = immediate ? TargetBoom : Foreseen(pivot);
    }

    void Glide(float wanted, float seconds)
    {
        float rate = wanted < CurrentBoom ? InRate : OutRate * Unhurried / (Unhurried + _motion.Length());
        CurrentBoom = MathF.Max(Spring(CurrentBoom, wanted, ref _boomSpeed, rate, seconds), ShortestBoom);
    }

    /// <summary>One that never swings.</summary>
    static float Spring(float now, float wanted, ref float speed, float rate, float seconds)
    {
        float away = now - wanted, push = (speed + rate * away) * seconds, left = MathF.Exp(-rate * seconds);
        speed = (speed - rate * push) * left;
        return wanted + (away + push) * left;
    }

    void Hurry(float before, float longest, float seconds)
    {
        float soon = before - Fastest * seconds;
        if (CurrentBoom > longest) _boomSpeed = 0;
        CurrentBoom = before - longest > FarTooLong ? longest : Math.Clamp(CurrentBoom, soon, MathF.Max(longest, soon));
    }

    /// <summary>
    /// What walls will leave of the boom, the less felt the later they come. The moments looked at stay the same from frame to frame: so each draws
    /// nearer evenly.
    /// </summary>
    float Foreseen(Vector3 pivot)
    {
        float boom = TargetBoom, speed = _motion.Length();
        if (speed < 1 && MathF.Abs(_turning) < 1) return boom;
        bool hasRoute = Walker && Walker.HasActiveDestination;
        var (met, along) = hasRoute ? default : FirstWall(pivot);
        for (float ahead = Pause - (float)(Clock.Now % Pause); ahead < Foresight; ahead += Pause)
        {
            var there = hasRoute ? Walker!.PlaceAfter(speed * ahead) + new Vector3(0, PivotHeight, 0)
                : pivot + _motion * MathF.Min(ahead, met) + along * MathF.Max(ahead - met, 0);
            float longest = LongestBoom(there, Back(EyeYaw + Math.Clamp(_turning * ahead, -MostTurn, MostTurn)), out _);
            boom = MathF.Min(boom, Scalar.SmoothStep(longest, TargetBoom, (ahead - Pause * 2) / (Foresight - Pause * 2)));
        }
        return boom;
    }

    /// <summary>In how many seconds he meets a wall, and how he goes on along it.</summary>
    (float Seconds, Vector3 Along) FirstWall(Vector3 pivot)
    {
        float speed = _motion.Length();
        if (speed < 1 || !Meets(pivot, Thickness, _motion / speed, speed * Foresight, SolidKind.Terrain, out var wall)) return (Foresight, default);
        var normal = Vectors.Normalize(wall.Normal with { Y = 0 });
        return (wall.Distance / speed, _motion - normal * Vector3.Dot(_motion, normal));
    }

    /// <summary>How much nearer than wanted the eye should stay, so as to have room around it.</summary>
    float Tightness(Vector3 pivot, Vector3 back)
    {
        float near = MathF.Max(TargetBoom - Nearer, NearEnough), rest = TargetBoom - near;
        return rest <= 0 ? 0 : MathF.Max(rest - Sweep(pivot + back * near, Room, back, rest, NoWall), 0);
    }

    /// <summary>How far the eye may go back. A rock has no rooms: it opens before the eye sooner than the hero's back fills the picture.</summary>
    /// <param name="pivot">Where it looks.</param>
    /// <param name="back">From there to the eye.</param>
    /// <param name="wall">How far away the first solid thing is; without end when there is none.</param>
    float LongestBoom(Vector3 pivot, Vector3 back, out float wall)
    {
        wall = float.PositiveInfinity;
        if (!Meets(pivot, Thickness, back, TargetBoom, SolidKind.None, out var met)) return TargetBoom;
        wall = met.Distance;
        return MathF.Max(wall - WallGap, met.Collider.Is(SolidKind.Rock) ? MathF.Max(MathF.Min(InRock, TargetBoom), ShortestBoom) : ShortestBoom);
    }

    float Sweep(Vector3 from, float radius, Vector3 back, float length, SolidKind ignored) =>
        Meets(from, radius, back, length, ignored, out var wall) ? wall.Distance : float.PositiveInfinity;

    bool Meets(Vector3 from, float radius, Vector3 way, float length, SolidKind ignored, out Hit wall)
    {
        using var backFaces = Physics.BackFaces();   // from below, a roof is nothing else
        int count = Physics.SphereSweep(from, radius, way, length, _camHitBuf);
        foreach (ref readonly var hit in _camHitBuf.AsSpan(0, count))
        {
            if (!IsWall(hit.Collider, ignored)) continue;
            wall = hit;
            return true;
        }
        wall = default;
        return false;
    }

    bool IsWall(Collider solid, SolidKind ignored) =>
        !solid.Is(SolidKind.Actor | SolidKind.Slight | ignored) && !solid.IsPosts && !solid.Node.IsWithin(Target);
}
