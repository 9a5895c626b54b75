/*
 * Moves its node along a chain of hops from the HopList, each a bowed arc, then lets it glide
 * straight on and destroys it. Begin must run before the first Tick, since it makes the HopList
 * that BeginHop and Tick use. When a hop's share reaches 1, HopList.Arrive decides between another
 * hop and the glide.
 */
namespace Client;

/// <summary>A flying sword that swings from monster to monster in arcs, left and right in turn, and goes on a little after the last one.</summary>
public sealed class QelEfpSplashSwordMover : Component
{
    const float AimHeight = 8.5f, FollowThroughSeconds = 0.14f;

    HopList _hops = null!;
    Hop _hop;
    Vector3 _segRight, _followThroughDir;
    float _speed, _arcH, _latArc, _followThroughT;
    bool _inFollowThrough;

    public void Begin(Vector3 startPos, List<QelMonsterAI>? hopTargets, Vector3 fallbackPos, float speedUnitsPerSec,
        Action<int, QelMonsterAI?, Vector3>? onHopArrive)
    {
        _hops = new(hopTargets, fallbackPos, AimHeight, onHopArrive);
        _speed = MathF.Max(speedUnitsPerSec, 180);
        BeginHop(startPos);
    }

    void BeginHop(Vector3 from)
    {
        _hop = _hops.Begin(from);
        bool isFirst = _hops.Index == 0;
        float d = _hop.Length;
        // 90 units at speed 180 would take 0.5 s and are cut to 0.44. The lower limit also keeps
        // Tick from dividing by zero.
        _hop.Seconds = Math.Clamp(d / _speed, isFirst ? 0.16f : 0.14f, 0.44f);
        _arcH = isFirst ? Math.Clamp(0.11f * d, 6.5f, 13) : Math.Clamp(0.14f * d, 5, 11);
        _latArc = Math.Clamp(0.13f * d, 4.5f, 11.5f) * (_hops.Index % 2 == 0 ? 1 : -1);
        var flat = (_hop.To - from) with { Y = 0 };
        // A hop straight up or down has no level direction to cross with, so the node's forward
        // stands in.
        _segRight = Vectors.Normalize(Vector3.Cross(Vector3.UnitY, flat.LengthSquared() < 0.001f ? Node.Forward : flat));
    }

    protected override void Tick()
    {
        if (_inFollowThrough)
        {
            _followThroughT += Clock.Delta;
            Node.Position += _followThroughDir * (0.65f * _speed * Clock.Delta);
            if (_followThroughT >= FollowThroughSeconds) Destroy(Node);
            return;
        }
        _hop.Elapsed += Clock.Delta;
        _hops.Follow(ref _hop);
        float share = Math.Clamp(_hop.Elapsed / _hop.Seconds, 0, 1), bow = MathF.Sin(share * MathF.PI);
        var next = Vector3.Lerp(_hop.From, _hop.To, share) + new Vector3(0, bow * _arcH, 0) + _segRight * (bow * _latArc);
        var step = next - Node.Position;
        // A tiny step gives no usable direction, so the rotation and the glide direction keep
        // their last values.
        if (step.LengthSquared() > 0.0001f)
        {
            _followThroughDir = Vectors.Normalize(step);
            Node.Rotation = Angles.LookRotation(step) * Angles.Euler(0, 0, _latArc >= 0 ? -20 * bow : 20 * bow);
        }
        Node.Position = next;
        if (share < 1) return;
        if (_hops.Arrive(_hop, out var visit)) BeginHop(next);
        else
        {
            _inFollowThrough = true;
            if (_followThroughDir == Vector3.Zero) _followThroughDir = Node.Forward;
        }
        // Told last, when the next hop or the glide is already set up.
        visit.Tell();
    }
}
