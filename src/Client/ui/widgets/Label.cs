namespace Client;

/// <summary>
/// Every text of the game gets its look here, so a change to how words look is made here too. The functions that windows, HUD and screens call
/// for their texts only name a place and a style.
/// </summary>
static class Label
{
    public static TextBlock Put(UiNode place, string words, in LabelStyle style)
    {
        var text = place.Add<TextBlock>();
        Dress(text, style);
        text.Text = words;
        return text;
    }

    public static void Dress(TextBlock text, in LabelStyle style)
    {
        text.Font = QelUiFactory.DefaultFont;
        text.FontSize = style.Size;
        text.IsBold = style.IsBold;
        text.Color = style.Color;
        text.Align = style.Align;
        text.LineSpacing = style.LineSpacing;
        text.Wraps = style.Wraps;
        text.RunsOver = style.RunsOver;
        text.TakesHits = false;
        if (style.ShrinksTo > 0) text.BestFit = (style.ShrinksTo, style.Size);
        DressEdge<Outline>(text.Node, style.Outline);
        DressEdge<Shadow>(text.Node, style.Shadow);
    }

    static void DressEdge<T>(Node node, (Color, Vector2)? look) where T : UiEffect, new()
    {
        if (look is { } edge)
        {
            var effect = node.GetOrAdd<T>();
            (effect.Color, effect.Distance) = edge;
        }
        else EngineObject.Destroy(node.Get<T>());
    }

    /// <summary>
    /// The same place, counting so many times as many units: letters of that many times the size look as large as before and have finer steps.
    /// </summary>
    public static UiNode Finer(this UiNode place, int times)
    {
        var (min, max) = (place.AnchorMin, place.AnchorMax);
        var hold = min + (max - min) * place.Pivot;
        place.SetAnchors(hold + (min - hold) * times, hold + (max - hold) * times);
        place.ExtraSize *= times;
        place.Scale = new(1f / times);
        return place;
    }
}

/// <summary>How words look, in the units of their place.</summary>
readonly record struct LabelStyle(float Size, Color Color, TextAlign Align = TextAlign.MiddleCentre)
{
    public bool IsBold { get; init; }
    public float LineSpacing { get; init; } = 1;

    /// <summary>Words that need more room get smaller, but not below this; 0 = never.</summary>
    public float ShrinksTo { get; init; }

    /// <summary>Off: one line, however long.</summary>
    public bool Wraps { get; init; } = true;

    /// <summary>Lines below the place are shown too.</summary>
    public bool RunsOver { get; init; }

    public (Color, Vector2)? Outline { get; init; }
    public (Color, Vector2)? Shadow { get; init; }

    /// <summary>For an outline of that width, or a shadow that lies so far to the right and below.</summary>
    public static (Color, Vector2) Black(float alpha, float right, float? down = null) => (new(0, 0, 0, alpha), new(right, -(down ?? right)));
}
