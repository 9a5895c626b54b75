/*
 * Sizes the body as the product of a base scale, set from height and volume, and a multiplier that
 * follows the berserk and awakened flags. ApplyBodyScale takes on both at once, while LateTick
 * runs UpdateBodyScaleTransition, which lets the body grow or shrink gradually after a flag has
 * changed.
 */
namespace Client;

// Height and volume, and how much larger power makes somebody.
public sealed partial class QelCharacterAssembler
{
    Vector3 _baseBodyScale = Vector3.One;
    float _curBodyScaleMult = 1;

    /// <summary>Both from 0 to 4; 2 is the figure as it was drawn.</summary>
    public void ApplyBodyScale(int heightIndex, int volumeIndex)
    {
        if (!_charRoot) return;
        // Volume changes width and depth by 4% a step: 0 gives 0.92, 4 gives 1.08, and anything
        // beyond is clamped.
        float height = QelDatabase.Instance.GetHeightScale(heightIndex), wide = 1 + 0.04f * (Math.Clamp(volumeIndex, 0, 4) - 2);
        _baseBodyScale = new(height * wide, height, height * wide);
        SetBodyScaleMult(GetDesiredBodyScaleMult());
    }

    void SetBodyScaleMult(float mult)
    {
        _curBodyScaleMult = mult;
        _charRoot.LocalScale = _baseBodyScale * mult;
    }

    float GetDesiredBodyScaleMult()
    {
        if (_isZuzazoAwakenedVisual) return _isBerserkVisualActive ? 1.28f : 1.2f;
        if (!_isBerserkVisualActive) return 1;
        return _activeBerserkHwanLevel > 0 ? 1.2f : 1.1f;
    }

    void UpdateBodyScaleTransition()
    {
        float target = GetDesiredBodyScaleMult();
        if (MathF.Abs(_curBodyScaleMult - target) <= 0.001f) return;
        // At 0.2 a second, growing from 1 to 1.2 takes about a second; a long frame counts as 0.1
        // s at most.
        float step = Clock.Delta > 0 ? MathF.Min(Clock.Delta, 0.1f) * 0.2f : 0.0032f;
        SetBodyScaleMult(Scalar.MoveTowards(_curBodyScaleMult, target, step));
    }
}
