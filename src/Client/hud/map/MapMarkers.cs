namespace Client;

/// <summary>
/// Marks of one kind on a map, made once. Each time they are shown anew from the first; those that are left over are hidden by
/// <see cref="HideRest"/>.
/// </summary>
sealed class MapMarkers
{
    const float WorthMoving = 0.5f, WorthSizing = 0.1f;

    readonly UiNode[] _marks;
    int _used, _shown;

    public MapMarkers(UiNode parent, string name, int count, string sign, float size, Color otherwise)
    {
        _marks = new UiNode[count];
        for (int i = 0; i < count; i++)
        {
            _marks[i] = Mark(parent, $"{name}_{i}", sign, size, otherwise);
            _marks[i].SetActive(false);
        }
    }

    public static UiNode Mark(UiNode parent, string name, string sign, float size, Color otherwise)
    {
        var node = new UiNode(name, parent) { Size = new(size) };
        FrontEnd.Show(node, UiSp($"interface/minimap/mm_sign_{sign}.png"), otherwise, takesHits: false);
        return node;
    }

    public int Left => _marks.Length - _used;

    /// <summary>The next mark; without one left it does nothing.</summary>
    /// <param name="at">From the middle of the parent.</param>
    /// <param name="size">0 = as it is.</param>
    /// <param name="turn">In degrees.</param>
    public void Show(Vector2 at, float size = 0, float turn = 0)
    {
        if (_used == _marks.Length) return;
        var mark = _marks[_used++];
        if (Vector2.Distance(mark.AnchoredPosition, at) > WorthMoving) mark.AnchoredPosition = at;
        if (size > 0 && MathF.Abs(mark.ExtraSize.X - size) > WorthSizing) mark.ExtraSize = new(size);
        mark.Turn = turn;
        mark.SetActive(true);
    }

    /// <summary>And begins anew.</summary>
    public void HideRest()
    {
        for (int i = _used; i < _shown; i++) _marks[i].SetActive(false);
        (_shown, _used) = (_used, 0);
    }
}
