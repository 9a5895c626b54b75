namespace Client;

// A shaken camera: blows, level-up, berserk.
public sealed partial class QelWorldCamera
{
    float _shakeTimer, _shakeDuration, _shakeAmp;

    /// <summary>A weaker shake never calms a running one, but begins its time anew.</summary>
    public void TriggerShake(float amplitude, float duration)
    {
        if (amplitude <= 0.01f) return;
        _shakeDuration = _shakeTimer = MathF.Max(duration, 0.1f);
        _shakeAmp = MathF.Max(_shakeAmp, Math.Clamp(amplitude, 0.2f, 2.2f));
    }

    Vector3 NextShake()
    {
        if (_shakeTimer <= 0) return Vector3.Zero;
        _shakeTimer -= Clock.Delta;
        float a = Math.Clamp(_shakeTimer / MathF.Max(_shakeDuration, 0.05f), 0, 1) * _shakeAmp, t = (float)(Clock.UnscaledNow % 1000);
        if (_shakeTimer <= 0) _shakeAmp = 0;
        return new(a * MathF.Sin(57 * t), a * 0.7f * MathF.Cos(71 * t), a * 0.5f * MathF.Sin(43 * t));
    }
}
