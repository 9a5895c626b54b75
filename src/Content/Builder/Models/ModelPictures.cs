using System.Security.Cryptography;
using Engine;
using SkiaSharp;
using Studio;

namespace Content;

/// <summary>The pictures of all models in one bundle. Equal ones, such as the cloth of a man's and a woman's coat, are kept once.</summary>
sealed class ModelPictures
{
    readonly Dictionary<(string Content, bool IsCut), Texture> _known = [];

    /// <summary>Told of each picture that is new.</summary>
    public required Action<BundleFile> Keep { get; init; }

    /// <summary>Stands for the picture in materials: its name is the path, and it carries no pixels.</summary>
    public Texture Add(string path, SKBitmap picture, Look look)
    {
        byte[] pixels = PixelsOf(picture);
        if (look.Add) MakeBlackClear(pixels);
        var key = (Convert.ToHexString(SHA256.HashData(pixels)), look.Cut);
        if (_known.TryGetValue(key, out var known)) return known;
        var texture = new Texture(Path.GetFileNameWithoutExtension(path), picture.Width, picture.Height, pixels) { Filter = TextureFilter.Trilinear };
        Keep(new(path, PictureFile.Write(texture, look.Cut ? Surfaces.Cutoff : 0)));
        return _known[key] = new(path, 1, 1);
    }

    /// <summary>One that the game asks for by its path.</summary>
    public static BundleFile Alone(string path, SKBitmap picture) => new(path + ".png",
        PictureFile.Write(new Texture(Path.GetFileName(path), picture.Width, picture.Height,
            PixelsOf(picture)) { Filter = TextureFilter.Trilinear }));

    public static unsafe byte[] PixelsOf(SKBitmap picture)
    {
        var plain = new SKImageInfo(picture.Width, picture.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        byte[] pixels = GC.AllocateUninitializedArray<byte>(plain.BytesSize);
        fixed (byte* to = pixels)
            if (!picture.PeekPixels().ReadPixels(plain, (nint)to, plain.RowBytes)) throw new InvalidDataException("A picture cannot be read.");
        return pixels;
    }

    /// <summary>Light that is added is painted on black; the game wants to know how much of it there is.</summary>
    static void MakeBlackClear(Span<byte> pixels)
    {
        for (int i = 0; i < pixels.Length; i += 4)
        {
            byte most = Math.Max(pixels[i], Math.Max(pixels[i + 1], pixels[i + 2]));
            pixels[i + 3] = most;
            if (most == 0) continue;
            for (int part = 0; part < 3; part++) pixels[i + part] = (byte)(pixels[i + part] * 255 / most);
        }
    }
}
