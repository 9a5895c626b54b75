/*
 * Drives the face shader through one vector: how far the lids are shut, how far the mouth is open,
 * and the height of the lips. UpdateFacialExpressions moves the first two on and ShowExpression
 * writes them to _faceMat. Nothing moves until SetupCharacterMaterialsAndFace has found a face
 * material, and ForgetFace drops it again.
 */
namespace Client;

// Eyes that blink and a mouth that opens.
public sealed partial class QelCharacterAssembler
{
    static readonly Prop PropFaceExpr = Prop.Named("_FaceExpr"), PropFaceEyeRect = Prop.Named("_FaceEyeRect"),
        PropFaceMouthRect = Prop.Named("_FaceMouthRect");

    SkinnedRenderer? _faceSmr;
    Material? _faceMat;

    /// <summary>Seconds until the next blink, and into the one under way (negative: none).</summary>
    float _blinkTimer = 2.6f, _blinkPhase = -1;
    bool _blinkDoublePending, _eyesForcedClosed;
    float _blinkAmount, _mouthOpen, _mouthActionImpulse, _mouthActionTimer;

    /// <summary>Opens the mouth for a moment.</summary>
    public void TriggerMouthExpression(float strength, float duration) => OpenMouth(Math.Clamp(strength, 0, 1), Math.Clamp(duration, 0.12f, 1.2f));

    void OpenMouth(float strength, float seconds)
    {
        // Calls that overlap keep the greater of each value: 0.9 for 0.2 s, then 0.4 for 1 s,
        // gives 0.9 for 1 s.
        _mouthActionImpulse = MathF.Max(_mouthActionImpulse, strength);
        _mouthActionTimer = MathF.Max(_mouthActionTimer, seconds);
    }

    public void SetEyesForcedClosed(bool closed) => _eyesForcedClosed = closed;

    void ForgetFace()
    {
        (_faceSmr, _faceMat, _lipsY) = (null, null, NoLips);
        (_blinkPhase, _blinkDoublePending) = (-1, false);
        _blinkAmount = _mouthOpen = _mouthActionImpulse = _mouthActionTimer = 0;
    }

    void UpdateFacialExpressions()
    {
        float seconds = Clock.Delta;
        // After a long hitch or with a halted clock the last expression stays, and neither blink
        // nor mouth jumps ahead.
        if (!_faceMat || _animFrozen || seconds is <= 0 or > 0.25f) return;
        Blink(seconds);
        // Has to follow Blink, which writes _blinkAmount anew on each call; so the lids open by
        // themselves once this no longer holds.
        if (IsDeath(_curActionStateName) || _eyesForcedClosed) _blinkAmount = 1;
        float target = MouthTarget(seconds), rate = seconds * (target > _mouthOpen ? 16 : 9);
        // A constant part plus a share of the gap: quick at first, yet sure to arrive. From 0 to
        // 0.8 in 1/60 s the rate is 0.267 and the step 0.093 + 0.213 = 0.307.
        _mouthOpen = Scalar.MoveTowards(_mouthOpen, target, rate * 0.35f + MathF.Abs(target - _mouthOpen) * Math.Clamp(rate, 0, 1));
        ShowExpression();
    }

    void ShowExpression() => _faceMat!.Set(PropFaceExpr, new Vector4(_blinkAmount, _mouthOpen, _lipsY, 0));

    void Blink(float seconds)
    {
        const float shut = 0.065f, opens = 0.11f, open = 0.205f;
        if (_blinkPhase < 0)
        {
            _blinkAmount = 0;
            _blinkTimer -= seconds;
            if (_blinkTimer > 0) return;
            _blinkPhase = 0;
            // Drawn as a blink begins, but used only at its end, where it picks the short wait.
            if (!_blinkDoublePending) _blinkDoublePending = Rng.Hits(0.22f);
            return;
        }
        _blinkPhase += seconds;
        if (_blinkPhase <= shut) _blinkAmount = Scalar.SmoothStep(0, 1, _blinkPhase / shut);
        else if (_blinkPhase <= opens) _blinkAmount = 1;
        else if (_blinkPhase <= open) _blinkAmount = 1 - Scalar.SmoothStep(0, 1, (_blinkPhase - opens) / (open - opens));
        else
        {
            (_blinkAmount, _blinkPhase) = (0, -1);
            _blinkTimer = _blinkDoublePending ? Rng.Range(0.14f, 0.24f) : Rng.Range(2.8f, 5.6f);
            _blinkDoublePending = false;
        }
    }

    float MouthTarget(float seconds)
    {
        if (_mouthActionTimer > 0)
        {
            _mouthActionTimer -= seconds;
            float impulse = _mouthActionImpulse;
            if (_mouthActionTimer <= 0) _mouthActionImpulse = 0;
            // Full strength until 0.35 s remain, then a quarter of a sine down to 0: with 0.175 s
            // left, 0.71 of it.
            return impulse * MathF.Sin(Math.Clamp(_mouthActionTimer / 0.35f, 0, 1) * MathF.PI / 2);
        }
        if (_curActionStateName == "run") return 0.07f + 0.05f * Wave(4.2);
        if (IsDeath(_curActionStateName)) return 0.35f;
        return _eyesForcedClosed ? 0.03f : 0.015f + 0.015f * Wave(1.35);
    }

    static float Wave(double speed) => (float)Math.Sin(speed * Clock.Now);
}
