using System.Runtime.InteropServices;

namespace Engine;

// Room for letters: shelves from the bottom of a page to its top.
sealed partial class GlyphAtlas
{
    /// <summary>Pieces of about the same height side by side.</summary>
    sealed class Shelf(int page, int y, int height)
    {
        public readonly int Page = page, Y = y, Height = height;
        public int X;
    }

    readonly List<Texture> _pages = [];
    readonly List<int> _tops = [];
    readonly List<Shelf> _shelves = [];

    /// <summary>One pixel stays free on each side, for letters that are shown between pixels.</summary>
    (int Page, int X, int Y) FindRoom(int width, int height)
    {
        int needed = height + 1 + 3 & ~3;
        foreach (var shelf in _shelves)
        {
            if (shelf.Height < needed || shelf.Height > needed + 8 || shelf.X + width + 1 > PageSize) continue;
            return Take(shelf, width);
        }
        int page = 0;
        while (page < _pages.Count && _tops[page] + needed > PageSize) page++;
        if (page == _pages.Count) AddPage();
        var added = new Shelf(page, _tops[page], needed);
        _tops[page] += needed;
        _shelves.Add(added);
        return Take(added, width);
    }

    static (int, int, int) Take(Shelf shelf, int width)
    {
        int x = shelf.X + 1;
        shelf.X += width + 1;
        return (shelf.Page, x, shelf.Y + 1);
    }

    void AddPage()
    {
        var page = new Texture($"letters {_pages.Count}", PageSize, PageSize) { HasMips = false, Wrap = TextureWrap.Clamp };
        _pages.Add(page);
        _tops.Add(Spot);
        Blank(_pages.Count - 1);
    }

    void Blank(int page)
    {
        var pixels = MemoryMarshal.Cast<byte, uint>(_pages[page].Pixels.AsSpan());
        pixels.Fill(0x00FFFFFF);
        for (int y = 0; y < Spot; y++) pixels.Slice(y * PageSize, Spot).Fill(uint.MaxValue);
        _tops[page] = Spot;
        _pages[page].Apply();
    }
}
