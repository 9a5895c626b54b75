using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Pictures as they lie in archives: the pixels as they are, since the archive packs them and nothing else reads as fast; or a part of a
/// larger sheet, for the many small pictures of the UI. What the UI needs to know (border, scale) stands beside.
/// </summary>
public static class PictureFile
{
    const byte Format = 1;

    [StructLayout(LayoutKind.Sequential, Pack = 1)]
    struct Header
    {
        public byte Format;
        public bool IsPart, HasMips;
        readonly byte _free;
        public TextureWrap WrapU, WrapV;
        public TextureFilter Filter;
        public byte Anisotropy;
        public float MipBias, Cutoff, PixelsPerUnit;
        public Vector4 Border;
        public int Width, Height;
    }

    /// <param name="cutoff">The alpha at which materials cut this picture out; 0 = they do not.</param>
    /// <param name="border">Left, bottom, right, top: what a nine-slice does not stretch.</param>
    public static ReadOnlyMemory<byte> Write(Texture picture, float cutoff = 0, Vector4 border = default, float pixelsPerUnit = 100)
    {
        var to = new ByteWriter();
        to.Put(new Header
        {
            Format = Format,
            HasMips = picture.HasMips,
            WrapU = picture.WrapU,
            WrapV = picture.WrapV,
            Filter = picture.Filter,
            Anisotropy = (byte)picture.Anisotropy,
            MipBias = picture.MipBias,
            Cutoff = cutoff,
            PixelsPerUnit = pixelsPerUnit,
            Border = border,
            Width = picture.Width,
            Height = picture.Height,
        });
        to.PutRaw(picture.Pixels);
        return to.Written;
    }

    /// <param name="sheet">The name by which the reader finds the sheet.</param>
    /// <param name="rect">The part, in pixels from the lower left of the sheet.</param>
    public static ReadOnlyMemory<byte> WritePart(string sheet, Vector4 rect, Vector4 border = default, float pixelsPerUnit = 100)
    {
        var to = new ByteWriter();
        to.Put(new Header { Format = Format, IsPart = true, Border = border, PixelsPerUnit = pixelsPerUnit });
        to.Put(rect);
        to.Put(sheet);
        return to.Written;
    }

    /// <summary>A whole picture, as <see cref="Write"/> gave it.</summary>
    public static Texture Read(string name, ReadOnlySpan<byte> file)
    {
        var from = new ByteReader(file);
        var header = from.Get<Header>();
        return new(name, header.Width, header.Height, from.Take(header.Width * header.Height * 4).ToArray());
    }

    /// <summary>The picture itself. Its pixels follow from a worker; a part of a sheet is copied out, which waits for the sheet.</summary>
    internal static Texture? ReadTexture(AssetEntry entry)
    {
        var header = ReadHeader(entry);
        if (header.IsPart) return ReadPart(entry) is { } part ? CopyOut(part.Sheet, part.Rect, entry.Stem) : null;
        return new(entry.Stem, header.Width, header.Height, () => ReadPixels(entry))
        {
            WrapU = header.WrapU,
            WrapV = header.WrapV,
            Filter = header.Filter,
            Anisotropy = header.Anisotropy,
            MipBias = header.MipBias,
            HasMips = header.HasMips,
        };
    }

    internal static Sprite? ReadSprite(AssetEntry entry)
    {
        var header = ReadHeader(entry);
        var part = header.IsPart ? ReadPart(entry) : (entry.As<Texture>()!, new(0, 0, header.Width, header.Height));
        return part is var (sheet, rect) ? new(sheet, rect, header.Border, header.PixelsPerUnit, entry.Stem) : null;
    }

    static Header ReadHeader(AssetEntry entry)
    {
        Span<byte> bytes = stackalloc byte[Unsafe.SizeOf<Header>()];
        int count = entry.ReadBeginning(bytes);
        var header = new ByteReader(bytes[..count]).Get<Header>();
        if (header.Format != Format)
            throw new InvalidDataException($"Picture {entry.Path} has format {header.Format}, this program reads {Format}.");
        if (!header.IsPart && !IsWhole(header, entry.Size - bytes.Length))
            throw new InvalidDataException($"Picture {entry.Path} has not the pixels for {header.Width} × {header.Height}.");
        return header;
    }

    static bool IsWhole(in Header header, int bytes) =>
        header is { Width: > 0, Height: > 0 } && (long)header.Width * header.Height == bytes / 4 && bytes % 4 == 0;

    static (Texture Sheet, Vector4 Rect)? ReadPart(AssetEntry entry)
    {
        using var data = entry.Read();
        var from = new ByteReader(data.Bytes[Unsafe.SizeOf<Header>()..]);
        var rect = from.Get<Vector4>();
        var sheet = entry.Find<Texture>(from.GetText());
        return sheet ? (sheet, rect) : null;
    }

    static (byte[] Pixels, byte[][] SmallerSteps) ReadPixels(AssetEntry entry)
    {
        using var data = entry.Read();
        var from = new ByteReader(data.Bytes);
        var header = from.Get<Header>();
        byte[] pixels = from.Take(header.Width * header.Height * 4).ToArray();
        return (pixels, header.HasMips ? MipSteps.Make(pixels, header.Width, header.Height, header.Cutoff) : []);
    }

    static Texture CopyOut(Texture sheet, Vector4 rect, string name)
    {
        int x = (int)rect.X, y = (int)rect.Y, width = (int)rect.Z, height = (int)rect.W;
        var part = new Texture(name, width, height) { Wrap = TextureWrap.Clamp, HasMips = false };
        for (int row = 0; row < height; row++)
            sheet.Pixels.AsSpan(((y + row) * sheet.Width + x) * 4, width * 4).CopyTo(part.Pixels.AsSpan(row * width * 4));
        return part;
    }
}
