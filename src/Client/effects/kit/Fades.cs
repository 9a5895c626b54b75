namespace Client;

/// <summary>Grows or shrinks its node, fades it and removes it. The material must be its own.</summary>
public class QelTimedExpandFade : Component
{
    const float Shortest = 0.08f, FaintestStart = 0.45f;

    float _life, _maxLife = Shortest, _startScale = 1, _endScale = 1, _initAlpha;
    Vector3 _baseScale = Vector3.One;
    Material? _mat;

    /// <summary>Where it waits to be used again once it has faded; null: it is removed.</summary>
    internal Spares<QelTimedExpandFade>? Spares;

    public void Init(float duration, float startMult, float endMult)
    {
        _life = 0;
        (_maxLife, _startScale, _endScale, _baseScale) = (MathF.Max(duration, Shortest), startMult, endMult, Node.LocalScale);
        var renderer = Node.GetInChildren<MeshRenderer>(alsoInactive: true);
        if (!renderer || !renderer.Material) return;
        _mat = renderer.Material;
        _initAlpha = MathF.Max(_mat.Color.A, FaintestStart);
    }

    protected override void Tick()
    {
        _life += Clock.Delta;
        float k = Math.Clamp(_life / _maxLife, 0, 1);
        Node.LocalScale = _baseScale * (_startScale + (_endScale - _startScale) * GrownAt(k));
        if (_mat) _mat.Color = _mat.Color.WithAlpha(_initAlpha * (1 - GoneAt(k)));
        if (_life < _maxLife) return;
        if (Spares == null) Destroy(Node);
        else Spares.Rest(this);
    }

    private protected virtual float GrownAt(float k) => k;
    private protected virtual float GoneAt(float k) => k * k;
}

/// <summary>The same, turning about its own z axis and growing fast at first.</summary>
public sealed class QelSpinExpandFade : QelTimedExpandFade
{
    float _spinDeg;

    /// <param name="spinDegPerSec">Negative: the other way.</param>
    public void Init(float duration, float s0, float s1, float spinDegPerSec)
    {
        Init(duration, s0, s1);
        _spinDeg = spinDegPerSec;
    }

    protected override void Tick()
    {
        Node.LocalRotation *= Angles.AngleAxis(_spinDeg * Clock.Delta, Vector3.UnitZ);
        base.Tick();
    }

    private protected override float GrownAt(float k) => MathF.Sqrt(k);
    private protected override float GoneAt(float k) => k;
}

public sealed class QelBillboardFaceCamera : Component
{
    protected override void LateTick()
    {
        var camera = QelGameFlowManager.GetCachedMainCamera();
        if (camera) Node.Rotation = camera.Node.Rotation;
    }
}
