namespace Engine;

/// <summary>How much room something wants along one axis, and its share of what is left over.</summary>
readonly record struct LayoutWish(float Least, float Preferred, float Flexible)
{
    public static LayoutWish Exactly(float size) => new(size, size, 0);

    /// <summary>What the node's content asks for, corrected by its hints.</summary>
    public static LayoutWish Of(UiNode node, int axis)
    {
        var wish = OfContent(node, axis);
        if (node.Hints is not { IsRunning: true } hints) return wish;
        float least = hints.LeastSize[axis] >= 0 ? hints.LeastSize[axis] : wish.Least;
        float preferred = hints.PreferredSize[axis] >= 0 ? hints.PreferredSize[axis] : wish.Preferred;
        return new(least, Math.Max(least, preferred), hints.Flexible[axis] >= 0 ? hints.Flexible[axis] : wish.Flexible);
    }

    static LayoutWish OfContent(UiNode node, int axis)
    {
        var wish = node.Layout is { IsRunning: true } group ? group.Wish(axis) : default;
        for (var graphic = node.FirstGraphic; graphic is not null; graphic = graphic.Next)
            if (graphic.IsRunning) wish = wish with { Preferred = Math.Max(wish.Preferred, graphic.PreferredSize(axis)) };
        return wish;
    }
}
