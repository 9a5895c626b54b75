/*
 * Moves a node along a chain of hops and throws it off the straight line by fixed kinks. BeginHop
 * sets the time and the two side axes of one hop, Tick moves along it, and at its end HopList says
 * whether another follows. After the last hop the node stays for a short fade and then destroys
 * itself. Begin must run before the first Tick, as it makes the hop list.
 */
namespace Client;

/// <summary>Lightning that jumps from monster to monster in sharp bends, the same ones every time.</summary>
public sealed class QelEfpChainLightningMover : Component
{
    const int Bends = 5;
    const float AimHeight = 11, FadeSeconds = 0.48f, SideReach = 3.8f, UpReach = 2.1f;

    HopList _hops = null!;
    Hop _hop;
    Vector3 _segRight, _segUp;
    float _speed, _fadeT;
    bool _fadingOut;
    QelEfpGraphInstance? _efpInst;

    public void Begin(Vector3 startPos, List<QelMonsterAI>? hopTargets, Vector3 fallbackPos, float speedUnitsPerSec, QelEfpGraphInstance? efpInst,
        Action<int, QelMonsterAI?, Vector3>? onHopArrive)
    {
        _hops = new(hopTargets, fallbackPos, AimHeight, onHopArrive);
        (_speed, _efpInst) = (MathF.Max(speedUnitsPerSec, 240), efpInst);
        BeginHop(startPos);
    }

    void BeginHop(Vector3 from)
    {
        _hop = _hops.Begin(from);
        // A hop of 100 at speed 400 takes 0.25 s. The limits keep a very short hop visible and a
        // very long one from dragging, so the real speed can differ from _speed.
        _hop.Seconds = Math.Clamp(_hop.Length / _speed, 0.06f, 0.42f);
        var way = Vectors.Normalize(_hop.To - from);
        // A hop of no length has no direction; the node's own keeps the axes below defined.
        if (way == Vector3.Zero) way = Node.Forward;
        _segRight = Vector3.Cross(Vector3.UnitY, way);
        // Straight up or down, the cross product with the up axis is almost zero and cannot be
        // normalized, so the X axis stands in.
        _segRight = _segRight.LengthSquared() < 0.001f ? Vector3.UnitX : Vectors.Normalize(_segRight);
        _segUp = Vectors.Normalize(Vector3.Cross(way, _segRight));
    }

    protected override void Tick()
    {
        if (_fadingOut)
        {
            _fadeT += Clock.Delta;
            if (_fadeT >= FadeSeconds) Destroy(Node);
            return;
        }
        _hop.Elapsed += Clock.Delta;
        _hops.Follow(ref _hop);
        float share = Math.Clamp(_hop.Elapsed / _hop.Seconds, 0, 1);
        var next = Vector3.Lerp(_hop.From, _hop.To, share) + _segRight * (SideReach * KinkAt(share, 1)) + _segUp * (UpReach * KinkAt(share, 2));
        var step = next - Node.Position;
        if (step.LengthSquared() > 0.0001f) Node.Rotation = Angles.LookRotation(step);
        Node.Position = next;
        if (share < 1) return;
        // The next hop or the fade is set up before the visit is told below. A callback that
        // throws then finds this hop already closed, and it is not told twice.
        if (_hops.Arrive(_hop, out var visit)) BeginHop(_hop.To);
        else
        {
            _fadingOut = true;
            if (_efpInst) _efpInst.DetachForTrailFade(0.45f);
        }
        visit.Tell();
    }

    float KinkAt(float share, int salt)
    {
        // With 5 bends, a share of 0.5 gives 2.5: bend 2, half way to bend 3. At share 1 the index
        // is held at 4 and the blend is 1, which gives bend 5, whose kink is 0, so the hop ends on
        // its target.
        int bend = Math.Min((int)(share * Bends), Bends - 1);
        return Scalar.Lerp(ChainKink(_hops.Index, bend, salt), ChainKink(_hops.Index, bend + 1, salt), share * Bends - bend);
    }

    /// <summary>How far a bend lies off the straight way, −1 to 1; its ends lie on it.</summary>
    public static float ChainKink(int hop, int idx, int salt)
    {
        if (idx is < 1 or >= Bends) return 0;
        float u = QelEfpGraphInstance.Hash01(hop * 197 + idx * 71 + salt * 31) * 2 - 1;
        // The size lies between 0.55 and 1, so no inner bend is nearly straight. For u = -0.5 and
        // idx 3 the two signs cancel out and the result is 0.775.
        return (u < 0 ? -1 : 1) * (idx % 2 == 0 ? -1 : 1) * (0.55f + 0.45f * MathF.Abs(u));
    }
}
