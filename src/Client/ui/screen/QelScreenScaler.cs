namespace Client;

/// <summary>
/// How many units high a canvas is, so that one layout in fixed units reads well on every screen: small ones get few and therefore large units.
/// Canvases of the world's HUD have larger units than all others. Also the building blocks that every screen begins with.
/// </summary>
public static class QelScreenScaler
{
    /// <summary>Scales of the main panels and of the title pictures of the screens before the world.</summary>
    public const float HudScale = 1.46f, HudTitleScale = 1.32f;

    /// <summary>A canvas has no fewer units side by side than at this shape.</summary>
    public const float FlattestAspect = 1.05f;

    const float WidestAspect = 2.75f;

    // By device tier. The widest is how wide a canvas becomes at most where its height allows it.
    static readonly (float Widest, float Lowest)[] HudSizes = [(860, 500), (900, 525), (960, 595), (1040, 655)];
    static readonly (float Widest, float Lowest)[] OtherSizes = [(1140, 760), (1160, 830), (1220, 950), (1360, 1080)];
    static readonly float[] WindowBoosts = [1.52f, 1.44f, 1.32f, 1.22f];

    static float Width => MathF.Max(1, Screen.Width);
    static float Height => MathF.Max(1, Screen.Height);

    /// <summary>By the size of the screen in inches: 1 and 2 phones, 3 a small tablet, 4 a large one or a desktop.</summary>
    public static int DetectMobileDeviceTier(out float diagInches, out float shortInches)
    {
        float shorter = MathF.Min(Width, Height);
        float dpi = Screen.Dpi;
        if (dpi is not (>= 90 and <= 720)) dpi = shorter <= 820 ? 310 : shorter <= 1240 ? 405 : 300;
        diagInches = new Vector2(Width, Height).Length() / dpi;
        shortInches = shorter / dpi;
        if (diagInches < 6 || shortInches < 2.65f) return 1;
        if (diagInches < 7 && shortInches < 3.45f) return 2;
        return diagInches < 9 ? 3 : 4;
    }

    /// <summary>Width and height of a canvas in units. The height is what counts: the width follows the screen.</summary>
    public static Vector2 GetResponsiveReferenceResolution(bool isWorldHud)
    {
        float aspect = Math.Clamp(Width / Height, FlattestAspect, WidestAspect);
        float height = HeightFor(DetectMobileDeviceTier(out _, out _), isWorldHud);

        // In a small window on a desktop a unit would be less than a pixel, and letters a blur: phones show how much room it really takes.
        if (height > Height) height = MathF.Max(Height, HeightFor(1, isWorldHud));
        return new(MathF.Round(aspect * height), height);
    }

    static float HeightFor(int tier, bool isWorldHud)
    {
        var (widest, lowest) = (isWorldHud ? HudSizes : OtherSizes)[tier - 1];
        var (min, max) = QelSafeAreaFitter.GetClampedMobileSafeAreaNorm();
        var safe = Vector2.Max((max - min) * new Vector2(Width, Height), new(100));
        float room = Math.Clamp(safe.X / safe.Y, FlattestAspect, WidestAspect) * Math.Clamp(safe.Y / Height, 0.85f, 1);
        float height = widest > room * lowest ? widest / MathF.Max(0.8f, room) : lowest;
        return MathF.Max(lowest, MathF.Min(MathF.Round(height), isWorldHud ? 820 : 1200));
    }

    /// <summary>How far the world's windows may be enlarged.</summary>
    public static float GetMobileWindowMaxBoost() => WindowBoosts[DetectMobileDeviceTier(out _, out _) - 1];

    /// <summary>A canvas over the whole screen whose texts follow the language. Higher numbers lie on top.</summary>
    public static UiNode CreateFullCanvas(string name, int sortingOrder, Node? parent = null)
    {
        var canvas = new UiNode(name, parent);
        canvas.Add<Canvas>().Sort = sortingOrder;
        canvas.Add<QelResponsiveCanvasScaler>();
        canvas.Add<QelAutoLocalizeWatcher>();
        return canvas;
    }

    /// <summary>Fills the parent less what notches cover.</summary>
    public static UiNode CreateSafeAreaContainer(UiNode parent, string name)
    {
        var area = UiNode.Fill(parent, name);
        area.Add<QelSafeAreaFitter>();
        return area;
    }

    /// <summary>x to the right and y downward from the parent's top-left corner.</summary>
    public static void SetQelRect(UiNode rt, float x, float y, float w, float h) => rt.PlaceTopLeft(x, y, w, h);

    public static UiNode CreatePanel(UiNode parent, string name, float x, float y, float w, float h, Sprite? sprite = null)
    {
        var panel = UiNode.TopLeft(parent, name, x, y, w, h);
        if (sprite != null) panel.Add<Image>().Wear(sprite);
        return panel;
    }

    public static UiNode CreateCenteredPanel(UiNode parent, string name, float w, float h, Sprite? sprite = null)
    {
        var panel = new UiNode(name, parent) { Size = new(w, h) };
        if (sprite != null) panel.Add<Image>().Wear(sprite);
        return panel;
    }

    public static void ScaleHudWidget(UiNode? rt, float scale)
    {
        if (rt) rt.Scale = new(scale);
    }

    /// <summary>Shows a sprite as it is meant: one with a border keeps it unstretched.</summary>
    public static void Wear(this Image image, Sprite? sprite)
    {
        image.Sprite = sprite;
        image.Kind = sprite is { HasBorder: true } ? ImageKind.Sliced : ImageKind.Simple;
    }
}
