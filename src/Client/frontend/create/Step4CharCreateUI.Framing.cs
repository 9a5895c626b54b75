namespace Client;

// The view of the whole body finds the height from which the model is seen from its soles to the tip of its weapon.
public sealed partial class Step4CharCreateUI
{
    const float UsualLookY = 10.35f, LowestLook = 8.2f, HighestLook = 15.2f;
    const float UnitsPerScreen = 26;   // by which the look moves for what is missing
    const float LargestPart = 40, SmallestPart = 0.0001f;
    const int JumpPasses = 4;

    readonly List<Renderer> _parts = [];
    float _autoFrameTargetY = UsualLookY;
    bool _snapVerticalFrameNext;

    /// <summary>By how much of the screen the look must rise, for a model that reaches from low to high.</summary>
    internal static float FrameCorrection(float low, float high) => (low, high) switch
    {
        (_, > 0.972f) => MathF.Min(high - 0.972f, MathF.Max(0, low - 0.032f)),
        ( < 0.152f, < 0.966f) => -MathF.Min(0.152f - low, 0.966f - high),
        ( > 0.167f, _) => (low - 0.152f) * 0.65f,
        _ => 0,
    };

    void FrameModel()
    {
        bool jumps = _snapVerticalFrameNext;
        for (int pass = 0; pass < (jumps ? JumpPasses : 1) && MeasurePreviewViewportYSpan() is var (low, high); pass++)
        {
            _snapVerticalFrameNext = false;
            float missing = FrameCorrection(low, high);
            if (MathF.Abs(missing) <= (jumps ? 0.002f : 0.007f)) return;
            float goal = Math.Clamp(_curCamLook.Y + UnitsPerScreen * missing, LowestLook, HighestLook);
            _curCamLook.Y = jumps ? goal : Scalar.Lerp(_curCamLook.Y, goal, 1 - MathF.Exp(-10 * Seconds));
            _autoFrameTargetY = _dstCamLook.Y = _curCamLook.Y;
            PlacePreviewCamera();
        }
    }

    /// <summary>The lowest and the highest place of the model on a usual screen, 0 to 1. Null while nothing of it is seen.</summary>
    (float Low, float High)? MeasurePreviewViewportYSpan()
    {
        float low = float.PositiveInfinity, high = float.NegativeInfinity, free = EdgeBars.FreeShare;
        _charStageGo.Collect(_parts);
        foreach (var part in _parts)
        {
            var size = part.Bounds.Size;
            if (!part.IsShown || MathF.Max(size.X, MathF.Max(size.Y, size.Z)) > LargestPart || size.LengthSquared() < SmallestPart) continue;
            // A leaning sword would need far more room in a box that stands upright than in its own.
            var (box, place) = part is MeshRenderer { Mesh: { } mesh } ? (mesh.Bounds, part.Node.WorldMatrix) : (part.Bounds, Matrix4x4.Identity);
            for (int corner = 0; corner < 8; corner++)
                Include(Vector3.Transform(new((corner & 1) == 0 ? box.Min.X : box.Max.X, (corner & 2) == 0 ? box.Min.Y : box.Max.Y,
                    (corner & 4) == 0 ? box.Min.Z : box.Max.Z), place));
        }
        _parts.Clear();
        return low < high ? (low, high) : null;

        void Include(Vector3 point)
        {
            var seen = _previewCam.WorldToViewport(point);
            if (seen.Z <= 0.1f) return;
            float y = 0.5f + (seen.Y - 0.5f) / free;
            low = MathF.Min(low, y);
            high = MathF.Max(high, y);
        }
    }
}
