namespace Client;

// All of the model stays in the picture, however tall it is and whatever it holds.
public sealed partial class Step4CharCreateUI
{
    const float LargestPart = 40;   // anything larger is an effect, not a body

    readonly List<Renderer> _measured = [];

    void FrameWholeBody()
    {
        if (!_charStageGo || _isFaceZoom || _previewCamLerping || !MeasurePreviewViewportYSpan(out float min, out float max)) return;
        bool jumps = _snapVerticalFrameNext;
        float eased = Math.Clamp(1 - MathF.Exp(-10 * Seconds), 0, 1);
        for (int pass = 0; pass < (jumps ? 4 : 1); pass++)
        {
            float correction = CorrectionFor(min, max);
            if (MathF.Abs(correction) <= (jumps ? 0.002f : 0.007f)) break;
            float goal = Math.Clamp(_curCamLook.Y + 26 * correction, 8.2f, 15.2f);
            _autoFrameTargetY = _curCamLook.Y = _dstCamLook.Y = jumps ? goal : Scalar.Lerp(_curCamLook.Y, goal, eased);
            PlacePreviewCamera();
            if (!jumps || !MeasurePreviewViewportYSpan(out min, out max)) break;
        }
        _snapVerticalFrameNext = false;
    }

    /// <summary>How far the look must rise, as a share of the picture, for a model that reaches from one height of it to another.</summary>
    internal static float CorrectionFor(float min, float max)
    {
        if (max > 0.972f) return MathF.Min(max - 0.972f, MathF.Max(0, min - 0.032f));
        if (max < 0.966f && min < 0.152f) return -MathF.Min(0.152f - min, 0.966f - max);
        return min > 0.167f ? (min - 0.152f) * 0.65f : 0;
    }

    bool MeasurePreviewViewportYSpan(out float min, out float max)
    {
        (min, max) = (float.MaxValue, float.MinValue);
        _measured.Clear();
        _charStageGo.Collect(_measured);
        foreach (var renderer in _measured)
        {
            var bounds = renderer.Bounds;
            var size = bounds.Size;
            if (!renderer.IsShown || MathF.Max(size.X, MathF.Max(size.Y, size.Z)) > LargestPart || size.LengthSquared() < 0.0001f) continue;
            for (int i = 0; i < 8; i++)
            {
                var share = new Vector3(i & 1, i >> 1 & 1, i >> 2);
                var at = _previewCam.WorldToViewport(bounds.Min + size * share);
                if (at.Z <= 0.1f) continue;
                (min, max) = (MathF.Min(min, at.Y), MathF.Max(max, at.Y));
            }
        }
        return min < max;
    }
}
