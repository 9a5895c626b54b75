namespace Client;

// On a hillside, what begins on the ground follows it, and what is flat leans with it: half of a ring would lie under the grass. What stands in the
// ground ends softly there.
public sealed partial class QelEfpGraphInstance
{
    const float FeelsAgainAfter = 2, FeelsAgainInFlight = 6, Stands = 1;

    bool _hasFlatParts, _hasQuads;
    Vector3? _feltAt;
    GroundSlant? _ground;
    Quaternion _lean;

    /// <summary>Lying quads; those that face somebody and those that ride on a clip turn by themselves.</summary>
    static bool IsFlat(RuntimeParticle it) => it is { Sheet: not null, IsSolid: true, BanClip: null, Def: { ybillboard: false, vbillboard: false } }
        && MathF.Abs(Vector3.Transform(Vector3.UnitZ, it.BaseRot).Y) > 0.95f;

    void FeelGround(Vector3 at)
    {
        float after = _hasFlatParts ? FeelsAgainAfter : FeelsAgainInFlight;
        if (!_hasQuads || _feltAt is { } last && Vector3.DistanceSquared(at, last) < after * after) return;
        (_feltAt, _ground) = (at, GroundSlant.Under(at));
        _lean = _ground?.Turn ?? Quaternion.Identity;
    }

    bool IsOnGround(RuntimeParticle it, in Moment now) =>
        _hasFlatParts && _ground is { } ground && ground.IsTouchedBy(now.At.Y + it.BasePos.Y * now.Scale.Y);

    float RiseTo(Vector3 at, in Moment now) => Vector2.Dot(_ground!.Value.Rise, new(at.X - now.At.X, at.Z - now.At.Z));

    /// <summary>For <see cref="EffectQuad.OverFloor"/>. A roof just above is no floor.</summary>
    Vector3 OverGround(Vector3 at, Vector3 right, Vector3 up)
    {
        if (_ground is not { } ground || _feltAt is not { } felt || ground.Height > felt.Y + Stands) return default;
        float risesRight = ground.Over(right), risesUp = ground.Over(up);
        if (MathF.Abs(risesRight) + MathF.Abs(risesUp) < Stands) return default;
        return new(ground.Over(at - felt) + felt.Y - ground.Height, risesRight, risesUp);
    }
}
