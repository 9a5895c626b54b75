/*
 * Draws a hero's inventory as a grid of cells, with a line of details and rows of buttons below.
 * The owner adds buttons through Add; each click runs its action and then Show, which rebuilds
 * every cell from the inventory. Clicking a filled cell goes through Choose, which shifts the
 * choice before into _piece. Actions get at both pieces through Place and PiecePlace, looked up at
 * the time of the click.
 */
using Client;

namespace Gallery;

/// <summary>
/// The bag as it is, and a button for everything that can be done with what lies in it. A click chooses; the choice before stays as the piece
/// that the new one is used on.
/// </summary>
sealed class BagPanel
{
    const int Columns = 8, Cell = 34, Rows = 4;
    static readonly Color Free = new(0.1f, 0.12f, 0.16f, 0.85f), Chosen = new(0.95f, 0.78f, 0.35f), Before = new(0.4f, 0.65f, 0.9f);

    readonly UiNode _page, _cells;
    readonly TextBlock _details;
    /// <summary>
    /// Kept as entries and not as indexes, so the choice holds when the bag is reordered.
    /// </summary>
    QelInvItemEntry? _chosen, _piece;
    float _nextX = 8, _nextY;

    static QelWorldManager World => QelWorldManager.Instance;
    static QelSavedCharacter Hero => World.Stats.CharData;

    public BagPanel(UiNode page)
    {
        _page = UiNode.TopLeft(page, "Bag", 206, 96, Columns * Cell + 16, 376);
        _page.Add<Image>().Color = new(0.05f, 0.06f, 0.09f, 0.8f);
        _cells = UiNode.TopLeft(_page, "Cells", 8, 8, Columns * Cell, Rows * Cell);
        _details = Sheet.Text(UiNode.TopLeft(_page, "Details", 8, 146, Columns * Cell, 44), "", 11, Sheet.Ink, TextAlign.UpperLeft);
        _details.Wraps = true;
        _nextY = 194;
        Show();
    }

    /// <summary>Where the chosen piece lies now: it may have moved since the click.</summary>
    public int Place => Hero.inventory.IndexOf(_chosen!);
    public int PiecePlace => Hero.inventory.IndexOf(_piece!);

    /// <summary>
    /// The empty answer makes the other Add leave the details as Show wrote them.
    /// </summary>
    public void Add(string name, Action act) => Add(name, () =>
    {
        act();
        return "";
    });

    public void Add(string name, Func<string> act)
    {
        const float Width = 68;
        Sheet.Button(UiNode.TopLeft(_page, name, _nextX, _nextY, Width - 2, 20), name, 10, () =>
        {
            string told = act();
            // Show writes the details anew, so the answer of the action has to be set after it.
            Show();
            if (told.Length > 0) _details.Text = told;
        });
        _nextX += Width;
        // Four buttons fill a row: x goes 8, 76, 144, 212, and at 280 it is past the limit of 264.
        if (_nextX < Columns * Cell - 8) return;
        (_nextX, _nextY) = (8, _nextY + 22);
    }

    public void Show()
    {
        // Backwards, so that a child taken out of the list does not shift those still to come.
        for (int i = _cells.ChildCount - 1; i >= 0; i--) EngineObject.Destroy(_cells.Children[i]);
        int places = QelWorldManager.GetEffectiveMaxInventorySlots(Hero);
        // At most 32 cells are drawn, though the details count every entry and place.
        for (int i = 0; i < Math.Min(places, Rows * Columns); i++)
        {
            var entry = i < Hero.inventory.Count ? Hero.inventory[i] : null;
            var cell = UiNode.TopLeft(_cells, "Cell", i % Columns * Cell, i / Columns * Cell, Cell - 2, Cell - 2);
            cell.Add<Image>().Color = entry == null ? Free : entry == _chosen ? Chosen : entry == _piece ? Before : Free;
            // An empty place, or an item the database does not know, stays a bare cell without a
            // button.
            if (entry == null || QelWorldDatabase.Instance.GetItem(entry.itemId) is not { } item) continue;
            var picture = UiNode.Fill(cell, "Icon", 2, 2, 2, 2).Add<Image>();
            (picture.Sprite, picture.TakesHits) = (HudKit.IconOf(item.icon), false);
            // A count above one hides the plus: five pieces show "5", a single one of optLevel 3
            // shows "+3".
            string mark = entry.count > 1 ? entry.count.ToString() : entry.optLevel > 0 ? "+" + entry.optLevel : "";
            Sheet.Text(UiNode.Fill(cell, "Count", 1, 0, 2, 1), mark, 10, Color.White, TextAlign.LowerRight);
            cell.Add<Button>().Clicked += () => Choose(entry);
        }
        string chosen = _chosen != null && QelWorldDatabase.Instance.GetItem(_chosen.itemId) is { } one ? one.name : "";
        _details.Text = $"{Hero.inventory.Count}/{places} • {Hero.gold:N0} Vàng\n{chosen}";
    }

    /// <summary>
    /// The tuple reads the old _chosen before it is overwritten. Choosing the same entry twice
    /// makes it both pieces, and Show then paints it as Chosen.
    /// </summary>
    public void Choose(QelInvItemEntry? entry)
    {
        (_piece, _chosen) = (_chosen, entry);
        Show();
    }
}
