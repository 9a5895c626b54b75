/*
 * Places children in equal cells. `Measure` and `Arrange` share the column count, which depends on
 * the present width when none is set, so the width must be settled before heights are measured.
 */
namespace Engine;

/// <summary>Children in cells of one size, row by row.</summary>
public sealed class Grid : LayoutGroup
{
    Vector2 _cellSize = new(100), _spacing;
    int _columns;

    public Vector2 CellSize
    {
        get => _cellSize;
        set => Set(ref _cellSize, value);
    }

    public Vector2 Spacing
    {
        get => _spacing;
        set => Set(ref _spacing, value);
    }

    /// <summary>0 = as many as fit.</summary>
    public int Columns
    {
        get => _columns;
        set => Set(ref _columns, value);
    }

    int ColumnsNow
    {
        get
        {
            if (_columns > 0) return _columns;
            // One spacing is added because n cells have only n − 1 gaps: room 350, cells of 100
            // and spacing 10 give 360 / 110, so 3 columns.
            float room = Rect.Size.X - PaddingOf(0) + _spacing.X + 1e-3f;
            return Math.Max(1, (int)(room / Math.Max(_cellSize.X + _spacing.X, 1e-3f)));
        }
    }

    int CountChildren()
    {
        int count = 0, at = 0;
        while (NextChild(ref at) is not null) count++;
        return count;
    }

    float Extent(int cells, int axis) => cells * _cellSize[axis] + Math.Max(cells - 1, 0) * _spacing[axis];

    private protected override LayoutWish Measure(int axis)
    {
        int count = CountChildren();
        if (axis == 1) return LayoutWish.Exactly(PaddingOf(1) + Extent((count + ColumnsNow - 1) / ColumnsNow, 1));
        if (_columns > 0) return LayoutWish.Exactly(PaddingOf(0) + Extent(_columns, 0));
        // Wants at least one cell and prefers a near square: 10 children ask for 4 columns.
        return new(PaddingOf(0) + _cellSize.X, PaddingOf(0) + Extent((int)MathF.Ceiling(MathF.Sqrt(count)), 0), 0);
    }

    internal override void Arrange(int axis)
    {
        int columns = ColumnsNow, count = CountChildren();
        // Rows are rounded up: 7 children in 3 columns take 3. Fewer children than columns are
        // aligned by the cells they fill.
        int cells = axis == 0 ? Math.Min(columns, count) : (count + columns - 1) / columns;
        float start = PaddingBefore(axis) + (Rect.Size[axis] - PaddingOf(axis) - Extent(cells, axis)) * ShareBefore(axis);
        int at = 0;
        for (int i = 0; NextChild(ref at) is { } child; i++)
            child.PutByLayout(axis, start + (axis == 0 ? i % columns : i / columns) * (_cellSize[axis] + _spacing[axis]), _cellSize[axis]);
    }
}
