namespace Engine;

/// <summary>Everything that the UI shows. Once in a frame what changed is laid out and drawn anew; without changes nothing is done.</summary>
public static class Canvases
{
    sealed class State
    {
        public readonly List<Canvas> All = [], Roots = [];
        public readonly List<UiDrawList> Lists = [];
        public readonly UiPainter Painter = new();
        public bool IsSorted, IsChanged, ChangesNextFrame;
        public (int, int) Screen;
        public int AtlasAge, Turn;

        public State() => Loop.On(Phase.Layout, Update);
    }

    static State S => HostState<State>.Value;

    /// <summary>What to draw in this frame, lowest first. Valid from the end of the layout phase.</summary>
    public static IReadOnlyList<UiDrawList> DrawLists => S.Lists;

    /// <summary>The shown canvases from the lowest to the topmost; nested ones are not in it.</summary>
    internal static List<Canvas> Roots
    {
        get
        {
            var s = S;
            if (s.IsSorted) return s.Roots;
            s.Roots.Clear();
            foreach (var canvas in s.All) if (canvas.IsRunning && canvas.IsRoot) s.Roots.Add(canvas);
            s.Roots.Sort(static (a, b) => a.Sort != b.Sort ? a.Sort.CompareTo(b.Sort) : a.Id.CompareTo(b.Id));
            s.IsSorted = true;
            return s.Roots;
        }
    }

    /// <summary>Counts the times that the lists were gathered.</summary>
    internal static int Turn => S.Turn;

    internal static void Add(Canvas canvas)
    {
        S.All.Add(canvas);
        Reorder();
    }

    internal static void Remove(Canvas canvas)
    {
        S.All.Remove(canvas);
        Reorder();
    }

    internal static void Reorder()
    {
        var s = S;
        s.IsSorted = false;
        s.IsChanged = true;
    }

    /// <summary>Something moved, faded, came or went.</summary>
    internal static void Change() => S.IsChanged = true;

    internal static void ChangeNextFrame() => S.ChangesNextFrame = true;

    internal static void DrawAllAnew()
    {
        foreach (var canvas in S.All) canvas.DrawAnew();
        UiLayout.SizeChanged();
    }

    /// <summary>Other fonts serve from now on.</summary>
    internal static void ReadTextsAgain()
    {
        var texts = new List<TextBlock>();
        foreach (var canvas in S.All) if (canvas.IsRoot) canvas.Node.Collect(texts, alsoInactive: true);
        foreach (var text in texts) text.ReadAgain();
    }

    static void Update()
    {
        var s = S;
        var atlas = GlyphAtlas.Current;
        atlas.Tidy();
        var screen = (Screen.Width, Screen.Height);
        if (screen != s.Screen || atlas.Age != s.AtlasAge)
        {
            (s.Screen, s.AtlasAge) = (screen, atlas.Age);
            DrawAllAnew();
        }
        UiLayout.Run();
        if (!s.IsChanged) return;
        (s.IsChanged, s.ChangesNextFrame) = (false, false);
        s.Lists.Clear();
        s.Turn++;
        foreach (var canvas in Roots) canvas.Show(s.Painter, s.Lists, Matrix3x2.Identity, 1);
        atlas.SendForMissing();
        s.IsChanged |= s.ChangesNextFrame;
    }
}
