namespace Client;

// The model looks along its node's −Z. Everybody who turns a figure, or asks where it looks, does it here.
public sealed partial class QelPlayerController
{
    public Vector3 VisualForward => -Node.Forward;

    public static Quaternion LookRotationVisual(Vector3 moveDir) =>
        moveDir.X * moveDir.X + moveDir.Z * moveDir.Z < 0.0001f ? Quaternion.Identity : Angles.FaceModel(moveDir with { Y = 0 });

    public void FaceTowards(Vector3 worldPos)
    {
        var way = (worldPos - Node.Position) with { Y = 0 };
        if (way.LengthSquared() > 0.01f) Node.Rotation = LookRotationVisual(way);
    }

    void TurnTowards(Vector3 direction, float degreesASecond) =>
        Node.Rotation = Angles.RotateTowards(Node.Rotation, LookRotationVisual(direction), degreesASecond * Clock.Delta);

    /// <summary>During a blow: the foe does not stand still.</summary>
    void KeepEyesOnFoe()
    {
        var foe = Combat.NormalAttackTarget;
        if (IsAlive(foe) && FlatWay.Of(foe.Node.Position - Node.Position) is var way && way != default) TurnTowards(way, 720);
    }

    static Vector3 Flat(Vector3 v) => v with { Y = 0 };

    public static float HorizontalDist(Vector3 a, Vector3 b) => FlatWay.Distance(a, b);
}
