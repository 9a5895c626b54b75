namespace Engine;

// Lines and their measures. Shares of the font size become units here.
public sealed partial class TextBlock
{
    /// <summary>A line that overhangs by so much of its height is still shown: only the longest letters touch the edge.</summary>
    const float Overhang = 0.2f;

    /// <summary>The share of the font size down to which letters shrink for words that the rectangle has no room for.</summary>
    const float LeastForWords = 0.7f;

    ShapedText? _shaped;
    TextLine[] _lines = [];
    int _lineCount;

    /// <summary>The rectangle and the font size for which the lines were cut.</summary>
    (Vector2 Room, float Size) _cutFor;

    ShapedText Shaped => _shaped ??= ShapedText.Of(_text, _font, _isBold, _isItalic, _hasTags);

    float LargestSize => _bestFit.Max > 0 ? _bestFit.Max : _size;

    float LineStep(float size) => Shaped.Face.LineHeight * _lineSpacing * size;

    float HeightOf(int lines, float size) => Shaped.Face.LineHeight * size + (lines - 1) * LineStep(size);

    /// <summary>The width without any wrapping.</summary>
    public float PreferredWidth
    {
        get
        {
            if (_text.Length == 0) return 0;
            float widest = 0;
            int count = Cut(float.PositiveInfinity, out _);
            for (int i = 0; i < count; i++) widest = Math.Max(widest, _lines[i].Width);
            return widest * LargestSize;
        }
    }

    /// <summary>The height at the rectangle's present width.</summary>
    public float PreferredHeight => PreferredHeightAt(Rect.Size.X);

    /// <summary>The height if the rectangle were so wide.</summary>
    public float PreferredHeightAt(float width) => HeightOf(Cut(LimitAt(width, LargestSize), out _), LargestSize);

    internal override float PreferredSize(int axis) => axis == 0 ? PreferredWidth : PreferredHeight;

    float LimitAt(float width, float size) => _wraps && width > 0 && size > 0 ? width / size : float.PositiveInfinity;

    int Cut(float limit, out bool cutsWords)
    {
        _cutFor = default;
        return TextLine.Cut(Shaped, limit, ref _lines, out cutsWords);
    }

    /// <summary>Cuts the lines for a rectangle of that size and gives the font size to draw them with.</summary>
    float Arrange(Vector2 room)
    {
        if (_cutFor.Size > 0 && _cutFor.Room == room) return _cutFor.Size;
        float size = _bestFit.Max > 0 ? SizeAmongPeers(room) : KeepWordsWhole(room);
        int count = Cut(LimitAt(room.X, size), out _);
        if (!_runsOver) count = Math.Min(count, LinesWithin(room.Y, size));
        _lineCount = count;
        _cutFor = (room, size);
        return size;
    }

    int LinesWithin(float height, float size)
    {
        float line = Shaped.Face.LineHeight * size;
        return Math.Max(1, 1 + (int)((height - line * (1 - Overhang)) / Math.Max(LineStep(size), 1e-3f)));
    }

    /// <summary>The font size, or a little less if that saves a word from being cut in two or the last lines from being left out.</summary>
    float KeepWordsWhole(Vector2 room)
    {
        float uncut = 0;
        for (float size = _size; size >= _size * LeastForWords; size *= 0.95f)
        {
            int count = Cut(LimitAt(room.X, size), out bool cutsWords);
            if (cutsWords) continue;
            if (_runsOver || count <= LinesWithin(room.Y, size)) return size;
            if (uncut == 0) uncut = size;
        }
        return uncut > 0 ? uncut : _size;
    }

    /// <summary>Those that are never larger than each other, once <see cref="EvenTexts"/> has found them.</summary>
    internal EvenTexts.Peers? Peers;

    Vector2 _roomAmongPeers;
    bool _isSingle;

    float SizeAmongPeers(Vector2 room)
    {
        if (Peers == null && !_isSingle)
        {
            Rect.GetInParents<EvenTexts>()?.Gather();
            _isSingle = Peers == null;
        }
        if (Peers == null) return FindSize(room);
        if (Vector2.DistanceSquared(room, _roomAmongPeers) > 0.01f) Peers.Forget();
        return Peers.Size;
    }

    internal float SizeAlone() => FindSize(_roomAmongPeers = Rect.Size);

    float FindSize(Vector2 room)
    {
        float low = Math.Min(_bestFit.Min, _bestFit.Max), high = _bestFit.Max;
        if (Fits(high, room)) return high;
        while (high - low > 1)
        {
            float middle = MathF.Floor((low + high) / 2);
            if (middle <= low) break;
            if (Fits(middle, room)) low = middle;
            else high = middle;
        }
        return low;
    }

    bool Fits(float size, Vector2 room)
    {
        int count = Cut(LimitAt(room.X, size), out bool cutsWords);
        if (cutsWords || HeightOf(count, size) > room.Y + 0.01f) return false;
        for (int i = 0; i < count; i++) if (_lines[i].Width * size > room.X + 0.01f) return false;
        return true;
    }

    /// <summary>The upper edge of the first line, in the node's own space.</summary>
    float TopOf(in UiRect rect, float size)
    {
        float height = HeightOf(_lineCount, size);
        return _align switch
        {
            <= TextAlign.UpperRight => rect.Max.Y,
            <= TextAlign.MiddleRight => (rect.Min.Y + rect.Max.Y + height) / 2,
            _ => rect.Min.Y + height,
        };
    }

    float LeftOf(in TextLine line, in UiRect rect, float size) => ((int)_align % 3) switch
    {
        0 => rect.Min.X,
        1 => (rect.Min.X + rect.Max.X - line.Width * size) / 2,
        _ => rect.Max.X - line.Width * size,
    };
}
