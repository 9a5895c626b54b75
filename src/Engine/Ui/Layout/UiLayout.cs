namespace Engine;

/// <summary>
/// Lays out what changed, and only that: first all widths from the outermost changed group inward, then all heights, which may depend on
/// them. Happens by itself before each frame is drawn.
/// </summary>
public static class UiLayout
{
    /// <summary>Sizes may set off one another; what has not settled by then would not in a thousand rounds.</summary>
    const int MostRounds = 8;

    sealed class State
    {
        public readonly List<Arranger> All = [], Old = [];
        public readonly List<UiNode> Roots = [];
        public int Pass = 1;
        public bool SizesChanged, IsArranging;
    }

    static State S => HostState<State>.Value;

    internal static int Pass => S.Pass;

    /// <summary>Brings places and sizes up to date at once, for code that reads them in the same breath.</summary>
    public static void LayoutNow(UiNode node)
    {
        if (node) Run();
    }

    internal static void Join(Arranger who)
    {
        var all = S.All;
        if (who.Place < 0)
        {
            who.Place = all.Count;
            all.Add(who);
        }
        MarkOld(who);
    }

    internal static void Leave(Arranger who)
    {
        if (who.Place < 0) return;
        var all = S.All;
        all[who.Place] = all[^1];
        all[who.Place].Place = who.Place;
        all.RemoveAt(all.Count - 1);
        who.Place = -1;
    }

    internal static void MarkOld(Arranger? who)
    {
        if (who is not { IsOld: false, IsRunning: true } || S.IsArranging) return;
        who.IsOld = true;
        S.Old.Add(who);
    }

    /// <summary>A node with children has another size: some below it may have to arrange anew.</summary>
    internal static void SizeChanged() => S.SizesChanged = true;

    internal static void Run()
    {
        var s = S;
        for (int round = 0; round < MostRounds && (s.Old.Count > 0 || s.SizesChanged) && !s.IsArranging; round++)
        {
            if (s.SizesChanged)
            {
                s.SizesChanged = false;
                foreach (var who in s.All) if (who.Room != who.ArrangedFor) MarkOld(who);
            }
            s.Pass++;
            s.Roots.Clear();
            foreach (var who in s.Old)
            {
                who.IsOld = false;
                if (who.IsRunning) AddRoot(s.Roots, who.Rect);
            }
            s.Old.Clear();
            s.IsArranging = true;
            try
            {
                foreach (var root in s.Roots) Arrange(root, 0);
                foreach (var root in s.Roots) Arrange(root, 1);
            }
            finally { s.IsArranging = false; }
        }
    }

    /// <summary>A node's size counts for the group above it, that one's for the next: the outermost is where to begin.</summary>
    static void AddRoot(List<UiNode> roots, UiNode node)
    {
        while (node.Parent is UiNode { Layout.IsRunning: true } parent) node = parent;
        if (!roots.Contains(node)) roots.Add(node);
    }

    static void Arrange(UiNode node, int axis)
    {
        if (axis == 0 && node.Cover is { IsRunning: true } cover)
        {
            cover.Arrange();
            cover.ArrangedFor = cover.Room;
        }
        if (node.Fitter is { } fitter)
        {
            if (fitter.Fits(axis)) node.SizeByLayout(axis, LayoutWish.Of(node, axis).Preferred);
            fitter.ArrangedFor = node.Size;
        }
        if (node.Layout is not { IsRunning: true } group) return;
        group.Arrange(axis);
        group.ArrangedFor = node.Size;
        foreach (var child in node.Children)
            if (child is UiNode { IsActive: true } inner && (inner.Layout is not null || inner.Fitter is not null)) Arrange(inner, axis);
    }
}
