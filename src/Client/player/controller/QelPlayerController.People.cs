namespace Client;

// People stand in nobody's way, but nobody walks through them either: the way bends around them.
public sealed partial class QelPlayerController
{
    const float PersonRoom = 6, HorseRoom = 12, LooksAhead = 10, SameFloor = 14;
    const float HeldUp = 0.3f;   // of the wanted step
    const double SqueezeSeconds = 1;

    double _squeezesUntil;

    /// <param name="world">Who lives in it.</param>
    /// <param name="direction">Where he wants to go.</param>
    /// <param name="goal">A place that is to be reached, even at somebody's feet.</param>
    Vector3 AroundPeople(QelWorldManager world, Vector3 direction, Vector3? goal)
    {
        float room = IsMounted ? HorseRoom : PersonRoom;
        var here = Node.Position;
        var person = Clock.Now < _squeezesUntil ? null : world.ActiveNpcs.Nearest(here, room + LooksAhead,
            npc => !npc.IsTeleportGate && MathF.Abs(npc.Node.Position.Y - Node.Position.Y) < SameFloor, isLevel: true);
        if (!person || goal is { } end && HorizontalDist(end, person.Node.Position) < room) return direction;
        var towards = Flat(person.Node.Position - here);
        float away = towards.Length(), sine = MathF.Min(room / MathF.Max(away, 0.01f), 1), cosine = MathF.Sqrt(1 - sine * sine);
        towards = FlatWay.Of(towards);
        float ahead = Vector3.Dot(direction, towards);
        if (ahead <= cosine) return direction;
        var aside = FlatWay.Of(direction - towards * ahead);
        return towards * cosine + (aside == default ? new(towards.Z, 0, -towards.X) : aside) * sine;
    }

    /// <summary>Between somebody and a wall there may be no other way than past his elbow.</summary>
    void SqueezeThrough(bool bends, float moved, float step)
    {
        if (bends && moved < step * HeldUp) _squeezesUntil = Clock.Now + SqueezeSeconds;
    }
}
