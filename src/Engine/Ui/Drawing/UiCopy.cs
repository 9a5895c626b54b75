namespace Engine;

/// <summary>The boxes of a node and of all below it as they were last painted.</summary>
sealed class UiCopy
{
    const float SamePixel = 0.05f;

    UiPlace _place;
    UiRect _clip;
    int _atlasAge;

    UiCorner[] _corners = [];
    int[] _indices = [];
    int _cornerCount, _indexCount;

    /// <summary>False while only the place is known: a look that doesn't last is not worth keeping.</summary>
    public bool IsFilled { get; private set; }

    /// <summary>What they are filled with. Indices count from the first corner.</summary>
    public readonly List<UiDraw> Draws = [];
    public ReadOnlySpan<UiCorner> Corners => _corners.AsSpan(0, _cornerCount);
    public ReadOnlySpan<int> Indices => _indices.AsSpan(0, _indexCount);

    /// <summary>How much of them shows there, of what showed when they were painted.</summary>
    public float ShareAt(in UiPlace place) => place.Alpha / _place.Alpha;

    public void Forget(in UiPlace place, in UiRect clip, int atlasAge) => (_place, _clip, _atlasAge, IsFilled) = (place, clip, atlasAge, false);

    public void Fill(ReadOnlySpan<UiCorner> corners, ReadOnlySpan<int> indices, int firstCorner)
    {
        (_cornerCount, _indexCount, IsFilled) = (corners.Length, indices.Length, true);
        if (_corners.Length < _cornerCount) _corners = new UiCorner[BitOperations.RoundUpToPowerOf2((uint)_cornerCount)];
        if (_indices.Length < _indexCount) _indices = new int[BitOperations.RoundUpToPowerOf2((uint)_indexCount)];
        corners.CopyTo(_corners);
        for (int i = 0; i < _indexCount; i++) _indices[i] = indices[i] - firstCorner;
    }

    /// <summary>
    /// Whether the same boxes serve at another place, so many pixels away. Letters begin at parts of a pixel: only from one to the same part of
    /// another can they be copied. Where something may be cut off, only the same place will do.
    /// </summary>
    public bool Serves(in UiPlace place, in UiRect clip, int atlasAge, out Vector2 way)
    {
        ref readonly var now = ref place.ToPixels;
        ref readonly var then = ref _place.ToPixels;
        way = now.Translation - then.Translation;
        if (place.Size != _place.Size || place.Pivot != _place.Pivot || clip != _clip || atlasAge != _atlasAge
            || now.M11 != then.M11 || now.M12 != then.M12 || now.M21 != then.M21 || now.M22 != then.M22) return false;
        if (way == default) return true;
        var whole = UiPainter.Round(way);
        var rest = Vector2.Abs(way - whole);
        way = whole;
        return rest.X <= SamePixel && rest.Y <= SamePixel && clip == UiRect.Everything;
    }
}
