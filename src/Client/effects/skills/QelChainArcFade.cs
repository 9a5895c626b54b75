namespace Client;

/// <summary>Lets a line of light fade and removes it.</summary>
public sealed class QelChainArcFade : Component
{
    LineRenderer? _lr;
    float _t, _dur;

    public void Init(LineRenderer lr, float dur) => (_lr, _dur) = (lr, MathF.Max(dur, 0.08f));

    protected override void Tick()
    {
        _t += Clock.Delta;
        if (_lr) _lr.Tint = Color.White.WithAlpha(MathF.Max(1 - _t / _dur, 0));
        if (_t >= _dur) Destroy(Node);
    }
}
