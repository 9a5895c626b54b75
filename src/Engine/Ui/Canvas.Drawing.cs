namespace Engine;

// What the canvas shows, as lists of triangles. They are made anew only after a change on it; where a nested canvas lies between two
// siblings, its own list comes between two of ours.
public sealed partial class Canvas
{
    /// <summary>What the canvas shows, and the canvases nested in it at their places between.</summary>
    sealed class Picture
    {
        public readonly List<(UiDrawList? Own, Canvas? Nested)> Parts = [];
        readonly List<UiDrawList> _lists = [];
        int _count;

        /// <summary>Of the letters in it.</summary>
        public int AtlasAge;

        public void Clear()
        {
            Parts.Clear();
            _count = 0;
        }

        public UiDrawList NextList()
        {
            if (_count == _lists.Count) _lists.Add(new());
            var list = _lists[_count++];
            list.Clear();
            Parts.Add((list, null));
            return list;
        }

        public void Release()
        {
            foreach (var list in _lists) list.Gpu?.Dispose();
            _lists.Clear();
        }
    }

    Picture _shown = new(), _next = new();
    int _lastTurn;
    bool _isOld = true;

    // How the lists were made.
    Matrix3x2 _madeFor, _lastSeen;
    Vector2 _madeSize;
    UiRect _madeClip;

    // Where the parent stood in its own canvas's picture, what cut it off there, and how much of it showed.
    UiPlace _above;
    UiCut _cutAbove;

    internal void DrawAnew()
    {
        _isOld = true;
        Canvases.Change();
    }

    internal void DrawAnewNextFrame()
    {
        _isOld = true;
        Canvases.ChangeNextFrame();
    }

    internal void StandsIn(in UiPlace place, in UiCut cut) => (_above, _cutAbove) = (place, cut);

    /// <summary>Adds what this canvas and those nested in it show. The matrix leads from the picture of the canvas above to the screen.</summary>
    internal void Show(UiPainter painter, List<UiDrawList> into, in Matrix3x2 aboveToScreen, float alpha)
    {
        if (!IsRunning) return;
        if (_isOld && _lastTurn < Canvases.Turn - 1) _shown.Clear();   // from before it was hidden
        _lastTurn = Canvases.Turn;
        bool isRoot = IsRoot;
        var place = isRoot ? new UiPlace(Size, Rect.Pivot, RootMatrix, 1) : _above.MovedBy(aboveToScreen).Of(Rect, 1);
        if (!isRoot) alpha *= _above.Alpha;
        if (Rect.Group is { IsRunning: true } group) alpha *= group.Alpha;

        _isOld |= place.Size != _madeSize || RestsAtNewScale(place.ToPixels);
        if (_isOld) _madeFor = place.ToPixels;
        var transform = isRoot ? Matrix3x2.Identity : TransformFor(place.ToPixels);
        var cut = isRoot ? UiCut.None : _cutAbove.MovedBy(aboveToScreen).MovedBackBy(transform);
        if (_isOld || cut.Clip != _madeClip || cut.Mask is not null)
        {
            (_isOld, _madeSize, _madeClip) = (false, place.Size, cut.Clip);
            painter.Draw(this, new(place.Size, place.Pivot, isRoot ? place.ToPixels : WithoutPlace(place.ToPixels), 1), cut);
        }

        foreach (var (own, nested) in _shown.Parts)
        {
            if (own is null)
            {
                nested!.Show(painter, into, transform, alpha);
                continue;
            }
            own.Transform = transform;
            own.Alpha = alpha;
            if (own.IndexCount > 0) into.Add(own);
        }
    }

    /// <summary>A scale that changed in the last frame may change again: the picture is stretched until it rests.</summary>
    bool RestsAtNewScale(in Matrix3x2 now)
    {
        if (SameScale(now, _madeFor)) return false;
        bool rests = SameScale(now, _lastSeen);
        _lastSeen = now;
        if (!rests) Canvases.ChangeNextFrame();
        return rests;
    }

    /// <summary>From the picture as it was made to the screen. By whole pixels while only the place changes, so that letters stay sharp.</summary>
    Matrix3x2 TransformFor(in Matrix3x2 now)
    {
        if (SameScale(now, _madeFor)) return Matrix3x2.CreateTranslation(UiPainter.Round(now.M31), UiPainter.Round(now.M32));
        return Matrix3x2.Invert(WithoutPlace(_madeFor), out var back) ? back * now : now;
    }

    static bool SameScale(in Matrix3x2 a, in Matrix3x2 b) => a.M11 == b.M11 && a.M12 == b.M12 && a.M21 == b.M21 && a.M22 == b.M22;

    static Matrix3x2 WithoutPlace(in Matrix3x2 m) => new(m.M11, m.M12, m.M21, m.M22, 0, 0);

    internal void BeginPicture() => _next.Clear();
    internal UiDrawList NextList() => _next.NextList();
    internal void AddNested(Canvas nested) => _next.Parts.Add((null, nested));

    /// <summary>Nobody sees words with holes: while letters are missing, the canvas looks as before.</summary>
    internal void EndPicture(bool lacksLetters)
    {
        int age = _next.AtlasAge = GlyphAtlas.Current.Age;
        if (!lacksLetters || _shown.Parts.Count > 0 && _shown.AtlasAge != age) (_shown, _next) = (_next, _shown);
    }

    void ReleaseLists()
    {
        _shown.Release();
        _next.Release();
    }
}
