/*
 * Drives the intensity of one light over a set time and then destroys the node this component sits
 * on, so the light needs a node of its own.
 */
namespace Client;

/// <summary>A light that flares up fast and dies down slowly.</summary>
public sealed class QelLevelUpLightFade : Component
{
    const float RiseShare = 0.14f;

    Light? _light;
    float _dur, _peak, _t;

    public void Init(Light l, float dur, float peak) => (_light, _dur, _peak) = (l, MathF.Max(dur, 0.4f), peak);

    protected override void Tick()
    {
        _t += Clock.Delta;
        if (_t >= _dur) Destroy(Node);
        else if (_light) _light.Intensity = _peak * StrengthAt(_t / _dur);
    }

    /// <summary>
    /// Linear up to 14% of the time, then a falling power curve: over 2.75 seconds the peak comes
    /// at about 0.39.
    /// </summary>
    static float StrengthAt(float share) => share < RiseShare ? share / RiseShare : MathF.Pow(1 - (share - RiseShare) / (1 - RiseShare), 1.65f);
}
