namespace Client;

// What stops the feet is slimmer than a body with its arms and weapon: beside a wall the figure stands a little further away.
public sealed partial class QelPlayerController
{
    const float ArmRoom = 4.8f, ArmHeight = 9;
    const int ArmLooks = 8, ArmRounds = 4;

    readonly Hit[] _armHits = new Hit[16];
    readonly List<(Vector3 Away, float Missing)> _walls = new(ArmLooks);
    Vector3 _armsSeenFrom;

    void KeepFigureOffWalls()
    {
        if (IsMounted || Vector3.DistanceSquared(Node.Position, _armsSeenFrom) < 0.01f) return;
        _armsSeenFrom = Node.Position;
        FindWallsAtHand(_armsSeenFrom + new Vector3(0, ArmHeight, 0));
        var aside = Vector3.Zero;
        for (int i = 0; i < ArmRounds; i++)   // between two walls it ends in the middle
            foreach (var (away, missing) in _walls) aside += away * MathF.Max(0, missing - Vector3.Dot(aside, away)) / 2;
        Assembler.StandAside(aside);
    }

    void FindWallsAtHand(Vector3 chest)
    {
        _walls.Clear();
        for (int i = 0; i < ArmLooks; i++)
        {
            int count = Physics.Ray(chest, Vector3.Transform(Vector3.UnitZ, Angles.Yaw(i * 360f / ArmLooks)), ArmRoom, _armHits);
            foreach (ref readonly var hit in _armHits.AsSpan(0, count))
            {
                var away = FlatWay.Of(hit.Normal);
                if (away == default || hit.Collider.Is(SolidKind.Actor | SolidKind.Terrain)) continue;
                _walls.Add((away, ArmRoom - Vector3.Dot(chest - hit.Point, away)));
                break;
            }
        }
    }
}
