using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>What to draw for a glyph: a piece of a page and where it lies from the pen's pixel.</summary>
struct AtlasGlyph
{
    public float U0, V0, U1, V1;
    public short Left, Bottom, Width, Height;
    public byte Page;
}

/// <summary>
/// Letters as pixels, each drawn the first time it is needed in just that size. White with the shape in the alpha. Every page also has a
/// white spot, so that plain boxes and texts are drawn together.
/// </summary>
sealed partial class GlyphAtlas : IDisposable
{
    public const int PageSize = 1024;

    /// <summary>Parts of a pixel at which small letters may begin.</summary>
    public const int Steps = 4;

    /// <summary>So many pages are kept over frames; when sizes have changed often, everything begins anew.</summary>
    const int MostPages = 6;

    /// <summary>
    /// Seconds in one frame for new letters, more where frames are long anyway. Others follow in the next: a long text in new letters would hold
    /// up the picture.
    /// </summary>
    static double Budget => Math.Max(0.004, Clock.UnscaledDelta * 0.15);

    /// <summary>So many are drawn in any case: on a busy machine frames are rare, and new texts would be waited for.</summary>
    const int LeastLetters = 50;
    const int Spot = 4;

    /// <summary>In quarter pixels, as thick as the key of a letter has room for.</summary>
    public const int ThickestContour = 0xFFF;

    /// <summary>In pixels, wide or high. Whatever is larger isn't drawn.</summary>
    public const int LargestLetter = PageSize - Spot - 2;

    public static readonly Vector2 WhiteSpot = new(Spot / 2f / PageSize);

    static AtlasGlyph _nothing;
    readonly Dictionary<ulong, AtlasGlyph> _glyphs = [];
    readonly LetterPen _pen = new();

    public static GlyphAtlas Current => HostState<GlyphAtlas>.Value;

    double _spent;
    int _drawn;

    /// <summary>Letters were left out in this frame.</summary>
    public bool IsBehind { get; private set; }

    /// <summary>Counts up when all pieces were thrown away: draw lists made before are void.</summary>
    public int Age { get; private set; }

    public Texture Page(int index)
    {
        while (_pages.Count <= index) AddPage();
        return _pages[index];
    }

    public bool Holds(Texture texture) => _pages.Contains(texture);

    /// <summary>Between two frames: begins anew when too much has gathered.</summary>
    public void Tidy()
    {
        (_spent, _drawn, IsBehind) = (0, 0, false);
        if (_pages.Count > MostPages) Forget();
    }

    HashSet<LettersAhead.Letter> _missing = [];
    Task _help = Task.CompletedTask;

    /// <summary>After the last letter of a frame: those left out are drawn ahead in the background, and the next frames take many at once.</summary>
    public void SendForMissing()
    {
        if (_missing.Count == 0) return;
        if (_help.IsCompleted) (_help, _missing) = (LettersAhead.Draw(_missing), []);
        else _missing.Clear();
    }

    /// <summary>Throws all letters away; what is shown is drawn anew in the next frame.</summary>
    public void Forget()
    {
        _glyphs.Clear();
        _shelves.Clear();
        for (int i = _pages.Count - 1; i >= 2; i--)
        {
            EngineObject.Destroy(_pages[i]);
            _pages.RemoveAt(i);
            _tops.RemoveAt(i);
        }
        for (int i = 0; i < _pages.Count; i++) Blank(i);
        _spent = -1;   // the letters that are shown now must all be back at once
        Age++;
    }

    /// <summary>Size and contour in quarter pixels, shift in <see cref="Steps"/> of a pixel to the right.</summary>
    public ref readonly AtlasGlyph Get(int face, ushort glyph, GlyphMarks style, int size, int shift, int contour)
    {
        ulong key = glyph | (ulong)face << 16 | (ulong)(style & (GlyphMarks.Bold | GlyphMarks.Italic)) << 24 | (ulong)shift << 26
            | (ulong)contour << 28 | (ulong)size << 40;
        ref var known = ref CollectionsMarshal.GetValueRefOrNullRef(_glyphs, key);
        if (!Unsafe.IsNullRef(ref known)) return ref known;
        IsBehind |= _spent > Budget && _drawn >= LeastLetters;
        if (IsBehind)
        {
            _missing.Add(new((byte)face, glyph, style & (GlyphMarks.Bold | GlyphMarks.Italic), size, contour, shift));
            return ref _nothing;
        }
        double start = Clock.Live;
        _glyphs[key] = Draw(FontFace.At(face), glyph, style, size * 0.25f, (float)shift / Steps, contour * 0.25f);
        _spent += Clock.Live - start;
        _drawn++;
        return ref CollectionsMarshal.GetValueRefOrNullRef(_glyphs, key);
    }

    AtlasGlyph Draw(FontFace face, ushort glyph, GlyphMarks style, float pixels, float shift, float contour)
    {
        var box = _pen.Draw(face, glyph, style, pixels, shift, contour);
        if (box.IsEmpty) return default;
        var (page, x, y) = FindRoom(box.Width, box.Height);
        Copy(_pages[page], x, y, box.Width, box.Height);
        const float texel = 1f / PageSize;
        return new()
        {
            U0 = x * texel,
            V0 = y * texel,
            U1 = (x + box.Width) * texel,
            V1 = (y + box.Height) * texel,
            Left = (short)box.Left,
            Bottom = (short)-box.Bottom,
            Width = (short)box.Width,
            Height = (short)box.Height,
            Page = (byte)page,
        };
    }

    /// <summary>The pen's picture begins at the top, a page at the bottom.</summary>
    void Copy(Texture page, int x, int y, int width, int height)
    {
        for (int row = 0; row < height; row++)
        {
            var line = _pen.Row(height - 1 - row, width);
            var to = page.Pixels.AsSpan(((y + row) * PageSize + x) * 4, width * 4);
            for (int i = 0; i < width; i++) to[i * 4 + 3] = line[i];
        }
        page.Apply(y, height);
    }

    public void Dispose()
    {
        foreach (var page in _pages) EngineObject.DestroyNow(page);
        _pen.Dispose();
    }
}
