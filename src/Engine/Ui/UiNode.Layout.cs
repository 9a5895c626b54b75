namespace Engine;

// What rows, columns, grids and fitters know about the node and do to it.
public sealed partial class UiNode
{
    internal LayoutGroup? Layout;
    internal LayoutHints? Hints;
    internal Fitter? Fitter;
    internal ParentCover? Cover;

    /// <summary>Its content or hints changed, so those who size or place it by these must look again.</summary>
    internal void WantsOtherSize()
    {
        UiLayout.MarkOld(Fitter);
        UiLayout.MarkOld(UiParent?.Layout);
    }

    /// <summary>The size that it has or, with a fitter, will have.</summary>
    internal float OwnSize(int axis) => Fitter is { } fitter && fitter.Fits(axis) ? LayoutWish.Of(this, axis).Preferred : Size[axis];

    internal void SizeByLayout(int axis, float size)
    {
        var extra = _extraSize;
        extra[axis] += size - Size[axis];
        ExtraSize = extra;
    }

    /// <summary>Puts the node so far from the left or upper edge of its parent.</summary>
    internal void PutByLayout(int axis, float start, float size)
    {
        float side = axis;   // anchored at the left, and at the top
        float place = axis == 0 ? start + size * _pivot.X : -start - size * (1 - _pivot.Y);
        if (_anchorMin[axis] == side && _anchorMax[axis] == side && _extraSize[axis] == size)
        {
            if (_anchoredPosition[axis] == place) return;
            _anchoredPosition[axis] = place;
            Moved();
            return;
        }
        _anchorMin[axis] = _anchorMax[axis] = side;
        _extraSize[axis] = size;
        _anchoredPosition[axis] = place;
        Reshaped();
    }
}
