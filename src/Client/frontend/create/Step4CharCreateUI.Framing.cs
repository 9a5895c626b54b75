namespace Client;

// The model stands on the ground of the landscape, whole between the two bars; whatever comes nearer is cut off by them.
public sealed partial class Step4CharCreateUI
{
    const float FieldOfView = 45, Floor = 0.5f;
    const float BelowFeet = 0.05f, AboveHead = 0.012f;   // shares of the screen that stay free
    internal const float TallestModel = 19.2f;
    const float ShoulderedSword = 21.9f, ShoulderedPole = 20.9f;   // to their tips, above whoever carries them
    const float BustHeight = 8.6f;   // what the face view shows between the bars

    static readonly float HalfView = MathF.Tan(FieldOfView / 2 * Angles.ToRadians);

    /// <summary>Between the bars, as shares of the screen from below.</summary>
    (float Low, float High) Window
    {
        get
        {
            UiNode bottom = _bottomBarImg.Rect, top = _topBarImg.Rect;
            float low = bottom.ToScreen(bottom.LocalRect.Max).Y, high = top.ToScreen(top.LocalRect.Min).Y;
            return low < high ? (low / Screen.Height, high / Screen.Height) : (0, 1);
        }
    }

    /// <summary>The height to look at, and from how far, so that even the tallest model fits and all stand on the same ground.</summary>
    internal static (float LookY, float Boom) FrameBody(float low, float high, float tallest = TallestModel)
    {
        float feet = HeightAt(low + BelowFeet), head = HeightAt(high - AboveHead), boom = tallest / (head - feet);
        return (Floor - feet * boom, boom);
    }

    /// <summary>How far above the look a place in the plane of the model is that appears there, for a boom of 1.</summary>
    static float HeightAt(float share)
    {
        float slope = (2 * share - 1) * HalfView;
        return slope / (MathF.Cos(BodyPreviewPitchRad) + slope * MathF.Sin(BodyPreviewPitchRad));
    }

    float Tallest => Weapon?.TypeId4 switch
    {
        Arms.TwoHandSword => ShoulderedSword,
        Arms.Spear or Arms.Glaive or Arms.Staff => ShoulderedPole,
        _ => TallestModel,
    };

    float FaceBoom => BustHeight / ((Window.High - Window.Low) * 2 * HalfView);
}
