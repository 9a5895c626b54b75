namespace Engine;

public enum TextureWrap : byte { Repeat, Clamp, Mirror }

public enum TextureFilter : byte { Point, Bilinear, Trilinear }

/// <summary>
/// A picture for materials and the UI: four bytes a pixel, red first, row 0 at the bottom. Its name is the bare file stem.
/// Pixels stay readable; after writing to them call <see cref="Apply"/>.
/// </summary>
public partial class Texture : EngineObject
{
    public int Width { get; protected set; }
    public int Height { get; protected set; }

    /// <summary>
    /// Width × height × 4 bytes; empty for pictures that only the driver has. Waits while <see cref="IsLoading"/>.
    /// </summary>
    public byte[] Pixels => _read == null ? _pixels : Content.Pixels;

    /// <summary>Ready-made smaller steps after the full picture, each half as large; none = made at upload when wanted.</summary>
    public byte[][] SmallerSteps => _read == null ? [] : Content.SmallerSteps;

    readonly byte[] _pixels = [];   // of a picture that code made

    public TextureWrap WrapU, WrapV;
    public TextureFilter Filter = TextureFilter.Bilinear;
    public int Anisotropy = 1;
    public float MipBias;
    public bool HasMips = true;

    /// <summary>Counts up with each change; the driver's copy follows it.</summary>
    internal int Version { get; private set; }

    public TextureWrap Wrap
    {
        set => WrapU = WrapV = value;
    }

    protected Texture() { }

    public Texture(string name, int width, int height, byte[]? pixels = null)
    {
        if (width <= 0 || height <= 0) throw new ArgumentOutOfRangeException(nameof(width), $"A picture of {width} × {height} pixels cannot be.");
        (Name, Width, Height) = (name, width, height);
        _pixels = pixels ?? new byte[width * height * 4];
        if (_pixels.Length != width * height * 4) throw new ArgumentException($"{name}: {_pixels.Length} bytes for {width} × {height} pixels.");
    }

    int _changedFrom, _changedEnd = int.MaxValue;

    /// <summary>Makes changed pixels and settings visible.</summary>
    public void Apply() => Apply(0, int.MaxValue);

    /// <summary>Makes changed pixels of these rows visible, which spares the driver the others.</summary>
    public void Apply(int firstRow, int rows)
    {
        bool isFirst = _changedFrom >= _changedEnd;
        _changedFrom = isFirst ? firstRow : Math.Min(_changedFrom, firstRow);
        int end = (int)Math.Min((long)firstRow + rows, int.MaxValue);
        _changedEnd = isFirst ? end : Math.Max(_changedEnd, end);
        Version++;
    }

    /// <summary>The rows to upload since the last call, end exclusive.</summary>
    internal (int From, int End) TakeChangedRows()
    {
        var rows = (Math.Clamp(_changedFrom, 0, Height), Math.Clamp(_changedEnd, 0, Height));
        (_changedFrom, _changedEnd) = (0, 0);
        return rows;
    }

    public Color this[int x, int y]
    {
        get
        {
            int at = (y * Width + x) * 4;
            return Color.FromBytes(Pixels[at], Pixels[at + 1], Pixels[at + 2], Pixels[at + 3]);
        }
        set => BitConverter.TryWriteBytes(Pixels.AsSpan((y * Width + x) * 4), value.Packed);
    }

    static Texture? _white;

    /// <summary>One white pixel, for everything that has no picture.</summary>
    public static Texture White => _white ? _white : _white = new Texture("white", 1, 1, [255, 255, 255, 255]) { HasMips = false };
}
