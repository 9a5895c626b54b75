namespace Client;

// On a hillside, what begins on the ground follows it, and what is flat leans with it: half of a ring would lie under the grass.
public sealed partial class QelEfpGraphInstance
{
    const float FeelsAgainAfter = 2;

    bool _hasFlatParts;
    Vector3? _feltAt;
    GroundSlant? _ground;
    Quaternion _lean;

    /// <summary>Lying quads; those that face somebody and those that ride on a clip turn by themselves.</summary>
    static bool IsFlat(RuntimeParticle it) => it is { Sheet: not null, IsSolid: true, BanClip: null, Def: { ybillboard: false, vbillboard: false } }
        && MathF.Abs(Vector3.Transform(Vector3.UnitZ, it.BaseRot).Y) > 0.95f;

    void FeelGround(Vector3 at)
    {
        if (!_hasFlatParts || _feltAt is { } last && Vector3.DistanceSquared(at, last) < FeelsAgainAfter * FeelsAgainAfter) return;
        (_feltAt, _ground) = (at, GroundSlant.Under(at));
        _lean = _ground?.Turn ?? Quaternion.Identity;
    }

    bool IsOnGround(RuntimeParticle it, in Moment now) =>
        _ground is { } ground && ground.IsTouchedBy(now.At.Y + it.BasePos.Y * now.Scale.Y);

    float RiseTo(Vector3 at, in Moment now) => Vector2.Dot(_ground!.Value.Rise, new(at.X - now.At.X, at.Z - now.At.Z));
}
