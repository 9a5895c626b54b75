namespace Client;

// Texts, laid out at their own size or, for the finer steps of small print, at two or three times that and shown smaller.
public static partial class QelUiFactory
{
    static readonly Color TextColor = new(0.94f, 0.88f, 0.72f), SharpTextColor = new(0.95f, 0.89f, 0.74f), CrispTextColor = new(0.98f, 0.96f, 0.90f);

    /// <summary>A text on a node that is there already.</summary>
    public static TextBlock AddTextComponent(UiNode go, string txt, float fontSize, TextAlign align, Color? col = null)
    {
        var text = AddText(go, txt, fontSize, align, col ?? TextColor, bold: false);
        text.TakesHits = true;
        text.Rect.AddEffect<Shadow>(new(0, 0, 0, 0.9f), new(1, -1));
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
        float padX = 0, float padY = 0)
    {
        var node = CreateEnlarged(parent, "SharpText", 2, padX, padY);
        var text = AddText(node, txt, MathF.Max(14, fontSize * 2), align, col ?? SharpTextColor, bold);
        text.Rect.AddEffect<Shadow>(new(0, 0, 0, 0.94f), new(1.6f, -1.6f));
        return text;
    }

    public static TextBlock CreateSharpQelText(UiNode parent, string name, float x, float y, float w, float h, string txt, float fontSize,
        TextAlign align, Color? col = null, bool bold = false) =>
        CreateSharpChildText(UiNode.TopLeft(parent, name, x, y, w, h), txt, fontSize, align, col, bold);

    /// <summary>Fills its parent. Laid out at three times the size, and never smaller than 6; with a contour, a shadow or neither.</summary>
    public static TextBlock CreateCrispChildText3x(UiNode parent, string txt, float fontSize, TextAlign align, Color? col = null, bool bold = false,
        bool useOutline = true, Color? effectColor = null, Vector2? effectDist = null)
    {
        var text = AddText(CreateEnlarged(parent, "CrispText3x", 3, 0, 0), txt, MathF.Max(18, fontSize * 3), align, col ?? CrispTextColor, bold);
        if (useOutline) text.Rect.AddEffect<Outline>(effectColor ?? new(0, 0, 0, 0.96f), effectDist ?? new(1.5f, -1.5f));
        else if (effectColor is { } shade) text.Rect.AddEffect<Shadow>(shade, effectDist ?? new(1.2f, -1.2f));
        return text;
    }

    public static TextBlock CreateCrispQelText3x(UiNode parent, string name, float x, float y, float w, float h, string txt, float fontSize,
        TextAlign align, Color? col = null, bool bold = false, bool useOutline = true, Color? effectColor = null, Vector2? effectDist = null) =>
        CreateCrispChildText3x(UiNode.TopLeft(parent, name, x, y, w, h), txt, fontSize, align, col, bold, useOutline, effectColor, effectDist);

    /// <summary>Dresses a text for a name over somebody's head.</summary>
    public static void ApplyAuthenticOverheadTextStyle(TextBlock? t, float fontSize2x, Color col)
    {
        if (!t) return;
        (t.Font, t.IsBold) = (DefaultFont, false);
        t.FontSize = fontSize2x;
        t.Align = TextAlign.MiddleCentre;
        t.Color = col;
        t.Wraps = false;
        t.RunsOver = true;
        t.TakesHits = false;
        var outline = t.Node.GetOrAdd<Outline>();
        (outline.Color, outline.Distance) = (new(0, 0, 0, 0.94f), new(1.05f, -1.05f));
        EngineObject.Destroy(t.Node.Get<Shadow>());
    }

    /// <summary>A node that fills its parent and counts so many times as many units in the same room.</summary>
    static UiNode CreateEnlarged(UiNode parent, string name, int times, float padX, float padY)
    {
        var node = new UiNode(name, parent) { Scale = new(1f / times) };
        float beyond = (times - 1) / 2f;
        node.SetAnchors(new(-beyond), new(1 + beyond));
        node.SetOffsets(new Vector2(padX, padY) * times, new Vector2(-padX, -padY) * times);
        return node;
    }

    static TextBlock AddText(UiNode node, string txt, float fontSize, TextAlign align, Color col, bool bold)
    {
        var text = node.Add<TextBlock>();
        (text.Font, text.IsBold) = (DefaultFont, bold);
        text.Text = txt;
        text.FontSize = fontSize;
        text.Align = align;
        text.Color = col;
        (text.RunsOver, text.TakesHits) = (true, false);
        QelLocalization.MarkUiDirty();
        return text;
    }
}
