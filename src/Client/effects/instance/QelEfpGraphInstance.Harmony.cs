namespace Client;

// The wide ring of a sanctuary lies on the ground, whatever that does.
public sealed partial class QelEfpGraphInstance
{
    const int GroundPoints = 48;
    const float RingRadius = 60;

    float[]? _ringGround;
    Vector3 _ringGroundOf;

    /// <summary>The clip only tells the direction: the ring has a size of its own.</summary>
    Vector3 OnHarmonyRing(Vector3 way)
    {
        float far = new Vector2(way.X, way.Z).Length();
        return far > 1 ? new(way.X / far * RingRadius * _radiusMult, way.Y, way.Z / far * RingRadius * _radiusMult) : way * _radiusMult;
    }

    Vector3 OverGround(Vector3 start, Vector3 step, float above)
    {
        var p = start + step;
        return p with { Y = p.Y + GroundAt(p) - Node.Position.Y + above };
    }

    /// <summary>Between points that are looked up again only when the ring has moved.</summary>
    float GroundAt(Vector3 local)
    {
        if (_ringGround == null || Vector3.DistanceSquared(_ringGroundOf, Node.Position) > 0.25f)
        {
            _ringGroundOf = Node.Position;
            Array.Fill(_ringGround ??= new float[GroundPoints], float.NaN);
        }
        float around = Angles.Wrap(MathF.Atan2(local.Z, local.X) * Angles.ToDegrees) / 360 * GroundPoints;
        int at = (int)around;
        return Scalar.Lerp(GroundPoint(at % GroundPoints), GroundPoint((at + 1) % GroundPoints), around - at);
    }

    float GroundPoint(int number)
    {
        ref float y = ref _ringGround![number];
        if (float.IsNaN(y)) y = GroundUnder(Node.PointToWorld(Around(360f * number / GroundPoints, RingRadius * _radiusMult, 0)), Node.Position.Y);
        return y;
    }
}
