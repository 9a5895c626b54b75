namespace Client;

// Its feet: steps, turns, room between it and the others, and ground under it.
public sealed partial class QelMonsterAI
{
    const float TurnRate = 14, Closeness = 0.9f, PushSpeed = 15;
    const float Deflected = 0.1f;   // of a step
    const float LeastStep = 0.004f;
    const int MostNeighbours = 4;

    static readonly float[] Turns = [0, 65, -65, 105, -105];   // straight on, else past what is in the way

    readonly Stride _stride = new();

    bool _checkedInitialGroundLift;
    Vector3 _crowding;
    double _looksForRoomAt;

    float CollisionRadius => IsUniqueBoss ? Math.Clamp(0.34f * Def.collisionRadius, 3.6f, 8)
        : IsAnyGiant ? 4.4f : _humanoidAsm ? 2.55f : Math.Clamp(0.38f * Def.collisionRadius, 2.35f, 4.2f);

    /// <param name="step">From where it stands; its height doesn't count.</param>
    /// <param name="intoSafeZone">It may enter one, and any other ground.</param>
    /// <param name="isDeflected">Something was in the way.</param>
    bool TryMoveMobWithWallSlide(Vector3 step, bool intoSafeZone, out bool isDeflected)
    {
        var from = Node.Position;
        float length = FlatWay.Distance(step, default);
        isDeflected = false;
        if (length < 0.001f) return false;
        var walker = new Walker(CollisionRadius, IsWild: !intoSafeZone);
        foreach (float turn in Turns)
        {
            var way = Vector3.Transform(FlatWay.Of(step), Angles.Yaw(_chaseSteerSign * turn));
            if (!walker.TryStep(from, way, length, out var place, _stride) || FlatWay.Distance(from, place) <= LeastStep) continue;
            isDeflected = FlatWay.Distance(place, from + step) > Deflected * length;
            Node.Position = place;
            return true;
        }
        isDeflected = true;
        return false;
    }

    /// <summary>Goes a frame's way and shows it. False when it can't get on.</summary>
    /// <param name="way">Of length 1 on the ground.</param>
    /// <param name="speed">Units a second.</param>
    /// <param name="gait">"walk" or "run".</param>
    /// <param name="push">Added to the step.</param>
    /// <param name="watched">What it keeps before its eyes, even when that makes it step back; otherwise it looks where it goes.</param>
    bool TryGo(Vector3 way, float speed, string gait, out bool isDeflected, Vector3 push = default, bool intoSafeZone = false,
        float most = float.MaxValue, Vector3? watched = null)
    {
        var before = Node.Position;
        _moveSpeed = speed;
        if (!TryMoveMobWithWallSlide(way * MathF.Min(speed * Clock.Delta, most) + push, intoSafeZone, out isDeflected)) return false;
        var moved = (Node.Position - before) with { Y = 0 };
        SmoothFaceDirection(watched - Node.Position ?? (moved.LengthSquared() > 0.0004f ? moved : way));
        _stepsBack = watched is { } place && Vector3.Dot(way, place - Node.Position) < 0;
        PlayAnim(gait, loop: true);
        return true;
    }

    void Stand() => PlayAnim("stand", loop: true);

    void SmoothFaceDirection(Vector3 flatDir)
    {
        if (flatDir.X * flatDir.X + flatDir.Z * flatDir.Z < 0.001f) return;
        var wanted = QelPlayerController.LookRotationVisual(Vector3.Normalize(flatDir));
        Node.Rotation = Quaternion.Slerp(Node.Rotation, wanted, 1 - MathF.Exp(-TurnRate * Clock.Delta));
    }

    void Face(Vector3 place) => SmoothFaceDirection(place - Node.Position);

    /// <summary>Between the middles of both, when their bodies touch.</summary>
    float RoomBeside(QelMonsterAI other) => Closeness * (Girth + other.Girth);

    /// <summary>Those who stand on one spot leave it on different ways.</summary>
    Vector3 OwnWay => FlatWay.At((Id & 255) * (MathF.Tau / 256));

    /// <summary>Away from those who stand too near, and the more so the nearer they are: up to a length of 1. It looks ten times a second.</summary>
    Vector3 Crowding()
    {
        if (Clock.Now < _looksForRoomAt) return _crowding;
        _looksForRoomAt = Clock.Now + Rng.Range(0.08f, 0.12f);
        return _crowding = FindCrowding();
    }

    Vector3 FindCrowding()
    {
        var world = World;
        if (IsUniqueBoss || !world) return default;
        int count = 0;
        var (here, push) = (Node.Position, Vector3.Zero);
        if (IsAlliedJobNpc)   // whom the others fight is no obstacle to them
        {
            LeaveRoom(Player, 12);
            if (world.CompanionCtrl) LeaveRoom(world.CompanionCtrl.AttackPetTransform, 14);
        }
        foreach (var other in world.ActiveMobs)
        {
            if (!other || other == this || other.IsDead || !other.Node.IsActive) continue;
            LeaveRoom(other.Node, MathF.Max(IsAnyGiant ? 24 : 17, RoomBeside(other)));
            if (count == MostNeighbours) break;
        }
        return push / MathF.Max(push.Length(), 1);

        void LeaveRoom(Node? other, float room)
        {
            if (!other) return;
            var off = (here - other.Position) with { Y = 0 };
            if (MathF.Abs(off.X) > room || MathF.Abs(off.Z) > room || off.LengthSquared() >= room * room) return;
            float away = off.Length();
            push += away < 0.1f ? OwnWay : off / away * ((room - away) / room);
            count++;
        }
    }

    /// <summary>What the others add to a step on its way.</summary>
    Vector3 ComputeMobSeparationPush() => Crowding() * (PushSpeed * Clock.Delta);

    /// <summary>Ground that has appeared above its feet lifts it.</summary>
    void RiseToGround(float stepUp, float drop, float least)
    {
        var here = Node.Position;
        if (QelWorldManager.TrySampleEntityWalkableGroundY(here, here.Y, out float ground, stepUp, drop) && ground - here.Y > least
            && ground - here.Y <= stepUp)
            Node.Position = here with { Y = ground };
    }
}
