/*
 * Holds a drawn arrow in the right hand for a set time. Begin stores the nodes and sets the pose
 * at once, so the arrow is in place before its first LateTick; from then on LateTick renews the
 * pose, turns the flare to the camera and lets it swell. It ends its own node when the time is up
 * or when the hand or the caster is gone, which is checked before the pose reads them.
 */
namespace Client;

/// <summary>Keeps an arrow on the string, pointing at the target, while its tip begins to glow.</summary>
public sealed class QelBowReadyArrowAligner : Component, IFacesCamera
{
    public Camera? overrideCamera { get; set; }

    Node _rHand = null!, _casterRoot = null!;
    Node? _lHand, _aimTargetTf, _tipFlare;
    float _life, _t;

    /// <summary>After the figure has moved its hands.</summary>
    protected override int LateOrder => 10;

    public void Begin(Node rHand, Node? lHand, Node casterRoot, Node? aimTargetTf, Node? tipFlare, float lifeSec)
    {
        (_rHand, _lHand, _casterRoot, _aimTargetTf, _tipFlare, _life) = (rHand, lHand, casterRoot, aimTargetTf, tipFlare, lifeSec);
        SyncPose();
    }

    void SyncPose()
    {
        var hand = _rHand.Position;
        var way = -_casterRoot.Forward;
        // Aims 8.5 above the target's position. Within 2 units of the hand the direction would
        // swing wildly, so the caster's own direction stays.
        if (_aimTargetTf && _aimTargetTf.Position + new Vector3(0, 8.5f, 0) - hand is var aim && aim.LengthSquared() > 4)
            way = Vectors.Normalize(aim);
        if (_lHand && _lHand.Position - hand is var toBow && toBow.LengthSquared() > 4)
        {
            // The bow hand holds the arrow too, unless the body is turned away.
            toBow = Vectors.Normalize(toBow);
            // 0.72 is the cosine of about 44 degrees. Inside that angle the arrow lies 60% toward
            // the aim and 40% toward the bow hand; outside it the aim alone counts.
            if (Vector3.Dot(way, toBow) > 0.72f) way = Vectors.Normalize(Vector3.Lerp(toBow, way, 0.6f));
        }
        Node.Position = hand;
        Node.Rotation = Angles.LookRotation(way);
    }

    protected override void LateTick()
    {
        _t += Clock.Delta;
        if (_t >= _life || !_rHand || !_casterRoot)
        {
            Destroy(Node);
            return;
        }
        SyncPose();
        if (!_tipFlare) return;
        var eye = overrideCamera ? overrideCamera : QelGameFlowManager.GetCachedMainCamera();
        if (eye) _tipFlare.Rotation = eye.Node.Rotation;
        // Full size comes at 70% of the life, but not before 0.25 s: a life of 2 s gives 1.4 s.
        // The flare then grows from 3.8 to 6.6, with a flicker of 0.7 either way.
        float drawn = Math.Clamp(_t / MathF.Max(0.7f * _life, 0.25f), 0, 1);
        _tipFlare.LocalScale = new(3.8f + 2.8f * drawn + 0.7f * MathF.Sin(28 * _t));
    }
}
