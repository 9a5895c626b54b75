namespace Client;

// Texts, laid out at their own size or, for the finer steps of small print, at two or three times that and shown smaller.
public static partial class QelUiFactory
{
    static readonly Color TextColor = new(0.94f, 0.88f, 0.72f), SharpTextColor = new(0.95f, 0.89f, 0.74f), CrispTextColor = new(0.98f, 0.96f, 0.90f);

    /// <summary>A text on a node that is there already.</summary>
    public static TextBlock AddTextComponent(UiNode go, string txt, float fontSize, TextAlign align, Color? col = null)
    {
        var text = Label.Put(go, txt, new(fontSize, col ?? TextColor, align) { RunsOver = true, Shadow = Black(0.9f, 1) });
        text.TakesHits = true;
        return text;
    }

    /// <summary>A text that fills its parent.</summary>
    public static TextBlock CreateChildText(UiNode parent, string txt, float fontSize, TextAlign align, Color? col = null) =>
        AddTextComponent(UiNode.Fill(parent, "Text", 4, 2, 4, 2), txt, fontSize, align, col);

    public static TextBlock CreateQelText(UiNode parent, string name, float x, float y, float w, float h, string txt, float fontSize, TextAlign align,
        Color? col = null) =>
        AddTextComponent(UiNode.TopLeft(parent, name, x, y, w, h), txt, fontSize, align, col);

    /// <summary>Fills its parent less the padding. Laid out at twice the size, and never smaller than 7.</summary>
    public static TextBlock CreateSharpChildText(UiNode parent, string txt, float fontSize, TextAlign align, Color? col = null, bool bold = false,
        float padX = 0, float padY = 0) =>
        Label.Put(UiNode.Fill(parent, "SharpText", padX, padY, padX, padY).Finer(2), txt,
            new(MathF.Max(14, fontSize * 2), col ?? SharpTextColor, align) { IsBold = bold, RunsOver = true, Shadow = Black(0.94f, 1.6f) });

    public static TextBlock CreateSharpQelText(UiNode parent, string name, float x, float y, float w, float h, string txt, float fontSize,
        TextAlign align, Color? col = null, bool bold = false) =>
        CreateSharpChildText(UiNode.TopLeft(parent, name, x, y, w, h), txt, fontSize, align, col, bold);

    /// <summary>Fills its parent. Laid out at three times the size, and never smaller than 6; with a contour, a shadow or neither.</summary>
    public static TextBlock CreateCrispChildText3x(UiNode parent, string txt, float fontSize, TextAlign align, Color? col = null, bool bold = false,
        bool useOutline = true, Color? effectColor = null, Vector2? effectDist = null) =>
        Label.Put(UiNode.Fill(parent, "CrispText3x").Finer(3), txt, new(MathF.Max(18, fontSize * 3), col ?? CrispTextColor, align)
        {
            IsBold = bold, RunsOver = true,
            Outline = useOutline ? (effectColor ?? new(0, 0, 0, 0.96f), effectDist ?? new(1.5f, -1.5f)) : null,
            Shadow = !useOutline && effectColor is { } shade ? (shade, effectDist ?? new(1.2f, -1.2f)) : null,
        });

    public static TextBlock CreateCrispQelText3x(UiNode parent, string name, float x, float y, float w, float h, string txt, float fontSize,
        TextAlign align, Color? col = null, bool bold = false, bool useOutline = true, Color? effectColor = null, Vector2? effectDist = null) =>
        CreateCrispChildText3x(UiNode.TopLeft(parent, name, x, y, w, h), txt, fontSize, align, col, bold, useOutline, effectColor, effectDist);

    /// <summary>Dresses a text for a name over somebody's head.</summary>
    public static void ApplyAuthenticOverheadTextStyle(TextBlock? t, float fontSize2x, Color col)
    {
        if (t) Label.Dress(t, new(fontSize2x, col) { Wraps = false, RunsOver = true, Outline = Black(0.94f, 1.05f) });
    }
}
